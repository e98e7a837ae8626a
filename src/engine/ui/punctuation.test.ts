/*
 * Checks how texts are rewritten for drawing, with Latin marks off and on, and as pieces of a
 * longer text. The switch is state shared by the whole module, so it is turned off after each
 * test; the table's first expectation relies on that.
 */
import { afterEach, expect, test } from 'vitest';
import { punctuation, typeset } from './punctuation';

afterEach(() => {
  punctuation.latin = false;
});

// Neighbouring marks are replaced together: `】·` becomes `] ` and a dash with a hard blank before
// it, and the plain blank between them is dropped. The `x` in `640x480` stays because a digit
// stands before it.
test.each([
  ['The King’s “Fang”', 'The King\'s "Fang"'],
  ['Attack：340', 'Attack: 340'],
  ['【Basic】', '[Basic]'],
  ['【Night】Fang（2/4）：on', '[Night] Fang (2/4): on'],
  ['Lion·Grade 5', 'Lion\u00a0– Grade 5'],
  ['【Night】·Lion', '[Night]\u00a0– Lion'],
  ['Skill · 1', 'Skill\u00a0– 1'],
  ['Ow… that hurts…', 'Ow... that hurts...'],
  ['Ruby×5，Pearl×8……', 'Ruby\u00a0×5, Pearl\u00a0×8...'],
  [
    'Coins*80, Page+2, BladeLV.6, Attack:600 at 12:30',
    'Coins\u00a0×80, Page +2, Blade Lv\u00a06, Attack: 600 at 12:30',
  ],
  ['Origin Stone×2200, ×5', 'Origin Stone\u00a0×2200, ×5'],
  ['CV:Lin, LV:36', 'CV: Lin, Lv\u00a036'],
  ['LV：68', 'Lv\u00a068'],
  ['lv.42', 'Lv\u00a042'],
  ['LV.??', 'Lv\u00a0??'],
  ['Salvage gear(3/30), page(s)', 'Salvage gear (3/30), page(s)'],
  ['Lv.', 'Lv'],
  ['x20, Rewards X1.5M, Alex3 at 640x480', '×20, Rewards ×1.5M, Alex3 at 640x480'],
  ['x 10', '×10'],
  ['¥ 30, $ 0.99', '¥30, $0.99'],
  ['UID :100704', 'UID: 100704'],
  ['UID:karl', 'UID: karl'],
  ['你好，世界！', '你好，世界！'],
])('%s is drawn as %s in English, and as it stands in Chinese', (text, drawn) => {
  expect(typeset(text)).toBe(text);
  punctuation.latin = true;
  expect(typeset(text)).toBe(drawn);
});

test('a face is drawn with letters that fonts have', () => {
  punctuation.standIns.set('´ཀ`', '´Д`');
  expect(typeset('怪物已经嘎了 _(´ཀ`」∠)_')).toBe('怪物已经嘎了 _(´Д`」∠)_');
  expect(typeset('ཀ')).toBe('ཀ');
});

test('a label keeps the blank before a value in another colour', () => {
  punctuation.latin = true;
  expect(typeset('Attack：', { isLast: false })).toBe('Attack: ');
  // An opening bracket at the very end counts as joined to the word, since its number may follow
  // in the next piece.
  expect(typeset('Salvage gear(', { isLast: false })).toBe('Salvage gear (');
});

test('a count is parted from its name in another colour', () => {
  punctuation.latin = true;
  expect(['×3', 'x3', '*3', '/3'].map((text) => typeset(text, { before: 'Ruby' }))).toEqual([
    '\u00a0×3',
    '\u00a0×3',
    '\u00a0×3',
    '/3',
  ]);
  // Only a piece that ends in a small Latin letter counts as a word, so nothing is put between `5`
  // and the count.
  expect(typeset('×3', { before: '5' })).toBe('×3');
});
