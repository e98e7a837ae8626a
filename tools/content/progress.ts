const STEP = 0.1;

/** How far something has come: one line that is written over, or in a log a line for each tenth. */
export class Progress {
  private told = -1;

  constructor(private readonly name: string) {}

  show(done: number, total: number): void {
    const part = total ? done / total : 1;
    const line = `${this.name}: ${done} of ${total}`;
    if (process.stdout.isTTY) {
      process.stdout.write(`\r${line}${part === 1 ? '\n' : ''}`);
      return;
    }
    const tenth = Math.floor(part / STEP);
    if (tenth > this.told) console.log(line);
    this.told = tenth;
  }
}
