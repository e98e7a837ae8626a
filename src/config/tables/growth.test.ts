/*
 * Checks the lookups of several config classes by parsing small handmade tables and comparing what
 * the getters return. Before each test the console is silenced and the server clock fixed, and
 * afterwards both are restored. Within a describe block the cases share one config object, so a
 * table parsed in one case is still there in the next unless it is parsed again.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ids, table } from '#test/kit/rows';
import { GameService } from '@/core/services/GameService';
import { HuodongConfig } from './HuodongConfig';
import { InitGuideConfig } from './InitGuideConfig';
import { PayGifgConfig } from './PayGifgConfig';
import { PetConfig } from './PetConfig';
import { RoleConfig } from './RoleConfig';
import { StoveConfig } from './StoveConfig';
import { TaskConfig } from './TaskConfig';
import { WuGuangConfig } from './WuGuangConfig';
import { ZuoQiAndChiBangConfig } from './ZuoQiAndChiBangConfig';

/**
 * A heading row with column names in place of values; the tests add it to tables to see that it
 * never turns up as data.
 */
const caption = { id: '序号', type: 'type', level: 'level', need: 'need' };
/**
 * Both spies are made anew before each test, so the counts of calls start from zero.
 */
let log: ReturnType<typeof vi.spyOn>;
let error: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  log = vi.spyOn(console, 'log').mockImplementation(() => {});
  error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Noon on 15 January 2026, local time, as months count from 0. The opening times of pets and
  // exchange tabs below lie just around it.
  vi.spyOn(GameService, 'getServerTime').mockReturnValue(new Date(2026, 0, 15, 12).getTime());
});
afterEach(() => {
  vi.restoreAllMocks();
});

describe('RoleConfig', () => {
  const role = new RoleConfig();

  it('finds a character by his item, but none for no item', () => {
    role.parseRole(table({ id: 1, roleid: 130001 }, { id: 2, roleid: 0 }, { id: 0, roleid: 130000 }, caption));
    // Row 2 has no item, so asking for 0 or '' must not find it. Item 130000 stands in a row with
    // id 0, which is dropped. Row 2 itself stays in the dictionary.
    expect([130001, '130001', 0, '', 130000].map((item) => role.getRoleInfoById(item)?.id)).toEqual([
      1,
      1,
      undefined,
      undefined,
      undefined,
    ]);
    expect(Object.keys(role.getRoleDic())).toEqual(['1', '2']);
  });

  it('finds the skill that a character has in a slot, the later of two, and what skills cost', () => {
    // Slot 1 is named twice and the later pair, 1;102, wins. Levels 1 and 2 therefore give the
    // rows 2 and 3 of type 102, and level 3 has no row.
    role.parseRole(table({ id: 1, skill: '1;101|2;201|1;102' }));
    role.parseRoleSkill(
      table(
        { id: 1, tpye_role: 1, type: 101, level: 1, need: '100111;2|100112;1' },
        { id: 2, tpye_role: 1, type: 102, level: 1, need: '' },
        { id: 3, tpye_role: 1, type: 102, level: 2, need: '100113;1' },
        caption,
      ),
    );
    role.parseRoleMing(table({ id: 1, type: 1, level: 1, need: '100200;1' }));
    expect([1, 2, 3].map((level) => role.getRoleSkillByType(1, 1, level)?.id)).toEqual([2, 3, undefined]);
    // Slot 2 names skill type 201, which has no rows, and slot 4 is not named at all.
    expect([2, 4].map((slot) => role.getRoleSkillByType(1, slot, 1))).toEqual([undefined, undefined]);
    // Each item of a `need` list counts, not just the first. 100200 is a cost in the other table
    // only, and "need" comes from the heading row.
    expect([100112, '100113', 100200, 'need'].map((item) => role.getRoleSkillUpItem(item))).toEqual([
      true,
      true,
      false,
      false,
    ]);
    expect(role.getRoleMingUpItem(100200)).toBe(true);
  });

  it('lists the favour levels with a gift in their order', () => {
    // Level 3 gets gift 0 and drops out; the "7" of level 2 counts as a gift although it is text.
    const levels = [3, 1, 2].map((level, i) => ({ id: i + 1, type: 7, level, gift: [0, 5, '7'][i] }));
    role.parseRoleImp(table(...levels));
    expect(role.getRoleImpGiftByType(7).map((row) => row.level)).toEqual([1, 2]);
    expect(role.getRoleImpGiftByType(8)).toEqual([]);
  });

  it('reports an unknown line of voice and answers an empty row', () => {
    role.parseRoleYuyin(table({ id: 1, type: 5, leixing: 2 }));
    // Id 9 has no row: the answer is an empty object, so callers can read fields from it, and one
    // error is logged. The successful lookup by type logs nothing.
    expect([role.getRoleMusicDataById(9), ids(role.getRoleYuyinByType(5, 2))]).toEqual([{}, [1]]);
    expect(error).toHaveBeenCalledExactlyOnceWith('= > [RoleConfig] error 声音异常 ', 9);
  });
});

