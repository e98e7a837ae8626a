/*
 * Checks passive abilities, buffs and pet skills against a real fight, so the expected figures
 * come from the same tables and texts that the game uses. One run with one open fight serves all
 * tests: beforeAll starts it, and beforeEach gives the leader and the first monster a neutral
 * state and fixes the random source. Tests then hand out abilities and compare a hit before and
 * after, or let the game's clock run until an effect shows. Only those two units are reset, so
 * changes to the player's own records last beyond a test unless it puts them back.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Abilities, LESSONS, SUIT_PIECES, SUITS } from '#content/tables/kit/abilities';
import { PET_AWAKENINGS, PET_VALUES } from '#content/tables/kit/skillValues';
import { goodsRow } from '#server/bag/goods';
import type { Good } from '#server/Player';
import { changePet, pets } from '#server/pets/pets';
import { petAttributes, protectedBy, roleAttributes } from '#server/roles/attributes';
import { roles } from '#server/roles/roles';
import { setRandom } from '@/engine/random';
import { describeSkill } from '@/pets/window/petRules';
import { row } from '../../kit';
import { type TestRun, testRun } from '../testRun';
import { Buff, Grown } from '../units/buffs';
import type { Monster } from '../units/Monster';
import type { Unit } from '../units/Unit';
import { applyHit, HitFlag, rollHit } from './damage';
import { PET_SKILLS } from './skillEffects';

let game: TestRun;
let enemy: Monster;

beforeAll(async () => {
  game = await testRun();
  game.enter();
  enemy = game.run.floor.monsters[0]!;
  game.run.startFight(enemy);
});
beforeEach(() => {
  // Nobody dodges, nothing is critical, and all damage is average.
  setRandom(() => 0.5);
  // Life is filled last, because give() raises its maximum. An expiry at Infinity ends buffs of
  // whatever length.
  for (const unit of [game.run.party.leader, enemy]) {
    unit.expireBuffs(Infinity);
    unit.shield = unit.safeUntil = 0;
    give(unit, {});
    unit.hp = unit.maxhp;
  }
});
afterAll(() => {
  setRandom();
  game.client.server.stop();
});

/** Gives a unit these abilities alone, a life that outlasts the tests and an even element. */
function give(unit: Unit, abilities: Abilities, element = 1): void {
  // A new object takes the place of the old strength, so whatever else shares that one keeps its
  // values. The empty extra removes percentages from equipment that would blur the ratios.
  unit.strength = { ...unit.strength, maxhp: 1e6, extra: {}, element, abilities };
}

const piece = (entry: number, fields: Partial<Good> = {}) => ({ entry, quality: 0, ...fields }) as Good;

it.each(SUITS.map(([name], i) => [name, i] as const))('the suit %s gives what its texts say', async (_, i) => {
  const { player } = game.client;
  // The number of pieces stays at six and only the mark in att1 varies: a count of 2 marks the
  // first two. The pieces' own attributes thus cancel out when two results are subtracted.
  const wearing = (count: number) =>
    roleAttributes(
      player,
      1,
      Array.from({ length: 6 }, (_, n) => piece(320001, { att1: n < count ? String(i + 1) : '' })),
    );
  const [, ...effects] = SUITS[i]!;
  for (const [step, { attributes = {}, abilities = {} }] of effects.entries()) {
    // Each step is measured at its threshold: one piece too few against just enough.
    const [less, enough] = [SUIT_PIECES[step]! - 1, SUIT_PIECES[step]!].map(wearing);
    for (const [field, value] of Object.entries(attributes))
      expect(enough!.extra[field]! - (less!.extra[field] ?? 0)).toBe(value);
    // A partial match, since the abilities of lower steps are present as well.
    expect(enough!.abilities).toMatchObject(abilities);
  }
});

