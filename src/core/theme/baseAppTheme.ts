import { fonts } from './fonts';

/** Corner radii in px. */
export const newBorderRadius = {
  small: 15,
  medium: 20,
  deprecated_x2: 15,
  deprecated_x3: 15,
  deprecated_x5: 15,
  deprecated_x6: 20,
  deprecated_x13: 40,
};

export type ThemeShadow = {
  android_elevation: number;
  /** Honoured from Android 9. */
  android_shadowColor: string;
  /** A CSS box-shadow, for iOS and the browser. */
  shadow: string;
};

/** The developer tools change these records in place, for all themes at once. */
export const newBoxShadows = {
  bottomSheet: {
    android_elevation: 12,
    android_shadowColor: 'rgba(0, 0, 0, 0.8)',
    shadow: '0px -4px 15px rgba(0, 0, 0, 0.1)',
  },
  buttonMain: {
    android_elevation: 4,
    android_shadowColor: 'rgba(0, 0, 0, 0.9)',
    shadow: '0px 4px 6px rgba(0, 0, 0, 0.2)',
  },
  default: {
    android_elevation: 8,
    android_shadowColor: 'rgba(0, 0, 0, 0.7)',
    shadow: '0px 4px 15px rgba(0, 0, 0, 0.1)',
  },
  delimiter: {
    android_elevation: 10,
    android_shadowColor: 'rgba(0, 0, 0, 0.7)',
    shadow: '0px 4px 10px rgba(0, 0, 0, 0.04)',
  },
} satisfies Record<string, ThemeShadow>;

export type ShadowName = keyof typeof newBoxShadows;

export const baseAppTheme = {
  /** Extra touch area around small elements, in px. */
  hitSlops: {
    s1: { bottom: 8, left: 8, right: 8, top: 8 },
    s2: { bottom: 10, left: 10, right: 10, top: 10 },
    s3: { bottom: 8, left: 16, right: 16, top: 8 },
    s4: { bottom: 16, left: 16, right: 16, top: 16 },
  },
  borderRadius: newBorderRadius,
  boxShadows: newBoxShadows,
  fonts,
};
