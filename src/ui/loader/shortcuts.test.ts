/*
 * Checks the loader's shortcuts by the exact calls that reach the windows, without drawing the
 * real ones. Recorders take the place of the window classes in the registry and write each call
 * into one shared log. A test acts on the loader, then reads and empties that log through told, so
 * each expectation covers just what happened since the last reading. The loader, the clock and the
 * event dispatcher are made anew before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import common from '#content/ui/common';
import '@/bag';
import '@/battle';
import '@/config/rules/battleRule';
import '@/core';
import '@/modes';
import '@/scene';
import '@/story/guides';
import '@/story/tutorial';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { LoadConst } from '@/core/launch/LoadConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { UIPackage, UIRoot } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';
import { LoadModuleManager } from './LoadModuleManager';

const calls: string[] = [];
/**
 * Reading empties the log as well. A bare call to it throws away what the preparation has written.
 */
const told = () => calls.splice(0);
/**
 * JSON has no text for undefined, so an argument that was left out shows as a dash, while null
 * stays null and strings keep their quotes.
 */
const text = (value: unknown) => (typeof value === 'function' ? 'f' : (JSON.stringify(value) ?? '-'));

/** A window class whose instances write down every operation that is called on them. */
function recorder(name: string, more: object = {}) {
  // Must be an ordinary function, since the loader calls it with new and an arrow function can't
  // be constructed. The returned proxy then takes the place of the new object.
  return function Recorded() {
    const state: Record<string | symbol, unknown> = {
      sortingOrder: 0,
      isShowing: false,
      disposed: false,
      width: 200,
      height: 101,
      localToRoot: () => ({ x: 0, y: 0 }),
      ...more,
    };
    return new Proxy(state, {
      // Fields of the state are given as they are and leave no trace in the log. Anything else
      // reads as a function that logs its call, so even an optional method always seems to exist.
      // Writing has no trap, so a new sortingOrder lands in the state.
      get: (_, key) =>
        key in state
          ? state[key]
          : (...args: unknown[]) => {
              // The loader asks isShowing before it acts, so the recorder has to keep it true to
              // the calls.
              if (key === 'show') state.isShowing = true;
              if (key === 'hide') state.isShowing = false;
              if (key === 'setXY') [state.x, state.y] = args;
              calls.push([`${name}.${String(key)}`, ...args.map(text)].join(' '));
            },
    });
  };
}

const NAMES =
  'Alert AlertTip DungeonsRoutineTip PortalTip HeChengZhuangTai PresetTeamTc ReplaceEquipment GoBackPanel SkipTheNoviceButton PetSelectWin ItemTip EquipTip EquipTip1 BuildTip BossHpPanel StatisticsHurtPanel ZhanYiPlot ReconnectTip OfflineTip';
let loader: LoadModuleManager;

beforeEach(async () => {
  // Comes before the console spies below, which it would otherwise undo.
  vi.restoreAllMocks();
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(common, () => null);
  provide(Object.fromEntries(NAMES.split(' ').map((name) => [name, recorder(name)])));
  // Overrides guidSame, so that guide 5 counts as the one already on view and any other doesn't.
  provide({ GuideWin: recorder('GuideWin', { guidSame: (id: number) => id === 5 }) } as never);
  // Has to happen before the loader is made: the new one registers with a fresh dispatcher, and
  // listeners of the former test stay behind with the old one.
  GameEventDispatcher.instance = null;
  loader = new LoadModuleManager();
  told();
});

