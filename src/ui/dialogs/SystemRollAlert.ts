/*
 * Shows one text at a time on a single banner and queues the rest. The first text starts the
 * banner; from then on the banner drives the queue by calling `playNext`, until that finds nothing
 * left.
 */
import { type Provided, provide } from '@/core/registry';
import { needUIPackage } from '@/core/uiPackages';
import { RollTip } from './RollTip';

const PENDING = 20;
const DROPPED = 10;

/** The banner on which notices scroll by, one after the other. */
export class SystemRollAlert {
  private static made: SystemRollAlert | null = null;
  private isShowing = false;
  private pending: string[] = [];
  private banner: RollTip | null = null;

  static getInstance(): SystemRollAlert {
    return (SystemRollAlert.made ??= new SystemRollAlert());
  }

  static showTip(text: string): void {
    SystemRollAlert.getInstance().showTip(text);
  }

  showTip(text: string): void {
    if (this.isShowing) {
      this.pending.push(text);
      // The 21st waiting text throws out the ten oldest, and the 11 newest wait on.
      if (this.pending.length > PENDING) this.pending.splice(0, DROPPED);
      return;
    }
    // Without the package the text is dropped, not queued, and `isShowing` stays false, so the
    // next call tries anew.
    if (!needUIPackage('Tips')) return;
    this.isShowing = true;
    this.banner ??= new RollTip(this);
    this.banner.tip(text);
  }

  /** Called by the banner when a text has scrolled out. */
  playNext(): void {
    const text = this.pending.shift();
    // Compared with undefined, since an empty string is a text to play too.
    if (text !== undefined) {
      this.banner!.tip(text);
      return;
    }
    this.banner!.playComplete();
    this.isShowing = false;
  }
}

const classes = provide({ SystemRollAlert });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
