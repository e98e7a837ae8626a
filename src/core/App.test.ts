/*
 * Takes a headless stage through the handover to the game module and the fade that follows. Time
 * comes from a manual clock, so the alphas can be read at chosen moments of the tween.
 */
import { expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { UILoader } from '@/engine/ui';
import { App } from './App';
import { LayerManager } from './launch/LayerManager';
import { provide, type Registry } from './registry';

test('the game module takes the layers over and fades them in', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  LayerManager.init(stage);
  class MyGLoader extends UILoader {}
  provide({ MyGLoader } as unknown as Partial<Registry>);
  App.LoaderToMainBridge();
  expect([UILoader.type, App.adLayer.eventMode]).toEqual([MyGLoader, 'none']);
  App.gradShow();
  const alphas = () => [App.gameLayer.alpha, App.uiLayer.alpha];
  expect(alphas()).toEqual([0, 0]);
  clock.advance(300);
  // A circular start: half the time is less than half the way.
  expect(alphas()[0]).toBeGreaterThan(0);
  // Halfway through 600 ms, circIn gives 1 - √(1 - 0.5²), about 0.13.
  expect(alphas()[0]).toBeLessThan(0.3);
  // This makes 700 ms in all, past the end, where alpha must stop at exactly 1.
  clock.advance(400);
  expect(alphas()).toEqual([1, 1]);
});
