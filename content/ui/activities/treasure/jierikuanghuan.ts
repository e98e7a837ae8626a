/*
 * Lays out a festival window of four pages and draws its pictures. Each page lies on a ground that
 * fills the page area and is given no picture here. A list page names its row or card by the key
 * under which the package registers it, so a renamed key has to change in the list as well. The
 * posters put dark boards where the texts and lists lie, so the coordinates of a page and its
 * poster have to move together.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { button, cell, cellList, label, panel } from '#content/ui/kit';
import { component, definePackage } from '@/engine/ui/author';
import { backdrop, centred, grid, ground, main, PAGE, poster, rows, ware } from './kit/parts';

/** The carnival: lanterns over a tavern by night. */

const gift = component([640, 150], {
  face: panel([0, 0, 640, 144], 'plain'),
  name: label([18, 6, 400, 36], '', 'gold', { autoSize: 'shrink' }),
  items: cellList([14, 48, 420, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal', columnGap: 8 }),
  progress: label([440, 20, 186, 40], '', 'hint', { size: 18, ...centred }),
  btn_get: button([444, 66, 180, 60], '领取', 'green'),
});

/**
 * The grid of huodong2 is 774 wide: three cards of 252 with two gaps of 6 take 768, so a fourth
 * card wraps to the next line.
 */
const carnival = definePackage('jierikuanghuan', {
  dish: ware,
  gift,
  jierikuanghuan_ui: main(),
  huodong1: component(PAGE, {
    bg: ground(),
    heading: label([80, 320, 924, 60], '酒馆今晚不打烊', 'headline', { size: 44, ...centred }),
    txt: label([120, 386, 844, 44], '击败首领得到神币，在节日盛宴中换取好礼。', 'name', centred),
    cell: cell([487, 440, 110, 110], 'itemNew'),
    time: label([242, 560, 600, 44], '', 'gold', centred),
  }),
  huodong2: component(PAGE, {
    bg: ground(),
    coinsTitle: label([28, 460, 200, 40], '神币', 'title', centred),
    coins: label([28, 502, 200, 56], '', 'headline', centred),
    list: grid([290, 34, 774, 560], 'dish'),
  }),
  huodong3: component(PAGE, { bg: ground(), list: rows([410, 30, 652, 556], 'gift') }),
  huodong4: component(PAGE, {
    bg: ground(),
    heading: label([80, 400, 924, 70], '所有充值，双倍累计', 'headline', { size: 48, ...centred }),
    time: label([242, 490, 600, 50], '', 'gold', { size: 26, ...centred }),
  }),
});
export default carnival;
/**
 * A figure whose x falls inside a board is cut off 20 below that board's top. In bg2.png the
 * figure at x 200 stands behind the board that spans 60 to 1024, so it ends at y 326. In bg4.png
 * the board starts at 392, so the figure at x 190 runs down to 616.
 */
export const skins = {
  'icon.png': mark('firework-rocket', 60, RAMPS.rose, RAMPS.gold),
  'bg1.png': backdrop({ mood: 'night', seed: 36 }),
  'bg2.png': poster({
    land: { mood: 'night', seed: 36, castle: [0.5, 0.66, 0.3] },
    tone: 'rose',
    sign: ['firework-rocket', 427, 50, 230],
    people: [
      [3, 200, 30, 600],
      [40, 884, 30, 600],
    ],
    boards: [[60, 306, 964, 300]],
  }),
  'bg3.png': poster({
    land: { mood: 'dusk', seed: 5 },
    tone: 'amber',
    sign: ['beer-stein', 150, 320, 110],
    people: [[3, 132, 40, 520]],
    boards: [
      [268, 10, 806, 596],
      [14, 440, 228, 140],
    ],
  }),
  'bg4.png': poster({
    land: { mood: 'night', seed: 11 },
    tone: 'ruby',
    sign: ['present', 216, 430, 150],
    people: [[40, 190, 40, 600]],
    boards: [[392, 10, 682, 596]],
  }),
  'bg5.png': poster({
    land: { mood: 'dawn', seed: 9 },
    tone: 'gold',
    sign: ['two-coins', 412, 90, 260],
    people: [
      [18, 200, 60, 600],
      [38, 884, 60, 600],
    ],
    boards: [[100, 380, 884, 190]],
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    jierikuanghuan: typeof carnival;
  }
}
