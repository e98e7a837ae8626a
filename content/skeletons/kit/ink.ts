import { n } from '../../art/svg';

/** A point of an outline. The third number makes a corner: 1 is sharp, 0 (or undefined) is round. */
export type Point = readonly [x: number, y: number, corner?: number];

/** Points as a text, "x y, x y corner, …", or one by one. */
export type Points = string | readonly Point[];

export const pointsOf = (points: Points): readonly Point[] =>
  typeof points === 'string'
    ? points.split(',').map((one) => one.trim().split(' ').map(Number) as unknown as Point)
    : points;

/** The same points further to the right. */
export const move = (by: number, points: string): Point[] =>
  pointsOf(points).map(([x, y, corner]) => [x + by, y, corner]);

const mixed = (from: string, to: string, share: number): string => {
  const parts = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  const [a, b] = [parts(from), parts(to)];
  return `#${a
    .map((value, i) =>
      Math.round(value + (b[i]! - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};
export const mix = mixed;

/** The colours of one material: lit, own, shaded, and the line around it. */
export interface Tone {
  readonly light: string;
  readonly base: string;
  readonly deep: string;
  readonly line: string;
}

/** Shadows lean to violet, lights to warm white, so that all materials stand in one light. */
export function tone(base: string, more: Partial<Tone> = {}): Tone {
  return {
    base,
    light: mix(base, '#fff4dc', 0.3),
    deep: mix(base, '#3b2a66', 0.42),
    line: mix(base, '#1c1030', 0.74),
    ...more,
  };
}

/** A soft line through the points. */
export function outline(source: Points, closed = true, round = 1): string {
  const points = pointsOf(source);
  const count = points.length;
  const at = (i: number): Point => points[closed ? (i + count) % count : Math.max(0, Math.min(count - 1, i))]!;
  let d = `M${n(points[0]![0])} ${n(points[0]![1])}`;
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const span = Math.hypot(to[0] - from[0], to[1] - from[1]);
    const handle = (a: Point, b: Point, corner: number | undefined): [number, number] => {
      const length = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
      const reach = (span / 3) * (1 - (corner ?? 0)) * round;
      return [((b[0] - a[0]) / length) * reach, ((b[1] - a[1]) / length) * reach];
    };
    const [ax, ay] = handle(before, to, from[2]);
    const [bx, by] = handle(from, after, to[2]);
    d += `C${n(from[0] + ax)} ${n(from[1] + ay)} ${n(to[0] - bx)} ${n(to[1] - by)} ${n(to[0])} ${n(to[1])}`;
  }
  return closed ? `${d}Z` : d;
}

/** A lock of hair, a flame or a leaf: broad at the root, pointed at the tip; `bend` pushes its middle to the side. */
export function lock(x: number, y: number, tipX: number, tipY: number, width: number, bend = 0): string {
  const length = Math.hypot(tipX - x, tipY - y) || 1;
  const [ux, uy] = [(tipX - x) / length, (tipY - y) / length];
  const at = (along: number, aside: number): Point => [
    x + ux * length * along - uy * aside,
    y + uy * length * along + ux * aside,
  ];
  return outline([
    at(-0.05, 0),
    at(0.08, -width * 0.5),
    at(0.5, -width * 0.46 + bend),
    [tipX, tipY, 1],
    at(0.5, width * 0.46 + bend),
    at(0.08, width * 0.5),
  ]);
}

export const oval = (x: number, y: number, rx: number, ry = rx, turn = 0): string => {
  const points: Point[] = [];
  const [c, s] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
  for (let i = 0; i < 8; i++) {
    const [a, b] = [Math.cos((i * Math.PI) / 4) * rx, Math.sin((i * Math.PI) / 4) * ry];
    points.push([x + a * c - b * s, y + a * s + b * c]);
  }
  return outline(points, true, 1.0);
};

export interface ShapeOptions {
  /** Width of the line around it; 0 for none. */
  width?: number;
  /** How far the shade reaches in from the side that is turned away from the light. */
  shade?: number;
  /** Width of the light along the back edge. */
  rim?: number;
  rimColor?: string;
  /** Drawn inside of the shape, cut at its edge. */
  inside?: string;
  opacity?: number;
}

/** Draws shaded shapes: the light falls from the upper right, a cool light rims what is turned to the left. */
export class Ink {
  private static ids = 0;
  private defs = '';
  private body = '';

  constructor(
    /** Scale of shades: 1 for an actor of 180 pixels. */
    private readonly size = 1,
    /** Scale of lines. */
    private readonly pen = size,
  ) {}

  raw(...svg: string[]): this {
    this.body += svg.join('');
    return this;
  }

  def(source: string): string {
    const id = `i${Ink.ids++}`;
    this.defs += source.replace('@', id);
    return `url(#${id})`;
  }

  linear(x1: number, y1: number, x2: number, y2: number, ...stops: (readonly [number, string, number?])[]): string {
    const at = `x1="${n(x1)}" y1="${n(y1)}" x2="${n(x2)}" y2="${n(y2)}"`;
    return this.def(`<linearGradient id="@" gradientUnits="userSpaceOnUse" ${at}>${stopsOf(stops)}</linearGradient>`);
  }

  radial(x: number, y: number, r: number, ...stops: (readonly [number, string, number?])[]): string {
    const at = `cx="${n(x)}" cy="${n(y)}" r="${n(r)}"`;
    return this.def(`<radialGradient id="@" gradientUnits="userSpaceOnUse" ${at}>${stopsOf(stops)}</radialGradient>`);
  }

  blur(radius: number): string {
    const box = 'x="-30%" y="-30%" width="160%" height="160%"';
    return this.def(`<filter id="@" ${box}><feGaussianBlur stdDeviation="${n(radius)}"/></filter>`);
  }

  /** One shaded shape. */
  shape(d: string, material: Tone | string, options: ShapeOptions = {}): this {
    return this.mass([d], material, options);
  }

  /** Several shapes that grow together: one line around all, each with its own shade. */
  mass(shapes: readonly string[], material: Tone | string, options: ShapeOptions = {}): this {
    const paint = typeof material === 'string' ? tone(material) : material;
    const {
      width = 1.5,
      shade = 5,
      rim = 1.1,
      rimColor = mix(paint.light, '#f2f8ff', 0.6),
      inside = '',
      opacity = 1,
    } = options;
    const [k, pen] = [this.size, this.pen];
    let svg = '';
    if (width) {
      // The line is heavier below, as a brush would leave it.
      const line = `fill="${paint.line}" stroke="${paint.line}" stroke-linejoin="round" stroke-linecap="round"`;
      for (const d of shapes) {
        svg += `<path d="${d}" ${line} stroke-width="${n(width * 1.5 * pen)}"/>`;
        svg += `<path d="${d}" ${line} stroke-width="${n(width * 1.5 * pen)}" transform="translate(${n(-0.25 * pen)} ${n(0.5 * pen)})"/>`;
      }
    }
    for (const d of shapes) svg += this.shaded(d, paint, shade * k, rim * k, rimColor);
    if (inside) svg += `<g clip-path="${this.clip(shapes.join(''))}">${inside}</g>`;
    return this.raw(opacity === 1 ? svg : `<g opacity="${opacity}">${svg}</g>`);
  }

  /** A pen line that swells in its middle. */
  stroke(points: Points, color: string, width = 1.2, opacity = 1): this {
    return this.raw(this.line(points, color, width, opacity));
  }

  line(points: Points, color: string, width = 1.2, opacity = 1): string {
    const more = `fill="none" stroke="${color}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"`;
    const d = outline(points, false);
    return `<path d="${d}" ${more} stroke-width="${n(width * this.pen)}"/>`;
  }

  fill(d: string, color: string, opacity = 1): this {
    return this.raw(this.patch(d, color, opacity));
  }

  patch(d: string, color: string, opacity = 1, more = ''): string {
    return `<path d="${d}" fill="${color}" opacity="${opacity}" ${more}/>`;
  }

  /** A soft patch of light or shade. */
  haze(x: number, y: number, rx: number, ry: number, color: string, opacity = 0.5): string {
    const paint = this.def(
      `<radialGradient id="@"><stop offset="0" stop-color="${color}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`,
    );
    return `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${paint}"/>`;
  }

  clip(d: string): string {
    return this.def(`<clipPath id="@"><path d="${d}"/></clipPath>`);
  }

  toString(): string {
    return `<defs>${this.defs}</defs>${this.body}`;
  }

  private shaded(d: string, paint: Tone, shade: number, rim: number, rimColor: string): string {
    const box = boxOf(d);
    const fill = this.linear(
      box.right,
      box.top,
      box.left + (box.right - box.left) * 0.3,
      box.bottom,
      [0, paint.light],
      [0.42, paint.base],
      [1, mix(paint.base, paint.deep, 0.55)],
    );
    let inner = `<path d="${d}" fill="${fill}"/>`;
    // What lies outside of the same shape moved towards the light is turned away from it.
    const far = 20 * this.size;
    const [left, top, right, bottom] = [box.left - far, box.top - far, box.right + far, box.bottom + far].map(n);
    const frame = `M${left} ${top}L${right} ${top}L${right} ${bottom}L${left} ${bottom}Z`;
    const outside = (dx: number, dy: number, color: string, opacity: number, more = '') =>
      `<path d="${frame}${d}" fill-rule="evenodd" transform="translate(${n(dx)} ${n(dy)})" fill="${color}" opacity="${opacity}" ${more}/>`;
    if (shade) {
      inner += outside(shade * 0.75, -shade * 0.55, paint.deep, 0.6, `filter="${this.soft(shade * 0.32, box)}"`);
      inner += outside(shade * 0.42, -shade * 0.36, paint.deep, 0.5);
    }
    if (rim) inner += outside(rim, rim * 0.35, rimColor, 0.55);
    return `<g clip-path="${this.clip(d)}">${inner}</g>`;
  }

  private soft(radius: number, { left, top, right, bottom }: ReturnType<typeof boxOf>): string {
    const edge = radius * 3;
    const size = `width="${n(right - left + edge * 2)}" height="${n(bottom - top + edge * 2)}"`;
    const box = `filterUnits="userSpaceOnUse" x="${n(left - edge)}" y="${n(top - edge)}" ${size}`;
    return this.def(`<filter id="@" ${box}><feGaussianBlur stdDeviation="${n(radius)}"/></filter>`);
  }
}

function stopsOf(stops: readonly (readonly [number, string, number?])[]): string {
  return stops
    .map(([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('');
}

function boxOf(d: string): { left: number; top: number; right: number; bottom: number } {
  const values = (d.match(/-?\d+\.?\d*/g) ?? []).map(Number);
  const xs = values.filter((_, i) => i % 2 === 0);
  const ys = values.filter((_, i) => i % 2 === 1);
  return { left: Math.min(...xs), right: Math.max(...xs), top: Math.min(...ys), bottom: Math.max(...ys) };
}
