/*
 * Keeps the latest claim state and ties the claim button, the claim screen and the reveal of a
 * claimed character together. Each answer to 2629 passes through get2629, which stores it, redraws
 * the button and, if the counter changed under an open claim screen, either plays the reveal or
 * reopens the screen with the new number. After the reveal of a duplicate comes the list of what
 * it became, and closing that list leads back to the claim screen. The screens are built on first
 * use and destroyed with this part.
 */
import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import type { GainedItem } from '@/ui/dialogs/GetItemList';
import { conversionTerms } from '@/ui/roster/duplicates';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { CHOUKA, Conversion } from '../CHOUKA';
import { GainStyle } from '../draws/DrawResults';
import { CardPoolType, type Pool } from '../pools';
import { RevealKind } from '../reveals/bonusRows';
import { ChoukaRoleShow } from '../reveals/ChoukaRoleShow';
import type { PoolTabs } from '../window/PoolTabs';
import { ChoukaSp } from './ChoukaSp';

const GLOW = 7190;
const RECORD = 0;
const FIVE_STAR_GRADE = 3;

/** The claim button of the standard pool, its red dots, and what follows a claim. */
export class SpecialClaim extends ScreenPart {
  /** 1: the claim screen opens as soon as the state is known. */
  _openSp = 0;
  private spData: AnswerOf<2629> | undefined;
  private ckSp: ChoukaSp | undefined;
  private ChoukaRoleShowView: ChoukaRoleShow | undefined;
  /**
   * Set by destroy, so a list that is closed later does not build a new claim screen.
   */
  private isGone = false;

  constructor(
    private readonly button: UIComponent,
    private readonly tabs: PoolTabs,
    private readonly pool: () => Pool,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.button, this.clickSpButton);
    this.eL.addServicCommand(Cmd.req2629, this.get2629, GameService.activity);
  }

  redraw(): void {
    const isReopening = this._openSp === 1;
    // A pending request to open shows the button on other pools too, but not before the first
    // state has arrived.
    this.button.visible = this.spData !== undefined && (isReopening || this.pool() === CardPoolType.RoleCZ);
    this.tabs.updateCZPoolRedPoint(GameService.activity.mingyunChoukaSpRed);
    if (!isReopening || !this.spData) return;
    // Cleared before opening, so later redraws do not open the screen again.
    this._openSp = 0;
    this.clickSpButton();
  }

  destroy(): void {
    this.isGone = true;
    this.ckSp?.destroy();
    this.ChoukaRoleShowView?.destroy();
  }

  private get2629(state: AnswerOf<2629>): void {
    // The first answer has nothing to be compared with and counts as no change.
    const hasChanged = this.spData !== undefined && toNumber(this.spData.num) !== toNumber(state.num);
    // Read before redraw, which may open the screen itself; that fresh screen must not be taken
    // for one with an old number.
    const wasShowing = this.ckSp?.isShow();
    this.spData = state;
    this.redraw();
    if (hasChanged && wasShowing) this.counterChanged(Number(state.id));

    const isClaimable = GameService.activity.mingyunChoukaSpRed;
    OtherUtil.addredPoint(this.button, isClaimable, 70, 15);
    if (isClaimable) this.eL.loopEffect(this.button, GLOW, -5, 30, String(GLOW));
    else this.eL.removeEffect(String(GLOW));
  }

  /** A draw that is answered late changes the counter too, and repeats the id of the last claim. */
  private counterChanged(card: number): void {
    const isClaim = this.ckSp?.awaitsClaim();
    // Needed on both paths: mShow does nothing while the screen is showing, so the new counter
    // appears after a hide.
    this.ckSp?.mHide();
    if (isClaim) this.showSpAnim(card);
    else this.clickSpButton();
  }

  private clickSpButton(): void {
    if (this.spData && !this.isGone) (this.ckSp ??= new ChoukaSp()).mShow(this.spData);
  }

  private showSpAnim(card: number): void {
    // Conversions left from earlier draws would otherwise end up in the list of gains.
    CHOUKA.clearConversions();
    CHOUKA.chouKaGetAwardByRold(card, RECORD);
    const state = CHOUKA.GetZhuanHuanState(RECORD);
    const stars = toNumber(LocalConfig.mRole.getRoleInfoById(card)?.star);
    // Five stars give level 3 and six give 4. Two or fewer, or a missing character row, fall back
    // to 3.
    const lv = stars > 2 ? stars - 2 : FIVE_STAR_GRADE;
    const info = { goodsid: card, zhuanhuan: convertedInto(card, state), index: 0, lv };
    const oaths = CHOUKA.shiyue.includes(card) ? [{ goodsid: card }] : [];
    // Copied into a new array, because the conversions are cleared before the reveal closes and
    // the list is needed.
    const gains = [...CHOUKA.zhuanhuan2_goods, ...oaths];
    CHOUKA.clearConversions();
    const reveal = (this.ChoukaRoleShowView ??= new ChoukaRoleShow());
    reveal.initEvent();
    reveal.setData(info, () => this.openSpResultView(gains), this, null, RevealKind.CLAIM);
    reveal.show();
  }

  /** Lists what a duplicate became; a new character brings nothing else. */
  private openSpResultView(gains: readonly GainedItem[]): void {
    // Without gains the flow ends here, and the claim screen stays closed.
    if (gains.length === 0) return;
    moduleLoader().openGetItemPanel(GainStyle.CHARACTERS, gains, () => {
      CHOUKA.updateSerRoleInfo();
      this.clickSpButton();
    });
  }
}

/** The item that a claimed duplicate became; 0 for a new character. */
function convertedInto(card: number, state: number): number {
  // The first conversion reads the item from the second part of zhuanhua1. Any further state goes
  // by the goods of the character row and the zhuanhua2 terms of those goods.
  if (state === Conversion.FIRST) return toNumber(toParts(LocalConfig.getItemLInfo(card)?.zhuanhua1)[1]) || 0;
  if (state === Conversion.NONE) return 0;
  const oath = LocalConfig.mRole.getRoleInfoById(card)?.goods ?? 0;
  return conversionTerms(LocalConfig.getItemLInfo(oath)?.zhuanhua2).item;
}
