import { type Cell, toParts } from '@/config/archive/cells';

/** What the places of a weekly ranking get. */
export class RankTier {
  id = 0;
  /** The places, as "1" or "4-10". */
  mingci = '';
  /** A gift. */
  reward = 0;

  parse({ id, mingci, reward }: { id: Cell; mingci: string; reward: Cell }): void {
    const [first = 0, last = 0] = toParts(mingci).map(Number);
    this.id = Number(id);
    this.mingci = last === 0 ? String(first) : `${first}-${last}`;
    this.reward = Number(reward);
  }
}
