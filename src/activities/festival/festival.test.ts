/*
 * Plays draws, wishes, shops, the return party and red points through the game's windows, and
 * checks both the screen and the player's data on the server side. One game and one player serve
 * all tests, so counts, claims and goods carry over; tests set the goods they need and often
 * compare with a value read before. Most steps tap a path and then let the game's time run on.
 * Some tests raise the latency to bring taps and answers into a certain order, and put it back to
 * `usual` afterwards.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { boardOf } from '#server/activities/festival/draws';
import { returnState } from '#server/activities/festival/returning';
import { wellOf } from '#server/activities/festival/wishes';
import { gameHandlers } from '#server/api';
import type { Player } from '#server/Player';
import { arrange } from '#server/testPlayer';
import { startGame, type TestGame } from '#test/kit';
import { delayCurrencies } from '#test/kit/lateGoods';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIList, UIProgress } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { firstOf } from './draw/drawRules';

/**
 * What pays: `LOT` the spring and anniversary boards and the well, `KEY` the classic board.
 */
const [LOT, KEY] = [213002, 210076];
/**
 * A wait that covers a draw with its whole show, until the results are listed.
 */
const SHOW = 6000;

/** The latency before a test changes it. */
let usual: number;
let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  usual = latency.ms;
  player = game.player;
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

/**
 * Reads the point from the player's data, so it works without a window that shows it.
 */
const isLit = (key: number) => GameService.myDetail.redP.redp_dic?.[key] === 1;
/**
 * The default wait leaves time for an answer at the usual latency. Tests call `game.tap` directly
 * where the next step must come before any time has passed.
 */
async function tap(path: string, wait = 600): Promise<void> {
  await game.tap(path);
  await game.advance(wait);
}
const textOf = (path: string) => game.find(path)!.text;

test('draws cost tokens and add up to a reward, whose claim shows in the other window too', async () => {
  const board = boardOf(player, 'spring');
  board.count = 55;
  // The first prize is all won.
  board.won.set(1, 9);
  // Twelve lots pay one ten and leave 2, too few for the second ten that is tried below.
  arrange(player, { goods: { [LOT]: 12 } });
  await game.open('chunjiehuodong', 2);
  expect(textOf('lanmu1/txt_count')).toContain('55');
  expect([1, 2].map((box) => game.find(`lanmu1/box${box}/icon`)!.grayed)).toEqual([true, false]);
  await tap('lanmu1/btn_ten', SHOW);
  expect(player.count(LOT)).toBe(2);
  // Two lots don't pay for ten more.
  await tap('lanmu2/btn_again');
  expect([game.sees('所需道具不足!'), player.count(LOT), board.count]).toEqual([true, 2, 65]);
  // The last of the six rewards comes first and rows count from 0, so row 3 holds reward 6 - 3 =
  // 3.
  await tap('list_reward/#3');
  expect(board.claims.has(3)).toBe(true);
  loader().closeAllWindow();
  await game.open('yuandanhuodong', 3010);
  expect(textOf('lanmu1/txt_count')).toContain('65');
  // The list counts from 0, so entry 2 is the reward with id 3.
  expect(use('ChunJieBoxData').I.get13101()!.count_list[2]).toMatchObject({ id: 3, status: 1 });
});

test('quick taps on a draw without its show draw once, also where the results offer another', async () => {
  const board = boardOf(player, 'spring');
  arrange(player, { goods: { [LOT]: 50 } });
  await game.open('yuandanhuodong', 3010);
  await tap('lanmu1/btn_skip');
  // A point on the screen instead of a path: later taps land on whatever lies there by then, also
  // on the window of the results.
  const { x, y } = tapPoint('lanmu1/btn_ten');
  const before = board.count;
  latency.ms = 300;
  // A tap takes 99 + 66 = 165, so seven take 1155. With a latency of 300, some fall before the
  // answer and some after it.
  for (let i = 0; i < 7; i++) {
    stage.touch('begin', 1, x, y);
    await game.advance(99);
    stage.touch('end', 1, x, y);
    await game.advance(66);
  }
  await game.advance(1500);
  latency.ms = usual;
  // Only one ten went through: 50 lots became 40.
  expect([board.count - before, player.count(LOT)]).toEqual([10, 40]);
  await tap('lanmu2/btn_stop');
  await tap('lanmu1/btn_skip');
});

