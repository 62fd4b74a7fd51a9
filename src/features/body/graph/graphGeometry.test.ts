import { getGraphDomain, getHeight, getSlopes, splitChart } from './graphGeometry';

it('leaves room around what is drawn, the objective included', () => {
  const domain = getGraphDomain([80, 78, 75], 70);
  expect(domain.min).toBeCloseTo(65.6);
  expect(domain.max).toBeCloseTo(87.8);
  expect(getHeight(55, getGraphDomain([55], null))).toBeCloseTo(49.875);
});

it.each([
  [1, [[0, 0, -2, 2]]],
  [10, [[0, 9, -2, 11]]],
  [
    11,
    [
      [0, 9, -2, 9],
      [9, 10, 9, 12],
    ],
  ],
  [
    30,
    [
      [0, 9, -2, 9],
      [9, 19, 9, 19],
      [19, 29, 19, 31],
    ],
  ],
])('draws %i points in parts that join', (count, parts) => {
  expect(splitChart(count).map(({ first, last, start, end }) => [first, last, start, end])).toEqual(parts);
});

it('bends the curve the same way on both sides of each point, and not at all at its ends', () => {
  const values = [80, 78, 79, 75, 74];
  const slopes = getSlopes(values);
  // Second derivatives of the cubic between a point and the next one, at both.
  const bends = values.slice(1).map((next, index) => {
    const rise = next - values[index];
    const [start, end] = [slopes[index], slopes[index + 1]];
    return { start: 6 * rise - 4 * start - 2 * end, end: -6 * rise + 2 * start + 4 * end };
  });
  for (const [index, { start }] of bends.slice(1).entries()) expect(start).toBeCloseTo(bends[index].end);
  expect(bends[0].start).toBeCloseTo(0);
  expect(bends.at(-1)?.end).toBeCloseTo(0);
  expect(getSlopes([55])).toEqual([0]);
});
