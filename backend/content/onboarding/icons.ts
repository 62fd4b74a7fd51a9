const bars = (filledCount: number) =>
  [0, 1, 2]
    .map(index => {
      const height = 12 + index * 9;
      const fill = index < filledCount ? '#c1c1c1' : 'none';
      return `<rect x="${8 + index * 12}" y="${40 - height}" width="8" height="${height}" rx="2" fill="${fill}"/>`;
    })
    .join('');

const calendar = (dayCount: number) =>
  `<rect x="7" y="10" width="34" height="31" rx="5"/><path d="M7 19h34M16 6v8M32 6v8"/>${Array.from(
    { length: dayCount },
    (_, index) =>
      `<circle cx="${15 + (index % 3) * 9}" cy="${26 + Math.floor(index / 3) * 8}" r="2.5" fill="#c1c1c1"/>`,
  ).join('')}`;

/** Drawn with one colour for lines and one for surfaces, which the app replaces by those of its theme. */
const drawings = {
  scale:
    '<rect x="7" y="9" width="34" height="32" rx="7"/><path d="M15 22a9 9 0 0 1 18 0z" fill="#c1c1c1"/><path d="M24 22l4-5"/>',
  dumbbell:
    '<rect x="9" y="14" width="7" height="20" rx="2" fill="#c1c1c1"/><rect x="32" y="14" width="7" height="20" rx="2" fill="#c1c1c1"/><path d="M16 24h16M5 20v8M43 20v8"/>',
  star: '<path d="M24 6l5.3 11.3 12.2 1.6-9 8.5 2.3 12.3L24 33.7l-10.8 6 2.3-12.3-9-8.5 12.2-1.6z" fill="#c1c1c1"/>',
  heart:
    '<path d="M24 41C10 31 5 24 7 16c2-8 13-9 17-1 4-8 15-7 17 1 2 8-3 15-17 25z" fill="#c1c1c1"/><path d="M8 25h9l3-6 5 12 4-6h11"/>',
  compass: '<circle cx="24" cy="24" r="18"/><path d="M32 16l-5 11-11 5 5-11z" fill="#c1c1c1"/>',
  moon: '<path d="M38 29A17 17 0 1 1 20 8a14 14 0 0 0 18 21z" fill="#c1c1c1"/><path d="M31 8v8M27 12h8"/>',
  'one-bar': bars(1),
  'two-bars': bars(2),
  'three-bars': bars(3),
  house: '<path d="M6 23L24 8l18 15M11 19v22h26V19"/><rect x="20" y="28" width="8" height="13" fill="#c1c1c1"/>',
  tree: '<path d="M24 5l13 17h-7l9 12H9l9-12h-7z" fill="#c1c1c1"/><path d="M24 34v9"/>',
  kettlebell: '<path d="M16 21c-5-14 21-14 16 0"/><circle cx="24" cy="29" r="13" fill="#c1c1c1"/>',
  band: '<rect x="5" y="15" width="38" height="18" rx="9" fill="#c1c1c1"/><path d="M14 24h20"/>',
  rope: '<path d="M12 18C4 50 44 50 36 18"/><rect x="9" y="6" width="6" height="13" rx="3" fill="#c1c1c1"/><rect x="33" y="6" width="6" height="13" rx="3" fill="#c1c1c1"/>',
  nothing: '<circle cx="24" cy="24" r="17"/><path d="M12 36L36 12"/>',
  'two-days': calendar(2),
  'three-days': calendar(3),
  'four-days': calendar(4),
  'five-days': calendar(5),
};

export type IconName = keyof typeof drawings;

function isIconName(name: string): name is IconName {
  return Object.hasOwn(drawings, name);
}

/** The icon's file, nothing for an unknown name. */
export function iconSvg(name: string) {
  if (!isIconName(name)) return undefined;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${drawings[name]}</svg>`;
}