// The factor is the hit with these abilities divided by the hit without them. Attackers have
// element 1 from give(), so resist1 lowers the hit to 0.92 and resist2 leaves it alone. A guard of
// 2 would turn the damage negative; a tenth gets through regardless.
it.each<[string, Abilities, Abilities, boolean, number]>([
  ['plain damage', { plainDamage: 0.2 }, {}, false, 1.2],
  ['plain damage of a skill', { plainDamage: 0.2 }, {}, true, 1],
  ['a double blow', { doubleBlow: 1 }, {}, false, 2],
  ['protection', {}, { guard: 0.1 }, false, 0.9],
  ['resistance to the element', {}, { resist1: 0.08 }, true, 0.92],
  ['resistance to another one', {}, { resist2: 0.08 }, true, 1],
  ['steadfastness in good health', {}, { steadfast: 0.2 }, true, 1],
  ['too much protection', {}, { guard: 2 }, true, 0.1],
])('%s changes a hit', (_, attacker, victim, isSkill, factor) => {
  const { leader } = game.run.party;
  const hit = () => rollHit(leader, enemy, 10, isSkill).value;
  const before = hit();
  give(leader, attacker);
  give(enemy, victim);
  expect(hit() / before).toBeCloseTo(factor, 2);
});

it('the wounded are steadfast and quick, and armour can be pierced', () => {
  const { leader } = game.run.party;
  const hit = () => rollHit(enemy, leader, 100, true).value;
  // Both values are taken before the abilities are given, as the base of the ratios below.
  const [whole, gap] = [hit(), leader.attackGap];
  give(leader, { steadfast: 0.2, haste: 0.3 });
  // At 40 % of life haste already divides the gap by 1.3, but steadfast doesn't act yet. At 20 %
  // it does, and takes a fifth off the hit.
  leader.hp = 0.4 * leader.maxhp;
  expect([hit(), leader.attackGap / gap]).toEqual([whole, expect.closeTo(1 / 1.3)]);
  leader.hp = 0.2 * leader.maxhp;
  expect(hit() / whole).toBeCloseTo(0.8, 2);
  give(enemy, { pierce: 0.5 });
  expect(hit() / whole).toBeGreaterThan(0.8);
});

it('who is hit may gain a shield, and returns a part', () => {
  const { leader } = game.run.party;
  give(leader, { ward: 1, thorns: 0.1 });
  applyHit(game.run, enemy, leader, { value: 1000, flag: HitFlag.plain });
  // The shield still has its full 5 % of life, so the hit that raises it takes nothing from it.
  // Thorns return 0.1 of 1000.
  expect([leader.shield, enemy.maxhp - enemy.hp]).toEqual([0.05 * leader.maxhp, 100]);
});

it('a plain attack may leave its victim unable to act, and a fallen enemy brings back life', () => {
  const { run } = game;
  const { leader } = run.party;
  give(leader, { stun: 1, feast: 0.05 });
  // Makes the attack due at the next step; its stun comes only with the hit, after the swing.
  leader.nextAttack = 0;
  game.until(() => enemy.modifier('stun') === 1, 3000);
  // Set after the clock has run, so that blows taken meanwhile don't count.
  leader.hp = 0.5 * leader.maxhp;
  const other = run.floor.monsters.find((one) => one !== enemy)!;
  run.defeat(other, true);
  // A precision of -4 allows a difference of up to 5000.
  expect(leader.hp).toBeCloseTo(0.55 * leader.maxhp, -4);
});

it('the whole party walks as fast as the equipment of its leader says', () => {
  const { party } = game.run;
  // Copied before the refresh, which writes the faster speed into this same record.
  const { speed } = party.leader.record;
  const told = game.during(0, () => party.refresh()).filter(({ cmd }) => cmd === 1513);
  const faster = Math.round(speed * (1 + party.leader.share('speed_per')));
  expect(faster).toBeGreaterThan(speed);
  expect(told.map(({ data }) => data)).toEqual(party.members.map(({ id }) => ({ id, speed: faster })));
  expect(party.leader.record.speed).toBe(faster);
});

