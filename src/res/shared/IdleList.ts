/** Idle objects that wait to be used again, the last one given back first. */
export class IdleList<T extends object> {
  private readonly items: T[] = [];

  /**
   * @param cap more idle ones than this are cut when one is taken
   * @param keep how many are left then, the oldest
   * @param dropped is called with each one that is cut
   */
  constructor(
    private readonly cap = Number.POSITIVE_INFINITY,
    private readonly keep = cap,
    private readonly dropped?: (item: T) => void,
  ) {}

  get length(): number {
    return this.items.length;
  }

  take(): T | undefined {
    if (this.items.length > this.cap) for (const item of this.items.splice(this.keep)) this.dropped?.(item);
    return this.items.pop();
  }

  has(item: T): boolean {
    return this.items.includes(item);
  }

  /** The same object counts once. */
  give(item: T): void {
    if (!this.has(item)) this.items.push(item);
  }

  /** Takes all out. */
  empty(): T[] {
    return this.items.splice(0);
  }
}
