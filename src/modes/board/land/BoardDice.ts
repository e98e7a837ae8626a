/*
 * Shows a die with three pooled figures: two looks of the die, and a number above them. They are
 * made once, hidden, and follow the size of the screen until `release` gives them back. Showing
 * one figure never hides another, so a roll and its landing need the same `isChosen`, and `hide`
 * belongs before the next roll.
 */
import type { Container } from 'pixi.js';
import type { Registry } from '@/core/registry';
import { Ev, listen } from '@/engine/events';
import { PoolManager } from '@/res/pools/PoolManager';

type DieFigure = InstanceType<Registry['DragonAction']>;

/** The dice and the number that they roll. */
const STYLES = { normal: '81010', chosen: '81008', number: '81011' } as const;
const NUMBER_ABOVE = 50;
const ROLLING = 'idle';

/** The die that rolls in the middle of the screen. */
export class BoardDice {
  /**
   * A figure that the pool doesn't give is missing here, and `show` passes it over.
   */
  private readonly figures: Partial<Record<keyof typeof STYLES, DieFigure>> = {};

  constructor(private readonly screen: Container & { width: number; height: number }) {
    const pool = PoolManager.getInstance();
    for (const [name, style] of Object.entries(STYLES) as [keyof typeof STYLES, string][]) {
      const figure = pool.create<DieFigure>(PoolManager.CDragonAction);
      if (!figure) continue;
      figure.setStatic();
      figure.setPlayScale(1);
      figure.setDStyle(style);
      figure.visible = false;
      this.figures[name] = screen.addChild(figure);
    }
    this.place();
    listen(screen, Ev.SIZE_CHANGED, this.place, this);
  }

  roll(isChosen: boolean): void {
    this.show(isChosen ? 'chosen' : 'normal', ROLLING);
  }

  /** Shows what was rolled. */
  land(isChosen: boolean, value: number): void {
    this.show(isChosen ? 'chosen' : 'normal', String(value));
    this.show('number', String(value));
  }

  hide(): void {
    for (const figure of Object.values(this.figures)) figure.visible = false;
  }

  release(): void {
    for (const [name, figure] of Object.entries(this.figures)) {
      // The figure goes back to the pool for others to use, so its scale and visibility are reset
      // first. Deleting in this loop is fine: `Object.entries` made its list beforehand.
      figure.scale.set(1);
      figure.visible = true;
      PoolManager.getInstance().recycle(figure);
      delete this.figures[name as keyof typeof STYLES];
    }
  }

  private show(name: keyof typeof STYLES, animation: string): void {
    const figure = this.figures[name];
    if (!figure) return;
    figure.visible = true;
    figure.anctionPlay(animation, 1, animation === ROLLING ? 0 : 1);
  }

  private place(): void {
    const { width, height } = this.screen;
    for (const [name, figure] of Object.entries(this.figures)) {
      // On a screen of 640 × 1136 the die stands at 320, 568 and the number at 320, 518.
      figure.position.set(width / 2, height / 2 - (name === 'number' ? NUMBER_ABOVE : 0));
    }
  }
}
