/*
 * Draws small signs as vector pictures and files them under the names by which they are loaded.
 * Single signs are written out, while numbered families are generated from tables, where a
 * position or a code becomes part of the file name. Reordering such a table therefore gives
 * existing names other pictures without any error. Drawings are built back to front, since later
 * shapes cover earlier ones.
 */
import { mark } from '#content/art/controls';
import { gilded } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { buffSign } from '#content/art/signIcon';
import { type Art, circle, draw, g, path, rect } from '#content/art/svg';

/** Small pictures that code sets into cells and lists. */

const TICK = 'M14 25L22 33L37 13';
/**
 * The path is designed for a size of 60 and scaled by size / 60. The offsets grow with the size
 * too, which keeps the tick near the middle: at 60 it moves by 4.8 and 6 at scale 1, at 110 by 8.8
 * and 11 at scale 1.83.
 */
const tick = (size: number, ground: number): Art =>
  draw(size, size, (d) => {
    // The tick is an open path, and SVG would fill the corner between its arms without fill none.
    // It is stroked twice, 10 wide in dark green and then 6 wide in light green, which leaves a
    // dark rim of 2 on either side.
    const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
    // A ground of 0 is falsy and leaves the backing square out; otherwise the number is its
    // opacity. At size 110 the square is 104 wide with a corner radius of 11.
    if (ground) d.add(rect(3, 3, size - 6, size - 6, size * 0.1, { fill: '#050814', opacity: ground }));
    d.add(
      g(
        { transform: `translate(${size * 0.5 - size * 0.42} ${size * 0.5 - size * 0.4}) scale(${size / 60})` },
        path(TICK, { ...line, stroke: '#0b3a1e', 'stroke-width': 10 }),
        path(TICK, { ...line, stroke: d.along('0 #e2ffc4, 1 #44c25e', 14, 13, 37, 33), 'stroke-width': 6 }),
      ),
    );
  });

/** A round socket for gems of one kind; 0 is an empty one. */
function socketOf(kind: number): Art {
  // The order of these names is the meaning of kind, so 1 is ruby and 5 violet. A number outside 0
  // to 5 finds nothing and falls back to steel.
  const tones = RAMPS[(['steel', 'ruby', 'sapphire', 'jade', 'amber', 'violet'] as const)[kind] ?? 'steel'];
  return draw(48, 48, (d) => {
    d.add(circle(24, 24, 20, { fill: d.radial(`0 ${tones[3]}, 1 #05070f`) }));
    // A stroke of 4 on radius 18 covers 16 to 20, so it ends exactly where the dark disc of radius
    // 20 ends.
    d.add(circle(24, 24, 18, { fill: 'none', stroke: d.linear(`0 ${tones[1]}, 1 ${tones[2]}`), 'stroke-width': 4 }));
    // An SVG arc that ends where it starts isn't drawn, so this circle of radius 21.4 stops 0.01
    // short and z closes it.
    d.add(gilded(d, 'M24 2.6a21.4 21.4 0 1 1 -.01 0z', 1.6));
  });
}

/**
 * The rounded frame runs from 4 to 106, which leaves room for half of the glow's stroke of 8
 * inside the picture's 110.
 */
const chosenCell = draw(110, 110, (d) => {
  const line = { fill: 'none', 'stroke-width': 5 };
  const box = 'M14 4H96A10 10 0 0 1 106 14V96A10 10 0 0 1 96 106H14A10 10 0 0 1 4 96V14A10 10 0 0 1 14 4z';
  // The blurred glow goes in first so that the sharp frame lies on it. Its width must follow the
  // spread, or the 5 from line would win.
  d.add(path(box, { ...line, stroke: '#ffc44d', 'stroke-width': 8, opacity: 0.7, filter: d.blur(3) }));
  d.add(path(box, { ...line, stroke: d.linear('0 #fffce8, .5 #ffcf5a, 1 #fff0b8') }));
});

/** Signs of the currencies by the codes of the currency bars. */
const CURRENCIES: Readonly<
  Record<number, readonly [shape: string, tone: keyof typeof RAMPS, trim?: keyof typeof RAMPS]>
