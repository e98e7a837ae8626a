import { type Cell, isSame, toInt } from '@/config/archive/cells';
import { GameService } from '@/core/services/GameService';
import type { AnyClass } from '@/core/util/AnyClass';
import type { PassLevel, StagePassState } from '../passMessages';
import { timeLeft } from './DatedPassData';

const DAY = 86_400_000;
/** The time left is only told in the last days. */
const TOLD = 3 * DAY;

/** Adds a pass whose start comes with its state to a class. Times are milliseconds of the server's clock. */
export function withPassState<B extends AnyClass>(Base: B) {
  return class extends Base {
    /** The last state; null before the first. */
    protected pass: StagePassState | null = null;
    private start = 0;
    private close = 0;

    timeStamp_start(): number {
      return this.start;
    }

    timeStamp_close(): number {
      return this.close;
    }

    isOpen(): boolean {
      const now = GameService.getServerTime();
      return this.pass !== null && this.start <= now && now <= this.close;
    }

    leaveTime(): string {
      return GameService.getServerTime() < this.close - TOLD ? '' : timeLeft(this.close);
    }

    /** What a level has to give. */
    getlistStateById(id: Cell): PassLevel | null {
      return Object.values(this.pass?.list ?? {}).find((level) => isSame(level.id, id)) ?? null;
    }

    /** Without a length in days it is closed. */
    protected keepPass(state: StagePassState, days: Cell | undefined): void {
      this.pass = state;
      this.start = Number(state.mwzl_start_time) * 1000;
      this.close = this.start + (toInt(days) || 0) * DAY;
    }
  };
}
