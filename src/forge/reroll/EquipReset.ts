/*
 * Sets up the shared consumable flow for rolling an element again. The list function walks fixed
 * worn slots and keeps the pieces whose type has an element, and the base class shows the new
 * element in a result window because a result text is given.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { Piece } from '../picker/target';
import { PieceOperation } from './PieceOperation';

/** Weapon, armour, and the four demon-king slots. */
const SLOTS = [1, 2, 11, 12, 13, 14];
const HAS_ELEMENT: readonly number[] = [BasicRule.item_equip_weapon, BasicRule.item_equip_clothes];

/**
 * A function, so that the texts are looked up at use and not while the module loads. The order is
 * that of att2: 0 gives 全 and 1 gives 火.
 */
const elementNames = () => [
  ...[gettext('全'), gettext('火'), gettext('水'), gettext('雷'), gettext('风')],
  ...[gettext('岩'), gettext('草'), gettext('光'), gettext('暗')],
];

function wornWithElement(): Piece[] {
  const { bag } = GameService;
  // An empty slot or a missing container turns into an empty array, which flatMap removes.
  return SLOTS.flatMap((slot) => bag.getContainer(BasicRule.equip_bag_wear)?.[bag.getWearKey(slot)] ?? []).filter(
    ({ entry }) => HAS_ELEMENT.includes(Number(LocalConfig.getItemLInfo_type(entry))),
  );
}

/** Rolls the element of a worn weapon or armour again. */
export class EquipReset extends PieceOperation {
  constructor() {
    super({
      command: 12280,
      item: 100203,
      title: gettext('请选择以下装备进行属性洗练'),
      tip: gettext('*洗练将重置装备元素增益'),
      confirmText: gettext('洗练'),
      empty: gettext('当前暂无可洗练装备'),
      question: (name) => gettext('是否洗炼{0}', name),
      pieces: wornWithElement,
      result: ({ att2 }) => gettext('元素增益重置为{0}属性!', elementNames()[Number(att2)] ?? ''),
    });
  }
}
