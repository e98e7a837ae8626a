/*
 * Checks the text helpers reached through StringUtil, from durations and dates to bytes and
 * weighted picks. Durations and number forms share one scheme: each row of a text table names a
 * member, and its columns line up with a list of inputs, many of them at borders where a form
 * changes. Expected texts are in the source language unless a test installs an English catalogue.
 */
import { afterEach, describe, expect, test } from 'vitest';
import englishTexts from '#content/texts/core';
import { setRandom } from '@/engine/random';
import { ActivityTimes } from '../time/ActivityTimes';
import { Catalogue } from './Catalogue';
import { GetTextUtil } from './GetTextUtil';
import { StringUtil } from './StringUtil';

// The random source and the catalogue live outside the tests, so what one test sets would
// otherwise reach the next.
afterEach(() => {
  setRandom();
  GetTextUtil.gt = null;
});

/**
 * Cells are split at spaces, so no expected text in a table may contain one.
 */
const table = (text: string) =>
  text
    .trim()
    .split('\n')
    .map((line) => line.trim().split(/ +/));

describe('durations', () => {
  const seconds = [0, 59, 60, 61, 3599, 3600, 3601, 3660, 86_400, 86_401, 90_000];
  const rows = table(`
    timeStamp 0秒 59秒 60秒 1分1秒 59分59秒 60分0秒 1小时0分1秒 1小时1分0秒 24小时0分0秒 1天0小时0分1秒 1天1小时0分0秒
    timeStamp2 0秒 59秒 60秒 1分1秒 59分59秒 60分0秒 1小时0分1秒 1小时1分0秒 24小时0分0秒 1天 1天
    timeStamp3 0秒 59秒 60秒 1分1秒 59分59秒 60分0秒 60分1秒 1时1分 24时0分 24时0分 1天1时0分
    timeStamp5 0秒 59秒 60秒 1分1秒 59分59秒 60分0秒 60分1秒 1时 24时 24时 1天
    timeStamp4 00:00 00:59 01:00 01:01 59:59 01:00:00 01:00:01 01:01:00 24:00:00 24:00:01 25:00:00
    timeStamp7 00:00:00 00:00:59 00:01:00 00:01:01 00:59:59 01:00:00 01:00:01 01:01:00 24:00:00 24:00:01 25:00:00
    SecondToTime 00:00:00 00:00:59 00:01:00 00:01:01 00:59:59 1:00:00 1:00:01 1:01:00 24:00:00 24:00:01 25:00:00
    Sec2Timehhss 00:00 00:59 01:00 01:01 59:59 60:00 60:01 61:00 1440:00 1440:01 1500:00
    timeViewStr 00秒 59秒 01分00秒 01分01秒 59分59秒 01小时00分 01小时00分 01小时01分 1天00小时 1天00小时 1天01小时
    timeViewStrShort 00秒 59秒 01分 01分 59分 01小时 01小时 01小时 1天 1天 1天
    timeViewStrShort2 1分 1分 01分 01分 59分 01小时 01小时 01小时 1天 1天 1天
    timeViewStr2 00分 00分 01分 01分 59分 01小时00分 01小时00分 01小时01分 1天00小时00分 1天00小时00分 1天01小时00分
    timeViewStr3 0小时 0小时 0小时 0小时 0小时 1小时 1小时 1小时 1天 1天 1天
    secondToDay 0天 0天 0天 0天 0天 0天 0天 0天 1天 1天 1天`);

  test.each(rows)('%s', (member, ...wanted) => {
    const form = StringUtil[member as 'timeStamp3'];
    // The member is called without its class, so the forms in these rows must work without this.
    expect(seconds.map((value) => form(value))).toEqual(wanted);
  });

  test('the steps and inputs between the rows of the table', () => {
    // The form changes at 3660 and at 90000 seconds, so 3659 still counts 60 minutes and 89999
    // still 24 hours.
    expect([3659, 89_999].map(StringUtil.timeStamp3)).toEqual(['60分59秒', '24时59分']);
    expect([StringUtil.timeStamp('3601'), StringUtil.timeStamp2('3601.9')]).toEqual(['1小时0分1秒', '1小时0分1秒']);
    expect([999, 61_000, 3_600_000].map(StringUtil.SecondToTime2)).toEqual(['0秒', '1分1秒', '1时0秒']);
    expect([60, 61, 90_061].map(StringUtil.timeStamp6)).toEqual([null, [0, 1], [25, 1]]);
    expect([StringUtil.timeStamp3, StringUtil.timeStamp4, StringUtil.timeStamp7].map((form) => form(-5))).toEqual([
      '0秒',
      '00:00',
      '00:00:00',
    ]);
    expect(StringUtil.SecondToTime(3661.7, '.')).toBe('1.01.01');
  });
});

