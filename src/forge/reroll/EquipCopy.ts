/*
 * Lists worn and stored pieces for copying and feeds them to the shared consumable flow. The
 * constructor hands over a command, an item, texts and the list function; the base class calls
 * that function again at each refresh, so the list follows the bag.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { itemRow } from '@/ui/widgets';
import type { Piece } from '../picker/target';
import { PieceOperation } from './PieceOperation';

const EQUIPMENT_TAB = 1;

function copyable(): Piece[] {
  // A piece without a row gives NaN here, which equals no tab, so the filter drops it before the
  // sort compares its columns.
  const column = (piece: Piece, name: 'jieshu' | 'type' | 'cangku') => Number(itemRow(piece.entry)?.[name]);
  return [BasicRule.equip_bag_wear, BasicRule.equip_bag_cangku]
    .flatMap((page) => GameService.bag.records(page))
    .filter((piece) => column(piece, 'cangku') === EQUIPMENT_TAB)
    .sort(
      (a, b) =>
        a.page - b.page ||
        b.quality - a.quality ||
        column(b, 'jieshu') - column(a, 'jieshu') ||
        column(a, 'type') - column(b, 'type') ||
        a.entry - b.entry,
    );
}

/** Makes another piece of the same kind, with new rolls. */
export class EquipCopy extends PieceOperation {
  constructor() {
    super({
      command: 12282,
      item: 100205,
      title: gettext('请选择以下装备进行复制'),
      tip: gettext('*复制将获得随机套装属性/属性增益/元素增益的相同装备'),
      confirmText: gettext('复制'),
      empty: gettext('当前暂无可复制装备'),
      question: (name) => gettext('是否复制{0}', name),
      pieces: copyable,
    });
  }
}
