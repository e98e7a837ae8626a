/*
 * Sets the map type on the stubbed scene service and checks whether DungeonsRule refuses a capture
 * or lets the patrol go on there; the dungeon's cycle comes from the stubbed copy service.
 * Requests go to one mock and tips to an array, both emptied before each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { DungeonsRule } from './DungeonsRule';

const req1423 = vi.fn();
let tips: string[];

provide({
  _SceneService: class {},
  _CopyService: class {
    req1423 = req1423;
  },
} as never);

beforeEach(() => {
  tips = [];
  provide({ SystemAlert: { showTip: (text: string) => tips.push(text) } } as never);
  req1423.mockClear();
});
afterEach(() => {
  // The plot flag is shared state that would carry over into later tests.
  GConst.IS_JUQING = false;
});

// Types 17 and 21 are the two ends of the range that gets the general tip.
it.each<[map: number, tip?: string]>([
  [DungeonsRule.TYPE_MAP_City],
  [DungeonsRule.TYPE_MAP_dungeons],
  [DungeonsRule.TYPE_MAP_XINSHOU],
  [DungeonsRule.TYPE_MAP_TrialTower, '月神梦境无法进行捕获'],
  [DungeonsRule.TYPE_MAP_Endless, '无尽噩梦无法进行捕获'],
  [DungeonsRule.TYPE_MAP_XingHong, '无法进行捕获'],
  [DungeonsRule.TYPE_MAP_LingJian, '无法进行捕获'],
])('on a map of type %i a capture is refused with %s', (map, tip) => {
  GameService.scene.mapType = map;
  expect([DungeonsRule.I.noCatchPet(), tips]).toEqual([!!tip, tip ? [tip] : []]);
});

it('lets the patrol go on, but neither in a plot nor in a climbing mode', () => {
  const resume = (map: number, plot = false) => {
    GameService.scene.mapType = map;
    GConst.IS_JUQING = plot;
    DungeonsRule.I.updateXunluo();
  };
  // This map type lets the patrol go on, so only the plot flag holds it back here.
  resume(DungeonsRule.TYPE_MAP_dungeons, true);
  resume(DungeonsRule.TYPE_MAP_TrialTower);
  resume(DungeonsRule.TYPE_MAP_Endless);
  expect(req1423).not.toHaveBeenCalled();
  resume(DungeonsRule.TYPE_MAP_dungeons);
  expect(req1423).toHaveBeenCalledExactlyOnceWith(0, 'updateXunluo0');
});

it('the dungeon was passed once from its second cycle on', () => {
  const passed = (dxc_highest_zhoumu?: string) => {
    // Null info reads as NaN, which isn't above 1.
    GameService.copy.dungeonsInfo = dxc_highest_zhoumu ? ({ dxc_highest_zhoumu } as never) : null;
    return DungeonsRule.I.dungeons_allPass();
  };
  expect([passed(), passed('1'), passed('2')]).toEqual([false, false, true]);
});
