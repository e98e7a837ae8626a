/*
 * Checks the balance of the game by playing whole stages with seeded runs, and checks the drop
 * tables that this balance rests on. Most of the fights go through `wins`, which prepares an
 * account, enters the stage after its last cleared one and goes from floor to floor until the
 * leader falls or the last floor is done. The tests count victories over several seeds and compare
 * them with a threshold, so a change to skills, damage or gear can fail them without any error in
 * the code.
 */
import { afterAll, describe, expect, test } from 'vitest';
import { gearOf } from '#content/tables/kit/drops';
import { bossOf } from '#content/tables/kit/monsters';
import { setRandom } from '@/engine/random';
import { findGood, meetsRequirement, wear } from '../bag/equipment';
import { BAG, goodsRow, isEquipment, typeOf } from '../bag/goods';
import { row } from '../kit';
import type { Player } from '../Player';
import { grantPet } from '../pets/pets';
import { lineUp, storeLineUp } from '../roles/lineUp';
import { changeRole, grantRole, ownedRoles } from '../roles/roles';
import { rows } from '../tables';
import type { Fight } from './fight/Fight';
import { dungeonProgress } from './modes/dungeon';
import { formFirstParty, passTutorial } from './modes/firstSteps';
import { testRun } from './testRun';

/**
 * The numbers 1 to 20. One seed more or less moves a rate by five points, so the thresholds below
 * are coarse on purpose of being counts, not exact odds.
 */
const SEEDS = Array.from({ length: 20 }, (_, i) => i + 1);

const LAST_STAGE = 50;

/** Plays the account's next stage, or the last one again; answers whether it was won without a revival. */
async function wins(
  seed: number,
  casts: boolean,
  prepare?: (player: Player) => void,
  account = 'test',
): Promise<boolean> {
  // A new run for each seed, so no progress carries over from one attempt to the next.
  const t = await testRun({}, account, seed);
  prepare?.(t.client.player);
  // Must follow `prepare`, which may set `cleared`. With 18 cleared the stage is 4-4; with all 50
  // cleared the cap of 49 gives 10-5 again.
  const next = Math.min(LAST_STAGE - 1, dungeonProgress(t.client.player).cleared);
  t.enter(Math.floor(next / 5) + 1, (next % 5) + 1);
  for (;;) {
    t.clearFloor(() => casts && t.castAndDrink());
    // Read anew after each floor, because moving on through the portal changes the floor.
    const { floor, party } = t.run;
    if (!party.leader.isAlive || floor.isLast) break;
    t.client.ask(1520, { portid: 0 });
    t.arrive();
  }
  const isWon = t.run.party.leader.isAlive;
  t.client.server.stop();
  return isWon;
}

async function victories(casts: boolean): Promise<number> {
  let count = 0;
  for (const seed of SEEDS) if (await wins(seed, casts)) count++;
  return count;
}

afterAll(() => setRandom());

describe('the next stage of a mid-game account', () => {
  test('is mostly lost by a player who only walks', async () => {
    // Fewer than 5 of 20, so 4 wins still pass.
    expect(await victories(false)).toBeLessThan(SEEDS.length / 4);
  });

  test('is mostly won by one who casts and drinks', async () => {
    // More than 15 of 20, so at least 16 wins are needed.
    expect(await victories(true)).toBeGreaterThan((SEEDS.length * 3) / 4);
  });
});

/**
 * Takes the first number in the chapter's text as its level; a text without digits makes this
 * throw.
 */
const levelFor = (chapter: number) => Number(row('mCopy.parsedxcGqInfo', chapter).explain2.match(/\d+/)![0]);

test.each([2, 3, 4, 5, 6, 7, 8, 9, 10])('chapter %i finds the player in better gear than its own', async (chapter) => {
  await testRun();
  // Only the first entry of each list is compared, as a sample of its grade.
  const [better, usual] = [gearOf(chapter - 1, true), gearOf(chapter, false)].map(([entry]) => goodsRow(entry!)!);
  expect(better!.quality).toBeGreaterThan(usual!.quality!);
  expect(Number(better!.need_level!.split(';')[1])).toBeLessThanOrEqual(levelFor(chapter));
});

test('the lord of each chapter leaves a piece of the better grade', async () => {
  await testRun();
  for (let chapter = 1; chapter <= 10; chapter++) {
    const pieces = rows('mBoss.parseDropData').filter(
      ({ drop_id, item }) => Number(drop_id) === bossOf(chapter) && isEquipment(Number(item)),
    );
    // Demands exactly one piece of equipment among the lord's drops, and that of the better grade:
    // none, two or a usual one all fail.
    expect(pieces.map(({ item }) => gearOf(chapter, true).includes(Number(item)))).toEqual([true]);
  }
});

