/*
 * Draws a six- or eight-sided die as flat pictures of a solid body and wraps them as an actor,
 * with a second actor for the rolled number. The faces are vectors around the middle of the die;
 * paint turns them into view, drops those facing away, and shades and marks the rest. dice paints
 * a ring of tumbling views followed by one resting view per face, and its motions pick among them
 * by index. The order of that list is therefore part of the contract. rolled has motions named by
 * number too, so a result can name a motion in both.
 */
import { n } from '../../art/svg';
import { Ink, mix, outline, oval, tone } from './ink';
import type { Actor, Motion } from './rig';
import { track, wave } from './rig';

/**
 * x goes right, y down and z towards the viewer, so the top of the die is negative y.
 */
type Vec = readonly [x: number, y: number, z: number];

/** A face: what it counts, the way it looks, and its upper edge's way to the right. */
interface Face {
  value: number;
  /**
   * Of length one, straight out of the face. Together with right it fixes the way down as their
   * cross product, so down is not stored.
   */
  out: Vec;
  right: Vec;
  /**
   * In units of size, in order around the face; the middle of the face lies at distance 1.
   */
  corners: readonly Vec[];
}

export interface Dice {
  name: string;
  sides: 6 | 8;
  color: string;
  mark: string;
  /**
   * Colour of the glow and of the lucky pips.
   */
  light: string;
  /** From the middle to the middle of a face. */
  size: number;
}

/**
 * A negative k subtracts, and adding to the zero vector merely scales.
 */
const add = (a: Vec, b: Vec, k = 1): Vec => [a[0] + b[0] * k, a[1] + b[1] * k, a[2] + b[2] * k];
const dot = (a: Vec, b: Vec): number => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
/**
 * With these axes, out crossed with right gives down, and right crossed with down gives out.
 * Swapping the arguments would mirror the marks.
 */
const cross = (a: Vec, b: Vec): Vec => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
/**
 * Needs a vector that is not zero, or the result is NaN.
 */
const unit = (a: Vec): Vec => add([0, 0, 0], a, 1 / Math.hypot(...a));

/**
 * Entries i and 5 - i are opposite. As the value is i + 1, the front counts 1 and the back 6.
 */
const SIDES: readonly Vec[] = [
  [0, 0, 1],
  [0, -1, 0],
  [1, 0, 0],
  [-1, 0, 0],
  [0, 1, 0],
  [0, 0, -1],
];

/** The faces whose pips are red. */
const LUCKY = [1, 4];

/** Opposite faces of the cube count seven. */
function cube(): Face[] {
  return SIDES.map((out, i) => {
    // The side faces have x as their way out, so their right has to run along z. For the face at
    // [1, 0, 0] it is [0, 0, -1], which makes down [0, 1, 0].
    const right: Vec = out[0] ? [0, 0, -out[0]] : [1, 0, 0];
    const down = cross(out, right);
    const corner = (x: number, y: number) => add(add(out, right, x), down, y);
    // The corners go around the square; in another order the outline would cross itself.
    return { value: i + 1, out, right, corners: [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)] };
  });
}

/** Eight triangles, for steps that are chosen. */
function gem(): Face[] {
  // The three bits of i are the signs of x, y and z, so i and 7 - i are opposite and their values
  // add up to nine. For i = 3 the face lies at [-1, -1, 1] and counts 7. The corners at 1.73,
  // about the root of three, put the middle of the face at distance 1, as on the cube.
  return [1, 6, 4, 7, 2, 5, 3, 8].map((value, i) => {
    const [x, y, z] = [i & 1 ? -1 : 1, i & 2 ? -1 : 1, i & 4 ? -1 : 1];
    const out = unit([x, y, z]);
    const corners: Vec[] = [
      [x * 1.73, 0, 0],
      [0, y * 1.73, 0],
      [0, 0, z * 1.73],
    ];
    // Lies level, along the edge opposite the corner on the y axis, so the foot of the figure
    // points to that corner.
    return { value, out, right: unit(cross([0, y, 0], out)), corners };
  });
}

