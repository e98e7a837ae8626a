/*
 * Taps its way through the windows that a veteran account can reach from the hub, and checks that
 * taps are answered and modules open. A ButtonWalk takes one step after another inside the running
 * game, and a callback checks for faults along the way. Meanwhile a spy on the module loader
 * records which modules were asked for. At the end the dead buttons and the modules that never
 * opened are compared with empty lists, after the quiet and the excused ones are taken out.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { seeded } from '#server/world/testRun';
import { GConst } from '@/core/const/GConst';
import { setRandom } from '@/engine/random';
import { allScreens } from '../audit/catalogue';
import { isQuiet, watchSigns } from '../audit/taps';
import { watchLog } from '../audit/visit';
import { startGame, type TestGame } from '../kit';
import { leaveDungeon } from '../kit/dungeon';
import { loader, pass } from '../kit/scenes';
import { ButtonWalk } from './ButtonWalk';
import { RestlessFinger } from './finger';
import { mapId } from './moves';

/** Left out: this button would fold away those that are still to be tapped. */
const FOLDS_LEFT_BAR = /leftlist\/n1$/;

/** Modules that no tap of an experienced player in the city opens. */
const NOT_FROM_CITY: Readonly<Record<string, readonly string[]>> = {
  'parts of a run': [
    'dungeonsMain',
    'dxcLoading',
    'timeLoading',
    'tmbag',
    'bossHp',
    'bossList',
    'juqing',
    'juqing_zhanyi',
  ],
  'for new players': ['newCreatRole', 'xinshouzhiyin', 'skill'],
  'opened by the server or by tables': ['offline', 'mainuiCtime', 'vipEffect', 'firstChargeAdvert', 'petAdvert'],
  'events of other dates, behind their notices': [
    'jifenduobao',
    'jinbangtiming',
    'jierikuanghuan',
    'baolv',
    'worldmap',
    'chunjiehuodong',
    'huodongzailin',
  ],
  'rankings of events that run on other servers': ['lingjian_rank', 'xhmt_rank'],
  'a second name of "bgActivity", and the worked example': ['huodong_new', 'titles'],
};

let game: TestGame;
beforeAll(async () => {
  // Time zone and random source are set before the start, so that the start itself already runs
  // under them.
  vi.stubEnv('TZ', 'Asia/Shanghai');
  setRandom(seeded(1));
  game = await startGame({ content: true, account: 'veteran' });
}, 300_000);
afterAll(() => game.stop());

test('a player gets to every feature from the hub, and no button does nothing', async () => {
  const asked = vi.spyOn(loader(), 'loadModuleRes');
  const unwatch = watchLog((fault) => game.errors.push(fault));
  // The error list is emptied by each check, so a fault is reported under the name that came with
  // it and not again later.
  const walk = new ButtonWalk(watchSigns(), (name, error) => {
    if (error) throw error;
    expect([...game.errors.splice(0), ...game.server.unanswered], name).toEqual([]);
  });
  const finger = new RestlessFinger(seeded(1));
  const isInCity = () => mapId() === GConst.ID_MAP_CITY;
  const goHome = async () => {
    if (!isInCity()) await leaveDungeon();
    loader().closeAllWindow();
    // No tap counts where a window has just closed by itself.
    await pass(400);
    await finger.findHub();
  };
  const steps = walk.from(goHome, (name) => isInCity() && !FOLDS_LEFT_BAR.test(name));
  // The body is empty on purpose: every step runs in its own call of play, until the walk says
  // that it is done.
  while (!(await game.play(() => steps.next())).done);

  unwatch();
  // Only a call that returned 0 counts as an opening. Calls and results share their index, so a
  // key whose calls all returned something else is still reported, unless it is excused.
  const opened = new Set(asked.mock.calls.filter((_, i) => asked.mock.results[i]!.value === 0).map(([key]) => key));
  const ofOtherServers = (await allScreens()).filter(({ server }) => server).map(({ id }) => id);
  const excused = [...Object.values(NOT_FROM_CITY).flat(), ...ofOtherServers];
  expect({
    dead: walk.dead.filter((name) => !isQuiet(name)),
    neverOpened: loader().moduleKeys.filter((key) => !opened.has(key) && !excused.includes(key)),
  }).toEqual({ dead: [], neverOpened: [] });
}, 900_000);
