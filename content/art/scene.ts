/*
 * Paints whole landscapes into a drawing, back to front, so that each layer covers the ones before
 * it. A mood supplies the colours and a seed starts the random numbers that place stars, peaks,
 * trees and lights. The landscape painter draws on one such sequence from start to end, so the
 * order of its calls is part of the picture: one more draw early on moves what follows. The town
 * painter first paints a landscape and then sets rows of houses on it, with a sequence of its own.
 */
import { houses, type Light, rough, stronghold } from './buildings';
import { blend, channels, MOODS, type Mood, type MoodColors } from './moods';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from './svg';

/** Painted landscapes in layers: sky, clouds, ridges, a citadel, mist, water and lights. */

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
  // Two more summits than asked for, centred about half a gap outside either edge, keep the chain
  // from ending inside the picture. The power of 1.4 pulls random values towards 0, which favours
  // high peaks.
  const summits = Array.from({ length: peaks + 2 }, (_, i) => ({
    x: (i - 0.5 + (next() - 0.5) * 0.7) * gap,
    y: top + next() ** 1.4 * rise * 0.75,
    left: 0.5 + next() * 0.6,
    right: 0.5 + next() * 0.6,
  }));
  // Steep at the summit, flatter towards the foot, with shoulders on the way.
  const drop = (far: number, reach: number): number => {
    // 1 where the slope has reached its full width, which is a drop of about one `rise`. `far`
    // must not be negative, since a fractional power of it would be NaN.
    const part = far / (gap * reach);
    return rise * (part ** 0.78 + 0.045 * Math.sin(part * 13 + reach * 40));
  };
  // y grows downwards, so the smallest value is the highest slope and wins. The last entry is a
  // floor that stops valleys at 1.1 of the rise.
  const heightAt = (x: number): number =>
    Math.min(
      ...summits.map((one) => one.y + drop(Math.abs(x - one.x), x < one.x ? one.left : one.right)),
      top + rise * 1.1,
    );
  const step = Math.max(5, gap / 34);
  const points: string[] = [];
  for (let x = -step; x <= width + step; x += step) {
    // Weight of the valley that is cut for the citadel: 1 in its middle, about 0.37 at `half` from
    // it and almost 0 at twice that distance. It pulls the outline down to 1.15 of the rise.
    const low = gapAt ? Math.exp(-(((x - gapAt[0]) / gapAt[1]) ** 4)) : 0;
    const y = heightAt(x);
    points.push(`${n(x)} ${n(y + (top + rise * 1.15 - y) * low + (next() - 0.5) * step * 1.3)}`);
  }
  // From each summit a jagged line wanders down with a slight drift to the right, and the area to
  // its right is closed as shadow. It can overshoot the outline, so the caller clips it. Each step
  // adds at least 0.06 of the rise, which ends the loop as long as the rise is positive.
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

/** Clouds: noise above a threshold, drawn out sideways. */
function clouds(d: Drawing, seed: number, color: string, amount: number, opacity: number): string {
  const [r, green, b] = channels(color).map((value) => n(value / 255));
  // The low horizontal frequency stretches the noise sideways. The last matrix row makes opacity
  // 2.6 * noise - 1.75 + amount: with an amount of 0.62, noise below about 0.43 stays clear, and a
  // larger amount gives more cloud.
  const filter = d.filter(
    `<feTurbulence type="fractalNoise" baseFrequency=".0035 .011" numOctaves="5" seed="${seed}"/>` +
      `<feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${green} 0 0 0 0 ${b} 2.6 0 0 0 ${n(-1.75 + amount)}"/>`,
  );
  const fade = d.mask(rect(0, 0, d.w, d.h, 0, { fill: d.linear('0 #fff, .45 #fff, .75 #000') }));
  return g({ mask: fade, opacity }, rect(0, 0, d.w, d.h, 0, { filter }));
}

