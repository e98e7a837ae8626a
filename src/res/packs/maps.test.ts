/*
 * Walk grids are asked of `LP_MapConfig` by scene id, with files served on demand and a clock
 * moved by hand, so a test decides when a file arrives and when the next try is due. A request
 * returns its table row at once, and the grid appears in that row later. The last test feeds port
 * rows and then area rows, and follows them through `joinMaps` into the scene service.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { type ManualClock, ManualClock as NewClock, setClock } from '@/engine/clock';
import { TRIES } from '@/engine/download';
import { serveFiles } from '../testFiles';
import { LP_MapConfig } from './LP_MapConfig';

/**
 * Each count sits in the lowest of its four bytes, so it must stay below 256. Cells are written
 * unsigned but read back signed: 255 returns as -1.
 */
const grid = (columns: number, rows: number, cells: number[]) =>
  new Uint8Array([columns, 0, 0, 0, rows, 0, 0, 0, ...cells]);

const SIZE = { row: 2, col: 3 };
const table = (rows: object[]) => Object.fromEntries(rows.map((row, i) => [i + 1, row])) as never;

describe('walk grids', () => {
  let server: ReturnType<typeof serveFiles>;
  let clock: ManualClock;
  const tips: string[] = [];

  beforeEach(() => {
    clock = setClock(new NewClock());
    tips.length = 0;
    provide({ SystemAlert: { showTip: (text: string) => tips.push(text) } } as never);
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // Scenes 42 and 123 get a row here but no file below. 12345 gets one cell of six: 9 bytes
    // where 8 + 3 * 2 = 14 are needed, so `readWalkGrid` gives null.
    LocalConfig.initMapl(table([7, 42, 123, 2001, 12345].map((id) => ({ id, ...SIZE }))));
    server = serveFiles({
      '/00007_mapMgr.ini': grid(3, 2, [0, 1, 2, 3, 4, 255, 9]),
      '/02001_mapMgr.ini': grid(3, 2, [1, 1, 1, 1, 1, 1]),
      '/12345_mapMgr.ini': grid(3, 2, [0]),
    });
  });
  const ask = (args: unknown[], callback: (...rest: never[]) => void) =>
    LP_MapConfig.getMapData2_download(args, callback, null);

  it('are read once for all who wait; one scene is held at a time', async () => {
    const [scene, minimap, later] = [vi.fn(), vi.fn(), vi.fn()];
    // The first argument picks the scene and the next four go to the callback; the one after them
    // is dropped.
    const row = ask([7, 1001, 20, 30, null, 'too many'], scene)!;
    ask([7], minimap);
    expect(row.data).toBeNull();
    await server.arrive();
    expect(server.asked).toEqual(['resource/mapdata/00007_mapMgr.ini']);
    expect(scene).toHaveBeenCalledExactlyOnceWith(1001, 20, 30, null);
    expect(minimap).toHaveBeenCalledExactlyOnceWith();
    expect(row).toMatchObject({
      data: [
        [0, 1, 2],
        [3, 4, -1],
      ],
      width: 24,
      height: 16,
    });
    expect(ask([7], later)).toBe(row);
    const next = ask([2001], later)!;
    await server.arrive();
    expect(later).toHaveBeenCalledTimes(1);
    // Loading 2001 empties the row of 7, even for a caller who still holds that row.
    expect([row.data, next.data?.length]).toEqual([null, 2]);
    LP_MapConfig.recycle_LP_MapConfig();
    expect(next.data).toBeNull();
  });

  it('of scenes that the player has left meanwhile are not kept, and nobody is led back there', async () => {
    const [load, minimap] = [vi.fn(), vi.fn()];
    const left = ask([7, 'left'], load)!;
    ask([7], minimap);
    // Asked for before either file arrives, this makes 7 outdated. The callback that came with an
    // argument for 7 is not run, but the minimap's, which has none, still is.
    const current = ask([2001, 'current'], load)!;
    await server.arrive();
    expect(load).toHaveBeenCalledExactlyOnceWith('current');
    expect(minimap).toHaveBeenCalledTimes(1);
    expect([left.data, current.data?.length]).toEqual([null, 2]);
  });

  it.each([
    [42, 'resource/mapdata/00042_mapMgr.ini'],
    [123, 'resource/mapdata/00123_mapMgr.ini'],
    // This file is cut off.
    [12345, 'resource/mapdata/12345_mapMgr.ini'],
  ])('of scene %i that fails is tried again, then told', async (scene, address) => {
    const callback = vi.fn();
    ask([scene], callback);
    // Four rounds use up the tries of one request; the 2 s let the next try come due.
    for (let i = 0; i < 4; i++) {
      await server.arrive();
      clock.advance(2000);
    }
    // The engine tries again by itself when a file is missing, not when it is damaged.
    const fetches = Object.keys(server.files).some((name) => address.endsWith(name)) ? 1 : TRIES;
    expect(server.asked).toEqual(Array(4 * fetches).fill(address));
    expect(tips).toEqual([`LP_MapConfig:_mapMgr.ini error : ${address}`]);
    // Giving up isn't final: a new request starts over and adds one more round of fetches.
    ask([scene], callback);
    await server.arrive();
    expect(server.asked).toHaveLength(5 * fetches);
    expect(callback).not.toHaveBeenCalled();
  });

  it('of an unknown scene are told at once', () => {
    expect(ask([1], vi.fn())).toBeNull();
    expect(tips).toEqual(['d:警告,没有这个地图 sceneid:1']);
  });
});

it('the ports of the world map go to the scene service', () => {
  provide({
    _SceneService: class {
      transits = {};
      ports = {};
    },
  } as never);
  const port = (entry: number, screenid: number, jscreenid: number) => ({
    ...{ entry, screenid, jscreenid, jentry: 9, name: '门', type: 1 },
    ...{ repopx: 4, repopy: 5, jrepopx: 6, jrepopy: 7 },
  });
  // Port rows alone join nothing, since `joinMaps` needs the areas too; the map fills on the
  // second call.
  LP_MapConfig.parseWordMapCfg_1(table([port(1, 11, 12), port(2, 11, 12), port(3, 12, 11)]));
  expect(LP_MapConfig.portMap).toEqual({});
  LP_MapConfig.parseWordMapCfg_2(
    table([
      { entry: 11, area_name: '林', screenid: 0 },
      { entry: 12, screenid: 5 },
    ]),
  );
  // Ports 1 and 2 share the key 11_12, so the later one replaces the earlier there, while the
  // transits of 11 keep both.
  expect(Object.keys(LP_MapConfig.portMap)).toEqual(['11_12', '12_11']);
  expect(LP_MapConfig.portMap['11_12']).toMatchObject({
    id: 2,
    x: 4,
    y: 5,
    toPortid: 9,
    toSceneid: 12,
    tox: 6,
    toy: 7,
  });
  // A `screenid` of 0 makes map 11 its own source; map 12 names 5 instead.
  expect(GameService.scene.transits[11]).toMatchObject({ sourceID: 11, mapName: '林' });
  expect(GameService.scene.transits[11]!.ports.map((one) => one.id)).toEqual([1, 2]);
  expect(GameService.scene.transits[12]!.sourceID).toBe(5);
});
