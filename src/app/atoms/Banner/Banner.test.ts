import { getBannerHeight } from './useBannerDimensions';
import { getPulledDownStyle } from './useHeaderAnimatedImageStyle';

it.each([
  ['phone', 375, 812, 487],
  ['phone', 390, 844, 506],
  ['tablet', 1024, 768, 512],
  ['tablet', 768, 1024, 768],
])('on a %s of %i x %i px a banner is %i px high', (kind, width, height, bannerHeight) => {
  expect(getBannerHeight({ width, height }, kind === 'tablet')).toBe(bannerHeight);
});

it.each([
  ['scrolled down', 120, 0, 1],
  ['at rest', 0, 0, 1],
  ['pulled down by half its height', -200, -50, 1.75],
  ['pulled down by twice its height', -800, -200, 4],
])('a picture of 400 px %s', (_, scroll, translateY, scale) => {
  expect(getPulledDownStyle(scroll, 400)).toEqual({ transform: [{ translateY }, { scale }] });
});
