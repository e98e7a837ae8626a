/** The dice board and the Sands board: rules, maps and tasks. */
export default {
  棋盘规则: 'Rules of the Board',
  '选择难度与最多五名同伴，消耗星运和体力踏上棋盘。同一难度的旅途可以随时暂离，再回来继续。\n首次通关会解锁下一难度，并得到首通奖励。\n旅途中收集的时沙羁约决定排行，也能解锁兑换商店的商品。\n每天的诅咒各不相同，它们会陪伴终极首领。':
    'Choose a difficulty and up to five companions. Setting out takes luck and stamina. You can leave a journey at any time and come back to it.\nThe first clear unlocks the next difficulty and brings its reward.\nThe Timesand Bonds that you gather decide your rank and unlock goods in the exchange.\nThere is another curse each day, and it stands by the last boss.',
  棋盘之旅: 'The Journey',
  '掷出黯淡六面体，走到哪里就会遇到哪里的事件。璀璨骰子可以自己选择点数，并且总是沿着第一条路前进。\n每走一步，生命上限都会降低；没有骰子时，降低得更多。\n首领会拦住去路，击败或逃离之后才能继续前进。\n生命值归零时，旅途结束。':
    'Roll a dull die and meet what waits where you land. A radiant die shows the number that you choose, and always keeps to the first way.\nEach step lowers your highest health, and more so without a die.\nBosses bar the way until you beat or flee them.\nThe journey ends when no health is left.',
  时沙棋盘: 'Board of Sands',
  通关难度1: 'Clear difficulty 1',
  通关难度2: 'Clear difficulty 2',
  通关难度3: 'Clear difficulty 3',
  通关难度4: 'Clear difficulty 4',
  在棋盘上赢得战斗: 'Win fights on the board',
  '棋盘旅途的见证。它们决定排行，也能解锁商店的商品。':
    'Proof of your journeys. They decide your rank and unlock goods in the shop.',
  棋盘上的战斗与礼物: 'Fights and gifts on the board',
  '在棋盘集市里花掉它。': 'Spend it at the board market.',
  通关棋盘: 'Clearing a board',
  '没有一点好运，谁敢踏上棋盘？': 'Who would step on the board without some luck?',
  每天补满5份: 'Filled up to 5 each day',
  旅途疲惫: 'Weary',
  生命上限随着旅途降低: 'The journey lowers your highest health',
  恢复的力量: 'Restored Power',
  攻击随着胜利提高: 'Victories raise your attack',
};
