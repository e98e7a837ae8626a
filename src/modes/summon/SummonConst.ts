import { gettext } from '@/core/text/GetTextUtil';

/** Codes that both boss events share. */
export class SummonConst {
  static readonly DEBUG_LOG = true;
  /** The normal and the gold ticket, which summon a boss. */
  static readonly TYPE_FU_NORMAL = 1;
  static readonly TYPE_FU_JIN = 2;
  /** Whether a boss is there. */
  static readonly STATE_NOT_CALL = 1;
  static readonly STATE_WAS_CALL = 2;
  /** How a fight has ended. */
  static readonly STATE_END_NOKILL = -1;
  static readonly STATE_END_counting = 0;
  static readonly STATE_END_KILLED = 1;
  static readonly STATE_END_KILL_F = 2;
  /** Pictures of gold tickets, normal tickets, the shop's currency and stamina in the package "mainUI". */
  static readonly CURRENCY_RES_NAME_1 = 'img_11.png';
  static readonly CURRENCY_RES_NAME_2 = 'img_12.png';
  static readonly CURRENCY_RES_NAME_3 = 'img_13.png';
  static readonly CURRENCY_RES_NAME_4 = 'img_14.png';
  static readonly ENERGY_RES_NAME = 'img_3.png';

  // Nothing reads these.
  static readonly ID_XLS_XINGHONG = '1';
  static readonly TYPE_NANDU_ZX = 1;
  static readonly TYPE_NANDU_WG = 2;
  static readonly XH_SEL_CALL_LAST = 'XH_SEL_CALL_LAST';
  static readonly ZHANLING_REWARD_NAME_2 = '';

  static get ZHANLING_REWARD_NAME_1(): string {
    return gettext('随机首领契约书');
  }
}