test('a tap pays for more draws only when the player has seen the results of the last ones', async () => {
  const board = boardOf(player, 'spring');
  const before = board.count;
  arrange(player, { goods: { [LOT]: 30 } });
  await game.open('chunjiehuodong', 2);
  const { x, y } = tapPoint('lanmu1/btn_ten');
  // Taps the same point each time and gives the total since the start of the test, not the size of
  // the single draw.
  const drawn = async () => {
    stage.touch('begin', 1, x, y);
    stage.touch('end', 1, x, y);
    await game.advance(500 + usual);
    return board.count - before;
  };
  const draws = [await drawn()];
  await game.until(() => game.find('lanmu2/btn_again'), 'the results are listed');
  // The list has been open for only about 250 when the second tap falls, which is too soon to pay.
  // The third comes at least 500 later and does pay.
  await game.advance(250);
  draws.push(await drawn(), await drawn());
  // Totals after each tap: ten drawn, still ten, then twenty.
  expect(draws).toEqual([10, 10, 20]);
});

test('a draw that is refused without a word can be tried again', async () => {
  arrange(player, { goods: { [LOT]: 2 } });
  await game.open('chunjiehuodong', 2);
  // Only the first call is answered with nothing; the second reaches the real handler. Of two lots
  // one is left, so the refused draw cost nothing and didn't block the next.
  const refused = vi.spyOn(gameHandlers, Cmd.req13102).mockReturnValueOnce(undefined);
  for (const _try of [1, 2]) await tap('lanmu1/btn_one', SHOW);
  refused.mockRestore();
  expect(player.count(LOT)).toBe(1);
});

test('a draw whose answer takes long is paid for once', async () => {
  arrange(player, { goods: { [LOT]: 12 } });
  await game.open('chunjiehuodong', 2);
  // Longer than the first wait of 6000, so the second tap falls while the first draw is still
  // unanswered.
  latency.ms = 7000;
  for (const wait of [6000, 9000]) await tap('lanmu1/btn_one', wait);
  latency.ms = usual;
  expect(player.count(LOT)).toBe(11);
});

test.each([
  ['draw', 'chunjiehuodong', 2, 'lanmu1'],
  ['wish', 'yuandanhuodong', 3002, 'lanmu9'],
])('no other %s is paid for before the last is answered', async (_what, key, page, view) => {
  // After the single draw, 11 lots would still pay a ten, so a lack of lots can't be what stops
  // it.
  arrange(player, { goods: { [LOT]: 12 } });
  await game.open(key, page);
  // Without the show, only the open request can hold back the ten, which is tapped 300 into a
  // latency of 900.
  await tap(`${view}/btn_skip`);
  latency.ms = 900;
  await tap(`${view}/btn_one`, 300);
  await tap(`${view}/btn_ten`, 3000);
  latency.ms = usual;
  expect(player.count(LOT)).toBe(11);
});

test('a task gives a key, which pays the draw that reaches a reward; bar and badges follow', async () => {
  const board = boardOf(player, 'classic');
  // The draw that the key pays is the thirtieth, and it reaches a reward.
  board.count = 29;
  arrange(player, { goods: { [KEY]: 0 } });
  await game.open('huodongbox', 1);
  const badge = () => !!game.find('tabs/#0/red_p')?.visible;
  const bar = () => game.find<UIProgress>('value_bar')!.value;
  const without = badge();
  await tap('tasks/#0/btn_claim');
  expect([without, badge(), textOf('currencies/huobi_list/#0/amount_txt')]).toEqual([false, true, '1']);
  await tap('tabs/#0');
  const before = bar();
  await tap('lanmu1/btn_one', SHOW);
  await tap('lanmu2/btn_stop');
  // The bar counts rewards and not draws, so it moves by one step here. The badge stays although
  // the key is spent, because the reward is now due.
  expect([bar() - before, badge()]).toEqual([1, true]);
  // Rows run from the last reward to the first, and row 4 holds reward 2.
  await tap('list_reward/#4');
  expect([board.claims.has(2), badge()]).toEqual([true, false]);
});

