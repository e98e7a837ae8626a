/*
 * Plays through the home screens with answers awaited after each group of taps, and compares what
 * the windows show with the client's data, the purse and the bag. One game is started and its home
 * opened before the first test; the tests then run in order on the same player, so wood, level,
 * furniture and plan carry over. Only the spies are renewed between tests.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { home } from '#server/home/home';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { loader } from '#test/kit/scenes';
import { forward } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { type UILabel, type UIList, type UIObject, UIRoot } from '@/engine/ui';
import { HouseData } from './HouseData';
import { StreelSet } from './StreelSet';
import { StreelMgr } from './street/StreelMgr';
import { totalBonuses } from './windows/bonuses';

const WORKSHOP = 'HouseWin_BuildFactory';
const RESULT = 'HouseWin_BuildFactoryTip';

let game: TestGame;
/**
 * Gives the raw calls, of which the tests need just the number.
 */
const sent = (cmd: number) => vi.mocked(CSSocket.getInstance().sendData).mock.calls.filter(([id]) => id === cmd);
const answered = () => game.advance(2 * latency.ms + 300);
/**
 * Waits once, after the last path; the taps of one call follow each other directly.
 */
const tap = async (...paths: string[]) => {
  for (const path of paths) await game.tap(path);
  await answered();
};
const held = (item: number) => Purse.getCoin(item);
const fight = () => Number(GameService.myDetail.myDetail.fight);
/**
 * Ids of single pieces in the bag, not of their kinds, so a new piece can be told from an equal
 * one.
 */
const furniture = () => GameService.bag.records(10).map(({ id }) => id);

beforeAll(async () => {
  game = await startGame({ content: true });
  await game.open('jiayuanxitong2');
  loader().hideExplaint1();
  // The tests read the home's data directly and need it to be there.
  await game.until(() => HouseData.I.get12480(), 'the home is known');
  await game.advance(1000);
});
beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(CSSocket.getInstance(), 'sendData');
});
afterAll(() => game.stop());

it('keeps the wood at its place on the street when the screen changes its shape', () => {
  const place = () => {
    const { x, y, scale } = game.find<UIObject>('jiayuanWindow/wood')!;
    const street = StreelMgr.mgr_splace;
    // Expresses the place in units that don't depend on the screen: squares from the start of the
    // street, and shares of the stage's height. Four decimals hide rounding.
    return [(x - street.roadPosX) / street.view_squW(), y / street.stageH, scale.y / street.stageH].map((part) =>
      part.toFixed(4),
    );
  };
  const before = place();
  takeShape('at 4:3');
  const onTablet = place();
  takeShape(null);
  expect([onTablet, place()]).toEqual([before, before]);
});

it('gathers wood, which is collected and extends the lodge by one level for each price', async () => {
  const before = held(GConst.COIN_WOOD);
  // What residents add is the server's business: the window counts the lodge and the card.
  home(game.player).residents = [];
  expect(game.find<UIObject>('jiayuanWindow/wood')!.visible).toBe(true);
  await tap('jiayuanWindow/wood');
  const waiting = HouseData.I._12488_rewards()[GConst.COIN_WOOD]!;
  const rate = Number.parseInt(game.find<UILabel>('HouseWin_Wood/woodRate')!.text, 10);
  // Only full periods of 600 seconds yield wood: 7500 seconds make 12 periods, not 12.5.
  const periods = Math.floor((GameService.getServerTime() / 1000 - HouseData.I._12488_time()) / 600);
  // Rounded down because the window shows a whole number per period.
  expect(Math.floor(waiting / periods)).toBe(rate);
  await tap('HouseWin_Wood/btn_get');
  expect(held(GConst.COIN_WOOD)).toBe(before + waiting);
  const pile = game.find<UIObject>('jiayuanWindow/wood')!;
  expect(pile.visible).toBe(false);
  // Collecting emptied the pile, so it takes new hours, and then a little over a minute of play,
  // before it is expected again.
  await game.play(() => forward(3 * 3_600_000));
  await game.advance(61_000);
  expect(pile.visible).toBe(true);
  // The street takes the taps above the few logs.
  const { x, y } = pile.toGlobal({ x: pile.width / 2, y: 50 });
  expect(stage.hitTest(x, y)).toBe(game.find('jiayuanWindow/street'));

  const level = HouseData.I.get12480_level();
  await tap('jiayuanWindow/menuLeft/#2', 'HouseWin_Dormitory/btn_up');
  // The level is kept from two messages, the home's and the dormitory's, and both have to move by
  // one.
  expect([HouseData.I.get12480_level(), HouseData.I._12496_level()]).toEqual([level + 1, level + 1]);
  await tap('HouseWin_Dormitory/btn_close');
});

