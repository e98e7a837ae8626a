/*
 * Takes skeletal figures from the shared pool, plays actions on them and gives them back.
 * `takeFigure` may return null, which `loopAction` and `releaseFigure` accept but `playOnce` does
 * not.
 */
import type { Container } from 'pixi.js';
import type { Registry } from '@/core/registry';
import { PoolManager } from '@/res/pools/PoolManager';

/** Pooled skeletal figures for windows that direct their actions themselves. */

export type Figure = InstanceType<Registry['DragonPlayer']>;

export function takeFigure(area: Container): Figure | null {
  const figure = PoolManager.getInstance().create<Figure>(PoolManager.CDBPLAYER);
  if (!figure) return null;
  figure.setStatic();
  figure.setShadow(false);
  return area.addChild(figure);
}

export function releaseFigure(figure: Figure | null): void {
  if (!figure) return;
  // The pool hands the figure to others, so a pending `done`, a changed scale and a hidden state
  // must not go with it.
  figure.cancelPlayDoneFun();
  figure.scale.set(1);
  figure.visible = true;
  PoolManager.getInstance().recycle(figure);
}

export const loopAction = (figure: Figure | null, action: string): void => figure?.anctionPlay(action, 1, 0);

export function playOnce(figure: Figure, action: string, done: () => void): void {
  figure.playAction(action, -1, true, done, figure, 0, 1, null, 1);
}
