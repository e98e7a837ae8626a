import { contractOf, PETS } from '#content/tables/kit/cast';
import { RUN_ROWS } from '#content/tables/kit/items';
import { loseWorn } from '#server/bag/equipment';
import { BAG, isEquipment, newEquipment, RUN_BAG, WORN } from '#server/bag/goods';
import { announce } from '../../deeds';
import type { Good, Player } from '../../Player';

/** The bag that is carried in a run; `is_dxc` 1 marks what was found in it. */

const carried = (player: Player): Good[] => Object.values(player.page(RUN_BAG));
/** Whether it is the contract of a pet, which the player keeps however the run ends. */
const isSigned = (entry: number): boolean => PETS.some((pet) => contractOf(pet) === entry);
const endsWithRun = (entry: number): boolean => RUN_ROWS.some(({ id }) => id === entry);

/** Takes one; false when there is none. */
export const takeCarried = (player: Player, entry: number, num = 1): boolean => player.spend([[entry, num]], RUN_BAG);

export function addLoot(player: Player, entry: number, num: number): void {
  if (isEquipment(entry)) {
    for (let i = 0; i < num; i++) player.put(RUN_BAG, { ...newEquipment(entry)!, is_dxc: 1 });
    return;
  }
  const stack = carried(player).find((good) => good.entry === entry && (good.is_dxc === 1 || endsWithRun(entry)));
  player.put(RUN_BAG, stack ? { ...stack, num: stack.num + num } : { entry, num, is_dxc: 1 });
}

/** Fills a stock, such as that of a potion, up to `num`. */
export function supply(player: Player, entry: number, num: number): void {
  const lacking = num - player.count(entry, RUN_BAG);
  if (lacking > 0) addLoot(player, entry, lacking);
}

/** A looted piece counts as gained once it is safe. */
function keepPiece(player: Player, page: number, piece: Good): void {
  player.put(page, piece);
  announce(player, 'gained', { entry: piece.entry, count: 1 });
}

/** What a defeat leaves the player, by id, for the list of what is lost. */
export function keptInDefeat(player: Player): Record<number, 1> {
  const isKept = ({ entry, is_dxc }: Good) => is_dxc !== 1 || isSigned(entry);
  const kept = [...carried(player), ...Object.values(player.page(WORN))].filter(isKept);
  return Object.fromEntries(kept.map(({ id }) => [id, 1]));
}

/**
 * Unpacks the bag after a run. Loot goes to the warehouse or is lost, even while it is worn. The player's own pieces
 * that were taken off on the way always go there.
 */
export function unpack(player: Player, keepsLoot: boolean): void {
  for (const good of carried(player)) {
    const isTakenOff = good.is_dxc !== 1 && isEquipment(good.entry);
    if (good.is_dxc !== 1 && !isTakenOff && !endsWithRun(good.entry)) continue;
    const kept = { ...good, is_dxc: 0 };
    player.take(RUN_BAG, good.id);
    if (isTakenOff) {
      player.put(BAG, kept, { isdown: 1 });
      continue;
    }
    if (!(keepsLoot || isSigned(good.entry)) || endsWithRun(good.entry)) continue;
    if (isEquipment(good.entry)) keepPiece(player, BAG, kept);
    else player.gain([[kept.entry, kept.num]]);
  }
  for (const [key, good] of Object.entries(player.page(WORN))) {
    if (good.is_dxc !== 1) continue;
    if (keepsLoot) keepPiece(player, WORN, { ...good, is_dxc: 0 });
    else loseWorn(player, Number(key));
  }
  announce(player, 'grown', {});
}
