import { randomInt } from '@/engine/random';
import type { Good, RoleStart } from './Player';
import { rows } from './tables';

type Piece = RoleStart['pages'][number][number];
type GoodsRow = ReturnType<typeof rows<'mBaseGoods'>>[number];

/** The common kinds of equipment; each is also its slot's code. */
const EQUIPMENT = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1015, 1017];
const SLOTS = 10_000_000;
const BOOKS = 101;
const GIFTS = 110;
const GEMS = [401, 402, 403, 404, 405];
const FRUIT = 501;
const FURNITURE = 203;

const kindOf = (row: GoodsRow): number => Number(row.type);

/** One piece with attributes that go by `place`: the same number gives the same ones. */
function equipment(row: GoodsRow, place: number): Omit<Good, 'id'> {
  const quality = Number(row.quality);
  return {
    entry: Number(row.id),
    num: 1,
    quality,
    l: place % 7 === 0 ? 1 : 0,
    t1: quality > 3 ? 1 + (place % 4) : 0,
    t2: quality > 2 ? 1 + (place % 6) : 0,
    att1: quality > 4 ? String(1 + (place % 3)) : '',
    att2: quality > 3 ? String(1 + (place % 8)) : '',
    att3: [1, 2, 3].map((n) => 1 + ((place * n) % 12)).join(';'),
    att3_lock: '',
    baoshi_1: 0,
    baoshi_2: quality > 3 ? 0 : -1,
    baoshi_3: -1,
    mogai: 0,
    isDrop: 0,
    isjiaoyi: 1,
  };
}

/** A new piece of equipment; nothing for goods that lie in stacks. */
export function newEquipment(entry: number): Omit<Good, 'id'> | null {
  const row = rows('mBaseGoods').find(({ id }) => Number(id) === entry);
  return row && EQUIPMENT.includes(kindOf(row)) ? equipment(row, randomInt(1, 60)) : null;
}

/** What a character in mid-game wears and owns, from all that the goods table has. */
export function belongings(): RoleStart['pages'] {
  const goods = rows('mBaseGoods');
  const of = (...kinds: number[]) => goods.filter((row) => kinds.includes(kindOf(row)));
  const stack = (row: GoodsRow, num: number): Piece => ({ entry: Number(row.id), num });
  const worn = EQUIPMENT.flatMap((kind, place): Piece[] => {
    const row = of(kind)[4 - (place % 2)];
    return row ? [{ ...equipment(row, place), index: SLOTS + kind }] : [];
  });
  const bag = [
    ...EQUIPMENT.flatMap((kind) => of(kind).slice(1, 6)).map(equipment),
    ...of(BOOKS).map((row, place) => stack(row, 5 + ((place * 37) % 180))),
    ...of(GIFTS, FRUIT).map((row, place) => stack(row, 1 + (place % 4))),
    ...of(...GEMS).map((row, place) => stack(row, 12 - (place % 7))),
  ];
  const dungeon = goods.filter((row) => Number(row.dixiacheng) === 1).map((row, place) => stack(row, 2 + (place % 3)));
  return { 0: worn, 1: bag, 3: [], 5: [], 7: [], 9: dungeon, 10: of(FURNITURE).map((row) => stack(row, 2)) };
}
