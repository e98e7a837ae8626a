/*
 * Checks what `settings.ts` makes of an operator's `gameSettings`: full service addresses, a valid
 * language and the overseas default. Those settings are worked out once, at import, so `read`
 * loads the modules anew for each case.
 */
import { afterEach, expect, test, vi } from 'vitest';

const SERVER = 'https://game.example/';
const HERE = 'http://localhost/';

/** The client's settings with what an operator has written. */
async function read(gameSettings: unknown) {
  // Without the reset, a second import would return the settings of the case before. The global
  // has to be in place before the import, too.
  vi.resetModules();
  vi.stubGlobal('gameSettings', gameSettings);
  const [{ settings }, { ARY_SERVER }] = await Promise.all([import('./settings'), import('./launch/services')]);
  return { settings, services: ARY_SERVER };
}
const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
afterEach(() => {
  vi.unstubAllGlobals();
  // Complaints are counted per case, so earlier ones must not add up.
  complain.mockClear();
});

test.each([
  [{ root: SERVER, asset: SERVER }, { root: SERVER, count: HERE, asset: SERVER, cdnList: HERE }, 0],
  [{ root: 'https://game.example/eu', count: 'eu' }, { root: `${SERVER}eu/`, count: `${HERE}eu/` }, 0],
  [{ root: 'https://' }, { root: HERE }, 1],
])('the services %o', async (gn_ver2, addresses, complaints) => {
  const { services } = await read({ services: { gn_ver2 } });
  expect(services.gn_ver2).toMatchObject(addresses);
  expect(services.gn_ver1.root).toBe(HERE);
  expect(complain).toHaveBeenCalledTimes(complaints);
});

test('a language that there is not counts as not set, and the console says so', async () => {
  expect((await read({ language: 'en' })).settings.language).toBe('en');
  expect((await read({ language: 'EN' })).settings.language).toBeUndefined();
  expect(complain).toHaveBeenCalledWith(expect.stringContaining('zh-CN, en, zh-TW'));
});

test('the overseas edition speaks traditional Chinese from the launch page on, unless told otherwise', async () => {
  const languages: unknown[] = [];
  // Only an unset language is filled in.
  for (const given of [{ overseas: true }, { overseas: true, language: 'en' }, {}]) {
    languages.push((await read(given)).settings.language);
  }
  expect(languages).toEqual(['zh-TW', 'en', undefined]);
});
