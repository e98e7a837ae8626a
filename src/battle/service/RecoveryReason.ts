/** Values of `reason` in message 11913. They are codes, and never translated. */
export const RecoveryReason = {
  life: '技能回血',
  energy: '技能回蓝',
  enemyLife: '怪物回血',
  lifeCost: '技能扣血',
} as const;