describe('PetConfig', () => {
  const pets = new PetConfig();
  // Parsed while the block is set up, before the clock is fixed. The cases below therefore need
  // `open` to be compared when pets are listed, not when they are parsed.
  pets.parsePet(
    table(
      { id: 1, type: 1, pingbi: 0, open: '', spirit: 11 },
      { id: 2, type: 2, pingbi: 1, open: '1', spirit: 12 },
      { id: 3, type: 2, pingbi: '1', open: '2026-1-15 12:00', spirit: 12 },
      { id: 4, type: 2, pingbi: 1, open: '2026-1-15 12:01', spirit: 14 },
      { id: 5, type: 2, pingbi: 0, open: '', spirit: 15 },
      caption,
    ),
  );

  it('lists what is owned, then the kinds that are out by now', () => {
    const owned = [{ entry: 1 }, { entry: '5' }, { entry: 5 }];
    // The three owned entries come first, so the slice leaves the kinds that are not owned.
    const listed = (petClass: number) => pets.dealPetArr(owned, petClass).slice(3);
    expect(pets.dealPetArr(owned, 0).slice(0, 3)).toEqual(owned);
    // Pets 1 and 5 are owned. Pet 3 opens exactly at the fixed noon and counts as out, pet 4 a
    // minute later does not. Class 0 takes pets of both types.
    expect([0, 1, 2].map((petClass) => ids(listed(petClass)))).toEqual([[3], [], [3]]);
    expect(ids(pets.dealPetArr([], 0))).toEqual([1, 3, 5]);
  });

  it('lists the items that give experience, once for all who ask', () => {
    pets.parsePetExp(table({ id: 100, exp: 5 }, caption));
    expect(ids(pets.getPetExpArr())).toEqual([100]);
    // `toBe` compares identity: both calls get the same array, so a caller that changed it would
    // change it for the others.
    expect(pets.getPetExpArr()).toBe(pets.getPetExpArr());
  });

  it('knows which pets an essence is for', () => {
    // The answer is keyed by pet id. Pet 2 counts here although the listing above leaves it out.
    expect([pets.searchPetSprite(12), pets.searchPetSprite(99)]).toEqual([{ 2: 1, 3: 1 }, {}]);
  });
});

describe('TaskConfig', () => {
  const tasks = new TaskConfig();

  it('makes a task once, and none of a row without an id', () => {
    tasks.parseTask(table({ id: 7, value: '3;5', count: '4' }, { id: 0, value: '' }));
    const task = tasks.getTask(7)!;
    expect(tasks.getTask('7')).toBe(task);
    expect([task.condition, task.args, task.count]).toEqual(['3;5', ['3', '5'], 4]);
    // Id 0 is asked for twice, so that a miss which left something behind would show in the second
    // answer.
    expect([tasks.getTask(0), tasks.getTask(8), tasks.getTask(0)]).toEqual([undefined, undefined, undefined]);
  });

  it('reads what a tap on somebody does, unless the table tells it', () => {
    // The groups between bars are what opens, the spoken lines and the portals. A row of type 0
    // takes its type and view from here, while type 1 keeps its own and gets '' and -1.
    const action = '2;mjyxBagInfo;5|早上好;再见|101;102';
    tasks.parseNPC(table({ id: 1, map: 2, type: 0, action }, { id: 2, map: 2, type: 1, action }, { id: 0, map: 2 }));
    const [first, second, ...others] = tasks.getNpcList(2)!;
    // The row with id 0 is on the same map but must be dropped, so nothing is left after two.
    expect(others).toEqual([]);
    expect(first).toMatchObject({ type: 2, viewtIitle: 'mjyxBagInfo', viewParam: '5', descList: ['早上好', '再见'] });
    expect(first!.portList).toEqual(['101', '102']);
    expect(second).toMatchObject({ type: 1, viewtIitle: '', viewParam: -1 });
    expect(tasks.getNpcById(1)).toBe(first);
  });

  it('counts categories of achievements, and says nothing without pet talk', () => {
    tasks.parseAchieve(table(...[1, 2, 4, 1].map((item, i) => ({ id: i + 1, item, show: i })), caption));
    // Items 1, 2 and 4 make three categories: the gap at 3 is not counted, nor is the repeated 1.
    expect([tasks.getcjTypeLength(), ids(tasks.getcjData(1))]).toEqual([3, [1, 4]]);
    expect(tasks.getRandPettalk()).toBe('');
  });
});

