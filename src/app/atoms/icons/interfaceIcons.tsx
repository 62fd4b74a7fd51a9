/*
 * Draws the icons of the interface: arrows, ticks, signs, tools, media controls and marks. Most
 * are descriptions given to `createIcon` or `createAnimatedIcon`, which pick a drawing by one
 * property, work out the width from the box and fall back to a theme colour. Path strings such as
 * `disc`, `tick` and `eye` are shared, and joining one to another cuts a hole wherever they
 * overlap. `DoneIcon` and `ProgressPieIcon` set up a surface themselves, because they need a
 * second colour or a computed path. Some exports are thin wrappers that limit or rename what a
 * caller may pass.
 */
import type { ComponentType } from 'react';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import {
  createAnimatedIcon,
  createIcon,
  type FixedSizeIcon,
  type IconProps,
  line,
  Shapes,
  type SurfaceProps,
} from './createIcon';
import { circle, outline } from './paths';
import { useProgressPiePath } from './useProgressPiePath';

/**
 * Radius 11 matches the outer edge of `ring`, whose radius of 10 gains half its stroke of 2, so
 * filled and outlined icons are equally large.
 */
const disc = circle(12, 12, 11);
const ring = line(circle(12, 12, 10));
/**
 * The corner at (10.6, 15.8) comes twice: the walk passes it on the way out and again on the way
 * back.
 */
const tick = outline(2, '7.2,12.4 10.6,15.8 16.8,8.6 10.6,15.8');

// Arrows

export const DownArrowIcon: FixedSizeIcon = createIcon({ box: [15, 8], size: 8, drawing: [line('M1 1l6.5 6L14 1')] });
export const UpArrowIcon: FixedSizeIcon = createIcon({ box: [15, 8], size: 8, drawing: [line('M1 7l6.5-6L14 7')] });

export const LeftArrowIcon = createAnimatedIcon({ box: [10, 16], size: 16, drawing: [line('M9 1L1.4 8 9 15')] });
export const RightArrowIcon = createIcon({ box: [10, 16], size: 16, drawing: [line('M1 1l7.6 7L1 15')] });

export const LeftArrowFilterIcon = createAnimatedIcon({
  size: 22,
  drawing: [line('M20 12H4.9M10 6.8L4.9 12l5.1 5.2', 1.7)],
});

/**
 * With a box of 14 by 9 and a size of 9, one unit is one pixel.
 */
const UprightArrowIcon = createIcon({ box: [14, 9], size: 9, drawing: [line('M1 8l6-6.6L13 8')] });

/** Points up: its owner turns it. An empty colour counts as none. */
export const ToggableArrowIcon: FixedSizeIcon = ({ color, ...props }) => (
  <UprightArrowIcon {...props} color={color || undefined} />
);

// Ticks, crosses and signs

const NotDoneIcon = createIcon({ drawing: [ring, tick] });

/**
 * When absent, `notDoneColor` gives way to `color` and then to the theme's action colour. The
 * other two go straight to the theme and ignore `color`.
 */
export type DoneIconColors = { notDoneColor?: string; doneTickColor?: string; doneFillColor?: string };

/** `color` is for the icon that isn't done; a done one has its own two. */
export function DoneIcon({
  done = false,
  notDoneColor,
  doneTickColor,
  doneFillColor,
  color,
  size = 32,
  ...surface
}: IconProps & DoneIconColors & { done?: boolean }) {
  // Has to stay above the early return: hooks must run in the same order when `done` changes.
  const { colors } = useTheme();
  if (!done) return <NotDoneIcon size={size} color={notDoneColor ?? color} {...surface} />;
  // The tick is a hole in the disc, and its colour is that of the circle showing through from
  // below.
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" {...surface}>
      {/* A little smaller than the disc above it, whose edge would else be fringed with the tick's colour. */}
      <Circle cx={12} cy={12} r={10} fill={doneTickColor ?? colors.deprecated_mono01} />
      <Shapes shapes={[disc + tick]} color={doneFillColor ?? colors.deprecated_actionColor} />
    </Svg>
  );
}

