import { CARD, CARD_EDGE, cardBack } from '#content/art/cards';
import { at, glint, halo, needle, scatter, sigil, turned, wave } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { Drawing, path } from '#content/art/svg';
import { type Actor, type Key, track } from './kit/rig';

/** The flips of cards and the backdrops of reveals. All are drawn in stage pixels around their middle. */

interface Layer {
  art: string;
  /** Keys of size and opacity; `width` in place of the size across. */
  size: readonly Key[];
  width?: readonly Key[];
  seen: readonly Key[];
  /** Degrees a frame. */
  spin?: number;
  solid?: boolean;
}

/** A drawing with its gradients, as a piece of a skeleton. */
function piece(paint: (d: Drawing) => string): string {
  const d = new Drawing(1, 1);
  return inner(d.add(paint(d)).toString());
}
const inner = (svg: string): string => svg.slice(svg.indexOf('>') + 1, svg.lastIndexOf('<'));

/** `playedAt` is the scale that the window gives it. */
function layered(name: string, playedAt: number, density: number, frames: number, layers: readonly Layer[]): Actor {
  const each = <T>(value: (layer: Layer) => T) => Object.fromEntries(layers.map((one, i) => [`l${i}`, value(one)]));
  return {
    name,
    scale: 1 / playedAt,
    density,
    bones: { root: { at: [0, 0] }, ...each(() => ({ parent: 'root', at: [0, 0] as const })) },
    parts: layers.map(({ art, solid }, i) => ({
      slot: `l${i}`,
      bones: [`l${i}`],
      art: { [`l${i}`]: art },
      glow: !solid,
    })),
    motions: {
      idle: {
        frames,
        pose: (_, f) =>
          each(({ size, width = size, spin = 0 }) => ({ sx: track(f, ...width), sy: track(f, ...size), r: f * spin })),
        seen: each((layer) => (_: number, f: number) => track(f, ...layer.seen)),
      },
    },
  };
}

const beams = (tones: Ramp, r: number, count: number, width: number) =>
  piece((d) => {
    const fill = d.along(`0 ${tones[0]} .9, .4 ${tones[1]} .5, 1 ${tones[2]} 0`, 0, 0, r, 0);
    return scatter(count, 2, (next, i) => turned((i * 360) / count, needle(0, r * (0.6 + 0.4 * next()), width, fill)));
  });
const stars = (tones: Ramp, r: number, count: number) =>
  scatter(count, 4, (next) => {
    const [angle, way] = [next() * 2 * Math.PI, r * (0.55 + 0.45 * next())];
    return glint(Math.cos(angle) * way, Math.sin(angle) * way, 4 + 9 * next(), tones);
  });
const ring = (tones: Ramp, r: number) => piece((d) => wave(d, tones, r, r));
const onCard = (art: string) => at(-CARD[0] / 2, -CARD[1] / 2, art);

/** The back turns edge-on in five frames; the window opens the face under the flash that follows. */
// biome-ignore format: one layer a line
const flip = (name: string, playedAt: number, tones: Ramp, force: number): Actor =>
  layered(name, playedAt, 1, 28, [
    { art: onCard(inner(cardBack().svg)), solid: true, size: [[0, 1], [5, 1.12]], width: [[0, 1], [5, 0.02, 'in']], seen: [[5, 1], [6, 0]] },
    { art: onCard(path(CARD_EDGE, { fill: tones[1] })), size: [[5, 1.12], [12, 1]], width: [[5, 0.02], [11, 1, 'out']], seen: [[4, 0], [5, 1], [17, 0]] },
    { art: beams(tones, 200, 18, 9), spin: 1.2, size: [[4, 0.2], [20, force, 'out']], seen: [[4, 0], [7, 1], [24, 0]] },
    { art: ring(tones, 130), size: [[5, 0.3], [22, 1.3 * force, 'out']], seen: [[5, 0], [7, 0.9], [20, 0]] },
    { art: stars(tones, 180, Math.round(20 * force)), spin: -0.5, size: [[5, 0.3], [28, force, 'out']], seen: [[5, 0], [8, 1], [18, 1], [28, 0]] },
  ]);

/** The light bursts when the silhouette takes its colours, 39 frames in. The last frame is made to stay. */
// biome-ignore format: one layer a line
function backdrops(set: number, tones: Ramp): Actor[] {
  const part = (no: number, ...layers: Layer[]) => layered(`${set}_${no}`, 3.5, 0.8, 240, layers);
  return [
    part(1,
      { art: piece((d) => halo(d, tones, 200)), size: [[0, 0.6], [36, 1.6], [44, 3, 'out'], [80, 2.4]], seen: [[0, 0], [20, 0.9], [80, 0.6]] }),
    part(2,
      { art: beams(tones, 380, 28, 16), spin: 0.12, size: [[34, 0.2], [48, 2, 'out']], seen: [[34, 0], [40, 1], [90, 0.5]] }),
    part(3,
      { art: ring(tones, 200), size: [[36, 0.2], [60, 4.2, 'out']], seen: [[36, 0], [39, 1], [58, 0]] },
      { art: piece((d) => halo(d, tones, 120)), size: [[32, 1], [42, 7, 'out']], seen: [[32, 0], [39, 1], [52, 0]] },
      { art: stars(tones, 380, 40), spin: -0.06, size: [[0, 2.2], [36, 0.15, 'in'], [56, 1.3, 'out'], [240, 1.5, 'even']], seen: [[0, 0], [10, 1], [70, 1], [240, 0.6]] }),
    part(4,
      { art: piece((d) => sigil(d, tones, 310, 0)), spin: 0.25, size: [[0, 1.9], [36, 0.7], [50, 1, 'over']], seen: [[0, 0], [12, 0.9], [80, 0.55]] }),
  ];
}

export default [
  flip('5004', 2, RAMPS.sapphire, 0.7),
  flip('5005', 4, RAMPS.violet, 1.1),
  flip('5006', 4, RAMPS.amber, 1.6),
  flip('5008', 4, RAMPS.ruby, 2),
  ...backdrops(10001, RAMPS.amber),
  ...backdrops(10002, RAMPS.violet),
  ...backdrops(10008, RAMPS.ruby),
];
