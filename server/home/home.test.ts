/*
 * Plays requests of one player against the home handlers and checks both the answers and the state
 * that stays behind. A fresh player and a manual clock are made before each test, so idle wood,
 * boxes and stamina grow just as far as a test moves the clock. Many checks come in pairs: a
 * request that works, then one that must be refused, which shows as an undefined answer. The run
 * tests use a player of their own from `testRun` instead of the shared one.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { GameIds } from '@/core/const/GameIds';
import { ManualClock, setClock } from '@/engine/clock';
import { HOME_BAG } from '../bag/goods';
import { welfare } from '../handlers/shop/shop';
import { rows } from '../tables';
import { type TestPlayer, testPlayer } from '../testPlayer';
import { testRun } from '../world/testRun';
import { buyCard } from './home';

const { COIN_WOOD, COIN_STAR, ITEM_COIN_FN } = GameIds;
const RESIDENTS = 1;
const BUILDINGS = 3;
/**
 * In milliseconds, as the clock counts; the home itself keeps its times in seconds.
 */
const HOUR = 3_600_000;

let test: TestPlayer;
let clock: ManualClock;
beforeEach(async () => {
  // The clock comes before the player, since the home's starting times are counted back from it.
  clock = setClock(new ManualClock());
  test = await testPlayer({ goods: { [COIN_WOOD]: 5000, [COIN_STAR]: 290, [ITEM_COIN_FN]: 900_000 } });
});
const fight = () => Number(test.player.detail.fight);
/**
 * Layouts are keyed by the id of the owned piece, not by its goods entry, so tests look the id up
 * here.
 */
const piece = (entry: number) => Object.values(test.player.page(HOME_BAG)).find((good) => good.entry === entry)!.id;

describe('layouts', () => {
  it('keeps a plan, and its furniture counts for combat power once it is in use', () => {
    const list = test.ask(12480, {})!.jz;
    expect(Object.keys(list).length).toBeGreaterThan(10);
    // An empty plan 3 goes into use first, which gives the combat power without furniture.
    test.ask(12502, { type: 1, list: {}, id: 3 });
    const bare = fight();
    expect(test.ask(12482, { type: BUILDINGS, list, id: 1 })).toEqual({ type: BUILDINGS });
    // Plan 1 was saved while plan 3 was in use, so nothing may change yet; line-up of plan and
    // power comes with the next request.
    expect(fight()).toBe(bare);
    test.ask(12502, { type: 1, list, id: 1 });
    expect(fight()).toBeGreaterThan(bare);
    expect(test.ask(12480, {})).toMatchObject({ jiayuan_jz_id: 1, jz: list });
  });

  it.each<[what: string, layout: () => object]>([
    ['a piece of somebody else', () => ({ 17: [40, 0] })],
    ['a place beyond the street', () => ({ [piece(291001)]: [106, 0] })],
    ['half a square', () => ({ [piece(291001)]: [40.5, 0] })],
    ['no place', () => ({ [piece(291001)]: 'x' })],
    ['an overlap', () => ({ [piece(291001)]: [40, 0], [piece(291002)]: [43, 0] })],
  ])('refuses %s', (_, layout) => {
    // Taken before the attempt, to show that a refused layout leaves the old one whole.
    const before = test.ask(12480, {});
    expect(test.ask(12482, { type: BUILDINGS, list: layout() as never, id: 1 })).toBeUndefined();
    expect(test.ask(12480, {})).toEqual(before);
  });
});

