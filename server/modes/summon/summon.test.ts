/*
 * Checks the boss-summon events mainly by asking the server the numbered messages that a client
 * sends and reading the answers. The tests share one game, made anew before each of them with a
 * manual clock and seeded chance, so time passes only when a test or a fight advances it. The
 * helpers below wrap the messages, and a fight runs from entering to the return to the city. Where
 * messages can't easily bring about a situation, tests write straight into the player's summoning
 * or treasure box.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MODE_PASSES, type PassDeed } from '#content/tables/kit/modePasses';
import { SUMMON_TOKENS } from '#content/tables/kit/summonTokens';
import { eventOf } from '#server/calendar';
import { row } from '#server/kit';
import { doorPass } from '#server/modes/modePasses';
import { rows } from '#server/tables';
import { arrange, testPlayer } from '#server/testPlayer';
import { seeded, TestRun } from '#server/world/testRun';
import { Buff } from '#server/world/units/buffs';
import * as summoned from '#test/states/summon';
import { ManualClock, setClock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { StateRequest, TreasureRequest } from '@/modes/summon/codes';
import { rollAffixes } from './rules';
import { summoningOf } from './Summoning';
import { treasuresOf } from './treasures';

const { ticket, goldTicket, coin } = SUMMON_TOKENS.lingJian;
const GOLD = 210001;
const STAMINA = 210005;
const BACK_TO_CITY = 2520;
const DUE = 1;
const DAY = 86_400_000;
/** The quality that brings back life each second. */
const REGENERATING = 4;
/** In cells: the screen cuts off a boss that stands further above the party. */
const HEADROOM = 2;

let game: TestRun;

beforeEach(async () => {
  // The clock comes before the player and is handed to the run too, so days, fights and messages
  // all go by the same time.
  const clock = setClock(new ManualClock());
  setRandom(seeded(3));
  game = new TestRun(await testPlayer({}, 'test', 'gods'), clock);
});
afterEach(() => setRandom());

const state = (type: number = StateRequest.ask) => game.client.ask(12770, { type })!;
const summon = (nandu: number, type = 1) => game.client.ask(12771, { type, nandu });
const treasures = (type: number, ...ids: number[]) => game.client.ask(12777, { type, ids });

/** Of the first task of the pass that counts this. */
function taskState(deed: PassDeed) {
  // Tasks and their records share one order, so the index from the table picks the record. For a
  // deed that no task counts the index is -1, and reading the state throws.
  const index = MODE_PASSES.lingJian.tasks.findIndex(([counts]) => counts === deed);
  return doorPass(game.client.player)!.taskRecords()[index]!.state;
}

/** Fights the boss until the fight ends by itself; answers the result. */
function fight(prepare = () => {}) {
  game.client.ask(12773, {});
  game.arrive();
  const { run } = game;
  const boss = run.floor.monsters[0]!;
  // Runs after the arrival, when the boss and the party stand on the floor, and before the first
  // blow, so a test can still change either of them or the time.
  prepare();
  run.teleport(run.floor.grid.reach(boss, { x: boss.x - 20, y: boss.y }));
  run.startFight(boss);
  game.until(() => run.settlement);
  const result = game.client.ask(12775, {})!;
  game.client.ask(BACK_TO_CITY, {} as never);
  return result;
}

