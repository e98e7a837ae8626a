// biome-ignore format: a list of words
const words: readonly string[] = [
  // Names that pass for the operator's.
  '官方', '客服', '管理员', '系统公告', '系统消息', '运营', '游戏管理', 'GM', 'gm', 'admin', 'Admin', '策划',
  // Trade outside of the game.
  '代练', '代充', '外挂', '私服', '刷钻', '收号', '卖号', '加微信', '加QQ', '微信号', 'QQ群', '淘宝', 'www.', '.com', '.cn', 'http',
  // Gambling and drugs.
  '赌博', '博彩', '六合彩', '赌场', '毒品', '冰毒', '大麻',
  // Insults.
  '傻逼', '煞笔', '脑残', '白痴', '混蛋', '王八蛋', '贱人', '滚蛋', '去死', '废物', 'f*ck', 'fuck', 'shit', 'bitch',
];

/** What players may not put into names: the sample list; an operator brings a longer one. */
export default words;
