/*
 * Measures how far each achievement counter moves when a player does something. A case takes the
 * counters, acts through requests or direct state changes, and compares the difference with the
 * growth it names. The helpers share the run in `t`, so a test has to assign it before calling
 * them. Two further tests check that a counter is pushed without being asked for, and that the
 * goals in the table can be reached.
 */
import { afterEach, expect, test } from 'vitest';
import { FLOORS } from '#content/tables/kit/abyss';
import { CHARACTERS, cardOf, isHero } from '#content/tables/kit/cast';
import { ENDLESS_STAGES } from '#content/tables/kit/endless';
import { takeOff } from '#server/bag/equipment';
import { EMPTY_HOLE, RUN_BAG, WORN_KEY } from '#server/bag/goods';
import { gainExp } from '#server/levels';
import { endlessProgress } from '#server/modes/endless/progress';
import { changePet, grantPet, pets } from '#server/pets/pets';
import { battleSkills } from '#server/roles/lineUp';
import { changeRole, grantRole, roles } from '#server/roles/roles';
import { rows } from '#server/tables';
import { addLoot } from '#server/world/loot/adventureBag';
import { CHAPTER_COUNT, stageNumber } from '#server/world/modes/dungeon';
import { type TestRun, testRun } from '#server/world/testRun';
import * as dungeon from '#test/states/dungeon';
import { piece, worn } from '#test/states/warehouse';
import { GameIds } from '@/core/const/GameIds';
import type { Command } from '@/core/net/messages';
import { setRandom } from '@/engine/random';
import { CardPoolType, DRAW, POOLS } from '@/gacha/pools';
import { TOP_LEVEL } from '@/ui/growth/feedingRules';

const [RARE_SWORD, EPIC_SWORD, WEAPON_SLOT, RUBY] = [320201, 320301, 1001, 410003];
const [SKILL_BOOK, EVOLUTION_STONE] = [196103, 196122];
const SUPPLY_PACK = { id: 7002, type: 4 };
const POOL = POOLS[CardPoolType.RoleCZ];
const BACK_TO_CITY = 2520;
const GOODS = { [SKILL_BOOK]: 99, [EVOLUTION_STONE]: 99, [RUBY]: 1, [POOL.ticket.item]: 10 };

let t: TestRun;
const player = () => t.client.player;
const ask = (cmd: Command, data: object) => t.client.ask(cmd, data as never);
const counters = () => (ask(3550, { type: 0 }) as { jindu: Record<string, number> }).jindu;
/**
 * `jihuo` picks between owned (1) and not yet owned (0) characters. The level must be below 20, so
 * that training to 20 is a real gain.
 */
const someRole = (jihuo: number) =>
  Number(Object.entries(roles(player())).find(([, role]) => role.jihuo === jihuo && role.level < 20)![0]);
const youngPet = () => Object.values(pets(player())).find(({ level, jinhua }) => level === 5 && jinhua === 0)!;

/** Beats the last floor of the next stage and returns to the city. */
function winRun(onTheWay = () => {}): void {
  t.enter(7, 3);
  dungeon.floor(player(), 2);
  t.arrive();
  dungeon.clear(player());
  // Whatever clearing the floor dropped is removed, so that epic gear among it can't add to
  // `equip_epic`. `onTheWay` comes afterwards, and its loot stays.
  for (const { id } of Object.values(player().page(RUN_BAG))) player().take(RUN_BAG, id);
  onTheWay();
  t.walkTo(t.run.floor.exit);
  ask(12313, {});
  ask(BACK_TO_CITY, {});
}

/**
 * The epic sword is in the run's bag when the player dies, which shows that loot of a lost run
 * adds nothing to `equip_epic`.
 */
function giveUp(): void {
  t.enter(7, 3);
  addLoot(player(), EPIC_SWORD, 1);
  dungeon.die(player());
  ask(BACK_TO_CITY, {});
}

/**
 * One epic sword is worn and the other stays in the bag, and both must count once when the run is
 * won, which makes 2. The rare one must not count.
 */
function lootSwords(): void {
  for (const entry of [RARE_SWORD, EPIC_SWORD, EPIC_SWORD]) addLoot(player(), entry, 1);
  const { id } = Object.values(player().page(RUN_BAG)).find(({ entry }) => entry === EPIC_SWORD)!;
  ask(1728, { itemid: id, num: 1 });
}

function capture(): void {
  t.enter();
  dungeon.toughen(player(), 50);
  dungeon.fight(player());
  ask(1423, { type: 2, name: '' });
  ask(12321, { type: 1, num: 0 });
  t.during(6000, () => ask(12321, { type: 3, num: 5 }));
}

function killOne(): void {
  t.enter();
  // With the floor cut down to its first monster, clearing it is exactly one kill.
  t.run.floor.monsters = t.run.floor.monsters.slice(0, 1);
  dungeon.clear(player());
}

afterEach(() => {
  // Every test starts a run with a server of its own, which has to be stopped before the next
  // replaces `t`.
  t.client.server.stop();
  setRandom();
});

