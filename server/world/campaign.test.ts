/*
 * Plays the village campaign and the older tutorial through the numbered requests a client would
 * send, and checks what is paid, which plots are sent and when the run ends. Two helpers put a
 * player inside the village or the old valley and return the game: its client asks, and during()
 * runs an action, lets time pass and returns the messages sent meanwhile. Places and plots come
 * from the content tables, so several tests hold those tables against the floor that was really
 * built. Tests that play start a run of their own; one compares tables alone.
 */
import { expect, test } from 'vitest';
import { VILLAGE_LORD, VILLAGERS } from '#content/tables/kit/campaign';
import { VALLEY_LAIRS, VALLEY_PEOPLE, VALLEY_PLOTS } from '#content/tables/kit/oldTutorial';
import { CHAPTERS } from '#content/tables/kit/world';
import { rows } from '../tables';
import { cellOf, eventsOf } from './modes/Chapter';
import { beginOldTutorial } from './modes/OldTutorial';
import { testRun } from './testRun';

/**
 * The grid is asked about cells, so the coordinates in the event table have to pass through cellOf
 * before a check.
 */
const eventCells = (chapter: number) => eventsOf(chapter).map(({ coordinate }) => cellOf(coordinate));

async function inOldValley() {
  const game = await testRun({}, 'oldtimer');
  // The tutorial is begun directly on the player, without a request; arrive() then brings the
  // client onto the new map.
  beginOldTutorial(game.client.player);
  game.arrive();
  return game;
}

async function inVillage() {
  const game = await testRun();
  game.client.ask(12391, { id: 2 });
  game.arrive();
  return game;
}

test('everything in the village stands on free ground, and the party can beat its lord', async () => {
  const game = await inVillage();
  const { client, run } = game;
  const places = [...eventCells(2), ...Object.values(VILLAGERS), VILLAGE_LORD];
  // Comparing the blocked places with an empty list, instead of counting them, makes a failure
  // print the cells at fault.
  expect(places.filter((place) => !run.floor.grid.isFree(place))).toEqual([]);
  client.ask(12393, { id: 206 });
  game.walkTo(VILLAGE_LORD);
  expect(run.isCleared).toBe(true);
  // The run counts as cleared as soon as the walk ends, but the boss flag in 12390 is read after
  // two more seconds of world time.
  game.during(2000);
  expect(client.last(12390)![2]!.boss).toBe(1);
});

test('villagers who walk in the party do not stand in the village as well', async () => {
  const { run } = await inVillage();
  const party = Object.values(run.lineUp.js);
  const standing = run.floor.monsters.filter(({ isHostile }) => !isHostile).map(({ look }) => look.bl);
  // The character of sailin is in the line-up, so the peaceful figures on the floor must be
  // exactly these two, in this order.
  expect([party.includes(VILLAGERS.sailin.character), standing]).toEqual([true, ['bulunuo', 'daixi']]);
});

test('nothing is given twice, nor what was not offered', async () => {
  const { client, run } = await inVillage();
  const gold = client.player.detail.gold;
  // Seven requests follow, among them a repeated plot and a repeated event. Together they may
  // bring 2000 gold and one item on the floor, so a second payment of either would show in the
  // sums below.
  for (const id of [3005, 3005, 3303]) client.ask(12396, { id, type: 0 });
  for (let i = 0; i < 2; i++) client.ask(12393, { id: 205 });
  client.ask(12393, { id: 204, arg2: 12 });
  client.ask(11803, { id: 1 });
  expect(client.player.detail.gold).toBe(gold + 2000);
  expect(run.floor.drops.lying).toHaveLength(1);
  expect([client.last(12393)!.jitan_cishu, run.party.leader.hasBuffs]).toEqual([0, false]);
});

test('a client that enters the map again is told of the plot that it had not finished', async () => {
  const game = await inVillage();
  // Enters the map again and counts the plot messages of the next two seconds.
  const plotsOnEntry = () => game.during(2000, () => game.arrive()).filter(({ cmd }) => cmd === 12392).length;
  // Lets the first sending of the plot pass, so that it isn't counted with the one after the new
  // entry.
  game.during(2000);
  expect(plotsOnEntry()).toBe(1);
  game.client.ask(12396, { id: 3007, type: 0 });
  expect(plotsOnEntry()).toBe(0);
});