export const CheckIcon = createIcon({ drawing: [disc + tick] });

const SuccessColoredCheckIcon = createIcon({ drawing: [disc + tick], color: theme => theme.colors.text.success });
/**
 * Passes nothing on, so its size and colour are fixed.
 */
export const SuccessCheckIcon: ComponentType = () => <SuccessColoredCheckIcon />;

/** Drawn one unit to a pixel: `size` sizes the surface, never the disc. */
export function RoundCheckIcon({ size = 36, ...props }: IconProps) {
  // The explicit `viewBox={undefined}` is needed, as it overrides the one that the drawing works
  // out from its box. Width and height are given in place of `size`. The disc is 33 units across
  // from the top left corner, so a surface of 36 leaves 3 free at the right and bottom.
  return <UnscaledCheckIcon width={size} height={size} viewBox={undefined} {...props} />;
}
const UnscaledCheckIcon = createIcon({
  drawing: [circle(16.5, 16.5, 16.5) + outline(3, '9.8,17.2 14.6,22 23.4,11.8 14.6,22')],
});

/**
 * `false` comes first, so a radio button without `isDone` is drawn as not done.
 */
export const RadioIcon = createIcon({
  by: 'isDone',
  size: 22,
  drawing: { false: [ring], true: [ring, circle(12, 12, 5.5)] },
});

export const CrossIcon = createIcon({
  box: [16, 16],
  size: 16,
  drawing: [line('M2.34 2.34l11.32 11.32M13.66 2.34L2.34 13.66', 3)],
});

export const PlusIcon = createIcon({ drawing: [line('M12 4.5v15M4.5 12h15')] });

/**
 * Returns to the centre between the arms and takes them clockwise, as `outline` asks.
 */
const crossedDisc = disc + outline(2, '12,12 15.5,8.5 12,12 15.5,15.5 12,12 8.5,15.5 12,12 8.5,8.5');

export const FailIcon = createIcon({ size: 22, drawing: [crossedDisc], color: theme => theme.colors.text.error });

const EraseDisc = createIcon({ size: 22, drawing: [crossedDisc] });
/**
 * `backgroundColor` paints the disc; the cross is a hole and shows whatever lies behind the icon.
 */
export const EraseTextIcon = ({
  backgroundColor,
  ...props
}: Omit<IconProps, 'color'> & { backgroundColor?: string }) => <EraseDisc {...props} color={backgroundColor} />;

/**
 * The bar with its round ends reaches y 14 and the dot starts at 15.5. They mustn't overlap, or
 * the shared part would be filled again when both are cut out of a sign.
 */
const exclamationMark = outline(2, '12,6.8 12,13') + circle(12, 17, 1.5);

export const WarningIcon = createIcon({
  by: 'type',
  color: theme => theme.colors.text.warning,
  drawing: {
    default: [`M10.27 2.2a2 2 0 0 1 3.46 0l9.87 17.1a2 2 0 0 1-1.73 3H2.13a2 2 0 0 1-1.73-3z${exclamationMark}`],
    filled: [disc + exclamationMark],
  },
});

const letterI = circle(11, 5.9, 1.25) + outline(2, '9.6,9.7 11,9.7 11,16 12.75,16 11,16 9.25,16 11,16 11,9.7');

/**
 * The filled disc has a tighter box, 20 units from (1, 1), which enlarges it by 1.1 at the same
 * size: its radius of 9.17 becomes about 10.1 px, against 11 px for the ring's outer edge.
 */
export const InfoIcon = createIcon({
  by: 'filled',
  size: 22,
  box: [22, 22],
  boxes: { true: [20, 20, 1, 1] },
  drawing: {
    false: [line(circle(11, 11, 10)), letterI],
    true: [circle(11, 11, 9.17) + letterI],
  },
});

// Tools

export const EditIcon = createIcon({
  size: 22,
  drawing: [line('M3.2 20.8l1.1-4.9L16.2 4a2.2 2.2 0 0 1 3.1 0l.7.7a2.2 2.2 0 0 1 0 3.1L8.1 19.7zM13.9 6.3l3.8 3.8')],
});

