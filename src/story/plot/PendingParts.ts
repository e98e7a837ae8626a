/** The parts of a line that take time. A part that the line lacks has no entry. */
export class PendingParts<Part extends string> {
  private readonly done = new Map<Part, boolean>();

  get size(): number {
    return this.done.size;
  }

  /** The parts that are still pending. */
  get pending(): Part[] {
    return [...this.done].filter(([, isDone]) => !isDone).map(([part]) => part);
  }

  has(part: Part): boolean {
    return this.done.has(part);
  }

  begin(part: Part): void {
    this.done.set(part, false);
  }

  finish(part: Part): void {
    this.done.set(part, true);
  }

  clear(): void {
    this.done.clear();
  }
}
