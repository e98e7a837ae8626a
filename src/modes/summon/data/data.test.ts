/*
 * Checks how table rows are parsed, which difficulty the progress unlocks, what a record
 * remembers, what treasures do and when a day's boss changes. The tests build their rows and
 * messages by hand. Errors on the console are collected in `logged` before each test, so the
 * complaints of a parser can be compared like any other result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameService } from '@/core/services/GameService';
import { hardestUnlocked } from './difficulties';
import { LingJianData } from './LingJianData';
import { Rotation } from './Rotation';
import { S_ljzc_12770, S_xhmt_12570 } from './records';
import { L_xhmt_tiaozhan, L_xhmt_zd, type SummonDifficulty } from './rows';
import { effectsOf, recyclingValue } from './treasures';

let logged: unknown[][];

beforeEach(() => {
  logged = [];
  // `void` drops the new length that `push` returns, so the mock gives back undefined like the
  // real function.
  vi.spyOn(console, 'error').mockImplementation((...line) => void logged.push(line));
});
afterEach(() => vi.restoreAllMocks());

function difficulty(id: number, nandu: string): SummonDifficulty {
  const row = new L_xhmt_zd();
  row.parse({ id, level: `lv.${id}`, nandu });
  return row;
}

// An abyss requirement has no step, so "2|40" leaves it at 0. An unknown type and an empty text
// give zeros and one complaint each.
test.each([
  ['1|3;5', [1, 3, 5], 0],
  ['1|3', [1, 3, 0], 0],
  ['2|40', [2, 40, 0], 0],
  ['3|7', [3, 0, 0], 1],
  ['', [0, 0, 0], 1],
])('a requirement of "%s" is read as %j', (nandu, expected, complaints) => {
  const { nandu_type, nandu_stage, nandu_step } = difficulty(7, nandu);
  expect([nandu_type, nandu_stage, nandu_step]).toEqual(expected);
  // The row's id is the second argument of the complaint. With none expected, `fill` works on an
  // empty array, so the log has to be empty too.
  expect(logged.map((line) => line[1])).toEqual(Array(complaints).fill(7));
});

test('bad columns are logged and stay empty', () => {
  const challenge = new L_xhmt_tiaozhan();
  // The cast lets a number through where a text belongs, and `text` is left out: two different
  // complaints, in the order in which the columns are read.
  challenge.parse({ title1: 'banner', title2: 5 as never });
  expect([challenge.title1, challenge.title2, challenge.text]).toEqual(['banner', '', '']);
  expect(logged).toEqual([['hd_xhmt_tiaozhan表的title2参数不是字符串'], ['hd_xhmt_tiaozhan表没有text参数']]);
});

test('the hardest difficulty follows the dungeon, and the abyss once its first row is reached', () => {
  const rows = ['1|1;5', '1|2;5', '1|3;5', '2|10', '2|20', '2|30'].map((nandu, i) => difficulty(i + 1, nandu));
  const at = (floor: number, chapter: number, stage: number) => hardestUnlocked(rows, { floor, chapter, stage });
  // Stage 4 of chapter 2 misses "2;5", so id 1 stands. Floor 9 lies under the first abyss row at
  // 10, so the dungeon still decides: chapter 3 is past "2;5", but stage 1 is short of "3;5",
  // which gives id 2.
  expect([at(0, 1, 2), at(0, 2, 4), at(0, 2, 5), at(9, 3, 1), at(0, 10, 6)]).toEqual([1, 1, 2, 2, 3]);
  // Floor 19 stays with the row for 10, as 20 isn't reached; floor 99 takes the highest row.
  expect([at(10, 1, 1), at(19, 9, 5), at(20, 1, 1), at(99, 1, 1)]).toEqual([4, 4, 5, 6]);
  expect(hardestUnlocked([], { floor: 5, chapter: 1, stage: 1 })).toBe(0);
});

test('a record remembers the boss that was there last', () => {
  const record = new S_xhmt_12570();
  const last = () => [record._12570_nandu_id_last, record._12570_lunhuan_id_last, record._12570_xingji_last];
  const state = { type: 0, click: 1, diaoluo_daily: 0, jinfu_duihuan: 0 };
  expect(last()).toEqual([-1, 0, 0]);
  // The first state counts even with a sealed boss, because nothing has been remembered before it.
  record.parse({ ...state, gwhd_boss_hp: 0, gwhd_nandu: 2, gwhd_lunhuan_id: 4, gwhd_xingji: 1 } as never);
  expect(last()).toEqual([2, 4, 1]);
  record.parse({ ...state, gwhd_boss_hp: 9000, gwhd_nandu: 3, gwhd_lunhuan_id: 5, gwhd_xingji: 5 } as never);
  record.parse({ ...state, gwhd_boss_hp: 0, gwhd_nandu: 1, gwhd_lunhuan_id: 6, gwhd_xingji: 0 } as never);
  // The boss with 9000 hp replaced the memory; the sealed one after it changed only the current
  // members.
  expect([last(), record.gwhd_nandu, record.of('nandu')]).toEqual([[3, 5, 5], 1, 1]);
  expect(new S_ljzc_12770()).toMatchObject({ ljzc_boss_num: 1, ljzc_baoqi_id: -1, _12770_isInit: false });
});

test('a treasure tells its effects for its quality, without rounding errors', () => {
  // At quality 2 the sum is made in hundredths first: (10 + 20) / 100 = 0.3, whereas 0.1 + 0.2
  // would miss it. The empty middle pair keeps its place, so Z gets (300 + 150) / 100 = 4.5.
  expect(effectsOf('10;20||300;150', 2)).toEqual([0.3, undefined, 4.5]);
  const data = new LingJianData();
  data.parse_hd_ljzc_baoqi({
    1: { id: 1, text2: '未知;伤害提高X%，每秒恢复Z%。', growth: '10;20||300;150', price: '10;20;40' } as never,
    2: { id: 2, text2: '未知' } as never,
  });
  expect(data.xls_hd_ljzc_baoqi_des2(1, 2)).toBe('伤害提高0.3%，每秒恢复4.5%。');
  expect(data.xls_hd_ljzc_baoqi_des2(2, 1)).toBe('===');
  // Quality 3 pays 40, and 25 percent more makes 50. A quality without a price pays 0.
  expect([data.cost_sell(1, 3, 25), recyclingValue([], 1, 0)]).toEqual([50, 0]);
});

test('the boss of a day is there until midnight, also when the clocks are changed', () => {
  vi.stubEnv('TZ', 'America/New_York');
  const at = (month: number, day: number, hour = 0) => new Date(2026, month - 1, day, hour).getTime();
  const rotation = new Rotation('');
  rotation.parse({ 1: { id: 1, timeStamp: at(11, 1) }, 2: { id: 2, timeStamp: at(11, 2) } } as never);
  const now = vi.spyOn(GameService, 'getServerTime');
  const bossAt = (time: number) => {
    now.mockReturnValue(time);
    return rotation.today()?.id;
  };
  // That day has 25 hours.
  expect([at(11, 1, 23), at(11, 2)].map(bossAt)).toEqual([1, 2]);
  // Restoring the mocks doesn't bring back the environment, so the time zone is reset here.
  vi.unstubAllEnvs();
});
