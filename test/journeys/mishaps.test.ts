/*
 * Plays whole dungeon runs in which something goes wrong, such as a death, a retreat or a cut
 * line, and checks the books afterwards. Each entry of MISHAPS plays up to the open settlement;
 * the shared test around it sets out, reads the settlement, goes home and compares stamina, coins
 * and goods with the state before. Two listeners on the server's deeds count ended runs and coin
 * payments, and beforeEach resets them together with the random seed. Two further tests cut the
 * line on the arrival in town and time the connecting notice.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { onDeed } from '#server/deeds';
import type { Player } from '#server/Player';
import { runOf } from '#server/world/runs';
import { seeded } from '#server/world/testRun';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { isTimeStopped } from '@/dungeon/hud/BattlePause';
import { clock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { startGame, type TestGame } from '../kit';
import { latency } from '../kit/latency';
import { OPENING, pass, until } from '../kit/scenes';
import { find, sees } from '../kit/screen';
import { cleared } from '../states/dungeonEntry';
import { gains, loot, owned, shown } from './ledger';
import { logIn } from './login';
import {
  BAR,
  canTap,
  castUltimate,
  enterPortal,
  fightOn,
  findFight,
  giveUp,
  isAtHub,
  isFighting,
  isInPlay,
  isPaused,
  leaveSettlement,
  livingMonsters,
  mapId,
  nearestMonster,
  press,
  setOut,
  winRun,
} from './moves';

/** Chapters, by how the mid-game party fares in them. */
const [EASY, EVEN, DEADLY] = [1, 7, 10];
const ALL_STAGES = 50;
/**
 * Stamina that one run takes, however it ends.
 */
const COST = 5;
const LONG = 60_000;
/** What opens them in a fight, and what closes them: the question how many balls to throw, and the element's attributes. */
const HOLDING_WINDOWS = [
  [`${BAR}/dj_3`, 'NewBuhuoqiuTip/n10'],
  ['BossHpPanel/shuxing', 'NewShuxingTip'],
] as const;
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
  player = await logIn(game, isAtHub, (veteran) => {
    cleared(veteran, ALL_STAGES);
    // More than the maximum, so that no stamina comes back meanwhile.
    veteran.set({ dxc_tili: 500 });
  });
  // Registered after the login, once for all tests; the variables they fill are emptied before
  // each test.
  onDeed('gained', (_, { entry, count }) => entry === GConst.ITEM_COIN_FN && coins.push(count));
  onDeed('runEnded', () => void ended++);
}, 300_000);
afterAll(() => game.stop());

beforeEach(() => {
  // Seeded anew for each test, so that a test plays alike whether it runs alone or after others.
  // SEED in the environment picks another course of events.
  setRandom(seeded(Number(process.env.SEED ?? 1)));
  before = owned(player);
  ended = 0;
  coins = [];
});

afterEach(() => {
  // splice empties the list as it reads it, so that one test's errors aren't counted against the
  // next.
  expect(game.errors.splice(0).filter((error) => !LOST_LINK.test(error))).toEqual([]);
  expect([...game.server.unanswered]).toEqual([]);
});

async function cutTheLine(): Promise<void> {
  game.server.stop();
  // The three seconds start when the client has noticed the loss, so it really spends them without
  // a link.
  await until(() => !CSSocket.getInstance().getIsconnected(), 'the link is lost');
  await pass(3000);
  game.server.start();
  await until(() => player.session, 'the client has logged in again', LONG);
  await pass(1000);
}

/**
 * Without a leader on the map this is undefined, which counts as not dead.
 */
const isDead = () => GameSceneManager.getPlayer()?.isDead;

/** Fights without lifting a finger until the revive is offered. */
async function fall(): Promise<void> {
  // The party may win a fight even so; then the next one is sought until the leader falls.
  while (!isDead()) {
    await findFight();
    await until(() => !isFighting(), 'the fight is over', LONG);
  }
  await until(() => canTap('FuhuoTip/btn_fh'), 'the revive is offered');
  await pass(OPENING);
}

