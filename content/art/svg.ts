/** A picture as vector source. Sizes are in design pixels. */
export interface Art {
  readonly size: readonly [width: number, height: number];
  readonly svg: string;
  /** Left, top, right and bottom borders that keep their size when the picture is stretched. */
  readonly slice?: readonly [number, number, number, number];
  readonly tile?: boolean;
}

/** Colours of a gradient: `0 #fff .5, 1 #000` is half-clear white turning black. */
export type Stops = string;

/** Rounded to what the eye can tell, so that equal drawings give equal sources. */
export const n = (value: number): string => String(Math.round(value * 100) / 100);

/** A box, or the shape that a filter is given to with a tenth of its size around it. */
type Part = readonly [x: number, y: number, width: number, height: number] | 'shape';

/** One SVG document under construction: hands out the ids of gradients and filters. */
export class Drawing {
  private defs = '';
  private body = '';
  private ids = 0;

  constructor(
    readonly w: number,
    readonly h: number,
  ) {}

  add(...parts: string[]): this {
    this.body += parts.join('');
    return this;
  }

  /** Adds a definition and answers the reference to it; `@` in it becomes its id. */
  def(source: string): string {
    const id = `d${this.ids++}`;
    this.defs += source.replace('@', id);
    return `url(#${id})`;
  }

  /** A gradient along an angle in degrees: 90 runs from top to bottom. */
  linear(stops: Stops, angle = 90): string {
    const a = (angle * Math.PI) / 180;
    const [x, y] = [Math.cos(a) / 2, Math.sin(a) / 2];
    const box = `x1="${n(0.5 - x)}" y1="${n(0.5 - y)}" x2="${n(0.5 + x)}" y2="${n(0.5 + y)}"`;
    return this.def(`<linearGradient id="@" ${box}>${stopList(stops)}</linearGradient>`);
  }

  /** A gradient from a point of the shape's box, 0..1. */
  radial(stops: Stops, cx = 0.5, cy = 0.5, r = 0.5): string {
    return this.def(
      `<radialGradient id="@" cx="${n(cx)}" cy="${n(cy)}" r="${n(r)}">${stopList(stops)}</radialGradient>`,
    );
  }

  /** Like `radial`, in pixels of the picture. */
  glow(stops: Stops, cx: number, cy: number, r: number): string {
    const at = `cx="${n(cx)}" cy="${n(cy)}" r="${n(r)}"`;
    return this.def(`<radialGradient id="@" gradientUnits="userSpaceOnUse" ${at}>${stopList(stops)}</radialGradient>`);
  }

  /** A gradient between two points of the picture, also for lines that have no area. */
  along(stops: Stops, x1: number, y1: number, x2: number, y2: number): string {
    const ends = `x1="${n(x1)}" y1="${n(y1)}" x2="${n(x2)}" y2="${n(y2)}"`;
    return this.def(
      `<linearGradient id="@" gradientUnits="userSpaceOnUse" ${ends}>${stopList(stops)}</linearGradient>`,
    );
  }

  blur(deviation: number, part?: Part): string {
    return this.filter(`<feGaussianBlur stdDeviation="${n(deviation)}"/>`, part);
  }

  /** A filter over that part of the picture; the smaller, the faster it is painted. */
  filter(source: string, part: Part = [0, 0, this.w, this.h]): string {
    const [x, y, width, height] = part === 'shape' ? [] : part.map(n);
    const box = x ? ` filterUnits="userSpaceOnUse" x="${x}" y="${y}" width="${width}" height="${height}"` : '';
    return this.def(`<filter id="@"${box} color-interpolation-filters="sRGB">${source}</filter>`);
  }

  shadow(dx: number, dy: number, deviation: number, color = '#000', opacity = 0.5): string {
    return this.filter(
      `<feDropShadow dx="${n(dx)}" dy="${n(dy)}" stdDeviation="${n(deviation)}" flood-color="${color}" flood-opacity="${opacity}"/>`,
    );
  }

  clip(shape: string): string {
    return this.def(`<clipPath id="@">${shape}</clipPath>`);
  }

  mask(shapes: string): string {
    return this.def(
      `<mask id="@" maskUnits="userSpaceOnUse" x="0" y="0" width="${this.w}" height="${this.h}">${shapes}</mask>`,
    );
  }

  toString(): string {
    const box = `width="${this.w}" height="${this.h}" viewBox="0 0 ${this.w} ${this.h}"`;
    return `<svg xmlns="http://www.w3.org/2000/svg" ${box}><defs>${this.defs}</defs>${this.body}</svg>`;
  }
}

function stopList(stops: Stops): string {
  return stops
    .split(',')
    .map((stop) => {
      const [offset, color, opacity] = stop.trim().split(' ');
      const see = opacity === undefined ? '' : ` stop-opacity="${opacity}"`;
      return `<stop offset="${offset}" stop-color="${color}"${see}/>`;
    })
    .join('');
}

/** Draws a picture of that size. */
export function draw(w: number, h: number, paint: (d: Drawing) => void, extra: Pick<Art, 'slice' | 'tile'> = {}): Art {
  const drawing = new Drawing(w, h);
  paint(drawing);
  return { size: [w, h], svg: drawing.toString(), ...extra };
}

type Attributes = Readonly<Record<string, string | number | undefined>>;

const attributes = (all: Attributes): string =>
  Object.entries(all)
    .map(([key, value]) => (value === undefined ? '' : ` ${key}="${typeof value === 'number' ? n(value) : value}"`))
    .join('');

export const rect = (x: number, y: number, width: number, height: number, radius = 0, more: Attributes = {}): string =>
  `<rect${attributes({ x, y, width, height, rx: radius || undefined, ...more })}/>`;
export const circle = (cx: number, cy: number, r: number, more: Attributes = {}): string =>
  `<circle${attributes({ cx, cy, r, ...more })}/>`;
export const ellipse = (cx: number, cy: number, rx: number, ry: number, more: Attributes = {}): string =>
  `<ellipse${attributes({ cx, cy, rx, ry, ...more })}/>`;
export const path = (d: string, more: Attributes = {}): string => `<path${attributes({ d, ...more })}/>`;
export const g = (more: Attributes, ...inner: string[]): string => `<g${attributes(more)}>${inner.join('')}</g>`;

/** Chance that always falls the same way, so that a picture is the same in every build. */
export function dice(seed: number): () => number {
  let state = (seed * 2654435761) >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state >>>= 0;
    state ^= state >>> 17;
    state ^= state << 5;
    state >>>= 0;
    return state / 4294967296;
  };
}
