/** The connection to the server, and what the player's record announces. */
export default {
  正在等待重连中: 'Waiting to reconnect',
  '重连失败,请手动尝试再次登陆': 'Reconnecting failed. Please log in again.',
  有重复性的socket: 'Two links at once: ',
  '经验 +{0}': 'EXP +{0}',
  '凡尼币 +{0}': 'Vani Coins +{0}',
  活动暂未开启: 'This event is not open yet',
};