const lid = line('M2.1 5.4h19.8', 2.2);

/**
 * Solid is the default, being the first key. Its two slots are holes in the bin, while the
 * outlined bin has strokes in their place.
 */
export const TrashIcon = createIcon({
  by: 'outline',
  size: 18,
  drawing: {
    false: [
      lid,
      'M7 5.4l1.3-3.6A1.2 1.2 0 0 1 9.4 1h5.2a1.2 1.2 0 0 1 1.1.8L17 5.4z',
      `M3.9 8.6h16.2l-1.1 12a2.6 2.6 0 0 1-2.6 2.4H7.6A2.6 2.6 0 0 1 5 20.6z${outline(1.8, '9,11.8 9.5,19.4')}${outline(1.8, '15,11.8 14.5,19.4')}`,
    ],
    true: [
      lid,
      line('M8.2 5l1-2.9h5.6l1 2.9'),
      line('M5 9l1 11a2 2 0 0 0 2 1.9h8a2 2 0 0 0 2-1.9l1-11', 2.2),
      line('M9.7 10.6l.3 7.4M14.3 10.6L14 18', 1.8),
    ],
  },
});

/**
 * Six teeth round (12, 12): arcs of radius 10.1 form their tips and arcs of radius 7.6 the gaps
 * between them.
 */
const cog =
  'M21.84 9.73A10.1 10.1 0 0 1 21.84 14.27L19.1 14.72A7.6 7.6 0 0 1 17.91 16.78L18.89 19.39A10.1 10.1 0 0 1 14.95 21.66' +
  'L13.19 19.51A7.6 7.6 0 0 1 10.81 19.51L9.05 21.66A10.1 10.1 0 0 1 5.11 19.39L6.09 16.78A7.6 7.6 0 0 1 4.9 14.72' +
  'L2.16 14.27A10.1 10.1 0 0 1 2.16 9.73L4.9 9.28A7.6 7.6 0 0 1 6.09 7.22L5.11 4.61A10.1 10.1 0 0 1 9.05 2.34' +
  'L10.81 4.49A7.6 7.6 0 0 1 13.19 4.49L14.95 2.34A10.1 10.1 0 0 1 18.89 4.61L17.91 7.22A7.6 7.6 0 0 1 19.1 9.28z';

/**
 * In the filled gear the circles nest: the space between radius 3.8 and 1.9 is a hole, and inside
 * 1.9 the area is filled again.
 */
export const GearIcon = createAnimatedIcon({
  by: 'type',
  size: 22,
  color: theme => theme.buttonsColors.primary.textColor,
  drawing: {
    default: [line(cog, 1.8), line(circle(12, 12, 2.85), 1.9)],
    filled: [line(cog, 1.8), cog + circle(12, 12, 3.8) + circle(12, 12, 1.9)],
  },
});

const magnifierHandle = line('M17.6 17.6l5.3 5.3', 2.1);

/**
 * The filled glass keeps the outline's outer edge, 9.45 + 2.1 / 2 = 10.5. Its highlight is the
 * outlined arc of radius 4.9 written as an area between 3.85 and 5.95, because `outline` handles
 * straight pieces only.
 */
export const MagnifyingGlassIcon = createAnimatedIcon({
  by: 'type',
  size: 22,
  drawing: {
    default: [line(circle(10.5, 10.5, 9.45), 2.1), line('M5.6 10.5a4.9 4.9 0 0 1 4.9-4.9', 2.1), magnifierHandle],
    filled: [
      `${circle(10.5, 10.5, 10.5)}M4.55 10.5a5.95 5.95 0 0 1 5.95-5.95a1.05 1.05 0 0 1 0 2.1a3.85 3.85 0 0 0-3.85 3.85a1.05 1.05 0 0 1-2.1 0z`,
      magnifierHandle,
    ],
  },
});

const knobs = circle(6, 3.67, 3.67) + circle(16, 11, 3.67) + circle(8.5, 18.33, 3.67);
const knobHoles = circle(6, 3.67, 1.22) + circle(16, 11, 1.22) + circle(8.5, 18.33, 1.22);
/**
 * The rails break off under each knob without reaching its hole. The first ends at 3.52, or 4.74
 * with its round end, and the hole round x 6 begins at 4.78.
 */
