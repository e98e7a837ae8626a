/** The dice board and the Sands board. */
export default {
  命运棋盘: 'Board of Fate',
  时沙棋盘: 'Board of Sands',
  '活动已经结束，这是你在棋盘上的收获。': 'The event is over. This is what you found on the board.',
  '活动已经结束，棋盘上的收获已寄到邮箱': 'The event is over. What you found on the board is in your mail',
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
