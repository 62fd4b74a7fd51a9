import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { device } from '~/platform/device';
import { CAROUSEL_CARD_WIDTH_PX } from './carouselCards';

/** The scale of a neighbour of the card in the middle. */
const NEIGHBOUR_SCALE = 0.9;

/** Lets a card shrink as it leaves the middle of a phone's carousel. */
export function useCarouselAnimation(index: number, scrollX: SharedValue<number>) {
  return useAnimatedStyle(() => {
    if (device.isTablet) return {};
    const position = scrollX.value / CAROUSEL_CARD_WIDTH_PX;
    const scales = [NEIGHBOUR_SCALE, 1, NEIGHBOUR_SCALE];
    return {
      transform: [{ scale: interpolate(position, [index - 1, index, index + 1], scales, Extrapolation.CLAMP) }],
    };
  });
}

/** Holds one card of a carousel. */
export const AnimatedCard = styled(Animated.View)`
  width: ${CAROUSEL_CARD_WIDTH_PX}px;
  padding: 0 ${({ theme }) => theme.margins[device.isTablet ? 'x2' : 'x1']}px;
`;
