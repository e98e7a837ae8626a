/*
 * Runs the manager, loader and channels together on a clock that is moved by hand, and compares
 * the order in which sounds start and stop. A replaced sound processor makes the sounds itself: at
 * once by default, or, while slow is set, when the test ends the entry in loads. Each sound it
 * makes writes its starts and stops to heard. Music starts only 500 ms after it was asked for, so
 * the tests advance the clock past that before they look.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { Unreachable } from '@/engine/download';
import { res } from '@/engine/res';
import { Sound } from '@/engine/sound';
import { localStore } from '@/engine/storage';
import { _YuYinService } from './_YuYinService';
import { GameSoundLoader } from './GameSoundLoader';
import { GameSoundManager } from './GameSoundManager';

const { SOUND_TYPE_BG, SOUND_TYPE_EFFECT, SOUND_TYPE_RENWU, SOUND_TYPE_RENWUS, SOUND_TYPE_WALK } = GameSoundManager;

let clock: ManualClock;
let loader: GameSoundLoader;
let manager: GameSoundManager;
/** What was heard, as "id kind" and "-id" at the end of each. */
let heard: string[];
/** Addresses that are being loaded, with the way to end each. */
let loads: { url: string; done: (value: unknown) => void }[];
let slow = false;

/**
 * Lengths by id; a sound that isn't listed lasts 3 seconds. The tests' clock steps depend on these
 * numbers.
 */
const SECONDS: Readonly<Record<string, number>> = { jiemian5: 60, jiemian6: 60, ui1: 1, v1: 2, 'new/walk3': 4 };
/**
 * The group takes in slashes, so a sound in a subfolder keeps its folder: "new/walk3".
 */
const nameOf = (url: string) => /sound_korvanil\/(.+)\.mp3/.exec(url)![1]!;

beforeEach(() => {
  // The clock must be replaced before restart, since the loader starts its clean-up timer in its
  // constructor.
  clock = setClock(new ManualClock());
  heard = [];
  loads = [];
  slow = false;
  for (const setting of [7, 8, 9]) localStore.remove(`cc1418_type_${setting}`);
  // A new base address for each test keeps its sound addresses apart from those of earlier tests.
  WebParamInfo.getInfo().assetsUrl = `http://localhost/${Math.random()}/`;
  res.registerProcessor('sound', {
    load(_item, url, done) {
      const finish = (value: unknown) => done(value);
      if (slow) loads.push({ url, done: finish });
      else finish(makeSound(url));
    },
    free: (sound) => (sound as Sound).dispose(),
  });
  restart();
});

/**
 * Makes a fresh loader and manager and lets both static getters return them, as the getters would
 * otherwise keep their first instance. The manager reads the saved volumes while it is built, so a
 * changed setting needs another restart.
 */
function restart(): void {
  loader = new GameSoundLoader();
  provide({ GameSoundLoader: { I: loader } as never });
  vi.spyOn(GameSoundLoader, 'I', 'get').mockReturnValue(loader);
  manager = new GameSoundManager();
  vi.spyOn(GameSoundManager, 'I', 'get').mockReturnValue(manager);
}

function makeSound(url: string): Sound {
  const id = nameOf(url);
  const sound = new Sound(url, null, SECONDS[id] ?? 3);
  // Binds the real method before it is replaced below; the new one would otherwise call itself.
  const play = sound.play.bind(sound);
  sound.play = (kind, loops) => {
    const channel = play(kind, loops);
    heard.push(`${id} ${kind}`);
    const stop = channel.stop.bind(channel);
    channel.stop = () => {
      // Checked before the real stop, so that stopping a channel that is already silent adds no
      // second entry.
      if (channel.playing) heard.push(`-${id}`);
      stop();
    };
    return channel;
  };
  return sound;
}

const music = (id: string) => manager.playSND(id, SOUND_TYPE_BG);

