import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import {
  getIconButtonShadowType,
  getIconButtonSizePixels,
  type IconButtonSize,
  type IconButtonVariant,
} from './iconButtonSizes';

const colorNames = { primary: 'IconButtonPrimary', secondary: 'IconButtonSecondary' } as const;

export type IconButtonProps = Omit<AppPressableProps, 'children'> & {
  size?: IconButtonSize;
  variant?: IconButtonVariant;
  /** Shows a spinner in place of the icon. */
  loading?: boolean;
  /** The icon, or what draws it in the button's size and colour. */
  children: ReactNode | ((icon: { size: number; color: string }) => ReactNode);
};

/** A button that holds an icon. Give it an `accessibilityLabel`. Without `onPress` it looks disabled. */
export function IconButton({
  size = 'medium',
  variant = 'primary',
  disabled,
  loading,
  children,
  onPress,
  ...props
}: IconButtonProps) {
  const { colors, hitSlops } = useTheme();
  const color = colors.text.components[colorNames[variant]];
  const isDisabled = !onPress || !!disabled;

  function renderContent() {
    if (loading) return <ActivityIndicator color={color} />;
    if (typeof children === 'function') return children({ size: getIconButtonSizePixels(size).icon, color });
    return children;
  }

  return (
    <Holder
      aria-busy={loading}
      disabled={isDisabled || loading}
      hitSlop={size === 'big' ? hitSlops.s4 : hitSlops.s2}
      onPress={onPress}
      {...props}
      $size={size}
      $variant={variant}
      $isDisabled={isDisabled}
    >
      {renderContent()}
    </Holder>
  );
}

const Holder = styled(AppPressable)<{ $size: IconButtonSize; $variant: IconButtonVariant; $isDisabled: boolean }>`
  align-items: center;
  justify-content: center;
  width: ${({ $size }) => getIconButtonSizePixels($size).total}px;
  height: ${({ $size }) => getIconButtonSizePixels($size).total}px;
  padding: ${({ theme }) => theme.margins.x2}px;
  border-radius: ${({ theme, $size }) =>
    $size === 'big' ? getIconButtonSizePixels($size).total * 2 : theme.borderRadius.small}px;
  background-color: ${({ theme, $variant }) => theme.colors.background.components[colorNames[$variant]]};
  opacity: ${({ $isDisabled }) => ($isDisabled ? 0.4 : 1)};
  ${({ theme, $variant, $isDisabled }) => !$isDisabled && getShadowStyle(getIconButtonShadowType($variant), theme)}
`;
