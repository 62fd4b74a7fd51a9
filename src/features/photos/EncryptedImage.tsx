import { useQuery } from '@apollo/client/react';
import type { ImageProps } from 'expo-image';
import { useMemo, useRef, useState } from 'react';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { GET_MY_ENCRYPTED_ASSETS_HEADERS } from './documents';

/** What opens the user's photos for some hours. */
export function useMyEncryptedAssetsHeaders() {
  const { data, loading, refetch } = useQuery(GET_MY_ENCRYPTED_ASSETS_HEADERS, { fetchPolicy: 'cache-first' });
  return { encryptedAssetsHeaders: data?.me?.encryptedAssetsHeaders, refetch, loading };
}

type EncryptedImageProps = Omit<ImageProps, 'source' | 'cachePolicy'> & { remoteUrl: string };

/** A private photo: nothing of it is written to the device. Other photos are other elements, told apart by `key`. */
export function EncryptedImage({ remoteUrl, onError, ...props }: EncryptedImageProps) {
  const { encryptedAssetsHeaders: headers, refetch, loading } = useMyEncryptedAssetsHeaders();
  const errorCount = useRef(0);
  const [hasNewHeaders, setHasNewHeaders] = useState(false);
  // In a browser another object loads the photo anew.
  const source = useMemo(() => ({ uri: remoteUrl, headers }), [remoteUrl, headers]);

  const handleError: ImageProps['onError'] = event => {
    onError?.(event);
    errorCount.current++;
    if (errorCount.current > 1) return;
    // The client tells of a failure.
    refetch().then(
      () => setHasNewHeaders(true),
      () => undefined,
    );
  };

  return (
    <AppImage
      // Starts over, which an image that has failed doesn't do by itself.
      key={String(hasNewHeaders)}
      cachePolicy="memory"
      {...props}
      source={loading && !headers ? undefined : source}
      onError={handleError}
    />
  );
}
