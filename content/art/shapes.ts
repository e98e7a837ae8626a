/*
 * Cuts icon outlines from game-icons into separate solid pieces, each with its holes. A name goes
 * through `outline` for its path data, `contours` splits that into lines with sample points, and
 * `split` uses `areaOf` and `holds` on those points to tell pieces from holes. Results stay in
 * `known` by name, so callers share the same arrays and a change made by one is seen by the next.
 */
import { icons } from '@iconify-json/game-icons';

/** Outline of a silhouette from the icon set game-icons, in a box of 512 × 512. */
export function outline(name: string): string {
  const found = icons.icons[name]?.body.match(/ d="([^"]*)"/)?.[1];
  if (!found) throw new Error(`The icon set has no "${name}"`);
  return found;
}

/** A part of a silhouette that hangs together, with its holes. */
export interface Island {
  d: string;
  area: number;
}

/**
 * Numbers that one repetition takes: `l1 2 3 4` holds two lines of two numbers.
 */
const ARGUMENTS: Readonly<Record<string, number>> = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7, z: 0 };

interface Contour {
  d: string;
  points: [number, number][];
}

/** Closed lines of a path, each standing for itself, with the corner points they run through. */
function contours(source: string): Contour[] {
  const found: Contour[] = [];
  let [x, y, startX, startY] = [0, 0, 0, 0];
  let now: Contour | undefined;
  for (const [, letter, text] of source.matchAll(/([a-zA-Z])([^a-zA-Z]*)/g)) {
    const kind = letter!.toLowerCase();
    const relative = letter === kind;
    const count = ARGUMENTS[kind]!;
    const values = numbers(text!, kind);
    if (kind === 'z') {
      if (now) now.d += 'z';
      // The pen returns to the start of the contour; a drawing command without a new `m` then
      // opens another contour from there.
      [x, y] = [startX, startY];
      now = undefined;
      continue;
    }
    for (let i = 0; i < values.length; i += count) {
      const part = values.slice(i, i + count);
      const [fromX, fromY] = [x, y];
      if (kind === 'h') x = part[0]! + (relative ? x : 0);
      else if (kind === 'v') y = part[0]! + (relative ? y : 0);
      else {
        x = part[count - 2]! + (relative ? fromX : 0);
        y = part[count - 1]! + (relative ? fromY : 0);
      }
      if (kind === 'm' && i === 0) {
        [startX, startY] = [x, y];
        now = { d: `M${x} ${y}`, points: [[x, y]] };
        found.push(now);
        continue;
      }
      if (!now) {
        now = { d: `M${fromX} ${fromY}`, points: [[fromX, fromY]] };
        found.push(now);
      }
      // Further pairs after a move are lines, so `m1 2 3 4` goes on with `l3 4`; a repeated `m`
      // would tear the contour apart.
      now.d += (kind === 'm' ? (relative ? 'l' : 'L') : letter) + part.join(' ');
      if (kind === 'c') {
        const [ox, oy] = relative ? [fromX, fromY] : [0, 0];
        // The point halfway along a cubic curve: 0, 0, 8, 8 gives (0 + 0 + 24 + 8) / 8 = 4.
        // Without it a bulge would not count in the area.
        const at = (a: number, b: number, c: number, d: number) => (a + 3 * b + 3 * c + d) / 8;
        now.points.push([at(fromX, part[0]! + ox, part[2]! + ox, x), at(fromY, part[1]! + oy, part[3]! + oy, y)]);
      }
      now.points.push([x, y]);
    }
  }
  return found;
}

/** Numbers of a path command; the flags of arcs may stand without a gap. */
function numbers(text: string, kind: string): number[] {
  if (kind !== 'a') return (text.match(/-?(\d+\.?\d*|\.\d+)(e-?\d+)?/g) ?? []).map(Number);
  const values: number[] = [];
  let rest = text;
  while ((rest = rest.replace(/^[\s,]+/, ''))) {
    // Places 3 and 4 are flags of one digit: `5 5 0 015 5` reads as 5, 5, 0, 0, 1, 5, 5.
    const place = values.length % 7;
    const token = rest.match(place === 3 || place === 4 ? /^[01]/ : /^-?(\d+\.?\d*|\.\d+)(e-?\d+)?/)![0];
    values.push(Number(token));
    rest = rest.slice(token.length);
  }
  return values;
}

function areaOf(points: readonly [number, number][]): number {
  let sum = 0;
  for (const [i, [x, y]] of points.entries()) {
    const [nx, ny] = points[(i + 1) % points.length]!;
    sum += x * ny - nx * y;
  }
  return Math.abs(sum / 2);
}

function holds(points: readonly [number, number][], [x, y]: [number, number]): boolean {
  let inside = false;
  for (const [i, [ax, ay]] of points.entries()) {
    const [bx, by] = points[(i + 1) % points.length]!;
    // A horizontal edge fails the first test, which keeps the division from meeting zero.
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside;
  }
  return inside;
}

const known = new Map<string, Island[]>();

/** The parts of a silhouette, the largest first. */
export function islands(name: string): Island[] {
  let found = known.get(name);
  if (!found) known.set(name, (found = split(name)));
  return found;
}

function split(name: string): Island[] {
  const all = contours(outline(name)).map((one) => ({ ...one, area: areaOf(one.points) }));
  const parts = new Map<(typeof all)[number], Island>();
  all.sort((a, b) => b.area - a.area);
  for (const one of all) {
    // The sort puts the closest surrounding contour last here and stores a piece before its holes
    // look for it. An odd count is a hole; a dot within a hole has two around it and becomes its
    // own piece.
    const around = all.filter((other) => other.area > one.area && holds(other.points, one.points[0]!));
    const home = around.length % 2 ? parts.get(around.at(-1)!) : undefined;
    if (home) home.d += one.d;
    else parts.set(one, { d: one.d, area: one.area });
  }
  return [...parts.values()];
}
