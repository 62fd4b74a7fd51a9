import { createIcon, line } from '~/app/atoms/icons/createIcon';
import { circle } from '~/app/atoms/icons/paths';

const pad = 'M7 3.5h10a3 3 0 0 1 3 3V18a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3V6.5a3 3 0 0 1 3-3z';
const openPad = 'M13 3.5H7a3 3 0 0 0-3 3V18a3 3 0 0 0 3 3h10a3 3 0 0 0 3-3v-7.5';

/** A notepad, empty or written on. */
export const NoteIcon = createIcon({
  by: 'alreadyHasNotes',
  drawing: {
    false: [line(pad), line('M8.5 1.8v3.4M15.5 1.8v3.4M12 9.5v6M9 12.5h6')],
    true: [line(openPad), line('M8 9h4M8 12.8h8M8 16.6h5.5'), circle(19, 5, 3.6)],
  },
});
