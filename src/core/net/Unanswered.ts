import { clock } from '@/engine/clock';
import { answersTo, Cmd, type Command, isLasting, isSentOnce, onlyAsks, questionOf, type RequestOf } from './messages';
import type { SentRequest } from './sentRequests';

interface Sent {
  cmd?: Command;
  /** When it was sent. */
  at: number;
  /** It only asks, where other requests of its message do more. */
  isQuestion?: boolean;
  /** The ids of what answers it. */
  answers: readonly number[];
  /** What an equal request has too, which is then held back. */
  key?: string;
  /** What is sent when the connection is lost before: the request itself, or the question what became of it. */
  next?: SentRequest;
  /** Of an entry that is no request: runs when the server is done with the requests before it. */
  callback?: () => void;
  /** Calls back at that time, and not with the last answer. */
  isPatient?: boolean;
  /** A heartbeat that was sent later is answered: nothing waits for this one beyond that time. */
  until?: number;
  /** It names no answer, and goods have changed since. */
  hasChanged?: boolean;
}

/** Reports such as steps get no answer: older ones make room, since a busy player's next heartbeat may be far. */
const MOST = 200;
/** Milliseconds within which two taps are a double tap, which means one. */
const DOUBLE_TAP = 250;
/** A heartbeat may be answered while what was sent before it, such as a purchase, still waits for its turn. */
const LATE = 1000;
/** A heartbeat that is older will get no answer: the next one tells of another. */
const LOST_BEAT = 5000;
/** What so many connections in a row have lost may be what the server ends them for. */
const MOST_LOSSES = 5;

/** The player's goods have changed: his record, a container, a currency. */
const CHANGES: readonly number[] = [Cmd[1401], Cmd[1711], Cmd[1715]];

const keyOf = (cmd: Command, data: unknown): string => cmd + JSON.stringify(data);

/** What follows a request that gets lost. */
function nextOf(cmd: Command, data: SentRequest['data']): SentRequest | undefined {
  // As it is now: the caller may change its data later.
  if (isLasting(cmd, data)) return { cmd, data: data && JSON.parse(JSON.stringify(data)) };
  const question = questionOf(cmd, data);
  return question && { cmd, data: question as SentRequest['data'] };
}

/**
 * What was sent over this connection and waits for its answer. An answer strikes off the first request that it fits. The next
 * heartbeat's answer ends what was refused in silence, a second later; what names no answer at once if goods have changed.
 */
export class Unanswered {
  private sent: Sent[] = [];
  /** What has to be sent over the next connection. */
  private lost: SentRequest[] = [];
  /** What was lost and has been sent again. */
  private repeated: readonly SentRequest[] = [];
  /** The last request that is sent `once`, and when it was. */
  private last = { key: '', at: 0 };

  /** Whether an equal request that is sent `once` waits for its answer, or was sent by the same double tap. */
  holds<C extends Command>(cmd: C, data: RequestOf<C>): boolean {
    const key = keyOf(cmd, data);
    const { last } = this;
    return (key === last.key && clock.watched - last.at < DOUBLE_TAP) || this.sent.some((one) => one.key === key);
  }

  awaits(cmd: Command): boolean {
    return this.sent.some((one) => one.cmd === cmd && !one.isQuestion);
  }

  /** Calls back when the server is done with all that was sent so far. */
  whenDone(callback: () => void, isPatient: boolean): void {
    this.sent.push({ answers: [], at: clock.now, callback, isPatient });
  }

  add<C extends Command>(cmd: C, data: RequestOf<C> | null | undefined): void {
    const answers = cmd === Cmd.req1408 ? [] : answersTo(cmd);
    if (!answers) return;
    const key = isSentOnce(cmd, data) ? keyOf(cmd, data) : undefined;
    const isQuestion = questionOf(cmd, data) !== undefined && onlyAsks(cmd, data);
    const next = this.repeated.find((one) => one.cmd === cmd && one.data === data) ?? nextOf(cmd, data);
    this.sent.push({ cmd, answers, key, isQuestion, next, at: clock.now });
    if (this.sent.length > MOST) this.sent.shift();
    if (key) this.last = { key, at: clock.watched };
  }

  /** An older one of its kind is still to be sent again, and has to come first. */
  isBehind<C extends Command>(cmd: C, data: RequestOf<C> | null | undefined): boolean {
    return this.lost.some((one) => one.cmd === cmd) && isLasting(cmd, data);
  }

  /** It couldn't be sent now. */
  missed<C extends Command>(cmd: C, data: RequestOf<C> | null | undefined): void {
    if (!isLasting(cmd, data)) return;
    if (!this.isBehind(cmd, data)) this.forget();
    this.lost.push(nextOf(cmd, data)!);
  }

  /** Before the listeners get the message. */
  hear(cmd: number, data: unknown): void {
    if (!this.sent.length) return;
    // Only the answer to a heartbeat has the time; other changes of the player's record come under the same id.
    if (cmd === Cmd[1401] && (data as { time?: unknown } | null)?.time) {
      this.hearBeat();
      return;
    }
    const at = this.sent.findIndex((one) => one.answers.includes(cmd));
    if (at >= 0) this.sent.splice(at, 1);
    if (!CHANGES.includes(cmd)) return;
    const open = this.sent.find((one) => one.key && !one.answers.length && !one.hasChanged);
    if (open) open.hasChanged = true;
  }

  /** After the listeners have got it. */
  settle(): void {
    if (!this.sent[0]?.until) return;
    this.sent = this.sent.filter((one) => !one.until || !one.hasChanged);
    while (this.sent[0]?.until && !this.sent[0].isPatient && this.sent[0].callback) this.sent.shift()!.callback!();
  }

  forget(): void {
    for (const { next } of this.sent) {
      if (!next) continue;
      next.losses = (next.losses ?? 0) + 1;
      if (next.losses < MOST_LOSSES) this.lost.push(next);
    }
    this.sent = [];
    this.last.key = '';
  }

  /** What has to be sent now that the player is back. */
  takeLost(): readonly SentRequest[] {
    // A heartbeat that went out during the login gets no answer, and would take that of a later one.
    this.sent = this.sent.filter(({ cmd }) => cmd !== Cmd.req1408);
    this.repeated = this.lost.splice(0);
    return this.repeated;
  }

  private hearBeat(): void {
    const beats = this.sent.filter((one) => one.cmd === Cmd.req1408);
    const answered = beats.find(({ at }) => clock.now - at < LOST_BEAT) ?? beats.at(-1);
    if (!answered) return;
    const before = this.sent.slice(0, this.sent.indexOf(answered));
    for (const one of before) one.until ??= clock.now + LATE;
    this.sent = this.sent.filter((one) => one !== answered && !(before.includes(one) && beats.includes(one)));
    if (this.sent[0]?.until) clock.once(LATE, this.release, this);
  }

  private release(): void {
    const isOver = ({ until = Number.POSITIVE_INFINITY }: Sent) => until <= clock.now;
    const over = this.sent.filter(isOver);
    this.sent = this.sent.filter((one) => !isOver(one));
    for (const { callback } of over) callback?.();
  }
}
