/*
 * Builds the warehouse page: filter buttons and a gear list on the left with a pager below,
 * details of the selected item on the right, and a cover for the time of decomposing. The smaller
 * components are made first, nested into `page` by name and registered in the package under the
 * same names. Elements that appear and vanish together carry a group, so a whole set can be
 * switched at once.
 */
import { mark } from '#content/art/controls';
import { QUALITY, RAMPS } from '#content/art/palette';
import { alcove, cabinet, vault } from '#content/art/storage';
import { draw, path, rect } from '#content/art/svg';
import { component, definePackage, graph, group, image, loader, nest } from '@/engine/ui/author';
import { attributeButton, emptyHint, gearList, menuButton, menuList } from '../common/gearLists';
import { bar, button, divider, field, frameA, label, panel, picture, richLabel, roundButton, screen } from '../kit';
import { cardDialogSkins, cardDialogs } from './cuangku/cardDialogs';
import { panelTips } from './Tips/panels';

/**
 * The three detail panels and the empty pedestal all use this one rectangle, so they take each
 * other's place. It starts at 622, 8 to the right of the cabinet, and ends at 1082 on a page 1084
 * wide.
 */
const DETAIL = [622, 0, 460, 616] as const;
const HIDDEN = { visible: false };
/**
 * The heading lies on the same strip as the `tools` buttons: its icon starts at [20, 12] and
 * `btn_type` at [12, 9]. The two groups are alternatives.
 */
const HEADING = { group: 'heading' };
const UNSELECTED = { group: 'unselected' };

const toEnd = draw(28, 28, (d) =>
  d.add(path('M4 4L19 14L4 24zM21 4h4v20h-4z', { fill: d.linear('0 #fff3c8, 1 #e0a848'), stroke: '#2b1405' })),
);
const ledge = draw(596, 62, (d) =>
  d.add(rect(0, 0, 596, 62, 8, { fill: d.linear('0 #4a2f1e, 1 #24150b') }), rect(0, 0, 596, 2, 0, { fill: '#c98f38' })),
);
/**
 * One drawing serves both ends: it points right, with its bar on the right, and a flip in x turns
 * it into the sign for the first page. The plate is 44 wide in a component of 60, which leaves a
 * margin of 8 around it that still belongs to the button.
 */
const endButton = (flip?: 'x') =>
  component(
    [60, 60],
    { bg: panel([8, 8, 44, 44], 'plain'), sign: image([16, 16, 28, 28], picture(toEnd), { flip }) },
    { extension: 'button' },
  );
const toFirst = endButton('x');
const toLast = endButton();

/**
 * The input takes three characters, so 999 is the highest page number that can be typed.
 */
const pager = component([370, 60], {
  btn_first: nest([0, 0, 60, 60], 'toFirst', toFirst),
  btn_previous: roundButton(60, 0, 'previous'),
  ...field('page', [126, 6, 72, 48], { maxLength: 3, keyboard: 'number' }),
  total: label([200, 6, 50, 48], '', 'body', { autoSize: 'shrink', wrap: false }),
  btn_next: roundButton(250, 0, 'next'),
  btn_last: nest([310, 0, 60, 60], 'toLast', toLast),
});

/** Covers the page while a batch is decomposed. */
const overlay = component([1084, 616], {
  black: graph([0, 0, 1084, 616], { shape: 'rect', color: 'rgba(3,4,10,0.88)', radius: 14 }),
  sign: image([467, 170, 150, 150], picture(mark('anvil-impact', 150, RAMPS.steel, RAMPS.amber))),
  text: label([342, 330, 400, 44], '正在分解…', 'title', { align: 'center' }),
  progress: bar([332, 386, 420, 24], 'exp'),
});

/**
 * Each menu opens at y 72 below its button: `menu_type` and `menu_suit` share the left edges 12
 * and 176 with theirs. `menu_decompose` is aligned on the right instead, 322 + 280 = 474 + 128 =
 * 602, so it does not run out of the cabinet. The overlay stays last because it has to cover all
 * the others.
 */
const page = component([1084, 616], {
  cabinet: image([0, 0, 614, 616], picture(cabinet(614, 616, [8, 74, 598, 534]))),
  tools: group(),
  btn_type: menuButton(12, 9, 158, 'tools'),
  btn_suit: menuButton(176, 9, 170, 'tools'),
  btn_attribute: attributeButton(352, 9, 116, 'tools'),
  btn_decompose: button([474, 9, 128, 60], '分解', 'red', { group: 'tools' }),
  heading: group(),
  heading_icon: loader([20, 12, 54, 54], { fit: 'scale' }, HEADING),
  heading_name: label([84, 12, 210, 54], '', 'title', { autoSize: 'shrink' }, HEADING),
  heading_line: { ...divider([296, 32, 300]), ...HEADING },
  list: gearList([13, 76, 590, 468], 7, 6),
  footer: image([9, 545, 596, 62], picture(ledge)),
  tip: group(),
  ...emptyHint(307, 300, '这里还没有物品', 'tip'),
  capacity: richLabel([22, 552, 206, 56], '', 'body', { color: '#ffecb8', autoSize: 'shrink', wrap: false }),
  pager: nest([232, 547, 370, 60], 'pager', pager, HIDDEN),
  unselected: group(),
  pedestal: image(DETAIL, picture(alcove(460, 616, 400, RAMPS.sapphire)), {}, UNSELECTED),
  prompt: label([652, 480, 400, 70], '选择一件物品查看详情', 'hint', { size: 22, align: 'center' }, UNSELECTED),
  panel_equipment: nest(DETAIL, 'ui://Tips/tip_zb_new', panelTips.tip_zb_new),
  panel_item: nest(DETAIL, 'ui://Tips/tip_wupin_panel', panelTips.tip_wupin_panel),
  panel_building: nest(DETAIL, 'ui://Tips/tips_build_panel', panelTips.tips_build_panel),
  menu_type: menuList(12, 72),
  menu_suit: menuList(176, 72, 280),
  menu_decompose: menuList(322, 72, 280),
  overlay: nest([0, 0, 1084, 616], 'overlay', overlay, HIDDEN),
});

/** The warehouse. */
const cuangku = definePackage('cuangku', {
  toFirst,
  toLast,
  pager,
  overlay,
  ...cardDialogs,
  cuangku: page,
  cuangku_ui: screen({ bg: frameA() }),
});
export default cuangku;

/** By tab type. */
const TAB_SIGNS = ['breastplate', 'cut-diamond', 'ore', 'present', 'paw-heart', 'wooden-chair'];

/**
 * Tab pictures count from 1 and quality pictures from 0: `breastplate` becomes tab_1 and the first
 * tone of QUALITY becomes quality_0. Reordering either array therefore changes which picture a
 * number shows.
 */
export const skins = {
  ...cardDialogSkins,
  'cangku/vault.jpg': vault(),
  ...Object.fromEntries(TAB_SIGNS.map((shape, i) => [`cangku/tab_${i + 1}.png`, mark(shape, 56, RAMPS.gold)])),
  ...Object.fromEntries(QUALITY.map((tone, i) => [`cangku/quality_${i}.png`, mark('cut-diamond', 32, RAMPS[tone])])),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    cuangku: typeof cuangku;
  }
}
