/*
 * Fills a bar in five steps under a pooled heart animation, then calls the function given to
 * `startBuZuoCountDown`. `hideBuZuoLoad` ends the wait early without that call, and `destroy` also
 * returns the heart to its pool.
 */
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonPlayer } from '@/scene/objects/DragonPlayer';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { HudView } from './hudView';

const HEART = { style: '255018', x: 600, y: 400, scale: 3 };
const STEPS = 5;
const STEP = 1000;

/** The beating heart between the throw of a capture ball and its result. */
export class CaptureWait extends ScreenPart {
  private loveHeart: DragonPlayer | null = null;
  private _buZuoFun: (() => void) | null = null;
  private _buZuoTime = -1;

  constructor(private readonly panel: HudView['m_n92']) {
    super();
  }

  startBuZuoCountDown(done: () => void): void {
    const { panel } = this;
    // Taken from the pool at the first wait and reused by later ones until `destroy`.
    this.loveHeart ??= this.makeHeart();
    this.loveHeart.visible = panel.visible = true;
    this._buZuoFun = done;
    panel.m_t0.play();
    panel.m_n0.max = STEPS;
    panel.m_n0.value = 0;
    // The first tween runs to 1 at once. Four ticks then tween to 2, 3, 4 and 5, and the fifth
    // raises the count to 6 and ends the wait.
    this._buZuoTime = 1;
    this.updateBuZuoUI();
    this.eL.every(STEP, this.updateBuZuoTime);
  }

  hideBuZuoLoad(): void {
    this.stopBuZuoCountDown();
    this.panel.visible = false;
    if (this.loveHeart) this.loveHeart.visible = false;
  }

  destroy(): void {
    this.hideBuZuoLoad();
    this.loveHeart?.removeFromParent();
    PoolManager.getInstance().recycle(this.loveHeart);
    this.loveHeart = null;
  }

  private makeHeart(): DragonPlayer {
    const heart = PoolManager.getInstance().create<DragonPlayer>(PoolManager.CDBPLAYER)!;
    heart.setStatic();
    heart.setDStyle(HEART.style);
    heart.position.set(HEART.x, HEART.y);
    heart.scale.set(HEART.scale);
    heart.eventMode = 'none';
    return this.panel.addChild(heart);
  }

  private updateBuZuoUI(): void {
    this.panel.m_n0.tweenValue(this._buZuoTime, STEP);
  }

  private updateBuZuoTime(): void {
    if (++this._buZuoTime <= STEPS) {
      this.updateBuZuoUI();
      return;
    }
    // Kept in a local because the stop clears the field. The call comes last, so a new wait that
    // it starts isn't cancelled here.
    const done = this._buZuoFun;
    this.stopBuZuoCountDown();
    done?.();
  }

  private stopBuZuoCountDown(): void {
    this.eL.cancel(this.updateBuZuoTime);
    this._buZuoFun = null;
  }
}
