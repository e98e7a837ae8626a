import { GConst } from '../const/GConst';
import { GameService } from '../services/GameService';

const STAMINA = 210005;

/** What the player holds and can pay. */
export class Purse {
  /** The player holds all that a cost of "id;amount" parts asks for. */
  static CompareItemNum(cost: string, _ignored?: unknown): boolean {
    return costParts(cost)?.every(([id, amount]) => held(id) >= amount) ?? false;
  }

  /** The player holds enough of at least one of them. */
  static CompareItemNumSome(cost: string, _ignored?: unknown): boolean {
    return costParts(cost)?.some(([id, amount]) => held(id) >= amount) ?? false;
  }

  /** How much the player holds of a currency or item. */
  static getShiZiHuoBi(id: number | string): number {
    const store = GameService.myDetail.myDetail.shuzi_huobi as Readonly<Record<string, unknown>> | null;
    return Number(store?.[id] ?? held(Number(id)));
  }

  static getCoin(itemId: number | string): number {
    return Purse.getShiZiHuoBi(itemId);
  }
}

/** The summed amounts by item id, ascending; null for a cost that isn't one. */
function costParts(cost: string): [id: number, amount: number][] | null {
  const sums: Record<string, number> = {};
  for (const part of String(cost).split('|')) {
    const [id, amount] = part.split(';');
    if (amount === undefined) return null;
    sums[id!] = (sums[id!] ?? 0) + Number(amount);
  }
  return Object.entries(sums).map(([id, amount]) => [Number(id), amount]);
}

function held(id: number): number {
  const player = GameService.myDetail.myDetail;
  if (id === GConst.ITEM_COIN_FN) return Number(player.gold);
  if (id === GConst.ITEM_STONE_YCS) return Number(player.ingot);
  if (id === STAMINA) return Number(player.dxc_tili);
  return Number(GameService.bag.getItemcountByBaseid(id));
}
