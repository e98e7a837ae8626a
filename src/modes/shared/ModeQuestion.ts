/*
 * Puts a question with two buttons before the player and passes the choice to one of two handlers.
 * The three show methods go through `ask`, which ends the previous question, stores the new
 * answers, picks the layout and opens the window; the texts are filled in afterwards. A click
 * reads the stored answers, closes the window and then calls its handler.
 */
import { App } from '@/core/App';
import { res } from '@/engine/res';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('common', 'ty_x');
/** The text's place, by whether the check box stands below it. */
const TEXT_Y = { alone: 294, checked: 262 };

type Handler = ((...args: never[]) => unknown) | null;

/** The buttons of a question. `onConfirm` gets all parameters, `onCancel` the second one only. */
export type Answers = [
  confirm?: string,
  cancel?: string,
  onConfirm?: Handler,
  onCancel?: Handler,
  params?: readonly unknown[] | null,
  owner?: object | null,
];

/** The two-button question of the challenge modes: a text, a text with a check box, or an icon between two texts. */
export class ModeQuestion extends PopUpWin<ShownBy<typeof VIEW>> {
  private answers: Answers = [];
  private iconUrl = '';

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
  }

  showMessage3(text: string, ...answers: Answers): void {
    this.ask('text', answers);
    this._viewComp.m_n2.text = text;
  }

  showIconMessage(first: string, second: string, icon: string, ...answers: Answers): void {
    const { m_n10: firstLine, m_n6: secondLine, m_n7: picture } = this._viewComp;
    this.ask('icon', answers);
    firstLine.text = first;
    secondLine.text = second;
    // Has to come after `ask`, whose `stopEvent` releases the picture named in `iconUrl` and
    // empties the field; set earlier, the new icon would be the one released.
    picture.url = this.iconUrl = icon;
  }

  showPortalMessage(text: string, checkText: string, isTicked = false, ...answers: Answers): void {
    const { m_n2: message, m_n15: checkLabel, m_n14: box } = this._viewComp;
    this.ask('check', answers);
    message.text = text;
    checkLabel.text = checkText;
    box.selected = isTicked;
  }

  /**
   * The other two forms leave the tick as it is, so the result has a meaning just after
   * `showPortalMessage`.
   */
  getSelectButtonState(): boolean {
    return this._viewComp.m_n14.selected;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1: confirmButton, m_n4: cancelButton, m_n11: background } = this._viewComp;
    this.eL.addClick(confirmButton, this.confirm);
    this.eL.addClick(cancelButton, this.clickCloseHandler);
    this.eL.addClick(background, this.clickCloseHandler);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.clearFun();
    if (!this.iconUrl) return;
    this._viewComp.m_n7.url = '';
    res.destroyRes(this.iconUrl);
    this.iconUrl = '';
  }

  clearFun(): void {
    this.answers = [];
  }

  /** Cancels. */
  clickCloseHandler(): void {
    const [, , , onCancel, params] = this.answers;
    // The cancel handler gets the second parameter alone: of [7, 9] it receives 9, of [7] or null
    // nothing.
    this.finish(onCancel, params?.slice(1, 2));
  }

  private confirm(): void {
    const [, , onConfirm, , params] = this.answers;
    this.finish(onConfirm, params);
  }

  /** Closes first, so that the handler can ask the next question. */
  private finish(handler: Handler | undefined, args: readonly unknown[] | null | undefined): void {
    // Read before closing, because `stopEvent` replaces the answers with an empty tuple.
    const [, , , , , owner] = this.answers;
    this.close();
    handler?.apply(owner, [...(args ?? [])] as never[]);
  }

  private ask(form: 'text' | 'icon' | 'check', answers: Answers): void {
    const {
      m_n1: confirmButton,
      m_n4: cancelButton,
      m_n2: message,
      m_n8: iconGroup,
      m_n16: checkGroup,
    } = this._viewComp;
    // Must precede the next line: `stopEvent` empties the answers, and would wipe the new ones if
    // it ran later.
    this.stopEvent();
    this.answers = answers;
    [confirmButton.title, cancelButton.title] = [answers[0] ?? '', answers[1] ?? ''];
    iconGroup.visible = form === 'icon';
    checkGroup.visible = form === 'check';
    message.visible = form !== 'icon';
    // With the check box the text stands 32 higher (262 instead of 294), on top of the component's
    // own `driftY`.
    message.y = message.driftY + (form === 'check' ? TEXT_Y.checked : TEXT_Y.alone);
    this.open();
  }
}
