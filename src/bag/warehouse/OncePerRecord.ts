import { RequestLatch } from '@/core/services/RequestLatch';
import { sight } from '@/engine/sight';
import type { BagItem } from '../BagItem';

/** Short, because a refusal changes no record. */
const RETRY_AFTER = 1500;

/**
 * Swallows double taps: one request for each version of a record, since the answer replaces or removes it. What the list
 * selects next takes none until the finger has paused.
 */
export class OncePerRecord {
  private readonly latch = new RequestLatch(RETRY_AFTER);
  private record: BagItem | undefined;

  /** Returns whether it sent; `send` returns false when it could not. */
  run(record: BagItem, send: () => unknown): boolean {
    if (sight.isHasty && this.record && record.id !== this.record.id) return false;
    if (record !== this.record) this.latch.release();
    this.record = record;
    return this.latch.run(send);
  }
}