// biome-ignore format: one case a line
test.each<[deed: string, act: () => unknown, growth: Record<string, number>]>([
  ['another day', () => player().set({ day_reg: 24 }), { login: 1 }],
  ['gaining and spending coins', () => [player().gain([[GameIds.ITEM_COIN_FN, 500]]), player().spend([[GameIds.ITEM_COIN_FN, 200]])], { gold: 500 }],
  ['two purchases and a refused one', () => [2, 1].map((num) => ask(1754, { ...SUPPLY_PACK, num })), { buy: 2 }],
  ['a won run with loot, some of it worn', () => winRun(lootSwords), { win: 1, dxc: 1, boss: 1, equip_epic: 2 }],
  ['a lost run with loot', giveUp, { win: 0, dxc: 0, equip_epic: 0 }],
  ['a kill', killOne, { kill: 1, boss: 0 }],
  ['a capture', capture, { capture: 1 }],
  ['a deeper abyss floor', () => player().set({ shenyuan_highest: Number(player().detail.shenyuan_highest) + 2 }), { shenyuan: 2 }],
  ['another night', () => endlessProgress(player()).passed.add(14), { wujin: 1 }],
  ['rewards of gear', () => player().gain([[RARE_SWORD, 1], [EPIC_SWORD, 2]]), { equip_epic: 2 }],
  ['a change of gear', () => [ask(1728, { itemid: piece(player(), EPIC_SWORD), num: 1 }), takeOff(player(), WORN_KEY + WEAPON_SLOT)], { equip: 1, equip_epic: 0 }],
  ['an inlay', () => ask(12291, { list: [{ uid: worn(player(), WEAPON_SLOT, EPIC_SWORD, { baoshi_1: EMPTY_HOLE }), pos: 1, entry: RUBY }] }), { gem: 1 }],
  ['salvage', () => ask(1733, { list: [piece(player(), RARE_SWORD), piece(player(), RARE_SWORD)] }), { salvage: 2 }],
  ['a skill level', () => ask(12357, { id: 1 }), { skill: 1 }],
  ['a player level', () => gainExp(player(), Number(player().detail.needexp) - Number(player().detail.exp)), { level: 1 }],
  ['training a character', () => changeRole(player(), someRole(1), { level: 20 }), { role_lv: 1 }],
  ['a new character, twice', () => Array(2).fill(someRole(0)).map((id) => grantRole(player(), id)), { role: 1 }],
  ['a new pet', () => grantPet(player(), youngPet().entry), { pet: 1 }],
  ['a pet level that is reset again', () => Array(2).fill(youngPet().uid).map((uid, i) => changePet(player(), uid, { level: i ? 1 : 41 })), { pet_lv: 3 }],
  ['two evolutions and a refused one', () => Array(3).fill(youngPet().uid).map((uid) => [changePet(player(), uid, { level: 10 }), ask(1916, { uid })]), { evolve: 2 }],
  ['ten draws', () => ask(2623, { type: DRAW, chou: 10, jiangchi_type: POOL.serverType }), { chouka: 10 }],
])('achievements count %s', async (_deed, act, growth) => {
  t = await testRun({ goods: GOODS });
  const before = counters();
  // The result is not awaited, so a deed has to be complete when `act` returns.
  act();
  const after = counters();
  // Only the counters named in `growth` are compared, and a 0 there is a claim too: `{ kill: 1,
  // boss: 0 }` fails if the kill also counts as a boss. Differences are used because the player
  // already has a past.
  expect(Object.fromEntries(Object.keys(growth).map((key) => [key, after[key]! - before[key]!]))).toEqual(growth);
});

test('a goal that a skill level reaches is pushed at once', async () => {
  t = await testRun({ goods: GOODS });
  // Lifts the counter to exactly 39, one short of the goal: from 12, for instance, the skill gets
  // 27 more levels.
  battleSkills(player())[2]! += 39 - counters().skill!;
  // Its answer makes 39 the last known figure, so the 40 expected below can only come from a
  // message sent after the skill request.
  counters();
  ask(12357, { id: 1 });
  expect(t.client.last(3550)).toMatchObject({ jindu: { skill: 40 } });
});

test('no goal lies beyond what a new player can reach', async () => {
  t = await testRun();
  // The tables are searched as one text. The `;` after a card's number marks its end, so 12 is not
  // found in `123;`.
  const gifts = JSON.stringify(rows('mGift.parseData'));
  // The highest value each counter can reach; a counter missing here is taken as unlimited. For
  // `skill`, a row with `id`, `upgrade1` and `upgrade2` adds 3. For `role`, the hero is the 1, and
  // others count if they have more than three stars or their card is in a gift.
  const most: Record<string, number> = {
    dxc: stageNumber({ chapter: CHAPTER_COUNT + 1, stage: 0 }),
    shenyuan: FLOORS,
    wujin: ENDLESS_STAGES,
    skill: rows('SkillManager.parseSkill')
      .flatMap(Object.keys)
      .filter((key) => /^(id|upgrade\d+)$/.test(key)).length,
    level: rows('mRelife.parseLevel').length,
    role: 1 + CHARACTERS.filter((one) => !isHero(one) && (one.star > 3 || gifts.includes(`${cardOf(one)};`))).length,
    pet_lv: TOP_LEVEL,
  };
  // A goal is stored as counter and number in one text: `level;50` becomes the key `level` and the
  // goal 50.
  const goals = rows('mTask.parseAchieve').map(({ canshu }) => String(canshu).split(';'));
  expect(goals.filter(([key, goal]) => Number(goal) > (most[key!] ?? Number.POSITIVE_INFINITY))).toEqual([]);
});
