/*
 * Runs the loader singleton against files kept in memory, a clock moved by hand and stub windows
 * that write each call into one shared log. Most tests open modules by key, wait for the files to
 * arrive, then compare the log, the current window and the list of open ones. The loader and its
 * loaded resources outlive a test, so the setup closes what is left open, and tests of loading
 * first drop what an earlier one may have loaded. Toasts are caught in a list instead of being
 * shown.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import common from '#content/ui/common';
import '@/core';
import '@/modes';
import '@/pets';
import '@/scene';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ManualClock, setClock } from '@/engine/clock';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UIPackage, UIWindow } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { ModuleRow } from '../ModuleRow';
import { LoadModuleManager } from './LoadModuleManager';
import './LoadingView';
import { MainLayer } from './MainLayer';

/**
 * One millisecond past the time that packages are kept: the sweep compares with `>`, so at exactly
 * 60000 they would still stay.
 */
const CLOSE_AFTER = 60_001;
const log: string[] = [];
const files: Record<string, unknown> = {};
let clock: ManualClock;
let loader: LoadModuleManager;
let toasts: string[];

/** A module window that writes down the calls that it gets. */
class Win extends UIWindow {
  bindui = '';
  needSave = false;
  params: unknown;
  /**
   * Takes the name of the subclass, so the log tells `Bag.hide` from `Npc.hide`.
   */
  private say(what: string): void {
    log.push(`${this.constructor.name}.${what}`);
  }
  initModule(params: unknown): void {
    this.params = params;
    this.say(`init ${JSON.stringify(params)}`);
  }
  override show(): void {
    // Logged before the base class shows the window. The name is still empty here and is set by
    // the time of `initEvent`, hence `Bag.show ` with a trailing space in the expectations.
    this.say(`show ${this.windowName}`);
    super.show();
  }
  initEvent(): void {
    this.say(`event ${this.windowName}`);
  }
  override hide(): void {
    this.say('hide');
    super.hide();
  }
  stopEvent(): void {
    this.say('stop');
  }
  override destroy(): void {
    this.say('destroy');
  }
}
class Bag extends Win {
  /**
   * Makes it a window that `closeAllWindow(true)` saves for `showSave`.
   */
  override needSave = true;
}
class Npc extends Win {}
class Over extends Win {}

/**
 * `bag` and `bag2` share a class, `bag` and `npc` share a package, `over` leaves the current
 * window open, and the class of `nowhere` is not registered.
 */
const rows: ModuleRow[] = [
  { groupName: 'bag', module: 'Bag', bindui: 'shared|bagui' },
  { groupName: 'bag2', module: 'Bag' },
  { groupName: 'npc', module: 'Npc', bindui: 'shared' },
  { groupName: 'over', module: 'Over', noClose: 1 },
  { groupName: 'offline', module: 'Over', openDir: 1 },
  { groupName: 'nowhere', module: 'Missing' },
];
const packages = ['shared', 'bagui'];
/**
 * 'shared|bagui' becomes ui_shared and ui_bagui. The filter keeps a row without packages from
 * yielding a bare `ui_`.
 */
const keysOf = ({ bindui = '' }: ModuleRow) =>
  bindui
    .split('|')
    .filter(Boolean)
    .map((name) => `ui_${name}`);

/** Lets files arrive. */
const arrive = async () => {
  // Several rounds, because a load is a chain of promises and each may start the next. These turns
  // don't depend on the manual clock.
  for (let i = 0; i < 5; i++) await new Promise((done) => setImmediate(done));
};
const open = async (key: string, ...more: [params?: unknown, showLoading?: boolean]) => {
  // The answer is given at once, before any file arrives, so 0 doesn't prove that a window has
  // opened.
  const answer = loader.loadModuleRes(key, ...more);
  await arrive();
  return answer;
};
const close = (key: string) => EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, key);
const current = () => loader.getCurrWin()?.windowName ?? '';
/**
 * Empties the log as it reads it: each expectation sees just the calls since the last one.
 */
const told = () => log.splice(0);

beforeEach(async () => {
  vi.restoreAllMocks();
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(common, () => null);
  provide({ Bag, Npc, Over } as never);
  Object.assign(
    files,
    { 'r/table': rows },
    Object.fromEntries(packages.map((name) => [`r/${name}`, { name, components: {} }])),
  );
  // Looks the file up at each call, so a test can make a load fail by deleting an entry and mend
  // it by putting the entry back.
  res.fetch = async (address) => {
    if (files[address] === undefined) throw new Error('status 404');
    return new TextEncoder().encode(JSON.stringify(files[address]));
  };
  res.addConfig(
    {
      resources: [
        { name: 'viewModule_json', url: 'table', type: 'json' },
        ...packages.map((name) => ({ name: `ui_${name}`, url: name, type: 'json' })),
      ],
      groups: rows.map((row) => ({ name: row.groupName, keys: keysOf(row).join(',') })),
    },
    'r/',
  );
  // Comes after the fetch and the config, which have to be in place before the loader asks for
  // anything. Later tests get the same instance.
  loader ??= LoadModuleManager.getInstance();
  await arrive();
  loader.closeAllWindow();
  GConst.hasOpenWin = [];
  App.loadingView?.hideLoading();
  toasts = [];
  vi.spyOn(SystemAlert.prototype, 'showTip').mockImplementation((text) => void toasts.push(text));
  // Drops what the cleanup above has logged.
  told();
});

