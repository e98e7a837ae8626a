/*
 * Plays whole dungeon runs against a test server on a clock that the tests move, and checks the
 * messages sent, the player's goods and the state of the run. A test begins with a player, enters
 * a stage, often puts the floor into a wanted state through the state helpers, and then sends
 * requests or lets time pass with during() and until(). Messages are picked out by their command
 * number and compared by order, count or content. The latest game is kept in a shared variable, so
 * that it can be stopped after the test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { ROOM_BOONS } from '#content/tables/kit/blessings';
import { contractOf, PETS } from '#content/tables/kit/cast';
import { CAPTURE_BALL, gearOf, POTIONS } from '#content/tables/kit/drops';
import { FX } from '#content/tables/kit/fx';
import { FIRST_QUEST, QUESTS } from '#content/tables/kit/quests';
import { CHAPTERS, MAPS } from '#content/tables/kit/world';
import * as state from '#test/states/dungeon';
import { peace, treasure } from '#test/states/dungeonEvents';
import { GameIds } from '@/core/const/GameIds';
import { setRandom } from '@/engine/random';
import { EventKind } from '@/scene/world/eventKinds';
import { takeOff } from '../bag/equipment';
import { BAG, RUN_BAG, typeOf, WORN } from '../bag/goods';
import { Counted, mainQuest } from '../city/quests';
import { row } from '../kit';
import { grantPet } from '../pets/pets';
import { lineUp } from '../roles/lineUp';
import { ambush, grantBoon } from './events/gifts';
import { addLoot } from './loot/adventureBag';
import { around, distance } from './map/cells';
import { CHAPTER_COUNT, dungeonProgress } from './modes/dungeon';
import { runOf, startRun } from './runs';
import { type TestRun, testRun } from './testRun';
import { Buff } from './units/buffs';

const STAMINA = 210005;
/**
 * Quest ids run on from FIRST_QUEST in the order of the table, so the index of the first capture
 * quest added to it gives that quest's id.
 */
const CAPTURE_QUEST = FIRST_QUEST + QUESTS.findIndex(([kind]) => kind === Counted.CAPTURES);
const BACK_TO_CITY = 2520;
const STONE = GameIds.STRENGTH_STONE;
const COINS = GameIds.ITEM_COIN_FN;

type Sent = ReturnType<TestRun['during']>;
const ids = (sent: Sent) => sent.map(({ cmd }) => cmd);
/**
 * Keeps the order in which the messages were sent. The type of the data is asserted by the caller
 * and not checked.
 */
const all = <T = Record<string, number>>(sent: Sent, cmd: number) =>
  sent.filter((message) => message.cmd === cmd).map(({ data }) => data as T);

let current: TestRun | undefined;
/**
 * Remembers the latest game alone, which is why the tests that start two games stop each of them
 * themselves.
 */
const begin = async (...args: Parameters<typeof testRun>) => (current = await testRun(...args));

afterEach(() => {
  current?.client.server.stop();
  setRandom();
});

/** In a fight that lasts. */
async function fighting(rank?: 'boss'): Promise<TestRun> {
  const t = await begin();
  t.enter();
  // The boss waits on the third floor, index 2, so the party is taken there and the client arrives
  // before the fight can start.
  if (rank) {
    state.floor(t.client.player, 2);
    t.arrive();
  }
  state.toughen(t.client.player, 50);
  state.fight(t.client.player, rank);
  return t;
}

/**
 * Gives the success field of the answer, or undefined without an answer. In these tests type 1
 * halts the world, 0 lets it run again, and -1 does so after a time stop.
 */
const pause = (t: TestRun, type: number) => t.client.ask(1423, { type, name: '' })?.success;