it('the buffs of skills, whose strength grows, are explained without a figure', () => {
  for (const id of Object.values(Grown)) expect(row('buff', id).explain).toMatch(/^\D+$/);
});

it('a strong buff outlasts a weaker one of its kind that comes later', () => {
  const { leader } = game.run.party;
  // Looks ahead without moving the clock. Buffs that expire are gone for good, so calls must go
  // forward in time.
  const attack = (ms = 0) => {
    leader.expireBuffs(game.run.now + ms);
    return leader.modifier('attack');
  };
  leader.addBuff(Grown.might, 4000, { attack: 0.4 });
  leader.addBuff(Grown.might, 8000, { attack: 0.1 });
  // The stronger buff rules until 4000 ms, the weaker one shows from then until 8000, and nothing
  // is left at 9000.
  expect([attack(), attack(3000), attack(5000), attack(9000)]).toEqual([0.4, 0.4, 0.1, 0]);
});

it('awakenings teach a character what they say', () => {
  const { player } = game.client;
  // This is the player's live record, hence the old number is put back at the end.
  const role = roles(player)[1]!;
  const { jx_num } = role;
  const at = (num: number) => {
    role.jx_num = num;
    return roleAttributes(player, 1, []);
  };
  // Abilities add up from one awakening to the next. The fourth is left out here because it shows
  // in crit_hurt, which is compared below.
  expect([1, 2, 3, 5].map((num) => at(num).abilities)).toEqual([
    {},
    { encore: 0.1 },
    { encore: 0.1, steadfast: 0.2 },
    { encore: 0.1, steadfast: 0.2, ultimate: 0.1 },
  ]);
  // The awakening's row gives 3 % more by itself.
  expect(at(4).crit_hurt - at(3).crit_hurt).toBe(1500 + 300);
  role.jx_num = jx_num;
});

it('weapons strengthen their element, armour resists it, and cards have doubled attributes', () => {
  const { player } = game.client;
  const of = (entry: number, fields: Partial<Good>) => roleAttributes(player, 1, [piece(entry, fields)]);
  // The same weapon with and without the enchantment, so that only the difference of 800 counts.
  const [bare, fire] = ['', '1'].map((att2) => of(320301, { att2 }).extra.ys1_per ?? 0);
  expect([fire! - bare!, of(320302, { att2: '2' }).abilities]).toMatchObject([800, { resist2: 0.08 }]);
  const card = 320310;
  // Makes sure that the entry is still of the type whose attributes are doubled; otherwise the
  // comparison below would mean little.
  expect(goodsRow(card)?.type).toBe(1015);
  const gain = (entry: number) =>
    of(entry, { att3: '1' }).extra.attack_per! - of(entry, { att3: '' }).extra.attack_per!;
  expect([gain(320302), gain(card)]).toEqual([100, 200]);
});

it('books teach pets, and those that protect do so for the leader', () => {
  const { player } = game.client;
  const { uid } = Object.values(pets(player))[0]!;
  const { book_sk } = pets(player)[uid]!;
  const before = petAttributes(player, uid);
  // The highest rank of bite, wall, gale, thorns and guard.
  changePet(player, uid, { book_sk: '12;22;32;72;92' });
  const after = petAttributes(player, uid);
  expect(after.abilities).toMatchObject(LESSONS[0]![2]!.abilities!);
  expect(after.attack_speed).toBeLessThan(before.attack_speed);
  // Computed without equipment, so that none of it adds to what the pet passes on.
  const leader = roleAttributes(player, 1, []);
  const { guard, thorns, plainDamage } = protectedBy(player, [uid], leader).abilities!;
  // Bite's plainDamage stays with the pet and must not reach the leader.
  expect([guard, thorns, plainDamage]).toEqual([expect.closeTo(0.22), 0.18, undefined]);
  changePet(player, uid, { book_sk });
});

