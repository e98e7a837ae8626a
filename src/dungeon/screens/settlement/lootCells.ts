import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { NumberTexts } from '@/core/text/NumberTexts';
import { ItemCells } from '@/core/widgets/ItemCells';
import { type UIComponent, type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import { playUISound } from '@/ui/widgets/uiSound';
import type { LootItem } from './settlementRules';

const CELL = view('common', 'itemNew_84');
/** The mode of a tip that only shows what was won. */
const WON = -3;
const FRUIT_QUALITY = 2;

/** Fills the list with the loot of the run. */
export function showLoot(list: UIList, loot: readonly LootItem[]): void {
  list.setVirtual();
  new BoundList<LootItem, UIComponent>(list, CELL, list, { draw: renderGoodsList, tap: openTip }).show(loot);
}

/** The same with all that the endless bag has of what it gained on this layer. */
export function showEndlessBag(list: UIList): number {
  const gained = Object.values(GameService.endless.getBagData())
    .filter(({ num_temp }) => num_temp > 0)
    .map(({ entry, num, num_temp }) => ({ entry, num: num + num_temp }));
  new BoundList<(typeof gained)[number], UIComponent>(list, CELL, list, {
    draw: ({ entry, num }, cell) => fillCell(cell, entry, { text: num, quality: FRUIT_QUALITY }),
    tap: (item) => explain(item),
  }).show(gained);
  return gained.length;
}

function renderGoodsList(item: LootItem, cell: UIComponent): void {
  const row = LocalConfig.getItemLInfo(item.entry);
  // A piece of equipment has a cell of its own, and a worn one isn't in the bag at all.
  const isPiece = !!row && BasicRule.isType_Equip(row.type);
  const count = isPiece ? 1 : GameService.bag.getItemcountByGoodsBaseid(BasicRule.equip_bag_maoxian, item.entry);
  const { quality, att2, att1: suit } = item;
  fillCell(cell, row, { text: NumberTexts.getWanFont(count), quality, att2, suit, gems: ItemCells.getBaoshiArr(item) });
}

function openTip(item: LootItem): void {
  const row = LocalConfig.getItemLInfo(item.entry);
  if (!row) return;
  playUISound('CLICK_GOODS_EFFECT');
  const stored = GameService.bag.records(BasicRule.equip_bag_cangku).find(({ id }) => id === item.id);
  explain(stored ?? item, { mode: WON, page: BasicRule.isType_Equip(row.type) ? 1 : -1 });
}
