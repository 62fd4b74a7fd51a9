import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled, { css } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

type CardProps = {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  noPadding?: boolean;
  onPress?: () => void;
  testID?: string;
};

/** The surface of boxed content. */
export const Card = ({ noPadding = false, ...props }: CardProps) =>
  props.onPress ? (
    <PressableSurface {...props} $noPadding={noPadding} />
  ) : (
    <Surface {...props} $noPadding={noPadding} />
  );

type SurfaceProps = { $noPadding: boolean };

const surface = css<SurfaceProps>`
  padding: ${({ theme, $noPadding }) => ($noPadding ? 0 : theme.margins.x4)}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.card};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const Surface = styled(View)<SurfaceProps>`
  ${surface}
`;

const PressableSurface = styled(AppPressable)<SurfaceProps>`
  ${surface}
`;
