/*
 * Small helpers on a bag item's state: expiry, lock, identity, tradability and its looping effect.
 * They keep nothing themselves.
 */
import type { L_Item } from '@/config/tables/L_Item';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent, UIText } from '@/engine/ui';
import type { TipItem } from '@/ui/widgets';
import type { Scope } from '@/ui/windows/Scope';
import type { BagItem } from '../BagItem';

const EFFECT_LOOP = 1000;

/**
 * Here count is compared with the server time, so it acts as the moment of expiry; 0 or no count
 * means the item does not expire.
 */
export const isExpired = ({ count = 0 }: TipItem): boolean =>
  count > 0 && GameService.myDetail.myDetail.server_time > count;

export const isLocked = (item: TipItem): boolean => Number(item.l) === 1;

/**
 * A missing item gives NaN, which equals nothing, so it matches no record.
 */
export const isSameRecord = (record: BagItem | undefined, item: TipItem | null): record is BagItem =>
  record !== undefined && Number(record.id) === Number(item?.id);

/** The display follows when the bag reports the changed record. */
export function requestLockToggle(item: TipItem, page: number): void {
  GameService.bag.lockItem(Number(item.id), page, isLocked(item) ? 0 : 1);
}

export function showTradable(line: UIText, item: TipItem): void {
  const isTradable = Number(item.isjiaoyi) === 1;
  line.text = isTradable ? gettext('（可交易）') : gettext('（无法交易）');
  line.color = isTradable ? ColorConst.G : ColorConst.K;
}

export function playItemEffect(eL: Scope, holder: UIComponent, row: L_Item): void {
  // '12;2' loops effect 12 at scale 2, and '12' alone passes scale 0. An effect of 0 or one that
  // is no number plays nothing.
  const [effect, scale = 0] = row.tipEff.split(';').map(Number);
  if (effect) eL.loopEffect(holder, effect, 0, 0, 'tipEff', EFFECT_LOOP, scale);
}