describe('a run', () => {
  test('leads over three floors to the boss, and its loot reaches the warehouse once', async () => {
    const t = await begin({ goods: { [STAMINA]: 20 } });
    const { client } = t;
    const { player } = client;
    // A count without a page leaves the bag of the run out; that is how stones found on the way
    // can be told from stones owned.
    const [stones, coins] = [player.count(STONE), player.count(COINS)];
    t.enter(7, 3);
    // A run at the single rate costs 5 stamina: 20 - 5 = 15.
    expect(player.count(STAMINA)).toBe(15);
    for (const door of [0, 1]) {
      expect(client.last(12312)).toMatchObject({ door, door_status: 0, sjInfo: { 0: { sj_type: 0 } } });
      t.clearFloor(() => t.castAndDrink());
      client.ask(12328, { type: 1 });
      expect(client.last(12312)!.door_status).toBe(1);
      expect(pause(t, 3)).toBe(1);
      // Kept to show that the next floor lies on another map than this one.
      const from = t.run.floor.plan.map;
      client.ask(1520, { portid: 0 });
      // The second request for the same portal must not skip a floor: from door 0 the party stands
      // on index 1, not 2.
      client.ask(1520, { portid: 0 });
      expect([t.run.floor.index, t.run.floor.plan.map === from]).toEqual([door + 1, false]);
      t.arrive();
    }
    // The boss is still alive, so the run can't be settled yet and no 12317 may come.
    client.ask(12313, {});
    expect(client.last(12317)).toBeUndefined();
    t.clearFloor(() => t.castAndDrink());
    expect(client.last(1682)).toBeDefined();
    expect(client.last(12312)).toMatchObject({ door: 2, boss: 1 });

    client.ask(12313, {});
    // Taken between two requests to settle; the later check against this number shows that the
    // second one paid nothing.
    const paid = player.count(COINS);
    client.ask(12313, {});
    const { get, gold } = client.last(12317)!;
    const found = player.count(STONE, RUN_BAG);
    // Settling leaves the stones in the bag of the run. They are added to the player's own stock
    // only on the way back to the city.
    expect([get, found > 0, player.count(STONE)]).toEqual([1, true, stones]);
    client.ask(BACK_TO_CITY, {});
    // A second return must not move the loot again, or the stock would exceed stones + found.
    client.ask(BACK_TO_CITY, {});
    expect(player.count(STONE)).toBe(stones + found);
    expect(Object.keys(player.page(RUN_BAG))).toEqual([]);
    // Tasks of the pass pay as well.
    expect(paid).toBeGreaterThanOrEqual(coins + Number(gold));
    expect(player.count(COINS)).toBe(paid);
    expect(client.last(1505)!.mapid).toBe(MAPS.city);
    expect(client.ask(1602, null as never)).toEqual({ in_play: 0, in_battle: 0 });
    // The stage just won was the third of chapter 7, and for the first time, so the fourth is now
    // selected.
    expect(client.ask(12311, { type: 0, beishu: 0 })).toMatchObject({ dxc_highest_guanqia: 3, select: '1_7_4' });
  });

  test.each([
    { cleared: 34, won: [7, 5], next: '1_8_1', chapter: 8 },
    { cleared: 49, won: [10, 5], next: '1_10_5', chapter: 10 },
    { cleared: 34, won: [7, 3], next: '1_7_3', chapter: 7 },
  ] as const)('leads on only after the first clear of a stage: %o', async ({ cleared, won, next, chapter }) => {
    const t = await begin();
    dungeonProgress(t.client.player).cleared = cleared;
    t.enter(...won);
    t.run.end(true);
    expect([t.client.last(12311)!.select, t.client.player.detail.chapter]).toEqual([next, chapter]);
  });

  test('asks of each chapter about the level that clearing every stage once has brought', async () => {
    const t = await begin();
    const { player } = t.client;
    player.set({ level: 1, exp: 0 });
    const short = [];
    for (let chapter = 1; chapter <= 4; chapter++) {
      // The level a chapter asks for is the first number in its describing text, so a text without
      // digits would make this line throw.
      const asked = Number(/\d+/.exec(row('mCopy.parsedxcGqInfo', chapter).explain2!)![0]);
      // A gap of up to two levels in either direction passes. The comparison comes before the
      // chapter is played, so it sees what the earlier chapters have brought.
      if (Math.abs(player.detail.level - asked) > 2) short.push([chapter, asked, player.detail.level]);
      for (let stage = 1; stage <= 5; stage++) {
        // Twenty runs are played in a row, and the stamina is filled up before each so that no
        // entry is refused.
        player.set({ dxc_tili: 100 });
        t.enter(chapter, stage);
        // Here next is the index of the floor to go to after this one is emptied. At 3 the third
        // floor is done, and the loop ends without a move.
        for (const next of [1, 2, 3]) {
          // The list is copied first, because defeating monsters may change the one that is being
          // walked through.
          for (const monster of [...t.run.floor.monsters]) t.run.defeat(monster, false);
          if (next === 3) break;
          t.run.goTo(next);
          t.arrive();
        }
        t.run.end(true);
        t.client.ask(BACK_TO_CITY, {});
      }
    }
    expect(short).toEqual([]);
  });

  test('leaves nobody without a pet before the second chapter', async () => {
    const t = await testRun({}, 'new1');
    const { player } = t.client;
    const contracts = () => PETS.reduce((sum, pet) => sum + player.count(contractOf(pet)), 0);
    const found = [1, 2, 3, 4].map((stage) => {
      t.enter(1, stage);
      t.run.end(true);
      t.client.ask(BACK_TO_CITY, {});
      return contracts();
    });
    // The counts are taken after each stage: the first contract has to come with the third one,
    // and the fourth adds none.
    expect(found).toEqual([0, 0, 1, 1]);
  });

  test('opens slots for gear with the first clear of some chapters, and tells so by mail', async () => {
    const t = await begin();
    const { client } = t;
    const open = () => Number(client.player.detail.mowang_equip_2_open ?? 0);
    const seen = [open()];
    for (const [chapter, stage] of [
      [8, 4],
      [8, 5],
      [8, 5],
      [10, 5],
    ] as const) {
      // Stage 8-4 has 5 * 8 + 4 - 6 = 38 stages before it, so 38 cleared makes its win a first
      // clear. The maximum keeps the number from falling, so the second win of 8-5 starts at 40
      // and is a repeat.
      dungeonProgress(client.player).cleared = Math.max(
        dungeonProgress(client.player).cleared,
        5 * chapter + stage - 6,
      );
      t.enter(chapter, stage);
      t.run.end(true);
      t.client.ask(BACK_TO_CITY, {});
      // Asked again to show that a repeated return opens no further slot.
      t.client.ask(BACK_TO_CITY, {});
      seen.push(open());
    }
    // Slots open with the first wins of 8-5 and 10-5; 8-4 and the repeated 8-5 leave the number as
    // it was.
    expect(seen).toEqual([0, 0, 1, 1, 2]);
    expect(client.last(2702)).toMatchObject({ detail: expect.stringContaining('最后一个魔王槽位') });
  });

  test('can be won by a newcomer with plain attacks and potions', async () => {
    const t = await begin({}, 'newcomer');
    t.enter(1, 1);
    for (let floor = 0; floor < 3; floor++) {
      t.clearFloor(() => {
        const { hp, maxhp } = t.run.party.leader;
        // A potion is asked for whenever less than half of the life is left; nothing else is done
        // for the party in these fights.
        if (hp < maxhp / 2) t.client.ask(12319, { entry: POTIONS.life, replace: 0 });
      });
      t.client.ask(1520, { portid: 0 });
      // There is no floor after the third, so the client has no new map to arrive on.
      if (floor < 2) t.arrive();
    }
    expect(t.client.ask(12317, {})!.get).toBe(1);
  });

  test.each(CHAPTERS.slice(0, CHAPTER_COUNT))(
    'of chapter $no has its monsters and events in full view',
    async ({ no }) => {
      const t = await begin();
      // Fifty cleared stages, ten chapters of five, unlock the first stage of whichever chapter is
      // tested.
      dungeonProgress(t.client.player).cleared = 50;
      t.enter(no, 1);
      for (const index of [0, 1, 2]) {
        t.run.goTo(index);
        const { grid, start, exit, events } = t.run.floor;
        const monsters = t.run.floor.monsters.filter(({ plan }) => !plan.isExtra);
        // Monsters must stand on open cells and at least 45 cells from the start, so that the
        // party doesn't enter in the midst of them. Extra ones are left out of this rule.
        expect(monsters.filter((one) => !grid.isOpen(one) || distance(one, start) < 45)).toEqual([]);
        expect(Object.values(events).filter((one) => !grid.isOpen(one))).toEqual([]);
        // The exit needs less room, 25 cells, for the party walks up to it instead of appearing
        // there.
        expect(monsters.filter((one) => distance(one, exit) < 25)).toEqual([]);
      }
    },
  );

  test('finds on the second floor what prophecies ask for, also where that is smallest: an altar and another event', async () => {
    const t = await begin();
    dungeonProgress(t.client.player).cleared = 50;
    t.enter(4, 1);
    for (let visit = 1; visit <= 20; visit++) {
      // The second floor is entered twenty times, so that the promise is held against many sets of
      // events and not one lucky one.
      t.run.goTo(1);
      const kinds = Object.values(t.run.floor.events).map(({ sj_type }) => sj_type);
      expect(kinds).toContain(EventKind.blessing);
      // The altar alone isn't enough; a routine or a choice has to be there as well, and either of
      // the two will do.
      expect(kinds.includes(EventKind.routine) || kinds.includes(EventKind.choice)).toBe(true);
    }
  });

  // This player has cleared 32 stages. Stage 7-3 is the 33rd and open, 7-4 is the 34th and locked.
  // A multiplier of 5 costs 5 * 5 = 25 stamina, so 24 is one too little.
  test.each([
    ['a locked stage', { zhangjie: 7, guanqia: 4, beishu: 1 }, 20],
    ['a multiplier on a stage that is not cleared', { zhangjie: 7, guanqia: 3, beishu: 2 }, 20],
    ['an unknown multiplier', { zhangjie: 1, guanqia: 1, beishu: 4 }, 20],
    ['a malformed chapter', { zhangjie: 'x', guanqia: 1, beishu: 1 }, 20],
    ['too little stamina', { zhangjie: 1, guanqia: 1, beishu: 5 }, 24],
  ])('is refused for %s', async (_, request, stamina) => {
    const { client } = await begin({ goods: { [STAMINA]: stamina } });
    client.ask(12310, request);
    // A refusal starts no run and takes no stamina, whatever the reason was.
    expect([runOf(client.player), client.player.count(STAMINA)]).toEqual([null, stamina]);
  });

  test('is paid once when it is asked for twice, and shown only after the scene entry', async () => {
    const t = await begin({ goods: { [STAMINA]: 20 } });
    const request = () => t.client.ask(12310, { zhangjie: 7, guanqia: 2, beishu: 2 });
    // Both requests are sent before the client has arrived, and until then no figure may be shown.
    expect(ids(t.during(1000, () => [request(), request()]))).not.toContain(1501);
    // The double rate costs 2 * 5 = 10 stamina, and the second request adds nothing: 20 - 10 = 10.
    expect(t.client.player.count(STAMINA)).toBe(10);
    const sent = t.during(0, () => t.arrive());
    // The entry of the scene has to come before the figures, which are placed in it.
    expect(ids(sent)[0]).toBe(1500);
    expect(all(sent, 1501).filter(({ owner_id }) => owner_id === t.client.player.id)).toHaveLength(5);
  });

  test.each([
    { holyStones: 0, kept: 0 },
    { holyStones: 1, kept: 4 },
  ])('that is left early keeps its loot only with a holy stone: %o', async ({ holyStones, kept }) => {
    const t = await begin({ goods: { [STONE]: 0 } });
    const { player } = t.client;
    t.enter();
    addLoot(player, STONE, 4);
    if (holyStones) addLoot(player, GameIds.STONE_SHENGJIE, holyStones);
    expect(t.client.ask(12317, {})).toMatchObject({ get: 0, get2: holyStones });
    t.client.ask(BACK_TO_CITY, {});
    expect([player.count(STONE), player.count(STONE, RUN_BAG)]).toEqual([kept, 0]);
    // Leaving early is no clear, so the progress stays at 32 although the stage was the next one
    // due.
    expect(dungeonProgress(player).cleared).toBe(32);
  });

  test('that is lost with what was put on in it gives the player back what he wore before', async () => {
    const t = await begin();
    const { player } = t.client;
    // Place, id and number together show whether the very same piece is back, not just one of its
    // kind.
    const worn = () => Object.values(player.page(WORN)).map(({ index, id, num }) => [index, id, num]);
    const before = worn();
    t.enter();
    for (const entry of [320201, 320202, 320301]) addLoot(player, entry, 1);
    const loot = Object.values(player.page(RUN_BAG)).filter(({ entry }) => entry > 320000);
    // One piece is taken off first, the others are replaced by loot.
    t.client.ask(1731, { index: before[0]![0]!, num: 1 });
    for (const { id } of loot)
      t.client.ask(1728, { itemid: id, num: 1, page: RUN_BAG, r: 0, p: 0, equip_type: undefined });
    // Makes sure that the loot was really put on; otherwise the comparison after the return would
    // hold without proving anything.
    expect(worn()).not.toEqual(before);
    t.client.ask(BACK_TO_CITY, {});
    // The order in which the page lists its places doesn't matter, so both sides are sorted.
    expect(worn().sort()).toEqual(before.sort());
  });

  test('keeps what is taken off at hand, and sends it home in the end', async () => {
    const t = await begin();
    const { player } = t.client;
    t.enter();
    const [piece, other] = Object.values(player.page(WORN));
    for (const { index } of [piece!, other!]) t.client.ask(1731, { index: index!, num: 1 });
    // Pieces taken off during a run lie in its bag under their old ids, so they can be put on
    // again at once.
    expect(player.page(RUN_BAG)).toMatchObject({ [piece!.id]: { num: 1 }, [other!.id]: { num: 1 } });
    t.client.ask(1728, { itemid: piece!.id, num: 1, page: RUN_BAG, r: 0, p: 0, equip_type: undefined });
    t.client.ask(BACK_TO_CITY, {});
    // The piece that was put on again stays worn, and the other has moved from the bag of the run
    // to the one at home.
    expect([player.page(WORN)[piece!.index!]?.id, player.page(BAG)[other!.id]?.num]).toEqual([piece!.id, 1]);
    expect(player.page(RUN_BAG)).not.toHaveProperty(String(other!.id));
  });

  test('lets a mode place events and finish them', async () => {
    const t = await begin();
    // A mode is handed over as plain data with two hooks: plan() names the map and what goes into
    // the record, and floorBuilt() adds an event once the grid exists and can offer an open place.
    const run = startRun(t.client.player, {
      ...{ code: 3, stage: 1, floors: 1, floorMessage: 12437 },
      plan: () => ({ map: 4001, record: { id: 7 } }),
      floorBuilt: (_, floor) => floor.addEvent({ sj_type: 4, ...floor.openPlace()! }),
    });
    t.arrive();
    expect(run.floor.grid.isFree(t.client.last(12437)!.sjInfo[0]!)).toBe(true);
    // Finishing is told first with 12326; then the whole floor is sent again under the number that
    // the mode chose, with the event moved from sjInfo to done.
    expect(ids(t.during(0, () => run.floor.finishEvent(0)))).toEqual([12326, 12437]);
    expect(t.client.last(12437)).toMatchObject({ id: 7, sjInfo: {}, done: { 0: { sj_type: 4 } } });
  });
});

