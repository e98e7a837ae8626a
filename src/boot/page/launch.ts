import { inflateSync } from 'fflate';
import { serviceUrl, settings } from '@/core/settings';
import './olderBrowsers';
import './bridge';
import { hideFailure, showFailure, showOverlay } from './overlay';
import { addScript, getBytes, getFreshJson } from './requests';
import { page } from './values';
import { versioned } from './versions';

/** The launch page: shows how far the start has come, and brings the engine bundle in. */

const BUNDLE = 'merger.min.js';
const COMPRESSED = 'merger.bin';
/** Two bytes that nobody reads stand before the compressed text. */
const HEADER = 2;

interface Steps {
  first: readonly number[];
  compressed: readonly number[];
  bridge: readonly number[];
  plain: readonly number[];
}

const STANDARD: Steps = {
  first: [10, 30, 35, 50, 55],
  compressed: [61, 95],
  bridge: [62, 74, 79, 85, 98],
  plain: [63, 76, 99],
};
/** What each kind of page shows at its steps; undefined where the step is left out. */
const STEPS: Readonly<Record<string, Steps>> = {
  standard: STANDARD,
  narrow: { ...STANDARD, bridge: [62, 74, 0, 85, 98] },
  debug: { first: [10, 0, 0, 50, 55], compressed: [60, 95], bridge: [65, 0, 0, 0, 100], plain: [65, 0, 100] },
};

const { steps = 'standard', overlay, versions } = document.querySelector<HTMLElement>('.player')!.dataset;

function show(way: keyof Steps, step: number): void {
  const percent = (STEPS[steps] ?? STANDARD)[way][step];
  if (percent) page.showLoadProgress?.(percent);
}

const lose = (): void => showFailure('files');

/** Calls back with a file that has come; it may be damaged. */
const reading =
  <T>(read: (file: T) => void) =>
  (file: T): void => {
    try {
      read(file);
    } catch (error) {
      console.error(error);
      lose();
    }
  };

page.loadScriptFromUrl = addScript;
page.loadScriptFromMemory = (text, done) => {
  const address = URL.createObjectURL(new Blob([text], { type: 'text/javascript' }));
  const run = () => {
    URL.revokeObjectURL(address);
    done();
  };
  addScript(address, run, lose);
};

/** The values that the shell has set on the page stay. Versions it may also tell when asked; the rest gets defaults. */
function defineValues(): void {
  // In an app the page lies beside the resource folder, at file:///android_asset/game/. A complete web address would
  // keep newer copies of resources out.
  const assetsUrl = 'resource/';
  const told = (ask?: () => unknown) => String(ask?.() || '2');
  const { getCDNVersion, getRVersion, getAssetCnd } = page;
  const versions = {
    cdnAssetVersion: told(getCDNVersion),
    RVersion: told(getRVersion),
    assetCnd: told(getAssetCnd),
  };
  Object.assign(page, { debug: 1, assetsUrl, ...versions, ...definedValues() });
}

function definedValues(): Partial<typeof page> {
  const { debug, assetsUrl, cdnAssetVersion, RVersion, assetCnd } = page;
  const all = Object.entries({ debug, assetsUrl, cdnAssetVersion, RVersion, assetCnd });
  return Object.fromEntries(all.filter(([, value]) => value !== undefined));
}

const addBundle = (url: string, done: () => void): void =>
  addScript(versioned(url) ?? `${url}?${Date.now()}`, done, lose);

const canDraw = (): boolean =>
  ['webgl2', 'webgl'].some((kind) => document.createElement('canvas').getContext(kind) !== null);

async function start(): Promise<void> {
  hideFailure();
  try {
    // In an old browser the bundle fails, and this function is missing.
    await page.runEngine!();
  } catch (error) {
    console.error(error);
    showFailure(canDraw() ? 'browser' : 'graphics');
  }
}

function loadCompressed(): void {
  show('compressed', 0);
  const run = (bytes: Uint8Array) =>
    page.loadScriptFromMemory!(new TextDecoder().decode(inflateSync(bytes.subarray(HEADER))), start);
  getBytes(COMPRESSED, reading(run), lose);
  show('compressed', 1);
}

/** The copy inside the app, or a newer one on the content server. */
function newestBundle(list: Readonly<Record<string, string>>): string {
  const entry = list[BUNDLE];
  const isPackaged = Number.parseInt(entry ?? '', 10) <= Number.parseInt(page.RVersion!, 10);
  const url = isPackaged ? BUNDLE : page.assetCnd + BUNDLE;
  console.log(`baseVLib:${entry}`, url);
  return url;
}

function loadNewest(): void {
  show('bridge', 0);
  const version = page.cdnAssetVersion!;
  const { asset } = steps === 'debug' ? settings.services.gn_ver2 : settings.services.gn_ver1;
  const list = `${serviceUrl(asset)}korvanil_weixin/release_korvanil/${version}/${version}.json`;
  const takeList = (text: string) => {
    show('bridge', 1);
    page.baseVLib = JSON.parse(text) as Record<string, string>;
    show('bridge', 2);
    addBundle(newestBundle(page.baseVLib), () => {
      show('bridge', 3);
      void start();
      show('bridge', 4);
    });
  };
  page.loadCDN!(list, reading(takeList), lose);
}

async function loadPackaged(): Promise<void> {
  show('plain', 0);
  // Set in pages that `npm run build` has written.
  if (versions) page.fileVersions = (await getFreshJson(versions)) ?? undefined;
  // The list of an iOS shell names the release: engine and game module must be of the same one.
  addBundle(page.baseVLib?.[BUNDLE] ? newestBundle(page.baseVLib) : BUNDLE, () => {
    show('plain', 1);
    void start();
    show('plain', 2);
  });
}

const VERSIONS = ['getRVersion', 'getAssetCnd', 'getCDNVersion'];

document.getElementById('late')?.remove();
if (settings.language) document.documentElement.lang = settings.language;
showOverlay(overlay);
show('first', 0);
for (const script of settings.pageScripts) addScript(script, () => {});
show('first', 1);
defineValues();
show('first', 2);
show('first', 3);
show('first', 4);
if (page.debug === 0) loadCompressed();
else if (VERSIONS.every((name) => page.Q4SDK?.[name])) loadNewest();
else void loadPackaged();
