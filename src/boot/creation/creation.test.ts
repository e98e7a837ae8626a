/*
 * Plays the creation of a role through the real screens against the test server: choosing a
 * figure, naming it, confirming and going on with the story. The screen is opened anew for each
 * test and closed after it. Tips and events are caught in lists instead of taking effect, while
 * messages to the server are recorded and still sent. A test therefore compares what the player
 * sees, what was sent and what the rest of the game would have been told.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { tapPoint } from '#test/kit/screen';
import { GEvent } from '@/core/events/GEvent';
import { LoadConst } from '@/core/launch/LoadConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIButton } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { LoadModuleManager } from '@/ui/loader/LoadModuleManager';
import { ConfigUtil } from '../host/ConfigUtil';

let game: TestGame;
let tips: string[];
/** What the plot and the scene receive. */
let told: unknown[][];
/**
 * A spy without an implementation of its own, so the messages still reach the server.
 */
const send = vi.spyOn(CSSocket.prototype, 'sendData');

beforeAll(async () => {
  game = await startGame({ content: true, account: 'new1' });
  // Makes this one word forbidden, for the test of refused names.
  ConfigUtil.parseConfig('filter', ['管理员']);
});
afterAll(() => game.stop());
beforeEach(async () => {
  [tips, told] = [[], []];
  vi.spyOn(SystemAlert, 'showTip').mockImplementation((text) => void tips.push(text));
  vi.spyOn(GEvent.event, 'notifyEvent').mockImplementation((...event) => void told.push(event));
  LoadModuleManager.getInstance().loadCreatRole();
  await game.until(() => game.find('NewCreatRoleWin'), 'the screen shows');
  await game.advance(1200);
  // Drops what was sent while the screen opened, so that each test sees its own messages.
  send.mockClear();
});
afterEach(() => {
  LoadModuleManager.getInstance().hideCreatRole();
  vi.mocked(GEvent.event.notifyEvent).mockRestore();
});

/**
 * Events that have nothing to do with the creation and may fall into the same time.
 */
const UNRELATED: unknown[] = [GEvent.SERVER_TIME_COUNT, GEvent.FLASH_BATTLE_TASK];
/**
 * Takes the third argument of sendData, which is the content of the message.
 */
const sent = (id: number) => send.mock.calls.filter(([cmd]) => cmd === id).map(([, , data]) => data);
const chosen = () => ['n18', 'n19'].map((name) => game.find<UIButton>(`NewCreatRoleWin/${name}`)!.selected);
const listAt = () => game.find('NewCreatRoleWin/rolelist')!.x;

/**
 * Types the name, presses the button and leaves a second for the server's answer.
 */
async function confirm(name: string): Promise<void> {
  game.find('NewCreatRoleWin/txt_input')!.text = name;
  await game.tap('NewCreatRoleWin/btn_sure');
  await game.advance(1000);
}

test('one figure slides in for the other, round and round; taps count when it has arrived', async () => {
  await game.tap('NewCreatRoleWin/n18');
  expect([chosen(), listAt()]).toEqual([[true, false], 0]);
  await game.tap('NewCreatRoleWin/n19');
  // This tap comes during the slide and must not count; the choice stays on n19.
  await game.tap('NewCreatRoleWin/n18');
  expect(chosen()).toEqual([false, true]);
  await game.advance(600);
  expect([chosen(), listAt()]).toEqual([[false, true], -1280]);
  await game.tap('NewCreatRoleWin/n18');
  await game.advance(600);
  expect([chosen(), listAt()]).toEqual([[true, false], 0]);
});

test('the figures stay in the middle when the screen changes its shape, also on their way', async () => {
  takeShape('on a long screen');
  // Half of what the screen has beyond the width of a cell: 160 on each side.
  expect(listAt()).toBe(160);
  await game.tap('NewCreatRoleWin/n19');
  await game.advance(100);
  takeShape(null);
  await game.advance(600);
  // The slide began on the long screen but has to end where the normal one wants it.
  expect([chosen(), listAt()]).toEqual([[false, true], -1280]);
});

// The last column is what stays in the field. A plain space is caught as a forbidden symbol and
// clears it; the wide space U+3000 gets past the filters to the last check, which keeps the text.
test.each([
  ['小 夜', '名字含有非法字符！请重新输入', ''],
  ['管理员', '该名字带有敏感内容！请重新输入', ''],
  ['', '请先输入您的名字', ''],
  ['小\u3000夜', '名字含有过滤字，无法创建！', '小\u3000夜'],
])('the name "%s" is refused: %s', async (name, tip, left) => {
  await confirm(name);
  expect([tips, game.find('NewCreatRoleWin/txt_input')!.text, sent(1323)]).toEqual([[tip], left, []]);
});

