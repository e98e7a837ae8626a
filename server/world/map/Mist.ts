import { Cmd } from '@/core/net/messages';
import { drain } from '../fight/damage';
import type { Run } from '../Run';

/** Of the leader's greatest life, each second. */
const BITE = 0.02;
/** How often it tells its time: the client's own count falls behind a little. */
const TOLD_EVERY = 5000;

/** The black mist, which closes in on a party that stays on a floor for too long. */
export class Mist {
  private time = 0;

  constructor(
    private readonly run: Run,
    /** Milliseconds; 0 for a floor without mist. */
    private limit: number,
  ) {}

  get hurts(): boolean {
    return this.limit > 0 && this.time >= this.limit;
  }

  /** Message 12309. */
  get record() {
    const runs = this.limit > 0 && !this.hurts && !this.run.isPaused && this.run.party.leader.isAlive;
    return { time: this.time, max_time: this.limit, time_state: Number(runs), hurt_state: Number(this.hurts) };
  }

  send(): void {
    this.run.send(Cmd[12309], this.record);
  }

  /** Pushes the mist back by that time. */
  lift(ms: number): void {
    this.time = Math.max(0, this.time - ms);
    this.send();
  }

  /** Ends the mist for the rest of the floor. */
  clear(): void {
    this.limit = 0;
    this.send();
  }

  passSecond(): void {
    if (this.hurts) {
      drain(this.run, this.run.party.leader, BITE);
    } else if (this.limit > 0) {
      this.time += 1000;
      if (this.hurts || this.time % TOLD_EVERY === 0) this.send();
    }
  }
}
