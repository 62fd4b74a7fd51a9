/**
 * Cuts films of `clips/` into the adaptive streams of `streams/`. They are committed; run this by hand after a change to
 * those films. It needs ffmpeg.
 *
 *     npx tsx backend/media/cutStreams.ts
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const CLIPS = ['yoga', 'boxing'];
/** The most that a connection has to carry, by height. */
const RATES = { 360: '260k', 240: '130k' };

const temporary = mkdtempSync(join(tmpdir(), 'streams-'));
const ffmpeg = (cwd: string, flags: string) =>
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...flags.split(' ')], { cwd, stdio: 'inherit' });

for (const clip of CLIPS) {
  const folder = join(__dirname, 'streams', clip);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const [height, rate] of Object.entries(RATES)) {
    // A stream can begin, and change its quality, at key frames only. Rounds follow each other without a gap only if
    // picture and sound both fill the 12 s: no frame is shown late, and the sound has 375 packets of 1024 samples.
    const film = join(temporary, `${height}.mp4`);
    ffmpeg(
      join(__dirname, 'clips'),
      `-i ${clip}-${height}.mp4 -c:v libx264 -preset veryslow -tune animation -crf 30 -maxrate ${rate} -bufsize ${rate} ` +
        `-force_key_frames expr:gte(t,n_forced*4) -bf 0 -c:a copy -bsf:a setts=ts=N*1024 -frames:a 375 ${film}`,
    );
    ffmpeg(
      folder,
      `-i ${film} -c copy -f hls -hls_time 4 -hls_playlist_type vod -hls_segment_type fmp4 ` +
        `-hls_segment_filename ${height}-%d.m4s -hls_fmp4_init_filename ${height}-init.mp4 ${height}.m3u8`,
    );
  }
  // The back end writes them itself, see `streams.ts`.
  for (const name of readdirSync(folder)) if (name.endsWith('.m3u8')) rmSync(join(folder, name));
}
rmSync(temporary, { recursive: true });
