import { table } from '../kit/table';

/**
 * The place in this list sets both type_1, from 1001 up, and the picture, from 1 to 9. A tenth
 * slot would take picture 10, which belongs to the cards.
 */
const SLOTS = ['武器', '衣服', '戒指', '护手', '项链', '鞋子', '头盔', '腰带', '神之瞳'];
/**
 * These get type_1 401 to 405 and pictures 12 to 16.
 */
const GEMS = ['攻击宝石', '防御宝石', '生命宝石', '属性宝石', '技能宝石'];

/** Choices of the warehouse's drop-down lists: those of tab 0 show on every tab. */
export default table(
  'parseCangkuSx',
  [
    { type: 0, type_1: 0, name: '全部', png: 0 },
    ...SLOTS.map((name, i) => ({ type: 1, type_1: 1001 + i, name, png: i + 1 })),
    { type: 1, type_1: 1015, name: '卡牌', png: 10 },
    { type: 1, type_1: 1017, name: '护石', png: 11 },
    ...GEMS.map((name, i) => ({ type: 2, type_1: 401 + i, name, png: 12 + i })),
    { type: 5, type_1: 104, name: '精魄', png: 17 },
    { type: 5, type_1: 105, name: '技能书', png: 18 },
  ].map((row, i) => ({ id: i + 1, ...row })),
  1,
);
