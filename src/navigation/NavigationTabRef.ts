import { ZumoModuleName } from '~/core/schemaEnums';

/** The four tabs, also as the `pageContext` of the screens opened from them. */
export const NavigationTabRef = {
  MySpace: 'MYSPACE',
  Training: 'TRAINING',
  Nutrition: 'NUTRITION',
  Profile: 'PROFILE',
} as const;
export type NavigationTabRef = (typeof NavigationTabRef)[keyof typeof NavigationTabRef];

/** The tabs that analytics knows as pages. */
export const PageName = { Training: 'training', Nutrition: 'nutrition' } as const;
export type PageName = (typeof PageName)[keyof typeof PageName];

export function navigationTabRefToPageName(tabRef: string): PageName {
  const name = Object.values(PageName).find(pageName => pageName.toUpperCase() === tabRef.toUpperCase());
  if (!name) throw new Error(`Not a page ${tabRef}`);
  return name;
}

/** The tab under which the contents of a module are shown. */
export const getPageContextFromZumoModuleName = (moduleName: ZumoModuleName): NavigationTabRef =>
  moduleName === ZumoModuleName.Kalsa ? NavigationTabRef.Nutrition : NavigationTabRef.Training;
