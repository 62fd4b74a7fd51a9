import { i18n } from '~/core/translations/i18n';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { TabName } from '~/navigation/routes';

/** The tab navigator's screen of each tab. */
export const tabRoutes: Record<NavigationTabRef, TabName> = {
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
