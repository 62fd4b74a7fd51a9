import sharp from 'sharp';
import { facing, standing } from '../media/drawing/exercises';
import { drawFigure, type Figure } from '../media/drawing/figure';
import { DRAWN_PHOTO } from './storedPhoto';

const [WIDTH, HEIGHT] = [675, 900];
const FLOOR = 800;
/** Left of the middle: of photos side by side, the right third is cut off. */
const PLACE = 305;
/** Px of the photo for one of the figure, and how much wider the body was at first. */
const SCALE = 2.7;
const FIRST_WIDTH = 1.2;

const VIEWS: Record<string, Pick<Figure, 'view'> & { pose: typeof facing }> = {
  front: { view: 'front', pose: { ...facing, nearArm: [160, 172], farArm: [-160, -172] } },
  side: { view: 'side', pose: standing },
};

const TOPS = ['#ff6f61', '#3fb8af', '#5b7cfa', '#9b5de5', '#f15bb5', '#06a77d'];
/** Lamplight in the evening, daylight in the morning. */
const WALLS = ['#f3e3cf', '#dfe8ee', '#eadfe9'];

/** Somebody at home, in front of always the same wall. */
export function renderBodyPhoto(file: string): Promise<Buffer> {
  const [, view, change] = DRAWN_PHOTO.exec(file) ?? [];
  const { pose, ...figure } = VIEWS[view];
  const percent = Number(change);
  const width = SCALE * (FIRST_WIDTH + (1 - FIRST_WIDTH) * (percent / 100));
  const svg = `
    <svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">
      <rect width="100%" height="100%" fill="${WALLS[percent % WALLS.length]}"/>
      <rect x="490" y="90" width="130" height="170" rx="6" fill="#fff"/><circle cx="555" cy="175" r="38" fill="#ffb003"/>
      <rect y="${FLOOR - 50}" width="100%" height="150" fill="#b98d68"/><rect y="${FLOOR - 66}" width="100%" height="16" fill="#fff"/>
      <path d="M590 ${FLOOR - 90}q-70 -150 -20 -260q50 110 20 260q0 -170 70 -210q20 130 -70 210" fill="#4f9d69"/>
      <path d="M545 ${FLOOR - 100}h90l-14 110h-62z" fill="#d9694b"/>
      <ellipse cx="${PLACE}" cy="${FLOOR}" rx="${44 * width}" ry="16" fill="#33395c" opacity=".25"/>
      <g transform="translate(${PLACE} ${FLOOR}) scale(${width} ${-SCALE})">
        ${drawFigure(pose, { ...figure, top: TOPS[percent % TOPS.length] })}
      </g>
    </svg>`;
  return sharp(Buffer.from(svg)).jpeg({ quality: 84 }).toBuffer();
}
