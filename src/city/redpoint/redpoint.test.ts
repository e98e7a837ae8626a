/*
 * Runs the red-point rules inside a started game: the tests change goods or records, or let the
 * hub send a message, and then read the value stored for a key. All tests share one game and its
 * state, so several put back the gold, the role or the city flag that they changed. Some call the
 * judge directly, while others go through messages and so also cover the wiring from an answer to
 * its rule. The table at the end checks one lit and one dark message for each of its rows.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { runEvent } from '#test/kit/events';
import { latency } from '#test/kit/latency';
import { watch } from '#test/kit/requests';
import { given } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { localStore } from '@/engine/storage';
import { JudgeRedPoint_Win } from './JudgeRedPoint_Win';

/**
 * Started once for the whole suite, so what a test leaves behind is seen by those after it.
 */
let game: TestGame;
const judge = JudgeRedPoint_Win.getInstance();

beforeAll(async () => {
  game = await startGame({ content: true });
});
// Spies go after each test, but game records and GConst do not return by themselves.
afterEach(() => vi.restoreAllMocks());
afterAll(() => game.stop());

/**
 * Runs the named scene inside game.play; tell and holds are shorthands for two of these scenes.
 */
const set = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
const tell = (cmd: number, data: object) => set('hub.tell', cmd, data);
const holds = (goods: Record<number, number>) => set('city.holds', goods);
/**
 * Stays undefined until a rule has written the key, which differs from 0, the value of a judged
 * but dark point.
 */
const point = (key: number) => GameService.myDetail.redP.redp_dic?.[key];

test('the start has judged the records that it asked for', async () => {
  const judged = [
    'RP_XQD_JN',
    'RP_YJ_JNUP',
    'RP_ZJ_SKILL',
    'RP_ZB_EQUIPUP',
    'RP_CK_NEWITEM',
    'RP_ZHS',
    'RP_SC',
    'RP_LESSONS',
    'RESIDENT_ACTIVE_TOUZI',
    'RP_RDOMAIN_3_ZHANLING',
    'RP_RDOMAIN_4_ZHANLING_RENWU',
  ] as const;
  // Either value will do here: the loop only waits until each key has been written, which shows
  // that the request was sent and its answer reached a rule.
  for (const name of judged) {
    await game.until(() => point(DefConst[name]) !== undefined, `${name} is judged`, 2 * latency.ms);
  }
});

test('a skill that can be learned is lit from the start on, though the bag comes after the skills', async () => {
  // A verdict reached before the bag arrived would find no items, so the point can only turn to 1
  // if the skills are judged again afterwards.
  await game.until(() => point(DefConst.RP_ZJ_SKILL) === 1, 'the skills are lit', 3000);
});

test('what red points depend on is asked for when an event is known late, and when a card was turned', async () => {
  // Watching begins before the events run, so the requests of the game's start are not counted.
  const sent = watch();
  const { MIWU_ID, HUANGHUN_ID } = use('huodongRule');
  const ends = [runEvent(HUANGHUN_ID, {}, 0), runEvent(MIWU_ID)];
  // Two events start, yet each message goes out once: only the MIWU_ID event asks for 13120 and
  // 13122.
  expect([sent(13120), sent(13122)].map(({ length }) => length)).toEqual([1, 1]);
  // The events have to end before the next tests, which share this game.
  for (const end of ends) end();
  // The answer to a turned card must lead to a fresh request 12832.
  await tell(12835, { id: 1, goods: 100103, num: 1, select: 0 });
  expect(sent(12832)).toHaveLength(1);
});

test('the announcement lights once on a device', async () => {
  // The stored mark is what tells a later judgement that this device has already had its light.
  expect([point(DefConst.RP_GONGGAO), localStore.get('checkGongGao')]).toEqual([1, '1']);
  // Put out by hand, so that the next answer to 2005 would light it again if the stored mark were
  // ignored.
  GameService.myDetail.redP.redPChange(DefConst.RP_GONGGAO, 0);
  await game.ask(2005);
  expect(point(DefConst.RP_GONGGAO)).toBe(0);
});

