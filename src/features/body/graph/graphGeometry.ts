/** Of the drawing area, in px. */
export const CHART_HEIGHT = 133;
export const NB_OF_DOTS_VISIBLE_AT_A_TIME = 4;
/** Room, in points, that lets the first and the last one come to the middle. */
export const EXTRA_POINT_PER_SIDE = 2;
/** On Android each drawing is a bitmap of its full size, so none is longer than this many points. */
const POINTS_PER_CHART = 10;

export type Domain = { min: number; max: number };

/** The values between bottom and top: all that is drawn, with more room above, where the labels are. */
export function getGraphDomain(values: number[], objective: number | null | undefined): Domain {
  const all = objective ? [...values, objective] : values;
  if (all.length === 0) return { min: 0, max: 10 };
  const [lowest, highest] = [Math.min(...all), Math.max(...all)];
  const range = highest - lowest;
  return { min: lowest - (3 + 0.14 * range), max: highest + (5 + 0.28 * range) };
}

/** Px above the bottom. */
export const getHeight = (value: number, { min, max }: Domain) => (CHART_HEIGHT * (value - min)) / (max - min);

/** Px between the row's left end and the point, counted from the oldest one. */
export const getDistance = (indexFromOldest: number, pxBetweenDots: number) =>
  (indexFromOldest + EXTRA_POINT_PER_SIDE) * pxBetweenDots;

export type ChartPart = {
  /** The points drawn, counted from the oldest one: both belong to it. A part begins where the last one ended. */
  first: number;
  last: number;
  /** Where it begins and ends, which at the row's ends is beyond the points. */
  start: number;
  end: number;
};

export function splitChart(count: number): ChartPart[] {
  return Array.from({ length: Math.ceil(count / POINTS_PER_CHART) }, (_, index) => {
    const first = Math.max(0, index * POINTS_PER_CHART - 1);
    const last = Math.min(count, (index + 1) * POINTS_PER_CHART) - 1;
    return {
      first,
      last,
      start: index === 0 ? -EXTRA_POINT_PER_SIDE : first,
      end: last === count - 1 ? last + EXTRA_POINT_PER_SIDE : last,
    };
  });
}

/** The slopes, per step, of the smooth curve through values that are one step apart: a natural cubic spline. */
export function getSlopes(values: number[]) {
  const last = values.length - 1;
  if (last < 1) return values.map(() => 0);
  const ratios: number[] = [];
  const sums: number[] = [];
  values.forEach((value, index) => {
    const isEnd = index === 0 || index === last;
    const rise = 3 * ((values[index + 1] ?? value) - (values[index - 1] ?? value));
    const divisor = (isEnd ? 2 : 4) - (ratios[index - 1] ?? 0);
    ratios.push(1 / divisor);
    sums.push((rise - (sums[index - 1] ?? 0)) / divisor);
  });
  const slopes = [...sums];
  for (let index = last - 1; index >= 0; index--) slopes[index] -= ratios[index] * slopes[index + 1];
  return slopes;
}
