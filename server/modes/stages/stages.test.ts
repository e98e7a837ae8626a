/*
 * Plays the stage events through client messages: choosing curses and teams, starting a run,
 * beating the guardian of each layer and collecting the result. Each test calls `begin`, which
 * fills the shared `t` with a server, a client and a manual clock. A run follows a fixed order:
 * start it, let the party arrive, fight, move on to the next layer, then leave. Most checks read
 * the client's answers, some the run itself.
 */
import { afterEach, expect, test } from 'vitest';
import { STAGE_CURSES, type StageEventName } from '#content/tables/kit/stageEvents';
import { RUN_BAG, WORN } from '#server/bag/goods';
import * as dungeon from '#test/states/dungeon';
import { piece } from '#test/states/warehouse';
import { GameIds } from '@/core/const/GameIds';
import { setRandom } from '@/engine/random';
import { Side } from '@/modes/stages/data/rows';
import { addLoot } from '../../world/loot/adventureBag';
import { runOf } from '../../world/runs';
import { type TestRun, testRun } from '../../world/testRun';
import { doubledRuns } from './progress';

const STAMINA = 210005;
const COINS = 210001;
const TOKEN = 210054;
const LOOT = 171001;
/**
 * The furthest stage that the test player can enter at first, in the second difficulty; two stars
 * here open stage 8.
 */
const STAGE = 7;
const [SWORD, BEST_SWORD] = [320301, 320501] as const;
const [WEAPON, ARMOUR] = [1001, 1002] as const;

/**
 * Belongs to the running test. `begin` has to be called in each one, since `afterEach` stops the
 * server found here.
 */
let t: TestRun;
const begin = async (goods: Record<number, number> = { [STAMINA]: 100 }) => {
  t = await testRun({ goods });
  return t.client;
};
afterEach(() => {
  t.client.server.stop();
  setRandom();
});

/** Curses on offer that are worth two stars. */
function enoughCurses(offered: readonly number[], needed = 150): number[] {
  const chosen: number[] = [];
  for (const id of offered) {
    // Tested before the next curse is added, so the choice ends as soon as the sum is reached.
    // Scores of 60, 50, 70 and 40 give the first three, worth 180. An offer worth less than
    // `needed` is returned whole.
    if (chosen.reduce((sum, one) => sum + STAGE_CURSES[one - 1]!.score, 0) >= needed) break;
    chosen.push(id);
  }
  return chosen;
}

/**
 * Needs a party that has arrived on the layer, so call `t.arrive()` first.
 */
function beatGuardian(): void {
  dungeon.fight(t.client.player, 'boss');
  dungeon.win(t.client.player);
}

