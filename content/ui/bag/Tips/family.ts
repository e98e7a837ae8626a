/*
 * Builds the tips of special equipment from a stock of text blocks. Helpers make the blocks as a
 * title band with numbered lines on a fixed pitch, and each tip picks the blocks it needs. A
 * function works out where the frame and the board stand for a given block width, and where the
 * blocks start. The blocks of a tip are all placed at that same starting point, so they cover one
 * another until code moves them. Components are nested by name, which is why the parts are
 * exported along with the screens.
 */
import { RAMPS } from '#content/art/palette';
import { heading, medallion, showcase } from '#content/art/tips';
import { button, cell, divider, label, panel, picture, richLabel, screen, shade } from '#content/ui/kit';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef, TextStyle } from '@/engine/ui/schema';
import { CENTERED, FIT, pane, placing, SHRINK, shared } from './shared';

/** The tips of special equipment: one frame on the left, and a board with the member's blocks beside it. */

const LINE = 26;
/**
 * Height of the title strip: lines start here, 4 below the title band, which is LINE high.
 */
const HEAD = 30;
/**
 * NARROW and WIDE are the two block widths. A block belongs on a board from pair with the same
 * width, or it overruns the board or leaves a gap.
 */
const NARROW = 335;
const WIDE = 448;
const TOP = 60;
const FRAME_WIDTH = 400;

/**
 * With the default x of 10, the 10 taken off the width makes the line end exactly at the block's
 * right edge.
 */
const line = (y: number, width: number, text = '', more: TextStyle = {}, x = 10) =>
  richLabel([x, y, width - 10, LINE], text, 'body', { size: 19, ...SHRINK, ...more });
const paragraph = (x: number, y: number, width: number) =>
  richLabel([x, y, width, 48], '', 'hint', { ...SHRINK, wrap: true, valign: 'top' });
/**
 * Returned as loose children, not as a component, so a block can spread them in or, like
 * family_pair, take them one by one and give the title another name.
 */
const titled = (width: number, title = '') => ({
  band: image([0, 0, width, LINE], picture(heading(width, '#3a4d86', 0.9))),
  title: richLabel([4, 0, width - 4, LINE], title, 'gold', { size: 19, ...SHRINK }),
});
/**
 * Names count from 1 but make gets an index from 0: 'line' with 3 gives line1 to line3 from 0 to
 * 2. The cast to an empty record keeps a general string key out of the component's type, so the
 * numbered names are also unknown to the type checker.
 */
const numbered = (prefix: string, count: number, make: (i: number) => NodeDef<'rich'>) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [prefix + (i + 1), make(i)])) as Record<never, never>;
/** A title above the lines `line1`, `line2` and so on. */
const block = (width: number, count: number, title = '', texts: readonly string[] = [], more: TextStyle = {}) =>
  component([width, HEAD + LINE * count], {
    ...titled(width, title),
    ...numbered('line', count, (i) => line(HEAD + LINE * i, width, texts[i], more)),
  });
/**
 * Even indexes go left and odd ones right, two to a row. For WIDE and HEAD, index 3 gives y 30 +
 * 26 = 56 and x 10 + 224 = 234, and numbered calls it zuhe4.
 */
const inTwoColumns = (width: number, top: number) => (i: number) =>
  line(top + LINE * (i >> 1), width / 2, '', {}, 10 + (i % 2) * (width / 2));

/**
 * One text for each of the five lines of family_stages. A block given fewer texts than lines
 * leaves the others empty, since an undefined text falls back to ''.
 */
const STAGES = [
  '一阶：攻击提高3%',
  '二阶：生命提高5%',
  '三阶：防御提高8%',
  '四阶：暴击伤害提高15%',
  '五阶：全属性提高10%',
];

/**
 * The keys are the component names that part and the lists use. In family_suit the state lines
 * fill the odd rows between the fixed ones: 'four' is at 30 + 52 = 82 and state2 right below it at
 * 30 + 78 = 108. In family_pair the zh lines go on after the two zuhe lines, so zh1 is also at 82.
 */
