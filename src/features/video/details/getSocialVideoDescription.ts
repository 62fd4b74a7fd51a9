import { getReadableDuration } from '~/core/dates/getReadableDuration';
import { i18n } from '~/core/translations/i18n';
import { getCoachName } from '~/features/catalogue/presentation/coaches';

/** "Ada, Grace and Joan" */
export const joinArrayWithTwoSeparators = (texts: readonly string[], separator: string, lastSeparator: string) =>
  [texts.slice(0, -1).join(separator), ...texts.slice(-1)].filter(Boolean).join(lastSeparator);

type Video = { durationInSeconds?: number | null; coaches?: readonly { name: string }[] | null };

/** What a shared link says of a video: "Video of 25 min with Ada and Grace". */
export function getSocialVideoDescription({ durationInSeconds, coaches }: Video) {
  if (!durationInSeconds || !coaches) return undefined;
  const names = coaches.map(({ name }) => getCoachName(name));
  return i18n._('Video of {videoDuration} with {coachesList}', {
    videoDuration: getReadableDuration(durationInSeconds),
    coachesList: joinArrayWithTwoSeparators(names, ', ', ` ${i18n._('and')} `),
  });
}
