import { digits, int, type Num } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

type Members = Record<string, unknown>;

export const tradeMessages = messages({
  /** Pays a product with coupons. */
  req1040: { request: (id = digits) => ({ id }), answer: is<{ result: number }>() },
  /** `type` is a market category, `tid` the id of a listing. */
  reqTradeInfo: {
    id: 3410,
    request: (type = digits) => ({ type }),
    answer: is<{ type: Num; list: unknown }>(),
    notice: is<[type: Num, list: unknown]>(),
  },
  /** TODO */
  reqBuyInfo: { id: 3411, request: (type = digits, tid = digits) => ({ type, tid }), answer: is<Members>() },
  /** TODO */
  reqUpload: {
    id: 3412,
    request: (uid = digits, cost = int, num = int) => ({ uid, cost, num }),
    answer: is<Members>(),
  },
  /** TODO */
  mySell: { id: 3413, answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  reqDownProd: { id: 3414, request: (tid = digits) => ({ tid }) },
  /** TODO */
  reqBroadcast: { id: 3415, request: (tid = digits) => ({ tid }) },
  /** TODO */
  reqStorage: { id: 3416, request: (tid = digits) => ({ tid }), answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  reqTradeMsg: { id: 3417, answer: is<{ list: unknown }>(), notice: is<[list: unknown]>() },
  /** TODO */
  exchangeYB: { id: 3418, request: (kind = int) => ({ case: kind }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof tradeMessages> {}
}
