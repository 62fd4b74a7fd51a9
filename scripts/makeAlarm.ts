/**
 * Makes the sound that ends a countdown, `src/assets/sounds/wecker.mp3`: `npx tsx scripts/makeAlarm.ts`. It needs ffmpeg.
 */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

/** A struck bar: its tone, and a fainter octave that fades sooner. */
const strike = (frequency: number, at: number, [fade, octave, octaveFade]: [number, number, number]) => {
  const time = `(mod(t,2)-${at})`;
  const tone = (pitch: number, speed: number) => `exp(-${speed}*${time})*sin(2*PI*${pitch}*${time})`;
  return `gte(${time},0)*(${tone(frequency, fade)}+${octave}*${tone(2 * frequency, octaveFade)})`;
};

/** A rising fourth, every two seconds. */
const chime = `0.32*(${strike(783.99, 0, [4, 0.25, 7])}+${strike(1046.5, 0.28, [3.2, 0.2, 6])})`;

execFileSync(
  'ffmpeg',
  [
    ...['-y', '-loglevel', 'error', '-f', 'lavfi', '-i', `aevalsrc='${chime}':sample_rate=22050:duration=8`],
    ...['-b:a', '24k', join(__dirname, '../src/assets/sounds/wecker.mp3')],
  ],
  { stdio: 'inherit' },
);
