/*
 * Runs the client from the loading screen to the town while files, servers, logins or app kits
 * fail, and checks what the player is told and can do about it. launch sets up the page's globals
 * and storage, wraps both ways of fetching with a chosen fault and starts GameLoad. start and
 * inGame then carry the player on, and comes waits in real time for what can't be hurried. Modules
 * are loaded afresh for each launch, so engine parts must be imported after it and not at the top.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import type { TestGame } from '#test/kit';
import type { Settings } from '@/core/settings';

/** What a player sees when the way in goes wrong. Each test has a client of its own, from the first script on. */

const RELOAD = '"重新加载"';
const NOT_LOADED = '游戏文件加载失败';
/**
 * Without the eager option these are functions that import. launch calls them after the modules
 * were reset, so that the features register anew.
 */
const features = import.meta.glob(['../**/index.ts', '!../engine/**']);

/**
 * A fault that hangs never answers, so that a timeout has to notice it; the others are refused at
 * once. "once" spares the later requests.
 */
type Fault = 'once' | 'hangs once' | 'always' | 'always hangs';

interface Launch {
  /** A part of an address, and how it fails. */
  faulty?: readonly [file: string, fault: Fault];
  settings?: Partial<Settings>;
  /** The account that the page remembers; its owner has consented. */
  account?: string;
  /** The query of the launch page. */
  search?: string;
}

let game: TestGame;
/**
 * Stands in for each way to load the page anew, so that one count covers them all.
 */
const reloaded = vi.fn();

afterEach(async () => {
  // Errors are provoked here on purpose, so the recorded ones are dropped.
  game.errors.length = 0;
  await game.stop();
  vi.unstubAllGlobals();
  reloaded.mockClear();
});

async function launch({ faulty, settings, account = 'mira', search = '' }: Launch = {}) {
  // The order matters: modules are reset first, then the globals are set, and then the client is
  // imported, as its modules may read the globals while they load.
  vi.resetModules();
  vi.stubGlobal('gameSettings', settings);
  vi.stubGlobal('refreshPage', reloaded);
  vi.stubGlobal('location', { search, href: 'http://localhost/', reload: reloaded, replace: reloaded });
  game = await (await import('#test/kit')).startGame({ account: false });
  game.server.language = settings?.language ?? 'zh-CN';
  for (const load of Object.values(features)) await load();
  const { Http, res, stage } = await import('@/engine');
  const { localStore } = await import('@/engine/storage');
  // An empty account leaves out the consent as well, which makes a player who is here for the
  // first time.
  if (account) {
    localStore.set('web_uid', account);
    localStore.set('game_yinsi', '1');
  }
  let failures = 0;
  const fetched: string[] = [];
  const sabotaged =
    <Rest extends unknown[], Result>(get: (address: string, ...rest: Rest) => Promise<Result>) =>
    (address: string, ...rest: Rest): Promise<Result> => {
      fetched.push(address);
      // Counts each request for the faulty file, also those let through. With "once" the first
      // finds 0 and fails, the second finds 1 and passes, and the count is then 2.
      if (!faulty || !address.includes(faulty[0]) || (failures++ && faulty[1].endsWith('once'))) {
        return get(address, ...rest);
      }
      return faulty[1].includes('hangs') ? new Promise(() => {}) : Promise.reject(new Error('status 404'));
    };
  // Files and calls to the web take two different ways, so both are wrapped.
  res.fetch = sabotaged(res.fetch);
  Http.transport = sabotaged(Http.transport!);
  stage.root.addChild(new (await import('./game/GameLoad')).GameLoad());
  return { localStore, failures: () => failures, fetched };
}

/** Files and pictures take real time to arrive. */
async function comes(what: string, condition: () => unknown): Promise<void> {
  // Ends the polling when settle gives up; otherwise the loop would run on into the next tests.
  let isOver = false;
  const wait = async () => {
    while (!isOver && !condition()) await new Promise((done) => setTimeout(done, 1));
  };
  await game.settle(wait(), what).finally(() => {
    isOver = true;
  });
}

