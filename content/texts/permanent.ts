/** The permanent activities: sign-ins and gift codes. */
export default {
  当前奖励可领取: "Today's reward is waiting",
  '{0}时{1}分后可签到': 'Next check-in in {0}h {1}m',
  '签到 renderListItem 显示异常': 'This day has no reward',
  罗刹赠礼: 'Gifts of the Oni',
  海滨之约: 'A Date by the Sea',
  签到活动: 'Check-in',
  兑换码: 'Gift Code',
  地图下载测试: 'map downloads',
  '使用激活码，领取丰厚奖励': 'Enter a Code, Get a Gift',
  '活动时间: 永久': 'Open at any time',
};
