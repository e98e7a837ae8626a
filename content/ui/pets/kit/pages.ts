/*
 * Lays out the six pages of a pet window as plain data: each page is a component of PAGE_SIZE
 * whose children sit at fixed rectangles and are known by their keys. Fixed texts are written
 * here, while empty labels and slots wait for their content at run time. Helpers stand above the
 * pages that call them, because the constants are built while the module loads. A nest or list
 * names its component by a string, which has to match a key of the exported record or of
 * pageParts. A child with a group option belongs to the group() child of that key.
 */
import { RAMPS } from '#content/art/palette';
import { bar, button, cell, cellList, divider, label, panel, picture, richLabel, roundButton } from '#content/ui/kit';
import { becomes } from '#content/ui/kit/growth/feeding';
import { barFills, barTrack, marks } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { magicCircle, maxMark, plaque } from '#content/ui/roles/juese/art';
import * as part from '#content/ui/roles/juese/parts';
import { component, group, image, list, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { pedestal, sunburst } from './art';
import { bookSlots, CAPTION, fitted, GAIN, help, pairSlot, socketAt, statNames, statValues } from './parts';

const { CENTERED, PAGE_SIZE, PARAGRAPH, PRESS, STILL, area, emblem, medalOf, rim, slot } = part;
/** The largest pets still fit. */
const FIGURE = { ...STILL, scale: 0.83 } as const;
/**
 * Evolution and awakening each declare a child called next as group(), and nodes join it by taking
 * this as their options. Where a helper is given no options, as with becomes, the group is spread
 * into the finished node instead.
 */
const NEXT = { group: 'next' } as const;

/**
 * Callers give the rectangle of the plate itself. The plaque is drawn from that plain width and
 * height, while the node takes the rectangle that bleed returns, so both must come from the same
 * rect.
 */
const plate = (rect: Rect, tones = RAMPS.jade, options = {}) =>
  image(bleed(rect), picture(plaque(rect[2], rect[3], tones)), {}, options);

/**
 * Used twice on the attributes page, as n122 and n123, so the icon has to be set on each instance.
 */
const medalButton = component([68, 68], { icon: slot([0, 0, 68, 68]) }, PRESS);
/**
 * The two medals fill the same square and differ by the state they are bound to, UP or SELECTED.
 * The spread of RADIO is shallow, so the button object here replaces any that RADIO brings rather
 * than merging with it; a setting wanted from there must be repeated.
 */
const favourite = component(
  [68, 68],
  {
    off: medalOf([0, 0, 68, 68], 'ink', 'hearts', part.UP),
    on: medalOf([0, 0, 68, 68], 'rose', 'hearts', part.SELECTED),
  },
  { ...part.RADIO, button: { mode: 'common', sound: 'ui6' } },
);
const skillButton = component([80, 80], { icon: slot([0, 0, 80, 80]), rim: rim(0, 0, 80) }, PRESS);
/**
 * The fill is inset by 2 on each side of the track: 2 + 344 + 2 = 348 and 2 + 20 + 2 = 24. The bar
 * writes no title of its own, so the attributes page lays the label n89 over it, centred on the
 * same line (105 + 15 = 108 + 12).
 */
const plainBar = component(
  [348, 24],
  { track: image([0, 0, 348, 24], barTrack), bar: image([2, 2, 344, 20], barFills.exp) },
  { extension: 'progress', progress: { value: 0, max: 100, title: 'none' } },
);
const STAGE_NAME = { size: 24, bold: true, ...CENTERED } as const;

/**
 * The four stat rows start at y 246, 288, 330 and 372, and the last ends at 406, just above
 * attlist at 414; a larger step would run into it. The book slots are 120 wide and 134 apart,
 * which leaves gaps of 14 and ends the row at 632, clear of the plate at 690.
 */
const attributes = component(PAGE_SIZE, {
  ys: slot([50, -10, 640, 560], STILL),
  role_view: area([245, 108, 300, 400], FIGURE),
  role_touch: area([190, 120, 360, 340], {}),
  db: slot([6, 6, 400, 84]),
  name: label([10, 12, 70, 68], '', 'headline', { size: 54, align: 'right' }),
  name2: label([76, 26, 300, 56], '', 'headline', { size: 36, autoSize: 'shrink' }),
  n122: nest([18, 110, 68, 68], 'medalButton', medalButton),
  n123: nest([18, 190, 68, 68], 'medalButton', medalButton),
  n105: nest([18, 270, 68, 68], 'favourite', favourite),
  ...bookSlots([110, 244, 378, 512].map((x) => [x, 484])),
  plate: plate([690, 10, 388, 594]),
  n53: label([714, 34, 190, 60], '', 'headline', { size: 36, autoSize: 'shrink' }),
  btn_add: button([914, 34, 144, 60], '升级'),
  max1: slot([928, 42, 130, 46]),
  n55: nest([710, 108, 348, 24], 'plainBar', plainBar),
  n89: label([710, 105, 348, 30], '', 'number', { size: 18, align: 'center' }),
  evolutionPlate: panel([710, 148, 168, 72], 'note'),
  evolutionName: label([716, 152, 156, 28], '升阶', 'paperHint', CENTERED),
  tf_jieshu: label([716, 180, 156, 34], '', 'paper', STAGE_NAME),
  awakeningPlate: panel([890, 148, 168, 72], 'note'),
  awakeningName: label([896, 152, 156, 28], '突破', 'paperHint', CENTERED),
  txt_jx: label([896, 180, 156, 34], '', 'paper', STAGE_NAME),
  well: panel([708, 234, 352, 240], 'inset'),
  ...statNames(722, 246, 42),
  ...statValues('', 936, 246, 42),
  attlist: richLabel([722, 414, 324, 52], '', 'gold', { size: 20, wrap: true, autoSize: 'shrink' }),
  com_jn: nest([718, 496, 80, 80], 'skillButton', skillButton),
  skillCaption: label([816, 490, 240, 32], '专属技能', 'hint'),
  txt_skill: label([816, 522, 240, 58], '', 'name', { size: 24, wrap: true, autoSize: 'shrink', valign: 'top' }),
  n125: roundButton(616, 18, 'help'),
  n126: help(276, 88),
});

/**
 * Light and mark share the centre line x 170 (70 + 100 and 40 + 130), so a change of width has to
 * keep both halves equal.
 */
const finalMark = component([340, 200], {
  light: image([70, 0, 200, 200], picture(sunburst(RAMPS.gold, 200))),
  mark: image([40, 50, 260, 90], picture(maxMark(true))),
  text: label([0, 150, 340, 44], '已达最高阶', 'title', CENTERED),
});
/**
 * Here x is the left edge of a card, not of the text. The inset of 22 on both sides gives 22 + 302
 * + 22 = 346, the width of the evolution cards.
 */
const description = (x: number, options = {}) =>
  richLabel([x + 22, 160, 302, 98], '', 'body', { size: 19, ...PARAGRAPH }, options);
/**
 * The reason why a button can't be used, written in the button's place. Its text starts empty and
 * wraps, as its length is not known here.
 */
const lock = (rect: Rect) => label(rect, '', 'name', { size: 18, color: '#ff9a8a', ...CENTERED, wrap: true });

/**
 * The next card repeats the current one 398 further right: 334 becomes 732, 446 becomes 844, 544
 * becomes 942. Move a part on one side and its twin must follow. The next stat names take the key
 * 'next', since a second set under 'stat' would overwrite the first when spread. The final mark,
 * at 736 to 1076, covers the place of the next card and therefore stays outside the group, as do
 * the button and the lock text that share one spot.
 */
const evolution = component(PAGE_SIZE, {
  pedestal: image([0, 110, 320, 320], picture(pedestal(RAMPS.aqua))),
  ladder: slot([0, 70, 320, 320]),
  portrait: fitted([30, 124, 260, 260]),
  txt_pet: label([10, 440, 300, 50], '', 'headline', CENTERED),
  card: plate([334, 26, 346, 412], RAMPS.sapphire),
  n57: slot([387, 6, 240, 44]),
  txt_stage: label([417, 6, 180, 44], '', 'title', CENTERED),
  jn1: slot([358, 72, 72, 72]),
  rim1: rim(358, 72, 72),
  curr_name: label([446, 68, 216, 48], '', 'name', { wrap: true, autoSize: 'shrink' }),
  lv1: label([446, 116, 120, 30], '', 'gold'),
  n87: description(334),
  well: panel([350, 264, 314, 158], 'inset'),
  ...statNames(360, 270, 37),
  ...statValues('', 544, 270, 37),
  next: group(),
  n50: plate([732, 26, 346, 412], RAMPS.jade, NEXT),
  n19: { ...becomes(684, 210, 44), ...NEXT },
  n61: slot([785, 6, 240, 44], NEXT),
  txt_stage_next: label([815, 6, 180, 44], '', 'title', { ...CENTERED, ...GAIN }, NEXT),
  jn2: slot([756, 72, 72, 72], NEXT),
  n25: rim(756, 72, 72, NEXT),
  next_name: label([844, 68, 216, 48], '', 'name', { wrap: true, autoSize: 'shrink' }, NEXT),
  lv2: label([844, 116, 120, 30], '', 'name', GAIN, NEXT),
  n88: description(732, NEXT),
  n27: panel([748, 264, 314, 158], 'inset', NEXT),
  ...statNames(758, 270, 37, NEXT, 'next'),
  ...statValues('_next', 942, 270, 37, NEXT),
  n78: panel([334, 450, 744, 160], 'plain', NEXT),
  n48: slot([346, 508, 160, 44], NEXT),
  costName: label([362, 508, 128, 44], '消耗', 'name', CENTERED, NEXT),
  list: cellList([526, 458, 264, 148], 'itemCost', { layout: 'row', scroll: 'none', columnGap: 22 }),
  btn_jh: button([826, 494, 230, 72], '升阶'),
  n86: panel([804, 490, 260, 80], 'inset'),
  n84: lock([812, 494, 244, 72]),
  n83: nest([736, 120, 340, 200], 'finalMark', finalMark),
});

/**
 * The extra options are spread last, so GAIN replaces the colour of the gold style for the coming
 * line.
 */
const special = (x: number, more = {}) =>
  richLabel([x, 0, 290, 52], '', 'gold', { size: 19, ...CENTERED, wrap: true, ...more });
/**
 * Two columns of 290 with a gap of 20 fill the width exactly: 290 + 20 + 290 = 600.
 */
const specialLines = component([600, 52], { current: special(0), coming: special(310, GAIN) });

/**
 * The pictures on the left share the centre line x 210, for example 0 + 420 / 2 for the circle and
 * 60 + 300 / 2 for the portrait. One set of stat names serves both value columns, at 686 and 892,
 * so the three calls must keep the same y and step or the rows drift apart.
 */
const awakening = component(PAGE_SIZE, {
  circle: image([0, 96, 420, 420], picture(magicCircle(RAMPS.violet, 0.5))),
  pedestal: image([30, 226, 360, 360], picture(pedestal(RAMPS.violet))),
  portrait: fitted([60, 236, 300, 300]),
  light: image([70, -30, 280, 280], picture(sunburst(RAMPS.gold, 280))),
  ch: fitted([100, 24, 220, 160]),
  txt_aim: label([90, 182, 240, 48], '', 'headline', CENTERED),
  plate: plate([430, 10, 648, 594], RAMPS.violet),
  jn: slot([462, 40, 84, 84]),
  rim: rim(462, 40, 84),
  txt_name: label([566, 32, 420, 40], '', 'title', { autoSize: 'shrink' }),
  n117: richLabel([566, 74, 420, 58], '', 'body', { size: 20, ...PARAGRAPH }),
  n120: roundButton(996, 30, 'help'),
  well: panel([450, 164, 608, 256], 'inset'),
  n88: slot([676, 142, 170, 44]),
  txt_stage: label([696, 142, 130, 44], '', 'name', CENTERED),
  ...statNames(468, 196, 40),
  ...statValues('', 686, 196, 40),
  ...statValues('_next', 892, 196, 40),
  attlist: nest([454, 360, 600, 52], 'specialLines', specialLines),
  next: group(),
  n102: slot([880, 142, 170, 44], NEXT),
  txt_stage_next: label([900, 142, 130, 44], '', 'name', { ...CENTERED, ...GAIN }, NEXT),
  n53: { ...becomes(836, 250, 44), ...NEXT },
  n96: slot([460, 482, 160, 44], NEXT),
  n106: label([476, 482, 128, 44], '消耗', 'name', CENTERED, NEXT),
  need_zs: cell([644, 436, 110, 146], 'itemCost', NEXT),
  btn_jx: button([812, 470, 230, 72], '突破'),
  n115: panel([790, 466, 264, 80], 'inset'),
  n114: lock([798, 470, 248, 72]),
  n112: slot([598, 450, 312, 108]),
  n121: help(656, 96),
});

/**
 * The frame overhangs its cell by 4 on every side, hence -4 for the corner and + 8 for the size: a
 * cell of 110 gets a frame of 118.
 */
const chosenFrame = (size: number) => image([-4, -4, size + 8, size + 8], marks.chosen, {}, STILL);
const bookCell = component(
  [110, 110],
  { item: cell([0, 0, 110, 110], 'itemNew', STILL), n15: chosenFrame(110) },
  PRESS,
);
/**
 * The group n24 holds the title, line and text for a book; the learn button is not part of it.
 */
const bookDetails = { group: 'n24' } as const;

/**
 * The book slots form an arc that mirrors about x 340, the middle of the ground picture: the
 * centres 76 and 604 are equally far from it, as are 220 and 460. In the list three cells fit a
 * row, since 3 * 110 + 2 * 7 = 344 and the margins leave 358 - 12 = 346. The hint n12 lies over
 * the list, for the case of no books.
 */
const skills = component(PAGE_SIZE, {
  db: slot([20, 50, 640, 560], STILL),
  gridlayer: area([58, 85, 620, 616], FIGURE),
  role_touch: area([190, 200, 300, 320], {}),
  ...bookSlots([
    [16, 210],
    [160, 30],
    [400, 30],
    [544, 210],
  ]),
  n6: roundButton(10, 10, 'help'),
  n3: button([8, 548, 170, 60], '技能合成', 'blue'),
  plate: plate([680, 10, 398, 594]),
  heading: label([710, 24, 338, 44], '技能书', 'title', CENTERED),
  well: panel([696, 74, 366, 296], 'inset'),
  n9: list([700, 78, 358, 288], {
    ...{ item: 'bookCell', layout: 'flowRow', selection: 'none' },
    ...{ columnGap: 7, lineGap: 7, margin: [6, 6, 6, 6] },
  }),
  n12: label([716, 170, 326, 100], '暂无技能书', 'hint', { size: 24, ...CENTERED }),
  n24: group(),
  n13: label([710, 380, 338, 42], '', 'title', CENTERED, bookDetails),
  line: { ...divider([730, 422, 298]), ...bookDetails },
  n26: richLabel([710, 442, 338, 64], '', 'body', { size: 20, ...PARAGRAPH, align: 'center' }, bookDetails),
  btn_jx: button([764, 512, 230, 72], '学习'),
  txt_explain: help(10, 78),
});

/**
 * A margin of 6 surrounds the square, so size 80 makes a tile of 92 and size 48 one of 60, the
 * heights of the lists that hold them. Six large tiles with gaps of 8 fill the study list exactly:
 * 6 * 92 + 5 * 8 = 592.
 */
const tile = (size: number) =>
  component([size + 12, size + 12], {
    socket: socketAt(6, 6, size),
    jn: slot([6, 6, size, size]),
    rim: rim(6, 6, size),
  });
/**
 * As wide as the books list of the study page, 390, so there is one row per book.
 */
const studyRow = component(
  [390, 122],
  {
    bg: panel([4, 4, 382, 116], 'plain'),
    n31: cell([10, 7, 110, 110], 'itemNew', STILL),
    n30: label([134, 20, 190, 84], '', 'name', { wrap: true, autoSize: 'shrink' }),
    n24: emblem(328, 38, 48, 'check-mark', 'jade'),
  },
  PRESS,
);

const study = component(PAGE_SIZE, {
  pedestal: image([100, 0, 420, 420], picture(pedestal(RAMPS.jade))),
  portrait: fitted([140, 16, 340, 340]),
  txt_pet: label([110, 410, 400, 50], '', 'headline', CENTERED),
  skills: list([16, 484, 592, 92], { item: 'skillTile', layout: 'row', columnGap: 8, scroll: 'none' }),
  plate: plate([640, 10, 438, 594]),
  heading: label([690, 24, 338, 44], '技能书', 'title', CENTERED),
  books: list([664, 78, 390, 420], { item: 'studyRow', selection: 'none' }),
  btn_study: button([744, 512, 230, 72], '学习'),
});

/**
 * Returns the nodes under short neutral keys. Both sides have the same keys, so spreading two
 * results into one page would lose the first; fusion therefore assigns each node to its own name.
 */
const fusionSide = (x: number) => ({
  plate: plate([x, 316, 400, 290]),
  name: label([x + 24, 336, 352, 44], '', 'title', CENTERED),
  level: label([x + 24, 382, 352, 34], '', 'gold', CENTERED),
  bar: bar([x + 40, 424, 320, 24], 'exp'),
  caption: label([x + 24, 466, 352, 34], '通用技能', 'body', { ...CAPTION, align: 'center' }),
  skills: list([x + 20, 510, 360, 60], { item: 'smallSkillTile', layout: 'row', scroll: 'none' }),
});
const [kept, consumed] = [fusionSide(10), fusionSide(674)];

/**
 * The pets stand above the middle of their plates: 50 + 160 = 10 + 200 and 714 + 160 = 674 + 200.
 * Circle, sign, note and button share the axis x 542, halfway between the plates. The sides are
 * not interchangeable, as the note says that the right pet is consumed.
 */
const fusion = component(PAGE_SIZE, {
  ...pairSlot(1, 50),
  ...pairSlot(2, 714),
  ...{ plate1: kept.plate, n4: kept.name, n5: kept.level, n6: kept.bar, n7: kept.caption, list1: kept.skills },
  ...{ plate2: consumed.plate, n8: consumed.name, n9: consumed.level, n10: consumed.bar },
  ...{ n11: consumed.caption, list2: consumed.skills },
  circle: image([402, 50, 280, 280], picture(magicCircle(RAMPS.aqua, 0.7))),
  sign: medalOf([482, 130, 120, 120], 'aqua', 'linked-rings'),
  note: label([426, 350, 232, 140], '右侧的召唤兽将被消耗，并留下它的通用技能', 'body', {
    size: 20,
    ...PARAGRAPH,
    align: 'center',
  }),
  n3: button([432, 510, 220, 72], '融合'),
});

/**
 * The keys are the names that the nests and lists above use, so rename both together. The numbers
 * of the lanmu keys don't follow the order of declaration: skills is declared third but is lanmu6.
 */
export const pages = {
  ...{ medalButton, favourite, skillButton, plainBar, finalMark, specialLines, bookCell, studyRow },
  skillTile: tile(80),
  smallSkillTile: tile(48),
  lanmu1: attributes,
  lanmu2: evolution,
  lanmu3: study,
  lanmu4: awakening,
  lanmu5: fusion,
  lanmu6: skills,
};