const shows = (text: string) => comes(`"${text}" shows`, () => game.sees(text));

async function start(): Promise<void> {
  await comes('the start button shows', () => game.find('btn_gameStart')?.visible);
  await game.tap('btn_gameStart');
}

async function inGame(): Promise<void> {
  const { LoginServerLayer } = await import('./login/LoginServerLayer');
  await comes('the loading screen has gone', () => LoginServerLayer.isPlaying);
}

async function typeAccount(name: string, password: string): Promise<void> {
  await game.type('id', name);
  await game.type('password', password);
  await game.tap('"登录"');
}

describe('a file that fails', () => {
  test.each<[string, Fault]>([
    ['default1.res.json', 'once'],
    ['dengluUI.json', 'hangs once'],
    ['get10032', 'hangs once'],
    ['config.cfg', 'hangs once'],
  ])('%s, %s: the game starts all the same', async (...faulty) => {
    const { failures } = await launch({ faulty });
    await start();
    await inGame();
    // 2 means that the file failed once and was asked for once more.
    expect([failures(), game.sees(NOT_LOADED)]).toEqual([2, false]);
  });

  // The last column tells whether the file is asked for after the start button, so that the test
  // has to press it first.
  test.each<[string, Fault, boolean]>([
    ['default1.res.json', 'always hangs', false],
    ['filter_word.json', 'always', false],
    ['default.res.json', 'always', true],
  ])('%s, %s: the player is told and can reload', async (file, fault, isAfterLogin) => {
    await launch({ faulty: [file, fault] });
    if (isAfterLogin) await start();
    await shows(NOT_LOADED);
    await game.tap(RELOAD);
    expect(reloaded).toHaveBeenCalledOnce();
  });
});

test('on a slow line the town is whole once the loading screen has gone, and nothing was fetched twice', async () => {
  const { localStore, fetched } = await launch();
  localStore.set('mirail9', '1');
  // From here on the line is slow; the steps before ran at full speed.
  (await import('#test/kit/latency')).latency.ms = 150;
  await start();
  await inGame();
  const { isCovered } = await import('@/ui/windows/cover');
  await comes('the town shows', () => !isCovered());
  const { MainLayer } = await import('@/ui/loader/MainLayer');
  expect(MainLayer.getInstance().getMainUI()?.isWhole).toBe(true);
  // The query is cut off, so that one picture under two versions counts as fetched twice.
  const pictures = fetched.map((address) => address.split('?')[0]!).filter((path) => path.includes('/a_zhucheng/'));
  // Makes sure that pictures were found at all, since an empty list has no doubles either.
  expect(pictures.length).toBeGreaterThan(30);
  // A path whose first place in the list is not its own has come before.
  expect(pictures.filter((path, i) => pictures.indexOf(path) !== i)).toEqual([]);
});

test('a login that is refused after a lost connection ends in the dialog that reloads', async () => {
  const { localStore } = await launch();
  await start();
  await inGame();
  const { loginHandlers } = await import('#server/api');
  const refusals = [
    [-1, '账号登录异常'],
    [-3, '也许需要更新'],
    [-4, '服务器正在维护中'],
  ] as const;
  for (const [result, text] of refusals) {
    loginHandlers[1300] = () => ({ result });
    // Breaks the connection, so that the client logs in again and meets the new answer.
    game.server.stop();
    game.server.start();
    await shows(text);
    expect(game.sees('正在连接服务器')).toBe(false);
  }
  // A refusal during the game doesn't make the page forget the account.
  expect(localStore.get('web_uid')).toBe('mira');
  await game.advance(500);
  await game.tap('n17');
  expect(reloaded).toHaveBeenCalledOnce();
});