test.each([
  ['a reward that is claimed twice is paid once', [{ id: 105 }, { id: 105 }, { id: 106, end: 1 }], 1000],
  ['what is skipped is paid', [{ id: 104, end: 0 }], 1000],
  ['also past a choice, of which the first answer counts', [{ id: 101, end: 0 }], 1000],
] as const)("a chapter's plot is due on the first way into the dungeon: %s", async (_, reports, paid) => {
  const game = await testRun({ detail: { dxc_tili: 50 } }, 'newcomer');
  const { client } = game;
  client.ask(2520, {});
  game.enter(1, 1, 1);
  expect(client.last(12330)).toEqual({ id: 1 });
  // Read after the entry and before the reports, so that the difference is what the plot alone has
  // paid.
  const gold = client.player.detail.gold;
  for (const report of reports) client.ask(12322, report);
  expect(client.player.detail.gold).toBe(gold + paid);
  // Once the plot is reported, another arrival on the map must not bring 12330 again.
  expect(game.during(0, () => game.arrive()).some(({ cmd }) => cmd === 12330)).toBe(false);
});

test('the plot on the way into a chapter belongs to that chapter', () => {
  const summaries = Object.fromEntries(
    rows('mCopy.parsePlot').map(({ id, chapter }) => [CHAPTERS[id! - 1]!.name, chapter]),
  );
  expect(summaries).toMatchObject({
    锈铁矿坑: expect.stringContaining('机器'),
    恸哭回廊: expect.stringContaining('石壁'),
    沉睡湖底: expect.stringContaining('湖底'),
    雷鸣高塔: expect.stringContaining('雷'),
    亡骸乐土: expect.stringContaining('巨兽'),
  });
});

test('a plot that the client never began is sent again', async () => {
  const game = await inVillage();
  // Nobody reports the plot here, so seven seconds hold the first sending and one repeat; a third
  // would fail as well.
  expect(game.during(7000).filter(({ cmd }) => cmd === 12392)).toHaveLength(2);
});

test('everything in the older tutorial stands on free ground, and each event is used once', async () => {
  const { client, run } = await inOldValley();
  const places = [...eventCells(1), ...Object.values(VALLEY_PEOPLE), ...Object.values(VALLEY_LAIRS)];
  expect(places.filter((place) => !run.floor.grid.isFree(place))).toEqual([]);
  // Refused: the tomb without its spirit, and 205, which belongs to another chapter.
  for (const id of [101, 102, 102, 103, 104, 105, 205]) client.ask(12393, { id });
  // Seven requests leave one entry in the list and two drops, so the second 102 has added nothing.
  expect([client.last(12393)!.list, run.floor.drops.lying.length]).toEqual([{ 103: 103 }, 2]);
});

test('the older tutorial grants no task that is open, and no skip before the naming', async () => {
  const { client } = await inOldValley();
  for (const id of [2001, 2004]) client.ask(12396, { id, type: 0 });
  for (const id of [2004, 2108]) client.ask(12398, { id });
  // The skip is asked for while the plot of the naming is still unreported, hence the answer ret
  // 0.
  client.ask(1003, {});
  expect([client.last(12398)!.zhixian, client.last(1003)]).toEqual([{ 2004: 0, 2108: 0, 2202: 0 }, { ret: 0 }]);
});

test('the older tutorial ends after its last plot, and does not begin again', async () => {
  const game = await inOldValley();
  const { client, run } = game;
  const boss = run.floor.monsters.find(({ look }) => look.bl === 'boss1')!;
  // Calling the mode's hook and setting the flag by hand stands in for the fight with the boss.
  run.mode.killed!(run, boss);
  run.floor.isBossBeaten = true;
  client.ask(12313, {});
  // The boss is beaten but the closing plots are not reported, so this first request to settle
  // must stay without a 12317.
  const early = client.last(12317);
  game.during(2000);
  expect([early, client.last(12392)]).toMatchObject([undefined, { value: VALLEY_PLOTS.victory }]);
  client.ask(12396, { id: VALLEY_PLOTS.victory, type: 0 });
  client.ask(12396, { id: VALLEY_PLOTS.named, type: 0 });
  client.ask(12313, {});
  expect([client.player.detail.zhanyi_win_1, !!client.last(12317)]).toEqual([1, true]);
});