test('two layers take two teams; two stars open the next stage and leave the other event alone', async () => {
  const client = await begin();
  const { player } = client;
  // A snapshot of the ruined domain's state, teams and curses; the last line of the test compares
  // it to show that the events share nothing.
  const other = JSON.stringify([client.ask(13400, {}), client.ask(13405, {}), client.ask(13403, {})]);
  const teams = client.ask(13205, {})!;
  // The score of a run comes from its curses, so without them the two stars that open the next
  // stage would be missed.
  client.ask(13204, { set: enoughCurses(client.ask(13203, {})!.list) });

  const tokens = player.count(TOKEN);
  client.ask(13207, { id: STAGE, beishu: 2 });
  // An entry costs 10 stamina, times the multiplier: 100 - 2 * 10 = 80.
  expect(player.count(STAMINA)).toBe(80);
  for (const level of [1, 2]) {
    t.arrive();
    // `type` is 0 while the guardian stands and becomes the number of the layer once it is beaten.
    expect(client.ask(13209, {})).toEqual({ type: 0, level, nandu: 2 });
    expect(client.ask(1940, { playing: 0 })).toMatchObject({ js: teams[level]!.js, '1_skill': teams[level]!.skill });
    expect(t.run.party.leader.js_id).toBe(teams[level]!.js[1]);
    // Asking for the next layer too early must change nothing. The floor's index counts from 0,
    // hence `level - 1` below.
    client.ask(13208, {});
    expect(t.run.floor.index).toBe(level - 1);
    beatGuardian();
    expect(client.last(13209)).toMatchObject({ type: level, level });
    // The guardian's defeat clears the rest of the layer too and ends the fight.
    expect([t.run.floor.monsters, t.run.fight]).toEqual([[], null]);
    // The second layer is the last, so the way on is asked for just once.
    if (level === 1) client.ask(13208, {});
  }
  // Taken after the fights, so that the difference below covers the settlement and not what was
  // picked up before it.
  const coins = player.count(COINS);
  const { jifen, gold, exp } = client.ask(12317, {})!;
  expect(Number(exp)).toBeGreaterThan(0);
  expect(Number(jifen)).toBeGreaterThanOrEqual(150);
  client.ask(2520, {});
  // A lower bound, as coins found on the way may be paid out together with the reward.
  expect(player.count(COINS) - coins).toBeGreaterThanOrEqual(Number(gold));
  expect(player.count(TOKEN)).toBeGreaterThan(tokens);

  const state = client.ask(13200, {})!;
  // The selection stays on the stage that was played although the next one is open, and one run at
  // a multiplier of 2 counts as one doubled run.
  expect(state).toMatchObject({ highest: STAGE + 1, select: STAGE, times: 1 });
  expect(state.list[STAGE - 1]).toMatchObject({ fenshu: jifen, gift1: 0 });
  expect(client.ask(1940, { playing: 0 })!.js).toEqual(teams[1]!.js);
  // Here `type` is the star whose gift is claimed; the second star's gift must stay unclaimed.
  client.ask(13202, { id: STAGE, type: 1 });
  expect(client.last(13200)!.list[STAGE - 1]).toMatchObject({ gift1: 1, gift2: 0 });
  expect(JSON.stringify([client.ask(13400, {}), client.ask(13405, {}), client.ask(13403, {})])).toBe(other);
});

test.each([
  ['leaves early keeps the loot, without points or the need of a holy stone', true, { loot: 4, stones: 1 }],
  ['falls loses the loot', false, { loot: 0, stones: 0 }],
])('who %s', async (_, isAlive, kept) => {
  // Starting with none of the loot makes the final count equal to what was brought home.
  const client = await begin({ [STAMINA]: 100, [LOOT]: 0 });
  const { player } = client;
  client.ask(13207, { id: STAGE, beishu: 1 });
  t.arrive();
  addLoot(player, LOOT, 4);
  if (isAlive) addLoot(player, GameIds.STONE_SHENGJIE, 1);
  else t.run.party.leader.hp = 0;
  expect(client.ask(12317, {})).toMatchObject({ get: 0, get2: Number(isAlive) });
  // The stone must still be in the run's bag, which shows that leaving early did not use it up.
  expect(player.count(GameIds.STONE_SHENGJIE, RUN_BAG)).toBe(kept.stones);
  client.ask(2520, {});
  expect(player.count(LOOT)).toBe(kept.loot);
  // A run that was not won leaves no score, so the stage still counts as never won.
  expect(client.ask(13200, {})!.list[STAGE - 1]!.fenshu).toBe(0);
});

test('a burning curse hurts those who fight, and only the leader of the party', async () => {
  const client = await begin();
  // A burning curse is one whose regeneration is negative. This week's offer has to contain one.
  const burning = client.ask(13203, {})!.list.find((id) => Number(STAGE_CURSES[id - 1]!.changes.regeneration) < 0)!;
  client.ask(13204, { set: [burning] });
  client.ask(13207, { id: STAGE, beishu: 1 });
  t.arrive();
  const { party, floor } = t.run;
  // Reads the live objects anew on each call: first the leader, then the second member, then the
  // monsters.
  const lost = () => [party.leader, party.at(2)!, ...floor.monsters].map(({ hp, maxhp }) => hp < maxhp);
  const none = lost();
  t.clock.advance(150_000);
  // Outside a fight nobody may lose life, even in 150 seconds. `fill` keeps just the length of the
  // first reading, so a monster that vanished would fail this as well.
  expect(lost()).toEqual(none.fill(false));
  dungeon.fight(client.player, 'boss');
  // Too short a time for anybody to heal.
  t.clock.advance(2000);
  // Monsters are left out here, since the fight itself may hurt them.
  expect(lost().slice(0, 2)).toEqual([true, false]);
}, 20_000);

