/*
 * Plays requests and announced deeds through a test client and checks that the progress figures
 * shown beside tasks follow. `newcomer` builds the starting game of each test, the helpers perform
 * deeds in it, and `figures` flattens the answers of many windows into one record that can be
 * searched or compared. The tests on the main line and on lessons look at a single quest or lesson
 * instead, first in a state that must not count and then in one that must.
 */
import { expect, test } from 'vitest';
import { CAPTURE_BALL } from '#content/tables/kit/drops';
import { LESSONS, taskOf } from '#content/tables/kit/lessons';
import { bossOf } from '#content/tables/kit/monsters';
import { FIRST_QUEST, QUESTS } from '#content/tables/kit/quests';
import * as state from '#test/states/dungeon';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { CardPoolType, DRAW, POOLS } from '@/gacha/pools';
import { BAG, socketsOf, typeOf, WORN } from './bag/goods';
import { mainQuest } from './city/quests';
import { announce } from './deeds';
import { sideLine } from './handlers/story/guides';
import { handbook } from './handlers/story/handbook';
import { endlessProgress } from './modes/endless/progress';
import type { Player } from './Player';
import { changePet, grantPet } from './pets/pets';
import { changeRole, grantRole, ownedRoles } from './roles/roles';
import { rows } from './tables';
import { addChest } from './world/events/treasure';
import { ABYSS } from './world/modes/abyss';
import { BOARD_CODES } from './world/modes/board';
import { CHAPTER_COUNT, DUNGEON, dungeonProgress, STAGES } from './world/modes/dungeon';
import { ENDLESS } from './world/modes/endless';
import { STAGE_CODES } from './world/modes/stages';
import { TOWER } from './world/modes/tower';
import { type TestRun, testRun } from './world/testRun';

const WEAPON = 100101;
const RICH = { 210001: 9_999_999, 180000: 50, [GameIds.COIN_STAR]: 20 };

/** What the client is told beside each task, by window and task. */
function figures({ client }: TestRun): Record<string, number> {
  const found: Record<string, number> = {};
  // Figures come in three shapes: an object with `jindu`, an object with `rwval`, or a bare value
  // whose part after the last `|` counts, so '3|7' gives 7 and a plain 4 gives 4. A later task
  // with the same window and id replaces the earlier one.
  const note = (window: string, tasks: object) => {
    for (const [id, task] of Object.entries(tasks)) {
      found[`${window} ${id}`] = Number(task.jindu ?? task.rwval ?? String(task).split('|').at(-1));
    }
  };
  // `wlmf` is taken out because everything left in `trial` is read as a task.
  const { wlmf: _box, ...trial } = client.ask(12402, { id: 0 })!;
  note('season pass', client.ask(Cmd.reqShenceRenWu, {})!);
  note('trial', trial);
  note('festival box', client.ask(12544, {})!.list);
  note('new year', client.ask(13038, {})!.list);
  note('banquet', client.ask(13050, { type: 0 })!.renwu);
  note('return', client.ask(12710, {})!.list);
  note('jigsaw', client.ask(12845, { type: 0, id: 0 })!.tasks);
  note('forge', client.ask(12830, { type: 0 })!.list);
  // A lone number is wrapped in an array, so its index serves as task id and the key becomes
  // `stamina 0`.
  note('stamina', [client.ask(12801, {})!.jindu]);
  note('bounties', [client.ask(12530, {})!.single_num]);
  // Passes with a falsy `status` are passed over, so their tasks leave no figure and no test here
  // notices them.
  for (const [pass, { status, task }] of Object.entries(client.ask(13001, { hdid: 0 })!.list!)) {
    if (status) for (const tasks of Object.values(task)) note(`pass ${pass}`, tasks);
  }
  for (const tasks of Object.values(client.ask(13112, {})!.list[1]!.task)) note('fund', tasks);
  for (const { type } of rows('maoxianshouce_Config.parseMaoxianshouceZJ')) {
    note('handbook', client.ask(12367, { zjid: type! })!.zhangjieInfo!.list!);
  }
  note('achievements', client.ask(Cmd.reqAchieve, { type: 0 })!.jindu);
  return found;
}

/** Without a past, but old and rich enough for everything, and with all chapters of the handbook in view. */
async function newcomer(): Promise<TestRun> {
  const game = await testRun({ detail: { level: 60 }, goods: RICH }, 'newcomer');
  game.client.comeBack('reload');
  handbook(game.client.player).chapter = rows('maoxianshouce_Config.parseMaoxianshouceZJ').length;
  return game;
}

/**
 * Relies on the piece landing in the bag: if it did not, reading `id` would throw. With several
 * pieces of one entry, the last in the page's order is taken.
 */