test('music begins after a moment; of two the later wins, and the earlier can come back', () => {
  music('jiemian5');
  clock.advance(300);
  music('jiemian6');
  // The second request cleared the first timer and set its own for 800 ms; the clock now stands at
  // 900.
  clock.advance(600);
  expect([heard, manager.curBgID]).toEqual([['jiemian6 music'], 'jiemian6']);
  manager.backToBeforeBgMusic();
  clock.advance(600);
  expect(heard).toEqual(['jiemian6 music', '-jiemian6', 'jiemian5 music']);
});

test('music begins again when it has ended or was closed, unless its id was cleaned', () => {
  music('jiemian5');
  // The music starts at 500 ms, ends at 60,500 and starts again at 61,000.
  clock.advance(61_200);
  expect(heard).toEqual(['jiemian5 music', '-jiemian5', 'jiemian5 music']);
  manager.closeMusic();
  clock.advance(600);
  expect(heard).toHaveLength(5);
  manager.cleanBG();
  // Closing still reports the end, but with the id empty the new request returns early: only the
  // stop is added to the five entries.
  manager.closeMusic();
  clock.advance(5000);
  expect(heard).toHaveLength(6);
});

test.each([
  ['0.04', []],
  ['abc', []],
  ['', ['jiemian5 music']],
  ['0.5', ['jiemian5 music']],
])('music with the saved volume "%s"', (saved, wanted) => {
  if (saved) localStore.set('cc1418_type_7', saved);
  restart();
  music('jiemian5');
  // The effect is asked for last but heard first, since only music waits before it starts. It also
  // shows that the music setting leaves effects alone.
  manager.playSND('ui1');
  clock.advance(600);
  expect(heard).toEqual(['ui1 effect', ...wanted]);
});

test('music that was asked for while music was off is heard when it is turned on', () => {
  manager.changeBgVolume(0);
  music('jiemian5');
  clock.advance(600);
  expect(heard).toEqual([]);
  manager.changeBgVolume(0.8);
  // Volumes outside 0 to 1 are ignored, so this neither changes the 0.8 nor disturbs the waiting
  // start.
  manager.changeBgVolume(7);
  clock.advance(600);
  expect(heard).toEqual(['jiemian5 music']);
});

test('music that is turned off right before it begins is not played', () => {
  music('jiemian5');
  clock.advance(300);
  manager.changeBgVolume(0);
  // The timer still fires at 500 ms and finds the music turned off. It also clears the waiting id;
  // otherwise the request at 900 ms would count as already waiting and set no timer.
  clock.advance(600);
  expect(heard).toEqual([]);
  manager.changeBgVolume(0.8);
  clock.advance(600);
  expect(heard).toEqual(['jiemian5 music']);
});

test('music that is turned on is that of the present place', () => {
  music('jiemian5');
  clock.advance(600);
  // The channel plays on at volume 0. Only the request for other music below ends it, and the new
  // id is kept for later.
  manager.changeBgVolume(0);
  music('jiemian6');
  manager.setBG(false);
  manager.setBG(true);
  manager.changeBgVolume(0.8);
  clock.advance(600);
  expect(heard).toEqual(['jiemian5 music', '-jiemian5', 'jiemian6 music']);
});

test('asking for the same music again puts its start off no further; cleaned music stays silent when music is turned on', () => {
  music('jiemian5');
  clock.advance(300);
  music('jiemian5');
  // The clock is at 550 ms: the first timer fired at 500, while one set anew by the second request
  // would fire at 800.
  clock.advance(250);
  expect(heard).toEqual(['jiemian5 music']);
  manager.cleanBG();
  manager.closeMusic();
  manager.changeBgVolume(0);
  music('jiemian6');
  manager.cleanBG();
  manager.changeBgVolume(1);
  clock.advance(600);
  expect(heard).toEqual(['jiemian5 music', '-jiemian5']);
});

