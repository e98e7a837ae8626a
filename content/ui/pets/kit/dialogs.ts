/*
 * Lays out the dialogs of the pet screens: levelling, resetting, changing personality, success,
 * skills and equipment. Each is a screen over a shade or wallpaper, with rows and cells that
 * repeat kept as small components and nested or listed by name. Texts that change are left empty,
 * while fixed captions are written out. The map at the end gives each screen the key under which
 * it is known, and these keys differ from the names of the constants.
 */
import { RAMPS } from '#content/art/palette';
import {
  BEHIND,
  button,
  cell,
  check,
  divider,
  floor,
  label,
  panel,
  picture,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { becomes, expGauge, feedChooser, floatUp, platform } from '#content/ui/kit/growth/feeding';
import { marks } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import * as part from '#content/ui/roles/juese/parts';
import { component, graph, group, image, list, nest } from '@/engine/ui/author';
import { board, pedestal } from './art';
import { body, CAPTION, decor, fitted, GAIN, titled } from './parts';

/**
 * The helpers and options come from the character screens' parts, so a change there shows in these
 * dialogs too.
 */
const { CENTERED, PARAGRAPH, PRESS, STILL, area, emblem, rim, slot } = part;
/**
 * For labels that float up in a transition: hidden at the start, and never in the way of a touch.
 */
const FLYING = { visible: false, touchable: false } as const;
/**
 * Centred on x 640, the middle of the screen. The caller passes a y below its own body, such as
 * 662 for a body that ends at 646.
 */
const closeHint = (y: number) => label([440, y, 400, 36], '点击空白处关闭', 'hint', CENTERED);

/**
 * The board's body starts 8 units inside its picture, so the platform painted at (258, 428) stands
 * at (250, 420) on the frame. With the frame nested at (90, 76), that is (340, 496) on the screen.
 */
const levelFrame = component([1100, 600], {
  floor: floor([0, 0, 1100, 600]),
  bg: image(bleed([0, 0, 1100, 600]), picture(board(1100, 600, (d) => platform(d, 258, 428, 180, RAMPS.jade)))),
  btn_close: roundButton(1062, -24, 'close'),
});

/**
 * The figure's area n50 is 200 wide at a scale of 1.25, so it spans 250 units from (215, 246), and
 * its lower middle is (340, 496), exactly on the painted platform. Moving the frame, the platform
 * or the area alone would lift the pet off its ground. The labels n46 and risen both start at y
 * 190, the value also given to floatUp, and overlap, as each has a transition of its own.
 */
const level = screen(
  {
    mengban: part.wallpaper(),
    n0: graph(BEHIND, { shape: 'rect' }),
    frame: nest([90, 76, 1100, 600], 'levelFrame', levelFrame),
    ...titled(76, '召唤兽升级'),
    n50: area([215, 246, 200, 200], { ...STILL, scale: 1.25 }),
    namePlate: panel([150, 574, 380, 76], 'inset'),
    portrait: fitted([156, 570, 80, 80]),
    n3: label([244, 582, 274, 60], '', 'title', { size: 30, autoSize: 'shrink' }),
    n4: label([600, 128, 170, 42], '', 'title', { size: 30, autoSize: 'shrink' }),
    ...expGauge(600, 128),
    n25: richLabel([600, 220, 540, 90], '', 'hint', { size: 20, ...PARAGRAPH }),
    ...feedChooser(600, 326),
    n51: button([600, 578, 140, 60], '重置', 'red'),
    btn_close: button([756, 578, 150, 60], '取消', 'blue'),
    btn_ok: button([922, 572, 218, 72], '升级'),
    n46: label([220, 190, 240, 50], '', 'headline', { ...CENTERED, ...GAIN }, FLYING),
    risen: label([190, 190, 300, 50], '等级提升', 'headline', CENTERED, FLYING),
  },
  { transitions: { t1: { steps: floatUp('n46', 190) }, t2: { steps: floatUp('risen', 190) } } },
);

/**
 * The head is 136 wide at 7, so it sits centred in the frame of 150, which comes later and covers
 * its edges.
 */
const resetHead = component([150, 196], {
  head: slot([7, 7, 136, 136]),
  frame: slot([0, 0, 150, 150]),
  level: label([0, 154, 150, 42], '', 'title', CENTERED),
});

/**
 * The two heads mirror each other around x 640, at 370 to 520 and 760 to 910, with the arrow
 * between them. They are the same component, filled separately as n6 and n10.
 */
const reset = screen({
  shade: shade(),
  bg: body([190, 90, 900, 560]),
  ...titled(90, '召唤兽重置'),
  n6: nest([370, 150, 150, 196], 'resetHead', resetHead),
  arrow: becomes(612, 194),
  n10: nest([760, 150, 150, 196], 'resetHead', resetHead),
  refundName: label([330, 428, 230, 44], '重置返还', 'title', { align: 'right', autoSize: 'shrink' }),
  n11: cell([585, 395, 110, 110], 'itemNew', STILL),
  n14: richLabel([230, 518, 820, 40], '', 'gold', CENTERED),
  n13: button([530, 564, 220, 66], '重置', 'red'),
  btn_close: roundButton(1052, 66, 'close'),
});

/**
 * The position in this table is the row number. The numbers made by bonus use the same index, so a
 * new order here also needs new indexes there.
 */
const BONUSES = [
  ['生命', 'hearts', 'jade'],
  ['攻击', 'crossed-swords', 'ruby'],
  ['防御', 'checked-shield', 'sapphire'],
] as const;

/** The signs and names of the bonuses on life, attack and defence, 56 apart. */
export const bonusNames = (key: string, x: number, y: number) =>
  decor(
    BONUSES.flatMap(([name, shape, tone], i) => [
      [`${key}Sign${i}`, emblem(x, y + 56 * i + 4, 32, shape, tone)],
      [`${key}Name${i}`, label([x + 42, y + 56 * i, 110, 40], name, 'body', CAPTION)],
    ]),
  );
/**
 * With i = 1 and y = 276 the number stands at y 332, level with the name for attack. The names end
 * at x + 152, so 500 for them goes with 652 here. The extra options come last and override the
 * defaults.
 */
export const bonus = (x: number, y: number, i: number, more = {}) =>
  label([x, y + 56 * i, 90, 40], '', 'number', { size: 26, autoSize: 'shrink', ...more });

/**
 * The current values stand on the left and the candidate's on the right, in panels of equal size;
 * the arrow of 48 is centred in the 72 units between them. The keys 'current' and 'candidate'
 * prefix the names made by bonusNames, which keeps the two sets from replacing each other in the
 * spread.
 */
const personality = screen({
  shade: shade(),
  bg: image(bleed([130, 110, 1020, 520]), picture(board(1020, 520))),
  ...titled(110, '召唤兽性格'),
  pedestal: image([150, 150, 320, 320], picture(pedestal(RAMPS.rose))),
  portrait: fitted([180, 164, 260, 260]),
  current: panel([480, 176, 280, 290], 'inset'),
  n3: label([496, 192, 248, 56], '', 'headline', CENTERED),
  ...bonusNames('current', 500, 276),
  ...{ n14: bonus(652, 276, 0), n15: bonus(652, 276, 1), n16: bonus(652, 276, 2) },
  arrow: becomes(772, 296, 48),
  candidate: panel([832, 176, 280, 290], 'inset'),
  n25: label([848, 192, 248, 56], '', 'headline', { ...CENTERED, ...GAIN }),
  ...bonusNames('candidate', 852, 276),
  ...{ n29: bonus(1004, 276, 0, GAIN), n30: bonus(1004, 276, 1, GAIN), n31: bonus(1004, 276, 2, GAIN) },
  item: cell([230, 486, 110, 110], 'itemNew', STILL),
  n40: label([352, 520, 130, 44], '', 'gold', { size: 26, autoSize: 'shrink' }),
  n42: button([510, 506, 220, 72], '洗练', 'blue'),
  n41: button([862, 506, 220, 72], '替换'),
  n0: roundButton(1112, 86, 'close'),
});

/**
 * The value before, the sign and the value after are centred on x 640, with gaps of 22: 340 to
 * 590, 612 to 668 and 690 to 940. Each label is 60 narrower than the plate behind it, so its text
 * stays clear of the ends.
 */
const success = screen({
  img_mb: part.wallpaper(),
  n2: slot([320, 40, 640, 640], STILL),
  n5: slot([190, 60, 900, 560], STILL),
  n6: slot([420, 170, 440, 440], STILL),
  figure: area([490, 230, 300, 300]),
  cg: slot([430, 6, 420, 170], STILL),
  title: label([490, 116, 300, 50], '', 'headline', CENTERED),
  n13: slot([340, 596, 250, 56], STILL),
  n9: label([370, 596, 190, 56], '', 'headline', CENTERED),
  n12: slot([612, 596, 56, 56], STILL),
  n14: slot([690, 596, 250, 56], STILL),
  n10: label([720, 596, 190, 56], '', 'headline', { ...CENTERED, ...GAIN }),
  hint: closeHint(668),
});

/**
 * Has the width of the list in ownSkill, so the text lines up with the rows beneath it.
 */
const skillText = component([640, 70], { txt_sec: richLabel([0, 0, 640, 70], '', 'body', PARAGRAPH) });
/**
 * As large as the icon it covers, with the lock centred by its inset of 18.
 */
const lockCover = component([72, 72], {
  veil: graph([0, 0, 72, 72], { shape: 'rect', color: 'rgba(4,6,16,0.66)' }),
  lock: image([18, 18, 36, 36], marks.lock),
});
/**
 * The cover n6 lies on exactly the same rect as the icon jn and comes between it and the rim, so a
 * locked skill is darkened while its rim stays bright. The panel is 6 lower than the row, which
 * makes the gap between rows.
 */
const stageRow = component([640, 104], {
  bg: panel([0, 0, 640, 98], 'inset'),
  jn: slot([14, 13, 72, 72]),
  n6: nest([14, 13, 72, 72], 'lockCover', lockCover),
  rim: rim(14, 13, 72),
  name: label([106, 6, 400, 34], '', 'gold'),
  text: richLabel([106, 40, 410, 54], '', 'body', { size: 20, ...PARAGRAPH }),
  ch: fitted([522, 9, 110, 80]),
});

/**
 * The list doesn't scroll: its height of 312 holds exactly three stage rows of 104. A fourth row
 * or a higher one would need more room here and in the body.
 */
const ownSkill = screen({
  mengban: part.wallpaper(),
  img_bj: body([290, 56, 700, 590]),
  icon: slot([326, 88, 96, 96]),
  rim: rim(326, 88, 96),
  txt_name: label([446, 88, 400, 50], '', 'headline', { autoSize: 'shrink' }),
  txt_level: label([856, 92, 104, 44], '', 'gold', { size: 28, align: 'right' }),
  txt_type: label([446, 142, 400, 36], '', 'hint', { size: 22 }),
  n18: nest([320, 206, 640, 70], 'skillText', skillText),
  line: divider([340, 282, 600]),
  list: list([320, 310, 640, 312], { item: 'stageRow', scroll: 'none', selection: 'none' }),
  hint: closeHint(662),
});

/**
 * Smaller than ownSkill, with a single text in place of the stage rows. The text is inset by 36 on
 * both sides of the body, in line with the icon.
 */
const bookSkill = screen({
  shade: shade(),
  bg: body([390, 200, 500, 290]),
  jn: slot([426, 234, 96, 96]),
  rim: rim(426, 234, 96),
  txt_name: label([544, 234, 320, 50], '', 'title', { size: 30, autoSize: 'shrink' }),
  txt_type: label([544, 288, 320, 36], '', 'hint', { size: 22 }),
  line: divider([430, 348, 420]),
  txt_sec: richLabel([426, 376, 428, 90], '', 'body', PARAGRAPH),
  hint: closeHint(506),
});

/**
 * Tags for the two states of the learning dialog: a question with two buttons, and a notice with
 * one.
 */
const [ASKING, TELLING] = [{ group: 'n11' }, { group: 'n20' }] as const;
/**
 * The extra options are spread last, so a caller's size replaces the default of 24. Wrapping is on
 * because these texts vary in length.
 */
const message = (y: number, height: number, options: object, more = {}) =>
  richLabel([350, y, 580, height], '', 'body', { size: 24, ...CENTERED, wrap: true, ...more }, options);

/**
 * Both states use the same area: n13 runs from y 326 to 466 across n4 and n5, and its button n17
 * lies between n8 and n9, touching both. Therefore the groups n11 and n20 have to be shown in
 * turn. Within the question, n21 also overlaps n4 and n5, so it stands in for them and doesn't
 * join them.
 */
const learning = screen({
  shade: shade(),
  bg: body([310, 140, 660, 460]),
  ...titled(140, '学习技能'),
  jn: slot([592, 198, 96, 96]),
  rim: rim(592, 198, 96),
  n11: group(),
  n4: message(312, 50, ASKING),
  n5: message(364, 64, ASKING, { size: 20 }),
  n21: message(322, 90, ASKING, { color: '#ff9a8a' }),
  n6: check([480, 430, 340, 60], '本次登录不再提示', ASKING),
  n8: button([410, 500, 200, 66], '取消', 'blue', ASKING),
  n9: button([670, 500, 200, 66], '确定', 'gold', ASKING),
  n20: group(),
  n13: message(326, 140, TELLING, { size: 26 }),
  n17: button([540, 500, 200, 66], '确定', 'gold', TELLING),
});

/**
 * The chosen mark is 118 wide around a cell of 110, so it reaches 4 beyond it on each side. The
 * name wraps from the top, which keeps its first line at the same height in each cell.
 */
const pieceCell = component(
  [150, 160],
  {
    item: cell([20, 0, 110, 110], 'item', STILL),
    arrow_up: emblem(96, 4, 30, 'upgrade', 'jade'),
    n24: image([16, -4, 118, 118], marks.chosen, {}, STILL),
    name: label([0, 114, 150, 46], '', 'name', { size: 19, ...CENTERED, wrap: true, valign: 'top' }),
  },
  PRESS,
);

/**
 * With margins of 8 the list has 484 units for its cells, and three of 150 with two gaps of 14
 * take 478. A cell or gap only slightly wider would drop the flow to two in a line.
 */
const equipment = screen({
  shade: shade(),
  bg: image(bleed([170, 110, 940, 520]), picture(board(940, 520))),
  ...titled(110, '替换装备'),
  pedestal: image([196, 160, 320, 320], picture(pedestal(RAMPS.sapphire))),
  portrait: fitted([226, 174, 260, 260]),
  well: panel([548, 164, 520, 430], 'inset'),
  n32: list([558, 170, 500, 418], {
    ...{ item: 'pieceCell', layout: 'flowRow', selection: 'none' },
    ...{ columnGap: 14, lineGap: 14, margin: [8, 8, 8, 8] },
  }),
  n25: button([246, 514, 220, 72], '替换'),
  n21: roundButton(1072, 86, 'close'),
});

/**
 * The first group holds the parts that are nested or listed by name, so their keys must equal
 * those strings. The rest are screens under their outside names; '3_thtc' needs quotes because it
 * starts with a digit.
 */
export const dialogs = {
  ...{ levelFrame, resetHead, skillText, lockCover, stageRow, pieceCell },
  tanchuang22: level,
  Component5: reset,
  tanchuang11: personality,
  sj_ty: success,
  ty_jn: ownSkill,
  ty_jn_1: learning,
  bookSkillTip: bookSkill,
  '3_thtc': equipment,
};
