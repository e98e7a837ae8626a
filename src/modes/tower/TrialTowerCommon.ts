/*
 * Asks the player the tower's confirming questions and explains its elements. The questions share
 * a single ModeQuestion, fetched through takeTip, so its tick box can be read through
 * getTrialTowerSelect or recorded by askUnlessOff. Element texts come from consecutive rows of
 * mExplain and appear either in a window or as a rate-limited toast.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { playPopup } from '@/ui/loader/HeldWindows';
import { AskAgain } from '../shared/AskAgain';
import { type Answers, ModeQuestion } from '../shared/ModeQuestion';
import { TrialTowerExplainTc } from './popups/TrialTowerExplainTc';

const FIRST_ELEMENT_ROW = 208;
const ELEMENTS = 8;
const TOAST_GAP = 1000;

/**
 * Elements 1 to 8 map to rows 208 to 215, so element 3 reads row 210. Other values, such as 0, 9
 * or NaN, fall back to row 208.
 */
function elementText(element: number): string | undefined {
  const isKnown = Number.isInteger(element) && element >= 1 && element <= ELEMENTS;
  return LocalConfig.mExplain[FIRST_ELEMENT_ROW + (isKnown ? element - 1 : 0)]?.Explain;
}

/** The tower's questions and explanations. */
export class TrialTowerCommon {
  private static made: TrialTowerCommon | null = null;

  static get I(): TrialTowerCommon {
    return (this.made ??= new TrialTowerCommon());
  }

  /** The "do not ask again" switches: entering a door, the two resets, and going to the month card. */
  readonly _selectDone = new AskAgain();
  readonly _useYaoshi = new AskAgain();
  readonly _useZhufu = new AskAgain();
  readonly _actZhufu = new AskAgain();
  private trialTowerTip: ModeQuestion | null = null;
  /**
   * Minus infinity lets the first toast pass the gap check whatever the clock reads.
   */
  private lastTime = -Infinity;

  showTrialTowerTip(text: string, ...answers: Answers): void {
    this.takeTip().showMessage3(text, ...answers);
  }

  showIconTrialTowerTip(first: string, second: string, icon: string, ...answers: Answers): void {
    this.takeTip().showIconMessage(first, second, icon, ...answers);
  }

  showTrialTowerPortalTip(text: string, checkText: string, isTicked = false, ...answers: Answers): void {
    this.takeTip().showPortalMessage(text, checkText, isTicked, ...answers);
  }

  getTrialTowerSelect(): boolean {
    return this.trialTowerTip?.getSelectButtonState() ?? false;
  }

  closeTrialTowerTip(): void {
    if (this.trialTowerTip?.isShowing) this.trialTowerTip.clickCloseHandler();
  }

  /** Asks before acting, unless the player has switched that question off. */
  askUnlessOff(question: AskAgain, text: string, act: () => void): void {
    // A question that is switched off acts at once, within the same call and without a window.
    if (!question.isWanted) {
      act();
      return;
    }
    const checkText = gettext('勾选后，本次登录不再提示！');
    this.showTrialTowerPortalTip(text, checkText, false, gettext('确定'), gettext('取消'), () => {
      // The tick is recorded before act runs, because act may put another question into the same
      // window.
      question.record(this.trialTowerTip);
      act();
    });
  }

  showShuxingWin(element: number | string): void {
    const text = elementText(Number(element));
    if (text !== undefined) TrialTowerExplainTc.Ins.showDialog(text);
  }

  showShuxingTip(element: number | string): void {
    const text = elementText(Number(element));
    // A gap of exactly 1000 is still too short. Dropped calls leave lastTime alone, so repeated
    // taps can't keep pushing the next toast back.
    if (text === undefined || clock.now - this.lastTime <= TOAST_GAP) return;
    this.lastTime = clock.now;
    projUtils.showTip(text);
  }

  private takeTip(): ModeQuestion {
    // A disposed window is replaced; otherwise the same one is reused.
    if (!this.trialTowerTip || this.trialTowerTip.disposed) this.trialTowerTip = new ModeQuestion();
    playPopup();
    return this.trialTowerTip;
  }
}
