import { Sprite, Texture } from 'pixi.js';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { viewPortCtrl } from '@/scene/map/viewPortCtrl';
import { getAvatar, LOG } from './getAvatar';

const DEFAULT_LENGTH = 2500;
/** The shade reaches beyond the view, which may still glide or shake under it. */
const MARGIN = 200;

/** Darkens the scene around chosen actors, until the last of overlapping highlights ends. */
export class Highlight {
  private readonly shapeMash = new Sprite({ texture: Texture.WHITE, tint: 0, alpha: 0.6, label: 'shade' });
  /** The timers of the highlights that hold the shade. */
  private readonly holds = new Set<number>();

  /** @param codes actor codes joined by "|" */
  show(codes: string, ms: number): void {
    if (ms) console.log(`${LOG} 黑幕时间`, ms);
    else console.log(`${LOG} 没有参数 使用默认黑幕长度`);
    const shade = this.shapeMash;
    // A change of map has taken it away: the highlights before that no longer count.
    if (!shade.parent) this.release();
    const { x, y, width, height } = viewPortCtrl.I.viewRect;
    shade.position.set(x - MARGIN, y - MARGIN);
    shade.setSize(width + 2 * MARGIN, height + 2 * MARGIN);
    GameSceneManager.avatarLayer.addChild(shade);
    for (const actor of codes.split('|').reverse().flatMap(getAvatar)) actor.parent?.addChild(actor);
    const timer: number = clock.once(ms || DEFAULT_LENGTH, () => {
      this.holds.delete(timer);
      if (!this.holds.size) shade.removeFromParent();
    });
    this.holds.add(timer);
  }

  private release(): void {
    for (const timer of this.holds) clock.clear(timer);
    this.holds.clear();
  }
}
