import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { bagMessages } from './bagMessages';
import { Page } from './pages';

/** What the player reads without a scene, and on a cross-server map. */
type Refusals = readonly [noScene: string, crossServer: string];

const USE: Refusals = ['无法使用物品-1-', '跨服期间无法使用物品'];
const PICK: Refusals = ['无法使用物品-2-', '跨服期间无法使用物品'];
const COMBINE: Refusals = ['无法使用物品-3-', '跨服期间无法使用物品'];
const DISCARD: Refusals = ['无法丢弃物品-4-', '跨服期间无法丢弃物品'];
const LOCK: Refusals = ['无法锁定物品-4-', '跨服期间无法锁定物品'];

function passesGuard([noScene, crossServer]: Refusals): boolean {
  const scene = GameService.scene.mySceneInfo;
  if (scene && Number(LocalConfig.getMapData(scene.sceneid)?.cross) !== 1) return true;
  use('SystemAlert').showTip(GetTextUtil.gettext(scene ? crossServer : noScene));
  return false;
}

/** The requests of the bag service. Those that need a scene return whether they were sent. */
export class BagRequests extends serviceWith(bagMessages) {
  /** The guard of `reqUse` with its tip, for callers that must know before they send something else. */
  canUse(): boolean {
    return passesGuard(USE);
  }

  /** Uses an item or puts on a piece; `slot` is a slot code such as 1010. */
  reqUse(id: number | string, num = 1, page = 0, r = 0, p = 1, slot = 0): boolean {
    if (!this.canUse()) return false;
    send(Cmd[1728], { itemid: Number(id), num, page, r, p, ...(slot > 0 && { equip_type: slot }) });
    return true;
  }

  reqUseReplace(id: number | string, _num?: number, page = 0, _r = 0, _p = 1, slot = 0, _unused = 0): boolean {
    return this.reqUse(id, 1, page, 0, 1, slot);
  }

  /** Opens a choose-one gift; `reward` is the goods id that was chosen. */
  reqUseXzbx(id: number | string, reward: number | string): boolean {
    if (!passesGuard(PICK)) return false;
    send(Cmd[1743], { itemid: Number(id), bxid: Number(reward) });
    return true;
  }

  reqGemCombine(id: number | string, count: number): boolean {
    if (!passesGuard(COMBINE)) return false;
    if (GConst.DEBUG) console.log('宝石合成！！！', id, count);
    send(Cmd[1730], { id: Number(id), itemnum: count });
    return true;
  }

  giveUp(itemid: number, num: number): boolean {
    if (!passesGuard(DISCARD)) return false;
    send(Cmd[1713], { itemid, num, page: Page.BAG });
    return true;
  }

  /** `l` is 1 to lock and 0 to unlock. */
  lockItem(itemid: number, page: number, l: number): boolean {
    if (!passesGuard(LOCK)) return false;
    send(Cmd[1714], { itemid, page, l });
    return true;
  }

  exchangeShopItem(id: number, type: number, num = 1): void {
    send(Cmd[1754], { id, type, num });
  }
}
