import type { Filter } from 'pixi.js';
import { GameSettings } from './GameSettings';

/** Flags that one feature sets and another reads when it acts; nobody is notified of a change. Members of `GConst`. */
export class GameState extends GameSettings {
  // Taken over from the start of the client.
  static STAGE_REAL_WIDTH = 1280;
  static STAGE_REAL_HEIGHT = 720;
  static STAGE_WIDTH = 1280;
  static STAGE_HEIGHT = 720;
  static IsHttps = false;
  static isFirstInit = false;
  /** The player's role id, which is also the id of the player's own actor. */
  static myId = 0;
  static IS_CREATE = false;

  // The client itself.
  static isBackgroundMode = false;
  static isActivate = true;
  static IS_LOADING = false;
  static loadSceneIng = false;
  /** Keys of the open module windows, in the order in which they opened. */
  static hasOpenWin: string[] = [];
  /** The offline notice was shown. */
  static BATTLE_TIMEOUT = false;
  // Filters and tint of a fresh picture, kept when the first scene sprite is made.
  static FILTER_DEF: Filter[] | null = null;
  static TINT_DEF = 0xffffff;

  // Map pictures: how long one without users stays, and the time between two looks. Raised once on strong devices.
  static TIME_MAP_IMG_CLEAR = 10_000;
  static TIME_MAP_IMG_CLEAR_CIC = 3000;
  static TIME_MAP_IMG_CLEAR_UP = false;

  // City and windows.
  /** 1 while the dungeon HUD exists. */
  static BIG_CITY = 0;
  /** Where the city leads on after the next return: one of the `MAINCITY_JUMP_` codes. */
  static BACK_TO_MAINCITY = 0;
  /** The record may look after the stamina; off while a panel counts it down. */
  static IS_CHECK_POWER = true;
  /** Newly rolled attributes wait to be kept or dropped. */
  static HAS_CASTATT = false;
  static SHOW_ACTIVITYWIN = false;
  /** The window to go back to from a shop or pet window. */
  static LAST_WINDOW = 0;
  static MRTH_OBJ: Record<string, unknown> = {};
  static AUTO_OPEN_SIGN = false;
  static FIRST_OPEN_BULLETIN1 = false;
  static FIRST_OPEN_BULLETIN2 = false;
  static FIRST_OPEN_BULLETIN3 = false;
  static EXCHANGE_WIN_RETURN = false;
  static EXCHANGE_WIN_RETURN_RDomain = false;
  static PET_LIST_ITEM_INDEX = 0;
  static PetSystem2WindowIndex = 0;
  static PET_SORT_INDEX = 0;
  static PET_FILTER_INDEX = 0;
  static AUTO_ZBTYPE_SELECT = 0;
  static AUTO_GEMTYPE_SELECT = 0;
  static IS_BATCH_GEM = false;
  static CHOUKAING = false;
  static OPEN_CLICK_CHOUKA = false;
  static SHOW_SP_EXCHANGE_WIN = false;
  static CHOUKA_TAB_INDEX = 0;
  static ZHANLING_JIANGLI = false;

  // Fighting and moving.
  static isAutoFight = false;
  /** When the fight last began or ended, by the engine clock. */
  static outFightTime = 0;
  /** False while a granted pause holds the map. */
  static CC_1423_FLAG = true;
  /** The player dashes. */
  static isCharge = false;
  static isPortal = false;
  static IS_FUHUO = false;
  static IS_RIDING = false;
  /** A fight with a chest monster has begun. */
  static Fight_ISBX = false;
  /** The server forced the player to a place. */
  static FORCE_15041505 = false;
  static FIND_NPC = false;
  static isZaoHuan_skill = false;
  static preSkillID = 0;
  static prePickID = 0;
  static mSelectTargetID = 0;
  static isActioning = false;
  static JOY_STRICK_MOVEING = false;
  static DISABLE_JOYSTICK = false;
  static AUTO_TOUCH = false;
  static IS_OPEN_BACKCITY = false;
  // Hidden for debugging.
  static IS_HIDEN_SKILL = false;
  static IS_HIDEN_MONSTER = false;
  static IS_HIDEN_MOVE = false;
  /** While automatic fighting is on: tells the path finder that a cell is closed. */
  static FUNCTION_CHECKPORT: ((x: number, y: number) => boolean) | null = null;

  // Dungeons.
  /** The loading screen of the coming map was opened already. */
  static isSeltFace = false;
  /** The last choice: chapter, stage and multiplier; -1 for none. */
  static dxcTempData = { zhangjie: -1, guanqia: -1, beishu: -1 };
  /** Fog of war: 0 normal, 1 all covered, 2 all shown. */
  static FOGTILE_STATE = 0;
  static BLACK_FOG_CLEAR = false;
  static ENDLESS_CLEAR = false;
  /** The highest floor reached in the endless nightmare. */
  static ENDLESS_NIGHTMARE = 0;
  static DXC_EVENT_CHANGGUI_TYPE2 = 0;
  static DXC_EVENT_INDEX = 0;
  static XINYANGTUTENG_BUFF = false;

  // Plots and guides.
  static IS_JUQING = false;
  static IS_JUQINGCG = false;
  static ZHANYI_FLAG = false;
  static ZHANYI_FLAG_DONE = false;
  static IS_YINDAO = false;
  static IS_XINSHOU_2 = false;
  static XINSHOU_FIRST_REQ = false;
  static IS_WELCOME = false;

  // Suits, and rewards that wait in the tracks of the cumulative recharges.
  static DENGJI_SUIT = 0;
  static MOQI_SUIT = 0;
  static MOQI_OPEN = 0;
  static HEFU_LIANCHONG_FALG1 = false;
  static HEFU_LIANCHONG_FALG2 = false;
  static HEFU_LIANCHONG_FALG3 = false;
  static DW_LIANCHONG_FALG1 = false;
  static DW_LIANCHONG_FALG2 = false;
  static DW_LIANCHONG_FALG3 = false;
}
