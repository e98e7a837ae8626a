import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from './svg';

/** Painted landscapes in layers: sky, clouds, ridges, a citadel, mist, water and lights. */

interface MoodColors {
  sky: string;
  /** Colour of moon or sun and of the light it throws. */
  light: string;
  cloud: string;
  /** Far and near ridges; those between lie between. */
  far: string;
  near: string;
  mist: string;
  /** Windows and lamps. */
  lamp: string;
  stars: number;
}

const MOODS = {
  night: {
    sky: '0 #0a1130, .35 #1a2a63, .62 #3f4f96, .8 #7f7cb8, 1 #c69ab0',
    light: '#fff2cf',
    cloud: '#a9b6ee',
    far: '#5f6cab',
    near: '#0b1230',
    mist: '#a8b4e6',
    lamp: '#ffce6b',
    stars: 170,
  },
  dusk: {
    sky: '0 #1d1747, .3 #51306f, .55 #a84a72, .75 #f08a5c, 1 #ffd28a',
    light: '#fff0b8',
    cloud: '#ffb59a',
    far: '#a05a82',
    near: '#1d1030',
    mist: '#ffb88c',
    lamp: '#ffd77a',
    stars: 60,
  },
  dawn: {
    sky: '0 #3b6fb5, .35 #79aee0, .6 #c7dcef, .8 #ffe3bd, 1 #fff0d6',
    light: '#fffbe6',
    cloud: '#ffffff',
    far: '#9dbbd9',
    near: '#2b4a5c',
    mist: '#ffffff',
    lamp: '#ffe6a0',
    stars: 0,
  },
  forest: {
    sky: '0 #06222c, .4 #0f4a4e, .7 #3f8a6c, 1 #b7d88a',
    light: '#f3ffc9',
    cloud: '#9fe0c0',
    far: '#4d9379',
    near: '#051a1b',
    mist: '#a9e6bd',
    lamp: '#d8ff8a',
    stars: 30,
  },
  ember: {
    sky: '0 #160710, .35 #471020, .65 #a32c1c, .85 #f0762a, 1 #ffc65c',
    light: '#ffd98a',
    cloud: '#5b1c1c',
    far: '#7c2a26',
    near: '#12060b',
    mist: '#ff8a3c',
    lamp: '#ffb13c',
    stars: 20,
  },
  frost: {
    sky: '0 #0b1f48, .4 #285a9a, .7 #86bfe2, 1 #eefaff',
    light: '#ffffff',
    cloud: '#dff3ff',
    far: '#9cc6e4',
    near: '#17365c',
    mist: '#ffffff',
    lamp: '#bff2ff',
    stars: 70,
  },
  abyss: {
    sky: '0 #05030f, .4 #1a0b3a, .7 #451a78, 1 #9a3fb0',
    light: '#f0b8ff',
    cloud: '#6a37a8',
    far: '#4a2484',
    near: '#05020d',
    mist: '#a35ad8',
    lamp: '#e69bff',
    stars: 130,
  },
  sands: {
    sky: '0 #2f4f8a, .35 #7d8fb0, .6 #e6b98a, .85 #ffd99a, 1 #ffefc4',
    light: '#fffbe0',
    cloud: '#ffe9c9',
    far: '#d9a06e',
    near: '#5a2f22',
    mist: '#ffdca0',
    lamp: '#ffe08a',
    stars: 0,
  },
} as const satisfies Readonly<Record<string, MoodColors>>;

export type Mood = keyof typeof MOODS;

