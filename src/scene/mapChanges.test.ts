/*
 * Flies a player back and forth between two maps, fills them with monsters, items and effects, and
 * checks that what stays behind does not keep growing. Each visit pushes server messages and is
 * left soon after. A census first goes to the city and lets things settle, so both counts are
 * taken in the same place. The first one follows ten visits, the second 190 more, and the test
 * compares them kind by kind.
 */
import type { Container } from 'pixi.js';
import { expect, test } from 'vitest';
import { MONSTERS } from '#content/tables/kit/monsters';
import { MAPS } from '#content/tables/kit/world';
import { fly } from '#server/scene';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { lastingLeftovers } from '#test/kit/leaks';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import { setRandom } from '@/engine/random';
import { res } from '@/engine/res';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from './GameSceneManager';

/**
 * One object leaked at each change would add 190 between the two counts, well above the largest
 * slack of 60.
 */
const CHANGES = 200;
const WARM_UP = 10;
/** Two grounds, so that grids and tiles change too. */
const ROUTE = [MAPS.dungeon + 2, MAPS.dungeon + 4];
const POOLS = Object.values(PoolManager).filter((key) => typeof key === 'string');

/** Pools grow to their busiest moment, and each pooled unit keeps its bar. A leak would grow with every change. */
const slack = (kind: string): number => (kind === 'objects of hpBar' ? 60 : kind.startsWith('idle') ? 3 : 0);

/**
 * Counts the node itself and everything below it, so a container with two leaves gives 3.
 */
const size = (node: Container): number => node.children.reduce((all, child) => all + size(child), 1);

/** Fills the map, and leaves it while everything still moves. */
async function visit(arena: Arena, round: number): Promise<void> {
  const { game, account } = arena;
  const map = ROUTE[round % ROUTE.length]!;
  fly(account, map, START_X, START_Y);
  await game.until(() => GameService.scene.mySceneInfo?.sceneid === map, `map ${map} is entered`);
  // Ids of different rounds never meet: i stays below 10, so round 3 keeps within 1030 to 1039.
  const place = (i: number) => ({ id: 1000 + round * 10 + i, x: START_X + 30 + i, y: START_Y });
  for (const [i, { id: baseid, clothtid }] of MONSTERS.slice(0, 4).entries()) {
    const owner_id = i === 0 ? GConst.myId : 0;
    const looks = { type: GConst.AVATAR_TYPE_MONSTER, baseid, clothtid, name: 'm', owner_id };
    account.push(1501, { ...place(i), ...looks, hp: 50, maxhp: 100, state: 0, attackrange: 1 });
    account.push(1515, { ...place(i), goodsid: 190002, num: 1, isShow: 1, is_drop: 1, quality: 3 + i, is_num: 4 });
  }
  // Same id and cell as the second monster pushed above, so the messages below refer to an object
  // already announced.
  const victim = place(1);
  account.push(12312, {
    door: 0,
    door_status: 1,
    boss: 0,
    sjInfo: { 0: { ...place(9), sj_type: 0 }, 1: { ...place(8), sj_type: 4 } },
  });
  account.push(1503, { ...victim, x: victim.x + 2, type: 1 });
  account.push(1621, {
    id: victim.id,
    targetid: GConst.myId,
    value: 9,
    curhp: 41,
    maxhp: 100,
    flag: 1,
    skillid: 0,
    gank: 0,
    extra: 0,
  });
  for (const [effectid, layer, time] of [
    [8100, 2, 0],
    [8603, -1, 60_000],
    [8601, 1, 60_000],
  ]) {
    // The layers 2, -1 and 1 keep the uids apart across rounds: round 1 gives 12, 9 and 11, round
    // 2 gives 22, 19 and 21.
    account.push(1647, {
      effectid,
      layer,
      time,
      type: 1,
      uid: round * 10 + layer!,
      attacker: GConst.myId,
      t: [victim],
    });
  }
  await game.advance(330);
}

async function census(arena: Arena): Promise<Record<string, number>> {
  const { game } = arena;
  fly(arena.account, MAPS.city, 1, 1);
  await game.until(() => GameService.scene.mySceneInfo?.sceneid === MAPS.city, 'the city is entered');
  // Loading has to end before the count, or late files would change one census and not the other.
  await game.until(() => res.stats.loading + res.stats.waiting === 0, 'all files are there');
  await game.advance(6000);
  // The names matter to slack: only 'objects of hpBar' and kinds that start with 'idle' may grow.
  return {
    ...(await game.play(() => lastingLeftovers(['hpBar', 'fightUI']))),
    tableTimers: App.timer.count,
    tasks: TimeBattle.I.numLogic + TimeBattle.I.numDelay,
    shown: size(App.gameLayer) + size(GameSceneManager.I),
    registered: GameSceneManager.assets.getmDic().size,
    ...Object.fromEntries(POOLS.map((key) => [`idle ${key}`, PoolManager.getInstance().idle(key)])),
  };
}

test('200 changes of map leave no more behind than ten', { timeout: 300_000 }, async () => {
  const arena = await Arena.start();
  // Voice lines are drawn by chance, and each is kept once it has been heard.
  setRandom(() => 0.5);
  await arena.enter();
  for (let round = 0; round < WARM_UP; round++) await visit(arena, round);
  // Checked while the last visit still stands: with empty layers the comparison below would prove
  // nothing.
  const { mItemLayer, mAvatarLayer } = GameSceneManager.assets;
  expect([mItemLayer.children.length >= 4, mAvatarLayer.children.length >= 7]).toEqual([true, true]);
  const before = await census(arena);
  await arena.enter();
  for (let round = WARM_UP; round < CHANGES; round++) await visit(arena, round);
  const after = await census(arena);
  expect(
    Object.keys(after)
      .filter((kind) => after[kind]! > before[kind]! + slack(kind))
      .map((kind) => [kind, before[kind], after[kind]]),
  ).toEqual([]);
  await arena.game.stop();
});
