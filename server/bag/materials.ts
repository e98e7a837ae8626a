import { presets } from '../handlers/pets/presets';
import { pay, refuse } from '../kit';
import type { Good, Player } from '../Player';
import { destroyPiece, type Held } from './equipment';
import { BAG, gemsOf, HOLES, isEquipment } from './goods';

/** Pieces that serve as material: never locked ones, and those that a preset uses or that hold gems last. */
function sparePieces(player: Player, entry: number, wanted: number, answer: unknown): Held[] {
  const spare = Object.values(player.page(BAG)).filter((good) => good.entry === entry && good.l !== 1);
  if (spare.length < wanted) refuse(player.count(entry) < wanted ? '道具不足' : '物品已锁定', answer);
  const used = new Set(Object.values(presets(player)).flatMap(({ equip }) => Object.values(equip ?? {})));
  const worth = (good: Good) => gemsOf(good).length + (used.has(good.id) ? HOLES.length + 1 : 0);
  return spare
    .sort((a, b) => worth(a) - worth(b))
    .slice(0, wanted)
    .map((good) => ({ good, page: BAG, key: good.id }));
}

/** Takes the whole cost, which may name pieces of equipment, or refuses and takes nothing. Their gems return to the bag. */
export function payMaterials(player: Player, cost: readonly [entry: number, count: number][], answer?: unknown): void {
  const pieces = cost.flatMap(([entry, count]) =>
    isEquipment(entry) ? sparePieces(player, entry, count, answer) : [],
  );
  const others = cost.filter(([entry]) => !isEquipment(entry));
  if (others.length) pay(player, others, answer);
  for (const piece of pieces) destroyPiece(player, piece);
}
