/*
 * Offers a fixed row of characters, one of which can be claimed when the counter has reached the
 * ceiling. mShow copies the counter from the server's answer, fills the bar and starts with
 * nothing selected. Taps go through toggle to updateInfo, which alone decides whether the claim
 * button or the progress bar is visible. askToClaim sends the request after a confirmation, and
 * SpecialClaim then reads awaitsClaim to tell a claim from another change of the counter.
 */
import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import type { AnswerOf } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { CHOUKA } from '../CHOUKA';
import { toast } from '../lookups';

const VIEW = view('chouka', 'zxjs_ty');
const [BAR_GLOW, SLOT_GLOW] = [7189, 7191];
const NONE = -1;

/** Lets the player take one five-star character of a fixed offer for a full counter. The gacha window hears the answer. */
export class ChoukaSp extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * The position in this array is the slot number, which also picks the picture and the character
   * id from the configuration row.
   */
  private readonly _roleArr;
  /** Counter units for one claim; 0 without a claim row. */
  private readonly _ceiling: number;
  private readonly _giftArr: number[];
  /** The title and the description while nothing is selected. */
  private readonly _textArr: string[];
  private counter = 0;
  private _selectIndex = NONE;
  private _isShow = false;
  /**
   * Closing leaves this as it is; the next mShow resets it.
   */
  private hasClaimed = false;

  constructor() {
    super(VIEW, App.FUI_LAYER_TIPS);
    const { m_n12, m_n13, m_n14, m_n15, m_n16, m_n17, m_tk_ddk1: header, m_n3: close } = this._viewComp;
    const row = LocalConfig.huodongInfo.getChouKaSp();
    const images = toParts(row?.png, '|');
    this.packageName = 'chouka';
    this._roleArr = [m_n12, m_n13, m_n14, m_n15, m_n16, m_n17];
    // A missing, unreadable or negative ceiling becomes 0, which keeps the claim button hidden.
    this._ceiling = Math.max(0, toNumber(row?.ceiling) || 0);
    this._giftArr = toParts(row?.gift, '|').map(Number);
    this._textArr = toParts(row?.text, '|');
    header.url = this.getUIPng('tk_ddk1');
    this._roleArr.forEach(({ m_n0: select }, slot) => {
      const image = images[slot];
      if (image) select.m_bd.url = this.getUIPng(image);
      select.m_caption.text = this.offerAt(slot)?.name ?? '';
    });
    this.closeBy(close);
  }

  isShow(): boolean {
    return this._isShow;
  }

  /** True once a claim was sent from the current showing. */
  awaitsClaim(): boolean {
    return this.hasClaimed;
  }

  mShow({ num }: AnswerOf<2629>): void {
    // A showing screen ignores new numbers. To refresh it, the caller has to hide it first, as
    // SpecialClaim does.
    if (this._isShow) return;
    this._isShow = true;
    this.hasClaimed = false;
    this.counter = toNumber(num) || 0;
    this.open();
    const { m_n35: claims, m_n30: bar, m_progress: barText, m_t0: entrance } = this._viewComp;
    const ceiling = this._ceiling;
    // With a ceiling of 100 and a counter of 250, two claims are open and the bar stands at
    // 50/100. The test for 0 avoids a remainder of NaN.
    const progress = ceiling ? this.counter % ceiling : 0;
    claims.text = gettext('当前领取次数:{0}', [ceiling ? Math.floor(this.counter / ceiling) : 0]);
    // The bar gets a maximum of at least 1, even though the text beside it then reads 0/0.
    bar.max = ceiling || 1;
    bar.value = progress;
    bar.m_title.visible = false;
    barText.text = `${gettext('进度')} ${progress}/${ceiling}`;
    entrance.play();
    this.updateInfo(NONE);
  }

  mHide(): void {
    if (this._isShow) this.close();
  }

  override close(): void {
    this._isShow = false;
    this._viewComp.m_t0.stop(true);
    super.close();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n22, this.askToClaim);
    this._roleArr.forEach(({ m_n0: select, m_n1: details }, slot) => {
      this.eL.addClick(select, () => this.toggle(slot));
      this.eL.addClick(details, () => openModule('juese', { tab1: 0, tab2: this.offerAt(slot)?.id, tab4: 1 }));
    });
  }

  private offerAt(slot: number) {
    return LocalConfig.mRole.getRoleInfoById(this._giftArr[slot] ?? '');
  }

  private toggle(slot: number): void {
    // A slot without a character keeps the current selection and just draws its marks again. A tap
    // on the selected slot clears the selection.
    if (!this.offerAt(slot)) this.updateInfo(this._selectIndex);
    else this.updateInfo(slot === this._selectIndex ? NONE : slot);
  }

  private updateInfo(selected: number): void {
    const { m_n30: bar, m_progress: barText, m_n22: claim, m_n28: title, m_n29: description } = this._viewComp;
    const offer = this.offerAt(selected);
    this._selectIndex = selected;
    // The glow has one name for all slots, so removing it by that name takes it off the previous
    // slot before the new one gets it.
    this.eL.removeEffect(String(SLOT_GLOW));
    this._roleArr.forEach((slot, index) => {
      slot.m_n0.selected = slot.m_n1.visible = index === selected;
      if (index === selected) this.eL.loopEffect(slot, SLOT_GLOW, -20, -25, String(SLOT_GLOW), 1500, 20_000);
    });
    title.text = offer?.name ?? this._textArr[0] ?? '';
    description.text = offer?.txt ?? this._textArr[1] ?? '';
    // Compares the whole counter, not the remainder: 250 of 100 is claimable although the bar
    // shows 50. With nothing selected the bar stays visible, even if a claim is open.
    claim.visible = selected !== NONE && this._ceiling > 0 && this.counter >= this._ceiling;
    bar.visible = barText.visible = !claim.visible;
    if (bar.visible) this.eL.loopEffect(bar, BAR_GLOW, -47, -50, String(BAR_GLOW), 1500, 20_000);
    else this.eL.removeEffect(String(BAR_GLOW));
  }

  private askToClaim(): void {
    // Read once and kept by the closure below, so the request names the same character as the
    // question, whatever is selected by the time of the answer.
    const offer = this.offerAt(this._selectIndex);
    if (!offer) {
      toast(gettext('请选择要领取的角色'));
      return;
    }
    const claim = () => {
      // A stale snapshot would present the duplicate of a character that was claimed a moment ago as new.
      CHOUKA.updateSerRoleInfo();
      CHOUKA.captureOwned();
      // Set before the request goes out, so the answer already finds it.
      this.hasClaimed = true;
      GameService.activity.req2629(Number(offer.roleid));
    };
    const question = gettext('是否领取五星角色[color=#179fdf]{0}[/color]？', [offer.name]);
    ask({ dialog: 'PortalTip', text: question, onYes: claim });
  }
}
