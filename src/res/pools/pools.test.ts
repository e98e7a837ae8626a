/*
 * Pooled objects are sent through `PoolManager` and counted pictures through `ResManager`, and the
 * reports of free memory through `ResControl`. All three keep their state between tests, so the
 * tests empty a pool, reset a counter or give back what they hold before others rely on it.
 * Pictures are loaded from served files, so that a sweep can be judged by what is left in the
 * `res` cache.
 */
import { Container } from 'pixi.js';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { res } from '@/engine/res';
import { serveFiles } from '../testFiles';
import { PoolManager } from './PoolManager';
import { ResControl } from './ResControl';
import { ResManager } from './ResManager';

/**
 * Counts its resets, which shows whether a second return was ignored.
 */
class Number2 extends Container {
  recycled = 0;
  recycle(): void {
    this.recycled++;
  }
}
/**
 * Pools go by constructor, so a subclass has a pool apart from its parent's.
 */
class Portal extends Number2 {}
/**
 * The scale set here shows that `create` leaves new objects as they were built.
 */
class Npc extends Number2 {
  constructor() {
    super();
    this.scale.set(2);
  }
}
class Stray extends Number2 {}

describe('object pools', () => {
  provide({ RoundFly2: Number2, ScenePortal: Portal, SceneNpc: Npc } as never);
  const pool = PoolManager.getInstance();

  // The last one kept comes out first. Of 75 with a cap of 60, the first 60 stay, so the 60th is
  // handed out and 59 remain. Without a cap, the 31st cuts the pool to 15, while 30 all stay.
  it.each([
    [PoolManager.CRoundFly2, 75, 60],
    [PoolManager.CScenePortal, 31, 15],
    [PoolManager.CScenePortal, 30, 30],
  ])('%s with %i idle ones hands out the %ith', (key, count, expected) => {
    // The manager is shared, so what earlier rows left idle has to be taken out first.
    while (pool.idle(key)) pool.create(key);
    // All are created before one is returned; otherwise the same object would come out again and
    // again.
    const all = Array.from({ length: count }, () => pool.create<Number2>(key)!);
    for (const one of all) pool.recycle(one);
    expect(pool.create(key)).toBe(all[expected - 1]);
    expect(pool.idle(key)).toBe(expected - 1);
  });

  it('resets what comes back, takes it once, and keeps no class that was never asked for', () => {
    const parent = new Container();
    const one = parent.addChild(pool.create<Number2>(PoolManager.CRoundFly2)!);
    one.position.set(5, 6);
    one.visible = false;
    one.scale.set(3);
    // It may have come from the idle ones of the rows above, with a reset already counted.
    one.recycled = 0;
    const idle = pool.idle(PoolManager.CRoundFly2);
    pool.recycle(one);
    // The pool already has it, so `recycle` returns before the reset and the count stays at 1.
    pool.recycle(one);
    expect([one.parent, one.x, one.visible, one.recycled]).toEqual([null, 0, true, 1]);
    expect(pool.idle(PoolManager.CRoundFly2)).toBe(idle + 1);
    // The scale of 3 is undone here, on the way out, and not when the object came back.
    expect(pool.create<Number2>(PoolManager.CRoundFly2)!.scale.x).toBe(1);
    expect(pool.create<Npc>(PoolManager.CSceneNpc)!.scale.x).toBe(2);
    const stray = new Stray();
    // No pool exists for this class, so nothing can spot the repeat and both calls reset it.
    pool.recycle(stray);
    pool.recycle(stray);
    expect(stray.recycled).toBe(2);
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect(pool.create('Stray')).toBeNull();
    expect(warn).toHaveBeenCalled();
  });
});

describe('pictures counted by address', () => {
  let clock: ManualClock;
  const { arrive } = serveFiles({ 'a.png': 1, 'b.png': 1 });
  // Puts the files into the cache without counting a user for them.
  const load = async (...names: string[]) => {
    for (const name of names) res.getResByUrl(name, () => {}, null, 'image');
    await arrive();
  };
  const loaded = (...names: string[]) => names.filter((name) => res.getRes(name));

  beforeEach(() => {
    clock = setClock(new ManualClock());
  });

  it('frees by the sweep what nobody holds any more', async () => {
    const pictures = ResManager.instance;
    await load('a.png', 'b.png');
    // Nobody has taken b.png, so this is ignored and doesn't put it up for the sweep.
    pictures.release('b.png');
    pictures.retain('a.png');
    pictures.release('a.png');
    // A release too many doesn't push the count below 0: the next `retain` brings it to 1, and the
    // sweep spares the picture.
    pictures.release('a.png');
    pictures.retain('a.png');
    pictures.loopRelease();
    expect(loaded('a.png', 'b.png')).toEqual(['a.png', 'b.png']);
    expect(pictures.count('a.png')).toBe(1);
    expect(pictures.changeIconUrl('b.png', 'a.png')).toBe('b.png');
    pictures.loopRelease();
    expect(loaded('a.png', 'b.png')).toEqual(['b.png']);
    pictures.release('b.png');
    pictures.loopRelease();
    clock.advance(1);
  });

  it('lets a module hold an address once a key and give all back', () => {
    const pictures = ResManager.instance;
    pictures.SaveMosuleIconDic('bag', 7, 'x');
    // Key 7 is taken, so y is neither stored nor held. The _110 variant below has the key 7_110
    // and fits beside it.
    pictures.SaveMosuleIconDic('bag', 7, 'y');
    pictures.SaveMosuleIconDic_110('bag', 7, 'z');
    pictures.SaveMosulePicDic('bag', 'x');
    // Pictures use the address as their key, so the repeat adds nothing. x ends at 2: one hold as
    // an icon, one as a picture.
    pictures.SaveMosulePicDic('bag', 'x');
    pictures.SaveMosulePicDic('bag', null);
    const counts = () => ['x', 'y', 'z'].map((address) => pictures.count(address));
    expect(counts()).toEqual([2, 0, 1]);
    pictures.deleteModuleIcon('bag');
    // The set is gone after the first call; x keeps the hold of its picture.
    pictures.deleteModuleIcon('bag');
    expect(counts()).toEqual([1, 0, 0]);
    pictures.deleteModulePicDic('bag');
    expect(counts()).toEqual([0, 0, 0]);
  });

  it('keeps the reports of free memory', () => {
    // 0 and undefined are skipped, 800 becomes the start, and 500 gives floor(500 / 800 * 100) =
    // floor(62.5) = 62.
    for (const data of [0, undefined, 800, 500]) ResControl.receiveRam({ data });
    expect([ResControl._startRAM, ResControl._nowRAM, ResControl._pRAM]).toEqual([800, 500, 62]);
  });
});
