/*
 * Defines a bag cell and the panels for sorting, for decomposing and for its result, together with
 * the art behind them. The panel backgrounds are empty loaders that only keep the place, and
 * `skins` holds the pictures by file name. Lists refer to their items by string, so `bag_cell`,
 * `select_row` and `resolve_row` have to stay in step with the keys of the package.
 */
import { mark } from '#content/art/controls';
import { BLEED, dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { betterArrow } from '#content/art/storage';
import { component, definePackage, image, list, loader } from '@/engine/ui/author';
import { button, label, panel, picture, row, screen, shade } from '../kit';
import { cells } from '../kit/shared';

const CENTERED = { align: 'center', autoSize: 'shrink' } as const;
/**
 * The loader reaches BLEED past the panel on every side, so the border of the art lies outside w
 * by h and the children can count from the panel's own corner.
 */
const board = (w: number, h: number) => loader([-BLEED, -BLEED, w + 2 * BLEED, h + 2 * BLEED], { fit: 'scaleFree' });

/** Small panels around sorting and decomposing. */
const cangku = definePackage('cangku', {
  bag_cell: component([110, 110], {
    ...cells.item.children,
    corner: loader([2, 2, 30, 30], { fit: 'scale' }),
    strength: label([34, 4, 44, 26], '', 'number', { color: '#8dffa0', ...CENTERED }),
    up: image([76, 44, 30, 34], picture(betterArrow())),
    txt_time: label([4, 42, 102, 28], '已过期', 'number', { color: '#ff8a6a', ...CENTERED }),
  }),
  ResolveFinishDialog: screen({
    mask: shade(),
    bg: loader([320 - BLEED, 190 - BLEED - 34, 640 + 2 * BLEED, 360 + 2 * BLEED + 34], { fit: 'scaleFree' }),
    title: label([500, 157, 280, 48], '分解获得', 'title', CENTERED),
    list_item: list([350, 280, 580, 112], { item: 'bag_cell', layout: 'row', columnGap: 8, align: 'center' }),
    btn_sure: button([540, 456, 200, 60], '确定'),
  }),
  select_row: row([200, 37], { title: label([8, 0, 184, 37], '', 'body', { size: 20, ...CENTERED }) }),
  select: component([200, 111], {
    bg: panel([BLEED, BLEED, 200 - 2 * BLEED, 111 - 2 * BLEED], 'tooltip'),
    list: list([0, 0, 200, 111], { item: 'select_row' }),
  }),
  resolve_row: row([300, 60], { title: label([8, 0, 284, 60], '', 'body', CENTERED) }),
  ResolveTyView: component([340, 300], {
    view_bg: board(340, 300),
    list_solveTy: list([20, 22, 300, 196], { item: 'resolve_row', lineGap: 8 }),
    note: label([20, 224, 300, 60], '分解装备时候宝石会自动卸下', 'hint', CENTERED),
  }),
  SortTyView: component([260, 176], {
    view_bg: board(260, 176),
    btn_ty: button([24, 22, 212, 60], '按类型', 'blue'),
    btn_qy: button([24, 94, 212, 60], '按品质', 'blue'),
  }),
});
export default cangku;

/**
 * The sizes repeat those of the panels: 260 by 176 for SortTyView, 340 by 300 for ResolveTyView,
 * 640 by 360 for ResolveFinishDialog. A size changed in one place only gives a distorted frame, as
 * the loaders stretch freely. The result dialog's loader is also 34 higher at the top, where its
 * title begins.
 */
export const skins = {
  'bg1.png': dialog(260, 176, 'tooltip'),
  'bg3.png': dialog(340, 300, 'tooltip'),
  'bg4.png': dialog(640, 360, 'ink', 400),
  // The corner marks of the suits.
  ...Object.fromEntries(
    ['dragon-head', 'sabers-choc', 'feathered-wing', 'turtle-shell'].map((shape, i) => [
      `common/${i + 1}.png`,
      mark(shape, 32, RAMPS.amber),
    ]),
  ),
};

/**
 * Merges the package's type into the engine's interface under its name. This exists for the
 * compiler only and adds nothing at run time.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    cangku: typeof cangku;
  }
}
