/*
 * Tests what players are asked to agree to: the consent question, the documents, the age tips and
 * the cutting of long texts. A mock shell on the page counts starts and exits, and another mock
 * receives the tips. Consent lives in local storage and the account in shared page data, so both
 * are reset around each test. Most steps go through `Agreements`, while the reader and the strict
 * age tip are also made directly.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { stage } from '@/engine/stage';
import { localStore } from '@/engine/storage';
import type { UIButton, UIList } from '@/engine/ui';
import { LoginServerLayer } from '../login/LoginServerLayer';
import { Agreements } from './Agreements';
import { pieces } from './pieces';
import { ShilingTipWindow } from './ShilingTipWindow';
import { Yinsi_win } from './Yinsi_win';

let game: TestGame;
let agreements: Agreements;
const shell = { init: vi.fn(), quitGame: vi.fn() };
const tip = vi.fn();

beforeAll(async () => {
  game = await startGame({ content: true, account: false });
});
afterAll(() => game.stop());
beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(LoginServerLayer, 'tip').mockImplementation(tip);
  page.Q4SDK = shell;
  // Either key counts as consent, so both have to go, or the question would not appear.
  for (const key of ['game_yinsi', 'qg_yinsi']) localStore.remove(key);
  agreements = new Agreements();
});
afterEach(() => {
  // Closes windows left open and keeps a document that is still loading from showing in the next
  // test.
  agreements.destroy();
  page.Q4SDK = undefined;
  WebParamInfo.getInfo().uid = '';
  vi.restoreAllMocks();
});

// The number is how often the shell is started: once without a known account, not at all for
// "mira".
test.each([
  ['', 1],
  ['mira', 0],
])('consent takes a tick and starts the app once for an unknown account ("%s": %s)', async (account, starts) => {
  WebParamInfo.getInfo().uid = account;
  agreements.openGameYinSi();
  await game.tap('yinsi_one/btn_yes');
  // The box is not ticked yet, so the tap brings a tip and stores nothing.
  expect([tip.mock.calls[0]![0], localStore.get('game_yinsi')]).toEqual(['请先阅读服务协议与隐私政策,并勾选圆圈', '']);
  await game.tap('yinsi_one/btn_agreed');
  await game.tap('yinsi_one/btn_yes');
  expect([game.find('yinsi_one'), localStore.get('game_yinsi'), shell.init.mock.calls.length]).toEqual([
    null,
    '1',
    starts,
  ]);
  // Asked again after consent, it goes on at once without a window.
  agreements.openGameYinSi();
  expect(game.find('yinsi_one')).toBeNull();
});

test('who refuses leaves the app, and is asked again', async () => {
  agreements.openGameYinSi();
  await game.tap('yinsi_one/btn_no');
  expect([game.find('yinsi_one'), shell.quitGame.mock.calls.length]).toEqual([null, 1]);
  agreements.openGameYinSi();
  // Refusing stored nothing, so the box comes back without its tick.
  expect(game.find<UIButton>('yinsi_one/btn_agreed')!.selected).toBe(false);
});

// The columns are the kind of document, the channel, the expected title, and whether the buttons
// to agree and refuse show.
test.each([
  [0, 'code_korvanil_yh', '隐私协议详情', true],
  [1, 'index_korvanil', '隐私协议详情', false],
  [2, '', '用户协议详情', false],
  [3, '', '数据删除帮助', false],
])('document %i on the channel "%s"', async (kind, channel, title, asks) => {
  PlatFromConst.CURRENT_PLATFORM = channel;
  agreements.openQGYinSi(kind);
  // The text is loaded first, so the window does not exist right after the call.
  await game.until(() => game.find('yinsi_panel'), 'the document shows');
  // The cleanup leaves the channel alone, so it is reset here, once the file has been chosen.
  PlatFromConst.CURRENT_PLATFORM = '';
  expect(game.sees(title)).toBe(true);
  expect(game.find('yinsi_panel/btn_yes')!.isShown).toBe(asks);
  expect(game.find<UIList>('yinsi_panel/list_content')!.numItems).toBeGreaterThan(0);
  await game.tap(asks ? 'yinsi_panel/btn_yes' : 'yinsi_panel/btn_close');
  // Agreeing stores the consent under the documents' own key; closing stores nothing.
  expect([game.find('yinsi_panel'), localStore.get('qg_yinsi')]).toEqual([null, asks ? '1' : '']);
  // Pages without a secure address show the texts with markup, and say so.
  game.errors.length = 0;
});

test('a document is cut after every 300 characters; who refuses it is told of after it has gone', async () => {
  const reader = new Yinsi_win('');
  // The check inside the callback proves the order: the reader is disposed before the refusal is
  // told.
  const refused = vi.fn(() => expect(reader.disposed).toBe(true));
  // Three characters of markup and 598 of filling make 601, one more than two full rows hold.
  reader.setData('[b]'.padEnd(601, '字'), refused);
  reader.setShowBtn(0);
  reader.show();
  const rows = game.find<UIList>('yinsi_panel/list_content')!;
  expect(rows.numItems).toBe(3);
  // `setData` was given no markup flag, so the bracket arrives escaped.
  expect(game.texts().some((text) => text.startsWith('\\[b]字'))).toBe(true);
  await game.tap('yinsi_panel/btn_no');
  expect(refused).toHaveBeenCalledOnce();
});

test('a tap beside the age tip closes it; its strict form goes by its button alone', async () => {
  agreements.showSltip();
  // A tap on the tip's own text must not close it.
  await game.tap('denglu_shiling/ageWord');
  expect(game.find('denglu_shiling')).not.toBeNull();
  const touch = () => {
    // A point near the corner of the stage, beside the panel. A tap takes both the begin and the
    // end of a touch.
    stage.touch('begin', 1, 20, 20);
    stage.touch('end', 1, 20, 20);
  };
  touch();
  expect(game.find('denglu_shiling')).toBeNull();

  const strict = new ShilingTipWindow();
  // `showSltip` does this for the other tip; here nobody else does, and the constructor doesn't
  // either.
  strict.initEvent();
  strict.show();
  touch();
  expect(strict.isShowing).toBe(true);
  await game.tap('denglu_shiling/btn_back');
  // The button destroys this form instead of merely hiding it.
  expect(strict.disposed).toBe(true);
});

test('cuts fall between sentences', () => {
  const text = 'One two. Three four five.\nSix';
  const filled = pieces(text, 12);
  // The first 12 characters end in "Thr", so the piece stops after "One two." and gets 4 blanks.
  // The next 12 hold no end of a sentence and are cut as they are. The rest is short enough to
  // stay unfilled.
  expect(filled.match(/.{1,12}/gs)).toEqual(['One two.    ', 'Three four f', 'ive.\nSix']);
  expect(pieces('short', 12)).toBe('short');
  // The end of a line wins over a later end of a sentence, so the first piece is "A b." alone. The
  // empty line opens the last piece instead of closing the second.
  expect(pieces('A b.\nC d. E f.\n\nG h.', 12).match(/.{1,12}/gs)).toEqual(['A b.        ', 'C d. E f.   ', '\nG h.']);
});
