/*
 * Plays the board mode through its numbered client requests on a test server and checks the
 * answers, the messages pushed to the client and the goods that are left. Tests usually set out
 * through the real entry request, then use the `board` helpers to put the player on a chosen kind
 * of node or to set health directly, so that the outcome doesn't hang on the random map. The Dice
 * Board and Sands share their messages, so switching the `sands` event decides which of them a
 * request means. Fights run in the test world, entered with 12911 and `t.arrive()`.
 */
import { afterEach, expect, it } from 'vitest';
import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { switchEvent } from '#server/calendar';
import { mailbox } from '#server/features/mail/mail';
import * as board from '#test/states/board';
import { wait } from '#test/states/boardNodes';
import * as dungeon from '#test/states/dungeon';
import { Cmd } from '@/core/net/messages';
import { setRandom } from '@/engine/random';
import { type TestRun, testRun } from '../../world/testRun';
import { BoardRun, NodeKind } from './BoardRun';
import { boardRows } from './progress';

const { key: KEY, die: DIE, chosenDie: CHOSEN_DIE, token: TOKEN, points: POINTS } = BOARD_ITEMS;
const STAMINA = 210005;

/**
 * Shared so that `afterEach` can stop the server; each test has to assign it, by `setOut` or by
 * itself, before it does anything else.
 */
let t: TestRun;
afterEach(() => {
  t.client.server.stop();
  setRandom();
});

/** Sets out on the first difficulty with the party that is offered. */
async function setOut(isSands = false) {
  // Known amounts, so that the tests can tell what an entry and a settlement have taken.
  t = await testRun({ goods: { [KEY]: 5, [STAMINA]: 100 } });
  const { client } = t;
  // Has to come before the first request, since the server picks the board anew from the running
  // event.
  if (isSands) switchEvent(client.server, 'sands', true);
  const { role_list } = client.ask(12900, {})!;
  expect(client.ask(12901, { nandu: 1, role_list })).toEqual({ msg: 1 });
  // `bag` asks for what the run holds, which is separate from the player's own goods that
  // `player.count` reads.
  return { client, player: client.player, role_list, bag: (item: number) => amount(client.ask(12909, {})!.list, item) };
}
const amount = (list: readonly { id: number; num: number }[], item: number) =>
  list.find(({ id }) => id === item)?.num ?? 0;

it('charges stamina for an entry, once, and a key for its rewards, if there are any; asks for the difficulty before', async () => {
  const { client, player, role_list } = await setOut();
  client.ask(12901, { nandu: 1, role_list });
  // The repeated request for the running difficulty costs nothing more: 100 stamina less 20 for
  // one entry leaves 80, and all five keys are still there.
  expect([player.count(KEY), player.count(STAMINA), client.ask(12900, {})!.now]).toEqual([5, 80, 1]);
  expect(client.ask(12901, { nandu: 2, role_list })).toBeUndefined();
  // One clear of difficulty 1 is what opens difficulty 2; the same request was refused just
  // before.
  board.clears(player, { 1: 1 });
  expect(client.ask(12901, { nandu: 2, role_list })).toEqual({ msg: 1 });
  client.ask(12914, { type: 2 });
  expect([player.count(KEY), client.ask(12900, {})!.now]).toEqual([5, 0]);
  client.ask(12901, { nandu: 2, role_list });
  // A single point is enough for the run to have rewards, so ending it now takes a key, 5 to 4.
  // The run ended before had found nothing and left the keys alone.
  board.give(player, `${POINTS};1`);
  client.ask(12914, { type: 2 });
  expect(player.count(KEY)).toBe(4);
  client.ask(12901, { nandu: 2, role_list });
  client.ask(12914, { type: 1 });
  expect(player.count(KEY)).toBe(4);
  // With no key left the entry itself is refused, although a key is only taken at the end.
  player.spend([[KEY, 4]]);
  expect(client.ask(12901, { nandu: 2, role_list })).toBeUndefined();
});

