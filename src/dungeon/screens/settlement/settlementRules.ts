import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import type { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';

export type Settlement = AnswerOf<12317>;
export type LootItem = ReturnType<typeof GameService.bag.records>[number];

/** Values of `from` after which the tower can't be tried again. */
const TOWER_IS_OVER = [4, 5];

export const isWon = ({ get }: Settlement): boolean => !!Number(get);

/** What the run has brought, from the adventure bag and the worn equipment; the best first. */
export function lootOf({ equip_set }: Settlement, carried: readonly LootItem[], worn: readonly LootItem[]): LootItem[] {
  const isFind = (item: LootItem) => (equip_set ? !Object.hasOwn(equip_set, item.id) : Number(item.is_dxc) === 1);
  const isKept = ({ entry, play_only }: LootItem) =>
    Number(entry) !== GConst.ITEM_COIN_FN &&
    Number(LocalConfig.getItemLInfo(entry)?.dixiacheng) !== 1 &&
    Number(play_only) !== 1;
  const qualityOf = ({ quality, entry }: LootItem) => Number(quality || LocalConfig.getItemLInfo(entry)?.quality) || 0;
  return [...carried.filter(isKept), ...worn].filter(isFind).sort((a, b) => qualityOf(b) - qualityOf(a));
}

export function lootTitle(record: Settlement): string {
  if (isWon(record)) return gettext('战利品');
  return Number(record.get2) ? gettext('战利品 (圣洁石庇护生效)') : gettext('丢失的战利品');
}

/** The coins, and the workshop's share of them. */
export function coinLines({ gold, amgf_active }: Settlement): [string, string] {
  const coins = Number(gold) || 0;
  if (!Number(amgf_active)) {
    return [
      gettext('凡尼币增加:[color=#efcb7d]+ {0}[/color]', coins),
      gettext('艾咪炼金工坊额外增加凡尼币:[color=#efcb7d]+{0}[/color]', 0),
    ];
  }
  const half = Math.trunc(coins / 2);
  return [
    gettext('凡尼币增加:[color=#efcb7d]+{0}[/color]', half),
    gettext('艾咪炼金工坊额外增加凡尼币:[color=#efcb7d]+ {0}[/color]', half),
  ];
}

/** How many of the ways on are offered: to the city, to the line-up, straight on. */
export function towerWays(record: Settlement, isLastFloor: boolean): number {
  if (isWon(record)) return isLastFloor ? 1 : 3;
  return TOWER_IS_OVER.includes(Number(record.from)) ? 1 : 2;
}

export function endlessWays(record: Settlement, isLastLayer: boolean, endsStage: boolean): number {
  if (!isWon(record)) return 2;
  if (isLastLayer) return 1;
  return endsStage ? 2 : 3;
}

/** Demon coins from kills, from the layer itself, and as interest. */
export const demonCoinLines = (
  won: boolean,
  kills: number,
  base: number,
  interest: number,
): [string, string, string] => {
  const lost = (coins: number) => (coins ? `-${coins}` : '0');
  return won ? [`+${kills}`, `+${base}`, `+${interest}`] : [lost(kills), lost(base), '+0'];
};
