/*
 * Taps through the windows that a veteran account reaches from the hub, and tells a live button
 * from a dead one by a running count of signs. The spies behind that count are set up first and
 * read by the ButtonWalk, while a second spy on the loader notes which modules open. Names that
 * match a quiet pattern and modules listed as out of reach are taken out before both results are
 * compared with empty lists.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { seeded } from '#server/world/testRun';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { setRandom } from '@/engine/random';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { watchLog } from '../audit/visit';
import { startGame, type TestGame } from '../kit';
import { leaveDungeon } from '../kit/dungeon';
import { loader } from '../kit/scenes';
import { ButtonWalk } from './ButtonWalk';
import { RestlessFinger } from './finger';
import { mapId } from './moves';

/**
 * Requests with this command are left out of the count, or one that happens to go out during a tap
 * would make a dead button look alive.
 */
const HEARTBEAT = 1408;
/** It would fold away the buttons that are still to be tapped. */
const FOLDS_LEFT_BAR = /leftlist\/n1$/;

/** Taps that rightly show nothing. */
const QUIET: Readonly<Record<string, RegExp>> = {
  'figures, which answer with a gesture':
    /\/(role_touch|com_role|style_com\w*|8_shizhuang\/n(11|20)|content\/lanmu1\/n15)$/,
  'what is chosen already, or shows its lock':
    /\/(map\/btn\d+|btn_gq\d|list_furnace\/#\d|zhaohuan\/n0\/n4\/#\d|wuguangshenyuan\/(n27|n29\/n\d+))$/,
  'steps beyond the end of a range':
    /\/(pager\/btn_\w+|8rltc_1\/btn_(far\w+|previous|next)|numShow\/btn_\w+|sx_ty\/btn_clear|zhengfuzhilu\/n[68])$/,
  'a choice of nobody': /js_xq_ty\/btn_ok$/,
  'what the launch page answers': /xiazai_sg\/n3$/,
};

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
};

let game: TestGame;
beforeAll(async () => {
  // Set before the game starts, as is the random source, so that the start already runs under
  // both.
  process.env.TZ = 'Asia/Shanghai';
  setRandom(seeded(1));
  game = await startGame({ content: true, account: 'veteran' });
}, 300_000);
afterAll(() => game.stop());

/** Counts requests, tips, voices and links. */
function watchSigns(): () => number {
  // The spies on the game's own objects still call the real methods, so requests go out as usual.
  // Only the opening of links is replaced, and it leads nowhere.
  const sounds = use('GameSoundManager');
  const requests = vi.spyOn(CSSocket.getInstance(), 'sendData');
  const played = vi.spyOn(sounds.I, 'playSND');
  const openLink = vi.fn();
  vi.stubGlobal('window', { open: openLink });
  const others = [
    vi.spyOn(SystemAlert.getInstance(), 'showTip'),
    vi.spyOn(SystemAlert.getInstance(), 'showTipByEmpty'),
    openLink,
  ];
  // Sounds of these kinds, or of no given kind, are no answer to a tap: a mere click must not
  // count as a sign.
  const noVoice: unknown[] = [undefined, sounds.SOUND_TYPE_EFFECT, sounds.SOUND_TYPE_BG];
  // The sum is taken anew at each call and grows with each sign. Three requests, one of them a
  // heartbeat, with one voice, one click and one tip make 2 + 1 + 1 = 4.
  return () =>
    requests.mock.calls.filter(([cmd]) => cmd !== HEARTBEAT).length +
    played.mock.calls.filter(([, kind]) => !noVoice.includes(kind)).length +
    others.reduce((sum, spy) => sum + spy.mock.calls.length, 0);
}

test('a player gets to every feature from the hub, and no button does nothing', async () => {
  const asked = vi.spyOn(loader(), 'loadModuleRes');
  const unwatch = watchLog((fault) => game.errors.push(fault));
  const walk = new ButtonWalk(watchSigns(), (name) => {
    expect([...game.errors.splice(0), ...game.server.unanswered], name).toEqual([]);
  });
  const finger = new RestlessFinger(seeded(1));
  const isInCity = () => mapId() === GConst.ID_MAP_CITY;
  // Leaves a dungeon first if there is one, then closes the windows, and only then looks for the
  // hub, so that the taps begin from the same place.
  const goHome = async () => {
    if (!isInCity()) await leaveDungeon();
    loader().closeAllWindow();
    await finger.findHub();
  };
  const steps = walk.from(goHome, (name) => isInCity() && !FOLDS_LEFT_BAR.test(name));
  while (!(await game.play(() => steps.next())).done);

  unwatch();
  // Asking for a module is not enough: the call must have returned 0. Results are matched to calls
  // by index.
  const opened = new Set(asked.mock.calls.filter((_, i) => asked.mock.results[i]!.value === 0).map(([key]) => key));
  const excused = Object.values(NOT_FROM_CITY).flat();
  // Both lists stand in one comparison, so a failure shows the dead buttons and the unopened
  // modules together.
  expect({
    dead: walk.dead.filter((name) => !Object.values(QUIET).some((pattern) => pattern.test(name))),
    neverOpened: loader().moduleKeys.filter((key) => !opened.has(key) && !excused.includes(key)),
  }).toEqual({ dead: [], neverOpened: [] });
}, 900_000);
