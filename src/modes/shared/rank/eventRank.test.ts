/*
 * Plays the ranking windows of the timed events in a started game and reads what they show. One
 * game serves all tests, so each test first chooses the running event with `runOnly` and then
 * opens its window with `openTrade`. Server answers are fed in by hand where the content of a
 * board matters. After each test the mocks are restored and the trade of "dice" is closed.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { closeTrade, openTrade, runOnly } from '#test/kit/eventTrade';
import { forward } from '#test/kit/time';
import { CSSocket } from '@/core/net/CSSocket';
import { GameService } from '@/core/services/GameService';
import { type UIList, type UIObject, UIRoot } from '@/engine/ui';

const DAY = 86_400_000;

let game: TestGame;
/**
 * A wrong path throws here and fails the test, while `shows` below reads a missing object as not
 * visible.
 */
const text = (path: string) => game.find<UIObject>(path)!.text;
const shows = (path: string) => game.find<UIObject>(path)?.visible ?? false;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(() => {
  vi.restoreAllMocks();
  closeTrade('dice');
});
afterAll(() => game.stop());

const entry = { sex: 1, role_name: '甲', time: 0 };

test.each([
  { name: 'dice', cmd: 12915, score: 'jifen', unit: '时沙羁约', place: '500' },
  { name: 'xingHong', cmd: 12601, score: 'level', unit: '幽渊之枝', place: '排名：[color=#ebbd30]500[/color]' },
] as const)(
  '$name: places without a player, and places that count as none',
  async ({ name, cmd, score, unit, place }) => {
    await game.play(() => runOnly(name));
    await game.play(() => openTrade(name, 'rank'));
    const answer = async (count: number, rank: number) => {
      // The keys are place - 1, so a count of 2 fills the places 1 and 2.
      const ranklist = Object.fromEntries(Array.from({ length: count }, (_, i) => [i, { ...entry, [score]: 234_567 }]));
      const board = { myrank: { ...entry, time: -1, [score]: 99_999, rank }, ranklist };
      // Hands the board to the listeners of the command as if it had come over the socket.
      CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, board, 0);
      await game.advance(100);
    };
    // Two entries leave the third place of the podium empty, and the list under it falls back to
    // two rows without a player. Rank 501 must read as no place, where 500 further down still is
    // one.
    await answer(2, 501);
    const rows = () => game.find<UIList>('phb_ui/list')!.numItems;
    expect([text('phb_ui/rank3/name'), rows(), text('phb_ui/list/#1/cengshu')]).toEqual(['暂无上榜', 2, '暂无上榜']);
    // The 234567 points of an entry are shortened to 23万 on a card, while the own 99999 are
    // written out in full. An entry with time 0 has an empty time text.
    expect([text('phb_ui/rank1/cengshu'), text('phb_ui/rank1/time')]).toEqual([`{${unit}23万}`, '']);
    expect([text('phb_ui/rank'), text('phb_ui/cengshu')]).toEqual(['未上榜', `${unit}：99999`]);
    // The own name stands in the middle of its line while there is no time below it.
    const [title, time] = (['name', 'time'] as const).map((part) => game.find<UIObject>(`phb_ui/${part}`)!);
    expect([time!.text, title!.y + title!.height]).toEqual(['', time!.y + time!.height]);
    // Of ten entries three stand on the podium, which leaves 10 - 3 = 7 rows for the list.
    await answer(10, 500);
    expect([rows(), text('phb_ui/rank')]).toEqual([7, place]);
  },
);

test('the button of the rewards has a red point until it is tapped, at every opening', async () => {
  await game.play(() => runOnly('lingJian'));
  // The second round proves that the point comes back with a new opening, so each round has to
  // close the window at its end.
  for (let i = 0; i < 2; i++) {
    await game.play(() => openTrade('lingJian', 'rank'));
    expect(shows('phb_ui/btn_tip/red_p')).toBe(true);
    await game.tap('btn_tip');
    await game.advance(500);
    expect(shows('phb_ui/btn_tip/red_p')).toBe(false);
    closeTrade('lingJian');
  }
});

test('the weekly ranking shows what its places bring, and no time', async () => {
  await game.play(() => runOnly('dice'));
  // Set before the opening, because the window asks for its board while it opens. The expected
  // `[[1]]` means one call with the kind 1 as its sole argument.
  const ask = vi.spyOn(GameService.party, 'req_12915');
  await game.play(() => openTrade('dice', 'rank', 1));
  expect([ask.mock.calls, shows('phb_ui/txt_time'), shows('phb_ui/btn_tip'), shows('phb_ui/note')]).toEqual([
    [[1]],
    false,
    false,
    false,
  ]);
  await game.tap('btn_tip1');
  await game.advance(500);
  expect([text('phb_tc2/list/#0/places'), text('phb_tc2/list/#3/places')]).toEqual(['第1名', '第4-10名']);
});

test.each([
  { name: 'xingHong', kind: 0 },
  { name: 'dice', kind: 0 },
  { name: 'dice', kind: 1 },
] as const)('$name, kind $kind: on a tablet the places go on to the bottom or its note', async ({ name, kind }) => {
  await game.play(() => runOnly(name));
  await game.play(() => openTrade(name, 'rank', kind));
  const list = game.find<UIList>('phb_ui/list')!;
  // The distance from the lower edge of the list to the bottom of the screen, in root coordinates.
  const gap = () => UIRoot.inst.height - list.localToRoot(0, list.height).y;
  const before = gap();
  expect(before).toBeCloseTo(name === 'dice' && kind === 0 ? 100 : 12);
  takeShape('at 4:3');
  await game.advance(100);
  const onTablet = gap();
  takeShape(null);
  // The gap has to be the same on the tablet shape and again as soon as that shape is taken back.
  expect([onTablet, gap()]).toEqual([before, before]);
});

test('an outfit among the prizes has its name of the wardrobe', async () => {
  await game.play(() => runOnly('xingHong'));
  await game.play(() => openTrade('xingHong', 'rank'));
  await game.tap('btn_tip');
  await game.advance(500);
  expect([0, 1].map((i) => text(`phb_tc1/list/#${i}/name`))).toEqual(['春晖之束', '春晖之束']);
});

test('when the ranking closes, its prizes go with the time left', async () => {
  await game.play(() => runOnly('dice'));
  await game.play(() => openTrade('dice', 'rank'));
  expect(text('phb_ui/note')).toContain('2月2日');
  await game.tap('btn_tip');
  await game.advance(500);
  expect(shows('phb_tc1')).toBe(true);
  await game.play(() => forward(19 * DAY));
  // The clock has jumped past the close; 1500 ms more are enough for at least one run of the tip's
  // one-second timer, which closes it.
  await game.advance(1500);
  expect([game.find('phb_tc1'), shows('phb_ui/btn_tip'), shows('phb_ui/txt_time')]).toEqual([null, false, false]);
});