const parts = {
  family_pane: pane(352, 'hint', { size: 18, align: 'center' }),
  family_lore: pane(NARROW, 'hint', { size: 18, align: 'center' }),
  family_share: component(
    [60, 60],
    { face: image([6, 6, 48, 48], picture(medallion('chat-bubble', RAMPS.sapphire, 48))) },
    { extension: 'button' },
  ),
  family_section: block(NARROW, 3),
  family_base: block(WIDE, 5, '【基础属性】'),
  family_tier: block(WIDE, 3),
  family_best: block(WIDE, 3, '【极品属性】', [], { color: '#6fc0ff' }),
  family_special: block(NARROW, 3, '', [], { color: '#6fc0ff' }),
  family_stages: block(NARROW, 5, '【魔器套装】', STAGES, { color: '#7ff29a' }),
  family_enchant: block(WIDE, 4),
  family_gift_suit: block(NARROW, 5, '【天赐套装】'),
  family_gift: block(NARROW, 1, '【天赐属性】'),
  family_gift_entries: block(NARROW, 5, '【天赐词条】'),
  family_pieces: component([WIDE, HEAD + 3 * LINE], {
    ...titled(WIDE, '【组合】'),
    ...numbered('zuhe', 6, inTwoColumns(WIDE, HEAD)),
  }),
  family_pair: component([NARROW, HEAD + 5 * LINE], {
    band: titled(NARROW).band,
    zhtitle: titled(NARROW).title,
    ...numbered('zuhe', 2, (i) => line(HEAD + LINE * i, NARROW)),
    ...numbered('zh', 3, (i) => line(HEAD + LINE * (i + 2), NARROW)),
  }),
  family_suit: component([WIDE, HEAD + 6 * LINE], {
    ...titled(WIDE),
    two: line(HEAD, WIDE),
    four: line(HEAD + 2 * LINE, WIDE),
    five: line(HEAD + 4 * LINE, WIDE, '五件：全属性提高5%'),
    ...numbered('state', 3, (i) => line(HEAD + LINE * (2 * i + 1), WIDE, '', { size: 18 })),
  }),
  family_affix: component([WIDE, HEAD + LINE + 48], {
    ...titled(WIDE, '【词缀】'),
    label: line(HEAD, WIDE),
    values: paragraph(10, HEAD + LINE, WIDE - 10),
  }),
  family_enchant_suit: component([WIDE, 250], {
    ...titled(WIDE),
    two: line(HEAD, WIDE),
    four: line(HEAD + LINE, WIDE),
    six_icon: loader([8, 94, 60, 60], FIT),
    six: line(88, WIDE - 68, '', { color: '#ffd873' }, 78),
    six_desc: paragraph(78, 114, WIDE - 78),
    eight_icon: loader([8, 176, 60, 60], FIT),
    eight: line(170, WIDE - 68, '', { color: '#ffd873' }, 78),
    eight_desc: paragraph(78, 196, WIDE - 78),
  }),
};
const part = placing(parts);
const SHOWN = { group: 'show_group' };
/**
 * The captions are centred under their buttons: x 282 plus half of 104 gives 334, the middle of
 * the share button at 304.
 */
const caption = (x: number, text: string) => label([x, 200, 104, 26], text, 'name', { size: 18, ...CENTERED }, SHOWN);

/**
 * The showcase is drawn around (192, 140), and with the offset of 8 that is (200, 148), the centre
 * of the icon's cell; move one and the other has to follow. txt_lock and txt_unlock lie on the
 * same spot, so only one may be visible at a time.
 */
