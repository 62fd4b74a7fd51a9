/** The pictures of the referral pages, as SVG: illustrations, and people as in the films, before a pale circle. */
import { standing } from '../backend/media/drawing/exercises';
import { drawFigure, PEOPLE } from '../backend/media/drawing/figure';
import { defineIllustration } from '../backend/media/illustrations';

/** Its centre, size and turn in degrees. */
type Illustration = [name: string, x: number, y: number, size: number, turn?: number];

/**
 * Layers go from back to front: the gradient over the whole area, then `behind`, then the
 * illustrations in the order of their list, so a later one covers an earlier one.
 */
async function drawScene(
  [width, height]: [number, number],
  colors: [string, string],
  illustrations: Illustration[],
  behind: string,
) {
  // Each definition has to carry its illustration's name as id, because the <use> elements below
  // refer to it by that name.
  const definitions = await Promise.all(illustrations.map(([name]) => defineIllustration(name)));
  // Transforms apply from right to left: the drawing, one unit wide and high, is centred on the
  // origin, enlarged, turned about its centre and then moved. The middle thing of a shop picture,
  // at 211, 267 with size 230, so covers 96 to 326 across and 152 to 382 down.
  const placed = illustrations.map(
    ([name, x, y, size, turn = 0]) =>
      `<use href="#${name}" transform="translate(${x} ${y}) rotate(${turn}) scale(${size}) translate(-.5 -.5)"/>`,
  );
  return `
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <defs>
        <linearGradient id="background" x1=".2" x2=".7" y2="1">
          <stop stop-color="${colors[0]}"/><stop offset="1" stop-color="${colors[1]}"/>
        </linearGradient>
        ${definitions.join('')}
      </defs>
      <rect width="100%" height="100%" fill="url(#background)"/>
      ${behind}
      ${placed.join('')}
    </svg>`;
}

/** One thing in the middle, and two small ones at the upper left and lower right. */
const drawShop = (colors: [string, string], [middle, upper, lower]: [string, string, string]) =>
  drawScene(
    [423, 534],
    colors,
    [
      [middle, 211, 267, 230],
      [upper, 110, 120, 130, -12],
      [lower, 320, 430, 130, 10],
    ],
    '<circle cx="211" cy="267" r="170" fill="#fff" opacity=".3"/>',
  );

/**
 * Only the two arms differ from the standing pose. Both figures of the referral picture share this
 * one.
 */
const highFive = { ...standing, nearArm: [72, 18], farArm: [165, 140] };

/**
 * The values are promises, and drawing starts as soon as this module is imported; drawAssets
 * awaits each and uses its key as the file name. In the referral picture the negative second
 * factor of scale turns the figures' y axis over. The second figure has a negative first factor
 * too, which mirrors it to face the other. They stand at 378 and 650, equally far from the
 * circle's centre at 514.
 */
export const scenes = {
  shopQrnNutrition: drawShop(['#bfe89a', '#4fae72'], ['green-salad', 'avocado', 'cup-with-straw']),
  shopQrnTraining: drawShop(['#8fb9ff', '#5b6fe0'], ['running-shoe', 't-shirt', 'person-lifting-weights']),
  referralPlaceholder: drawScene(
    [1029, 720],
    ['#ffd9a8', '#ff9f8b'],
    [
      ['sparkles', 515, 105, 110],
      ['wrapped-gift', 515, 570, 170],
      ['party-popper', 860, 565, 150],
    ],
    `<radialGradient id="shadow"><stop stop-color="#102" stop-opacity=".4"/><stop offset="1" stop-color="#102" stop-opacity="0"/></radialGradient>
    <circle cx="120" cy="90" r="120" fill="none" stroke="#fff" stroke-width="46" opacity=".16"/>
    <circle cx="514" cy="330" r="270" fill="#fff" opacity=".32"/>
    <ellipse cx="514" cy="646" rx="400" ry="30" fill="url(#shadow)"/>
    <g transform="translate(378 640) scale(2.15 -2.15)">
      ${drawFigure(highFive, { view: 'side', top: '#3e7cd9', looks: PEOPLE[0] })}
    </g>
    <g transform="translate(650 640) scale(-2.15 -2.15)">
      ${drawFigure(highFive, { view: 'side', top: '#2fa46a', looks: PEOPLE[1] })}
    </g>`,
  ),
};
