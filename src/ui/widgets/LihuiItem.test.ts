import { Container } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/core/const/GConst';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { provide, type Registry } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { LihuiItem } from './LihuiItem';

/** An actor that is built when the test says so, and whose actions last 3 s. */
class Actor extends Container {
  isBuilt = false;
  style = '';
  playing = '';
  paused = false;
  built = (): void => {};
  animationNames = ['idle', 'click_1', 'open'];

  /**
   * Only stores the callback; nothing counts as loaded until the test calls built, which lets it
   * finish the parts one at a time.
   */
  setDStyle(style: string, callback: (argument: unknown) => void, owner: object, argument: unknown): void {
    this.style = style;
    this.built = () => {
      this.isBuilt = true;
      callback.call(owner, argument);
    };
  }

  /**
   * The gaps skip arguments that don't matter here: speed is the seventh and times the ninth.
   */
  playAction(...[name, , , , , , speed, , times]: unknown[]): void {
    this.playing = `${name} ×${times} @${speed}`;
  }

  anctionPlay(name: string, speed: number, times: number): void {
    this.playing = `${name} ×${times} @${speed}`;
  }

  /**
   * An unknown action has a negative length, by which it can be told from a real one.
   */
  animLen = (name: string) => (this.animationNames.includes(name) ? 3 : -4);
  hitTestPoint = (x: number) => x < 100;
  toPause(pause: boolean): void {
    this.paused = pause;
  }
  setStatic(): void {}
  setShadow(): void {}
  showShadow(): void {}
  cancelPlayDoneFun(): void {}
  recycle(): void {
    this.isBuilt = false;
  }
}

let clock: ManualClock;
let place: Container;
let portrait: LihuiItem;
const playing = () => (place.children as unknown as Actor[]).map((actor) => actor.playing);

beforeEach(() => {
  clock = setClock(new ManualClock());
  provide({ DragonPlayer: Actor } as unknown as Partial<Registry>);
  // Only skin 7 has a row, and its 150 shows up as speed 1.5; others, such as 8, play at speed 1.
  vi.spyOn(LocalConfig.mSkin, 'getSkinByLihui').mockImplementation(
    (id) => (id === '7' ? { paly: 150 } : null) as never,
  );
  place = new Container();
  portrait = new LihuiItem(place);
});

function show(id: number, parts = 0): void {
  portrait.preload(id, parts);
  for (const actor of place.children as unknown as Actor[]) actor.built();
}

test('the parts appear together, then the caller hears once', () => {
  const loaded = vi.fn();
  portrait.preload(7, 2, 10, 20, 0.5, loaded, place, ['x'], -1, 'open', 1);
  // The second part is the first child, so Pixi draws it beneath the first part.
  const [second, first] = place.children as unknown as [Actor, Actor];
  expect([second.style, first.style, second.x, second.scale.x, second.scale.y]).toEqual(['7_2', '7_1', 10, -0.5, 0.5]);
  first.built();
  // One finished part of two stays hidden and the caller isn't told yet.
  expect([first.visible, loaded.mock.calls]).toEqual([false, []]);
  second.built();
  expect([first.visible, second.visible, loaded.mock.calls]).toEqual([true, true, [['x']]]);
  expect(playing()).toEqual(['open ×1 @1.5', 'open ×1 @1.5']);
  expect([portrait.getLgid_load(), portrait.currDragon]).toEqual(['7', 7]);
  show(8);
  // Loading 8 replaces both parts of 7 and doesn't call the earlier callback again.
  expect([loaded.mock.calls.length, place.children.length, portrait.getLgid_load()]).toEqual([1, 1, '8']);
  portrait.recly(9);
  expect([place.children.length, portrait.getmvDic(), portrait.getLgid_load()]).toEqual([0, null, '9']);
  clock.advance(4000);
  expect(clock.pending.frames).toBe(0);
});

test('a tap makes it act once, and it idles again after that; two portraits at the same time', () => {
  const elsewhere = new Container();
  const other = new LihuiItem(elsewhere);
  other.preload(8);
  const actor = elsewhere.children[0] as unknown as Actor;
  actor.built();
  other.setAction('open', 1, 1);
  show(7);
  const done = vi.fn();
  portrait.setPlayActionDoneFun(done, place, [1]);
  // This tap misses, as the actor is hit only where x is below 100; the next one hits but names an
  // unknown action. Both leave it idling.
  portrait.touchLihuiPlayAction(500, 0);
  portrait.touchLihuiPlayAction(50, 0, 'unknown');
  expect(playing()).toEqual(['idle ×0 @1.5']);
  portrait.touchLihuiPlayAction(50, 0);
  expect(playing()).toEqual(['click_1 ×1 @1.5']);
  // At speed 1.5 the 3 s action lasts 2 s, so at 1.9 s it still runs and the next tap is ignored.
  clock.advance(1900);
  portrait.touchLihuiPlayAction(50, 0, 'open');
  expect([playing(), done.mock.calls]).toEqual([['click_1 ×1 @1.5'], []]);
  clock.advance(200);
  expect([playing(), done.mock.calls]).toEqual([['idle ×0 @1.5'], [[1]]]);
  // The other portrait plays at speed 1 and needs the full 3 s; only 2.1 s have passed, and the
  // next advance takes it to 3.2 s.
  expect(actor.playing).toBe('open ×1 @1');
  clock.advance(1100);
  expect(actor.playing).toBe('idle ×0 @1');
  portrait.setIDLE_actName('');
  portrait.touchLihuiPlayAction(50, 0);
  clock.advance(2100);
  // With no idle action to return to, the portrait keeps its click action. The count is still 1,
  // so the done callback served the first action only.
  expect([playing(), done.mock.calls.length]).toEqual([['click_1 ×1 @1.5'], 1]);
});

test('a pause holds all parts, and a closed portrait can act again later', () => {
  show(7, 2);
  portrait.clockRun(true);
  expect((place.children as unknown as Actor[]).map((actor) => actor.paused)).toEqual([true, true]);
  portrait.setAction('open', 2, 1);
  // Closed in the middle of an action: the tap below works only if that running action is
  // forgotten, since the clock hasn't moved.
  portrait.recly();
  show(8);
  portrait.touchLihuiPlayAction(50, 0);
  expect(playing()).toEqual(['click_1 ×1 @1']);
  portrait.recly();
});
