/** Draws a person from a few joints. Lengths are pixels of a 640 x 360 film; x grows to the right, y up from the floor. */

type Point = [x: number, y: number];

/**
 * Angles are degrees clockwise from straight up.
 * - `hip`: x, y
 * - `spine`: angle of the back, angle of the head
 * - arms: angles of upper arm and forearm; or the x and y that the hand rests on, where the exercise says so
 * - feet: x and y of the ankle, direction of the toes; then x and y of the knee, if the leg doesn't lie in the picture
 */
export type Pose = Record<'hip' | 'spine' | 'nearArm' | 'farArm' | 'nearFoot' | 'farFoot', number[]>;

export type Figure = {
  /** Seen from the side the person looks to the right; from the front, "near" is on the right of the picture. */
  view: 'side' | 'front';
  handsRest?: boolean;
  gloves?: boolean;
  /** A dumbbell in the near hand, or in both. */
  weights?: 'near' | 'both';
  top: string;
  looks?: Looks;
};

type Looks = { skin: string; farSkin: string; hair: string };

const LENGTHS = { back: 62, neck: 33, upperArm: 37, forearm: 35, thigh: 54, shin: 54 };
const COLORS = {
  legs: '#33395c',
  farLegs: '#262b49',
  shoe: '#ffffff',
  farShoe: '#d5d9ea',
  glove: '#e5383b',
  weight: '#3d4470',
};

/** The person of the films, and others who train with her. */
export const PEOPLE: [Looks, ...Looks[]] = [
  { skin: '#f2b58f', farSkin: '#dd9c78', hair: '#4b2e2b' },
  { skin: '#8d5b3f', farSkin: '#784a32', hair: '#241a20' },
  { skin: '#fbd0b0', farSkin: '#e8b592', hair: '#c2603a' },
  { skin: '#c98a62', farSkin: '#b27650', hair: '#2b2430' },
];

export function drawFigure(pose: Pose, { view, handsRest, gloves, weights, top, looks = PEOPLE[0] }: Figure): string {
  const isFront = view === 'front';
  const hip: Point = [pose.hip[0], pose.hip[1]];
  const [back, head] = pose.spine;
  const chest = step(hip, back, LENGTHS.back);
  const face = step(chest, head, LENGTHS.neck);

  const arm = (side: 1 | -1, [first, second]: number[]) => {
    const isFar = !isFront && side < 0;
    const shoulder = step(chest, back + 90, isFront ? side * 19 : 0);
    const hand: Point = handsRest
      ? [first, second]
      : step(step(shoulder, first, LENGTHS.upperArm), second, LENGTHS.forearm);
    const elbow = handsRest
      ? joint(shoulder, hand, LENGTHS.upperArm, LENGTHS.forearm, -1)
      : step(shoulder, first, LENGTHS.upperArm);
    const skin = isFar ? looks.farSkin : looks.skin;
    const hasWeight = weights === 'both' || (weights === 'near' && side > 0);
    return [
      limb(shoulder, 9, elbow, 7.5, skin),
      limb(elbow, 7.5, hand, 6, skin),
      hasWeight ? dumbbell(hand) : '',
      gloves ? circle(step(hand, second, 5), 13, COLORS.glove) : circle(hand, 7.5, skin),
    ].join('');
  };

  const leg = (side: 1 | -1, [x, y, toes, kneeX, kneeY]: number[]) => {
    const isFar = !isFront && side < 0;
    const top: Point = [hip[0] + (isFront ? side * 10 : 0), hip[1]];
    const ankle: Point = [x, y];
    const knee: Point =
      kneeX === undefined ? joint(top, ankle, LENGTHS.thigh, LENGTHS.shin, isFront ? side : 1) : [kneeX, kneeY];
    const color = isFar ? COLORS.farLegs : COLORS.legs;
    return [
      limb(top, 14, knee, 10.5, color),
      limb(knee, 10.5, ankle, 7, color),
      limb(ankle, 7.5, step(ankle, toes, isFront ? 8 : 15), 5.5, isFar ? COLORS.farShoe : COLORS.shoe),
    ].join('');
  };

  const torso = isFront
    ? [-1, 1]
        .map(side => limb(step(chest, back + 90, side * 12), 12, step(hip, back + 90, side * 6), 13, top))
        .join('') + limb(chest, 12, hip, 14, top)
    : limb(chest, 16, hip, 15, top);
  // From the side the hair covers the back of the head, from the front its top.
  const crown = step(face, head - (isFront ? 0 : 65), 5);
  const hair = circle(crown, 17.5, looks.hair) + circle(step(face, head - (isFront ? 0 : 55), 23), 8, looks.hair);
  const neck = limb(chest, 8, face, 7, looks.farSkin);
  const skull = hair + circle(step(face, head + (isFront ? 180 : 110), 2), 15, looks.skin);

  const parts = isFront
    ? [leg(-1, pose.farFoot), leg(1, pose.nearFoot), neck, torso, skull, arm(-1, pose.farArm), arm(1, pose.nearArm)]
    : [arm(-1, pose.farArm), leg(-1, pose.farFoot), neck, leg(1, pose.nearFoot), torso, skull, arm(1, pose.nearArm)];
  return parts.join('');
}

function step([x, y]: Point, angle: number, length: number): Point {
  const radians = (angle * Math.PI) / 180;
  return [x + length * Math.sin(radians), y + length * Math.cos(radians)];
}

/** The knee or elbow between two ends: `side` says to which side of the line from `from` to `to` it bends. */
function joint(from: Point, to: Point, first: number, second: number, side: 1 | -1): Point {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const distance = Math.min(Math.hypot(dx, dy), first + second);
  const along = (first ** 2 - second ** 2 + distance ** 2) / (2 * distance);
  const across = side * Math.sqrt(Math.max(first ** 2 - along ** 2, 0));
  return [from[0] + (dx * along - dy * across) / distance, from[1] + (dy * along + dx * across) / distance];
}

/** Two circles and the strip that joins them: round at the joints, narrower at one end. */
function limb(from: Point, fromRadius: number, to: Point, toRadius: number, color: string) {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(dx, dy) || 1;
  const corner = ([x, y]: Point, radius: number) => `${x - (dy / length) * radius},${y + (dx / length) * radius}`;
  const corners = [corner(from, fromRadius), corner(to, toRadius), corner(to, -toRadius), corner(from, -fromRadius)];
  return `${circle(from, fromRadius, color)}${circle(to, toRadius, color)}<polygon points="${corners.join(' ')}" fill="${color}"/>`;
}

const circle = ([x, y]: Point, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

const dumbbell = ([x, y]: Point) =>
  limb([x - 12, y], 2.5, [x + 12, y], 2.5, COLORS.weight) +
  [-13, 13].map(offset => limb([x + offset, y - 5], 5, [x + offset, y + 5], 5, COLORS.weight)).join('');

/** Everything is drawn between circles, so they tell how far it reaches. */
export function boundsOf(drawing: string) {
  const circles = Array.from(drawing.matchAll(/<circle cx="([^"]+)" cy="([^"]+)" r="([^"]+)"/g), match =>
    match.slice(1).map(Number),
  );
  return {
    left: Math.min(...circles.map(([x, , radius]) => x - radius)),
    right: Math.max(...circles.map(([x, , radius]) => x + radius)),
    bottom: Math.min(...circles.map(([, y, radius]) => y - radius)),
    top: Math.max(...circles.map(([, y, radius]) => y + radius)),
  };
}
