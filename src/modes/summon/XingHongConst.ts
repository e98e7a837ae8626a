/*
 * Supplies one event's wording on top of what SummonConst provides. The display names are getters,
 * so gettext() runs at each read instead of once while the class loads.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { SummonConst } from './SummonConst';

/** Codes and names of the event of the crimson abyss. */
export class XingHongConst extends SummonConst {
  static readonly NAME_PACKAGE_XHMT = 'xinghongmingtan';

  static get MONSTER_NAME(): string {
    return gettext('冥滩刀魂');
  }

  static get VERSION_NAME(): string {
    return gettext('绯色幽渊');
  }

  static get VERSION_PRE_NAME(): string {
    return gettext('幽渊');
  }

  static get TICKET_NAME_1(): string {
    return gettext('凶兆玉佩');
  }

  static get TICKET_NAME_2(): string {
    return gettext('噩兆玉佩');
  }

  static get POINT_NAME_1(): string {
    return gettext('幽渊之枝');
  }

  static get POINT_NAME_2(): string {
    return gettext('幽渊之叶');
  }

  /**
   * Same text as VERSION_PRE_NAME but a separate entry, so changing one leaves the other as it is.
   */
  static get RANKPRE_NAME(): string {
    return gettext('幽渊');
  }

  static get SKIN_NAME(): string {
    return gettext('偶像歌手');
  }

  static get ZHANLING_NAME(): string {
    return gettext('幽渊战令');
  }

  static get SHOP_NAME(): string {
    return gettext('冥月宝藏');
  }
}
