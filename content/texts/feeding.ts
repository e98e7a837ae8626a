/** Feeding experience items to characters and pets. */
export default {
  请先选择物品: 'Choose an item first',
  请先选择数量: 'Choose an amount first',
  数量异常: 'Invalid amount',
};
