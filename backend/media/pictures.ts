import sharp from 'sharp';
import { hash } from './drawing/hash';
import { type DrawnPicture, drawSubject, SEEN_BY_ALL } from './drawing/subject';
import { defineIllustration } from './illustrations';
import { loadFont } from './loadFont';

/** Width and height of each version of a picture, named after the API's fields. */
export const PICTURE_SIZES = {
  url: [1200, 900],
  appDetailUrl: [1080, 810],
  appListUrl: [720, 540],
  appListUrlWithoutText: [720, 540],
  appSquarishUrl: [640, 640],
  webDetailUrl: [1200, 675],
  webSquarishUrl: [640, 640],
  /** In place of `appDetailUrl` where it fills the frame of an upright film. */
  upright: [810, 1440],
} as const;

/** Detail pages show the lower part of the frame until the film plays. */
const UPRIGHT_MIDDLE = 0.62;

export type PictureSize = keyof typeof PICTURE_SIZES;

/** Draws the picture. The key decides the shapes behind it, so that a picture always looks the same. */
export async function renderPicture(
  key: string,
  picture: DrawnPicture,
  size: PictureSize,
  format: 'jpeg' | 'webp' = 'jpeg',
): Promise<Buffer> {
  if (picture.writtenTitle) await loadFont();
  const [width, height] = PICTURE_SIZES[size];
  const unit = Math.min(height, (width * 0.94) / SEEN_BY_ALL.width);
  const isUpright = size === 'upright';
  const isCoveredBelow = picture.isCoveredBelow || isUpright || size === 'appDetailUrl';
  const svg = `
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <defs>
        <linearGradient id="background" x1=".25" x2=".6" y2="1">
          <stop stop-color="${picture.colors[0]}"/><stop offset="1" stop-color="${picture.colors[1]}"/>
        </linearGradient>
        <radialGradient id="shadow"><stop stop-color="#102" stop-opacity=".42"/><stop offset="1" stop-color="#102" stop-opacity="0"/></radialGradient>
        ${(await Promise.all(picture.icons.map(defineIllustration))).join('')}
      </defs>
      <rect width="100%" height="100%" fill="url(#background)"/>
      ${backgroundShapes(key, width, height)}
      <g transform="translate(${width / 2} ${height * (isUpright ? UPRIGHT_MIDDLE : 0.5)}) scale(${unit})">
        <circle r=".4" fill="#fff" opacity=".34"/>
        ${drawSubject(key, { ...picture, isCoveredBelow })}
      </g>
    </svg>`;
  return sharp(Buffer.from(svg)).flatten().toFormat(format, { quality: 84, effort: 3 }).toBuffer();
}

/** A ring and a tilted tile, each large and faint, near the edges. */
function backgroundShapes(key: string, width: number, height: number) {
  const [turn, ringSize, tileSize, tilt] = hash(key);
  const unit = Math.min(width, height);
  const place = (angle: number) => {
    const radians = (turn + angle) * 2 * Math.PI;
    return `translate(${width * (0.5 + 0.5 * Math.cos(radians))} ${height * (0.5 + 0.5 * Math.sin(radians))})`;
  };
  const tile = unit * (0.4 + 0.3 * tileSize);
  return `
    <circle transform="${place(0)}" r="${unit * (0.2 + 0.15 * ringSize)}" fill="none" stroke="#fff" stroke-width="${unit * 0.07}" opacity=".14"/>
    <rect transform="${place(0.5)} rotate(${tilt * 90})" x="${-tile / 2}" y="${-tile / 2}" width="${tile}" height="${tile}" rx="${tile / 5}" fill="#000" opacity=".05"/>`;
}
