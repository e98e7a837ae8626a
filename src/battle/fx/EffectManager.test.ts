/*
 * Checks the effect manager's timing, keys, scales and pooling on a clock that moves only when
 * told, with sheets of four identical frames. A and B are loaded once before the tests; MISSING is
 * not. Each test plays into a fresh host, and the clean-up after it destroys that host and runs
 * one more step of the clock so that its effects are freed. Clock, pools and language table are
 * shared by all tests.
 */
import { Container } from 'pixi.js';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { FioLang } from '@/core/text/FioLang';
import { ManualClock, setClock } from '@/engine/clock';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { PoolManager } from '@/res/pools/PoolManager';
import { serveFiles } from '@/res/testFiles';
import '.';
import { DelayEffect } from './DelayEffect';
import { EffectManager as Effects } from './EffectManager';
import type { SceneEffect } from './SceneEffect';

const clock = setClock(new ManualClock());
const frame = { x: 0, y: 0, w: 20, h: 10 };
const files = serveFiles({ '.json': { frames: { 1: frame, 2: frame, 3: frame, 4: frame } }, '.png': 1 });
const [A, B, MISSING] = [1, 2, 3];
let host = new Container();

beforeAll(async () => {
  for (const id of [A, B]) {
    AtlasRES.I.changeResUse(id);
    AtlasRES.I.forLoad(id, () => {}, null);
  }
  await files.arrive();
});

afterEach(() => {
  host.destroy();
  clock.advance(33);
  host = new Container();
});

const shown = (key: string) => Effects.getEffMsg(key)?.bmp.texture.label;

it('shows every frame within the cycle time, then calls back and goes', () => {
  const done = vi.fn();
  const effect = Effects.playOneEffectScale(host, A, 0, 0, 800, 1, 1, done, null, [1, 2])!;
  const labels = new Set<string | undefined>();
  // Four frames in 800 ms are 200 ms each; the loop samples every 33 ms and stops at 792, just
  // before the end. The 66 ms after it cross 800.
  for (let time = 0; time < 790; time += 33) {
    labels.add(effect.bmp.texture.label);
    clock.advance(33);
  }
  expect([...labels]).toEqual(['1', '2', '3', '4']);
  clock.advance(66);
  expect(done.mock.calls).toEqual([[1, 2]]);
  expect(host.children).toEqual([]);
});

it.each([{ visible: false }, { alpha: 0.09 }])('only calls back on a host with %o', (look) => {
  const done = vi.fn();
  Effects.playOnceUIEffect(Object.assign(host, look), A, 0, 0, 800, done, null, 'arg');
  expect(done.mock.calls).toEqual([['arg']]);
  expect(host.children).toEqual([]);
});

it('goes on under a busy key, and starts over only for another effect', () => {
  Effects.playLoopEffect(host, A, 0, 0, 'key', 800);
  clock.advance(500);
  Effects.playLoopEffect(host, A, 7, 0, 'key', 800);
  // 500 ms into a cycle of 800 is the third frame, and it stays when the second call moves the
  // effect to 7.
  expect([shown('key'), host.children.map(({ x }) => x)]).toEqual(['3', [7]]);
  Effects.playLoopEffect(host, B, 7, 0, 'key', 800);
  expect([shown('key'), Effects.loopEffectStyle('key')]).toEqual(['1', B]);
  Effects.removeLoopEffect('key');
  expect([host.children, Effects.loopEffectStyle('key')]).toEqual([[], 0]);
});

it('keeps the first callback of a busy key, which may play under that key again', () => {
  const again = vi.fn(() => Effects.playLoopEffect(host, B, 0, 0, '1'));
  const second = vi.fn();
  Effects.playOnceUIEffect2(host, A, 0, 0, 300, true, 0, '', 1, again, null, 'arg');
  Effects.playOnceUIEffect2(host, A, 0, 0, 300, true, 0, '', 1, second);
  clock.advance(500);
  expect([again.mock.calls, second.mock.calls]).toEqual([[['arg']], []]);
  // An entry cleared after the callback instead of before it would take B along and leave 0 here.
  expect([Effects.loopEffectStyle('1'), host.children.length]).toEqual([B, 1]);
});

