import { expect, test } from 'vitest';
import { findEntry, literalTexts, packageTexts, shownTexts } from './texts';

test('texts are found in calls and in package data, as the player sees them', () => {
  const code = String.raw`
    GetTextUtil.gettext('确定');
    gettext("它\"说\"\n好", [1]);
    gettext(name); gettext('OK'); gettext(${'`第{0}层`'});`;
  expect(shownTexts(code)).toEqual(['确定', '它"说"\n好', '第{0}层']);
  expect(packageTexts({ name: 'bag', rows: [{ text: '背包', src: 'a.png' }, '整理'] })).toEqual(['背包', '整理']);
});

test('all literals of a file, but nothing of its comments', () => {
  const code = String.raw`
    // it doesn't count: '注释'
    const names = { 攻: '攻击', b: "它\'s", c: 'http://x' }; /* '旧' */
    call(${'`第{0}层`'}, ${'`共$'}{n}层${'`'}); // 尾`;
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
