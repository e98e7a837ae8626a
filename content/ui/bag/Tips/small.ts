/*
 * Lays out three tips as whole screens, one for an expiring item and two for skills, and draws
 * pictures for their loaders. Coordinates count from the screen and not from the board, so moving
 * a board means moving everything on it. The three boards are 460 wide and centred on x 640, y
 * 355; a board that grows by 20 has to start 10 higher to stay there.
 */
import { itemFrame } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { showcase } from '#content/art/tips';
import { button, cell, divider, label, panel, picture, richLabel, screen } from '#content/ui/kit';
import { image, loader, nest } from '@/engine/ui/author';
import { CENTERED, FIT, pane, placing, SHRINK, STRETCH, shared } from './shared';

const parts = { time_pane: pane(412, 'body') };
const WRAPPED = { ...SHRINK, wrap: true, valign: 'top', size: 20 } as const;
/**
 * Fills two columns row by row: the lowest bit of `i` picks the column and `i >> 1` the row. Index
 * 3 lands at [646, 356] and index 4 at [446, 390], which ends at 422, just above the divider at
 * 430. A sixth label would still fit beside it, but a seventh would start at 424 and run across
 * the divider.
 */
const attribute = (i: number) =>
  label([446 + 200 * (i % 2), 322 + 34 * (i >> 1), 196, 32], '', 'body', { size: 20, ...SHRINK, color: '#7ff29a' });

/**
 * `parts` is spread in because `desc` nests `time_pane` by name. In the first tip `btn1` and
 * `btn2` have the same rectangle, so showing both at once stacks them.
 */
export const smallTips = {
  ...parts,
  /** An item that expires. */
  tip_wupin_time: screen({
    board: panel([410, 110, 460, 490], 'ink'),
    head: image([418, 118, 444, 170], picture(showcase(RAMPS.ink, 444, 170, [82, 82, 70]))),
    icon: cell([445, 145, 110, 110], 'item'),
    tip_eff: nest([445, 145, 110, 110], 'ui://common/empty', undefined, { touchable: false }),
    txt_name: label([584, 134, 266, 66], '', 'title', { ...SHRINK, size: 24, wrap: true }),
    count_title: label([584, 204, 100, 30], '数量', 'body', { size: 20, ...SHRINK }),
    txt_count: label([688, 204, 160, 30], '', 'gold'),
    jiaoyi: label([584, 238, 266, 30], '', 'name', { size: 20 }),
    desc: placing(parts)('time_pane', [434, 300, 96]),
    time_bg: panel([430, 402, 420, 40], 'inset'),
    txt_time: label([440, 402, 400, 40], '', 'body', { size: 20, ...CENTERED }),
    numShow: shared('count_picker', [430, 452]),
    btn1: button([545, 522, 190, 60], '使用'),
    btn2: button([545, 522, 190, 60], '丢弃', 'red'),
  }),
  /** A skill that gives attributes. */
  tips_shuxing: screen({
    board: panel([410, 140, 460, 430], 'ink'),
    head: image([418, 148, 444, 160], picture(showcase(RAMPS.amber, 444, 160, [80, 78, 66]))),
    img_skill: loader([450, 178, 96, 96], FIT),
    txt_name: label([580, 170, 270, 48], '', 'title', SHRINK),
    fight_title: label([580, 228, 90, 40], '战力', 'name', SHRINK),
    fight_txt: label([674, 228, 176, 40], '', 'gold', { size: 30, ...SHRINK }),
    txt_sx1: attribute(0),
    txt_sx2: attribute(1),
    txt_sx3: attribute(2),
    txt_sx4: attribute(3),
    txt_sx5: attribute(4),
    rule: divider([450, 430, 380]),
    txt_desc: richLabel([440, 456, 400, 92], '', 'body', WRAPPED),
  }),
  tips_jineng: screen({
    board: panel([410, 130, 460, 450], 'ink'),
    long_bg: loader([418, 138, 444, 160], STRETCH),
    tubiao_bg: loader([443, 161, 110, 110], FIT),
    img_icon: loader([452, 170, 92, 92], FIT),
    txt_name: label([580, 164, 270, 48], '', 'title', SHRINK),
    txt_cd: richLabel([580, 220, 270, 36], '', 'name', { size: 20, ...SHRINK }),
    wenzi_bg: loader([422, 300, 436, 146], STRETCH),
    txt_desc: richLabel([444, 320, 392, 108], '', 'body', WRAPPED),
    txt_desc2: richLabel([440, 446, 400, 52], '', 'gold', { size: 18, ...CENTERED, wrap: true }),
    btn_go: button([545, 502, 190, 60], '前往'),
  }),
};

/**
 * Sizes follow the loaders: the first picture has the 444 by 160 of `long_bg`. The last is drawn
 * for 420 by 130, while `wenzi_bg` is 436 by 146, which leaves 8 on each side for the border.
 */
export const smallSkins = {
  'tips/longhunbg.png': showcase(RAMPS.sapphire, 444, 160, [80, 78, 66]),
  'tips/kuang1.png': itemFrame(5),
  'tips/kuang2.png': dialog(420, 130, 'inset'),
};
