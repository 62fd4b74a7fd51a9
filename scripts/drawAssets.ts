/**
 * Draws the pictures that the phone systems ask for from `assets/mark.svg`, and those that the app brings along:
 * `npx tsx scripts/drawAssets.ts`.
 */
import { readFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';
import { picture } from '../backend/content/pictures';
import { renderPicture } from '../backend/media/pictures';
import { scenes } from './scenes';

const assets = join(__dirname, '../assets');
const mark = readFileSync(join(assets, 'mark.svg'), 'utf8');

/**
 * Has to be written exactly as in mark.svg, because draw() recolours the mark by replacing this
 * text. With another spelling the mark would silently keep its colour.
 */
const INK = '#1C1C1C';
const PAPER = '#F6F1ED';

/** The mark in a square, with its width as a share of the square's. */
function draw(file: string, size: number, share: number, colors: { mark: string; background?: string }) {
  // The mark is 334 wide for 309 high. For icon.png that makes 1024 × 0.56 = 573.44 wide and about
  // 530.5 high, placed at x = 225.28 and y ≈ 246.7 so that it sits in the middle. The splash logo
  // below keeps the same proportions: 668 by 618 is twice 334 by 309.
  const width = size * share;
  const height = (width * 309) / 334;
  // Only the first "<svg " is replaced, the mark's own root, which then lies as a nested picture
  // inside the square.
  const inner = mark
    .replaceAll(INK, colors.mark)
    .replace('<svg ', `<svg x="${(size - width) / 2}" y="${(size - height) / 2}" width="${width}" height="${height}" `);
  // Without a colour there is no rectangle, and the square stays transparent around the mark.
  const background = colors.background ? `<rect width="100%" height="100%" fill="${colors.background}"/>` : '';
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${background}${inner}</svg>`;
  return sharp(Buffer.from(picture)).png({ compressionLevel: 9, palette: true }).toFile(join(assets, file));
}

Promise.all([
  draw('icon.png', 1024, 0.56, { mark: INK, background: PAPER }),
  draw('adaptive-icon.png', 1024, 0.4, { mark: INK }),
  draw('favicon.png', 96, 0.72, { mark: INK, background: PAPER }),
  draw('notification-icon.png', 96, 0.75, { mark: '#FFFFFF' }),
  draw('splash.png', 720, 1, { mark: INK }),
  draw('splash-dark.png', 720, 1, { mark: '#FFFFFF' }),
  sharp(Buffer.from(mark))
    .resize(668, 618)
    .png({ compressionLevel: 9 })
    .toFile(join(assets, '../src/assets/images/bootsplash_logo.png')),
  ...['landingBackground', 'maleFigure', 'femaleFigure'].map(name =>
    sharp(join(assets, `${name}.svg`))
      .webp({ quality: 84 })
      .toFile(join(assets, `../src/assets/images/${name}.webp`)),
  ),
  renderPicture('noMealPlan', picture('honey', 'spiral-calendar', 'green-salad'), 'appListUrl', 'webp').then(drawn =>
    writeFile(join(assets, '../src/assets/images/noMealPlan.webp'), drawn),
  ),
  ...Object.entries(scenes).map(async ([name, scene]) =>
    sharp(Buffer.from(await scene))
      .flatten()
      .webp({ quality: 84 })
      .toFile(join(assets, `../src/assets/images/${name}.webp`)),
  ),
]).catch(error => {
  // Setting the exit code instead of exiting lets the other pictures, which are drawn at the same
  // time, still be written.
  console.error(error);
  process.exitCode = 1;
});
