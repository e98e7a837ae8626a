/*
 * Animates a fixed set of stones from the quest strip to the currency icon. `start` scatters them
 * together, then sends each off a little later than the one before; `land` hides a stone and
 * pulses the icon, and the last landing ends the flight. The stones are made once and reused by
 * later flights.
 */
import { random } from '@/engine/random';
import { Tween } from '@/engine/Tween';
import { type UIComponent, UILoader, type UIObject } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';

const STONES = 10;
const SIZE = 40;
const START = 90;
const SPREAD = 30;
const MS = { scatter: 100, gap: 50, flight: 100, pulse: 50 };
const PULSE = 1.3;

export const random_num = (low: number, high: number): number => low + Math.round(random() * (high - low));

/** Stones that scatter over the quest strip and fly into the currency icon one after the other. */
export class StoneFlight {
  isFlying = false;
  private readonly stones: UILoader[];

  constructor(
    private readonly strip: UIComponent,
    private readonly icon: UIObject,
  ) {
    this.stones = Array.from({ length: STONES }, () => {
      const stone = new UILoader();
      stone.setUISize(SIZE, SIZE);
      stone.url = UrlManager.getMView_Skin('mainUI', 'img_2.png');
      stone.touchable = false;
      stone.visible = false;
      strip.addChild(stone);
      return stone;
    });
  }

  start(onTakeOff: () => void, onLanded: () => void): void {
    this.isFlying = true;
    // The icon's position is converted to the strip's coordinates, because the stones are children
    // of the strip.
    const { x, y } = this.strip.toLocal(this.icon.position, this.icon.parent ?? undefined);
    for (const [i, stone] of this.stones.entries()) {
      stone.setXY(START, START);
      stone.visible = true;
      const scattered = { x: START + random_num(-SPREAD, SPREAD), y: START + random_num(-SPREAD, SPREAD) };
      const tween = Tween.get(stone).to(scattered, MS.scatter);
      if (i === 0) tween.call(onTakeOff);
      // Stone 9 waits 450, so it lands at 100 + 450 + 100 = 650 ms, and `onLanded` follows its
      // pulse at 750.
      tween
        .wait(i * MS.gap)
        .to({ x, y }, MS.flight)
        .call(() => this.land(stone, i === STONES - 1 ? onLanded : null));
    }
  }

  /** Ends a flight without its callbacks. */
  destroy(): void {
    for (const target of [...this.stones, this.icon]) Tween.removeTweens(target);
    for (const stone of this.stones) stone.dispose();
    // The icon outlives the flight, so a pulse cut short must not leave it enlarged.
    this.icon.scale.set(1);
  }

  /**
   * Landings come 50 ms apart but a pulse takes 100, so each overrides the one before it instead
   * of piling up.
   */
  private land(stone: UILoader, onLanded: (() => void) | null): void {
    stone.visible = false;
    const pulse = Tween.get(this.icon, { override: true })
      .to({ 'scale.x': PULSE, 'scale.y': PULSE }, MS.pulse)
      .to({ 'scale.x': 1, 'scale.y': 1 }, MS.pulse);
    if (!onLanded) return;
    pulse.call(() => {
      this.isFlying = false;
      onLanded();
    });
  }
}
