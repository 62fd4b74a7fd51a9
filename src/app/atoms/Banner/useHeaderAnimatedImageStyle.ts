import { useAnimatedStyle } from 'react-native-reanimated';
import { useAnimatedHeader } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { useBannerDimensions } from './useBannerDimensions';

/** Scale of the picture when the page is pulled down by the height of its banner. */
export const BANNER_MAX_SCALE = 2.5;

/** Stretches a banner's picture, and its gradient, into the gap above a page that is pulled down past its top. */
export function useHeaderAnimatedImageStyle() {
  const { scrollAnimatedValue } = useAnimatedHeader();
  const { height } = useBannerDimensions();
  const imageStyle = useAnimatedStyle(() => getPulledDownStyle(scrollAnimatedValue.value, height));
  return { imageStyle };
}

/** The move is what keeps the picture's upper edge at the top of the screen, at this very scale. */
export function getPulledDownStyle(scroll: number, bannerHeight: number) {
  'worklet';
  const pull = Math.min(scroll, 0);
  return { transform: [{ translateY: pull / 4 }, { scale: 1 - ((BANNER_MAX_SCALE - 1) * pull) / bannerHeight }] };
}
