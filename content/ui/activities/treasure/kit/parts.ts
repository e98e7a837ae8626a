import { panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, draw, g, rect } from '#content/art/svg';
import { button, cell, cellList, frameA, label, panel, richLabel, screen } from '#content/ui/kit';
import { component, list, loader } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';

/** What the pages of the treasure events have in common. They lie in the page area of the window frame. */

export const PAGE = [1084, 616] as const;
export const ground = () => loader([0, 0, 1084, 616], { fit: 'scaleFree' }, { touchable: false });
export const centred = { align: 'center', autoSize: 'shrink' } as const;
export const main = () => screen({ bg: frameA() });

type Box = readonly [x: number, y: number, w: number, h: number];

/** A page's picture: a landscape with its emblem in a light, and darker boards where the content stands. */
export const poster = (
  land: SceneOptions,
  shape: string,
  tone: Material,
  [x, y, size]: readonly [number, number, number],
  ...boards: Box[]
): Art =>
  draw(1084, 616, (d) => {
    const scene = draw(1084, 616, (part) => paintScene(part, land));
    const rounded = rect(0, 0, 1084, 616, 18, { fill: '#fff' });
    d.add(
      g({ mask: d.mask(rounded) }, inlay(scene, 0, 0)),
      circle(x + size / 2, y + size / 2, size * 0.9, {
        fill: d.radial(`0 ${RAMPS[tone][1]} .8, .5 ${RAMPS[tone][2]} .3, 1 ${RAMPS[tone][2]} 0`),
      }),
      emblem(d, shape, RAMPS[tone], x + size / 2, y + size / 2, size),
      sparks(d, 18),
      ...boards.map((board) => panelBody(d, 'ink', board)),
    );
  });

/** The picture behind a whole window. */
export const backdrop = (land: SceneOptions): Art => draw(1280, 720, (d) => paintScene(d, { ...land, vignette: 0.5 }));

/** A row with a name, its goods and a button. */
export const offer = component([660, 132], {
  face: panel([0, 0, 660, 126], 'plain'),
  name: label([18, 4, 420, 36], '', 'gold', { autoSize: 'shrink' }),
  items: cellList([14, 38, 430, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal', columnGap: 8 }),
  leftTitle: label([456, 8, 110, 34], '剩余', 'hint', { size: 20, align: 'right', autoSize: 'shrink' }),
  left: label([574, 8, 72, 34], '', 'name', { autoSize: 'shrink' }),
  btn_buy: button([458, 50, 186, 60], '购买', 'gold'),
});

/** A card with one item, its price and a button. */
export const ware = component([252, 266], {
  face: panel([0, 0, 244, 258], 'plain'),
  name: richLabel([8, 4, 228, 36], '', 'name', { size: 20, ...centred }),
  cell: cell([76, 44, 92, 92], 'itemNew'),
  left: label([8, 138, 228, 26], '', 'hint', { size: 18, ...centred }),
  coin: loader([70, 166, 34, 34]),
  price: label([110, 164, 100, 38], '', 'gold', { autoSize: 'shrink' }),
  btn_buy: button([34, 202, 176, 48], '兑换', 'gold'),
});

export const rows = (rect: Box, item: string): NodeDef<'list'> =>
  list(rect, { item, scroll: 'vertical', lineGap: 4, selection: 'none' });
export const grid = (rect: Box, item: string): NodeDef<'list'> =>
  list(rect, { item, layout: 'flowRow', scroll: 'vertical', lineGap: 4, columnGap: 6, selection: 'none' });
