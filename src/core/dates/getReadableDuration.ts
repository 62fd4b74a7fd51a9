import { i18n } from '~/core/translations/i18n';

/** "45 s", "12 min", "1h05" */
export function getReadableDuration(durationInSeconds: number) {
  if (durationInSeconds < 60) return i18n._('{roundedDuration} s', { roundedDuration: Math.round(durationInSeconds) });

  const minutes = Math.round(durationInSeconds / 60);
  if (minutes < 60) return i18n._('{roundedDuration} min', { roundedDuration: minutes });

  const roundedDuration = Math.floor(minutes / 60);
  const minutesLeft = minutes % 60;
  if (minutesLeft === 0) return i18n._('{roundedDuration}h', { roundedDuration });
  return i18n._('{roundedDuration}h{minutes}', { roundedDuration, minutes: String(minutesLeft).padStart(2, '0') });
}
