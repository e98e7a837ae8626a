/** What the player service asks for; an answer carries the id of its request unless a line says otherwise. */
export const playerRequests = {
  req1408: [1408],
  reqMyDetail: [1400],
  /** Saves a setting; type 0 asks for all. */
  reqSet: [1418, 'type', 'value'],
  reqCheckPower: [12371, 'type'],
  reqScript: [2409, 'id', 'param'],
  /** Brings the chat line to everybody who may read it. */
  sendPublicChat: [1902, 'channel', 'name', 'msg', 'flag'],
  reqReName: [1321, 'type', 'newname'],
  reqReSex: [1324, 'sex'],
  relife: [1402],
  reqNeigua: [1430],
  reqJueXingInfo: [12406, 'type'],

  reqVip: [1435],
  reqVipFoward: [1480],
  /** Answered by 1435. */
  reqGetVipReward: [1437, 'index'],
  reqYueka: [12255, 'type'],
  reqFirstCharge: [2002, 'id'],
  reqOnlineGift: [2027, 'id'],
  reqDailyPayInfo: [2015, 'id'],
  reqDailyPay30Info: [2029, 'id'],
  reqHistoryPayInfo: [2028, 'id'],
  reqSign: [3610, 'payid', 'pf', 'info'],
  reqQQpay: [1749, 'payid', 'money'],

  reqShenceInfo: [2005],
  reqShenceReward: [2006, 'index', 'type'],
  reqShenceRenWu: [2007],
  reqZLEndTime: [2008],
  req2010: [2010],
  /** 0 asks for the activity boxes of the season, 1 to 5 opens one. */
  reqZLHuoyueInfo: [11821, 'id'],

  reqXinShou: [1411, 'id'],
  reqZhixianJindu: [1412, 'id', 'type'],
  reqZhixianJiangli: [1413, 'task'],
  reqZhengzhanSkill: [3151, 'type', 'id'],
  studyZhengzhanSkill: [3152, 'id'],
  reqStyleUp: [11701, 'type', 'id'],
  req11702: [11702, 'id'],
  reqStyleWear: [11703, 'type', 'id'],
  req1812: [1812, 'task'],

  req1470: [1470],
  req1471: [1471],
  req1472: [1472],
  req1474: [1474],
  req1478: [1478, 'type'],
} as const;
