/*
 * Lays out the dialogs of character growth: levelling and awakening in one window, the result
 * after it, the reset, and a bubble that describes an awakening skill. Static nodes carry their
 * captions, while empty labels and slots wait for code to fill them by node name. Components are
 * nested by name and must also appear in growthWindows, while awakeningIcon comes from the shared
 * parts. Helpers from the kit's feeding module supply the gauge, the level track and the floating
 * texts.
 */
import { panelBody } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { draw } from '#content/art/svg';
import {
  BEHIND,
  button,
  cellList,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
} from '#content/ui/kit';
import { becomes, expGauge, feedChooser, floatUp, levelTrack, platform } from '#content/ui/kit/growth/feeding';
import { bleed } from '#content/ui/kit/shared';
import { component, graph, group, image, list, nest } from '@/engine/ui/author';
import * as part from './parts';

const { CENTERED, PARAGRAPH, STILL, slot } = part;
const GAIN = { color: '#8dffa0' } as const;

/**
 * Five icons fit exactly: 5 × 64 + 4 × 18 = 392. The row does not scroll, so a sixth would need a
 * smaller gap or a wider list.
 */
const awakenings = (x: number, y: number) =>
  list([x, y, 392, 64], { item: 'awakeningIcon', layout: 'row', columnGap: 18, scroll: 'none', selection: 'none' });

/**
 * The drawing is 16 larger than the board each way, with the panel inset by 8 for its edge. The
 * platform's x of 258 is thus 250 on the board and, with the board at 90, 340 in the window: the
 * middle of n40, which spans 200 to 480.
 */
const levelBoard = component([1100, 600], {
  floor: floor([0, 0, 1100, 600]),
  bg: image(
    bleed([0, 0, 1100, 600]),
    picture(
      draw(1116, 616, (d) => d.add(panelBody(d, 'ink', [8, 8, 1100, 600]), platform(d, 258, 388, 170, RAMPS.sapphire))),
    ),
  ),
  btn_close: roundButton(1062, -24, 'close'),
});

const levelView = component([540, 210], feedChooser(0, 0));
/**
 * Takes the place of levelView on the board. The two overlap in levelWindow, where this one starts
 * hidden, so switching means changing the visibility of both.
 */
const awakeningView = component([540, 220], {
  tray: panel([0, 0, 540, 220], 'inset'),
  capName: label([20, 8, 130, 44], '等级上限', 'hint', { size: 20, autoSize: 'shrink' }),
  txt_level: label([160, 8, 120, 44], '', 'name', { size: 28, ...CENTERED }),
  arrow: becomes(300, 12, 36),
  txt_nextlevel: label([356, 8, 120, 44], '', 'name', { size: 28, ...CENTERED, ...GAIN }),
  goodlist: cellList([26, 62, 270, 150], 'itemCost', { layout: 'row', scroll: 'none', columnGap: 24 }),
  skillCaption: label([310, 86, 214, 34], '觉醒技能', 'hint', CENTERED),
  txt_nextname: label([310, 120, 214, 50], '', 'title', { size: 32, ...CENTERED }),
});

/**
 * Keeps the floating texts unseen at first, and lets touches pass to what lies beneath them.
 */
const flying = { visible: false, touchable: false } as const;

/**
 * The transitions name their labels and repeat their y of 190; whoever moves or renames n46 or
 * risen must change the floatUp call too. The keys that expGauge spreads in share this object with
 * the window's own.
 */
const levelWindow = screen(
  {
    mengban: part.wallpaper(),
    n0: graph(BEHIND, { shape: 'rect' }),
    n28: nest([90, 76, 1100, 600], 'levelBoard', levelBoard),
    ribbon: ribbon([440, 36, 400]),
    n31: label([500, 46, 280, 48], '', 'title', CENTERED),
    n40: part.area([200, 58, 280, 400], {}),
    longgu: part.area([0, 0, 1280, 720]),
    n50: part.area([320, 318, 40, 140]),
    n52: levelTrack([144, 544, 392, 22]),
    tplist: awakenings(144, 582),
    n4: label([600, 118, 170, 42], '', 'title', { size: 30, autoSize: 'shrink' }),
    ...expGauge(600, 118),
    n25: richLabel([600, 206, 540, 96], '', 'hint', { size: 20, ...PARAGRAPH }),
    view_level: nest([600, 326, 540, 210], 'levelView', levelView),
    view_juexing: nest([600, 320, 540, 220], 'awakeningView', awakeningView, { visible: false }),
    btn_chongzhi: button([600, 578, 140, 60], '重置', 'red'),
    btn_close: button([756, 578, 150, 60], '取消', 'blue'),
    btn_ok: button([922, 572, 218, 72], '升级'),
    n46: label([220, 190, 240, 50], '', 'headline', { ...CENTERED, ...GAIN }, flying),
    risen: label([190, 190, 300, 50], '等级提升', 'headline', CENTERED, flying),
  },
  { transitions: { t1: { steps: floatUp('n46', 190) }, t2: { steps: floatUp('risen', 190) } } },
);

