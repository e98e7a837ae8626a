/*
 * Builds three overlays: choosing a companion, choosing a skill and reading skill details. The
 * first two wrap a board component in a screen with a shade, while the third places its parts
 * directly. Lists name their cells as strings, so rosterCell, skillCell, skillLine, placeBadge and
 * bonusRow must keep these keys in pickerComponents. The portrait parts are spread into both the
 * roster and the details screen, which therefore have the same child names for them.
 */
import { band } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { filterCombo } from '#content/ui/common/filter';
import {
  button,
  combo,
  divider,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import { cardFrame, medal, stud } from './art';
import { BUTTON, CENTRED, gauge, glow, HIDDEN, ONE_LINE, PASSIVE, smallButton, stretched } from './parts';

const STUD = picture(stud);
const BAND = picture(band(400, 40));
/**
 * The margin of 6 on each side takes 12 off the width that cells can use, which matters for how
 * many fit in a row.
 */
const GRID = { layout: 'flowRow', scroll: 'vertical', selection: 'none', margin: [6, 6, 6, 6] } as const;
const PORTRAIT = [252, 430] as const;
/**
 * Drawn once, since every portrait has the same size; the picture inside is inset by 8 and
 * measures 236 by 414.
 */
const PORTRAIT_FRAME = picture(cardFrame(PORTRAIT, RAMPS.sapphire));

/** The large picture of a character or pet with its name. */
const portrait = (x: number, y: number) => ({
  dt_1: stretched([x, y, ...PORTRAIT]),
  picture: loader([x + 8, y + 8, PORTRAIT[0] - 16, PORTRAIT[1] - 16], { align: 'center', valign: 'middle' }),
  frame: image([x, y, ...PORTRAIT], PORTRAIT_FRAME),
  nameGround: image([x + 12, y + 368, 228, 46], BAND),
  name: label([x + 18, y + 370, 216, 42], '', 'title', CENTRED),
});

/**
 * The four studs are centred on the corners of the portrait: 5 + 7 = 12 and 121 + 7 = 128 across,
 * 3 + 7 = 10 and 119 + 7 = 126 down. The two slim gauges stand side by side with a gap of 2 and
 * end at y = 115, where the stars begin. Gauges, the two medals and the glow start hidden, so a
 * cell shows them only once something turns them on.
 */
const rosterCell = component(
  [140, 186],
  {
    bg: panel([0, 0, 140, 186], 'plain'),
    renwut1: loader([12, 10, 116, 116]),
    zhiping: stretched([10, 8, 120, 120]),
    jin1: image([5, 3, 14, 14], STUD),
    jin2: image([121, 3, 14, 14], STUD),
    jin3: image([5, 119, 14, 14], STUD),
    jin4: image([121, 119, 14, 14], STUD),
    zw_1: loader([46, 40, 48, 48]),
    j1: loader([2, 0, 34, 34]),
    zt: loader([100, -2, 40, 40]),
    n21: image([4, 36, 28, 28], picture(medal('hearts', RAMPS.rose)), {}, HIDDEN),
    n27: image([106, 40, 30, 30], picture(medal('flying-flag', RAMPS.violet)), {}, HIDDEN),
    n18: label([36, 8, 64, 24], '', 'number', { size: 18, align: 'center' }),
    stars: loader([10, 115, 120, 22]),
    n22: gauge([9, 83, 60, 32], 'slim_hp'),
    n23: gauge([71, 83, 60, 32], 'slim_mp'),
    n6: label([4, 136, 132, 44], '', 'name', {
      align: 'center',
      autoSize: 'shrink',
      wrap: true,
      size: 20,
      lineSpacing: -4,
    }),
    chosen: glow([0, 0, 140, 186]),
  },
  BUTTON,
);

/**
 * The list leaves 756 - 12 = 744 for cells, enough for five of 140 with four gaps of 10, which
 * make 740. The picture and text for an empty result lie over the list and start hidden.
 */
const roster = component([1090, 600], {
  floor: floor([0, 0, 1090, 600]),
  board: panel([0, 0, 1090, 600], 'ink'),
  ribbon: ribbon([-10, -30, 340]),
  title: label([40, -20, 240, 48], '', 'title', CENTRED),
  ...portrait(30, 56),
  n7: button([36, 502, 240, 72], '上阵'),
  n11: filterCombo(610, 24),
  n12: combo([826, 24, 200, 60]),
  well: panel([298, 98, 768, 478], 'inset'),
  n4: list([304, 102, 756, 470], { ...GRID, item: 'rosterCell', lineGap: 10, columnGap: 10 }),
  kong: loader([602, 210, 160, 160], {}, HIDDEN),
  emptyText: label([402, 380, 560, 40], '没有符合条件的同伴', 'hint', { ...CENTRED, size: 22 }, HIDDEN),
  btn_close: roundButton(1052, -24, 'close'),
});

/**
 * The frame kuang1 reaches 2 beyond the icon on each side, 100 against 96, so it surrounds the
 * picture instead of covering its edge.
 */
const skillCell = component(
  [150, 150],
  {
    bg: panel([0, 0, 150, 150], 'plain'),
    renwu1: loader([27, 12, 96, 96]),
    kuang1: stretched([25, 10, 100, 100]),
    n10: image([108, 0, 40, 40], picture(medal('crossed-swords', RAMPS.jade))),
    n4: label([4, 114, 142, 30], '', 'name', { ...CENTRED, size: 20 }),
    chosen: glow([0, 0, 150, 150]),
  },
  BUTTON,
);

/**
 * Marks the nodes that describe the selected skill, so that they belong to one group. The divider
 * and the button n5 are not in it and do not follow its visibility.
 */
const details = { group: 'details' };
/**
 * Three cells of 150 with two gaps of 10 need 470, exactly what the list has left after its
 * margins: 482 - 12. A wider cell or gap would drop a column.
 */
const skillChoice = component([960, 560], {
  floor: floor([0, 0, 960, 560]),
  board: panel([0, 0, 960, 560], 'ink'),
  ribbon: ribbon([280, -38, 400]),
  title: label([340, -28, 280, 48], '选择冒险技能', 'title', CENTRED),
  well: panel([26, 46, 494, 490], 'inset'),
  n3: list([32, 50, 482, 482], { ...GRID, item: 'skillCell', lineGap: 10, columnGap: 10 }),
  details: group(),
  picture: loader([676, 50, 124, 124], {}, details),
  txt_name: label([548, 178, 380, 44], '', 'title', CENTRED, details),
  energy: label([556, 226, 110, 34], '能量消耗', 'hint', ONE_LINE, details),
  txt_energy: label([668, 226, 60, 34], '', 'gold', {}, details),
  cooldown: label([744, 226, 110, 34], '冷却时间', 'hint', ONE_LINE, details),
  txt_cd: label([856, 226, 76, 34], '', 'gold', ONE_LINE, details),
  line: divider([548, 268, 380]),
  txt_effect: richLabel([556, 294, 368, 156], '', 'body', { valign: 'top', autoSize: 'shrink' }, details),
  n5: button([618, 462, 240, 72], '上阵'),
  btn_close: roundButton(922, -24, 'close'),
});

/**
 * Joins the energy and cooldown texts of a skill line to one group, so that they can give way
 * together to another text in the same strip.
 */
const cost = { group: 'energycd' };
/**
 * The costs, n24 and n22 share the strip at y = 10, so they are alternatives rather than texts to
 * show together. The half-dark sheet n21 covers the whole row and takes no touches, so taps reach
 * what lies below; n22 and n37 are listed after it and are not dimmed. The badge list is 74 wide,
 * enough for two badges of 34 with a gap of 4.
 */
const skillLine = component([800, 134], {
  bg: panel([0, 0, 800, 134], 'plain'),
  picture: loader([16, 10, 88, 88]),
  kuang1: stretched([14, 8, 92, 92]),
  n10: label([26, 102, 32, 26], 'Lv.', 'gold', { size: 18 }),
  n11: label([60, 102, 40, 26], '', 'gold', { size: 20 }),
  n2: label([120, 6, 280, 38], '', 'gold', { ...ONE_LINE, size: 24 }),
  energycd: group(),
  energy: label([404, 10, 70, 30], '能量', 'hint', { ...ONE_LINE, align: 'right' }, cost),
  n16: label([480, 10, 66, 30], '', 'body', { ...ONE_LINE, size: 20 }, cost),
  cooldown: label([548, 10, 90, 30], '冷却', 'hint', { ...ONE_LINE, align: 'right' }, cost),
  n19: label([644, 10, 66, 30], '', 'body', { ...ONE_LINE, size: 20 }, cost),
  n24: label([500, 10, 204, 30], '', 'hint', { ...ONE_LINE, align: 'right' }),
  ztlist: list([716, 8, 74, 34], { item: 'placeBadge', layout: 'row', scroll: 'none', columnGap: 4 }, PASSIVE),
  text: richLabel([120, 46, 604, 82], '', 'body', { size: 20, valign: 'top', autoSize: 'shrink' }),
  n21: graph([0, 0, 800, 134], { shape: 'rect', color: 'rgba(4,6,16,0.5)', radius: 8 }, PASSIVE),
  n22: richLabel([404, 10, 384, 30], '', 'name', { ...ONE_LINE, size: 18, align: 'right' }),
  n37: smallButton(732, 62, 'btn_bonus'),
});

/**
 * The text fills its component, which has the same 272 by 96 as the place bonusRow gives it.
 */
const bonusText = component([272, 96], {
  txt_sec: richLabel([0, 0, 272, 96], '', 'body', { size: 18, valign: 'top', autoSize: 'shrink' }),
});
/**
 * The text box ends at 38 + 96 = 134, just above the padlock and its hint at the foot of the row.
 */
const bonusRow = component([288, 168], {
  bg: panel([0, 0, 288, 168], 'inset'),
  txt_name: label([8, 4, 272, 32], '', 'name', ONE_LINE),
  n7: image([8, 138, 24, 24], picture(medal('padlock', RAMPS.ruby))),
  txt_wjh: label([38, 136, 242, 28], '', 'hint', { ...ONE_LINE, color: '#ff8a6a' }),
  n9: nest([8, 38, 272, 96], 'bonusText', bonusText),
});
/**
 * Three rows of 168 with two gaps of 10 take 524 of the 534 high list; further ones are reached by
 * scrolling.
 */
const bonuses = component([316, 566], {
  floor: floor([0, 0, 316, 566]),
  bg: panel([0, 0, 316, 566], 'tooltip'),
  n2: list([14, 16, 288, 534], { item: 'bonusRow', scroll: 'vertical', selection: 'none', lineGap: 10 }),
});

/**
 * The nested boards keep the size of their components and are centred across 1280: 95 + 1090 + 95
 * and 160 + 960 + 160. In skillInfo the bonuses panel spans x = 76 to 392 and covers the portrait
 * at 108 to 360, so it starts hidden; it ends 8 short of the skill list, which can stay in view.
 */
export const pickerComponents = {
  rosterCell,
  roster,
  zhaohuan: screen({ mask: shade(), n0: nest([95, 74, 1090, 600], 'roster', roster) }),
  skillCell,
  skillChoice,
  jineng: screen({ n1: shade(), n0: nest([160, 92, 960, 560], 'skillChoice', skillChoice) }),
  placeBadge: component([34, 34], { icon: loader([0, 0, 34, 34]) }, { extension: 'label' }),
  skillLine,
  bonusText,
  bonusRow,
  bonuses,
  skillInfo: screen({
    n5: shade(),
    floor: floor([56, 62, 1168, 632]),
    board: panel([56, 62, 1168, 632], 'ink'),
    ribbon: ribbon([440, 24, 400]),
    title: label([500, 34, 280, 48], '技能详情', 'title', CENTRED),
    ...portrait(108, 168),
    list: list([400, 106, 800, 566], { item: 'skillLine', scroll: 'vertical', selection: 'none', lineGap: 8 }),
    n9: nest([76, 104, 316, 566], 'bonuses', bonuses, HIDDEN),
    n10: roundButton(1186, 38, 'close'),
  }),
};