test('a pet needs four of its food, and never passes the player', async () => {
  const pet = { entry: 101, level: 1, jinhua: 0, juexing: 0 };
  await holds({ 100103: 3 });
  expect(judge.checkOnePetevelUp(pet)).toBe(false);
  await holds({ 100103: 4 });
  // Level 99 fails in spite of enough food, as a pet has to be below both the player's level and
  // 50.
  expect([pet, { ...pet, level: 99 }].map(judge.checkOnePetevelUp)).toEqual([true, false]);
});

test('a pet can awaken once it has its spirits: there is no other cost', async () => {
  // Level 30 is the lowest at which awakening is allowed, so only the cost decides.
  const pet = { entry: 101, level: 30, jinhua: 0, juexing: 0 };
  const ladder = String(LocalConfig.mPet.getPetConfigById(pet.entry)!.juexing).split('|')[1]!;
  const [spirit, num] = LocalConfig.mPet.getJxInfoByTypeLevel(ladder, 0)!.xiaohao.split(';').map(Number);
  // One spirit too few and then exactly enough: the boundary of the cost.
  for (const held of [num! - 1, num!]) {
    await holds({ [spirit!]: held });
    expect(judge.checkPetJxUp(pet)).toBe(held === num);
  }
});

test('a due breakthrough takes the place of experience items', async () => {
  const role = GameService.role.getRoleById(GameService.battle.battleConfig!.js[1]!)!;
  // The material of the second breakthrough, which is the one due at level 20 while jx_num is 1.
  const [material] = LocalConfig.mRole.getTpByTypeNum(role.js_id, 2)!.need.split(';');
  // One experience item is held but none of the material, so the two ways to grow give different
  // answers.
  await holds({ 100112: 1, [Number(material)]: 0 });
  // The role is the live record, which the calls below overwrite; the copy serves to restore it.
  const before = { ...role };
  const at = (level: number, jx_num: number) => judge.checkOneRoleLevelUp(Object.assign(role, { level, jx_num }).js_id);
  // At (20, 2) the breakthrough is done and the item counts. At (20, 1) it is due, since 1 < 20 /
  // 10, and lacks its material. (99, 9) lies beyond the top level of 50.
  expect([at(20, 2), at(20, 1), at(99, 9)]).toEqual([true, false, false]);
  Object.assign(role, before);
});

test('the party is unlit once its last character has reached the cap and cannot awaken', async () => {
  const [js_id, ...others] = Object.values(GameService.battle.battleConfig!.js).map(Number);
  // Closes the other ways to grow: no skills, no gifts to fetch and a ming of 99, which leaves
  // level and breakthrough to decide.
  const grown = { skill: {}, ming: 99, haogandu: {} };
  // At level 50 with five breakthroughs the others can neither break through nor level up, so the
  // point hangs on the last member alone.
  for (const id of others) await set('roles.change', id, { ...grown, level: 50, jx_num: 5 });
  // 19 is no multiple of ten, so no breakthrough is due yet and experience items still count.
  await set('roles.change', js_id, { ...grown, level: 19, jx_num: 1 });
  const [material] = LocalConfig.mRole.getTpByTypeNum(js_id!, 2)!.need.split(';');
  await holds({ 100112: 99, [Number(material)]: 0 });
  await game.ask(12331);
  expect(point(DefConst.RP_XQD_JN)).toBe(1);
  // 98 of the 99 items are used up. One remains, so the light can't go out merely for want of
  // items.
  GameService.role.req12339(js_id!, 100112, 98);
  await game.until(() => GameService.role.getRoleById(js_id!)!.level === 20, 'the character reaches the cap');
  // At level 20 the second breakthrough is due, and with none of its material the remaining item
  // no longer helps.
  expect(point(DefConst.RP_XQD_JN)).toBe(0);
  const { gold } = GameService.myDetail.myDetail;
  await holds({ [Number(material)]: 99 });
  expect(point(DefConst.RP_XQD_JN)).toBe(1);
  // The breakthrough costs gold as well as material, so an empty purse puts the light out.
  await holds({ 210001: 0 });
  expect(point(DefConst.RP_XQD_JN)).toBe(0);
  // Later tests need the gold again.
  await holds({ 210001: gold });
});

