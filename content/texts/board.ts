/** The dice board and the Sands board. */
export default {
  命运棋盘: 'Board of Fate',
  时沙棋盘: 'Board of Sands',
  出行队伍: 'Party',
  选择队伍: 'Choose Your Party',
  解锁条件: 'How to Unlock',
  无需条件: 'Open to all',
  排行: 'Ranks',
  诅咒: 'Curses',
  掷骰: 'Roll',
  换骰子: 'Swap',
  难度尚未解锁: 'This difficulty is still locked',
  携带的赐福已达上限: 'You carry as many blessings as you can',
  购买次数不足: 'No purchases left',
};
