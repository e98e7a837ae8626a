/*
 * Draws the festival's own pictures and lays them over the shared sets for draw, portrait and box.
 * `bough` returns SVG text, not finished art, so each background can mix it with sparks in the
 * callback it hands to `boxGround`.
 */
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { sparks } from '#content/art/posters';
import { type Art, circle, dice, draw, g, path } from '#content/art/svg';
import { boxGround, boxSkins } from '#content/ui/kit/activities/festivalBox';
import { drawSkins } from '#content/ui/kit/activities/festivalDraw';
import { portraitSkins } from '#content/ui/kit/activities/festivalPortrait';

/** The pictures of the spring festival: blossoms and red paper under a rising sun. */

/** A bough with plum blossoms that hangs in from a corner. */
export function bough(x: number, y: number, turn: number, seed: number): string {
  // Each blossom takes three numbers from this one sequence, in the order x, y, size. One more
  // call in between would move the blossoms that follow.
  const next = dice(seed);
  const wood = { fill: 'none', stroke: '#3a1a14', 'stroke-linecap': 'round' };
  // The sine makes the row of blossoms sway roughly with the wood. Every third one, from the
  // first, is the paler pink, as `i % 3` is 0 there.
  const blossoms = Array.from({ length: 15 }, (_, i) => {
    const [bx, by] = [40 + i * 24 + next() * 16, 34 * Math.sin(i / 2.4) + next() * 46 - 20];
    const size = 7 + next() * 8;
    // Petals sit 72 degrees apart, and adding `i` turns each flower differently. Their radius of
    // 0.62 of the size makes neighbours overlap, and the yellow heart goes on top.
    const petals = Array.from({ length: 5 }, (_, p) => {
      const angle = (p / 5) * 2 * Math.PI + i;
      const at = [bx + Math.cos(angle) * size * 0.8, by + Math.sin(angle) * size * 0.8] as const;
      return circle(at[0], at[1], size * 0.62, { fill: i % 3 ? '#ffb3c4' : '#ffe6ec' });
    });
    return petals.join('') + circle(bx, by, size * 0.34, { fill: '#ffd868' });
  });
  // SVG applies the rotation first and the shift second, so the bough turns about its root. With
  // 1300, 70 and 168 degrees its far end (410, 8) lands near (897, 147), reaching in from the
  // right.
  return g(
    { transform: `translate(${x} ${y}) rotate(${turn})` },
    path('M0 0C90 34 170 -30 260 10S370 40 410 8', { ...wood, 'stroke-width': 9 }),
    path('M120 6C150 40 190 50 214 60M230 2C260 -30 290 -36 320 -40', { ...wood, 'stroke-width': 5 }),
    ...blossoms,
  );
}

/** The draw's lot, as a currency. */
const lot = draw(56, 56, (d) =>
  d.add(paintedShape(d, 'lotus-flower', { main: RAMPS.rose, trim: RAMPS.jade }, 3, 3, 50)),
);

export const skins: Record<string, Art> = {
  ...drawSkins('ruby', 'amber'),
  ...portraitSkins('ruby', 'gold', 'asian-lantern'),
  ...boxSkins('ruby', 'gold', 'swap-bag'),
  'bg1.png': boxGround({ mood: 'dawn', seed: 88, moon: [0.7, 0.26, 0.12], castle: [0.46, 0.6, 0.22] }, 0.4, (d) =>
    [bough(1300, 70, 168, 4), sparks(d, 40, '#ffd7e0')].join(''),
  ),
  'bg2.png': boxGround({ mood: 'dusk', seed: 91, moon: [0.72, 0.24, 0.16], water: 0.7 }, 0.34, (d) =>
    [bough(1310, 60, 160, 9), sparks(d, 50, '#ffd7e0')].join(''),
  ),
  'cj_4.png': lot,
};