test('dates in the device time zone, with the month and day as they are', () => {
  // Built from local parts, so the expected texts hold in whatever time zone the tests run; month
  // 0 is January.
  const ms = new Date(2026, 0, 5, 7, 8, 9).getTime();
  expect(StringUtil.Timestamp2day(ms)).toBe('2026-1-5 07:08:09');
  expect(StringUtil.Timestamp3day(ms)).toBe('2026/1/5 07:08:09');
  expect(StringUtil.Timestamp4day(ms)).toEqual(['2026-1-5', '07:08']);
});

test('English dates have the month first', () => {
  const ms = new Date(2026, 0, 5, 7, 8, 9).getTime();
  GetTextUtil.gt = new Catalogue('en-US', () => 0);
  GetTextUtil.gt.load('myapp', englishTexts);
  const names = [1, 2, 3, 4].map((style) => ActivityTimes.getTimeName(ms, style));
  expect(names).toEqual(['1/5', '1/5', '1/5', '01/05/2026 07:08']);
  expect(StringUtil.Timestamp3day(ms)).toBe('1/5/2026 07:08:09');
  expect(StringUtil.Timestamp4day(ms)).toEqual(['1/5/2026', '07:08']);
});

describe('large numbers', () => {
  const numbers = [
    999, 1000, 9999, 10_000, 12_345, 99_999, 100_000, 234_567, 1_234_567, 12_300_000, 99_999_999, 100_000_000,
    150_000_000,
  ];
  // getWanFont cuts while getWanFont2 and getWanFont3 round, so 99999999 reads 9999万, 10000.00万
  // and 10000万. getShortFont chooses its decimals from cut digits but rounds when writing: 9999 is
  // 9.99 thousands by cutting, gets two decimals and becomes 10.00k.
  const rows = table(`
    getWanFont 999 1000 9999 10000 12345 99999 10万 23万 123万 1230万 9999万 1亿 1亿
    getWanFont_Fixed 999 1000 9999 10000 12345 99999 10万 23.46万 123.5万 1230万 9999万 1亿 1.50亿
    getWanFont2 999 1000 9999 1.00万 1.23万 10.00万 10.00万 23.46万 123.46万 1230.00万 10000.00万 1.00亿 1.50亿
    getWanFont3 999 1000 9999 10000 12345 99999 100000 234567 123万 1230万 10000万 1亿 2亿
    getShortFont 999 1k 10.00k 10k 12.3k 100.0k 100k 235k 1.23M 12.3M 100.0M 1亿 1.5亿`);

  test.each(rows)('%s', (member, ...wanted) => {
    const form = StringUtil[member as 'getWanFont2'];
    expect(numbers.map((value) => form(value))).toEqual(wanted);
  });

  test('a threshold of its own, few decimals, whole units', () => {
    expect([10_000, 99_999].map((value) => StringUtil.getWanFont(value, 10_000))).toEqual(['1万', '9万']);
    expect([2300, 1_200_000, 1_005_000].map(StringUtil.getShortFont)).toEqual(['2.3k', '1.2M', '1M']);
    expect([99_999_999, 123_456_789].map(StringUtil.getShortNum)).toEqual(['99999999', '12345w']);
    expect(StringUtil.getShortNum2(123_456_789)).toBe('12345万');
  });

  test('English counts in thousands', () => {
    GetTextUtil.gt = new Catalogue('en-US', (count) => (count === 1 ? 0 : 1));
    // The arrow is needed: passed directly, getWanFont would take the index from map as its
    // threshold.
    expect([99_999, 234_567, 999_999, 1_999_999, 1_500_000_000].map((value) => StringUtil.getWanFont(value))).toEqual([
      '99999',
      '234k',
      '999k',
      '1.99M',
      '1.5B',
    ]);
  });

  // Two decimals appear only if both numbers have equally many digits and the same whole count of
  // the unit. 15000 and 19000 are both 1万 when cut, so they become 1.50 and 1.90; 15000 and 29000
  // already differ.
  test.each([
    [15_000, 19_000, '1.50万/1.90万'],
    [15_000, 150_000, '1万/15万'],
    [150_000_000, 190_000_000, '1.50亿/1.90亿'],
    [0, 19_000, '0/1万'],
    [15_000, 29_000, '1万/2万'],
  ])('held %d of %d needed: %s', (held, needed, wanted) => {
    expect(StringUtil.expendGetWanFont(held, needed)).toBe(wanted);
  });

  // Only the first row has its price rebuilt, as 36000 / 10000 with one decimal. The others return
  // early: a whole multiple, a decimal point already there, a price below 10000.
  test.each([
    [1_266_000, 36_000, '126万/3.6万'],
    [1_266_000, 20_000, '126万/2万'],
    [35_000, 36_000, '3.50万/3.60万'],
    [5, 10, '5/10'],
  ])('who holds %d sees the whole price of %d: %s', (held, needed, wanted) => {
    expect(StringUtil.getPriceFont(held, needed)).toBe(wanted);
  });

  test('enough is green, too little red', () => {
    expect(StringUtil.getConsume(5, 5)).toBe('[color=#01e906]5/5[/color]');
    expect(StringUtil.getConsume(4, 100_000)).toBe('[color=#FF0000]4/10万[/color]');
  });

  test('decimals', () => {
    // 1.005 is stored slightly below its written value and rounds down, while 0.125 is exact and
    // its tie goes up.
    expect([StringUtil.str2Point1(1.005, 2), StringUtil.str2Point1(0.125, 2), StringUtil.str2Point1('12')]).toEqual([
      '1.00',
      '0.13',
      '12.0',
    ]);
    expect([StringUtil.str2Point2(12.34), StringUtil.str2Point2(12), StringUtil.str2Point2(1.25, 1)]).toEqual([
      '12.3',
      '12',
      '1.3',
    ]);
  });

  test.each(
    table(`0 零
      7 七
      10 一十
      11 一十一
      20 二十
      101 一百零一
      110 一百一十
      1001 一千零零一
      1010 一千零一十
      10000 一万
      10001 一万零一
      10010 一万零一十
      15000 一万五千
      100000 一十万
      123456 一十二万三千四百五十六`),
  )('%s in numerals', (number, wanted) => {
    // A rest below 1000 gets one zero in front: 10010 leaves 10, read as 010, which gives 零一十. For
    // 10000 the rest 0 becomes 00, whose zeros are all stripped, so no 零 follows 万.
    expect(StringUtil.toChinesNum(number!)).toBe(wanted);
  });
});

