/*
 * Plays mail, notices, achievements, looks and the rating prompt through a running game, by taps
 * on UI paths, messages and steps of game time. One game serves all tests, so money, claims and
 * even open windows carry over from one to the next, and their order matters. Helpers tap, read
 * the texts on screen and record requests; the checks compare what the player sees with what the
 * records hold.
 */
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { Session } from '#server/Session';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, loader } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { UIInput, UIList } from '@/engine/ui';
import { CardPoolType, POOLS } from '@/gacha/pools';
import { attachmentsOf, bodyText, shortTitle } from './mail/mailTexts';
import { conditionHolds, passagesOf } from './notices/noticeRules';
import { EvaluateData } from './rating/EvaluateData';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
  await game.advance(4000);
});
// Takes the spies off again, so that the requests recorded in one test don't count in the next.
afterEach(() => vi.restoreAllMocks());
afterAll(() => game.stop());

const me = () => GameService.myDetail.myDetail;
const shown = () => game.texts().join('\n');
const badge = (key: number) => GameService.myDetail.redP.redp_dic?.[key];
const set = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
/**
 * Hands a message straight to the listeners, as if it had arrived without a request.
 */
const receive = (cmd: number, data: unknown) => CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, data, 0);

async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await game.tap(path);
    // Leaves time for answers and redrawing before the next path is looked up, since a tap may
    // open the window that the next path is in.
    await game.advance(400);
  }
}

async function tapTwice(path: string): Promise<void> {
  await game.advance(400);
  // The point is taken once: the second tap hits the same spot even if the first has changed what
  // lies there. It begins 132 ms after the first, two steps of 66.
  const { x, y } = tapPoint(path);
  for (const phase of ['begin', 'end', 'begin', 'end'] as const) {
    stage.touch(phase, 1, x, y);
    await game.advance(66);
  }
}

function watchRequests(): (cmd: number) => unknown[] {
  // The spy still lets requests through. It sees those sent from now on, and the returned function
  // reads them when called, so one watcher can be asked repeatedly.
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}

