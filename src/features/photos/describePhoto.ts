import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';
import type { TransformationPhoto } from './documents';

/** The photo in words: when it was taken. */
export const describePhoto = ({ calendarDateOfTaking }: TransformationPhoto) =>
  i18n._('Photo of {date}', { date: dateService.format(calendarDateOfTaking, 'PPP') });
