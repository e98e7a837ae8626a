import { digits, int, type Num } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

/** How often the player may still help others today, and the throws that others have given. */
export interface DiceHelp {
  sharetimes: number;
  gettimes: number;
}

/** `delete` is 0 while the partner can't be removed yet. */
export interface Partner {
  name: string;
  uid: string;
  killTime: Num;
  totalNum: Num;
  shareNum: Num;
  delete: Num;
}

export interface Invitation {
  name: string;
  uid: string;
  killTime: Num;
  num: Num;
}

export const partnerMessages = messages({
  /** TODO */
  req12700: { answer: is<{ getNum: Num; getLimit: Num; friends: Readonly<Record<number, Partner>> }>() },
  /** TODO */
  req12701: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** TODO */
  req12702: { answer: is<{ invite: Num; list: Readonly<Record<number, Invitation>> }>() },
  /** TODO */
  req12703: {
    request: (uid = digits) => ({ uid }),
    answer: is<{ name: string; uid: string; level: Num; killTime: Num; friends: Num }>(),
  },
  /** TODO */
  req12704: { request: (uid = digits) => ({ uid }), answer: is<object>() },
  /** TODO */
  req12705: { request: (uid = digits) => ({ uid }), answer: is<{ uid: string }>() },
  /** TODO */
  req12706: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** TODO */
  req12707: { request: (invite = int) => ({ invite }), answer: is<{ invite: Num }>() },
  /** TODO */
  req12708: { answer: is<object>() },
  /** TODO */
  12709: { answer: is<{ res: Num }>() },
  /** TODO */
  req12950: { answer: is<{ getNum: Num; getLimit: Num; friends: Readonly<Record<number, Partner>> }>() },
  /** TODO */
  req12951: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** TODO */
  req12952: { answer: is<{ invite: Num; list: Readonly<Record<number, Invitation>> }>() },
  /** TODO */
  req12953: {
    request: (uid = digits) => ({ uid }),
    answer: is<{ name: string; uid: string; level: Num; killTime: Num; friends: Num }>(),
  },
  /** TODO */
  req12954: { request: (uid = digits) => ({ uid }), answer: is<object>() },
  /** TODO */
  req12955: { request: (uid = digits) => ({ uid }), answer: is<{ uid: string }>() },
  /** TODO */
  req12956: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** TODO */
  req12957: { request: (invite = int) => ({ invite }), answer: is<{ invite: Num }>() },
  /** TODO */
  req12958: { answer: is<object>() },
  /** TODO */
  12959: { answer: is<{ res: Num }>() },
  /** On the chat connection. */
  req_12853: { answer: is<DiceHelp>() },
  /** TODO */
  req_12854: { request: (uid = digits) => ({ uid }) },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof partnerMessages> {}
}