test('the tip of a piece names the first chapter that leaves it', async () => {
  await testRun();
  const found = new Map<number, number>();
  for (let chapter = 1; chapter < 8; chapter++) {
    for (const [entry] of [gearOf(chapter, false), gearOf(chapter, true)]) {
      // Later chapters don't overwrite an entry, so the first one stays. A Map keeps the order of
      // insertion, which lets the keys and values below be compared pair by pair.
      if (!found.has(entry!)) found.set(entry!, chapter);
    }
  }
  expect([...found.keys()].map((entry) => goodsRow(entry)!.des3)).toEqual(
    [...found.values()].map((chapter) => `地下城第${chapter}章掉落`),
  );
});

/** Puts on a piece for each slot, of the better grade that the chapter leaves. */
function wearFindsOf(player: Player, chapter: number): void {
  // The player's level has to be set before this, or the requirement check fails the test.
  for (const entry of gearOf(chapter, true)) {
    player.gain([[entry, 1]]);
    // The last match is taken, since the bag may already hold another piece of the same entry.
    const piece = Object.values(player.page(BAG)).findLast((good) => good.entry === entry)!;
    expect(meetsRequirement(player, entry)).toBe(true);
    wear(player, findGood(player, piece.id)!, typeOf(entry));
  }
}

test.each([
  { chapter: 4, stage: 1, level: 15, roleLevel: 10, petLevel: 15, share: 0.75 },
  { chapter: 5, stage: 5, level: 18, roleLevel: 10, petLevel: 15, share: 0.75 },
  { chapter: 7, stage: 5, level: 24, roleLevel: 24, petLevel: 24, share: 0.75 },
])(
  'a young party beats stage $chapter-$stage with what that chapter leaves',
  async ({ chapter, stage, level, roleLevel, petLevel, share }) => {
    const prepare = (player: Player) => {
      formFirstParty(player);
      passTutorial(player);
      player.set({ level });
      grantRole(player, 9);
      const { js, skill } = lineUp(player);
      const [first, second, third] = [101, 104, 105].map((kind) => grantPet(player, kind, { level: petLevel }).uid);
      storeLineUp(player, { js: { ...js, 3: 9 }, skill, pet: { 1: first!, 2: second!, 3: third! } });
      // Comes after grantRole, so that the newly granted role is raised as well.
      for (const { js_id } of ownedRoles(player)) changeRole(player, js_id, { level: roleLevel });
      // The reverse of the sum in `wins`: 7-5 gives 34, which leads back to chapter 7, stage 5.
      dungeonProgress(player).cleared = 5 * (chapter - 1) + stage - 1;
      wearFindsOf(player, chapter);
    };
    let count = 0;
    for (const seed of SEEDS) if (await wins(seed, true, prepare, 'newcomer')) count++;
    // A share of 0.75 asks for at least 15 wins of 20.
    expect(count).toBeGreaterThanOrEqual(SEEDS.length * share);
  },
  60_000,
);

test.each([8, 9, 10])(
  'chapter %i is won at its level with the best finds of the chapter before',
  async (chapter) => {
    const prepare = (player: Player) => {
      player.set({ level: levelFor(chapter) });
      // Everything before the chapter counts as cleared, so the run starts at its first stage: 35
      // for chapter 8 leads to 8-1.
      dungeonProgress(player).cleared = 5 * (chapter - 1);
      wearFindsOf(player, chapter - 1);
    };
    let count = 0;
    for (const seed of SEEDS.slice(0, 4)) if (await wins(seed, true, prepare)) count++;
    // At least 3 of the 4 seeds.
    expect(count).toBeGreaterThan(2);
  },
  120_000,
);

test('a veteran is at home in the last chapter', async () => {
  let count = 0;
  // Nothing is prepared, so the account's own progress decides which stage is played.
  for (const seed of SEEDS.slice(0, 10)) if (await wins(seed, true, undefined, 'veteran')) count++;
  expect(count).toBeGreaterThan(6);
});

test('a newcomer has time for a skill in the first packs, and wins', async () => {
  for (const seed of SEEDS) {
    const t = await testRun({}, 'newcomer', seed);
    const { player } = t.client;
    formFirstParty(player);
    passTutorial(player);
    t.enter(1, 1);
    const { run } = t;
    const ends = new Map<Fight, [begun: number, last: number]>();
    // Stops on arriving at the last floor, so the lengths come from the floors before it.
    while (!run.floor.isLast && run.party.leader.isAlive) {
      t.clearFloor(() => {
        // Keeps the first moment seen for a fight and overwrites the last: calls at 1000, 4000 and
        // 7000 leave [1000, 7000], a length of 6000.
        ends.set(run.fight!, [ends.get(run.fight!)?.[0] ?? run.now, run.now]);
        t.castAndDrink();
      });
      t.client.ask(1520, { portid: 0 });
      t.arrive();
    }
    const lengths = [...ends.values()].map(([begun, last]) => last - begun).sort((a, b) => a - b);
    expect(run.party.leader.isAlive).toBe(true);
    // The middle length counts, so a few short fights do no harm; with an even number it is the
    // upper of the middle two. The message names the seed that failed.
    expect(lengths[Math.floor(lengths.length / 2)], `seed ${seed}`).toBeGreaterThan(5500);
    t.client.server.stop();
  }
});
