import { TextEffectManager } from '@/battle/fx/TextEffectManager';

/** Types one line at a time into a text field. */
export class TypedLine {
  private key: string | null = null;

  constructor(private readonly field: { text: string }) {}

  /** Ends the former line. `interval` is milliseconds a character; empty words are done before this returns. */
  type(key: string, words: string, interval: number, onDone?: () => void): void {
    this.stop();
    // Shown at once: the typewriter never ends on these two.
    if (words === '' || words === '0') {
      this.field.text = words;
      onDone?.();
      return;
    }
    this.key = key;
    TextEffectManager.playOnceUIEffect(key, this.field, words, Math.max(1, interval), () => {
      this.key = null;
      onDone?.();
    });
  }

  /** Shows the whole line at once, without the callback. */
  finish(): void {
    if (this.key !== null) TextEffectManager.cleanSetTxtEffect(this.key);
    this.key = null;
  }

  /** Leaves what has been typed so far, without the callback. */
  stop(): void {
    if (this.key !== null) TextEffectManager.cleanOnceUIEffect(this.key);
    this.key = null;
  }

  clear(): void {
    this.stop();
    this.field.text = '';
  }
}
