/*
 * Builds the package of the pet list, the swap page and the batch dialog out of small local
 * components. Parts are nested or listed by name, so each string such as listCard or sortMenu must
 * equal the key under which definePackage receives that component. The menus and their buttons
 * share the row height and title maker, which keeps their texts in line.
 */
import { RAMPS } from '#content/art/palette';
import { component, definePackage, image, list, nest } from '@/engine/ui/author';
import { button, cell, frameA, label, panel, picture, roundButton, screen, shade } from '../kit';
import { marks } from '../kit/pictures';
import { magicCircle } from '../roles/juese/art';
import { CENTERED, emblem, medalOf, PAGE_SIZE, PRESS, STILL, slot } from '../roles/juese/parts';
import { CARD, card, noPet, RARITIES } from './kit/art';
import { bonus, bonusNames } from './kit/dialogs';
import { body, fitted, pairSlot, pickerParts, titled } from './kit/parts';

/**
 * The slots bg and z1 both cover the whole card, one listed before the figure and one after it.
 * Small signs stand in two columns, at x = 8 and x = 126, and the number n2 lies exactly on its
 * plate n11.
 */
const listCard = component(
  CARD,
  {
    bg: slot([0, 0, ...CARD]),
    chongwu: fitted([0, 6, 170, 170]),
    z1: slot([0, 0, ...CARD]),
    n58: fitted([8, 10, 36, 36]),
    cw: fitted([8, 46, 36, 36]),
    zhan: fitted([126, 24, 36, 36]),
    suo: fitted([126, 60, 36, 36]),
    n11: panel([12, 154, 48, 28], 'plain', STILL),
    n2: label([12, 154, 48, 28], '', 'number', CENTERED),
    ch: fitted([102, 142, 60, 44]),
    n3: label([8, 184, 154, 46], '', 'name', { size: 19, ...CENTERED, wrap: true }),
  },
  PRESS,
);

const ITEM_HEIGHT = 60;
/**
 * The width shrinks as x grows, so the title ends at 176 wherever it starts: x = 56 gives 120.
 * That keeps it clear of the arrow, which begins at 180.
 */
const menuTitle = (x: number) => label([x, 0, 176 - x, ITEM_HEIGHT], '', 'body', { autoSize: 'shrink', wrap: false });
const menuItem = component(
  [220, ITEM_HEIGHT],
  { bg: panel([0, 1, 220, 58], 'tooltip'), icon: fitted([12, 12, 36, 36]), title: menuTitle(56) },
  PRESS,
);
/**
 * Stacks count rows without gaps and names them item0, item1 and so on. A count of 4 gives rows at
 * y = 0, 60, 120 and 180 and a height of 240. No list is involved, so the number of rows is fixed
 * when the component is built.
 */
const menu = (count: number) =>
  component(
    [220, ITEM_HEIGHT * count],
    Object.fromEntries(
      Array.from({ length: count }, (_, i) => [
        `item${i}`,
        nest([0, ITEM_HEIGHT * i, 220, ITEM_HEIGHT], 'menuItem', menuItem),
      ]),
    ),
  );
const [sortMenu, elementMenu] = [menu(4), menu(9)];

/**
 * The arrow is turned half round about its own middle, so it keeps its place in the box.
 */
const menuButtonFace = {
  bg: panel([0, 0, 220, 60], 'plain'),
  title: menuTitle(56),
  arrow: image([180, 20, 28, 20], marks.arrow, {}, { pivot: [0.5, 0.5], rotation: 180 }),
};
const sortButton = component([220, 60], { ...menuButtonFace, sign: emblem(14, 14, 32, 'upgrade', 'gold') }, PRESS);
const elementButton = component([220, 60], { ...menuButtonFace, d: fitted([12, 12, 36, 36]) }, PRESS);

const emptyPrompt = component([600, 300], {
  sign: image([180, 0, 240, 240], picture(noPet())),
  text: label([0, 230, 600, 60], '暂无符合条件的召唤兽', 'title', CENTERED),
});

/**
 * The menus open upward: 308 + 240 and 8 + 540 both end at 548, just above the buttons at 554.
 * These heights come from menu(4) and menu(9), so a change in the number of rows means a new y and
 * height here. The prompt and the button for an empty list start hidden.
 */
