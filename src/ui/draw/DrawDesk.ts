import { RequestLatch } from '@/core/services/RequestLatch';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIButton } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';
import { expectPrizes, forgetPrizes, listPrizes, type PrizeSource } from './unseenPrizes';

/** The `type` of a request for one draw or for ten. */
export const DrawKind = { once: 1, ten: 2 } as const;
export type DrawKind = (typeof DrawKind)[keyof typeof DrawKind];

/** What differs between draws: what they cost, and who is asked for them. */
export interface DrawRules extends PrizeSource {
  /** How much of the currency the player has. */
  held(): number;
  cost(kind: DrawKind): number;
  /** One draw costs nothing now. */
  isFree?(): boolean;
  send(kind: DrawKind): void;
  /** The player may order again while the results of a repeated draw are shown. */
  isOpenAtRepeats?: boolean;
}

/** Takes the player's orders at a draw board: one draw at a time, and none that isn't paid for. */
export class DrawDesk {
  /** Results come at once, without the show. */
  isSkip = false;
  private isShowing = false;
  /** The results are there, but not listed yet. */
  private isUnseen = false;
  private isRepeat = false;
  private readonly latch = new RequestLatch();

  constructor(
    private readonly rules: DrawRules,
    private readonly skipBox: UIButton,
  ) {}

  /** From the request on until its results are listed; a request without an answer ends after a while. */
  get isBusy(): boolean {
    return this.isShowing || this.latch.isBusy;
  }

  canPay(kind: DrawKind): boolean {
    return this.rules.held() >= this.rules.cost(kind);
  }

  /** Returns whether it was sent. */
  order(kind: DrawKind, isRepeat = false): boolean {
    if (this.isBusy) return false;
    this.isRepeat = isRepeat;
    const isFree = kind === DrawKind.once && this.rules.isFree?.();
    if (!isFree && !this.canPay(kind)) {
      SystemAlert.showTip(gettext('所需道具不足!'));
      return false;
    }
    return this.latch.run(() => this.rules.send(kind));
  }

  /** The same again, by the number of prizes of the last draw. */
  judgeCount(count: number): void {
    if (count === 1) this.order(DrawKind.once, true);
    else if (count === 10) this.order(DrawKind.ten, true);
  }

  changeIsSkip(isSkip: boolean): void {
    this.isSkip = this.skipBox.selected = isSkip;
  }

  /** The answer is there; its show begins. */
  answered(): void {
    this.latch.release();
    this.isUnseen = true;
    this.isShowing = !(this.isRepeat && this.rules.isOpenAtRepeats);
  }

  /** The results are listed. */
  finish(): void {
    this.latch.release();
    this.isShowing = this.isUnseen = false;
  }

  /** The page is shown. */
  enter(): void {
    forgetPrizes(this.rules);
  }

  /** The page is left: what a draw has brought is listed without its show. */
  leave(): void {
    if (this.latch.isBusy) expectPrizes(this.rules);
    else if (this.isUnseen) listPrizes(this.rules);
    this.finish();
  }
}