const rails = line('M1.22 3.67h2.3M8.5 3.67h12.28M1.22 11h12.3M18.5 11h2.28M1.22 18.33h4.8M11 18.33h9.78', 2.44);

export const FilterIcon = createAnimatedIcon({
  by: 'type',
  size: 22,
  box: [22, 22],
  drawing: { default: [rails, knobs + knobHoles], filled: [rails, knobs] },
});

export const ResetIcon = createIcon({
  size: 22,
  box: [20, 20],
  drawing: [line('M2.2 1v4.5h4.5M2.2 5.5a9 9 0 1 1 1.44 10.86')],
});

export const ReloadIcon = createIcon({
  size: 22,
  box: [22, 22],
  drawing: [line('M1.8 11A9.2 9.2 0 0 1 18.9 6.3M18.9 1.6v4.7h-4.7M20.2 11A9.2 9.2 0 0 1 3.1 15.7M3.1 20.4v-4.7h4.7')],
});

// Pictures, sound and sight

const cameraBody =
  'M2 9.3a3.5 3.5 0 0 1 3.5-3.5h1.1a1.5 1.5 0 0 0 1.3-.7l.7-1.2A1.9 1.9 0 0 1 10.2 3h3.6a1.9 1.9 0 0 1 1.6.9l.7 1.2' +
  'a1.5 1.5 0 0 0 1.3.7h1.1A3.5 3.5 0 0 1 22 9.3v8.2a3.5 3.5 0 0 1-3.5 3.5h-13A3.5 3.5 0 0 1 2 17.5z';

/**
 * In the filled camera the circles of radius 4 and 2 cut out a ring as wide as the outlined lens's
 * stroke, leaving the middle solid.
 */
export const CameraIcon = createIcon({
  by: 'type',
  drawing: {
    default: [line(cameraBody), line(circle(12, 13.4, 3)), line('M17.7 9.4h1')],
    filled: [
      line(cameraBody),
      cameraBody + circle(12, 13.4, 4) + circle(12, 13.4, 2) + outline(2, '17.5,9.4 18.5,9.4'),
    ],
  },
});

export const ImageLibraryIcon = createIcon({
  size: 18,
  box: [18, 18],
  drawing: [
    'M5.4 0h10.8A1.8 1.8 0 0 1 18 1.8v10.8a1.8 1.8 0 0 1-1.8 1.8H5.4a1.8 1.8 0 0 1-1.8-1.8V1.8A1.8 1.8 0 0 1 5.4 0z' +
      'M5.9 11.7h9.9l-3.4-5-2.6 3.6-1.5-1.8z',
    line('M.9 4.5v10.8a1.8 1.8 0 0 0 1.8 1.8h10.8', 1.8),
  ],
});

const eye = 'M1 11c2.4-4.4 5.4-7 9-7s6.6 2.6 9 7c-2.4 4.4-5.4 7-9 7s-6.6-2.6-9-7z';
const lashes = line('M10 1v3M3.4 2.8l1.5 2.4M16.6 2.8l-1.5 2.4');

/**
 * The closed eye has a lower box but the same height in px, so it is drawn larger and wider than
 * the open ones.
 */
export const EyeIcon = createIcon({
  by: 'type',
  size: 19,
  box: [20, 19],
  boxes: { closed: [20, 11] },
  drawing: {
    default: [line(eye), line(circle(10, 11, 3)), lashes],
    filled: [line(eye), eye + circle(10, 11, 4) + circle(10, 11, 2), lashes],
    closed: [line('M1 1c2.1 3.6 5.2 5.6 9 5.6S16.9 4.6 19 1M10 6.6V10M4.5 5l-1.7 2.8M15.5 5l1.7 2.8')],
  },
});

const openEye = 'M2 12c2.6-4.7 5.9-7 10-7s7.4 2.3 10 7c-2.6 4.7-5.9 7-10 7S4.6 16.7 2 12z';