test('a boss keeps its wounds from fight to fight, until it is sealed and pays once', () => {
  arrange(game.client.player, { goods: { [ticket]: 1, [STAMINA]: 25 } });
  summon(3);
  expect([game.client.player.count(ticket), state().ljzc_boss_hp, state().ljzc_nandu]).toEqual([0, 10_000, 3]);
  const tough = fight(() => {
    const [boss] = game.run.floor.monsters;
    // Forty times the life keeps the boss from falling in this fight, and the leader's huge life
    // keeps the party standing. What ends the fight must leave the boss wounded, which is reported
    // as -1.
    boss!.strength = { ...boss!.strength, maxhp: 40 * boss!.maxhp };
    boss!.hp = boss!.maxhp;
    game.run.party.leader.strength = { ...game.run.party.leader.strength, maxhp: 1e9 };
    game.run.party.leader.hp = 1e9;
  });
  const { ljzc_boss_hp: left, ljzc_kill: seals, ljzc_gp: points } = state();
  expect([tough.kill, tough.baoqi, left > 0 && left < 10_000]).toEqual([-1, 0, true]);
  expect([taskState('fight'), taskState('seal')]).toEqual([DUE, 0]);
  const sealed = fight();
  // The 2 marks the first seal of this difficulty; a later one would give 1. The time is the sum
  // over both fights against the boss, hence longer than that of the first alone.
  expect([sealed.kill, sealed.baoqi, sealed.time > tough.time]).toEqual([2, 1, true]);
  const after = state();
  expect([after.ljzc_boss_hp, after.ljzc_kill, after.ljzc_xingji]).toEqual([0, seals + 1, after.ljzc_xingji]);
  // Partners pass on some of theirs.
  expect(after.ljzc_gp).toBeGreaterThanOrEqual(points + sealed.jiangli[0]!.num);
  // Asking for the result again must not pay again: the points stay as they were, and the two
  // fights together have taken 20 of the 25 stamina.
  game.client.ask(12775, {});
  expect([state().ljzc_gp, game.client.player.count(STAMINA)]).toEqual([after.ljzc_gp, 5]);
});

test('a summon costs a ticket and obeys the unlocked difficulties; gold tickets bring four stars or more', () => {
  arrange(game.client.player, { goods: { [ticket]: 1, [goldTicket]: 3 } });
  summon(10);
  // The refused difficulty has cost nothing: the ticket is still there, and no boss has come.
  expect([game.client.player.count(ticket), state().ljzc_boss_hp]).toEqual([1, 0]);
  const stars = [1, 2, 3].map(() => {
    summon(1, 2);
    return state().ljzc_xingji;
  });
  expect(Math.min(...stars)).toBeGreaterThanOrEqual(4);
  // The three gold tickets are spent by now, so this summon has nothing to pay with and the count
  // must stay at 0.
  summon(1, 2);
  expect(game.client.player.count(goldTicket)).toBe(0);
  // With a constant source, two refreshes in a row would draw the same affixes if the former ones
  // were not left out of the choice.
  setRandom(() => 0);
  for (let i = 0; i < 5; i++) {
    const former = state().ljzc_citiao!;
    game.client.ask(12772, {});
    // Only three refreshes a day are granted. The fourth and fifth are refused and keep the
    // affixes, so the comparison stops after the third.
    if (i < 3) expect(state().ljzc_citiao).not.toEqual(expect.arrayContaining([former[0]]));
  }
  expect(state().ljzc_citiao_daily).toBe(3);
});

test('no summoned boss heals faster than a party can strike', () => {
  const drawn = Array.from({ length: 200 }, () => rollAffixes(5)).flat();
  // Five stars bring three affixes, so 200 bosses give 600. Eleven different ones must turn up, so
  // a filter that leaves out too many fails as well.
  expect([drawn.length, new Set(drawn).size, drawn.includes(REGENERATING)]).toEqual([600, 11, false]);
});

test('the pass, to which the window sends whoever wants gold tickets, has some on both tracks', () => {
  const gifts = rows('LingJianZhanlingData.parse_hd_zhanling_dengji');
  for (const track of ['gift1', 'gift2'] as const) {
    const items = gifts.map((level) => String(row('mGift.parseData', level[track]).item));
    // The semicolon ends the id, so a longer id that begins with the same digits isn't counted.
    expect(items.filter((item) => item.startsWith(`${goldTicket};`))).toHaveLength(3);
  }
});

test('a wounded boss does not recover before the fight, even if it can', () => {
  arrange(game.client.player, { goods: { [ticket]: 1, [STAMINA]: 25 } });
  summon(1);
  const { boss } = summoningOf(game.client.player, 'lingJian');
  // Changes the stored boss itself, so the fight entered next starts from a tenth of its life:
  // 1000 of 10,000.
  Object.assign(boss!, { hp: 1000, affixes: [REGENERATING] });
  game.client.ask(12773, {});
  game.arrive();
  const [monster] = game.run.floor.monsters;
  const { hp } = monster!;
  game.clock.advance(10_000);
  expect(monster!.hp).toBe(hp);
  game.run.startFight(monster!);
  // Nobody in the party strikes, so a change in the boss's life can only come from its healing.
  // The 1200 milliseconds leave room for one beat of a second.
  for (const member of game.run.party.members) member.nextAttack = Infinity;
  game.clock.advance(1200);
  expect(monster!.hp).toBeGreaterThan(hp);
});

