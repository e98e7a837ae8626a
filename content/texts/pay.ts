/** Purchases with money. */
export default {
  '支付成功!': 'Payment received!',
  '支付失败!': 'The payment failed!',
  交易取消: 'The payment was cancelled',
  '订单异常 , 检查表格': "This product can't be ordered: ",
  元宝: 'Origin Stones',
  扩展字段ext: 'ext',
  购买确认: 'Confirm purchase',
};
