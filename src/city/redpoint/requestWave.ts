import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

/** Rows of the secret realms, and the verdict on one that the player may enter. */
const [ABYSS, TRIAL_TOWER, RUINED_REALM] = [1, 4, 14];
const OPEN = 1;

/** Asks for the records that the red-point rules read; their answers run the rules. */
export function requestWave(): void {
  const { bag, treasure, battle, xshd, paiQian, party, myDetail, trialTower } = GameService;
  bag.reqShopExchangeNum(1);
  treasure.reqRank(0);
  battle.reqBeidongSkill();
  xshd.req12407();
  xshd.req12416();
  xshd.req12533(0);
  xshd.req13001(0);
  paiQian.req12487(0);
  paiQian.req12483();
  for (const ask of ['reqHistoryPayInfo', 'reqDailyPayInfo', 'reqDailyPay30Info'] as const) myDetail[ask](0);
  const realms = use('MijingEvent');
  if (realms.unLock(TRIAL_TOWER) === OPEN) trialTower.req12430(0);
  if (realms.unLock(ABYSS) === OPEN) use('AbyssPoints').ask();
  if (realms.unLock(RUINED_REALM) === OPEN) {
    party.req_13320();
    party.req_13322();
  }
  askEvents();
}

/** What the running events tell: the box, and the pass of the one behind the door. */
export function askEvents(): void {
  const { xshd, party, BGA } = GameService;
  const events = use('huodongRule');
  if (events.I.isOpen_baoxiang()) {
    xshd.req12546();
    for (const type of [1, 2]) xshd.req12548(type);
    xshd.req12541();
    xshd.req12544();
    BGA.req13112();
  }
  const current: number = events.I.getCurrentId();
  if ([events.LINGJIAN_ID, events.XINGHONG_ID, events.HUANGHUN_ID].includes(current)) {
    party.req_12593();
    party.req_12595();
  } else if (current === events.MIWU_ID) {
    party.req_13120();
    party.req_13122();
  }
}
