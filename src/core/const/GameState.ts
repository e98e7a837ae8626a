import type { Filter } from 'pixi.js';
import { GameSettings } from './GameSettings';

/** Flags that one feature sets and another reads when it acts; nobody is notified of a change. Members of `GConst`. */
export class GameState extends GameSettings {
  // Taken over from the start of the client.
  /** The size of the stage on this screen. */
  static STAGE_REAL_WIDTH = 1280;
  static STAGE_REAL_HEIGHT = 720;
  /** The size that screens are designed for. */
  static STAGE_WIDTH = 1280;
  static STAGE_HEIGHT = 720;
  /** The client talks to the servers over secure connections only. */
  static IsHttps = false;
  /** The game has been entered once. */
  static isFirstInit = false;
  /** The player's role id, which is also the id of the player's own actor. */
  static myId = 0;
  /** The role has just been created. */
  static IS_CREATE = false;

  // The client itself.
  /** The page is hidden: fights go on without effects and numbers. */
  static isBackgroundMode = false;
  /** False would do the same, and let actors jump to their places. Nothing sets it. */
  static isActivate = true;
  /** A loading screen covers the way into a map: no fights, no sounds of the scene. */
  static IS_LOADING = false;
  /** True would silence the scene. Nothing sets it. */
  static loadSceneIng = false;
  /** Keys of the open module windows, in the order in which they opened. */
  static hasOpenWin: string[] = [];
  /** The offline notice was shown. */
  static BATTLE_TIMEOUT = false;
  /** Filters and tint of a fresh picture, kept when the first scene sprite is made. */
  static FILTER_DEF: Filter[] | null = null;
  static TINT_DEF = 0xffffff;

  // Map pictures.
  /** How long one without users stays, and the time between two looks. */
  static TIME_MAP_IMG_CLEAR = 30_000;
  static TIME_MAP_IMG_CLEAR_CIC = 3000;
  /** Both were raised, as happens once on strong devices. */
  static TIME_MAP_IMG_CLEAR_UP = false;

  // City and windows.
  /** 1 while the dungeon HUD exists, 0 in the city. */
  static BIG_CITY = 0;
  /** Where the city leads on after the next return: one of the `MAINCITY_JUMP_` codes. */
  static BACK_TO_MAINCITY = 0;
  /** The record may look after the stamina; off while a panel counts it down. */
  static IS_CHECK_POWER = true;
  /** Newly rolled attributes wait to be kept or dropped. */
  static HAS_CASTATT = false;
  /** The window to go back to from a shop or pet window: 0 none, 1 the gacha, 2 the tower, 3 and 4 festivals. */
  static LAST_WINDOW = 0;
  /** The items that the player has chosen in the daily packs, by pack. */
  static MRTH_OBJ: Record<string, unknown> = {};
  /** The city has opened the lasting activities by itself: its next pop-up follows when they close. */
  static AUTO_OPEN_SIGN = false;
  /** The bulletins of each kind were shown since the client started. */
  static FIRST_OPEN_BULLETIN1 = false;
  static FIRST_OPEN_BULLETIN2 = false;
  static FIRST_OPEN_BULLETIN3 = false;
  /** The exchange was opened from the fog island, or from the ruined domain, and leads back there. */
  static EXCHANGE_WIN_RETURN = false;
  static EXCHANGE_WIN_RETURN_RDomain = false;
  /** The list of pets: the pet that was tapped last, the tab, the sort order, and the element that is listed. */
  static PET_LIST_ITEM_INDEX = 0;
  static PetSystem2WindowIndex = 0;
  static PET_SORT_INDEX = 0;
  static PET_FILTER_INDEX = 0;
  /** 1 would offer gems of all colours for every hole. Nothing sets it. */
  static AUTO_GEMTYPE_SELECT = 0;
  /** Gems are being made in a batch: the list redraws when it ends. */
  static IS_BATCH_GEM = false;
  /** The gacha takes taps while the guide points at its buttons; false for a moment after it opens. */
  static OPEN_CLICK_CHOUKA = false;
  /** The gacha pool that shows, to which shops and pets lead back. */
  static CHOUKA_TAB_INDEX = 0;

  // Fighting and moving.
  /** A fight goes on: the party fights by itself. */
  static isAutoFight = false;
  /** The battle isn't paused: false while a pause holds the map that the server has granted (message 1423). */
  static CC_1423_FLAG = true;
  /** The player dashes. */
  static isCharge = false;
  /** The party is on its way through a portal. */
  static isPortal = false;
  /** The player was revived, and the party hasn't cheered yet. */
  static IS_FUHUO = false;
  /** A fight with a chest monster has begun. */
  static Fight_ISBX = false;
  /** The server forced the player to a place: doors there don't open by themselves until the next step. */
  static FORCE_15041505 = false;
  /** The player walks to an NPC on the server's path. */
  static FIND_NPC = false;
  /** The skill that was used last summons: the HUD leaves out the name of the map. */
  static isZaoHuan_skill = false;
  /** True would keep the player from acting on a chosen target. Nothing sets it. */
  static isActioning = false;
  /** The joystick is out of use: during settlements and scenes of the story. */
  static DISABLE_JOYSTICK = false;
  /** Hidden for debugging: skills, monsters, and the player's steps from the server. */
  static IS_HIDEN_SKILL = false;
  static IS_HIDEN_MONSTER = false;
  static IS_HIDEN_MOVE = false;

  // Dungeons.
  /** The loading screen of the coming map was opened already. */
  static isSeltFace = false;
  /** The last choice: chapter, stage and multiplier; -1 for none. */
  static dxcTempData = { zhangjie: -1, guanqia: -1, beishu: -1 };
  /** Fog of war: 0 normal, 1 all covered, 2 all shown. */
  static FOGTILE_STATE = 0;
  /** The layer of the endless mode is over, by victory or by time: its mist clears. */
  static BLACK_FOG_CLEAR = false;
  /** The layer of the endless mode was won. */
  static ENDLESS_CLEAR = false;
  /** The highest floor reached in the endless nightmare. */
  static ENDLESS_NIGHTMARE = 0;
  /** The routine room that the player entered last, and the answer given there: the HUD plays their effects. */
  static DXC_EVENT_CHANGGUI_TYPE2 = 0;
  static DXC_EVENT_INDEX = 0;
  /** All cards of an altar count as chosen. Nothing sets it. */
  static XINYANGTUTENG_BUFF = false;

  // Plots and guides.
  /** A plot plays. */
  static IS_JUQING = false;
  /** A plot fills the screen. */
  static IS_JUQINGCG = false;
  /** A plot of the campaign holds the player, or lets the player walk though the battle is paused. */
  static ZHANYI_FLAG = false;
  static ZHANYI_FLAG_DONE = false;
  /** An explanation of a feature shows. */
  static IS_YINDAO = false;
  /** The main guide is at one of its steps. */
  static IS_XINSHOU_2 = false;
  /** The pop-ups of the city wait for the main guide: they go on when no step is due. */
  static XINSHOU_FIRST_REQ = false;

  // Artifact suits.
  /** The steps of the suit that the player has. Nothing sets it. */
  static MOQI_SUIT = 0;
  /** 1 would let artifacts be compared. Nothing sets it. */
  static MOQI_OPEN = 0;
}
