/*
 * Checks how outgoing data is put into a server's language: first through `translated` alone, then
 * in a whole session on a server set to English, where a player's own words must come back
 * unchanged. The content files are opened beforehand, because the catalogues are read from them
 * synchronously on first use.
 */
import '#test/content';
import { beforeAll, expect, test } from 'vitest';
import { translated } from './language';
import { testPlayer } from './testPlayer';

beforeAll(() => contentFiles.open());

test.each([
  ['获得：召唤券×1，源初石×20', '獲得：召喚券×1，源初石×20'],
  ['没有译文的话', '没有译文的话'],
])('"%s" is sent to players in Taiwan as "%s"', (text, sent) => {
  expect(translated({ text, count: 1 }, 'zh-TW')).toEqual({ text: sent, count: 1 });
});

test("on an English server players' names and words are sent as they were typed, and only the game's own texts in English", async () => {
  const one = await testPlayer({ goods: { 210011: 1 } });
  one.server.language = 'en';
  one.ask(1321, { type: 1, newname: '米娅' });
  const { myrank, ranklist } = one.ask(12360, { type: 0 })!;
  expect([one.last(1401)!.name, one.ask(1400, {})!.name, myrank!.role_name]).toEqual(['米娅', '米娅', '米娅']);
  // One name in the ranking still has Han characters, and it is the player's own, which the
  // translation has passed over.
  expect(Object.values(ranklist!).filter(({ role_name }) => /\p{Script=Han}/u.test(role_name))).toHaveLength(1);

  // The second text fits so many nested forms that translating it would take for ever.
  for (const msg of ['金币', '获得：，×的'.repeat(30)]) {
    one.ask(1902, { channel: 1, name: '', msg, flag: true });
    expect(one.last(1902)).toMatchObject({ name: '米娅', msg });
    expect(one.ask(3610, { payid: msg, pf: '', info: '' })).toMatchObject({ payid: msg });
  }
  const [daily] = Object.values(one.ask(1942, { type: 0 } as never)!);
  expect(daily!.name).toMatch(/^[A-Z]/);
  const saved = one.ask(1942, { ...daily!, type: 1, id: 1, name: '金币' } as never)!;
  expect(saved[1]!.name).toBe('金币');
});
