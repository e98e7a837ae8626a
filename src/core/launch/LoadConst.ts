/** What is known before the game module runs; `GConst` takes it over when that starts. */
export class LoadConst {
  static DEBUG = false;
  /** The real size of the stage. */
  static STAGE_REAL_WIDTH = 1280;
  static STAGE_REAL_HEIGHT = 720;
  /** The design size. */
  static STAGE_WIDTH = 1280;
  static STAGE_HEIGHT = 720;
  /** The client talks to the game servers over secure connections only. */
  static IsHttps = false;
  static IsDebugHttps = false;
  static IOS_BANSHU = false;
  /** The login screen is gone. */
  static isInGame = false;
  /** The game has been entered once. */
  static isFirstInit = false;
  /** The player's role id; 0 before a role has entered. */
  static myId = 0;
  /** The role has just been created. */
  static IS_CREATE = false;
  /** A role has entered the game on this connection. */
  static IS_CONNECTING = false;
  static CLICK_START_GAME = false;
}