test('a window hears of its opening and closing in order', async () => {
  const city: unknown[] = [];
  GEvent.event.regist(GEvent.CITY_VIEW, (on) => city.push(on));
  expect(await open('bag', { tab1: 2 })).toBe(0);
  expect(told()).toEqual(['Bag.init {"tab1":2}', 'Bag.show ', 'Bag.event bag']);
  expect([current(), GConst.hasOpenWin, loader.getCurrWin()!.sortingOrder]).toEqual(['bag', ['bag'], 5]);
  expect(App.loadingView!.isShowing).toBe(false);
  // Held here because `getCurrWin` no longer returns it after the close.
  const window = loader.getCurrWin() as Bag;
  close('bag');
  expect(told()).toEqual(['Bag.hide', 'Bag.stop', 'Bag.destroy']);
  expect([current(), GConst.hasOpenWin, window.disposed, city]).toEqual(['', [], true, [false, true]]);
  GEvent.event.removeEvent(GEvent.CITY_VIEW);
  close('bag');
  close('somebody else');
  expect(told()).toEqual([]);
});

test('0 is a parameter, nothing is none; "offline" lies above all', async () => {
  await open('npc', 0);
  await open('offline');
  expect(told().filter((text) => text.includes('init'))).toEqual(['Npc.init 0']);
  expect(loader.getCurrWin()!.sortingOrder).toBe(21);
});

// `over` doesn't become current, so `npc` replaces the bag and leaves `over` in the list. Hiding
// the bag directly doesn't tell the loader, which still has to close it.
test('another module takes the place of the current one, also of a hidden one; some lie over it', async () => {
  await open('bag');
  await open('over');
  expect([current(), GConst.hasOpenWin]).toEqual(['bag', ['bag', 'over']]);
  (loader.getCurrWin() as Bag).hide();
  await open('npc');
  expect([current(), GConst.hasOpenWin]).toEqual(['npc', ['over', 'npc']]);
  close('over');
  expect(current()).toBe('npc');
});

test('asking for an open module closes it, or shows it something else', async () => {
  await open('npc', { npc: 1 });
  await open('npc', { npc: 2, type: 100 });
  // The same window gets the new parameters without a second `initEvent`. Its `show` lines are
  // filtered out, so the test says nothing about them.
  expect(told().filter((text) => !text.startsWith('Npc.show'))).toEqual([
    'Npc.init {"npc":1}',
    'Npc.event npc',
    'Npc.init {"npc":2,"type":100}',
  ]);
  await open('npc');
  expect(current()).toBe('');
  await open('bag');
  // Both keys lead to the class `Bag`, so this request closes the open window; the next one opens
  // `bag2`.
  await open('bag2');
  expect([current(), GConst.hasOpenWin]).toEqual(['', []]);
  await open('bag2');
  expect(current()).toBe('bag2');
});

test('a module keeps its packages for a minute, and longer while something uses them', async () => {
  const has = () => packages.filter((name) => UIPackage.get(name));
  await open('bag');
  await open('npc');
  clock.advance(CLOSE_AFTER);
  // The bag's time is up, but the window that is open now needs the shared package.
  await open('over');
  close('over');
  expect(has()).toEqual(['shared']);
  close('npc');
  await open('over');
  close('over');
  // Now `npc` has closed as well, but less than a minute ago, so its claim on the shared package
  // still holds back the bag's release.
  expect(has()).toEqual(['shared']);
  clock.advance(CLOSE_AFTER);
  // Time alone frees nothing: the sweep runs when a module closes.
  expect(has()).toEqual(['shared']);
  await open('over');
  close('over');
  expect([has(), res.isGroupLoaded('npc')]).toEqual([[], false]);
  await open('bag');
  expect([current(), has()]).toEqual(['bag', packages]);
});

test('a module that opens again in time is not released', async () => {
  await open('bag');
  close('bag');
  clock.advance(CLOSE_AFTER);
  // The minute is over, but no close has come since to sweep, so the packages are still there and
  // the release is called off.
  await open('bag');
  await open('over');
  close('over');
  expect(packages.every((name) => UIPackage.get(name))).toBe(true);
});

test('a group that fails is told, tried again, and can be asked for later', async () => {
  const lost = files['r/bagui'];
  delete files['r/bagui'];
  // Both the group and its file are dropped, or a copy from an earlier test could spare the loader
  // the failing fetch.
  res.destroyRes('bag');
  res.destroyRes('ui_bagui');
  await open('bag', 7);
  expect([toasts, loader.curLoading(), App.loadingView!.isShowing]).toEqual([['资源加载失败，正在重试···'], '', true]);
  clock.advance(6100);
  await arrive();
  expect([toasts.length, toasts[1], App.loadingView!.isShowing]).toEqual([2, '资源加载失败，请稍后重试', false]);
  files['r/bagui'] = lost;
  await open('bag', 8);
  // The parameter 7 of the failed request is gone; the window starts with 8.
  expect([current(), told().at(0)]).toEqual(['bag', 'Bag.init 8']);
});

