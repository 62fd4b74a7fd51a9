/*
 * Maps each movement to what is needed to draw it. Each entry joins the options of a figure with a
 * `pose`, and `movementScene` in `subject.ts` draws that pose in full over a faint copy of `from`
 * and in front of `behind`. The same options serve both positions, so `view`, `handsRest` and
 * `weights` must suit `from` as well as `pose`. Poses spread from `exercises` keep the joints that
 * they don't name.
 */
import type { Movement } from '../../content/types';
import { facing, guard, lunge, lying, plank, plankRow, pushUp, standing, tree } from './exercises';
import type { Figure, Pose } from './figure';

/** The moment that tells the movement, with the position that it comes from, and what else is needed for it. */
export type MovementPicture = Omit<Figure, 'top'> & { pose: Pose; from?: Pose; behind?: string };

/**
 * In the pixels of the figure, y up from the floor: the seat ends at 38 + 9 = 47, just under the
 * hands that the incline push-up rests at y 53. `boundsOf` reads only circles, so the one at the
 * top of the back also makes room for the chair: it reaches to x 98 + 5 = 103, the person only to
 * about 91.
 */
const CHAIR = `
  <path d="M58 2V44M98 2V104" stroke="#8d5b3f" stroke-width="7" stroke-linecap="round"/>
  <rect x="50" y="38" width="52" height="9" rx="4" fill="#b9794f"/><rect x="93" y="66" width="9" height="42" rx="4" fill="#b9794f"/>
  <circle cx="98" cy="104" r="5" fill="#b9794f"/>`;

/**
 * Without a circle this counts for nothing in `boundsOf`, so the figure alone decides the scale
 * and the rope has to stay within its reach.
 */
const ROPE = '<path d="M-58 84C-88 262 88 262 58 84" fill="none" stroke="#e5383b" stroke-width="4.5"/>';

/**
 * The feet stay those of `standing`, so the faint start and the squat share their footprints.
 */
const squat: Pose = { ...standing, hip: [-38, 60], spine: [34, 14], nearArm: [88, 86], farArm: [92, 90] };

/**
 * The type demands an entry for each `Movement`. With `handsRest` the arms are points on the floor
 * or chair, otherwise angles. In the sumo squat 172 and 208 lead the near hand to about x 8, y 64,
 * and the far one mirrors it, so one dumbbell in the near hand looks held by both. Its knees
 * follow from hip and ankle: from (10, 70) to (56, 7) the near one bends out to about (63, 60).
 * The lotus gives its knees itself, since crossed legs don't lie in the picture.
 */
export const MOVEMENTS: Record<Movement, MovementPicture> = {
  squat: { view: 'side', pose: squat, from: standing },
  'sumo-squat': {
    view: 'front',
    weights: 'near',
    pose: {
      hip: [0, 70],
      spine: [0, 0],
      nearArm: [172, 208],
      farArm: [188, 152],
      nearFoot: [56, 7, 110],
      farFoot: [-56, 7, 250],
    },
  },
  lunge: { view: 'side', pose: lunge, from: standing },
  'split-squat': {
    view: 'side',
    weights: 'both',
    pose: { ...lunge, hip: [-4, 70], nearArm: [176, 172], farArm: [186, 180] },
    from: { ...lunge, hip: [-8, 96], nearArm: [176, 172], farArm: [186, 180] },
  },
  'push-up': { view: 'side', handsRest: true, pose: pushUp, from: { ...pushUp, hip: [11, 30], spine: [87, 82] } },
  'incline-push-up': {
    view: 'side',
    handsRest: true,
    behind: CHAIR,
    pose: {
      hip: [-8, 71],
      spine: [58, 62],
      nearArm: [68, 53],
      farArm: [62, 53],
      nearFoot: [-99, 17, 155],
      farFoot: [-102, 17, 155],
    },
  },
  plank: { view: 'side', pose: plank },
  'plank-row': { view: 'side', handsRest: true, weights: 'near', pose: plankRow, from: pushUp },
  'mountain-climber': { view: 'side', handsRest: true, pose: { ...pushUp, nearFoot: [8, 22, 120] }, from: pushUp },
  bridge: {
    view: 'side',
    pose: { ...lying, hip: [4, 58], spine: [232, 283], nearArm: [108, 92], farArm: [106, 92] },
    from: lying,
  },
  'single-leg-bridge': {
    view: 'side',
    pose: {
      ...lying,
      hip: [4, 58],
      spine: [232, 283],
      nearArm: [108, 92],
      farArm: [106, 92],
      nearFoot: [88, 118, 20],
    },
  },
  'jumping-jack': {
    view: 'front',
    from: facing,
    pose: {
      ...facing,
      hip: [0, 118],
      nearArm: [32, 14],
      farArm: [-32, -14],
      nearFoot: [46, 16, 140],
      farFoot: [-46, 16, 220],
    },
  },
  boxing: {
    view: 'side',
    gloves: true,
    pose: { ...guard, hip: [12, 100], spine: [18, 10], nearArm: [84, 88] },
    from: guard,
  },
  'hip-stretch': {
    view: 'side',
    pose: {
      hip: [4, 58],
      spine: [-8, -4],
      nearArm: [125, 82],
      farArm: [130, 86],
      nearFoot: [52, 7, 92],
      farFoot: [-76, 9, 275],
    },
  },
  stretch: {
    view: 'front',
    pose: { ...facing, hip: [-6, 114], spine: [26, 30], nearArm: [130, 230], farArm: [8, 52] },
  },
  tree: { view: 'front', pose: tree },
  warrior: {
    view: 'front',
    pose: {
      hip: [8, 78],
      spine: [0, 8],
      nearArm: [90, 90],
      farArm: [-90, -90],
      nearFoot: [66, 7, 95],
      farFoot: [-78, 7, 215],
    },
  },
  lotus: {
    view: 'front',
    pose: {
      hip: [0, 24],
      spine: [0, 0],
      nearArm: [152, 150],
      farArm: [-152, -150],
      nearFoot: [-16, 10, 265, 56, 14],
      farFoot: [16, 12, 95, -56, 14],
    },
  },
  running: {
    view: 'side',
    pose: {
      hip: [0, 116],
      spine: [14, 8],
      nearArm: [228, 128],
      farArm: [122, 30],
      nearFoot: [34, 40, 105],
      farFoot: [-72, 52, 165],
    },
  },
  'overhead-press': {
    view: 'front',
    weights: 'both',
    pose: { ...facing, nearArm: [52, -4], farArm: [-52, 4] },
  },
  'skipping-rope': {
    view: 'front',
    behind: ROPE,
    pose: {
      ...facing,
      hip: [0, 126],
      nearArm: [150, 100],
      farArm: [-150, -100],
      nearFoot: [12, 20, 160],
      farFoot: [-12, 20, 200],
    },
  },
};
