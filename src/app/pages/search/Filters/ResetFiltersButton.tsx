/*
 * Clears the query and filters of one content type in the shared search state, and is enabled only
 * while that type has some.
 */
import type { SearchContentType } from '~/core/schemaEnums';
import { ResetButton } from '~/features/search/ResetButton';
import { getHasAnyFiltersOrQuery } from '~/features/search/searchOptions';
import { useResetFiltersAndSearchQuery, useSearchAndFiltersContext } from '~/features/search/searchOptionsState';

/** Forgets all criteria of one type of content. */
export function ResetFiltersButton({ contentType }: { contentType: SearchContentType }) {
  const { searchOptions } = useSearchAndFiltersContext();
  const { resetAllFiltersAndSearch } = useResetFiltersAndSearchQuery(contentType);
  // Judged for this content type alone, so a query typed for recipes does not enable the button
  // for videos.
  const { hasAnyFiltersOrQuery } = getHasAnyFiltersOrQuery(searchOptions, contentType);
  return <ResetButton isEnabled={hasAnyFiltersOrQuery} onPress={resetAllFiltersAndSearch} />;
}
