import { icons as illustrations } from '@iconify-json/fluent-emoji';
import sharp from 'sharp';

/** As large as the largest picture shows it. */
const SIZE = 480;

const drawn = new Map<string, Promise<string>>();

/** An SVG definition of the illustration, one unit wide, to place with `<use href="#name">`. */
export async function defineIllustration(name: string) {
  const image = drawn.get(name) ?? draw(name);
  drawn.set(name, image);
  return `<image id="${name}" width="1" height="1" href="${await image}"/>`;
}

/** Drawn alone and once: the illustrations are full of blurs, which cost as much as the whole canvas is large. */
async function draw(name: string) {
  const { icons, aliases } = illustrations;
  const icon = icons[name] ?? icons[aliases?.[name]?.parent ?? ''];
  if (!icon) throw new Error(`No illustration is named "${name}"`);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 32 32">${icon.body}</svg>`;
  const png = await sharp(Buffer.from(svg)).png({ compressionLevel: 1 }).toBuffer();
  return `data:image/png;base64,${png.toString('base64')}`;
}
