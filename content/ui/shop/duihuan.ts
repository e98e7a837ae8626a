/*
 * Lays out a scrolling list of trades, with materials on one side and the product on the other,
 * and a separate screen that shows the item gained. The list finds its row by the name `row`, so
 * that key has to stay in the package. Some art is fixed in the layout, such as the result card's
 * edge, while the rest is exported by file name in `skins` for loaders that start without a
 * picture.
 */
import { gilded, scooped } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { rays } from '#content/art/posters';
import { shopRoom } from '#content/art/stores';
import { draw, g, path, rect } from '#content/art/svg';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { button, cell, cellList, frameA, label, picture, ribbon, richLabel, screen, shade } from '../kit';
import { bubble, bubbleSkin, CENTRED, host, INERT } from './shop/parts';

/**
 * `as const` makes this a tuple, which TypeScript requires where it is spread into the fixed
 * parameters of `draw`.
 */
const ROW = [716, 174] as const;
const keeper = host(350);

/**
 * Four pixels larger on each side than the 512 by 312 `bg` it frames. The rays start at 260, 140,
 * which is the middle of the item cell: 640 - 380 and 340 - 200.
 */
const cardEdge = draw(520, 320, (d) =>
  d.add(
    rect(2, 2, 516, 316, 4, { fill: '#070b18', opacity: 0.55 }),
    rays(d, 260, 140, 140, RAMPS.gold),
    gilded(d, scooped(3, 3, 514, 314, 4), 6),
  ),
);

/** The exchange workshop. */
const duihuan = definePackage('duihuan', {
  bubble,
  host: keeper,
  row: component(ROW, {
    bg: loader([0, 0, ...ROW], { fit: 'scaleFree' }),
    materials: cellList([14, 14, 260, 152], 'itemCost', {
      ...{ layout: 'row', scroll: 'horizontal', align: 'center', columnGap: 16 },
    } as const),
    target: cell([380, 14, 110, 110], 'itemNew'),
    name: richLabel([300, 128, 270, 34], '', 'name', { ...CENTRED, size: 20 }),
    btn_exchange: button([540, 36, 160, 66], '兑换'),
    left: label([540, 104, 160, 28], '', 'hint', CENTRED),
  }),
  page: component([1084, 616], {
    host: nest([-170, -36, 520, 660], 'host', keeper),
    list: list([364, 0, 720, 616], { item: 'row', scroll: 'vertical', selection: 'none', lineGap: 6 }),
  }),
  duihuan_get: screen({
    mask: shade(),
    bg: loader([384, 204, 512, 312], { fit: 'scaleNoBorder' }),
    edge: image([380, 200, 520, 320], picture(cardEdge), {}, INERT),
    ribbon: ribbon([440, 162, 400]),
    title: label([500, 172, 280, 48], '兑换成功', 'title', CENTRED),
    item: cell([585, 285, 110, 110], 'itemNew'),
    btn_ok: button([540, 430, 200, 66], '确定'),
  }),
  main: screen({ bg: frameA() }),
});
export default duihuan;

/** A workbench: materials at the left, and chevrons that lead to the product in its light. */
const workbench = draw(...ROW, (d) => {
  const edge = scooped(4, 4, ROW[0] - 8, ROW[1] - 8, 14);
  // `map` passes the index as `i`, so the opacity climbs 0.4, 0.7, 1 toward the product. The last
  // tip reaches 328 + 34 = 362, short of the target cell at 380.
  const chevron = (x: number, i: number) =>
    path(`M${x} 44h14l20 24l-20 24h-14l20 -24Z`, { fill: d.linear('0 #fff3c8, 1 #c98f38'), opacity: 0.4 + 0.3 * i });
  const top = [
    rect(0, 0, ...ROW, 0, { fill: d.linear('0 #1b2f38 .95, .6 #14203c .95, 1 #0d1428 .95', 0) }),
    g({ opacity: 0.55 }, rays(d, 435, 69, 130, RAMPS.gold)),
    ...[280, 304, 328].map(chevron),
  ];
  // The gilded edge is added outside the clipped group, so the clip cannot cut into it, and last,
  // so it is painted over the rays and chevrons.
  d.add(g({ 'clip-path': d.clip(path(edge)) }, ...top), gilded(d, edge, 3));
});

export const skins = { 'bjnew.png': shopRoom(RAMPS.jade, 11), 'tiao.png': workbench, 'duihua.png': bubbleSkin };

declare module '@/engine/ui/view' {
  interface UIPackages {
    duihuan: typeof duihuan;
  }
}
