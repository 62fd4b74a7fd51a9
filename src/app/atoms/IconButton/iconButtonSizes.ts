import type { ShadowName } from '~/app/atoms/shadow/getShadowStyle';

/** Side of the button and size of its icon, in px. */
const sizes = {
  big: { total: 56, icon: 24 },
  medium: { total: 40, icon: 24 },
  small: { total: 36, icon: 20 },
};

export type IconButtonSize = keyof typeof sizes;

const shadows = { primary: 'buttonMain', secondary: 'default' } satisfies Record<string, ShadowName>;

export type IconButtonVariant = keyof typeof shadows;

/** Other elements take these sizes to line up with an icon button. */
export const getIconButtonSizePixels = (size: IconButtonSize) => sizes[size];

export const getIconButtonShadowType = (variant: IconButtonVariant) => shadows[variant];
