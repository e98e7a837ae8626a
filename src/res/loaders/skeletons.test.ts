/*
 * Checks the loader that fetches the three files of a skeletal animation and the store that
 * builds, pools and frees its displays. The loader tests count requests and callbacks on a fake
 * file server, including recycled loaders, changed wishes, failures and the wait for a pack. The
 * last test follows displays through building, reuse and disposal with a clock moved by hand.
 * Loaded files live in the shared `res`, so they are destroyed after each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { res } from '@/engine/res';
import { type SkeletonDisplay, skeletons } from '@/engine/skeleton';
import { serveFiles } from '../testFiles';
import { DragonLoader } from './DragonLoader';
import { DragonRES } from './DragonRES';

/**
 * The smallest skeleton that can play: one bone, one slot and two animations of 24 frames at 24
 * frames a second, so 1 s each.
 */
const skeleton = {
  version: '5.5',
  name: 'any',
  frameRate: 24,
  armature: [
    {
      name: 'Armature',
      type: 'Armature',
      bone: [{ name: 'root' }],
      slot: [{ name: 'body', parent: 'root' }],
      skin: [{ slot: [{ name: 'body', display: [{ name: 'body' }] }] }],
      animation: ['idle', 'walk'].map((name) => ({ name, duration: 24, playTimes: 0 })),
      defaultActions: [{ gotoAndPlay: 'idle' }],
    },
  ],
};
const atlas = { SubTexture: [{ name: 'body', x: 0, y: 0, width: 8, height: 8 }] };

