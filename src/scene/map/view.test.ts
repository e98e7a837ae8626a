/*
 * Checks where the camera puts its view and what it reports, then which map tiles are asked for,
 * shown and kept. Time moves only by `clock.advance` and pictures come only by `files.arrive`, so
 * each moment in between can be looked at. The camera is a single instance whose map and position
 * carry over from test to test; the tile layer is shared too, but gets a new map before each test.
 */
import { Rectangle } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { provide } from '@/core/registry';
import { TimeBattle } from '@/core/time/TimeBattle';
import { ManualClock, setClock } from '@/engine/clock';
import { res } from '@/engine/res';
import { GResQueueMap } from '@/res/loaders/GResQueueMap';
import { serveFiles } from '@/res/testFiles';
import { SceneMap } from './SceneMap';
import { viewPortCtrl } from './viewPortCtrl';

const clock = setClock(new ManualClock());
provide({ GameSceneManager: { getInstance: () => ({ isWaitingMap: false }) } });

describe('the camera', () => {
  const camera = viewPortCtrl.I;
  const heard = vi.fn();
  camera.init({ initMap() {}, showRect() {} }, heard, null);
  const gliding = () => TimeBattle.I.haveLogic(viewPortCtrl.TICK_VIEWPORT_MOVE);

  // The map is 3000 high. Near the far corner the view stops at 4000 - 1280 and 3000 - 720. On a
  // map narrower than the view the right edges meet, 1000 - 1280 = -280, instead of centring it.
  // With a stage of 1281, 1000 - 640.5 is cut to 359.
  test.each([
    [4000, 1280, 100, 100, [0, 0]],
    [4000, 1280, 3900, 2950, [2720, 2280]],
    [1000, 1280, 500, 1000, [-280, 640]],
    [4000, 1281, 1000, 1000, [359, 640]],
  ])('on a map %i wide, a stage %i wide, around (%i, %i)', (mapWidth, stageWidth, x, y, corner) => {
    GConst.STAGE_REAL_WIDTH = stageWidth;
    camera.setMapData(1, mapWidth, 3000);
    camera.setTo(x, y);
    expect(camera.viewRectCopyForm(new Rectangle())).toMatchObject({
      x: corner[0],
      y: corner[1],
      width: 1280,
      height: 720,
    });
    // The later tests reckon with half a stage of 640.
    GConst.STAGE_REAL_WIDTH = 1280;
  });

  test('reports the cells in view without a margin of two, and the offset of the scene', () => {
    camera.setTo(100, 100);
    expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ x: 2, y: 2, width: 156, height: 86 }), 0, 0);
    // The corner is (361, 640). With cells of 8 pixels the view touches columns 45 to 205, which
    // is 161; two off each side leave 157, starting at 47.
    camera.setTo(1001, 1000);
    expect(heard).toHaveBeenLastCalledWith(
      expect.objectContaining({ x: 47, y: 82, width: 157, height: 86 }),
      -361,
      -640,
    );
  });

  test('a glide only moves forward and ends on its target', () => {
    camera.setTo(1000, 1000);
    camera.jumpToCenter(1000, 1000);
    expect(gliding()).toBe(false);
    camera.jumpToCenter(1400, 1000);
    const lefts: number[] = [];
    // The limit of 100 frames ends the loop even if the glide never does.
    for (let frame = 0; frame < 100 && gliding(); frame++) {
      clock.advance(33);
      lefts.push(camera.viewRect.x);
    }
    expect(lefts).toEqual(lefts.toSorted((a, b) => a - b));
    expect([lefts.length > 10, lefts.at(-1), gliding()]).toEqual([true, 760, false]);
  });

  test('a glide ends with its map', () => {
    camera.setTo(1400, 1000);
    camera.jumpToCenter(2000, 2000);
    camera.reset();
    clock.advance(1000);
    expect(camera.viewRect.x).toBe(760);
  });
});

describe('the tiles', () => {
  const files = serveFiles({ '.jpg': '' });
  const layer = new SceneMap(512, 512, 'maps/');
  // Empties the record, so a call tells only what was asked for since the last one, as
  // scene/row_column.
  const asked = () => files.asked.splice(0).map((url) => url.slice('maps/'.length, -'.jpg'.length));
  const shown = () => layer.children.map(({ x, y }) => `${y / 512}_${x / 512}`).sort();
  // The centre is a little off the middle of the view, which gives the first tiles distinct
  // distances and so a definite order.
  const look = (left: number, top = 0) => layer.showRect(new Rectangle(left, top, 1280, 720), left + 700, top + 300);
  const settle = async () => {
    // Further requests go out only once earlier files have come, so a single round would not do.
    for (let i = 0; i < 14; i++) await files.arrive();
  };

  beforeEach(async () => {
    layer.initMap(7, 8192, 1536);
    await settle();
    asked();
  });

  test('load a few at a time, nearest first, and only inside the map', async () => {
    // 1300 / 512 is 2.54 columns, so column 3 and row 2, which the view also lists, are dropped
    // and six tiles remain.
    layer.initMap(7, 1300, 1024);
    look(0);
    expect(asked()).toEqual(['7/0_1', '7/0_0', '7/1_1', '7/0_2']);
    await settle();
    expect(asked()).toEqual(['7/1_0', '7/1_2']);
    expect(shown()).toEqual(['0_0', '0_1', '0_2', '1_0', '1_1', '1_2']);
  });

  test('a step loads only the new column, and the step back nothing', async () => {
    look(0);
    await settle();
    asked();
    look(640);
    // Column 0 left at once and column 4 is still on its way: 12 - 3 = 9.
    expect(shown()).toHaveLength(9);
    await settle();
    expect(asked().sort()).toEqual(['7/0_4', '7/1_4', '7/2_4']);
    look(0);
    // Column 0 is back without a request, since the archive still holds its pictures.
    expect([shown().length, asked()]).toEqual([12, []]);
  });

  test.each([
    ['left', -8],
    ['right', 8],
  ])('walking %s, each is asked for well before it is on screen', (_, step) => {
    const queued = vi.spyOn(GResQueueMap.prototype, 'queueMapUrl');
    for (let left = 3000; Math.abs(left - 3000) < 1200; left += step) {
      look(left);
      // Columns from the whole walk so far, because a tile still wanted is not queued again. The
      // two looked for lie 100 pixels beyond the edges of the view.
      const columns = queued.mock.calls.map(([url]) => layer.parseUrl_toMap(url).column);
      expect(columns).toEqual(expect.arrayContaining([left - 100, left + 1380].map((x) => Math.floor(x / 512))));
    }
    queued.mockRestore();
  });

  test('what a hurried walk has left behind is neither shown nor kept', async () => {
    const before = res.stats.cached;
    for (let left = 0; left <= 5376; left += 256) {
      look(left);
      await files.arrive();
    }
    await settle();
    expect(new Set(layer.children.map(({ x }) => x / 512))).toEqual(new Set([10, 11, 12, 13]));
    // Lets the keeping time pass and leaves room for the periodic checks; what stays is the last
    // view, four columns of three rows.
    clock.advance(GConst.TIME_MAP_IMG_CLEAR + 50 * GConst.TIME_MAP_IMG_CLEAR_CIC);
    expect(res.stats.cached - before).toBe(12);
  });

  test('a tile that comes after the map has changed is neither shown nor kept', async () => {
    const before = res.stats.cached;
    look(0);
    // No `look` follows, so map 8 asks for nothing and whatever turned up would belong to map 7.
    layer.initMap(8, 8192, 1536);
    await settle();
    expect([shown(), res.stats.cached - before]).toEqual([[], 0]);
  });
});
