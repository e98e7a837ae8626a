/*
 * Builds the front and back of a card and the star decorations for them. Both sides share the size
 * in CARD and the outline CARD_EDGE. The front takes its picture from a callback that receives the
 * same Drawing; the dark band comes after that picture to dim its foot, and the row of stars is
 * added last to stay readable on the band.
 */
import { box, gem, gilded, scooped } from './frames';
import { at, halo, scatter, sigil, star } from './light';
import { GOLD, INK, RAMPS, type Ramp } from './palette';
import { type Art, type Drawing, draw, g, path, rect } from './svg';

/** The cards of a draw. */

export const CARD = [168, 256] as const;
const [W, H] = CARD;
export const CARD_EDGE = box(4, 4, W - 8, H - 8, 12);

/**
 * Cubing the random number keeps many stars small: 0.5 gives 1 + 5 * 0.125 = 1.625, while the
 * largest come near 6.
 */
export const starField = (w: number, h: number, count: number, color: string = GOLD.light, size = 5): string =>
  scatter(count, count, (next) => star(w * next(), h * next(), 1 + size * next() ** 3, color, 0.3 + 0.7 * next()));

export const cardBack = (): Art =>
  draw(W, H, (d) =>
    d.add(
      path(CARD_EDGE, { fill: d.radial(`0 #3d3f9e, .6 #1b1f5e, 1 ${INK.deep}`, 0.5, 0.5, 0.7) }),
      at(14, 14, starField(W - 28, H - 28, 40)),
      at(W / 2, H / 2, halo(d, RAMPS.sapphire, 70, 90, 0.5), sigil(d, RAMPS.gold, 58, 30), star(0, 0, 30, GOLD.light)),
      gilded(d, scooped(15, 15, W - 30, H - 30, 14), 1.5),
      gilded(d, CARD_EDGE, 5),
      gem(d, W / 2, 38, 9, RAMPS.violet),
      gem(d, W / 2, H - 38, 9, RAMPS.violet),
    ),
  );

/**
 * The row is centred on x: three stars with a gap of 20 lie at -20, 0 and 20 from it, and a count
 * of 0 gives an empty string. Corners alternate between 0.5 and 0.23 of the gap, starting with the
 * upper tip.
 */
export const starRow = (x: number, y: number, count: number, gap = 20): string =>
  Array.from({ length: count }, (_, i) => {
    const corners = Array.from({ length: 10 }, (_, k) => {
      const [angle, r] = [(k * Math.PI) / 5, gap * (k % 2 ? 0.23 : 0.5)];
      return `${(x + (i - (count - 1) / 2) * gap + Math.sin(angle) * r).toFixed(1)} ${(y - Math.cos(angle) * r).toFixed(1)}`;
    });
    return path(`M${corners.join('L')}z`, { fill: RAMPS.gold[1], stroke: RAMPS.gold[3], 'stroke-width': 1.2 });
  }).join('');

/** A face in the tones of its grade; the name goes on the dark band at its foot. */
export const cardFront = (tones: Ramp, stars: number, subject: (d: Drawing) => string): Art =>
  draw(W, H, (d) =>
    d.add(
      g(
        { 'clip-path': d.clip(path(CARD_EDGE)) },
        rect(0, 0, W, H, 0, { fill: d.linear(`0 ${tones[3]}, .55 ${tones[2]}, 1 ${tones[1]}`) }),
        at(W / 2, 104, halo(d, tones, 110, 130, 0.7), g({ opacity: 0.4 }, sigil(d, tones, 78, 0))),
        subject(d),
        rect(0, H - 96, W, 96, 0, { fill: d.linear(`0 ${tones[3]} 0, .45 ${tones[3]} .9, 1 ${INK.night}`) }),
      ),
      path(box(9, 9, W - 18, H - 18, 8), { fill: 'none', stroke: tones[1], 'stroke-width': 2 }),
      gilded(d, CARD_EDGE, 5),
      starRow(W / 2, H - 66, stars),
    ),
  );
