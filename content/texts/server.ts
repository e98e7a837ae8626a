/** What the sample server says at the login, in its first mails and in refusals that many handlers share. */
export default {
  晨星大陆: 'Morningstar',
  时沙之海: 'Sea of Sands',
  '亲爱的冒险者：\n\n欢迎来到样例服务器。这里的一切都保存在内存中，重启后重新开始。\n\n祝您旅途愉快！':
    'Dear adventurer,\n\nWelcome to the sample server. Everything here is kept in memory and starts afresh when the server restarts.\n\nEnjoy your journey!',
  这个名字已被使用或不符合要求: "This name is taken or isn't allowed",
  请先完成实名认证: 'Please verify your identity first',
  姓名与证件号不符: "The name doesn't match the identity number",
  请求无效: 'Invalid request',
  道具不足: 'Not enough items',
  系统: 'System',
  手机号错误: 'Wrong phone number',
  验证码错误: 'Wrong code',
  每日登录奖励: 'Daily Login Reward',
  '感谢您的登录，请查收今日奖励。': "Thank you for logging in. Here is today's reward.",
  维护补偿: 'Maintenance Gift',
  '昨日维护已经结束，这是给各位冒险者的补偿。': "Yesterday's maintenance is over. Please accept this gift.",
  更新公告: 'Update News',
  '新的章节已经开放，祝您旅途愉快。': 'A new chapter is open. Enjoy your journey!',
} as Record<string, string>;
