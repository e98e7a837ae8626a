/*
 * Drives the phone prompts against a started test game, with the app's shell played by a plain
 * object in `page.Q4SDK`; leaving that undefined stands for the web. Tips and mail requests are
 * caught by spies and collected for comparison, and codes are read from the test server's log.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { page } from '@/core/launch/page';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import type { UIComponent } from '@/engine/ui';
import { phoneReg } from './phoneReg';

let game: TestGame;
let codes: string[];
let tips: string[];
let mails: number;
let prompt: phoneReg;

beforeAll(async () => {
  game = await startGame({ content: true });
  // The code is the last six characters of a logged text.
  game.server.log = (text) => codes.push(text.slice(-6));
});
afterAll(() => game.stop());
beforeEach(() => {
  // A new `phoneReg` for each test, since it counts presses and remembers an open gate.
  [codes, tips, mails, prompt] = [[], [], 0, new phoneReg()];
  vi.spyOn(projUtils, 'showTip').mockImplementation((text) => void tips.push(text));
  vi.spyOn(GameService.mail, 'reqCanMail').mockImplementation(() => void mails++);
});
// Shell and channel are global and would leak into the next test.
afterEach(() => {
  page.Q4SDK = undefined;
  PlatFromConst.CURRENT_PLATFORM = '';
  vi.restoreAllMocks();
});

const WARNING = ['没有注册手机的账号无法使用部分功能', '再按一次将前往绑定手机号'];
const times = (count: number, press: () => unknown) => Array.from({ length: count }, press);

test('recharges of an app: a warning, then the binding screen until the shell says "true"', () => {
  // A boolean on purpose: only the text 'true' opens the gate. Press 1 warns, presses 2 and 3 each
  // open the binding screen, hence two calls.
  let answer: unknown = true;
  const runRegitPhone = vi.fn();
  page.Q4SDK = { isRegitPhone: () => answer, runRegitPhone };
  expect(times(3, () => prompt.ablePhoneReg())).toEqual([false, false, false]);
  expect([tips, runRegitPhone.mock.calls.length, mails]).toEqual([WARNING, 2, 0]);
  answer = 'true';
  expect([prompt.ablePhoneReg(), mails]).toEqual([true, 1]);
});

test('recharges on the web: the second press passes', () => {
  // Press 2 opens the gate and asks for mail; press 3 finds it open, so mail is asked for once.
  expect(times(3, () => prompt.ablePhoneReg())).toEqual([false, true, true]);
  expect([tips, mails]).toEqual([WARNING, 1]);
});

// A shell without `isRegitPhone` passes only on certain channels, and the TAP channel passes even
// when the shell answers 'false'.
test.each([
  ['', {}, false],
  [PlatFromConst.AUTO_SERVER, {}, true],
  [PlatFromConst.AUTO_OPEN_SERVER_TAP, { isRegitPhone: () => 'false' }, true],
  ['other', { isRegitPhone: () => 'true' }, true],
  ['other', { isRegitPhone: () => 'yes' }, false],
  ['other', undefined, true],
])('mail on the channel "%s" of a shell with %o: %s', (channel, shell, wanted) => {
  PlatFromConst.CURRENT_PLATFORM = channel;
  page.Q4SDK = shell;
  expect([prompt.isPhoneRegistMail(), mails]).toEqual([wanted, wanted ? 1 : 0]);
});

test('a phone is taken off with the code that was sent to it', async () => {
  const runRegitPhone = vi.fn();
  page.Q4SDK = { isRegitPhone: () => 'false', runRegitPhone };
  prompt.runReleasePhone();
  await game.advance(100);
  const view = (prompt as unknown as { releaseTip: { contentPane: UIComponent } }).releaseTip.contentPane;
  const child = (name: string) => view.getChild(name)!;
  const tap = async (name: string) => {
    tips = [];
    await game.tap(`Component12/${name}`);
    await game.advance(100);
    return tips;
  };
  expect(child('txt_check').text).toContain('[color=#FF0000]需要[/color]绑定手机');
  child('txt_tel').text = '12345678';
  expect(await tap('btn_code')).toEqual(['1 请正确填写手机号8']);
  expect(await tap('btn_unbind')).toEqual(['请先获取验证码']);
  // Fifteen digits, the longest number accepted; the eight above were refused without starting the
  // cool-down.
  child('txt_tel').text = '138000000000000';
  expect(await tap('btn_code')).toEqual(['获取验证码中', '注意查收短信']);
  expect([child('btn_code').visible, child('txt_cd').text]).toEqual([false, '冷却中(60)']);

  expect(await tap('btn_unbind')).toEqual(['请正确填写验证码']);
  child('txt_code').text = '000000';
  // Only the last tip counts, as sending shows two of its own first.
  expect((await tap('btn_unbind')).at(-1)).toBe('BFR - 请正确填写信息:验证码错误');
  child('txt_code').text = codes[0]!;
  await tap('btn_unbind');
  expect([child('btn_unbind').text, runRegitPhone.mock.calls.length]).toEqual(['解绑手机138000000000000成功', 1]);
  expect(await tap('btn_unbind')).toEqual(['你已成功解绑过手机']);

  await tap('btn_close');
  prompt.runReleasePhone();
  // The cool-down began with the accepted `btn_code` tap and runs on through closing, so 58
  // seconds leave the button hidden and 3 more bring it back.
  await game.advance(58_000);
  expect([child('btn_unbind').text, child('btn_code').visible]).toEqual(['解除绑定', false]);
  await game.advance(3000);
  expect(child('btn_code').visible).toBe(true);
});
