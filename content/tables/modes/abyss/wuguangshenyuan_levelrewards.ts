import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Milestones of the abyss: a reward for the first to get there, one for all who follow, and one for everybody. */
export default table(
  'wuguangshenyuan_levelrewards',
  [7, 14, 21, 28, 35, 70, 105, 147].map((floor, i) => ({
    id: i + 1,
    condition: floor,
    text: `首通第${floor}层`,
    gifts: [`171003;${2 + i}`, `210017;${20 + 2 * floor}`, `210002;${20 + 10 * i}`]
      .map((item) => gift(item, '深渊之礼'))
      .join('|'),
  })),
);