const channels = (color: string): number[] => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
/** A colour between two. */
export function blend(a: string, b: string, part: number): string {
  const [from, to] = [channels(a), channels(b)];
  return `#${from
    .map((value, i) =>
      Math.round(value + (to[i]! - value) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

/** A chain of peaks: its outline, and the sides that lie in shadow. */
function ridge(
  next: () => number,
  width: number,
  top: number,
  rise: number,
  bottom: number,
  peaks: number,
  gapAt?: readonly [x: number, half: number],
) {
  const gap = width / peaks;
  const summits = Array.from({ length: peaks + 2 }, (_, i) => ({
    x: (i - 0.5 + (next() - 0.5) * 0.7) * gap,
    y: top + next() ** 1.4 * rise * 0.75,
    left: 0.5 + next() * 0.6,
    right: 0.5 + next() * 0.6,
  }));
  // Steep at the summit, flatter towards the foot, with shoulders on the way.
  const drop = (far: number, reach: number): number => {
    const part = far / (gap * reach);
    return rise * (part ** 0.78 + 0.045 * Math.sin(part * 13 + reach * 40));
  };
  const heightAt = (x: number): number =>
    Math.min(
      ...summits.map((one) => one.y + drop(Math.abs(x - one.x), x < one.x ? one.left : one.right)),
      top + rise * 1.1,
    );
  const step = Math.max(5, gap / 34);
  const points: string[] = [];
  for (let x = -step; x <= width + step; x += step) {
    const low = gapAt ? Math.exp(-(((x - gapAt[0]) / gapAt[1]) ** 4)) : 0;
    const y = heightAt(x);
    points.push(`${n(x)} ${n(y + (top + rise * 1.15 - y) * low + (next() - 0.5) * step * 1.3)}`);
  }
  const shaded = summits.map((one) => {
    let [x, y] = [one.x, one.y];
    let line = `M${n(x)} ${n(y)}`;
    while (y < bottom) {
      x += (next() - 0.42) * gap * 0.13;
      y += rise * (0.06 + next() * 0.1);
      line += `L${n(x)} ${n(y)}`;
    }
    return `${line}H${n(one.x + gap * 1.6)}L${n(one.x + gap * 0.9)} ${n(one.y + drop(gap * 0.9, one.right))}z`;
  });
  return {
    outline: `M${-step} ${n(bottom)}L${points.join('L')}L${n(width + step)} ${n(bottom)}z`,
    shaded: shaded.join(''),
  };
}

/** Relief of fine noise under light from the upper left. */
function rough(d: Drawing, seed: number, strength: number, grain = 0.02): string {
  return d.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="${grain} ${grain * 0.7}" numOctaves="4" seed="${seed}" result="t"/>` +
      `<feDiffuseLighting in="t" surfaceScale="${strength}" diffuseConstant="1.12" lighting-color="#fff" result="l"><feDistantLight azimuth="235" elevation="60"/></feDiffuseLighting>` +
      '<feComposite in="SourceGraphic" in2="l" operator="arithmetic" k1="1"/>',
  );
}

/** Clouds: noise above a threshold, drawn out sideways. */
function clouds(d: Drawing, seed: number, color: string, amount: number, opacity: number): string {
  const [r, green, b] = channels(color).map((value) => n(value / 255));
  const filter = d.filter(
    `<feTurbulence type="fractalNoise" baseFrequency=".0035 .011" numOctaves="5" seed="${seed}"/>` +
      `<feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${green} 0 0 0 0 ${b} 2.6 0 0 0 ${n(-1.75 + amount)}"/>`,
  );
  const fade = d.mask(rect(0, 0, d.w, d.h, 0, { fill: d.linear('0 #fff, .45 #fff, .75 #000') }));
  return g({ mask: fade, opacity }, rect(0, 0, d.w, d.h, 0, { filter }));
}

interface Light {
  stone: string;
  lit: string;
  lamp: string;
}

