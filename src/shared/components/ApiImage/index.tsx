import type { ImageProps, ImageSourcePropType } from 'react-native';
import { isOnServer } from '@/core/server/isOnServer';
import { authorizationOf } from '@/core/server/request';
import { useAppSelector } from '@/core/store/hooks';
import { RemoteImage } from './RemoteImage';

interface Props extends Omit<ImageProps, 'source'> {
  readonly source?: ImageSourcePropType;
  /** In place of the signed-in user's, while someone signs in. */
  readonly token?: string;
  readonly token_type?: string;
}

/** An image that may lie on the app's server, which asks for the user's token. */
export function ApiImage({ source, token, token_type, ...rest }: Props) {
  const user = useAppSelector(({ auth }) => auth.user);
  return (
    <RemoteImage
      {...rest}
      source={authorized(source, token ?? user?.token, token_type ?? user?.token_type)}
    />
  );
}

function authorized(source?: ImageSourcePropType, token?: string, tokenType?: string) {
  if (typeof source !== 'object' || Array.isArray(source) || !('uri' in source) || !source.uri) return source;
  if (!token || !isOnServer(source.uri)) return source;
  return { ...source, headers: { Authorization: authorizationOf({ token, token_type: tokenType }) } };
}
