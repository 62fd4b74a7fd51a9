/*
 * Describes the movements of the drawn figure as plain data, from which `drawClips.ts` works out
 * every frame. Shared poses come first, and the exercises vary them by spreading one and replacing
 * some parts, so a change to a pose reaches each movement built on it. Between two steps each
 * number is blended on its own, without knowing about full circles. Directions in neighbouring
 * steps therefore have to be written so that the numbers lie close together.
 */
import type { Clip } from '../../content/types';
import type { Figure, Pose } from './figure';

/** A movement: its poses in turn, each with the seconds until the next; after the last comes the first again. */
export type Exercise = Figure & { zoom?: number; steps: [pose: Pose, seconds: number][] };

/**
 * The squat replaces hip, spine and arms but not the feet, which is what keeps them planted on the
 * floor.
 */
export const standing: Pose = {
  hip: [0, 114],
  spine: [0, 0],
  nearArm: [170, 160],
  farArm: [170, 160],
  nearFoot: [4, 7, 92],
  farFoot: [-6, 7, 92],
};

/**
 * The far side mirrors the near one: arms and foot positions change their sign, and the feet's
 * last numbers, 150 and 210, lie equally far from 180. Keep both sides in step when changing one;
 * jumping jack, stretch and yoga all start from here.
 */
export const facing: Pose = {
  hip: [0, 115],
  spine: [0, 0],
  nearArm: [160, 172],
  farArm: [-160, -172],
  nearFoot: [13, 7, 150],
  farFoot: [-13, 7, 210],
};

/**
 * The exercise also uses this with the arms and feet of both sides swapped, for the lunge with the
 * other leg.
 */
export const lunge: Pose = {
  ...standing,
  hip: [0, 72],
  spine: [4, 2],
  nearArm: [165, 60],
  farArm: [200, 110],
  nearFoot: [50, 7, 92],
  farFoot: [-66, 17, 125],
};

/**
 * Going down changes only hip and spine, the hip from 58 to 30; the feet stay where they are.
 */
export const pushUp: Pose = {
  hip: [4, 58],
  spine: [70, 76],
  nearArm: [68, 8],
  farArm: [62, 8],
  nearFoot: [-96, 17, 155],
  farFoot: [-99, 17, 155],
};

export const plankRow: Pose = { ...pushUp, nearArm: [34, 46] };

/**
 * The exercise lifts one foot after the other from 17 to 46 and returns to this pose in between.
 */
export const plank: Pose = {
  hip: [4, 42],
  spine: [84, 82],
  nearArm: [178, 92],
  farArm: [182, 88],
  nearFoot: [-101, 17, 155],
  farFoot: [-104, 17, 155],
};

/**
 * The spine is written as 270, not -90, because the bridge takes it to 232: the blend then covers
 * 38, where from -90 it would sweep through 322.
 */
export const lying: Pose = {
  hip: [6, 16],
  spine: [270, 285],
  nearArm: [98, 92],
  farArm: [96, 92],
  nearFoot: [66, 7, 92],
  farFoot: [61, 7, 92],
};

/**
 * Yoga mirrors this for the other leg: the hip goes from -10 to 10, the feet swap sides with their
 * sign changed, and 200 becomes 360 - 200 = 160. The arms are symmetric already and stay.
 */
export const tree: Pose = {
  ...facing,
  hip: [-10, 114],
  nearArm: [8, -35],
  farArm: [-8, 35],
  nearFoot: [6, 66, 200],
  farFoot: [-14, 7, 200],
};

/**
 * Each punch replaces one arm and moves the hip forward, by 6 for the far arm and by 12 for the
 * near one. The guard between them brings the first arm back before the second goes out.
 */
export const guard: Pose = {
  hip: [0, 104],
  spine: [8, 6],
  nearArm: [160, 35],
  farArm: [140, 40],
  nearFoot: [-28, 9, 96],
  farFoot: [30, 7, 92],
};

/**
 * The seconds of each exercise add up to a round that fits a whole number of times into the film's
 * 12 s, from 1 s for the jumping jack to 6 s for lunge, stretch and yoga; otherwise the film would
 * jump when it repeats. The same pose twice in a row is a pause: the plank row reaches its upper
 * pose after 0.8 s, holds it for 0.5 s and takes 0.7 s back. The type demands an entry for each
 * clip but cooking, which is drawn without poses.
 */
