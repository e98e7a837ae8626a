import { box, gilded, panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { INK, RAMPS } from '#content/art/palette';
import { presenter } from '#content/art/perks';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, draw, g, path, rect } from '#content/art/svg';
import { button, cell, cellList, frameA, label, panel, richLabel, screen } from '#content/ui/kit';
import { component, list, loader } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';

/** What the pages of the treasure events have in common. They lie in the page area of the window frame. */

export const PAGE = [1084, 616] as const;
export const ground = () => loader([0, 0, 1084, 616], { fit: 'scaleFree' }, { touchable: false });
export const centred = { align: 'center', autoSize: 'shrink' } as const;
export const main = () => screen({ bg: frameA() });

type Box = readonly [x: number, y: number, w: number, h: number];

interface Poster {
  land: SceneOptions;
  tone: Material;
  /** What the page is about, and who stands there; (x, y) is the top of a head. */
  sign: readonly [shape: string, x: number, y: number, size: number];
  people: readonly (readonly [character: number, x: number, y: number, height: number])[];
  /** Where the content stands. */
  boards: readonly Box[];
}

/** A page's picture in its frame. */
export const poster = ({ land, tone, sign: [shape, signX, signY, size], people, boards }: Poster): Art =>
  draw(1084, 616, (d) => {
    const scene = draw(1084, 616, (part) => paintScene(part, land));
    const edge = box(4, 4, 1076, 608, 18);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        inlay(scene, 0, 0),
        rect(0, 0, 1084, 616, 0, { fill: d.linear(`0 ${INK.night} .3, .5 ${INK.night} .1, 1 ${INK.night} .6`) }),
        ...people.map(([character, x, y, height]) => {
          // Who stands behind a board doesn't show below it.
          const floor = boards.find(([left, , w]) => x > left && x < left + w)?.[1] ?? 596;
          const figure = presenter(d, character, RAMPS[tone], x, y, height);
          return g({ 'clip-path': d.clip(rect(0, 0, 1084, floor + 20, 0)) }, figure);
        }),
        emblem(d, shape, RAMPS[tone], signX + size / 2, signY + size / 2, size),
        sparks(d, 18),
      ),
      gilded(d, edge, 4),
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
