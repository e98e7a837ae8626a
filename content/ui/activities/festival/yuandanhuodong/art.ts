/*
 * Paints the snowy night behind the box and joins it to the shared draw, portrait and box
 * pictures.
 */
import { sparks } from '#content/art/posters';
import { type Art, circle, type Drawing, dice, g, n } from '#content/art/svg';
import { boxGround, boxSkins } from '#content/ui/kit/activities/festivalBox';
import { drawSkins, gradedBoxes } from '#content/ui/kit/activities/festivalDraw';
import { portraitSkins } from '#content/ui/kit/activities/festivalPortrait';

/** The pictures of the winter festival: snow on a starry night. */

function snow(d: Drawing, count: number, seed: number): string {
  // Each flake draws x, y, radius and opacity from this sequence, in that order.
  const next = dice(seed);
  const flakes = Array.from({ length: count }, () => {
    // Cubing keeps most flakes small with a few large ones: a draw of 0.5 gives a radius of 1.75,
    // and 0.9 gives about 5.4.
    const [x, y, r] = [next() * d.w, next() * d.h, 1 + next() ** 3 * 6];
    // The position goes through `n` and back into a number, the form in which it is handed to
    // `circle`.
    return circle(Number(n(x)), Number(n(y)), r, { fill: '#fff', opacity: n(0.25 + next() * 0.5) });
  });
  return g({}, ...flakes);
}

export const skins: Record<string, Art> = {
  ...drawSkins('sapphire', 'amber'),
  ...gradedBoxes(['frost', 'sapphire', 'violet', 'amber']),
  ...portraitSkins('sapphire', 'amber', 'ringing-bell'),
  ...boxSkins('sapphire', 'gold', 'snowflake-2'),
  'bg_ditu2.png': boxGround({ mood: 'frost', seed: 140, moon: [0.76, 0.2, 0.1], castle: [0.5, 0.6, 0.24] }, 0.46, (d) =>
    [snow(d, 160, 7), sparks(d, 30)].join(''),
  ),
};