it('finds a guide by what starts it, and keeps the locks in a list', () => {
  const guides = new InitGuideConfig();
  guides.parseData(
    table(
      { id: 1, type: 1, activation: '2|35|9' },
      { id: 2, type: 0, activation: 'pet' },
      { id: 3, type: 1, activation: 'home' },
      { id: 0, type: 0, activation: 'x' },
    ),
  );
  // Guide 1 answers to the first two parts of "2|35|9", and kind 3 with the same value finds
  // nothing.
  expect([guides.getGuideByTypeValue(2, '35')?.id, guides.getGuideByTypeValue('3', 35)]).toEqual([1, undefined]);
  // Of the two rows of type 0, the one with id 0 is dropped.
  expect(ids(guides._guideSuoDic)).toEqual([2]);
});

describe('HuodongConfig', () => {
  const huodong = new HuodongConfig();

  it('finds what the idle chest gives, by weeks from level 51 on', () => {
    const levels = [1, 20, 50, 51, 52, 53].map((cengshu, i) => ({ id: i + 1, cengshu }));
    const at = (level: number) => huodong.getDataByCengshu(level)?.cengshu;
    huodong.parseOnHookGift(table(...levels, { id: '序号', cengshu: 'cengshu' }));
    // Up to 50 the nearest row at or below the level counts, so 25 finds 20. From 51 on a row
    // covers seven levels: 51 to 57 use 51, 58 to 64 use 52, and 65 and beyond stay on the last,
    // 53.
    expect([0, 1, 25, 50, 51, 57, 58, 64, 65, 999].map(at)).toEqual([undefined, 1, 20, 50, 51, 51, 52, 52, 53, 53]);
    huodong.parseOnHookGift(table({ id: 0, cengshu: 5 }, ...levels));
    expect(at(0)).toBe(5);
  });

  it('finds the pool that the server has opened, and tells why there is none', () => {
    huodong.parseChouKaUp(table({ id: 4, type: 5 }, { id: 5, type: 3 }));
    expect(huodong.getXD_by_up_and_type('4', 5)?.id).toBe(4);
    // Three kinds of miss: no pool at all, a pool whose row has another type, and an id without a
    // row. Together they leave one log and two errors.
    expect([0, 5, 6].map((id) => huodong.getXD_by_up_and_type(id, 5))).toEqual([undefined, undefined, undefined]);
    expect([log.mock.calls.length, error.mock.calls.length]).toEqual([1, 2]);
  });

  it('finds the row of a pet, by its goods where it names no pet', () => {
    huodong.parseChoukaCW(table({ id: 1, chongwuid: '', goods: '123;1' }, { id: 2, chongwuid: 7, goods: '9;1' }));
    // Row 1 names no pet, so the 123 of its goods stands in. Row 2 names pet 7, so its goods are
    // not consulted and 9 finds nothing.
    expect([123, 7, 9].map((pet) => huodong.getPetCW(pet)?.id)).toEqual([1, 2, undefined]);
  });

  it('lists recharge rewards by type, but finds rows without a type too', () => {
    huodong.parseRedBoxPay(table({ id: 1, type: 1, type1: 1 }, { id: 2, type: 0, type1: 1 }, caption));
    // A type without a list gives undefined, not an empty array.
    expect([1, 0, 2].map((type) => ids(huodong.getRedBoxPayArr(type)))).toEqual([[1], undefined, undefined]);
    expect([huodong.getRedBoxPayById(2)?.id, huodong.getRedBoxPayByType(0, 1)?.id]).toEqual([2, 2]);
  });
});

it('reads the time that a pack is on offer from its first condition with two ends', () => {
  const pay = new PayGifgConfig();
  // The first date has no end and is passed over; the range that follows it is used, and the one
  // in 2027 is not reached.
  const open2 = '1;10|6;2026/1/1|6;2026/1/2 10:00-2026/1/9 10:00|6;2027/1/1-2027/1/2';
  pay.parseLibaoTouFang(table({ id: 301, open2 }, { id: 302, open2: '6;2026/1/1' }));
  const times = (id: number) => [pay.getLianGouLibaoStartTime(id), pay.getLianGouLibaoEndTime(id)];
  expect(times(301)).toEqual([new Date(2026, 0, 2, 10).getTime(), new Date(2026, 0, 9, 10).getTime()]);
  expect(times(302)).toEqual([0, 0]);
  expect(error).not.toHaveBeenCalled();
  // A missing row gives the same zeros as a row without a range, but each of the two calls reports
  // an error.
  expect(times(303)).toEqual([0, 0]);
  expect(error).toHaveBeenCalledTimes(2);
});

