const pool: SCSocketItem[] = [];
/** The most records that are kept for reuse; those that a burst of messages needs beyond that are freed. */
const KEPT = 500;

/** One received message on its way to the listeners; records are reused, listeners keep only `data`. */
export class SCSocketItem {
  id = 0;
  /** 1: JSON. */
  type = 1;
  data: unknown = null;

  static popFront(): SCSocketItem {
    return pool.pop() ?? new SCSocketItem();
  }

  cach(): void {
    this.data = null;
    if (pool.length < KEPT) pool.push(this);
  }
}
