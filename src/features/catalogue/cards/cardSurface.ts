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

/** What every card that opens something lies on. */
export const CardSurface = styled(AppPressable).attrs({ activeOpacity: 0.8 })`
  ${thumbnailContainerShadowStyle}
`;
