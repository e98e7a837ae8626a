import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { UILoader, type UIObject, type UIWindow } from '@/engine/ui';
import type { Scope } from './Scope';

const LOOK = 50;
const FADE = 150;
/** A lost picture doesn't keep the rest away. */
const LONGEST = 1500;

/** How many pictures are on their way. */
export function picturesLeft(object: Container): number {
  if (!object.visible) return 0;
  if (object instanceof UILoader) return Number(object.isLoading);
  return object.children.reduce((sum, child) => sum + picturesLeft(child), 0);
}

/** All pictures that the window asks for have come, or can't be had. */
export const hasPictures = (window: Container): boolean => window.children.every((child) => picturesLeft(child) === 0);

/** Calls back, at once or later, when the parts have their pictures. They may be hidden. */
export function withPictures(parts: readonly Container[], eL: Scope, act: () => unknown): void {
  const last = clock.now + LONGEST;
  const look = () => {
    if (clock.now < last && !parts.every(hasPictures)) return;
    eL.cancel(look);
    act();
  };
  eL.every(LOOK, look);
  look();
}

/** Keeps a window out of sight until its pictures have come, so that nobody sees it being put together. */
export function appearWhole(window: UIObject, eL: Scope): void {
  window.alpha = 0;
  eL.after(LOOK, () => withPictures([window], eL, () => Tween.get(window).to({ alpha: 1 }, FADE)));
  eL.atStop(() => {
    Tween.removeTweens(window);
    window.alpha = 1;
  });
}

/**
 * The same for a window that has opened over a map, where time goes on. It isn't drawn meanwhile, and touches go on to
 * the map.
 */
export function drawWhole(window: UIWindow): void {
  if (!window.isShowing || hasPictures(window)) return;
  const last = clock.now + LONGEST;
  const look = () => {
    if (window.isShowing && clock.now < last && !hasPictures(window)) return;
    clock.offFrame(look);
    if (!window.disposed) window.renderable = true;
  };
  window.renderable = false;
  clock.onFrame(look);
}
