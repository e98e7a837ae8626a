/*
 * Lends out pooled skeletal players and provides the silhouette effect for figures. Each actor
 * from takeActor should come back through releaseActor, which clears what a show has changed.
 */
import type { Container } from 'pixi.js';
import type { Registry } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';

export type Actor = InstanceType<Registry['DragonPlayer']>;

const SILHOUETTE = 0x110000;
const EMERGE_MS = 1300;

/** A pooled skeletal player without movement or shadow. */
export function takeActor(holder: Container): Actor {
  const actor = PoolManager.getInstance().create<Actor>(PoolManager.CDBPLAYER)!;
  actor.setStatic();
  actor.setShadow(false);
  return holder.addChild(actor);
}

export function releaseActor(actor: Actor): void {
  // Everything is undone before recycling, because the pool may hand the same object to the next
  // taker, who expects scale 1 and plain colours.
  Tween.removeTweens(actor);
  actor.cancelPlayDoneFun();
  actor.scale.set(1);
  darken(actor, false);
  PoolManager.getInstance().recycle(actor);
}

export const darken = (actor: Actor, isDark: boolean): void => actor.setMixColor(isDark ? SILHOUETTE : undefined);

/** Shows a silhouette that settles at that scale and then takes its colours. */
export function emerge(actor: Actor, scale: number): void {
  // Darkened before the tween starts, so the true colours stay hidden until the 1300 ms are over.
  darken(actor, true);
  Tween.get(actor)
    .to({ 'scale.x': scale, 'scale.y': scale }, EMERGE_MS, 'circInOut')
    .call(() => darken(actor, false));
}