// Each row holds a title, one act on a fresh loader and the whole log it must leave, in order. The
// order differs between windows: an alert gets its message before initEvent, a tip with one button
// after it. An empty list means that no window was touched.
test.each<[string, (on: LoadModuleManager) => void, string[]]>([
  [
    'a question, without the box',
    (on) => on.showAlert(24, '?', '', '好', '', null, null, [1], null, true),
    ['Alert.showMessage2 24 "?" "" "好" "" null null [1] null', 'Alert.initEvent', 'Alert.show', 'Alert.hideOption'],
  ],
  [
    'one with one button',
    (on) => on.showAlertTip2(0, '?'),
    ['AlertTip.initEvent', 'AlertTip.showMessage5 0 "?" - - - - 1', 'AlertTip.show'],
  ],
  [
    'defaults',
    (on) => on.showHeCheng(1 as never, 2),
    ['HeChengZhuangTai.setData 1 2 null', 'HeChengZhuangTai.initEvent', 'HeChengZhuangTai.show'],
  ],
  [
    'event modes share the presets of the dungeon',
    (on) => on.showPresetTeamTc(null, null, null, 10),
    ['PresetTeamTc.setData null null null 1', 'PresetTeamTc.initEvent', 'PresetTeamTc.show'],
  ],
  [
    'pickers of the gacha show first',
    (on) => on.openPetSelectWin(),
    ['PetSelectWin.show', 'PetSelectWin.setData', 'PetSelectWin.initEvent'],
  ],
  ['what was never shown', (on) => on.hideGoBack(), []],
  ['what is not in the client yet', (on) => on.showChatPanel(), []],
])('%s', (_, act, wanted) => {
  act(loader);
  expect(told()).toEqual(wanted);
});

test('a window is made once, zooms in again only where its row says so, and is made anew when it was destroyed', () => {
  loader.showHeCheng(1 as never, 2);
  loader.hideHeCheng();
  told();
  loader.showHeCheng(3 as never, 4);
  expect(told()).not.toContain('HeChengZhuangTai.resetWin');
  loader.showDxRoutineTip({} as never);
  told();
  loader.showDxRoutineTip({} as never);
  expect(told()[0]).toBe('DungeonsRoutineTip.resetWin');
  // The order is set on the window as a plain field, so it is read from the state and never
  // appears in the log.
  expect(loader.held.get('HeChengZhuangTai')!.sortingOrder).toBe(6);
  loader.openPetSelectWin();
  told();
  loader.destroyPetSelectWin();
  expect(told()).toEqual(['stopEvent', 'hide', 'destroy', 'dispose'].map((call) => `PetSelectWin.${call}`));
  // The window is already forgotten, so this must log nothing. Otherwise its stopEvent, and not
  // show, would come first in the reading below.
  loader.destroyPetSelectWin();
  loader.openPetSelectWin();
  expect(told()[0]).toBe('PetSelectWin.show');
  // Acts as if the window had disposed of itself without telling the loader. The next opening must
  // notice that and make another.
  Object.assign(loader.held.get('PetSelectWin')!, { disposed: true });
  loader.openPetSelectWin();
  expect(loader.held.get('PetSelectWin')).toHaveProperty('disposed', false);
  // The button is still showing at the second call, so show may be logged only once.
  for (let i = 0; i < 2; i++) loader.showSkipNoviceButton();
  expect(told().filter((call) => call === 'SkipTheNoviceButton.show')).toHaveLength(1);
});

test('a question that is not asked any more is answered at once', () => {
  // Marks question 3 as one that is not asked any more. The answer then runs at once with the
  // listed arguments spread out, here 1 and 2, and with the owner as its this; without a callback
  // nothing happens.
  DefConst.ALERT_LIST[3] = true;
  const owner = { answer: vi.fn() };
  loader.showAlert(3, '?', '', '', '', owner.answer, null, [1, 2], owner);
  loader.showAlert(3, '?');
  expect([told(), owner.answer.mock.calls, owner.answer.mock.contexts[0]]).toEqual([[], [[1, 2]], owner]);
  // The list is shared by all tests, so the mark must not remain.
  DefConst.ALERT_LIST[3] = false;
});

/**
 * The type for each item number used below. Items 1 and 5 are both equipment but of different
 * types, and no tip fits the type of item 4.
 */
const types: Record<number, number> = { 1: 1001, 2: 203, 3: 500, 4: 7, 5: 1002 };
const item = (entry: number, more: object = {}) => ({ entry, num: 1, ...more });

