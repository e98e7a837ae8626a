import type { Container } from 'pixi.js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { onDeed } from '#server/deeds';
import type { Player } from '#server/Player';
import { arrange } from '#server/testPlayer';
import { seeded } from '#server/world/testRun';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { clock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { stage } from '@/engine/stage';
import { UIList, UIObject, UIRoot, type UIWindow } from '@/engine/ui';
import { UIText } from '@/engine/ui/UIText';
import { eachPage } from '../audit/tabs';
import { isQuiet, watchSigns } from '../audit/taps';
import { startGame, type TestGame } from '../kit';
import { leaveDungeon } from '../kit/dungeon';
import { latency } from '../kit/latency';
import { moduleParams } from '../kit/moduleParams';
import { given, loader, pass, until } from '../kit/scenes';
import { inView, sees } from '../kit/screen';
import { ButtonWalk } from './ButtonWalk';
import { owned, shown } from './ledger';
import { logIn } from './login';
import { isAtHub, mapId } from './moves';
import { isWayOut, nameOf, type Spot, spots, tappables } from './spots';

/** Who has played on a bad line sees, once it is sound, what a window shows that is opened anew. */
const EVENTS: Readonly<Record<string, string>> = {
  ...{ xhmt: 'xingHong', xhmt_rank: 'xingHong', lingjian: 'lingJian', lingjian_rank: 'lingJian' },
  ...{ miwuqundao: 'fogIsland', RDomain: 'ruinedDomain', dafuweng: 'diceBoard' },
};
/** Left out are timed events, parts of a run, covers and notices. */
const MODULES = `dungeons maoxianshouce mail gonggao chengjiu tujian new_role bdjn_re skill trialtower mijing wujinmoshi
  juewang chongwuxt chongwuxt2 fukongcheng chouka jiayuanxitong jiayuanxitong2 jueseentry juese cangku zhanling kzzb
  wuguangshenyuan zhengfuzhilu rank fuli firstCharge vip yueka xuanshangling zhuanpan xiazai zhuangbei shop duihuan
  giftbaglaunch ${Object.keys(EVENTS).join(' ')}`.split(/\s+/);
/** The line is lost; a pass lists tasks of an event that doesn't run beside its own elsewhere. */
const EXPECTED = /与服务器的连接断开了|通讯错误，链接断开|gift: 0为空/;
const TIMES = /\d+:\d+|\d+ ?(秒|分|时|天)/;
/** It lies behind all windows, or sets out for a run. */
const ELSEWHERE = /^(NewMainCity|MainLayer|ChatWin)|^PrepareForBattle\w*\/.*(n0\/n3|btn_fight)$/;
/** A batch of gems goes on by itself, and skills and houses rise on under the finger. */
const GOES_ON = /EquipmentHechengBatch|BaoshiBatch|btn_sj$|shengji_tanchuang\/btnComfirm$|qkuojian\/btn_up$/;
/** What shopkeepers say, and news of partners, which two events share. */
const HARMLESS = /\/(host|bubble)\b|_ui\/n28\/red_p$/;
const SEED = Number(process.env.SEED ?? 1);
let game: TestGame;
let player: Player;
let chance: () => number;
let signs: () => number;
/** The last tap of the random play, and all texts in view at that time. */
let [tapped, view]: [string, string[]] = ['', []];
/** What the server took without their having said so. */
let dear: string[] = [];

const textsIn = (root: Container) => [...inView(root)].filter((one) => one instanceof UIText);

function judge(_: Player, { entry, count }: { entry: number; count: number }): void {
  const shown = [String(count), `${count / 10_000}万`];
  if (
    !tapped ||
    GOES_ON.test(tapped) ||
    count === 1 ||
    view.some((text) => shown.some((price) => text.includes(price)))
  )
    return;
  dear.push(`a tap on ${tapped} takes ${count} of ${entry}, which it didn't say`);
}

/** The texts, the buttons that take taps and the red points of a window. */
async function looks(window: Container): Promise<string[]> {
  const lists = [...inView(window)].filter((one) => one instanceof UIList);
  for (const { scrollPane } of lists) if (scrollPane) scrollPane.posX = scrollPane.posY = 0;
  await pass(300);
  const own = new Set(inView(window));
  const buttons = tappables().filter((one) => own.has(one) && one.enabled && !one.grayed);
  const dots = [...own].filter((one) => one instanceof UIObject).filter(({ name }) => name === 'red_p');
  const parts = [...textsIn(window), ...buttons, ...dots].filter((one) => !HARMLESS.test(nameOf(one)));
  return parts.map((one) => (one instanceof UIText ? one.text : nameOf(one))).filter((one) => one && !TIMES.test(one));
}

async function open(key: string): Promise<Container> {
  if (mapId() !== GConst.ID_MAP_CITY) await leaveDungeon();
  loader().hideItemTips();
  loader().hideGetItemPanel();
  // Some lead back to the window that they were opened from.
  do {
    loader().closeAllWindow();
    await pass(400);
  } while (UIRoot.inst.windows.some((one) => one.visible && one.windowName && one.windowName !== 'NewMainCity'));
  await until(() => !sees('正在连接服务器'), 'the player is back', 60_000);
  const before = new Set(UIRoot.inst.windows);
  const opened = () => UIRoot.inst.windows.findLast((one) => one.visible && one.windowName && !before.has(one));
  loader().loadModuleRes(key, moduleParams(clock.wall())[key]);
  await until(() => opened() && !loader().curLoading(), `"${key}" opens`, 30_000);
  await pass(700);
  return opened()!;
}

async function turnTo(window: Container, page: number): Promise<void> {
  // What was gained late lies over the tabs.
  const { windows } = UIRoot.inst;
  for (const other of windows.slice(windows.indexOf(window as UIWindow) + 1)) other.hide();
  for await (const _ of eachPage(window)) if (page-- === 0) return;
}

/** Taps at random, also on what comes up meanwhile, and opens the window again when all are closed. */
async function play(key: string, ms: number): Promise<void> {
  const taps = new Map<string, number>();
  const appeal = (spot: Spot) => (isWayOut(spot) ? 0.06 : 1) / (1 + (taps.get(spot.name) ?? 0));
  for (const end = clock.now + ms; clock.now < end; await pass(60 + 900 * chance() ** 2)) {
    const all = spots().filter(({ name }) => !ELSEWHERE.test(name));
    let rest = chance() * all.reduce((sum, spot) => sum + appeal(spot), 0);
    const spot = all.find((one) => (rest -= appeal(one)) < 0);
    if (spot) {
      taps.set(spot.name, (taps.get(spot.name) ?? 0) + 1);
      tapped = spot.name;
      view = textsIn(UIRoot.inst).map(({ text }) => text);
      stage.touch('begin', 1, spot.x, spot.y);
      await pass(66);
      stage.touch('end', 1, spot.x, spot.y);
    } else if (player.session) await open(key);
  }
}

function cut(ms: number): void {
  CSSocket.getInstance().closeConnect();
  game.server.stop();
  clock.once(ms, () => game.server.start());
}

const worsen = () => (latency.ms = 300 + 2200 * chance());
/** The line is sound again, and everything has arrived. */
async function recover(): Promise<void> {
  await pass(latency.ms + 100);
  latency.ms = 0;
  await until(() => player.session, 'the client has logged in again', 60_000);
  await pass(10_000);
}

const lacking = (some: readonly string[], others: readonly string[]): string[] => {
  const rest = [...others];
  return some.filter((one) => !rest.includes(one) || !rest.splice(rest.indexOf(one), 1));
};

/** Taps some buttons of what is open; answers those that do nothing. */
async function deadButtons(key: string): Promise<string[]> {
  const walk = new ButtonWalk(signs, (name, error) => error && console.error(`${name}: ${error}`));
  let isOpen = true;
  const begin = async () => (isOpen ? (isOpen = false) : open(key));
  const steps = walk.from(begin, (name) => !ELSEWHERE.test(name));
  for (let count = 0; count < 8 && !(await steps.next()).done; count++);
  // Rows may be chosen, cards turned and plans closed already; furniture is decomposed once for each tap on its row.
  const isExcused = (name: string) =>
    /#\d+$|shilianchou\/a\d+$|yushe\/bg_ty1$|panel_building\/btn_decompose$/.test(name) ||
    tappables().some((one) => one.grayed && nameOf(one) === name);
  return walk.dead.filter((name) => !isQuiet(name) && !isExcused(name));
}

beforeAll(async () => {
  setRandom(seeded(SEED));
  game = await startGame({ account: false });
  player = await logIn(game, isAtHub);
  signs = watchSigns();
  onDeed('spent', judge);
}, 300_000);
afterAll(() => game.stop());

test.each(MODULES.map((key, i) => [key, i] as const))('%s', async (key, i) => {
  chance = seeded(1000 * SEED + i);
  dear = [];
  const found = await game.play(async () => {
    arrange(player, { detail: { dxc_tili: 500 }, goods: { 210001: 10_000_000, 210002: 100_000 } });
    if (EVENTS[key]) await given('calendar.begins', EVENTS[key]);
    worsen();
    await open(key);
    if ((i + SEED) % 3 === 0) clock.once(3000 + 12_000 * chance(), () => cut(1000 + 4000 * chance()));
    await play(key, 20_000);
    await recover();
    tapped = '';
    const dead = mapId() === GConst.ID_MAP_CITY ? await deadButtons(key) : [];
    worsen();
    const window = await open(key);
    if ((i + SEED) % 3 === 1) cut(1000);
    await recover();
    const page = Math.floor(5 * chance());
    await turnTo(window, page);
    const old = await looks(window);
    const fresh = await open(key);
    await pass(3000);
    await turnTo(fresh, page);
    const now = await looks(fresh);
    return [
      ...dear,
      ...dead.map((name) => `${name} does nothing`),
      ...lacking(old, now).map((one) => `page ${page} still shows ${one}`),
      ...lacking(now, old).map((one) => `page ${page} doesn't show ${one}`),
    ];
  });
  const faults = [...found, ...game.errors.splice(0).filter((error) => !EXPECTED.test(error))];
  if (faults.length) expect.fail(faults.join('\n'));
  expect(shown()).toEqual(owned(player));
});
