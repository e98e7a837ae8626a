/*
 * Lays out the equipment page at 1280 by 720. The window with the portrait and the left column
 * nests a second layer that carries the slots, the side panel and the attributes, and an outer
 * screen adds the wallpaper. Because the nested layers begin at (0, 0) with the full size, their
 * elements share one set of coordinates. The slots are generated from a list of places, so their
 * order there decides their numbers.
 */
import { feature } from '#content/art/features';
import { RAMPS } from '#content/art/palette';
import { badge, button, cell, label, panel, picture, roundButton, screen } from '#content/ui/kit';
import { topBar } from '#content/ui/kit/pictures';
import { component, image, list, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { namePlate } from '../juese/art';
import { area, CENTERED, PRESS, rim, STILL, slot, wallpaper } from '../juese/parts';
import { dais, PANEL_SLOTS, SLOT } from './art';

const WHOLE: Rect = [0, 0, 1280, 720];
const FILL = { relate: ['width', 'height'] } as const;
/**
 * The corner of the side panel on the screen. The slots painted in its picture are shifted by it,
 * so (44, 66) becomes (802, 150), and panel, padlocks and slots stay aligned.
 */
const PANEL = [758, 84] as const;

const equipSlot = component(
  [SLOT, SLOT],
  {
    icon_bg: slot([0, 0, SLOT, SLOT]),
    n5: slot([10, 10, SLOT - 20, SLOT - 20]),
    n6: cell([0, 0, SLOT, SLOT], 'item', STILL),
    icon_red: badge(SLOT - 22, -8),
  },
  PRESS,
);
const skillCell = component(
  [60, 60],
  { icon_bg: slot([0, 0, 60, 60]), icon: slot([4, 4, 52, 52]), rim: rim(4, 4, 52) },
  PRESS,
);
/**
 * The backing is 38 high in a row of 42, which leaves a gap of 4 between rows. The list on the
 * page is 126 high and so holds exactly three.
 */
const attribute = component([444, 42], {
  bg: panel([0, 0, 444, 38], 'inset'),
  icon: slot([8, 3, 32, 32]),
  txt_sec: label([50, 0, 250, 38], '', 'body', { size: 20, autoSize: 'shrink' }),
  txt_value: label([300, 0, 130, 38], '', 'gold', { align: 'right', autoSize: 'shrink' }),
});

/**
 * The width is that of four cells of 60 with three gaps: 240 without a gap and 300 with a gap of
 * 20. Nothing scrolls, so a fifth cell would not fit. The item is found by name, so skillCell must
 * be in the package that uses the strip.
 */
export const skillStrip = (x: number, y: number, gap = 0) =>
  list([x, y, 240 + 3 * gap, 60], {
    item: 'skillCell',
    layout: 'row',
    columnGap: gap,
    scroll: 'none',
    selection: 'none',
  });

/** Five slots on each side of the portrait, then demon-king pieces, cards and guard stones in the panel. */
const places = [
  ...Array.from({ length: 10 }, (_, i) => [i % 2 ? 648 : 268, 110 + 118 * Math.floor(i / 2)] as const),
  ...PANEL_SLOTS.map(([x, y]) => [PANEL[0] + x, PANEL[1] + y] as const),
];
const heading = (rect: Rect, text: string) => label(rect, text, 'gold', { ...CENTERED, size: 20 });

/**
 * equip_0 to equip_9 flank the portrait, even numbers on the left, and equip_10 to equip_17 fill
 * the panel. The lock areas carry the same numbers from 10 on and come first, so that a visible
 * slot lies over its lock. The casts keep these generated keys out of the component's type, so a
 * misspelt slot name is not caught by the compiler.
 */
const Component2 = component([1280, 720], {
  n114: slot([...PANEL, 518, 340]),
  demon: heading([802, 97, 432, 34], '魔王装备'),
  cards: heading([802, 252, 208, 34], '卡牌'),
  stones: heading([1026, 252, 208, 34], '护石'),
  // Hidden slots show the painted padlocks, which tell when they are tapped that the slot is closed.
  ...(Object.fromEntries(
    places.slice(10).map(([x, y], i) => [`lock_${10 + i}`, area([x, y, SLOT, SLOT], {})]),
  ) as Record<never, never>),
  ...(Object.fromEntries(
    places.map(([x, y], i) => [`equip_${i}`, nest([x, y, SLOT, SLOT], 'equipSlot', equipSlot)]),
  ) as Record<never, never>),
  n64: slot([758, 418, 518, 222]),
  basics: label([798, 436, 260, 52], '基础属性', 'gold', { autoSize: 'shrink' }),
  btn_detail: button([1098, 434, 144, 56], '详情', 'dark'),
  att_list: list([795, 494, 444, 126], { item: 'attribute', selection: 'none' }),
  n165: button([770, 644, 230, 66], '预设', 'blue'),
  n162: button([1014, 644, 250, 66], '一键镶嵌'),
});

/**
 * The left column is centred near x 132: the dais (-8 + 140), the skill strip (12 + 120) and the
 * two buttons (24 + 108). The small figure is scaled to 0.85, so its 140 become 119 and centre
 * there as well. img_g is centred on 506, midway between the two columns of slots.
 */
const NewRoleWindow = screen({
  img_g: slot([226, 70, 560, 560], STILL),
  style_com: area([86, 96, 760, 730], { scale: 0.84 }),
  plate: image([0, 96, 262, 120], picture(namePlate(RAMPS.sapphire, 0)), {}, STILL),
  txt_name: label([20, 104, 230, 64], '', 'title', { size: 30, autoSize: 'shrink' }),
  level: label([20, 178, 130, 36], '玩家等级', 'gold', { size: 22, autoSize: 'shrink', wrap: false }),
  txt_level: label([156, 174, 90, 42], '', 'gold', { size: 28 }),
  dais: image([-8, 210, 280, 280], picture(dais()), {}, STILL),
  style_commini: area([72, 274, 140, 210], { scale: 0.85 }),
  jsjn_list: skillStrip(12, 496),
  btn_skill: button([24, 566, 216, 60], '技能', 'blue'),
  btn_handover: button([24, 630, 216, 60], '更换角色'),
  n146: nest(WHOLE, 'Component2', Component2),
  top: image([0, 0, 1280, 96], topBar, {}, { relate: ['width'] }),
  sign: image([20, 6, 60, 60], picture(feature('bag')), {}, { relate: ['left'] }),
  title: label([92, 4, 400, 64], '装备', 'headline', {}, { relate: ['left'] }),
  btn_close: roundButton(1206, 8, 'back', { relate: ['right'] }),
});

/**
 * These keys are the names used by the nest calls and list items above. zhuangbeichuandai_ui holds
 * nothing but an empty layer that follows the size of the screen.
 */
export const pageComponents = {
  equipSlot,
  skillCell,
  attribute,
  Component2,
  NewRoleWindow,
  newmainui: screen({ icon_rwbg: wallpaper(), n1: nest(WHOLE, 'NewRoleWindow', NewRoleWindow, FILL) }),
  zhuangbeichuandai_ui: screen({ view_layer: area(WHOLE, FILL) }),
};
