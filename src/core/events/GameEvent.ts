/** The arguments of the events below. */
export interface StartEvents {
  SHOW_LOADING: [];
  SHOW_GAME: [];
  SOCKET_CLOSE: [reason: number];
  SOCKET_CONNECT: [];
  CATCH_UP: [];
  SOCKET_CONNECT_OUTTIME: [];
  LOGIN_REFUSED: [text: string];
  TB_SHARE_CALLBACK: [];
  showLoginTips: [text: string];
}

/**
 * Events of start-up and connection state, raised on `GameEventDispatcher`, and the reason codes of a lost connection.
 */
export const GameEvent = {
  SHOW_LOADING: 'SHOW_LOADING',
  SHOW_GAME: 'SHOW_GAME',
  /** Carries a reason code. */
  SOCKET_CLOSE: 'SOCKET_CLOSE',
  SOCKET_CONNECT: 'SOCKET_CONNECT',
  /** The player is back, and what was lost has been sent again. */
  CATCH_UP: 'CATCH_UP',
  /** All attempts to reconnect have failed. */
  SOCKET_CONNECT_OUTTIME: 'SOCKET_CONNECT_OUTTIME',
  /** The server has refused the login after a reconnect; carries the text for the player. */
  LOGIN_REFUSED: 'LOGIN_REFUSED',
  TB_SHARE_CALLBACK: 'TB_SHARE_CALLBACK',

  TYPE_0_RELINK: 0,
  TYPE_1_LOGIN_OTHER: 1,
  TYPE_2_SERVER_CLOSE: 2,
  TYPE_PLAYER_MISS: 100,
  TYPE_PLAYER_MISS_ATMOVE: 101,
  TYPE_CLOSE_HEARTBEAT: 1001,
} as const;