it('shows what the workshop builds, puts its board back, and has the new pieces in the editor', async () => {
  const before = furniture();
  await tap('jiayuanWindow/menuBottom/#0');
  const box = game.find<UIObject>(`${WORKSHOP}/pool/box1`)!;
  // Remembered before the show, which hides the box, to be compared once the board is back.
  const place = [box.x, box.y, box.visible];
  await game.tap(`${WORKSHOP}/btn_ten`);
  // A second tap before the answer must not build again; one message is expected for both.
  await game.tap(`${WORKSHOP}/btn_ten`);
  await game.advance(2 * latency.ms + 500);
  expect([sent(12642).length, box.visible, game.find(RESULT)]).toEqual([1, false, null]);
  // The phone is unfolded while the new pieces come out.
  const [first, last] = [1, 5].map((i) => game.find<UIObject>(`${WORKSHOP}/new${i}`)!) as [UIObject, UIObject];
  await game.until(() => first.visible, 'the first piece comes', 10_000);
  takeShape('on a long screen');
  await game.until(() => game.find(RESULT), 'the results are listed', 10_000);
  // The first and fifth piece are the ends of a row, so the middle between them must be the middle
  // of the screen in its new shape.
  expect((first.x + last.x + last.width) / 2).toBeCloseTo(UIRoot.inst.width / 2);
  takeShape(null);
  await game.advance(500);
  expect(game.find<UIList>(`${RESULT}/gains`)!.numItems).toBe(10);
  await tap(`${RESULT}/btn_again`);
  // The board is back where it was, and no second message has gone out.
  expect([sent(12642).length, box.x, box.y, box.visible]).toEqual([1, ...place]);
  await tap(`${WORKSHOP}/btn_close`);

  // Who leaves during the show finds what was built in the bag.
  await tap('jiayuanWindow/menuBottom/#0');
  await tap(`${WORKSHOP}/btn_one`);
  await tap(`${WORKSHOP}/btn_close`);
  // No list of gains may pop up over the home once the workshop is left.
  expect(game.find('GetItemList')).toBeNull();

  const fresh = GameService.bag.records(10).filter(({ id }) => !before.includes(id));
  expect(fresh.length).toBeGreaterThan(0);
  await tap('jiayuanWindow/menuBottom/#2');
  const kindOf = (entry: number) => LocalConfig.getItemLInfo(entry)!.jzsx_x1_type();
  const kind = kindOf(fresh[0]!.entry);
  // The editor's kind buttons are numbered from the first building type, hence the subtraction.
  await tap(`HouseWin_Build/kind${kind - StreelSet.HOUSE_TYPE_0}`);
  const owned = GameService.bag.records(10).filter(({ entry }) => kindOf(entry) === kind);
  expect(game.find<UIList>('HouseWin_Build/pieces')!.numItems).toBe(owned.length);
});

it.each([
  [14, '1700'],
  // Two steps more, but no more than the highest value of one piece.
  [15, '1200'],
])('adds up what each piece gives at level %i of the lodge', (level, total) => {
  // Any piece but a statue will do as a template; only its bonus is replaced below.
  const [piece] = GameService.bag.records(10).filter(({ entry }) => !LocalConfig.getItemLInfo(entry)!.isDIAOXIANG());
  // The third number is the value: at level 14 the two pieces simply add up, 1100 + 600 = 1700.
  const pieces = [1100, 600].map((life) => ({ ...piece!, jzatt1: `1;2;${life}` }));
  const [, row] = totalBonuses(pieces, level);
  expect(row).toMatchObject({ kind: 'trait', text: expect.stringContaining(total) });
});

it('puts another plan to use, which changes combat power and shows in the line-up', async () => {
  const before = fight();
  // The second entry is plan 2, as the list counts from 0 and plans from 1.
  await tap('HouseWin_Build/plans/#1');
  await tap('HouseWin_Build/topBar/btn_use');
  expect(HouseData.I.UsingPlan).toBe(2);
  // Compared only for a difference, since the amount depends on the pieces in both plans.
  expect(fight()).not.toBe(before);
  await tap('HouseWin_Build/topBar/btn_close', 'jiayuanWindow/topBar/btn_close');
  await game.open('kzzb', { copYtype: 1 });
  await answered();
  expect(game.sees('方案2')).toBe(true);
});
