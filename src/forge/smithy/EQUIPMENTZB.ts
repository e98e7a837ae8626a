/*
 * Filters the equipment out of a container and reads the rolled attributes of a piece, which are
 * kept as ids joined by semicolons.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { type Piece, typeOf } from '../picker/target';

type Rolled = Partial<Pick<Piece, 'att3'>>;

const HIGH_LEVEL = 4;

/** Questions about pieces of equipment and their rolled attributes. */
export class EQUIPMENTZB {
  static getBagEquip(container?: Readonly<Record<number, Piece>>): Piece[] {
    return Object.values(container ?? {}).filter((piece) => BasicRule.isType_Equip(typeOf(piece)));
  }

  static getEquipAtt3({ att3 }: Rolled): string[] {
    // '1;40' gives ['1', '40']; a missing, zero or empty value gives no ids, so the length is 0.
    return att3 ? String(att3).split(';') : [];
  }

  static getEquipAtt3length(piece: Rolled): number {
    return EQUIPMENTZB.getEquipAtt3(piece).length;
  }

  static isRecastHighLevelAtt(piece: Rolled): boolean {
    // An id without a row becomes NaN, which fails the comparison.
    return EQUIPMENTZB.getEquipAtt3(piece).some((id) => Number(LocalConfig.goods_att3[id]?.level) >= HIGH_LEVEL);
  }
}
