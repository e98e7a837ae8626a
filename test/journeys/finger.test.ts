/*
 * Lets a seeded finger tap at random in the hub and in several battle modes, and fails once a
 * fault is logged or a request stays unanswered. One game is started for the whole run, so each
 * case goes on from the state the last one left. A round enters its mode, troubles the connection,
 * taps with a walk now and then, mends the connection and looks for the way back to the hub.
 */
import { writeFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Player } from '#server/Player';
import { type LineUp, lineUp, storeLineUp } from '#server/roles/lineUp';
import { seeded } from '#server/world/testRun';
import { GameService } from '@/core/services/GameService';
import { setRandom } from '@/engine/random';
import { watchLog } from '../audit/visit';
import { startGame, type TestGame } from '../kit';
import { enterCampaign } from '../kit/campaign';
import { hud } from '../kit/dungeonHud';
import { arriveOnNode } from '../kit/endless';
import type { Language } from '../kit/languages';
import { given, open, pass } from '../kit/scenes';
import { enterTowerFloor } from '../kit/tower';
import { RestlessFinger } from './finger';
import { findFight, floorEvents, isFighting, isInPlay, nearestMonster, press, setOut, walk } from './moves';

/**
 * The seed alone decides the course. To search for faults:
 *
 *     SEED=7 ROUNDS=30 TEXTS=en ACCOUNT=newcomer TRAIL=/tmp/trail.txt npx vitest run test/journeys/finger -t 'from the hub'
 */
const { SEED = '1', ROUNDS, TEXTS = 'cn', ACCOUNT = 'test', TRAIL } = process.env;
const TAPS = 100;
/**
 * Walks come before taps 0, 34 and 68, so three in a round of 100.
 */
const TAPS_BETWEEN_WALKS = 34;

let game: TestGame;
let player: Player;
let party: LineUp;
/**
 * A stream of its own: with SEED=1 the game draws from seed 1 and the finger from 101, so extra
 * draws by the game don't shift the finger's numbers.
 */
const finger = new RestlessFinger(seeded(Number(SEED) + 100));

beforeAll(async () => {
  // Days and weeks turn by local time.
  vi.stubEnv('TZ', 'Asia/Shanghai');
  setRandom(seeded(Number(SEED)));
  game = await startGame({ content: true, language: TEXTS as Language, account: ACCOUNT });
  watchLog((fault) => game.errors.push(fault));
  vi.stubGlobal('window', { open() {} });
  player = game.server.accounts.get(ACCOUNT)!.roles[0]!;
  if (ACCOUNT.startsWith('new')) await game.play(() => given('tutorial.skip').then(() => pass(10_000)));
  // Kept from the start, since random taps may change the line-up; rounds with an entry store it
  // again.
  party = lineUp(player);
}, 300_000);
afterAll(async () => {
  if (TRAIL) writeFileSync(TRAIL, finger.trail.join('\n'));
  await game.stop();
});

async function throughLineUp(): Promise<void> {
  await pass(1500);
  await press('PrepareForBattleWindow/n0/n3');
  await arriveOnNode();
}

async function enterAbyss(): Promise<void> {
  await open('wuguangshenyuan', 0);
  GameService.copy.req12381(34, 1);
  await arriveOnNode();
}

async function enterEndless(): Promise<void> {
  await given('endless.reached', 0);
  await open('wujinmoshi');
  await press('EndlessWin/n23/n3/#0');
  await throughLineUp();
}

/** Taps alone get nowhere on a map: this leads into fights, and to rooms, altars and portals. */
async function roam(turn: number): Promise<void> {
  if (!hud() || !isInPlay() || isFighting()) return;
  const events = Object.values(GameService.copy.dungeonsEventInfo ? floorEvents() : {});
  // Without events the index is NaN and the event undefined, which leaves only a monster to go to.
  const event = events[turn % events.length];
  // Odd turns prefer an event, even ones a fight; if one is lacking, the other is taken.
  if (event && (turn % 2 || !nearestMonster())) await walk(event).catch(() => {});
  else if (nearestMonster()) await findFight().catch(() => {});
}

test.each<[string, number, (() => Promise<void>)?]>([
  ['from the hub', 20],
  ['in a dungeon', 20, () => setOut(1)],
  ['in the tower', 1, () => enterTowerFloor(3)],
  ['in the abyss', 1, enterAbyss],
  ['in the endless mode', 1, enterEndless],
  ['in the campaign', 1, () => enterCampaign([])],
])(
  'random taps %s break nothing, and the hub can always be reached again',
  async (_, rounds, enter) => {
    // Splicing empties the list, so a fault fails one check and not the later cases too.
    const check = () => expect([...game.errors.splice(0), ...game.server.unanswered]).toEqual([]);
    const round = async () => {
      if (enter) {
        player.set({ dxc_tili: 100 });
        storeLineUp(player, party);
        await enter();
      }
      const mend = finger.troubleLine(player);
      try {
        for (let tap = 0; tap < TAPS; tap++) {
          if (tap % TAPS_BETWEEN_WALKS === 0) await roam(finger.trail.length);
          await finger.tapAny();
          check();
        }
      } finally {
        // Also after a failed tap: otherwise the next round would wrap a line that is still
        // troubled.
        mend();
      }
      await finger.findHub();
      check();
    };
    for (let i = 0; i < Number(ROUNDS ?? rounds); i++) {
      await game.play(round).catch((error: Error) => {
        // The error keeps its stack and gains the last twenty steps.
        error.message += `\nIn round ${i}, after:\n${finger.trail.slice(-20).join('\n')}`;
        throw error;
      });
    }
  },
  1_800_000,
);
