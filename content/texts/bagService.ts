/**
 * English for the bag's messages and the server's refusals. Endings such as -2- and -3- belong to
 * the keys though the English drops them, so two keys may share one sentence. 铸灵{0} gains a plus
 * sign in English.
 */
export default {
  '无法使用物品-2-': "This item can't be used",
  '无法使用物品-3-': "This item can't be used",
  '无法丢弃物品-4-': "This item can't be discarded",
  '无法锁定物品-4-': "This item can't be locked",
  跨服期间无法丢弃物品: 'Items cannot be discarded on a cross-server map',
  跨服期间无法锁定物品: 'Items cannot be locked on a cross-server map',
  '铸灵{0}': 'Casting +{0}',
  // Refusals of the sample server.
  物品不存在: 'That item is no longer there',
  物品已锁定: 'That item is locked',
  无法穿戴在这个位置: 'It does not fit that slot',
  该物品无法直接使用: 'That item cannot be used directly',
  无法镶嵌该宝石: 'That gem cannot be inlaid here',
  出战或锁定的召唤兽无法分解: 'A pet that is locked or in the line-up cannot be salvaged',
} as Record<string, string>;
