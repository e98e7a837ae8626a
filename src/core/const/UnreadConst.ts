/** Members of `GConst` that nothing in the client reads. */
export class UnreadConst {
  // Written all the same.
  /** When the fight last began or ended, by the engine clock. */
  static outFightTime = 0;
  /** The skill that the player used last. */
  static preSkillID = 0;
  /** The item that the player picked up last. */
  static prePickID = 0;
  /** The actor that the player has chosen. */
  static mSelectTargetID = 0;
  /** The joystick is held. */
  static JOY_STRICK_MOVEING = false;
  /** The player has a mount. */
  static IS_RIDING = false;
  /** The question whether to leave a run shows. */
  static IS_OPEN_BACKCITY = false;
  /** The furnace of the home is open. */
  static SHOW_ACTIVITYWIN = false;
  /** A build for a review by the store, as the launch page has told. */
  static IOS_BANSHU = false;
  /** Rewards that wait in the three tracks of the recharges: of merged servers, and of the festival. */
  static HEFU_LIANCHONG_FALG1 = false;
  static HEFU_LIANCHONG_FALG2 = false;
  static HEFU_LIANCHONG_FALG3 = false;
  static DW_LIANCHONG_FALG1 = false;
  static DW_LIANCHONG_FALG2 = false;
  static DW_LIANCHONG_FALG3 = false;

  // Neither read nor written.
  static readonly FUNC_SHOW_COPY_LEVEL = 103;
  static readonly FUNC_SHOW_BOSS_LEVEL = 105;
  static readonly FUNC_SHOW_WANFA_LEVEL = 107;
  static readonly FUNC_SHOW_PVP_LEVEL = 110;
  static readonly TIME_MOVE = 200;
  static readonly MOVE_USETIME = 120;
  static readonly BAG_BASE_NUM = 100;
  static readonly VIP_UP_GRID = 10;
  static readonly SAVE_AREA: readonly string[] = [];
  static IS_NEW_UI = true;
  static MONSTER_SIMPLE_STYLE = '';
  static AUTO_ZBTYPE_SELECT = 0;
  static CHOUKAING = false;
  static SHOW_SP_EXCHANGE_WIN = false;
  static ZHANLING_JIANGLI = false;
  static AUTO_TOUCH = false;
  static FUNCTION_CHECKPORT: ((x: number, y: number) => boolean) | null = null;
  static IS_WELCOME = false;
  static DENGJI_SUIT = 0;
}
