import { perPlayer } from '../api';
import { announce } from '../deeds';
import type { Good, Player } from '../Player';
import {
  BAG,
  EMPTY_HOLE,
  gemsOf,
  goodsRow,
  HOLES,
  isEquipment,
  RUN_BAG,
  socketsOf,
  typeOf,
  WORN,
  WORN_KEY,
} from './goods';

/** A record and where it lies. */
export interface Held {
  good: Good;
  page: number;
  key: number;
}

const PAIRED_TYPES = [1009, 1015, 1017];
const FIRST_DEMON_SLOT = 1011;
const DEMON_SLOTS = 4;
/** The first slots, which open together; the others open one by one. */
const FIRST_DEMON_PAIR = 2;
const DEMON_QUALITY = 6;
/** The field of the player record that each kind of level requirement is compared with. */
const LEVEL_FIELDS: Readonly<Record<number, string>> = { 1: 'level', 2: 'zslevel', 3: 'max_jieshu' };

/** The record of an id that the client sent, from the first of the pages that holds it. */
export function findGood(player: Player, id: unknown, pages: readonly number[] = [WORN, BAG]): Held | undefined {
  for (const page of pages) {
    const goods = player.page(page);
    const good = page === WORN ? Object.values(goods).find((one) => one.id === Number(id)) : goods[Number(id)];
    if (good) return { good, page, key: page === WORN ? good.index! : good.id };
  }
  return undefined;
}

/** Replaces a record by a new version; the attributes follow when the piece is worn. */
export function changeGood(player: Player, { good, page }: Held, fields: Partial<Good>): void {
  player.put(page, { ...good, ...fields });
  if (page === WORN) announce(player, 'grown', {});
}

export function meetsRequirement(player: Player, entry: number): boolean {
  const [kind = 0, value = 0] = (goodsRow(entry)?.need_level ?? '').split(';').map(Number);
  const field = LEVEL_FIELDS[kind];
  return !field || Number(player.detail[field] ?? 0) >= value;
}

export function fitsSlot(player: Player, { entry, quality = 0 }: Good, slot: number): boolean {
  const type = typeOf(entry);
  const demonSlot = slot - FIRST_DEMON_SLOT;
  if (!isEquipment(entry) || !Number.isInteger(slot)) return false;
  if (demonSlot >= 0 && demonSlot < DEMON_SLOTS) {
    const { mowang_equip_open: first = 0, mowang_equip_2_open: further = 0 } = player.detail;
    const isOpen = demonSlot < FIRST_DEMON_PAIR ? Number(first) > 0 : demonSlot - FIRST_DEMON_PAIR < Number(further);
    return quality >= DEMON_QUALITY && isOpen;
  }
  return slot === type || (PAIRED_TYPES.includes(type) && slot === type + 1);
}

/** The piece of the player's own that was last taken off a slot, by its key; ids. */
const lastOwn = perPlayer(() => new Map<number, number>());

function moveToBag(player: Player, key: number, bag: number): boolean {
  const worn = player.page(WORN)[key];
  if (!worn) return false;
  const { index: _, ...piece } = worn;
  player.take(WORN, key);
  if (piece.is_dxc !== 1) lastOwn(player).set(key, piece.id);
  // Loot of the current run stays loot, to be kept or lost with the rest.
  player.put(piece.is_dxc === 1 ? RUN_BAG : bag, piece, { isdown: 1 });
  return true;
}

/** Puts on a piece that is not worn; what was in the slot goes to the bag, in a run to the one that the player has there. */
export function wear(player: Player, { good, page, key }: Held, slot: number, bag = BAG): void {
  const piece = { ...good, index: WORN_KEY + slot, isDrop: 0 };
  player.take(page, key);
  moveToBag(player, piece.index, bag);
  player.put(WORN, piece);
  announce(player, 'grown', {});
  announce(player, 'equipped', { entry: piece.entry, slot });
}

/** Takes away worn loot that is lost; the player's own piece returns to its slot. */
export function loseWorn(player: Player, key: number): void {
  player.take(WORN, key);
  const own = findGood(player, lastOwn(player).get(key), [BAG]);
  if (!own) return;
  const piece = { ...own.good, index: key };
  player.take(BAG, own.key);
  player.put(WORN, piece);
}

export function takeOff(player: Player, key: number, bag = BAG): void {
  if (moveToBag(player, key, bag)) announce(player, 'grown', {});
}

/** Moves a gem from the bag into an open hole (1 to 3), whose gem returns to the bag; false when that can't be done. */
export function inlay(player: Player, held: Held, position: number, gem: number): boolean {
  const hole = HOLES[position - 1];
  const fits = typeOf(gem) > 0 && typeOf(gem) === socketsOf(held.good.entry).gemType;
  if (!hole || !(Number(held.good[hole]) >= EMPTY_HOLE) || !fits || !player.transfer(gem, -1)) return false;
  const replaced = Number(held.good[hole]);
  changeGood(player, held, { [hole]: gem });
  if (replaced > 0) player.transfer(replaced, 1);
  announce(player, 'inlaid', { gem });
  return true;
}

export function removeGem(player: Player, held: Held, position: number): void {
  const hole = HOLES[position - 1];
  const gem = hole ? Number(held.good[hole]) : 0;
  if (!hole || !(gem > 0)) return;
  changeGood(player, held, { [hole]: EMPTY_HOLE });
  player.transfer(gem, 1);
}

/** Destroys a piece; its gems return to the bag. */
export function destroyPiece(player: Player, { good, page, key }: Held): void {
  player.take(page, key);
  for (const gem of gemsOf(good)) player.transfer(gem, 1);
}
