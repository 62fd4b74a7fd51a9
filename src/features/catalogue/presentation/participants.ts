import type { Gender } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { avatarsList } from './avatarsList';
import { createSeededRandom } from './createSeededRandom';

/** In each of the two lists. */
const NUMBER_OF_IMAGES = 19;

/** Different pictures, which stay the same for the same seed and gender. */
export function getRandomFalseUsers(count: number, seed: string, gender: Gender | null | undefined) {
  const random = createSeededRandom(seed);
  const indexes = new Set<number>();
  while (indexes.size < Math.min(count, NUMBER_OF_IMAGES)) indexes.add(Math.floor(random() * NUMBER_OF_IMAGES));
  const pictures = gender === 'MALE' ? avatarsList.man : avatarsList.woman;
  return [...indexes].flatMap(index => pictures[index] ?? []);
}

export type ParticipantsLabelSize = 'NORMAL' | 'SMALL';

export function getParticipantsLabel(enrolledUserCount: number, labelSize: ParticipantsLabelSize) {
  const isSmall = labelSize === 'SMALL';
  if (enrolledUserCount === 0) {
    return isSmall ? i18n._('Be the first one!') : i18n._('Be the first one to join the program!');
  }
  const participantsNumberWithUnit = getEnrolledUsersFormatedLabel(enrolledUserCount);
  return isSmall
    ? `+ ${participantsNumberWithUnit} ${i18n._('users')}`
    : i18n._('Joined by more than {participantsNumberWithUnit} users', { participantsNumberWithUnit });
}

const thousand = { size: 1e3, sign: 'k' };
const million = { size: 1e6, sign: 'M' };

/** From the largest down. */
const roundings = [
  { above: 1e8, to: 1e6, unit: million },
  { above: 1e7, to: 1e5, unit: million },
  { above: 1e6, to: 1e4, unit: million },
  { above: 1e4, to: 1e3, unit: thousand },
  { above: 1e3, to: 1e2, unit: thousand },
];

/** 1234 gives "1.2 k", with a decimal point in every language. */
export function getEnrolledUsersFormatedLabel(count: number) {
  const rounding = roundings.find(({ above }) => count > above);
  if (!rounding) return String(count);
  const { to, unit } = rounding;
  return `${(Math.round(count / to) * to) / unit.size}\u00a0${unit.sign}`;
}

/** 1234567 gives "1 234 567". */
export const formatLargeNumber = (number: number) => String(number).replace(/\d(?=(\d{3})+(?!\d))/g, '$&\u00a0');
