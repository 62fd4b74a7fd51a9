import { getReadableDuration } from '~/core/dates/getReadableDuration';

type Video = { displayName?: { localized: string } | null; video: { durationInSeconds?: number | null } };

/** The keycap of the place in the list, up to ten. */
function getIndexEmoji(index: number) {
  if (index < 9) return `${index + 1}\uFE0F\u20E3`;
  return index === 9 ? '\u{1F51F}' : '';
}

/** "1️⃣ Warm-up (5 min) 2️⃣ Legs (25 min)" */
export function getSocialSessionDescription(session?: { videos: readonly Video[] }) {
  const items = session?.videos.flatMap(({ displayName, video: { durationInSeconds } }, index) =>
    displayName && durationInSeconds
      ? `${getIndexEmoji(index)} ${displayName.localized} (${getReadableDuration(durationInSeconds)})`
      : [],
  );
  return items?.join(' ') || undefined;
}
