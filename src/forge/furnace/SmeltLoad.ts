import type { FurnaceRow } from './smelting';

/** What the player has put into a furnace, and what comes of it. */
export class SmeltLoad {
  /** Counts by item id; fractional while a button is held. */
  private readonly InputDaoJu = new Map<number, number>();

  constructor(
    readonly furnace: FurnaceRow,
    private readonly worth: (entry: number) => number,
  ) {}

  get total(): number {
    return [...this.InputDaoJu.keys()].reduce((sum, entry) => sum + this.worth(entry) * this.countOf(entry), 0);
  }

  get isFull(): boolean {
    return this.room <= 0;
  }

  get fruits(): number {
    return Math.min(Math.floor(this.total / this.furnace.furnace_num), this.furnace.furnace_max);
  }

  /** What is paid for: at least one fruit. */
  get multiple(): number {
    return Math.max(1, this.fruits);
  }

  get price(): number {
    return this.multiple * Number(String(this.furnace.gold).split('|')[0]!.split(';')[1] ?? 0);
  }

  /** The value at which the fruit that is under way is complete. */
  get goal(): number {
    const { furnace_num: step, furnace_max: most } = this.furnace;
    return step * Math.min(Math.ceil(this.total / step), most);
  }

  /** Percent of the fruit that is under way. */
  get progress(): number {
    const step = this.furnace.furnace_num;
    return Math.floor(((this.total % step) * 100) / step);
  }

  /** Every item that was touched, also those that are back at 0. */
  get counts(): Record<number, number> {
    return Object.fromEntries([...this.InputDaoJu.keys()].map((entry) => [entry, this.countOf(entry)]));
  }

  countOf(entry: number): number {
    return Math.floor(this.InputDaoJu.get(entry) ?? 0);
  }

  /** Puts in or takes out as far as possible; the last item may go over the furnace's maximum. */
  change(entry: number, by: number, owned: number): void {
    const filling = this.countOf(entry) + Math.max(0, Math.ceil(this.room / this.worth(entry)));
    const before = this.InputDaoJu.get(entry) ?? 0;
    const count = Math.max(0, Math.min(before + by, owned, filling));
    if (count !== before) this.InputDaoJu.set(entry, count);
  }

  /** Drops the fraction that a held button has left. */
  settle(entry: number): void {
    if (this.InputDaoJu.has(entry)) this.InputDaoJu.set(entry, this.countOf(entry));
  }

  private get room(): number {
    return this.furnace.furnace_num * this.furnace.furnace_max - this.total;
  }
}
