import { NavigationTabRef, PageName } from '~/navigation/NavigationTabRef';

/** The home page that a link names, in any case. A name that is none counts as Training. */
export function readPageContext(pageContext: string | undefined) {
  return pageContext?.toUpperCase() === NavigationTabRef.Nutrition
    ? { pageContext: NavigationTabRef.Nutrition, pageName: PageName.Nutrition }
    : { pageContext: NavigationTabRef.Training, pageName: PageName.Training };
}
