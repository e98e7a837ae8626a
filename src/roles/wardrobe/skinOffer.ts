import { toTime } from '@/config/archive/cells';
import type { SkinRow } from '@/config/tables/SkinConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { PayUtil } from '@/core/pay/PayUtil';
import { gettext } from '@/core/text/GetTextUtil';

const PAID: readonly number[] = [0, 1];
const FREE = 3;
const NOT_SOLD: readonly number[] = [2, 4, 5, 6];
/** Kind 6 is listed only once it counts as kind 5. */
const LIMITED: readonly number[] = [5, 6];

type Sale = Pick<SkinRow, 'cstype' | 'price' | 'hdtj' | 'time'> & Partial<Pick<SkinRow, 'payid'>>;

export const isPaid = ({ cstype }: Sale): boolean => PAID.includes(Number(cstype));
export const isFree = ({ cstype }: Sale): boolean => Number(cstype) === FREE;

/** The price in the row is in yuan; overseas, the payment table has the price. */
const priceOf = ({ price, payid }: Sale): string =>
  WebParamInfo.VER_HaiWai && payid ? PayUtil.getGoodsMoney(payid) : `￥${price}`;

/** The caption of the buy button and the hint on how to get the skin; null for what is hidden. */
export function skinOffer(
  skin: Sale,
  { isOwned, now, hidesPay }: { isOwned: boolean; now: number; hidesPay: boolean },
): { buy: string | null; hint: string | null } {
  const kind = Number(skin.cstype);
  const [from, to] = String(skin.time).split(';').map(toTime);
  const isOnSale = !skin.time || (now >= from! && now <= to!);
  const source = skin.hdtj ?? '';
  const caption = isPaid(skin) ? priceOf(skin) : isFree(skin) ? gettext('免费') : source;
  return {
    buy: !hidesPay && !isOwned && isOnSale && !NOT_SOLD.includes(kind) ? caption : null,
    hint: !isOnSale || (!isOwned && LIMITED.includes(kind)) ? source : null,
  };
}
