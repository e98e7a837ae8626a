import { Container, Graphics, Text } from 'pixi.js';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { UIText } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';

const WHITE = 0xffffff;
const PLATE_SIZE = 15;
const PLATE_MARGIN = 3;
const STACK_STEP = 15;
const RISE = 120;

/** A plain text over an actor: it rises and fades, or stays on a dark plate. */
export class RoundFly3 extends Container {
  /** Rising labels started since the last one ended; each stands a line above the one before. */
  private static curNum = 0;

  private readonly inner = this.addChild(new Container());
  private readonly plate = this.inner.addChild(new Graphics());
  private readonly field = this.inner.addChild(
    new Text({
      style: {
        fontFamily: ['Arial', ...UIText.font.split(',')],
        fontWeight: 'bold',
        stroke: { color: 0x0b0d18, width: 3, join: 'round' },
      },
    }),
  );
  private pooled = false;
  private timeout = 0;

  constructor() {
    super({ eventMode: 'none' });
  }

  get text(): string {
    return this.field.text;
  }

  /** With the flag it goes back to its pool when it ends. */
  setFlyDoneRecycle(flag: boolean): void {
    this.pooled = flag;
  }

  move(x: number, y: number): void {
    this.position.set(x, y);
  }

  /** Rises and fades. */
  startText2(text: string, color = WHITE, size = 15, duration = 1000): void {
    this.write(text, color, size);
    this.inner.position.set(-this.field.width / 2, 0);
    this.y -= STACK_STEP * RoundFly3.curNum++;
    Tween.get(this)
      .to({ y: this.y - RISE, alpha: 0 }, duration, 'sineIn')
      .call(this.onTweenEnd, this);
  }

  /** Stays until its owner removes it. */
  startText3(text: string, color = WHITE, _duration = 2000): void {
    this.write(text, color, PLATE_SIZE);
    const { width, height } = this.field;
    this.plate
      .roundRect(-PLATE_MARGIN, -PLATE_MARGIN, width + 2 * PLATE_MARGIN, height + 2 * PLATE_MARGIN, PLATE_MARGIN)
      .fill({ color: 0, alpha: 0.3 });
    this.inner.position.set(0, -PLATE_MARGIN);
    this.x -= width / 2;
    this.scale.set(1);
  }

  /** Stays for `duration` milliseconds; with 0 until its owner removes it. */
  startText4(text: string, color = WHITE, duration = 2000): void {
    this.startText3(text, color);
    clock.clear(this.timeout);
    if (duration > 0) this.timeout = clock.once(duration, this.onTweenEnd, this);
  }

  recycle(): void {
    Tween.removeTweens(this);
    clock.clear(this.timeout);
    RoundFly3.curNum = 0;
    this.write('', WHITE, PLATE_SIZE);
    this.alpha = 1;
    this.scale.set(1);
    this.position.set(0);
    this.removeFromParent();
    this.pooled = false;
  }

  private write(text: string, color: number, size: number): void {
    this.plate.clear();
    this.field.style.fontSize = size;
    this.field.style.fill = color;
    this.field.text = text;
  }

  private onTweenEnd(): void {
    if (this.pooled) PoolManager.getInstance().recycle(this);
    else this.recycle();
  }
}
