/** Scroll offsets in px, negative while the content is pulled down. */
export const MAX_NEGATIVE_Y_SCROLL_POSITION = -300;
export const FULL_TRANSITION_Y_SCROLL_POSITION = 75;

const QUARTER = FULL_TRANSITION_Y_SCROLL_POSITION / 4;

export const headerOpacityInputRange = [MAX_NEGATIVE_Y_SCROLL_POSITION, 0, FULL_TRANSITION_Y_SCROLL_POSITION];
export const headerBaseColorInputRange = [MAX_NEGATIVE_Y_SCROLL_POSITION, 0, QUARTER, 2 * QUARTER];
export const headerBaseWithAnimatedBannerColorInputRange = [0, QUARTER, 2 * QUARTER];

const staticHeaderOpacityOutputRange = [1, 1, 1];
export const headerOpacityOutputRange = [1, 0, 1];
export const headerWithAnimatedBannerOpacityOutputRange = [0, 0, 1];
export const fadeInHeaderOpacityOutputRange = [0, 0, 1];

/** The kind of header. None of them: static, always opaque. */
export type HeaderKind = {
  /** Transparent at the top of the page, opaque once scrolled. */
  isHeaderScrollAnimated: boolean;
  /** Over a banner that stretches when pulled down. */
  isHeaderAnimatedBanner?: boolean;
  /** Over a coloured block. */
  isFadeInAnimation?: boolean;
};

/** The points where the opacity or the colour changes. A header over a block of a known height changes at its end. */
export function getParameterInputRange(
  parameter: 'opacity' | 'color',
  headerHeight?: number,
  isHeaderAnimatedBanner?: boolean,
) {
  if (headerHeight) return [0, 0.83 * headerHeight, 1.16 * headerHeight];
  if (parameter === 'opacity') return headerOpacityInputRange;
  return isHeaderAnimatedBanner ? headerBaseWithAnimatedBannerColorInputRange : headerBaseColorInputRange;
}

export function getOpacityOutputRange({
  isHeaderScrollAnimated,
  isFadeInAnimation,
  isHeaderAnimatedBanner,
}: HeaderKind) {
  if (!isHeaderScrollAnimated) return staticHeaderOpacityOutputRange;
  if (isFadeInAnimation) return fadeInHeaderOpacityOutputRange;
  return isHeaderAnimatedBanner ? headerWithAnimatedBannerOpacityOutputRange : headerOpacityOutputRange;
}

/** Index of the last point that isn't above the offset. */
export function getStepIndex(points: readonly number[], offset: number) {
  'worklet';
  let index = 0;
  while (index + 1 < points.length && points[index + 1] <= offset) index++;
  return index;
}

/** The colour of each step. `base` shows on a transparent header, `action` on an opaque one. */
export function getStepColors(base: string, action: string, { isFadeInAnimation, isHeaderAnimatedBanner }: HeaderKind) {
  return isFadeInAnimation || isHeaderAnimatedBanner ? [base, base, action] : [action, base, base, action];
}
