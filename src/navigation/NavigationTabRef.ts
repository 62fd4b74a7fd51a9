/** The four tabs, also as the `pageContext` of the screens opened from them. */
export const NavigationTabRef = {
  MySpace: 'MYSPACE',
  Training: 'TRAINING',
  Nutrition: 'NUTRITION',
  Profile: 'PROFILE',
} as const;
export type NavigationTabRef = (typeof NavigationTabRef)[keyof typeof NavigationTabRef];
