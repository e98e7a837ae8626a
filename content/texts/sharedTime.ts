/** Countdowns, dates and the ends of events. */
export default {
  '剩余时间：{0}': 'Time left: {0}',
  已结束: 'Ended',
  剩余: 'Left: ',
  '活动倒计时：[color=#85eac3]{0}[/color]时后结束': 'Ends in [color=#85eac3]{0}[/color]h',
  活动已结束: 'The event has ended',
  '活动倒计时：[color=#85eac3]{0}[/color]天[color=#85eac3]{1}[/color]时后结束':
    'Ends in [color=#85eac3]{0}[/color]d [color=#85eac3]{1}[/color]h',
  当前没有活动开启: 'No event is running',
  活动已经结束了: 'The event is over',
  '活动{0}已经结束': 'The event {0} has ended',
  '活动{0}已经结束并关闭': 'The event {0} has ended and closed',
  '本赛季已结束！': 'This season has ended!',
  本周: 'This week',
  '第{0}天': 'Day {0}',
  '倒计时：{0}': 'Time left: {0}',
  '同契活动剩余时间：': 'Pact event ends in: ',
  '剩余时间:{0}': 'Time left: {0}',
  '活动倒计时：': 'Event ends in: ',
  '商店关闭倒计时：{0}': 'Closes in: {0}',
  '活动倒计时：{0}': 'Event ends in: {0}',
  每日0点重置: 'Resets daily at midnight',
} as Record<string, string>;
