/*
 * Checks sprite sheets, playing times, picture groups, resource groups and map tiles against a
 * fake file server and a clock moved by hand. A test asks for files, lets them come in with
 * `server.arrive()`, advances the clock past a waiting time and then looks at the callbacks, the
 * addresses asked for and what `res` still holds. Clock and server are new for each test, but
 * `res`, the sheet store and the picture groups are shared, so the tests use different names.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { provide } from '@/core/registry';
import { FioLang } from '@/core/text/FioLang';
import { projUtils } from '@/core/util/projUtils';
import { ManualClock, setClock } from '@/engine/clock';
import { res } from '@/engine/res';
import { serveFiles } from '../testFiles';
import { AtlasRES } from './AtlasRES';
import { cacheCDN } from './cacheCDN';
import { GResQueueMap } from './GResQueueMap';
import { ImgArchives } from './ImgArchives';
import { LP_MovieTime } from './LP_MovieTime';
import { LP_ResVersion } from './LP_ResVersion';

let clock: ManualClock;
let server: ReturnType<typeof serveFiles>;
/**
 * Frame 2 is written first on purpose: integer-like keys are listed in ascending order, so the
 * textures are expected as 1, 2.
 */
const sheet = { frames: { 2: { x: 0, y: 0, w: 8, h: 8 }, 1: { x: 8, y: 0, w: 8, h: 8 } } };

/**
 * Stands in for a callback that throws, to show that the others are still served.
 */
const broken = () => {
  throw new Error('broken');
};

/**
 * The map queue finds this scene through the registry; setting the flag holds back its loading.
 */
const scene = { isWaitingMap: false };
provide({ GameSceneManager: { getInstance: () => scene } });

