import { type Cell, toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { S_GiftBagLaunch } from '@/config/tables/S_GiftBagLaunch';
import { PayUtil } from '@/core/pay/PayUtil';
import { gettext } from '@/core/text/GetTextUtil';

export const PACK_SKINS = 'libaotoufang';

/** The first part of a pack's `quotatype`. Store offers number their periods differently. */
export const Quota = { LIFETIME: 0, MONTH: 1, WEEK: 2, DAY: 3, EVENT: 4 } as const;

const limitTitles = (): string[] => [
  ...[gettext('终身限购：'), gettext('本月限购：'), gettext('本周限购：')],
  ...[gettext('今日限购：'), gettext('活动限购：')],
];

/** Null for a pack without a limit line. */
export function packLimit({ quotatype, buyNum }: S_GiftBagLaunch): { kind: number; line: string } | null {
  const [kind, max] = toParts(quotatype);
  if (max === undefined) return null;
  return { kind: Number(kind), line: `${limitTitles()[Number(kind)] ?? ''}${buyNum}/${max}` };
}

/** Seconds until a limit starts over, by the local calendar; null for kinds that never do. */
export function secondsToReset(kind: number, now: number): number | null {
  const reset = new Date(now);
  if (kind === Quota.MONTH) reset.setMonth(reset.getMonth() + 1, 1);
  else if (kind === Quota.WEEK) reset.setDate(reset.getDate() + ((8 - reset.getDay()) % 7 || 7));
  else if (kind === Quota.DAY) reset.setDate(reset.getDate() + 1);
  else return null;
  return Math.floor((reset.setHours(0, 0, 0, 0) - now) / 1000);
}

export const isFree = (payId: Cell): boolean => !(toInt(LocalConfig.mPay.getPayid(payId)?.money) > 0);

/** Null without a pay row. */
export function priceLabel(payId: Cell): string | null {
  if (!LocalConfig.mPay.getPayid(payId)) return null;
  return isFree(payId) ? gettext('免费') : PayUtil.getGoodsMoney(payId);
}

export function packItems(payId: Cell): readonly string[] {
  const row = LocalConfig.mPay.getPayid(payId);
  return (row && LocalConfig.mGift.getGift(row.gift)?.items) ?? [];
}
