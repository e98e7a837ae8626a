import type { Container } from 'pixi.js';
import { FioLang } from '@/core/text/FioLang';
import { engineUtils } from '@/core/util/engineUtils';
import type { Callback } from '@/engine/events';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { PoolManager } from '@/res/pools/PoolManager';
import { ManagedEffect } from './ManagedEffect';
import { DEFAULT_CYCLE, fromTenThousandths, type SceneEffect } from './SceneEffect';
import { callWith } from './StoredCallback';

/** A UI component or a plain display container. */
type Target = Container | null | undefined;
type Done = Callback | null;
type Owner = object | null;

const MOST_SPARES = 30;
const DROPPED_SPARES = 15;
const FAINTEST = 0.1;
const FULL_SIZE = 10_000;
const LOG = '= > [EffectManager]';

const exists = (target: Target): target is Container => !!target && !target.destroyed;
const isSeen = (target: Target): target is Container => exists(target) && target.visible && target.alpha >= FAINTEST;

/** Starts the frames; a time that the language table gives for the effect holds over the caller's. */
function start(effect: SceneEffect, id: number, x: number, y: number, time: number, once: boolean, folder: number) {
  effect.position.set(x, y);
  effect.playEffectOnce(id, Number.parseInt(FioLang.getLang(`st_${id}`), 10) || time, once, folder);
}

/**
 * Plays the frame effects of windows and of the scene. One-shots end by themselves; a keyed play stays under its key
 * until it ends or is removed, and a play under a busy key takes over the running effect.
 */
export class EffectManager {
  static DEBUG_EFFECT = false;
  /** Spare effects, oldest first. */
  static readonly effDic: SceneEffect[] = [];
  static readonly playingDic = new Map<string, SceneEffect>();

  /** `scale` in ten-thousandths. */
  // biome-ignore format: compact arguments
  static playOneUIEffect(
    component: Target, id: number, x: number, y: number, time = DEFAULT_CYCLE, scale = FULL_SIZE,
    callback: Done = null, owner: Owner = null, args: unknown = null, rotation = 0,
  ): void {
    const size = fromTenThousandths(scale);
    EffectManager.playOneEffectScale(component, id, x, y, time, size, size, callback, owner, args, rotation);
  }

  /** Null when the component is hidden; the callback has run then. */
  // biome-ignore format: compact arguments
  static playOneEffectScale(
    component: Target, id: number, x: number, y: number, time = DEFAULT_CYCLE, scaleX = 1, scaleY = 1,
    callback: Done = null, owner: Owner = null, args: unknown = null, rotation = 0,
  ): SceneEffect | null {
    const effect = EffectManager.oneShot(component, callback, owner, args);
    if (effect) start(effect.transformed(scaleX, scaleY, rotation), id, x, y, time, true, 0);
    return effect;
  }

  // biome-ignore format: compact arguments
  static playOneUIEffect_anchor(
    component: Target, id: number, x: number, y: number, anchorX = 0, anchorY = 0, time = DEFAULT_CYCLE,
    scale = FULL_SIZE, callback: Done = null, owner: Owner = null, args: unknown = null, rotation = 0,
  ): void {
    const size = fromTenThousandths(scale);
    EffectManager.playOneEffectScale(component, id, x, y, time, size, size, callback, owner, args, rotation)
      ?.setAnchor(anchorX, anchorY);
  }

  // biome-ignore format: compact arguments
  static playOnceUIEffect(
    component: Target, id: number, x: number, y: number, time = DEFAULT_CYCLE,
    callback: Done = null, owner: Owner = null, args: unknown = null,
  ): void {
    EffectManager.playOneEffectScale(component, id, x, y, time, 1, 1, callback, owner, args);
  }

  // biome-ignore format: compact arguments
  static playOneEffect(
    container: Target, id: number, x: number, y: number, time = DEFAULT_CYCLE, folder = 0,
    callback: Done = null, owner: Owner = null, args: unknown = null,
  ): void {
    const effect = EffectManager.oneShot(container, callback, owner, args);
    if (effect) start(effect, id, x, y, time, true, folder);
    else console.log(`${LOG} playOneEffect container null = `, callback, owner, args);
  }

  /** `scale` is a plain factor. The callback gets `arg`; under a busy key the first play's callback stays. */
  // biome-ignore format: compact arguments
  static playOnceUIEffect2(
    component: Target, id: number, x: number, y: number, time = DEFAULT_CYCLE, once = true, folder = 0, key = '',
    scale = 1, callback: Done = null, owner: Owner = null, arg: unknown = null,
  ): void {
    if (!isSeen(component)) {
      callWith(callback, owner, arg);
      return;
    }
    const effect = EffectManager.keyed(key, id, EffectManager.playEffOverSpail, [callback, owner, arg]);
    if (scale > 0) effect.scale.set(scale);
    start(component.addChild(effect), id, x, y, time, once, folder);
  }

