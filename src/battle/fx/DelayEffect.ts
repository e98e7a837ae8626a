import type { Container } from 'pixi.js';
import { TimeUI } from '@/core/time/TimeUI';
import { EffectManager } from './EffectManager';
import { DEFAULT_CYCLE } from './SceneEffect';

/** Plays a keyed effect after a delay: again and again (mode 0), or once (mode 1). */
export class DelayEffect {
  /** `scale` in ten-thousandths. Folder and rotation are kept for callers to read; no run uses them. */
  constructor(
    private container: Container | null,
    private readonly effectId: number,
    private readonly x: number,
    private readonly y: number,
    private readonly key: string,
    private readonly cycleTime = DEFAULT_CYCLE,
    private readonly delay = 0,
    private readonly scale = 0,
    readonly folder = 0,
    readonly rotation = 0,
    private readonly mode: 0 | 1 = 0,
  ) {
    this.startEffect();
    console.log('创建延迟特效类', key);
  }

  startEffect(): void {
    if (this.mode === 0) TimeUI.I().markUpdate(this.PlayEffectOnce, this, this.key, '', this.delay);
    else TimeUI.I().delay(this.delay, this.PlayEffectOnce, this, this.key);
  }

  PlayEffectOnce(): void {
    EffectManager.playEffect(this.container, this.effectId, this.x, this.y, this.key, this.cycleTime, this.scale);
  }

  /** An effect that is showing plays to its end. */
  destroy(): void {
    TimeUI.I().removeUpdate(this.key);
    TimeUI.I().stop_delayCall(this.key);
    this.container = null;
    console.log('删除延迟特效类', this.key);
  }
}
