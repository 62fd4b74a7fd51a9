import styled from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

export type RoundButtonProps = AppPressableProps & {
  /** Diameter in px. */
  size: number;
  color: string;
  withShadow?: boolean;
};

export function RoundButton({ size, color, withShadow = false, ...props }: RoundButtonProps) {
  return <Disc {...props} $size={size} $color={color} $withShadow={withShadow} />;
}

const Disc = styled(AppPressable)<{ $size: number; $color: string; $withShadow: boolean }>`
  align-items: center;
  justify-content: center;
  width: ${({ $size }) => $size}px;
  height: ${({ $size }) => $size}px;
  border-radius: ${({ $size }) => $size / 2}px;
  background-color: ${({ $color }) => $color};
  opacity: ${({ disabled }) => (disabled ? 0.4 : 1)};
  ${({ theme, $withShadow }) => $withShadow && getShadowStyle('buttonMain', theme)}
`;