test('skill descriptions take their values for the level', () => {
  const parameters = '100;50|1234;0||200;100|1;0|9;9';
  // At level 3 the first pair gives 100 + 50 × 3 = 250, shown in hundredths as 2.5, and Z gets 200
  // + 100 × 3 = 500, shown as 5. The second X stays.
  expect(StringUtil.makeSkillMsg('X点，Y%，Z秒，C次，X', parameters, 3)).toBe('2.5点，12.34%，5秒，0.01次，X');
  expect(StringUtil.makeSkillMsg('只有Y', parameters, 3)).toBe('');
  expect(StringUtil.makeSkillMsg('X', '', 3)).toBe('X');
});

test('white space', () => {
  expect(StringUtil.trim('\u3000\ufeff a b \n')).toBe('a b');
  expect(StringUtil.fulltrim('  a \nb\nc  d\n\n')).toBe('ab c d');
  expect(StringUtil.wrapLine('a\\nb\\nc')).toBe('a\nb\\nc');
});

test('bytes', () => {
  // Each UTF-16 unit leaves its low byte: 中 is 4E2D and gives 2D, and 😀 takes two units, D83D and
  // DE00, which give 3D and 00.
  expect([...StringUtil.encodeText('12^é中😀')]).toEqual([49, 50, 94, 0xe9, 0x2d, 0x3d, 0x00]);
  for (const length of [0, 1, 2, 3, 4]) {
    const bytes = Uint8Array.from({ length }, (_, i) => 250 + i);
    const text = StringUtil.uint8ArrayToBase64(bytes);
    expect(text).toBe(Buffer.from(bytes).toString('base64'));
    expect(StringUtil.base64ToUint8Array(text)).toEqual(bytes);
  }
});

test('picks by weight', () => {
  const pick = (at: number) => {
    setRandom(() => at);
    return StringUtil.getStrResult('11;1| 22;0 |33;3');
  };
  // The weights add up to 4, so 0.25 lands on 1, which still belongs to 11, and 0.26 passes on to
  // 33; 22 has weight 0 and is skipped.
  expect([0, 0.25, 0.26, 0.99].map(pick)).toEqual(['11', '11', '33', '33']);
  expect(StringUtil.getStrResult('')).toBe('');
  // When all weights are 0 the first entry wins; a weight that isn't a number empties the result.
  expect(StringUtil.getStrResult('5;0|6;0')).toBe('5');
  expect(StringUtil.getStrResult('5;1|6;x')).toBe('');
});

test('random numbers reach both ends', () => {
  const draws = [0, 0.49, 0.9999].map((at) => {
    setRandom(() => at);
    return [StringUtil.getRandomNum(1, 3), StringUtil.getRan2(1, 3)];
  });
  expect(draws).toEqual([
    [1, 1],
    [2, 2],
    [3, 3],
  ]);
});