test('a login after a lost connection is awaited and tried again; one that finds no role ends in the same dialog', async () => {
  await launch();
  await start();
  await inGame();
  const { loginHandlers } = await import('#server/api');
  // A copy, taken before the handlers are replaced, to put them back later.
  const handlers = { ...loginHandlers };
  const relogin = (cmd: number, answer?: object) => {
    loginHandlers[cmd] = () => answer;
    game.server.stop();
    game.server.start();
  };
  // No answer is given at all, which is not the same as a refusal: the client has to keep waiting.
  relogin(1300);
  await game.advance(30_000);
  expect([game.sees('网络不给力'), game.sees('正在连接服务器')]).toEqual([false, true]);
  // With the real handlers back, the next try of the client succeeds without help from the player.
  Object.assign(loginHandlers, handlers);
  await comes('the player is back', () => !game.sees('正在连接服务器'));
  // The login itself works this time, but the list of roles is empty.
  relogin(1301, { list: [] });
  await shows('账号登录异常');
  expect(game.sees('正在连接服务器')).toBe(false);
});

test('a connection that stays lost while the game loads is reported', async () => {
  await launch();
  await start();
  const { MainLoadingView } = await import('./game/MainLoadingView');
  await comes('the loading screen shows', () => MainLoadingView.isShowing);
  // The server isn't started again, so that trying anew can't help.
  game.server.stop();
  await shows('网络不给力');
  await game.tap(RELOAD);
  expect(reloaded).toHaveBeenCalledOnce();
});

// The last column counts the links that may be left at the server: the one of the other login, or
// none after the server has closed.
test.each([
  [
    'another login takes the account',
    async () => (await import('#test/kit/reconnect')).enterElsewhere(game.server, 'mira'),
    '有玩家登陆您账号',
    'n17',
    1,
  ],
  ['the server closes', () => game.server.shutDown(), '服务器已关闭', 'btn_close', 0],
])(
  '%s: the player is told, the client stays away, and a button starts it anew',
  async (_, end, text, button, links) => {
    await launch();
    await start();
    await inGame();
    (await import('#test/kit/latency')).latency.ms = 300;
    await end();
    await shows(text);
    // The server can be reached again for 20 seconds. A client that wrongly came back would add a
    // link and change the count.
    game.server.start();
    await game.advance(20_000);
    expect([game.sees(text), game.sees('正在连接服务器'), game.server.links.size]).toEqual([true, false, links]);
    expect(reloaded).not.toHaveBeenCalled();
    await game.tap(button);
    expect(reloaded).toHaveBeenCalledOnce();
  },
);

test('a player whose account is taken while the game module comes is still told so when it is there', async () => {
  await launch();
  const { provide, use } = await import('@/core/registry');
  const { FIGURES_SCRIPT, GAME_SCRIPT, scriptEnds } = await import('./page/scripts');
  const Main = use('Main');
  // Takes the game module out of the registry, as if its script had not been loaded yet.
  provide({ Main: undefined });
  let arrive: (() => void) | undefined;
  for (const name of [FIGURES_SCRIPT, GAME_SCRIPT]) scriptEnds(name);
  // Other scripts are done at once, while the game's own is held back until the test calls arrive.
  vi.stubGlobal('loadScriptFromUrl', (url: string, done: () => void) => {
    if (url.includes(GAME_SCRIPT)) arrive = done;
    else done();
  });
  await start();
  await comes('the game module is on its way', () => arrive);
  await (await import('#test/kit/reconnect')).enterElsewhere(game.server, 'mira');
  await shows('有玩家登陆您账号');
  // The class has to be registered before the script counts as loaded, as it would be with the
  // real one.
  provide({ Main });
  arrive!();
  await game.advance(5000);
  expect(game.sees('有玩家登陆您账号')).toBe(true);
});

test('a list of servers that is gone for good is reported, and the start button asks for it again', async () => {
  await launch({ faulty: ['serverList', 'always'] });
  await shows('查询服务器失败');
  await game.advance(10_000);
  // The message still stands after ten seconds, together with the button to reload.
  expect([game.sees('查询服务器失败'), game.sees('重新加载')]).toEqual([true, true]);
  await start();
  await comes('the list is asked for again', () => game.sees('5秒后会重新获取'));
});

