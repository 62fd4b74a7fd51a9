import type { Movement, Picture } from './types';

/** One family of soft gradients. The second colour is deep enough for white text over the lower part. */
const gradients = {
  sand: ['#F3E3C8', '#AC8257'],
  honey: ['#FBE6B4', '#B97F30'],
  peach: ['#FCDCC8', '#CB7759'],
  rose: ['#F8D7D6', '#BD6F7C'],
  lilac: ['#E6DCF3', '#8E78B5'],
  slate: ['#D3DBE5', '#62748B'],
  sky: ['#D2E7F4', '#5D90B5'],
  lagoon: ['#CFE9E4', '#4F9390'],
  sage: ['#DCE8D2', '#739878'],
} satisfies Record<string, Picture['colors']>;

export const picture = (gradient: keyof typeof gradients, ...icons: string[]): Picture => ({
  icons,
  colors: gradients[gradient],
});

/** A person who shows the movement, with up to two small illustrations beside. */
export const scene = (gradient: keyof typeof gradients, movement: Movement, ...icons: string[]): Picture => ({
  ...picture(gradient, ...icons),
  movement,
});