export const EXERCISES: Record<Exclude<Clip, 'cooking'>, Exercise> = {
  squat: {
    view: 'side',
    top: '#ff6f61',
    steps: [
      [standing, 1.2],
      [{ ...standing, hip: [-38, 60], spine: [34, 14], nearArm: [88, 86], farArm: [92, 90] }, 0.3],
      [{ ...standing, hip: [-39, 58], spine: [35, 14], nearArm: [88, 86], farArm: [92, 90] }, 1.1],
      [standing, 0.4],
    ],
  },
  lunge: {
    view: 'side',
    top: '#3fb8af',
    steps: [
      [standing, 1.3],
      [lunge, 1.3],
      [standing, 0.4],
      [standing, 1.3],
      [
        { ...lunge, nearArm: lunge.farArm, farArm: lunge.nearArm, nearFoot: lunge.farFoot, farFoot: lunge.nearFoot },
        1.3,
      ],
      [standing, 0.4],
    ],
  },
  'push-up': {
    view: 'side',
    top: '#5b7cfa',
    zoom: 1.35,
    handsRest: true,
    steps: [
      [pushUp, 1.1],
      [{ ...pushUp, hip: [11, 30], spine: [87, 82] }, 0.9],
    ],
  },
  'plank-row': {
    view: 'side',
    top: '#5b7cfa',
    zoom: 1.35,
    handsRest: true,
    weights: 'near',
    steps: [
      [pushUp, 0.8],
      [plankRow, 0.5],
      [plankRow, 0.7],
    ],
  },
  'jumping-jack': {
    view: 'front',
    top: '#ffb003',
    // Its arms need room on the way up, too.
    zoom: 0.95,
    steps: [
      [facing, 0.5],
      [
        {
          ...facing,
          hip: [0, 109],
          nearArm: [22, 8],
          farArm: [-22, -8],
          nearFoot: [46, 7, 140],
          farFoot: [-46, 7, 220],
        },
        0.5,
      ],
    ],
  },
  plank: {
    view: 'side',
    top: '#9b5de5',
    zoom: 1.35,
    steps: [
      [plank, 1],
      [{ ...plank, nearFoot: [-103, 46, 150] }, 0.6],
      [plank, 0.4],
      [plank, 1],
      [{ ...plank, farFoot: [-103, 46, 150] }, 0.6],
      [plank, 0.4],
    ],
  },
  bridge: {
    view: 'side',
    top: '#f15bb5',
    zoom: 1.35,
    steps: [
      [lying, 1.2],
      [{ ...lying, hip: [4, 58], spine: [232, 283], nearArm: [108, 92], farArm: [106, 92] }, 0.6],
      [{ ...lying, hip: [4, 59], spine: [232, 283], nearArm: [108, 92], farArm: [106, 92] }, 1.2],
    ],
  },
  stretch: {
    view: 'front',
    top: '#06a77d',
    steps: [
      [{ ...facing, nearArm: [20, 0], farArm: [-20, 0] }, 1.4],
      [{ ...facing, hip: [-6, 114], spine: [24, 28], nearArm: [130, 230], farArm: [8, 50] }, 0.6],
      [{ ...facing, hip: [-6, 114], spine: [26, 30], nearArm: [130, 230], farArm: [8, 52] }, 1],
      [{ ...facing, nearArm: [20, 0], farArm: [-20, 0] }, 1.4],
      [{ ...facing, hip: [6, 114], spine: [-24, -28], nearArm: [-8, -50], farArm: [-130, -230] }, 0.6],
      [{ ...facing, hip: [6, 114], spine: [-26, -30], nearArm: [-8, -52], farArm: [-130, -230] }, 1],
    ],
  },
  yoga: {
    view: 'front',
    top: '#7fb069',
    steps: [
      [{ ...facing, nearArm: [150, -62], farArm: [-150, 62] }, 1.5],
      [tree, 1.5],
      [{ ...facing, nearArm: [150, -62], farArm: [-150, 62] }, 1.5],
      [{ ...tree, hip: [10, 114], nearFoot: [14, 7, 160], farFoot: [-6, 66, 160] }, 1.5],
    ],
  },
  boxing: {
    view: 'side',
    top: '#2d9cdb',
    gloves: true,
    steps: [
      [guard, 0.25],
      [{ ...guard, hip: [6, 102], spine: [12, 8], farArm: [86, 88] }, 0.25],
      [guard, 0.25],
      [{ ...guard, hip: [12, 100], spine: [18, 10], nearArm: [84, 88] }, 0.25],
      [guard, 0.5],
    ],
  },
};
