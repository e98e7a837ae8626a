/*
 * Plays the pages of the backend activities through a real client and server in one process: taps
 * go to the screen, and the checks read the texts shown and what the player owns. One game and one
 * player are started for the whole suite. Only the windows are closed between tests, so purchases,
 * claims and passed days carry over, and several tests count on what earlier ones did. Time moves
 * by the game's clock, which each test advances itself.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { announce } from '#server/deeds';
import type { Player } from '#server/Player';
import { Session } from '#server/Session';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { watch } from '#test/kit/requests';
import { given, loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { clock as currentClock, type ManualClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { UIButton, UIComponent, UIList } from '@/engine/ui';

/** Places of the tabs, from 1 on. */
const [SIGN_IN, BOUNTIES, PACKS, RECHARGES, SUPPLIES, CARDS] = [1, 2, 3, 4, 5, 6];
const [STONES, BISCUITS, PET_TICKET, TICKET, BLOCKS] = [210002, 100103, 171002, 180000, 196101];
/**
 * The numbers by which the calendar switches pages, not the places of the tabs; 4 isn't among
 * them.
 */
const ALL_PAGES = [1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14];

let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

async function tap(path: string): Promise<void> {
  await game.tap(path);
  // Long enough for a request to go and its answer to return, with 600 ms more for what the window
  // does afterwards.
  await game.advance(2 * latency.ms + 600);
}
const openPage = async (sort: number) => {
  await game.open('bgActivity', sort);
  await game.advance(2 * latency.ms);
};
const tabs = () => game.find<UIList>('BgActivityMainWin_TabPanel/tabs')!.numItems;

test('what a slow device draws in one frame is a tap, and chooses; a long press explains the item as well', async () => {
  await openPage(PACKS);
  await tap('packs/#2/slots/#0');
  const { x, y } = tapPoint('choices/#2');
  // Both presses last 600 ms at the same point; they differ only in how the time passes between
  // begin and end.
  const press = async (hold: () => unknown) => {
    stage.touch('begin', 1, x, y);
    await hold();
    stage.touch('end', 1, x, y);
    await game.advance(600);
    return game.find('libao3/line')!.text.includes('[color=#FF0000]1');
  };
  // The manual clock can jump 600 ms in a single tick, as on a device that draws nothing in
  // between.
  const clock = currentClock as ManualClock;
  expect([await press(() => clock.tick(clock.now + 600)), game.sees('召唤兽经验+10，不要自己吃。')]).toEqual([
    true,
    false,
  ]);
  // The red mark is in the line after the first press and gone after this one, so the long press
  // acted on the choice besides showing the item's text.
  expect([await press(() => game.advance(600)), game.sees('召唤兽经验+10，不要自己吃。')]).toEqual([false, true]);
});

test('a composed pack brings exactly what was chosen, and is sold only when it is complete', async () => {
  await openPage(PACKS);
  // The test before picked a choice without confirming it, so the pack is still incomplete and the
  // purchase is refused.
  await tap('packs/#2/btn_take');
  expect(game.sees('请选择所需奖励！')).toBe(true);
  // Pairs of slot and choice, counted from 0: the third choice for the first slot, the second for
  // the other.
  for (const [slot, choice] of [
    [0, 2],
    [1, 1],
  ]) {
    await tap(`packs/#2/slots/#${slot}`);
    await tap(`choices/#${choice}`);
    await tap('libao3/btn_ok');
  }
  const before = [player.count(BISCUITS), player.count(PET_TICKET)];
  await tap('packs/#2/btn_take');
  await game.until(() => player.count(BISCUITS) > before[0]!, 'the pack is delivered');
  // The wait above ends with the first new biscuit. This time lets the rest arrive, so that a
  // surplus would show in the exact counts.
  await game.advance(300);
  expect([player.count(BISCUITS) - before[0]!, player.count(PET_TICKET) - before[1]!]).toEqual([60, 3]);
  expect(game.find('packs/#2/limit')!.text).toContain('1');
  // The choice closes with the window: another scene may begin while it is open.
  await tap('packs/#2/slots/#0');
  // Read before closing, to prove that there was a window to close.
  const isOpen = !!game.find('libao3');
  loader().closeAllWindow();
  expect([isOpen, !!game.find('libao3')]).toEqual([true, false]);
});

