/*
 * Lists the bag's pieces of one type and asks the server to put the chosen one on a pet. setData
 * has to come before a choice, as it stores the pet's uid and fills the list; a tap then marks a
 * piece, and the replace button sends uid and piece id and closes the window. The cells, the tap
 * and the request share the choice in _vo.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PetPopUp } from '../window/PetPopUp';
import { bagItemsOfType, PACKAGE } from '../window/petViews';

const VIEW = view(PACKAGE, '3_thtc');
const CELL = view(PACKAGE, 'pieceCell');
const BETTER = 1;

type Piece = ReturnType<typeof bagItemsOfType>[number];

/** Puts a piece from the bag on a pet. */
export class PetEquipReplace extends PetPopUp<ShownBy<typeof VIEW>> {
  private _uid = 0;
  private _vo: Piece | null = null;
  private readonly pieces = new BoundList(this._viewComp.m_n32, CELL, this, { draw: this.drawPiece, tap: this.select });

  constructor() {
    super(VIEW);
    this.closeBy(this._viewComp.m_n21);
  }

  setData(type: number, uid: number): void {
    const pet = GameService.pet.getItemByUid(uid);
    this._uid = uid;
    this._viewComp.m_portrait.url = this.picture(pet ? `icon_${pet.entry}` : 'chongwu');
    this.pieces.show(bagItemsOfType(type));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n25, this.replace);
    // Forgets the choice when the listeners stop, so the next opening starts with none.
    this.eL.atStop(() => (this._vo = null));
  }

  private drawPiece(piece: Piece, cell: ShownBy<typeof CELL>): void {
    const row = LocalConfig.getItemLInfo(piece.entry);
    ItemCells.SetCommonItem(cell.m_item, row);
    // The name has more room below the cell.
    cell.m_item.m_n2.visible = false;
    cell.m_name.text = row?.name ?? '';
    // Compares objects, not ids, so the mark holds while the list keeps the same piece objects.
    cell.m_n24.visible = piece === this._vo;
    cell.m_arrow_up.visible = use('IsUpper').isUpperThanWear(piece) === BETTER;
  }

  private select(piece: Piece): void {
    // A second tap on the chosen piece clears the choice. The show call after it lets the cells
    // draw their marks anew.
    this._vo = piece === this._vo ? null : piece;
    this.pieces.show();
  }

  private replace(): void {
    const id = Number(this._vo?.id);
    // Without a choice the id is NaN, and !(NaN > 0) is true where NaN <= 0 would be false, so the
    // tip appears.
    if (!(id > 0)) {
      SystemAlert.showTip(gettext('请选择要替换的装备'));
      return;
    }
    GameService.pet.req1923(this._uid, id);
    this.close();
  }
}
