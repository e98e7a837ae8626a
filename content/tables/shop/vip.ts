import { gift } from '../kit/gifts';
import { table } from '../kit/table';

const TOTALS = [0, 6, 30, 98, 198, 488, 988, 1988, 3888, 6488, 9999, 15000, 22000, 32000, 45000, 60000];

const privileges = (level: number) =>
  [
    `每日地下城体力购买次数+${level}`,
    `仓库容量+${10 * level}`,
    level > 2 && `每日免费召唤+${Math.floor(level / 3)}`,
    level > 5 && '解锁一键派遣',
    level > 8 && '专属聊天头衔',
  ]
    .filter(Boolean)
    .join('\n');

/** Noble levels by what was recharged in all, in hundredths of a yuan; the top ones show only to those near them. */
export default table(
  'mVip',
  TOTALS.map((yuan, level) => ({
    id: level,
    condition: level > 8 ? level - 3 : 0,
    ingot: 100 * yuan,
    content: privileges(level),
    gift: gift(
      `210002;${50 * (level + 1)}|100113;${level + 1}|180000;${1 + (level >> 1)}|210001;${10_000 * level}`,
      `贵族${level}礼包`,
    ),
  })).slice(1),
);