test('rewards that are tapped one after the other are all claimed, however late the answers', async () => {
  const { claims } = Object.assign(boardOf(player, 'spring'), { count: 200 });
  await game.open('chunjiehuodong', 2);
  // Lets the state with 200 draws arrive before the latency goes up; the rows have to show their
  // rewards as reached, or a tap would only explain them.
  await game.advance(2 * usual);
  latency.ms = 900;
  // Earlier tests may have claimed some of the six already, so the last three that are still open
  // are taken.
  const due = [1, 2, 3, 4, 5, 6].filter((id) => !claims.has(id)).slice(-3);
  // The last reward comes first.
  for (const id of due) await game.tap(`list_reward/#${6 - id}`);
  await game.advance(2000);
  latency.ms = usual;
  expect(due.map((id) => claims.has(id))).toEqual([true, true, true]);
});

test('a board that is left in the middle of a draw is whole when the player comes back, and draws again', async () => {
  arrange(player, { goods: { [KEY]: 5 } });
  await game.open('huodongbox', 0);
  const place = () => game.find('lanmu1/box1')!.x;
  const home = place();
  // Leaves the show running: 300 is far less than `SHOW`.
  await tap('lanmu1/btn_one', 300);
  await tap('tabs/#1');
  expect(game.find('GetItemList')).toBeNull();
  await tap('tabs/#0');
  expect([place(), game.find('lanmu1/box1')!.visible]).toEqual([home, true]);
  // The result that came meanwhile was listed on the return; its window has to go before the next
  // draw.
  await tap('lanmu2/btn_stop');
  await tap('lanmu1/btn_one', SHOW);
  // Two draws were paid, the one that was left and the one after it: 5 - 2 = 3.
  expect([player.count(KEY), game.sees('恭喜获得')]).toEqual([3, true]);
});

test('a draw that begins while another is on its way takes its place, and the hundredth opens the shop', async () => {
  arrange(player, { goods: { [LOT]: 30 } });
  boardOf(player, 'anniversary').count = 90;
  await game.open('yuandanhuodong', 3013);
  await tap('lanmu18/btn_shop');
  expect(game.sees('未达到开启条件')).toBe(true);
  // The page sends its request only after the boxes have flashed, so this single draw still waits
  // when the ten is ordered.
  await tap('lanmu18/btn_one', 100);
  await tap('tabs/#0', 100);
  await tap('tabs/#5', 100);
  await tap('lanmu18/btn_ten', SHOW);
  // 30 - 10 = 20 lots and 90 + 10 = 100 draws: the single draw was never sent.
  expect([player.count(LOT), boardOf(player, 'anniversary').count]).toEqual([20, 100]);
  await tap('lanmu2/btn_stop');
  await tap('lanmu18/btn_shop');
  expect(use('BgActivityCom').I.held.isShowing('HuoDongBox_AnniversaryShop')).toBe(true);
  use('BgActivityCom').I.close_HuoDongBox_AnniversaryShop();
});

test('more draws of the last kind follow a ten that came as fewer prizes, and one ticket too few has its own words', async () => {
  const board = boardOf(player, 'anniversary');
  arrange(player, { goods: { [LOT]: 20 } });
  await game.open('yuandanhuodong', 3013);
  await tap('lanmu18/btn_skip');
  const { I: data } = use('BgActivityData');
  const all = data.get13222.bind(data);
  const results = vi.spyOn(data, 'get13222').mockImplementation(() => all()?.slice(0, 4) ?? null);
  const before = board.count;
  await tap('lanmu18/btn_ten');
  await tap('lanmu2/btn_again');
  results.mockRestore();
  // Two tens for twenty lots, although each list showed only four prizes.
  expect([board.count - before, player.count(LOT)]).toEqual([20, 0]);
  await tap('lanmu2/btn_stop');
  await tap('lanmu18/btn_one');
  // The page's own words end without the exclamation mark that the general message has, which
  // tells the two apart.
  expect([game.sees('所需道具不足'), game.sees('所需道具不足!')]).toEqual([true, false]);
});