/** A tower that stands on (x, y), with a pointed or crenellated top. */
function tower(
  d: Drawing,
  next: () => number,
  x: number,
  y: number,
  w: number,
  h: number,
  light: Light,
  pointed: boolean,
): string {
  const side = d.linear(`0 ${light.lit}, .35 ${blend(light.lit, light.stone, 0.55)}, 1 ${light.stone}`, 0);
  const roof = d.linear(
    `0 ${blend(light.lit, '#5a6fc0', 0.45)}, .5 ${blend(light.stone, '#2b3a86', 0.4)}, 1 ${blend(light.stone, '#0a0a20', 0.4)}`,
    0,
  );
  const [left, top, over] = [x - w / 2, y - h, w * 0.14];
  const parts = [
    rect(left, top, w, h, 0, { fill: side }),
    rect(left - over, top - w * 0.12, w + 2 * over, w * 0.16, 0, { fill: side }),
  ];
  if (pointed) {
    const peak = top - w * (1.5 + next() * 0.9);
    parts.push(
      path(
        `M${n(left - over * 1.4)} ${n(top - w * 0.1)}Q${n(x - w * 0.16)} ${n(top - w * 0.7)} ${n(x)} ${n(peak)}Q${n(x + w * 0.16)} ${n(top - w * 0.7)} ${n(left + w + over * 1.4)} ${n(top - w * 0.1)}z`,
        { fill: roof },
      ),
      path(`M${n(x)} ${n(peak - w * 0.4)}V${n(peak + 2)}`, {
        stroke: light.lit,
        'stroke-width': n(Math.max(0.8, w * 0.04)),
      }),
    );
    if (w > 16)
      parts.push(
        path(`M${n(x)} ${n(peak - w * 0.4)}l${n(w * 0.5)} ${n(w * 0.1)}l${n(-w * 0.5)} ${n(w * 0.1)}z`, {
          fill: '#d8534a',
        }),
      );
  } else {
    for (let i = 0; i < 4; i++)
      parts.push(rect(left - over + (i * (w + 2 * over)) / 3.65, top - w * 0.3, w * 0.2, w * 0.2, 0, { fill: side }));
  }
  const rows = Math.floor(h / (w * 0.9));
  for (let row = 0; row < rows; row++) {
    if (next() < 0.35) continue;
    const [wx, wy, size] = [x + (next() - 0.5) * w * 0.4, top + w * (0.4 + row * 0.85), Math.max(1.2, w * 0.11)];
    parts.push(
      ellipse(wx, wy, size * 3.2, size * 3.6, { fill: d.radial(`0 ${light.lamp} .5, 1 ${light.lamp} 0`) }),
      path(
        `M${n(wx - size / 2)} ${n(wy + size)}V${n(wy - size * 0.5)}Q${n(wx)} ${n(wy - size * 1.4)} ${n(wx + size / 2)} ${n(wy - size * 0.5)}V${n(wy + size)}z`,
        { fill: blend(light.lamp, '#ffffff', 0.35) },
      ),
    );
  }
  return parts.join('');
}

/** A citadel on a rock; (x, y) is the middle of its foot. */
export function citadel(d: Drawing, seed: number, x: number, y: number, size: number, light: Light): string {
  const next = dice(seed);
  const parts: string[] = [];
  // Behind to front: high slim towers, the keep, the walls with their turrets.
  const plan = [
    [-0.3, 0.92, 0.07],
    [0.27, 0.8, 0.075],
    [-0.1, 1.22, 0.095],
    [0.1, 1.05, 0.085],
    [0, 1.42, 0.12],
    [-0.42, 0.58, 0.085],
    [0.41, 0.55, 0.09],
    [-0.2, 0.72, 0.11],
    [0.2, 0.68, 0.11],
  ] as const;
  for (const [dx, h, w] of plan) {
    const [aside, tall] = [dx + (next() - 0.5) * 0.07, h * (0.8 + next() * 0.36)];
    parts.push(tower(d, next, x + aside * size, y, w * size, tall * size * 0.62, light, next() < 0.85));
  }
  const wall = d.linear(`0 ${blend(light.lit, light.stone, 0.5)}, 1 ${light.stone}`);
  parts.push(rect(x - size * 0.5, y - size * 0.2, size, size * 0.24, 0, { fill: wall }));
  for (let i = 0; i < 26; i++)
    parts.push(
      rect(x - size * 0.5 + (i * size) / 26, y - size * 0.222, size / 46, size * 0.026, 0, {
        fill: blend(light.lit, light.stone, 0.45),
      }),
    );
  for (const dx of [-0.52, -0.26, 0.26, 0.52])
    parts.push(tower(d, next, x + dx * size, y + size * 0.04, size * 0.085, size * 0.32, light, Math.abs(dx) > 0.3));
  const gate = size * 0.07;
  parts.push(
    ellipse(x, y - gate * 0.5, gate * 2.4, gate * 2.2, { fill: d.radial(`0 ${light.lamp} .6, 1 ${light.lamp} 0`) }),
    path(
      `M${n(x - gate)} ${n(y + size * 0.04)}V${n(y - gate)}A${n(gate)} ${n(gate)} 0 0 1 ${n(x + gate)} ${n(y - gate)}V${n(y + size * 0.04)}z`,
      { fill: d.linear(`0 ${blend(light.lamp, '#7a3a10', 0.35)}, 1 ${light.lamp}`) },
    ),
  );
  return parts.join('');
}

