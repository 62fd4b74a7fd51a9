import { createIcon, line } from '~/app/atoms/icons/createIcon';

const speaker = 'M4 9.5h3.5L12 5.5v13l-4.5-4H4z';

export const SoundIcon = createIcon({
  by: 'isMuted',
  drawing: {
    false: [line(speaker), speaker, line('M15.5 9.2a4 4 0 0 1 0 5.6M18.2 6.5a7.8 7.8 0 0 1 0 11')],
    true: [line(speaker), speaker, line('M16 9.5l5 5M21 9.5l-5 5')],
  },
});

/** A turn back. */
export const BackwardIcon = createIcon({
  drawing: [line('M7.2 7.4a7.5 7.5 0 1 1-2.6 6.3'), line('M7.4 3.2v4.4h4.4')],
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