function given(player: Player, entry: number): number {
  player.gain([[entry, 1]]);
  return Object.values(player.page(BAG)).findLast((good) => good.entry === entry)!.id;
}

const putOn = ({ client }: TestRun, entry: number) =>
  client.ask(1728, { itemid: given(client.player, entry), num: 1, page: BAG, r: 0, p: 0 });

/**
 * Does in one run what the tasks want from a dungeon: a capture, a chest, an ordinary kill, a boss
 * kill and a win.
 */
function dungeonRun(game: TestRun): void {
  const { client } = game;
  game.enter(1, 1);
  const { run } = game;
  client.player.gain([[CAPTURE_BALL, 5]]);
  state.fight(client.player);
  // The order matters, and the game clock moves on after each request by 300, 6000, 6000 and 300,
  // which is 12,600 in all.
  for (const [cmd, request] of [
    [1423, { type: 2, name: '' }],
    [12321, { type: 1, num: 0 }],
    [12321, { type: 3, num: 5 }],
    [1423, { type: 0, name: '' }],
  ] as const) {
    client.ask(cmd, request);
    // The client waits for the result of its throw.
    game.clock.advance(cmd === 12321 ? 6000 : 300);
  }
  addChest(run, run.party.leader, false);
  run.fell(run.floor.monsters.at(-1)!);
  // The boss joins only after the first kill, so that the same `at(-1)` picks it the second time.
  // This needs `addPack` to append to the list.
  run.floor.addPack(run.floor.alongWay(0.5), [{ level: 1, power: 1, row: bossOf(1) }]);
  run.fell(run.floor.monsters.at(-1)!);
  run.end(true);
}

/**
 * Returns the levels really gained, since one feeding may raise several. `hero` has to be the live
 * object that the request changes, or the difference would be 0.
 */
function feed({ client }: TestRun, num: number): number {
  const [hero] = ownedRoles(client.player);
  const before = hero!.level;
  const { goodsid = 0 } = rows('mRole.parseRoleExp')[0]!;
  client.player.gain([[goodsid, num]]);
  client.ask(12339, { js_id: hero!.js_id, entry: goodsid, num });
  return hero!.level - before;
}

test('no task asks for what nothing counts', async () => {
  const game = await newcomer();
  const { client } = game;
  const { player } = client;

  putOn(game, WEAPON);
  const [weapon] = Object.values(player.page(WORN));
  // Any gem of the type that the weapon's sockets name will do, so the test depends on no
  // particular row.
  const gem = rows('mBaseGoods').find(({ id }) => typeOf(id!) === socketsOf(WEAPON).gemType)!.id!;
  player.put(WORN, { ...weapon!, hole1: 0 });
  player.gain([[gem, 1]]);
  client.ask(12291, { list: [{ uid: weapon!.id, pos: 1, is_equip: 1, entry: gem }] });
  dungeonRun(game);
  feed(game, 8);
  client.ask(2623, { type: DRAW, chou: 1, jiangchi_type: POOLS[CardPoolType.RoleCZ].serverType });
  // A second weapon is needed here, because the first has moved from the bag to the worn page.
  client.ask(1733, { list: [given(player, WEAPON)] });
  const { id = 0, shop_type } = rows('mShopExchange')[0]!;
  client.ask(1754, { id, type: Number(shop_type), num: 1 });

  // What is read from the player's state.
  player.set({ zhanyi_win_1: 1, shenyuan_highest: 1 });
  dungeonProgress(player).cleared = CHAPTER_COUNT * STAGES;
  endlessProgress(player).passed.add(1);
  const pet = grantPet(player, Number(rows('mPet.parsePet')[0]!.id));
  changePet(player, pet.uid, { level: 30 });
  // The row for `jh_level` 0 holds the cost of the first evolution. It is handed over as the
  // table's own text, so that the request below can be paid.
  const { xiaohao } = rows('mPet.parsePetJh').find(({ jh_level }) => jh_level === 0)!;
  player.gain(String(xiaohao));
  client.ask(1916, { uid: pet.uid });
  grantRole(player, 5);
  changeRole(player, 5, { level: 20 });
  player.gain([[rows('mBaseGoods').find(({ id, quality }) => typeOf(id!) === 1001 && quality === 4)!.id!, 1]]);

  // `!(figure > 0)` also catches NaN, which `figure <= 0` would let through, so a task with an
  // unreadable figure is reported too.
  const idle = Object.entries(figures(game)).filter(([, figure]) => !(figure > 0));
  expect(idle.map(([task]) => task)).toEqual([]);
});

