/*
 * Checks the chance rules with plain numbers, then plays the dispatch through its windows:
 * sending, recalling, claiming, hasty taps, a hidden page, a notch and the clock. The window tests
 * share one `game`, which the first of them starts and which stops after the last. They therefore
 * need their order, as each begins with the strongholds and windows that the one before has left.
 * `latency.ms` is shared too, and whoever changes it affects the tests that follow.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { given } from '#test/kit/scenes';
import { forward } from '#test/kit/time';
import { DefConst } from '@/core/const/DefConst';
import { CSSocket } from '@/core/net/CSSocket';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import { clock } from '@/engine/clock';
import { type UILabel, type UIList, UIRoot } from '@/engine/ui';
import { baseChance, chanceOf, type Factor, factorsOf, markFactors, percentages, skillEffect } from './chanceRules';
import { PaiQianData } from './PaiQianData';
import { PaiQianPoint, PaiQianState } from './PaiQianPoint';

/**
 * A character for the rules, with race 1 and camp 1 unless told otherwise.
 */
const one = (att: number, pqskill = '', zhongzu = 1, zhenying = 1) => ({ att, zhongzu, zhenying, pqskill });

test('stars and every ten levels make the own chance', () => {
  const step = [1, 500, 800, 100, 0];
  // Level 35 has three full tens, worth 300. Four stars add 500, six stars count like five and add
  // 800, and three stars add nothing.
  expect([baseChance(step, 4, 35), baseChance(step, 6, 35), baseChance(step, 3, 35)]).toEqual([800, 1100, 300]);
});

// Skill 105 counts each companion with attribute 2, so two of them double the 500. Skill 201
// includes the character itself and so holds even when it goes alone. Skill 304 saves time on
// grade 3 only, and 308 has no entry among the bonuses, which makes its gain 0.
test.each<[skill: string, others: ReturnType<typeof one>[], grade: number, effect: object]>([
  ['101;800', [one(3)], 1, { gailvUp: 800 }],
  ['101;800', [one(4)], 1, { gailvUp: 0 }],
  ['105;500', [one(2), one(2)], 1, { gailvUp: 1000 }],
  ['201;700', [], 1, { gailvUp: 700 }],
  ['201;700', [one(1, '', 1, 2)], 1, { gailvUp: 0 }],
  ['202;400', [one(1, '', 2), one(1, '', 2)], 1, { gailvUp: 800 }],
  ['304;2', [], 2, { timeDown: 0 }],
  ['304;2', [], 3, { timeDown: 2 }],
  ['307;600', [one(2)], 1, { gailvUp: 0 }],
  ['308;600', [one(2)], 1, { gailvUp: 0 }],
])('the skill %s next to %j on grade %i gives %j', (skill, others, grade, effect) => {
  // Compares only the fields that a row names, so each row can state a single effect.
  expect(skillEffect(one(1, skill), others, grade)).toMatchObject(effect);
});

test('a trait answers one factor, and the wildcard one race', () => {
  // One attribute 2 answers the first factor and is used up for the second. No race is given, so
  // the wildcard answers race 3 and is gone when race 4 comes. Camp 1 is met, which makes 10101.
  const factors = factorsOf('1;2|1;2|2;3|2;4|3;1');
  const marks = (list: readonly Factor[]) => list.map(({ match }) => Number(match)).join('');
  markFactors(factors, [2], [], [1], true);
  expect(marks(factors)).toBe('10101');
  // Marks are written anew each time, so an empty party clears those of the previous one.
  markFactors(factors, [], [], [], false);
  expect(marks(factors)).toBe('00000');
  // A mission without factors counts as fully answered, so the bonus is added: 500 + 200.
  expect(chanceOf([{ ...one(1), base: 500 }], 1, [], 200).chance).toBe(700);
  // 12,550 is cut to 125 per cent, and the 25 above 100 become the chance of the extra reward.
  // When turned, 30 per cent success leaves 70 for the extra reward.
  expect([percentages(5700, false), percentages(12_550, true), percentages(3000, true)]).toEqual([
    [57, 0],
    [125, 25],
    [30, 70],
  ]);
});

let game: TestGame;
afterAll(() => game.stop());

