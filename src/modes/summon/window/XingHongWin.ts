import { looksOf } from '../looks';
import { XING_HONG } from '../profiles';
import { SummonWindow } from './SummonWindow';

/** Here a boss steps out of a burst of light. */
export class XingHongWin extends SummonWindow {
  constructor() {
    super(XING_HONG, looksOf(XING_HONG).main);
  }

  protected reveal(appeared: () => void): void {
    this.stage.burst(() => {
      this.drawFigure();
      appeared();
    });
  }
}
