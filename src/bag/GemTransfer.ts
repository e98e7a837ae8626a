import { fillings, type GemPlan, removals } from '@/config/rules/gems';
import { GameService } from '@/core/services/GameService';
import { RequestChain } from '@/core/services/RequestChain';
import { SystemAlert } from '@/ui/dialogs';
import type { BagItem } from './BagItem';
import { rowOf, unmetRequirement } from './service/itemRows';
import { Change, Page } from './service/pages';

export interface Swap {
  worn: BagItem;
  incoming: BagItem;
  plan: GemPlan;
  /** Sends the request that puts the incoming piece on. */
  equip(): unknown;
}

/**
 * Replaces a worn piece and carries its gems over: removes the gems of both pieces, equips, and refills each piece when
 * it arrives in its new place. It outlives the window that began it. When it is cut short, the gems are in the bag.
 */
export class GemTransfer {
  private static made: GemTransfer | undefined;
  private readonly chain = new RequestChain(GameService.bag, 1711);

  static get I(): GemTransfer {
    return (GemTransfer.made ??= new GemTransfer());
  }

  get isRunning(): boolean {
    return this.chain.isRunning;
  }

  /** Returns false, with no gem removed, while another transfer runs or when the piece can't be put on. */
  start({ worn, incoming, plan, equip }: Swap): boolean {
    const { bag } = GameService;
    if (this.isRunning || !bag.canUse()) return false;
    const refusal = unmetRequirement(rowOf(incoming));
    if (refusal) {
      SystemAlert.showTip(refusal);
      return false;
    }
    const awaited = new Map([[incoming.id, { page: Page.WORN as number, gems: plan.forNew }]]);
    if (plan.forOld.length > 0) awaited.set(worn.id, { page: Page.BAG, gems: plan.forOld });

    const send = () => {
      for (const list of [removals(worn, 1), removals(incoming, 0)]) if (list.length > 0) bag.req12292(list);
      return equip();
    };
    const refill = (page: number, state: number, _key: number | undefined, piece: BagItem | undefined) => {
      const half = piece && awaited.get(piece.id);
      if (!half || half.page !== page || state !== Change.ADDED) return false;
      awaited.delete(piece.id);
      const list = fillings(piece, half.gems, page === Page.WORN ? 1 : 0);
      if (list.length > 0) bag.req12291(list);
      return awaited.size === 0;
    };
    this.chain.start([{ send, until: refill }]);
    return true;
  }
}