test('a pack isn’t paid for before the server knows what was chosen last', async () => {
  await openPage(PACKS);
  const choose = async (choice: number) => {
    // Fills the first slot only. The second keeps its choice from the test before, as `chosenFor`
    // holds choices while the client runs.
    for (const path of ['packs/#2/slots/#0', `choices/#${choice}`, 'libao3/btn_ok']) await tap(path);
  };
  await choose(1);
  // From here the server drops whatever the client sends, so the second choice never reaches it.
  const line = vi.spyOn(Session.prototype, 'receive').mockReturnValue();
  await choose(2);
  const [biscuits, left] = [player.count(BISCUITS), game.find('packs/#2/limit')!.text];
  await tap('packs/#2/btn_take');
  expect(game.sees('请稍候……')).toBe(true);
  await game.advance(3000);
  // The server listens again from the reconnection on.
  await reconnect(game, 'test', () => line.mockRestore());
  await game.advance(3000);
  // The refused tap must not be made up for later: nothing was delivered, and the limit is as it
  // was.
  expect([player.count(BISCUITS), game.find('packs/#2/limit')!.text]).toEqual([biscuits, left]);
  await tap('packs/#2/btn_take');
  await game.until(() => player.count(BISCUITS) === biscuits + 60, 'the pack is delivered');
});

test('a payment lengthens the row of days, which pays once it is long enough', async () => {
  await openPage(RECHARGES);
  // The packs above were paid for today.
  const stones = player.count(STONES);
  // Pays only because the packs were bought in the tests before; run alone, this test has no
  // payment to count.
  await tap('steps/#3/btn_get');
  expect(player.count(STONES) - stones).toBe(200);
  await tap('steps/#4/btn_get');
  expect(game.sees('未达到当前连充天数')).toBe(true);
});

test("a realm-wide bounty waits for one of the player's own", async () => {
  await openPage(BOUNTIES);
  await tap('huodong5/tab1');
  const tickets = player.count(TICKET);
  // The second number is as high as in the tests below, but the first is only 40, which leaves the
  // realm-wide bounty locked.
  await game.play(() => given('backend.defeated', 40, 50_000));
  await tap('tasks/#1/btn_get');
  expect([game.sees('完成悬赏2解锁'), game.sees('完成指定个人悬赏任务后解锁全服奖励!')]).toEqual([true, true]);
  // Ten kills on top of the 40 unlock it, and the same tap now brings one ticket.
  for (let i = 0; i < 10; i++) announce(player, 'kill', { monster: 1, isBoss: false });
  await game.advance(500);
  await tap('tasks/#1/btn_get');
  expect(player.count(TICKET) - tickets).toBe(1);
});

test('a bounty that is claimed after the state was told shows as claimed', async () => {
  await game.play(() => given('backend.defeated', 50_000, 50_000));
  await openPage(BOUNTIES);
  const { receive } = Session.prototype;
  const line = vi.spyOn(Session.prototype, 'receive').mockImplementation(function (this: Session, text) {
    // Requests with 12531 arrive 500 ms late and all others at once, so the order in which the
    // server gets them can change.
    game.clock.once(text.includes('"cmdid":12531') ? 500 : 0, () => receive.call(this, text));
  });
  const first = () => game.find('tasks/#0/number')!.text;
  const before = first();
  await tap('tasks/#0/btn_get');
  await game.advance(1000);
  line.mockRestore();
  loader().hideGetItemPanel();
  expect(first()).not.toBe(before);
});

test('the bounties have a tab among the permanent activities too, with the same rewards and red point', async () => {
  await game.play(() => given('backend.defeated', 50_000, 50_000));
  await game.open('residentActive', 0);
  await game.advance(2 * latency.ms + 600);
  const tab = 'ResidentWin/caidan/"坠星悬赏"';
  expect(game.find('ResidentWin/caidan/#1/red_p')).not.toBeNull();
  await tap(tab);
  const row = 'ResidentWin/huodong5/tasks/#0';
  const before = game.find(`${row}/number`)!.text;
  await tap(`${row}/btn_get`);
  loader().hideGetItemPanel?.();
  expect(game.find(`${row}/number`)!.text).not.toBe(before);
});

test('the supplies of the day are taken once', async () => {
  await openPage(SUPPLIES);
  const stones = player.count(STONES);
  await tap('n_lanmu8/btn_get');
  // The second tap must add nothing: 300 stones in all, not 600.
  await tap('n_lanmu8/btn_get');
  expect([player.count(STONES) - stones, game.find<UIButton>('n_lanmu8/btn_get')!.grayed]).toEqual([300, true]);
});