/** Pointed trees along a line that sinks towards the middle of the picture. */
function firs(d: Drawing, next: () => number, y: number, size: number, sink: number, color: string): string {
  let all = '';
  let ground = `M${-size} ${d.h}`;
  for (let x = -size; x < d.w + size; x += size * (0.16 + next() * 0.26)) {
    const middle = 1 - (Math.abs(x / d.w - 0.5) * 2) ** 1.6;
    const foot = y + middle * sink;
    const h = size * (0.55 + next() * 0.8) * (1 - middle * 0.35);
    const w = h * 0.34;
    ground += `L${n(x)} ${n(foot - size * 0.06)}`;
    all += `M${n(x)} ${n(foot - h)}`;
    const sides: string[][] = [[], []];
    for (let i = 1; i <= 4; i++) {
      for (const [side, way] of [1, -1].entries()) {
        const tip = w * (0.12 * i + next() * 0.05);
        const low = foot - h + (h * i) / 4;
        sides[side]!.push(`L${n(x + way * tip)} ${n(low)}`, `L${n(x + way * tip * 0.42)} ${n(low - h * 0.035)}`);
      }
    }
    all += sides[0]!.join('') + sides[1]!.reverse().join('');
    all += 'z';
  }
  return path(all, { fill: color }) + path(`${ground}V${d.h}z`, { fill: color });
}

/** The citadel with its crag and the light around it. */
function stronghold(d: Drawing, seed: number, x: number, y: number, size: number, tones: MoodColors): string {
  const light = {
    stone: blend(tones.near, tones.far, 0.42),
    lit: blend(blend(tones.far, '#ffffff', 0.25), tones.light, 0.55),
    lamp: tones.lamp,
  };
  const next = dice(seed + 1);
  let crag = `M${n(x - size * 1.05)} ${n(y + size * 0.7)}`;
  for (let i = 0; i <= 30; i++) {
    const across = i / 15 - 1;
    const fall = Math.max(0, Math.abs(across) - 0.52) ** 1.25 * size * 0.95;
    crag += `L${n(x + across * size)} ${n(y + fall + (next() - 0.3) * size * 0.035)}`;
  }
  crag += `L${n(x + size * 1.05)} ${n(y + size * 0.7)}z`;
  const stone = d.along(
    `0 ${blend(light.stone, light.lit, 0.4)}, .4 ${light.stone}, 1 ${tones.near}`,
    0,
    y,
    0,
    y + size * 0.6,
  );
  return (
    ellipse(x, y - size * 0.35, size * 1.1, size * 0.9, {
      fill: d.radial(`0 ${tones.light} .42, 1 ${tones.light} 0`),
    }) +
    g({ filter: rough(d, seed, 1.7, 0.11) }, citadel(d, seed, x, y, size, light)) +
    g({ filter: rough(d, seed + 2, 9, 0.018) }, path(crag, { fill: stone })) +
    ellipse(x, y + size * 0.03, size * 0.75, size * 0.1, { fill: d.radial(`0 ${tones.mist} .5, 1 ${tones.mist} 0`) })
  );
}

