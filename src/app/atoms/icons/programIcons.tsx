import { createIcon, line } from './createIcon';
import { circle } from './paths';

/** Opens a list of things to do. */
export const OptionsIcon = createIcon({ drawing: [circle(5, 12, 2) + circle(12, 12, 2) + circle(19, 12, 2)] });

export const ExitIcon = createIcon({
  drawing: [line('M14 3H7a3 3 0 0 0-3 3v12a3 3 0 0 0 3 3h7M10 12h11M17.5 8.5L21 12l-3.5 3.5')],
});

export const JoinIcon = createIcon({ drawing: [line(`${circle(12, 12, 10)}M12 7.5v9M7.5 12h9`)] });

export const ClockIcon = createIcon({ drawing: [line(`${circle(12, 12, 10)}M12 6.5V12l3.5 2`)] });

/** For what will be there on a later day. */
export const PublicationCalendarIcon = createIcon({
  drawing: [
    line(
      'M7 3.5h10a4 4 0 0 1 4 4V17a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V7.5a4 4 0 0 1 4-4zM8 2v3M16 2v3M3 9h18M12 12v3l2 1.2',
    ),
  ],
});
