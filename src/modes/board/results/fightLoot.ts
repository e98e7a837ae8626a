import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';

export type FightRecord = AnswerOf<12913>;

/** The rewards of a fight, with what it has brought into the adventure bag: each item once, "item;count". */
export function lootOf({ jiangli, equip_set }: FightRecord): string[] {
  const { bag } = GameService;
  const counts = new Map<number, number>();
  const add = (item: number, count: number) => counts.set(item, (counts.get(item) ?? 0) + count);
  for (const { id, num } of Object.values(jiangli ?? {})) add(Number(id), Number(num));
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
  for (const item of new Set(finds.map(({ entry }) => Number(entry)))) {
    add(item, bag.getItemcountByGoodsBaseid(BasicRule.equip_bag_maoxian, item));
  }
  return [...counts].map((entry) => entry.join(';'));
}