describe('skills of the furniture in use', () => {
  /** A street with one piece, whose skill gives half as much again. */
  const furnish = (client: TestPlayer, skill: number) => {
    // End the month card, which keeps potions with the same effect on.
    welfare(client.player).monthCardEnd = 0;
    // 5000 is in ten-thousandths: 1000 coins become 1500.
    const { id } = client.player.put(HOME_BAG, { entry: 291003, num: 1, jzatt1: `1;${skill};5000` });
    const list: Record<string, readonly [number, number]> = { [id]: [60, 0] };
    client.ask(12502, { type: 1, list, id: 3 });
    expect(client.ask(12480, {})).toMatchObject({ jiayuan_jz_id: 3, jz: list });
  };

  it('brings stamina back faster', () => {
    furnish(test, 5);
    test.player.set({ dxc_tili: 0 });
    test.ask(12371, { type: 0 });
    clock.wallStart += HOUR;
    // An hour holds 3600 / 320 = 11.25 periods, so 11 whole points have come back.
    expect(test.ask(12371, { type: 0 })).toMatchObject({ period: 320 });
    expect(test.player.detail.dxc_tili).toBe(11);
  });

  it.each([
    ['coins', 6, { gold: 1500, exp: 100 }],
    ['experience', 8, { gold: 1000, exp: 150 }],
  ])('brings more %s home from a run', async (_, skill, gains) => {
    const game = await testRun();
    const { client } = game;
    furnish(client, skill);
    game.enter();
    const { run } = game;
    // Read before the run ends, so that the difference is just what the run pays out, bonus
    // included.
    const { gold } = client.player.detail;
    Object.assign(run, { gold: 1000, exp: 100 });
    run.end(false);
    expect(client.last(12317)).toMatchObject(gains);
    expect(client.player.detail.gold).toBe(gold + gains.gold);
  });
});

it('tells of new residents, who must be there and find a place', () => {
  const js = test.ask(12480, {})!.js as Record<string, number>;
  // Emptied so that the record read below is the one sent because of the new residents.
  test.messages.length = 0;
  test.ask(12482, { type: RESIDENTS, list: { 1: js[2]! }, id: 1 });
  expect(test.last(12480)!.js).toEqual({ 1: js[2] });
  // One role can't fill two slots, and 999 is no role that the player owns.
  expect(test.ask(12482, { type: RESIDENTS, list: { 1: js[2]!, 2: js[2]! }, id: 1 })).toBeUndefined();
  expect(test.ask(12482, { type: RESIDENTS, list: { 1: 999 }, id: 1 })).toBeUndefined();
});

it('gathers wood up to the longest idle time and pays it once', () => {
  // The sample home has been idle for 7 hours at this point.
  const full = test.ask(12488, { type: 0 })!.rewards[COIN_WOOD]!;
  clock.wallStart += 100 * HOUR;
  const most = test.ask(12488, { type: 0 })!.rewards[COIN_WOOD]!;
  expect(most).toBeGreaterThan(full);
  // Without a limit, 107 hours would bring about 15 times the wood of 7 hours.
  expect(most).toBeLessThan(4 * full);
  // The answer to a claim already shows the state after it, hence no rewards; the amount itself is
  // checked in the bag.
  expect(test.ask(12488, { type: 1 })!.rewards).toEqual({});
  expect(test.player.count(COIN_WOOD)).toBe(5000 + most);
  expect(test.ask(12488, { type: 1 })).toBeUndefined();
});

it('keeps what residents have gathered when others move in', () => {
  const wood = () => test.ask(12488, { type: 0 })!.rewards[COIN_WOOD]!;
  const gathered = wood();
  // Everybody moves out. The wood so far was gathered with the residents' bonus and must not be
  // reckoned anew without it.
  test.ask(12482, { type: RESIDENTS, list: {}, id: 1 });
  expect(wood()).toBe(gathered);
  clock.wallStart += HOUR;
  const more = wood() - gathered;
  expect(more).toBeGreaterThan(0);
  // The first amount took 7 hours with residents, so an hour without them brings less than a
  // seventh of it.
  expect(more).toBeLessThan(gathered / 7);
  test.ask(12488, { type: 1 });
  clock.wallStart += HOUR;
  // After a claim nothing of the former residents is left, and an hour brings the plain amount
  // again. Rounding down may shift it by one.
  expect(Math.abs(wood() - more)).toBeLessThanOrEqual(1);
});

