/*
 * Lays out an 8 × 8 table of factors, with element signs along the top and the left. The signs and
 * highlight bands are placed by the same cell size and gap that the list uses for its flow, so
 * they stay in line with the cells. The factors are not here: code fills the list and decides
 * which `att` band shows.
 */
import { elementSigns } from '#content/art/series';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';
import { label, panel, picture, ribbon, roundButton, screen } from '../kit';

const CELL = [88, 50] as const;
/**
 * Eight columns take 8 × 88 + 7 × 4 = 732 px and eight rows 8 × 50 + 7 × 4 = 428, the fixed size
 * of the list. Changing the cell, the gap or the number of elements means changing those numbers
 * too.
 */
const GAP = 4;
const GRID = [326, 196] as const;
const ELEMENTS = [1, 2, 3, 4, 5, 6, 7, 8];
const CENTERED = { align: 'center', autoSize: 'shrink' } as const;

const signs = elementSigns('{}');
const sign = (element: number, x: number, y: number) => image([x, y, 46, 46], picture(signs[element]!));
/**
 * Elements count from 1, hence the minus: element 3 starts at 326 + 2 × 92 = 510.
 */
const columnX = (element: number) => GRID[0] + (element - 1) * (CELL[0] + GAP);
const rowY = (element: number) => GRID[1] + (element - 1) * (CELL[1] + GAP);
/**
 * Makes nodes named `att_1` to `att_8` and so on. The cast to `Record<never, N>` means the spread
 * adds no names to the screen's type, so the compiler does not check uses of them.
 */
const each = <N>(prefix: string, make: (element: number) => N) =>
  Object.fromEntries(ELEMENTS.map((element) => [`${prefix}_${element}`, make(element)])) as Record<never, N>;

const element_factor = component(CELL, {
  n0: graph([0, 0, ...CELL], { shape: 'rect', color: '#e1e1e1', radius: 8 }),
  n1: label([0, 0, ...CELL], '', 'paper', { ...CENTERED, bold: true, color: '#141a3a' }),
});
const element_frame = component([930, 620], {
  board: panel([0, 0, 930, 620], 'ink'),
  ribbon: ribbon([265, -38, 400]),
  title: label([325, -28, 280, 48], '属性克制', 'title', CENTERED),
  btn_close: roundButton(892, -6, 'close'),
});

/** The factors between attacking elements (rows) and defending ones (columns). */
export const elementTable = {
  element_factor,
  element_frame,
  ty_shuxing: screen({
    mengban: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    n41: nest([175, 76, 930, 620], 'element_frame', element_frame),
    defender: label([GRID[0], 112, 732, 28], '防守方', 'gold', { ...CENTERED, size: 20 }),
    attacker: label([200, 152, 120, 36], '攻击方', 'gold', { ...CENTERED, size: 20 }),
    ...each('att', (element) =>
      graph([226, rowY(element) - 4, 840, CELL[1] + 8], { shape: 'rect', color: '#ffd868', radius: 11 }),
    ),
    ...each('column', (element) => sign(element, columnX(element) + 21, 144)),
    ...each('row', (element) => sign(element, 250, rowY(element) + 2)),
    list: list([...GRID, 732, 428], {
      ...{ item: 'element_factor', layout: 'flowRow', columns: ELEMENTS.length, lineGap: GAP, columnGap: GAP },
      ...{ scroll: 'none', selection: 'none' },
    }),
    n54: label([226, 632, 830, 48], '', 'hint', CENTERED),
  }),
};
