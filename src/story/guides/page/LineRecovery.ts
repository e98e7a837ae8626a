import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { ANSWER_TIMEOUT } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { ASK, LINE_UP_MODULE, Line } from '../guideLines';

/** A step that the server keeps refusing must not hold the player for good. */
const MOST_TRIES = 2;

/**
 * Asks where a guide line stands when a request got no answer. It never repeats the report: that might have arrived, and
 * the first two steps are reported under the same id.
 */
export class LineRecovery {
  private step = '';
  private tries = 0;
  private timer: number | undefined;

  initEvent(): void {
    GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT, this.askAgain, this);
  }

  /** The step has just been reported. */
  expectAnswer(id: number, line: number): void {
    const step = `${line}/${id}`;
    if (step !== this.step) this.tries = 0;
    this.step = step;
    this.wait();
  }

  private wait(): void {
    clock.clear(this.timer);
    this.timer = clock.once(ANSWER_TIMEOUT, this.timeOut, this);
  }

  private timeOut(): void {
    if (GameService.guild.unansweredLine !== null && this.tries++ < MOST_TRIES) this.askAgain();
  }

  private askAgain(): void {
    const line = GameService.guild.unansweredLine;
    const isInPlace =
      line === Line.city ? DungeonsRule.I.mapType_atCity() : moduleLoader().getIsCurrWin(LINE_UP_MODULE);
    if (line === null || !(isInPlace || line === Line.city)) return;
    // Otherwise wait on: after an early break the city is still to be entered.
    if (isInPlace) GameService.guild.req1001(ASK, line);
    this.wait();
  }
}
