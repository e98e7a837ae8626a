/*
 * A single window that offers the client download: a painted board with a heading, a short text, a
 * button to act and one to close.
 */
import { RAMPS } from '#content/art/palette';
import { presenter } from '#content/art/perks';
import { poster } from '#content/art/posters';
import { definePackage } from '@/engine/ui/author';
import { button, label, roundButton, screen, shade } from '../kit';
import { art, SHRINK } from './shop/perkParts';

const download = definePackage('xiazai', {
  xiazai_sg: screen({
    mask: shade(),
    n7: art([200, 130, 880, 460]),
    heading: label([248, 196, 420, 70], '下载客户端', 'headline', { ...SHRINK, size: 46 }),
    story: label([250, 286, 390, 140], '加载更快，画面更流畅。\n账号通用，冒险随时继续。', 'body', {
      ...SHRINK,
      size: 24,
      wrap: true,
      valign: 'top',
      lineSpacing: 8,
    }),
    n3: button([248, 460, 260, 72], '立即下载'),
    n5: roundButton(1042, 108, 'close'),
  }),
});
export default download;

/**
 * The size equals that of the loader n7, so nothing is stretched. The presenter stands at 670,
 * which is 870 in the window, to the right of the heading that ends at 668.
 */
export const skins = {
  'xiazai/2.png': poster([880, 460], { mood: 'dawn', seed: 26, water: 0.76 }, 'left', (d) =>
    presenter(d, 30, RAMPS.aqua, 670, 16, 680),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xiazai: typeof download;
  }
}
