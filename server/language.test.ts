import '#test/content';
import { beforeAll, expect, test } from 'vitest';
import { translated } from './language';

beforeAll(() => contentFiles.open());

test.each([
  ['获得：召唤券×1，源初石×20', '獲得：召喚券×1，源初石×20'],
  ['玩家自己写的话', '玩家自己写的话'],
])('"%s" is sent to players in Taiwan as "%s"', (text, sent) => {
  expect(translated({ text, count: 1 }, 'zh-TW')).toEqual({ text: sent, count: 1 });
});

test('a text that fits many forms, one within the other, is given up before all of them are tried', () => {
  const text = '获得：，×的'.repeat(30);
  expect(translated({ text }, 'zh-TW')).toEqual({ text });
});
