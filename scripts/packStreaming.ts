/** Writes hls.js as a text, which the video's page takes in: the page has no address to load it from. */
import { readFileSync, writeFileSync } from 'node:fs';

const code = readFileSync(require.resolve('hls.js/dist/hls.light.min.js'), 'utf8').replace(
  /\/\/# sourceMappingURL.*/,
  '',
);
// In a page's script, "</script" and "<!--" would end or change it.
if (/<\/script|<!--/i.test(code)) throw new Error('hls.js no longer fits into a page as it is');
writeFileSync(
  'src/features/video/Player/renderers/hlsScript.ts',
  `export const hlsScript: string = ${JSON.stringify(code)};\n`,
);
