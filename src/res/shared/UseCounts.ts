import { clock } from '@/engine/clock';

/** Counts the users of each key and frees a key some time after its last user has left. */
export class UseCounts {
  private readonly counts = new Map<string, number>();
  /** Keys without users and the engine time from which they may be freed, in the order in which they became idle. */
  private readonly idle = new Map<string, number>();

  constructor(
    private readonly free: (key: string) => void,
    private readonly delay: () => number = () => 0,
  ) {}

  /** Known keys, used or idle. */
  get size(): number {
    return this.counts.size;
  }

  get keys(): string[] {
    return [...this.counts.keys()];
  }

  get idleCount(): number {
    return this.idle.size;
  }

  has(key: string): boolean {
    return this.counts.has(key);
  }

  count(key: string): number {
    return this.counts.get(key) ?? 0;
  }

  take(key: string): void {
    this.counts.set(key, this.count(key) + 1);
    this.idle.delete(key);
  }

  /** Never below 0. A key that is idle already gets a new deadline and keeps its place. */
  leave(key: string): void {
    const left = Math.max(0, this.count(key) - 1);
    this.counts.set(key, left);
    if (left === 0) this.idle.set(key, clock.now + this.delay());
  }

  forget(key: string): void {
    this.counts.delete(key);
    this.idle.delete(key);
  }

  /** Frees idle keys whose time has come, at most `limit`; with `now` those whose time hasn't come too. */
  sweep(limit = Number.POSITIVE_INFINITY, now = clock.now): void {
    let left = limit;
    for (const [key, due] of [...this.idle]) {
      if (left <= 0) return;
      if (due > now || !this.idle.has(key)) continue;
      this.forget(key);
      this.free(key);
      left--;
    }
  }

  sweepAll(): void {
    this.sweep(undefined, Number.POSITIVE_INFINITY);
  }
}
