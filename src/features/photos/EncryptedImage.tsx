import { useQuery } from '@apollo/client/react';
import type { ImageProps } from 'expo-image';
import { useEffect, useMemo, useReducer, useRef, useState } from 'react';
import { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { onConnectionBack } from '~/core/client/links/connectionLink';
import { GET_MY_ENCRYPTED_ASSETS_HEADERS } from './documents';

/** What opens the user's photos for some hours. */
export function useMyEncryptedAssetsHeaders() {
  const { data, loading, refetch } = useQuery(GET_MY_ENCRYPTED_ASSETS_HEADERS, { fetchPolicy: 'cache-first' });
  return { encryptedAssetsHeaders: data?.me?.encryptedAssetsHeaders, refetch, loading };
}

type EncryptedImageProps = Omit<ImageProps, 'source' | 'cachePolicy'> & { remoteUrl: string };

/** A private photo: nothing of it is written to the device. Other photos are other elements, told apart by `key`. */
export function EncryptedImage({ remoteUrl, onError, style, ...props }: EncryptedImageProps) {
  const { colors } = useTheme();
  const { encryptedAssetsHeaders: headers, refetch, loading } = useMyEncryptedAssetsHeaders();
  const errorCount = useRef(0);
  const [attempt, startOver] = useReducer((count: number) => count + 1, 0);
  const [isCutOff, setIsCutOff] = useState(false);
  // In a browser another object loads the photo anew.
  const source = useMemo(() => ({ uri: remoteUrl, headers }), [remoteUrl, headers]);

  const handleError: ImageProps['onError'] = event => {
    onError?.(event);
    errorCount.current++;
    if (errorCount.current > 1) return;
    // The client tells of a failure.
    refetch().then(
      () => startOver(),
      () => setIsCutOff(true),
    );
  };

  useEffect(() => {
    if (!isCutOff) return undefined;
    return onConnectionBack(() => {
      errorCount.current = 0;
      setIsCutOff(false);
      startOver();
    });
  }, [isCutOff]);

  return (
    <AppImage
      // Starts over, which an image that has failed doesn't do by itself.
      key={attempt}
      cachePolicy="memory"
      style={[{ backgroundColor: colors.background.components.PhotoPlaceholder }, style]}
      {...props}
      source={loading && !headers ? undefined : source}
      onError={handleError}
    />
  );
}