const petList = component(PAGE_SIZE, {
  n2: list([2, 0, 1082, 544], { item: 'listCard', layout: 'flowRow', columnGap: 9, lineGap: 8, selection: 'none' }),
  tip: nest([242, 60, 600, 300], 'emptyPrompt', emptyPrompt, { visible: false }),
  btn_get: button([422, 380, 240, 72], '前往获取', 'gold', { visible: false }),
  countSign: emblem(12, 564, 40, 'paw-print', 'gold'),
  countName: label([62, 560, 130, 48], '已收集', 'name', { autoSize: 'shrink' }),
  txt_count: label([196, 560, 160, 48], '', 'title', { size: 30 }),
  n3: nest([614, 554, 220, 60], 'sortButton', sortButton),
  n11: nest([848, 554, 220, 60], 'elementButton', elementButton),
  n6: nest([614, 308, 220, 240], 'sortMenu', sortMenu),
  n13: nest([848, 8, 220, 540], 'elementMenu', elementMenu),
});

/**
 * Two mirrored columns, the second 664 to the right of the first: 50 becomes 714, 84 becomes 748
 * and 246 becomes 910. Each has three bonus values beside the names, with the row index as the
 * last argument.
 */
const swap = component(PAGE_SIZE, {
  ...pairSlot(1, 50),
  ...pairSlot(2, 714),
  plate1: panel([50, 340, 320, 220], 'ink'),
  ...bonusNames('first', 84, 374),
  ...{ n7: bonus(246, 374, 0), n9: bonus(246, 374, 1), n11: bonus(246, 374, 2) },
  plate2: panel([714, 340, 320, 220], 'ink'),
  ...bonusNames('second', 748, 374),
  ...{ n18: bonus(910, 374, 0), n20: bonus(910, 374, 1), n22: bonus(910, 374, 2) },
  circle: image([402, 40, 280, 280], picture(magicCircle(RAMPS.violet, 0.7))),
  sign: medalOf([482, 120, 120, 120], 'violet', 'cycle'),
  n27: cell([487, 352, 110, 110], 'item'),
  n28: button([432, 486, 220, 72], '置换'),
});

/**
 * Qualities count from 1 and RARITIES from 0, so quality 1 takes the entry at index 0.
 */
const qualityCard = (quality: 1 | 2 | 3) =>
  component(
    CARD,
    {
      bg: image([0, 0, ...CARD], picture(card(RARITIES[quality - 1]!))),
      sign: emblem(43, 58, 84, 'paw-print', 'gold'),
      count: label([10, 14, 146, 34], '', 'number', { size: 26 }),
      title: label([8, 180, 154, 46], '', 'title', CENTERED),
    },
    PRESS,
  );
/**
 * Built once, because the package registers these components and quality nests the very same ones.
 */
const qualityCards = { quality1: qualityCard(1), quality2: qualityCard(2), quality3: qualityCard(3) };
/**
 * Cards stand 215 apart: numbers 1, 2 and 3 give x = 340, 555 and 770. The title is filled in for
 * each nested card, since the component itself leaves it empty.
 */
const quality = (number: 1 | 2 | 3, title: string) =>
  nest([125 + 215 * number, 226, ...CARD], `quality${number}`, qualityCards[`quality${number}`], { title });

/**
 * The body measures 760 by 440, the size at which the skins of chongwuxitong draw tanchuang2.png.
 */
const batch = screen({
  shade: shade(),
  tanchuang2: body([260, 150, 760, 440]),
  ...titled(150, '批量分解'),
  n4: quality(1, '普通'),
  n5: quality(2, '稀有'),
  n6: quality(3, '传说'),
  note: label([300, 488, 680, 64], '分解所选品质中所有未锁定的召唤兽', 'body', { ...CENTERED, wrap: true }),
  n0: roundButton(982, 126, 'close'),
});

/** The list of pets, and the dialogs that work on several of them. */
const chongwuxitong2 = definePackage('chongwuxitong2', {
  ...{ listCard, menuItem, sortMenu, elementMenu, sortButton, elementButton, emptyPrompt },
  ...pickerParts,
  ...qualityCards,
  buchong1: petList,
  buchong2: swap,
  tanchuang2: batch,
  main: screen({ bg: frameA() }),
});
export default chongwuxitong2;

declare module '@/engine/ui/view' {
  interface UIPackages {
    chongwuxitong2: typeof chongwuxitong2;
  }
}