/** A row of houses with gables and lit windows along the line `y`. */
function houses(
  d: Drawing,
  next: () => number,
  y: number,
  size: number,
  light: Light,
  haze: string,
  far: number,
): string {
  const shade = (color: string) => blend(color, haze, far);
  const roofs = ['#7c3b4a', '#4a4f8c', '#8a5a3a', '#3f6a72', '#6a4480'].map((color) =>
    d.linear(`0 ${shade(blend(color, light.lit, 0.35))}, 1 ${shade(blend(color, light.stone, 0.55))}`),
  );
  const walls = ['#d9c6a8', '#c9a98a', '#b9b4c4', '#d2b7a4'].map((color) =>
    d.linear(`0 ${shade(blend(color, light.stone, 0.12))}, 1 ${shade(blend(color, light.stone, 0.86))}`, 0),
  );
  const beam = shade(blend(light.stone, '#2a1410', 0.5));
  const parts: string[] = [];
  for (let x = -size * next(); x < d.w + size; x += size * (0.62 + next() * 0.4)) {
    const [w, h] = [size * (0.7 + next() * 0.35), size * (0.55 + next() * 0.65)];
    const [foot, roof] = [y + (next() - 0.5) * size * 0.2, size * (0.4 + next() * 0.4)];
    const top = foot - h;
    const middle = x + w / 2;
    const wall = walls[Math.floor(next() * walls.length)]!;
    const tiles = roofs[Math.floor(next() * roofs.length)]!;
    if (next() < 0.5) parts.push(rect(x + w * 0.68, top - roof * 0.85, w * 0.12, roof * 0.7, 0, { fill: beam }));
    parts.push(
      rect(x, top, w, h + size * 1.5, 0, { fill: wall }),
      path(
        `M${n(x - w * 0.1)} ${n(top + size * 0.04)}Q${n(middle - w * 0.14)} ${n(top - roof * 0.55)} ${n(middle)} ${n(top - roof)}Q${n(middle + w * 0.14)} ${n(top - roof * 0.55)} ${n(x + w * 1.1)} ${n(top + size * 0.04)}z`,
        { fill: tiles, stroke: beam, 'stroke-width': size * 0.012 },
      ),
      path(
        `M${n(x)} ${n(top + h * 0.46)}h${n(w)}M${n(x + w * 0.04)} ${n(top)}v${n(h)}M${n(x + w * 0.96)} ${n(top)}v${n(h)}`,
        { stroke: beam, 'stroke-width': size * 0.03, fill: 'none' },
      ),
    );
    for (let row = 0; row < 2; row++) {
      for (let i = 0; i < 3; i++) {
        const [wx, wy, ww] = [x + w * (0.2 + i * 0.25), top + h * (0.14 + row * 0.48), w * 0.13];
        const lit = next() < 0.62;
        if (lit)
          parts.push(
            ellipse(wx + ww / 2, wy + ww * 0.8, ww * 2, ww * 2.2, {
              fill: d.radial(`0 ${light.lamp} .5, 1 ${light.lamp} 0`),
            }),
          );
        parts.push(
          rect(wx, wy, ww, ww * 1.5, ww * 0.3, {
            fill: lit ? blend(light.lamp, '#ffffff', 0.25) : beam,
            stroke: beam,
            'stroke-width': size * 0.012,
          }),
        );
      }
    }
  }
  return parts.join('');
}

