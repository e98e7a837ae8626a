/*
 * Runs one shared filter through refusal, masking and the symbol check. Refusal searches the raw
 * text, while masking first removes backslashes, so the two can disagree about a text: ba\d is not
 * refused but is masked as *.
 */
import { expect, test } from 'vitest';
import { FilterWordConfig } from './FilterWordConfig';

const filter = new FilterWordConfig();
// The longer word must precede 坏: were 坏 replaced first, 坏蛋 would end as *蛋.
filter.parseData(['坏蛋', 'a.b', 'x*', '坏', '', 'bad']);

test.each([
  ['坏蛋', true, '*'],
  ['大坏蛋和坏蛋', true, '大*和*'],
  ['坏人', true, '*人'],
  ['a.b', true, '*'],
  ['aXb', false, 'aXb'],
  ['Bad', false, 'Bad'],
  ['第一\\n行', true, '第一n行'],
  ['第一<br>行', true, '第一<br>行'],
  ['ba\\d', false, '*'],
  ['好名字', false, '好名字'],
  ['', false, ''],
])('%s refused: %s, masked: %s', (text, refused, masked) => {
  expect(filter.isFilter(text)).toBe(refused);
  expect(filter.changeFilter(text)).toBe(masked);
});

test('without a list everything passes', () => {
  const empty = new FilterWordConfig();
  expect([empty.isFilter('坏蛋'), empty.changeFilter('坏\\蛋')]).toEqual([false, '坏\\蛋']);
});

test('special symbols', () => {
  const bad = ' !"#$%&\'()*+,-./:;<=>?@[\\]^_`{|}~！￥…（）—【】｛｝；‘：“”，。《》？～';
  expect([...bad].filter((char) => !filter.containsSpecialSymbols(`a${char}`))).toEqual([]);
  expect([...'　’、·aZ09中あé'].filter((char) => filter.containsSpecialSymbols(char))).toEqual([]);
});
