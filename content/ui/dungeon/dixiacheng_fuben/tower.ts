/*
 * Lays out a window for a single door and another that offers a row of doors, both over a shaded
 * background. The record refers to itself by key: the row builds its cards from 'cs_mx' and the
 * door window nests 'towerLayer', so a renamed key must change in those strings too.
 */
import { bar, button, divider, floor, label, panel, ribbon, roundButton, screen, shade } from '#content/ui/kit';
import { BOARD, centred, curseList, rewardList, roomParts, TEXT_X } from '#content/ui/modes/tower/shilianta/room';
import { component, list, loader, nest } from '@/engine/ui/author';

/** The door window and the teleport skill of the tower's floors. */

const layer = component([0, 0], {});

/**
 * The cost (y 326 to 362) and the cooldown bar (y 334 to 354) share one strip. The bar starts
 * hidden, and whoever shows it has to clear the cost or the two overlap.
 */
const card = component([300, 460], {
  bg: panel([0, 0, 300, 460]),
  name: label([24, 18, 252, 42], '', 'title', centred),
  art: loader([38, 62, 224, 262]),
  element: loader([20, 64, 60, 60]),
  reward: loader([216, 64, 64, 64]),
  cost: label([20, 326, 260, 36], '', 'gold', centred),
  cooldown: bar([40, 334, 220, 20], 'mp', { visible: false }),
  btn: button([50, 370, 200, 66], ''),
});

/**
 * The list does not scroll, so its width limits the choice: three cards take 3 × 300 + 2 × 30 =
 * 960 of 980, and a fourth would not fit.
 */
export const towerComponents = {
  towerLayer: layer,
  ty_cs: screen({
    mask: shade(),
    floor: floor(BOARD),
    ty_bg: loader(BOARD),
    ribbon: ribbon([420, 62, 440]),
    n1: label([480, 72, 320, 48], '', 'title', centred),
    n8: roundButton(1050, 78, 'close'),
    art: loader([245, 190, 250, 292]),
    cost: label([220, 572, 300, 40], '', 'gold', { ...centred, size: 24 }),
    n2: label([TEXT_X, 150, 420, 56], '', 'headline', { autoSize: 'shrink' }),
    n25: loader([990, 146, 64, 64]),
    n3: label([TEXT_X, 210, 494, 64], '', 'body', { size: 20, wrap: true, autoSize: 'shrink' }),
    line: divider([TEXT_X, 276, 490]),
    ...roomParts,
    n22: curseList,
    n15: rewardList,
    n24: label([TEXT_X, 320, 490, 160], '这是梦境的最后一层，穿过这扇门即可通关', 'title', { ...centred, wrap: true }),
    n6: button([TEXT_X + 10, 530, 220, 68], '取消', 'blue'),
    n5: button([TEXT_X + 260, 530, 220, 68], ''),
    ty_tx: nest([370, 290, 0, 0], 'towerLayer', layer, { touchable: false }),
  }),
  cs_mx: card,
  cs_ty: screen({
    mask: shade(),
    ribbon: ribbon([420, 50, 440]),
    title: label([480, 60, 320, 48], '选择传送门', 'title', centred),
    btn_close: roundButton(1110, 56, 'close'),
    list: list([150, 146, 980, 460], {
      item: 'cs_mx',
      layout: 'row',
      scroll: 'none',
      selection: 'none',
      columnGap: 30,
      align: 'center',
    }),
    pointsPlate: panel([500, 626, 280, 48], 'plain'),
    points: label([510, 626, 260, 48], '', 'gold', { ...centred, size: 24 }),
  }),
};
