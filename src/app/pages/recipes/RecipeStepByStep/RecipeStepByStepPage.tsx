import { useIsFocused } from '@react-navigation/native';
import { useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { FailedPage } from '~/app/atoms/ErrorPage/FailedPage';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { useHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { ShadowGradientOverlay } from '~/app/atoms/ShadowGradientOverlay/ShadowGradientOverlay';
import { RecipeContextProvider } from '~/features/recipes/RecipeContext';
import { useRecipe } from '~/features/recipes/useRecipe';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { useKeepAwake } from '~/platform/keepAwake';
import { RecipeStepByStepContent } from './RecipeStepByStepContent';

const HEADER_ASPECT_RATIO = 375 / 116;

/** Leads through a recipe, one step after the other, for somebody whose hands are in the dough. */
export function RecipeStepByStepPage({ route: { params } }: ScreenProps<'RecipeStepByStep'>) {
  useKeepAwake(useIsFocused());
  const { barStyleByColor } = useTheme();
  const minHeight = useWindowDimensions().width / HEADER_ASPECT_RATIO;
  // The recipe's own page has just asked for it.
  const { recipe, loading, hasFailed, refetch } = useRecipe(params.recipeId, { fetchPolicy: 'cache-first' });
  useLogVisit({
    logVisit: () => analytics.logRecipeStepByStepVisit(),
    logLeave: properties => analytics.logRecipeStepByStepLeave(properties),
  });

  if (recipe ? recipe.instructionSteps.length === 0 : hasFailed) {
    return <FailedPage navigationTabRef={NavigationTabRef.Nutrition} refetch={refetch} isRefetching={loading} />;
  }
  if (!recipe) {
    return (
      <PageWithHeader navigationTabRef={NavigationTabRef.Nutrition} headerLeftNode={<HeaderLeftButtons />} loading />
    );
  }
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Nutrition}
      headerLeftNode={<HeaderLeftButtons />}
      headerCenterNode={<RecipeName>{recipe.displayName.localized}</RecipeName>}
      headerStyle={{ minHeight }}
      shouldMeasureHeaderLayout
      statusBarStyle={barStyleByColor.overImage}
      statusBarBackgroundColor="transparent"
    >
      <HeaderPicture url={recipe.thumbnail.url} minHeight={minHeight} />
      {/* A notification may lead on to another recipe. */}
      <RecipeContextProvider key={recipe.id} recipe={recipe} initialServings={params.currentServings}>
        <RecipeStepByStepContent recipe={recipe} />
      </RecipeContextProvider>
    </PageWithHeader>
  );
}

const VEIL = ['rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0.45)'] as const;

/** Under the header, and as high. */
function HeaderPicture({ url, minHeight }: { url: string; minHeight: number }) {
  const { headerHeight } = useHeaderHeight();
  return (
    <Picture style={{ height: Math.max(headerHeight, minHeight) }}>
      <Thumbnail source={url} />
      <ShadowGradientOverlay gradientColors={VEIL} />
    </Picture>
  );
}

const Picture = styled.View`
  position: absolute;
  top: 0;
  left: 0;
  right: 0;
`;

const Thumbnail = styled(AppImage)`
  width: 100%;
  height: 100%;
`;

const RecipeName = styled(AppText).attrs({ numberOfLines: 2, accessibilityRole: 'header' })`
  ${({ theme }) => theme.fonts.header_title.css}
  margin: 0 ${({ theme }) => theme.margins.x16}px;
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-align: center;
`;
