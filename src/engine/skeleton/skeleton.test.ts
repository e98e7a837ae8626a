/*
 * Tests the shared factory and its displays through their public calls, against a clock that is
 * moved by hand. A small JSON skeleton and an atlas are loaded under a name, `built` makes a
 * display and writes down its events, and the position of one slot shows how far an animation has
 * come. The factory outlives each test, so the setup gives it a new clock and normal speed, and
 * the cleanup removes the names. Tests dispose the displays they build, or the data would stay in
 * use.
 */
import { createCanvas } from '@napi-rs/canvas';
import { Container, Texture, TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ManualClock, setClock } from '../clock';
import { SkeletonEv, type SkeletonEvent, skeletons } from './index';

/** A bone that moves 100 pixels to the right in a second and back, with a picture and a slot for a weapon. */
const data = (name: string) => ({
  version: '5.5',
  name,
  frameRate: 24,
  armature: [
    {
      name: 'Armature',
      type: 'Armature',
      frameRate: 24,
      bone: [{ name: 'root' }, { name: 'arm', parent: 'root', transform: { x: 10 } }],
      slot: [
        { name: 'body', parent: 'root' },
        { name: 'jian1', parent: 'arm' },
      ],
      skin: [
        {
          slot: [
            { name: 'body', display: [{ name: 'body' }] },
            { name: 'jian1', display: [{ name: 'jian1' }] },
          ],
        },
      ],
      animation: [
        {
          name: 'idle',
          duration: 24,
          playTimes: 0,
          bone: [
            {
              name: 'arm',
              translateFrame: [
                { duration: 24, tweenEasing: 0 },
                { duration: 0, x: 100 },
              ],
            },
          ],
        },
        {
          name: 'attack',
          duration: 12,
          playTimes: 1,
          bone: [
            {
              name: 'arm',
              translateFrame: [
                { duration: 12, tweenEasing: 0 },
                { duration: 0, x: 100 },
              ],
            },
          ],
        },
        { name: 'fall', duration: 12, playTimes: 1, fadeInTime: 0.1 },
      ],
      defaultActions: [{ gotoAndPlay: 'idle' }],
    },
  ],
});
/**
 * Two pictures of 20 by 20 side by side in a sheet of 64 by 64.
 */
const atlas = {
  SubTexture: [
    { name: 'body', x: 0, y: 0, width: 20, height: 20 },
    { name: 'jian1', x: 20, y: 0, width: 20, height: 20 },
  ],
};
/**
 * A new source on each call, so pictures of two skeletons can be told apart by it.
 */
const picture = () => new Texture({ source: new TextureSource({ width: 64, height: 64 }) });

