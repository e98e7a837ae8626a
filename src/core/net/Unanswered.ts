import { clock } from '@/engine/clock';
import { answerTo, Cmd, type Command, type RequestOf } from './messages';

interface Sent {
  cmd: Command;
  data: string;
  /** The id of the message that answers it; 0 for a heartbeat. */
  answer: number;
  at: number;
}

/**
 * What was sent over this connection and isn't sent again before its answer (`once` in its declaration). The server
 * answers in order: with the answer to a heartbeat it is done with all that was sent before, also where it refuses
 * in silence.
 */
export class Unanswered {
  private sent: Sent[] = [];
  /** How long the last answer took. */
  private roundTrip = 0;

  has<C extends Command>(cmd: C, data?: RequestOf<C> | null): boolean {
    const text = JSON.stringify(data);
    return this.sent.some((one) => one.cmd === cmd && one.data === text);
  }

  /** A heartbeat was sent after all of them. */
  get isChecked(): boolean {
    return this.sent.at(-1)?.cmd === Cmd.req1408;
  }

  add<C extends Command>(cmd: C, data?: RequestOf<C> | null): void {
    const answer = cmd === Cmd.req1408 ? 0 : answerTo(cmd);
    if (answer !== undefined) this.sent.push({ cmd, data: JSON.stringify(data), answer, at: clock.now });
  }

  hear(cmd: number, data: unknown): void {
    // Other changes of the player's record come without the time.
    const isBeat = cmd === Cmd[1401] && !!(data as { time?: unknown } | null)?.time;
    const beaten = isBeat ? this.sent.findIndex(({ answer }) => !answer) : -1;
    const { roundTrip } = this;
    this.sent = this.sent.filter(({ answer, at }, index) => {
      const age = clock.now - at;
      if (answer === cmd) this.roundTrip = age;
      // A refusal is a mere notice. One that comes sooner than an answer could was on its way before.
      const isRefused = cmd === Cmd[1930] && answer > 0 && age >= roundTrip / 2;
      return index > beaten && answer !== cmd && !isRefused;
    });
  }

  forget(): void {
    this.sent = [];
  }
}