const family_frame = component([FRAME_WIDTH, 590], {
  board: panel([0, 0, FRAME_WIDTH, 590], 'ink'),
  head: image([8, 8, 384, 280], picture(showcase(RAMPS.ink, 384, 280, [192, 140, 84]))),
  txt_name: richLabel([22, 16, 356, 62], '', 'name', { size: 24, ...CENTERED, wrap: true }),
  icon: cell([145, 93, 110, 110], 'item'),
  tip_eff: nest([145, 93, 110, 110], 'ui://common/empty', undefined, { touchable: false }),
  txt_score: label([22, 234, 356, 38], '', 'gold', { size: 26, ...CENTERED }),
  show_group: group(),
  btn_lock: shared('tip_lock', [36, 142], SHOWN),
  txt_lock: caption(14, '锁定'),
  txt_unlock: caption(14, '解锁'),
  btn_show: part('family_share', [304, 142], SHOWN),
  txt_show: caption(282, '展示'),
  txt_part: label([28, 298, 172, 32], '', 'body', SHRINK),
  txt_quality: richLabel([200, 298, 172, 32], '', 'body', { ...SHRINK, align: 'right' }),
  txt_grade: richLabel([28, 332, 172, 30], '', 'body', { size: 20, ...SHRINK }),
  jiaoyi: label([200, 332, 172, 30], '', 'body', { size: 20, ...SHRINK, align: 'right' }),
  txt_need: label([28, 364, 344, 30], '', 'body', { size: 20, ...SHRINK }),
  rule: divider([40, 400, 320]),
  desc: part('family_pane', [24, 424, 78]),
  btn1: button([23, 510, 170, 60], '卸下'),
  btn2: button([207, 510, 170, 60], '替换', 'blue'),
});

/** The frame and the board, centred together; `at` is where the blocks lie, which code stacks. */
function pair(blockWidth: number) {
  // Leaves a margin of 16 on both sides of the blocks, which is why the blocks start at x + 16.
  const boardWidth = blockWidth + 32;
  // Rounded to stay on whole pixels. WIDE gives a board of 480, left 195 and blocks from x 621;
  // NARROW gives a board of 367, where 251.5 rounds to 252 and the blocks start at 678.
  const left = Math.round((1280 - FRAME_WIDTH - 10 - boardWidth) / 2);
  const x = left + FRAME_WIDTH + 10;
  return {
    at: [x + 16, TOP + 18] as const,
    both: {
      frame: nest([left, TOP, FRAME_WIDTH, 590], 'family_frame', family_frame),
      bg: image([x, TOP - 8, boardWidth, 590], panel([0, 0, 0, 0], 'tooltip').image!.src!),
    },
  };
}
const wide = pair(WIDE);
const narrow = pair(NARROW);
/**
 * One definition shared by three narrow tips, so a change here reaches all of them. Its rows are
 * as wide as the list, since family_section is also NARROW.
 */
const sections = list([...narrow.at, NARROW, 220], {
  item: 'family_section',
  scroll: 'none',
  selection: 'none',
  lineGap: 5,
});

/**
 * tip_eff2 takes its area from the board's own rect, so it keeps covering the board when pair
 * changes.
 */
export const familyTips = {
  ...parts,
  family_frame,
  tip_taozhuang: screen({
    ...wide.both,
    base: part('family_base', wide.at),
    suit: part('family_suit', wide.at),
    affix: part('family_affix', wide.at),
  }),
  tip_zzzb_new: screen({
    backdrop: shade(),
    ...wide.both,
    base: part('family_base', wide.at),
    jipinGroup: part('family_best', wide.at),
    zuhe_group: part('family_pieces', wide.at),
    tier1: part('family_tier', wide.at),
    tier2: part('family_tier', wide.at),
  }),
  tip_djzb_fm: screen({
    ...wide.both,
    base: part('family_base', wide.at),
    enchant: part('family_enchant', wide.at),
    suit: part('family_enchant_suit', wide.at),
  }),
  tip_zb_moqi: screen({
    ...narrow.both,
    list: sections,
    teshu_group: part('family_special', narrow.at),
    stages: part('family_stages', narrow.at),
  }),
  tip_zb_tc: screen({
    ...narrow.both,
    list: sections,
    suit: part('family_gift_suit', narrow.at),
    attribute: part('family_gift', narrow.at),
    entries: part('family_gift_entries', narrow.at),
  }),
  tip_zb_ro_1: screen({
    ...narrow.both,
    tip_eff2: nest(narrow.both.bg.rect, 'ui://common/empty', undefined, { touchable: false }),
    list: sections,
    teshu_group: part('family_special', narrow.at),
    zuhe_group: part('family_pair', narrow.at),
    down_group: part('family_lore', [...narrow.at, 54]),
  }),
};