describe('mail', () => {
  const mails = () => GameService.mail.mailInfo!.list;

  it('reads attachments, titles and bodies', () => {
    // No attachment gives an empty list, and one without a number counts as a single piece.
    expect([attachmentsOf('0'), attachmentsOf('7|8;2').map(({ num }) => num)]).toEqual([[], [1, 2]]);
    // Nine characters still fit; the tenth causes the cut.
    expect([shortTitle('123456789', 9), shortTitle('1234567890', 9)]).toEqual(['123456789', '123456789...']);
    // The first text holds a backslash and an n, which turn into a blank line; a real line break
    // is left as it is.
    expect([bodyText('a\\nb'), bodyText('a\nb')]).toEqual(['a\n\nb\n\n', 'a\nb']);
  });

  it('keeps the time of a mail whose change tells none', () => {
    const { id, title, type, icon, reward, time_clip } = mails()[1]!;
    receive(2702, { id, title, type, icon, reward, flag: 1 });
    // The second value shows that there was a time to keep; otherwise two missing times would pass
    // as equal.
    expect([mails()[1]!.time_clip, time_clip > 0]).toEqual([time_clip, true]);
  });

  it('gives its goods once, and deletes only what is done with', async () => {
    const gold = me().gold;
    await game.open('mail');
    expect([badge(DefConst.RP_MAIL), shown()]).toEqual([1, expect.stringContaining('请查收奖励')]);
    await tap('NewMailWindow/btn_get2');
    // Claims the same mail again past the button. The gold below must still have risen by one
    // reward.
    GameService.mail.reqDealMail(2, mails()[0]!.id);
    await tap('NewMailWindow/btn_delete');
    expect([me().gold - gold, mails().length]).toEqual([50_000, 5]);
    await tap('NewMailWindow/btn_getAll');
    expect(badge(DefConst.RP_MAIL)).toBe(0);
    await set('features.mailed', { title: '新', detail: '新来的信' });
    await game.advance(300);
    // The new mail comes first in the list, and its text shows without a tap on its row.
    expect([mails()[0]!.type, shown()]).toEqual([1, expect.stringContaining('新来的信')]);
    await tap('NewMailWindow/btn_close');
  });

  it('shows a letter each time that it is opened', async () => {
    for (const letter of ['甲信', '乙信']) await set('features.mailed', { title: letter, detail: `${letter}的内容` });
    await game.open('mail');
    const read = [];
    // Goes back and forth, because a letter that was read before must show its text again. The
    // later letter is in row 0.
    for (const row of [0, 1, 0, 1, 0]) {
      await tap(`NewMailWindow/list/#${row}/n10`);
      // Gives undefined if no letter's text is on screen, which fails the comparison.
      read.push(/(.信)的内容/.exec(shown())?.[1]);
    }
    expect(read).toEqual(['乙信', '甲信', '乙信', '甲信', '乙信']);
    await tap('NewMailWindow/btn_close');
  });

  it('says nothing about a second quick tap on what it has just given', async () => {
    await game.open('mail');
    for (const button of ['btn_get2', 'btn_getAll']) {
      await set('features.mailed', { title: '礼物', detail: '', reward: '210001;1' });
      await game.advance(300);
      await tap('NewMailWindow/list/#0/n10');
      const gold = me().gold;
      // Keeps the answer away for longer than the 132 ms between the taps, so the second tap falls
      // into the wait.
      latency.ms = 300;
      await tapTwice(`NewMailWindow/${button}`);
      await game.advance(1500);
      // The delay is shared by the whole file, so it goes back to 0 before anything else is sent.
      latency.ms = 0;
      expect([me().gold > gold, shown().includes('当前没有可领取的邮件')]).toEqual([true, false]);
    }
    await tap('NewMailWindow/btn_close');
  });
});

describe('notices', () => {
  it('counts progress and pairs pictures with texts', () => {
    const at = (chapter: number) => ({ dxc_highest_zhoumu: 1, dxc_highest_guanqia: 1, dxc_highest_zhangjie: chapter });
    // Chapter 5 meets the condition and chapter 4 doesn't; an empty condition holds even without
    // progress records.
    expect([conditionHolds('2;15', at(5)), conditionHolds('2;15', at(4)), conditionHolds('', null)]).toEqual([
      true,
      false,
      true,
    ]);
    // Blanks around a text are dropped, and a picture with no text after it gets an empty one.
    expect(passagesOf('a/b| x |c/d').map(({ text }) => text)).toEqual(['x', '']);
  });

  it('pays a rating after the wait and drops its notice; an unmet condition sends nothing', async () => {
    // Stands in for the browser, so that no page opens and the calls can be counted.
    const browse = vi.spyOn(OtherUtil, 'openBrowserByNotice').mockReturnValue();
    const ingots = me().ingot;
    await game.open('gonggao', 0);
    await tap('GongGao_Win/list/#4', 'poster/n27');
    expect(shown()).toContain('尚未通关无言圣所');
    await tap('GongGao_Win/list/#3', 'poster/n6');
    // The reward has to be waited for; a tap before that would be too early.
    await game.advance(5000);
    // The line is dead when the reward is claimed first.
    const line = vi.spyOn(Session.prototype, 'receive').mockReturnValue();
    await tap('poster/n6');
    // The claim sent above was swallowed. The line works again during the reconnection, so the
    // next tap can claim once more.
    await reconnect(game, 'test', () => line.mockRestore());
    await game.advance(1000);
    await tap('poster/n6');
    // The browser opened once in spite of three taps on the button and one unmet condition, and 50
    // ingots were paid a single time.
    expect([browse.mock.calls.length, me().ingot - ingots, shown().includes('给我们评分')]).toEqual([1, 50, false]);
  });

  it('leads to the preview, which counts down and closes by a tap', async () => {
    // Continues in the notice window that the test before has left open.
    await tap('GongGao_Win/list/#2', 'poster/n3');
    await game.until(() => /距离活动开放：16天/.test(shown()), 'the countdown shows');
    await tap('YugaoWindow/mask', 'GongGao_Win/btn_close');
    expect(game.find('YugaoWindow')).toBeNull();
  });

  it('stays on the system notice when the states arrive', async () => {
    await game.open('gonggao', 2);
    expect(shown()).toContain('欢迎来到自由之城');
    await tap('GongGao_Win/btn_close');
  });
});