test.each<[number, number, number, string]>([
  [1, 0, -1, 'EquipTip.showMessage 0'],
  [1, 1, -2, 'ItemTip.showMessage 1'],
  [2, -4, -1, 'BuildTip.showMessage 1'],
  [2, 0, -1, 'BuildTip.showMessage 0'],
  [3, 0, -1, 'ItemTip.showMessage 0'],
])('the tip of item %s in mode %s on page %s', (entry, mode, page, wanted) => {
  vi.spyOn(LocalConfig, 'getItemLInfo').mockImplementation((id) => ({ type: types[Number(id)] }) as never);
  // Puts up a tip first, because the next one must stop and hide it before anything else.
  loader.showItemTips(3, item(3), -1);
  told();
  loader.showItemTips(mode, item(entry), page);
  const said = told();
  expect(said.slice(0, 2)).toEqual(['ItemTip.stopEvent', 'ItemTip.hide']);
  // Only the window and the first argument are compared. In the second row for item 2, mode 0 is
  // passed on as it is, while mode -4 arrives as 1.
  expect(said.some((call) => call.startsWith(wanted))).toBe(true);
});

test('an item that no tip fits is told; equipment shows beside what it would replace', () => {
  vi.spyOn(LocalConfig, 'getItemLInfo').mockImplementation((id) => ({ type: types[Number(id)] }) as never);
  const toast = vi.spyOn(SystemAlert.prototype, 'showTip').mockImplementation(() => {});
  loader.showItemTips(0, item(4), -1);
  expect([told(), toast.mock.calls[0]![0]]).toEqual([[], '物品配置问题4']);
  // The piece that is worn is item 1 with record id 9, so a candidate finds its counterpart by
  // type and not by id.
  const worn = { 10001001: item(1, { id: 9 }) };
  vi.spyOn(GameService.bag, 'getContainer').mockReturnValue(worn as never);
  const order = () => told().map((call) => call.split(' ').slice(0, 1).join());
  loader.showCompareItemTips(0, item(1, { id: 8, page: 1 }), 1, GConst.ITEM_USE);
  expect(order()).toEqual(['initEvent', 'showMessage', 'showMessage1', 'show'].map((call) => `EquipTip1.${call}`));
  // Nothing of the type of item 5 is worn, so the double tip gives way to the single one.
  loader.showCompareItemTips(0, item(5, { id: 8, page: 1 }), 1, GConst.ITEM_USE);
  expect(order()).toEqual([
    'EquipTip1.stopEvent',
    'EquipTip1.hide',
    'EquipTip.initEvent',
    'EquipTip.showMessage',
    'EquipTip.show',
  ]);
  // Record 9 is the worn piece itself. It isn't compared with itself but shown in the single tip,
  // under the title for current equipment.
  loader.showCompareItemTips(-2, item(1, { id: 9, page: 0 }), 0);
  expect(told()).toContain(
    'EquipTip.showMessage -2 {"entry":1,"num":1,"id":9,"page":0} 0 "当前装备信息" "当前装备信息" null null null null',
  );
});

test('guides wait for the end of a plot', () => {
  WebParamInfo.set_VERTYPE_XINSHOU(1);
  const toast = vi.spyOn(SystemAlert.prototype, 'showTip').mockImplementation(() => {});
  // The end of the campaign lies at 1020 here: this number is refused and starts no plot, while
  // 1019 still plays, even as a string. Number 3 is then refused only because a plot is already
  // on.
  loader.showZhanyi(1020);
  expect([loader.isZhanyiing(), loader.guidByLater(7)]).toEqual([false, false]);
  loader.showZhanyi('1019');
  loader.showZhanyi(3);
  expect(toast.mock.calls.map(([said]) => said)).toEqual(['中止战役ID  [1020]', '不允许没关闭就打开新战役对话']);
  expect(loader.guidByLater(7)).toBe(true);
  // Closing the plot hands over guide 7, which had been waiting, with null for the callback and
  // the owner it was not given.
  loader.hideZhanyi();
  expect([loader.isZhanyiing(), loader.isGuideing(), told().includes('GuideWin.showGuide 7 null null')]).toEqual([
    false,
    true,
    true,
  ]);
  loader.showZhanyi(3);
  // The recorder says that guide 5 is on view already, so it is neither shown by the caller nor
  // kept for later.
  expect(loader.guidByLater(5)).toBeUndefined();
});

