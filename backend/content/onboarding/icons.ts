/** What an icon shows, and the lines that are cut out of it. */
type Drawing = { shapes: string; lines?: string };

/**
 * Draws three rising bars, the first filledCount of them solid and the rest hollow. With 2,
 * indexes 0 and 1 are solid and index 2 gets a hole. With 0 all are hollow, and from 3 on all are
 * solid.
 */
const bars = (filledCount: number): Drawing => ({
  shapes: [0, 1, 2]
    .map(index => {
      // The bars start at x 6, 19 and 32 and are 13, 24 and 35 high. At 10 wide they leave gaps of
      // 3, and the last ends at 42, so both sides keep a margin of 6 in the 48 wide box.
      const [x, height] = [6 + index * 13, 13 + index * 11];
      // SVG's y axis points down, so the top is 42 minus the height: 29, 18 and 7. That puts every
      // bar on the same base line at 42.
      const bar = `<rect x="${x}" y="${42 - height}" width="10" height="${height}" rx="3"/>`;
      // The hole is inset by 2 on each side. For the first bar it runs from y 31 to 40 inside a
      // bar from 29 to 42. Its own fill overrides the shape colour that it would inherit from the
      // group in iconSvg.
      const hole = `<rect x="${x + 2}" y="${44 - height}" width="6" height="${height - 4}" rx="1.5" fill="#fff"/>`;
      // The hole has to follow its bar, because SVG paints later elements over earlier ones.
      return index < filledCount ? bar : bar + hole;
    })
    .join(''),
});

/**
 * Draws a calendar page with one dot per day, three to a row. Dots sit at x 14, 24 and 34, in rows
 * at y 26.5 and 35.5: with 5 days the last has index 4, so it lands at 24, 35.5. Six dots fit; a
 * seventh would be centred at y 44.5, below the page's edge at 43. Each dot sets its own fill and
 * drops the stroke, since the group around the lines has no fill and a stroke of 2.5.
 */
const calendar = (dayCount: number): Drawing => ({
  shapes: '<rect x="5" y="9" width="38" height="34" rx="8"/><path d="M13 4h5v9h-5zM30 4h5v9h-5z"/>',
  lines: `<path d="M5 19h38"/>${Array.from(
    { length: dayCount },
    (_, index) =>
      `<circle cx="${14 + (index % 3) * 10}" cy="${26.5 + Math.floor(index / 3) * 9}" r="3" fill="#fff" stroke="none"/>`,
  ).join('')}`,
});

/**
 * All drawings share a box of 48 by 48. The satisfies check keeps the exact names as keys, which a
 * Record<string, Drawing> annotation would widen to string, and IconName depends on them. The
 * object calls bars and calendar while the module loads, so both must be defined above it. The
 * handles of the kettlebell and the rope are strokes among filled shapes, so they switch the fill
 * off and repeat the shape colour themselves; it must stay spelled like the one in iconSvg to be
 * replaced along with it.
 */