beforeEach(() => {
  clock = setClock(new ManualClock());
  server = serveFiles({ '.json': sheet, '.png': 1 });
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

describe('sprite sheets', () => {
  it('loads once for all who ask and frees 10 s after the last user', async () => {
    const [first, second] = [vi.fn(), vi.fn()];
    expect(AtlasRES.I.forLoad(1050, first, null)).toBe(0);
    clock.advance(2000);
    expect(AtlasRES.I.forLoad(1050, second, null)).toBe(0);
    await server.arrive();
    // Two files, the description and the picture, were asked for although there were two requests,
    // and both callbacks ran.
    expect([server.asked.length, first.mock.calls.length, second.mock.calls.length]).toEqual([2, 1, 1]);
    expect(Object.keys(AtlasRES.I.keyRes('1050')!.textures)).toEqual(['1', '2']);
    AtlasRES.I.changeResUse(1050);
    // The first argument is the style taken into use, the second the one given up; 0 takes none.
    AtlasRES.I.changeResUse(0, 1050);
    // 9 s is still within the 10 s of grace, so the next use rescues the sheet, and the 20 s after
    // it do no harm.
    clock.advance(9000);
    AtlasRES.I.changeResUse(1050);
    clock.advance(20_000);
    expect(AtlasRES.I.keyRes(1050)).not.toBeNull();
    AtlasRES.I.changeResUse(0, 1050);
    clock.advance(13_000);
    expect(AtlasRES.I.keyRes(1050)).toBeNull();
    expect(res.getRes('resource/assets/eff/1050.png')).toBeNull();
  });

  it('gives up after five failures, until it is told to forget them', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // The description still arrives and only the picture is missing, which is enough to make the
    // sheet fail.
    delete server.files['.png'];
    const asks: number[] = [];
    for (let i = 0; i < 6; i++) {
      asks.push(AtlasRES.I.forLoad(7, () => {}, null));
      await server.arrive();
      // Lets a little over 10 s pass between two attempts.
      clock.advance(10_001);
    }
    // 0 means that the request was accepted; the sixth gets 1 because five attempts have failed by
    // then.
    expect(asks).toEqual([0, 0, 0, 0, 0, 1]);
    AtlasRES.I.cleanResByName(7);
    expect(AtlasRES.I.forLoad(7, () => {}, null)).toBe(0);
    await server.arrive();
  });

  it('tells who asked for a sheet whose description has no frames', async () => {
    server.files['.json'] = {};
    const asked = vi.fn();
    AtlasRES.I.forLoad(9, asked, null);
    await server.arrive();
    // The callback runs even though there is no sheet, so a requester must check `keyRes` and not
    // take the call as success.
    expect([asked.mock.calls.length, AtlasRES.I.keyRes(9)]).toEqual([1, null]);
  });

  it('frees every idle sheet at once when a mode ends', async () => {
    AtlasRES.I.changeResUse(8);
    AtlasRES.I.forLoad(8, () => {}, null, AtlasRES.LUJIN_CDN_AVATAR);
    await server.arrive();
    AtlasRES.I.changeResUse(0, 8);
    // The clock has not moved since the sheet became idle, so the waiting time is skipped here.
    AtlasRES.I.cleanAllAtlasRes();
    expect(AtlasRES.I.keyRes(8)).toBeNull();
  });

  // The rows sit on the borders of the idle times: 1001 and 10000 are the ends of the 800 ms
  // range, 10001 falls to 560, 20500 lies in a slow range and 1000 has no default. The other
  // actions ignore the style. Actions come as numbers and as strings, since both are accepted.
  it.each([
    [20500, '1', 900],
    [1001, 1, 800],
    [10000, '1', 800],
    [10001, '1', 560],
    [1000, '1', 0],
    [5, 3, 450],
    [5, '7', 150],
    [5, '4', 300],
  ])('style %s plays action %s in %i ms', (style, action, time) => {
    expect(LP_MovieTime.getTime(style, action)).toBe(time);
    // A time in the language table beats every default in the rows, even the 0 of style 1000.
    vi.spyOn(FioLang, 'getLang').mockImplementation((key) => (key === `st_${style}` ? '1200' : ''));
    expect(LP_MovieTime.getTime(style, action)).toBe(1200);
    vi.restoreAllMocks();
  });
});

describe('picture groups', () => {
  it('keeps the first address of a folder and file, and frees all of a group', async () => {
    const group = cacheCDN.getGroup('fog');
    const own = group.markUrl('bg.png');
    const other = group.markUrl_otherFolder('common', 'bg.png');
    expect(own).not.toBe(other);
    expect(group.markUrl('bg.png')).toBe(own);
    expect(group.isResDone()).toBe(false);
    const heard = vi.fn();
    cacheCDN.getResByUrl(own, heard, group);
    cacheCDN.getResByUrl(own, heard, group);
    cacheCDN.getResByUrl(other, () => {}, null);
    await server.arrive();
    // The same callback and owner asked twice while the picture was on its way and are answered
    // once.
    expect(heard.mock.calls).toEqual([[own, res.getRes(own)]]);
    expect(group.isResDone()).toBe(true);
    cacheCDN.getResByUrl(own, heard, group);
    // The picture is loaded by now, so this call is answered at once, without the server.
    expect(heard).toHaveBeenCalledTimes(2);
    group.cleanRes();
    // The picture from `common` goes too, because this group recorded it. The emptied group counts
    // as done again.
    expect([res.getRes(own), res.getRes(other), group.isResDone()]).toEqual([null, null, true]);
    expect(cacheCDN.UI_Group_sands()).toBe(cacheCDN.UI_Group_dafuweng());
  });

  it('calls every requester of a resource group once, whatever the others do', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.spyOn(console, 'error').mockImplementation(() => {});
    res.addConfig(
      { resources: [{ name: 'one', url: 'one.json', type: 'json' }], groups: [{ name: 'g', keys: 'one' }] },
      '',
    );
    const [first, second, failed] = [vi.fn(), vi.fn(), vi.fn()];
    // The throwing handler is registered first, so the later two are reached only if its error is
    // caught.
    LP_ResVersion.loadGroup('g', broken);
    LP_ResVersion.loadGroup('g', first, null, 5);
    LP_ResVersion.loadGroup('g', second, null, 6, null, failed);
    await server.arrive();
    expect([first.mock.calls[0]![1], second.mock.calls[0]![1]]).toEqual([5, 6]);
    // No such group is configured, so `failed` is called and `first` stays at its one call.
    LP_ResVersion.loadGroup('nothing', first, null, 7, null, failed);
    await server.arrive();
    expect([first.mock.calls.length, second.mock.calls.length, failed.mock.calls.length]).toEqual([1, 1, 1]);
  });
});