test('each level counts when several are gained at once', async () => {
  const game = await newcomer();
  const gained = feed(game, 8);
  // With a single level the test would prove nothing, since adding 1 for each announcement would
  // pass as well.
  expect(gained).toBeGreaterThan(1);
  const { 'trial 14': trial, 'new year 6': festival, 'jigsaw 4': jigsaw } = figures(game);
  // The jigsaw task stops at 5: seven levels at once would show as 7, 7 and 5.
  expect([trial, festival, jigsaw]).toEqual([gained, gained, Math.min(gained, 5)]);
});

test('neither furniture nor a fight elsewhere is a prayer or a cleared dungeon', async () => {
  const game = await newcomer();
  const before = figures(game);
  // The request must have been answered, otherwise unchanged figures would mean nothing.
  expect(game.client.ask(12642, { type: 1 })).toBeDefined();
  announce(game.client.player, 'runEnded', { mode: DUNGEON + 1, stage: 1, won: true });
  // The achievement counts a win in another mode too, while `onCounted` passes on only wins with
  // `DUNGEON`. With that one win taken off again, every figure must be as before.
  const { 'achievements win': adventures, ...others } = figures(game);
  expect({ ...others, 'achievements win': adventures! - 1 }).toEqual(before);
});

test.each([
  [
    '觉醒一位同伴',
    ({ client: { player } }: TestRun) => changeRole(player, ownedRoles(player)[0]!.js_id, { jx_num: 1 }),
  ],
  ['装备一件武器', (game: TestRun) => putOn(game, WEAPON)],
])('the main line hears at once: %s', async (text, act) => {
  const game = await newcomer();
  const { client } = game;
  // Quests are found by their text, and ids run on from `FIRST_QUEST`: index 4 is `FIRST_QUEST +
  // 4`.
  const id = FIRST_QUEST + QUESTS.findIndex((quest) => quest[2] === text);
  Object.assign(mainQuest(client.player), { id, count: 0 });
  const armour = rows('mBaseGoods').find(({ id, need_level }) => typeOf(id!) === 1002 && need_level === '1;1')!.id!;
  // Armour goes on first to show that equipping something other than a weapon leaves the count at
  // 0.
  putOn(game, armour);
  expect(client.ask(Cmd.getTaskReward, { task_id: 0 })).toEqual({ task_id: id, task_value: 0 });
  act(game);
  // Nobody asks for the quest again after the deed, so the value 1 has to come from a message the
  // server sent by itself.
  expect(client.last(Cmd.getTaskReward)).toEqual({ task_id: id, task_value: 1 });
});

test.each([
  ['the abyss', ABYSS],
  ['the tower', TOWER],
  ['the endless nightmare', ENDLESS],
  ['the dice board', BOARD_CODES.fight],
  ['the fog island', STAGE_CODES.fogIsland],
  ['the Ruined Realm', STAGE_CODES.ruinedDomain],
])('the lesson about secret realms is done in %s', async (_, mode) => {
  const { client } = await newcomer();
  const { player } = client;
  const lesson = LESSONS.findIndex(({ sign }) => sign === 'abyss');
  const state = () => sideLine(player).states[taskOf(lesson)];
  // Requests number the lessons from 1, while `taskOf` and the list index start at 0.
  client.ask(Cmd.reqZhixianJindu, { id: lesson + 1, type: 1 });
  announce(player, 'runEnded', { mode: DUNGEON, stage: 1, won: true });
  expect(state()).toBe(0);
  // Taking part is enough: a lost run in the realm completes the lesson, but the won ordinary run
  // before it does not.
  announce(player, 'runEnded', { mode, stage: 1, won: false });
  expect(state()).toBe(1);
});

test('a lesson begins once a stage has unlocked its feature', async () => {
  const { client } = await newcomer();
  const id = LESSONS.findIndex(({ sign }) => sign === 'pets') + 1;
  const progress = dungeonProgress(client.player);
  // One stage short of the limit: 2 cleared stages are refused with a message, 3 are accepted.
  progress.cleared = 2;
  expect(client.ask(Cmd.reqZhixianJindu, { id, type: 1 })).toBeUndefined();
  expect(client.last(1930)).toMatchObject({ msg: '通关黑雾幽谷第三关后解锁' });
  progress.cleared = 3;
  expect(client.ask(Cmd.reqZhixianJindu, { id, type: 1 })).toEqual({ id: id - 1 });
});

test('every day with a login counts for the banquet', async () => {
  const game = await newcomer();
  const days = () => figures(game)['banquet 201'];
  expect(days()).toBe(1);
  game.clock.wallStart += 24 * 3_600_000;
  // Coming back twice on the new day may add only one, so the figure goes from 1 to 2 and not to
  // 3.
  for (let i = 0; i < 2; i++) game.client.comeBack('reload');
  expect(days()).toBe(2);
});
