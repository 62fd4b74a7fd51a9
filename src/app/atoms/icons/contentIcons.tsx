/*
 * Draws the icons for lists, plans, kitchen and training as data handed to `createIcon` or
 * `createAnimatedIcon`. A plain string in a drawing is filled, while `line` makes a stroke. Shapes
 * in the array are painted one over another, but outlines joined into one string are cut out of
 * each other by the even-odd rule. That is why the same check marks show as marks in an outlined
 * sheet and as holes in a solid one. The path strings that several drawings share are built once,
 * when the module loads, and small wrappers rename or drop properties before they reach the
 * drawing.
 */
import { type AnimatedIconProps, createAnimatedIcon, createIcon, type IconProps, line } from './createIcon';
import { circle, outline, roundedBox } from './paths';

// Lists and plans. Their "add" badge interrupts the sheet's edge, which ends inside the badge's ring.

const checkMarks = [6, 11, 16].map(y => outline(1.5, `4.6,${y} 6,${y + 1.3} 8.4,${y - 1.4} 6,${y + 1.3}`)).join('');
/**
 * The round ends add half the width on either side, so this bar covers x from 10.25 to 15.75.
 */
const entry = (y: number) => outline(1.5, `11,${y} 15,${y}`);

/**
 * Left open on purpose: it runs from (13.35, 21) round to (19, 15.35), and both ends are 4 units
 * from the badge's centre at (16, 18). Move the badge and these ends must move too.
 */
const sheetEdge = 'M13.35 21H10C3 21 1 18.6 1 11S3 1 10 1s9 2.4 9 10v4.35';
const addBadge = [line(circle(16, 18, 4)), line('M16 16.5v3M14.5 18h3', 1.5)];

/**
 * The solid sheet closes its edge with an arc of radius 4 that bends inwards round the badge, so
 * the fill stops there and the plus stays readable. There are only two entries, as a third at y 16
 * would run into the badge.
 */
const SheetWithBadgeIcon = createAnimatedIcon({
  by: 'solid',
  size: 23,
  box: [21, 23],
  drawing: {
    false: [line(sheetEdge), checkMarks, entry(6) + entry(11), ...addBadge],
    true: [line(sheetEdge), `${sheetEdge}A4 4 0 1 0 13.35 21z${checkMarks}${entry(6)}${entry(11)}`, ...addBadge],
  },
});

/**
 * `iconSize` is set after the spread and becomes the height. Left out, it is undefined, and the
 * icon falls back to its own 23.
 */
export const ShoppingListIcon = ({
  iconSize,
  ...props
}: Omit<AnimatedIconProps, 'size'> & { iconSize?: number; solid?: boolean }) => (
  <SheetWithBadgeIcon {...props} size={iconSize} />
);

/**
 * Spans 1 to 19 across and 1 to 21 down, so a stroke of 2 exactly fills the 20 by 22 box.
 */
const squircle = 'M10 1c7 0 9 2.4 9 10s-2 10-9 10S1 18.6 1 11 3 1 10 1z';
const entries = checkMarks + entry(6) + entry(11) + entry(16);

/**
 * The filled box starts at (-2, -1) to keep the sheet's middle, (10, 11), in the middle of a 24 by
 * 24 square. At size 22 the outline is 20 px wide and the filled icon 22.
 */
const ChecklistIcon = createAnimatedIcon({
  by: 'type',
  boxes: { default: [20, 22], filled: [24, 24, -2, -1] },
  drawing: { default: [line(squircle), entries], filled: [line(squircle), squircle + entries] },
});

/**
 * `animatedViewStyle` lands on the animated view around the drawing, not on the drawing surface.
 */
export const ListIcon = ({
  animatedViewStyle,
  ...props
}: Omit<AnimatedIconProps, 'style'> & {
  type?: 'default' | 'filled';
  animatedViewStyle?: AnimatedIconProps['style'];
}) => <ChecklistIcon {...props} style={animatedViewStyle} />;

export const CalendarIcon = createIcon({
  drawing: [
    line('M15.35 22H7a4 4 0 0 1-4-4V7.5a4 4 0 0 1 4-4h10a4 4 0 0 1 4 4v8.85M8 2v3M16 2v3M3 9h18'),
    line('M7 13h3M13.5 13h3M7 17h3M18 17.5v3M16.5 19h3', 1.5),
    line(circle(18, 19, 4)),
  ],
});