describe('skeletal animations', () => {
  let clock: ManualClock;
  let server: ReturnType<typeof serveFiles>;

  beforeEach(() => {
    clock = setClock(new ManualClock());
    // The keys are endings of addresses, so one entry serves both `5_1` and `6_1`, and
    // `x1_tex.png` of the last test as well.
    server = serveFiles({ '_ske.dbbin': new Uint8Array(4), '1_tex.json': atlas, '1_tex.png': 1 });
    // Vitest runs a function returned from `beforeEach` after the test. Without this cleanup the
    // next test would find the files loaded and ask the server for nothing.
    return () => {
      for (const name of ['5_1', '6_1']) {
        for (const tail of ['_ske.dbbin', '_tex.json', '_tex.png']) {
          res.destroyRes(`app/resource/assets/kvl_dragonbone/${name}${tail}`);
        }
      }
    };
  });

  it('fetches each file once for ten actors of one style, also when one of them goes away meanwhile', async () => {
    const done = vi.fn();
    const loaders = Array.from({ length: 10 }, () => DragonLoader.create());
    for (const loader of loaders) loader.loadLonggu('5_1', done, loader);
    DragonLoader.recycle(loaders[0]!);
    // Recycled twice on purpose: the pool must take the loader once, or two later callers would
    // share it. The two `create` calls below check this.
    DragonLoader.recycle(loaders[0]!);
    await server.arrive();
    expect(server.asked).toHaveLength(3);
    // Ten asked, but the recycled loader no longer reports.
    expect(done).toHaveBeenCalledTimes(9);
    expect(loaders[1]!.isLoadDone()).toBe(true);
    expect(loaders[1]!.textureData).toEqual(atlas);
    expect(DragonLoader.create()).toBe(loaders[0]);
    expect(DragonLoader.create()).not.toBe(loaders[0]);
    // Complete, and asked again: answered at once.
    loaders[1]!.loadLonggu('5_1', done, loaders[1]!);
    expect(done).toHaveBeenCalledTimes(10);
  });

  it('tells only the last one who asked a loader, and nobody of a name that is no longer wanted', async () => {
    const [first, second, third] = [vi.fn(), vi.fn(), vi.fn()];
    const loader = DragonLoader.create();
    loader.loadLonggu('5_1', first, loader);
    loader.loadLonggu('5_1', second, loader);
    // A loader has one wish at a time: this call replaces the name and the callback, so the files
    // of `5_1` may still arrive but nobody is told.
    loader.loadLonggu('6_1', third, loader);
    await server.arrive();
    expect([first, second].map((one) => one.mock.calls.length)).toEqual([0, 0]);
    expect(third.mock.calls).toEqual([['6_1']]);
  });

  it('reports a failed file and loads it anew when asked again', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    delete server.files['1_tex.png'];
    const done = vi.fn();
    const loader = DragonLoader.create();
    loader.loadLonggu('5_1', done, loader);
    await server.arrive();
    // The callback carries only the name, for success and failure alike; `isLoadDone` tells them
    // apart.
    expect(done.mock.calls).toEqual([['5_1']]);
    expect(loader.isLoadDone()).toBe(false);
    server.files['1_tex.png'] = 1;
    loader.loadLonggu('5_1', done, loader);
    await server.arrive();
    expect(done).toHaveBeenCalledTimes(2);
    expect(loader.isLoadDone()).toBe(true);
  });

  it('waits for the pack first, unless newer copies lie on the content server', async () => {
    // Holds the callback given to the stubbed pack loader, so that the test decides when the pack
    // lands.
    let landed: ((name: string, type: number, ok: boolean) => void) | null = null;
    const newer: string[] = [];
    WebParamInfo.getInfo().releaseType = 'ios';
    // These stubs switch on the way through packs; `newer` starts empty, so no file counts as
    // newer on the content server.
    provide({
      ConfigUtil: { resExtra_start: true },
      GameLoad: { hasCdn_batch: (files: string[]) => files.every((file) => newer.includes(file)) },
      ResExtra: {
        actZip_toDown_dragonBone: () => true,
        zipUrl_ske: () => false,
        I: {
          able_zip_dragonBone: (_name: string, callback: () => void, owner: object) => (landed = callback.bind(owner)),
        },
      },
    } as never);
    const done = vi.fn();
    const loader = DragonLoader.create();
    loader.loadLonggu('5_1', done, loader);
    await server.arrive();
    // Nothing may be asked for while the pack is on its way.
    expect(server.asked).toEqual([]);
    // The pack failed, and the loader then fetches the single files all the same.
    landed!('5', 2, false);
    await server.arrive();
    expect(done).toHaveBeenCalledTimes(1);
    // All three files must be listed, because the stub asks for `every`. The second load then
    // finishes without `landed` being called again.
    for (const end of ['_ske.dbbin', '_tex.json', '_tex.png']) newer.push(`resource/assets/kvl_dragonbone/6_1${end}`);
    loader.loadLonggu('6_1', done, loader);
    await server.arrive();
    expect(done).toHaveBeenCalledTimes(2);
    // Settings and registry outlive this test, so they are put back for the one that follows.
    WebParamInfo.getInfo().releaseType = '';
    provide({ ConfigUtil: undefined, GameLoad: undefined, ResExtra: undefined } as never);
  });

  const build = (name: string): SkeletonDisplay =>
    DragonRES.buildArmatureDisplay(name, skeleton as never, atlas, res.getRes('app/resource/x1_tex.png'))!;

  it('reuses displays and frees a style only when uses change after its time, or at once when told', async () => {
    // `build` reads this picture from `res`, so it has to be loaded before the first display is
    // made.
    res.getResByUrl('app/resource/x1_tex.png', () => {}, null, 'image');
    await server.arrive();
    DragonRES.changeDResUse('7', '');
    const display = build('7');
    // Leaves marks on the display, to show further down that the pool hands it out reset.
    display.alpha = 0.5;
    display.scale.set(-2, 2);
    // The skeleton has no `attack`, so `idle` plays instead, and the length asked for below is -4
    // rather than a time.
    expect(DragonRES.anctionPlay(display, 'attack', 1, 2)).toBe('idle');
    expect(DragonRES.lenAnimations('attack', display)).toBe(-4);
    expect(DragonRES.lenAnimations('walk', display)).toBe(1);
    expect(DragonRES.destoryArmatureDisplay(display, '7')).toBe(true);
    const again = build('7');
    expect(again).toBe(display);
    expect([again.alpha, again.scale.x, again.isPlaying]).toEqual([1, 1, false]);
    // A count of 0 plays without end, which `inLoop` confirms.
    DragonRES.anctionPlay(again, 'walk', 0);
    expect([DragonRES.curPlaying(again), DragonRES.inLoop(again)]).toEqual(['walk', true]);
    clock.advance(500);
    // 500 ms on the clock should bring the animation to about 0.5 s; the bound leaves room for the
    // steps of the ticker.
    expect(again.lastState!.currentTime).toBeGreaterThan(0.4);

    DragonRES.changeDResUse('0', '7');
    DragonRES.destoryArmatureDisplay(again, '7');
    clock.advance(60_000);
    // Time alone frees nothing: even after 60 s without use the data stays until the next change
    // of use, here that of style 8.
    expect(DragonRES.hasSkeletonData('7')).toBe(true);
    DragonRES.changeDResUse('8', '');
    expect(DragonRES.hasSkeletonData('7')).toBe(false);
    // Freeing the style also disposes of the display that lay in its pool.
    expect([again.disposed, skeletons.live]).toEqual([true, 0]);

    DragonRES.destoryArmatureDisplay(build('8'), '8');
    DragonRES.changeDResUse('', '8');
    // Frees the idle style without any waiting; the second call finds nothing left and answers
    // false.
    expect([DragonRES.poolCleanFree(), DragonRES.poolCleanFree()]).toEqual([true, false]);
    expect([DragonRES.hasSkeletonData('8'), skeletons.live]).toEqual([false, 0]);
  });
});
