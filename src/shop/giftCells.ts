import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIList, UIObject } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { RewardCell } from '@/ui/widgets/ItemListBase';

/** The "item;count" entries of a gift; none for an unknown gift. */
export const giftItems = (gift: number | undefined): readonly string[] =>
  gift === undefined ? [] : (LocalConfig.mGift.getGift(gift)?.items ?? []);

/** Lists the items of a gift; a tap on one opens its tip. */
export function showGift(list: UIList, gift: number | undefined): void {
  CommonNewItemList.of(list).setArray(giftItems(gift));
}

/** Fills a single cell from an "item;count" entry, or empties it. */
export function showReward(cell: UIComponent, entry = ''): void {
  const [itemid = '', num] = entry.split(';');
  const isItem = Number(itemid) > 0;
  cell.data = isItem ? ({ itemid, num } satisfies RewardCell) : null;
  fillCell(cell, isItem ? itemid : null, { text: isItem ? num : '' });
}

export function showRewardTip(cell: UIObject): void {
  const reward = cell.data as RewardCell | null;
  if (reward) explain({ entry: reward.itemid, num: reward.num });
}

/** The tap listener of a cell that `showReward` fills. */
export const tapReward = (touch: TouchInfo): void => showRewardTip(touch.currentTarget as UIObject);
