import { Image, type ImageProps } from 'expo-image';
import { Platform } from 'react-native';

/** In browsers the fade can hide a picture for good: when it is told twice that it has loaded. */
const FADE = Platform.OS === 'web' ? undefined : 200;

/** Every picture of the app: kept on the device once loaded, faded in softly, and an ornament unless it has a label. */
export const AppImage = (props: ImageProps) => (
  <Image accessibilityLabel="" cachePolicy="memory-disk" transition={FADE} {...props} />
);