  /** As `playOnceUIEffect2`, from the avatar sheets by default. */
  // biome-ignore format: compact arguments
  static playOnceUIEffect3(
    container: Target, id: number, x: number, y: number, time = DEFAULT_CYCLE, once = true, folder = 1, key = '',
    scale = 1, callback: Done = null, owner: Owner = null, arg: unknown = null,
  ): void {
    EffectManager.playOnceUIEffect2(container, id, x, y, time, once, folder, key, scale, callback, owner, arg);
  }

  /** `scale` in ten-thousandths. */
  // biome-ignore format: compact arguments
  static playLoopEffect(
    component: Target, id: number, x: number, y: number, key: string, time = DEFAULT_CYCLE, scale = 0, folder = 0,
    rotation = 0,
  ): void {
    const size = fromTenThousandths(scale);
    EffectManager.playLoopEffectScale(component, id, x, y, key, time, size, size, folder, rotation);
  }

  /** As `playLoopEffect`, but once. */
  // biome-ignore format: compact arguments
  static playEffect(
    component: Target, id: number, x: number, y: number, key: string, time = DEFAULT_CYCLE, scale = 0, folder = 0,
    rotation = 0,
  ): void {
    const size = fromTenThousandths(scale);
    const effect = EffectManager.keyedOn(component, key, id, 'playLoopEffect', false);
    if (effect) start(effect.transformed(size, size, rotation), id, x, y, time, true, folder);
  }

  // biome-ignore format: compact arguments
  static playLoopEffect_anchor(
    component: Target, id: number, x: number, y: number, key: string, anchorX = 0.5, anchorY = 0.5,
    time = DEFAULT_CYCLE, scale = 0, folder = 0, rotation = 0,
  ): void {
    const size = fromTenThousandths(scale);
    EffectManager.playLoopEffectScale(component, id, x, y, key, time, size, size, folder, rotation)
      ?.setAnchor(anchorX, anchorY);
  }

  // biome-ignore format: compact arguments
  static playLoopEffectScale(
    component: Target, id: number, x: number, y: number, key: string, time = DEFAULT_CYCLE, scaleX = 1, scaleY = 1,
    folder = 0, rotation = 0,
  ): SceneEffect | null {
    const effect = EffectManager.keyedOn(component, key, id, 'playLoopEffect', false);
    if (effect) start(effect.transformed(scaleX, scaleY, rotation), id, x, y, time, false, folder);
    return effect;
  }

  // biome-ignore format: compact arguments
  static playSpriteLoopEffectScale(
    container: Target, id: number, x: number, y: number, key: string, time = DEFAULT_CYCLE, scaleX = 1, scaleY = 1,
    folder = 0, rotation = 0,
  ): SceneEffect | null {
    const effect = EffectManager.keyedOn(container, key, id, 'playLoopEffect2', false);
    if (effect) start(effect.transformed(scaleX, scaleY, rotation), id, x, y, time, false, folder);
    return effect;
  }

  /** As `playLoopEffect_anchor`, and always brought to the front. */
  // biome-ignore format: compact arguments
  static playLoopEffect0_1(
    component: Target, id: number, x: number, y: number, anchorX: number, anchorY: number, key: string,
    time = DEFAULT_CYCLE, scale = 0, folder = 0, rotation = 0,
  ): void {
    const size = fromTenThousandths(scale);
    const effect = EffectManager.keyedOn(component, key, id, 'playLoopEffect', true);
    effect?.setAnchor(anchorX, anchorY);
    if (effect) start(effect.transformed(size, size, rotation), id, x, y, time, false, folder);
  }

  /** `scale` in ten-thousandths; 0 keeps the effect's scale. */
  // biome-ignore format: compact arguments
  static playLoopEffect2(
    container: Target, id: number, x: number, y: number, key: string, time = DEFAULT_CYCLE, scale = 0, folder = 0,
  ): SceneEffect | null {
    const effect = EffectManager.keyedOn(container, key, id, 'playLoopEffect2', true);
    if (scale > 0) effect?.scale.set(fromTenThousandths(scale));
    if (effect) start(effect, id, x, y, time, false, folder);
    return effect;
  }

  // biome-ignore format: compact arguments
  static playLoopEffect2_1(
    container: Target, id: number, x: number, y: number, anchorX: number, anchorY: number, key: string,
    time = DEFAULT_CYCLE, folder = 1,
  ): SceneEffect | null {
    const effect = EffectManager.playLoopEffect2(container, id, x, y, key, time, 0, folder);
    effect?.setAnchor(anchorX, anchorY);
    return effect;
  }

  /** `scale` is a plain factor; 0 keeps the effect's scale. */
  // biome-ignore format: compact arguments
  static playLoopEffect3(
    component: Target, id: number, x: number, y: number, key: string, time = DEFAULT_CYCLE, scale = 0, folder = 0,
  ): void {
    const effect = EffectManager.keyedOn(component, key, id, 'playLoopEffect3', true);
    if (scale > 0) effect?.scale.set(scale);
    if (effect) start(effect, id, x, y, time, false, folder);
  }