test('refused consent is asked for again; after a refused account the form comes back', async () => {
  // Neither account nor consent is stored, so the player begins with the question.
  await launch({ account: '' });
  (await import('#server/accounts')).createAccount(game.server, 'tom', 'right');
  await shows('同意');
  await game.tap('btn_no');
  // The start button leads back to the consent that was refused a moment ago.
  await start();
  await game.tap('btn_agreed');
  await game.tap('"同意"');
  await typeAccount('tom', 'wrong');
  await start();
  await shows('账号登录异常');
  expect(game.sees('也许账号已被封')).toBe(true);
  await typeAccount('tom', 'right');
  await game.advance(3000);
  await start();
  await inGame();
});

describe('in an app', () => {
  const agree = async () => {
    await game.tap('btn_agreed');
    await game.tap('"同意"');
  };
  const serverIsChosen = () => comes('a server is chosen', () => game.sees('正常') || game.sees('繁忙'));

  /** What the kits of the apps are asked for. They log "mira" in. */
  const asked: string[] = [];
  // Set anew by the tests, because an answer has to use the clock and stage of the current launch.
  let answer = (): void => {};
  const kit = (start: string, enter: string) => ({
    [start]: () => asked.push('start'),
    // push returns the new length, which is never 0 here, so the answer follows each login.
    [enter]: () => asked.push('login') && answer(),
  });
  // On iOS a kit is reached through message handlers, so each function is wrapped as the
  // postMessage of its name.
  const handlers = Object.entries(kit('initSDK', 'login')).map(([name, postMessage]) => [name, { postMessage }]);

  test.each([
    ['ml', { Q4SDK: kit('init', 'login') }],
    ['ios', { webkit: { messageHandlers: Object.fromEntries(handlers) } }],
    ['qd', kit('initQuick', 'loginQuick')],
  ])('of the kind "%s", consent comes first, then the start of its kit, then the login', async (kind, globals) => {
    // First a player who still has to consent, then one whose consent is stored; the kit must be
    // asked the same in both cases.
    for (const hasAgreed of [false, true]) {
      for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
      asked.length = 0;
      const { localStore } = await launch({ account: '', search: `?debug=0&releaseType=${kind}` });
      const { clock, stage } = await import('@/engine');
      answer = () => void clock.once(200, () => stage.emit('loginiosevent', { data: 'mira' }));
      if (hasAgreed) localStore.set('game_yinsi', '1');
      else {
        await shows('同意');
        await game.advance(3000);
        // Three seconds without consent, and the kit has not even been started.
        expect(asked).toEqual([]);
        await agree();
      }
      await serverIsChosen();
      expect(asked).toEqual(['start', 'login']);
      // The second round replaces the game, and afterEach stops just the last one.
      if (!hasAgreed) await game.stop();
    }
  });

  test('whose player changes the account during the game, the page loads anew without the former one', async () => {
    vi.stubGlobal('Q4SDK', kit('init', 'login'));
    await launch({ search: '?debug=0&releaseType=ml&uid=mira' });
    // launch gives the page a bare address; here it needs the account, to show that the reload
    // drops it.
    location.href = 'http://localhost/?releaseType=ml&uid=mira';
    const { stage } = await import('@/engine');
    await start();
    await inGame();
    // The same account again is no change, so nothing is reloaded.
    stage.emit('loginiosevent', { data: 'mira' });
    expect(reloaded).not.toHaveBeenCalled();
    stage.emit('loginiosevent', { data: 'nora' });
    await game.advance(1000);
    expect(reloaded.mock.calls).toEqual([['http://localhost/?releaseType=ml']]);
    // The account stays until the page has been reloaded: payments go by it.
    expect((await import('@/core/launch/WebParamInfo')).WebParamInfo.getInfo().uid).toBe('mira');
  });

  test('whose channel kit refuses the login, the player hears why and begins it again', async () => {
    for (const [name, value] of Object.entries(kit('initQuick', 'loginQuick'))) vi.stubGlobal(name, value);
    asked.length = 0;
    await launch({ account: 'mira', search: '?debug=0&releaseType=qd' });
    const { clock, stage } = await import('@/engine');
    const data = { status: false, message: 'No such player' };
    answer = () => void clock.once(100, () => stage.emit('getQuickLoginFail', { data }));
    await shows(data.message);
    await game.advance(5000);
    // After the refusal the client doesn't try again by itself.
    expect(asked).toEqual(['start', 'login']);
    answer = () =>
      void clock.once(100, () => stage.emit('getQuickLogin', { data: { status: true, data: { uid: 'm' } } }));
    await start();
    await serverIsChosen();
    // The start button asks for another login, but doesn't start the kit a second time.
    expect(asked).toEqual(['start', 'login', 'login']);
  });

  test('that knows the account already, the operator hears of it after the consent', async () => {
    await launch({ account: '', search: '?debug=0&releaseType=ml&uid=mira' });
    const http = vi.spyOn(game.server, 'http');
    // Looks for the account in the fields of the requests that have reached the server.
    const isTold = () => http.mock.calls.some(([{ fields }]) => Object.values(fields).includes('mira'));
    await shows('同意');
    await game.advance(3000);
    expect(isTold()).toBe(false);
    await agree();
    await serverIsChosen();
    expect(isTold()).toBe(true);
  });
});

