import { GOLD, INK, PAPER, RAMPS } from './palette';
import { type Art, circle, type Drawing, draw, g, n, path, rect, type Stops } from './svg';

/** Panels, plaques, buttons and bars. All are stretched by their borders; `BLEED` is the room that soft shadows take. */
export const BLEED = 8;

const METAL: Stops = [
  [0, GOLD.light],
  [0.22, GOLD.bright],
  [0.48, GOLD.middle],
  [0.62, GOLD.deep],
  [0.8, GOLD.bright],
  [1, GOLD.middle],
];

/** A line of worked gold: dark rim, metal, a thin light on top. */
function gilded(d: Drawing, shape: string, width: number, opacity = 1): string {
  const metal = d.def(
    `<linearGradient id="@" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="${n(d.w * 0.3)}" y2="${d.h}">${METAL.map(
      ([at, color]) => `<stop offset="${at}" stop-color="${color}"/>`,
    ).join('')}</linearGradient>`,
  );
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  return g(
    { opacity: opacity === 1 ? undefined : opacity },
    path(shape, { ...line, stroke: GOLD.dark, 'stroke-width': width + 2.4 }),
    path(shape, { ...line, stroke: metal, 'stroke-width': width }),
    path(shape, {
      ...line,
      stroke: '#fff8de',
      'stroke-width': width * 0.28,
      opacity: 0.75,
      transform: 'translate(-.4 -.5)',
    }),
  );
}

