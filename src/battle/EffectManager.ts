import type { Container } from 'pixi.js';
import { provide } from '@/core/registry';
import { FioLang } from '@/core/text/FioLang';
import type { Callback } from '@/engine/events';
import { SceneEffect } from './SceneEffect';

const SPARE = 30;

/** Ten-thousandths; what can't be meant so is a plain factor. */
const factor = (scale: number) => (scale <= 0 ? 1 : scale < 100 ? scale : scale / 10_000);
/** The time of an effect may be set by its id for all who play it. */
const timeOf = (effectId: number, time: number) => Number.parseInt(FioLang.getLang(`st_${effectId}`), 10) || time;

/** Plays the frame effects of windows and of the scene. */
export class EffectManager {
  private static readonly effDic: SceneEffect[] = [];
  /** What plays in a loop, by key. */
  private static readonly playingDic = new Map<string, SceneEffect>();

  /** Plays an effect once in front of what the component holds. */
  static playOneUIEffect(
    component: Container | null,
    effectId: number,
    x: number,
    y: number,
    time = 1500,
    scale = 10_000,
    callback: Callback | null = null,
    owner: object | null = null,
    args: unknown[] = [],
    rotation = 0,
  ): void {
    if (!component?.visible || component.alpha < 0.1) {
      callback?.apply(owner, args);
      return;
    }
    const effect = EffectManager.create();
    effect.position.set(x, y);
    effect.scale.set(factor(scale));
    effect.angle = rotation;
    effect.setPlayDoneFun(() => {
      EffectManager.toPool(effect);
      callback?.apply(owner, args);
    });
    effect.playEffectOnce(effectId, timeOf(effectId, time));
    component.addChild(effect);
  }

  /** A second call with the same key moves and restarts the one effect of that key. */
  static playLoopEffect(
    component: Container | null,
    effectId: number,
    x: number,
    y: number,
    key: string,
    time = 1500,
    scale = 0,
    folder = 0,
    rotation = 0,
  ): void {
    if (!component) {
      console.error('= > [EffectManager] playLoopEffect container empty', key);
      return;
    }
    const name = key || String(effectId);
    const effect = EffectManager.playingDic.get(name) ?? EffectManager.create();
    EffectManager.playingDic.set(name, effect);
    effect.position.set(x, y);
    effect.scale.set(factor(scale));
    effect.angle = rotation;
    effect.playEffectOnce(effectId, timeOf(effectId, time), false, folder);
    if (effect.parent !== component) component.addChild(effect);
  }

  static removeLoopEffect(key = ''): void {
    const effect = EffectManager.playingDic.get(key);
    if (!effect) return;
    EffectManager.playingDic.delete(key);
    EffectManager.toPool(effect);
  }

  private static create(): SceneEffect {
    return EffectManager.effDic.shift() ?? new SceneEffect();
  }

  private static toPool(effect: SceneEffect): void {
    const spare = EffectManager.effDic;
    effect.recycle();
    if (!spare.includes(effect)) spare.push(effect);
    if (spare.length > SPARE) spare.splice(0, SPARE / 2);
  }
}

declare module '@/core/registry' {
  interface Registry {
    EffectManager: typeof EffectManager;
  }
}
provide({ EffectManager });
