/*
 * Lays out a window with two pages for a points event: one lists the points that names on a board
 * are worth, the other offers rewards at a price in points. Both pages take their rows or cards by
 * key from the same package and show the time and the points in labels that start empty. The
 * posters carry boards at the places where the lists lie.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { button, cell, label, panel } from '#content/ui/kit';
import { component, definePackage } from '@/engine/ui/author';
import { backdrop, centred, grid, ground, main, PAGE, poster, rows } from './kit/parts';

/** The points treasure: a hunter's board, and a hoard to buy from. */

const boss = component([560, 62], {
  face: panel([0, 0, 560, 56], 'plain'),
  name: label([20, 6, 360, 44], '', 'name', { autoSize: 'shrink' }),
  points: label([400, 6, 140, 44], '', 'gold', { align: 'right' }),
});
/** Its red point lies at (94, 110): on the corner of the button. */
const reward = component([124, 232], {
  face: panel([0, 0, 120, 226], 'plain'),
  cell: cell([12, 10, 96, 96], 'itemNew'),
  btn_get: button([4, 118, 112, 48], '领取', 'green'),
  points: label([4, 174, 112, 40], '', 'gold', centred),
});

/**
 * The reward grid is 1036 wide, so eight cards of 124 with seven gaps of 6 fit exactly in 1034.
 * Its height of 240 shows one line of cards 232 high; more lines scroll.
 */
const jfdb = definePackage('xiaohuodong_jfdb', {
  boss,
  reward,
  xiaohuodong_ui: main(),
  huodong1: component(PAGE, {
    bg: ground(),
    time: label([24, 16, 440, 40], '', 'name', { size: 20, autoSize: 'shrink' }),
    points: label([34, 468, 400, 48], '', 'title', centred),
    btn_go: button([124, 524, 220, 66], '前往', 'gold'),
    list: rows([488, 30, 572, 556], 'boss'),
  }),
  huodong2: component(PAGE, {
    bg: ground(),
    time: label([24, 16, 440, 40], '', 'name', { size: 20, autoSize: 'shrink' }),
    points: label([640, 16, 420, 40], '', 'title', { align: 'right', autoSize: 'shrink' }),
    list: grid([24, 338, 1036, 240], 'reward'),
  }),
});
export default jfdb;
/**
 * The numbers don't follow the pages: the boards of bj3.png fit huodong1, with its list on the
 * right and its points below left, while the wide board of bj2.png from y 300 fits the grid of
 * huodong2.
 */
export const skins = {
  'icon.png': mark('locked-chest', 60, RAMPS.amber, RAMPS.gold),
  'bj1.png': backdrop({ mood: 'sands', seed: 34 }),
  'bj3.png': poster({
    land: { mood: 'sands', seed: 12 },
    tone: 'amber',
    sign: ['dragon-head', 296, 250, 150],
    people: [[32, 190, 66, 600]],
    boards: [
      [468, 10, 606, 596],
      [24, 450, 420, 156],
    ],
  }),
  'bj2.png': poster({
    land: { mood: 'dusk', seed: 8 },
    tone: 'gold',
    sign: ['open-treasure-chest', 427, 50, 230],
    people: [
      [23, 220, 66, 600],
      [30, 864, 66, 600],
    ],
    boards: [[20, 300, 1044, 306]],
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xiaohuodong_jfdb: typeof jfdb;
  }
}
