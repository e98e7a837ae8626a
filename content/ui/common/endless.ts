/*
 * Holds two pop-ups of the endless mode: a panel that explains the coin income, and the bag where
 * fruits are picked for slots. The coin panel has three alternative sets of lines, grouped as
 * `n12`, `n23` and `n43`, which occupy the same rows, so one set may show at a time. In the bag,
 * both lists use `fruitCell`: one scrolls through the fruits, the other holds the slots.
 */
import { itemFrame } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { emblem } from '#content/art/posters';
import { outline } from '#content/art/shapes';
import { draw, path } from '#content/art/svg';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import { BEHIND, divider, floor, label, panel, picture, richLabel, roundButton, screen, shade } from '../kit';
import { rowFace } from '../kit/shared';

/** The pop-ups of the endless mode that also show during a run. */

const TIP = [400, 286] as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const stretched = { fit: 'scaleFree' } as const;

const caption = (line: number, text: string, layout: string) =>
  label([28, 70 + 38 * line, 240, 36], text, 'body', { autoSize: 'shrink' }, { group: layout });
const figure = (line: number, layout: string) =>
  label([272, 70 + 38 * line, 100, 36], '', 'gold', { align: 'right' }, { group: layout });

const coinPanel = component(TIP, {
  embxq_ty: loader([0, 0, ...TIP], stretched),
  coin: image([20, 12, 52, 52], picture(draw(52, 52, (d) => d.add(emblem(d, 'daemon-skull', RAMPS.rose, 26, 26, 34))))),
  title: label([76, 16, 296, 44], '恶魔币', 'title'),
  n12: group(),
  mainBase: caption(0, '通关奖励', 'n12'),
  n3: figure(0, 'n12'),
  mainInterest: caption(1, '利息', 'n12'),
  n8: figure(1, 'n12'),
  n29: label([28, 146, 344, 36], '', 'hint', { autoSize: 'shrink' }, { group: 'n12' }),
  n23: group(),
  runKills: caption(0, '击杀所得', 'n23'),
  n21: figure(0, 'n23'),
  runBase: caption(1, '通关奖励', 'n23'),
  n16: figure(1, 'n23'),
  runInterest: caption(2, '利息', 'n23'),
  n27: figure(2, 'n23'),
  n43: group(),
  altarBase: caption(0, '通关奖励', 'n43'),
  n41: figure(0, 'n43'),
  altarInterest: caption(1, '利息', 'n43'),
  n36: figure(1, 'n43'),
  line: divider([28, 182, 344]),
  n9: richLabel([28, 198, 344, 72], '', 'hint', { wrap: true, autoSize: 'shrink' }),
});

const plus = draw(40, 40, (d) => d.add(path('M16 2h8v14h14v8H24v14h-8V24H2v-8h14Z', { fill: '#6c7bb0' })));
/**
 * The outline is on a grid of 512 units, which the scale of 1/16 brings to 32 px. The stroke
 * shrinks with it, from 30 to just under 2 px.
 */
const carried = draw(32, 32, (d) =>
  d.add(
    path(outline('check-mark'), { fill: '#8dffa0', stroke: '#07432b', 'stroke-width': 30, transform: 'scale(.0625)' }),
  ),
);

/**
 * Serves as both fruit and slot. The plus comes after `y1` and would cover a fruit's picture, so
 * it suits a cell without one; the tick in the corner starts hidden.
 */
const fruitCell = component(
  [100, 100],
  {
    frame: image([0, 0, 100, 100], picture(itemFrame(0))),
    chosen: rowFace(100, 100).chosen,
    y1: loader([6, 6, 88, 88]),
    n6: image([30, 30, 40, 40], picture(plus)),
    n5: label([4, 70, 88, 28], '', 'number'),
    n8: image([64, 4, 32, 32], picture(carried), {}, { visible: false }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * Five slots fill the 568 px row exactly: 5 × 100 + 4 × 14 + 2 × 6 = 568. A different gap or
 * margin would break that fit.
 */
const fruitRow = { item: 'fruitCell', columnGap: 14, margin: [6, 6, 6, 6] } as const;

/**
 * The fruit list has `selection: 'none'` while the slot list does not set it, since a slot has to
 * stay chosen until the player taps a fruit for it.
 */
export const endlessParts = {
  coinPanel,
  fruitCell,
  embxq_ty: component([1280, 720], {
    n30: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.3)' }, { relate: ['width', 'height'] }),
    n32: nest([0, 0, ...TIP], 'coinPanel', coinPanel),
  }),
  cangku_ty: screen(
    {
      n1: shade(),
      floor: floor([310, 110, 660, 520]),
      cangku_ty: loader([310, 76, 660, 554], stretched),
      title: label([500, 82, 280, 48], '噩梦行囊', 'title', centred),
      n6: roundButton(926, 92, 'close'),
      well: panel([346, 162, 588, 246], 'inset'),
      n4: list([356, 168, 568, 234], {
        ...fruitRow,
        layout: 'flowRow',
        scroll: 'vertical',
        lineGap: 14,
        selection: 'none',
      }),
      empty: label([376, 250, 528, 70], '击败噩梦中的精英，可以得到果实', 'hint', { ...centred, size: 22, wrap: true }),
      hint: label([356, 418, 568, 36], '选择栏位，再点击果实携带', 'gold', centred),
      line: divider([380, 456, 520]),
      n3: list([356, 478, 568, 112], { ...fruitRow, layout: 'row', scroll: 'none' }),
    },
    { transitions: { t0: { steps: [{ target: '', at: 0, ms: 180, prop: 'alpha', from: 0, to: 1 }] } } },
  ),
};

export const endlessSkins = {
  'embxq_ty.png': dialog(...TIP, 'tooltip'),
  'cangku_ty1.png': dialog(660, 554, 'ink', 400),
};
