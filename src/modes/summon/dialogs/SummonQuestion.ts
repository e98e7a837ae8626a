/*
 * Puts a question with two outcomes and passes the answer to the caller's callbacks. A subclass's
 * `showMessage` goes through `ask`, which fills in the texts and keeps the callbacks; a click then
 * runs the matching one. Afterwards `finish` has the event's `com()` remove the window, with a
 * different call for each kind of question.
 */
import type { Callback } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { looksOf, type SummonLooks } from '../looks';
import type { SummonProfile } from '../profiles';

type Answer = Callback | null;

/** Asks before a boss or its affixes change. It answers first, and is gone afterwards. */
abstract class SummonQuestion extends GameWindowE<ShownBy<SummonLooks['question']>> {
  /**
   * Null while no question waits for its answer.
   */
  private answers: { cancel: Answer; confirm: Answer; args: readonly unknown[] | null; owner: object | null } | null =
    null;

  constructor(protected readonly profile: SummonProfile) {
    super(looksOf(profile).question);
    this.packageName = profile.pack;
    this.viewComp().m_sign.url = this.getUIPng('img_pbjq');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n9, m_n8, m_n1, m_n7 } = this._viewComp;
    // Three of the buttons count as a refusal; only `m_n7` confirms.
    for (const button of [m_n9, m_n8, m_n1]) this.answerBy(button, 'cancel');
    this.answerBy(m_n7, 'confirm');
  }

  protected ask(
    title: string,
    text: string,
    note: string,
    ...[cancel, confirm, args, owner]: [Answer, Answer, (readonly unknown[] | null)?, (object | null)?]
  ): void {
    const { m_n17, m_n13, m_n6 } = this._viewComp;
    m_n17.text = title;
    m_n13.text = text;
    m_n6.text = note;
    // A new question replaces the callbacks of one still open, without calling them. Left-out
    // arguments and owner become null.
    this.answers = { cancel, confirm, args: args ?? null, owner: owner ?? null };
  }

  protected abstract finish(): void;

  private answerBy(button: UIObject, answer: 'cancel' | 'confirm'): void {
    this.eL.addClick(button, (touch: TouchInfo) => {
      const { answers } = this;
      // Keeps the click from travelling on to the parents of the button.
      touch.stopPropagation();
      // Cleared before the callback runs, so a second click can't answer twice.
      this.answers = null;
      // A callback may be null, and the click then just ends the question. The arguments are
      // spread into a new array, with none if null was kept, and the owner becomes `this`.
      answers?.[answer]?.apply(answers.owner, [...(answers.args ?? [])]);
      this.finish();
    });
  }
}

/** Whether another boss shall take the place of the one that is there. */
export class RecallQuestion extends SummonQuestion {
  /**
   * Takes just the two callbacks, so they run without arguments or owner. The empty note clears
   * that field.
   */
  showMessage(_icon: string, title: string, text: string, ...answers: [Answer, Answer]): void {
    this.ask(title, text, '', ...answers);
  }

  protected finish(): void {
    this.profile.com().del_callagain();
  }
}

/** Whether the boss's affixes shall be drawn anew. */
export class AffixQuestion extends SummonQuestion {
  showMessage(_icon: string, title: string, text: string, note: string, ...answers: [Answer, Answer]): void {
    this.ask(title, text, note, ...answers);
  }

  protected finish(): void {
    this.profile.com().del_buffFlash();
  }
}