/**
 * Rows are 51 apart, so the fourth spans 412 to 456 and ends inside the well, whose bottom is 464.
 * Label and arrow share a middle line: 259 + 22 and 265 + 16 are both 281.
 */
const before = (i: number) => label([400, 259 + 51 * i, 230, 44], '', 'body', { size: 24, autoSize: 'shrink' });
const after = (i: number) => label([730, 259 + 51 * i, 150, 44], '', 'name', { size: 28, ...GAIN });
/**
 * Ties the caption and name of the awakened skill to the node group_jx, apart from the four rows
 * of values.
 */
const AWAKENED = { group: 'group_jx' } as const;

const result = screen({
  ditu_1: part.wallpaper(),
  board: panel([340, 170, 600, 470], 'ink', STILL),
  n33: slot([430, 56, 420, 170], STILL),
  txt_title: label([490, 166, 300, 50], '', 'headline', CENTERED),
  source: label([376, 222, 528, 28], '', 'hint', { size: 19, ...CENTERED }),
  well: panel([376, 252, 528, 212], 'inset', STILL),
  txt_oldlevel: before(0),
  txt_olddc: before(1),
  txt_olddef: before(2),
  txt_oldhp: before(3),
  ...Object.fromEntries([0, 1, 2, 3].map((i) => [`arrow${i}`, becomes(656, 265 + 51 * i, 32)])),
  txt_level: after(0),
  txt_dc: after(1),
  txt_def: after(2),
  txt_hp: after(3),
  group_jx: group(),
  skillCaption: label([400, 470, 230, 40], '觉醒技能', 'hint', { size: 22, align: 'right' }, AWAKENED),
  txt_name: label([650, 470, 230, 40], '', 'title', { autoSize: 'shrink' }, AWAKENED),
  n52: levelTrack([444, 518, 392, 22]),
  n21: awakenings(444, 552),
  hint: label([440, 652, 400, 36], '点击空白处关闭', 'hint', CENTERED),
});

const awakeningBubble = component([392, 200], {
  img_chat: slot([0, 0, 392, 200]),
  skill_icon: slot([22, 20, 72, 72]),
  rim: part.rim(22, 20, 72),
  txt_name: label([110, 18, 150, 40], '', 'title', { autoSize: 'shrink' }),
  txt_state: label([264, 20, 108, 36], '', 'body', { size: 20, align: 'right', autoSize: 'shrink' }),
  txt_type: label([110, 58, 262, 34], '', 'hint', { autoSize: 'shrink' }),
  txt_content: richLabel([22, 106, 350, 80], '', 'body', { size: 20, ...PARAGRAPH }),
});

/**
 * The 118-wide picture sits 6 inside the 130-wide one, and the name goes below both.
 */
const resetHead = component([130, 170], {
  zhst4: slot([6, 6, 118, 118]),
  zp1: slot([0, 0, 130, 130]),
  n5: label([0, 132, 130, 38], '', 'title', CENTERED),
});

/**
 * The two heads mirror each other about the screen's middle: 380 from the left edge, and 1280 −
 * 900 = 380 from the right. Track and icons together span 230 to 1050, which leaves 40 to each
 * side of the board.
 */
const reset = screen({
  mengban: part.wallpaper(),
  tycz_bg: slot(bleed([190, 90, 900, 560])),
  ribbon: ribbon([440, 50, 400]),
  title: label([500, 60, 280, 48], '角色重置', 'title', CENTERED),
  roleItem1: nest([380, 140, 130, 170], 'resetHead', resetHead),
  arrow: becomes(612, 194),
  roleItem2: nest([770, 140, 130, 170], 'resetHead', resetHead),
  tplist: awakenings(658, 316),
  bar_exp: levelTrack([230, 336, 392, 24]),
  list: cellList([250, 408, 780, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal', align: 'center' }),
  n7: richLabel([230, 518, 820, 40], '', 'gold', CENTERED),
  btn_reset: button([530, 564, 220, 66], '重置', 'red'),
  btn_close: roundButton(1052, 66, 'close'),
});

/**
 * Keys of the first line must match the names used in nest. The key tycz_bg names the whole reset
 * window here, while inside that window the same name belongs to its background slot.
 */
export const growthWindows = {
  ...{ levelBoard, levelView, awakeningView, awakeningBubble, resetHead },
  new_ty: levelWindow,
  Component8: result,
  tips_xq: screen({ bubble: nest([0, 0, 392, 200], 'awakeningBubble', awakeningBubble) }),
  tycz_bg: reset,
};
