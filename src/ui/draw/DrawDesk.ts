import type { Command } from '@/core/net/messages';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIButton } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { DrawBoard } from './DrawBoard';

/** The `type` of a request for one draw or for ten. */
export const DrawKind = { once: 1, ten: 2 } as const;
export type DrawKind = (typeof DrawKind)[keyof typeof DrawKind];

/** What differs between draws: what they cost, and who is asked for them. */
export interface DrawRules {
  /** How much of the currency the player has. */
  held(): number;
  cost(kind: DrawKind): number;
  /** The request that draws. */
  request: Command;
  send(kind: DrawKind): void;
}

/** Takes the player's orders at a draw board: one draw at a time, and none that isn't paid for. */
export class DrawDesk {
  /** Results come at once, without the show. */
  isSkip = false;

  constructor(
    private readonly rules: DrawRules,
    private readonly board: Pick<DrawBoard, 'isMoving'>,
    private readonly skipBox: UIButton,
  ) {}

  /** An order waits for its answer, or its show is under way. */
  get isBusy(): boolean {
    return this.board.isMoving || awaits(this.rules.request);
  }

  canPay(kind: DrawKind): boolean {
    return this.rules.held() >= this.rules.cost(kind);
  }

  order(kind: DrawKind, cost = this.rules.cost(kind)): void {
    if (this.isBusy) return;
    if (this.rules.held() < cost) {
      SystemAlert.showTip(gettext('所需道具不足!'));
      return;
    }
    this.rules.send(kind);
  }

  /** The same again, by the number of prizes of the last draw. */
  judgeCount(count: number): void {
    if (count === 1) this.order(DrawKind.once);
    else if (count === 10) this.order(DrawKind.ten);
  }

  changeIsSkip(isSkip: boolean): void {
    this.isSkip = this.skipBox.selected = isSkip;
  }
}