const drawings = {
  scale: {
    shapes: '<rect x="5" y="6" width="38" height="37" rx="10"/>',
    lines: '<path d="M13 23a11 11 0 0 1 22 0z"/><path d="M24 22l4-6"/>',
  },
  dumbbell: {
    shapes:
      '<rect x="9" y="10" width="9" height="28" rx="3.5"/><rect x="30" y="10" width="9" height="28" rx="3.5"/><rect x="2" y="16" width="5" height="16" rx="2.5"/><rect x="41" y="16" width="5" height="16" rx="2.5"/><path d="M18 21h12v6H18z"/>',
  },
  star: {
    shapes:
      '<path d="M24 4c1 0 1.8.5 2.2 1.4l4.7 9.7 10.6 1.5c2 .3 2.9 2.8 1.4 4.2l-7.7 7.5 1.9 10.6c.4 2-1.7 3.6-3.6 2.6L24 36.5l-9.5 5c-1.9 1-4-.6-3.6-2.6l1.9-10.6-7.7-7.5c-1.5-1.4-.6-3.9 1.4-4.2l10.6-1.5 4.7-9.7C22.2 4.5 23 4 24 4z"/>',
  },
  heart: {
    shapes: '<path d="M24 43C8 32 3 25 4 16 6 6 18 4 24 13 30 4 42 6 44 16c1 9-4 16-20 27z"/>',
    lines: '<path d="M4 25h12l4-7 6 13 4-6h14"/>',
  },
  compass: { shapes: '<circle cx="24" cy="24" r="20"/>', lines: '<path d="M33 15l-5.5 12.5L15 33l5.5-12.5z"/>' },
  moon: {
    shapes: '<path d="M41 30A19 19 0 1 1 19 6a15.5 15.5 0 0 0 22 24z"/><path d="M34 5l2 5 5 2-5 2-2 5-2-5-5-2 5-2z"/>',
  },
  'one-bar': bars(1),
  'two-bars': bars(2),
  'three-bars': bars(3),
  house: {
    shapes: '<path d="M22 5.7a3 3 0 0 1 4 0L44 22l-3 3.5-2-1.7V39a4 4 0 0 1-4 4H13a4 4 0 0 1-4-4V23.8l-2 1.7L4 22z"/>',
    lines: '<path d="M19 43V31a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v12"/>',
  },
  tree: {
    shapes: '<path d="M24 3l13 16h-6l11 15H6l11-15h-6z"/><rect x="21" y="34" width="6" height="11" rx="2"/>',
    lines: '<path d="M17 19h14"/>',
  },
  kettlebell: {
    shapes:
      '<path d="M16 20C10 3 38 3 32 20" fill="none" stroke="#c1c1c1" stroke-width="5"/><path d="M24 16c9 0 15 6 15 14 0 5-2 9-5 13H14c-3-4-5-8-5-13 0-8 6-14 15-14z"/>',
    lines: '<circle cx="24" cy="30" r="5.5"/>',
  },
  band: {
    shapes: '<rect x="3" y="13" width="42" height="22" rx="11"/>',
    lines: '<rect x="10" y="20" width="28" height="8" rx="4" fill="#fff"/>',
  },
  rope: {
    shapes:
      '<path d="M11 19C1 52 47 52 37 19" fill="none" stroke="#c1c1c1" stroke-width="3.5"/><rect x="7" y="4" width="8" height="18" rx="4"/><rect x="33" y="4" width="8" height="18" rx="4"/>',
    lines: '<path d="M7 12h8M33 12h8"/>',
  },
  nothing: {
    shapes:
      '<circle cx="24" cy="8.5" r="5.5"/><path d="M5 13.5c6 3.5 12 4.5 19 4.5s13-1 19-4.5l2 4c-4 2.5-9 4.5-14 5.3V44h-5V33h-4v11h-5V22.8c-5-.8-10-2.8-14-5.3z"/>',
  },
  'two-days': calendar(2),
  'three-days': calendar(3),
  'four-days': calendar(4),
  'five-days': calendar(5),
} satisfies Record<string, Drawing>;

/**
 * Follows the keys of drawings, so a new drawing extends the type by itself, and removing one
 * makes the questions that still use it fail to compile.
 */
export type IconName = keyof typeof drawings;

/**
 * Narrows any string to a known name, which lets iconSvg index drawings without a cast.
 */
function isIconName(name: string): name is IconName {
  // Looks at own keys only. With the in operator, an inherited name such as 'toString' would pass
  // as an icon.
  return Object.hasOwn(drawings, name);
}

/**
 * The icon's file, nothing for an unknown name. It has one colour for shapes and one for lines, which the app replaces
 * by those of its theme: the second is that of the surface below.
 */
export function iconSvg(name: string) {
  // Past this line the name is known to be a key of drawings.
  if (!isIconName(name)) return undefined;
  // The Drawing annotation makes lines readable on every entry, as some, such as the dumbbell,
  // don't have it. The empty default keeps the word "undefined" out of the markup.
  const { shapes, lines = '' }: Drawing = drawings[name];
  // The lines come second so that they are painted over the shapes and look cut out. Children
  // inherit the colours and the stroke from their group unless they set their own, which is why
  // most drawings name no colour.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><g fill="#c1c1c1">${shapes}</g><g fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round">${lines}</g></svg>`;
}
