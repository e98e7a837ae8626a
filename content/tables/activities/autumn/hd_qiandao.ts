/*
 * Makes one sign-in row per entry of a plain list, with the day written into both texts.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/**
 * The position is the day: the first entry is day 1, the last day 14. Inserting one moves all
 * later days.
 */
const REWARDS = [
  '210001;20000',
  '210023;4',
  '100112;10',
  '180000;1',
  '196101;30',
  '210023;6',
  '210002;100',
  '100103;60',
  '171002;2',
  '210001;60000',
  '210023;8',
  '100113;6',
  '171003;1',
  '931000;1',
];

/** The fourteen days of the autumn festival. */
export default table(
  'GqbbData._xls_hd_qiandao',
  REWARDS.map((items, i) => ({
    id: i + 1,
    day: i + 1,
    rewards: gift(items, `秋日签到第${i + 1}天`),
    text: `第${i + 1}天`,
  })),
);