describe('map tiles', () => {
  it('loads four at a time, the nearest first, failed ones last and not for ever', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const tips = vi.spyOn(projUtils, 'showTip').mockImplementation(() => {});
    const queue = new GResQueueMap('SceneMap');
    const heard: string[] = [];
    const want = (name: string, x: number) =>
      queue.queueMapUrl(name, x, 0, (picture, address) => heard.push(`${address}${picture ? '' : ' failed'}`), null);
    // These four take up the four places, so the sort below can only reorder the three that wait.
    // The server has no `.jpg`, which makes `bad.jpg` fail.
    for (const first of ['bad.jpg', 'a.png', 'b.png', 'c.png']) want(first, 1);
    want('far.png', 5);
    want('near.png', 2);
    want('near2.png', -2);
    queue.sortOn(0, 0);
    expect(queue.isLoadingUrl('bad.jpg')).toBe(true);
    for (let i = 0; i < 5; i++) await server.arrive();
    // The squared distances of the waiting tiles are 25 for `far` and 4 for the other two, which
    // keep the order in which they were queued.
    expect(heard).toEqual(['a.png', 'b.png', 'c.png', 'near.png', 'near2.png', 'far.png']);
    for (let i = 0; i < 12; i++) {
      clock.advance(1100);
      await server.arrive();
    }
    expect(heard.slice(6)).toEqual(['bad.jpg failed']);
    // One first attempt and ten repeats; after that the callback is told once that there is no
    // picture.
    expect(server.asked.filter((address) => address === 'bad.jpg')).toHaveLength(11);
    expect(tips).toHaveBeenCalledTimes(2);
  });

  it('wait while a map is being switched, also those that are tried again', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const tips = vi.spyOn(projUtils, 'showTip').mockImplementation(() => {});
    // Spying on a method that is already spied returns the same spy, so the calls of the test
    // before would be counted as well.
    tips.mockClear();
    const queue = new GResQueueMap('SceneMap');
    queue.queueMapUrl('bad.jpg', 0, 0, () => {}, null);
    await server.arrive();
    scene.isWaitingMap = true;
    queue.queueMapUrl('fresh.png', 0, 0, () => {}, null);
    clock.advance(21_000);
    await server.arrive();
    // During the 21 s neither the new tile nor the repeat of the failed one went out; the only
    // request is the one made before the switch.
    expect([server.asked, tips.mock.calls.length]).toEqual([['bad.jpg'], 2]);
    scene.isWaitingMap = false;
    clock.advance(2000);
    expect(server.asked[1]).toBe('fresh.png');
    await server.arrive();
  });

  it('go on loading after one whose picture could not be used', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const queue = new GResQueueMap('SceneMap');
    const heard = vi.fn();
    queue.queueMapUrl('one.png', 0, 0, broken, null);
    queue.queueMapUrl('two.png', 0, 0, heard, null);
    for (let i = 0; i < 2; i++) await server.arrive();
    expect(heard).toHaveBeenCalledTimes(1);
  });

  it('frees pictures that left the screen one at a time, oldest first', async () => {
    const archive = new ImgArchives('SceneMap');
    const names = ['t1.png', 't2.png', 't3.png'];
    for (const name of [...names, 't4.png']) {
      res.getResByUrl(name, () => {}, null, 'image');
      archive.push(name);
    }
    await server.arrive();
    for (const name of [...names, 't4.png']) archive.pop(name);
    // Back in use before its time is up, so the sweeps below must pass it over.
    archive.push('t4.png');
    clock.advance(GConst.TIME_MAP_IMG_CLEAR + 1);
    const left: number[] = [];
    for (let i = 0; i < 4; i++) {
      archive.check();
      // The second call at the same moment must free nothing, because the first has set the time
      // of the next sweep.
      archive.check();
      left.push(names.filter((name) => res.getRes(name)).length);
      clock.advance(GConst.TIME_MAP_IMG_CLEAR_CIC + 1);
    }
    // One picture goes per round until the three idle ones are gone; the last round finds nothing
    // idle.
    expect(left).toEqual([2, 1, 0, 0]);
    expect(archive.lenArchives).toBe(1);
    // Unlike `check`, this frees `t4.png` although it is still in use.
    archive.clean();
    expect([archive.lenArchives, res.getRes('t4.png')]).toEqual([0, null]);
  });
});
