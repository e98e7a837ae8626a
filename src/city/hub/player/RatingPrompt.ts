/*
 * Runs two dialogs in turn around one shared rating record, which calls back to open the first. A
 * score below 4 leads to the second dialog, whose text is sent along with the score. A higher
 * score sets the getItem mark, opens a store page for the platform or channel, and is sent after a
 * delay; get1400 closes both dialogs and also sends a score that is still marked.
 */
import { App } from '@/core/App';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';

const GOOD_RATING = 4;
/** Time that the player is given in the store before the reward is claimed. */
const CLAIM_DELAY = 5000;

const rating = () => use('EvaluateData').I;

/**
 * Sends nothing unless getItem is set, so get1400 may call it whether or not a rating was given.
 */
function sendWaitingRating(): void {
  if (rating().getItem) GameService.wenJuan.req12722(rating().xingNum);
}

/**
 * The first match wins: VER_HaiWai comes before the release type, and that before the channel.
 * Under VER_HaiWai a platform other than ios or android opens nothing, while an unlisted channel
 * gets a tip that names it.
 */
function openStorePage(): void {
  const { iosUrl, tapUrl, bibiUrl, hwljios, hwljaz } = rating().plhd01;
  const channel = PlatFromConst.CURRENT_PLATFORM;
  if (WebParamInfo.VER_HaiWai) {
    const pages: Record<string, string> = { ios: hwljios, android: hwljaz };
    const page = pages[use('ConfigUtil').platform];
    if (page) OtherUtil.openBrowserByNotice(null, page);
  } else if (WebParamInfo.getInfo().releaseType === 'ios') OtherUtil.openBrowserByNotice(null, iosUrl);
  else if (channel === 'index_korvanil' || channel === 'code_korvanil_test')
    OtherUtil.openBrowserByNotice(tapUrl, null);
  else if (channel === 'code_korvanil_bilibili') OtherUtil.openBrowserByNotice(bibiUrl, null);
  else SystemAlert.showTip(gettext('无法跳转 : ') + channel);
}

/** Asks for a rating: a good one leads to the store, a poor one to the feedback form. */
export class RatingPrompt {
  private evaluateUI1: InstanceType<Registry['EvaluateUI1']> | null = null;
  private evaluateUI2: InstanceType<Registry['EvaluateUI2']> | null = null;

  constructor() {
    rating().setCallBack(this.showEvaluateUI1, this);
  }

  get1400(): void {
    this.hideEvaluateUI1();
    this.hideEvaluateUI2();
    sendWaitingRating();
  }

  showEvaluateUI1(): void {
    this.evaluateUI1 ??= new (use('EvaluateUI1'))();
    this.evaluateUI1.sortingOrder = App.FUI_LAYER_TIPS;
    this.evaluateUI1.mStart(this.hideEvaluateUI1, this.hideEvaluateUI1, this.jumpFun, this);
  }

  jumpFun(): void {
    this.hideEvaluateUI1();
    // A score of 3 asks for feedback, and 4 goes to the store.
    if (rating().xingNum < GOOD_RATING) {
      this.showEvaluateUI2();
      return;
    }
    // Must be set before the timer fires, since sendWaitingRating checks it. The timer doesn't
    // depend on whether a store page could be opened.
    rating().getItem = true;
    clock.once(CLAIM_DELAY, sendWaitingRating);
    openStorePage();
  }

  private showEvaluateUI2(): void {
    this.evaluateUI2 ??= new (use('EvaluateUI2'))();
    this.evaluateUI2.sortingOrder = App.FUI_LAYER_TIPS;
    this.evaluateUI2.mStart(this.hideEvaluateUI2, this.sendFeedback, this);
  }

  private sendFeedback(text: string, phone: string): void {
    // The dialog can go first: the score lives in the rating record, and the text came in as an
    // argument.
    this.hideEvaluateUI2();
    GameService.wenJuan.req12722(rating().xingNum, text, phone);
  }

  /**
   * Does nothing when no dialog is open. Clearing the field makes the next show build a new dialog
   * instead of starting a destroyed one.
   */
  private hideEvaluateUI1(): void {
    this.evaluateUI1?.mHide();
    this.evaluateUI1?.destroy();
    this.evaluateUI1 = null;
  }

  private hideEvaluateUI2(): void {
    this.evaluateUI2?.mHide();
    this.evaluateUI2?.destroy();
    this.evaluateUI2 = null;
  }
}
