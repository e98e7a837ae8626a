import { digits, either, int, optional, text } from './kinds';
import { type Declared, is, messages } from './messages';

export interface Role {
  roleid: number;
}

export interface RoleList {
  list: Role[];
  /** 0: a fresh login. */
  reconnect: number;
  result?: number;
  msg?: unknown;
}

export const loginMessages = messages({
  /** Logs an account in, on the game connection and on the chat connection; `result` 0 accepts it. */
  1300: {
    request: {
      accout: text,
      loginKey: text,
      version_id: int,
      version_key: optional(text),
      version_id_2: optional(either(int, text)),
      first: optional(int),
      sign: optional(text),
      ios: optional(int),
      channelid: optional(text),
      pf: optional(text),
    },
    answer: is<{ result: number }>(),
  },
  /** Asks for the account's roles on a server; `first` 0 comes back to the game after a lost connection. */
  1301: {
    request: { server: optional(digits), first: int, select_role: optional(either(int, text)) },
    answer: is<RoleList>(),
  },
  /** Enters the game with a role, and then the chat server; `result` 0 accepts it. */
  1304: { request: { uid: int }, answer: is<{ result: number }>() },
  /** Gives a new player a name and a sex; `success` 1 accepts them. */
  1322: { request: { newname: text, sex: int }, answer: is<{ success: number }>() },
  /** Asks whether a name is free; `success` 1 says so. */
  1323: { request: { newname: text }, answer: is<{ success: number }>() },
  /** Ends the connection for good; the reason is one of `GameEvent`. */
  1303: { answer: is<{ reason: number }>() },
  /** Keeps the chat connection alive, every 15 seconds. */
  1310: { request: {} },
});
declare module './messages' {
  interface Messages extends Declared<typeof loginMessages> {}
}
