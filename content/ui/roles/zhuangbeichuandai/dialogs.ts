/*
 * Lays out the three dialogs of the equipment page: the list of attributes, the card of one skill
 * and the exchange of the character. Rows and cards are separate components, which the dialogs
 * nest or name as list items. Where a component serves several cases, the alternatives lie on top
 * of each other in named groups, and driving code chooses what shows. The strip of skills comes
 * from the page's module, so the dependency runs from here to the page and must not be turned
 * round.
 */
import { band } from '#content/art/controls';
import { menuButton, menuList } from '#content/ui/common/gearLists';
import {
  BEHIND,
  button,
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
import { marks, topBar } from '#content/ui/kit/pictures';
import { component, graph, group, image, list, nest } from '@/engine/ui/author';
import { scrollingPane } from '../bdjn/parts';
import { area, CENTERED, emblem, RADIO, SELECTED, STILL, slot, wallpaper } from '../juese/parts';
import { skillStrip } from './page';

/**
 * These constants repeat the keys of group elements declared inside the components below, so a key
 * and its string have to be renamed together.
 */
const TITLE = { group: 'group_bt' };
const VALUE = { group: 'group_value' };
const BONUS = { group: 'n17' };
const COSTS = { group: 'energycd' };
const FITTED = { autoSize: 'shrink' } as const;

/**
 * One row serves as a heading or as a value line: the band with its caption and the plate with its
 * text fill the same space in two groups. The bonuses have a group of their own, and their second
 * half, from x 540 on, lies under the button n19 at 516 to 656, so showing both would make them
 * collide.
 */
const detailLine = component([660, 54], {
  group_bt: group(),
  band: image([0, 4, 660, 46], picture(band(660, 46, '#3a5cc0', 0.8)), {}, TITLE),
  txt_name: label([170, 4, 320, 46], '', 'gold', { ...CENTERED, size: 24 }, TITLE),
  group_value: group(),
  plate: panel([0, 3, 660, 48], 'inset', VALUE),
  txt_sec: label([20, 3, 400, 48], '', 'body', FITTED, VALUE),
  n17: group(),
  t1: slot([424, 11, 32, 32], BONUS),
  n16: richLabel([460, 3, 76, 48], '', 'body', { ...FITTED, bold: true }, BONUS),
  t2: slot([540, 11, 32, 32], BONUS),
  n15: richLabel([576, 3, 76, 48], '', 'body', { ...FITTED, bold: true }, BONUS),
  n19: button([516, 0, 140, 54], '详情', 'blue'),
});

const skillText = scrollingPane('html_explain', [352, 110], 'body');
/**
 * txt_bd and the cost signs use the same line at y 62, so they are alternatives. The costs can be
 * switched together through energycd.
 */
const skillCard = component([400, 250], {
  floor: floor([0, 0, 400, 250]),
  board: panel([0, 0, 400, 250], 'tooltip'),
  txt_name: label([24, 16, 352, 44], '', 'title', FITTED),
  txt_bd: label([24, 62, 352, 36], '', 'hint', { size: 20 }),
  energycd: group(),
  energy: { ...emblem(24, 64, 32, 'focused-lightning', 'sapphire'), ...COSTS },
  txt_expend: label([62, 62, 130, 36], '', 'body', FITTED, COSTS),
  hourglass: { ...emblem(200, 64, 32, 'hourglass', 'amber'), ...COSTS },
  txt_cooling: label([238, 62, 140, 36], '', 'body', FITTED, COSTS),
  line: divider([20, 102, 360]),
  n7: nest([24, 124, 352, 110], 'skillText', skillText),
});

/**
 * The portrait, its border and the selection frame share the middle (65, 63). The frame therefore
 * starts at y -2, slightly above the cell.
 */
const roleCell = component(
  [130, 160],
  {
    renwut1: slot([12, 10, 106, 106]),
    n13: graph([12, 90, 106, 26], { shape: 'rect', color: 'rgba(4,6,16,0.7)' }),
    pz: slot([8, 6, 114, 114]),
    p_xuanz: slot([0, -2, 130, 130], SELECTED),
    level: label([14, 88, 98, 28], '', 'number', { size: 18 }),
    j1: slot([2, 0, 36, 36]),
    bansheng: emblem(94, 0, 34, 'hearts', 'rose'),
    suo: image([82, 80, 32, 32], marks.lock),
    tx_name: label([0, 124, 130, 32], '', 'paper', { ...CENTERED, size: 20, bold: true }),
  },
  RADIO,
);
const roleText = scrollingPane('txt_explain', [276, 250], 'paper');

/**
 * The role list fits four cells to a line, as 4 * 130 + 3 * 6 = 538 of its 540. The figure is
 * scaled to 0.85, so its 240 become 204 and centre on x 802, the middle of the alcove bg_g. The
 * two drop-down lists come last because they open at y 186, across the role list that begins at
 * 194.
 */
export const dialogComponents = {
  detailLine,
  Dialog_RoleDetail: screen({
    n9: shade(),
    floor: floor([280, 70, 720, 620]),
    n6: slot([272, 28, 736, 670]),
    title: label([500, 37, 280, 48], '属性详情', 'title', CENTERED),
    btn_close: roundButton(962, 46, 'close'),
    list: list([310, 112, 660, 550], { item: 'detailLine', selection: 'none' }),
  }),
  skillText,
  skillCard,
  Dialog_SkillDetail: screen({
    n26: graph(BEHIND, { shape: 'rect' }, { relate: ['width', 'height'] }),
    content: nest([133, 194, 400, 250], 'skillCard', skillCard),
  }),
  roleCell,
  roleText,
  Dialog_RoleExchange: screen({
    mask: shade(),
    win_bg: wallpaper(),
    bg_book: slot([20, 84, 1240, 630]),
    top: image([0, 0, 1280, 96], topBar, {}, { relate: ['width'] }),
    title: label([40, 4, 600, 64], '更换角色', 'headline', {}, { relate: ['left'] }),
    btn_back: roundButton(1206, 8, 'back', { relate: ['right'] }),
    rolelist: list([72, 194, 540, 478], {
      item: 'roleCell',
      layout: 'flowRow',
      scroll: 'vertical',
      columnGap: 6,
      margin: [4, 0, 0, 0],
    }),
    empty: label([110, 380, 460, 70], '没有符合条件的同伴', 'paperHint', { ...CENTERED, size: 22 }),
    btn_c1: menuButton(80, 122, 220),
    btn_c2: menuButton(316, 122, 220),
    bg_g: slot([672, 128, 260, 330], STILL),
    com_role: area([700, 204, 240, 270], { scale: 0.85 }),
    name: slot([944, 132, 282, 94]),
    txt_name: label([956, 138, 196, 52], '', 'title', { size: 28, ...FITTED }),
    sx: slot([1158, 138, 52, 52]),
    n35: nest([944, 240, 276, 250], 'roleText', roleText),
    txt_cv: label([672, 462, 260, 32], '', 'paperHint', CENTERED),
    line: divider([690, 496, 510]),
    jsjn_list: skillStrip(794, 520, 20),
    btn_handover: button([824, 596, 240, 72], '出战'),
    screenitem_att: menuList(80, 186),
    screenitem_star: menuList(316, 186),
  }),
};
