/** What a prophecy asks of the party on its floor. */
export type ProphecyGoal = 'threeKills' | 'elite' | 'room' | 'allKills' | 'altar' | 'twoFights';

/** Kind (1 magic, 2 divine), the stone's words, and the task with an X for the floor; their ids count from 1. */
export const PROPHECIES: readonly (readonly [type: 1 | 2, words: string, task: string, goal: ProphecyGoal])[] = [
  [1, '三道影子将倒在你的剑下。', '在第X层击败3只怪物', 'threeKills'],
  [1, '戴着光环的凶兽正等着你。', '在第X层击败精英怪物', 'elite'],
  [1, '岔路尽头，有人等着你的回答。', '在第X层完成一个事件', 'room'],
  [2, '你走过之后，那里将只剩寂静。', '击败第X层的全部怪物', 'allKills'],
  [2, '沉睡的石像会为你睁开眼睛。', '在第X层获得祭坛的祝福', 'altar'],
  [2, '胜利的号角将两次响起。', '在第X层赢得2场战斗', 'twoFights'],
];