it('advances achievements with a draw, pays once and lists the successor', async () => {
  const { treasure } = GameService;
  const sent = watchRequests();
  await set('city.holds', { [POOLS[CardPoolType.RoleCZ].ticket.item]: 10 });
  // The starting count matters: 96 and the ten cards drawn below make the 106 that is expected.
  expect(treasure.achievePorInfo!.chouka).toBe(96);
  await game.open('chouka', CardPoolType.RoleCZ);
  await tap('Choukachi_MWin/n36');
  await game.until(() => game.find('ChoukaIng'), 'the cards are dealt');
  // Closes the draw and its reward panel, so that they don't cover the achievements.
  loader().closeAllWindow();
  loader().hideGetItemPanel();
  await game.advance(400);
  expect([treasure.achievePorInfo!.chouka, treasure.achieveRewards![1001], badge(DefConst.RP_ACHIEVE)]).toEqual([
    106, 1, 1,
  ]);
  await game.open('chengjiu');
  await tap('Chengjiu_MWin/bg/lanmu6');
  const ingots = me().ingot;
  // The successor must be hidden while its prerequisite is unclaimed.
  expect(shown()).not.toContain('命运的常客');
  await game.tap('view_layer/#1/list/#0/btn_get');
  // Calls the service directly, past the pause of the page, so the second claim really goes out;
  // the ingots show that it isn't paid.
  GameService.treasure.getAchieveReward(6, 6002);
  await game.advance(400);
  expect([sent(3551)[0], me().ingot - ingots]).toEqual([{ type: 6, id: 6002 }, 50]);
  // The target of 500 belongs to the successor, which takes over the progress made so far.
  expect(shown()).toContain('106/500');
  await tap('Chengjiu_MWin/bg/btn_back');
});

it('pays one achievement after the other, once a second at most', async () => {
  await game.open('chengjiu');
  await tap('Chengjiu_MWin/bg/lanmu2');
  const sent = watchRequests();
  // The taps fall at about 0, 600 and 1200 ms. The second is within the second's pause, the third
  // after it, hence two requests.
  for (let i = 0; i < 3; i++) {
    await game.tap('view_layer/#1/list/#0/btn_get');
    await game.advance(600);
  }
  expect(sent(3551)).toHaveLength(2);
  await tap('Chengjiu_MWin/bg/btn_back');
});

