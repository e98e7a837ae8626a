import { TimeStep } from './TimeStep';

/** The tick group of windows, with the names of its shared tasks. */
export class TimeUI extends TimeStep {
  /** The end of the event behind the city's door. */
  static readonly TIME_HD_CIYT_COUNT = 'TIME_HD_CIYT_COUNT';
  /** The end of a mode's pass. */
  static readonly TIME_HD_ZHANGLING_COUNT = 'TIME_HD_ZHANGLING_COUNT';
  /** The end of the rotating pass, and of those with tracks. */
  static readonly TIME_CIRCLE_ZHANGLING_COUNT = 'TIME_CIRCLE_ZHANGLING_COUNT';
  /** The end of the packs that are bought in a row: at their button, and in their window. */
  static readonly TIME_liangoulibao_1 = 'TIME_liangoulibao_1';
  static readonly TIME_liangoulibao_2 = 'TIME_liangoulibao_2';
  /** The people on the street of the home. */
  static readonly TIME_JY_NPC = 'TIME_JY_NPC';
  /** Ends of pages of the activity window: the feast, the daily packs, the days of recharging. */
  static readonly TIME_HD_BGACTIVITY_COUNT = 'TIME_HD_BGACTIVITY_COUNT';
  static readonly TIME_HD_BGACTIVITY_MRTH = 'TIME_HD_BGACTIVITY_MRTH';
  static readonly TIME_HD_BGACTIVITY_MRLC = 'TIME_HD_BGACTIVITY_MRLC';

  // Nothing reads these.
  static readonly TIME_HD_XH_END = 'TIME_HD_XH_END';
  static readonly TIME_HD_JS_COUNT = 'TIME_HD_JS_COUNT';
  static readonly TIME_HD_SHOP_COUNT = 'TIME_HD_SHOP_COUNT';
  static readonly TIME_COVER_WAITING = 'TIME_COVER_WAITING';

  private static group: TimeUI | null = null;

  static I(): TimeUI {
    return (this.group ??= new TimeUI('timeUI'));
  }

  static allClean(): void {
    this.group?.clean();
    this.group = null;
  }
}