describe('on a floor', () => {
  test('monsters take small steps, chase the party, and attack one that stands still', async () => {
    const t = await begin();
    t.enter();
    const { floor } = t.run;
    // Holds the last known cell of each monster. It is updated with each step, so a distance is
    // measured from the step before and not from where the monster began.
    const places = new Map(floor.monsters.map(({ id, x, y }) => [id, { x, y }]));
    // A cell 30 ahead of the first monster in the direction of the start: near enough to be
    // chased, as the party stands still there afterwards.
    const { x, y } = floor.grid.ahead(floor.monsters[0]!, floor.start, 30);
    const sent = t.during(3000);
    t.client.ask(1503, { x, y, type: 2 });
    sent.push(...t.during(4000));
    const steps = all<{ id: number; x: number; y: number; type: number }>(sent, 1503).filter(({ type }) => type !== 3);
    // Each of the three remaining kinds of step has to occur at least once in the seven seconds.
    expect(new Set(steps.map(({ type }) => type))).toEqual(new Set([1, 2, 4]));
    for (const step of steps) {
      expect(distance(places.get(step.id)!, step)).toBeLessThan(3);
      expect(floor.grid.isFree(step)).toBe(true);
      places.set(step.id, step);
    }
    // The party is attacked exactly once, although other monsters may be about.
    expect(all(sent, 1680)).toEqual([{ r: 1 }]);
  });

  test('a boss fights in full view, wherever the party comes from', async () => {
    const t = await begin();
    t.enter();
    state.floor(t.client.player, 2);
    t.arrive();
    const { run } = t;
    const { grid, monsters } = run.floor;
    const boss = monsters.find(({ rank }) => rank === 'boss')!;
    const { home } = boss;
    // Eight directions around the boss, an eighth of a turn apart. The values 0 to 0.875 are exact
    // in binary, so the loop ends where it should.
    for (let turns = 0; turns < 1; turns += 0.125) {
      // The fight before may have moved the boss, so each direction starts from its home again.
      boss.moveTo(home);
      run.teleport(grid.reach(home, around(home, 28, turns)));
      run.startFight(boss);
      const { leader } = run.party;
      // How far the two stand apart sideways, and how much greater the leader's y is than the
      // boss's; negative when the boss has the greater one.
      const [across, up] = [Math.abs(boss.x - leader.x), leader.y - boss.y];
      // The direction is part of the compared value, so a failure tells from which side the party
      // came.
      expect([turns, across > 12 && across < 40, up <= 2 && up > -20]).toEqual([turns, true, true]);
      run.retreat();
    }
  });

  test.each([
    ['left', -1],
    ['right', 1],
  ])('a pack that catches up from the %s fights across from the followers', async (_, side) => {
    const t = await begin();
    t.enter(6, 1);
    // Clears the floor of its own monsters first; afterwards monsters[0] is the pack that the
    // ambush brings.
    peace(t.client.player);
    const { run } = t;
    const { x, y } = run.floor.alongWay(0.4);
    // The party walks in steps of 8 from 32 cells away towards x, so its followers trail on the
    // side it came from.
    for (let cells = 32; cells >= 0; cells -= 8) run.walk({ x: x + side * cells, y });
    ambush(run, { x: x + side * 24, y });
    run.startFight(run.floor.monsters[0]!);
    // The pack appears 24 cells off on the followers' own side, yet has to fight on the opposite
    // one: with side -1 the sign must be 1.
    expect(run.fight!.enemies.map((enemy) => Math.sign(enemy.x - x))).toEqual([-side]);
  });

  test('a pack leaps over what stands across from the followers, not in among them', async () => {
    const t = await begin();
    t.enter(2, 1);
    const { player } = t.client;
    const { run } = t;
    const among: number[] = [];
    for (let share = 0.1; share < 0.9; share += 0.05) {
      peace(player);
      const { x, y } = run.floor.alongWay(share);
      // Some of the straight line may be blocked, so each step goes to a cell that reach() finds
      // from the middle.
      for (let cells = 32; cells >= 0; cells -= 4) run.walk(run.floor.grid.reach({ x, y }, { x: x - cells, y }));
      // Without a clear side for the followers there is no opposite one to check, so this place is
      // skipped.
      if (!run.followersSide) continue;
      ambush(run, { x, y: y - 4 });
      const [monster] = run.floor.monsters;
      run.startFight(monster!);
      // Collects the share of the way where the monster ended up on the followers' side, so that a
      // failure names the places.
      if (Math.sign(monster!.x - run.party.leader.x) === run.followersSide) among.push(share);
      run.retreat();
    }
    expect(among).toEqual([]);
  });

  test('nobody stands on the party in a nook', async () => {
    const t = await begin();
    const { player } = t.client;
    t.enter(1, 1);
    peace(player);
    // A fixed cell on the first map of chapter 1. Party and elite are put on the same one, and the
    // fight has to part them.
    const nook = { x: 335, y: 103 };
    t.run.teleport(nook);
    ambush(t.run, nook);
    const elite = t.run.floor.monsters[0]!;
    t.run.startFight(elite);
    const across = Math.abs(elite.x - nook.x);
    expect([across > 12 && across < 40, Math.abs(elite.y - nook.y) < 20]).toEqual([true, true]);
  });

  test('a blocked cell is corrected, and a monster far away can not be fought', async () => {
    const t = await begin();
    t.enter();
    const { start, monsters } = t.run.floor;
    t.client.ask(1503, { x: 0, y: 0, type: 2 });
    // The position sent is the true one and the monster is on this floor; distance is all that is
    // left to refuse the fight.
    t.client.ask(1601, { ...start, tid: monsters[0]!.id });
    expect([t.client.last(1504), t.run.fight]).toEqual([start, null]);
  });

  test('a warden rages when it is weak, and is back a minute after its defeat', async () => {
    const t = await begin();
    const { player } = t.client;
    t.enter(6, 5);
    state.floor(player, 1);
    t.arrive();
    const id = state.fight(player, 'boss');
    // At 0.3 of its life the warden must be told as raging within a tenth of a second.
    const wounded = t.during(100, () => state.wound(player, 0.3));
    expect(all(wounded, 1513)).toContainEqual({ id, petkb: 1 });
    state.win(player);
    t.run.teleport(t.run.floor.start);
    const waits = () => Object.values(t.client.last(1685)!.list!).map((boss) => boss.state);
    // The floor has two wardens: the defeated one waits a full minute, the other isn't waiting at
    // all.
    expect(waits()).toEqual([60_000, 0]);
    t.clock.advance(60_000);
    // After the minute neither waits, and both stand on the floor again.
    expect([waits(), t.run.floor.monsters.filter(({ rank }) => rank === 'boss').length]).toEqual([[0, 0], 2]);
  });

  // The wardens of chapter 4 heal themselves and inflict nothing, those of chapter 5 burn and
  // don't heal. Comparing both fields also catches a quality given to the wrong chapter.
  test.each([
    [4, { regeneration: 0.01, inflicts: [] }],
    [5, { regeneration: 0, inflicts: [Buff.burn] }],
  ])('the wardens of chapter %i have the quality that they are named after', async (chapter, quality) => {
    const t = await begin();
    t.enter(chapter, 5);
    state.floor(t.client.player, 1);
    const warden = t.run.floor.monsters.find(({ rank }) => rank === 'boss')!;
    expect({ regeneration: warden.modifier('regeneration'), inflicts: warden.inflicts }).toEqual(quality);
  });

  test.each([
    ['chest', 0],
    ['mimic', 1],
  ] as const)('a %s counts as %i defeated monsters and won fights', async (kind, count) => {
    const t = await begin();
    t.enter();
    const kills = () => Number(t.client.ask(12530, {})!.single_num);
    const before = kills();
    let wins = 0;
    // The mode gets a hook of the test's own, which counts won fights as the run reports them.
    Object.assign(t.run.mode, { fightWon: () => wins++ });
    peace(t.client.player);
    const id = treasure(t.client.player, kind);
    const find = t.run.floor.monsters.find((one) => one.id === id)!;
    // A mimic fights back, so the party casts and drinks on the way; a chest simply opens.
    t.walkTo(find, () => t.castAndDrink());
    t.until(() => !find.isAlive);
    // A chest leaves both counters alone, and a mimic raises both by one.
    expect([kills() - before, wins]).toEqual([count, count]);
  });

  test('a chest holds its better piece as many times as the stamina for the run was paid', async () => {
    const t = await begin();
    // A multiplier is refused on a stage that isn't cleared, so all stages are marked as cleared
    // before entering at 5.
    dungeonProgress(t.client.player).cleared = 50;
    t.enter(7, 1, 5);
    peace(t.client.player);
    const id = treasure(t.client.player, 'chest');
    const chest = t.run.floor.monsters.find((one) => one.id === id)!;
    t.walkTo(chest);
    t.until(() => !chest.isAlive);
    const pieces = t.run.floor.drops.lying.filter(({ entry }) => gearOf(7, true).includes(entry));
    // Five is the least, as the chest may add further pieces from the same list by chance.
    expect(pieces.length).toBeGreaterThanOrEqual(5);
  });

  test('the mist counts only while the world runs, and then hurts', async () => {
    const t = await begin();
    t.enter();
    const { leader } = t.run.party;
    pause(t, 1);
    // Five minutes pass while the world is halted, and the mist's clock still has to read 0
    // afterwards.
    t.during(300_000);
    expect(t.client.ask(12309, { type: 2 })).toMatchObject({ time: 0, time_state: 0 });
    pause(t, 0);
    // The limit is raised to 400 seconds, since the mist takes minutes to become harmful.
    t.until(() => t.client.last(12309)!.hurt_state, 400_000);
    // The warning comes before the harm: at this moment nothing has been lost yet.
    expect(leader.hp).toBe(leader.maxhp);
    t.until(() => !leader.isAlive);
    expect(t.client.last(1406)).toBeDefined();
  });
});