/** A town that climbs to its citadel, seen from a terrace. */
export function paintTown(d: Drawing, mood: Mood = 'dusk', seed = 5): void {
  paintScene(d, { mood, seed, moon: [0.2, 0.2, 0.055], castle: [0.6, 0.5, 0.26], trees: false, vignette: 0 });
  const tones = MOODS[mood];
  const next = dice(seed + 40);
  const light: Light = {
    stone: blend(tones.near, tones.far, 0.3),
    lit: blend('#ffffff', tones.light, 0.6),
    lamp: tones.lamp,
  };
  const rows = 5;
  for (let i = 0; i < rows; i++) {
    const part = i / (rows - 1);
    const y = d.h * (0.6 + part * 0.29);
    const size = d.h * (0.055 + part ** 1.3 * 0.12);
    const haze = blend(tones.far, tones.mist, 0.3);
    d.add(
      rect(0, y, d.w, d.h - y, 0, { fill: blend(blend(tones.near, tones.far, 0.35), haze, 0.5 * (1 - part)) }),
      g(
        { filter: rough(d, seed + i, 1.1 + part, 0.14 - part * 0.06) },
        houses(d, next, y + size * 0.25, size, light, haze, 0.55 * (1 - part)),
      ),
      rect(0, y - size, d.w, size * 2.4, 0, {
        fill: d.linear(`0 ${tones.mist} 0, 1 ${tones.mist} ${0.26 * (1 - part)}`),
      }),
    );
  }
  d.add(
    rect(0, d.h * 0.7, d.w, d.h * 0.3, 0, {
      fill: d.linear(`0 ${tones.near} 0, .6 ${tones.near} .6, 1 ${tones.near} .95`),
    }),
  );
  for (let i = 0; i < 60; i++) {
    const [x, y, r] = [next() * d.w, d.h * (0.35 + next() * 0.6), 0.8 + next() ** 3 * 2.6];
    d.add(
      circle(x, y, r * 4, { fill: d.radial(`0 ${tones.lamp} .5, 1 ${tones.lamp} 0`) }),
      circle(x, y, r * 0.7, { fill: '#fff', opacity: 0.8 }),
    );
  }
  d.add(rect(0, 0, d.w, d.h, 0, { fill: d.radial('0 #000 0, .62 #000 0, 1 #02030a .5', 0.5, 0.48, 0.78) }));
}

export interface SceneOptions {
  mood?: Mood;
  seed?: number;
  size?: readonly [number, number];
  /** Place of moon or sun, 0..1 of the picture; none without it. */
  moon?: readonly [x: number, y: number, r: number] | undefined;
  /** Middle of the citadel's foot and its width, 0..1 of the picture; none without it. */
  castle?: readonly [x: number, y: number, size: number] | undefined;
  /** Height where a lake begins, 0..1; none without it. */
  water?: number | undefined;
  trees?: boolean;
  /** Darkens the picture towards its edges, 0..1. */
  vignette?: number;
}

