import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

/** What a player can choose from, in bits a second, the best first. */
const QUALITIES = [
  { height: 360, width: 640, rate: 105_000 },
  { height: 240, width: 426, rate: 75_000 },
];
const SEGMENTS = [0, 1, 2];
const SECONDS_OF_SEGMENT = 4;

const FOLDER = join(__dirname, 'streams');

/** A clip that is repeated until the time is over. */
type Stream = { clip: string; seconds: number };

/** Where a stream begins: with a choice of qualities, or in the one of this height. */
export const getStreamPath = ({ clip, seconds }: Stream, height?: number) =>
  `/media/stream/${clip}-${seconds}/${height ?? 'master'}.m3u8`;

/** A file of such a stream, by its path. Playlists hand on the signature with which they were asked for. */
export function findStreamFile({ pathname, search }: URL) {
  const [, clip, seconds, name, ending] = /^\/media\/stream\/([a-z-]+)-(\d+)\/([\w-]+)\.(\w+)$/.exec(pathname) ?? [];
  if (!clip || !existsSync(join(FOLDER, clip))) return;

  if (ending === 'm3u8') {
    const height = QUALITIES.find(quality => String(quality.height) === name)?.height;
    if (!height && name !== 'master') return;
    const text = height ? writePlaylist(height, Number(seconds), search) : writeMaster(search);
    return {
      type: 'application/vnd.apple.mpegurl',
      isSigned: true,
      isForOneAddress: true,
      load: async () => Buffer.from(text),
    };
  }
  const file = join(FOLDER, clip, `${name}.${ending}`);
  return existsSync(file) ? { type: 'video/mp4', isSigned: true, load: () => readFile(file) } : undefined;
}

const writeMaster = (search: string) =>
  [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    ...QUALITIES.flatMap(({ width, height, rate }) => [
      `#EXT-X-STREAM-INF:BANDWIDTH=${rate},RESOLUTION=${width}x${height},CODECS="avc1.64001e,mp4a.40.2"`,
      `${height}.m3u8${search}`,
    ]),
  ].join('\n');

function writePlaylist(height: number, seconds: number, search: string) {
  const rounds = Math.ceil(seconds / SECONDS_OF_SEGMENT / SEGMENTS.length);
  const round = [
    `#EXT-X-MAP:URI="${height}-init.mp4${search}"`,
    ...SEGMENTS.flatMap(index => [`#EXTINF:${SECONDS_OF_SEGMENT}.0,`, `${height}-${index}.m4s${search}`]),
  ];
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${SECONDS_OF_SEGMENT}`,
    '#EXT-X-PLAYLIST-TYPE:VOD',
    // The clip's own times begin anew in each round.
    ...Array(rounds).fill(round.join('\n')).join('\n#EXT-X-DISCONTINUITY\n').split('\n'),
    '#EXT-X-ENDLIST',
  ].join('\n');
}
