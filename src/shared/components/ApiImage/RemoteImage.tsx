import { Image, type ImageProps } from 'react-native';

/** Android sends a picture's headers only when its source comes in a list. */
export function RemoteImage({ source, ...rest }: ImageProps) {
  const isSingle = typeof source === 'object' && !Array.isArray(source);
  return <Image {...rest} source={isSingle ? [source] : source} />;
}
