import { clock } from '@/engine/clock';
import { award } from '../award';
import { refuse, row } from '../kit';
import type { Player } from '../Player';
import { type Period, startOf } from './Purchases';

/** What the handlers of rewards that are claimed once have in common. */

export const DAY_SECONDS = 86_400;
export const nowSeconds = (): number => Math.floor(clock.wall() / 1000);

export function giveGift(player: Player, id: number | undefined): void {
  award(player, String(row('mGift.parseData', id).item));
}

/** Rewards that are claimed once each, by id. */
export class Claims {
  private readonly taken: Set<number>;

  constructor(...taken: number[]) {
    this.taken = new Set(taken);
  }

  has(id: number): boolean {
    return this.taken.has(id);
  }

  /** 0 not reached, 1 claimable, 2 claimed. */
  status(id: number, isReached: boolean): number {
    return this.has(id) ? 2 : Number(isReached);
  }

  take(player: Player, id: number, isReached: boolean, gift: number | undefined): void {
    if (this.has(id)) refuse('已领取');
    if (!isReached) refuse('条件未达成');
    giveGift(player, gift);
    this.taken.add(id);
  }
}

/** A value that starts over with each period; `close` gets the one that has ended. */
const renewed =
  (period: Period) =>
  <T>(start: () => T, close: (ended: T) => void = () => {}): (() => T) => {
    let [since, value] = [startOf(period), start()];
    return () => {
      if (since === startOf(period)) return value;
      const ended = value;
      [since, value] = [startOf(period), start()];
      close(ended);
      return value;
    };
  };
export const daily = renewed('day');
export const weekly = renewed('week');