test('the cards ask for the grand prizes, also before the autumn festival was ever opened', async () => {
  await openPage(CARDS);
  await tap('lanmu8_1/cards/#0');
  expect(game.sees('翻牌前选择奖励')).toBe(true);
});

test('a page that is switched off is gone at the next opening, and the button of the city with the last one', async () => {
  expect(game.find('leftlist/"活动"')).not.toBeNull();
  await openPage(0);
  const before = tabs();
  await game.play(() => given('calendar.ends', 12));
  // The open window keeps its tabs; the one that ended disappears only when the window is opened
  // again.
  expect(tabs()).toBe(before);
  await tap('BgActivityMainWin_TabPanel/btn_close');
  await openPage(0);
  expect([tabs(), game.sees('每日特惠')]).toEqual([before - 1, false]);
  loader().closeAllWindow();
  for (const page of ALL_PAGES) await game.play(() => given('calendar.ends', page));
  await game.advance(1000);
  expect(game.find('leftlist/"活动"')).toBeNull();
  // The tests below use the same game and need their pages back.
  for (const page of ALL_PAGES) await game.play(() => given('calendar.begins', page));
});

test('a sign-in whose opening the server never notes asks for that once', async () => {
  // The real handler, kept before the spy takes its place; its answer is used with only `click`
  // overwritten.
  const handler = gameHandlers[12550] as (...args: unknown[]) => object;
  const answer = vi
    .spyOn(gameHandlers, 12550)
    .mockImplementation((...args: unknown[]) => ({ ...handler(...args), click: 0 }));
  // Watching starts before the page opens, or the first request would be missed.
  const sent = watch();
  await openPage(SIGN_IN);
  await game.advance(3000);
  answer.mockRestore();
  // Every answer says click 0, yet the page may send its -1 only once in these three seconds.
  expect(sent(12550).filter(({ id }) => id === -1)).toHaveLength(1);
  vi.restoreAllMocks();
});

test('a reached day is claimed once; its icon explains it; the next midnight opens another', async () => {
  await openPage(SIGN_IN);
  const blocks = player.count(BLOCKS);
  await tap('days/#3/icon');
  expect(player.count(BLOCKS)).toBe(blocks);
  // Closes the explanation that the icon opened, before the button is tapped.
  loader().hideItemTips?.();
  await tap('days/#3/btn_claim');
  expect(player.count(BLOCKS) - blocks).toBe(40);
  // Strips the markup in square brackets, so that only the words are compared.
  expect(game.find('n_lanmu1/total')!.text.replace(/\[.*?\]/g, '')).toBe('已累计签到5天');
  const states = () =>
    [3, 4, 5].map((day) => game.find<UIComponent>(`days/#${day}`)!.getController('state')!.selectedPage);
  // Places count from 0: with five days reached, #4 is the fifth and can be claimed, while #5
  // waits for midnight.
  expect(states()).toEqual(['claimed', 'claimable', 'locked']);
  await game.play(passMidnight);
  await game.advance(500);
  expect(states()).toEqual(['claimed', 'claimable', 'claimable']);
});

test('what days in a row have reached stays claimed or claimable when a day without a payment ends the row', async () => {
  // Two midnights without a payment between them, so a whole day is left out and the row ends.
  for (let day = 0; day < 2; day++) await game.play(passMidnight);
  await openPage(RECHARGES);
  const states = [1, 2, 3, 4].map(
    (step) => game.find<UIComponent>(`steps/#${step}`)!.getController('state')!.selectedPage,
  );
  // #3 was claimed in the test of the recharges above and #4 was refused there; both keep their
  // state.
  expect(states).toEqual(['claimed', 'claimable', 'claimed', 'locked']);
});

test('the sign-in stays in the middle of a tablet, beside its tabs', async () => {
  takeShape('at 4:3');
  try {
    await openPage(SIGN_IN);
    // A function, because the place has to be measured anew after the shape changes.
    const sheet = () => game.find('BgActivityMainWin_TabPanel/board')!.toGlobal({ x: 0, y: 0 }).y;
    expect(sheet()).toBe(86 + 120);
    takeShape(null);
    expect(sheet()).toBe(86);
  } finally {
    // Also runs when an expectation fails, so that no later test inherits the tablet's shape.
    takeShape(null);
  }
});
