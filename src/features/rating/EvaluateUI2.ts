/*
 * Collects a comment and a phone number and passes both to whichever callback the player's button
 * selects, closing included.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows';
import { OneChoiceWin } from './OneChoiceWin';

const VIEW = view('a_zhucheng', 'tc_pj2');

type Answer = (feedback: string, phone: string) => void;

/** The feedback form that follows a poor rating. */
export class EvaluateUI2 extends OneChoiceWin<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this._viewComp.m_img_fk.url = this.headerUrl('img_fk');
  }

  mStart(close: Answer, submit: Answer, owner: object): void {
    const { m_n3: closeButton, m_n4: submitButton, m_uid: feedback, m_uid2: phone } = this._viewComp;
    // The fields are read at the click, not when the form starts, so the callback gets what was
    // typed last.
    const answer = (callback: Answer) => () => callback.call(owner, feedback.text, phone.text);
    this.offer([closeButton, answer(close)], [submitButton, answer(submit)]);
  }
}
