import { BasicRule } from '@/config/rules/BasicRule';
import { slotOfKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { RequestChain } from '@/core/services/RequestChain';
import { type Piece, typeOf, wornAt } from './target';

const BAGS = [BasicRule.equip_bag_cangku, BasicRule.equip_bag_maoxian];

function accepts(key: number, piece: Piece): boolean {
  if (BasicRule.INDEX_WEAR_MOWANG(key)) return piece.quality >= GConst.QUALITY_ZHIBAO;
  return BasicRule.INDEX_WEAR[key] === typeOf(piece);
}

function replaceItem(piece: Piece | undefined, key: number): void {
  if (piece && accepts(key, piece)) GameService.bag.reqUse(piece.id, 1, piece.page, 0, 1, slotOfKey(key));
}

/** Moves of worn equipment that must wait for each other. Both end when the server refuses one, and on a lost connection. */
export class ReplaceEquipment_mowang {
  private static made: ReplaceEquipment_mowang | undefined;
  private readonly clearing = new RequestChain(GameService.bag, 1711);
  private readonly moving = new RequestChain(GameService.bag, 1711);

  static get I(): ReplaceEquipment_mowang {
    return (ReplaceEquipment_mowang.made ??= new ReplaceEquipment_mowang());
  }

  /**
   * Takes off the pieces at these worn keys, the last first; any change of the bag sends the next request. A take-off is
   * two changes, so the callback waits until all pieces have arrived in a bag.
   */
  reqClean(
    list: readonly { pos: number | string }[],
    callback: () => void,
    owner: object,
    failed?: (this: void) => void,
  ): void {
    const { bag } = GameService;
    const keys = list.map(({ pos }) => Number(pos)).filter(wornAt);
    const uids = keys.map((key) => wornAt(key)!.id);
    const allArrived = () => uids.every((uid) => BAGS.some((page) => bag.getContainer(page)?.[uid]));
    const steps = keys.map((key, i) => ({
      send: () => bag.downEquip(key, 1),
      until: i === 0 ? allArrived : undefined,
    }));
    this.clearing.start(steps.reverse(), (end) => {
      if (end === 'done') callback.call(owner);
      else failed?.();
    });
  }

  /** Moves a worn piece to another slot, and the piece that was there to the freed slot, where the slots accept them. */
  reqReplace(source: number, target: number, moved: Piece, displaced: Piece | undefined): void {
    const { bag } = GameService;
    if (!bag.canUse()) return;
    const takeOff = {
      send: () => bag.downEquip(source, 1),
      until: (_page: number, _state: number, _key: unknown, record: Piece | undefined) => record?.id === moved.id,
    };
    this.moving.start([takeOff], (end) => {
      if (end !== 'done') return;
      // The server handles both in order, so the first has freed the displaced piece.
      replaceItem(moved, target);
      replaceItem(displaced, source);
    });
  }
}
