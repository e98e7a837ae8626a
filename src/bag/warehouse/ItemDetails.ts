/*
 * Shows the selected record in the panel that fits it and binds its buttons to the item actions.
 * The list calls showMessage with each selection and again after rebuilds; offerFor then names the
 * panel, its mode and the buttons. Showing a record first hides all panels, so at most one is
 * visible.
 */
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows';
import type { BagItem } from '../BagItem';
import { Page } from '../service/pages';
import { BuildItemTip } from '../tips/panels/BuildItemTip';
import { CangKuItemTip } from '../tips/panels/CangKuItemTip';
import { CangkuItemNewTip } from '../tips/panels/CangkuItemNewTip';
import type { DetailPanel } from '../tips/panels/DetailPanel';
import type { ItemActions } from './ItemActions';
import { type Offer, offerFor } from './offers';
import type { PageView } from './views';

/** The three detail panels beside the list, of which one shows the selected record with its actions. */
export class ItemDetails extends ScreenPart {
  /**
   * The keys are also the endings of the view's `m_panel_` names, which showMessage puts together;
   * a new panel needs both.
   */
  private readonly panels: Record<Offer['panel'], DetailPanel>;
  /**
   * Compared as an object, not by uid, so a newer version of the same record is drawn again.
   */
  private shown: BagItem | undefined;

  constructor(
    private readonly view: PageView,
    private readonly actions: ItemActions,
  ) {
    super();
    this.panels = {
      equipment: new CangkuItemNewTip(view.m_panel_equipment),
      item: Object.assign(new CangKuItemTip(view.m_panel_item), { keepsHeight: true }),
      building: new BuildItemTip(view.m_panel_building),
    };
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(...Object.values(this.panels));
  }

  /**
   * Without a record, or without an offer for it, all panels stay hidden and the view's
   * `m_unselected` appears instead.
   */
  showMessage(record: BagItem | undefined): void {
    const offer = record && offerFor(record, GameService.bag.getContainer(Page.WORN));
    // Changes of other items must not reset the count that the player has picked.
    if (record === this.shown && offer?.panel === 'item') return;
    this.shown = record;
    for (const panel of Object.values(this.panels)) panel.hide();
    this.view.m_unselected.visible = !offer;
    if (!offer) return;
    // An offer with a single button leaves `second` undefined, and the panel then gets neither
    // label nor callback for it.
    const [first, second] = offer.buttons.map(([label, action]) => ({
      label,
      // The count is the second argument of the panel's callback: 5 is passed on as 5, and
      // anything but a number becomes 1.
      run: ([, count]: readonly unknown[]) => this.actions[action](record, typeof count === 'number' ? count : 1),
    }));
    // The panels are told only worn or bag, so furniture counts as bag.
    const page = record.page === Page.WORN ? Page.WORN : Page.BAG;
    const panel = this.panels[offer.panel];
    panel.showMessage(offer.mode, record, page, first?.label, second?.label, first?.run, second?.run, [record, record]);
    panel.show();
    this.view[`m_panel_${offer.panel}`].subject = record.id;
  }

  destroy(): void {
    for (const panel of Object.values(this.panels)) panel.destroy();
  }
}
