import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { type ChainStep, RequestChain } from '@/core/services/RequestChain';

const { equip_bag_wear: WORN, equip_bag_cangku: BAG, equip_bag_maoxian: ADVENTURE } = BasicRule;

/** A take-off is two changes, one on each page: what follows may rely on both. */
function* takeOffs(keys: readonly number[]): Generator<ChainStep<1711>> {
  const { bag } = GameService;
  for (const key of keys) {
    const piece = bag.getContainer(WORN)?.[key];
    if (!piece) continue;
    yield {
      send: () => bag.downEquip(key, 1),
      until: () =>
        !bag.getContainer(WORN)?.[key] && [BAG, ADVENTURE].some((page) => bag.getContainer(page)?.[piece.id]),
    };
  }
}

// TODO(forge): has only what the presets need.
/** Moves of worn equipment that must wait for each other. */
export class ReplaceEquipment_mowang {
  private static made: ReplaceEquipment_mowang | undefined;
  private readonly chain = new RequestChain(GameService.bag, 1711);
  private owner: object | null = null;

  static get I(): ReplaceEquipment_mowang {
    return (ReplaceEquipment_mowang.made ??= new ReplaceEquipment_mowang());
  }

  /** Takes off the pieces at these worn keys, the last first, and calls back once all are off. */
  reqClean(list: readonly { pos: number }[], callback: () => void, owner: object): void {
    this.owner = owner;
    this.chain.start(takeOffs(list.map(({ pos }) => pos).reverse()), (end) => {
      this.owner = null;
      if (end === 'done') callback.call(owner);
    });
  }

  /** Ends the owner's chain without its callback. */
  cancel(owner: object): void {
    if (owner !== this.owner) return;
    this.owner = null;
    this.chain.cancel();
  }
}