test.each([
  ['no stamina', { [STAMINA]: 9 }, { id: 1, beishu: 1 }],
  ['a closed stage', { [STAMINA]: 100 }, { id: 9, beishu: 1 }],
  ['an unknown multiplier', { [STAMINA]: 100 }, { id: 1, beishu: 4 }],
])('%s: no run begins, and nothing is paid', async (_, goods, request) => {
  // Each case breaks one condition: 9 stamina is one short of the price, stage 9 lies beyond the
  // open ones, and 4 is no valid multiplier.
  const client = await begin(goods);
  client.ask(13207, request);
  expect([runOf(client.player), client.player.count(STAMINA)]).toEqual([null, Object.values(goods)[0]]);
});

test('a character can stand in one team only, and a team without a leader keeps the party out', async () => {
  const client = await begin();
  const teams = client.ask(13205, {})!;
  // Offers the second team a leader who already stands in the first. The whole change is refused,
  // so the team reads as before.
  client.ask(13206, { type: 1, id: 2, ...teams[2]!, js: { 1: teams[1]!.js[2]! } });
  expect(client.last(13205)![2]).toEqual(teams[2]);
  // Type 3 swaps the two teams, where type 1 stores one.
  client.ask(13206, { type: 3, id: 1 });
  expect(client.last(13205)).toMatchObject({ 1: teams[2]!, 2: teams[1]! });
  // Saving an empty team is allowed; it is the start of a run that then fails.
  client.ask(13206, { type: 1, id: 2, name: '', js: {}, pet: {}, skill: {}, equip: {}, jiayuan_jz_id: 3 });
  expect(client.last(13205)![2]).toMatchObject({ js: {}, jiayuan_jz_id: 3 });
  client.ask(13207, { id: STAGE, beishu: 1 });
  expect(runOf(client.player)).toBeNull();
});

test('a team whose weapon was salvaged takes the one that the hero wears; an emptied slot stays empty', async () => {
  const client = await begin();
  const { 2: team } = client.ask(13205, {})!;
  // Leaves out the armour, so that the test can tell a slot emptied on purpose from one whose item
  // is gone.
  const { [ARMOUR]: _, ...equip } = team!.equip;
  const spare = piece(client.player, SWORD);
  client.ask(13206, { type: 1, id: 2, ...team!, equip: { ...equip, [WEAPON]: spare } });
  expect(client.last(13205)![2]!.equip).toEqual({ ...equip, [WEAPON]: spare });
  client.ask(1733, { list: [spare] });
  // `equip` still names the hero's own weapon and no armour: the lost spare is replaced, the
  // emptied slot is not.
  expect(client.ask(13205, {})![2]!.equip).toEqual(equip);
});

test('a found weapon that the player puts on serves the team of the layer', async () => {
  const client = await begin();
  const { player } = client;
  client.ask(13207, { id: STAGE, beishu: 1 });
  t.arrive();
  const { leader } = t.run.party;
  // Read before the sword is found, as the same leader object is compared again once the fight has
  // begun.
  const before = leader.strength.maxdc;
  addLoot(player, BEST_SWORD, 1);
  const found = Object.values(player.page(RUN_BAG)).find(({ entry }) => entry === BEST_SWORD)!;
  client.ask(1728, { itemid: found.id, num: 1, page: RUN_BAG, r: 0, p: 0 });
  dungeon.fight(player, 'boss');
  expect(leader.strength.maxdc).toBeGreaterThan(before);
});

test('the furniture of the plan that was chosen for a team strengthens it', async () => {
  const client = await begin();
  const { 1: team } = client.ask(13205, {})!;
  // Both rounds use the same team and stage and differ in the plan alone. Leaving with 2520 ends
  // the first run, so that the second can begin.
  const lives = [1, 3].map((jiayuan_jz_id) => {
    client.ask(13206, { type: 1, id: 1, ...team!, jiayuan_jz_id });
    client.ask(13207, { id: 1, beishu: 1 });
    t.arrive();
    const { maxhp } = t.run.party.leader;
    client.ask(2520, {});
    return maxhp;
  });
  // The third plan has no buildings.
  expect(lives[0]).toBeGreaterThan(lives[1]!);
});

