const round = (value: number) => Math.round(value * 1000) / 1000;

export function circle(x: number, y: number, radius: number) {
  return `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`;
}

export function roundedBox(x: number, y: number, width: number, height: number, radius: number) {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx} ${dy}`;
  const [across, down] = [width - 2 * radius, height - 2 * radius];
  return (
    `M${x + radius} ${y}h${across}${corner(radius, radius)}v${down}${corner(-radius, radius)}` +
    `h${-across}${corner(-radius, -radius)}v${-down}${corner(radius, -radius)}z`
  );
}

/**
 * The area that a line with round ends covers, so that the line can be cut out of a solid shape.
 * The points ("x,y x,y …") walk once round the line, clockwise, and end before the first one:
 * a bar is "a b", a tick "a b c b", a plus "centre top centre right centre bottom centre left".
 */
export function outline(width: number, points: string) {
  const radius = width / 2;
  const walk = points.split(' ').map(point => {
    const [x, y] = point.split(',').map(Number);
    return { x, y };
  });
  const direction = (from: number, to: number) => {
    const [a, b] = [walk[from % walk.length], walk[to % walk.length]];
    const length = Math.hypot(b.x - a.x, b.y - a.y);
    return { x: (b.x - a.x) / length, y: (b.y - a.y) / length };
  };

  const path = walk.map(({ x, y }, i) => {
    const before = direction(i + walk.length - 1, i);
    const after = direction(i, i + 1);
    const at = (dx: number, dy: number) => `${round(x + radius * dx)} ${round(y + radius * dy)}`;
    const turn = before.x * after.y - before.y * after.x;
    const straightness = before.x * after.x + before.y * after.y;

    const isOutside = turn > 0.001 || straightness < -0.999;
    if (isOutside) return `${at(before.y, -before.x)}A${radius} ${radius} 0 0 1 ${at(after.y, -after.x)}`;
    return at((before.y + after.y) / (1 + straightness), -(before.x + after.x) / (1 + straightness));
  });
  return `M${path.join('L')}z`;
}
