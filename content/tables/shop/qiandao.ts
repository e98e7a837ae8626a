/*
 * Gives 28 days of sign-in gifts by running through one week four times.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/**
 * Keep seven entries, as the index wraps at 7: day 8 gets the first again.
 */
const WEEK = ['210001;5000', '100111;10', '196101;5', '100103;5', '210002;20', '200505;1', '180000;1'];

export default table(
  'mGift.parseDailyQianDao',
  Array.from({ length: 28 }, (_, i) => ({ id: i + 1, gift: gift(WEEK[i % 7]!, `签到第${i + 1}天`) })),
);
