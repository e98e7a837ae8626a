/*
 * Offers three buttons for the qualities 1 to 3. `setData` sorts the unlocked pets into one uid
 * list per button and shows the counts; a click sends that button's list in a single request and
 * closes the popup. The lists are a snapshot: a pet locked afterwards stays in them until
 * `setData` runs again.
 */
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPopUp } from '../window/PetPopUp';
import { LIST_PACKAGE } from '../window/petViews';

const VIEW = view(LIST_PACKAGE, 'tanchuang2');

/** Decomposes all unlocked pets of one quality. */
export class BatchDecomposition extends PetPopUp<ShownBy<typeof VIEW>> {
  /** By quality, from 1 on. */
  private readonly buttons = [this._viewComp.m_n4, this._viewComp.m_n5, this._viewComp.m_n6];
  private uids: number[][] = [];

  constructor() {
    super(VIEW);
    this._viewComp.m_tanchuang2.url = this.picture('tanchuang2');
    this.closeBy(this._viewComp.m_n0);
  }

  setData(pets: readonly PetRecord[]): void {
    this.uids = this.buttons.map((button, i) => {
      // Index 0 collects quality 1 and index 2 quality 3; a pet of quality 4 would land in no
      // list.
      const uids = pets.filter(({ lock, quality }) => lock === 0 && quality === i + 1).map(({ uid }) => uid);
      button.m_count.text = `×${uids.length}`;
      return uids;
    });
  }

  override initEvent(): void {
    super.initEvent();
    for (const [i, button] of this.buttons.entries()) this.eL.addClick(button, () => this.decompose(this.uids[i]));
  }

  private decompose(uids: readonly number[] = []): void {
    if (uids.length === 0) {
      SystemAlert.showTip(gettext('无该品质'));
      return;
    }
    GameService.pet.req1920(uids);
    this.close();
  }
}
