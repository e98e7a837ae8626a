/*
 * Shows the unlocked pets of a given list as cards and, once confirmed, sends their uids in one
 * request and closes. The card list is the only store, so what `decompose` sends is what the last
 * `setData` put on show.
 */
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPopUp } from '../window/PetPopUp';
import { LIST_PACKAGE } from '../window/petViews';
import { drawPickCard, PICK_CARD, type PickCard } from './petCards';

const VIEW = view(LIST_PACKAGE, 'tanchaung1');

/** Decomposes all unlocked pets of a list. */
export class FastDecomposition extends PetPopUp<ShownBy<typeof VIEW>> {
  private readonly cards = new BoundList<PetRecord, PickCard>(this._viewComp.m_n3, PICK_CARD, this, {
    draw: (pet, card) => drawPickCard(card, pet, this.picture),
  });

  constructor() {
    super(VIEW);
    const { m_n1: board, m_n0: close, m_n5: cancel, m_n4: confirm, m_title } = this._viewComp;
    board.url = this.picture('tanchuang1');
    m_title.text = gettext('快速分解');
    confirm.text = gettext('分解');
    // Both buttons leave without sending anything.
    this.closeBy(close, cancel);
  }

  setData(pets: readonly PetRecord[]): void {
    // Locked pets are dropped here and not checked again in `decompose`, so this filter alone
    // keeps them out of the request.
    this.cards.show(pets.filter(({ lock }) => lock === 0));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n4, this.decompose);
  }

  private decompose(): void {
    GameService.pet.req1920(this.cards.items.map(({ uid }) => uid));
    this.close();
  }
}
