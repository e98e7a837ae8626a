/** The passes of the event modes. */
export default {
  黄金战令: 'Golden Pass',
  棋盘战令: 'Board Pass',
  封神战令: 'Divine Pass',
  群岛战令: 'Isles Pass',
  灵域战令: 'Realm Pass',
  解锁全部黄金奖励: 'Unlocks all golden rewards',
  随机首领契约书: 'Contracts of rare pets',
};
