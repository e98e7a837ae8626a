/*
 * Turns a list of bundles into sign-in days, the index giving both id and day.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/**
 * Seven bundles to a line, in order of days. The last entry gets the `png`, wherever the list
 * ends.
 */
const REWARDS = [
  ...['210001;20000', '213002;2', '100112;10', '214002;30', '196101;30', '180000;1', '210002;100'],
  ...['213002;3', '171002;2', '210001;60000', '214001;30', '100113;6', '171003;1', '200594;1'],
];

/** The fourteen days of the spring festival. */
export default table(
  'ChunJieBoxData.parseQd14',
  REWARDS.map((items, i) => ({
    id: i + 1,
    day: i + 1,
    rewards: gift(items, `春节签到第${i + 1}天`),
    text: `第${i + 1}天`,
    png: i === REWARDS.length - 1 ? 'spring' : '',
  })),
);