it.each([false, true])('the final boss has no curse twice (Sands: %s)', async (isSands) => {
  const { client, player } = await setOut(isSands);
  const { zuzhou } = client.ask(12902, {})!;
  // Hides the imported `board` helpers within this test.
  const board = isSands ? 'sands' : 'diceBoard';
  // The answer names a row of `lunhuan`; its `citiao` is the number that can be compared with
  // `finalCurses`.
  const ofTheDay = Number(boardRows(board, 'lunhuan').find(({ id }) => id === zuzhou)!.citiao);
  // Many runs, since the curses are drawn at random.
  const all = Array.from({ length: 50 }, () => new BoardRun(player, board, 1, {}).finalCurses);
  // The sizes of all 50 runs are collected in one set, so a single run with a repeated curse would
  // add a 2 and fail the test.
  expect(new Set(all.map((curses) => new Set([...curses, ofTheDay]).size))).toEqual(new Set([3]));
});

it('a roll takes a die and health, and ends at the first gate; the chosen die lands exactly', async () => {
  const { client, player, bag } = await setOut();
  const [dice, chosen] = [bag(DIE), bag(CHOSEN_DIE)];
  // Both fields ahead are made plain, so that nothing stops or alters the move of two.
  for (const steps of [1, 2]) board.ahead(player, steps, NodeKind.plain);
  const start = client.ask(12902, {})!.position;
  expect(client.ask(12903, { type: 2, step: 2 })).toEqual({ step: 2, step_ex: 0, cha: 0 });
  // With a die each step takes 100 of both current and highest health, where 10,000 is full: two
  // steps leave 9800.
  expect(client.last(12902)).toMatchObject({ position: start + 2, hp_per: 9800, maxhp_per: 9800 });
  board.ahead(player, 5, NodeKind.boss);
  // Eight steps are asked for, but the boss five fields ahead ends the move there. Until he is
  // dealt with, 12904 reports the way as blocked and a further roll is refused.
  const { step, step_ex } = client.ask(12903, { type: 2, step: 8 })!;
  expect([step + step_ex, client.ask(12904, {}), client.ask(12903, { type: 1, step: 0 })]).toEqual([
    5,
    { msg: 0 },
    undefined,
  ]);
  // Only the two moves that happened took a chosen die; the refused roll took no ordinary one.
  expect([bag(DIE), bag(CHOSEN_DIE)]).toEqual([dice, chosen - 2]);
  expect(client.ask(12903, { type: 2, step: 3 })).toBeUndefined();
});

it('without a die each step takes ten times as much', async () => {
  const { client, player, bag } = await setOut();
  board.give(player, `${DIE};1`);
  for (let dice = bag(DIE); dice > 0; dice--) {
    // Back on a plain node before each roll, since the last one may have ended on a node that
    // blocks the next.
    board.at(player, NodeKind.plain);
    client.ask(12903, { type: 1, step: 0 });
  }
  board.at(player, NodeKind.plain);
  // Full health again, so that only the roll without a die shows in the result.
  board.set(player, { hp: 10_000, maxhp: 10_000 });
  const { step, step_ex } = client.ask(12903, { type: 1, step: 0 })!;
  // Each step now takes 1000 instead of 100: a move of 3 leaves 7000, and ten or more would stop
  // at 0.
  expect([bag(DIE), client.last(12902)!.maxhp_per]).toEqual([0, Math.max(0, 10_000 - 1000 * (step + step_ex))]);
});

