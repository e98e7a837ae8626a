/*
 * Runs timelines on a component under a hand-driven clock and checks where its child ends up and
 * which end callbacks have come. Before each test the component is built anew, and the shared
 * `clock`, `view`, `box`, `show` and `ends` are replaced. Time passes only through
 * `clock.advance`, so the expected positions follow from the milliseconds advanced.
 */
import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from '../clock';
import { stage } from '../stage';
import { component, definePackage, graph } from './author';
import type { Transition } from './Transition';
import type { UIComponent } from './UIComponent';
import type { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';

/**
 * `show` lasts 200 ms: x moves during 0–100, alpha changes at 100, y moves during 100–200. `glow`
 * is endless through its run count, `spin` through its repeating step, so a single run of `spin`
 * never finishes.
 */
const pack = definePackage('moves', {
  view: component(
    [400, 300],
    { box: graph([0, 0, 50, 50], { shape: 'rect' }, { relate: ['right'] }) },
    {
      transitions: {
        show: {
          steps: [
            { target: 'box', at: 0, ms: 100, prop: 'x', from: 0, to: 100 },
            { target: 'box', at: 100, prop: 'alpha', to: 0.5, label: 'half' },
            { target: 'box', at: 100, ms: 100, prop: 'xy', from: [100, 0], to: [100, 50] },
          ],
        },
        glow: { autoPlay: true, times: 0, steps: [{ target: 'box', at: 0, ms: 100, prop: 'alpha', from: 0, to: 1 }] },
        spin: { steps: [{ target: '', at: 0, ms: 100, prop: 'rotation', from: 0, to: 90, repeat: -1 }] },
      },
    },
  ),
});

let clock: ManualClock;
let view: UIComponent;
let box: UIObject;
let show: Transition;
let ends: string[];
/**
 * The callback reads `ends` when it is called, so it writes to the array of the current test.
 */
const end = (name: string) => ({ onEnd: () => ends.push(name) });

// The clock is replaced first, because a transition registers its ticks with whichever clock is
// set when it is played.
beforeEach(() => {
  clock = setClock(new ManualClock());
  UIPackage.add(pack, () => null);
  view = UIPackage.createObject('moves', 'view') as UIComponent;
  box = view.getChild('box')!;
  show = view.getTransition('show')!;
  ends = [];
});

// Reversed, the y step fills 0–100 ms and the x step 100–200, so at 150 ms y is back at 0 and x is
// halfway, at 50.
test('runs its steps in time, forward and in reverse, also where nobody sees it', () => {
  view.visible = false;
  view.playTransition('show', end('a'));
  clock.advance(50);
  expect(box.x).toBeCloseTo(50);
  clock.advance(100);
  expect([box.x, box.alpha]).toEqual([100, 0.5]);
  expect(box.y).toBeCloseTo(25);
  expect(ends).toEqual([]);
  clock.advance(60);
  expect([box.y, ends, show.playing, clock.pending.frames]).toEqual([50, ['a'], false, 0]);
  show.play({ reverse: true });
  clock.advance(150);
  expect([box.x, box.y].map(Math.round)).toEqual([50, 0]);
});

// Two rounds take 400 ms, so at 390 `twice` is still due. Disposal queues the callbacks instead of
// calling them at once, hence the advance by 33; the last four are sorted because their order
// doesn't matter here.
test('the end callback of each play comes exactly once, whatever happens', () => {
  show.play(end('replaced'));
  show.play(end('stopped'));
  show.stop();
  show.stop();
  view.playTransition('nowhere', end('missing'));
  show.play({ ...end('twice'), times: 2 });
  clock.advance(390);
  expect(ends).toEqual(['replaced', 'stopped', 'missing']);
  clock.advance(1000);
  show.play(end('disposed'));
  view.playTransition('spin', end('endless'));
  clock.advance(10000);
  expect(ends).toEqual(['replaced', 'stopped', 'missing', 'twice', 'disposed']);
  show.play(end('gone'));
  view.dispose();
  show.play(end('late'));
  view.playTransition('show', end('later'));
  clock.advance(33);
  expect(ends.slice(5).sort()).toEqual(['endless', 'gone', 'late', 'later']);
  clock.advance(5000);
  expect([ends.length, clock.pending]).toEqual([9, { frames: 0, timers: 0 }]);
});

// After disposal `play` only queues its end callback on the clock, so `again` goes on without
// recursing; the bound of ten allows for those calls.
test('an end callback may play the transition again, for ever', () => {
  const again = () => {
    ends.push('end');
    show.play({ onEnd: again });
  };
  show.play({ onEnd: again });
  clock.advance(1000);
  const runs = ends.length;
  expect(runs).toBeGreaterThan(3);
  view.dispose();
  clock.advance(100);
  expect(ends.length).toBeLessThan(runs + 10);
});

// Starting at `half` puts x at 100 first. Widening by 200 shifts the base of positions, so the
// replay ends its x step at 200 + 100 = 300.
test('plays a part, calls hooks, takes values, and counts from where the edges have moved it', () => {
  const hooks: string[] = [];
  show.setHook('half', () => hooks.push('half'));
  show.setValue('half', 0.2);
  show.play({ from: 'half' });
  expect([box.x, box.alpha, hooks]).toEqual([100, 0.2, ['half']]);
  view.width += 200;
  show.play();
  clock.advance(100);
  expect(box.x).toBe(300);
  show.stop(true);
  expect(box.y).toBe(50);
});

// 250 ms is two and a half rounds of `glow`, hence alpha 0.5.
test('one that starts by itself runs while its component is on the stage', () => {
  const glow = view.getTransition('glow')!;
  expect((view as unknown as Record<string, unknown>)['m_spin']).toBe(view.getTransition('spin'));
  clock.advance(50);
  expect(glow.playing).toBe(false);
  stage.root.addChild(view);
  clock.advance(250);
  expect(box.alpha).toBeCloseTo(0.5);
  view.removeFromParent();
  expect([glow.playing, clock.pending.frames]).toEqual([false, 0]);
});

// At 80 ms x is 80 plus the 100 by which the edge moved, about 180.
test('what goes with an edge of its parent goes on moving from there', () => {
  show.play();
  clock.advance(50);
  view.setUISize(500, 300);
  clock.advance(30);
  expect(box.x).toBeCloseTo(180, -1);
  clock.advance(200);
  expect(box.x).toBe(200);
});
