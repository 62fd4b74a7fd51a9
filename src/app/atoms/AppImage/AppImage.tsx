import { Image, type ImageProps } from 'expo-image';

/** Every picture of the app: kept on the device once loaded, and faded in softly. */
export const AppImage = (props: ImageProps) => <Image cachePolicy="memory-disk" transition={200} {...props} />;
