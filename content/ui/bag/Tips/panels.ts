/*
 * Builds the detail cards for equipment, items and buildings, and the screens that show them.
 * Small panes and rows come first, then the cards that hold them, and last the screens that place
 * the cards, each layer nesting the one before it by name. Blocks that serve only some cases are
 * grouped or start hidden. The pictures drawn at the end match the sizes of the areas in the
 * cards' heads.
 */
import { mark } from '#content/art/controls';
import { QUALITY, RAMPS } from '#content/art/palette';
import { downArrow, heading, lamp, showcase } from '#content/art/tips';
import { button, label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import { CENTERED, FIT, flowing, pane, placing, SHRINK, STRETCH, shared, sharedParts } from './shared';

/** The three detail panels, 460 × 616, and the tip windows around them. */

const CARD = [460, 616] as const;
/**
 * The board is tied to the card's height and the buttons to its bottom, so a card that changes
 * height keeps them together.
 */
const BOTTOM = { relate: ['bottom'] } as const;
const board = (look: 'paper' | 'ink') => panel([0, 0, ...CARD], look, { relate: ['height'] });
/**
 * A card is 460 wide, so two buttons of 190 at 32 and 238 leave 32 at each side and 16 between
 * them. A single one at 135 has 135 on both sides.
 */
const action = (x: number, title: string, look: 'gold' | 'blue' | 'red' = 'gold') =>
  button([x, 538, 190, 60], title, look, BOTTOM);
/**
 * Made once and used for two bands, in build_furniture and in the building card.
 */
const inkHeading = picture(heading(420, '#3a4d86', 0.9));
/**
 * The string has to equal the key of a group() in the same component: 'skill' in build_furniture,
 * and 'chuanqi_group' for EXCLUSIVE in tip_zb_new.
 */
const SKILL = { group: 'skill' };
const EXCLUSIVE = { group: 'chuanqi_group' };

/**
 * tip_zb_section, build_trait and build_skill are also named as list items, so renaming a key here
 * means changing the list that uses it. build_furniture and build_statue have the same size
 * because they take turns in one place.
 */
const parts = {
  lore_pane: pane(280, 'hint', { size: 18, color: '#dfe5f5' }),
  exclusive_pane: pane(396, 'body', { size: 18 }),
  paper_pane: pane(412, 'paper'),
  effect_pane: pane(412, 'paper', { color: '#1f6fd6' }),
  source_pane: component([412, 52], { des3: flowing(412, 'paperHint', { size: 18 }) }, { scroll: 'vertical' }),
  ink_pane: pane(412, 'hint', { size: 18 }),
  tip_zb_section: component([420, 54], {
    band: image([0, 0, 420, 26], picture(heading(420, '#c9a468', 0.55))),
    title: label([0, 0, 420, 26], '', 'paperTitle', { size: 19 }),
    att_list: nest([0, 30, 420, 26], 'ui://common/empty'),
  }),
  build_trait: component([420, 34], {
    element: loader([4, 2, 30, 30], FIT),
    txt: richLabel([42, 0, 374, 34], '', 'body', { size: 20, ...SHRINK }),
  }),
  build_skill: component([420, 56], {
    name: label([4, 0, 170, 28], '', 'gold', { size: 20, ...SHRINK }),
    chance: richLabel([176, 0, 240, 28], '', 'hint', { align: 'right', ...SHRINK }),
    content: richLabel([4, 28, 412, 26], '', 'body', { size: 18, autoSize: 'height', valign: 'top' }),
  }),
  build_furniture: component([420, 280], {
    band: image([0, 0, 420, 26], inkHeading),
    title: label([8, 0, 400, 26], '', 'gold', { size: 20 }),
    traits: list([0, 32, 420, 104], { item: 'build_trait', selection: 'none' }),
    note: richLabel([4, 138, 412, 48], '', 'hint', { ...SHRINK, wrap: true }),
    skill: group(),
    skill_bg: panel([0, 192, 420, 82], 'inset', SKILL),
    skill_name: label([14, 198, 330, 30], '', 'gold', SHRINK, SKILL),
    skill_text: richLabel([14, 228, 336, 40], '', 'body', { size: 19, ...SHRINK }, SKILL),
    btn_explain: roundButton(354, 203, 'help', SKILL),
  }),
  build_statue: component([420, 280], {
    title_bg: loader([0, 0, 420, 26], STRETCH),
    title: label([8, 0, 400, 26], '', 'gold', { size: 20 }),
    portrait: loader([4, 32, 64, 64], FIT),
    skill_icon: loader([78, 36, 56, 56], FIT),
    skill_name: label([146, 36, 270, 56], '', 'name', SHRINK),
    skills: list([0, 102, 420, 174], { item: 'build_skill', selection: 'none', lineGap: 8 }),
  }),
};
/**
 * Has to stand between parts and panels: it needs the finished parts, and the panels call it while
 * they are being built.
 */
const part = placing(parts);

/**
 * Some children overlap on purpose of place. In tip_zb_new the exclusive block covers y 430 to 530
 * while the attribute list reaches 528, and btn_choose lies across both btn_up and btn_down, so
 * code has to choose what is shown. In tips_build_panel the furniture and the statue both start
 * hidden at (20, 172) and end at 452, just above the description band at 454; show one of them.
 */
const panels = {
  tip_zb_new: component(CARD, {
    board: board('paper'),
    tcbg: loader([8, 8, 444, 176], STRETCH),
    icon_zb: loader([308, 40, 136, 136], FIT),
    zb_name: label([22, 10, 362, 46], '', 'title', { size: 25, ...SHRINK, wrap: true }),
    zb_qul_txt: label([22, 54, 130, 28], '', 'gold', { size: 20, ...SHRINK }),
    zb_pos_txt: label([156, 54, 146, 28], '', 'name', { size: 20, ...SHRINK }),
    zb_limit_title: label([22, 84, 130, 26], '', 'body', { size: 18, ...SHRINK }),
    zb_limit_txt: label([156, 84, 146, 26], '', 'name', { size: 18, ...SHRINK }),
    zb_desc: part('lore_pane', [22, 116, 50]),
    title: loader([-14, -14, 44, 44], FIT, { visible: false }),
    btn_lock: shared('tip_lock', [390, 8]),
    zb_attList: list([20, 188, 420, 340], { item: 'tip_zb_section', selection: 'none', lineGap: 6 }),
    more: image([408, 500, 28, 22], picture(downArrow), {}, { visible: false, touchable: false }),
    chuanqi_group: group(),
    chuanqi_bg: image([12, 430, 436, 100], panel([0, 0, 0, 0], 'plain').image!.src!, {}, EXCLUSIVE),
    chuanqi_title: richLabel([32, 438, 396, 28], '', 'gold', { size: 20, ...SHRINK }, EXCLUSIVE),
    chuanqi_desc: part('exclusive_pane', [32, 468], EXCLUSIVE),
    btn_up: action(32, '卸下'),
    btn_down: action(238, '替换', 'blue'),
    btn_choose: action(135, '选择'),
  }),
  tip_wupin_panel: component(CARD, {
    board: board('paper'),
    tcbg: loader([8, 8, 444, 250], STRETCH),
    icon: loader([140, 58, 180, 180], FIT),
    name: label([44, 16, 372, 42], '', 'title', CENTERED),
    quality: label([24, 210, 120, 30], '', 'gold', SHRINK),
    count_title: label([326, 184, 110, 26], '数量', 'body', { size: 18, align: 'right' }),
    count: label([326, 210, 110, 30], '', 'number', { size: 24, ...SHRINK }),
    pane1: part('paper_pane', [24, 266]),
    pane2: part('effect_pane', [24, 350]),
    pane3: part('source_pane', [24, 410]),
    numShow: shared('count_picker', [20, 472], BOTTOM),
    btn1: action(32, '使用'),
    btn2: action(238, '分解', 'blue'),
  }),
  tips_build_panel: component(CARD, {
    board: board('ink'),
    grade_bg: loader([8, 8, 444, 160], STRETCH),
    icon_bg: loader([294, 16, 140, 140], FIT),
    icon: loader([299, 21, 130, 130], FIT),
    name: label([22, 18, 272, 42], '', 'title', SHRINK),
    kind: loader([22, 66, 44, 44], FIT),
    grade_plate: panel([76, 70, 130, 36], 'note'),
    grade: richLabel([80, 70, 122, 36], '', 'paperTitle', { size: 20, ...CENTERED }),
    preview: group(),
    preview_mark: image([24, 120, 26, 26], picture(mark('rolling-dices', 26, RAMPS.silver)), {}, { group: 'preview' }),
    preview_note: label(
      [56, 118, 236, 30],
      '属性在获得时随机生成',
      'body',
      { size: 18, ...SHRINK },
      { group: 'preview' },
    ),
    furniture: part('build_furniture', [20, 172], { visible: false }),
    statue: part('build_statue', [20, 172], { visible: false }),
    desc_band: image([20, 454, 420, 26], inkHeading),
    desc_title: label([28, 454, 400, 26], '', 'gold', { size: 20 }),
    desc: part('ink_pane', [24, 484, 48]),
    btn_decompose: action(135, '分解', 'red'),
  }),
};
/**
 * Cards are centred on a screen of 1280 by 720: (1280 - 460) / 2 = 410 and (720 - 616) / 2 = 52.
 * For two cards with a gap of 32 the left one starts at (1280 - 952) / 2 = 164.
 */
const card = placing(panels);

/**
 * The parts and panels are exported with the screens because the screens and lists find them by
 * name in the package. The comparison screen uses tip_zb_new twice, so a change to that card shows
 * on both sides.
 */
export const panelTips = {
  ...sharedParts,
  ...parts,
  ...panels,
  tip_zb_new_tc: screen({ panel: card('tip_zb_new', [410, 52]) }),
  tip_zb_new_tc1: screen({
    panel: card('tip_zb_new', [164, 40]),
    worn_title: label([656, 4, 460, 34], '当前装备信息', 'gold', CENTERED),
    worn: card('tip_zb_new', [656, 40]),
  }),
  tip_wupin: screen({ panel: card('tip_wupin_panel', [410, 52]), btn_close: roundButton(834, 30, 'close') }),
  tips_build: screen({ panel: card('tips_build_panel', [410, 52]), btn_close: roundButton(834, 30, 'close') }),
};

/**
 * The order sets the file number, counted from 1: 'snowflake-2' becomes tz_1.png and 'sun'
 * tz_4.png.
 */
const SUITS = ['snowflake-2', 'dragon-head', 'crown', 'sun'];

/**
 * Each quality gives two pictures numbered by its index from 0: kw at 444 by 176 for the head of
 * the equipment card, kv at 444 by 250 for that of the item card. The kv showcase centres on (222,
 * 140), which with the offset of 8 is (230, 148), the middle of the item's icon. Reordering
 * QUALITY therefore changes which picture a number means. In the lamps, a doubled number such as
 * tzsx_2_2 is the steel twin of the coloured tzsx_2.
 */
export const panelSkins = {
  ...Object.fromEntries(
    QUALITY.flatMap((tone, quality) => [
      [`tips/kw${quality}.png`, showcase(RAMPS[tone], 444, 176, [368, 96, 66])],
      [`tips/kv${quality}.png`, showcase(RAMPS[tone], 444, 250, [222, 140, 92])],
    ]),
  ),
  'tips/kw11.png': showcase(RAMPS.ink, 444, 176, [368, 96, 66]),
  ...Object.fromEntries(SUITS.map((shape, i) => [`cangku/tz_${i + 1}.png`, mark(shape, 26, RAMPS.amber)])),
  'cangku/tzsx_1.png': lamp(RAMPS.jade),
  'cangku/tzsx_1_1.png': lamp(RAMPS.steel),
  'cangku/tzsx_2.png': lamp(RAMPS.amber),
  'cangku/tzsx_2_2.png': lamp(RAMPS.steel),
  'cangku/tzsx_3.png': lamp(RAMPS.ruby),
  'cangku/tzsx_3_3.png': lamp(RAMPS.steel),
};
