import { useApolloClient, useQuery } from '@apollo/client/react';
import type { ImageProps } from 'expo-image';
import { useMemo, useState } from 'react';
import { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { fetchAnew } from '~/core/client/askAgain';
import { GET_MY_ENCRYPTED_ASSETS_HEADERS } from './documents';

/** What opens the user's photos for some hours. */
export function useMyEncryptedAssetsHeaders() {
  const { data, loading, refetch } = useQuery(GET_MY_ENCRYPTED_ASSETS_HEADERS, { fetchPolicy: 'cache-first' });
  return { encryptedAssetsHeaders: data?.me?.encryptedAssetsHeaders, refetch, loading };
}

/** The pass holds longer. Sooner it isn't what keeps the photo from loading. */
const SHORTEST_PASS = 3_600_000;

type EncryptedImageProps = Omit<ImageProps, 'source' | 'cachePolicy'> & { remoteUrl: string };

/** A private photo: nothing of it is written to the device. Other photos are other elements, told apart by `key`. */
export function EncryptedImage({ remoteUrl, onError, style, ...props }: EncryptedImageProps) {
  const { colors } = useTheme();
  const client = useApolloClient();
  const { encryptedAssetsHeaders: headers, refetch, loading } = useMyEncryptedAssetsHeaders();
  const [renewedAt, setRenewedAt] = useState(0);
  // In a browser another object loads the photo anew.
  const source = useMemo(() => ({ uri: remoteUrl, headers }), [remoteUrl, headers]);

  const handleError: ImageProps['onError'] = event => {
    onError?.(event);
    if (Date.now() - renewedAt < SHORTEST_PASS) return;
    // The client tells of a failure, once, and asks again by itself.
    const renewal: Promise<unknown> =
      renewedAt === 0 ? refetch() : fetchAnew(client, GET_MY_ENCRYPTED_ASSETS_HEADERS, {});
    void renewal.catch(() => undefined).then(() => setRenewedAt(Date.now()));
  };

  return (
    <AppImage
      // Begins anew at once rather than at the next chance.
      key={renewedAt}
      cachePolicy="memory"
      style={[{ backgroundColor: colors.background.components.PhotoPlaceholder }, style]}
      {...props}
      source={loading && !headers ? undefined : source}
      onError={handleError}
    />
  );
}
