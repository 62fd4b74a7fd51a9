import { createIcon, type IconProps, line } from './createIcon';
import { roundedBox } from './paths';

// They lie on pictures and on coloured buttons.
const white = { color: (theme: { colors: { text: { overMedia: string } } }) => theme.colors.text.overMedia };

const microphoneStand = line('M1 10.5a7 7 0 0 0 14 0M8 17.5V22M4.5 22h7');

export const MicroIcon = createIcon({
  ...white,
  by: 'muted',
  size: 23,
  box: [16, 23],
  boxes: { true: [19, 23, -1.5] },
  drawing: {
    false: [roundedBox(4.5, 0, 7, 14.5, 3.5), microphoneStand],
    true: [line(roundedBox(5.5, 1, 5, 12.5, 2.5)), microphoneStand, line('M-.5 2L16.5 21')],
  },
});

const CameraIcon = createIcon({
  ...white,
  by: 'disabled',
  size: 19,
  box: [26, 17],
  boxes: { true: [24, 19, 1, -1] },
  drawing: {
    false: [
      roundedBox(0, 0, 17.5, 17, 4),
      'M19.5 6.2l4.3-3.4A1.4 1.4 0 0 1 26 3.9v9.2a1.4 1.4 0 0 1-2.2 1.1l-4.3-3.4z',
    ],
    true: [line(roundedBox(2, 1.5, 15, 14, 3.5)), line('M17 7l6.5-3.5v10L17 10'), line('M4-.5l15 18')],
  },
});

/** `size` is the height of the one that is off, which is a little higher. */
export const VideoIcon = ({ size = 19, disabled = false, ...props }: IconProps & { disabled?: boolean }) => (
  <CameraIcon {...props} disabled={disabled} size={disabled ? size : (size * 17) / 19} />
);

const HandsetIcon = createIcon({
  ...white,
  by: 'isAccept',
  box: [25, 10],
  boxes: { true: [21, 21] },
  drawing: {
    false: [
      'M12.5 0C18 0 22.6 1.7 24.4 4.2c.8 1.1.7 2.7.3 4.3-.2.9-1 1.4-1.9 1.3l-4.3-.8c-.8-.1-1.3-.8-1.3-1.6l.1-2.4a15 15 0 0 0-9.6 0l.1 2.4c0 .8-.5 1.5-1.3 1.6l-4.3.8c-.9.1-1.7-.4-1.9-1.3C-.1 6.9-.2 5.3.6 4.2 2.4 1.7 7 0 12.5 0z',
    ],
    true: [
      'M5.1.2c.9-.4 1.9 0 2.2.9l1.5 3.7c.3.7.1 1.6-.5 2.1L6.5 8.3a14 14 0 0 0 6.2 6.2l1.4-1.8c.5-.6 1.4-.8 2.1-.5l3.7 1.5c.9.3 1.3 1.3.9 2.2C20 18.5 18.3 21 15.3 21 6.8 21 0 14.2 0 5.7 0 2.7 2.5 1 5.1.2z',
    ],
  },
});

/** To pick up, or laid down to hang up. */
export const PhoneIcon = ({ isAccept = false, ...props }: Omit<IconProps, 'size'> & { isAccept?: boolean }) => (
  <HandsetIcon {...props} isAccept={isAccept} size={isAccept ? 21 : 10} />
);

export const SwitchCameraIcon = createIcon({
  drawing: [
    line('M9 5.5l1.2-2h3.6l1.2 2h3.5a3 3 0 0 1 3 3V17a3 3 0 0 1-3 3h-13a3 3 0 0 1-3-3V8.5a3 3 0 0 1 3-3z', 1.8),
    line('M8.2 12.5a4 4 0 0 1 7-2.2M15.8 13a4 4 0 0 1-7 2.2M15.4 7.8v2.7h-2.7M8.6 17.7V15h2.7', 1.5),
  ],
});

/** A call with pictures. */
export const VideoCameraIcon = createIcon({
  drawing: [line('M5 5.5h8a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3v-7a3 3 0 0 1 3-3zM16 10.5l6-3.5v10l-6-3.5')],
});

/** Two people with a video between them. */
export const SharePlayIcon = createIcon({
  color: ({ colors }) => colors.text.overPage,
  size: 20,
  box: [32, 20],
  drawing: [
    [
      'M16 1a9 9 0 1 0 0 18a9 9 0 0 0 0-18zM13.4 6.2v7.6a.8.8 0 0 0 1.2.7l6.3-3.8a.8.8 0 0 0 0-1.4l-6.3-3.8a.8.8 0 0 0-1.2.7z',
      'M4.7 2.6a2.9 2.9 0 1 0 0 5.8a2.9 2.9 0 0 0 0-5.8zM5.3 10H4.2C1.7 10 0 11.8 0 14.2v1.4c0 .8.6 1.4 1.4 1.4h5.5A10.9 10.9 0 0 1 5.3 10z',
      'M27.3 2.6a2.9 2.9 0 1 0 0 5.8a2.9 2.9 0 0 0 0-5.8zM26.7 10h1.1c2.5 0 4.2 1.8 4.2 4.2v1.4c0 .8-.6 1.4-1.4 1.4h-5.5a10.9 10.9 0 0 0 1.6-7z',
    ].join(''),
  ],
});

export const CopyIcon = createIcon({
  size: 22,
  drawing: [line(roundedBox(8, 8, 13, 13, 3)), line('M16 5.5V5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2v9a2 2 0 0 0 2 2h.5')],
});