it('a gift is found once, a blessing is taken, renewed or declined, and the shop sells within its limits', async () => {
  const { client, player, bag } = await setOut();
  board.at(player, NodeKind.gift);
  // The requests run in this order: the first finds the gift, the second is refused, and the way
  // is free after it.
  expect([client.ask(12910, {})!.gift_list.length, client.ask(12910, {}), client.ask(12904, {})]).toEqual([
    1,
    undefined,
    { msg: 1 },
  ]);
  board.give(player, `${TOKEN};500`);
  board.at(player, NodeKind.blessing);
  const offer = client.ask(12905, { type: 1 })!.buff_list;
  const tokens = bag(TOKEN);
  // Type 1 renews the offer for 30 tokens; the new one arrives as a pushed 12905, and it is from
  // that one that type 2 takes a blessing.
  client.ask(12906, { type: 1, id: 0 });
  const [renewed] = client.last(12905)!.buff_list;
  expect([offer.length, bag(TOKEN), client.ask(12906, { type: 2, id: renewed!.id })]).toEqual([
    3,
    tokens - 30,
    { msg: 1, daibi: 0 },
  ]);
  // Type 0 lists the blessings held. Once one has been taken, the offer can't be declined for
  // tokens any more.
  expect([client.ask(12905, { type: 0 })!.buff_list, client.ask(12906, { type: 4, id: 0 })]).toEqual([
    [renewed],
    undefined,
  ]);
  board.at(player, NodeKind.blessing);
  // Declining pays 40 tokens, which after the 30 for the renewal makes 10 more than at the start.
  expect([client.ask(12906, { type: 4, id: 0 }), bag(TOKEN)]).toEqual([{ msg: 1, daibi: 40 }, tokens + 10]);
  board.at(player, NodeKind.shop);
  expect(client.ask(12908, { index: 0, num: 1 })).toEqual({});
  expect(client.last(12907)!.goos_list[0]!.buynum).toBe(1);
  // Lets pending microtasks run; the notice is looked for only after them.
  await null;
  expect(client.last(1930)!.msg).toMatch(/^获得：/);
  expect([client.ask(12908, { index: 0, num: 99 }), client.ask(12908, { index: 99, num: 1 })]).toEqual([
    undefined,
    undefined,
  ]);
});

it('fleeing costs highest health and frees the way', async () => {
  const { client, player } = await setOut();
  board.at(player, NodeKind.fight);
  const { is_up } = client.ask(12911, { type: 0 })!;
  client.ask(12911, { type: 2 });
  // The price depends on `is_up`, which has to be read before fleeing: 1200 leaves 8800 of the
  // highest health, 800 leaves 9200.
  expect([client.last(12902)!.maxhp_per, client.last(12904)]).toEqual([10_000 - (is_up ? 1200 : 800), { msg: 1 }]);
  // The final boss can't be fled from.
  board.at(player, NodeKind.finalBoss);
  expect(client.ask(12911, { type: 2 })).toBeUndefined();
});

it.each([false, true])(
  'a fight carries health in and out, and the last one clears the board (Sands: %s)',
  async (isSands) => {
    const { client, player, bag, role_list } = await setOut(isSands);
    board.at(player, NodeKind.finalBoss);
    // Health of 4500 out of 9000 has to show as half a bar in the fight, whatever the leader's
    // real maximum is.
    board.set(player, { hp: 4500, maxhp: 9000, power: 500, blessings: [{ id: 1, tz: 0 }] });
    client.ask(12911, { type: 1 });
    t.arrive();
    const { leader } = t.run.party;
    expect([leader.hp / leader.maxhp, client.last(12912)!.taskvalue]).toEqual([expect.closeTo(0.5, 2), 0]);
    expect(leader.modifier('attack')).toBeCloseTo(0.05 + 0.08);
    // Only the first three places of the list fight, in their order.
    expect(t.run.party.fighters.map(({ js_id }) => js_id)).toEqual(Object.values(role_list).slice(0, 3));
    const coins = bag(POINTS);
    dungeon.fight(player, 'boss');
    dungeon.win(player);
    expect(client.last(12912)).toMatchObject({ taskvalue: 1, status: 2 });
    // Staying on after the victory costs nothing.
    const { time } = client.last(12912)!;
    t.during(300_000);
    client.ask(12317, {});
    const result = client.last(12913)!;
    expect(result.time).toBe(time);
    // The fight's points must be in the run's bag already, in the amount that the result shows.
    expect([result.status, result.type, bag(POINTS)]).toEqual([2, 5, coins + amount(result.jiangli, POINTS)]);
    const ordinary = client.ask(1940, { playing: 0 });
    client.ask(Cmd.reqBackCity, {});
    expect([client.last(1940), client.last(12317), client.ask(12904, {})]).toEqual([ordinary, undefined, { msg: 1 }]);
    const settlement = client.ask(12914, { type: 0 })!;
    expect(settlement.tz_jiangli).not.toEqual({});
    // Type 0 only shows the settlement, so asking twice gives the same; type 2 below pays it out
    // and ends the run.
    expect([settlement.is_new, settlement.jifen, client.ask(12914, { type: 0 })]).toEqual([1, bag(POINTS), settlement]);
    const owned = player.count(POINTS);
    client.ask(12914, { type: 2 });
    const { nandu_list, now } = client.ask(12900, {})!;
    // Partners may add to them.
    expect(player.count(POINTS) - owned).toBeGreaterThanOrEqual(settlement.jifen);
    // The first clear opens the second difficulty and no further one.
    expect([now, nandu_list.map(({ status }) => status)]).toEqual([0, [1, 1, 0, 0, 0]]);
  },
);