test.each([
  { season: 'gods', event: 'lingJian', enter: 12773, day: 1 },
  { season: 'gods', event: 'lingJian', enter: 12773, day: 2 },
  { season: 'gods', event: 'lingJian', enter: 12773, day: 3 },
  { season: 'crimson', event: 'xingHong', enter: 12573, day: 1 },
] as const)(
  '$event, day $day: the boss comes to the side of a party from below',
  async ({ season, event, enter, day }) => {
    // Replaces the run made before the test, since the season differs between the cases, but keeps
    // its clock.
    game = new TestRun(await testPlayer({ goods: { [STAMINA]: 25 } }, 'test', season), game.clock);
    summoned.boss(game.client.player, event, 4, 10_000, day);
    game.client.ask(enter, {});
    game.arrive();
    const { run } = game;
    const boss = run.floor.monsters[0]!;
    run.teleport(run.floor.grid.reach(boss, { x: boss.x, y: boss.y + 20 }));
    const above = () => run.party.leader.y - boss.y;
    // Makes sure that the party really starts too far below; otherwise the check after the start
    // of the fight would pass without any move. Rows count downwards, so a positive difference
    // means that the boss is above.
    expect(above()).toBeGreaterThan(HEADROOM);
    run.startFight(boss);
    expect(above()).toBeLessThanOrEqual(HEADROOM);
  },
);

test('skills strengthen a party that wears a treasure', () => {
  const { player } = game.client;
  arrange(player, { goods: { [ticket]: 1, [STAMINA]: 25 } });
  const box = treasuresOf(player);
  box.list[1] = { id: 1, open: 1, quality: 5, damage: 10, new: 0 };
  box.worn = 1;
  summon(1);
  game.client.ask(12773, {});
  game.arrive();
  const { leader } = game.run.party;
  const { attack } = leader;
  leader.addBuff(Buff.might, 8000, { attack: 0.3 });
  // The buff adds 0.3 of the leader's own strength on top of the attack measured before, in which
  // the treasure may already count. At 8200 milliseconds the buff of 8000 has run out, and exactly
  // the old attack must be back.
  expect(leader.attack - attack).toBeCloseTo(0.3 * leader.strength.maxdc);
  game.clock.advance(8200);
  expect(leader.attack).toBe(attack);
});

test('tickets that drop in the dungeon earn the daily gift, once', () => {
  const { player } = game.client;
  // Starting without tickets lets the count at the end be compared directly with the number of
  // drops.
  arrange(player, { goods: { [ticket]: 0 } });
  const before = player.count(goldTicket);
  // No ticket has dropped yet, so this claim must bring nothing and must not use up the day's
  // gift.
  state(StateRequest.claimGift);
  expect(player.count(goldTicket)).toBe(before);
  for (let i = 0; state().diaoluo_daily < 5; i++) {
    arrange(player, { goods: { [STAMINA]: 50 } });
    game.enter();
    const { run } = game;
    while (!run.floor.isLast) run.goTo(run.floor.index + 1);
    game.arrive();
    for (const monster of run.floor.monsters) if (monster.rank !== 'small') run.defeat(monster, true);
    run.end();
    game.client.ask(BACK_TO_CITY, {} as never);
    // Keeps the loop from running forever if tickets stop dropping: the test fails in the
    // thirteenth run.
    expect(i).toBeLessThan(12);
  }
  expect([state().diaoluo_daily, summoningOf(player, 'lingJian').today.drops]).toEqual([5, player.count(ticket)]);
  state(StateRequest.claimGift);
  state(StateRequest.claimGift);
  expect([player.count(goldTicket), state().jinfu_duihuan]).toEqual([before + 1, 1]);
});

