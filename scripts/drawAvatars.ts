/**
 * Draws the stock pictures of participants in `src/assets/images/avatars`, and those that stand in for a user's own
 * picture: `npx tsx scripts/drawAvatars.ts`.
 */
import { join } from 'node:path';
import { createAvatar } from '@dicebear/core';
import * as notionists from '@dicebear/notionists';
import sharp from 'sharp';
import { smilingFace } from '../backend/media/portraits';

const images = join(__dirname, '../src/assets/images');

/** Numbers of the package's hairstyles: one for each picture. */
const hairstyles = {
  man: [60, 56, 55, 54, 53, 52, 49, 44, 38, 35, 34, 32, 31, 27, 25, 22, 21, 17, 16],
  woman: [63, 62, 59, 58, 57, 48, 47, 46, 45, 43, 41, 39, 37, 36, 28, 23, 11, 10, 8],
};

/** Three times as wide as it is shown. */
const SIZE = 96;

function draw(kind: keyof typeof hairstyles, hairstyle: number, index: number) {
  const name = `${kind}${index + 1}`;
  const avatar = createAvatar(notionists, {
    ...smilingFace,
    seed: name,
    hair: [`variant${String(hairstyle).padStart(2, '0')}`] as notionists.Options['hair'],
    beardProbability: kind === 'man' ? 40 : 0,
    // Only the face is recognised at this size.
    scale: 170,
    translateY: 16,
  });
  return sharp(Buffer.from(avatar.toString()))
    .resize(SIZE, SIZE)
    .flatten()
    .jpeg({ quality: 80, mozjpeg: true })
    .toFile(join(images, `avatars/${name}.jpg`));
}

/** The same face for all, which only the hair and the background tell apart. */
function drawStandIn(name: string, hair: 'variant13' | 'variant47', background: string) {
  const avatar = createAvatar(notionists, {
    ...smilingFace,
    backgroundColor: [background],
    hair: [hair],
    body: ['variant01'],
    brows: ['variant01'],
    eyes: ['variant01'],
    nose: ['variant01'],
    lips: ['variant17'],
    beardProbability: 0,
    glassesProbability: 0,
    bodyIconProbability: 0,
  });
  return sharp(Buffer.from(avatar.toString()))
    .resize(400, 400)
    .flatten()
    .webp({ quality: 84 })
    .toFile(join(images, `${name}.webp`));
}

Promise.all([
  drawStandIn('malePicture', 'variant13', 'cfe0fb'),
  drawStandIn('femalePicture', 'variant47', 'ffd9c7'),
  ...hairstyles.man.map((hairstyle, index) => draw('man', hairstyle, index)),
  ...hairstyles.woman.map((hairstyle, index) => draw('woman', hairstyle, index)),
]).catch(error => {
  console.error(error);
  process.exitCode = 1;
});
