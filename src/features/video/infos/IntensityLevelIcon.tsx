import { createIcon, line } from '~/app/atoms/icons/createIcon';

const drawFlame = (left: number) =>
  `M${left + 8} 1.6c.6 2.6 4.4 4.3 4.4 8.1a4.4 4.4 0 0 1-8.8 0c0-1.7.7-3 1.8-4 .2 1 .6 1.6 1.2 1.9-.3-2.4.2-4.5 1.4-6z`;

const flames = [0, 16, 32, 48].map(drawFlame);

/** All four in outline, the first ones filled. */
const drawFlames = (filledCount: number) => [...flames.map(path => line(path, 1.5)), ...flames.slice(0, filledCount)];

export const IntensityLevelIcon = createIcon({
  by: 'intensityLevel',
  box: [64, 16],
  size: 16,
  drawing: { LOW: drawFlames(1), MEDIUM: drawFlames(2), HIGH: drawFlames(3), VERY_HIGH: drawFlames(4) },
  color: theme => theme.colors.deprecated_actionColor,
});
