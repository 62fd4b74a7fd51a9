import { withAlpha } from '~/app/atoms/color/withAlpha';
import type { AppTheme, ButtonVariant } from '~/core/theme/createTheme';

type ButtonLook = { variant: ButtonVariant; theme: AppTheme; outline?: boolean; noShadow?: boolean };

export function getColors({ variant, theme, outline = false, noShadow = false }: ButtonLook) {
  const { backgroundColor, textColor, outlineTextColor = backgroundColor, shadow } = theme.buttonsColors[variant];
  return {
    backgroundColor: outline ? 'transparent' : backgroundColor,
    borderColor: backgroundColor,
    textColor: outline ? outlineTextColor : textColor,
    shadow: noShadow ? undefined : shadow,
  };
}

export const getDefaultDisabledColor = (color: string) => (color === 'transparent' ? color : withAlpha(color, 0.4));
