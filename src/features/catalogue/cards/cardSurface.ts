import type { ColorValue } from 'react-native';
import styled, { css } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

/** Width over height of the upright card pictures. */
export const THUMBNAIL_RATIO = 22 / 31;

/** Darkens the lower end of upright pictures, where their texts stand. */
export const GRADIENT_COLORS: readonly [ColorValue, ColorValue] = ['rgba(28, 28, 28, 0)', '#1C1C1C'];
export const GRADIENT_LOCATIONS: readonly [number, number] = [0.6, 1];

export const thumbnailContainerShadowStyle = css`
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.card};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

/**
 * For what lies around a card's buttons and opens its content: fingers reach it, while keyboards and screen readers take
 * the picture's own button.
 */
export const touchOnly = { accessible: false, accessibilityRole: 'none', focusable: false } as const;

/** Texts over a picture: the shadow keeps them readable on a bright one. */
export const overPictureStyle = css`
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-shadow: 0 0 6px rgba(28, 28, 28, 0.6);
`;

/** What every card that opens something lies on. */
export const CardSurface = styled(AppPressable).attrs({ activeOpacity: 0.8 })`
  ${thumbnailContainerShadowStyle}
`;