test('each finished day is told once, when the window opens, and has paid', () => {
  const { player } = game.client;
  summon(1);
  const own = fight().jiangli[0]!.num;
  const { ljzc_gp_daily: gp } = state();
  const coins = player.count(coin);
  game.clock.advance(DAY);
  // The day's end pays half of all its points, rounded down, those from partners included: 41
  // points would bring 20 coins. Asking for the state in this way doesn't yet tell of the finished
  // day.
  expect([state().ljzc_gp_daily, player.count(coin)]).toEqual([0, coins + Math.floor(gp / 2)]);
  const told = game.during(0, () => [state(StateRequest.windowOpens), state(StateRequest.windowOpens)]);
  // The window opens twice, but the day is told once. What partners have passed on is the day's
  // total less the points of the player's own fight.
  expect(told.filter(({ cmd }) => cmd === 12776).map(({ data }) => data)).toEqual([
    { kill: 1, gp, gp_tq: gp - own, jiesuan: Math.floor(gp / 2) },
  ]);
});

test('a boss that is sealed after midnight counts for the new day alone', () => {
  const { clock, client } = game;
  summon(1);
  // Hour 24 is the next midnight, so the clock jumps to one second past it, after the boss was
  // entered and before the fight starts. The old day is closed before the seal is counted.
  const { jiangli } = fight(() => clock.advance(new Date(clock.wall()).setHours(24, 0, 1, 0) - clock.wall()));
  const { today, finished } = summoningOf(client.player, 'lingJian');
  expect(today).toMatchObject({ kill: 1, own: jiangli[0]!.num });
  // The old day is listed only if partners brought points to it. It then holds no seal, and all
  // its points are theirs.
  for (const day of finished) expect(day).toMatchObject({ kill: 0, gp_tq: day.gp });
});

test('the midnight on which the event ends pays for its last day', () => {
  const { clock, client } = game;
  // Moves the wall clock to five seconds before the event ends, so the 7000 milliseconds below
  // pass the end by two.
  clock.wallStart += eventOf(client.player, 'lingJian').end - clock.wall() - 5000;
  client.comeBack('reload');
  client.player.gain([[SUMMON_TOKENS.lingJian.points, 100]]);
  const { ljzc_gp_daily: points } = state();
  const coins = client.player.count(coin);
  clock.advance(7000);
  // Reads the last state that was sent instead of asking for one. The earlier answer held at least
  // 100 points, so a 0 here shows that the server sent a new state by itself.
  expect([client.player.count(coin), client.last(12770)!.ljzc_gp_daily]).toEqual([coins + Math.floor(points / 2), 0]);
  expect(points).toBeGreaterThanOrEqual(100);
});

test('treasures are appraised for a fee, worn one at a time, and recycled unless worn', () => {
  const { player } = game.client;
  const box = treasuresOf(player);
  for (const id of Object.keys(box.list)) delete box.list[Number(id)];
  for (let i = 0; i < 3; i++) box.find();
  const [first, second, third] = Object.keys(box.list).map(Number) as [number, number, number];
  arrange(player, { goods: { [GOLD]: 4000 } });
  treasures(TreasureRequest.wear, first);
  treasures(TreasureRequest.appraise, first, second, third);
  // Neither request has done anything: an unappraised treasure can't be worn, and 4000 gold
  // doesn't cover three fees. The request is refused as a whole, not filled as far as the gold
  // goes.
  expect([box.worn, box.list[first]!.open, player.count(GOLD)]).toEqual([-1, 0, 4000]);
  treasures(TreasureRequest.appraise, first, second);
  treasures(TreasureRequest.wear, first);
  expect([box.list[first]!.open, box.worn, player.count(GOLD), state().ljzc_baoqi_id]).toEqual([1, first, 0, first]);
  const coins = player.count(coin);
  // One worn treasure in the list holds back the whole request, so the second stays too. The third
  // is refused because it hasn't been appraised.
  treasures(TreasureRequest.recycle, first, second);
  treasures(TreasureRequest.recycle, third);
  expect([Object.keys(box.list).length, player.count(coin)]).toEqual([3, coins]);
  // A copy of the second is appraised and fetches the same price, which makes the sum below
  // predictable.
  box.list[third] = { ...box.list[second]! };
  treasures(TreasureRequest.recycle, second);
  const price = player.count(coin) - coins;
  // An id named three times is paid for once: the two recycled treasures bring twice the price
  // together, and only the worn one is left.
  treasures(TreasureRequest.recycle, third, third, third);
  expect([Object.keys(box.list).length, player.count(coin) - coins, price > 0]).toEqual([1, 2 * price, true]);
  expect(summoningOf(player, 'lingJian').boss).toBeNull();
});