test('odds that are asked for before the state has come name the grand prize of the present round', async () => {
  // One grand prize won puts the player into round 2, whose row is read below.
  boardOf(player, 'anniversary').big = 1;
  await game.open('yuandanhuodong', 3010);
  latency.ms = 900;
  await tap('tabs/#5', 100);
  // The odds open about 100 after the tab, long before the state at a latency of 900. They are
  // filled for round 1 first and must be filled again when the reply names round 2.
  await tap('lanmu18/btn_odds', 1500);
  latency.ms = usual;
  const { gift } = use('BgActivityData').I.get_hd_ht_round()[2]!;
  const { entry, num } = firstOf(gift);
  const { name } = LocalConfig.getItemLInfo(entry)!;
  expect(game.texts()).toContain(`${name}*${num}`);
  expect(game.texts().find((text) => text.includes('存在保底次数'))).toContain(name);
});

test('the odds are those of all boxes, also of those that have run out', async () => {
  const board = boardOf(player, 'anniversary');
  board.big = 3;
  await game.open('yuandanhuodong', 3013);
  await tap('lanmu18/btn_odds');
  expect([game.find<UIList>('ty_4_new/rows')!.numItems, textOf('ty_4_new/rows/#0/chance')]).toEqual([10, '0.60%']);
  // Put back because later tests share this board.
  board.big = 0;
});

test('without guaranteed boxes the odds end with the rule alone', async () => {
  const { I: data } = use('ChunJieBoxData');
  // Copies of the rows, so that the table itself keeps its guarantees for the other tests.
  const rows = data.getRedBoxDigArr().map((row) => ({ ...row, num2: 0 }));
  const boxes = vi.spyOn(data, 'getRedBoxDigArr').mockReturnValue(rows);
  await game.open('chunjiehuodong', 2);
  await tap('lanmu1/btn_odds');
  expect(textOf('lanmu7/note')).toBe('存在保底次数，成功抽取后将会重置保底次数。');
  boxes.mockRestore();
});

test('a shop closes with its box: another scene may begin while it is open', async () => {
  const { I: spring } = use('ChunJieCom');
  const { I: newYear } = use('BgActivityCom');
  await game.open('chunjiehuodong', 1);
  await tap('lanmu10/btn_shop');
  const isOpen = spring.held.isShowing('ChunjieBoxShop_Sub');
  loader().closeAllWindow();
  await game.open('yuandanhuodong', 3003);
  await tap('lanmu10/btn_shop');
  expect([isOpen, newYear.held.isShowing('HuoDongBoxShop_BGA')]).toEqual([true, true]);
  // No shop is closed by name here: both have to go with the windows they were opened from.
  loader().closeAllWindow();
  expect([spring.held.isShowing('ChunjieBoxShop_Sub'), newYear.held.isShowing('HuoDongBoxShop_BGA')]).toEqual([
    false,
    false,
  ]);
});

test('prizes are chosen, wishes reach a stage, and a notice tells of better odds', async () => {
  arrange(player, { goods: { [LOT]: 10 } });
  const well = wellOf(player);
  await game.open('yuandanhuodong', 3002);
  await tap('lanmu9/grand');
  await tap('ty_1/choices/#2');
  loader().hideItemTips?.();
  await tap('ty_1/btn_ok');
  // The choices count from 0 and the picks from 1, so `#2` is stored as 3.
  expect(well.picks[1]).toEqual([3]);
  await tap('luxuries1/#0');
  await tap('ty_1/choices/#0');
  loader().hideItemTips?.();
  await tap('ty_1/btn_ok');
  expect(game.sees('选择奖励数量不足！')).toBe(true);
  await tap('ty_1/btn_close');
  const before = well.count;
  await game.tap('lanmu9/btn_ten');
  // A second tap while the spell is cast is no second wish.
  await game.tap('lanmu9/btn_ten');
  await game.advance(300);
  // After 300 the spell is still being cast, and the server has heard of no wish.
  expect(well.count).toBe(before);
  await game.advance(SHOW);
  // Ten lots paid exactly ten wishes, so the second tap was dropped and not kept for later.
  expect([well.count - before, player.count(LOT)]).toEqual([10, 0]);
  await tap('lanmu2/btn_stop');
  expect(textOf('ty_3/text')).toContain('0.5%');
  await tap('ty_3/mask');
  expect(game.sees('点击任意处关闭')).toBe(false);
  // The odds are also shown to a player who has won the grand prize.
  Object.assign(well, { count: 55, hasGrand: true });
  arrange(player, { goods: { [LOT]: 10 } });
  // Gives the new lots time to reach the client before the wish is ordered.
  await game.advance(usual);
  await game.tap('lanmu9/btn_ten');
  await game.advance(SHOW);
  await tap('lanmu2/btn_stop');
  expect([well.count, game.sees('点击任意处关闭')]).toEqual([65, true]);
  expect([game.sees('大奖概率'), game.sees('当前低保进度')]).toEqual([true, true]);
});

