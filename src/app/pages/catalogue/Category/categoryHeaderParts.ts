/*
 * Decides from a category and its search state which parts its header has: a search bar needs both
 * a content type and `canSearch`, a presentation needs a localized description or a video.
 */
import type { SearchContentType } from '~/core/schemaEnums';
import type { Category } from './documents';

type Search = { contentType: SearchContentType | undefined; canSearch: boolean };

export const checkIfHeaderHasSearchBar = ({ contentType, canSearch }: Search) => !!contentType && canSearch;

export const checkIfHasPresentation = ({ description, presentationVideo }: Category) =>
  !!description?.localized || !!presentationVideo;

/** Then it stays at hand while the list scrolls. */
export const checkIfHeaderHasOnlySearchBar = (category: Category, search: Search) =>
  checkIfHeaderHasSearchBar(search) && !category.presentationImage?.url && !checkIfHasPresentation(category);
