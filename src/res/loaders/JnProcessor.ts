import { EMPTY_FILE, type ResItem, type ResProcessor, res } from '@/engine/res';

/** Resources of the type "jn": JSON. A file that holds none is empty, not a failure. */
export class JnProcessor implements ResProcessor {
  load(item: ResItem, address: string, done: (value: unknown) => void): void {
    const read = (text: unknown): void =>
      done(typeof text === 'string' ? (this.analyzeData(text) ?? EMPTY_FILE) : text);
    res.getProcessor('text')!.load(item, address, read);
  }

  analyzeData(text: string): unknown {
    try {
      return text ? JSON.parse(text) : null;
    } catch {
      return null;
    }
  }
}
