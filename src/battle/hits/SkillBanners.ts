/*
 * Puts a skill's name or picture on the stage with banners taken from the pool, each with a
 * callback that hands it back. A name becomes a child of its caster at once, so it moves along. A
 * picture only enters a queue, with the place its caster had at that moment, and appears after
 * step() has set a timer for it. cancel() empties the queue and clears the timers, but leaves
 * banners that are already showing.
 */
import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { SkillBanner } from '../fx/SkillBanner';
import { NAME_BANNER, type SkillFont } from '../fx/SkillFont';
import type { SkillFontEff } from '../fx/SkillFontEff';

const NAME_LABEL = 'skill_f1';
/** From the actor's feet, on both axes. */
const OFFSET = -130;
const STAGGER = 200;

const toPool = (banner: Container): void => PoolManager.getInstance().recycle(banner);

/** Shows the names of skills on their casters, and picture banners one after the other. */
export class SkillBanners {
  private readonly _fontEffPool: { x: number; y: number; value: string }[] = [];
  private readonly timers = new Set<number>();

  constructor() {
    SkillBanner.load();
  }

  /**
   * A banner asked for before the package is there is dropped, not kept for later; the call only
   * asks for the package again.
   */
  show(actor: Container, type: number, value: string): void {
    // Without its package a banner would never end.
    if (!SkillBanner.skill_init) SkillBanner.load();
    else if (type === NAME_BANNER) this.showName(actor, value);
    else this._fontEffPool.push({ x: actor.x + OFFSET, y: actor.y + OFFSET, value });
  }

  /** Schedules the waiting picture banners, the last one first. */
  step(): void {
    // Three waiting banners get the delays 0, 200 and 400, and the queue is empty afterwards.
    for (let delay = 0; this._fontEffPool.length; delay += STAGGER) {
      const { x, y, value } = this._fontEffPool.pop()!;
      const timer: number = clock.once(delay, () => {
        this.timers.delete(timer);
        this.showPicture(x, y, value);
      });
      this.timers.add(timer);
    }
  }

  cancel(): void {
    for (const timer of this.timers) clock.clear(timer);
    this.timers.clear();
    this._fontEffPool.length = 0;
  }

  private showName(actor: Container, name: string): void {
    // A caster carries one name banner at most: a second cast finds the first by its label and
    // restarts it with the new text.
    const showing = actor.getChildByLabel(NAME_LABEL) as SkillFont | null;
    const banner = showing ?? PoolManager.getInstance().create<SkillFont>(PoolManager.CSkillFont)!;
    banner.label = NAME_LABEL;
    banner.position.set(OFFSET);
    banner.setCallback(toPool);
    banner.setTextStart(NAME_BANNER, name);
    actor.addChild(banner);
  }

  private showPicture(x: number, y: number, name: string): void {
    const banner = PoolManager.getInstance().create<SkillFontEff>(PoolManager.CSkillFontEff)!;
    banner.position.set(x, y);
    banner.setCallback(toPool);
    GameSceneManager.assets.addChild(banner).setTextStart(name);
  }
}