  /** @param freeSheet frees the effect's sprite sheet at once instead of some seconds later */
  static removeLoopEffect(key = '', freeSheet = false): void {
    const effect = EffectManager.playingDic.get(key);
    if (!effect) return;
    const id = EffectManager.loopEffectStyle(key);
    EffectManager.playingDic.delete(key);
    EffectManager.toPool(effect);
    if (freeSheet) AtlasRES.I.cleanResByName(id);
  }

  /** The effect id under the key, 0 when there is none. */
  static loopEffectStyle(key: string): number {
    return Number(EffectManager.getEffMsg(key)?.getStyle() ?? 0);
  }

  static getEffMsg(key: string): SceneEffect | undefined {
    const effect = EffectManager.playingDic.get(key);
    // Destroyed together with the window that showed it.
    if (!effect?.destroyed) return effect;
    EffectManager.playingDic.delete(key);
    return undefined;
  }

  static setEffectGray(key: string, gray: boolean): void {
    engineUtils.selGray(EffectManager.getEffMsg(key), gray);
  }

  static setLoopEffScaleWin(key: string, scaleX = FULL_SIZE, scaleY = FULL_SIZE): void {
    EffectManager.getEffMsg(key)?.scale.set(scaleX / FULL_SIZE, scaleY / FULL_SIZE);
  }

  static playingDicMark(key: string, effect: SceneEffect): void {
    if (EffectManager.DEBUG_EFFECT) console.log(`${LOG} set obj `, key);
    EffectManager.playingDic.set(key, effect);
  }

  /** Frees the key that holds the effect. */
  static key_toPool(effect: SceneEffect): void {
    for (const [key, playing] of EffectManager.playingDic) {
      if (playing !== effect) continue;
      if (EffectManager.DEBUG_EFFECT) console.log(`${LOG} delete key in `, key);
      EffectManager.playingDic.delete(key);
      return;
    }
  }

  static create(): SceneEffect {
    const effect = EffectManager.effDic.shift() ?? new ManagedEffect(EffectManager.keepSpare);
    effect.restart();
    return effect;
  }

  /** Gives an effect back to the pool that it came from. */
  static toPool(effect: SceneEffect | null): void {
    if (!EffectManager.given(effect, 'toPool')) return;
    if (effect instanceof ManagedEffect) effect.recycle();
    else PoolManager.getInstance().recycle(effect);
  }

  static playEffOver(effect: SceneEffect | null): void {
    if (!EffectManager.given(effect, 'playEffOver')) return;
    const [callback, owner, args] = [effect.getCallbackFun(), effect.getArgThis(), effect.getArgs()];
    // Pooled first: the callback may close the window that shows the effect, or play under its key again.
    effect.setCallback(null);
    EffectManager.toPool(effect);
    callWith(callback, owner, args);
  }

  static playEffOverKey(effect: SceneEffect | null): void {
    if (!EffectManager.given(effect, 'playEffOverKey')) return;
    EffectManager.key_toPool(effect);
    EffectManager.playEffOver(effect);
  }

  static playEffOverSpail(effect: SceneEffect, [callback, owner, arg]: [Done, Owner, unknown]): void {
    EffectManager.playEffOverKey(effect);
    callback?.call(owner, arg);
  }

  private static keepSpare(effect: SceneEffect): void {
    const spares = EffectManager.effDic;
    EffectManager.key_toPool(effect);
    if (!spares.includes(effect)) spares.push(effect);
    if (spares.length > MOST_SPARES) spares.splice(0, DROPPED_SPARES);
  }

  private static given(effect: SceneEffect | null, operation: string): effect is SceneEffect {
    if (!effect && EffectManager.DEBUG_EFFECT) console.log(`${LOG} ${operation} def call is null`);
    return !!effect;
  }

  /** A fresh effect in front of what the target shows. For a hidden target the callback runs instead. */
  private static oneShot(target: Target, callback: Done, owner: Owner, args: unknown): SceneEffect | null {
    if (!isSeen(target)) {
      callWith(callback, owner, args);
      return null;
    }
    const effect = EffectManager.create();
    effect.setCallback(callback, owner, args);
    effect.setPlayDoneFun(EffectManager.playEffOver, EffectManager);
    return target.addChild(effect);
  }

  /** The effect under the key; `done` is used only for a fresh one. */
  private static keyed(key: string, id: number, done: Callback, args: unknown[] | null = null): SceneEffect {
    const name = key || String(id);
    let effect = EffectManager.getEffMsg(name);
    if (!effect) {
      effect = EffectManager.create();
      EffectManager.playingDicMark(name, effect);
      effect.setPlayDoneFun(done, EffectManager, false, args);
    }
    return effect;
  }

  private static keyedOn(target: Target, key: string, id: number, member: string, onTop: boolean): SceneEffect | null {
    if (!exists(target)) {
      console.error(`${LOG} ${member} container empty`, key);
      return null;
    }
    const effect = EffectManager.keyed(key, id, EffectManager.playEffOverKey);
    return onTop || effect.parent !== target ? target.addChild(effect) : effect;
  }
}
