import { useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageProps, type ImageURISource } from 'react-native';

/** An image may still be loading from its address when a renewed token replaces it. In ms. */
const KEEP_FOR = 10_000;

/** A browser's images send no headers: such a picture is fetched first and shown from memory. */
export function RemoteImage({ source, onError, ...rest }: ImageProps) {
  const { uri, headers } = (typeof source === 'object' ? source : {}) as ImageURISource;
  const authorization = headers?.Authorization;
  const [picture, setPicture] = useState<string>();
  const fail = useEffectEvent((error: unknown) => onError?.({ nativeEvent: { error } } as never));

  useEffect(() => {
    if (!uri || !authorization) return;
    const request = new AbortController();
    let address: string | undefined;
    fetch(uri, { headers: { Authorization: authorization }, signal: request.signal })
      .then((response) => {
        if (!response.ok) throw new Error(`The picture could not be loaded: ${response.status}`);
        return response.blob();
      })
      .then((blob) => {
        if (request.signal.aborted) return;
        address = URL.createObjectURL(blob);
        setPicture(address);
      })
      .catch((error: unknown) => {
        if (!request.signal.aborted) fail(error);
      });
    return () => {
      request.abort();
      setPicture(undefined);
      if (address) setTimeout(URL.revokeObjectURL, KEEP_FOR, address);
    };
  }, [uri, authorization]);

  const shown = authorization ? picture && { uri: picture } : source;
  return <Image {...rest} onError={onError} source={shown || undefined} />;
}