test('ten effects sound together; an eleventh cuts off one, and the next take the same channel', () => {
  for (let i = 1; i <= 10; i++) manager.playSND(`x${i}`);
  heard = [];
  // The cursor is back at slot 0 after ten sounds. x11 moves it to slot 1 and cuts off x1, whose
  // end moves the cursor back to 0, so x12 and x13 get slot 1 as well.
  for (let i = 11; i <= 13; i++) manager.playSND(`x${i}`);
  expect(heard).toEqual(['-x1', 'x11 effect', '-x11', 'x12 effect', '-x12', 'x13 effect']);
  // The freed channel is swapped into slot 1, right after the cursor, so x14 takes it and cuts off
  // nothing.
  manager.stopEffectById('x5');
  manager.playSND('x14');
  expect(heard.slice(-2)).toEqual(['-x5', 'x14 effect']);
  manager.stopAllEffect();
  expect(manager.isPlaying('x14')).toBe(false);
});

test('music comes once its server can be reached, and holds up no other sound', () => {
  slow = true;
  const finish = (id: string) => {
    // Takes the latest load of that name, because a file that is tried again adds another entry.
    const { url, done } = loads.findLast((load) => nameOf(load.url) === id)!;
    done(makeSound(url));
  };
  manager.playSND('jiemian5', SOUND_TYPE_BG);
  // The failed music is left to wait outside the queue, which frees the loader's single place for
  // ui1.
  loads[0]!.done(new Unreachable());
  manager.playSND('ui1');
  finish('ui1');
  finish('jiemian5');
  clock.advance(600);
  expect(heard).toEqual(['ui1 effect', 'jiemian5 music']);
});

test('what loads plays when it has arrived, one file after the other; a failed one is tried again', () => {
  slow = true;
  const ended = vi.fn();
  manager.playSND('ui1', SOUND_TYPE_EFFECT, 0, null, ended, null, [7]);
  manager.playSND('v1', SOUND_TYPE_RENWU);
  expect(loads.map((load) => nameOf(load.url))).toEqual(['ui1']);
  // An effect is played however late it arrives; the other kinds are compared with the id that is
  // wanted by then.
  clock.advance(20_000);
  loads[0]!.done(makeSound(loads[0]!.url));
  expect([heard, manager.getSoundLength()]).toEqual([['ui1 effect'], 1000]);
  clock.advance(1100);
  expect(ended.mock.calls).toEqual([[7]]);

  // A failed load removes the entry from the loader, so the next request starts a third load
  // instead of finding a dead one.
  loads[1]!.done(null);
  expect(heard).not.toContain('v1 voice');
  manager.playSND('v1', SOUND_TYPE_RENWU);
  loads[2]!.done(makeSound(loads[2]!.url));
  expect(heard.at(-1)).toBe('v1 voice');
});

test.each([
  [SOUND_TYPE_RENWU, () => manager.cleanNpcSound()],
  [SOUND_TYPE_RENWU, () => manager.dropLateNpcSound()],
  [SOUND_TYPE_RENWUS, () => manager.cleanPlayersSound()],
])('%s: a line that comes late is spoken only while nobody has ended it or begun another', (kind, end) => {
  slow = true;
  const arrive = () => {
    const { url, done } = loads.shift()!;
    done(makeSound(url));
  };
  manager.playSND('v1', kind);
  end();
  arrive();
  // v1 has arrived by now, though unheard, so it plays at once, while v2 loads and v3 queues
  // behind it.
  for (const line of ['v2', 'v3', 'v1']) manager.playSND(line, kind);
  // Makes v3 the wanted line again. An NPC voice stops v1 here, a player voice only when v3
  // starts; the recorded order is the same.
  manager.playSND('v3', kind);
  for (let i = 0; i < 2; i++) arrive();
  expect(heard).toEqual(['v1 voice', '-v1', 'v3 voice']);
});

test('steps keep their folder, sound once while the hero walks, and not after the hero has stopped', () => {
  slow = true;
  const step = () => manager.playSND('new/walk3', SOUND_TYPE_WALK);
  step();
  // Clears the wanted id, so the step that arrives next is dropped, but it stays loaded for later
  // steps.
  manager.closeWalkSound();
  loads[0]!.done(makeSound(loads[0]!.url));
  expect([heard, loads[0]!.url.endsWith('/sound_korvanil/new/walk3.mp3')]).toEqual([[], true]);
  step();
  // Ignored, because the same step is still running.
  step();
  expect(heard).toEqual(['new/walk3 voice']);
  // The step lasts 4 seconds. Its channel isn't told of the end, so the next request must ask
  // whether the sound is still running.
  clock.advance(4100);
  step();
  manager.closeWalkSound();
  step();
  expect(heard.filter((one) => one === 'new/walk3 voice')).toHaveLength(3);
});

