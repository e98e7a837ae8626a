/*
 * Lays out a window with the rights of a level on one card and its gift on the next, under a
 * header for progress toward the following level. The header has two forms, `next` and `max`,
 * which share one rectangle and both start hidden, so the code that fills the window has to show
 * the one that applies. Labels that depend on the player start empty.
 */
import { RAMPS } from '#content/art/palette';
import { card, presenter } from '#content/art/perks';
import { emblem, poster } from '#content/art/posters';
import { heap } from '#content/art/stores';
import { draw } from '#content/art/svg';
import { component, definePackage, image, nest } from '@/engine/ui/author';
import { bar, button, divider, floor, label, picture, roundButton, screen, shade } from '../kit';
import { CENTRED } from './shop/parts';
import { art, rewards, SHRINK } from './shop/perkParts';

/**
 * The emblem sits at 60, the middle of the 120 square, and at 52, a little above it, which leaves
 * the lower part to the number from `level`.
 */
const crest = (x: number) =>
  image([x, 0, 120, 120], picture(draw(120, 120, (d) => d.add(emblem(d, 'queen-crown', RAMPS.gold, 60, 52, 70)))));
const level = (x: number) => label([x, 70, 120, 44], '', 'headline', CENTRED);

/**
 * The bar runs from 136 to 584 (136 + 448), which leaves 16 at both ends: the left crest stops at
 * 120 and the right one starts at 600.
 */
const next = component([720, 120], {
  crest: crest(0),
  now: level(0),
  missing: label([130, 18, 460, 40], '', 'gold', CENTRED),
  bar: bar([136, 66, 448, 28], 'stamina'),
  nextCrest: crest(600),
  goal: level(600),
});
const max = component([720, 120], {
  crest: crest(0),
  title: label([130, 30, 580, 60], '已达最高贵族等级', 'headline', SHRINK),
});

const vip = definePackage('VIP_sg', {
  next,
  max,
  vip_ui: screen({
    mask: shade(),
    floor: floor([80, 60, 1120, 610]),
    bg: art([80, 60, 1120, 610]),
    next: nest([170, 84, 720, 120], 'next', next, { visible: false }),
    max: nest([170, 84, 720, 120], 'max', max, { visible: false }),
    rightsCard: image([164, 216, 316, 420], picture(card(316, 420, RAMPS.violet))),
    rightsTitle: label([184, 228, 276, 88], '', 'headline', { ...CENTRED, size: 30, wrap: true }),
    line: divider([202, 320, 240]),
    rights: label([186, 346, 276, 272], '', 'body', { ...SHRINK, wrap: true, valign: 'top', lineSpacing: 14 }),
    giftCard: image([490, 216, 410, 420], picture(card(410, 420, RAMPS.ruby))),
    giftTitle: label([510, 230, 370, 48], '', 'title', { ...CENTRED, size: 30 }),
    chest: image(
      [610, 274, 170, 170],
      picture(heap(170, RAMPS.gold, [['open-treasure-chest', RAMPS.gold, 50, 50, 76]])),
    ),
    list: rewards(515, 446, 4, 'center'),
    btn_get: button([575, 546, 240, 72], '领取'),
    btn_left: roundButton(98, 396, 'previous'),
    btn_right: roundButton(906, 396, 'next'),
    btn_pay: button([946, 564, 220, 72], '充值', 'red'),
    btn_close: roundButton(1160, 40, 'close'),
  }),
});
export default vip;

/**
 * Laid on `bg`, which starts at 80, the figure at x 970 of the poster lands at 1050, to the right
 * of the gift card that ends at 900.
 */
export const skins = {
  'VIPUI/vip_ui_img_bg2.png': poster([1120, 610], { mood: 'night', seed: 4, castle: [0.5, 0.66, 0.23] }, 'left', (d) =>
    presenter(d, 35, RAMPS.violet, 970, 40, 700),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    VIP_sg: typeof vip;
  }
}
