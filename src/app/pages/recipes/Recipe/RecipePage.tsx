import { useEffect, useEffectEvent } from 'react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { FailedPage } from '~/app/atoms/ErrorPage/FailedPage';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { useOldStepByStepProgressionFlush } from '~/features/recipes/stepByStep/stepByStepState';
import { useRecipe } from '~/features/recipes/useRecipe';
import {
  ShareBottomSheetContextProvider,
  useShareBottomSheetContext,
} from '~/features/sharing/achievement/ShareBottomSheetContext';
import type { ScreenProps } from '~/navigation/routes';
import { RecipeContent } from './RecipeContent';

/** A recipe: what it is, what it needs and how it is made. */
export const RecipePage = (props: ScreenProps<'Recipe'>) => (
  <ShareBottomSheetContextProvider initialBottomSheetStep="redirect_content" previewType="recipe">
    <SharableRecipe {...props} />
  </ShareBottomSheetContextProvider>
);

function SharableRecipe({ route: { params }, navigation }: ScreenProps<'Recipe'>) {
  const { pageContext } = readPageContext(params.pageContext);
  const { recipe, categoryName, loading, hasFailed, refetch } = useRecipe(params.id, { categoryId: params.categoryId });
  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const headerAnimation = useHeaderAnimation({
    isHeaderScrollAnimated: true,
    isHeaderAnimatedBanner: true,
    scrollAnimatedValue,
  });
  useOldStepByStepProgressionFlush(recipe?.id);

  const recipeName = recipe?.displayName.localized ?? '';
  useLogVisit({
    logVisit: () => analytics.logRecipeVisit({ recipeId: params.id, categoryName, recipeName }),
    logLeave: ({ timeSpentOnPage }) => analytics.logRecipeLeave({ categoryName, recipeName, timeSpentOnPage }),
    subject: recipeName,
  });

  // Who has finished cooking may want to show the dish, once.
  const { showShareBottomSheet } = useShareBottomSheetContext();
  const share = useEffectEvent(() => {
    showShareBottomSheet();
    navigation.setParams({ shouldDisplayShareBottomSheet: false });
  });
  const isSharingAskedFor = !!recipe && String(params.shouldDisplayShareBottomSheet) === 'true';
  useEffect(() => {
    if (isSharingAskedFor) share();
  }, [isSharingAskedFor]);

  if (hasFailed) {
    return <FailedPage navigationTabRef={pageContext} refetch={refetch} isRefetching={loading} />;
  }
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerAnimation={headerAnimation}
      headerLeftNode={<HeaderLeftButtons />}
      withQRNLOGO
      withHeaderBottomShadow
      shouldMeasureHeaderLayout
      loading={!recipe}
    >
      {recipe && <RecipeContent recipe={recipe} refetch={refetch} onScroll={onScroll} />}
    </PageWithHeader>
  );
}
