import type { ReactNode } from 'react';
import { ActivityIndicator, Platform, type StyleProp, type ViewStyle } from 'react-native';
import styled, { type DefaultTheme, useTheme } from 'styled-components/native';
import { getColors } from '~/app/atoms/AppButton/buttonColors';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

/** Fill of an unselected tile, by the surface that it lies on. */
const backgrounds = { overPage: (theme: DefaultTheme) => theme.colors.background.page };

type ChoiceButtonProps = {
  isSelected: boolean;
  onSelect: () => void;
  disabled?: boolean;
  /** Shows a spinner in place of the content. It can still be pressed. */
  loading?: boolean;
  variant?: keyof typeof backgrounds;
  noPadding?: boolean;
  children: string | ((content: { color: string }) => ReactNode);
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

/** A large answer tile. */
export function ChoiceButton({
  isSelected,
  onSelect,
  disabled,
  loading,
  variant,
  noPadding = false,
  children,
  ...props
}: ChoiceButtonProps) {
  const theme = useTheme();
  const { backgroundColor, borderColor, textColor } = isSelected
    ? getColors({ variant: 'primary', theme })
    : getColors({ variant: 'tertiary', theme, outline: true });

  function renderContent() {
    if (loading) return <ActivityIndicator color={textColor} />;
    if (typeof children === 'string') return <Label $color={textColor}>{children}</Label>;
    return children({ color: textColor });
  }

  return (
    <Tile
      accessibilityRole="radio"
      aria-checked={isSelected}
      aria-busy={loading}
      disabled={disabled}
      onPress={onSelect}
      {...props}
      $backgroundColor={!isSelected && variant ? backgrounds[variant](theme) : backgroundColor}
      $borderColor={borderColor}
      $noPadding={noPadding}
    >
      {renderContent()}
    </Tile>
  );
}

const Tile = styled(AppPressable)<{ $backgroundColor: string; $borderColor: string; $noPadding: boolean }>`
  justify-content: center;
  padding: ${({ theme, $noPadding }) => ($noPadding ? '0px' : `${theme.margins.x6}px ${theme.margins.x2}px`)};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  border-width: 1.5px;
  border-color: ${({ $borderColor }) => $borderColor};
  background-color: ${({ $backgroundColor }) => $backgroundColor};
  opacity: ${({ disabled }) => (disabled ? 0.5 : 1)};
  ${({ theme, $backgroundColor }) =>
    // Android's shadow would show through.
    !(Platform.OS === 'android' && $backgroundColor === 'transparent') && getShadowStyle('default', theme)}
`;

const Label = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.body_L.css}
  text-align: center;
  color: ${({ $color }) => $color};
`;
