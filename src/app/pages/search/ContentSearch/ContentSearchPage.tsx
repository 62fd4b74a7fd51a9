import { useLingui } from '@lingui/react';
import { equal } from '@wry/equality';
import { useCallback, useState } from 'react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { LabelPresentation } from '~/app/atoms/LabelPresentation/LabelPresentation';
import { Loader } from '~/app/atoms/Loader/Loader';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { SearchContentType } from '~/core/schemaEnums';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { getRecipeCardButtonType, RecipeCard } from '~/features/recipes/RecipeCard';
import { FiltersResultsHeader } from '~/features/search/filters/FiltersResultsHeader';
import { filtersTypeBySearchContentType } from '~/features/search/filters/filterableSearchContentType';
import { useSearchAndFiltersResultsAllCategories } from '~/features/search/results/useSearchAndFiltersResultsAllCategories';
import { initialSearchOptions } from '~/features/search/searchOptions';
import { useClearSearchOnUnmount, useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { device } from '~/platform/device';
import { VideoSearchCard } from './VideoSearchCard';

/** Finds a video or a recipe in the whole catalogue, to do something with it at once. */
export function ContentSearchPage({ route }: ScreenProps<'ContentSearch'>) {
  const { contentType, fromPage } = route.params;
  const { i18n } = useLingui();
  const isRecipe = contentType === SearchContentType.Recipe;
  useClearSearchOnUnmount();
  const { columnWrapperStyle } = useColumnWrapperStyle();
  const { contents, loading, error, loadMore, refetch, ...paging } =
    useSearchAndFiltersResultsAllCategories(contentType);
  const [playedId, setPlayedId] = useState<string>();
  const play = useCallback((contentId: string) => setPlayedId(contentId), []);

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={isRecipe ? i18n._('Recipes') : i18n._('Videos')}
      withHeaderBottomShadow
    >
      <RefreshView refetch={refetch} hasError={false} withoutScrollView>
        <PageList
          data={contents?.filter(({ recipe, video }) => (isRecipe ? recipe : video))}
          extraData={playedId}
          keyExtractor={({ id }) => id}
          renderItem={({ item: content }) => (
            <ColumnItemContainer testID={`item.${content.id}`}>
              {isRecipe && content.recipe && (
                <RecipeCard
                  recipe={content.recipe}
                  content={content}
                  pageContext={NavigationTabRef.Nutrition}
                  buttonType={getRecipeCardButtonType(fromPage)}
                  withListSpacing
                />
              )}
              {!isRecipe && <VideoSearchCard content={content} isPlayed={content.id === playedId} onPlay={play} />}
            </ColumnItemContainer>
          )}
          numColumns={getNumColumns(false, device.isTablet)}
          columnWrapperStyle={columnWrapperStyle}
          ListHeaderComponent={<Header contentType={contentType} />}
          ListEmptyComponent={
            error ? <ListFailure refetch={refetch} /> : loading ? <Loader /> : <NothingFound isRecipe={isRecipe} />
          }
          ListFooterComponent={<NextPageFooter {...paging} />}
          onEndReachedThreshold={0.5}
          onEndReached={loadMore}
        />
      </RefreshView>
    </PageWithHeader>
  );
}

/** Without a search, the newest contents are suggestions. */
function Header({ contentType }: { contentType: SearchContentType }) {
  const { i18n } = useLingui();
  const isRecipe = contentType === SearchContentType.Recipe;
  const { searchOptions } = useSearchAndFiltersContext();
  return (
    <>
      <FiltersResultsHeader
        filterableSearchContentType={{ kind: 'GLOBAL', contentType }}
        filters={{
          filtersType: filtersTypeBySearchContentType[contentType],
          pageContext: isRecipe ? NavigationTabRef.Nutrition : NavigationTabRef.MySpace,
          redirectionOnSubmit: 'GoBack',
        }}
      />
      {equal(searchOptions, initialSearchOptions) && (
        <Suggestions>
          <LabelPresentation label={i18n._('Suggestions')} />
          <AppText>{isRecipe ? i18n._('Find here our latest recipes') : i18n._('Find here our latest videos')}</AppText>
        </Suggestions>
      )}
    </>
  );
}

function NothingFound({ isRecipe }: { isRecipe: boolean }) {
  const { i18n } = useLingui();
  return (
    <Message>
      <Title>{isRecipe ? i18n._('No recipe found') : i18n._('No video found')}</Title>
      <AppText>{i18n._('We did not find anything')}</AppText>
    </Message>
  );
}

const Suggestions = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x6}px;
`;

const Message = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => `${theme.margins.x16}px ${theme.margins.x4}px`};
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  text-align: center;
`;
