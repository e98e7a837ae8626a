import { digits, int, type Num } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

type Members = Record<string, unknown>;

export const tradeMessages = messages({
  /** Pays a product with coupons. */
  req1040: { request: (id = digits) => ({ id }), answer: is<{ result: number }>(), once: true },
  /** Asks for the listings of a category of the player market. */
  reqTradeInfo: {
    id: 3410,
    request: (type = digits) => ({ type }),
    answer: is<{ type: Num; list: unknown }>(),
    notice: is<[type: Num, list: unknown]>(),
  },
  /** Buys a listing (`tid`) of the player market. */
  reqBuyInfo: {
    id: 3411,
    request: (type = digits, tid = digits) => ({ type, tid }),
    answer: is<Members>(),
    once: true,
  },
  /** Offers `num` pieces of an item on the player market. */
  reqUpload: {
    id: 3412,
    request: (uid = digits, cost = int, num = int) => ({ uid, cost, num }),
    answer: is<Members>(),
  },
  /** Asks for the player's own listings on the market. */
  mySell: { id: 3413, answer: is<Members>(), notice: is<[]>() },
  /** Takes an own listing off the market, into the storage. */
  reqDownProd: { id: 3414, request: (tid = digits) => ({ tid }) },
  /** Advertises an own listing, which moves it to the top of its category. */
  reqBroadcast: { id: 3415, request: (tid = digits) => ({ tid }) },
  /** Collects a listing from the storage, where those lie that were taken off; answers with the rest. */
  reqStorage: { id: 3416, request: (tid = digits) => ({ tid }), answer: is<Members>(), notice: is<[]>() },
  /** Asks for the log of the player's trades. */
  reqTradeMsg: { id: 3417, answer: is<{ list: unknown }>(), notice: is<[list: unknown]>() },
  /** Exchanges source stones for the coupons of the market; `case` is one of the amounts on offer. */
  exchangeYB: { id: 3418, request: (kind = int) => ({ case: kind }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof tradeMessages> {}
}
