import { useLingui } from '@lingui/react';
import { useNavigationState } from '@react-navigation/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { MyFavoritesPageContent } from '~/features/favorites/lists/MyFavoritesPageContent';
import { PageName } from '~/navigation/NavigationTabRef';
import { getPreviousScreenName } from '~/navigation/navigationState';
import type { ScreenProps } from '~/navigation/routes';

export function MyFavoritesPage({ route }: ScreenProps<'MyFavorites'>) {
  const { i18n } = useLingui();
  const { contentType, pageContext, fromPage: origin } = route.params;
  const isRecipe = contentType === FilterableFavoriteContentType.Recipe;
  const pageName = isRecipe ? PageName.Nutrition : PageName.Training;
  const fromPage = useNavigationState(getPreviousScreenName);
  useLogVisit({
    logVisit: () => analytics.logFavoriteVisit({ pageName, fromPage }),
    logLeave: ({ timeSpentOnPage }) => analytics.logFavoriteLeave({ pageName, timeSpentOnPage }),
  });

  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={isRecipe ? i18n._('My favorite recipes') : i18n._('My favorite sessions')}
      withHeaderBottomShadow
    >
      <MyFavoritesPageContent contentType={contentType} fromPage={origin} />
    </PageWithHeader>
  );
}
