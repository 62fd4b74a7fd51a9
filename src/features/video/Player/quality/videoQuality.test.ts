import { findBestRendition, getRenditions, type Quality } from './videoQuality';

const getFiles = (...sizes: [width: number, height: number][]) => ({
  fileUrl: 'stream',
  renditions: sizes.map(([width, height]) => ({ id: `${height}`, width, height, signedUrl: `${height}p` })),
});

it('lists the largest picture first, by its shorter side', () => {
  const renditions = getRenditions(getFiles([854, 480], [1080, 1920], [1280, 720]));
  expect(renditions.map(({ label, url }) => [label, url])).toEqual([
    ['Automatic', 'stream'],
    ['key.videoResolution.best - 1080p', '1920p'],
    ['key.videoResolution.good - 720p', '720p'],
    ['480p', '480p'],
  ]);
});

it.each<[Quality, string]>([
  ['auto', 'stream'],
  [1280 * 720, '720p'],
  [(1920 * 1080 + 1280 * 720) / 2, '1080p'],
  [1, '360p'],
])('finds what comes nearest to %s', (preference, url) => {
  const renditions = getRenditions(getFiles([640, 360], [1920, 1080], [1280, 720]));
  expect(findBestRendition(renditions, preference)?.url).toBe(url);
});

it('plays the stream where there is nothing else', () => {
  expect(findBestRendition(getRenditions(getFiles()), 1280 * 720)?.url).toBe('stream');
  expect(getRenditions({ fileUrl: 'stream', renditions: null })).toEqual([]);
});
