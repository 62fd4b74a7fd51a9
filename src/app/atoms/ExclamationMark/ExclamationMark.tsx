import { createIcon } from '~/app/atoms/icons/createIcon';
import { circle, outline } from '~/app/atoms/icons/paths';

const ring = circle(29.5, 29.5, 29.33) + circle(29.5, 29.5, 24);
const disc = circle(11, 11, 11);

/** A ring with a mark in it or, when `filled`, a disc with the mark cut out. */
export const ExclamationMark = createIcon({
  by: 'filled',
  drawing: {
    false: [ring + outline(5.33, '29.5,13.495 29.5,34.835') + circle(29.5, 43.5, 3.33)],
    true: [disc + outline(2, '11,5 11,13') + circle(11, 16.25, 1.25)],
  },
  boxes: { false: [59, 59], true: [22, 22] },
});