it('gathers more stardust with the Home Pass, however little it is', () => {
  const stardust = () => test.ask(12488, { type: 0 })!.rewards[COIN_STAR]!;
  const before = stardust();
  buyCard(test.player);
  // The pass also raises what was gathered before it was bought, as long as that hasn't been
  // claimed.
  expect(stardust()).toBeGreaterThan(1.15 * before);
});

it('pays for the boxes of the residents once, and says what was in them', async () => {
  // Six hours at two hours a box make 3, and there are enough residents to carry them.
  expect(test.ask(12494, { type: 0 })).toEqual({ diaoluo: 3 });
  const held = () => test.player.count(COIN_WOOD) + test.player.count(COIN_STAR);
  const before = held();
  expect(test.ask(12494, { type: 1 })).toEqual({ diaoluo: 0 });
  expect(held()).toBeGreaterThan(before);
  // Lets pending microtasks run before the toast with the contents is looked for.
  await null;
  expect(test.last(1930)!.msg).toMatch(/^获得：/);
  expect(test.ask(12494, { type: 1 })).toBeUndefined();
});

it('keeps the begun part of the next box and of the next wood when a claim comes early', () => {
  // The home's times are counted back from the moment its record is made, so this request precedes
  // the first move of the clock.
  test.ask(12494, { type: 0 });
  clock.wallStart += 1.75 * HOUR;
  // 7.75 hours have passed: 3 boxes are paid, and 1.75 hours stay on the fourth. The quarter hour
  // that follows completes it.
  test.ask(12494, { type: 1 });
  clock.wallStart += 0.25 * HOUR;
  expect(test.ask(12494, { type: 0 })).toEqual({ diaoluo: 1 });
  test.ask(12488, { type: 1 });
  clock.wallStart += HOUR / 4;
  test.ask(12488, { type: 1 });
  // Five minutes more; what the last claim left of its running period counts towards this one.
  clock.wallStart += HOUR / 12;
  expect(test.ask(12488, { type: 0 })!.rewards[COIN_WOOD]).toBeGreaterThan(0);
});

it('raises the dormitory for its price', () => {
  const { level } = test.ask(12496, { type: 0 })!;
  const next = rows('HouseConfig.parse_jiayuanxt_sushe_01').find((row) => row.level === level + 1)!;
  expect(test.ask(12496, { type: 1 })).toEqual({ level: level + 1 });
  expect(test.last(12480)!.level).toBe(level + 1);
  expect(test.player.count(COIN_WOOD)).toBe(5000 - next.need!);
  // Far more raises than the goods can pay for. Each ends in a raise or a refusal, and the wood
  // must not fall below zero.
  for (let i = 0; i < 20; i++) test.ask(12496, { type: 1 });
  expect(test.player.count(COIN_WOOD)).toBeGreaterThanOrEqual(0);
});

it('draws what is paid for, and a guaranteed prize when its turn has come', () => {
  const { count } = test.ask(12641, {})!;
  const prizes = test.ask(12642, { type: 2 })!;
  // Ten draws may cost at most 190 of the 290 stardust.
  expect([prizes.length, test.player.count(COIN_STAR) >= 100]).toEqual([10, true]);
  expect(test.last(12641)!.count).toBe(count + 10);
  // Chance isn't fixed in this test, so these two are certain only because their turns fall within
  // the ten draws.
  expect(prizes.map(({ conid }) => conid)).toEqual(expect.arrayContaining([3, 4]));
  // Wood has no `entry`; for furniture it is the id of the new piece in the bag.
  for (const { id, entry } of prizes.filter((prize) => prize.entry)) {
    expect(test.player.page(HOME_BAG)[entry!]!.entry).toBe(id);
  }
  // With no stardust and no card there is neither a paid nor a free draw.
  test.player.spend([[COIN_STAR, test.player.count(COIN_STAR)]]);
  expect(test.ask(12642, { type: 1 })).toBeUndefined();
});
