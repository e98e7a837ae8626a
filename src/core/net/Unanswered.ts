import { clock } from '@/engine/clock';
import { answersTo, Cmd, type Command, type RequestOf } from './messages';

interface Sent {
  cmd: Command | null;
  data: string;
  /** The ids of what answers it; none for a heartbeat. */
  answers: readonly number[];
  at: number;
  /** Of an entry that is no request: runs when the server is done with the requests before it. */
  callback?: () => void;
}

/**
 * What was sent over this connection and isn't sent again before its answer (`once` in its declaration). The server
 * answers in order: with the answer to a heartbeat it is done with all that was sent before, also where it refuses
 * in silence.
 */
export class Unanswered {
  private sent: Sent[] = [];
  /** How long the fastest answer took; 0 before the first. */
  private roundTrip = 0;

  /** Whether a request with this data waits for its answer; without `data`, any request of the command. */
  has<C extends Command>(cmd: C, data?: RequestOf<C> | null): boolean {
    const text = data && JSON.stringify(data);
    return this.sent.some((one) => one.cmd === cmd && one.answers.length > 0 && (!text || one.data === text));
  }

  /** Calls back when the server is done with all that was sent so far: the next heartbeat tells it. */
  whenDone(callback: () => void): void {
    this.sent.push({ cmd: null, data: '', answers: [], at: clock.now, callback });
  }

  add<C extends Command>(cmd: C, data?: RequestOf<C> | null): void {
    const answers = cmd === Cmd.req1408 ? [] : answersTo(cmd);
    if (answers) this.sent.push({ cmd, data: JSON.stringify(data), answers, at: clock.now });
  }

  hear(cmd: number, data: unknown): void {
    if (!this.sent.length) return;
    // Only the answer to a heartbeat has the time; other changes of the player's record come under the same id.
    const isBeat = cmd === Cmd[1401] && !!(data as { time?: unknown } | null)?.time;
    const beaten = isBeat ? this.sent.findIndex((one) => one.cmd === Cmd.req1408) : -1;
    const done = this.sent.slice(0, beaten + 1);
    this.sent = this.sent.filter(({ answers, at }, index) => {
      const age = clock.now - at;
      const isAnswered = index === beaten || answers.includes(cmd);
      if (isAnswered) this.roundTrip = Math.min(this.roundTrip || age, age);
      // A notice counts as a refusal unless it comes sooner than an answer could: then it was on its way before.
      const isRefused = cmd === Cmd[1930] && answers.length > 0 && age > this.roundTrip / 2;
      return index > beaten && !isAnswered && !isRefused;
    });
    for (const { callback } of done) callback?.();
  }

  forget(): void {
    this.sent = [];
    this.roundTrip = 0;
  }
}
