/*
 * Sets up the shared consumable flow for rolling the suit of a worn piece again. Pieces with a
 * suit are listed even if their type can't be rerolled; the refusal then gives the reason when the
 * player confirms one.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { Piece } from '../picker/target';
import { PieceOperation } from './PieceOperation';

function refusal({ entry }: Piece): string | undefined {
  const type = Number(LocalConfig.getItemLInfo_type(entry));
  return BasicRule.noReSetEquip(type) ? gettext('{0}类型装备无法洗练', [GConst.getEquipPart(type)]) : undefined;
}

/**
 * Goes from att1 through an index to the row with the name; without a row the headline gets an
 * empty name.
 */
const suitName = ({ att1 }: Piece): string =>
  LocalConfig.goods_att1[BasicRule.I.getIndexOfTaoZhuang(att1, 0)]?.name ?? '';

/** Rolls the suit of a worn piece again. */
export class SuitReset extends PieceOperation {
  constructor() {
    super({
      command: 12281,
      item: 100204,
      title: gettext('请选择以下装备进行套装洗练'),
      tip: gettext('*洗练将重置装备套装属性'),
      confirmText: gettext('洗练'),
      empty: gettext('当前暂无可洗练装备'),
      question: (name) => gettext('是否洗炼{0}', name),
      pieces: () =>
        GameService.bag.records(BasicRule.equip_bag_wear).filter(({ att1 }) => BasicRule.I.isTaoZhuang(att1, 0)),
      refusal,
      result: (piece) => gettext('套装属性重置为{0}!', suitName(piece)),
    });
  }
}
