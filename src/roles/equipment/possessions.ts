/*
 * Collects slot codes by running each bag record through the IsUpper comparison.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { isPairedType } from '@/config/rules/equipment';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

export const WORN_PAGE = 0;
export const BAG_PAGE = 1;

/** The codes of the slots for which the bag holds an upgrade. */
export function improvableSlots(): Set<number> {
  const IsUpper = use('IsUpper');
  const codes = GameService.bag.records(BAG_PAGE).flatMap((item) => {
    const type = Number(LocalConfig.getItemLInfo(item.entry)?.type);
    if (!BasicRule.isType_Equip(type)) return [];
    if (!isPairedType(type)) return IsUpper.isUpperEquip(item) === IsUpper.BETTER ? [type] : [];
    // A paired type stands for two neighbouring codes, type and type + 1, so one item can yield
    // neither, one or both.
    const verdicts = IsUpper.isCombUpperEquip(item, type, String(type), String(type + 1));
    return [type, type + 1].filter((code) => verdicts[code] === IsUpper.BETTER);
  });
  // Several items may improve the same slot; the set keeps its code once.
  return new Set(codes);
}