test('the card of a missing character is new until it has been looked at', async () => {
  // A jihuo of 0 marks a character that isn't activated, and its card is the item whose entry
  // equals the roleid of the row.
  const { js_id } = Object.values(GameService.role.getAllRole()!).find(({ jihuo }) => jihuo === 0)!;
  const entry = Number(LocalConfig.mRole.getRoleById(js_id)!.roleid);
  // The card arrives as a bag message, so the rule has to react to a new item and not only to a
  // full list.
  await tell(1711, { page: 1, state: 1, id: 987654, index: 900, good: { id: 987654, index: 900, entry, num: 1 } });
  expect([judge.checkGetNewRoleObj(entry), point(DefConst.RP_XQD_NEWROLE)]).toEqual([true, 1]);
  // Looking at the card removes it from the new ones and must judge the point again at once.
  judge.checkDeleteNewRoleObj(entry);
  expect(point(DefConst.RP_XQD_NEWROLE)).toBe(0);
});

test('gems light the forge while the gold lasts', async () => {
  const [gem] = String(LocalConfig.mStove.getBSHechengArr()[0]!.need_item1).split(';');
  const { gold } = GameService.myDetail.myDetail;
  // The gems are there but the gold is gone, so the dark point is owed to the gold alone.
  await holds({ 210001: 0, [Number(gem)]: 50 });
  expect(point(DefConst.RP_TJP_HC)).toBe(0);
  await holds({ 210001: gold, [Number(gem)]: 51 });
  expect(point(DefConst.RP_TJP_HC)).toBe(1);
});

test('container lists are passed over in the dungeon', async () => {
  const write = vi.spyOn(GameService.myDetail.redP, 'redPChange');
  // The dungeon comes first because the spy keeps its calls: a write made in the city would spoil
  // the check for the dungeon. Ending on 0 also leaves the flag as the city needs it.
  for (const inDungeon of [1, 0]) {
    GConst.BIG_CITY = inDungeon;
    await game.ask(1732, { page: 1 });
    expect(write.mock.calls.some(([key]) => key === DefConst.RP_CK_NEWITEM)).toBe(!inDungeon);
  }
});

test('line-ups are compared with the first one', async () => {
  const first = GameService.battle.battleConfig!;
  // Differs from the first line-up in a single pet place.
  const other = { ...first, pet: { ...first.pet, 1: 4711 } };
  const check = vi.spyOn(judge, 'checkPetUp');
  const runs = [];
  for (const lineUp of [other, first, other, first]) {
    await tell(1940, lineUp);
    runs.push(check.mock.calls.length);
  }
  // The counts add up over the four messages. Only the differing line-up runs the check; compared
  // with the previous one instead, the counts would be 1, 2, 3, 4.
  expect(runs).toEqual([1, 1, 2, 2]);
});

/**
 * Gives every row of a table the same state, so a case doesn't depend on particular ids.
 */
const rows = <T>(list: readonly { id: number }[], state: T) => Object.fromEntries(list.map(({ id }) => [id, state]));
/**
 * Level 1 has its first track claimed and its second open, so payid decides. The open reward of
 * level 4 must not count at level 3.
 */
const homePass = (payid: object) => ({
  list: { 101: { status: 1, level: 3, payid, reward: { 1: { 1: 1, 2: 0 }, 4: { 1: 0 } } } },
});
/**
 * Arguments are the progress of each task, whether its reward was fetched, and whether that of the
 * chapter was. Each of the two rewards can light the point by itself.
 */
const handbook = (rwval: number, rw_lq_type: number, zj_lq_type: number) => {
  const list = rows(LocalConfig.maoxianshouce_Config.getMaoxianshouceByType(1)!, { rwval, rw_lq_type });
  return { zhangjieInfo: { zj_id: 1, zj_lq_type, list } };
};
/**
 * In "1|0" only the second half is still open, so pay2 matters and pay doesn't.
 */
const investment = (pay: number, pay2: number) => ({ pay, pay2, list: rows(LocalConfig.mXSHD.getTouziArr(), '1|0') });
const secret = (pay: number) => ({ pay, pay2: 0, list: rows(LocalConfig.mXSHD.getSecretArr(1), '0|0') });
/**
 * No gift has been fetched, so only the number of draws separates the lit case from the dark one.
 */