test('a name that the server refuses changes nothing', async () => {
  // 99 letters pass the checks of the client, so it is the server that says no.
  await confirm('x'.repeat(99));
  expect(game.find('NominateWin')).toBeNull();
});

test('going back from the confirmation keeps the choice', async () => {
  await game.tap('NewCreatRoleWin/n19');
  await game.advance(600);
  await confirm('小夜');
  await game.tap('NominateWin/btn_canel');
  expect([game.find('NominateWin'), chosen()]).toEqual([null, [false, true]]);
});

// The columns are the build, the button, the sex that is sent, the story step that is saved and
// the events after the plot's.
test.each([
  [0, 'n18', 1, [], [['MAOXIAN_TICK', true]]],
  [1, 'n19', 0, [{ id: 114, arg1: 0, arg2: 0 }], [['JUQING_TICK_MAP', false]]],
])(
  'one role is made however often OK is pressed, and the plot goes on (newcomer build: %i)',
  async (build, toggle, sex, saved, then) => {
    const openEyes = vi.spyOn(LoadModuleManager.prototype, 'showFog_open_eye').mockImplementation(() => {});
    game.server.accounts.get('new1')!.roles[0]!.set({ name: '' });
    WebParamInfo.set_VERTYPE_XINSHOU(build);
    await game.tap(`NewCreatRoleWin/${toggle}`);
    await game.advance(600);
    await confirm('小夜');
    told = [];
    // Two whole taps with no time between them, so that the second falls into the gap in which
    // presses don't count.
    for (const type of ['begin', 'end', 'begin', 'end'] as const) {
      const { x, y } = tapPoint('NominateWin/btn_sure');
      stage.touch(type, 1, x, y);
    }
    await game.advance(300);
    expect(sent(1322)).toEqual([{ newname: '小夜', sex }]);
    expect([game.find('NewCreatRoleWin'), game.find('NominateWin'), LoadConst.IS_CREATE]).toEqual([null, null, true]);
    expect(GameService.myDetail.myDetail.name).toBe('小夜');
    expect(told.filter(([event]) => !UNRELATED.includes(event))).toEqual([['TRIGGER_PLOT', 1020], ...then]);
    expect([sent(12511), openEyes.mock.calls]).toEqual([saved, build ? [[0]] : []]);
  },
);

test.each(['小夜', '小星'])(
  'a player whose first answer was lost goes on, whatever name is sent again: %s',
  async (name) => {
    const player = game.server.accounts.get('new1')!.roles[0]!;
    player.set({ name: '' });
    const create = gameHandlers[1322]!;
    // The server does its work and stores the name, but returns nothing to the client.
    const loseAnswer = async (...request: Parameters<typeof create>) => void (await create(...request));
    vi.spyOn(gameHandlers, 1322).mockImplementationOnce(loseAnswer);
    await confirm('小夜');
    await game.tap('NominateWin/btn_sure');
    // Also lets the gap between two presses pass, so that the next OK counts.
    await game.advance(1000);
    expect([String(player.detail.name), !!game.find('NominateWin')]).toEqual(['小夜', true]);
    await game.tap('NominateWin/btn_canel');
    const report = vi.spyOn(OtherUtil, 'reportRole').mockClear();
    await confirm(name);
    await game.tap('NominateWin/btn_sure');
    await game.advance(300);
    expect([game.find('NominateWin'), String(player.detail.name)]).toEqual([null, '小夜']);
    // Reported is the name that the server stored first, even when 小星 was sent the second time.
    expect(report.mock.calls).toEqual([[true, '小夜']]);
  },
);

test('the channel hears the name of a new role also before the player’s record has it', async () => {
  game.server.accounts.get('new1')!.roles[0]!.set({ name: '' });
  const report = vi.spyOn(OtherUtil, 'reportRole').mockClear();
  // Says yes without storing a name, so the report has to fall back on the one that was typed.
  vi.spyOn(gameHandlers, 1322).mockReturnValueOnce({ success: 1 });
  await confirm('小夜');
  await game.tap('NominateWin/btn_sure');
  await game.advance(300);
  expect(report.mock.calls).toEqual([[true, '小夜']]);
});