/** From the first offer of a revive to the defeat. */
async function useUpRevives(): Promise<void> {
  // The label of the button carries the number of revives left, so pressing it also checks the
  // count: 2 first, then 1. The leader must lie dead with the offer open when this begins, and
  // fall brings that about again after each revive.
  for (const left of [2, 1]) {
    await press(`"剩余${left}次复活次数"`);
    await until(() => !isDead(), 'the leader stands');
    await fall();
  }
  await press('"放弃本次冒险"');
}

/**
 * A further fight shows that the run can still be played after the mishap, not merely left.
 */
async function fightAgainAndLeave(): Promise<void> {
  await findFight();
  await fightOn();
  await giveUp();
}

async function cutInPortal(delay: number): Promise<void> {
  // Noted before the portal, because the cut can fall on either side of the change of map.
  const [map, floor] = [mapId(), run().floor.index];
  await enterPortal();
  await pass(delay);
  await cutTheLine();
  await until(() => isInPlay() || find('PortalTip'), 'the player can go on', LONG);
  // Still on the old map, the party wasn't carried over and has to enter the portal again.
  if (mapId() === map) await enterPortal();
  await until(() => mapId() !== map && isInPlay() && nearestMonster(), 'the next floor is reached', LONG);
  await until(() => !use('_ActionCollecter').is_porialing(), 'the party has arrived', LONG);
  // From floor 0 the party must be on 1: the step is neither lost nor taken twice.
  expect(run().floor.index).toBe(floor + 1);
}

/** Each goes wrong in a run of that chapter, and ends at the open settlement. */
const MISHAPS: [what: string, chapter: number, play: () => Promise<void>][] = [
  [
    'the leader dies, revives twice, and has to give up',
    DEADLY,
    async () => {
      await fall();
      await useUpRevives();
    },
  ],
  [
    'the party retreats, fights again, and leaves early',
    EVEN,
    async () => {
      await findFight();
      await press('BattleMainUI/btn_cetui');
      // Count until the fight has ended: blows still fall until the server has heard of the retreat.
      let monsters = livingMonsters();
      await until(() => {
        if (isFighting()) monsters = livingMonsters();
        return !isFighting();
      }, 'the retreat has ended the fight');
      // The last count taken in the fight must still hold after it: the retreat neither removes
      // monsters nor brings any back.
      expect(livingMonsters()).toBe(monsters);
      await fightAgainAndLeave();
    },
  ],
  [
    'the line is cut in a fight',
    EVEN,
    async () => {
      await findFight();
      await cutTheLine();
      // The client still shows the fight, and the server's run still holds it.
      expect([isFighting(), !!run().fight]).toEqual([true, true]);
      await fightOn();
      expect(run().fight).toBeNull();
      await fightAgainAndLeave();
    },
  ],
  [
    'the line is cut while a window holds the fight',
    EVEN,
    async () => {
      for (const [opener, closer] of HOLDING_WINDOWS) {
        await findFight();
        await press(opener);
        // Waits for the server's run to pause too, so that the cut meets a fight that is held on
        // both sides.
        await until(() => canTap(closer) && run().isPaused, `"${closer}" holds the fight`);
        await cutTheLine();
        // The new login must not set the fight going again while the window is still open.
        expect([run().isPaused, isPaused()]).toEqual([true, true]);
        await press(closer);
        await until(() => !run().isPaused && !isPaused(), 'the fight goes on');
      }
      await fightOn();
      await giveUp();
    },
  ],
  [
    'the line is cut in a time stop',
    EVEN,
    async () => {
      // There is no time stop until the ultimate has been cast; if a fight gives no chance for it,
      // the next one is sought.
      do await findFight();
      while (!(await castUltimate()));
      await cutTheLine();
      await until(() => !isTimeStopped(), 'the time runs again');
      await fightOn();
      await giveUp();
    },
  ],
  [
    'the line is cut while the leader lies dead',
    DEADLY,
    async () => {
      await fall();
      await cutTheLine();
      await useUpRevives();
    },
  ],
  ...[
    [0, 1500],
    [3000, 4500],
  ].map((delays): (typeof MISHAPS)[number] => [
    `the line is cut ${delays.join(' and ')} ms into the portals, and on the settlement`,
    EASY,
    async () => {
      // Two portals, each cut at its own delay: at once and after 1500 ms in the first variant,
      // after 3000 and 4500 ms in the second.
      for (const delay of delays) await cutInPortal(delay);
      await winRun();
      await until(() => find('SettlementWindow'), 'the settlement opens');
      // Once while it is being filled, once when it is complete.
      await pass(delays[0]!);
      await cutTheLine();
    },
  ]),
];

