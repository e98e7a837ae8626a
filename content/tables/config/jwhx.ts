import { table } from '../kit/table';

/** The despair echo grows with every cycle. */
export default table(
  'mCopy.parseJwhxInfo',
  ['低语', '回声', '哭喊', '哀歌', '寂静'].map((name, i) => ({
    id: i + 1,
    level: i + 1,
    txt: `${name}：怪物生命与攻击提高${20 * i}%，掉落提高${15 * i}%`,
  })),
);
