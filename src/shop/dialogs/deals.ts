/*
 * Turns a store offer or a workshop exchange into a Deal for the dialog: its wording, its item,
 * how often it can be paid and what is left of its limit. Balance, materials and limits are read
 * once, when the deal is built. The question and send callbacks run later and take the chosen
 * number of times, so one deal serves whatever number the player picks.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { type Deal, timesPayable } from '@/ui/dialogs/DealDialog';
import { sumByItem } from '../itemCounts';
import { balanceOf, currencyItem, LimitKind, limitOf, type Offer, ShopType } from '../stores/offerRules';

/** The grocery's offer that the gacha window sells as an exchange. */
const TICKET_EXCHANGE = 2002;
/**
 * Sent as the first argument of reqHeroCombine for a real exchange; Exchange_Sub sends three zeros
 * when it only asks for the counts.
 */
const EXCHANGE = 1;

/** An exchange of the workshop. `ydh` is how often it was made, `xianzhi` how often it may be. */
export interface Exchange {
  data: {
    id: number;
    enough: boolean;
    need_item1: string;
    target: number;
    num: number;
    xianzhi: number | string;
    ydh?: number;
  };
  num: number;
}

function costText(entry: number, count: number, quality?: number): string {
  // A quality of 0 that is passed in wins over the item's own, because ?? skips only null and
  // undefined. An item without configuration still gives a text such as *150.
  const item = LocalConfig.getItemLInfo(entry);
  return ColorConst.addUbbQuanlityColor(`${item?.name ?? ''}*${count}`, quality ?? item?.quality ?? 0);
}

export function storeDeal(offer: Offer, shopType: number): Deal {
  // Both the id and the shop type must match, since the id alone could belong to another shop. The
  // result changes only the wording, not the request.
  const isSP = Number(offer.id) === TICKET_EXCHANGE && Number(shopType) === ShopType.GROCERY;
  const balance = balanceOf(offer.gold_type);
  // An offer without a limit falls back to kind 0 with 0 left, which has an empty period word.
  const { kind = 0, left = 0 } = limitOf(offer) ?? {};
  // The kind of limit is the index here, so kind 3 reads as a weekly limit. The event kind is
  // tested first and has its own sentence; a kind beyond the list gets no period word.
  const periods = ['', gettext('本日'), gettext('终身'), gettext('本周'), gettext('本月')];
  return {
    title: isSP ? gettext('兑换') : gettext('购买'),
    item: offer.item,
    num: offer.num,
    isExchange: false,
    affordable: balance === null ? 0 : timesPayable(balance, offer.price),
    remaining: left,
    remainingText:
      kind === LimitKind.EVENT
        ? gettext('活动剩余数量：{0}', left)
        : gettext('{0}剩余数量：{1}', [periods[kind] ?? '', left]),
    question(times) {
      const cost = costText(currencyItem(offer.gold_type), offer.price * times, 0);
      return isSP ? gettext('是否消耗 {0} 进行兑换?', cost) : gettext('是否消耗 {0} 进行购买?', cost);
    },
    send: (times) => GameService.bag.exchangeShopItem(offer.id, shopType, times),
  };
}

export function workshopDeal({ data }: Exchange): Deal {
  const { bag } = GameService;
  const materials = sumByItem(toParts(data.need_item1, '|'));
  // The scarcest material decides: if two materials cover 5 and 2 exchanges, 2 are affordable. The
  // empty list is handled apart below, because Math.min without arguments gives Infinity.
  const covered = materials.map(({ entry, num }) => timesPayable(bag.getItemcountByid(entry), num));
  // With a limit of '10' and 3 made, 7 remain. A missing ydh counts as 0, and an empty limit gives
  // 0.
  const remaining = data.xianzhi ? Number(data.xianzhi) - Number(data.ydh ?? 0) : 0;
  return {
    title: gettext('兑换'),
    item: data.target,
    num: data.num,
    isExchange: true,
    affordable: covered.length > 0 ? Math.min(...covered) : 0,
    remaining,
    remainingText: gettext('剩余数量：{0}', remaining),
    question: (times) =>
      gettext('是否消耗{0} 进行兑换？', materials.map(({ entry, num }) => ` ${costText(entry, num * times)}`).join('')),
    send: (times) => bag.reqHeroCombine(EXCHANGE, data.id, times),
  };
}