test.each(MISHAPS)(
  '%s; the player gets home, and nothing is paid or granted twice',
  async (_, chapter, play) => {
    let earned = 0;
    let found: Record<number, number> = {};
    await game.play(async () => {
      await setOut(chapter);
      await play();
      await until(() => run().settlement, 'the run is settled');
      const { gold, get, get2 } = run().settlement!;
      earned = Number(gold);
      // Read before leaving, while the run and its bag are still there.
      found = loot(player);
      // With neither flag set the finds aren't kept, so the expected gain becomes zero: { 7: 3 }
      // turns into { 7: 0 }, and a grant in spite of it would show.
      if (!get && !get2) for (const entry in found) found[entry] = 0;
      await leaveSettlement();
      await pass(1000);
    });
    const after = owned(player);
    // Payments are recognised by their amount: with 120 earned and coins of [120, 50] the result
    // is 1. A run that earned nothing must give 0.
    const payments = coins.filter((amount) => amount === earned).length;
    expect([ended, before.dxc_tili - after.dxc_tili, payments]).toEqual([1, COST, Number(earned > 0)]);
    // Compares just the goods found in the run; whatever else the player gained meanwhile doesn't
    // matter here.
    expect(gains(before, after, found)).toEqual(found);
    expect(shown()).toEqual(after);
  },
  300_000,
);

test('the line is cut on the arrival in town; the next run starts as usual', async () => {
  const enter = vi.spyOn(gameHandlers, 1500);
  await game.play(async () => {
    await setOut(EASY);
    await giveUp();
    // Put in place just before leaving, so that it catches the next call of this handler. That
    // call gets no answer and stops the server; later ones go to the real handler.
    enter.mockImplementationOnce(() => {
      game.server.stop();
      game.clock.once(3000, () => game.server.start());
    });
    await leaveSettlement();
    await until(() => player.session, 'the client has logged in again', LONG);
    await pass(2000);
    await setOut(EASY);
    await giveUp();
    await leaveSettlement();
  });
}, 300_000);

test('the connecting notice goes soon after the player is back on a map, whenever the line was lost', async () => {
  const isTold = () => sees('正在连接服务器');
  const { ms } = latency;
  latency.ms = 350;
  const stays: number[] = [];
  await game.play(async () => {
    await setOut(EASY);
    // Waits of different lengths let a heartbeat fall into one of the logins.
    for (let wait = 2000; wait < 4000; wait += 130) {
      await pass(wait);
      // Closes the session alone. The server keeps running, so the client can log in again without
      // waiting for it.
      player.session!.close();
      await until(isTold, 'the notice shows');
      await until(() => player.session, 'the player is back');
      const back = clock.now;
      await until(() => !isTold(), 'the notice is gone');
      // Measured by the game's clock, from the moment the server has the session back until the
      // notice is gone.
      stays.push(clock.now - back);
    }
  });
  latency.ms = ms;
  // Filtering instead of comparing the maximum makes a failure print the times that were too long.
  expect(stays.filter((time) => time > 2500)).toEqual([]);
}, 300_000);
