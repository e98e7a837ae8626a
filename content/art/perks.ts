import { gem, gilded, scooped } from './frames';
import { paintedShape } from './itemIcon';
import { RAMPS, type Ramp } from './palette';
import { inlay, rays, sparks } from './posters';
import { paintScene, type SceneOptions } from './scene';
import { characterFigures } from './series';
import { type Art, circle, type Drawing, draw, g, n, path, rect } from './svg';

/** Pictures of the offers and rewards: presenters, plaques, cards and the wheel. */

const FIGURE_HEIGHT = 700;
const figures = characterFigures('{}', 500, FIGURE_HEIGHT);

export const figureOf = (character: number): Art => figures[character]!;

/** A character in rays of light; (x, y) is the top of the head. */
export const presenter = (
  d: Drawing,
  character: number,
  tones: Ramp,
  x: number,
  y: number,
  height: number,
  halo = height * 0.42,
): string =>
  rays(d, x, y + height * 0.3, halo, tones) +
  inlay(figureOf(character), x - (250 * height) / FIGURE_HEIGHT, y, height / FIGURE_HEIGHT);

export const thing = (d: Drawing, shape: string, main: Ramp, x: number, y: number, size: number): string =>
  paintedShape(d, shape, { main, trim: RAMPS.gold }, x - size / 2, y - size / 2, size);

/** A landscape at dusk of its own, dark enough for texts and cards. */
export const backdrop = (land: SceneOptions, dim = 0.4): Art =>
  draw(1280, 720, (d) => {
    paintScene(d, { vignette: 0.5, ...land });
    d.add(rect(0, 0, 1280, 720, 0, { fill: '#070b18', opacity: dim }), sparks(d, 36));
  });

/** A gilded card in the colours of a material, with whatever is painted on it. */
export const card = (w: number, h: number, tones: Ramp, paint: (d: Drawing) => string = () => '', angle = 90): Art =>
  draw(w, h, (d) => {
    const edge = scooped(3, 3, w - 6, h - 6, Math.min(12, h / 8));
    const ground = rect(0, 0, w, h, 0, { fill: d.linear(`0 ${tones[3]}, .6 #141a36, 1 #0c1024`, angle) });
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ground, paint(d)), gilded(d, edge, 3));
  });

/** A plaque with a bright end at its left, `end` wide, for a number or an emblem. */
export const plaque = (w: number, h: number, end: number, tones: Ramp): Art =>
  card(w, h, RAMPS.ink, (d) =>
    path(`M0 0H${end}L${end + 22} ${h / 2}L${end} ${h}H0Z`, {
      fill: d.linear(`0 ${tones[3]}, 1 ${tones[2]}`, 0),
      stroke: RAMPS.gold[2],
      'stroke-width': 2,
    }),
  );

/** A wheel of ten fields; the first is at the top. */
export const wheel = (size: number): Art =>
  draw(size, size, (d) => {
    const [c, r] = [size / 2, size / 2 - 22];
    const at = (turn: number, radius: number) =>
      [c + radius * Math.sin(turn * 2 * Math.PI), c - radius * Math.cos(turn * 2 * Math.PI)] as const;
    const point = (turn: number) => at(turn, r).map(n).join(' ');
    const ring = (radius: number) => `M${c} ${c - radius}a${radius} ${radius} 0 1 0 .01 0Z`;
    const fields = Array.from({ length: 10 }, (_, i) => {
      const [light, , middle, deep] = i % 2 ? RAMPS.violet : RAMPS.amber;
      return path(`M${c} ${c}L${point((i - 0.5) / 10)}A${r} ${r} 0 0 1 ${point((i + 0.5) / 10)}Z`, {
        fill: d.glow(`0 ${light}, .45 ${middle}, 1 ${deep}`, c, c, r),
        stroke: RAMPS.gold[1],
        'stroke-width': 3,
      });
    });
    const gems = Array.from({ length: 20 }, (_, i) => gem(d, ...at(i / 20, r + 8), 7, i % 2 ? RAMPS.ruby : RAMPS.aqua));
    d.add(
      circle(c, c, r + 18, { fill: '#4a1410' }),
      ...fields,
      gilded(d, ring(r), 5),
      gilded(d, ring(r + 17), 5),
      ...gems,
    );
  });

/** Points up from the middle of the picture. */
export const pointer = (size: number): Art =>
  draw(size, size, (d) => {
    const c = size / 2;
    const blade = `M${c} 5L${c + 28} ${c - 56}H${c - 28}Z`;
    d.add(path(blade, { fill: d.linear('0 #ff8a6a, 1 #8a0f16') }), gilded(d, blade, 5));
  });
