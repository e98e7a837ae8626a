/** May be used `most` times at once, and once more every `pause` milliseconds. */
export class Allowance {
  private left: number;
  private at = performance.now();

  constructor(
    private readonly most: number,
    private readonly pause: number,
  ) {
    this.left = most;
  }

  /** False when that much isn't left; nothing is taken then. */
  take(amount = 1): boolean {
    const now = performance.now();
    this.left = Math.min(this.most, this.left + (now - this.at) / this.pause);
    this.at = now;
    if (this.left < amount) return false;
    this.left -= amount;
    return true;
  }
}
