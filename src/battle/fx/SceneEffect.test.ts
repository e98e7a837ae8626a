/*
 * Checks that a reused effect is not disturbed by a sheet requested in its previous use: style 2
 * is loaded beforehand, style 1 arrives only while style 2 is playing.
 */
import { Container } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { serveFiles } from '@/res/testFiles';
import { SceneEffect } from './SceneEffect';

it('plays on when the sheet of its former style arrives late', async () => {
  const clock = setClock(new ManualClock());
  const frame = { x: 0, y: 0, w: 8, h: 8 };
  const server = serveFiles({ '.json': { frames: { 1: frame, 2: frame } }, '.png': 1 });
  AtlasRES.I.forLoad(2, () => {}, null);
  await server.arrive();
  const effect = new Container().addChild(new SceneEffect());
  const host = effect.parent!;
  const ended = vi.fn();
  effect.playEffectOnce(1, 1000);
  effect.recycle();
  host.addChild(effect).playEffectOnce(2, 1000);
  effect.setPlayDoneFun(ended, {});
  clock.advance(900);
  await server.arrive();
  expect(AtlasRES.I.keyRes(1)).not.toBeNull();
  // 900 + 200 ms passes the 1000 ms cycle, so the callback is due unless the late sheet restarted
  // the playback.
  clock.advance(200);
  expect(ended).toHaveBeenCalledTimes(1);
});