it('reads scales by the rule of each member, and places the anchor', () => {
  Effects.playLoopEffect_anchor(host, A, 0, 0, 'key', 0.5, 1, 800, 20_000);
  const effect = Effects.getEffMsg('key')!;
  // A scale of 20,000 ten-thousandths is 2; anchors 0.5 and 1 on a frame of 20 by 10 both come to
  // -10.
  expect([effect.scale.x, effect.bmp.x, effect.bmp.y]).toEqual([2, -10, -10]);
  const scaleAfter = (member: 'playLoopEffect' | 'playLoopEffect2' | 'playLoopEffect3', scale: number) => {
    Effects[member](host, A, 0, 0, 'key', 800, scale);
    return effect.scale.x;
  };
  // The order matters, since all four calls reuse one effect: 0 leaves the earlier 2 in
  // `playLoopEffect2` but resets to 1 in `playLoopEffect`.
  expect([
    scaleAfter('playLoopEffect2', 0),
    scaleAfter('playLoopEffect3', 3),
    scaleAfter('playLoopEffect', 0),
    scaleAfter('playLoopEffect', 1.5),
  ]).toEqual([2, 3, 1, 1.5]);
});

it('takes the time of the language table over that of a delayed play', () => {
  FioLang.parseConfig(`st_${B}=200`);
  const delayed = new DelayEffect(host, B, 0, 0, 'late', 5000, 300, 0, 0, 0, 1);
  // Checks fall at 250, 350 and 750 ms: before the delay of 300, during the play, and after its
  // 200 ms from the table, when 5000 would still be showing.
  const counts = [250, 100, 400].map((ms) => {
    clock.advance(ms);
    return host.children.length;
  });
  delayed.destroy();
  expect(counts).toEqual([0, 1, 0]);
});

it('gives a missing sheet up after ten seconds, unless it loops', () => {
  const done = vi.fn();
  Effects.playOnceUIEffect(host, MISSING, 0, 0, 800, done);
  Effects.playLoopEffect(host, MISSING, 0, 0, 'key');
  clock.advance(9900);
  expect(done).not.toHaveBeenCalled();
  clock.advance(300);
  expect([done.mock.calls.length, Effects.loopEffectStyle('key')]).toEqual([1, MISSING]);
});

it('frees the effects of a destroyed host without calling back', () => {
  const done = vi.fn();
  // Matching this count at the end shows that neither effect left a frame callback behind.
  const before = clock.pending.frames;
  Effects.playOnceUIEffect(host, A, 0, 0, 800, done);
  Effects.playLoopEffect(host, A, 0, 0, 'key');
  host.destroy();
  clock.advance(33);
  expect([clock.pending.frames, Effects.playingDic.size, done.mock.calls]).toEqual([before, 0, []]);
});

it('returns each effect to the pool that it came from, and keeps 16 of 31 spares', () => {
  const pools = PoolManager.getInstance();
  const plain = pools.create<SceneEffect>(PoolManager.CSceneEffect)!;
  Effects.effDic.length = 0;
  const managed = Array.from({ length: 31 }, (_, i) => Effects.playLoopEffect2(host, A, 0, 0, `key${i}`));
  // Effects of the manager go back through `pools` and the plain one through the manager, so each
  // must find its own way home. Of 31, the first 15 returned are gone and 15 to 30 stay, in order.
  for (const effect of managed) pools.recycle(effect);
  Effects.toPool(plain);
  expect(Effects.effDic.map((effect) => managed.indexOf(effect))).toEqual(Array.from({ length: 16 }, (_, i) => 15 + i));
  expect([pools.idle(PoolManager.CSceneEffect), Effects.playingDic.size]).toEqual([1, 0]);
});
