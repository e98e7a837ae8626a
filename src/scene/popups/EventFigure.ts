import type { Container } from 'pixi.js';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonAction } from '@/scene/objects/DragonAction';

const IDLE = 'idle';
const AS_IT_FACES = -1;
const LOOP = 0;

/** The live figure of an event pop-up; its feet are at the origin of its place. */
export class EventFigure {
  private actor: DragonAction | null = null;

  constructor(
    private readonly place: Container,
    private readonly scale = 1.5,
  ) {}

  show(style: number | string, animation = IDLE): void {
    this.clear();
    const actor = (this.actor = this.place.addChild(
      PoolManager.getInstance().create<DragonAction>(PoolManager.CDragonAction)!,
    ));
    actor.scale.set(this.scale);
    actor.setDStyle(style, () => this.loop(animation));
  }

  /** Plays an animation once and goes back to standing. */
  playOnce(animation: string): void {
    if (this.has(animation)) this.actor!.playAction(animation, AS_IT_FACES, () => this.loop(IDLE), this);
  }

  clear(): void {
    PoolManager.getInstance().recycle(this.actor);
    this.actor = null;
  }

  private has(animation: string): boolean {
    return !!this.actor?.getActionList().includes(animation);
  }

  private loop(animation: string): void {
    if (this.has(animation)) this.actor!.playAction(animation, AS_IT_FACES, null, null, null, 1, LOOP);
  }
}