/** Paints a landscape into a drawing. */
export function paintScene(d: Drawing, options: SceneOptions = {}): void {
  const { mood = 'night', seed = 1, moon, castle, water, trees = true, vignette = 0.5 } = options;
  const tones: MoodColors = MOODS[mood];
  const next = dice(seed);
  const [w, h] = [d.w, d.h];
  d.add(rect(0, 0, w, h, 0, { fill: d.linear(tones.sky) }));
  for (let i = 0; i < tones.stars; i++) {
    const [x, y, r] = [next() * w, next() ** 1.5 * h * 0.55, 0.5 + next() ** 4 * 1.6];
    d.add(circle(x, y, r, { fill: '#fff', opacity: 0.25 + next() * 0.7 }));
    if (r > 1.7)
      d.add(
        path(`M${n(x - 6)} ${n(y)}H${n(x + 6)}M${n(x)} ${n(y - 6)}V${n(y + 6)}`, {
          stroke: '#fff',
          'stroke-width': 0.5,
          opacity: 0.6,
        }),
      );
  }
  if (moon) {
    const [x, y, r] = [moon[0] * w, moon[1] * h, moon[2] * h];
    d.add(
      circle(x, y, r * 6, { fill: d.radial(`0 ${tones.light} .55, .25 ${tones.light} .2, 1 ${tones.light} 0`) }),
      circle(x, y, r, {
        fill: d.radial(`0 #fff, .6 ${tones.light}, 1 ${blend(tones.light, tones.cloud, 0.5)}`, 0.4, 0.38, 0.7),
      }),
    );
    for (let i = 0; i < 7; i++) {
      const [a, far, size] = [next() * 6.3, next() * r * 0.7, r * (0.06 + next() * 0.14)];
      d.add(
        circle(x + far * Math.cos(a), y + far * Math.sin(a), size, {
          fill: blend(tones.light, tones.cloud, 0.6),
          opacity: 0.35,
        }),
      );
    }
  }
  d.add(
    clouds(d, seed + 3, tones.cloud, 0.62, 0.55),
    clouds(d, seed + 9, blend(tones.cloud, tones.light, 0.5), 0.4, 0.6),
  );
  const floor = (water ?? 1) * h;
  const mist = (y: number, thick: number, opacity: number): string =>
    ellipse(w * (0.3 + next() * 0.4), y, w * 0.8, thick, {
      fill: d.radial(`0 ${tones.mist} ${opacity}, 1 ${tones.mist} 0`),
    });
  const layers = 4;
  for (let i = 0; i < layers; i++) {
    const part = i / (layers - 1);
    const color = blend(tones.far, tones.near, part * 0.8);
    const top = h * (0.27 + part * 0.31);
    const rise = h * (0.3 - part * 0.14);
    const { outline, shaded } = ridge(
      next,
      w,
      top,
      rise,
      Math.min(h, floor + 2),
      4 + i * 2,
      castle && i === layers - 1 ? [castle[0] * w, castle[2] * w * 0.95] : undefined,
    );
    const fill = d.along(
      `0 ${blend(color, tones.light, 0.5 * (1 - part * 0.7))}, .45 ${color}, 1 ${blend(color, tones.mist, 0.55 * (1 - part * 0.6))}`,
      0,
      top,
      0,
      top + rise * 1.5,
    );
    const dark = d.along(
      `0 ${blend(color, '#000010', 0.42)} .75, 1 ${blend(color, '#000010', 0.3)} 0`,
      0,
      top,
      0,
      top + rise * 1.3,
    );
    if (castle && i === layers - 1) d.add(stronghold(d, seed + 5, castle[0] * w, castle[1] * h, castle[2] * w, tones));
    d.add(
      g(
        { filter: rough(d, seed + i, 9 - i * 1.5, 0.011 + i * 0.006) },
        path(outline, { fill }),
        g({ 'clip-path': d.clip(path(outline)) }, path(shaded, { fill: dark })),
      ),
      mist(top + rise * 1.2, h * 0.09, 0.55 - part * 0.25),
    );
  }
  if (water) {
    d.add(
      rect(0, floor, w, h - floor, 0, {
        fill: d.linear(
          `0 ${blend(tones.mist, tones.far, 0.4)}, .4 ${blend(tones.far, tones.near, 0.5)}, 1 ${tones.near}`,
        ),
      }),
    );
    const shine = moon ? moon[0] * w : w / 2;
    for (let i = 0; i < 130; i++) {
      const y = floor + next() ** 1.4 * (h - floor);
      const deep = (y - floor) / (h - floor);
      const x = shine + (next() - 0.5) * w * (0.1 + deep * 0.5);
      d.add(
        ellipse(x, y, 6 + deep * 44 * next(), 0.5 + deep * 1.5, { fill: tones.light, opacity: 0.1 + next() * 0.4 }),
      );
    }
    d.add(mist(floor, h * 0.05, 0.6));
  }
  if (trees) {
    d.add(
      firs(d, next, h * 0.86, h * 0.13, h * 0.08, blend(tones.far, tones.near, 0.82)),
      mist(h * 0.95, h * 0.08, 0.3),
    );
    d.add(firs(d, next, h * 0.9, h * 0.27, h * 0.13, blend(tones.near, '#000000', 0.4)));
  }
  for (let i = 0; i < 46; i++) {
    const [x, y, r] = [next() * w, h * (0.45 + next() * 0.55), 0.8 + next() ** 3 * 3];
    d.add(
      circle(x, y, r * 4, { fill: d.radial(`0 ${tones.lamp} .5, 1 ${tones.lamp} 0`) }),
      circle(x, y, r * 0.7, { fill: '#fff', opacity: 0.8 }),
    );
  }
  if (vignette) {
    d.add(rect(0, 0, w, h, 0, { fill: d.radial(`0 #000 0, .6 #000 0, 1 #02030a ${vignette}`, 0.5, 0.48, 0.78) }));
  }
}

export function scene(options: SceneOptions = {}): Art {
  const [w, h] = options.size ?? [1280, 720];
  return draw(w, h, (d) => paintScene(d, options));
}
