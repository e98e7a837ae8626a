import { GameValues } from './GameValues';

/** The switches of this build, and the player's settings as the settings panel last put them, as members of `GConst`. */
export class GameSettings extends GameValues {
  // Switches of the build.
  /** Logs of the bag, the mail and fights; the launch page sets it. */
  static DEBUG = false;
  /** Logs of scene, battle, fog and queues. */
  static DEBUG_KPT = false;
  /** Looks for objects that are registered twice. */
  static DEBUG_POOL = false;
  /** Debug labels in the battle HUD. */
  static DEBUG_TALK = false;
  /** A release: no tips for developers. */
  static DEBUG_VER_RELEASE = true;
  /** Shows the chat button; set by a command typed into the chat. */
  static DEBUGGING_SWITCH = false;
  /** The start shows no progress of its own. */
  static IS_PUBLISH = false;

  // The player's settings. The server keeps them, and `playerSettings` takes them over.
  /** Draws the characters that follow the player in one simple style. */
  static HIDE_ENTOURAGE = false;
  /** The same for pets. */
  static HIDE_SUMMON_BEAST = false;
  /** Hides other players and what they lead. Nothing sets it. */
  static HIDE_OTHER_PLAYER = false;
  /** Only the settings panel knows these: plots, and the numbers of single figures. */
  static HIDE_PLOT = false;
  static HIDE_FLYNUM_LEADER = false;
  static HIDE_FLYNUM_TRAIN = false;
  static HIDE_FLYNUM_PET = false;
  static HIDE_FLYNUM_RECURE = false;
  /** Ignores drops. Nothing sets it. */
  static HIDE_DROP = false;
  /** Shows no numbers over who is hit. */
  static HIDE_FLYNUM_BEHIT = false;
  /** The screen doesn't shake in fights. */
  static CLOSE_FIGHT_SHAKE = false;
  /** The joystick comes up where the finger lands. */
  static ROCKER_FOLLOW = false;
  /** 60 frames a second instead of 30. */
  static SETUP_FRAME = false;
  /** Sound is on. */
  static SET_VOICE = true;
  /** Volumes of music, effects and voices, 0 to 1. */
  static SET_VOLUME = 1;
  static SET_YINXIAO = 1;
  static SET_YUYIN = 1;
  /** Silences the characters that the table of settings bans. Nothing sets it. */
  static BAN_JS_VOICE = false;
  /** 1: the warehouse shows pages. */
  static CANGKU_PAGE = 0;
  /** Other actors are drawn in one simple style. */
  static IS_CHANGE_MONSTER = false;
  /** Draws come without their video. */
  static SKIP_CARD_VIDEO = false;
  /** 0 shows every copy of a pile of drops, 1 one object. */
  static DROP_MODE = 1;
}
