/*
 * Gathers the number codes and the player-facing names of one boss event, on top of the codes
 * inherited from SummonConst. The codes are set once, when the class loads, and the request codes
 * are taken over from TreasureRequest. The names are getters, so gettext runs at each read and not
 * while the modules load.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { TreasureRequest } from './codes';
import { SummonConst } from './SummonConst';

/** Codes and names of the event of the gods. */
export class LingJianConst extends SummonConst {
  /** Pages of the help window. */
  static readonly TYPE_EXPLAN_LJZC = 355;
  static readonly TYPE_EXPLAN_LJZL = 356;
  static readonly TYPE_EXPLAN_LJRenwu = 357;
  /** Stands for the treasures that a fight has brought. */
  static readonly ID_ITEM_BAOQI = 210075;
  /**
   * Both constants hold the same string but are independent, so changing one leaves the other as
   * it was.
   */
  static readonly NAME_PACKAGE = 'lingjian';
  static readonly NAME_package_group = 'lingjian';
  /** The event's row of `hd_phb`. */
  static readonly ID_rank = 3;
  static readonly BAOQI_status_nosel = -1;
  /** What a request and its answer 12777 do. */
  static readonly BAOQI_cmd_0_ask = TreasureRequest.ask;
  /**
   * The digits in these names are only text; the values follow TreasureRequest, where ident is
   * appraise, sell is recycle and cancel is takeOff.
   */
  static readonly BAOQI_cmd_1_wear = TreasureRequest.wear;
  static readonly BAOQI_cmd_2_ident = TreasureRequest.appraise;
  static readonly BAOQI_cmd_3_sell = TreasureRequest.recycle;
  static readonly BAOQI_cmd_4_detail = TreasureRequest.look;
  static readonly BAOQI_cmd_5_cancel = TreasureRequest.takeOff;
  /** What treasures are chosen for. */
  static readonly BAOQI_unknow = 0;
  /**
   * The values have gaps (0, 2, 3, 6), so they cannot be counted through or used as list
   * positions.
   */
  static readonly BAOQI_ident_batch = 2;
  static readonly BAOQI_select_wear = 3;
  static readonly BAOQI_recycle_batch = 6;

  static get MONSTER_NAME(): string {
    return gettext('活动首领');
  }

  static get VERSION_NAME(): string {
    return gettext('封神之夜');
  }

  static get VERSION_PRE_NAME(): string {
    return gettext('封神');
  }

  static get TICKET_NAME_1(): string {
    return gettext('封神玉佩');
  }

  static get TICKET_NAME_2(): string {
    return gettext('轮回玉佩');
  }

  static get POINT_NAME_1(): string {
    return gettext('封神之枝');
  }

  static get POINT_NAME_2(): string {
    return gettext('封神之叶');
  }

  static get RANKPRE_NAME(): string {
    return gettext('封神');
  }

  static get SKIN_NAME(): string {
    return gettext('新巳纹裳');
  }

  static get ZHANLING_NAME(): string {
    return gettext('封神战令');
  }

  static get SHOP_NAME(): string {
    return gettext('封神宝藏');
  }

  static get TITLE_ITEM(): string {
    return gettext('柯凡尼鉴定坊');
  }

  static get TITLE_Ident(): string {
    return gettext('宝器鉴定');
  }

  static get TITLE_recycle(): string {
    return gettext('宝器回收');
  }
}
