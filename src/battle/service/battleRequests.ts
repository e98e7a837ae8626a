import { requestTable } from '@/core/services/requests';

/** The requests of the battle service that only pass their arguments on. */
export const BATTLE_REQUESTS = requestTable({
  // Fights
  startAutoFight: [1680],
  reqTaskHit: [1683],
  transferBoss: [1686, 'baseid'],
  useGoodsGetCD: [12319, 'entry', 'replace'],
  req12321: [12321, 'type', 'num'],
  lockHit: [1649, 'id'],
  req1514: [1514, 'targetid'],
  reqSkillCD: [1631, 'skillid'],
  reqFightMode: [1637, 'type'],
  reqKilltime: [1638],

  // Line-up and skill levels
  req1940: [1940, 'playing'],
  reqBeidongSkill: [12350],
  reqBeidongSkillSj: [12351, 'type'],
  req12355: [12355],
  req12356: [12356, 'id'],
  req12357: [12357, 'id'],
  reqSkillInfo: [3100],
  reqSkillUp: [3101, 'index'],

  // Activity points, fights between players and guild sieges
  reqActivityPoints: [1689],
  getPVPList: [2900],
  requestPVP: [2901, 'role_id'],
  requestZhengba: [2902],
  requestBuyChallege: [2903],
  requestPK: [2904],
  reqZhenbaFive: [2906],
  reqZhenbaTop50: [2907],
  reqReducePk: [2908],
  req2871: [2871, 'type'],
  reqYiLingInfo: [2872],
  req2874: [2874, 'type'],
  req2875: [2875, 'type'],
});
