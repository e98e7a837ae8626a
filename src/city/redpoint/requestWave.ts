import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

/** Asks for the records that the red-point rules read; their answers run the rules. */
export function requestWave(): void {
  const { bag, treasure, battle, xshd, paiQian, party } = GameService;
  const events = use('huodongRule');
  bag.reqShopExchangeNum(1);
  treasure.reqRank(0);
  battle.reqBeidongSkill();
  xshd.req12407();
  xshd.req12416();
  xshd.req12533(0);
  xshd.req13001(0);
  paiQian.req12487(0);
  paiQian.req12483();
  if (events.I.isOpen_baoxiang()) {
    xshd.req12541();
    xshd.req12544();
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
