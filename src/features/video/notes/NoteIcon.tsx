import { createIcon, line } from '~/app/atoms/icons/createIcon';
import { circle } from '~/app/atoms/icons/paths';

const page = 'M13.5 3H7a3 3 0 0 0-3 3v12a3 3 0 0 0 3 3h10a3 3 0 0 0 3-3V9.5zv3.5a3 3 0 0 0 3 3H20';
const openPad = 'M13 3.5H7a3 3 0 0 0-3 3V18a3 3 0 0 0 3 3h10a3 3 0 0 0 3-3v-7.5';

/** A sheet of paper, with a dot once there are notes on it. */
export const NoteIcon = createIcon({
  by: 'alreadyHasNotes',
  drawing: {
    false: [line(page), line('M8 13h8M8 17h5')],
    true: [line(openPad), line('M8 9h4M8 12.8h8M8 16.6h5.5'), circle(19, 5, 3.6)],
  },
});
