/*
 * Draws a character or pet as a card, shard, spirit, contract or statue. The actor is looked up by
 * name, and an unknown name throws before anything is drawn. A statue is a figure in grey on a
 * plinth; the other forms fill an outline, clip the portrait to it and trace the rim last, so that
 * it covers the cut edge.
 */
import heroes from '#content/skeletons/heroes';
import pets from '#content/skeletons/pets';
import type { Likeness } from './icons';
import { RAMPS, type Ramp } from './palette';
import { face, placed } from './portrait';
import { type Art, circle, type Drawing, draw, g, path, rect } from './svg';

/** Icons of the goods that belong to one character or pet, with its face on them; drawn in a box of 100 × 100. */

const BOX = 100;
/**
 * The three colour rows are nearly equal, which yields grey: black is lifted to about .3 and white
 * reaches about .98. The last row keeps the alpha.
 */
const STONE = '<feColorMatrix values=".2 .4 .08 0 .3 .2 .4 .08 0 .29 .2 .4 .08 0 .3 0 0 0 1 0"/>';
const ACTORS = [...heroes, ...pets];

/**
 * The contract's circle ends at 49.9 instead of 50, because SVG omits an arc whose two ends
 * coincide.
 */
const GROUNDS = {
  card: 'M22 6H78Q84 6 84 12V88Q84 94 78 94H22Q16 94 16 88V12Q16 6 22 6Z',
  shard: 'M50 4L80 16L92 50L72 86L50 96L20 80L8 44L26 14Z',
  spirit: 'M56 3Q56 16 72 24A37 37 0 1 1 22 30Q30 22 30 12Q38 16 40 20Q42 8 56 3Z',
  contract: 'M50 21A26 26 0 1 1 49.9 21Z',
} as const;

const scroll = (d: Drawing): string => {
  const paper = { fill: d.linear('0 #fffdf2, 1 #dcc391', 60), stroke: '#43200d', 'stroke-width': 2 };
  return rect(17, 12, 66, 74, 2, paper) + rect(11, 6, 78, 11, 5, paper) + rect(11, 81, 78, 11, 5, paper);
};

export function likenessIcon(form: Likeness, actorName: string, [light, bright, middle, deep]: Ramp): Art {
  const actor = ACTORS.find(({ name }) => name === actorName);
  if (!actor) throw new Error(`No character or pet has the figure ${actorName}`);
  return draw(BOX, BOX, (d) => {
    if (form === 'statue') {
      const stone = {
        fill: d.linear(`0 ${RAMPS.silver[1]}, 1 ${RAMPS.silver[3]}`),
        stroke: '#1c1830',
        'stroke-width': 2,
      };
      d.add(rect(28, 80, 44, 10, 2, stone), rect(20, 87, 60, 9, 2, stone));
      d.add(g({ filter: d.filter(STONE) }, placed(d, actor, 0, -72, 226)));
      return;
    }
    const ground = GROUNDS[form];
    const { x, y, span } = face(actor);
    // A contract shows the face smaller, in a span of 1.7 instead of 1.16, since its round ground
    // covers only part of the scroll.
    const small = form === 'contract';
    const edge = { fill: 'none', 'stroke-linejoin': 'round' };
    const rim = form === 'card' || small ? RAMPS.gold : RAMPS.frost;
    d.add(
      small ? scroll(d) : '',
      path(ground, { fill: d.radial(`0 ${light}, .45 ${bright}, .8 ${middle}, 1 ${deep}`, 0.5, 0.4, 0.7) }),
      g(
        { 'clip-path': d.clip(path(ground)) },
        placed(d, actor, x, y - (form === 'spirit' ? 10 : 0), span * (small ? 1.7 : 1.16)),
      ),
      path(ground, { ...edge, stroke: '#120c14', 'stroke-width': 6 }),
      path(ground, { ...edge, stroke: d.linear(`0 ${rim[0]}, .5 ${rim[1]}, 1 ${rim[2]}`, 60), 'stroke-width': 3.4 }),
      small
        ? circle(26, 74, 9, { fill: d.radial('0 #ff8a6a, 1 #a01818'), stroke: '#560811', 'stroke-width': 1.5 })
        : '',
    );
  });
}