it.each([false, true])(
  'a worn party falls to the last boss of the highest difficulty with plain attacks, and beats it with its skills (Sands: %s)',
  async (isSands) => {
    for (const usesSkills of [false, true]) {
      t = await testRun();
      const { client } = t;
      if (isSands) switchEvent(client.server, 'sands', true);
      // The worn state: difficulty 5 with 5500 health left of a highest 7500.
      wait(client.player, 'finalBoss', 'some', { difficulty: 5, hp: 5500, maxhp: 7500 });
      client.ask(12911, { type: 1 });
      t.arrive();
      const { party, floor } = t.run;
      t.walkTo(floor.monsters.find(({ rank }) => rank === 'boss')!, usesSkills ? () => t.castAndDrink() : undefined);
      // Checks both sides of the balance: plain attacks alone must lose, skills and potions must
      // win.
      expect(party.leader.isAlive).toBe(usesSkills);
      // Each round starts its own server, and `afterEach` reaches only the last one.
      client.server.stop();
    }
  },
);

it('a boss of the first difficulty withstands a party from mid-game for a while', async () => {
  t = await testRun();
  wait(t.client.player, 'boss', 'some', { difficulty: 1, blessings: [] });
  t.client.ask(12911, { type: 1 });
  t.arrive();
  let turns = 0;
  t.walkTo(t.run.floor.monsters.find(({ rank }) => rank === 'boss')!, () => {
    turns++;
    t.castAndDrink();
  });
  // More than 6 after halving means at least 13 calls of the callback before the boss falls.
  expect(turns / 2).toBeGreaterThan(6);
});

it.each([
  ['', []],
  [`${POINTS};30`, [`${POINTS};30`]],
])('with the end of Sands a letter brings what the run has found, if there is any: "%s"', async (found, rewards) => {
  const { client, player } = await setOut(true);
  const before = mailbox(player).length;
  if (found) board.give(player, found);
  switchEvent(client.server, 'sands', false);
  // New letters stand at the front of the mailbox, so the surplus over the old length is exactly
  // what has come.
  const letters = mailbox(player).slice(0, mailbox(player).length - before);
  expect(letters.map(({ reward }) => reward)).toEqual(rewards);
});

it('of two equal blessings one is thrown away', async () => {
  const { client, player } = await setOut();
  board.set(player, { blessings: [1, 1, 2].map((id) => ({ id, tz: 0 })) });
  // Throwing away goes by id but must remove one copy only: 1, 1, 2 becomes 1, 2.
  client.ask(12906, { type: 3, id: 1 });
  expect(client.ask(12905, { type: 0 })!.buff_list.map(({ id }) => id)).toEqual([1, 2]);
});

it('whom the board is still closed to gets no keys for it', async () => {
  t = await testRun({}, 'newcomer');
  // The door check refuses the overview, and asking for it must not hand out keys either.
  expect(t.client.ask(12900, {})).toBeUndefined();
  expect(t.client.player.count(KEY)).toBe(0);
});
