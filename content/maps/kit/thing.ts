import { type Art, type Drawing, dice, draw, ellipse, n, path } from '#content/art/svg';

/** Something that stands on a map. */
export interface Thing {
  art: Art;
  /** Where it touches the ground, in pixels of its picture. */
  foot: readonly [x: number, y: number];
  /** Half width and half depth of the ground that it takes; undefined for what one walks over. */
  base?: readonly [rx: number, ry: number];
  /** A building: it takes the ground behind its front for so many pixels, in place of a round spot. */
  deep?: number;
  /** Lies flat, below everything that stands. */
  flat?: boolean;
  /** It shines so far around, from so high above its foot. */
  light?: { color: string; reach: number; up: number };
}

/** Makes a thing shine in the dark. */
export const lit = (made: Thing, color: string, reach: number, up = 0): Thing => ({
  ...made,
  light: { color, reach, up },
});

export const INK = '#2a2140';

/** The line around everything that is drawn. */
export const line = (width = 3) =>
  ({ stroke: INK, 'stroke-width': width, 'stroke-linejoin': 'round', 'stroke-linecap': 'round' }) as const;

export type Dice = () => number;

/** The shadow of something that is `r` wide, thrown to the right like those of the land. */
export const shadow = (d: Drawing, x: number, y: number, r: number, dark = 0.34): string =>
  ellipse(x + r * 0.28, y + r * 0.04, r * 1.12, r * 0.36, {
    fill: d.radial(`0 #1a1240 ${dark}, .7 #1a1240 ${dark * 0.9}, 1 #1a1240 0`),
  });

/** Draws a thing that stands at the lower middle of its picture. */
export function thing(
  [w, h]: readonly [number, number],
  base: readonly [number, number] | undefined,
  paint: (d: Drawing, x: number, y: number, next: Dice) => void,
  seed = 1,
): Thing {
  const [x, y] = [w / 2, h - (base ? 12 + w * 0.14 : 8)];
  return { art: draw(w, h, (d) => paint(d, x, y, dice(seed))), foot: [x, y], ...(base && { base }) };
}

/** A round outline of so many bulges: leaves, clouds, moss, snow. */
export function bulges(next: Dice, cx: number, cy: number, rx: number, ry: number, count: number): string {
  const points = Array.from({ length: count }, (_, i) => {
    const angle = ((i + next() * 0.55) / count) * 2 * Math.PI;
    const reach = 0.9 + next() * 0.2;
    return [cx + Math.cos(angle) * rx * reach, cy + Math.sin(angle) * ry * reach] as const;
  });
  const arcs = points.map(([x, y], i) => {
    const [tx, ty] = points[(i + 1) % count]!;
    const r = Math.hypot(tx - x, ty - y) * (0.52 + next() * 0.1);
    return `A${n(r)} ${n(r)} 0 0 1 ${n(tx)} ${n(ty)}`;
  });
  return `M${n(points[0]![0])} ${n(points[0]![1])}${arcs.join('')}z`;
}

/** Leaves or snow in three tones, lit from the upper left. */
export function clump(
  d: Drawing,
  next: Dice,
  x: number,
  y: number,
  rx: number,
  ry: number,
  colors: readonly string[],
): string {
  const [deep, middle, light, shine] = colors as [string, string, string, string];
  const count = Math.max(7, Math.round(rx / 8));
  const outline = bulges(next, x, y, rx, ry, count);
  const inside = d.clip(path(outline));
  const layer = (dx: number, dy: number, part: number, fill: string) =>
    path(bulges(next, x - rx * dx, y - ry * dy, rx * part, ry * part, Math.max(6, Math.round(count * part))), { fill });
  const marks = Array.from({ length: Math.round(rx / 9) }, () => {
    const [mx, my] = [x + (next() - 0.5) * rx * 1.4, y + (next() - 0.6) * ry * 1.3];
    return `M${n(mx - 6)} ${n(my)}q3 4 6 0q3 4 6 0`;
  }).join('');
  return (
    path(outline, { fill: deep, ...line() }) +
    `<g clip-path="${inside}">${layer(0.1, 0.2, 0.86, middle)}${layer(0.2, 0.38, 0.6, light)}${layer(0.32, 0.55, 0.26, shine)}${path(marks, { fill: 'none', stroke: deep, 'stroke-width': 2, opacity: 0.6 })}</g>`
  );
}

/** A closed line through points. */
export const shape = (points: readonly (readonly [number, number])[]): string =>
  `M${points.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}z`;
