import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism, setPriority } from 'node:os';
import { memory } from '../memory';
import type { Answer, Job } from './worker';

/** Milliseconds after which a process without work ends. */
const IDLE = 15_000;
/** Jobs after which a process makes room for a new one, since it keeps all sources that it has loaded. */
const MOST_JOBS = 900;
/** Each process takes up to 1 GB, and others need some too. */
const MOST = Math.max(1, Math.min(availableParallelism(), Math.floor(memory / 2)));
const GENTLE = 10;

interface Order {
  job: Job;
  /** Jobs of one origin need the same sources. */
  origin: string;
  done(answer: Answer): void;
}

interface Hand {
  process: ChildProcess;
  order: Order | null;
  /** That of its last job. */
  origin: string;
  jobs: number;
  rest?: NodeJS.Timeout;
}

/** Processes that list and make content: what is asked for first, then what is filled in behind. */
export class Workers {
  private readonly hands = new Set<Hand>();
  private readonly asked: Order[] = [];
  private readonly behind: Order[] = [];

  /** How many may be busy with what is filled in behind. */
  private readonly most: number;

  /** Gentle ones leave cores to others, and step back for them. */
  constructor(
    private readonly script: string,
    private readonly isGentle: boolean,
  ) {
    this.most = isGentle ? Math.max(1, MOST - 2) : MOST;
  }

  do(job: Job, isBehind = false): Promise<Answer> {
    const origin = 'origin' in job ? [job.origin.step, job.origin.part, job.origin.name].join(' ') : '';
    return new Promise((done) => {
      (isBehind ? this.behind : this.asked).push({ job, done, origin });
      this.assign();
    });
  }

  stop(): void {
    for (const hand of this.hands) this.end(hand);
  }

  private assign(): void {
    const free = [...this.hands].filter(({ order }) => !order);
    let busy = this.hands.size - free.length;
    const give = (orders: Order[], index: number) => {
      const [order] = orders.splice(index, 1) as [Order];
      const known = free.findIndex(({ origin }) => origin === order.origin);
      const [hand = this.start()] = free.splice(Math.max(0, known), 1);
      clearTimeout(hand.rest);
      hand.order = order;
      hand.origin = order.origin;
      hand.process.channel!.ref();
      hand.process.send(order.job);
      busy++;
    };
    while (this.asked.length && busy < MOST) give(this.asked, 0);
    while (this.behind.length && busy < this.most) {
      const known = this.behind.findIndex((order) => free.some(({ origin }) => origin === order.origin));
      give(this.behind, Math.max(0, known));
    }
  }

  private start(): Hand {
    const process = fork(this.script, { execArgv: [], stdio: ['ignore', 'inherit', 'inherit', 'ipc'] });
    const hand: Hand = { process, order: null, origin: '', jobs: 0 };
    this.hands.add(hand);
    if (this.isGentle) setPriority(process.pid!, GENTLE);
    process.unref();
    process.on('message', (answer: Answer) => this.finish(hand, answer));
    process.on('exit', (code, signal) => {
      this.hands.delete(hand);
      const error = `The process that works on it ended (${signal ?? code})`;
      if (hand.order) this.finish(hand, { error, isLost: true });
    });
    return hand;
  }

  private finish(hand: Hand, answer: Answer): void {
    const { done } = hand.order!;
    hand.order = null;
    // Only work keeps the program running.
    hand.process.channel?.unref();
    if (++hand.jobs >= MOST_JOBS) this.end(hand);
    else hand.rest = setTimeout(() => this.end(hand), IDLE).unref();
    done(answer);
    this.assign();
  }

  private end(hand: Hand): void {
    clearTimeout(hand.rest);
    this.hands.delete(hand);
    if (hand.process.connected) hand.process.disconnect();
  }
}
