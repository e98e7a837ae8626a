/*
 * Shows a list of pieces beside a consumable and reports what the player picks. The owner fills
 * the data holder, and bound functions carry each value to its label, icon or list. The window
 * keeps the selected index but decides nothing: closing and confirming go to the owner's
 * callbacks, and the owner closes the window.
 */
import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { BoundList, itemRow } from '@/ui/widgets';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import type { Piece } from '../picker/target';
import { DataHolder } from './DataHolder';
import { fillPieceCell, PIECE_CELL, type PieceCell, viewPiece } from './pieceCell';

const VIEW = view('common', 'zhuangbei_ty1');
/**
 * No list has an element at -1, so the owner's lookup with it finds no piece.
 */
const NONE = -1;

export type EquipSelectData = DataHolder<{
  title: string;
  /** The item id of the consumable. */
  item: number;
  /** How many of it are held, in colour markup. */
  num: string;
  tip: string;
  confirmText: string;
  list: readonly Piece[];
  empty: string;
  onClose(): void;
  /** Gets -1 when no piece is selected. */
  onConfirm(index: number): void;
}>;

/** Lets the player choose the piece on which a consumable is used. */
export class EquipSelectUI extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly holder: EquipSelectData = new DataHolder();
  private selected = NONE;
  /**
   * This initialiser runs right after super(), when the view already exists. Drawing reads the
   * selection at that moment, so a changed selection shows only after the list is drawn again.
   */
  private readonly pieces = new BoundList<Piece, PieceCell>(this._viewComp.m_list, PIECE_CELL, this, {
    draw: (piece, cell, index) => fillPieceCell(cell, piece, index === this.selected, this),
    tap: this.clickList,
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_TIPS);
    const panel = this._viewComp;
    const into = (label: { text: string }) => (text: string) => {
      label.text = text;
    };
    panel.m_zb_ty1.url = this.loadUIPng('common', 'zb_ty1');
    panel.m_list.setVirtual();
    this.holder.bind({
      title: into(panel.m_title),
      num: into(panel.m_num),
      tip: into(panel.m_tip),
      confirmText: into(panel.m_btn_ok),
      empty: into(panel.m_empty),
      // An id without a row blanks both images and the name, so nothing of an earlier item stays.
      item: (entry) => {
        const row = itemRow(entry);
        panel.m_img.url = row ? this.loadSmallIcon(row.displayid) : '';
        panel.m_tool.url = row?.getIconUrl_300() ?? '';
        panel.m_toolName.text = row?.getUbbName() ?? '';
      },
      list: (pieces) => {
        // The old index could point at another piece in the new list. It is reset before the list
        // is shown, because drawing compares each cell with it.
        this.selected = NONE;
        this.pieces.show(pieces);
        panel.m_empty.visible = pieces.length === 0;
      },
    });
  }

  getData(): EquipSelectData {
    return this.holder;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_close, () => this.holder.get('onClose')?.());
    this.eL.addClick(this._viewComp.m_btn_ok, () => this.holder.get('onConfirm')?.(this.selected));
  }

  override destroy(): void {
    this.holder.clear();
    super.destroy();
  }

  private clickList(piece: Piece, _cell: PieceCell, index: number): void {
    // The first tap on a piece selects it and a second one opens its details. With nothing
    // selected, a tap on cell 2 stores 2, and the next tap on cell 2 finds it equal.
    if (index === this.selected) viewPiece(piece);
    this.selected = index;
    // The mark leaves one cell and appears on another, so the list is drawn again.
    this.pieces.show();
  }
}
