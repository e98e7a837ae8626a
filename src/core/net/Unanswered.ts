import { clock } from '@/engine/clock';
import { answersTo, Cmd, type Command, isSentOnce, type RequestOf } from './messages';

interface Sent {
  cmd?: Command;
  /** The ids of what answers it. */
  answers: readonly number[];
  /** What an equal request has too, which is then held back. */
  key?: string;
  /** Of an entry that is no request: runs when the server is done with the requests before it. */
  callback?: () => void;
}

/** Reports such as steps get no answer: older ones make room, since a busy player's next heartbeat may be far. */
const MOST = 200;
/** Milliseconds within which two taps are a double tap, which means one. */
const DOUBLE_TAP = 250;

const keyOf = (cmd: Command, data: unknown): string => cmd + JSON.stringify(data);

/**
 * What was sent over this connection and waits for its answer. The server answers in order: an answer strikes off the first
 * request that it fits, and that of a heartbeat all that was sent before, also what was refused in silence.
 */
export class Unanswered {
  private sent: Sent[] = [];
  /** The last request that is sent `once`, and when it was. */
  private last = { key: '', at: 0 };

  /** Whether an equal request that is sent `once` waits for its answer, or was sent by the same double tap. */
  holds<C extends Command>(cmd: C, data: RequestOf<C>): boolean {
    const key = keyOf(cmd, data);
    const { last } = this;
    return (key === last.key && clock.watched - last.at < DOUBLE_TAP) || this.sent.some((one) => one.key === key);
  }

  awaits(cmd: Command): boolean {
    return this.sent.some((one) => one.cmd === cmd);
  }

  /** Calls back when the server is done with all that was sent so far: the next heartbeat tells it. */
  whenDone(callback: () => void): void {
    this.sent.push({ answers: [], callback });
  }

  add<C extends Command>(cmd: C, data: RequestOf<C> | null | undefined): void {
    const answers = cmd === Cmd.req1408 ? [] : answersTo(cmd);
    if (!answers) return;
    const key = isSentOnce(cmd, data) ? keyOf(cmd, data) : undefined;
    this.sent.push({ cmd, answers, key });
    if (this.sent.length > MOST) this.sent.shift();
    if (key) this.last = { key, at: clock.watched };
  }

  hear(cmd: number, data: unknown): void {
    if (!this.sent.length) return;
    // Only the answer to a heartbeat has the time; other changes of the player's record come under the same id.
    const beats = cmd === Cmd[1401] && !!(data as { time?: unknown } | null)?.time;
    const at = this.sent.findIndex((one) => (beats ? one.cmd === Cmd.req1408 : one.answers.includes(cmd)));
    if (at < 0) return;
    const done = this.sent.splice(beats ? 0 : at, beats ? at + 1 : 1);
    for (const { callback } of done) callback?.();
  }

  forget(): void {
    this.sent = [];
    this.last.key = '';
  }
}
