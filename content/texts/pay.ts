/** Purchases with money. */
export default {
  '支付成功!': 'Payment received!',
  '支付失败!': 'The payment failed!',
  交易取消: 'The payment was cancelled',
  '订单异常 , 检查表格': 'This product can’t be ordered: ',
  元宝: 'Stones',
  扩展字段ext: 'ext',
  购买确认: 'Confirm purchase',
  '购买该礼包需要消耗[color=#d80909]猫猫握手券*{0}[/color]或[color=#d80909]{1}[/color]\n您确定购买该礼包?':
    'This pack costs [color=#d80909]{0} Paw Shake Tickets[/color] or [color=#d80909]{1}[/color].\nDo you want to buy it?',
};
