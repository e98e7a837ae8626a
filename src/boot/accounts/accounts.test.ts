/*
 * Plays the login and registration windows in a started test game, by filling their fields and
 * tapping their buttons. Tips are collected in a list instead of being shown, and a mock takes the
 * place of the login callback. Each test opens its window through `open`, and the cleanup destroys
 * it and resets the channel. The tests cover the checks of each channel, the way from registration
 * to a remembered login, and the move of an old stored password.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { settings } from '@/core/settings';
import { localStore, secretStore } from '@/engine/storage';
import { LoginServerLayer } from '../login/LoginServerLayer';
import { NewLoginWindow } from './NewLoginWindow';

let game: TestGame;
let tips: string[];
/**
 * Set by `open`; the cleanup relies on it, so a test that opens none would destroy the window of
 * the one before.
 */
let window: NewLoginWindow;
const login = vi.fn();

beforeAll(async () => {
  game = await startGame({ content: true, account: false });
  settings.iosLoginPassword = '246810';
});
afterAll(() => game.stop());
beforeEach(() => {
  tips = [];
  login.mockReset();
  vi.spyOn(LoginServerLayer, 'tip').mockImplementation((text) => void tips.push(text));
});
afterEach(() => {
  window.destroy();
  PlatFromConst.CURRENT_PLATFORM = '';
  vi.restoreAllMocks();
});

async function open(channel: string): Promise<void> {
  // Has to be set before the window is made, since its constructor reads the channel.
  PlatFromConst.CURRENT_PLATFORM = channel;
  window = new NewLoginWindow(login);
  window.show();
  // Leaves time for the remembered account and password to be filled in.
  await game.advance(100);
}

/**
 * Serves both windows, as their fields and their confirming button have the same names.
 */
async function press(part: string, account: string, password: string): Promise<void> {
  game.find(`${part}/id`)!.text = account;
  game.find(`${part}/password`)!.text = password;
  await game.tap(`${part}/n12`);
  await game.advance(200);
}

// The last column is the expected tip; null means that the login goes through.
test.each([
  ['', '', 'x', '账号不能为空'],
  ['', 'mira', '', null],
  ['ios', '', '246810', '账号不能为空'],
  ['ios', 'mira', '', '密码错误'],
  ['ios', 'mira', '246811', '密码错误'],
  ['ios', 'mira', '246810', null],
  ['taptap', 'mira', '', '密码不能为空'],
  ['taptap', 'nobody', 'secret', '登陆失败，账号不存在'],
])('channel "%s", account "%s", password "%s": %s', async (channel, account, password, tip) => {
  await open(channel);
  await press('zhudenglu', account, password);
  // A refusal gives one tip, no callback and an open window; a success gives no tip, one callback
  // and a disposed window.
  expect([tips, login.mock.calls, window.disposed]).toEqual(
    tip ? [[tip], [], false] : [[], [[account, password]], true],
  );
});

test('an account is registered, opens with its password, and is remembered without leaving that in the clear', async () => {
  // Watches from the start, so that the check for the password near the end covers registration as
  // well as login.
  const log = vi.spyOn(console, 'log');
  await open('taptap');
  await game.tap('zhudenglu/n13');
  await game.advance(100);
  for (const [account, password, tip] of [
    ['', 'secret', '账号或密码为空'],
    ['ab', 'secret', '请输入3-20位字母和数字组合的用户名'],
    ['a'.repeat(21), 'secret', '请输入3-20位字母和数字组合的用户名'],
    ['mira晨', 'secret', '请输入3-20位字母和数字组合的用户名'],
    ['mira', 'ab', '请输入3-20位字母和数字组合的密码'],
  ] as const) {
    await press('register', account, password);
    // `splice(0)` empties the list while reading it, so each round sees its own tip alone.
    expect(tips.splice(0)).toEqual([tip]);
  }
  await press('register', 'abc', 'sesame');
  // The new account is filled into the login form, and the registration window has gone.
  expect([game.find('zhudenglu/id')!.text, game.find('register')]).toEqual(['abc', null]);

  await game.tap('zhudenglu/n13');
  await press('register', 'abc', 'other');
  // A name that is taken leaves the registration open, so its back button has to be tapped next.
  expect([tips.splice(0), game.find('register')?.visible]).toEqual([['账号已存在'], true]);
  await game.tap('register/n13');

  await press('zhudenglu', 'abc', 'other');
  expect(tips).toEqual(['登陆失败，密码错误']);
  await press('zhudenglu', 'abc', 'sesame');
  expect(login.mock.calls).toEqual([['abc', 'sesame']]);
  expect([localStore.get('taptap_psw'), await secretStore.get('taptap_psw')]).toEqual(['', 'sesame']);
  expect(JSON.stringify(log.mock.calls)).not.toContain('sesame');

  // The first window closed itself at the login, so this one can have the pair from storage alone.
  await open('taptap');
  expect([game.find('zhudenglu/id')!.text, game.find('zhudenglu/password')!.text]).toEqual(['abc', 'sesame']);
});

test('a password that an earlier version left in the clear moves to where secrets lie', async () => {
  localStore.set('taptap_uid', 'old');
  localStore.set('taptap_psw', 'plain');
  await open('taptap');
  expect(game.find('zhudenglu/password')!.text).toBe('plain');
  // Reading the password moved it: the old place is empty and the secret store holds it.
  expect([localStore.get('taptap_psw'), await secretStore.get('taptap_psw')]).toEqual(['', 'plain']);
});