test('somebody is sent out, called back, sent again, and the reward is claimed when the time is up', async () => {
  game = await startGame({ content: true });
  await game.open('jiayuanxitong');
  const { info } = PaiQianData.Ins;
  const stateOf = (id: number) => info.point[id]!.getState;
  // Long enough for a request and its answer, with half a second on top.
  const answered = () => game.advance(2 * latency.ms + 500);
  const tap = async (path: string) => {
    await game.tap(path);
    await answered();
  };
  // Opens the stronghold by its label, picks the first character in the list and sends it.
  const send = async () => {
    await tap('"观星塔"');
    await tap('jiayuan_pq_rw/n19/#0');
    await tap('jiayuan_pq_rw/n37');
  };
  await tap('jiayuan_pqWin/n19');
  const leftInList = () => game.find<UILabel>('jiayuan_pqWin/n15/n6/#2/time')!.text;
  const before = leftInList();
  await game.advance(2000);
  // The label in the list must agree with the record after two seconds, and the next check makes
  // sure that it has moved at all.
  expect([before, leftInList()]).toEqual([
    expect.stringMatching(/\d/),
    StringUtil.timeStamp3(info.point[5]!.getCurrTime),
  ]);
  expect(leftInList()).not.toBe(before);
  // The app was in the background until the errand was over.
  const running = Object.assign(new PaiQianPoint(), info.point[5]!);
  // The clock stands exactly at the end, and 0 seconds left already count as over. `running` is a
  // copy, so the record behind the list stays as it is.
  const time = vi.spyOn(GameService, 'getServerTime').mockReturnValue(1000 * running.end_time);
  expect([running.countDown(), running.getState]).toEqual([true, PaiQianState.gift]);
  time.mockRestore();
  // The open list leaves the button free that claims all.
  await tap('jiayuan_pqWin/n10');
  // The claim brought one success and one failure. The second window opens only because the first
  // is closed.
  await tap('jiayuan_pq_cg/btn_close');
  await tap('jiayuan_pq_sb/btn_close');
  await tap('jiayuan_pqWin/n20');
  expect([info.get_num, stateOf(2), stateOf(3)]).toEqual([0, PaiQianState.end, PaiQianState.end]);

  await send();
  expect(stateOf(6)).toBe(PaiQianState.doing);
  // Furniture of the street shortens it.
  expect(info.point[6]!.getCurrTime).toBeLessThan(3600 * info.point[6]!.cd - 60);
  await tap('jiayuan_pqWin/n27');
  await tap('jiayuan_pq_zh/n11');
  expect([stateOf(6), info.jsOut.length]).toEqual([PaiQianState.idle, 1]);

  await send();
  await game.play(() => given('dispatch.end'));
  // Fetches the changed state, and `updateJuDian` then lights the red point for the waiting
  // reward.
  PaiQianData.Ins.reqInfo();
  await answered();
  const badge = () => Number(GameService.myDetail.redP.redp_dic?.[DefConst.RP_JIAYUAN]);
  expect([stateOf(6), badge()]).toEqual([PaiQianState.gift, 1]);
  await tap('jiayuan_pqWin/n10');
  expect([info.get_num, badge()]).toEqual([0, 0]);
});

test('hasty taps claim and call back each errand once, and its results are shown in turn', async () => {
  const answered = () => game.advance(2 * latency.ms + 500);
  // Records what goes out, so that the test can count requests instead of looking at windows only.
  const requests = vi.spyOn(CSSocket.getInstance(), 'sendData');
  const sent = (cmd: number) => requests.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
  const inHaste = async (...paths: string[]) => {
    const usual = latency.ms;
    // The answer is held back for 300 ms so that the next tap can come before it. The usual
    // latency is restored once the answers are in.
    latency.ms = 300;
    for (const path of paths) await game.tap(path);
    await game.advance(1500);
    latency.ms = usual;
  };
  const send = async (node: string) => {
    await game.tap(`jiayuan_pqWin/${node}`);
    await game.tap('jiayuan_pq_rw/n53');
    await game.tap('jiayuan_pq_rw/n19/#0');
    await game.tap('jiayuan_pq_rw/n37');
    await answered();
  };
  const results = () => ['jiayuan_pq_cg', 'jiayuan_pq_sb'].filter((name) => game.find(name));
  // Closes results that are still open. Each closing may bring up the next one, hence the loop.
  while (results().length) await game.tap(`${results()[0]}/btn_close`);
  // The claimed strongholds have new errands.
  await game.play(() => forward(700_000));
  PaiQianData.Ins.reqInfo();
  await answered();
  // `n27` is the button of stronghold 6 and `n28` that of 7, as the ids expected below show.
  await send('n27');
  await send('n28');
  await game.tap('jiayuan_pqWin/n27');
  await inHaste('jiayuan_pq_zh/n11', 'jiayuan_pq_zh/n11');
  await send('n27');
  // The list names a stronghold by number, the map by text.
  await game.tap('jiayuan_pqWin/n19');
  await game.advance(1000);
  const place = PaiQianData.Ins.info.point[6]!.name;
  const rows = [...Array(game.find<UIList>('jiayuan_pqWin/n15/n6')!.numItems).keys()];
  // Finds the row by the stronghold's name instead of counting on a fixed position.
  const row = rows.find((i) => game.find<UILabel>(`jiayuan_pqWin/n15/n6/#${i}/name`)?.text === place);
  await game.tap(`jiayuan_pqWin/n15/n6/#${row}/btn_view`);
  await game.tap('jiayuan_pq_zh/n11');
  await answered();
  await game.tap('jiayuan_pqWin/n20');
  await game.advance(1000);
  // The two hasty taps made one recall, with the id as text from the map. The second entry is the
  // later recall from the list, with the id as a number.
  expect(sent(12485)).toEqual([{ jd_id: '6' }, { jd_id: 6 }]);
  await send('n27');

  await game.play(() => given('dispatch.end'));
  PaiQianData.Ins.reqInfo();
  await answered();
  await inHaste('jiayuan_pqWin/n27', 'jiayuan_pqWin/n27', 'jiayuan_pqWin/n28');
  // Stronghold 6 was tapped twice but is claimed once, and 7 still gets its own claim.
  expect(sent(12486)).toEqual([{ jd_id: '6' }, { jd_id: '7' }]);
  // Two results wait, but one window shows at a time: closing the first leaves one, closing the
  // second leaves none.
  for (const left of [1, 0]) {
    expect(results()).toHaveLength(1);
    await game.tap(`${results()[0]}/btn_close`);
    await answered();
    expect(results()).toHaveLength(left);
  }
});

