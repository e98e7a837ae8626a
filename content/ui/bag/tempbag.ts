/*
 * Builds the window for the bag of a dungeon run, with one page for the loot and one for the
 * hero's equipment, skills and attributes. `beibao_ui` is the outer frame: it has the tabs, the
 * close button and an empty `view_layer` of exactly the size of a page. Equipment slots get their
 * places from a function rather than from a written list, and `skins` draws the window, the tab
 * signs and the signs of empty slots.
 */
import { mark } from '#content/art/controls';
import { BLEED, dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { sockets } from '#content/art/sockets';
import { alcove, betterArrow, cabinet, camp, PART_SIGNS } from '#content/art/storage';
import { component, definePackage, group, image, list, loader, nest } from '@/engine/ui/author';
import { emptyHint, gearList, spreadMarks } from '../common/gearLists';
import { button, divider, floor, label, panel, picture, richLabel, roundButton, screen, shade } from '../kit';
import { tabs } from '../kit/pictures';
import { bleed, cells } from '../kit/shared';
import { emptySlot, stud, tileFrame } from '../pets/kaizhanxitong/art';

/**
 * Both pages and `equips` have this size. Placed at [70, 96] in the window, a page keeps 26 free
 * to the floor on all four sides.
 */
const PAGE = [1140, 570] as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTERED = { align: 'center', ...ONE_LINE } as const;
/**
 * For things that are pressed but keep no state, such as slots, loot cells and skills. The tabs
 * need radio behaviour and bring their own options.
 */
const PRESS = { extension: 'button', button: { downScale: 0.95 } } as const;
/**
 * Ties an element to the `up` page of the `button` controller, so it is hidden on the other one.
 * The name has to match a page that the component declares.
 */
const UP = { pages: { button: ['up'] } };
const SELECTED = { pages: { button: ['selected'] } };
/**
 * This row lies at y 60, on the same line as `txt_bd`, so a skill shows either that text or this
 * group.
 */
const ENERGY = { group: 'energycd' };

/**
 * Plates and labels come in pairs on the same rectangle, one for each page of the controller, and
 * only `sign` is common to both. The caption has to be set on `title` and `title1` alike, or it is
 * missing in one of the states.
 */
const title = component(
  [220, 60],
  {
    plate: image(bleed([0, 0, 220, 60]), tabs.top, {}, UP),
    plate_on: image(bleed([0, 0, 220, 60]), tabs.topOn, {}, SELECTED),
    sign: loader([14, 10, 42, 42], { fit: 'scale' }),
    title: label([66, 2, 140, 56], '', 'name', { size: 24, color: '#c8d4f6', ...CENTERED }, UP),
    title1: label([66, 2, 140, 56], '', 'title', CENTERED, SELECTED),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

const slot = component([96, 96], { zb: loader([7, 7, 82, 82], { fit: 'scaleFree' }) }, PRESS);

/** By position: two columns beside the model; below it eyes, cards and rocks, and last the demon king's. */
const BELOW = [8, 9, 14, 15, 16, 17, 10, 11, 12, 13];
/**
 * Works for positions 0 to 17. A position that is not in BELOW gives index -1 and so x = -120,
 * left of the page.
 */
function placeOf(position: number): readonly [number, number] {
  // Even positions go to the left column and odd ones to the right, two to a row: position 5 lands
  // at [446, 234]. The last row ends at 432, clear of the slots at 468.
  if (position < 8) return [position % 2 ? 446 : 18, 30 + 102 * (position >> 1)];
  const at = BELOW.indexOf(position);
  // Each pair is set off by 30 more than the one before, and the minimum stops this at the fourth
  // pair, so the last four slots stand together. Position 15 has index 3 and x = 10 + 300 + 30 =
  // 340; position 13 has index 9 and x = 10 + 900 + 90 = 1000, which ends at 1096 of 1140.
  return [10 + 100 * at + 30 * Math.min(3, at >> 1), 468];
}

/**
 * The length has to equal 8 plus the entries of BELOW. As the keys are computed, the compiler
 * knows them only as strings and does not catch a wrong `equip_` number.
 */
const equips = component(
  PAGE,
  Object.fromEntries(Array.from({ length: 18 }, (_, i) => [`equip_${i}`, nest([...placeOf(i), 96, 96], 'slot', slot)])),
);

/**
 * The text grows with its content while the component stays 190 high, so a long description
 * scrolls inside the skill pop-up.
 */
const description = component(
  [400, 190],
  { txt: richLabel([0, 0, 400, 30], '', 'body', { size: 20, autoSize: 'height', valign: 'top', lineSpacing: 4 }) },
  { scroll: 'vertical' },
);

/** The bag of a dungeon run. */
const tempbag = definePackage('tempbag', {
  title,
  slot,
  equips,
  description,
  model: component([340, 430], {}, { opaque: true }),
  loot_cell: component(
    [110, 110],
    {
      ...cells.itemNew.children,
      ...spreadMarks,
      img_s1: image([34, 34, 42, 42], picture(mark('cancel', 42, RAMPS.ruby)), {}, { visible: false }),
      point3: image([42, 2, 26, 30], picture(betterArrow()), {}, { visible: false }),
    },
    PRESS,
  ),
  beibao_tanxian: component(PAGE, {
    camp: image([0, 0, 280, 570], picture(camp(280, 570))),
    caption: label([16, 456, 248, 40], '冒险包裹', 'title', CENTERED),
    line: divider([30, 496, 220]),
    capacity: label([16, 514, 248, 40], '', 'gold', CENTERED),
    cabinet: image([290, 0, 850, 570], picture(cabinet(850, 570, [10, 12, 830, 546]))),
    sockets: image([310, 22, 819, 472], picture(sockets(7, 4, 117, 118)), {}, { touchable: false }),
    list: gearList([305, 18, 822, 534], 7, 8, 'loot_cell'),
    empty: group(),
    ...emptyHint(715, 280, '包裹里还没有战利品', 'empty'),
  }),
  skill: component(
    [84, 84],
    { icon: loader([4, 4, 76, 76], { fit: 'scale' }), frame: image([0, 0, 84, 84], picture(tileFrame(RAMPS.gold))) },
    PRESS,
  ),
  attribute: component([424, 66], {
    bg: panel([0, 4, 424, 58], 'inset'),
    stud: image([16, 26, 14, 14], picture(stud)),
    txt_sec: label([42, 4, 220, 58], '', 'body', ONE_LINE),
    txt_value: label([266, 4, 142, 58], '', 'gold', { size: 26, align: 'right', ...ONE_LINE }),
  }),
  beibao_juese: component(PAGE, {
    alcove: image([0, 0, 560, 458], picture(alcove(560, 458, 404, RAMPS.sapphire))),
    style_com: nest([110, 4, 340, 430], 'model'),
    skill_board: panel([570, 2, 104, 454], 'plain'),
    skill_caption: label([574, 12, 96, 36], '技能', 'gold', CENTERED),
    list_skills: list([580, 60, 84, 384], { item: 'skill', lineGap: 14, selection: 'none' }),
    board: panel([686, 2, 452, 454], 'plain'),
    crest: image([842, 304, 140, 140], picture(mark('swords-emblem', 140, RAMPS.ink)), {}, { alpha: 0.5 }),
    txt_name: label([704, 12, 256, 60], '', 'title', ONE_LINE),
    btn_detail: button([970, 12, 156, 60], '详情', 'blue'),
    line: divider([700, 74, 424]),
    att_list: list([700, 94, 424, 352], { item: 'attribute', selection: 'none' }),
    shelf: panel([2, 466, 1136, 100], 'inset'),
    equips: nest([0, 0, ...PAGE], 'equips', equips),
  }),
  skillDetail_tap: component([440, 330], {
    bg: panel([0, 0, 440, 330], 'tooltip'),
    txt_name: label([20, 12, 400, 44], '', 'title', ONE_LINE),
    txt_bd: label([20, 60, 400, 36], '', 'gold', ONE_LINE),
    energycd: group(),
    cooling: label([20, 60, 100, 36], '冷却', 'hint', ONE_LINE, ENERGY),
    txt_cooling: label([122, 60, 110, 36], '', 'gold', ONE_LINE, ENERGY),
    expend: label([236, 60, 80, 36], '能量', 'hint', ONE_LINE, ENERGY),
    txt_expend: label([318, 60, 106, 36], '', 'gold', ONE_LINE, ENERGY),
    line: divider([20, 100, 400]),
    desc: nest([20, 124, 400, 190], 'description', description),
  }),
  beibao_ui: screen({
    mask: shade(),
    floor: floor([44, 70, 1192, 622]),
    tabs: list([84, 10, 460, 62], { item: 'title', layout: 'row', columnGap: 8, scroll: 'none' }),
    bjx1: loader([44 - BLEED, 70 - BLEED, 1192 + 2 * BLEED, 622 + 2 * BLEED], { fit: 'scaleFree' }),
    view_layer: nest([70, 96, ...PAGE], 'ui://common/empty'),
    btn_close: roundButton(1198, 36, 'close'),
  }),
});
export default tempbag;

/**
 * The first sign gets number 1, not 0. The second spread comes later on purpose: where PART_SIGNS
 * already has one of its numbers, the sign given here wins.
 */
const SLOT_SIGNS = {
  ...Object.fromEntries(PART_SIGNS.map((shape, i) => [i + 1, shape])),
  ...{ 10: 'eyeball', 11: 'crowned-skull', 15: 'card-random', 17: 'rune-stone', 18: 'rune-stone' },
};

/**
 * The first picture has the 1192 by 622 of the window's floor; its loader adds BLEED on each side
 * for the border.
 */
export const skins = {
  'bjx1.png': dialog(1192, 622, 'ink'),
  'tab_0.png': mark('knapsack', 44, RAMPS.leather, RAMPS.gold),
  'tab_1.png': mark('breastplate', 44, RAMPS.steel, RAMPS.gold),
  ...Object.fromEntries(Object.entries(SLOT_SIGNS).map(([no, shape]) => [`zb_${no}.png`, emptySlot(shape)])),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    tempbag: typeof tempbag;
  }
}