/**
 * Stroke widths are in units of the 41-unit box: at the usual 24 px, 3.3 comes out at about 1.9
 * px.
 */
const MealPlanRowsIcon = createIcon({
  box: [41, 41],
  drawing: [
    line('M3 9.8L5.85 4.1 8.7 9.8M4.2 8h3.3', 1.9),
    line('M3.2 17.7h2.9a1.4 1.4 0 0 1 0 2.8H3.2zM3.2 20.5h3.5a1.45 1.45 0 0 1 0 2.9H3.2z', 1.9),
    line('M8.6 32.2a2.9 2.9 0 1 0 0 3.6', 1.9),
    line('M13.65 7h23.7M13.65 20.5h23.7M13.65 34h23.7', 3.3),
  ],
});

/** Callers can't change its surface: that takes `size` alone. */
export const MealPlanListIcon = ({ width, height, fill, viewBox, ...props }: IconProps) => (
  <MealPlanRowsIcon {...props} />
);

/**
 * Each digit is walked to its end and back along the same points, because `outline` needs a closed
 * walk round the line.
 */
const numbers =
  outline(0.75, '4,8.3 4.9,7.8 4.9,10.2 4.9,7.8') +
  outline(0.75, '3.9,11.8 5.4,11.8 5.4,12.7 3.9,14.2 5.5,14.2 3.9,14.2 5.4,12.7 5.4,11.8') +
  outline(0.75, '3.9,15.8 5.4,15.8 5.4,18.2 3.9,18.2 5.4,18.2 5.4,17 4.3,17 5.4,17 5.4,15.8');
const numberedLines = numbers + [9, 13, 17].map(y => outline(1.5, `8.5,${y} 13.75,${y}`)).join('');

/**
 * The outlined sheet is open at the top between x 5 and 13. Its two ends lie under the clip's
 * stroke, so moving or narrowing the clip would bare them.
 */
export const ProgramListIcon = createIcon({
  by: 'type',
  size: 22,
  box: [18, 22],
  drawing: {
    default: [
      line('M5 2.9H3.9a3 3 0 0 0-3 3V18a3 3 0 0 0 3 3h10.2a3 3 0 0 0 3-3V5.9a3 3 0 0 0-3-3H13', 1.8),
      line(roundedBox(5.4, 0.9, 7.2, 4.2, 1.2), 1.8),
      numberedLines,
    ],
    filled: [
      'M3.9 2h.8a2.1 2.1 0 0 1 2-2h4.6a2.1 2.1 0 0 1 2 2h.8A3.9 3.9 0 0 1 18 5.9v12.2a3.9 3.9 0 0 1-3.9 3.9H3.9' +
        `A3.9 3.9 0 0 1 0 18.1V5.9A3.9 3.9 0 0 1 3.9 2z${outline(2, '7.3,3 10.7,3')}${numberedLines}`,
    ],
  },
});

const bookmark = 'M4 22V6a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v16l-8-3.4z';

const BookmarkIcon = createIcon({
  by: 'favorite',
  color: theme => theme.colors.text.overPage,
  drawing: { false: [line(bookmark)], true: [line(bookmark), bookmark] },
});

/**
 * `favorite` must stay in `props`, since `BookmarkIcon` chooses its drawing by it. If the colour
 * for the current state is missing, the theme's `overPage` colour is used, not the other state's.
 */
export const FavoriteIcon = ({
  favoriteColor,
  notFavoriteColor,
  ...props
}: Omit<IconProps, 'color'> & { favorite?: boolean; favoriteColor?: string; notFavoriteColor?: string }) => (
  <BookmarkIcon {...props} color={props.favorite ? favoriteColor : notFavoriteColor} />
);

// Kitchen

export const FoodStepPrepareIcon = createIcon({
  drawing: [
    line('M2 16.5h20M5 17c.6 3.2 3.2 5 7 5s6.4-1.8 7-5'),
    line('M17.6 6.4C18.8 11.8 15 17.8 10.6 13.4S12.2 5.2 17.6 6.4zM17.6 6.4l-6.8 6.8', 1.4),
    line('M18 3.8l1.6-1.6a1.55 1.55 0 0 1 2.2 2.2l-1.6 1.6a1.55 1.55 0 0 1-2.2-2.2z', 1.3),
  ],
});

/**
 * Starts with a relative curve, so it needs an `M` in front, which also sets the place of each
 * flame.
 */
