import { WebParamInfo } from '@/core/launch/WebParamInfo';

/** Constants of the street. Lengths are pixels of a street that is 720 high. */
export class StreelSet {
  /** Nothing shows; residents walk, and a touch moves the view; pieces are arranged. */
  static readonly STATE_STREEL_closed = 0;
  static readonly STATE_STREEL_walking = 1;
  static readonly STATE_STREEL_building = 2;

  /** Nothing waits to be saved; otherwise what does, as 12482 names it: the residents or the buildings. */
  static readonly TYPE_12480_init = 0;
  static readonly TYPE_12482_JS = 1;
  static readonly TYPE_12482_JZ = 3;

  /** The dormitory as a building, and its item. */
  static readonly ID_MAIN_JZ = -9527;
  static readonly ID_MAIN_JZ_entry = 290001;

  /** Houses, decorations and statues. */
  static readonly HOUSE_TYPE_0 = 101;
  static readonly HOUSE_TYPE_1 = 102;
  static readonly HOUSE_TYPE_2 = 103;

  /** The layers of buildings: front and back. */
  static readonly HOUSE_LAYER_F = 101;
  static readonly HOUSE_LAYER_B = 102;
  /** The front layer is drawn so much lower. */
  static readonly Y_OFFSET_LAYER_F = 10;

  /** How a square is marked: not at all, selected, overlapping. */
  static readonly BLOCK_V_EMPTY = 0;
  static readonly BLOCK_V_GREEN = 1;
  static readonly BLOCK_V_RED = 2;

  /** No touch, or no building. */
  static readonly ID_TOUCH_EMPTY = -1;

  /** The height that all lengths are given for; the screen's own height scales them. */
  static readonly VIEW_PORT_H = 720;
  /** The street from end to end. */
  static readonly W_STREEL = 5489;
  /** The side of a square; buildings cover whole ones. */
  static readonly squW = 50;
  /** What buildings stand on, measured from the top. */
  static readonly earthLine = 335;
  /** As far as a building's right edge can be dragged, in squares. */
  static readonly STREEL_SQU_R = Math.floor(StreelSet.W_STREEL / StreelSet.squW) - 2;

  /** The road of the residents begins below the buildings, and has lanes of this height. */
  static readonly NPC_POS_T = StreelSet.earthLine + 25;
  static readonly road_squH = 37;
  static readonly NUM_ROAD_LINE = 5;
  /** Residents appear on the squares up to this one, except near the ends. */
  static readonly edge_squR = 110;

  /** The side of a tile of the landscape. */
  static readonly squW_BG_tile = 256;
  /** Bands and tiles of the near background. */
  static readonly NUM_BG_N_C = 3;
  static readonly NUM_BG_N_R = 22;
  /** Bands, tiles and length of the far one, which moves more slowly. */
  static readonly NUM_BG_F_C = 1;
  static readonly NUM_BG_F_R = 18;
  static readonly NUM_BG_F_LEN = 4608;

  /** How much of a resident is seen: nothing, all, or the skeleton is being fetched or given back. */
  static readonly NPC_0_hide = 0;
  static readonly NPC_0_showing = 1;
  static readonly NPC_0_toShow = 2;
  static readonly NPC_0_toHide = 3;

  /** What a resident does; the last is being held by the player's finger. */
  static readonly NPC_1_stand = 0;
  static readonly NPC_1_walk = 1;
  static readonly NPC_1_catch = 3;

  /** The duty that every resident has. */
  static readonly NPC_2_001_atStand = 1;

  /** The item whose icon flies as boxes are claimed. */
  static readonly ICON_BX = 211002;

  /** Logs each decision of the residents. */
  static readonly DEBUG_LOG_ACTION: boolean = false;

  // Nothing reads these.
  static readonly TYPE_12482_CW = 2;
  static readonly VIEW_PORT_W = 1280;
  static readonly tile_W = 1280;
  static readonly H_STREEL = 720;
  static readonly BG_POS_X_ZERO = -1000;
  static readonly BUILD_BLOCK_SIZE = 40;
  static readonly POS_Y_BUILD_FLOOR = 40;
  static readonly NUM_BG_N_LEN = 5489;
  static readonly NPC_POS_B = 720;
  static readonly NPC_POS_L = 0;
  static readonly NPC_POS_R = 5489;
  static readonly STATE_NPC_WALK = 101;
  static readonly STATE_NPC_STAND = 102;
  static readonly NPC_WALK_T = 1;
  static readonly NPC_WALK_B = 2;
  static readonly NPC_WALK_L = 3;
  static readonly NPC_WALK_R = 4;
  static readonly NPC_WALK_S = 5;
  static readonly NPC_1_runing = 2;
  static readonly NPC_2_000_willRand = 0;
  static readonly NPC_2_010_toDutyOut = 10;
  static readonly NPC_2_011_toDutyIn = 11;
  static readonly NPC_2_012_wayRL = 12;
  static readonly NPC_2_013_wayLR = 13;
  static readonly NPC_2_014_wayRL_Busy = 14;
  static readonly NPC_2_015_wayLR_Busy = 15;
  static readonly NPC_2_016_atOut = 16;
  static readonly NPC_2_200_toArm = 200;
  static readonly NPC_3_000_guard = 0;
  static readonly NPC_3_001_holiday = 1;
  static readonly NPC_3_002_patrol = 2;
  static readonly NPC_3_003_meeting = 3;
  static readonly NPC_3_100_willNext = 100;
  static readonly NPC_3_110_watch = 110;
  static readonly NPC_3_210_meeting = 210;
  static readonly NPC_3_310_smile = 310;
  static readonly SKILL_GJ_WOOD = 204;
  static readonly SKILL_GJ_STAR = 101;
  static readonly SKILL_GJ_TIME = 102;

  /** Logs what the street does, in builds for developers. */
  static get DEBUG_LOG(): boolean {
    return WebParamInfo.APP_VERTYPE >= 2;
  }
}
