import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { onDeed } from '#server/deeds';
import type { Player } from '#server/Player';
import { runOf } from '#server/world/runs';
import { seeded } from '#server/world/testRun';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { isTimeStopped } from '@/dungeon/hud/BattlePause';
import { setRandom } from '@/engine/random';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { startGame, type TestGame } from '../kit';
import { pass, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';
import * as dungeon from '../states/dungeon';
import { owned, shown } from './ledger';
import { logIn } from './login';
import {
  BAR,
  enterPortal,
  fightOn,
  findFight,
  giveUp,
  isAtHub,
  isFighting,
  isInPlay,
  isReady,
  leaveSettlement,
  mapId,
  nearestMonster,
  press,
  setOut,
} from './moves';

const CHAPTER = 7;
const COST = 5;
const LONG = 60_000;
const LOST_LINK = /与服务器的连接断开了|通讯错误，链接断开/;

let game: TestGame;
let player: Player;
let before: ReturnType<typeof owned>;
let ended = 0;
/** Each payment of coins; tasks of the pass may add theirs. */
let coins: number[] = [];
const run = () => runOf(player)!;

beforeAll(async () => {
  game = await startGame({ account: false });
  player = await logIn(game, isAtHub);
  onDeed('gained', (_, { entry, count }) => entry === GConst.ITEM_COIN_FN && coins.push(count));
  onDeed('runEnded', () => void ended++);
}, 300_000);
afterAll(() => game.stop());

beforeEach(() => {
  setRandom(seeded(Number(process.env.SEED ?? 1)));
  // Below the maximum, stamina would come back meanwhile.
  player.set({ dxc_tili: 500 });
  before = owned(player);
  ended = 0;
  coins = [];
});

afterEach(() => {
  expect(game.errors.splice(0).filter((error) => !LOST_LINK.test(error))).toEqual([]);
  expect([...game.server.unanswered]).toEqual([]);
});

async function cutTheLine(): Promise<void> {
  game.server.stop();
  await until(() => !CSSocket.getInstance().getIsconnected(), 'the link is lost');
  await pass(3000);
  game.server.start();
  await until(() => player.session, 'the client has logged in again', LONG);
  await pass(1000);
}

/** From now on a single blow of a monster kills. */
function sharpen(): void {
  for (const monster of run().floor.monsters) monster.strength = { ...monster.strength, maxdc: 1e7 };
}

async function longFight(): Promise<void> {
  dungeon.toughen(player, 3);
  await findFight();
}

async function toTheEnd(): Promise<void> {
  dungeon.floor(player, 2);
  await until(() => mapId() === run().floor.plan.map && isInPlay(), 'the last floor is reached', LONG);
  dungeon.clear(player);
  await enterPortal();
}

/** Each goes wrong on the first floor, and ends at the open settlement. */
const MISHAPS: Record<string, () => Promise<void>> = {
  async 'the leader dies, revives twice, and has to give up'() {
    sharpen();
    for (let deaths = 0; !find('SettlementWindow'); deaths++) {
      expect(deaths).toBeLessThan(5);
      if (!find('FuhuoTip')) await findFight();
      await press('FuhuoTip/btn_fh', LONG);
      await pass(3000);
    }
  },
  async 'the party retreats, fights again, and leaves early'() {
    await longFight();
    await press('BattleMainUI/btn_cetui');
    await until(() => !isFighting(), 'the retreat has ended the fight');
    await findFight();
    await fightOn();
    await giveUp();
  },
  async 'the line is cut in a fight'() {
    await longFight();
    await cutTheLine();
    expect([isFighting(), !!run().fight]).toEqual([true, true]);
    await fightOn();
    expect(run().fight).toBeNull();
    await findFight();
    await fightOn();
    await giveUp();
  },
  async 'the line is cut in a time stop'() {
    await longFight();
    dungeon.fillEnergy(player);
    await until(() => isReady(`${BAR}/skill2_1`), 'the ultimate is ready');
    await tap(`${BAR}/skill2_1`);
    expect(isTimeStopped()).toBe(true);
    await cutTheLine();
    await fightOn();
    await giveUp();
  },
  async 'the line is cut while the leader lies dead'() {
    sharpen();
    await findFight();
    await until(() => find('FuhuoTip'), 'the revive is offered', LONG);
    dungeon.clear(player);
    await cutTheLine();
    await press('FuhuoTip/btn_fh');
    await until(() => !GameSceneManager.getPlayer()!.isDead && isInPlay(), 'the leader stands');
    await giveUp();
  },
  ...Object.fromEntries(
    [0, 1500, 3000, 4500].map((delay) => [
      `the line is cut ${delay} ms into a portal`,
      async () => {
        const first = mapId();
        dungeon.clear(player);
        await enterPortal();
        await pass(delay);
        await cutTheLine();
        await until(() => isInPlay() || find('PortalTip'), 'the player can go on', LONG);
        if (mapId() === first) await enterPortal();
        await until(() => mapId() !== first && isInPlay() && nearestMonster(), 'the next floor is reached', LONG);
        await until(() => !use('_ActionCollecter').is_porialing(), 'the party has arrived', LONG);
        expect(run().floor.index).toBe(1);
        await findFight();
        await fightOn();
        await giveUp();
      },
    ]),
  ),
  async 'the line is cut on the settlement'() {
    await toTheEnd();
    await until(() => find('SettlementWindow'), 'the settlement opens');
    await cutTheLine();
  },
};

test.each(Object.keys(MISHAPS))(
  '%s; the player gets home, and nothing is paid or granted twice',
  async (name) => {
    let earned = 0;
    await game.play(async () => {
      await setOut(CHAPTER);
      await MISHAPS[name]!();
      await until(() => run().settlement, 'the run is settled');
      earned = Number(run().settlement!.gold);
      await leaveSettlement();
      await pass(1000);
    });
    const after = owned(player);
    const payments = coins.filter((amount) => amount === earned).length;
    expect([ended, before.dxc_tili - after.dxc_tili, payments]).toEqual([1, COST, Number(earned > 0)]);
    expect(shown()).toEqual(after);
  },
  300_000,
);