test('the boss panels need a fight and a boss', () => {
  const asked = vi.spyOn(loader, 'loadModuleRes').mockReturnValue(0);
  // Without an automatic fight nothing is asked for; the same call after the flag is set makes the
  // single request expected below.
  loader.loadBosshp(2);
  GConst.isAutoFight = true;
  loader.loadBosshp(2);
  expect(asked.mock.calls).toEqual([['bossHp', 2, false]]);
  loader.showBossHpBuffPanel();
  expect([told(), loader.getBossHpBuffPanelY()]).toEqual([[], 0]);
  loader.hpRankBossInfo = { id: 1 };
  loader.showStatisticsHurtPanel();
  loader.showBossHpBuffPanel();
  // Leaves out the calls of the hurt panel and the subscriptions to events, so that only the steps
  // that set up the boss panel remain.
  const ofBoss = () => told().filter((call) => call.startsWith('Boss') && !call.startsWith('BossHpPanel.on '));
  expect(ofBoss()).toEqual([
    'BossHpPanel.setXY 540 0',
    'BossHpPanel.setData {"id":1}',
    'BossHpPanel.initBar',
    'BossHpPanel.initEvent',
    'BossHpPanel.show',
  ]);
  // Showing the panel uses up the boss info, so it is null afterwards.
  expect([loader.hpRankBossInfo, loader.getBossHpBuffPanelY()]).toEqual([null, 71]);
  stage.scaleMode = 'fixedNarrow';
  stage.resize(1600, 720);
  // The panel stays centred: the recorder is 200 wide, so x is (1280 - 200) / 2 = 540 at first and
  // (1600 - 200) / 2 = 700 on the wider stage.
  expect(ofBoss().at(-1)).toBe('BossHpPanel.setXY 700 0');
  stage.resize(1280, 720);
  GConst.isAutoFight = false;
});

test('a lost link is told, and nothing lies over the way out', () => {
  const lose = (reason: number) => GameEventDispatcher.notify(GameEvent.SOCKET_CLOSE, reason);
  const before = UIRoot.inst.numChildren;
  // Before the game has connected, a closed socket must not put anything on the screen.
  lose(0);
  expect(UIRoot.inst.numChildren).toBe(before);
  LoadConst.IS_CONNECTING = true;
  lose(0);
  expect(UIRoot.inst.numChildren).toBe(before + 2);
  GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT_OUTTIME);
  // The two objects that went up with the loss must be gone once the attempt times out, or they
  // would cover the tip and its button.
  expect(UIRoot.inst.numChildren).toBe(before);
  lose(2);
  lose(1001);
  // Keeps the text, the refresh choice and the bare show. Three events give three texts but one
  // show, since the tip is still up when the later ones arrive.
  const said = told().filter((call) => /setContent|showRefresh|show$/.test(call));
  expect(said).toEqual([
    'ReconnectTip.setContent "网络不给力，请检查网络连接后重试" 0',
    'ReconnectTip.showRefresh true',
    'ReconnectTip.show',
    'ReconnectTip.setContent "服务器已关闭，请稍后再登陆" 1',
    'ReconnectTip.showRefresh false',
    'ReconnectTip.setContent "游戏需要重新登录 : 1001" 0',
    'ReconnectTip.showRefresh true',
  ]);
  // Writes the request into the same log, which lets the last expectation prove that the tip is
  // hidden before the request goes out.
  vi.spyOn(GameService.battle, 'req1602').mockImplementation(() => calls.push('1602'));
  // Reconnecting resets the scene's collector, so a scene manager with just that method has to be
  // there.
  provide({ GameSceneManager: { getInstance: () => ({ mCollecter: { reconnectReset() {} } }) } } as never);
  GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
  expect(told()).toEqual(['ReconnectTip.stopEvent', 'ReconnectTip.hide', '1602']);
});