test('who has just left is taken out of the next party, the others stay', async () => {
  await game.closeWindows();
  await game.play(() => forward(700_000));
  await game.open('jiayuanxitong');
  // Slow answers let the second party be put together while the first sending is still on its way.
  // The first character picked for `n28` is the one who has just been sent from `n27`.
  latency.ms = 800;
  for (const path of ['n27', 'n28']) {
    await game.tap(`jiayuan_pqWin/${path}`);
    await game.tap('jiayuan_pq_rw/n19/#0');
    if (path === 'n28') await game.tap('jiayuan_pq_rw/n19/#1');
    else await game.tap('jiayuan_pq_rw/n37');
  }
  await game.advance(4000);
  // Stays at 0 for the tests that follow.
  latency.ms = 0;
  await game.tap('jiayuan_pq_rw/n37');
  await game.advance(500);
  const { point } = PaiQianData.Ins.info;
  // Two were picked for stronghold 7, but only the one who was still free has gone.
  expect([point[6]!.js.length, point[7]!.js.length]).toEqual([1, 1]);
});

test('an errand that ends while the page is hidden lights the red point when it is back', async () => {
  const { info } = PaiQianData.Ins;
  await game.closeWindows();
  await game.play(() => forward(700_000));
  PaiQianData.Ins.reqInfo();
  await game.advance(1000);
  PaiQianData.Ins.reqRenWu('6', { 1: GameService.role.jhRoleArr[0]!.key });
  await game.advance(1000);
  const badge = () => Number(GameService.myDetail.redP.redp_dic?.[DefConst.RP_JIAYUAN]);
  expect([info.point[6]!.getState, badge()]).toEqual([PaiQianState.doing, 0]);
  // Stops 100 seconds before the end, when the red point must still be dark.
  await game.play(() => forward(1000 * (info.point[6]!.getCurrTime - 100)));
  expect(badge()).toBe(0);
  // Passes the remaining 100 seconds in a single tick, as after a hidden page. A countdown that
  // took off one second per tick would miss the end. The three seconds after it leave time to ask
  // the server and get the answer.
  clock.tick(clock.now + 100_000);
  await game.advance(3000);
  expect(badge()).toBe(1);
});

test('the errands lie where the map is painted, also beside a notch, however the phone got there', async () => {
  const place = () => {
    const node = game.find('jiayuan_pqWin/n22')!;
    // The middle of the button as a share of the screen's width, which can be compared between
    // screens of different shape.
    return node.localToRoot(node.width / 2, 0).x / UIRoot.inst.width;
  };
  await game.open('jiayuanxitong');
  const painted = place();
  takeShape('on a long screen with a notch');
  const turned = place();
  moduleLoader().closeAllWindow();
  await game.open('jiayuanxitong');
  const opened = place();
  takeShape(null);
  // Covers a change of shape with the window open, a window opened on the long screen, and the
  // change back.
  for (const found of [turned, opened, place()]) expect(found).toBeCloseTo(painted, 3);
});

test('the clock goes on', async () => {
  await game.closeWindows();
  await game.open('jiayuanxitong');
  const shown = () => game.find<UILabel>('jiayuan_pqWin/n5')!.text;
  const opened = shown();
  await game.play(() => forward(60_000));
  await game.advance(2000);
  // The label shows hours and minutes, so it has to differ once a full minute has passed.
  expect([opened, shown()]).toEqual([expect.stringMatching(/^\d\d:\d\d$/), expect.not.stringMatching(opened)]);
});
