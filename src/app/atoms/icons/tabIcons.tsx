/*
 * Builds three icons with two looks each, chosen by `solid`: `false` has the lines alone, `true`
 * lays the shape itself on top of the same lines. Each shape is one constant that both looks
 * share, so an edit to the path changes both and they keep their common edge.
 */
import { createAnimatedIcon, createIcon, line } from './createIcon';
import { circle, outline } from './paths';

const house =
  'M8.2 1.6a3 3 0 0 1 3.6 0l5.8 4.3A3.5 3.5 0 0 1 19 8.7V17.5a3.5 3.5 0 0 1-3.5 3.5h-11A3.5 3.5 0 0 1 1 17.5V8.7a3.5 3.5 0 0 1 1.4-2.8z';

export const HomeIcon = createAnimatedIcon({
  by: 'solid',
  box: [20, 22],
  drawing: {
    false: [line(house), line('M7 16h6')],
    true: [line(house), house + outline(2, '7,16 13,16')],
  },
});

const drop = 'M12 2c4.5 4.3 7.5 7.9 7.5 12.3a7.5 7.5 0 0 1-15 0C4.5 9.9 7.5 6.3 12 2z';

export const DropIcon = createIcon({
  by: 'solid',
  drawing: {
    false: [line(drop), line('M8.7 14.5a3.3 3.3 0 0 0 3.3 3.3')],
    true: [line(drop), `${drop}M7.7 14.5a4.3 4.3 0 0 0 4.3 4.3a1 1 0 0 0 0-2a2.3 2.3 0 0 1-2.3-2.3a1 1 0 0 0-2 0z`],
  },
});

const head = circle(12, 7, 5);
const shoulders = 'M3 22c0-4.4 3.6-6.5 9-6.5s9 2.1 9 6.5z';

export const ProfileIcon = createIcon({
  by: 'solid',
  drawing: { false: [line(head + shoulders)], true: [line(head + shoulders), head + shoulders] },
});
