/*
 * Turns a publication date into a translated announcement, naming the hour if it falls today and
 * the day otherwise.
 */
import { isFuture, isSameYear, isToday, isValid } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';

/** When a content will be there, unless it is there already. */
export function getPublicationDateAnnouncementIfRelevant(
  publicationDate: Date | string | null | undefined,
  { short = false } = {},
) {
  if (!publicationDate) return undefined;
  const date = dateService.parseDate(publicationDate);
  // Unreadable dates and moments already past give no announcement.
  if (!isValid(date) || !isFuture(date)) return undefined;

  // Past moments are gone by now, so this means later today.
  if (isToday(date)) {
    const publicationHour = dateService.format(date, "H'h'mm");
    return short
      ? i18n._('From {publicationHour}', { publicationHour })
      : i18n._('Will be published at {publicationHour}', { publicationHour });
  }
  // The year appears only where it differs: seen in December, a day in January carries it.
  const publicationDay = dateService.format(date, isSameYear(date, new Date()) ? 'dd/MM' : 'dd/MM/yyyy');
  return short
    ? i18n._('From {publicationDay}', { publicationDay })
    : i18n._('Will be published on {publicationDay}', { publicationDay });
}
