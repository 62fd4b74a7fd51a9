import { StyleSheet } from 'react-native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import landingBackground from '~/assets/images/landingBackground.webp';
import type { useSetting } from '~/core/hooks/useSetting';

/** The server's picture behind the first pages, or the app's own when there is none. */
export const LandingPicture = ({ setting }: Pick<ReturnType<typeof useSetting>, 'setting'>) => (
  <AppImage source={setting?.image?.url ?? landingBackground} style={StyleSheet.absoluteFill} contentFit="cover" />
);
