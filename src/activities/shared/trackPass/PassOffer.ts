/*
 * Offers one track of a pass in a popup, with its price, what it gives at once and what it gives
 * over all levels. `sell` stores the pass and the track before it opens the window, because
 * `initEvent` subscribes to that pass and asks for its state. Each answer under the pass's command
 * redraws the window through `refresh`, so a finished purchase shows up the same way.
 */
import { toInt } from '@/config/archive/cells';
import { App } from '@/core/App';
import { PayUtil } from '@/core/pay/PayUtil';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIText, ViewClass } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { priceTitle } from '@/ui/pass/TrackOffer';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { RewardCells } from '../RewardCells';
import { giftOf, isOwned, type PassLevelRow, type PassProfile } from './passProfile';

export type OfferView = UIComponent & {
  m_panel: UILoader;
  m_title: UIText;
  m_icon: UILoader;
  m_name: UIText;
  m_lock: UILoader;
  m_atOnce: UIList;
  m_totals: UIList;
  m_btn_buy: UIButton;
  m_btn_close: UIObject;
  m_mask: UIObject;
};

/** Sells a track of a pass, with what it gives at once and over all levels. */
export class PassOffer extends PopUpWin<OfferView> {
  private pass!: PassProfile;
  private track = 0;

  constructor(look: ViewClass<OfferView>) {
    super(look, App.FUI_LAYER_ALERT);
    const { m_atOnce, m_totals, m_btn_close, m_mask } = this._viewComp;
    m_atOnce.setVirtual();
    m_totals.setVirtual();
    this.closeBy(m_btn_close, m_mask);
  }

  /**
   * The pass and the track must be set before `open`, since `initEvent` and `refresh` read both.
   */
  sell(pass: PassProfile, track: number): void {
    const { _viewComp: view } = this;
    this.pass = pass;
    this.track = track;
    view.m_panel.url = pass.pictures.offer;
    view.m_lock.url = pass.pictures.lock;
    view.m_title.text = pass.offerTitle;
    this.open();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, pass } = this;
    eL.addClick(this._viewComp.m_btn_buy, this.buy);
    eL.addServicCommand(pass.command, this.refresh as () => void, pass.service());
    pass.ask();
  }

  private refresh(): void {
    const { pass, track, _viewComp: view } = this;
    const record = pass.record();
    const { name = '', icon = '', payId = 0 } = pass.tracks[track] ?? {};
    if (!record) return;
    // Tracks count from 0 here but from 1 in the record, so track 1 is owned when `payid[2]` is 1.
    const isBought = isOwned(record, track);
    view.m_name.text = name;
    view.m_icon.url = icon;
    view.m_lock.visible = !isBought;
    view.m_btn_buy.title = isBought ? gettext('已购买') : payId ? priceTitle(payId) : gettext('购买');
    view.m_btn_buy.grayed = isBought || !payId;
    const first = (row: PassLevelRow) => giftItems(giftOf(row, track)).slice(0, 1);
    // The levels already reached pay out on purchase: at level 5 these are the first five rows.
    // That counts on `levels` being in order from level 1 without gaps. A track whose gift is
    // empty on some level adds nothing for it.
    RewardCells.of(view.m_atOnce).setArray(pass.levels.slice(0, toInt(record.level)).flatMap(first));
    RewardCells.of(view.m_totals).setArray(pass.levels.flatMap(first));
  }

  /**
   * The checks are repeated here, as graying the button is only a matter of looks: an owned track
   * gives a tip, and one without a pay id does nothing.
   */
  private buy(): void {
    const record = this.pass.record();
    const payId = this.pass.tracks[this.track]?.payId;
    if (!record) return;
    if (isOwned(record, this.track)) projUtils.showTip(gettext('已购买'));
    else if (payId) PayUtil.callPay(payId);
  }
}