const flame = 'c.3 1.1 1.8 1.6 1.8 3a1.8 1.8 0 0 1-3.6 0c0-.8.3-1.3.8-1.7.2.4.4.6.7.6.5-.4.5-1.1.3-1.9z';

export const FoodStepCookIcon = createIcon({
  drawing: [
    line('M2 4h20M11.5 2.2h1M5.5 4v7a3 3 0 0 0 3 3h7a3 3 0 0 0 3-3V4'),
    `M6 15.8${flame}M12 15.8${flame}M18 15.8${flame}`,
    line('M4.05 22.2h15.9', 1.5),
  ],
});

/**
 * The two sides come as near as x 9 and 11 at the waist, where strokes of width 2 just touch.
 */
export const HourglassIcon = createIcon({
  size: 22,
  box: [20, 22],
  drawing: [
    line(
      'M1 1h18M1 21h18M3.5 1v2.5c0 4 5.5 4.5 5.5 7.5s-5.5 3.5-5.5 7.5V21M16.5 1v2.5c0 4-5.5 4.5-5.5 7.5s5.5 3.5 5.5 7.5V21',
    ),
  ],
});

const hat =
  'M4 13.58A5 5 0 0 1 6.74 4.05a4.5 4.5 0 0 1 8.52 0A5 5 0 0 1 18 13.58V18.5a2.5 2.5 0 0 1-2.5 2.5h-9A2.5 2.5 0 0 1 4 18.5z';

/**
 * The two creases start at the points where the hat's arcs meet, so they have to follow any change
 * to `hat`.
 */
export const NutritionChefHatIcon = createIcon({
  by: 'type',
  box: [22, 22],
  drawing: {
    default: [line(`${hat}M6.74 4.05V6M15.26 4.05V6`), line('M8 17h6', 1.5)],
    filled: [line(hat), hat + outline(1.5, '8,17 14,17')],
  },
});

/**
 * The surface is square but the box is not, so the hat is centred with room at its sides: at size
 * 36 it takes about 32.5 px of the width.
 */
export const RecipeChefHatIcon = createIcon({
  box: [47, 52],
  isSquare: true,
  drawing: [
    line(
      'M8.7 29.17A10.5 10.5 0 0 1 14.46 9.13a9.4 9.4 0 0 1 18.08 0A10.5 10.5 0 0 1 38.3 29.17V44.7a5 5 0 0 1-5 5H13.7a5 5 0 0 1-5-5z' +
        'M14.46 9.13v5M32.54 9.13v5M8.7 40h29.6',
      4.6,
    ),
  ],
});

// Training

export const TimerIcon = createIcon({ drawing: [line(`${circle(12, 13, 9)}M9 2h6M12 8v5l1.8 1.8`)] });

/** Time gone by. */
export const TimerUndoIcon = createIcon({
  drawing: [line('M3.9 7.6A9.2 9.2 0 1 1 2.8 12M3.4 2.9v4.7h4.7M12 7.2V12l3.2 2')],
});

const cup = 'M6.6 2h10.8v7.6a5.4 5.4 0 0 1-10.8 0z';
const cupFoot = [
  line('M6.6 4.6H2.9v1.5a3.8 3.8 0 0 0 3.8 3.8M17.4 4.6h3.7v1.5a3.8 3.8 0 0 1-3.8 3.8M12 15v5'),
  line('M7.6 21h8.8', 2.2),
];

export const TrophyIcon = createIcon({
  by: 'type',
  drawing: { default: [line(cup), ...cupFoot], filled: [line(cup), cup, ...cupFoot] },
});

/**
 * Every bar ends at y 21: 10 + 11, 6 + 15 and 3 + 18.
 */
export const LevelIcon = createIcon({
  drawing: [line(roundedBox(3, 10, 4, 11, 1.5) + roundedBox(10, 6, 4, 15, 1.5) + roundedBox(17, 3, 4, 18, 1.5))],
});

export const TargetIcon = createIcon({
  drawing: [
    line(`${circle(12, 12, 10)}M12 1v2M12 21v2M1 12h2M21 12h2`),
    line(circle(12, 12, 6) + circle(12, 12, 2), 1.5),
  ],
});

export const ToolIcon = createIcon({
  drawing: [
    line(`M2 17V7a4 4 0 0 1 8 0v10M10 7.4h8a4 4 0 0 1 4 4V17a4 4 0 0 1-4 4H6${circle(6, 17, 4)}`),
    circle(6, 17, 1.3),
  ],
});
