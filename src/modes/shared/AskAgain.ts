import type { ModeQuestion } from './ModeQuestion';

/** The "do not ask again" switch of one question; it lasts until the client is started anew. */
export class AskAgain {
  private isSwitchedOff = false;

  get isWanted(): boolean {
    return !this.isSwitchedOff;
  }

  /** Takes over the state of the question's check box; call it when the player confirms. */
  record(question: ModeQuestion | null): void {
    this.isSwitchedOff = question?.getSelectButtonState() ?? false;
  }
}