test('a team keeps its gear when the player takes that off on the way', async () => {
  const client = await begin();
  client.ask(13207, { id: STAGE, beishu: 1 });
  t.arrive();
  const gear = () => t.run.floorTeam!.equipment!.map(({ id }) => id).sort();
  const before = gear();
  // `Object.keys` is a finished list, so taking items off during the loop skips none.
  for (const index of Object.keys(client.player.page(WORN)).map(Number)) client.ask(1731, { index, num: 1 });
  // Proves that the gear really came off; otherwise the comparison below would say nothing.
  expect(client.player.page(WORN)).toEqual({});
  expect(gear()).toEqual(before);
});

test('the party of the second layer is there, whatever is taken from its team meanwhile', async () => {
  const client = await begin();
  const teams = client.ask(13205, {})!;
  client.ask(13207, { id: STAGE, beishu: 1 });
  // The run has begun, so emptying the stored team must no longer reach the party of its second
  // layer. `teams` still holds the answer from before.
  client.ask(13206, { type: 1, id: 2, ...teams[2]!, js: {} });
  client.ask(1941, { ...teams[2]!, isOnlyUpdate: 0, playing: 0 });
  t.arrive();
  beatGuardian();
  client.ask(13208, {});
  t.arrive();
  expect(t.run.party.leader.js_id).toBe(teams[2]!.js[1]);
  // The team's pets are taken after the party has arrived, and the fight must still start.
  client.ask(1920, { list: Object.values(teams[2]!.pet) });
  dungeon.fight(client.player, 'boss');
  expect(t.run.fight).not.toBeNull();
});

test.each<[StageEventName, 13203 | 13403, 13204 | 13404]>([
  ['fogIsland', 13203, 13204],
  ['ruinedDomain', 13403, 13404],
])('%s: only a curse for both sides can be chosen twice', async (_, state, choose) => {
  const client = await begin();
  const { list } = client.ask(state, {})!;
  // Picks one offered curse that works on both sides and one that works on a single side.
  const [both, single] = [true, false].map(
    (is) => list.find((id) => (STAGE_CURSES[id - 1]!.side === Side.both) === is)!,
  );
  client.ask(choose, { set: [both!, both!, single!] });
  expect(client.last(state)!.mylist).toEqual([both, both, single]);
  client.ask(choose, { set: [single!, single!] });
  // The refused choice leaves the earlier one in place, hence three and not two.
  expect(client.last(state)!.mylist).toHaveLength(3);
});

test('each fight that is won in a stage counts for the pass', async () => {
  const client = await begin();
  // Reads the progress of the pass task with id 3 anew on each call.
  const fights = () => Object.values(client.ask(13322, {})!.list).find(({ id }) => id === 3)!.jindu;
  client.ask(13404, { set: enoughCurses(client.ask(13403, {})!.list) });
  client.ask(13407, { id: 1, beishu: 1 });
  t.arrive();
  const before = fights();
  beatGuardian();
  expect([before, fights()]).toEqual([0, 1]);
});

test('a player who is there when the week ends hears of its curses and double fragments', async () => {
  const client = await begin();
  // Works because `doubledRuns` hands out the stored object; the new week has to bring this back
  // to 0.
  doubledRuns(client.player, 'fogIsland').count = 2;
  const week = client.ask(13203, {})!.list;
  client.ask(13204, { set: week });
  // Days until the next Monday, with Sunday as 0: Sunday gives 1, Wednesday 5, and Monday itself
  // 0, which becomes 7.
  const toMonday = (8 - new Date(t.clock.wall()).getDay()) % 7 || 7;
  // Hours beyond 23 roll over into later days, so this is local midnight of that Monday.
  const monday = new Date(t.clock.wall()).setHours(24 * toMonday, 0, 0, 0);
  // Moves the wall clock to one minute before that midnight; the 120 seconds below then cross it.
  t.clock.wallStart += monday - 60_000 - t.clock.wall();
  client.comeBack('reload');
  t.during(120_000);
  const told = client.last(13203)!;
  // An answer from before midnight would still carry the old list, so this also shows that news
  // was pushed.
  expect(told.list).not.toEqual(week);
  // All of last week's curses were chosen, so what remains is the overlap of the two offers.
  expect(told.mylist).toEqual(week.filter((id) => told.list.includes(id)));
  expect(client.ask(13203, {})).toEqual(told);
  expect(client.last(13200)!.times).toBe(0);
});
