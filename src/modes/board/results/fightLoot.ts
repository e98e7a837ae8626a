/*
 * Builds the loot of a fight from the rewards in its record, then merges in the items of the
 * adventure bag that pass a filter.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';

export type FightRecord = AnswerOf<12913>;

/** The rewards of a fight, "item;count", to which is added what it has brought into the adventure bag. */
export function lootOf({ jiangli, equip_set }: FightRecord): string[] {
  const { bag } = GameService;
  const loot = Object.values(jiangli ?? {}).map(({ id, num }) => ({ id: Number(id), num: Number(num) }));
  // The keys of `equip_set` are the record ids to leave out. Without the set the bag isn't
  // consulted at all.
  const finds = equip_set
    ? bag
        .records(BasicRule.equip_bag_maoxian)
        .filter(
          ({ id, entry, play_only }) =>
            !Object.hasOwn(equip_set, id) &&
            Number(entry) !== GConst.ITEM_COIN_FN &&
            Number(LocalConfig.getItemLInfo(entry)?.dixiacheng) !== 1 &&
            Number(play_only) !== 1,
        )
    : [];
  // The count covers the item, not a single record, hence the Set: two records of item 7 with a
  // count of 70 would otherwise add 140.
  for (const item of new Set(finds.map(({ entry }) => Number(entry)))) {
    const num = bag.getItemcountByGoodsBaseid(BasicRule.equip_bag_maoxian, item);
    const known = loot.find(({ id }) => id === item);
    if (known) known.num += num;
    else loot.push({ id: item, num });
  }
  return loot.map(({ id, num }) => `${id};${num}`);
}