test('a group can be loaded ahead', async () => {
  res.destroyRes('npc');
  res.destroyRes('ui_shared');
  const done = vi.fn();
  loader.loadGroup_onlyLoad('npc', done);
  expect(done).not.toHaveBeenCalled();
  await arrive();
  expect([done.mock.calls.length, current()]).toEqual([1, '']);
  // The group is loaded by now, so the callback runs within the call, without waiting for
  // `arrive`.
  loader.loadGroup_onlyLoad('npc', done);
  expect(done).toHaveBeenCalledTimes(2);
  await open('npc');
  expect(current()).toBe('npc');
});

test('a module that somebody asked for opens although its group is then loaded ahead', async () => {
  res.destroyRes('ui_shared');
  res.destroyRes('ui_bagui');
  // All three calls come before any file arrives. The last must not turn the waiting request for
  // `npc` into a mere load.
  loader.loadModuleRes('npc', 1);
  loader.loadModuleRes('bag');
  loader.loadGroup_onlyLoad('npc');
  await arrive();
  expect(told()).toContain('Npc.init 1');
});

test('closing all brings back what waits, one at a time', async () => {
  loader.saveNeedOpen({ name: 'npc', param: 1 });
  loader.saveNeedOpen({ name: 'over', param: 2 });
  await open('bag', { tab1: 3 });
  loader.closeAllWindow(true);
  // The module queued last comes first: `over`, then `npc` at the next closing. That second
  // closing, without `save`, doesn't discard the saved bag.
  expect(GConst.hasOpenWin).toEqual(['over']);
  loader.closeAllWindow();
  expect(GConst.hasOpenWin).toEqual(['npc']);
  told();
  loader.showSave();
  expect([current(), told().includes('Bag.init {"tab1":3}')]).toEqual(['bag', true]);
  loader.showSave();
  expect(current()).toBe('bag');
});

test('the city hides behind a window and comes back with its end', async () => {
  const city: unknown[] = [];
  GEvent.event.regist(GEvent.CITY_VIEW, (on) => city.push(on));
  vi.spyOn(MainLayer.getInstance(), 'isMainUIShowing').mockReturnValue(true);
  await open('npc');
  expect(city.at(-1)).toBe(false);
  await open('npc');
  expect(city.at(-1)).toBe(true);
  GEvent.event.removeEvent(GEvent.CITY_VIEW);
});

test('what may not open says why', async () => {
  const lock = vi
    .spyOn(OtherUtil, 'calcSuoOne')
    .mockReturnValue({ flag: false, info: { zhihuitxt: '30级开启' } } as never);
  expect([await open('bag'), toasts.splice(0), current()]).toEqual([-1, ['30级开启'], '']);
  // Lifts the lock, or the requests below would stop at it too.
  lock.mockRestore();
  expect([await open('unknown'), toasts.splice(0)]).toEqual([undefined, ['功能暂未开启']]);
  expect(App.loadingView!.isShowing).toBe(false);
  GameService.copy.dungeonsInfo = { dxc_highest_zhoumu: '1', dxc_highest_zhangjie: 2, dxc_highest_guanqia: 1 };
  expect(await open('dungeons'), 'before the pets have arrived').not.toBe(-2);
  toasts.length = 0;
  GameService.pet.petArr = [];
  expect(await open('dungeons')).toBe(-2);
  GameService.copy.dungeonsInfo = null;
  // The request is accepted although its class is missing, so the loading view stays up until the
  // clock moves on.
  expect(await open('nowhere')).toBe(0);
  expect(App.loadingView!.isShowing).toBe(true);
  clock.advance(6100);
  expect(App.loadingView!.isShowing).toBe(false);
  expect(loader.addPackage_withBinder('bagui', 'far')).toBe(false);
  // The single entry also shows that neither the missing pet nor the missing class has raised a
  // toast.
  expect(toasts).toEqual(['bagui界面的前置资源far还没加载完']);
});

test('unlocks are scanned first on every close, and again when that uncovers the city', async () => {
  vi.spyOn(OtherUtil, 'calcSuo').mockImplementation(() => void log.push('scan'));
  await open('bag');
  told();
  await open('npc');
  // One scan here, since `npc` takes the bag's place at once; closing `npc` below uncovers the
  // city and scans a second time.
  expect(told().slice(0, 5)).toEqual(['scan', 'Bag.hide', 'Bag.stop', 'Bag.destroy', 'Npc.show ']);
  close('npc');
  expect(told()).toEqual(['scan', 'Npc.hide', 'Npc.stop', 'Npc.destroy', 'scan']);
});
