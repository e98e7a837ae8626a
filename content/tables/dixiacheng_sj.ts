/*
 * Maps each dungeon event, by kind and sub-kind, to its figure and icons. A kind may take several
 * rows, as kind 4 does with three figures, so sjId alone doesn't identify a row.
 */
import { THINGS } from './kit/cast';
import { table } from './kit/table';

/** What dungeon events look like; some kinds have sub-kinds. */
const EVENTS: readonly (readonly [kind: number, type2: string, style: number, icon: string])[] = [
  [1, '', THINGS.chest, 'baoxiang'],
  [2, '', THINGS.altar, 'jitan'],
  [3, '1;0', THINGS.spring, 'quanshui'],
  [3, '2;0', THINGS.darkSpring, 'quanshui'],
  [4, '1;0', THINGS.trader, 'shangren'],
  [4, '4;0', THINGS.sister, 'shangren'],
  [4, '4;2', THINGS.demon, 'heishi'],
  [5, '5;0', THINGS.portal, 'menhu'],
  [6, '', THINGS.oracle, 'yuyan'],
  [7, '7;0', THINGS.trap, 'xianjing'],
  [8, '8;0', THINGS.blueChest, 'leixiang'],
];

/**
 * Both icon names come from one stem: baoxiang yields baoxiang_1 and baoxiang_2.
 */
export default table(
  'parseDxcsjData',
  EVENTS.map(([sjId, type2, clothid, icon], i) => ({
    id: i + 1,
    sjId,
    type2,
    clothid,
    clothid2: `${icon}_1`,
    clothid3: `${icon}_2`,
  })),
);
