import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { getDimmerConfig } from './getDimmerConfig';

/** Covers its parent. Screen readers and the keyboard have the close button, Escape and the back button instead. */
export const OutsidePressable = styled(AppPressable).attrs({
  accessible: false,
  accessibilityRole: 'none',
  'aria-hidden': true,
  tabIndex: -1,
  activeOpacity: 1,
  testID: 'outside',
})`
  position: absolute;
  inset: 0;
  cursor: auto;
`;

type DimmerProps = { color?: string; opacity?: number; onPress?: () => void };

/** Veils the page under a dialog. */
export function Dimmer({ color, opacity, onPress }: DimmerProps) {
  const config = getDimmerConfig();
  return (
    <OutsidePressable onPress={onPress}>
      <Veil $color={color || config.color} $opacity={opacity || config.opacity} />
    </OutsidePressable>
  );
}

const Veil = styled.View<{ $color: string; $opacity: number }>`
  flex: 1;
  background-color: ${({ $color }) => $color};
  opacity: ${({ $opacity }) => $opacity};
`;
