/*
 * Draws one piece of equipment into a list or result cell and opens its details. The selection and
 * result windows share it, so a piece looks the same in both. Cells may be drawn again for another
 * piece, so each property is set on every call, also when it is empty or false.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { itemRow, TipMode } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import type { NewUIWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import type { Piece } from '../picker/target';

export const PIECE_CELL = view('common', 'forgePiece');
export type PieceCell = ShownBy<typeof PIECE_CELL>;

/** The field of the player record for each kind of level requirement. */
const LEVELS: Readonly<Record<number, 'level' | 'zslevel'>> = { 1: 'level', 2: 'zslevel' };
const WORN_MARKS = ['', 'img_cd.png', 'img_cd1.png'] as const;

/** A piece that the player can't wear yet is grey, but can be chosen. */
export function fillPieceCell(
  cell: PieceCell,
  piece: Piece,
  isChosen: boolean,
  window: Pick<NewUIWin, 'loadUI'>,
): void {
  const row = itemRow(piece.entry);
  // Kind 0, also used when the row is missing, has no entry, so such a piece is never grey.
  const level = LEVELS[row?.getNeedlevelType() ?? 0];
  // A piece without an index counts as 0. An empty or unknown mark passes through below as the
  // url, which clears an earlier mark.
  const mark = WORN_MARKS[BasicRule.wear_Icon(piece.index ?? 0)];
  OtherUtil.SetCommonItemGrid(
    cell.m_item,
    row,
    '',
    piece.quality,
    true,
    piece.l,
    piece.att2,
    OtherUtil.getBaoshiArr(piece),
    piece.att1,
  );
  // Reaching the requirement is enough: if 60 is needed, 59 is grey and 60 is not.
  cell.m_item.grayed = Boolean(level && row && row.getNeedlevelValue() > Number(GameService.myDetail.myDetail[level]));
  cell.m_title.text = row?.getUbbName(piece.quality) ?? '';
  cell.m_worn.url = mark && window.loadUI('common', mark);
  cell.m_img_xz.url = window.loadUI('common', 'img_xz.png');
  cell.m_img_xz.visible = isChosen;
}

export const viewPiece = (piece: Piece): void => explain(piece, { mode: TipMode.VIEW, page: BasicRule.equip_bag_wear });