// Each host has its own listener and its own list of values.
test.each([
  ['sdkappid=9&pf=web&useraccount=mira', 'onReady', ['9', 'web', 'mira', expect.any(Number), '']],
  ['userId=u7', 'load7kjs', ['u7', 'key', '']],
])('the web host that launches with "%s" hears who plays, once', async (search, listener, told) => {
  const heard = vi.fn();
  // Both listeners exist in both cases, so that a call to the wrong one would be seen.
  for (const name of ['onReady', 'load7kjs']) vi.stubGlobal(name, (...values: unknown[]) => heard(name, ...values));
  await launch({ search: `?${search}`, settings: { k7AppKey: 'key' } });
  await start();
  await inGame();
  // The connection is broken to make the client log in a second time, which must not tell the host
  // again.
  game.server.stop();
  const [player] = game.server.accounts.get('mira')!.roles;
  expect(player!.session).toBeNull();
  game.server.start();
  await comes('the client has logged in again', () => player!.session);
  expect(heard.mock.calls).toEqual([[listener, ...told]]);
});

test.each([
  ['0.3', [0.3]],
  ['0', []],
])('the music of the login screen has the saved volume %s', async (saved, wanted) => {
  const { localStore } = await launch();
  // Stored after the launch but before the music begins, which then has to read it.
  localStore.set('cc1418_type_7', saved);
  const { Sound } = await import('@/engine/sound');
  const play = vi.spyOn(Sound.prototype, 'play');
  await comes('the start button shows', () => game.find('btn_gameStart')?.visible);
  await game.tap('btn_gonggao');
  await game.advance(500);
  const music = play.mock.results.filter((_, i) => play.mock.calls[i]![0] === 'music');
  // With a volume of 0 the music isn't played silently but not played at all.
  expect(music.map(({ value }) => value.volume)).toEqual(wanted);
});

test('the language setting turns the login screen and the server list into English', async () => {
  await launch({ settings: { language: 'en' } });
  await shows('Start Game');
  await game.tap('btn_gonggao');
  await shows('Dear adventurer');
  // No text on the screen may hold a Chinese character.
  expect(game.texts().filter((text) => /\p{Script=Han}/u.test(text))).toEqual([]);
});

test('news that could not be loaded are asked for again when they are opened anew', async () => {
  // Kept in a variable because it is changed below: the wrapped fetch reads the name at each
  // request.
  const faulty: [file: string, fault: Fault] = ['notice_morvathel', 'always'];
  const { failures } = await launch({ faulty });
  await comes('the start button shows', () => game.find('btn_gameStart')?.visible);
  await game.tap('btn_gonggao');
  // The file is asked for three times before the client gives up.
  await comes('the news have failed', () => failures() === 3);
  await game.advance(1000);
  // Fits no address, so that from now on everything loads.
  faulty[0] = 'no other file';
  await game.tap('GonggaoWindow/btn_back');
  await game.tap('btn_gonggao');
  await shows('亲爱的');
});
