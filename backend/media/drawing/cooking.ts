/** A pan of vegetables tossed over a flame. Everything repeats each 3 seconds; coordinates are those of the figures. */

const VEGETABLES = [
  { x: -62, color: '#e63946', width: 22, height: 22 },
  { x: -40, color: '#80b918', width: 30, height: 13 },
  { x: -16, color: '#ff9f1c', width: 24, height: 15 },
  { x: 6, color: '#fff3d6', width: 24, height: 18 },
  { x: 28, color: '#e63946', width: 20, height: 20 },
  { x: 50, color: '#4f9d3a', width: 28, height: 13 },
  { x: -28, color: '#f9c74f', width: 17, height: 17 },
  { x: 18, color: '#ff9f1c', width: 22, height: 14 },
];

/** The pan and its handle. */
export const COOKING_BOUNDS = { left: -102, right: 204, top: 240 };

/**
 * Depends on nothing but the moment, so frames can be drawn in any order. The toss takes 1.5 s,
 * the steam 3 s and the flames 0.5 s, which all fit into one round of 3 s.
 */
export function drawCooking(seconds: number): string {
  const turn = (seconds % 1.5) / 1.5;
  const tilt = 5 * Math.sin(2 * Math.PI * turn);

  const vegetables = VEGETABLES.map(({ x, color, width, height }, index) => {
    // Each vegetable takes off 0.025 of a turn after the one before. The last of the eight flies
    // from 0.295 to 0.895, so all have landed when the turn starts over; from a thirteenth on,
    // they would jump.
    const flight = Math.min(Math.max((turn - 0.12 - index * 0.025) / 0.6, 0), 1);
    // `4 * flight * (1 - flight)` is a parabola from 0 up to 1 and back. At index 2 the peak is 84
    // + 0 + 122 = 206.
    const y = 84 + (index % 2) * 7 + (70 + (index % 3) * 26) * 4 * flight * (1 - flight);
    // One full rotation per flight, so a vegetable lands at the angle it started from.
    return `<rect transform="translate(${x} ${y}) rotate(${index * 40 + 360 * flight})" x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${height / 2}" fill="${color}"/>`;
  });

  const steam = [-58, -20, 20, 58].map((x, index) => {
    const rise = (seconds / 3 + index * 0.29) % 1;
    const y = 118 + rise * 90;
    // Invisible at both ends of its rise, which hides the jump from the top back to the bottom.
    const opacity = 0.55 * Math.sin(Math.PI * rise);
    return `<path d="M${x} ${y}q14 12 0 24t0 24" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity="${opacity}"/>`;
  });

  const flames = [-48, -24, 0, 24, 48].map((x, index) => {
    const height = 20 + 5 * Math.sin(2 * Math.PI * (seconds * 2 + index * 0.37));
    return `<path d="M${x - 9} 22q0 ${height * 0.6} 9 ${height}q9 ${-height * 0.4} 9 ${-height}z" fill="#4cc9f0"/>`;
  });

  // The order makes the depth: vegetables lie over the dark inside of the pan, and its front wall,
  // drawn after them, covers their lower parts.
  return `
    ${steam.join('')}
    <rect x="-92" y="0" width="184" height="16" rx="6" fill="#33395c"/>
    <rect x="-64" y="14" width="128" height="8" rx="4" fill="#565d86"/>
    ${flames.join('')}
    <g transform="rotate(${tilt} 0 50)">
      <path d="M92 88L196 104" stroke="#8d5b3f" stroke-width="15" stroke-linecap="round"/>
      <ellipse cx="0" cy="92" rx="100" ry="13" fill="#1f2340"/>
      ${vegetables.join('')}
      <path d="M-102 92Q-98 46 -66 46H66Q98 46 102 92Q0 70 -102 92z" fill="#3d4470"/>
      <path d="M-88 80Q-84 56 -64 54" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".25"/>
    </g>`;
}
