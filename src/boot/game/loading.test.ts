/*
 * Checks the loading bar, the floating login messages and the repeated loading of the first
 * resource group. Time is a manual clock that moves only by advance, and the resource loader's
 * calls are replaced, so each test plays the loader's part by emitting events itself. The clock,
 * the stage and the single loading screen are shared by all tests, which is why each test destroys
 * what it has made.
 */
import { Texture } from 'pixi.js';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import dengluUI from '#content/ui/boot/dengluUI';
import common from '#content/ui/common';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { type GroupEvent, ResEv, type ResItem, res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { type UIComponent, UIPackage } from '@/engine/ui';
import { LoginFloatTip } from '../login/LoginFloatTip';
import { LoginServerLayer } from '../login/LoginServerLayer';
import { Main } from './Main';
import { MainLoadingView } from './MainLoadingView';

const clock = setClock(new ManualClock());
/**
 * initLoading hands back the screen that already exists, so this reads the live text. After
 * dispose it would fail on null.
 */
const text = (name: string) => MainLoadingView.initLoading()!.contentPane!.getChild(name)!.text;

// getResByUrl does nothing here, so no callback of a request ever runs. Both packages get empty
// textures and need no picture files.
beforeAll(async () => {
  await stage.init({ headless: true });
  vi.spyOn(res, 'getResByUrl').mockImplementation(() => {});
  for (const pack of [common, dengluUI]) UIPackage.add(pack, () => Texture.EMPTY);
});
afterAll(() => vi.restoreAllMocks());

test('the bar sums all kinds of loading and keeps a unit to the end', () => {
  MainLoadingView.initLoading();
  MainLoadingView.showLoading();
  expect(text('n21')).toBe('0%');
  // While the loading screen shows, it has the text that otherwise shows in a box.
  LoginServerLayer.tip('正在等待重连中');
  expect(text('n2')).toBe('正在等待重连中');
  MainLoadingView.setLang('9 -----1400------');
  expect(text('n2')).toBe('9 -----1400------');
  // 999 is capped at 21. Together with 139 tables that makes 160 of 301, or 53%.
  MainLoadingView.setProgress(999, 21);
  MainLoadingView.setProgress(139, 278, MainLoadingView.RES_PROGRESS_config);
  expect(text('n21')).toBe('53%');
  MainLoadingView.setProgress(278, 278, MainLoadingView.RES_PROGRESS_config);
  // Now 21 + 278 + 1 = 300 of 301 are done; the last unit belongs to the kind that nobody reports.
  MainLoadingView.setProgress(1, 1, MainLoadingView.RES_PROGRESS_mdu_bind);
  expect(text('n21')).toBe('99%');
  const bar = MainLoadingView.initLoading()!.contentPane!.getChild<UIComponent>('progress')!;
  expect(bar.getChild('ani')!.x).toBeCloseTo(-12 + (440 * 300) / 301);
  MainLoadingView.dispose();
  // The second dispose and the late report must pass without an error. initLoading gives null
  // because the package went with the screen.
  MainLoadingView.dispose();
  MainLoadingView.setProgress(1, 1);
  expect([MainLoadingView.initLoading(), MainLoadingView.isParentEnable()]).toEqual([null, false]);
  // Puts back the package that dispose removed, for the tests below.
  UIPackage.add(dengluUI, () => Texture.EMPTY);
});

// The message b comes 300 after a and joins it; c comes 600 after b and replaces the text. Though
// d follows c by only 300, its third argument makes it stand alone. With false as second argument,
// e is still on the stage after 10,000.
test('messages that follow each other fast stand below each other', () => {
  const tips = new LoginFloatTip();
  const shown = () => (tips as unknown as { _tip: UIComponent })._tip.getChild('n1')!.text;
  tips.tip('a');
  clock.advance(300);
  tips.tip('b');
  expect(shown()).toBe('a\nb');
  clock.advance(600);
  tips.tip('c');
  expect(shown()).toBe('c');
  clock.advance(300);
  tips.tip('d', true, true);
  expect(shown()).toBe('d');
  clock.advance(3000);
  tips.tip('e', false);
  clock.advance(10_000);
  const box = (tips as unknown as { _tip: UIComponent })._tip;
  expect([box.onStage, shown()]).toEqual([true, 'e']);
  tips.destroy();
});

test('a kept message stays eight seconds from the last one', () => {
  const tips = new LoginFloatTip();
  tips.tip_keep('a');
  clock.advance(5000);
  tips.tip_keep('b');
  // At 7900 after b, 12,900 have passed since a, so the box would be gone if the time ran from the
  // first message. It leaves by 8100 after b.
  const box = (tips as unknown as { _tip2: UIComponent })._tip2;
  clock.advance(7900);
  expect(box.onStage).toBe(true);
  clock.advance(200);
  expect(box.onStage).toBe(false);
  tips.destroy();
});

const event = (groupName: string): GroupEvent => ({ groupName, itemsLoaded: 1, itemsTotal: 2, item: {} as ResItem });

// The checks fall on multiples of 12,000 from the start. The error at 3000 brings the second load
// by 12,100, and the group error at 20,100 the third by 24,200. A quiet minute adds none, and a
// new error leads to the fourth.
test('the first group is loaded again every twelve seconds while something in it fails', () => {
  const loads: string[] = [];
  const loadConfig = vi.fn();
  vi.spyOn(res, 'loadConfig').mockImplementation(() => {});
  vi.spyOn(res, 'loadGroup').mockImplementation((name) => void loads.push(name));
  // Stands in for the config loader and has to be registered before Main runs; its calls show when
  // the first group counts as finished.
  provide({
    ConfigLoader: class {
      loadConfig = loadConfig;
    },
  } as never);
  const main = stage.root.addChild(new Main());
  res.emit(ResEv.CONFIG_COMPLETE);
  clock.advance(3000);
  res.emit(ResEv.ITEM_ERROR, event('preload'));
  clock.advance(9100);
  expect(loads).toEqual(['preload', 'preload']);
  clock.advance(8000);
  // The group has ended incomplete, though no item has failed since the last check.
  res.emit(ResEv.GROUP_ERROR, event('preload'));
  clock.advance(4100);
  expect(loads).toHaveLength(3);
  clock.advance(60_000);
  expect(loads).toHaveLength(3);
  res.emit(ResEv.ITEM_ERROR, event('preload'));
  clock.advance(12_000);
  expect([loads.length, loadConfig.mock.calls.length]).toEqual([4, 0]);
  // Another group's end must not start the config. After the end of preload, a late item error
  // loads nothing more.
  res.emit(ResEv.GROUP_COMPLETE, event('another'));
  res.emit(ResEv.GROUP_COMPLETE, event('preload'));
  res.emit(ResEv.ITEM_ERROR, event('preload'));
  clock.advance(30_000);
  expect([loads.length, loadConfig.mock.calls.length]).toEqual([4, 1]);
  main.destroy();
});
