import { expect, inject, test } from 'vitest';
import { Finger, serveBuilt } from './builtKit';
import { openBrowser } from './game';

/** A whole build, which brings its content; without one only the scripts are built, and the sample host has the rest. */
const whole = process.env.DIST;
const PATIENCE = 240_000;

/** Takes away what the oldest supported browsers lack (`build.target` in `vite.config.ts`). */
function growOld(): void {
  const lack = (owner: object, ...names: string[]) => {
    for (const name of names) Reflect.deleteProperty(owner, name);
  };
  lack(window, 'structuredClone');
  lack(URL, 'canParse', 'parse');
  lack(Object, 'hasOwn', 'groupBy');
  lack(Promise, 'withResolvers', 'try');
  lack(Array.prototype, 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with');
}

test('in the built client, fingers log in, fight in the dungeon, and roll the dice', { timeout: 900_000 }, async () => {
  const outDir = whole ?? '.cache/play';
  const host = inject('url');
  const server = await serveBuilt(outDir, whole ? null : host);
  const browser = await openBrowser();
  const context = await browser.newContext({
    viewport: { width: 640, height: 360 },
    hasTouch: true,
    isMobile: true,
    permissions: ['local-network-access'],
  });
  // What an operator does: names the game's servers.
  const all = { root: host, count: host, asset: host, cdnList: host };
  const settings = { services: { gn_ver1: all, gn_ver2: all, hw_ver1: all }, business: host, payment: host };
  if (whole) {
    const body = `window.gameSettings = ${JSON.stringify(settings)};`;
    await context.route('**/settings.js*', (route) => route.fulfill({ contentType: 'text/javascript', body }));
  }
  const page = await context.newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('response', (answer) => answer.ok() || errors.push(`${answer.status()} ${answer.url()}`));
  page.on('requestfailed', (request) => errors.push(`${request.failure()?.errorText} ${request.url()}`));
  await page.addInitScript("localStorage.setItem('game_yinsi', '1')");
  await page.addInitScript(growOld);
  await page.goto(`${server.url}?uid=player&branchRoot=./`);
  const finger = await Finger.on(page, PATIENCE);

  await finger.tap('btn_gameStart');
  await finger.tap('com_function/btn_dxc');
  await finger.tap('map/btn7');
  await finger.tap('panel/btn_start');
  // Closing the line-up saves it.
  await finger.tap('btn_close');
  await finger.reach('panel/btn_start', ['map/btn7', 'com_function/btn_dxc']);
  await finger.tap('panel/btn_start');
  await finger.tap('"进入地下城"');
  await finger.pull('test_joy', [0, -40], 3000);
  // A fight that has begun has to end first.
  await finger.reach('jiesuanmain/n26', ['huicheng/n5', 'btn_huicheng', 'com_skill/skill1_1']);

  await finger.reach('com_function/n139', ['jiesuanmain/n26']);
  await finger.tap('com_function/n139');
  await finger.tap('rukou/n18/#0');
  await finger.reach('dafuweng_ui/btn_die', ['rukou_ty1/n12']);
  await finger.tap('dafuweng_ui/btn_die');
  // Locked while the dice are out and the party walks.
  await finger.misses('dafuweng_ui/btn_die');
  await browser.close();
  await server.close();
  expect(errors).toEqual([]);
});