test.each([
  ['wish', 3002, 'lanmu9'],
  ['draw', 3010, 'lanmu1'],
  ['draw of the anniversary', 3013, 'lanmu18'],
])(
  'a %s takes place, also when the player turns to another tab, and is listed when he is back',
  async (_, id, view) => {
    arrange(player, { goods: { [LOT]: 10 } });
    await game.open('yuandanhuodong', id);
    // Remembered because the place of the tab differs from case to case, and the test has to find
    // its way back.
    const own = game.find<UIList>('tabs')!.selectedIndex;
    await tap(`${view}/btn_ten`, 100);
    await tap('tabs/#0', SHOW);
    // The draw is paid while the first tab shows, but neither the list nor its show appears over
    // that tab.
    expect([player.count(LOT), game.find('lanmu2'), game.find('GetItemList')]).toEqual([0, null, null]);
    const listed = async () => {
      await tap(`tabs/#${own}`);
      return game.find<UIList>('lanmu2/gains')?.numItems;
    };
    expect(await listed()).toBe(10);
    await tap('lanmu2/btn_stop');
    await tap('tabs/#0');
    // The second return finds the same result, which has been listed by now, and opens nothing.
    expect(await listed()).toBeUndefined();
  },
);

test.each([
  ['draws', 'chunjiehuodong', 2, 'lanmu1', 13102, (list: object) => ({ ...list })],
  ['wishes', 'yuandanhuodong', 3002, 'lanmu9', 13022, ({ list }: { list: object }) => ({ list: { ...list } })],
] as const)(
  '%s are listed where the server sends their list as an object',
  async (_what, key, page, view, cmd, sent) => {
    arrange(player, { goods: { [LOT]: 10 } });
    // Taken before the spy replaces it, so that the real draw still takes place and only the form
    // of its answer changes.
    const draw = gameHandlers[cmd] as (...asked: unknown[]) => never;
    const answers = vi.spyOn(gameHandlers, cmd).mockImplementation((...asked) => sent(draw(...asked)) as never);
    await game.open(key, page);
    // Spreading an array into an object gives the keys 0 to 9, so the client gets ten prizes
    // without a `length`.
    await tap(`${view}/btn_ten`, SHOW);
    answers.mockRestore();
    expect(game.find<UIList>('lanmu2/gains')?.numItems).toBe(10);
  },
);

test('a prize that is chosen for the well stands before the answer, and over a lost connection', async () => {
  const well = wellOf(player);
  // Clears what earlier wishes left, so that a grand prize can be chosen again.
  well.claimed.clear();
  well.hasGrand = false;
  await game.open('yuandanhuodong', 3002);
  const choose = async (place: number) => {
    await tap('lanmu9/grand');
    await tap(`ty_1/choices/#${place}`);
    loader().hideItemTips?.();
    await game.tap('ty_1/btn_ok');
  };
  await choose(0);
  await game.advance(600);
  latency.ms = 900;
  await choose(2);
  // Opens the choice again while the last one is still unanswered. Confirming it as it stands must
  // keep the third prize and not bring back the first.
  await tap('lanmu9/grand', 2000);
  latency.ms = usual;
  await tap('ty_1/btn_ok');
  expect(well.picks[1]).toEqual([3]);
  // The choice is made while the connection is down, and has to reach the server afterwards: place
  // 1 is stored as 2.
  await reconnect(game, 'test', () => choose(1));
  await game.advance(2 * usual);
  expect(well.picks[1]).toEqual([2]);
});