/** Pointed trees along a line that sinks towards the middle of the picture. */
function firs(d: Drawing, next: () => number, y: number, size: number, sink: number, color: string): string {
  let all = '';
  let ground = `M${-size} ${d.h}`;
  for (let x = -size; x < d.w + size; x += size * (0.16 + next() * 0.26)) {
    // 1 in the middle of the picture and 0 at its edges. Towards the middle the feet sink by up to
    // `sink` and the trees shrink by up to 35%, which leaves the view open.
    const middle = 1 - (Math.abs(x / d.w - 0.5) * 2) ** 1.6;
    const foot = y + middle * sink;
    const h = size * (0.55 + next() * 0.8) * (1 - middle * 0.35);
    const w = h * 0.34;
    // The ground reaches slightly above the feet, so that no gap shows under the trees.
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
    // The right side runs from top to foot, and the left is reversed to run back up, so that the
    // outline closes without crossing itself.
    all += sides[0]!.join('') + sides[1]!.reverse().join('');
    all += 'z';
  }
  return path(all, { fill: color }) + path(`${ground}V${d.h}z`, { fill: color });
}

/** A town that climbs to its citadel, seen from a terrace. */
export function paintTown(d: Drawing, mood: Mood = 'dusk', seed = 5): void {
  // The vignette is off here because the town adds its own at the end, over the houses as well.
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
    // 0 for the farthest row and 1 for the nearest. In a picture 720 high, y goes from 432 to
    // about 641 and the size from about 40 to 126, while haze and mist fade to nothing.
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
  /**
   * Read by `scene` alone; paintScene takes the size of the drawing that it is given.
   */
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
  // Optional parts use up numbers too: a moon takes 21 for its spots, so adding or removing one
  // also reshapes the mountains of the same seed.
  const next = dice(seed);
  const [w, h] = [d.w, d.h];
  d.add(rect(0, 0, w, h, 0, { fill: d.linear(tones.sky) }));
  for (let i = 0; i < tones.stars; i++) {
    // The powers crowd stars towards the top and keep most of them small. A radius above 1.7 needs
    // a random value over about 0.93, so roughly 7 in 100 get a cross.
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
    // The radius is a share of the height, not the width: 0.06 of 720 is about 43 pixels.
    const [x, y, r] = [moon[0] * w, moon[1] * h, moon[2] * h];
    d.add(
      circle(x, y, r * 6, { fill: d.radial(`0 ${tones.light} .55, .25 ${tones.light} .2, 1 ${tones.light} 0`) }),
      circle(x, y, r, {
        fill: d.radial(`0 #fff, .6 ${tones.light}, 1 ${blend(tones.light, tones.cloud, 0.5)}`, 0.4, 0.38, 0.7),
      }),
    );
    for (let i = 0; i < 7; i++) {
      // Distance plus size stays below 0.9 of the radius, so the spots keep inside the disc.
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
  // Without a lake this is the lower edge of the picture. With one, the ridges end 2 pixels below
  // its surface, so that the water covers their cut edge.
  const floor = (water ?? 1) * h;
  const mist = (y: number, thick: number, opacity: number): string =>
    ellipse(w * (0.3 + next() * 0.4), y, w * 0.8, thick, {
      fill: d.radial(`0 ${tones.mist} ${opacity}, 1 ${tones.mist} 0`),
    });
  const layers = 4;
  for (let i = 0; i < layers; i++) {
    // From the farthest ridge at 0 to the nearest at 1, ridges begin lower, rise less and carry
    // more peaks (4, 6, 8, 10).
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
    // Goes in just before the nearest ridge, which hides its foot, while the valley cut into that
    // ridge keeps it in view.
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
      // 0 at the far shore and 1 at the lower edge. Glints spread from 0.1 to 0.6 of the width and
      // grow with it, which makes a path of light under the moon.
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
    // The second row is larger and darker and must come after the first and its mist to stand in
    // front.
    d.add(firs(d, next, h * 0.9, h * 0.27, h * 0.13, blend(tones.near, '#000000', 0.4)));
  }
  for (let i = 0; i < 46; i++) {
    const [x, y, r] = [next() * w, h * (0.45 + next() * 0.55), 0.8 + next() ** 3 * 3];
    d.add(
      circle(x, y, r * 4, { fill: d.radial(`0 ${tones.lamp} .5, 1 ${tones.lamp} 0`) }),
      circle(x, y, r * 0.7, { fill: '#fff', opacity: 0.8 }),
    );
  }
  // Last, so that it darkens the finished layers; 0 skips it.
  if (vignette) {
    d.add(rect(0, 0, w, h, 0, { fill: d.radial(`0 #000 0, .6 #000 0, 1 #02030a ${vignette}`, 0.5, 0.48, 0.78) }));
  }
}

export function scene(options: SceneOptions = {}): Art {
  const [w, h] = options.size ?? [1280, 720];
  return draw(w, h, (d) => paintScene(d, options));
}