describe('in a fight', () => {
  test('equipment is felt', async () => {
    // Plays the same stage with or without gear, in a game of its own, and adds up the damage of
    // six seconds.
    const dealt = async (isWorn: boolean) => {
      const t = await begin();
      const { player } = t.client;
      // The gear has to come off before the entry, so that the run starts without it.
      if (!isWorn) for (const key of Object.keys(player.page(WORN))) takeOff(player, Number(key));
      t.enter(6, 1);
      state.toughen(player, 50);
      const hits = all(
        t.during(6000, () => state.fight(player)),
        1621,
      );
      t.client.server.stop();
      // In these hits id names who is struck and targetid who strikes, so the sum takes those with
      // the player as targetid.
      return hits.reduce((sum, { targetid, value }) => sum + (targetid === player.id ? value! : 0), 0);
    };
    expect(await dealt(true)).toBeGreaterThan(2 * (await dealt(false)));
  });

  test('the ultimate stops time last, holds the fight, and strikes afterwards', async () => {
    const t = await fighting();
    const skillid = t.client.ask(1940, { playing: 0 })!['2_skill']!.id;
    const cast = () => t.client.ask(1632, { type: 2, skillid });
    // Two casts at once must give a single 1632, and the time stop has to be the last message, as
    // nothing may follow it while time stands still.
    const opening = t.during(200, () => [cast(), cast()]);
    expect(opening.at(-1)).toEqual({ cmd: 1652, data: { type: 1, args: ['1800'] } });
    expect(all(opening, 1632)).toHaveLength(1);
    pause(t, 1);
    // A halted world sends nothing at all, so not even the ultimate's own hits come early.
    expect(t.during(10_000)).toEqual([]);
    const hits = all(
      t.during(200, () => pause(t, -1)),
      1621,
    ).filter((hit) => hit.skillid === skillid);
    // The strike falls once the halt ends, with one hit for each enemy in the fight.
    expect(hits).toHaveLength(t.run.fight!.enemies.length);
    // With full energy, a lack of it can't be the reason why the second cast is dropped.
    state.fillEnergy(t.client.player);
    expect(ids(t.during(1000, cast))).not.toContain(1632);
  });

  test('goes on after a time stop that the client does not show', async () => {
    const t = await fighting();
    const skillid = t.client.ask(1940, { playing: 0 })!['2_skill']!.id;
    // No pause is sent here. The hits have to come within four seconds all the same, so a client
    // that ignores the stop doesn't block the fight.
    const sent = t.during(4000, () => t.client.ask(1632, { type: 2, skillid }));
    expect(all(sent, 1621).some((hit) => hit.skillid === skillid)).toBe(true);
  });

  test('a shield takes hits and ends with its buff, whose end a pause moves', async () => {
    const t = await fighting();
    const { leader } = t.run.party;
    // Looks for the latest list of buffs sent for the leader and takes the end time under key 4;
    // undefined means that the buff is gone.
    const shieldEnd = () =>
      all<{ id: number; list: Record<number, { time: number }> }>(t.client.messages, 1641).findLast(
        ({ id }) => id === leader.id,
      )!.list[4]?.time;
    t.during(200, () => t.client.ask(1632, { type: 1, skillid: 3 }));
    const [shield, end] = [leader.shield, shieldEnd()!];
    t.during(5000, () => pause(t, 1));
    pause(t, 0);
    // The end moves by the five seconds of the pause. The 300 ms allow for the short spans that
    // run before and after it.
    expect(Math.abs(shieldEnd()! - end - 5000)).toBeLessThan(300);
    t.until(() => leader.shield < shield);
    // The shield has become smaller but hp is still full, so the hit was taken by the shield
    // alone.
    expect(leader.hp).toBe(leader.maxhp);
    // With the enemies gone no further hit can use up the shield, so what ends it now is its
    // running time.
    state.win(t.client.player);
    t.until(() => shieldEnd() === undefined, 12_000);
    expect(leader.shield).toBe(0);
  });

  test('a skill that is not in the line-up, not affordable or sent in a pause is dropped', async () => {
    const t = await fighting();
    // Sends one cast and returns the casts that were confirmed within 200 ms; an empty list means
    // that it was dropped.
    const casts = (skillid: number) =>
      all(
        t.during(200, () => t.client.ask(1632, { type: 1, skillid })),
        1632,
      );
    expect(casts(5)).toEqual([]);
    // Skill 1 is in the line-up, so with no energy left the price is the reason for the refusal.
    t.run.party.leader.energy = 0;
    expect(casts(1)).toEqual([]);
    state.fillEnergy(t.client.player);
    pause(t, 1);
    casts(1);
    // A cast sent in a pause is not kept for later: a second after the world runs again there is
    // still none.
    expect(
      all(
        t.during(1000, () => pause(t, 0)),
        1632,
      ),
    ).toEqual([]);
    // The same cast works at once now, so the pause was what had stopped it before.
    expect(casts(1)).toEqual([{ skillid: 1, type: 1, time: 6 }]);
  });

  test('a potion heals, is used up, and cools down', async () => {
    const t = await fighting();
    const { player } = t.client;
    const stock = player.count(POTIONS.life, RUN_BAG);
    const drink = () => t.client.ask(12319, { entry: POTIONS.life, replace: 0 });
    // With hp at 1 there is room for the whole effect, so the 0.3 of maxhp below isn't cut off at
    // the maximum.
    t.run.party.leader.hp = 1;
    // A small potion doesn't do for a great one.
    expect(t.client.ask(12319, { entry: POTIONS.greatLife, replace: POTIONS.life })).toBeUndefined();
    expect(drink()!.add).toBe(Math.round(0.3 * t.run.party.leader.maxhp));
    // The second drink follows at once and meets the cooldown; the stock shows that it cost
    // nothing.
    expect(drink()).toBeUndefined();
    expect(player.count(POTIONS.life, RUN_BAG)).toBe(stock - 1);
  });

  test('no potion is used up while there is nothing to restore', async () => {
    const t = await fighting();
    const { leader } = t.run.party;
    const drink = (entry: number) => t.client.ask(12319, { entry, replace: 0 });
    const stock = () => [POTIONS.life, POTIONS.energy].map((entry) => t.client.player.count(entry, RUN_BAG));
    const before = stock();
    // Energy may be below its maximum in a fight, so it is filled by hand before both potions are
    // tried in vain.
    leader.energy = leader.maxEnergy;
    expect([drink(POTIONS.life), drink(POTIONS.energy), stock()]).toEqual([undefined, undefined, before]);
    leader.hp--;
    leader.energy--;
    // One point is missing of each, so each potion restores just 1. The second is drunk straight
    // after the first, so the two kinds don't share a cooldown.
    expect([drink(POTIONS.life)!.add, drink(POTIONS.energy)!.add]).toEqual([1, 1]);
  });

  test('five balls capture the target, which leaves once the world runs again', async () => {
    const t = await fighting();
    const { client } = t;
    const { id } = t.run.fight!.target;
    const balls = client.player.count(CAPTURE_BALL);
    const carried = Object.keys(client.player.page(RUN_BAG)).length;
    // Puts the player on the capture quest with nothing done yet, so that the progress can be
    // watched when the throw is decided.
    Object.assign(mainQuest(client.player), { id: CAPTURE_QUEST, count: 0, deeds: {} });
    expect(pause(t, 2)).toBe(1);
    expect(client.ask(12321, { type: 1, num: 0 })).toEqual({ type: 1, success: 1, num: balls });
    // A throw is answered twice: type 3 when the balls are spent and type 5 with the outcome. Both
    // carry the same number of balls left.
    const waiting = t.during(3000, () => client.ask(12321, { type: 3, num: 5 }));
    expect(all(waiting, 12321).map(({ type, success, num }) => [type, success, num])).toEqual([
      [3, 1, balls - 5],
      [5, 1, balls - 5],
    ]);
    // The world is still halted for the throw, so the captured target isn't removed yet.
    expect(ids(waiting)).not.toContain(1502);
    // The quest's progress comes only with the outcome.
    const isProgress = (id: number) => id === 1801;
    expect([ids(waiting).some(isProgress), ids(t.during(2000, () => {})).some(isProgress)]).toEqual([false, true]);
    // A throw at a target that is already captured is answered with type 2 and costs no balls:
    // still balls - 5.
    expect(client.ask(12321, { type: 3, num: 5 })).toMatchObject({ type: 2, num: balls - 5 });
    // The capture adds one entry to the bag of the run.
    expect(Object.keys(client.player.page(RUN_BAG))).toHaveLength(carried + 1);
    expect(
      all(
        t.during(300, () => pause(t, 0)),
        1502,
      ),
    ).toEqual([{ id, pick: 1 }]);
  });

  test('balls found on the way can be thrown at once, and go first', async () => {
    const { client } = await fighting();
    const { player } = client;
    const stock = () => [BAG, RUN_BAG].map((page) => player.count(CAPTURE_BALL, page));
    const [owned] = stock() as [number];
    addLoot(player, CAPTURE_BALL, 2);
    expect(client.ask(12321, { type: 1, num: 0 })!.num).toBe(owned + 2);
    // Three balls are thrown: the two found on the way and one of the player's own, which leaves
    // owned - 1.
    expect(client.ask(12321, { type: 3, num: 3 })!.num).toBe(owned - 1);
    expect(stock()).toEqual([owned - 1, 0]);
  });

  test('a captured pet stays with the player after a defeat, and is not listed as lost', async () => {
    const t = await fighting();
    const { client } = t;
    const { player } = client;
    addLoot(player, STONE, 4);
    client.ask(12321, { type: 1, num: 0 });
    client.ask(12321, { type: 3, num: 5 });
    // The latest capture contract and the latest stones in the bag of the run, found by the type
    // of their entry.
    const [contract, stones] = [103, typeOf(STONE)].map(
      (type) => Object.values(player.page(RUN_BAG)).findLast(({ entry }) => typeOf(entry) === type)!,
    );
    const { equip_set } = client.ask(12317, {})!;
    // The set in the settlement names what stays with the player: the contract is in it, the
    // stones are not.
    expect([contract, stones].map((good) => Object.hasOwn(equip_set!, good!.id))).toEqual([true, false]);
    const before = player.count(contract!.entry);
    client.ask(BACK_TO_CITY, {});
    expect(player.count(contract!.entry)).toBe(before + 1);
  });

  test('a boss can not be captured, announces its skill, and bars the portal', async () => {
    const t = await fighting('boss');
    expect(t.client.ask(12321, { type: 1, num: 0 })!.success).toBe(0);
    // Neither kind of pause is granted in a boss fight, and the refused requests must not halt the
    // world either.
    expect([pause(t, 3), pause(t, 5), t.run.isPaused]).toEqual([0, 0, false]);
    const sent = t.during(7000);
    const [{ skill }] = all(sent, 1414) as [Record<string, number>];
    // The skill that lands is the one that was announced in 1414, and it is used once in these
    // seven seconds.
    expect(all(sent, 1630)).toMatchObject([{ skillid: skill }]);
    const landing = sent.slice(
      sent.findLastIndex(({ cmd, data }) => cmd === 1647 && Object(data).effectid === FX.shock),
    );
    // The first hit after the last shock effect shows the skill landing on the leader, with the
    // boss as the one who strikes.
    expect(all(landing, 1621)[0]).toMatchObject({ id: t.run.party.leader.id, targetid: t.run.fight!.target.id });
  });

  test('a boss whose skills are quickened uses them more often', async () => {
    const gap = async (isQuick: boolean) => {
      const t = await fighting('boss');
      // The buff has no end, so it still acts when the second skill comes.
      if (isQuick) t.run.fight!.target.addBuff(Buff.timeSand, Infinity);
      const casts = () => t.client.messages.filter(({ cmd }) => cmd === 1414).length;
      t.until(casts);
      // The run's own time is read, so the gap is in milliseconds of the world: 10 seconds
      // normally, 8 with the buff, a fifth less.
      const first = t.run.now;
      t.until(() => casts() > 1);
      t.client.server.stop();
      return t.run.now - first;
    };
    expect([await gap(false), await gap(true)]).toEqual([10_000, 8000]);
  });

  test('followers, whom nobody hits, show no bars when a gift lengthens their lives', async () => {
    const t = await fighting();
    const sent = t.during(3000, () => {
      grantBoon(t.run, { ...ROOM_BOONS.spirit, changes: { life: 0.1, regeneration: 0.01 } });
    });
    // The gift lengthens every life in the party, but the messages about life may name the leader
    // alone.
    expect(new Set(all(sent, 1643).map(({ id }) => id))).toEqual(new Set([t.run.party.leader.id]));
  });

  test('a retreat takes the party out of reach, unless a cast breaks it', async () => {
    const t = await fighting();
    const retreat = () => t.client.ask(1681, { type: 0 });
    t.during(1000, retreat);
    // The cast comes a second into the retreat. Four more seconds bring no 1681, so the retreat
    // was dropped and not just delayed.
    expect(ids(t.during(4000, () => t.client.ask(1632, { type: 1, skillid: 1 })))).not.toContain(1681);
    expect(all(t.during(4000, retreat), 1681)).toEqual([{ r: 0 }]);
    const { x, y } = t.client.last(1504)!;
    const isNear = (monster: { x: number; y: number }) => distance(monster, { x: Number(x), y: Number(y) }) < 30;
    // After the retreat no monster is within 30 cells of where the party was put, and those that
    // were hurt have their full hp again.
    expect(t.run.floor.monsters.filter((one) => isNear(one) || one.hp < one.maxhp)).toEqual([]);
  });

  test.each([
    { first_die: 1, lives: 2 },
    { first_die: 0, lives: 3 },
  ])('death is followed by $lives revives with first_die $first_die', async ({ first_die, lives }) => {
    const t = await fighting();
    const { client } = t;
    client.player.set({ first_die });
    // The order of the last four messages counts: the figure's death, the defeat, the end of the
    // fight, and the mist's clock, which now stands still.
    expect(ids(t.during(3000, () => state.die(client.player))).slice(-4)).toEqual([1513, 1406, 1681, 12309]);
    expect(client.last(12309)).toMatchObject({ time_state: 0 });
    for (let i = 0; i < lives; i++) {
      // Two requests to revive are sent at once, and one life may be used: the list of messages
      // has to appear a single time.
      const sent = ids(t.during(0, () => [client.ask(12318, {}), client.ask(12318, {})]));
      expect(sent.filter((cmd) => cmd !== 1401)).toEqual([1407, 1651, 1643, 12309]);
      expect(client.last(12309)).toMatchObject({ time_state: 1 });
      state.die(client.player);
    }
    // The lives are used up, so this request leaves the leader dead, and the run can only be
    // settled as lost.
    client.ask(12318, {});
    expect([t.run.party.leader.isAlive, client.player.detail.dxc_relife]).toEqual([false, 0]);
    expect(client.ask(12317, {})!.get).toBe(0);
  });
});

