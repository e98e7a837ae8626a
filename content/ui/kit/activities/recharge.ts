import { box, gem, gilded, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { INK, RAMPS } from '#content/art/palette';
import { emblem, rays, sparks } from '#content/art/posters';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { component, image, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { bar, button, cell, cellList, label, panel, picture, richLabel } from '..';

/**
 * The parts of a ladder of recharges and of a list of packs (`src/activities/shared/recharge`), and their pictures. A
 * package names `step` and `pack` as the items of its lists.
 */

const centred = { align: 'center', autoSize: 'shrink' } as const;
const passive = { touchable: false } as const;
const tick = draw(60, 60, (d) => {
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  d.add(
    path('M14 32L26 44L48 16', { ...line, stroke: '#07432b', 'stroke-width': 15 }),
    path('M14 32L26 44L48 16', { ...line, stroke: '#8ff0a4', 'stroke-width': 8 }),
  );
});

/** A cell with the tick of what is taken. */
export const dailyGift = component([110, 110], {
  item: cell([0, 0, 110, 110], 'itemNew', passive),
  tick: image([25, 22, 60, 60], picture(tick), {}, { ...passive, visible: false }),
});

export const STEP = [1000, 108] as const;
const stepOf = (isOnPaper: boolean) =>
  component(STEP, {
    ground: loader([0, 0, ...STEP], { fit: 'scaleFree' }, passive),
    name: label([30, 12, 350, 40], '', 'title', { size: 24, autoSize: 'shrink' }),
    progress: bar([30, 64, 210, 20], 'exp', { value: 0 }),
    ...(isOnPaper && { slip: panel([250, 56, 98, 36], 'note', passive) }),
    count: isOnPaper
      ? richLabel([254, 56, 90, 36], '', 'paper', { size: 20, bold: true, ...centred })
      : richLabel([252, 54, 116, 40], '', 'name', { autoSize: 'shrink' }),
    rewards: cellList([376, 12, 420, 84], 'itemNew_84', { layout: 'row', scroll: 'none', align: 'center' }),
    btn_go: button([806, 24, 170, 60], '前往', 'blue'),
    btn_claim: button([806, 24, 170, 60], '领取'),
    done: label([806, 24, 170, 60], '已领取', 'title', { color: '#8ff0a4', stroke: '#07432b', ...centred }),
  });
/** The count lies on paper, since the client colours it green or red. */
export const chargeStep = stepOf(true);
/** For counts without colours of their own. */
export const plainStep = stepOf(false);

export const PACK = [328, 300] as const;
export const packCard = component(PACK, {
  ground: loader([0, 0, ...PACK], { fit: 'scaleFree' }, passive),
  badge: loader([2, 56, 138, 138], { fit: 'scale' }, passive),
  picture: loader([16, 70, 110, 110], { fit: 'scale' }, passive),
  name: label([16, 8, 296, 42], '', 'title', { size: 24, ...centred }),
  limit: label([6, 196, 134, 34], '', 'name', { size: 18, ...centred }),
  rewards: cellList([143, 54, 172, 172], 'itemNew_84', {
    scroll: 'none',
    align: 'center',
    valign: 'middle',
    lineGap: 4,
    columnGap: 2,
  }),
  btn_buy: button([64, 234, 200, 60], '购买'),
});

/** The free daily gift in its own plate, with what it is. */
export const giftPlate = ([x, y]: readonly [number, number]) => ({
  giftPlate: panel([x, y, 248, 126], 'plain', passive),
  giftTitle: label([x + 12, y + 8, 116, 110], '每日免费', 'gold', { ...centred, wrap: true }),
  gift: nest([x + 130, y + 8, 110, 110] as Rect, 'dailyGift', dailyGift),
});

/** The ground of a step: a band in the colour of the feast. */
export const stepGround = (tone: Material): Art =>
  draw(...STEP, (d) => {
    const [w, h] = STEP;
    const edge = scooped(4, 4, w - 8, h - 8, 10);
    const [, bright, middle, deep] = RAMPS[tone];
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${deep} .96, .36 ${INK.base} .96, 1 ${INK.deep} .96`, 0) }),
        ellipse(60, h / 2, 180, h * 0.8, { fill: d.radial(`0 ${middle} .5, 1 ${bright} 0`) }),
      ),
      gilded(d, edge, 2.6),
    );
  });

/** The ground of a pack's card. */
export const packGround = (tone: Material): Art =>
  draw(...PACK, (d) => {
    const [w, h] = PACK;
    const edge = box(4, 4, w - 8, h - 8, 14);
    const [, bright, middle, deep] = RAMPS[tone];
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${INK.raised}, .5 ${INK.base}, 1 ${deep}`) }),
        circle(74, 126, 120, { fill: d.radial(`0 ${middle} .55, 1 ${middle} 0`) }),
        rect(0, 0, w, 54, 0, { fill: d.linear(`0 ${bright} .8, 1 ${deep} .6`) }),
      ),
      gilded(d, edge, 3),
      gem(d, w / 2, 5, 7, RAMPS[tone]),
    );
  });

/** The light behind a pack, and the pack itself. */
export const packBadge = (tone: Material): Art =>
  draw(138, 138, (d) => d.add(rays(d, 69, 69, 66, RAMPS[tone], 14), sparks(d, 7)));
export const packPicture = (shape: string, tone: Material): Art =>
  draw(110, 110, (d) => d.add(emblem(d, shape, RAMPS[tone], 55, 55, 92)));