describe('skeletal actors', () => {
  let clock: ManualClock;

  const add = (name: string) => {
    expect(skeletons.addSkeleton(name, data(name))).toBe(true);
    expect(skeletons.addAtlas(name, atlas, picture())).toBe(true);
  };
  const built = (name = 'hero') => {
    // Adds only what is missing, so a test can load data of its own under the name first.
    if (!skeletons.hasSkeleton(name)) add(name);
    const display = skeletons.build(name)!;
    const events: string[] = [];
    for (const type of Object.values(SkeletonEv)) {
      // Cuts off the nine characters of `skeleton:`, which leaves entries such as `loop idle`.
      display.listen(type, (event: SkeletonEvent) => events.push(`${event.type.slice(9)} ${event.animation}`));
    }
    // The arm rests at 10 and the picture, 20 wide, is centred on it, so its left edge starts at 0
    // and moves to 100.
    return { display, events, x: () => display.getSlot('jian1')!.display!.localTransform.tx };
  };

  beforeEach(() => {
    clock = setClock(new ManualClock());
    // The speed belongs to the shared factory and would otherwise leak from the test that changes
    // it.
    skeletons.timeScale = 1;
    // Vitest runs a function returned from `beforeEach` as the cleanup of that test.
    return () => {
      for (const name of ['hero', 'sword']) {
        skeletons.removeSkeleton(name);
        skeletons.removeAtlas(name);
      }
    };
  });

  it('plays as stored, endlessly or n times, and tells of every pass', () => {
    const { display, events } = built();
    expect(display.play()!.name).toBe('idle');
    // One pass of idle is 24 frames at 24 per second, so 3.1 seconds go past three ends. The spare
    // 100 ms keep the check away from the edge.
    clock.advance(3100);
    expect(events).toEqual(['start idle', 'loop idle', 'loop idle', 'loop idle']);
    events.length = 0;
    display.play('attack', 2);
    // Attack lasts half a second and is asked for twice: after 600 ms one pass is over, after 1200
    // both are.
    clock.advance(600);
    expect(display.isCompleted).toBe(false);
    clock.advance(600);
    expect(events).toEqual(['start attack', 'loop attack', 'loop attack', 'complete attack']);
    expect([display.isPlaying, display.isCompleted, display.lastAnimationName]).toEqual([false, true, 'attack']);
    // An unknown name gives null and leaves the finished animation as the latest one.
    expect(display.play('nothing')).toBeNull();
    expect(display.lastAnimationName).toBe('attack');
    display.dispose();
  });

  it('tells of the end of what begins and ends within one long frame', () => {
    const { display, events } = built();
    display.play('idle');
    clock.advance(100);
    events.length = 0;
    display.play('fall');
    // One frame of five seconds, ten times as long as the animation: its start and its end must
    // both be told, in order.
    clock.tick(clock.now + 5000);
    expect(events).toEqual(['start fall', 'loop fall', 'complete fall']);
    display.dispose();
  });

  it('freezes, slows and plays backwards, by play and for all', () => {
    const { display, events, x } = built();
    display.play('attack')!.timeScale = 0.5;
    clock.advance(500);
    // Half a second at half speed is 0.25 of the 0.5 seconds, so x should be near 50; the bounds
    // leave room for whole frames.
    expect(x()).toBeGreaterThan(45);
    expect(x()).toBeLessThan(60);
    skeletons.timeScale = 0;
    const still = x();
    clock.advance(5000);
    expect(x()).toBe(still);
    skeletons.timeScale = -1;
    // The state still runs at half speed, so 300 ms take it back by 0.15 seconds, from about 50 to
    // about 20.
    clock.advance(300);
    expect(x()).toBeLessThan(still);
    expect(events).toEqual(['start attack']);
    // Another 0.2 seconds back would pass the beginning, which ends the pass when playing
    // backwards.
    clock.advance(400);
    expect(events).toEqual(['start attack', 'loop attack', 'complete attack']);
    expect(x()).toBeCloseTo(0, 0);
    skeletons.timeScale = 1;
    events.length = 0;
    display.play('attack')!.timeScale = -1;
    // A negative speed starts at the far end: 66 ms back from 100 leave about 87.
    clock.advance(66);
    expect(x()).toBeGreaterThan(80);
    clock.advance(500);
    expect(events).toEqual(['start attack', 'loop attack', 'complete attack']);
    display.dispose();
  });

  it('stands still off the world clock and goes on when it is put back', () => {
    const { display, x } = built();
    display.play('idle');
    skeletons.detach(display);
    clock.advance(500);
    // Half a second has gone by, but not for a detached display, so the picture is still at its
    // start.
    expect(x()).toBeCloseTo(0);
    skeletons.attach(display);
    clock.advance(500);
    expect(x()).toBeGreaterThan(40);
    display.dispose();
  });

  it('empties a slot, lends it any display or one of another skeleton, and takes it back', () => {
    const { display } = built();
    add('sword');
    const slot = display.getSlot('jian1')!;
    const own = slot.display as Container & { texture: Texture };
    const first = own.texture;
    slot.display = null;
    expect(slot.display).toBeNull();
    const lent = new Container();
    slot.display = lent;
    // A tick must not bring the slot's own picture back.
    clock.advance(66);
    expect(lent.parent).toBe(display);
    expect(skeletons.replaceSlot(slot, 'sword', 'Armature', 'jian1', 'jian1')).toBe(true);
    // The sword's atlas has its own source, so a different one proves where the picture came from.
    expect((slot.display as unknown as { texture: Texture }).texture.source).not.toBe(first.source);
    expect(lent.parent).toBeNull();
    display.reset();
    expect((display.getSlot('jian1')!.display as unknown as { texture: Texture }).texture).toBe(first);
    display.dispose();
    // Disposing a display doesn't destroy what was lent to it.
    expect(lent.destroyed).toBe(false);
  });

  it('is hit where its pictures cover, not in their boxes', () => {
    const canvas = createCanvas(64, 64);
    // Only the left 10 of the body's 20 pixels are filled; the rest of the sheet stays
    // transparent.
    canvas.getContext('2d').fillRect(0, 0, 10, 20);
    const source = new TextureSource({ width: 64, height: 64, resource: canvas });
    // Loaded before `built`, which then finds the name and doesn't add the blank picture.
    skeletons.addSkeleton('hero', data('hero'));
    skeletons.addAtlas('hero', atlas, new Texture({ source }));
    const { display } = built();
    // The body's picture lies around the root, 20 pixels wide; only its left half is drawn.
    expect([display.slotAt(-5, 5), display.slotAt(5, 5), display.hitShape(-15, 5)]).toEqual(['body', '', false]);
    display.getSlot('body')!.visible = false;
    clock.advance(33);
    expect(display.hitShape(-5, 5)).toBe(false);
    display.dispose();
  });

  it('keeps data alive for the displays that still use it', () => {
    const warn = vi.spyOn(console, 'warn');
    const { display, events } = built();
    display.play('idle');
    skeletons.removeSkeleton('hero');
    skeletons.removeAtlas('hero');
    // The name is gone for new displays, while the one built earlier plays on below.
    expect(skeletons.build('hero')).toBeNull();
    clock.advance(1100);
    expect(events).toContain('loop idle');
    // Compared with a count taken here, since the factory is shared by all tests.
    const live = skeletons.live;
    display.dispose();
    // The second call must change nothing, or the count would fall twice.
    display.dispose();
    expect(skeletons.live).toBe(live - 1);
    expect([display.play('idle'), display.getSlot('body'), display.duration('idle')]).toEqual([null, null, 0]);
    // One more tick is needed: it finds nothing attached and takes the callback off the clock.
    clock.advance(100);
    expect(clock.pending.frames).toBe(0);
    expect(warn).not.toHaveBeenCalled();
  });

  it('refuses data that it cannot read', () => {
    // Refused data makes the factory warn and may trip the runtime's assertions; both are kept out
    // of the test output.
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.spyOn(console, 'assert').mockImplementation(() => {});
    // Forty zero bytes have no valid header, an empty object has no skeleton in it, and the atlas
    // below lacks its `SubTexture` list.
    expect(skeletons.addSkeleton('bad', new Uint8Array(40))).toBe(false);
    expect(skeletons.addSkeleton('bad', {})).toBe(false);
    expect(skeletons.addAtlas('bad', {}, picture())).toBe(false);
    expect(skeletons.build('bad')).toBeNull();
  });
});