const box = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${n(x + r)} ${n(y)}h${n(w - 2 * r)}a${r} ${r} 0 0 1 ${r} ${r}v${n(h - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${r}h${n(2 * r - w)}a${r} ${r} 0 0 1 ${-r} ${-r}v${n(2 * r - h)}a${r} ${r} 0 0 1 ${r} ${-r}z`;

/** A rectangle with its corners scooped out. */
const scooped = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${n(x + r)} ${n(y)}h${n(w - 2 * r)}a${r} ${r} 0 0 0 ${r} ${r}v${n(h - 2 * r)}a${r} ${r} 0 0 0 ${-r} ${r}h${n(2 * r - w)}a${r} ${r} 0 0 0 ${-r} ${-r}v${n(2 * r - h)}a${r} ${r} 0 0 0 ${r} ${-r}z`;

/** Draws the same ornament into all four corners; it is given for the top left one. */
function corners(d: Drawing, inset: number, one: string): string {
  const [w, h] = [d.w, d.h];
  return [
    `translate(${inset} ${inset})`,
    `translate(${w - inset} ${inset}) scale(-1 1)`,
    `translate(${inset} ${h - inset}) scale(1 -1)`,
    `translate(${w - inset} ${h - inset}) scale(-1 -1)`,
  ]
    .map((transform) => g({ transform }, one))
    .join('');
}

/** Scrollwork that fills a corner of 40 × 40. */
const SCROLL =
  'M2 40V16C2 7 7 2 16 2H40M9 36C9 24 12 20 19 21c5 1 5 8 0 8-3 0-4-3-2-5M36 9C24 9 20 12 21 19c1 5 8 5 8 0 0-3-3-4-5-2';

export function gem(d: Drawing, x: number, y: number, r: number, tones = RAMPS.aqua): string {
  const [light, bright, middle, deep] = tones;
  const shape = `M${n(x)} ${n(y - r)}L${n(x + r)} ${n(y)}L${n(x)} ${n(y + r)}L${n(x - r)} ${n(y)}z`;
  const half = `M${n(x)} ${n(y - r)}L${n(x)} ${n(y + r)}L${n(x - r)} ${n(y)}z`;
  return [
    gilded(d, shape, r * 0.42),
    path(shape, {
      fill: d.linear([
        [0, bright],
        [0.5, middle],
        [1, deep],
      ]),
    }),
    path(half, { fill: light, opacity: 0.35 }),
    circle(x - r * 0.25, y - r * 0.3, r * 0.16, { fill: '#fff', opacity: 0.9 }),
  ].join('');
}

export type PanelLook = 'ink' | 'paper' | 'plain' | 'inset' | 'paperInset' | 'tooltip';

/** The body of windows and dialogs. */
export function panel(look: PanelLook): Art {
  const b = BLEED;
  const size = look === 'inset' || look === 'paperInset' || look === 'plain' ? 64 : 136;
  const edge = size / 2 - 4;
  return draw(
    size,
    size,
    (d) => {
      const s = size - 2 * b;
      if (look === 'inset' || look === 'paperInset') {
        const dark = look === 'inset';
        d.add(
          rect(b, b, s, s, 10, { fill: dark ? INK.night : '#b58f55', 'fill-opacity': dark ? 0.55 : 0.2 }),
          rect(b + 1, b + 1, s - 2, s - 2, 9, {
            fill: 'none',
            stroke: d.linear([
              [0, dark ? '#000' : '#7a5424', 0.7],
              [0.3, dark ? '#000' : '#7a5424', 0.25],
              [1, dark ? INK.mist : '#fff', dark ? 0.28 : 0.8],
            ]),
            'stroke-width': 2,
          }),
        );
        return;
      }
      d.add(rect(b, b + 2, s, s, 12, { fill: '#000', opacity: 0.55, filter: d.blur(3) }));
      if (look === 'plain') {
        d.add(
          rect(b, b, s, s, 10, {
            fill: d.linear([
              [0, INK.raised],
              [1, INK.base],
            ]),
            'fill-opacity': 0.94,
          }),
          rect(b + 1, b + 1, s - 2, s - 2, 9, {
            fill: 'none',
            stroke: d.linear([
              [0, '#8fa6e0'],
              [0.4, '#4a5f9c'],
              [1, '#27345f'],
            ]),
            'stroke-width': 1.6,
          }),
        );
        return;
      }
      const paper = look === 'paper';
      const body = paper
        ? d.linear([
            [0, PAPER.light],
            [0.5, PAPER.base],
            [1, '#ead5a8'],
          ])
        : d.linear([
            [0, '#2a3a6c'],
            [0.3, '#1b2750'],
            [1, '#0f1731'],
          ]);
      d.add(path(box(b, b, s, s, 14), { fill: body, 'fill-opacity': look === 'tooltip' ? 0.97 : 1 }));
      const inner = d.clip(path(box(b, b, s, s, 14)));
      d.add(
        g(
          { 'clip-path': inner },
          path(box(b, b, s, s, 14), {
            fill: 'none',
            stroke: paper ? '#a06c2a' : '#000',
            'stroke-width': 14,
            opacity: paper ? 0.45 : 0.6,
            filter: d.blur(5),
          }),
        ),
      );
      if (paper) {
        d.add(
          path(scooped(b + 9, b + 9, s - 18, s - 18, 9), {
            fill: 'none',
            stroke: PAPER.edge,
            'stroke-width': 1.2,
            opacity: 0.7,
          }),
        );
      } else {
        d.add(
          path(box(b + 8, b + 8, s - 16, s - 16, 8), {
            fill: 'none',
            stroke: GOLD.bright,
            'stroke-width': 1,
            opacity: 0.35,
          }),
        );
      }
      d.add(gilded(d, box(b + 1.5, b + 1.5, s - 3, s - 3, 13), 3.2));
      if (look !== 'tooltip') d.add(corners(d, b - 3, gilded(d, SCROLL, 2.6)), corners(d, b + 4, gem(d, 3, 3, 4.6)));
    },
    { slice: [edge, edge, edge, edge] },
  );
}

export type ButtonLook = 'gold' | 'blue' | 'green' | 'red' | 'dark';

const BUTTON: Readonly<Record<ButtonLook, readonly [string, string, string, string]>> = {
  gold: ['#ffe08a', '#f2a93a', '#c9701a', '#7d3a0a'],
  blue: ['#8fc2ff', '#3f7fd8', '#2450a4', '#12295e'],
  green: ['#a9f0a0', '#43b566', '#1f7d4b', '#0c4330'],
  red: ['#ffb09a', '#dd4b3f', '#a32230', '#560d1d'],
  dark: ['#7f90c0', '#3d4b7e', '#263159', '#131a36'],
};

/** A plaque with pointed gilded ends; stretched sideways only. */
export function button(look: ButtonLook, height: number): Art {
  const b = BLEED;
  const [w, h] = [120, height + 2 * b];
  const [light, bright, middle, deep] = BUTTON[look];
  const r = Math.round(height * 0.2);
  const side = 44;
  return draw(
    w,
    h,
    (d) => {
      const [x, y, bw, bh] = [b, b, w - 2 * b, height];
      const shape = scooped(x, y, bw, bh, r);
      d.add(path(shape, { fill: '#000', opacity: 0.6, filter: d.blur(3), transform: 'translate(0 3)' }));
      d.add(
        path(shape, {
          fill: d.linear([
            [0, bright],
            [0.5, middle],
            [0.85, deep],
            [1, middle],
          ]),
        }),
      );
      const clip = d.clip(path(shape));
      d.add(
        g(
          { 'clip-path': clip },
          rect(x, y, bw, bh * 0.62, 0, {
            fill: d.linear([
              [0, light, 0.75],
              [0.5, light, 0.22],
              [1, light, 0],
            ]),
          }),
          rect(x, y + bh * 0.66, bw, bh * 0.34, 0, {
            fill: d.linear([
              [0, bright, 0],
              [1, light, 0.4],
            ]),
          }),
          path(shape, { fill: 'none', stroke: deep, 'stroke-width': 9, opacity: 0.8, filter: d.blur(2) }),
        ),
      );
      d.add(gilded(d, scooped(x + 1.5, y + 1.5, bw - 3, bh - 3, r), 3));
      d.add(
        path(scooped(x + 6, y + 6, bw - 12, bh - 12, r), {
          fill: 'none',
          stroke: light,
          'stroke-width': 1,
          opacity: 0.5,
        }),
      );
      for (const cx of [x + 2.5, x + bw - 2.5])
        d.add(gem(d, cx, y + bh / 2, height * 0.1, RAMPS[look === 'gold' ? 'ruby' : 'gold']));
    },
    { slice: [side, h / 2 - 1, side, h / 2 - 1] },
  );
}