const draws = (count: number) => ({
  count,
  count_list: LocalConfig.huodongInfo.getRedBoxDigGiftArr().map(({ id }) => ({ id, status: 0 })),
});
const gifts = (num: number) => ({ list: rows(LocalConfig.huodongInfo.getRedBoxGiftArr(), { num }) });
/**
 * One message serves two red points: type 1 belongs to RESIDENT_XHBX_PAY and type 2 to
 * RESIDENT_XHBX_REPAY.
 */
const charges = (type: number, status: number) => ({
  type,
  list: rows(LocalConfig.huodongInfo.getRedBoxPayArr(type)!, { status, num: 0 }),
});

test('the season pass is lit by a reward or by a task, until neither is left', async () => {
  // Only the premium half of level 2 is open, so isVIP alone decides whether a reward is due.
  const season = (isVIP: number) => ({ endTime: 1, level: 2, isVIP, scgift_001: '1|1', scgift_002: '1|0' });
  // Puts the tasks out beforehand, as a finished one would keep the point lit in the second step.
  await tell(11821, { data: { 1: 2 } });
  for (const [cmd, message, lit] of [
    [2005, season(1), 1],
    [2005, season(0), 0],
    [11821, { data: { 1: 1 } }, 1],
    [11821, { data: { 1: 2 } }, 0],
  ] as const) {
    await tell(cmd, message);
    expect(point(DefConst.RP_SC)).toBe(lit);
  }
});

// The messages are functions because the table is built while tests are collected, before
// beforeAll has started the game whose config tables the builders read.
test.each<[key: keyof typeof DefConst, cmd: number, lit: () => object, dark: () => object]>([
  ['RP_MX', 12367, () => handbook(1e6, 0, 1), () => handbook(0, 0, 0)],
  ['RP_MX', 12367, () => handbook(1e6, 1, 0), () => handbook(1e6, 1, 1)],
  ['RP_LESSONS', 1413, () => ({ data: { 1: 2, 2: 1 } }), () => ({ data: { 1: 2, 2: 0 } })],
  ['RESIDENT_ACTIVE_TOUZI', 12407, () => investment(0, 1), () => investment(1, 0)],
  ['RESIDENT_ACTIVE_SECRET', 12416, () => secret(1), () => secret(0)],
  ['RESIDENT_ACTIVE_HOMELANDZL', 13001, () => homePass({ 1: 1, 2: 1 }), () => homePass({ 1: 1 })],
  ['RESIDENT_ACTIVE_XHBX', 12541, () => draws(1000), () => draws(0)],
  ['RESIDENT_XHBX_GIFT', 12546, () => gifts(1), () => gifts(0)],
  ['RESIDENT_XHBX_PAY', 12548, () => charges(1, 1), () => charges(1, 2)],
  ['RESIDENT_XHBX_REPAY', 12548, () => charges(2, 1), () => charges(2, 0)],
  ['RESIDENT_XHBX_TASK', 12544, () => ({ list: [{ status: 1 }] }), () => ({ list: [{ status: 2 }] })],
  ['RP_BGACTIVITY_BOX_2', 13038, () => ({ list: [{ status: 1 }] }), () => ({ list: [{ status: 2 }] })],
  ['RP_XHMT_ZHANGLING', 12593, () => ({ list: [{ state1: 2, state2: 1 }] }), () => ({ list: [{ state1: 2 }] })],
  ['RP_FOGISLAND_4_ZHANLING_RENWU', 13122, () => ({ list: [{ id: 1, state: 1 }] }), () => ({ list: [] })],
])('%s follows message %i', async (key, cmd, lit, dark) => {
  // The box also calls for attention while the player can pay a draw.
  vi.spyOn(use('huodongRule').I, 'huobi_baoxiang').mockReturnValue(0);
  // The lit message goes first, so the dark one has to take a light away and can't pass on a point
  // that was never lit.
  for (const [message, value] of [
    [lit, 1],
    [dark, 0],
  ] as const) {
    await tell(cmd, message());
    expect(point(DefConst[key] as number)).toBe(value);
  }
});