describe('StoveConfig', () => {
  const stove = new StoveConfig();

  it('makes the record of a level once', () => {
    const row = { maxdc: 5, material: 2 };
    stove.parseJinglian(table({ id: 300007, ...row }));
    stove.parseZhuzao(table({ id: 30007, ...row }));
    stove.parseDuanzao(table({ id: 300007, ...row }));
    const refined = stove.getStrengthInfo(1003, 7)!;
    expect(refined).toMatchObject({ id: 300007, maxdc: 5, material: 2 });
    expect(stove.getStrengthInfo(1003, 7)).toBe(refined);
    // Slot 3 and level 7 make 30007 for casting but 300007 for forging; refining asks for the same
    // slot as 1003.
    expect([stove.getCastingInfo(3, 7)?.id, stove.getDuanzao(3, 7)?.id]).toEqual([30007, 300007]);
    expect(stove.getStrengthInfo(1003, 8)).toBeUndefined();
  });

  it('titles a tab of the exchange workshop by the last row that tells something', () => {
    const row = { yeqian: '', yeqian2: '', time3: '', time4: '' };
    stove.parseDuihuan(
      table(
        { ...row, id: 1, type: 2, name: 'A', yeqian: '2;3;5', time4: '2026/1/15 11:00' },
        { ...row, id: 2, type: 2, name: 'B', time4: '2026/1/15 13:00' },
        { ...row, id: 3, type: 2, name: '' },
        { ...row, id: 4, type: 3, name: 'C', time3: '2026/1/16' },
      ),
    );
    expect([stove.isDuihuanName(2), ids(stove.getDuihuanByType(2))]).toEqual(['B', [1, 2, 3]]);
    // Row 3 tells nothing, so row 2 decides for tab 2, and its end at 13:00 is still ahead. Tab 3
    // starts only on the 16th, and tab 4 has no rows.
    expect([2, 3, 4].map((type) => stove.showDuihuanByType(type))).toEqual([true, false, false]);
    // The opening condition still comes from row 1, as the later rows of tab 2 leave `yeqian`
    // empty.
    expect([stove.duihuanOpenMsg(2), stove.duihuanOpenMsg(3)]).toEqual([{ kind: '2', values: [3, 5] }, undefined]);
  });
});

it('finds modifications by type before id', () => {
  const store = new ZuoQiAndChiBangConfig();
  store.parseMoGai(table({ id: 1, type: 1001 }, { id: 2, type: 1002 }, { id: 3, type: 1001 }));
  // A type wins even if an id is given too. An unknown id gives an empty list, but no arguments at
  // all give undefined.
  const found = [[1001, 2], [0, 2], [0, 9], []].map((args) => ids(store.getMoGaiDataArrByTypeOrID(...args)));
  expect(found).toEqual([[1, 3], [2], [], undefined]);
});

it('counts the floors of the abyss by their place, seven to a reward', () => {
  const abyss = new WuGuangConfig();
  expect([abyss.getGiftLastX(0), abyss.getGiftByFloor(0)]).toEqual([undefined, undefined]);
  // Id 0 is a valid floor here, so three rows remain and place 2 holds id 2.
  abyss.parseMap(table({ id: 0 }, { id: 1 }, { id: 2 }, caption));
  abyss.parseGift(table(...[7, 14, 21].map((num, i) => ({ id: i + 1, num })), caption));
  expect([abyss.getMapMaxLen, abyss.getMapByID(2)?.id]).toEqual([3, 2]);
  // The floor divided by 7 and rounded down is the place: 6 gives place 0, 7 gives place 1, and 21
  // gives place 3, which is past the end.
  expect([0, 6, 7, 13, 14, 21].map((floor) => abyss.getGiftByFloor(floor)?.id)).toEqual([1, 1, 2, 2, 3, undefined]);
  // The last but one of three gifts is at place 3 - 1 - 1 = 1, whose floor is 14.
  expect([abyss.getGiftByIndex(-1), abyss.getGiftByIndex(3), abyss.getGiftLastX(1)]).toEqual([
    undefined,
    undefined,
    14,
  ]);
});
