/*
 * Runs sounds without data on a hand-driven clock, so that channels count their time in silence,
 * and checks how they end, stop and are disposed of.
 */
import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from './clock';
import { Ev, listen } from './events';
import { Sound } from './sound';

let clock: ManualClock;

beforeEach(() => {
  clock = setClock(new ManualClock());
});

test('where nothing can be heard a channel still runs its time and tells its end', () => {
  const sound = new Sound('ui1.mp3', null, 2);
  const ended: string[] = [];
  const channel = sound.play('effect', 2, 1);
  listen(channel, Ev.SOUND_COMPLETE, () => ended.push('two runs'));
  const stopped = sound.play('voice');
  listen(stopped, Ev.SOUND_COMPLETE, () => ended.push('never'));
  const endless = sound.play('music', 0);
  // The second run began 1 s in, so the end is due after 2 × 2 - 1 = 3 s; now 1 + 1.5 = 2.5 s have
  // run, 0.5 into the second run.
  clock.advance(1500);
  expect([channel.position, channel.length, channel.playing]).toEqual([0.5, 2, true]);
  stopped.stop();
  stopped.stop();
  clock.advance(1500);
  expect([ended, channel.playing, endless.playing]).toEqual([['two runs'], false, true]);
  sound.dispose();
  expect([endless.playing, clock.pending.timers]).toEqual([false, 0]);
});
