/*
 * Runs the shared parts of windows against a started test game: callbacks tied to a window's `eL`,
 * countdowns, bound rows, cost lists, and the requests repeated after a lost connection. `Trial`
 * writes what it is called for into `log`, which most tests compare after moving the game's clock.
 * The tests share one game, started once with a small UI package, so each destroys its windows or
 * stops its pages at the end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { arrange } from '#server/testPlayer';
import { startGame, type TestGame } from '#test/kit';
import { requestsOf } from '@/core/net/sentRequests';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { type UIButton, type UIComponent, type UIList, UIPackage, type ViewClass } from '@/engine/ui';
import { component, definePackage, graph, list } from '@/engine/ui/author';
import { BoundList, CostList } from '../widgets';
import { PopUpWin } from './PopUpWin';
import { Scope } from './Scope';
import { ScreenPart } from './ScreenPart';

type Row = UIComponent & { m_button: UIButton };
type Main = UIComponent & { m_rows: UIList; m_cost: UIList };

const COIN = 210001;
const POTION = 200002;
const viewOf = <V extends UIComponent>(componentName: string): ViewClass<V> => ({
  packageName: 'plumbing',
  componentName,
  createInstance: () => UIPackage.createObject('plumbing', componentName) as V,
});

/**
 * The fields are set after `super` returns, so the view that they read already exists.
 */
class Trial extends PopUpWin<Main> {
  readonly log: string[] = [];
  readonly cost = new CostList(this._viewComp.m_cost);
  readonly rows = new BoundList(this._viewComp.m_rows, viewOf<Row>('row'), this, {
    draw: (word: string, row) => (row.data = word),
    tap: (word) => this.log.push(`row ${word}`),
    taps: { m_button: (word) => this.log.push(`button ${word}`) },
  });

  constructor() {
    super(viewOf('main'));
  }

  /**
   * Called before the window opens in the first test. `tick` is one function for all instances, so
   * timers have to be told apart by window too, and a second call must not add a second timer.
   */
  setData(): void {
    this.eL.every(1000, this.tick);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(1401, this.hear, GameService.myDetail);
  }

  countDown(seconds: number): void {
    this.eL.countDown(seconds, (left) => this.log.push(String(left)));
  }

  private tick(): void {
    this.log.push('tick');
  }

  private hear(): void {
    this.log.push('heard');
  }
}

let game: TestGame;
const player = () => [...game.server.players.values()].find((one) => one.session)!;

beforeAll(async () => {
  game = await startGame({ content: true });
  // The button covers 500 to 600 of a row that is 600 wide, on top of the row's ground, so a tap
  // on it falls within both.
  const area = (x: number, width: number) => graph([x, 0, width, 80], { shape: 'rect' });
  UIPackage.add(
    definePackage('plumbing', {
      row: component([600, 80], { ground: area(0, 600), button: area(500, 100) }),
      main: component([1280, 720], {
        rows: list([0, 0, 600, 400], { item: 'row' }),
        cost: list([700, 0, 400, 160], { item: 'ui://common/itemCost', layout: 'row' }),
      }),
    }),
    () => null,
  );
});
afterAll(() => game.stop());

test('a timer from before the start runs until the stop, and a twin window keeps its own callbacks', async () => {
  const [first, twin] = [new Trial(), new Trial()];
  first.setData();
  first.setData();
  for (const window of [first, twin]) window.open();
  // 1100 ms hold one beat of the 1000 ms timer; a second timer from the repeated `setData` would
  // log two.
  await game.advance(1100);
  expect(first.log.filter((entry) => entry === 'tick')).toHaveLength(1);
  first.close();
  first.log.length = twin.log.length = 0;
  player().set({ gold: 1 });
  // Two beats long: a timer that outlived `close` would show in the emptied log.
  await game.advance(2000);
  expect([first.log, twin.log.includes('heard')]).toEqual([[], true]);
  for (const window of [first, twin]) window.destroy();
});

test('a countdown is right again when a hidden page is back, and ends once', async () => {
  const window = new Trial();
  window.countDown(120);
  await game.advance(1000);
  // A hidden page gets one long frame.
  clock.tick(clock.now + 100_500);
  await game.advance(1000);
  // 1 + 100.5 + 1 seconds are 102.5 of 120, so 17.5 are left, told as 18. Taking one off per call
  // would still be far above that.
  expect([window.log[0], window.log.at(-1)]).toEqual(['120', '18']);
  await game.advance(30_000);
  expect(window.log.slice(-2)).toEqual(['1', '0']);
  window.destroy();
});

test('taps carry the item that the row shows now; a tap on a child does not reach the row', async () => {
  const window = new Trial();
  window.open();
  window.rows.show(['a', 'b']);
  window.rows.show(['c', 'd']);
  await game.advance(200);
  // The second row showed `b` before `d`, so a callback bound to the first item would log `button
  // b`.
  await game.tap('Trial/rows/#1/button');
  await game.tap('Trial/rows/#0');
  expect(window.log.filter((entry) => entry !== 'heard')).toEqual(['button d', 'row c']);
  window.destroy();
});

test('a cost follows what is held', async () => {
  const window = new Trial();
  window.open();
  const outcomes = [];
  for (const potions of [2, 3]) {
    arrange(player(), { goods: { [COIN]: 50, [POTION]: potions } });
    await game.advance(200);
    // The 50 coins held just meet the price, so the potions decide: 2 of 3 is too few, 3 of 3 is
    // enough.
    window.cost.show(`${COIN};50|${POTION};3`);
    outcomes.push([window.cost.affordable, game.sees(`${potions}/3`)]);
  }
  expect(outcomes).toEqual([
    [false, true],
    [true, true],
  ]);
  window.destroy();
});

test('after a lost connection a screen repeats once the questions of its opening and of its last page', () => {
  const { smallGame, treasure } = GameService;
  class Page extends ScreenPart {
    override initEvent(): void {
      super.initEvent();
      treasure.reqAchieve(0);
      for (const type of [0, 1]) smallGame.req_12502(type, {}, 1);
      this.setData(1);
    }
    setData(category: number): void {
      treasure.reqAchieve(category);
    }
  }
  const pages = [new Page(), new Page()];
  for (const page of pages) page.initEvent();
  for (const page of pages) page.setData(2);
  // Asked outside a page, so it isn't repeated.
  treasure.reqAchieve(3);
  const repeated = () => {
    const requests = requestsOf(() => Scope.askAgain([])) as { cmd: number; data: { type: number } }[];
    return requests.flatMap(({ cmd, data }) => ([3550, 12502].includes(cmd) ? [[cmd, data.type]] : []));
  };
  const whileOpen = repeated();
  for (const page of pages) page.stopEvent();
  // Both pages asked the same, yet a question comes once. `setData(2)` has taken the place of
  // `setData(1)`, and of the two 12502 requests only type 0 is repeated. After the pages stop,
  // nothing is asked again.
  expect([whileOpen, repeated()]).toEqual([
    [
      [3550, 0],
      [12502, 0],
      [3550, 2],
    ],
    [],
  ]);
});
