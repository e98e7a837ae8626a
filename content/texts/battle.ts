/** What the own character's controller and the scene's objects tell the player. */
export default {
  加入了队伍: ' has joined the party',
  '无法移动 , 战斗中': "Can't move during a fight",
  '无法移动 , 角色指定为空': "Can't move: there is no character",
  '无法移动 , 角色被石化': "Can't move while petrified",
  '卡墙角了 , 踢回 x{0} y{1}': 'Stuck in a wall; moved to x{0} y{1}',
  '过程受到干扰 , 传送失败': 'The passage was disturbed and has failed',
  '时空混乱中 ,传送门失败了': 'Space and time are in turmoil: the portal has failed',
  '时空混乱中 , 这个传送门时间似乎太长了': 'Space and time are in turmoil: this portal is taking too long',
  '{0}X{1}': '{0}\u00a0×{1}',
} as Record<string, string>;
