/*
 * Draws a black rectangle over the screen and hides it on request or when the timer in `_tid` runs
 * out.
 */
import { App } from '@/core/App';
import { clock } from '@/engine/clock';
import { UIGraph } from '@/engine/ui';
import { ScreenCover } from './ScreenCover';

const LONGEST = 5000;

/** Blacks the screen out while a newcomer's first battle opens, for five seconds at most. */
export class MaskTop extends ScreenCover<UIGraph> {
  private _tid = 0;

  constructor() {
    super(new UIGraph(), App.FUI_LAYER_TIPS);
    this.mLoad.drawRect(0, '#000000', '#000000');
  }

  showWin(): void {
    // Another call restarts the wait instead of leaving two timers running.
    clock.clear(this._tid);
    this._tid = clock.once(LONGEST, () => {
      this.stopCountDown();
      console.log('maskTop timeout=====>', 3);
    });
  }

  hideWin(): void {
    this.hide();
  }

  stopCountDown(): void {
    clock.clear(this._tid);
    this.hide();
  }

  override destroy(): void {
    // Clears the timer before disposal, so it can't fire on a disposed window.
    this.stopCountDown();
    super.destroy();
  }
}
