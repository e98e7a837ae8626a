import { changeGood, findGood } from '#server/bag/equipment';
import type { Good, Player } from '#server/Player';

/** Changes fields of a worn piece or of one in the bag. */
export const piece = (player: Player, uid: number, fields: Partial<Good>): void =>
  changeGood(player, findGood(player, uid)!, fields);
