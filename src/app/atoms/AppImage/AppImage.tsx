import { Image, type ImageProps } from 'expo-image';
import { useEffect, useReducer, useState } from 'react';
import { Platform } from 'react-native';
import { onNextChance } from '~/core/client/onNextChance';

// iOS would keep every picture ever shown, unpacked. Android sets a limit by itself.
if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: 128 * 1024 ** 2 });

/** In browsers the fade can hide a picture for good: when it is told twice that it has loaded. */
const FADE = Platform.OS === 'web' ? undefined : 200;

/** Until the first repetition. Each later one waits as much longer, up to the minute of `onNextChance`. */
const RETRY_MS = 5000;

/**
 * Every picture of the app: kept on the device once loaded, faded in softly, and an ornament unless it has a label. One
 * that could not be loaded tries again.
 */
export function AppImage({ onLoad, onError, ...props }: ImageProps) {
  const [attempt, startOver] = useReducer((count: number) => count + 1, 0);
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (!hasFailed) return undefined;
    const tryAgain = () => {
      setHasFailed(false);
      startOver();
    };
    // Nothing tells that the network is back when only pictures have missed it.
    const timer = setTimeout(tryAgain, RETRY_MS * (attempt + 1));
    const stop = onNextChance(tryAgain);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [hasFailed, attempt]);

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
