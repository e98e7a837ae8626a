import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { UILoader, type UIObject } from '@/engine/ui';
import type { Scope } from './Scope';

const LOOK = 50;
const FADE = 150;
/** A lost picture doesn't keep the rest away. */
const LONGEST = 1500;

const awaitsPictures = (object: Container): boolean =>
  object.visible && (object instanceof UILoader ? object.isLoading : object.children.some(awaitsPictures));

/** All pictures that the window asks for have come, or can't be had. */
export const hasPictures = (window: Container): boolean => !window.children.some(awaitsPictures);

/** Keeps a window out of sight until its pictures have come, so that nobody sees it being put together. */
export function appearWhole(window: UIObject, eL: Scope): void {
  const last = clock.now + LONGEST;
  const look = () => {
    if (clock.now < last && !hasPictures(window)) return;
    eL.cancel(look);
    Tween.get(window).to({ alpha: 1 }, FADE);
  };
  window.alpha = 0;
  eL.every(LOOK, look);
  eL.atStop(() => {
    Tween.removeTweens(window);
    window.alpha = 1;
  });
}