/**
 * Each digit is a cell of a three by three grid, counted row by row from the top left: '048' is
 * the diagonal from cell 0 over the middle to cell 8.
 */
const PIPS: readonly string[] = ['4', '08', '048', '0268', '02468', '023568'];

/** Figures as strokes, sixteen high. */
const DIGITS: readonly string[] = [
  'M-3-5L1-8V8',
  'M-4-4C-4-9 4-9 4-4C4 0-4 4-4 8H5',
  'M-4-6C-2-9 4-9 4-4C4-1 1 0-1 0C2 0 5 1 5 4C5 9-3 9-5 6',
  'M2 8V-8L-5 4H5',
  'M4-8H-3L-4-1C-1-3 5-2 5 3C5 9-3 9-5 6',
  'M3-8C-2-6-5-1-5 3C-5 10 5 10 5 3C5-2-3-2-5 3',
  'M-4-8H4L-1 8',
  'M0-1C-5-2-5-8 0-8C5-8 5-2 0-1C-6 0-6 8 0 8C6 8 6 0 0-1Z',
];

/**
 * Takes 1 to 8, the figures in DIGITS. It is stroked without a fill, so callers lay a wide one
 * under a narrow one to get a rim.
 */
function digit(value: number, color: string, width: number): string {
  return `<path d="${DIGITS[value - 1]}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

/** The die as it lies when these are its ways to the right, down and towards us. */
function paint(look: Dice, axes: readonly [Vec, Vec, Vec]): string {
  const ink = new Ink();
  const body = tone(look.color);
  const { size } = look;
  // The dot products give how far a vector goes right, down and towards us. This holds only while
  // the axes are of length one and at right angles.
  const turned = (v: Vec): Vec => [dot(v, axes[0]), dot(v, axes[1]), dot(v, axes[2])];
  const faces = look.sides === 6 ? cube() : gem();
  // Leaves out faces turned away or seen almost edge on. The body is convex, so the remaining
  // faces do not cover one another and need no sorting by depth.
  const seen = faces.filter(({ out }) => turned(out)[2] > 0.02);
  const shape = ({ corners }: Face): string =>
    `M${corners
      .map((corner) =>
        turned(corner)
          .slice(0, 2)
          .map((value) => n(value * size))
          .join(' '),
      )
      .join('L')}Z`;
  const edge = (d: string, color: string, width: number): string =>
    `<path d="${d}" fill="${color}" stroke="${color}" stroke-width="${n(width * size)}" stroke-linejoin="round"/>`;
  // Both rims are laid down for all faces before any face is painted, so they stay visible around
  // the outside and not between faces. Half of each stroke lies outside: dark reaches 0.21 of
  // size, light 0.13 and the face itself 0.06.
  ink.raw(...seen.map((face) => edge(shape(face), body.line, 0.42)));
  ink.raw(...seen.map((face) => edge(shape(face), mix(body.base, '#ffffff', 0.45), 0.26)));
  for (const face of seen) {
    const out = turned(face.out);
    // From -1 to 1, with the light coming from the upper right in front. A face straight towards
    // us gets about 0.57.
    const lit = dot(out, unit([0.5, -0.8, 0.65]));
    const color = lit > 0 ? mix(body.base, body.light, lit) : mix(body.base, body.deep, -lit);
    const d = shape(face);
    ink.raw(edge(d, mix(color, body.deep, 0.18 - lit * 0.18), 0.12));
    const right = turned(face.right);
    const down = turned(cross(face.out, face.right));
    const middle = out.map((value) => value * size);
    // Lays the flat marks onto the tilted face: the first two pairs are its right and down as
    // seen, the last its middle. On a tilted face these ways are shorter, which squeezes the pips
    // as it should.
    const matrix = [right[0], right[1], down[0], down[1], middle[0], middle[1]].map((value) => n(value!)).join(' ');
    const marks =
      look.sides === 6
        ? [...PIPS[face.value - 1]!]
            .map((at) => [(Number(at) % 3) - 1, Math.floor(Number(at) / 3) - 1] as const)
            .map(([x, y]) => {
              const r = size * (face.value === 1 ? 0.3 : 0.19);
              const pip = (dy: number, tint: string) => ink.patch(oval(x * size * 0.52, y * size * 0.52 + dy, r), tint);
              return pip(size * 0.05, '#ffffff') + pip(0, LUCKY.includes(face.value) ? look.light : look.mark);
            })
            .join('')
        : `<g transform="scale(${n(size / 20)})">${digit(face.value, body.line, 6)}${digit(face.value, look.mark, 3)}</g>`;
    ink.raw(`<g transform="matrix(${matrix})">${marks}</g>`);
  }
  return ink.toString();
}

/** Turns about an axis that leans, so that every face comes by. */
function tumbling(turn: number): [Vec, Vec, Vec] {
  const axis = unit([0.75, 0.5, 0.3]);
  const [c, s] = [Math.cos(turn), Math.sin(turn)];
  // Turns v about the axis by Rodrigues' formula. The axis must have length one.
  const rotate = (v: Vec): Vec => add(add(add([0, 0, 0], v, c), cross(axis, v), s), axis, dot(axis, v) * (1 - c));
  return [rotate([1, 0, 0]), rotate([0, 1, 0]), rotate([0, 0, 1])];
}

/** The face towards us, a little of those beside it. */
function showing(face: Face, tilt: number): [Vec, Vec, Vec] {
  const [right, out] = [face.right, face.out];
  const down = cross(out, right);
  // Leans the view off the face to its right and upwards. With tilt 1 the neighbours there come
  // out at about 0.30 and 0.37 towards us, well over the limit in paint.
  const z = unit(add(add(out, right, 0.34 * tilt), down, -0.42 * tilt));
  // Takes out of right what points along z, so that the three axes stay at right angles for paint.
  const x = unit(add(right, z, -dot(right, z)));
  return [x, cross(z, x), z];
}

/**
 * Both the number of tumbling pictures and the index of the first resting one.
 */
const TUMBLES = 12;

/** Rolls until it is told what it shows. */
export function dice(look: Dice): Actor {
  // Sorted so that index i is the face counting i + 1; the gem's faces are built in the order of
  // their corners' signs instead.
  const faces = (look.sides === 6 ? cube() : gem()).sort((a, b) => a.value - b.value);
  const drawings = [
    ...Array.from({ length: TUMBLES }, (_, i) => paint(look, tumbling((i / TUMBLES) * Math.PI * 2))),
    ...faces.map((face) => paint(look, showing(face, look.sides === 6 ? 1 : 0.4))),
  ];
  const { size } = look;
  const glow = new Ink();
  glow.raw(glow.haze(0, 0, size * 2.6, size * 2.6, look.light, 0.9));
  // Each picture stays for two frames, so 24 frames make one full turn, and the next would be the
  // first picture again.
  const idle: Motion = {
    frames: TUMBLES * 2,
    loop: true,
    fade: 0,
    pose: (t) => ({ die: { x: wave(t) * size * 0.12, y: -Math.abs(wave(t)) * size * 0.5, r: wave(t, 0.1) * 8 } }),
    shows: { die: (_, f) => Math.floor(f / 2) % TUMBLES },
  };
  // Frames 0, 1 and 2 show pictures 0, 3 and 6, and from frame 3 on the result stands: for a 5, i
  // is 4 and the picture is 16. The remaining tracks let it drop at 5, bounce and lie still after
  // 13, with the glow coming up from 12.
  const stops = faces.map((_, i): [string, Motion] => [
    String(i + 1),
    {
      frames: 24,
      fade: 0,
      pose: (_, f) => ({
        die: {
          y: track(f, [0, -size * 0.7], [5, 0, 'in'], [9, -size * 0.34, 'out'], [13, 0, 'in'], [24, 0]),
          r: track(f, [0, -50], [5, 14, 'in'], [13, -4], [18, 0]),
          sx: track(f, [4, 1], [6, 1.16, 'out'], [9, 0.96], [13, 1.06], [17, 1]),
          sy: track(f, [4, 1], [6, 0.8, 'out'], [9, 1.05], [13, 0.94], [17, 1]),
        },
        glow: { sx: track(f, [12, 0.4], [24, 1, 'out']), sy: track(f, [12, 0.4], [24, 1, 'out']) },
      }),
      shows: { die: (_, f) => (f < 3 ? f * 3 : TUMBLES + i), glow: (_, f) => (f >= 12 ? 0 : -1) },
      seen: { glow: (_, f) => track(f, [12, 0], [16, 0.9], [24, 0.45]) },
    },
  ]);
  return {
    name: look.name,
    density: size > 30 ? 1.5 : 2,
    bones: { root: { at: [0, 0] }, glow: { parent: 'root', at: [0, 0] }, die: { parent: 'root', at: [0, 0] } },
    parts: [
      { slot: 'glow', bones: ['glow'], art: { glow: glow.toString() }, hidden: true, glow: true },
      { slot: 'die', bones: ['die'], art: Object.fromEntries(drawings.map((art, i) => [`die${i}`, art])) },
    ],
    motions: { idle, ...Object.fromEntries(stops) },
  };
}

/** The number that has been rolled, in a wreath of light over the die. */
export function rolled(name: string, light: string): Actor {
  const wreath = new Ink();
  wreath.raw(wreath.haze(0, -110, 92, 92, light, 0.9));
  for (let i = 0; i < 12; i++) {
    const [x, y] = [Math.cos((i * Math.PI) / 6), Math.sin((i * Math.PI) / 6)];
    // Long and short rays take turns, twelve of them 30 degrees apart. The point (-y, x) is the
    // direction across the ray and gives its foot a width of 10.
    const tip = i % 2 ? 62 : 84;
    wreath.fill(
      outline([
        [x * 40 - y * 5, -110 + y * 40 + x * 5],
        [x * tip, -110 + y * tip, 1],
        [x * 40 + y * 5, -110 + y * 40 - x * 5],
      ]),
      '#ffffff',
      0.5,
    );
  }
  const numbers = DIGITS.map((_, i) => {
    // Widest first, so that each layer leaves a rim of the one below: 1.4 dark and 1 pale on
    // either side.
    const layers = [
      ['#3a1a10', 8.4],
      ['#fff2c0', 5.6],
      ['#f0a030', 3.6],
    ] as const;
    const figure = layers.map(([color, width]) => digit(i + 1, color, width)).join('');
    return `<g transform="translate(0 -110) scale(4.4)">${figure}</g>`;
  });
  // Shared by number and wreath so that they swell together, past full size at frame 7 and back to
  // 1 at 12.
  const grow = (f: number) => track(f, [0, 0.2], [7, 1.25, 'out'], [12, 1], [30, 1]);
  return {
    name,
    density: 2,
    bones: {
      root: { at: [0, 0] },
      wreath: { parent: 'root', at: [0, -110] },
      number: { parent: 'root', at: [0, -110] },
    },
    parts: [
      { slot: 'wreath', bones: ['wreath'], art: { wreath: wreath.toString() }, glow: true },
      { slot: 'number', bones: ['number'], art: Object.fromEntries(numbers.map((art, i) => [`number${i + 1}`, art])) },
    ],
    motions: Object.fromEntries(
      numbers.map((_, i) => [
        String(i + 1),
        {
          frames: 30,
          fade: 0,
          pose: (_t: number, f: number) => ({
            wreath: { r: f * 2, sx: grow(f), sy: grow(f) },
            number: { sx: grow(f), sy: grow(f) },
          }),
          shows: { number: () => i },
          seen: { wreath: (_t: number, f: number) => track(f, [0, 0], [6, 1], [30, 0.6]) },
        },
      ]),
    ),
  };
}
