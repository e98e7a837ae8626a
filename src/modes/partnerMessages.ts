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
  /** Asks for the partners for the boss events: how many gifts they gave, and who they are. */
  req12700: { answer: is<{ getNum: Num; getLimit: Num; friends: Readonly<Record<number, Partner>> }>() },
  /** Parts from a partner for the boss events. */
  req12701: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** Asks who wants to be a partner for the boss events; `invite` 1: the player refuses all. */
  req12702: { answer: is<{ invite: Num; list: Readonly<Record<number, Invitation>> }>() },
  /** Looks up a player as a partner for the boss events. */
  req12703: {
    request: (uid = digits) => ({ uid }),
    answer: is<{ name: string; uid: string; level: Num; killTime: Num; friends: Num }>(),
  },
  /** Invites a player to be a partner for the boss events. */
  req12704: { request: (uid = digits) => ({ uid }), answer: is<object>() },
  /** Accepts an invitation of a partner for the boss events. */
  req12705: { request: (uid = digits) => ({ uid }), answer: is<{ uid: string }>() },
  /** Declines an invitation of a partner for the boss events. */
  req12706: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** Refuses all further invitations for the boss events (`invite` 1), or allows them again (0). */
  req12707: { request: (invite = int) => ({ invite }), answer: is<{ invite: Num }>() },
  /** Declines all invitations for the boss events that wait. */
  req12708: { answer: is<object>() },
  /** News of partners for the boss events: `res` 1 concerns their list, 2 is an invitation. */
  12709: { answer: is<{ res: Num }>() },
  /** Asks for the partners for the dice board: how many gifts they gave, and who they are. */
  req12950: { answer: is<{ getNum: Num; getLimit: Num; friends: Readonly<Record<number, Partner>> }>() },
  /** Parts from a partner for the dice board. */
  req12951: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** Asks who wants to be a partner for the dice board; `invite` 1: the player refuses all. */
  req12952: { answer: is<{ invite: Num; list: Readonly<Record<number, Invitation>> }>() },
  /** Looks up a player as a partner for the dice board. */
  req12953: {
    request: (uid = digits) => ({ uid }),
    answer: is<{ name: string; uid: string; level: Num; killTime: Num; friends: Num }>(),
  },
  /** Invites a player to be a partner for the dice board. */
  req12954: { request: (uid = digits) => ({ uid }), answer: is<object>() },
  /** Accepts an invitation of a partner for the dice board. */
  req12955: { request: (uid = digits) => ({ uid }), answer: is<{ uid: string }>() },
  /** Declines an invitation of a partner for the dice board. */
  req12956: { request: (uid = digits) => ({ uid }), answer: is<Num>() },
  /** Refuses all further invitations for the dice board (`invite` 1), or allows them again (0). */
  req12957: { request: (invite = int) => ({ invite }), answer: is<{ invite: Num }>() },
  /** Declines all invitations for the dice board that wait. */
  req12958: { answer: is<object>() },
  /** News of partners for the dice board: `res` 1 concerns their list, 2 is an invitation. */
  12959: { answer: is<{ res: Num }>() },
  /** Asks how often the player may still help others with dice, and for the throws that others gave. */
  req_12853: { answer: is<DiceHelp>() },
  /** Gives a friend of the autumn festival a throw of dice. */
  req_12854: { request: (uid = digits) => ({ uid }), answer: is<object>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof partnerMessages> {}
}
