import { table } from './kit/table';

/** What dungeon events look like; some kinds have sub-kinds. */
const EVENTS: readonly (readonly [kind: number, type2: string, style: number, icon: string])[] = [
  [1, '', 60001, 'baoxiang'],
  [2, '', 60002, 'jitan'],
  [3, '1;0', 60003, 'quanshui'],
  [3, '2;0', 60004, 'quanshui'],
  [4, '1;0', 60005, 'shangren'],
  [4, '4;0', 60006, 'shangren'],
  [4, '4;2', 60007, 'heishi'],
  [5, '5;0', 60008, 'menhu'],
  [6, '', 60009, 'yuyan'],
  [7, '7;0', 60010, 'xianjing'],
  [8, '8;0', 60011, 'leixiang'],
];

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
