import { VIP_LUCK } from '../kit/drops';
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

const TOTALS = [0, 6, 30, 98, 198, 488, 988, 1988, 3888, 6488, 9999, 15000, 22000, 32000, 45000, 60000];

const privileges = (level: number) => `地下城的战利品增加${VIP_LUCK * level}%\n可以领取本级礼包`;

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
