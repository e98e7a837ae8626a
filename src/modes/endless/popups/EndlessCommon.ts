/*
 * Gives the mode's screens a single way to reach the question, the coin tip and the goods view, so
 * each exists at most once here. `ask` and `coins` make their pop-up if needed, play the opening
 * sound and return it for the caller to fill. For a question with a tick box, the answer handler
 * calls `checkSelectTip`, and the screen looks at `canShowSelectTip` before it asks again.
 */
import { playUISound } from '@/ui/widgets/uiSound';
import { AskAgain } from '../../shared/AskAgain';
import { type Answers, ModeQuestion } from '../../shared/ModeQuestion';
import { EndlessEMBTip } from './EndlessEMBTip';
import { EndlessGoodsView } from './EndlessGoodsView';

/** The pop-ups that all screens of the endless mode share; each is made on first use. */
export class EndlessCommon {
  private static made: EndlessCommon | null = null;
  private question: ModeQuestion | null = null;
  private coinTip: EndlessEMBTip | null = null;
  private goodsView: EndlessGoodsView | null = null;
  /**
   * Kept apart from the question, so the choice is remembered for as long as this object lives.
   */
  private readonly askAgain = new AskAgain();

  static get I(): EndlessCommon {
    return (this.made ??= new EndlessCommon());
  }

  showEndlessTip(text: string, ...answers: Answers): void {
    this.ask().showMessage3(text, ...answers);
  }

  showIconEndlessTip(first: string, second: string, icon: string, ...answers: Answers): void {
    this.ask().showIconMessage(first, second, icon, ...answers);
  }

  showEndlessSelectTip(text: string, checkText: string, isTicked = false, ...answers: Answers): void {
    this.ask().showPortalMessage(text, checkText, isTicked, ...answers);
  }

  getSelectState(): boolean {
    return this.question?.getSelectButtonState() ?? false;
  }

  checkSelectTip(): void {
    // Reads the box from the shared question, so it has to run before another question is put.
    this.askAgain.record(this.question);
  }

  canShowSelectTip(): boolean {
    return this.askAgain.isWanted;
  }

  /** Cancels the question. */
  closeTip(): void {
    // Takes the question's cancel path, so the no handler runs, unlike in `clearTip`.
    this.question?.clickCloseHandler();
  }

  /** Closes the question without an answer. */
  clearTip(): void {
    this.question?.close();
  }

  showEMBTipMain(node: number, x: number, y: number): void {
    this.coins(x, y).showMessage_EMB1(node);
  }

  showEMBTipBattle(x: number, y: number): void {
    this.coins(x, y).showMessage_EMB2();
  }

  showEMBTipCifu(x: number, y: number): void {
    this.coins(x, y).showMessage_EMB3();
  }

  showEMBTipEnd(x: number, y: number, kills: string, base: string, interest: string): void {
    this.coins(x, y).showMessage_EMB4(kills, base, interest);
  }

  hideEMBTip(): void {
    this.coinTip?.close();
  }

  destroyEMBTip(): void {
    this.coinTip?.destroy();
    // Without the null, the next tip would be shown on a destroyed object.
    this.coinTip = null;
  }

  showGoodsView(slot: number, onClose?: () => void, owner?: object): void {
    (this.goodsView ??= new EndlessGoodsView()).mStart(slot, onClose, owner);
  }

  hideGoodsView(): void {
    // Destroys the view instead of hiding it, so the next call builds a new one.
    this.goodsView?.destroy();
    this.goodsView = null;
  }

  private ask(): ModeQuestion {
    playUISound('POPUP_WIN_EFFECT');
    return (this.question ??= new ModeQuestion());
  }

  private coins(x: number, y: number): EndlessEMBTip {
    playUISound('POPUP_WIN_EFFECT');
    this.coinTip ??= new EndlessEMBTip();
    this.coinTip.mStart(x, y);
    return this.coinTip;
  }
}
