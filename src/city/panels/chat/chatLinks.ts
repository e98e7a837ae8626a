/*
 * Acts on links tapped in chat lines. followLink splits a link at its bars and passes the parts to
 * showTip, which explains an item, or to offerListing, which asks before it buys. The parts come
 * from chat text, so both look the item up and do nothing if it is unknown.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ask } from '@/ui/dialogs/ask';
import { explain } from '@/ui/widgets/explain';

/**
 * The order matters: each name labels the link part at the same place after the first four.
 */
const STONE_FIELDS = [
  ...['ss_qh', 'ss_zsx_id', 'ss_zsx_value'],
  ...[1, 2, 3, 4].flatMap((n) => [`ss_fsx_${n}_id`, `ss_fsx_${n}_value`]),
];
const GEAR_FIELDS = ['mogai', ...[1, 2, 3].flatMap((n) => [`xilian_attr${n}`, `xilian_id${n}`])];

function extraFields(type: number): readonly string[] {
  if (type >= 10001 && type <= 10008) return STONE_FIELDS;
  return type >= 1001 && type <= 1008 ? GEAR_FIELDS : ['num'];
}

/** The record of an item tip from the parts of its link after "showTip"; they stay texts. */
export function tipRecord(type: number, [entry, quality, t1, t2, ...extra]: readonly string[]) {
  const record: Record<string, string | undefined> = { entry, quality, t1, t2 };
  for (const [i, field] of extraFields(type).entries()) {
    const part = extra[i];
    // For type 1001, extra parts 2, 15 and 0 give mogai "2" and xilian_attr1 "15", while the 0 is
    // left out. Only ss_qh is kept when it is 0.
    if (part && part !== 'undefined' && (field === 'ss_qh' || Number(part) !== 0)) record[field] = part;
  }
  return record;
}

function showTip(parts: readonly string[]): void {
  const item = LocalConfig.getItemLInfo(parts[0] ?? '');
  // Another player may have made the quality up.
  const quality = Number(parts[1]);
  // A missing or non-numeric quality becomes NaN and fails the integer test.
  const isKnown = Number.isInteger(quality) && quality in LocalConfig.mQualityHTMLColor;
  if (item && isKnown) explain(tipRecord(Number(item.type), parts));
}

function offerListing([tid, type, cost, entry = '']: readonly string[]): void {
  const item = LocalConfig.getItemLInfo(entry);
  if (!item) return;
  const question = gettext('是否确定花费{0}点券购买商品{1}？', [cost, item.name]);
  const concirmBuy = () => GameService.trade.reqBuyInfo(type, tid);
  ask({ text: question, onYes: concirmBuy });
}

/**
 * Links without parts or of another kind, such as clickRole, are ignored here.
 */
export function followLink(link: string): void {
  const [kind, ...parts] = link.split('|');
  if (parts.length === 0) return;
  if (kind === 'showTip') showTip(parts);
  else if (kind === 'buytrade') offerListing(parts);
}
