/*
 * Lets the player pick a pet for one of two slots and announces the choice as an event. `setData`
 * must run for each use: it fixes the slot, clears the choice and fills the list. A tap then marks
 * a card, and confirming stores the uid, sends `PET_ZHIHUAN` and closes the popup.
 */
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { drawPickCard, PICK_CARD, type PickCard } from '../list/petCards';
import type { PetRecord } from '../petMessages';
import { PetPopUp } from '../window/PetPopUp';
import { LIST_PACKAGE, PACKAGE } from '../window/petViews';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    PET_ZHIHUAN: [pick: PetPick];
  }
}

export const PetSelected = view(LIST_PACKAGE, 'tanchaung1');
export const PetSelected2 = view(PACKAGE, 'tanchaung1');

export type PairSlot = 1 | 2;
/** What `PET_ZHIHUAN` carries. */
export interface PetPick {
  index: PairSlot;
  uid: number;
}

/** Chooses the pet for one of two slots. Its view is `PetSelected` for the swap and `PetSelected2` for the fusion. */
export class PetPicker extends PetPopUp<ShownBy<typeof PetSelected>> {
  private _selectIndex: PairSlot = 1;
  private _selectId: number | null = null;
  /**
   * The uid last confirmed for each slot, kept between uses of the same picker so that one pet
   * can't be offered for both.
   */
  private readonly _selectPet: Partial<Record<PairSlot, number>> = {};
  /**
   * This initialiser runs after `super()` has returned, which is why it can already read
   * `_viewComp`.
   */
  private readonly cards = new BoundList<PetRecord, PickCard>(this._viewComp.m_n3, PICK_CARD, this, {
    draw: (pet, card) => drawPickCard(card, pet, this.picture, pet.uid === this._selectId),
    tap: this.select,
  });

  constructor(source: typeof PetSelected) {
    super(source, App.FUI_LAYER_SORT_5);
    const { m_n1: board, m_n0: close, m_n5: cancel } = this._viewComp;
    board.url = this.picture('tanchuang1');
    this.closeBy(close, cancel);
  }

  setData({ index }: { index: PairSlot }): void {
    // Both slots count: with 41 in slot 1 and 57 in slot 2, neither is listed, whichever slot is
    // being filled. Locked pets are left out below, and a container that is still null gives an
    // empty list.
    const placed = Object.values(this._selectPet);
    this._selectIndex = index;
    this._selectId = null;
    this.cards.show(
      (GameService.pet.getContainer() ?? []).filter(({ uid, lock }) => lock === 0 && !placed.includes(uid)),
    );
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n4, this.confirm);
  }

  private select({ uid }: PetRecord): void {
    this._selectId = uid;
    // Called without items to repaint the cards, since the highlight depends on `_selectId`.
    this.cards.show();
  }

  private confirm(): void {
    const { _selectIndex: index, _selectId: uid } = this;
    if (uid === null) {
      SystemAlert.showTip(gettext('未选择'));
      return;
    }
    // Stored before the event goes out, so a listener that calls `setData` at once already finds
    // this pet excluded.
    this._selectPet[index] = uid;
    GEvent.event.notifyEvent(GEvent.PET_ZHIHUAN, { index, uid } satisfies PetPick);
    this.close();
  }
}
