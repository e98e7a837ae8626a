/*
 * Runs one use of a consumable from the list to the result, with everything specific taken from
 * the terms. Starting registers the answer handler, fills the list and opens the window;
 * confirming checks, asks and sends the request; the answer refreshes the list and may open a
 * result window. The state gates these steps, so a closed or destroyed operation sends nothing.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { ask } from '@/ui/dialogs/ask';
import { itemRow } from '@/ui/widgets';
import type { Piece } from '../picker/target';
import { toast } from '../smithy/feedback';
import { EquipResultUI } from './EquipResultUI';
import { EquipSelectUI } from './EquipSelectUI';

export interface OperationTerms {
  /**
   * The literal numbers let the compiler check the method name that request() builds from them.
   */
  command: 12280 | 12281 | 12282;
  /** The consumable. */
  item: number;
  title: string;
  tip: string;
  confirmText: string;
  empty: string;
  question(name: string): string;
  pieces(): Piece[];
  /** Why a listed piece can't be taken. */
  refusal?(piece: Piece): string | undefined;
  /** The headline of the result window; without it there is none. */
  result?(piece: Piece): string;
}

const ITEMS_PER_USE = 1;

/** Uses a consumable on a piece of equipment: lists, asks, sends, and shows what came of it. */
export class PieceOperation {
  /**
   * Moves between closed and open until it is destroyed, which is final: start() then does
   * nothing.
   */
  private _state: 'closed' | 'open' | 'destroyed' = 'closed';
  private readonly _selectUi = new EquipSelectUI();
  private _resultUi: EquipResultUI | null = null;

  constructor(private readonly terms: OperationTerms) {
    const { item, title, tip, confirmText, empty } = terms;
    // Only the fixed values are set here. The count and the list come from updateData() at each
    // start and answer.
    this._selectUi.getData().set({
      ...{ item, title, tip, confirmText, empty },
      onClose: () => this.clickCloseSelectUI(),
      onConfirm: (index) => this.clickConfirmSelectUI(index),
    });
  }

  start(): void {
    if (this._state !== 'closed') return;
    this._state = 'open';
    GameService.bag.registCommand(this.terms.command, this.onAnswer, this);
    this.updateData();
    this._selectUi.open();
  }

  clickCloseSelectUI(): void {
    if (this._state !== 'open') return;
    this._state = 'closed';
    this._selectUi.close();
    GameService.bag.removeRegistOf(this.terms.command, this.onAnswer, this);
  }

  destroy(): void {
    // Closing has to come first, since it acts only in the open state; with the state already
    // destroyed, the answer handler would stay registered.
    this.clickCloseSelectUI();
    this._state = 'destroyed';
    this._resultUi?.destroy();
    this._selectUi.destroy();
  }

  private get held(): number {
    return GameService.bag.getItemcountByBaseid(this.terms.item);
  }

  private updateData(): void {
    const { held } = this;
    // Holding 0 shows 0/1 in the first colour, and holding 3 shows 3/1 in the second.
    const num = ColorConst.addUBBColor(`${held}/${ITEMS_PER_USE}`, held < ITEMS_PER_USE ? '#f90909' : '#14c302');
    this._selectUi.getData().set({ num, list: this.terms.pieces() });
  }

  private clickConfirmSelectUI(index: number): void {
    // While an answer is due, a further tap neither asks nor complains.
    if (this._state !== 'open' || awaits(this.terms.command)) return;
    const { terms } = this;
    const list = this._selectUi.getData().get('list') ?? [];
    // An index of -1 gives undefined here, which skips the refusal and leads to the message about
    // choosing a piece.
    const piece = list[index];
    const refusal = piece && terms.refusal?.(piece);
    // The order decides which message wins: a shortage comes before a missing choice, and that
    // before a refusal.
    if (this.held < ITEMS_PER_USE) toast(gettext('物品数量不足'));
    else if (!piece) toast(list.length === 0 ? terms.empty : gettext('请先选择装备'));
    else if (refusal) toast(refusal);
    else {
      const question = terms.question(itemRow(piece.entry)?.name ?? '');
      ask({ dialog: 'AlertTip', text: question, onYes: () => this.request(piece.id) });
    }
  }

  private request(uid: number): void {
    // The question may be answered after the window has closed, so the state is checked again.
    // Command 12282 calls req12282.
    if (this._state === 'open') GameService.bag[`req${this.terms.command}`](uid);
  }

  private onAnswer({ good }: { good?: unknown }): void {
    // Refreshes even when the answer carries no piece. The new list also clears the selection, so
    // the next use needs a new choice.
    this.updateData();
    if (!good || !this.terms.result) return;
    // The worn page is only a default: a page in the answer comes later in the spread and replaces
    // it.
    const item = { page: BasicRule.equip_bag_wear, ...good } as Piece;
    // The result window is made at the first result and used again for later ones.
    this._resultUi ??= new EquipResultUI();
    this._resultUi.getData().set({ item, title: this.terms.result(item) });
    this._resultUi.open();
  }
}
