/*
 * Lays out a character's skill page and oath page, together with their detail panels and an
 * upgrade confirmation dialog. Small pieces are defined first, larger ones place them with nest,
 * and the export gathers them under the names those nest calls use. Apart from fixed captions the
 * texts start empty, so the element keys and transition names are what driving code has to hold on
 * to. Both pages keep their detail panel hidden at x 694 and own a transition that fades it in.
 */
import {
  badge,
  button,
  cellList,
  divider,
  floor,
  label,
  panel,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { becomes } from '#content/ui/kit/growth/feeding';
import { marks } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, group, image, nest } from '@/engine/ui/author';
import * as part from './parts';

const { CENTERED, SELECTED, STILL, UP, slot } = part;
/**
 * Ties an element to the group declared under the key needGroup. Both detail panels use this
 * constant, so the key must exist in each and a rename has to reach all three places.
 */
const COST = { group: 'needGroup' } as const;
const PACE = { group: 'group_roletype1' } as const;

/**
 * The plain picture is 88 wide and the selected one 96, yet both have their middle at (75, 52): 31
 * + 44 and 27 + 48 each give 75. effcom marks that same point, so the pictures, their rims and
 * effcom have to move together.
 */
const skillCell = component(
  [150, 140],
  {
    effcom: part.area([75, 52, 1, 1]),
    n4: slot([31, 8, 88, 88], UP),
    rim: part.rim(31, 8, 88, UP),
    n7: slot([27, 4, 96, 96], SELECTED),
    rimOn: part.rim(27, 4, 96, SELECTED),
    n3: label([36, 70, 80, 26], '', 'number', { size: 18, color: '#ffe08a' }),
    n2: label([0, 102, 150, 40], '', 'name', { size: 20, ...CENTERED, wrap: true }),
    rp_sel: badge(106, -6),
  },
  part.RADIO,
);

/**
 * n33 starts hidden until t0 pops it in. It covers y 420 to 510 and so overlaps the cost list at
 * 356 to 506; the list and the button share needGroup, which lets them be handled as one when n33
 * takes their place.
 */
const skillPanel = component(
  [384, 590],
  {
    img_17: slot(bleed([0, 0, 384, 590])),
    skill_icon: slot([26, 26, 88, 88]),
    rim: part.rim(26, 26, 88),
    skill_name: label([130, 24, 234, 54], '', 'title', { autoSize: 'shrink', wrap: true, size: 24 }),
    n2: label([130, 80, 140, 34], '', 'hint', { size: 20, autoSize: 'shrink' }),
    txt_jh: label([272, 80, 92, 34], '', 'gold', { size: 20, align: 'right', autoSize: 'shrink' }),
    n20: slot([32, 124, 320, 16]),
    group_roletype1: group(),
    energySign: { ...part.emblem(26, 146, 30, 'focused-lightning', 'sapphire'), ...PACE },
    skill_energy: label([62, 142, 120, 38], '', 'name', { autoSize: 'shrink' }, PACE),
    cdSign: { ...part.emblem(198, 146, 30, 'sands-of-time', 'gold'), ...PACE },
    skill_cd: label([234, 142, 130, 38], '', 'name', { autoSize: 'shrink' }, PACE),
    well: panel([14, 186, 356, 158], 'inset'),
    txt_content: part.scrollingText(24, 194, 144),
    needGroup: group(),
    list_cost: cellList(
      [12, 356, 360, 150],
      'itemCost',
      { layout: 'row', scroll: 'none', align: 'center', columnGap: 14 },
      COST,
    ),
    n13: button([117, 512, 150, 60], '升级', 'gold', COST),
    n33: slot([62, 420, 260, 90], { visible: false, pivot: [0.5, 0.5] }),
  },
  { transitions: { t0: { steps: [part.popIn('n33')] } } },
);

/**
 * Takes the top left corner of the cell, not the middle of its icon: skill_1 at (44, 24) has its
 * icon centred on (119, 76).
 */
const cellAt = (x: number, y: number) => nest([x, y, 150, 140], 'skillCell', skillCell);

/**
 * The glow, n11 and the portrait share the centre line x 366, since 86 + 280 = 366. The rightmost
 * cell ends at 540 + 150 = 690, which leaves four pixels before the detail panel.
 */
