/*
 * Words the submit button from the count and from whether there are any criteria.
 */
import type { SearchContentType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';

const getAllLabel = (contentType: SearchContentType) =>
  ({ PROGRAM: i18n._('See all programs'), VIDEO: i18n._('See all videos'), RECIPE: i18n._('See all recipes') })[
    contentType
  ];

export function getNumberOfResultsLabel(
  count: number | undefined,
  contentType: SearchContentType,
  hasAnyFiltersOrQuery: boolean,
) {
  // Comes before the count is looked at: without criteria no count is known, and undefined would
  // read as "No result".
  if (!hasAnyFiltersOrQuery) return getAllLabel(contentType);
  if (!count) return i18n._('No result');
  return i18n._('{count, plural, one {Display {count} result} other {Display {count} results}}', { count });
}
