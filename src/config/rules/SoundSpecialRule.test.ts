/*
 * Runs `SoundSpecialRule` on a manual clock, with a sound of two seconds and a manager whose
 * methods only log. `calls` keeps the time, method and id of each call, and `plays` narrows it to
 * the starts. Each test gets a new clock, rule and log.
 */
import { beforeEach, expect, it } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { SoundSpecialRule } from './SoundSpecialRule';

let clock: ManualClock;
let rule: SoundSpecialRule;
let loaded: boolean;
/** Every call of the sound manager with its time in seconds. */
let calls: string[];
const plays = () => calls.filter((call) => call.includes('playSND'));

beforeEach(() => {
  clock = setClock(new ManualClock());
  const start = clock.now;
  loaded = true;
  calls = [];
  const note = (name: string) => (id?: string) =>
    calls.push([((clock.now - start) / 1000).toFixed(1), name, id].filter(Boolean).join(' '));
  provide({
    GameASound: { STATE_COMPLETE: 'complete' },
    GameSoundLoader: { I: { getSound: () => ({ state: loaded ? 'complete' : 'loading', sound: { length: 2 } }) } },
    GameSoundManager: { I: new Proxy({}, { get: (_, name) => note(String(name)) }) },
  } as never);
  rule = new SoundSpecialRule();
});

// A turn lasts 2000 ms of sound plus the pause of 500. The turn at 7.5 s finds no plays left and
// stops the clip.
it('plays as often as told, with a pause between, and then sets the channels free', () => {
  GEvent.event.notifyEvent(GEvent.ENABLE_SOUND_SPECIAL, 'bell', '3', '500', '-1');
  clock.advance(20_000);
  expect(plays()).toEqual(['0.0 playSND bell', '2.5 playSND bell', '5.0 playSND bell']);
  expect(calls).toContain('0.0 changeEffect bell');
  expect(calls).toContain('7.5 stopEffectById bell');
  expect(calls.at(-1)).toBe('7.5 changeWalk');
});

// Leaving at 5 s shows only at the turn due at 6 s, which plays once more before it checks the
// condition.
it('repeats until the player leaves the map', () => {
  rule.PlaySound('wind', -3, 0, 1);
  clock.advance(5000);
  expect(plays().length).toBe(3);
  rule.SetIsLeaveCur(true);
  clock.advance(10_000);
  expect(plays().length).toBe(4);
  expect(calls.at(-1)).toBe('6.0 changeWalk');
});

// The silent turn at 0 s uses up one of the two plays. The new script at 2.1 s clears the timer
// due at 4 s.
it('counts on silently in a cut-scene, and a new script takes the place of the old one', () => {
  GConst.IS_JUQING = true;
  rule.PlaySound('bell', 2, 0, 1);
  clock.advance(1900);
  GConst.IS_JUQING = false;
  clock.advance(200);
  expect(plays()).toEqual(['2.0 playSND bell']);
  rule.PlaySound('bell', 1, 0, 1);
  clock.advance(10_000);
  expect(plays().length).toBe(2);
});

// A count of 0 is handled before the loading state, so the stop still gets through.
it('stops a sound that is no longer loaded', () => {
  rule.PlaySound('wind', -1, 0, 1);
  loaded = false;
  rule.PlaySound('wind', 0, 0, 1);
  expect(calls).toContain('0.0 stopEffectById wind');
  loaded = true;
  clock.advance(10_000);
  expect(plays().length).toBe(1);
});
