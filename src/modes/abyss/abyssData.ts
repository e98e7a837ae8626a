/*
 * Joins the abyss windows to the game's tables and requests: it hands out the record, asks for
 * fresh data and turns gift cells into items that can be drawn.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { list } from '@/config/archive/store';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { explain } from '@/ui/widgets/explain';
import type { AbgrundInfo } from '../copyRecords';

export const PACKAGE = 'wuguangshenyuan';
const ASK = 0;

/** Null until the server has sent a whole record. */
export function abyssRecord(): AbgrundInfo | null {
  // A record without gift_list counts as none, because isGiftDue indexes it unchecked.
  const info = GameService.copy.abgrundInfo;
  return info?.gift_list ? info : null;
}

export const askAbyss = (): void => GameService.copy.req12380(1, LocalConfig.mWuGuang.getMapMaxLen, 1);

export const milestones = () => list(use('BgActivityData').I.get_wuguangshenyuan_levelrewards());

export function askMilestoneRewards(): void {
  for (const { condition } of milestones()) GameService.BGA.req12362(ASK, condition);
}

export interface GiftItem {
  entry: number;
  num: number;
}

export function itemsOf(gift: Cell | undefined): GiftItem[] {
  const items = gift ? LocalConfig.mGift.getGift(gift)?.items : null;
  return (items ?? []).map((item) => {
    // "210017;5" becomes entry 210017 and num 5; a missing part is 0.
    const [entry = 0, num = 0] = item.split(';').map(Number);
    return { entry, num };
  });
}

/**
 * A copy goes out, so the item kept by a window stays as it is.
 */
export const showItem = (item: GiftItem): void => explain({ ...item });
