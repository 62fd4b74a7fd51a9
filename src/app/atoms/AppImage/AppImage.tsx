import { Image, type ImageProps } from 'expo-image';
import { useEffect, useReducer, useState } from 'react';
import { Platform } from 'react-native';
import { onNextChance } from '~/core/client/onNextChance';

/** In browsers the fade can hide a picture for good: when it is told twice that it has loaded. */
const FADE = Platform.OS === 'web' ? undefined : 200;

/**
 * Every picture of the app: kept on the device once loaded, faded in softly, and an ornament unless it has a label. One
 * that could not be loaded tries again.
 */
export function AppImage({ onLoad, onError, ...props }: ImageProps) {
  const [attempt, startOver] = useReducer((count: number) => count + 1, 0);
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (!hasFailed) return undefined;
    return onNextChance(() => {
      setHasFailed(false);
      startOver();
    });
  }, [hasFailed]);

  return (
    <Image
      // An image that has failed doesn't load the same source again.
      key={attempt}
      accessibilityLabel=""
      cachePolicy="memory-disk"
      transition={FADE}
      {...props}
      onLoad={event => {
        setHasFailed(false);
        onLoad?.(event);
      }}
      onError={event => {
        setHasFailed(true);
        onError?.(event);
      }}
    />
  );
}
