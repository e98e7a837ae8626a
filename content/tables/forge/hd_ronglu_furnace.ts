import { table } from '../kit/table';

const FURNACES = [
  ['学徒熔炉', 2000, 100, ''],
  ['深渊熔炉', 8000, 300, '1;30'],
  ['星辰熔炉', 20_000, 800, '1;30|2;20'],
] as const;

/** The fruits of a better furnace hold better guard stones. */
export default table(
  'RongLuData.parse_hd_ronglu',
  FURNACES.map(([name, price, furnace_num, condition], i) => ({
    id: i + 1,
    name,
    gold: `210001;${price}`,
    condition,
    furnace_num,
    furnace_max: 5,
    furnacename_max: 10,
  })),
);
