import { Image, type ImageProps } from 'expo-image';

/** Every picture of the app: kept on the device once loaded, faded in softly, and an ornament unless it has a label. */
export const AppImage = (props: ImageProps) => (
  <Image accessibilityLabel="" cachePolicy="memory-disk" transition={200} {...props} />
);
