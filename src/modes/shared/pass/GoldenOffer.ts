/*
 * Fills the general track offer with the looks, prices and state of one mode's pass. Opening it
 * asks for the state, and every state message leads through `refresh` to the buy button. It closes
 * itself when the pass does.
 */
import { GameService } from '@/core/services/GameService';
import { UrlManager } from '@/res/urls/UrlManager';
import { type Offer, TrackOffer } from '@/ui/pass/TrackOffer';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { TipMode } from '@/ui/widgets/equipment/TipItem';
import { explain } from '@/ui/widgets/explain';
import { endWith, looksOf, type ModePass } from './ModePass';

class Rewards extends CommonNewItemList {
  protected override showTip(item: object): void {
    explain(item, { mode: TipMode.ACQUISITION });
  }
}

/** Sells the golden track of a mode's pass. The registry of the mode holds it. */
export class GoldenOffer extends TrackOffer<unknown> {
  constructor(private readonly pass: ModePass) {
    const { goldenOffer, privilege } = looksOf(pass.pack);
    const picture = (file: string) => UrlManager.getMView_Skin(pass.folder, file);
    super({ offer: goldenOffer, privilege, picture, cells: Rewards });
  }

  override initEvent(): void {
    super.initEvent();
    const { messages } = this.pass;
    this.eL.addServicCommand(messages.state, this.refresh, GameService.party);
    endWith(this.pass, this.eL, () => this.close());
    // Asked last, when `refresh` is already listening for the answer.
    messages.ask();
  }

  protected offerOf(): Offer {
    const { pass } = this;
    const tables = pass.tables();
    // Without this row both ids become 0 and the rest of the offer is still built.
    const row = tables.get_hd_zhanling_data(1);
    // Before the first state the track counts as not bought; the answer to `ask` corrects that.
    return {
      isBought: pass.state()?.isGolden ?? false,
      banner: 'zhanlinggoumai.png',
      payId: Number(row?.payid) || 0,
      gift: Number(row?.gift_id) || 0,
      totals: tables.get_award_all_data(),
      privileges: tables.get_tequan_des_txt().join('|'),
    };
  }

  protected override showButton(isBought: boolean): void {
    super.showButton(isBought);
    // Goes beyond what the base class shows: once the track is bought, the button disappears.
    this._viewComp.m_btn_buy.visible = !isBought;
  }

  private refresh(): void {
    this.showButton(this.pass.state()?.isGolden ?? false);
  }
}
