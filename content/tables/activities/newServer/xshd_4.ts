/*
 * Turns the goals 3, 8, 16 and 28 into milestones, whose gifts grow by 40 of item 210002; the last
 * one alone has an effect.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mXSHD.parse_xshd4',
  [3, 8, 16, 28].map((number, i) => ({
    id: i + 1,
    number,
    gift: gift(`210002;${40 * (i + 1)}`, '里程碑'),
    effect: i === 3 ? 7225 : 0,
  })),
);
