/*
 * Loads a one-component package from served files and checks where its transition leaves the dot.
 */
import { expect, it } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { component, definePackage, graph } from '@/engine/ui/author';
import { serveFiles } from '@/res/testFiles';
import { UiEffect } from './UiEffect';

it('plays the transition of its package once and stays', async () => {
  const clock = setClock(new ManualClock());
  const t0 = { steps: [{ target: 'dot', at: 0, ms: 200, prop: 'x', from: 0, to: 50 }] } as const;
  const flash = component([10, 10], { dot: graph([0, 0, 10, 10], { shape: 'rect' }) }, { transitions: { t0 } });
  const files = serveFiles({ 'flash.json': definePackage('flash', { flash }), 'flash.png': 1 });
  const effect = new UiEffect();
  effect.loadUrl('flash');
  await files.arrive();
  // The load has to arrive before the clock moves. 500 ms then go well past the 200 ms step, so x
  // must rest at its end value, 50.
  clock.advance(500);
  expect(effect.getChildByLabel('dot', true)!.x).toBe(50);
});