test.each([
  ['draw', 'chunjiehuodong', 2, 'lanmu1', DefConst.CJHD_3_KYFD],
  ['wish', 'yuandanhuodong', 3002, 'lanmu9', DefConst.RP_BGACTIVITY_BOX_1],
  ['draw from the classic box', 'huodongbox', 0, 'lanmu1', DefConst.RESIDENT_ACTIVE_XHBX],
] as const)(
  'the last %s ends the red points, also when it is paid after the answer',
  async (_, key, page, view, point) => {
    // Without any draws no reward is due, so only the last token can light the points.
    for (const board of ['spring', 'classic'] as const) boardOf(player, board).count = 0;
    arrange(player, { goods: { [LOT]: 1, [KEY]: 1 } });
    await game.open(key, page);
    await game.advance(300);
    const lit = () => [isLit(point), !!game.find(`${view}/btn_one/red_p`)?.visible];
    const before = lit();
    // The tokens are taken from the client's count 400 late, after the answer to the draw, so the
    // points have to follow the goods and not only the reply.
    const end = delayCurrencies(player, 400);
    await tap(`${view}/btn_one`, SHOW);
    end();
    expect([before, lit()]).toEqual([
      [true, true],
      [false, false],
    ]);
  },
);

test('a code without digits asks nobody; a real one brings a friend into the party', async () => {
  await game.open('yuandanhuodong', 3012);
  await game.type('lanmu16/friend', 'abc');
  await tap('lanmu16/btn_invite');
  expect(game.sees('请输入回流码')).toBe(true);
  // Nobody has the first code, so the next one can be looked up at once.
  await game.type('lanmu16/friend', '1');
  await tap('lanmu16/btn_invite');
  // The player who was looked up is invited, whatever is typed until the answer comes.
  latency.ms = 400;
  // The code has a zero in front and a letter behind, and is then overwritten before the answer;
  // the invitation still has to go to the player of the first code.
  await game.type('lanmu16/friend', '0880102x');
  await game.tap('lanmu16/btn_invite');
  await game.type('lanmu16/friend', '880101');
  await game.advance(1000);
  latency.ms = 0;
  await tap('Alert/btn1');
  await tap('lanmu15/tabs/#1');
  expect([game.sees('晚归的旅人'), game.sees('铃兰')]).toEqual([true, true]);
  const { list, friends } = returnState(player);
  expect([list[3]!.jindu, Object.keys(friends)]).toEqual([2, ['1', '2']]);
});

test('a pass of the event that returns opens the rewards of its tasks', async () => {
  await game.open('huodongzailin', { index: 7, type: 2 });
  expect(game.sees('猩红返场')).toBe(true);
  expect(game.find('tasks/#3/btn_get')!.grayed).toBe(true);
  // The button is grey but still takes the tap, and answers with the reason.
  await tap('tasks/#3/btn_get');
  expect(game.sees('尚未购买通行证')).toBe(true);
  await tap('n_lanmu11/btn_buy', 1500);
  expect(game.sees('已购买')).toBe(true);
  // Other servers leave out what hasn't changed.
  player.push(Cmd.req13050, {} as never);
  await game.advance(500);
  expect(game.sees('已购买')).toBe(true);
  const stones = player.count(180000);
  await tap('tasks/#3/btn_get');
  expect(player.count(180000) - stones).toBe(2);
  const blood = () => Number(textOf('currencies/huobi_list/#0/amount_txt'));
  const before = blood();
  await tap('tasks/#1/btn_get');
  expect(blood()).toBe(before + 5);

  const isMarked = () => !!game.find('n_lanmu11/kinds/#1/red_p')?.visible;
  // Read before the reward is claimed, to show that the red point was there and went with the
  // claim.
  const wasMarked = isMarked();
  await tap('n_lanmu11/kinds/#1');
  await tap('tasks/#0/btn_get');
  expect([wasMarked, isMarked()]).toEqual([true, false]);
});

test('the anniversary has no dot for who has nothing to claim there', async () => {
  boardOf(player, 'anniversary').count = 0;
  // Asks for the state directly, as no window is open that would do it.
  GameService.BGA.req13221();
  await game.advance(300 + 2 * usual);
  expect(isLit(DefConst.RP_ANNIVERSARY)).toBe(false);
});

