import type { Callback } from '@/engine/events';
import type { UIWindow } from '@/engine/ui/UIWindow';

declare module '@/core/registry' {
  interface Registry {
    LoginServerLayer: typeof LoginServerLayer;
  }
}

/** A role that the account has in a slot of the suggested servers. */
export interface JoinSlot {
  server: number | string;
  level: number | string;
  name: string;
}

/** The login controller. */
export declare class LoginServerLayer extends UIWindow {
  /** The live controller. */
  static self_login: LoginServerLayer | null;
  /** The suggested servers by slot, from 1; the slot and the server that the player has chosen there. */
  static must_joinDic: Readonly<Record<string, JoinSlot>>;
  static select_role: number;
  static select_sever: number | string;

  /** Float tip for every message before the game runs. */
  static tip(text: string, animate?: boolean, noMerge?: boolean, final?: boolean): void;
  /** The same for 8 seconds. */
  static tip_keep(text: string): void;
  /** Called back when a role list arrives that is no reconnect. */
  static regLoginFirst(callback: Callback): void;
  /** Applies the choice in `select_role` and `select_sever`. */
  static callback_selServer(name: string): void;

  /** Takes the account over and goes on to the choice of a server. */
  setUidComplete(account: string, key?: string): void;
  recordUid(account: string, key?: string): void;
  /** Opens an agreement: 0 and 1 privacy policy, 2 user agreement, 3 account deletion. */
  openQGYinSi(kind?: number): void;
}
