import { TimeStep } from './TimeStep';

/** The tick group of windows, with the names of its shared tasks. */
export class TimeUI extends TimeStep {
  static readonly TIME_HD_XH_END = 'TIME_HD_XH_END';
  static readonly TIME_HD_JS_COUNT = 'TIME_HD_JS_COUNT';
  static readonly TIME_HD_CIYT_COUNT = 'TIME_HD_CIYT_COUNT';
  static readonly TIME_HD_SHOP_COUNT = 'TIME_HD_SHOP_COUNT';
  static readonly TIME_HD_ZHANGLING_COUNT = 'TIME_HD_ZHANGLING_COUNT';
  static readonly TIME_CIRCLE_ZHANGLING_COUNT = 'TIME_CIRCLE_ZHANGLING_COUNT';
  static readonly TIME_COVER_WAITING = 'TIME_COVER_WAITING';
  static readonly TIME_liangoulibao_1 = 'TIME_liangoulibao_1';
  static readonly TIME_liangoulibao_2 = 'TIME_liangoulibao_2';
  static readonly TIME_JY_NPC = 'TIME_JY_NPC';
  static readonly TIME_HD_BGACTIVITY_COUNT = 'TIME_HD_BGACTIVITY_COUNT';
  static readonly TIME_HD_BGACTIVITY_MRTH = 'TIME_HD_BGACTIVITY_MRTH';
  static readonly TIME_HD_BGACTIVITY_MRLC = 'TIME_HD_BGACTIVITY_MRLC';

  private static group: TimeUI | null = null;

  static I(): TimeUI {
    return (this.group ??= new TimeUI('timeUI'));
  }

  static allClean(): void {
    this.group?.clean();
    this.group = null;
  }
}
