/*
 * Draws the classic box's background, a night city crossed by glowing circuit lines, and adds it
 * to the shared draw and box pictures.
 */
import { RAMPS } from '#content/art/palette';
import { type Art, type Drawing, dice, g, n, path, rect } from '#content/art/svg';
import { boxGround, boxSkins } from '#content/ui/kit/activities/festivalBox';
import { drawSkins } from '#content/ui/kit/activities/festivalDraw';

/** The pictures of the classic box: a city of light behind glass. */

/** Light that runs along the paths of a circuit. */
function circuits(d: Drawing, seed: number): string {
  // All 26 lines draw from one sequence, so the order of the calls below is part of the picture.
  const next = dice(seed);
  const lines = Array.from({ length: 26 }, () => {
    const [x, y, step] = [next() * d.w, next() * d.h, 30 + next() * 90];
    const turn = next() < 0.5 ? 1 : -1;
    const tone = next() < 0.6 ? RAMPS.aqua[1] : RAMPS.rose[1];
    // Runs level, slants at 45 degrees, then runs level again. A step of 60 with turn 1 goes 60
    // across, 20 across and 20 down, then 84 across: 164 in all. A line that starts near the right
    // edge runs past it.
    const way = `M${n(x)} ${n(y)}h${n(step)}l${n(step / 3)} ${n((turn * step) / 3)}h${n(step * 1.4)}`;
    return (
      path(way, { fill: 'none', stroke: tone, 'stroke-width': 1.8, opacity: 0.5 }) +
      rect(x - 4, y - 4, 8, 8, 1, { fill: tone, opacity: 0.8 })
    );
  });
  return g({}, ...lines);
}

export const skins: Record<string, Art> = {
  ...drawSkins('violet', 'aqua'),
  ...boxSkins('violet', 'aqua', 'locked-chest'),
  'bg1.png': boxGround({ mood: 'night', seed: 120, castle: [0.56, 0.62, 0.4], water: 0.74, trees: false }, 0.5, (d) =>
    circuits(d, 12),
  ),
};
