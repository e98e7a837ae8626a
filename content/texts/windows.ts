/** Messages of the window frames, and the toasts' own. */
export default {
  '正在连接服务器:1/1···': 'Connecting to the server…',
  '消息过多 , 扔掉了一部分': 'Too many messages: some were dropped',
  '新属性尚未保存，请完成重铸后再进行该操作': 'Keep or decline the new attributes first',
  跨服期间无法使用该功能: 'Not available on cross-server maps',
};
