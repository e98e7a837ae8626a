/** The lightless abyss: pages of seven floors, and its layers with the last floor of each. */
export const FLOORS = 147;
export const PAGE = 7;

export const LAYERS = [
  {
    last: 35,
    name: '余光层',
    title: '还看得见手',
    text: '火把能照到脚下。听说最早下来的人，就在这里点过篝火。',
  },
  {
    last: 70,
    name: '回声层',
    title: '只剩下声音',
    text: '说话要小心，回声有时会先开口。',
  },
  {
    last: 105,
    name: '静默层',
    title: '声音也走了',
    text: '这里的怪物没有眼睛，也没有耳朵，却总能找到你。',
  },
  {
    last: FLOORS,
    name: '无光层',
    title: '什么都没有',
    text: '神谕说，光就是从这里被偷走的。',
  },
] as const;

export const ABYSS_MAPS = { hall: 3001, gate: 3002 } as const;

/** `buff` is the row of the buff table that stands for it in a fight. */
export const CURSES = [
  { name: '寒冷', text: '攻击速度降低40%', buff: 10, changes: { haste: -0.4 } },
  { name: '虚弱', text: '攻击降低15%', buff: 14, changes: { attack: -0.15 } },
  { name: '破甲', text: '防御降低20%', buff: 13, changes: { defence: -0.2 } },
  { name: '干渴', text: '受到的治疗降低50%', buff: 12, changes: { healingTaken: -0.5 } },
  { name: '脆弱', text: '受到的伤害提高10%', buff: 16, changes: { damageTaken: 0.1 } },
] as const;
