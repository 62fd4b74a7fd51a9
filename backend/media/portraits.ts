import { createAvatar, type Options } from '@dicebear/core';
import * as notionists from '@dicebear/notionists';
import sharp from 'sharp';

/** What all drawn faces of the app have in common. */
export const smilingFace: Partial<notionists.Options & Options> = {
  backgroundColor: ['ffd9c7', 'ffe6b8', 'd9ecc9', 'c9e9e4', 'cfe0fb', 'e0d6fa', 'fbd3e0'],
  lips: ['variant03', 'variant14', 'variant17', 'variant22', 'variant23', 'variant30'],
  gestureProbability: 0,
};

/** The drawn portrait of a coach or participant, as a PNG: the same key always gives the same smiling face. */
export function renderPortrait(key: string): Promise<Buffer> {
  // With this number, the coaches' faces fit their names.
  const avatar = createAvatar(notionists, { ...smilingFace, seed: `168${key}`, beardProbability: 0 });
  return sharp(Buffer.from(avatar.toString())).resize(400, 400).png({ palette: true }).toBuffer();
}