it('applies, replaces and cancels a look, and refuses what is not found or not affordable', async () => {
  const sent = watchRequests();
  const choose = (index: number) => tap(`CollectionManual/n20/#${index}`, 'CollectionManual/n28');
  // A supply that the first two choices use up, so that the third is refused for want of items.
  await set('city.holds', { 196108: 3 });
  await game.open('tujian');
  for (const index of [0, 1]) {
    await choose(index);
    await tap('TujianTip/btn1');
  }
  // The id is that of the second look: it has replaced the first.
  expect([Number(me().swordid_f), sent(12299).length]).toEqual([320101, 3]);
  await choose(1);
  await tap('TujianTip/btn1');
  // The refusal shows its message, and the count stays at 3 because nothing was sent.
  expect([shown().includes('道具不足！'), sent(12299).length]).toEqual([true, 3]);
  await choose(0);
  await tap('TujianTip/check', 'TujianTip/btn1', 'CollectionManual/n23/#3');
  // An id of 0 means that no look is worn.
  expect([Number(me().swordid_f), sent(12297).length]).toEqual([0, 1]);
  await tap('CollectionManual/n23/#2');
  await reconnect(game);
  // The chosen tab must survive the reconnection.
  expect(game.find<UIList>('CollectionManual/n23')?.selectedIndex).toBe(2);
  await set('city.holds', { 196108: 9 });
  await tap('CollectionManual/n23/#0');
  await choose(0);
  await tap('TujianTip/check', 'TujianTip/btn1');
  await choose(0);
  // Nothing asks any more. A second quick tap keeps the look that the first has paid for, whenever the answer comes.
  for (const wait of [0, 100, 300]) {
    // The second tap begins 132 ms after the first: with 0 the answer is already there, with 300
    // it is still to come.
    latency.ms = wait;
    await tapTwice('CollectionManual/n28');
    await game.advance(1500);
    expect(Number(me().swordid_f)).toBe(320001);
    await tap('CollectionManual/n28');
    await game.advance(1500);
  }
  latency.ms = 0;
  await tap('CollectionManual/n1');
  await game.until(() => game.find('HomeLand'), 'the floating city opens');
  await tap('HomeLand/n6');
});

it('keeps the look that was chosen when the line is back, and transforms into that', async () => {
  await set('city.holds', { 196108: 9 });
  await game.open('tujian');
  await tap('CollectionManual/n20/#3');
  // Remembers the name before the line drops, to compare it with the choice afterwards and with
  // the look that is worn in the end.
  const name = game.find('CollectionManual/n7')!.text;
  await reconnect(game);
  expect(game.find('CollectionManual/n7')!.text).toBe(name);
  await tap('CollectionManual/n28');
  expect(LocalConfig.getItemLInfo(me().swordid_f)!.name).toBe(name);
  await tap('CollectionManual/n1');
  await game.until(() => game.find('HomeLand'), 'the floating city opens');
  await tap('HomeLand/n6');
});

it('asks for a rating once, after a five-star draw, and takes feedback without a bad phone number', async () => {
  const sent = watchRequests();
  const ask = async (stars: number) => {
    // Sets the stars directly, in place of a real draw.
    EvaluateData.I.roleXing = stars;
    EvaluateData.I.showXing();
    await game.advance(400);
    return game.find('EvaluateUI1') !== null;
  };
  // Four stars don't bring up the prompt, five do. The order counts, as the prompt comes up once.
  expect([await ask(4), await ask(5)]).toEqual([false, true]);
  await tap('EvaluateUI1/n11/#2', 'EvaluateUI1/n5');
  game.find<UIInput>('EvaluateUI2/uid')!.text = 'slow';
  game.find<UIInput>('EvaluateUI2/uid2')!.text = '12ab';
  await tap('EvaluateUI2/n4');
  // Row 2 counts from 0 and so sends 3 stars. The malformed number is sent as an empty one, while
  // the text still goes out.
  expect([sent(12722), await ask(5)]).toEqual([[{ xing: 3, text: 'slow', phone: '' }], false]);
  // Nor again while stars wait for their answer.
  Object.assign(EvaluateData.I, { pjSts: 0, getItem: true });
  expect(await ask(5)).toBe(false);
  // The data object is shared, so the waiting stars are taken back.
  EvaluateData.I.getItem = false;
});

it('tells at midnight of the achievement for so many days', async () => {
  const { player } = game;
  const DAYS = 30;
  const isDue = () => GameService.treasure.achievePorInfo!.login === DAYS;
  // The day of registration is day 1, so 28 days ago makes today day 29, and the midnight below
  // begins day 30.
  player.set({ time_reg: clock.wall() - (DAYS - 2) * 86_400_000, day_reg: DAYS - 1 });
  await game.play(passMidnight);
  // The stored day and the achievement's counter must both have moved on, without a new login.
  expect([Number(player.detail.day_reg), isDue()]).toEqual([DAYS, true]);
});
