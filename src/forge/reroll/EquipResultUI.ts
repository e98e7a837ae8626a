/*
 * Shows one piece under a headline in a popup on the alert layer. The owner puts the title and the
 * piece into the data holder, whose bound functions copy them to the panel, and then opens the
 * window. A tap on the piece opens its details.
 */
import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import type { Piece } from '../picker/target';
import { DataHolder } from './DataHolder';
import { fillPieceCell, viewPiece } from './pieceCell';

const VIEW = view('common', 'zhuangbei_ty2');

export type EquipResultData = DataHolder<{ title: string; item: Piece }>;

/** Shows a piece after a reroll. */
export class EquipResultUI extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly holder: EquipResultData = new DataHolder();

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    const panel = this._viewComp;
    panel.m_zb_ty2.url = this.loadUIPng('common', 'zb_ty2');
    this.closeBy(panel.m_btn_close, panel.m_btn_ok);
    this.holder.bind({
      title: (text) => {
        panel.m_title.text = text;
      },
      item: (piece) => fillPieceCell(panel.m_item, piece, false, this),
    });
  }

  getData(): EquipResultData {
    return this.holder;
  }

  override initEvent(): void {
    super.initEvent();
    // The assertion relies on the owner setting the item before it opens the window.
    this.eL.addClick(this._viewComp.m_item, () => viewPiece(this.holder.get('item')!));
  }

  override destroy(): void {
    this.holder.clear();
    super.destroy();
  }
}
