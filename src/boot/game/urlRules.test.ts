/*
 * Checks which kind an address is given and where each of the mapping rules sends it. Every base
 * address has its own short prefix (app/, cdn/, web/, host/), so the expected text shows the
 * chosen source. The launch info and page values are shared objects that the rules read at each
 * call; they are set anew before each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { page } from '../page/values';
import { hasNewer, kindOf, miniGameUrl, pickUrl, plainUrl } from './urlRules';

const info = WebParamInfo.getInfo();
type Packs = 'off' | 'maps' | 'all';
/**
 * 'all' leaves stateVer_zipMap off, because stateVer_zipRes alone covers maps too. canMaps is a
 * separate switch, read only for maps when there is a version list.
 */
const packs = (state: Packs, canMaps = true) =>
  provide({
    ConfigUtil: {
      resExtra_start: state !== 'off',
      stateVer_zipMap: state === 'maps',
      stateVer_zipRes: state === 'all',
      sdk_canzip_map: canMaps,
    },
  } as never);

/**
 * Measured against app version 2: '3' is newer, '2' is not, and 'x' parses to NaN, for which every
 * comparison is false.
 */
const VERSIONS = {
  'resource/new.png': '3',
  'resource/same.png': '2',
  'resource/odd.png': 'x',
  'main.min.js': '3',
  'figures.min.js': '2',
};

beforeEach(() => {
  Object.assign(info, { assetsUrl: 'app/', assetCnd: 'cdn/', gameUrl: 'web/', appRVersion: 2, baseVLib: VERSIONS });
  Object.assign(page, { assetsUrl: 'file:///android_asset/game/resource/', baseUrl: 'host/', verLib: undefined });
  packs('off');
});
afterEach(() => {
  info.baseVLib = null;
});

const SCENE = 'resource/assets/scene3/1/2.png';

// Of the pack files, eff/12/12.png has a folder of its own below eff/ and so comes from the
// content base. For eff/12.png no folder follows, so the version list decides, and as it isn't
// listed there it comes from the app. With packs for maps alone, the same effect is an ordinary
// resource of kind 11.
test.each<[url: string, kind: number, mapped: string, packs?: Packs]>([
  ['https://a/resource/b.png', 0, 'https://a/resource/b.png'],
  ['./jsonVersion.txt', 1, './jsonVersion.txt'],
  ['resource/config/ver_app.json?1', 1, 'resource/config/ver_app.json?1'],
  ['extra/a.txt', 2, 'file:///android_asset/game/resource/extra/a.txt'],
  ['figures.min.js', 5, 'file:///android_asset/game/figures.min.js'],
  ['main.min.js', 6, 'cdn/main.min.js'],
  // Only a newer version is worth a download.
  ['resource/new.png?0.5', 11, 'cdn/resource/new.png'],
  ['resource/same.png', 11, 'app/same.png'],
  ['resource/odd.png', 11, 'app/odd.png'],
  ['resource/unlisted.png', 11, 'app/unlisted.png'],
  [SCENE, 11, 'app/assets/scene3/1/2.png'],
  [SCENE, 9, `cdn/${SCENE}`, 'maps'],
  [SCENE, 9, `cdn/${SCENE}`, 'all'],
  ['resource/assets/eff/12/12.png', 10, 'cdn/resource/assets/eff/12/12.png', 'all'],
  ['resource/assets/eff/12.png', 10, 'app/assets/eff/12.png', 'all'],
  ['resource/assets/eff/12/12.png', 11, 'app/assets/eff/12/12.png', 'maps'],
])('%s is of the kind %i and comes from %s (packs: %s)', (url, kind, mapped, state = 'off') => {
  packs(state);
  expect([kindOf(url), pickUrl(url)]).toEqual([kind, mapped]);
});

// Without a list, kinds 3 and 4 end in the current time, hence the patterns. Pack files get no
// such ending.
test.each<[url: string, kind: number, mapped: RegExp, packs?: Packs]>([
  ['resource/a.png?0.5', 3, /^web\/resource\/a\.png\?0\.5\?\d+$/],
  ['main.min.js', 4, /^web\/main\.min\.js\?\d+$/],
  [SCENE, 7, /^cdn\/resource\/assets\/scene3/, 'maps'],
  ['resource/mapdata/1_a.ini', 8, /^cdn\/resource\/mapdata/, 'all'],
])('without a version list %s is of the kind %i', (url, kind, mapped, state = 'off') => {
  info.baseVLib = null;
  packs(state);
  expect(kindOf(url)).toBe(kind);
  expect(pickUrl(url)).toMatch(mapped);
});

// The key is the folder, with '' for the top, and the leading './' and the old query are dropped
// before the lookup. A file that isn't listed falls back to the time.
test('what a build has listed keeps its address until it changes', () => {
  info.baseVLib = null;
  page.fileVersions = { '': { 'main.min.js': 'k3' }, 'resource/ui': { 'bag.json': 'x7' } };
  const urls = ['main.min.js', './resource/ui/bag.json?0.5', 'resource/ui/bag.json'];
  expect(urls.map((url) => pickUrl(url))).toEqual([
    'web/main.min.js?k3',
    'web/resource/ui/bag.json?x7',
    'web/resource/ui/bag.json?x7',
  ]);
  expect(plainUrl('resource/ui/bag.json', null)).toBe('web/resource/ui/bag.json?x7');
  expect(pickUrl('resource/ui/new.json')).toMatch(/^web\/resource\/ui\/new\.json\?\d+$/);
  page.fileVersions = undefined;
});

// The address is still of the map kind, but without unpacking the version list decides, and an
// unlisted file comes from the app.
test('maps wait for packs that the host can unpack', () => {
  packs('all', false);
  expect(pickUrl(SCENE)).toBe('app/assets/scene3/1/2.png');
});

// Differs from pickUrl in two cases: an unlisted resource keeps its address, and 'x' counts as
// newer because NaN <= 2 is false. x/main.min.js lies outside the resource folder and isn't
// exactly a script's name, so it only gets the page's prefix.
test.each([
  ['resource/lang.xml', 'resource/lang.xml'],
  ['resource/unlisted.png', 'resource/unlisted.png'],
  ['resource/same.png', 'app/same.png'],
  ['resource/odd.png', 'cdn/resource/odd.png'],
  ['x/main.min.js', 'file:///android_asset/game/resource/x/main.min.js'],
  ['main.min.js', 'cdn/main.min.js'],
])('the plain rule maps %s to %s', (url, mapped) => {
  packs('off', false);
  expect(plainUrl(url, ['lang.xml'])).toBe(mapped);
});

// A resource without an entry goes to folder 0; an address outside the resource folder stays as it
// is.
test('mini-game hosts keep each version in a folder of its own', () => {
  page.verLib = { 'resource/a.png': '7' };
  expect(['resource/a.png', 'resource/b.png', 'b.png'].map(miniGameUrl)).toEqual([
    'host/7/resource/a.png',
    'host/0/resource/b.png',
    'b.png',
  ]);
});

// Only own entries of the list count, not what every object inherits.
test('names of the language itself are no entries of the version list', () => {
  expect(hasNewer('constructor')).toBe(false);
});
