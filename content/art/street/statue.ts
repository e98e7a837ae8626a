/*
 * Builds the picture of a figure on a stone base: the figure is found by name, placed on the base
 * and turned grey by a filter, while the base carries a round inlay in two colours of the given
 * ramp.
 */
import heroes from '#content/skeletons/heroes';
import type { Ramp } from '../palette';
import { placed } from '../portrait';
import { type Art, g, path } from '../svg';
import { BRASS, box, disc, ledge, line, solid, stonework } from '../town/masonry';
import { footShadow, onSquares } from './houses';

/**
 * Red, green and blue get the same weighted sum plus a lift, so hue is lost: black becomes .24,
 * .24, .28, a faintly blue grey, and white is clipped at 1. Alpha is kept.
 */
const STONE = '<feColorMatrix values=".24 .46 .1 0 .24 .24 .46 .1 0 .24 .24 .46 .1 0 .28 0 0 0 1 0"/>';

/** A character in stone, on a plinth in the colour of its element. */
export function statue(actorName: string, [, bright, middle]: Ramp): Art {
  const actor = heroes.find(({ name }) => name === actorName);
  // Stops on an unknown name instead of giving an empty plinth.
  if (!actor) throw new Error(`No character has the figure ${actorName}`);
  return onSquares(2, 4, (d, foot, x) => [
    footShadow(d, x, foot, 54),
    ledge(d, x - 48, foot - 10, 96, 10, '#c8c4d0'),
    stonework(d, box(x - 38, foot - 44, 76, 34), [x - 38, foot - 44, 76, 34], '#b4b0c0', 11),
    ledge(d, x - 44, foot - 51, 88, 8, '#d8d4e0'),
    solid(d, disc(x, foot - 27, 11), BRASS),
    path(disc(x, foot - 27, 7.5), { fill: d.radial(`0 #fff, .5 ${bright}, 1 ${middle}`) }),
    line(`M${x - 30} ${foot - 27}h12M${x + 18} ${foot - 27}h12`, BRASS, 2),
    g({ filter: d.filter(STONE) }, placed(d, actor, 0, -62, 167)),
  ]);
}
