import type { ListOptions } from './schema';

/** Which items of a list are selected. */
export class ListSelection {
  mode: NonNullable<ListOptions['selection']> = 'single';
  private readonly chosen = new Set<number>();
  private latest = -1;

  /** The item selected last, or the first of the others; -1 for none. */
  get index(): number {
    if (this.chosen.has(this.latest)) return this.latest;
    return this.chosen.size ? Math.min(...this.chosen) : -1;
  }

  has(index: number): boolean {
    return this.chosen.has(index);
  }

  all(): number[] {
    return [...this.chosen].sort((a, b) => a - b);
  }

  only(index: number): void {
    this.chosen.clear();
    this.latest = -1;
    if (index >= 0) this.add(index);
  }

  add(index: number): void {
    if (this.mode === 'none') return;
    if (this.mode === 'single') this.chosen.clear();
    this.chosen.add(index);
    this.latest = index;
  }

  remove(index: number): void {
    this.chosen.delete(index);
  }

  /** What a tap on the item does. */
  tap(index: number): void {
    if (this.mode === 'multipleSingleClick' && this.chosen.has(index)) this.remove(index);
    else if (this.mode === 'multipleSingleClick') this.add(index);
    else if (this.mode !== 'none') this.only(index);
  }

  /** Forgets the items from that index on. */
  cut(count: number): void {
    for (const index of this.chosen) if (index >= count) this.chosen.delete(index);
  }
}