const skillsPage = component(
  part.PAGE_SIZE,
  {
    comtx: part.glowAt(366),
    n11: slot([86, 20, 560, 560], STILL),
    com_role: part.portraitAt(366),
    skill_1: cellAt(44, 24),
    skill_2: cellAt(4, 230),
    jxskill_1: cellAt(44, 446),
    skill_3: cellAt(504, 24),
    skill_4: cellAt(540, 230),
    jxskill_2: cellAt(504, 446),
    n16: nest([694, 10, 384, 590], '2_jineng_tanchaung', skillPanel, { visible: false }),
  },
  { transitions: { t2: { steps: [part.fadeIn('n16')] } } },
);

const dialogFrame = component([840, 540], {
  floor: floor([0, 0, 840, 540]),
  board: panel([0, 0, 840, 540]),
  ribbon: ribbon([220, -38, 400]),
  title: label([280, -28, 280, 48], '技能升级', 'title', CENTERED),
  btn_close: roundButton(802, -24, 'close'),
});
/**
 * The rich text grows in height with its content while the component stays fixed and scrolls, so a
 * long description is not cut off.
 */
const skillText = component(
  [320, 170],
  {
    skillContent: richLabel([0, 0, 320, 30], '', 'paper', {
      size: 20,
      valign: 'top',
      autoSize: 'height',
      lineSpacing: 4,
    }),
  },
  { scroll: 'vertical' },
);

/**
 * The contents are siblings of the frame and use screen coordinates, so moving n18 alone would
 * leave them behind. The two columns mirror each other around x 640, the middle of the frame (220
 * + 420). n24 starts hidden over the list of needed items.
 */
const confirmation = screen({
  bg_mb: shade(),
  n18: nest([220, 100, 840, 540], 'dialogFrame', dialogFrame),
  currlevelTtitle: label([254, 144, 348, 44], '', 'title', CENTERED),
  nextevelTtitle: label([678, 144, 348, 44], '', 'title', { ...CENTERED, color: '#8dffa0' }),
  left: panel([254, 194, 348, 180], 'note'),
  right: panel([678, 194, 348, 180], 'note'),
  n31: nest([268, 204, 320, 162], 'skillText', skillText),
  n34: nest([692, 204, 320, 162], 'skillText', skillText),
  arrow: becomes(612, 262),
  n36: part.area([612, 262, 56, 56]),
  n10: divider([480, 380, 320]),
  needItemList: cellList([440, 400, 400, 150], 'itemCost', {
    layout: 'row',
    scroll: 'none',
    align: 'center',
    columnGap: 14,
  }),
  n24: slot([510, 430, 260, 90], { visible: false }),
  btnCancel: button([400, 558, 200, 66], '取消', 'blue'),
  btnComfirm: button([680, 558, 200, 66], '升级'),
});

/** Middles of the five oaths, clockwise around the circle. */
const OATHS = [
  [215, 492],
  [131, 238],
  [350, 78],
  [569, 238],
  [485, 492],
] as const;

/**
 * Selection shows in the colour of the caption, as there is no second picture here. The icon's
 * middle is (98, 55), the offset that nodeAt subtracts.
 */
const oathNode = component(
  [196, 140],
  {
    effcom: part.area([61, 61, 1, 1]),
    x1: slot([50, 7, 96, 96]),
    plate: panel([14, 106, 168, 34], 'plain'),
    n5: label(
      [18, 106, 160, 34],
      '',
      'name',
      { size: 20, ...CENTERED },
      { states: { button: { selected: { color: '#ffd873' } } } },
    ),
  },
  part.RADIO,
);
const oathLink = component([270, 20], { chain: slot([0, 0, 270, 20]) });

/**
 * Puts the middle of the icon, not of the whole node, on the oath's point: the first one, at (215,
 * 492), gets its corner at (117, 437).
 */
const nodeAt = (i: number) => nest([OATHS[i]![0] - 98, OATHS[i]![1] - 55, 196, 140], 'oathNode', oathNode);
const dotAt = (i: number) => badge(OATHS[i]![0] + 22, OATHS[i]![1] - 52);
/**
 * Joins oath i to the next one, so i may run from 0 to 3; with 4 there is no next point and the
 * destructuring throws. The neighbours are about 268 or 271 apart, which is why one fixed length
 * of 270 serves all four links.
 */
