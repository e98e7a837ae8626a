/*
 * Judges the points that depend on the bag: better equipment, forging, the warehouse and the shop
 * refresh. Each check reads the bag or player data as it stands and calls light, so it has to run
 * after the change it should reflect.
 */
import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { entriesOf, light, player } from './store';

export const WORN = 0;
export const BAG = 1;
/**
 * Item types 1001 to 1010.
 */
const COMMON_SLOTS = Array.from({ length: 10 }, (_, i) => 1001 + i);
const WORN_KEY = 10_000_000;
const MONDAY = 1;

export const isCommonEquip = (entry: number): boolean =>
  COMMON_SLOTS.includes(Number(LocalConfig.getItemLInfo(entry)?.type));

export function checkRoleEquipUp(): void {
  const { equipCanUp } = GameService.bag;
  if (!equipCanUp) return;
  // Slot 1001 is looked up under key 10001001.
  const isBetterHeld = (slot: number) => Number(equipCanUp[WORN_KEY + slot]) > 0;
  light(DefConst.RP_ZB_EQUIPUP, COMMON_SLOTS.some(isBetterHeld));
}

export function checkForgeBaoshi(): void {
  const isHeld = (input: string) => {
    const [entry = '', count] = toParts(input);
    return GameService.bag.getItemcountByBaseid(entry) >= Number(count);
  };
  const recipes = LocalConfig.mStove.getBSHechengArr();
  // A recipe counts when the gold suffices and at least one input of its '|' list is held in the
  // needed number.
  light(
    DefConst.RP_TJP_HC,
    recipes.some((row) => player().gold >= Number(row.need_gold) && toParts(row.need_item1, '|').some(isHeld)),
  );
}

export function checkWarehouse(): void {
  // Takes the first row whose id is not 0.
  const group = entriesOf(LocalConfig.cangku_clump).find((row) => toNumber(row?.id));
  if (!group) return;
  const stored = [WORN, BAG]
    .flatMap((page) => GameService.bag.records(page))
    .filter(({ entry }) => Number(LocalConfig.getItemLInfo(entry)?.cangku) === 1);
  light(DefConst.RP_CK_NEWITEM, stored.length >= Number(group.capacity1));
}

/** Only lights the point; the shop window clears it. */
export function checkShopRefresh(): void {
  const today = new Date(player().server_time);
  // The weekday and date are those of the device's time zone.
  if (today.getDay() === MONDAY || today.getDate() === 1) light(DefConst.RP_ZHP, true);
}
