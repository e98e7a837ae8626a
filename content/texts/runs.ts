/** What the sample server says when it refuses something in a run. */
export default {
  正在冒险中: 'You are already on an adventure.',
  体力不足: 'Not enough stamina.',
  药水冷却中: 'The potion is on cooldown.',
  生命值已满: 'Your health is full.',
  能量已满: 'Your energy is full.',
  请先击败首领: 'Defeat the boss first.',
  当前章节未解锁: 'This chapter is still locked.',
  '通关当前关卡后开启！': 'Clear this stage to unlock!',
  已售罄: 'Sold out',
} as Record<string, string>;