describe('coming back', () => {
  // Asks where the player stands, as a client does when it returns, and gathers all that is sent
  // within 300 ms.
  const ask1602 = (t: TestRun) => t.during(300, () => t.client.ask(1602, null as never));

  test('to a fight, cut in a time stop: nothing happened meanwhile, and all is told again', async () => {
    const t = await fighting();
    const { leader } = t.run.party;
    const [dead] = t.run.fight!.enemies;
    // One enemy is defeated beforehand, so that the return also has to deal with a figure that is
    // dead.
    t.run.defeat(Object.assign(dead!, { hp: 0 }), true);
    t.during(2000);
    pause(t, 1);
    const { hp } = leader;
    t.during(60_000, () => t.client.session.close());
    t.client.comeBack('reconnect');
    // A minute without a line has cost no hp, because the world was halted when the line broke.
    expect(leader.hp).toBe(hp);
    const sent = ask1602(t);
    expect(sent[0]).toEqual({ cmd: 1602, data: { in_play: 1, in_battle: 1 } });
    expect(ids(sent)).toEqual(expect.arrayContaining([1501, 1643, 1680, 12312]));
    // The removal of the dead enemy is told again, or a client that had missed it would go on
    // showing the figure.
    expect(all(sent, 1502)[0]!.id).toBe(dead!.id);
    const later = ids(t.during(6000));
    // The fight goes on with new hits, and the scene isn't entered a second time.
    expect([later.includes(1621), later.includes(1500)]).toEqual([true, false]);
  });

  test('straight after the entry, whose answer has arrived: to a floor that lives', async () => {
    const t = await begin();
    t.client.ask(12310, { zhangjie: 1, guanqia: 1, beishu: 1 });
    t.client.ask(1500, { sceneid: Number(t.client.last(1505)!.mapid), continue: 0 });
    t.client.comeBack('reconnect');
    // The floor isn't shown in the 300 ms after the question but within the four seconds that
    // follow, so the check must not demand it at once.
    expect(ids(ask1602(t))).not.toContain(1501);
    expect(ids(t.during(4000))).toEqual(expect.arrayContaining([1501, 12312]));
    expect(t.run.isActive).toBe(true);
  });

  test('to a floor that lives, when another device has logged in meanwhile but never got there', async () => {
    const t = await fighting();
    t.during(1000, () => t.client.comeBack('reload'));
    t.client.comeBack('reconnect');
    // The newer login never arrived on the map, so the run still belongs to the floor, and the
    // returning client is shown it right away.
    expect(ids(ask1602(t))).toContain(1501);
    expect(t.run.isActive).toBe(true);
  });

  test('with a reloaded page, to the same place and fight', async () => {
    const t = await fighting();
    const { x, y } = t.run.party.leader;
    // A reloaded page has to enter the scene first. Until it arrives, no figures are sent, even in
    // six seconds.
    expect(ids(t.during(6000, () => t.client.comeBack('reload')))).not.toContain(1501);
    expect(t.client.last(1505)).toMatchObject({ mapid: MAPS.dungeon + 7, x, y });
    expect(ids(t.during(0, () => t.arrive()))).toEqual(expect.arrayContaining([1500, 1501, 1680]));
    // The world stands still behind the loading screen.
    const { now } = t.run;
    t.during(3000);
    // Three seconds after the arrival the world still waits; within three more it has to move on.
    expect(t.run.now).toBe(now);
    t.during(3000);
    expect(t.run.now).toBeGreaterThan(now);
  });

  test('after a thief has gone, whose figure only its own message removes', async () => {
    const t = await begin();
    t.enter();
    const id = treasure(t.client.player, 'thief');
    // The floor is emptied before the line breaks, so the thief is gone by the time the client
    // returns.
    state.clear(t.client.player);
    t.client.comeBack('reconnect');
    expect(
      all(
        t.during(0, () => t.client.ask(1602, null)),
        12327,
      ),
    ).toEqual([{ type: 2, id }]);
  });

  test('to the result of a throw', async () => {
    const t = await fighting();
    t.client.ask(12321, { type: 1, num: 0 });
    t.client.ask(12321, { type: 3, num: 5 });
    t.client.comeBack('reconnect');
    // The outcome had not been sent when the line broke; the question brings it, and the throw
    // isn't repeated.
    expect(all(ask1602(t), 12321)).toMatchObject([{ type: 5, success: 1 }]);
  });

  test.each(['reconnect', 'reload'] as const)('to a settlement by %s grants nothing twice', async (how) => {
    const t = await fighting('boss');
    const { player } = t.client;
    state.clear(player);
    t.client.ask(12313, {});
    // Stones are counted in both bags together, since the settlement leaves them in the one of the
    // run and the return moves them home.
    const [coins, stones] = [player.count(COINS), player.count(STONE) + player.count(STONE, RUN_BAG)];
    t.client.comeBack(how);
    // A reconnecting client gets its settlement again. A reloaded one is not shown it, as it
    // already stands in the city.
    expect(ids(ask1602(t)).includes(12317)).toBe(how === 'reconnect');
    // After a reconnect the player is still in the run and has to leave it himself.
    if (how === 'reconnect') t.client.ask(BACK_TO_CITY, {});
    expect([player.count(COINS), player.count(STONE), t.client.last(1505)!.mapid]).toEqual([coins, stones, MAPS.city]);
  });

  test('to a page that was hidden: the fight stood still although the line held', async () => {
    const t = await fighting();
    t.client.ask(1408, {});
    // Long enough without a 1408 for the world to halt; the hour that follows must then leave its
    // clock untouched.
    t.during(15_000);
    const { now } = t.run;
    t.during(3_600_000);
    expect([t.run.now, t.run.fight !== null]).toEqual([now, true]);
    // The next 1408 sets the world going again, with the fight where it was.
    t.during(1000, () => t.client.ask(1408, {}));
    expect(t.run.now).toBeGreaterThan(now);
  });

  test('after more than two hours, to a run that can only be left', async () => {
    const t = await fighting();
    // One second beyond two hours, so the limit has surely passed.
    t.during(2 * 3_600_000 + 1000, () => t.client.session.close());
    t.client.comeBack('reconnect');
    expect(ids(ask1602(t))).toContain(1426);
    // The fight isn't taken up again: no hit falls in five seconds, and the settlement counts the
    // run as not won.
    expect(ids(t.during(5000))).not.toContain(1621);
    expect(t.client.ask(12317, {})!.get).toBe(0);
  });
});