function linkAfter(i: number) {
  const [[x, y], [toX, toY]] = [OATHS[i]!, OATHS[i + 1]!];
  // Screen y grows downwards, so a link that climbs gets a negative angle: from (131, 238) to
  // (350, 78) it is atan2(-160, 219), about -36 degrees.
  const rotation = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
  // The strip is 20 high, so y - 10 and a pivot at the middle of its left end make it turn exactly
  // around the starting oath.
  return nest([x, y - 10, 270, 20], 'oathLink', oathLink, { rotation, pivot: [0, 0.5], ...STILL });
}

const oathNote = component([340, 110], {
  bg: panel([0, 0, 340, 110], 'tooltip'),
  text: label([16, 10, 308, 90], '誓约的属性加成永久生效，对所有角色有效。', 'body', {
    size: 20,
    ...part.PARAGRAPH,
    valign: 'middle',
  }),
});

/**
 * Several elements share a place and belong to different states. The lock and txt_tip lie across
 * the button's row, yjhImage and its caption cover the cost list, and the hidden note n31 lies
 * over the description.
 */
const oathPanel = component(
  [384, 590],
  {
    img_17: slot(bleed([0, 0, 384, 590])),
    ming_icon: slot([20, 20, 128, 128]),
    txt_name: label([160, 34, 204, 56], '', 'title', { autoSize: 'shrink', wrap: true }),
    levelPlate: panel([160, 96, 190, 36], 'note'),
    txt_level: richLabel([166, 96, 178, 36], '', 'paper', { size: 20, bold: true, ...CENTERED }),
    n14: slot([32, 152, 320, 16]),
    txt_content: part.scrollingText(24, 176, 92),
    well: panel([14, 276, 356, 80], 'inset'),
    n32: slot([22, 296, 44, 44]),
    n30: richLabel([72, 282, 230, 72], '', 'gold', { size: 20, wrap: true, autoSize: 'shrink' }),
    n29: roundButton(304, 288, 'help'),
    needGroup: group(),
    list_cost: cellList([22, 364, 340, 148], 'itemCost', { layout: 'row', scroll: 'none', align: 'center' }, COST),
    btn_ok: button([117, 512, 150, 60], '激活', 'gold', COST),
    suoImage: image([34, 520, 36, 36], marks.lock, {}, { visible: false }),
    txt_tip: label([78, 508, 286, 60], '', 'body', { size: 20, color: '#ff9a8a', wrap: true, autoSize: 'shrink' }),
    yjhImage: slot([62, 420, 260, 90], { visible: false, pivot: [0.5, 0.5] }),
    txt_yjh: label([122, 440, 140, 50], '已激活', 'title', CENTERED, { visible: false }),
    n31: nest([22, 160, 340, 110], 'oathNote', oathNote, { visible: false }),
  },
  { transitions: { t0: { steps: [part.popIn('yjhImage')] } } },
);

/**
 * The oaths lie on a circle around (350, 306), which is also the middle of img_25 and of the head.
 * Changing the OATHS points means moving those too.
 */
const oathPage = component(
  part.PAGE_SIZE,
  {
    img_25: slot([50, 6, 600, 600], STILL),
    com_role: part.area([110, 60, 480, 480]),
    head: slot([270, 226, 160, 160]),
    headRim: part.rim(270, 226, 160),
    lianjie1: linkAfter(0),
    lianjie2: linkAfter(1),
    lianjie3: linkAfter(2),
    lianjie4: linkAfter(3),
    qiyue1: nodeAt(0),
    qiyue2: nodeAt(1),
    qiyue3: nodeAt(2),
    qiyue4: nodeAt(3),
    qiyue5: nodeAt(4),
    red1: dotAt(0),
    red2: dotAt(1),
    red3: dotAt(2),
    red4: dotAt(3),
    red5: dotAt(4),
    n15: nest([694, 10, 384, 590], '3_mingzhishi_tanchaung', oathPanel, { visible: false }),
  },
  { transitions: { t1: { steps: [part.fadeIn('n15')] } } },
);

/**
 * The string passed to nest has to equal the key used here. The quoted keys differ from the names
 * of their constants, so renaming a constant is harmless but renaming a key is not.
 */
export const skillComponents = {
  ...{ skillCell, dialogFrame, skillText, oathNode, oathLink, oathNote },
  '2_jineng': skillsPage,
  '2_jineng_tanchaung': skillPanel,
  '7_shengji_tanchuang': confirmation,
  '3_mingzhishi': oathPage,
  '3_mingzhishi_tanchaung': oathPanel,
};
