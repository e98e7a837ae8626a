/*
 * Casts the leader's ultimate skill with and without the bonuses of a statue and compares the two
 * casts in a real run. Each cast restores health, energy and cooldowns first, and chance is fixed,
 * so the statue makes the difference.
 */
import { afterAll, expect, test } from 'vitest';
import { goodsRow, HOME_BAG } from '#server/bag/goods';
import { storeLineUp } from '#server/roles/lineUp';
import { setRandom } from '@/engine/random';
import { type TestRun, testRun } from '../world/testRun';

const LEADER = 9;
const LIFE = 1e9;
const STEP = 33;

let game: TestRun;
// Chance is shared beyond this test, so it is given back here.
afterAll(() => {
  setRandom();
  game.client.server.stop();
});

test('the statue of the leader strengthens the ultimate skill as it says', async () => {
  game = await testRun();
  const { client } = game;
  // The leader must be lined up before the run is entered.
  storeLineUp(client.player, { js: { 1: LEADER }, pet: {}, skill: {} });
  game.enter();
  const { run } = game;
  const { leader } = run.party;
  const enemy = run.floor.monsters[0]!;
  run.startFight(enemy);
  setRandom(() => 0.5);
  const statue = Object.values(client.player.page(HOME_BAG)).find(
    ({ entry }) => goodsRow(entry)?.roleskill === `${LEADER};1`,
  )!;

  const cast = (skill_jiaju: string, skill_jiaju_yincang: number) => {
    Object.assign(statue, { skill_jiaju, skill_jiaju_yincang });
    run.skills.shiftCooldowns(-1000);
    // So much health that neither side dies, and healing can be read as a share of it.
    for (const unit of [leader, enemy]) unit.strength = { ...unit.strength, maxhp: LIFE };
    [enemy.hp, leader.hp, leader.energy] = [LIFE, LIFE / 2, leader.maxEnergy];
    client.ask(1632, { type: 2, skillid: client.ask(1940, { playing: 0 })!['2_skill']!.id });
    // Energy may come back while the clock runs, so the lowest value is kept; for damage it is the
    // largest loss within one step.
    let { energy } = leader;
    let blow = 0;
    for (let time = 0; time < 8000; time += STEP) {
      const before = enemy.hp;
      game.clock.advance(STEP);
      energy = Math.min(energy, leader.energy);
      blow = Math.max(blow, before - enemy.hp);
    }
    return { energy, blow, wait: client.last(1632)!.time, healed: Math.round((100 * leader.hp) / LIFE) - 50 };
  };
  // The first one opens the fight, and is weaker.
  cast('0;0;0', 0);
  const [plain, strong] = [cast('0;0;0', 0), cast('1000;1000;10', 1)];
  // The statue leaves 10 more energy and shortens the wait by 1.
  expect([strong.energy - plain.energy, plain.wait - strong.wait]).toEqual([10, 1]);
  // 1000 ten-thousandths are 10 percent more damage.
  expect(strong.blow / plain.blow).toBeCloseTo(1.1, 1);
  expect([plain.healed, strong.healed]).toEqual([0, 5]);
});
