import { i18n } from '~/core/translations/i18n';

export type NavigationTabRef = 'MYSPACE' | 'TRAINING' | 'NUTRITION' | 'PROFILE';

/** The tab navigator's screen of each tab. */
export const tabRoutes: Record<NavigationTabRef, string> = {
  MYSPACE: 'MySpace',
  TRAINING: 'Training',
  NUTRITION: 'Nutrition',
  PROFILE: 'MyProfile',
};

/** Looked up at each call, so that they follow the language. */
export const getTabTitlesByTabRef = (): Record<NavigationTabRef, string> => ({
  MYSPACE: i18n._('My space'),
  TRAINING: i18n._('Training'),
  NUTRITION: i18n._('Nutrition'),
  PROFILE: i18n._('Profile'),
});