export const EyeIconBarred = createIcon({
  by: 'isClosed',
  drawing: {
    false: [line(openEye), line(circle(12, 12, 3))],
    true: [
      line(
        'M17.38 17.39C15.77 18.47 13.98 19 12 19c-4.1 0-7.4-2.3-10-7 1.35-2.43 2.88-4.23 4.62-5.39' +
          'M9.54 5.3C10.33 5.1 11.15 5 12 5c4.1 0 7.4 2.3 10 7-.73 1.32-1.52 2.46-2.36 3.4' +
          'M9.88 9.88a3 3 0 0 0 4.24 4.24M3 3l18 18',
      ),
    ],
  },
});

export const ShareIcon = createIcon({
  drawing: [line('M12 15V3M7.5 7L12 2.5 16.5 7M7 11H5v10h14V11h-2')],
});

export const DownloadIcon = createIcon({
  drawing: [line('M12 3v12.5M7 11l5 5 5-5M4 16v5h16v-5')],
});

export const DownloadedIcon = createIcon({
  drawing: [line('M6.5 9.5l4.5 4.5 8-10M4 16v5h16v-5')],
});

const playTriangle = 'M7.8 5v14l11.2-7z';

/**
 * Shows what a press would do: bars while playing, which includes an absent `isPaused`, and the
 * triangle when paused.
 */
export const PlayIcon = createIcon({
  by: 'isPaused',
  drawing: {
    false: [line('M8 5.5v13M16 5.5v13', 4)],
    true: [line(playTriangle), playTriangle],
  },
});

// Marks

const star =
  'M24 5.6L29.64 17.83L43.02 19.42L33.13 28.57L35.76 41.78L24 35.2L12.24 41.78L14.87 28.57L4.98 19.42L18.36 17.83z';

/** Yellow in every theme. */
export const StarIcon: ComponentType<SurfaceProps> = createIcon({
  box: [48, 48],
  // Colours only the edge. The star's area brings its own colour, which outranks this one.
  color: theme => theme.colors.deprecated_mono01,
  drawing: [{ path: star, color: '#ffd000' }, line(star, 3)],
});

const hands = '11.5,12.6 14.7,15.8 11.5,12.6 11.5,7.2';
const alarmBells = line('M1.3 4.7l3.2-3.1M21.7 4.7l-3.2-3.1');

export const AlarmIcon = createIcon({
  by: 'enabled',
  size: 23,
  box: [23, 23],
  // The choice arrives as text, hence the comparison with `'true'`. An absent `enabled` arrives as
  // `'false'` and gives the paler colour.
  color: ({ colors }, enabled) => (enabled === 'true' ? colors.deprecated_actionColor : colors.deprecated_mono04),
  drawing: {
    false: [alarmBells, line(circle(11.5, 12.6, 9.2)), outline(2, hands)],
    true: [alarmBells, circle(11.5, 12.6, 10.2) + outline(2, hands)],
  },
});

export const FlagIcon = createIcon({
  size: 16,
  box: [13, 16],
  isSquare: true,
  drawing: [line('M.67 15.33h4M2.67 15.33V.67h9.6l-2.2 3.6 2.2 3.6h-9.6', 1.33)],
});

/** The pie starts at 12 o'clock. */
export function ProgressPieIcon({
  progressInPortion,
  size = 32,
  color,
}: Pick<IconProps, 'size' | 'color'> & { progressInPortion: number }) {
  const { colors } = useTheme();
  const { pathProps } = useProgressPiePath(progressInPortion);
  const ownColor = color ?? colors.deprecated_actionColor;
  // The view box puts (0, 0) in the middle, so the group turns about the pie's centre. The ring's
  // outer edge is 0.925 + 0.15 / 2 = 1, which just fits the box.
  return (
    <Svg width={size} height={size} viewBox="-1 -1 2 2" fill="none">
      <G rotation={-90}>
        <Circle r={0.925} stroke={ownColor} strokeWidth={0.15} />
        <Path {...pathProps} fill={ownColor} />
      </G>
    </Svg>
  );
}
