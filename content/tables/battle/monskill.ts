import { table } from '../kit/table';

/** The name, and the number of its picture. */
const SKILLS = [
  ['裂地重击', 1],
  ['火焰吐息', 2],
  ['召唤仆从', 3],
  ['冰霜新星', 4],
  ['毒雾', 5],
  ['雷霆链', 6],
  ['暗影突袭', 7],
  ['狂暴', 8],
  ['石化凝视', 9],
  ['末日审判', 10],
  // Of the summoned bosses, three each.
  ['退潮斩', 7],
  ['百刃潮汐', 4],
  ['冥火收魂', 10],
  ['万箭齐发', 1],
  ['战鼓不息', 8],
  ['亡者冲锋', 3],
  ['倾城一笑', 9],
  ['九尾狐火', 2],
  ['酒池毒雾', 5],
  ['风火轮', 2],
  ['混天绫', 6],
  ['三头六臂', 8],
] as const;

export default table(
  'monskill',
  SKILLS.map(([name, png], i) => ({ id: 9001 + i, name, png: String(png) })),
);
