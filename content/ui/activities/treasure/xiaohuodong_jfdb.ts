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

const jfdb = definePackage('xiaohuodong_jfdb', {
  boss,
  reward,
  xiaohuodong_ui: main(),
  huodong1: component(PAGE, {
    bg: ground(),
    time: label([24, 16, 440, 40], '', 'name', { size: 20, autoSize: 'shrink' }),
    points: label([24, 470, 400, 48], '', 'title', centred),
    btn_go: button([114, 528, 220, 66], '前往', 'gold'),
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
export const skins = {
  'bj1.png': backdrop({ mood: 'sands', seed: 34 }),
  'bj3.png': poster({ mood: 'sands', seed: 12 }, 'dragon-head', 'amber', [96, 150, 250], [468, 10, 606, 596]),
  'bj2.png': poster({ mood: 'dusk', seed: 8 }, 'open-treasure-chest', 'gold', [420, 50, 230], [20, 300, 1044, 306]),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xiaohuodong_jfdb: typeof jfdb;
  }
}
