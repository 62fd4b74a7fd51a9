import type { Movement, Picture } from '../../content/types';
import { boundsOf, drawFigure, PEOPLE } from './figure';
import { hash } from './hash';
import { MOVEMENTS } from './movements';

/**
 * Cards cut a picture to their own shape, from upright (22 : 31) to very wide (118 : 55). What must stay whole stands
 * in the part that all of them show; the rest is background. Measured in heights of the picture.
 */
export const SEEN_BY_ALL = { width: 0.68, height: 0.54 };

/** Where the subject stands: its upper end and height, measured like the part that it belongs to. */
type Room = { top: number; height: number };

/** Where the illustrations of a group stand, by their number: centre and size, in heights of their room. */
const ARRANGEMENTS = [
  [[0, 0, 1]],
  [
    [-0.18, -0.04, 0.92],
    [0.34, 0.22, 0.54],
  ],
  [
    [0, -0.08, 0.84],
    [-0.38, 0.25, 0.48],
    [0.38, 0.25, 0.48],
  ],
  [
    [0, -0.05, 0.8],
    [0.42, -0.29, 0.34],
    [-0.38, 0.26, 0.46],
    [0.38, 0.26, 0.46],
  ],
];

export type DrawnPicture = Picture & {
  /** To write into it, in the language asked for. */
  writtenTitle?: string;
  /** Cards and detail pages write over its lower end. */
  isCoveredBelow?: boolean;
};

const WHOLE_ROOM: Room = { top: -SEEN_BY_ALL.height / 2, height: SEEN_BY_ALL.height };
const UPPER_ROOM: Room = { top: -0.28, height: 0.43 };
/** Below the badges of small cards, above the facts that large ones write over the lower end. */
const TITLED_ROOM: Room = { top: -0.23, height: 0.36 };

/** What the picture is of, around the origin: people, dishes or things, and their title. */
export function drawSubject(key: string, picture: DrawnPicture) {
  if (picture.writtenTitle) return titledSubject(key, picture, picture.writtenTitle);
  return drawInRoom(key, picture, picture.isCoveredBelow ? UPPER_ROOM : WHOLE_ROOM);
}

function drawInRoom(key: string, { icons, movement }: DrawnPicture, room: Room) {
  return movement ? movementScene(key, movement, icons, room) : illustrationGroup(icons, room);
}

function illustrationGroup(names: string[], { top, height }: Room) {
  const places = ARRANGEMENTS[Math.min(names.length, ARRANGEMENTS.length) - 1] ?? [];
  return places
    .map(([x, y, size], index) => {
      const [centerX, centerY, side] = [x * height, top + (y + 0.5) * height, size * height];
      return `
      <ellipse cx="${centerX}" cy="${centerY + side * 0.46}" rx="${side * 0.5}" ry="${side * 0.1}" fill="url(#shadow)"/>
      ${illustration(names[index], centerX, centerY, side)}`;
    })
    .join('');
}

const TOPS = ['#ff6f61', '#3fb8af', '#5b7cfa', '#ffb003', '#9b5de5', '#f15bb5', '#06a77d', '#2d9cdb'];

/** A person on the floor, as in the films, and small illustrations in the free corners. */
function movementScene(key: string, movement: Movement, icons: string[], room: Room) {
  const { pose, from, behind = '', ...figure } = MOVEMENTS[movement];
  const [, , , , shirt, looks] = hash(key);
  const person = {
    ...figure,
    top: TOPS[Math.floor(shirt * TOPS.length)],
    looks: PEOPLE[Math.floor(looks * PEOPLE.length)],
  };
  const drawing = drawFigure(pose, person);
  const before = from && drawFigure(from, person);
  const bounds = boundsOf(behind + drawing + (before ?? ''));
  const width = bounds.right - bounds.left;
  const scale = Math.min(SEEN_BY_ALL.width / width, room.height / bounds.top);
  const spare = room.height - bounds.top * scale;
  const floor = room.top + room.height - spare * 0.5;
  const isNarrow = width * scale < 0.34;
  const isLow = bounds.top * scale < 0.36;
  // In the upper corners, since cards write over the lower ones. In a small room, which ends above their texts, on the
  // floor beside a narrow figure.
  const isRoomy = room.height > 0.45;
  const y = isNarrow && !isRoomy ? floor - 0.06 : floor - bounds.top * scale + (isLow ? -0.03 : 0.08);
  const size = Math.min(0.16, room.height * 0.65);
  const places = isNarrow || isRoomy ? [isNarrow ? 0.26 : -0.26, isNarrow ? -0.26 : 0.26] : [];

  return `
    <rect x="-3" y="${floor - 0.012}" width="6" height="2" fill="#fff" opacity=".3"/>
    <ellipse cy="${floor}" rx="${(width * scale) / 2}" ry=".022" fill="#33395c" opacity=".2"/>
    ${places.map((x, index) => (icons[index] ? illustration(icons[index], x, y, size) : '')).join('')}
    <g transform="translate(${(-(bounds.left + bounds.right) / 2) * scale} ${floor}) scale(${scale} ${-scale})">
      ${behind}
      ${before ? `<g opacity=".22">${before}</g>` : ''}
      ${drawing}
    </g>`;
}

/** The title above a smaller subject. */
function titledSubject(key: string, picture: DrawnPicture, title: string) {
  const { lines, size } = fitTitle(title);
  const { top, height } = TITLED_ROOM;
  const titleHeight = lines.length * size * 1.06;
  const text = lines.map((line, index) => {
    const y = top + (index * 1.06 + 0.8) * size;
    return `<text y="${y * 1000}" font-size="${size * 1000}">${line.replaceAll('&', '&amp;')}</text>`;
  });
  return `
    ${drawInRoom(key, picture, { top: top + titleHeight + 0.02, height: height - titleHeight - 0.02 })}
    <g transform="scale(.001)" font-family="Figtree" font-weight="700" fill="#2b3050" text-anchor="middle">${text.join('')}</g>`;
}

/** The lines in which the title can be written largest, on less than half of the room. */
function fitTitle(title: string) {
  const words = title.split(/ (?![:;!?])/);
  const longestWord = Math.max(...words.map(word => word.length));
  const widths = Array.from({ length: title.length - longestWord + 1 }, (_, index) => longestWord + index);
  const fits = widths.map(width => {
    const lines = breakLines(words, width);
    const longestLine = Math.max(...lines.map(line => line.length));
    return { lines, size: Math.min(0.085, (SEEN_BY_ALL.width * 1.55) / longestLine, 0.16 / lines.length) };
  });
  const isBetter = (fit: (typeof fits)[number], than: (typeof fits)[number]) =>
    fit.size > than.size || (fit.size === than.size && fit.lines.length < than.lines.length);
  return fits.reduce((best, fit) => (isBetter(fit, best) ? fit : best));
}

function breakLines(words: string[], width: number) {
  const lines: string[] = [];
  for (const word of words) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length === 0 || longer.length > width) lines.push(word);
    else lines[lines.length - 1] = longer;
  }
  return lines;
}

const illustration = (name: string, x: number, y: number, size: number) =>
  `<use href="#${name}" transform="translate(${x - size / 2} ${y - size / 2}) scale(${size})"/>`;
