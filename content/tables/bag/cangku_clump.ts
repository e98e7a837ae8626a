import { table } from '../kit/table';

/** The tabs of the warehouse; only equipment has a limit. */
export default table(
  'cangku_clump',
  ['装备', '宝石', '材料', '道具', '同伴', '家具'].map((name, i) => ({
    id: i + 1,
    name,
    type: i + 1,
    use: i === 0 ? 1 : i === 5 ? 2 : 3,
    capacity1: 300,
  })),
  1,
);
