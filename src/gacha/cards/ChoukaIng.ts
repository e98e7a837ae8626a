/*
 * Shows a draw result as face-down cards and lets the player turn them, with a separate reveal
 * screen for the better ones. startChou stores the list and the callback, registers the listeners,
 * deals and starts the video; the end of the video deals the same list afresh. Taps then go to
 * tapCard for one card or to tapBackground for an automatic run, and both rely on isTaken to know
 * which cards are left. When none is left, a tap on the background reaches leave, which closes
 * through removeChou and hands control back by the callback.
 */
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import { stage, type TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { ChouKaType, type PetCard, type ResultKind, type RoleCard, TEN } from '../pools';
import { ChoukaPetShow } from '../reveals/ChoukaPetShow';
import { ChoukaRoleShow } from '../reveals/ChoukaRoleShow';
import { Card } from './Card';
import { type CardEntry, cardFace } from './cardRules';
import { isVideoEnd, playDrawVideo } from './drawVideo';

const VIEW = view('chouka', 'shilianchou');
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/**
 * Slots 0 to 9 take the cards of a larger draw by position; a lone card goes to slot 10, which has
 * a deal animation of its own.
 */
const SINGLE_SLOT = 10;
const SKIP_VIDEO_SETTING = 11;
/** The wait for a second tap, and the pause between two cards of an automatic run. */
const [RUN_START_MS, RUN_STEP_MS] = [300, 500];

/** Deals a result as face-down cards, which the player turns one by one, in an automatic run, or all at once. */
export class ChoukaIng extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly slots = SLOTS.map((slot) => this._viewComp[`m_a${slot}`]);
  private _goodslist: readonly CardEntry[] = [];
  private _poolType: ResultKind = ChouKaType.Role;
  /** Null while no result is shown. */
  private _callback: (() => void) | null = null;
  private cards: Card[] = [];
  /** False once all were turned at once, or an automatic run has passed the last card. */
  private isshow = false;
  private isAuto = false;
  /** True while the cards are dealt. */
  private click_disabled = false;
  /**
   * Background taps since the deal: the first starts the automatic run, the second turns all that
   * is left.
   */
  private _clicks = 0;
  private roleReveal: ChoukaRoleShow | undefined;
  private petReveal: ChoukaPetShow | undefined;

  constructor() {
    super(VIEW);
    this.sortingOrder = App.FUI_LAYER_ALERT;
    this.viewComp().m_n0.url = this.loadUIPng('chouka', 'bg3');
    // Translations have a text of their own here, because the first taps turn the cards.
    this._viewComp.m_hint.text = gettext('[点击任意区域关闭]', undefined, undefined, 'cards');
    for (const target of [this._viewComp, ...this.slots]) target.leadsOn = true;
  }

  /** The callback runs once, when the screen closes. A result that is still on show is closed first. */
  startChou(list: readonly CardEntry[], poolType: ResultKind, callback: Callback, thisObj: object): void {
    // Must come before the fields are overwritten, because leave runs the callback of the earlier
    // result.
    if (this._callback) this.leave();
    // The cut keeps a longer list from running into the slot for single draws, and gives this
    // screen an array of its own.
    this._goodslist = list.slice(0, TEN);
    this._poolType = poolType;
    this._callback = () => callback.call(thisObj);
    this.initEvent();
    this.deal();
    // Needs the cards that deal has just built, since the video is chosen by their grades.
    playDrawVideo(this.cards.map(({ face }) => face.grade));
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.CHOUKA_CARD_BGM, sounds.SOUND_TYPE_BG);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.tapBackground);
    this.eL.addClick(this._viewComp.m_n2, this.toggleVideo);
    for (const slot of this.slots) this.eL.addClick(slot, this.tapCard);
    this.eL.addEvent(stage, 'callJSEvent', this.hostCalled);
    this.eL.atStop(this.clearTable);
  }

  override destroy(): void {
    if (this.disposed) return;
    this.removeChou();
    super.destroy();
  }

  private deal(): void {
    const { m_n17: frame, m_n2: skip, m_t1: dealTen, m_t2: dealOne } = this._viewComp;
    const isSingle = this._goodslist.length === 1;
    this.clearTable();
    // The face is worked out once for each deal; later steps read the grade and stopsRun from the
    // card.
    this.cards = this._goodslist.map((entry, index) => {
      const slot = isSingle ? SINGLE_SLOT : index;
      return new Card(this.slots[slot]!, slot, entry, cardFace(entry, this._poolType));
    });
    this.isshow = true;
    this.isAuto = false;
    this._clicks = 0;
    frame.visible = this.cards.length > 1;
    skip.selected = GConst.SKIP_CARD_VIDEO;
    // Taps are blocked until dealt runs. An empty list plays no animation that could lift the
    // block, so it sets none, and the first background tap closes the screen because every() holds
    // for no cards.
    this.click_disabled = this.cards.length > 0;
    if (this.click_disabled) (isSingle ? dealOne : dealTen).play({ onEnd: this.dealt, owner: this });
  }

  private dealt(): void {
    this.click_disabled = false;
    for (const card of this.cards) card.light();
  }

  /**
   * Runs before each deal and when the listeners stop. The pending step of an automatic run is
   * cancelled here, or it would turn a card of the next deal.
   */
  private clearTable(): void {
    for (const dealing of [this._viewComp.m_t1, this._viewComp.m_t2]) dealing.stop(false, false);
    this.eL.cancel(this.fankaEffAuto);
    this.roleReveal?.destroy();
    this.petReveal?.destroy();
    this.roleReveal = this.petReveal = undefined;
    for (const card of this.cards) card.release();
    // Clears all eleven slots, so a single draw after ten leaves no earlier card in view.
    for (const slot of this.slots) slot.alpha = 0;
    this.cards = [];
  }

  private hostCalled(event?: { data?: unknown }): void {
    // Dealing again also resets the tap count and face-down state, so taps made during the video
    // do not count.
    if (isVideoEnd(event?.data)) this.deal();
  }

  private toggleVideo(touch: TouchInfo): void {
    // Without this the tap would also count as a background tap and start the automatic run.
    touch.stopPropagation();
    GameService.myDetail.reqSet(SKIP_VIDEO_SETTING, GConst.SKIP_CARD_VIDEO ? 0 : 1);
  }

  private tapCard(touch: TouchInfo): void {
    if (this.click_disabled) return;
    touch.stopPropagation();
    const card = this.cards.find(({ view }) => view === touch.currentTarget);
    // Once the background was tapped, single cards no longer react until all have been turned at
    // once.
    if (!card || card.fan || this.isAuto) return;
    if (!this.isshow) {
      this.leave();
      return;
    }
    // Marked before the reveal opens, so neither a second tap nor an automatic run takes the same
    // card again.
    card.fan = card.isTaken = true;
    // A tap by hand reveals by grade, while an automatic run goes by stopsRun: an item of grade 2
    // that is no character is revealed here but passed over quickly there.
    if (card.face.grade > 1) this.reveal(card, () => card.fankaEff());
    else card.fankaEff();
  }

  private tapBackground(): void {
    if (this.click_disabled) return;
    this.isAuto = true;
    this._clicks++;
    // Checked before the tap count, so a tap after the last card closes the screen however the
    // cards were turned.
    if (this.cards.every(({ isTaken }) => isTaken)) this.leave();
    else if (this._clicks > 1) this.fankaEffAll();
    else this.eL.after(RUN_START_MS, this.fankaEffAuto);
  }

  /** Turns the first face-down card and goes on: after a pause, or as soon as its reveal closes. */
  private fankaEffAuto(): void {
    const card = this.cards.find(({ isTaken }) => !isTaken);
    if (!card) {
      this.isshow = false;
      return;
    }
    card.fan = card.isTaken = true;
    if (card.face.stopsRun) {
      this.reveal(card, () => {
        card.fankaEff();
        this.fankaEffAuto();
      });
    } else {
      card.fankaEff();
      // With no reveal in between, the cards turn 300, 800 and 1300 ms after the first tap, and so
      // on.
      this.eL.after(RUN_STEP_MS, this.fankaEffAuto);
    }
  }

  private fankaEffAll(): void {
    // Without the cancel, a waiting step would still fire after all cards have been turned.
    this.eL.cancel(this.fankaEffAuto);
    this.isAuto = this.isshow = false;
    for (const card of this.cards.filter(({ isTaken }) => !isTaken)) {
      card.isTaken = true;
      card.fankaEff();
    }
  }

  /**
   * The slot is passed on as the index, so a single card arrives with index 10. One reveal screen
   * of each kind serves all cards of a deal, until clearTable destroys it.
   */
  private reveal({ entry, slot: index }: Card, closed: () => void): void {
    if (this._poolType === ChouKaType.Pet) {
      this.petReveal ??= new ChoukaPetShow();
      this.petReveal.initEvent();
      this.petReveal.setData({ ...(entry as PetCard), index }, closed, this);
      this.petReveal.show();
    } else {
      this.roleReveal ??= new ChoukaRoleShow();
      this.roleReveal.initEvent();
      this.roleReveal.setData({ ...(entry as RoleCard), index }, closed, this);
      this.roleReveal.show();
    }
  }

  private leave(): void {
    this.removeChou();
    use('GameSoundManager').I.backToBeforeBgMusic();
  }

  private removeChou(): void {
    const callback = this._callback;
    // Emptied before the callback is called, so a second close, or destroy after leave, cannot run
    // it twice. The callback comes last, when this screen is already hidden.
    this._callback = null;
    this.hide();
    this.stopEvent();
    callback?.();
  }
}
