/*
 * Draws the festival's small pictures as vector art in the shared colour ramps. Each drawing adds
 * its shapes from back to front, so the order of the arguments to `d.add` decides what covers
 * what. The results leave through `SIGNS`, from which the page layouts take their ticks, stamps,
 * cards and slots; the sizes here match the rectangles there.
 */
import { box, gilded, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, PAPER, RAMPS } from '#content/art/palette';
import { rays } from '#content/art/posters';
import { type Art, circle, type Drawing, draw, g, path, rect } from '#content/art/svg';

/** Small pictures of the feast that lie in the packages. */

export const shape = (d: Drawing, name: string, main: Material, trim: Material, x: number, y: number, size: number) =>
  paintedShape(d, name, { main: RAMPS[main], trim: RAMPS[trim] }, x, y, size);

const tick = draw(50, 50, (d) => {
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  // The same stroke twice, the dark one first: 13 under 7 leaves a rim of 3 pixels on both sides,
  // which keeps the tick readable on any ground.
  d.add(
    path('M10 27L21 38L41 12', { ...line, stroke: '#07432b', 'stroke-width': 13 }),
    path('M10 27L21 38L41 12', { ...line, stroke: '#8ff0a4', 'stroke-width': 7 }),
  );
});

/** A red seal that says "done" without a word. */
const complete = draw(86, 86, (d) => {
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  d.add(
    circle(43, 43, 38, {
      fill: d.radial(`0 ${RAMPS.ruby[1]}, .8 ${RAMPS.ruby[2]}, 1 ${RAMPS.ruby[3]}`),
      opacity: 0.94,
    }),
    circle(43, 43, 31, { fill: 'none', stroke: PAPER.light, 'stroke-width': 2.4, opacity: 0.8 }),
    path('M26 45L38 57L61 30', { ...line, stroke: PAPER.light, 'stroke-width': 8 }),
  );
});

/** Paper with the perforated edge of a stamp. */
const stamp = draw(150, 172, (d) => {
  const [w, h, r] = [150, 172, 5];
  // Circles centred on the edges, so half of each bites into the paper. Eleven along the width
  // stand 150 / 10 = 15 apart, and twelve along the height 172 / 11, about 15.6. The corners come
  // up twice, which makes no difference in a mask.
  const holes = [
    ...Array.from({ length: 11 }, (_, i) => [(i * w) / 10, 0] as const),
    ...Array.from({ length: 11 }, (_, i) => [(i * w) / 10, h] as const),
    ...Array.from({ length: 12 }, (_, i) => [0, (i * h) / 11] as const),
    ...Array.from({ length: 12 }, (_, i) => [w, (i * h) / 11] as const),
  ].map(([x, y]) => circle(x, y, r, { fill: '#000' }));
  // In the mask white keeps and black cuts, so the holes are truly transparent. The inner field
  // ends at 11 + 116 = 127 and leaves a band of 45 pixels of bare paper, where the stamp's count
  // is written.
  d.add(
    g(
      { mask: d.mask(rect(0, 0, w, h, 0, { fill: '#fff' }) + holes.join('')) },
      rect(0, 0, w, h, 0, { fill: d.linear(`0 ${PAPER.light}, 1 ${PAPER.shade}`) }),
      rect(11, 11, w - 22, h - 56, 4, { fill: d.radial(`0 ${RAMPS.amber[1]} .8, 1 ${RAMPS.ruby[3]} .85`) }),
    ),
  );
});

/** The tabs of the festival: dark wood, and lacquer for the one that is open. */
const plate = (isOn: boolean): Art =>
  draw(202, 57, (d) => {
    const edge = 'M6 4H180L198 28L180 53H6Z';
    const fill = isOn ? '0 #ffb066, .45 #d8402c, 1 #7a1018' : '0 #6b3040, .5 #431a2a, 1 #2a0c1c';
    d.add(path(edge, { fill: d.linear(fill) }), gilded(d, edge, isOn ? 3.4 : 1.8, isOn ? 1 : 0.7));
  });

const arrow = draw(70, 60, (d) => {
  const shaft = 'M4 20H36V4L66 30L36 56V40H4Z';
  d.add(path(shaft, { fill: d.linear(`0 ${RAMPS.gold[0]}, 1 ${RAMPS.gold[2]}`, 0) }), gilded(d, shaft, 2));
});

/** A card lies on its face, with the rabbit's mark on its back. */
const cardBack = draw(104, 104, (d) => {
  const edge = box(3, 3, 98, 98, 12);
  // The mark is centred on the disc: 25 + 54 / 2 = 52. The gilding comes last, over the edge of
  // the fill.
  d.add(
    path(edge, { fill: d.linear(`0 ${RAMPS.violet[2]}, 1 ${RAMPS.sapphire[3]}`) }),
    circle(52, 52, 36, { fill: d.radial(`0 ${RAMPS.gold[0]} .9, .7 ${RAMPS.gold[1]} .7, 1 ${RAMPS.gold[2]} .5`) }),
    shape(d, 'rabbit', 'paper', 'rose', 25, 25, 54),
    gilded(d, edge, 3),
  );
});

const cardFace = draw(104, 104, (d) => {
  const edge = box(3, 3, 98, 98, 12);
  // The rays start from 52, 46, the centre of the icon that the card lays on top (14 + 38, 8 +
  // 38), and not from the centre of the card.
  d.add(
    path(edge, { fill: d.linear(`0 ${INK.raised}, 1 ${INK.deep}`), opacity: 0.92 }),
    rays(d, 52, 46, 44, RAMPS.amber, 12),
    gilded(d, edge, 2, 0.6),
  );
});

const freeSlot = draw(80, 80, (d) => {
  const edge = scooped(3, 3, 74, 74, 9);
  const plus = 'M34 22H46V34H58V46H46V58H34V46H22V34H34Z';
  d.add(
    path(edge, { fill: INK.deep, opacity: 0.8, stroke: RAMPS.gold[1], 'stroke-width': 2, 'stroke-dasharray': '7 5' }),
    path(plus, { fill: RAMPS.gold[1], opacity: 0.85 }),
  );
});

/**
 * Both states come from one outline, so a tab keeps its shape when it opens.
 */
const [tab, tabOn] = [plate(false), plate(true)];

export const SIGNS = { tick, complete, stamp, arrow, cardBack, cardFace, freeSlot, tab, tabOn };
