/*
 * Paints the two pages about the bag on one shared layout: rays behind a left and a right subject,
 * and an arrow leading from the first to the second. `page` draws these and then appends the
 * pieces it is given, so the pieces lie on top. Within a page their order is the layering as well.
 */
import { itemFrame, mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import { characterFigures } from '#content/art/series';
import { socket } from '#content/art/skillBar';
import { betterArrow } from '#content/art/storage';
import { type Art, path } from '#content/art/svg';

/** The picture guide to the bag. It shows the button and the arrow as they look on the screen. */

const [LEFT, RIGHT, MIDDLE] = [230, 530, 150];
/**
 * It is 56 px long, so starting at 352 it is centred on 380, halfway between the subjects at 230
 * and 530.
 */
const ARROW = 'M0 -9h30v-14l26 23l-26 23v-14h-30z';

const sword = (x: number) => inlay(mark('broadsword', 130, RAMPS.silver, RAMPS.gold), x - 65, MIDDLE - 65);
/**
 * Sits up and to the left of the subject, ending 20 px before its centre and 25 px above it, so
 * the subject stays visible.
 */
const hand = (x: number) => inlay(mark('pointing', 100, RAMPS.bone, RAMPS.gold), x - 120, MIDDLE - 125);

const page = (seed: number, pieces: () => string[]): Art =>
  poster([760, 360], { mood: 'forest', seed }, 'bottom', (d) =>
    [
      ...[LEFT, RIGHT].map((x) => rays(d, x, MIDDLE, 150, RAMPS.gold)),
      path(ARROW, { transform: `translate(352 ${MIDDLE})`, fill: '#ffe9a0', stroke: '#2b1405' }),
      ...pieces(),
    ].join(''),
  );

export const bagGuideSkins = {
  'yindao/yd_110_1.png': page(15, () => [
    sword(LEFT),
    inlay(socket(64, 0), RIGHT - 100, MIDDLE - 100, 2.5),
    inlay(mark('knapsack', 124, RAMPS.leather, RAMPS.gold), RIGHT - 62, MIDDLE - 64),
    hand(RIGHT),
  ]),
  'yindao/yd_110_2.png': page(9, () => [
    inlay(itemFrame(1), LEFT - 83, MIDDLE - 83, 1.5),
    sword(LEFT),
    inlay(betterArrow(), LEFT + 36, MIDDLE - 100, 2.4),
    hand(LEFT),
    inlay(characterFigures('{}', 220, 308)[1]!, RIGHT - 110, 20),
  ]),
};
