/*
 * Builds the shop package: two kinds of goods card, the pages that list them, a purchase dialog
 * and the main frame. Both cards spread the same set of parts and add their own price or buy
 * controls, so a change to the shared parts shows on both pages. Most pictures are loaders, and
 * the skins map at the end paints art under the file names for them. Banners, currencies and
 * quality frames are generated from tables, with the table key or index becoming part of the file
 * name.
 */
import { mark } from '#content/art/controls';
import { BLEED, dialog, gilded, panelBody } from '#content/art/frames';
import { QUALITY, RAMPS, type Ramp } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { heap, offerCard, pennant, shopRoom, soldOutBand } from '#content/art/stores';
import { draw, path } from '#content/art/svg';
import { component, definePackage, graph, group, image, list, loader } from '@/engine/ui/author';
import { button, cellList, floor, frameA, label, picture, richLabel, roundButton, screen, shade } from '../kit';
import { CENTRED, INERT, PRESSED, soldOut, stamp, veil } from './shop/parts';

/**
 * Width and height of one goods card, used for the components as well as for their painted frames,
 * so the two keep the same proportions.
 */
const CARD = [206, 272] as const;
/**
 * Height of the name strip in the painted frames. The name label runs from y 8 to 58 and so stays
 * inside it.
 */
const NAME_HEIGHT = 60;
/**
 * Passed to the quality frames as the height where the lower tag begins; the price row of an offer
 * starts at 226, just below. The plain shop.png passes the full card height of 272 in its place.
 */
const TAG_Y = 220;
/**
 * Both pages flow their cards with these gaps. The 846 pixel list takes four cards, 4 * 206 + 3 *
 * 6 = 842, and the 640 pixel list takes three, 3 * 206 + 2 * 6 = 630. A wider card or gap would
 * drop a column.
 */
const GRID = { layout: 'flowRow', scroll: 'vertical', selection: 'none', lineGap: 8, columnGap: 6 } as const;

/**
 * The outline turns in from x 76 to 66 at half height, which cuts a notch into the right end. The
 * gilding follows the same path string, so fill and edge cannot drift apart.
 */
const priceFlag = draw(80, 36, (d) => {
  const flag = 'M2 3H76L66 18L76 33H2Z';
  d.add(path(flag, { fill: d.linear('0 #f0583e, 1 #8d1418') }), gilded(d, flag, 2));
});

/** What the cards of both pages show over their frames. */
const goods = {
  frame: loader([0, 0, ...CARD], { fit: 'scaleFree' }),
  picture: loader([38, 61, 130, 130]),
  name: richLabel([10, 8, 186, 50], '', 'name', { ...CENTRED, size: 19, strokeWidth: 3, wrap: true }),
  limit: label([10, 188, 186, 30], '', 'body', { ...CENTRED, size: 18, stroke: '#0b0d18', strokeWidth: 3 }),
  discount: group(),
  flag: image([2, 64, 80, 36], picture(priceFlag), {}, { group: 'discount' }),
  percent: label([6, 66, 62, 32], '', 'number', CENTRED, { group: 'discount' }),
};

/**
 * The name has to equal the key of the group() child on the page; through it the caption and the
 * time belong together.
 */
const COUNTDOWN = { group: 'countdown' } as const;

/** The stores. */
const shop = definePackage('shop', {
  soldOut,
  offer: component(
    CARD,
    {
      ...goods,
      currency: loader([63, 228, 34, 34]),
      price: richLabel([82, 226, 66, 38], '', 'paper', { bold: true, size: 21, align: 'center', autoSize: 'shrink' }),
      veil: veil(...CARD),
      stamp: stamp(103, 130),
    },
    PRESSED,
  ),
  giftOffer: component(CARD, {
    ...goods,
    count: label([110, 156, 64, 30], '', 'number'),
    tag: loader([164, 60, 34, 48]),
    fresh: loader([8, 140, 44, 44]),
    info: graph([0, 0, 206, 210], { shape: 'rect' }),
    btn_buy: button([14, 216, 178, 54], ''),
  }),
  shop: component([1084, 616], {
    banner: loader([4, 0, 228, 612], { fit: 'scaleFree' }, INERT),
    countdown: group(),
    caption: label([20, 520, 196, 30], '刷新倒计时', 'hint', { ...CENTRED, size: 20 }, COUNTDOWN),
    time: label([20, 550, 196, 40], '', 'gold', { ...CENTRED, size: 28 }, COUNTDOWN),
    list: list([238, 0, 846, 616], { ...GRID, item: 'offer' }),
  }),
  shop2: component([1084, 616], {
    bg: loader([0, 0, 1084, 612], { fit: 'scaleFree' }),
    list: list([426, 26, 640, 560], { ...GRID, item: 'giftOffer' }),
  }),
  tc: screen({
    mask: shade(),
    floor: floor([260, 180, 760, 380]),
    bg: loader([260 - BLEED, 146 - BLEED, 760 + 2 * BLEED, 414 + 2 * BLEED], { fit: 'scaleFree' }),
    name: label([490, 147, 300, 48], '', 'title', CENTRED),
    list: cellList([566, 246, 400, 112], 'itemNew', { layout: 'row', scroll: 'horizontal', align: 'center' }),
    limit: label([556, 392, 240, 44], '', 'body', { autoSize: 'shrink' }),
    currency: loader([810, 392, 44, 44]),
    price: label([860, 392, 120, 44], '', 'gold', { size: 28 }),
    btn_buy: button([646, 456, 240, 72], '购买'),
    btn_close: roundButton(982, 156, 'close'),
  }),
  main: screen({ bg: frameA() }),
});
export default shop;

