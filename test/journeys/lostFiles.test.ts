/*
 * Makes chosen files fail to load, either at once or by never arriving, and checks that the player
 * is offered a way on. The tests swap res.fetch for a version that spoils matching addresses and
 * passes the rest to the real one, kept in `fetch`. lose also makes the client forget what it has
 * already loaded. Each test puts the real fetch back before the player tries again, because the
 * game is shared and a spoilt loader would reach into the next test.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { App } from '@/core/App';
import { removeUIPackage } from '@/core/uiPackages';
import type { Fetch } from '@/engine/download';
import { res } from '@/engine/res';
import { isCovered } from '@/ui/windows/cover';
import { startGame, type TestGame } from '../kit';
import { goHome } from '../kit/dungeonHud';
import { latency } from '../kit/latency';
import { given, loader, open, pass, until } from '../kit/scenes';
import { find, sees } from '../kit/screen';
import { logIn } from './login';
import { canTap, DUNGEON_DOOR, giveUp, isAtHub, isInPlay, leaveSettlement, press } from './moves';

const LONG = 90_000;
/** The modules that bring these UI packages. */
const SCREENS = { jiazai: 'dxcLoading', dixiacheng_fuben: 'dungeonsMain', youxiang_sg: 'mail' } as const;

let game: TestGame;
let fetch: Fetch;

beforeAll(async () => {
  game = await startGame({ account: false });
  // Kept before any test replaces it; both the spoilt loaders and the repairs rely on it.
  fetch = res.fetch;
  await logIn(game, isAtHub, (veteran) => veteran.set({ dxc_tili: 500 }));
}, 300_000);
// Lost files leave errors behind, so the list is emptied and a test sees just its own.
afterEach(() => {
  game.errors.length = 0;
});
afterAll(() => game.stop());

const missing: Fetch = () => Promise.reject(new Error('status 404'));
/**
 * Counts as travelling until the caller aborts. The promise stays pending even then, so the client
 * has to stop waiting by its own time limit.
 */
const hanging: Fetch = (_, signal) => {
  latency.travelling++;
  signal?.addEventListener('abort', () => latency.travelling--);
  return new Promise<never>(() => {});
};

/** Such a file doesn't arrive any more; the client has forgotten it. */
function lose(pack: keyof typeof SCREENS, part: string, load: Fetch): void {
  // Without this the client would use the copies it has in memory and never ask for the lost file.
  for (const name of [SCREENS[pack], `ui_${pack}`, `ui_${pack}_0`]) res.destroyRes(name);
  removeUIPackage(pack);
  // For 'dixiacheng_fuben' and '_0.png', addresses that contain "ui/dixiacheng_fuben_0.png" are
  // spoilt, while the '.json' of the same package still loads.
  res.fetch = (address, ...rest) => (address.includes(`ui/${pack}${part}`) ? load : fetch)(address, ...rest);
}

async function setOut(): Promise<void> {
  await press(DUNGEON_DOOR);
  await press('DungeonsWindow/map/btn1');
  await press('DungeonsWindow/panel/btn_start');
  await until(() => find('PrepareForBattleWindow'), 'the line-up opens');
  await pass(1000);
  await press('PrepareForBattleWindow/n0/n3');
}

test.each([
  ['jiazai', '.json', missing],
  ['jiazai', '.json', hanging],
  ['dixiacheng_fuben', '.json', missing],
  ['dixiacheng_fuben', '.json', hanging],
  ['dixiacheng_fuben', '_0.png', missing],
  ['dixiacheng_fuben', '_0.png', hanging],
] as const)('on the way into a dungeon, %s%s is lost: %o', { timeout: 300_000 }, async (screen, part, load) => {
  await game.play(async () => {
    // Both answers are tried in one test: first the way home, then the retry. The file is lost
    // anew for each, as the first round ends with the loader repaired.
    for (const answer of ['返回主城', '重试']) {
      lose(screen, part, load);
      await setOut();
      await until(() => sees('返回主城'), 'the way home is offered', LONG);
      // Repaired before the answer is given, so that the retry can succeed.
      res.fetch = fetch;
      await press(`"${answer}"`);
      if (answer === '重试') {
        await until(isInPlay, 'the run goes on', LONG);
        await giveUp();
      }
      await leaveSettlement();
    }
  });
  // Failed loads may report themselves; a TypeError would mean that code went on with something
  // that never came.
  expect(game.errors.filter((error) => error.includes('TypeError'))).toEqual([]);
});

test('a window that hangs keeps its cover, and gives way to the hub', { timeout: 100_000 }, async () => {
  lose('youxiang_sg', '.json', hanging);
  await game.play(async () => {
    await press('NewMainCity/btn_mail');
    await pass(15_000);
    // After fifteen seconds the cover must still be there, or the player could tap into a
    // half-open window.
    expect(App.loadingView!.isShowing).toBe(true);
    await until(isAtHub, 'the hub is back', LONG);
    res.fetch = fetch;
    await press('NewMainCity/btn_mail');
    await until(() => find('NewMailWindow'), 'the mail opens');
  });
});

test('who looks at something of the dungeon from the city is told, and can look again', {
  timeout: 100_000,
}, async () => {
  lose('dixiacheng_fuben', '.json', missing);
  const show = vi.fn();
  const look = () => loader().loadGroup_onlyLoad(SCREENS.dixiacheng_fuben, show);
  await game.play(async () => {
    look();
    await until(() => !res.isGroupLoading(SCREENS.dixiacheng_fuben), 'it is given up', LONG);
    await pass(500);
    // In the city the player is told of the failure, but isn't offered a way home, being there
    // already.
    expect([sees('资源加载失败'), sees('返回主城')]).toEqual([true, false]);
    res.fetch = fetch;
    look();
    await until(() => show.mock.calls.length, 'it is there', LONG);
  });
  // The failed first look must not have called it; the one call belongs to the second.
  expect(show).toHaveBeenCalledOnce();
});

const LINE_UP = 'PrepareForBattleWindow/n0/n3';
test.each([
  ['wujinmoshi', ['EndlessWin/n23/n3/#3', LINE_UP]],
  ['wuguangshenyuan', ['WuGuangShenYuan_MWin/n79', LINE_UP]],
  ['miwuqundao', ['side/btn_fight', 'kzzb/btn_fight']],
  ['RDomain', ['side/btn_fight', 'kzzb/btn_fight']],
] as const)('%s: after ten seconds without its map there is a way home', { timeout: 100_000 }, async (key, taps) => {
  await game.play(async () => {
    // Both events are prepared whichever mode is played, which spares a distinction by key.
    for (const event of ['fogIsland', 'ruinedDomain']) {
      await given('stages.reach', 7, event);
      await given('stages.curses', 5, event);
    }
    await open(key, 0);
    // Just the map's files hang, so the windows on the way to the run still load.
    res.fetch = (address, ...rest) => (address.includes('_mapMgr') ? hanging : fetch)(address, ...rest);
    for (const path of taps) await press(path);
    // Thirteen seconds leave a margin of three over the ten in the title. The button must also lie
    // free of the cover to be of use.
    await until(() => canTap('"返回主城"') && !isCovered(), 'the way home is offered', 13_000);
    res.fetch = fetch;
    await press('"返回主城"');
    await until(() => find('SettlementWindow'), 'the run is settled');
    await goHome();
    loader().closeAllWindow();
  });
});