describe('the line-up', () => {
  // Sends the current line-up with the given changes laid over it. The answer is 1 for a plain
  // save, 2 for an update, and 0 for a refusal.
  const save = (t: TestRun, change: object, isOnlyUpdate = 0, playing = 0) =>
    t.client.ask(1941, { ...lineUp(t.client.player), ...change, isOnlyUpdate, playing })!.success;

  test('is saved, and the next run is fought with it', async () => {
    const t = await begin();
    expect([save(t, {}), save(t, { js: { 1: 9, 3: 12 }, pet: {} }, 1), save(t, { js: { 1: 3 } }, 0, 9)]).toEqual([
      1, 2, 1,
    ]);
    expect(t.client.ask(1940, { playing: 0 })).toMatchObject({ '2_skill': { type: 91 }, '3_skill': { type: 0 } });
    t.enter();
    // The leader is still 9, so the last save, made with playing 9, has left the line-up for
    // playing 0 alone.
    expect(t.client.last(1500)).toMatchObject({ js_id: 9, clothtid: 70009 });
    expect(t.run.party.members).toHaveLength(2);
  });

  test('has places for pets that some stages open', async () => {
    const t = await begin({ goods: { [STAMINA]: 60 } }, 'newcomer');
    const { client } = t;
    const uids = [101, 102, 104].map((entry) => grantPet(client.player, entry).uid);
    const pet = Object.fromEntries(uids.map((uid, i) => [i + 1, uid]));
    const places = [0, 1, 4, 5, 14, 15].map((cleared) => {
      // Stage number 14 is 3-4: ceil(14 / 5) = 3 and (13 % 5) + 1 = 4. The progress is set one
      // lower, so the win is a first clear.
      if (cleared) {
        dungeonProgress(client.player).cleared = cleared - 1;
        t.enter(Math.ceil(cleared / 5), ((cleared - 1) % 5) + 1);
        t.run.end(true);
        client.ask(BACK_TO_CITY, {});
      }
      // All three pets are offered each time, and the line-up keeps as many as there are places.
      save(t, { pet }, 1);
      return Object.values(client.ask(1940, { playing: 0 })!.pet);
    });
    // Stages 1, 5 and 15 each open a place; the stages just before them, 4 and 14, open none.
    expect(places.map(({ length }) => length)).toEqual([0, 1, 1, 2, 2, 3]);
  });

  test.each([{ js: {} }, { js: { 1: 9, 2: 9 } }, { js: { 1: 40 } }, { pet: { 1: 1 } }, { skill: { 1: 8 } }])(
    'is refused with %j',
    async (change) => {
      const t = await begin();
      const before = lineUp(t.client.player);
      // A refused change is dropped as a whole: the answer is 0 and the line-up is the same as
      // before.
      expect([save(t, change, 1), lineUp(t.client.player)]).toEqual([0, before]);
    },
  );
});

test('stamina is sold five times a day, at rising prices', async () => {
  const { client } = await begin({ goods: { [STAMINA]: 0, [GameIds.ITEM_STONE_YCS]: 1000 } });
  for (let i = 0; i < 6; i++) client.ask(12370, {});
  // Five sales give 100 stamina, 20 each, for 1000 - 675 = 325 stones in all. The sixth request
  // neither sells nor costs anything.
  expect([client.player.count(STAMINA), client.player.count(GameIds.ITEM_STONE_YCS)]).toEqual([100, 675]);
});