> = {
  1: ['two-coins', 'gold'],
  2: ['crystal-growth', 'aqua'],
  3: ['lightning-trio', 'amber'],
  4: ['ticket', 'jade', 'gold'],
  5: ['powder', 'frost', 'gold'],
  6: ['floating-crystal', 'violet', 'rose'],
  7: ['crown-coin', 'ruby'],
  8: ['ticket', 'amber', 'gold'],
  9: ['laurels-trophy', 'gold', 'ruby'],
  10: ['ticket', 'aqua', 'gold'],
  11: ['rune-stone', 'ink', 'aqua'],
  12: ['cut-diamond', 'ruby'],
  13: ['moebius-star', 'violet'],
  14: ['present', 'ruby', 'gold'],
  15: ['paw-heart', 'rose'],
  16: ['swords-emblem', 'steel', 'gold'],
  17: ['audio-cassette', 'ruby', 'gold'],
  18: ['compass', 'bronze', 'frost'],
  19: ['star-swirl', 'frost', 'gold'],
  20: ['perspective-dice-six-faces-random', 'frost'],
  21: ['crown-coin', 'gold'],
  22: ['perspective-dice-six-faces-random', 'bone'],
  24: ['skeleton-key', 'violet', 'gold'],
  25: ['sparkles', 'gold', 'frost'],
  26: ['wood-pile', 'wood'],
  27: ['bleeding-heart', 'ruby'],
  28: ['skeleton-key', 'ruby', 'gold'],
  29: ['medal-skull', 'ruby', 'gold'],
  30: ['ticket', 'rose', 'gold'],
  31: ['snowflake-2', 'frost', 'aqua'],
  32: ['lantern-flame', 'aqua', 'gold'],
  33: ['firework-rocket', 'ruby', 'gold'],
  34: ['sprout', 'jade', 'wood'],
  // The currencies of the new year's shop, as it shows them.
  35: ['snowflake-2', 'frost', 'aqua'],
  36: ['lantern-flame', 'aqua', 'gold'],
  37: ['lotus-flower', 'rose', 'jade'],
  41: ['laurels-trophy', 'gold', 'ruby'],
  42: ['tree-branch', 'ruby', 'bone'],
  43: ['tree-branch', 'gold', 'jade'],
  44: ['maple-leaf', 'ruby', 'gold'],
  45: ['ginkgo-leaf', 'gold', 'jade'],
};

/** The elements in the order of the special attributes. */
const ELEMENTS = [
  ['star-formation', 'steel'],
  ['flame', 'ruby'],
  ['water-drop', 'sapphire'],
  ['focused-lightning', 'amber'],
  ['whirlwind', 'aqua'],
  ['stone-pile', 'bronze'],
  ['three-leaves', 'jade'],
  ['sun', 'gold'],
  ['moon', 'violet'],
] as const;

/**
 * Numbered from 1 in the file names, unlike the elements: dragon-head is tz1.png and moon is
 * tz8.png.
 */
const SUITS = [
  'dragon-head',
  'sabers-choc',
  'feathered-wing',
  'turtle-shell',
  'crown',
  'wolf-head',
  'sun',
  'moon',
] as const;

/**
 * The name is made from the position and the picture from the entry. For the sockets the two are
 * equal, as that list is 0 to 5.
 */
const list = <T>(all: readonly T[], name: (i: number) => string, art: (one: T) => Art): Record<string, Art> =>
  Object.fromEntries(all.map((one, i) => [name(i), art(one)]));

/**
 * Later keys replace equal earlier ones, so generated names must not meet the written ones: the
 * sockets end at kong5.png, and kong6.png is separate. Codes absent from CURRENCIES, such as 23,
 * get no picture here. A currency without a trim passes undefined on instead of looking up a ramp.
 */
export const markSkins: Record<string, Art> = {
  'img_s1.png': mark('padlock', 40, RAMPS.gold),
  'new0.png': mark('padlock', 40, RAMPS.gold),
  'new1.png': tick(60, 0),
  's2.png': tick(60, 0),
  's4.png': tick(110, 0.6),
  's5.png': chosenCell,
  ...list([0, 1, 2, 3, 4, 5], (i) => `kong${i}.png`, socketOf),
  // Stands before an affix of the highest grade.
  'kong6.png': mark('round-star', 48, RAMPS.gold),
  ...list(
    ELEMENTS,
    (i) => `ys${i}.png`,
    ([shape, tone]) => buffSign(shape, RAMPS[tone], 40),
  ),
  ...list(
    SUITS,
    (i) => `zhuangbeichuandai/tz${i + 1}.png`,
    (shape) => mark(shape, 40, RAMPS.gold),
  ),
  ...Object.fromEntries(
    Object.entries(CURRENCIES).map(([code, [shape, tone, trim]]) => [
      `mainUI/img_${code}.png`,
      draw(56, 56, (d) => d.add(paintedShape(d, shape, { main: RAMPS[tone], trim: trim && RAMPS[trim] }, 3, 3, 50))),
    ]),
  ),
};
