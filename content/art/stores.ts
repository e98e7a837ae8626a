import { box, gem, gilded, scooped } from './frames';
import { paintedShape } from './itemIcon';
import { GOLD, RAMPS, type Ramp } from './palette';
import { rays, sparks } from './posters';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, path, rect } from './svg';

/** Pictures of the shops: interiors, cards, heaps of goods, stamps and speech bubbles. */

const WARES = 'round-potion spell-book crystal-ball tied-scroll shiny-purse square-bottle cut-diamond'.split(' ');
const WARE_TONES = [RAMPS.ruby, RAMPS.sapphire, RAMPS.jade, RAMPS.violet, RAMPS.amber];

function shelf(d: Drawing, y: number, next: () => number): string {
  const pick = <T>(all: readonly T[]): T => all[Math.floor(next() * all.length)]!;
  const wares = Array.from({ length: 13 }, (_, i) => {
    const size = 52 + next() * 26;
    return paintedShape(d, pick(WARES), { main: pick(WARE_TONES), trim: RAMPS.gold }, 20 + i * 98, y - size, size);
  });
  return wares.join('') + rect(0, y, d.w, 16, 0, { fill: d.linear('0 #b07a42, .3 #6d4020, 1 #2a1408') });
}

/** A room with shelves of wares, out of focus, lit by lamps in the given colours. */
export const shopRoom = (light: Ramp, seed: number): Art =>
  draw(1280, 720, (d) => {
    const next = dice(seed);
    const planks = Array.from({ length: 16 }, (_, i) => rect(i * 80, 0, 3, 720, 0, { fill: '#000', opacity: 0.3 }));
    const posts = [190, 640, 1090].map((x) =>
      rect(x, 0, 34, 720, 0, { fill: d.linear('0 #24120a, .4 #6d4020, 1 #24120a', 0) }),
    );
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.linear('0 #2b1a1c, .6 #4a2c1e, 1 #1c1010') }),
      g({ filter: d.blur(2.5) }, ...planks, ...[230, 400, 570].map((y) => shelf(d, y, next)), ...posts),
      rect(0, 0, 1280, 720, 0, { fill: light[3], opacity: 0.42 }),
      ...[380, 900].map((x) => circle(x, 150, 460, { fill: d.radial(`0 ${light[1]} .42, 1 ${light[2]} 0`) })),
      sparks(d, 30, light[0]),
      rect(0, 0, 1280, 720, 0, { fill: d.radial('.4 #05060f .1, 1 #05060f .8', 0.5, 0.45, 0.75) }),
    );
  });

/** A store offer: a niche in the colours of its quality over a paper price tag that begins at `tagY`. */
export const offerCard = (w: number, h: number, tagY: number, tones: Ramp, nameHeight = 48): Art =>
  draw(w, h, (d) => {
    const edge = scooped(4, 4, w - 8, h - 8, 12);
    const inside = [
      rect(0, 0, w, h, 0, { fill: d.linear(`0 ${tones[3]}, .55 #141a36, 1 #0c1024`) }),
      g({ opacity: 0.5 }, rays(d, w / 2, tagY * 0.5, w * 0.62, tones)),
      rect(0, 0, w, nameHeight, 0, { fill: '#070b18', opacity: 0.7 }),
      rect(0, nameHeight - 1, w, 2, 0, { fill: tones[1], opacity: 0.7 }),
      rect(0, tagY, w, h - tagY, 0, { fill: d.linear('0 #fdf5e2, 1 #dcc391') }),
      rect(0, tagY, w, 3, 0, { fill: GOLD.middle }),
    ];
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ...inside), gilded(d, edge, 4));
  });

/** The gilded frame of a pack card, dark where its name stands and from `textY` down. */
export const packFrame = (w: number, h: number, textY: number): Art =>
  draw(w, h, (d) => {
    const edge = scooped(4, 4, w - 8, h - 8, 14);
    const dark = d.along('0 #0a0d20 0, 1 #0a0d20 .94', 0, textY - 50, 0, textY + 10);
    const top = d.linear('0 #0a0d20 .9, .7 #0a0d20 .6, 1 #0a0d20 0');
    const shades = [rect(0, 0, w, 70, 0, { fill: top }), rect(0, textY - 50, w, h, 0, { fill: dark })];
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ...shades), gilded(d, edge, 5), gem(d, w / 2, h - 8, 7));
  });

/** Things on a pool of light; each is a shape, its material, and its middle and size in hundredths of the picture. */
export type Piece = readonly [shape: string, tones: Ramp, x: number, y: number, size: number];

export const heap = (size: number, glow: Ramp, pieces: readonly Piece[]): Art =>
  draw(size, size, (d) => {
    const unit = size / 100;
    const paint = ([shape, main, x, y, span]: Piece) =>
      paintedShape(d, shape, { main, trim: RAMPS.gold }, (x - span / 2) * unit, (y - span / 2) * unit, span * unit);
    d.add(
      rays(d, size / 2, size / 2, size / 2, glow),
      ellipse(size / 2, size * 0.86, size * 0.42, size * 0.08, { fill: d.radial('0 #000 .6, 1 #000 0') }),
      ...pieces.map(paint),
    );
  });

/** A pennant with an emblem, for the corner of a card. */
export const pennant = (shape: string, tones: Ramp): Art =>
  draw(48, 68, (d) => {
    const cloth = 'M4 2H44V64L24 52L4 64Z';
    d.add(
      path(cloth, { fill: d.linear(`0 ${tones[1]}, .4 ${tones[2]}, 1 ${tones[3]}`) }),
      gilded(d, cloth, 3),
      paintedShape(d, shape, { main: RAMPS.gold }, 9, 11, 30),
    );
  });

/** The band that marks an offer as sold out; its caption is a text over it. */
export const soldOutBand = (): Art =>
  draw(190, 60, (d) => {
    const band = 'M4 6H186L172 30L186 54H4L18 30Z';
    d.add(path(band, { fill: d.linear('0 #d8483a, 1 #6d0f16') }), gilded(d, band, 3));
  });

export const speechBubble = (): Art =>
  draw(300, 116, (d) => {
    const outline = box(6, 22, 288, 88, 18);
    d.add(
      path(outline, { fill: d.linear('0 #fdf5e2, 1 #ecd9ad') }),
      gilded(d, outline, 4),
      path('M132 26L150 4L168 26', { fill: '#fdf5e2', stroke: GOLD.middle, 'stroke-width': 3 }),
    );
  });
