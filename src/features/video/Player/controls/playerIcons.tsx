import { createIcon, line } from '~/app/atoms/icons/createIcon';

const speaker = 'M4 9.5h3.5L12 5.5v13l-4.5-4H4z';

export const SoundIcon = createIcon({
  by: 'isMuted',
  drawing: {
    false: [line(speaker), speaker, line('M15.5 9.2a4 4 0 0 1 0 5.6M18.2 6.5a7.8 7.8 0 0 1 0 11')],
    true: [line(speaker), speaker, line('M16 9.5l5 5M21 9.5l-5 5')],
  },
});

/** A turn back, around a five. */
export const BackFiveIcon = createIcon({
  drawing: [
    line('M7.2 7.4a7.5 7.5 0 1 1-2.6 6.3'),
    line('M7.4 3.2v4.4h4.4'),
    line('M13.9 10.3h-3l-.4 3c1.6-1 3.9-.4 3.9 1.2s-2.3 2.3-3.9 1.2', 1.5),
  ],
});

/** From the beginning. */
export const ReplayIcon = createIcon({
  size: 30,
  box: [30, 30],
  drawing: [
    line('M6.6 7.9A11 11 0 1 1 4 14'),
    line('M6.2 2.8v5.4h5.4'),
    line('M12.7 10.9l6.8 4.1-6.8 4.1z'),
    'M12.7 10.9l6.8 4.1-6.8 4.1z',
  ],
});

const fifteen = line('M11.4 14.9l2.2-1.5v8.2M21 13.4h-3.8l-.5 3.8c2-1.2 4.7-.4 4.7 1.7s-2.9 3.4-5 1.7', 1.9);

/** A turn around the seconds that it jumps over. */
export const TimeJumpIcon = createIcon({
  by: 'isBackward',
  size: 20,
  box: [32, 32],
  color: theme => theme.colors.deprecated_white,
  drawing: {
    false: [line('M27 17.5a11 11 0 1 1-11-11', 2.4), 'M15.5 1.5v10l7-5z', fifteen],
    true: [line('M5 17.5a11 11 0 1 0 11-11', 2.4), 'M16.5 1.5v10l-7-5z', fifteen],
  },
});

/** Four corners that point outwards, and inwards where there is a way back. */
export const FullscreenIcon = createIcon({
  by: 'isFullscreen',
  size: 20,
  box: [48, 48],
  color: theme => theme.colors.text.overMedia,
  drawing: {
    false: [line('M6 15V6h9M33 6h9v9M42 33v9h-9M15 42H6v-9', 4)],
    true: [line('M15 6v9H6M42 15h-9V6M33 42v-9h9M6 33h9v9', 4)],
  },
});
