/*
 * Compares the quotation marks of the coin-bag question without a catalogue and with a zh-TW one.
 */
import { afterEach, expect, test } from 'vitest';
import { Catalogue } from '@/core/text/Catalogue';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { Room, routineQuestion } from './routineRooms';

// The catalogue is global and would translate the texts of later tests too.
afterEach(() => {
  GetTextUtil.gt = null;
});

test('a spoken question has the quotation marks of its language at both ends', () => {
  // A function, since the text has to be looked up again after the catalogue has changed.
  const question = () => routineQuestion(Room.coinBags, 1, false).text;
  const simplified = question();
  expect(simplified).toMatch(/^“[^”]+”\n“[^”]+”$/);
  GetTextUtil.gt = new Catalogue('zh-TW', () => 0);
  GetTextUtil.gt.load('myapp', { [simplified.slice(1, -1)]: '兩袋」\n「你要哪一個？' });
  expect(question()).toBe('「兩袋」\n「你要哪一個？」');
});
