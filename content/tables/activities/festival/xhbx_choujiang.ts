import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** The ten boxes of the board: contents, odds in ten-thousandths, and the draws that guarantee one. */
const BOXES = [
  ['171004;5', 50, 100],
  ['320601;1', 80, 80],
  ['931000;1', 170, 0],
  ['171003;1', 500, 0],
  ['180000;2', 900, 0],
  ['100113;3', 1300, 0],
  ['196102;5', 1500, 0],
  ['210002;50', 1500, 0],
  ['100103;10', 2000, 0],
  ['210001;8000', 2000, 0],
] as const;

export default table(
  'huodongInfo.parseRedBoxDig',
  BOXES.map(([items, gailv, num2], i) => ({
    id: i + 1,
    xianshi: i + 1,
    gifts: gift(items, '宝箱'),
    time: num2 ? 1 : 0,
    num2,
    gailv,
  })),
);