it.each([8, 9])('a pet of evolution %i fights as its text says', (jinhua) => {
  const { run, client } = game;
  const { uid, entry } = Object.values(pets(client.player))[0]!;
  changePet(client.player, uid, { jinhua, juexing: 0 });
  const { type, skill } = row('mPet.parsePet', entry);
  const cast = vi.spyOn(PET_SKILLS, type as 1).mockImplementation(() => {});
  run.skills['usePetSkill'](run.party.beasts[0]!, { uid, entry, slot: 1 });
  // The effect is released only after the caster's motion, as a task on the run's clock.
  game.clock.advance(3000);
  // Read before mockRestore, which also clears the recorded calls.
  const { level } = cast.mock.calls[0]![0];
  cast.mockRestore();
  const [base, step] = Object.values(PET_VALUES)[Number(type) - 1]!.x;
  const text = describeSkill(row('mPet.parsePetSkill', skill), jinhua);
  expect(text).toContain(String(base + step * level));
});

it.each([1, 2, 3, 4])('each awakening adds something to the skill of pets of class %i', (type) => {
  const { run } = game;
  const { leader, beasts } = run.party;
  const use = (awakening: number) => {
    for (const unit of [leader, enemy]) {
      unit.expireBuffs(Infinity);
      // Half of their life leaves room for both healing and harm to show.
      unit.hp = 0.5 * unit.maxhp;
      unit.shield = 0;
    }
    leader.addBuff(Buff.fear, 5000);
    // Called directly, without the motion, so the results can be read at once.
    PET_SKILLS[type]!({ run, caster: beasts[0]!, skillid: 0, level: 1, awakening });
    return {
      hurt: 0.5 * enemy.maxhp - enemy.hp,
      healed: leader.hp - 0.5 * leader.maxhp,
      shield: leader.shield,
      crit: leader.modifier('crit'),
      isAfraid: leader.hasBuff(Buff.fear),
      taken: enemy.modifier('damageTaken'),
    };
  };
  const [none, first, second, third] = [0, 1, 2, 3].map(use) as [ReturnType<typeof use>, ...ReturnType<typeof use>[]];
  const { pounce, rally, mend, trap } = PET_AWAKENINGS;
  // Functions, so that only the entry of the tested class runs. Each compares neighbouring
  // awakenings where a bonus sets in: fear, for instance, survives the first awakening of class 3
  // and ends with the second.
  const expected = {
    1: () => expect(first!.hurt / none.hurt).toBeCloseTo(1 + pounce.damage / 100, 1),
    2: () => expect([first!.crit, second!.crit]).toEqual([0, rally.crit / 100]),
    3: () => {
      expect(first!.healed / none.healed).toBeCloseTo(1 + mend.healing / 100, 1);
      expect([first!.isAfraid, second!.isAfraid, third!.shield]).toEqual([
        true,
        false,
        (leader.maxhp * mend.shield) / 100,
      ]);
    },
    4: () => expect(second!.taken - first!.taken).toBeCloseTo(trap.damageTaken / 100),
  };
  expected[type as 1]();
});

it('an ultimate skill has its encore, and nobody harms its caster for a while', () => {
  const { run } = game;
  const { leader } = run.party;
  const { attack } = leader;
  give(leader, { encore: 0.1, sanctuary: 3 });
  // A cast without enough energy is dropped silently.
  leader.energy = leader.maxEnergy;
  const { id } = game.client.ask(1940, { playing: 0 })!['2_skill']!;
  game.client.ask(1632, { type: 2, skillid: id });
  // Safety begins only after the time stop, together with the encore, so both can be checked at
  // this moment.
  game.until(() => leader.isSafe, 20_000);
  expect([leader.attack / attack, rollHit(enemy, leader, 1, true).value]).toEqual([expect.closeTo(1.1), 0]);
  // Just beyond the 3 seconds of sanctuary.
  game.clock.advance(3200);
  expect(leader.isSafe).toBe(false);
});
