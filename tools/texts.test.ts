/*
 * Checks the text tools on small made-up sources, then holds the real English texts to the list of
 * names. The samples are built with `String.raw`, so that backslashes reach the patterns as they
 * would stand in a file.
 */
import { expect, test } from 'vitest';
import { NAMES } from '#content/texts/kit/names';
import { englishTexts, findEntry, literalTexts, packageTexts, shownTexts, strayNames } from './texts';

test('texts are found in calls and in package data, as the player sees them', () => {
  const code = String.raw`
    GetTextUtil.gettext('确定');
    gettext("它\"说\"\n好", [1]);
    gettext(name); gettext('OK'); gettext(${'`第{0}层`'});
    const TABS = [{ title: '任务', page: 1 }]; open({ titles: ['签到', 'BOSS'] });`;
  // `name` is no literal, and 'OK' and 'BOSS' hold no Chinese character, so none of them is
  // listed.
  expect(shownTexts(code)).toEqual(['确定', '它"说"\n好', '第{0}层', '任务', '签到']);
  expect(packageTexts({ name: 'bag', rows: [{ text: '背包', src: 'a.png' }, '整理'] })).toEqual(['背包', '整理']);
});

test('all literals of a file, but nothing of its comments', () => {
  const code = String.raw`
    // it doesn't count: '注释'
    const names = { 攻: '攻击', b: "它\'s", c: 'http://x' }; /* '旧' */
    call(${'`第{0}层`'}, ${'`共$'}{n}层${'`'}); // 尾`;
  // The last template becomes one with `${n}` inside, and a text with a placeholder of that kind
  // is dropped.
  expect(literalTexts(code)).toEqual(['攻击', "它's", '第{0}层']);
});

test.each([
  ['背包', "背包: 'Bag',"],
  ['等级：\n{0}', String.raw`'等级：\n{0}':` + '\n' + `"It's: 'a'" + 'b',`],
  ['包', "包: 'Pack'"],
])('the entry of %j is found whole', (key, entry) => {
  const code = String.raw`export default { 背包: 'Bag', '等级：\n{0}':` + `\n"It's: 'a'" + 'b', 包: 'Pack' };`;
  const { start, end } = findEntry(code, key)!;
  expect(code.slice(start, end)).toBe(entry);
});

test('a thing has one name in English, in a sentence and alone', () => {
  const names = [{ of: /充值/, name: 'Top Up', not: /recharge/i }];
  const texts = { 充值: 'Top up', 去充值: 'Recharge now', 累计充值: 'In all', '充值 ': 'Pay' };
  // '充值 ' passes as 'Pay': the space left after removing the name means that it doesn't stand
  // alone, so only the `not` pattern counts.
  expect(strayNames(texts, names)).toEqual(['"去充值" is "Recharge now"; its name is "Top Up"']);
  expect(strayNames({ 充值: 'Pay' }, names)).toEqual(['"充值" is "Pay"; its name is "Top Up"']);
});

test('the names of the game, and one way to write apostrophes and seconds', async () => {
  const texts = await englishTexts();
  expect(strayNames(texts, NAMES)).toEqual([]);
  expect(Object.values(texts).filter((text) => /’|[\dXYc}] s\b/.test(text))).toEqual([]);
});