test("the city's door to the box has a dot only for what the box shows", async () => {
  const { redP } = GameService.myDetail;
  const { m_n86: door } = MainLayer.getInstance().getMainUI()!.view;
  // A copy, because `lightOnly` changes the dictionary itself.
  const before = { ...redP.redp_dic };
  const lightOnly = async (key: RedPoint) => {
    for (const one of Object.keys(before)) redP.redPChange(Number(one) as RedPoint, 0);
    redP.redPChange(key, 1);
    await game.advance(100);
    return !!door.getChild('red_p')?.visible;
  };
  const dots = [];
  // The spring festival's packs have a window of their own.
  for (const key of [DefConst.RP_BGACTIVITY_BOX_3, DefConst.CJHD_6_FDHL] as const) dots.push(await lightOnly(key));
  // The points are put back before the check, so that a failure doesn't leave them changed for the
  // tests that follow.
  for (const [key, value] of Object.entries(before)) redP.redPChange(Number(key) as RedPoint, Number(value));
  expect(dots).toEqual([true, false]);
});

test('tabs keep their dots when the sign-in ends before the other pages', async () => {
  await game.play(() => given('calendar.ends', 3001));
  GameService.myDetail.redP.redPChange(DefConst.CJHD_3_KYFD, 1);
  await game.open('yuandanhuodong', 0);
  expect(game.find('tabs/#0/red_p')?.visible).toBe(true);
  // Lets the sign-in begin again for the tests that follow.
  await game.play(() => given('calendar.begins', 3001));
});

/** By reply of the spring festival: the red point that it decides, a state that lights it, and one that doesn't. */
test.each([
  [
    13111,
    DefConst.CJHD_1_MRQF,
    { day: 3, list: { 1: 1, 2: 1, 3: 0, 4: 0 } },
    { day: 3, list: { 1: 1, 2: 1, 3: 1, 4: 0 } },
  ],
  [13109, DefConst.CJHD_6_FDHL, { list: { 1: { id: 1, num: 1 } } }, { list: { 1: { id: 1, num: 0 } } }],
  [
    13100,
    DefConst.CJHD_7_TZHK,
    { free: 1, day: 5, ht_cjhd_tzhk_ingot: 60, times: 1 },
    { free: 1, day: 5, ht_cjhd_tzhk_ingot: 60, times: 2 },
  ],
  [
    13112,
    DefConst.CJHD_8_ASZM,
    { open: 1, list: { 1: { level: 2, reward: { 1: { 1: 1, 2: 0 } }, payid: { 2: 1 } } } },
    { open: 1, list: { 1: { level: 2, reward: { 1: { 1: 1, 2: 0 }, 3: { 1: 0 } }, payid: { 2: 0 } } } },
  ],
  [
    13101,
    DefConst.CJHD_3_KYFD,
    { count: 10, count_list: [{ id: 1, status: 0 }] },
    { count: 9, count_list: [{ id: 1, status: 0 }] },
  ],
])('reply %i lights its red point when something is due', (command, key, due, done) => {
  // Lots in the bag could light the point of the draws by themselves and hide what the reply does.
  arrange(player, { goods: { [LOT]: 0 } });
  const store = use('ChunJieBoxData').I as unknown as Record<string, (reply: object) => void>;
  // Feeds the reply straight to the store, without a server or a window. For the draws, the pair
  // differs only in the count: with 10 the first reward is due, with 9 it isn't.
  store[`parse_data_${command}`]!(due);
  const lit = isLit(key);
  store[`parse_data_${command}`]!(done);
  expect([lit, isLit(key)]).toEqual([true, false]);
});

test.each([
  ['yuandanhuodong', 3012, 'HuoDongBoxWindow_BGA'],
  ['bgActivity', 13, 'BgActivityMainWin_TabPanel'],
])('%s that opens on a tab further down shows it in the list', async (key, page, window) => {
  await game.open(key, page);
  await game.advance(2 * latency.ms);
  const tabs = game.find<UIList>(`${window}/tabs`)!;
  // Measured on the stage and not within the list, so that a list that hasn't scrolled gives a
  // place outside the range checked below.
  const { y } = tabs.itemView(tabs.selectedIndex)!.toGlobal({ x: 0, y: 0 });
  expect([tabs.selectedIndex > 8, y > 0 && y < 640]).toEqual([true, true]);
});
