/** The fog island and the ruined domain. */
export default {
  'difficulty\u0004普通': 'Normal',
  暂未解锁该奖励: 'Not earned yet',
  尚未解锁: 'Locked',
};
