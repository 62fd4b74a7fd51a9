import { createHash } from 'node:crypto';
import { icons as illustrations } from '@iconify-json/fluent-emoji';
import sharp from 'sharp';
import type { Picture } from '../content/types';

/** Width and height of each version of a picture, named after the API's fields. */
export const PICTURE_SIZES = {
  url: [1200, 900],
  appDetailUrl: [1080, 810],
  appListUrl: [720, 540],
  appListUrlWithoutText: [720, 540],
  appSquarishUrl: [640, 640],
  webDetailUrl: [1200, 675],
  webSquarishUrl: [640, 640],
  portrait: [720, 1080],
} as const;

export type PictureSize = keyof typeof PICTURE_SIZES;

/** Where the illustrations of a group stand, by their number: centre and scale, in widths of the main one. */
const ARRANGEMENTS = [
  [[0, 0, 1]],
  [
    [-0.18, -0.03, 1],
    [0.44, 0.2, 0.56],
  ],
  [
    [0, -0.05, 1],
    [-0.53, 0.2, 0.5],
    [0.53, 0.2, 0.5],
  ],
  [
    [0, -0.03, 1],
    [0.6, -0.27, 0.36],
    [-0.53, 0.22, 0.5],
    [0.53, 0.22, 0.5],
  ],
];

/** Draws the picture as a JPEG. The key decides the shapes behind it, so that a picture always looks the same. */
export function renderPicture(key: string, picture: Picture, size: PictureSize): Promise<Buffer> {
  const [width, height] = PICTURE_SIZES[size];
  const svg = `
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <defs>
        <linearGradient id="background" x1=".25" x2=".6" y2="1">
          <stop stop-color="${picture.colors[0]}"/><stop offset="1" stop-color="${picture.colors[1]}"/>
        </linearGradient>
        <radialGradient id="glow"><stop stop-color="#fff" stop-opacity=".5"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
        <radialGradient id="shadow"><stop stop-color="#102" stop-opacity=".42"/><stop offset="1" stop-color="#102" stop-opacity="0"/></radialGradient>
      </defs>
      <rect width="100%" height="100%" fill="url(#background)"/>
      ${backgroundShapes(key, width, height)}
      <circle cx="50%" cy="50%" r="${Math.min(width, height) * 0.55}" fill="url(#glow)"/>
      ${illustrationGroup(picture.icons, width, height)}
    </svg>`;
  return sharp(Buffer.from(svg)).flatten().jpeg({ quality: 84 }).toBuffer();
}

/** A disc, a ring and a tilted tile, each large and faint, near the edges. */
function backgroundShapes(key: string, width: number, height: number) {
  const [turn, discSize, ringSize, tileSize, tilt] = Array.from(
    createHash('sha256').update(key).digest(),
    byte => byte / 255,
  );
  const unit = Math.min(width, height);
  const place = (angle: number) => {
    const radians = (turn + angle) * 2 * Math.PI;
    return `translate(${width * (0.5 + 0.5 * Math.cos(radians))} ${height * (0.5 + 0.5 * Math.sin(radians))})`;
  };
  const tile = unit * (0.4 + 0.3 * tileSize);
  return `
    <circle transform="${place(0)}" r="${unit * (0.3 + 0.2 * discSize)}" fill="#fff" opacity=".16"/>
    <circle transform="${place(0.36)}" r="${unit * (0.2 + 0.15 * ringSize)}" fill="none" stroke="#fff" stroke-width="${unit * 0.07}" opacity=".14"/>
    <rect transform="${place(0.68)} rotate(${tilt * 90})" x="${-tile / 2}" y="${-tile / 2}" width="${tile}" height="${tile}" rx="${tile / 5}" fill="#000" opacity=".05"/>`;
}

function illustrationGroup(names: string[], width: number, height: number) {
  const places = ARRANGEMENTS[Math.min(names.length, ARRANGEMENTS.length) - 1] ?? [];
  const unit = Math.min(height * 0.76, width * (names.length > 1 ? 0.56 : 0.76));
  return places
    .map(([x, y, scale], index) => {
      const size = unit * scale;
      const left = width / 2 + x * unit - size / 2;
      const top = height / 2 + y * unit - size / 2;
      return `
      <ellipse cx="${left + size / 2}" cy="${top + size * 0.95}" rx="${size * 0.52}" ry="${size * 0.11}" fill="url(#shadow)"/>
      <svg x="${left}" y="${top}" width="${size}" height="${size}" viewBox="0 0 32 32">${illustration(names[index])}</svg>`;
    })
    .join('');
}

function illustration(name: string) {
  const { icons, aliases } = illustrations;
  const icon = icons[name] ?? icons[aliases?.[name]?.parent ?? ''];
  if (!icon) throw new Error(`No illustration is named "${name}"`);
  return icon.body;
}
