import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { RecipeCard } from '~/features/recipes/RecipeCard';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { useRecipeList } from './useRecipeList';

type RecipeList = NonNullable<ReturnType<typeof useRecipeList>['recipeList']>;

/** Recipes that go together, under their title. */
export function RecipeListPage({ route: { params } }: ScreenProps<'RecipeList'>) {
  const { id, categoryId } = params;
  const { recipeList, categoryName, refetch, hasFailed } = useRecipeList(id, categoryId);

  const names = { categoryName, recipeListName: recipeList?.displayName.localized ?? '' };
  useLogVisit({
    logVisit: () => analytics.logRecipeListVisit(names),
    logLeave: ({ timeSpentOnPage }) => analytics.logRecipeListLeave({ ...names, timeSpentOnPage }),
    subject: names.recipeListName,
  });

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Nutrition}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
      loading={!recipeList && !hasFailed}
    >
      <RefreshView refetch={refetch} hasError={hasFailed}>
        {recipeList && <RecipeListContent recipeList={recipeList} categoryId={categoryId} />}
      </RefreshView>
    </PageWithHeader>
  );
}

function RecipeListContent({
  recipeList: { displayName, description, recipes },
  categoryId,
}: {
  recipeList: RecipeList;
  categoryId?: string;
}) {
  return (
    <Column>
      <Heading>
        <Title accessibilityRole="header">{displayName.localized}</Title>
        {!!description?.localized && <AppText>{description.localized}</AppText>}
      </Heading>
      {recipes.map(recipe => (
        <RecipeCard
          key={recipe.id}
          recipe={recipe}
          content={recipe.content ?? undefined}
          categoryId={categoryId}
          pageContext={NavigationTabRef.Nutrition}
        />
      ))}
    </Column>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x8}px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;

const Heading = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
`;
