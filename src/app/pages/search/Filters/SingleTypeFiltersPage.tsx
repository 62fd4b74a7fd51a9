/*
 * Turns the route's filtersType into a kind and content type, and puts the shared filter form
 * under a header with a title and a reset button. The same content type goes to the form and to
 * the reset button, so both act on the same criteria. The route also decides whether a submit
 * returns to the screen underneath or opens a results page.
 */
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { FilterableFavoriteContentType, SearchContentType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import type { FilterableSearchContentType } from '~/features/search/filters/filterableSearchContentType';
import type { RootStackParams } from '~/navigation/routes';
import { FilterSectionsAndSearch } from './FilterSectionsAndSearch';
import { ResetFiltersButton } from './ResetFiltersButton';

type Params = RootStackParams['Filters'];
/**
 * The combined case has a page with tabs of its own, and leaving it out here keeps the tables
 * below to one content type per key.
 */
type SingleFiltersType = Exclude<Params['filtersType'], 'videosAndPrograms'>;

/**
 * Record demands an entry for each filter type, so a new one in the route params does not compile
 * until it is listed here.
 */
const searchedTypes: Record<SingleFiltersType, FilterableSearchContentType> = {
  videos: { kind: 'GLOBAL', contentType: SearchContentType.Video },
  programs: { kind: 'GLOBAL', contentType: SearchContentType.Program },
  recipes: { kind: 'GLOBAL', contentType: SearchContentType.Recipe },
  favoriteVideos: { kind: 'FAVORITES', contentType: FilterableFavoriteContentType.Video },
  favoriteRecipes: { kind: 'FAVORITES', contentType: FilterableFavoriteContentType.Recipe },
};

/**
 * Built at each call and not once at module load, so that the titles follow the language in use.
 */
const getTitle = (filtersType: SingleFiltersType) =>
  ({
    videos: i18n._('Videos'),
    programs: i18n._('Programs'),
    recipes: i18n._('Recipes'),
    favoriteVideos: i18n._('My favorite sessions'),
    favoriteRecipes: i18n._('My favorite recipes'),
  })[filtersType];

type SingleTypeFiltersPageProps = Omit<Params, 'filtersType' | 'searchId'> & {
  filtersType: SingleFiltersType;
  goBackToResults: () => void;
};

/** One type of content, in the whole catalogue, in a category or among the favourites. */
export function SingleTypeFiltersPage({
  filtersType,
  categoryId,
  categoryDisplayName,
  pageContext,
  redirectionOnSubmit,
  goBackToResults,
}: SingleTypeFiltersPageProps) {
  const searched = searchedTypes[filtersType];
  const categoryName = categoryDisplayName?.localized ?? undefined;
  // A category gives its name to the page only in a global search: recipes in a category named
  // "Soups" show "Soups", while favourites keep their own title. The way back is handed on only
  // for 'GoBack'; without it, a global submit opens the results page.
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderNavigationButton />}
      headerRightNode={<ResetFiltersButton contentType={searched.contentType} />}
      customTitle={(searched.kind === 'GLOBAL' && categoryName) || getTitle(filtersType)}
      withHeaderBottomShadow
    >
      <FilterSectionsAndSearch
        filterableSearchContentType={searched}
        categoryId={categoryId}
        categoryName={categoryName}
        goBackToResults={redirectionOnSubmit === 'GoBack' ? goBackToResults : undefined}
      />
    </PageWithHeader>
  );
}