test('a new voice cuts off the last one, whose callback then runs and may speak itself', () => {
  // Runs inside the request for v3, before v3 is noted as wanted. v2 therefore starts, and is cut
  // off when v3 plays; v1's callback was cleared before it was called, so it runs once.
  const next = vi.fn(() => manager.playSND('v2', SOUND_TYPE_RENWU));
  manager.playSND('v1', SOUND_TYPE_RENWU, 0, null, next);
  manager.playSND('v3', SOUND_TYPE_RENWU);
  expect(next).toHaveBeenCalledTimes(1);
  expect(heard).toEqual(['v1 voice', '-v1', 'v2 voice', '-v2', 'v3 voice']);
});

test('silence in the background, and the music after it', () => {
  manager.regLifeCycle();
  manager.regLifeCycle();
  music('jiemian5');
  clock.advance(600);
  GEvent.event.notifyEvent(GEvent.LIFE_CYCLE_PAUSE);
  // Dropped rather than put off: it isn't heard after the resume either.
  manager.playSND('ui1');
  clock.advance(2000);
  expect(heard).toEqual(['jiemian5 music', '-jiemian5']);
  GEvent.event.notifyEvent(GEvent.LIFE_CYCLE_RESUME);
  clock.advance(600);
  expect(heard.at(-1)).toBe('jiemian5 music');

  manager.setBG(false);
  manager.playSND('ui1');
  clock.advance(2000);
  expect(heard.at(-1)).toBe('-jiemian5');
  manager.setBG(true);
  clock.advance(600);
  expect(heard.at(-1)).toBe('jiemian5 music');
});

test('a shielded kind plays one sound only', () => {
  manager.playSND('ui1');
  manager.changeEffect('ui2');
  // The sound is already loaded, so it is the shield that keeps it silent.
  manager.playSND('ui1');
  manager.playSND('ui2');
  manager.changeEffect();
  manager.playSND('ui1');
  expect(heard).toEqual(['ui1 effect', 'ui2 effect', 'ui1 effect']);
});

test('sounds that nobody asks for are dropped, but none that plays', () => {
  music('jiemian5');
  manager.playSND('ui1');
  // ui1 passes its limit of 5 minutes. The music has 10, but it starts again about once a minute,
  // and each request renews its time.
  clock.advance(11 * 60_000);
  expect([loader.soundState('ui1'), loader.soundState('jiemian5')?.state]).toEqual([undefined, 'complete']);
});

test('the server plays a sound for a while, ends it, and leaves banned voices out', () => {
  const service = new _YuYinService();
  const order = (sound_id: string, time: number) => service.parseData(1648, 1, { sound_id, time });
  order('x1', 2000);
  order('x2', 0);
  // x1 was given 2000 ms and is cut off; x2 with 0 runs its full 3 seconds and still plays.
  clock.advance(2100);
  expect(heard).toEqual(['x1 effect', 'x2 effect', '-x1']);
  order('x2', -999);
  order('x2', -1);
  expect(heard.slice(3)).toEqual(['-x2']);
  provide({ LocalConfig: { mGameSet: { isBeBan: (prefix: string) => prefix === 'jp' } } as never });
  GConst.BAN_JS_VOICE = true;
  order('jp_1', 0);
  order('cn_1', 0);
  // The flag is shared by all tests of this run, so it is put back.
  GConst.BAN_JS_VOICE = false;
  expect(heard.slice(4)).toEqual(['cn_1 effect']);
});

test('taps are heard once in 50 ms', () => {
  manager.playByNoBusy('ui6');
  manager.playByNoBusy('ui6');
  // The second tap came 0 ms after the first and was dropped without moving the time mark; at 60
  // ms the gap is long enough.
  clock.advance(60);
  manager.playByNoBusy('ui6');
  expect(heard.filter((one) => one === 'ui6 effect')).toHaveLength(2);
});
