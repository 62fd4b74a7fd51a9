import { isFuture } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';

type Week = { sessions: readonly { publicationDate?: string | null }[] };

/** Sessions without a date are there already. */
export const isSessionPublished = ({ publicationDate }: Week['sessions'][number]) =>
  !publicationDate || !isFuture(dateService.parseDate(publicationDate));

/** The weeks after this one say only that they are to come. All of them are there when there is none. */
export function getFirstNonFullyPublishedWeekIndex(weeks: readonly Week[]) {
  const index = weeks.findIndex(({ sessions }) => sessions.length === 0 || !sessions.every(isSessionPublished));
  return index === -1 ? null : index;
}

/** Stands under the weeks. A last week without sessions says it itself. */
export function getUnpublishedSessionsTextDisplay(weeks: readonly Week[], areAllSessionsAvailable: boolean) {
  const lastWeek = weeks.at(-1);
  if (!lastWeek) return i18n._('The sessions will be published soon');
  if (areAllSessionsAvailable || lastWeek.sessions.length === 0) return undefined;
  return i18n._('The following sessions will be published soon');
}
