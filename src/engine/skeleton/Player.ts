import { Animation } from '@cocos/dragonbones-js';

/** The longest step, in seconds, in which an animation begins; those that play once must last longer. */
const STEP = 0.1;

/** The runtime's player by itself never tells the end of an animation that begins and ends within one long frame. */
export class Player extends Animation {
  static override toString(): string {
    return '[class Player]';
  }

  override advanceTime(seconds: number): void {
    let left = seconds;
    for (; left > STEP && this.isAboutToBegin; left -= STEP) super.advanceTime(STEP);
    super.advanceTime(left);
  }

  private get isAboutToBegin(): boolean {
    return this.getStates().some(({ _actionTimeline }) => _actionTimeline.playState < 0);
  }
}