/**
 * Indexed by character number. The lookups below assert that the figure exists, so a new number in
 * KEEPERS needs a figure here.
 */
const figures = characterFigures('{}', 400, 560);

/** By shop type: the land, the light and the character of its banner. */
const KEEPERS: Readonly<Record<number, readonly [SceneOptions['mood'], Ramp, number]>> = {
  1: ['abyss', RAMPS.violet, 35],
  2: ['forest', RAMPS.gold, 40],
  3: ['night', RAMPS.sapphire, 38],
  4: ['frost', RAMPS.aqua, 13],
  6: ['ember', RAMPS.amber, 32],
};

/** By currency code; they match the currency bar. */
const CURRENCIES = {
  1: mark('two-coins', 56, RAMPS.gold),
  2: mark('crystal-growth', 56, RAMPS.aqua),
  8: mark('powder', 56, RAMPS.frost, RAMPS.gold),
  9: mark('floating-crystal', 56, RAMPS.violet, RAMPS.rose),
  12: mark('laurels-trophy', 56, RAMPS.gold, RAMPS.ruby),
  13: mark('ticket', 56, RAMPS.amber),
};

const present = (size: number) => heap(size, RAMPS.gold, [['present', RAMPS.ruby, 50, 50, 62]]);
/**
 * The purchase dialog shows this board from y 146, 34 pixels above its floor at 180. Measured from
 * that corner, at 260 and 146, the cell list starts at 306, 100, six pixels inside the inset
 * painted at 300, 94.
 */
const giftBoard = dialog(760, 380, 'ink', 400);

/**
 * Quality files count from 0, in the order of QUALITY, so reordering that array changes which
 * colour a number gets. On a banner the 400 pixel figure is scaled by 1.1 to 440 and placed at
 * -106, which puts its middle at 114, half of the 228 pixel width and the centre of the rays. The
 * character number is also the seed of the scene.
 */
export const skins = {
  'bg.jpg': shopRoom(RAMPS.amber, 7),
  'sold_out.png': soldOutBand(),
  'shop.png': offerCard(...CARD, CARD[1], RAMPS.amber, NAME_HEIGHT),
  'new.png': mark('star-formation', 44, RAMPS.jade),
  // In the question before a potion of revival is bought.
  'shopUI/2.png': mark('crystal-growth', 76, RAMPS.aqua),
  't1.png': pennant('flame', RAMPS.ruby),
  't2.png': pennant('crown', RAMPS.violet),
  'bg-new.png': poster([1084, 612], { mood: 'dusk', seed: 9 }, 'bottom', () => inlay(figures[5]!, 0, 20, 1.08)),
  'tc_bg1.png': draw(...giftBoard.size, (d) =>
    d.add(inlay(giftBoard, 0, 0), inlay(present(270), 28, 100), panelBody(d, 'inset', [300, 94, 428, 140])),
  ),
  ...Object.fromEntries([
    ...QUALITY.map((material, quality) => [
      `shop_${quality}.png`,
      offerCard(...CARD, TAG_Y, RAMPS[material], NAME_HEIGHT),
    ]),
    ...Object.entries(CURRENCIES).map(([code, art]) => [`${code}.png`, art]),
    ...Object.entries(KEEPERS).map(([type, [mood, light, character]]) => [
      `banner_${type}.png`,
      poster(
        [228, 612],
        { mood: mood!, seed: character },
        'bottom',
        (d) => rays(d, 114, 190, 240, light) + inlay(figures[character]!, -106, 24, 1.1),
      ),
    ]),
  ]),
};

/**
 * Merges into the engine's interface, so that the package name is known to the type checker. It
 * adds nothing at run time, and the key has to repeat the name given to definePackage.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    shop: typeof shop;
  }
}
