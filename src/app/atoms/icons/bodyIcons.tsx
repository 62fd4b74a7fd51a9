import { createIcon, line } from './createIcon';
import { circle, outline, roundedBox } from './paths';

const arrowHead = { up: 'M2 8.5L7.5 2 13 8.5', down: 'M2 11.5L7.5 18 13 11.5' };

/** Which way a measurement has gone. */
export const EvolutionArrowIcon = createIcon({
  by: 'direction',
  size: 20,
  box: [15, 20],
  drawing: {
    up: [line(`M7.5 18V2.5${arrowHead.up}`, 2.5)],
    down: [line(`M7.5 2V17.5${arrowHead.down}`, 2.5)],
  },
});

export const SameValueIcon = createIcon({
  size: 8,
  box: [12, 8],
  drawing: [roundedBox(0, 0, 12, 2, 1), roundedBox(0, 6, 12, 2, 1)],
});

const frame = roundedBox(3, 4, 18, 16, 3);

/** A picture that isn't there yet. */
export const PhotoIcon = createIcon({
  size: 40,
  drawing: [line(frame), line('M3.5 17l5-5 4 4 3-3 5 4.5'), circle(15.5, 8.7, 1.6)],
});

export const SelectedIcon = createIcon({
  color: ({ colors }) => colors.text.overMedia,
  drawing: [circle(12, 12, 11) + outline(2.4, '7,12.4 10.6,16 17,8.8 10.6,16')],
});

// How two photos are compared, or one is looked at.

const [left, right] = [roundedBox(2, 5, 9, 14, 2), roundedBox(13, 5, 9, 14, 2)];

export const SideBySideIcon = createIcon({
  by: 'type',
  drawing: { default: [line(left), line(right)], filled: [line(left), line(right), left, right] },
});

const divider = line('M12 1.5v21');

export const SliderIcon = createIcon({
  by: 'type',
  drawing: {
    default: [line(frame), divider],
    filled: [line(frame), divider, 'M12 4H6a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3h6z'],
  },
});

const upright = roundedBox(5.5, 3, 13, 18, 3);

export const SingleIcon = createIcon({
  by: 'type',
  drawing: { default: [line(upright)], filled: [line(upright), upright] },
});
