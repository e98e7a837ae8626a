import { clock } from '@/engine/clock';
import { DragonAction } from '@/scene/objects/DragonAction';

/**
 * A skeletal effect of a time stop. The scene and its actors recycle what lies in their layers, so it tells its owner
 * when that happens, and being a class of its own it is never handed on to somebody else meanwhile.
 */
export class spaceTimerN extends DragonAction {
  /** The play mode: 0 once, milliseconds, or a negative code of what ends it. */
  timer = 0;
  private timeout = 0;

  constructor(private readonly ended: () => void) {
    super();
    this.eventMode = 'none';
  }

  endAfter(ms: number): void {
    this.timeout = clock.once(ms, this.recycle, this);
  }

  override recycle(): void {
    clock.clear(this.timeout);
    this.removeFromParent();
    super.recycle();
    this.ended();
  }
}
