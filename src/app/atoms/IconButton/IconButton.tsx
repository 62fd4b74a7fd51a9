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

type Icon = { size: number; color: string };

export type IconButtonProps = Omit<AppPressableProps, 'children'> & {
  /** What it does, for screen readers. */
  accessibilityLabel: string;
  size?: IconButtonSize;
  variant?: IconButtonVariant;
  /** Shows a spinner in place of the icon. */
  loading?: boolean;
  /** The icon, or what draws it in the button's size and colour. */
  children: ReactNode | ((icon: Icon) => ReactNode);
};

/** A button that holds an icon. Without `onPress` it looks disabled. */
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
    if (typeof children !== 'function') return children;
    return <DrawnIcon draw={children} size={getIconButtonSizePixels(size).icon} color={color} />;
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

/** Apart from the button, so that the function may use hooks, as some icons do, and the spinner take its place. */
const DrawnIcon = ({ draw, ...icon }: Icon & { draw: (icon: Icon) => ReactNode }) => draw(icon);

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
