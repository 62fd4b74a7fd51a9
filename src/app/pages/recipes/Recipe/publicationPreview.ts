import { isPast, isValid } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';

/** For a recipe that is only announced. */
export function getRecipePublicationDatePreviewLabel(publicationDate: string | null | undefined) {
  if (!publicationDate) return undefined;
  const date = dateService.parseDate(publicationDate);
  if (!isValid(date) || isPast(date)) return undefined;
  return i18n._('Recipe to be published on {0}', { 0: dateService.format(date, 'PPPP') });
}
