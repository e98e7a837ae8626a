import { BasicRule } from '@/config/rules/BasicRule';
import { wornKey } from '@/config/rules/equipment';
import { GameService } from '@/core/services/GameService';

const { equip_bag_wear: WORN, equip_bag_cangku: BAG, item_p1001_weapon: FIRST, item_pos_end: LAST } = BasicRule;

/** The codes of all equipment slots, in their order. */
export const EQUIPMENT_SLOTS = Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i);

export const wornIn = (slot: number) => GameService.bag.getContainer(WORN)?.[wornKey(slot)];

export const inBag = (uid: number) => GameService.bag.getContainer(BAG)?.[uid];

export type Piece = NonNullable<ReturnType<typeof inBag>>;

/** A piece of equipment that is worn or in the bag. */
export const findPiece = (uid: number | undefined): Piece | undefined =>
  uid ? (EQUIPMENT_SLOTS.map(wornIn).find((piece) => piece?.id === uid) ?? inBag(uid)) : undefined;

export const isBagKnown = (): boolean => [WORN, BAG].every((page) => GameService.bag.getContainer(page));

/** A piece counts as gone only once both pages have arrived. */
export const mayExist = (uid: number): boolean => !isBagKnown() || findPiece(uid) !== undefined;

/** The uids of what is worn, by slot code. */
export const wornPieces = (): Record<number, number> =>
  Object.fromEntries(EQUIPMENT_SLOTS.flatMap((slot) => (wornIn(slot) ? [[slot, wornIn(slot)!.id]] : [])));
