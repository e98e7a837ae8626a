/*
 * Checks the tutorial's script engine, first its pure rules and then its rows inside a running
 * game. The game tests share one started game: `script` swaps the story tables for a few rows,
 * `runEvent` sets a row going, and the advancing game clock plays out what follows. Results are
 * read from `tips`, which collects the toasts, from `sent`, which lists the messages of one
 * command, and from the figures and windows in the scene. Spies are restored after each test but
 * game state is not, so order matters, and the last test leaves the tutorial for good.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { Story } from '#content/tables/kit/tutorial';
import { takeShape } from '#test/audit/shapes';
import { isInPlay } from '#test/journeys/moves';
import { startGame, type TestGame } from '#test/kit';
import { reconnect } from '#test/kit/reconnect';
import { given, touch, until } from '#test/kit/scenes';
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { EventRun, StoryLineRow, StoryObjectRow, StoryTaskRow } from '@/config/tables/MapStoryConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { LoadConst } from '@/core/launch/LoadConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { localStore } from '@/engine/storage';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { StoryEvent } from '../StoryEvent';
import { sideLineTask } from '../sideLine';
import { ZYEvent } from '../ZYEvent';
import { MapStoryManager } from './MapStoryManager';
import { partyMember } from './objects/party';
import { StoryItemStore } from './objects/StoryItemStore';
import { StoryTasks } from './script/StoryTasks';
import { fadeTimes, withName } from './talk/lineRules';

describe('rules', () => {
  // A task of kind 2 needs every listed monster: 7 and 8 with only 7 killed gives a count of 1 and
  // isn't due, while the string '1' for 8 counts as a kill and makes it due. In the third case
  // `more` replaces `zhixian`, so the task is already recorded as done and isn't due despite its
  // kill. Kind 1 compares the plot: 2002 is short of 2003, and a cell of three fields isn't due
  // even at 2003.
  test.each([
    ['2;7|8;t;p', { monster: { 7: 1, 8: 0 } }, 0, false, 1],
    ['2;7|8;t;p', { monster: { 7: 1, 8: '1' } }, 0, true, 2],
    ['2;7;t;p', { monster: { 7: 1 }, zhixian: { 5: 1 } }, 0, false, 1],
    ['1;2003;t;p', {}, 2002, false, undefined],
    ['1;2003;t;p', {}, 2003, true, undefined],
    ['1;2003;t', {}, 2003, false, undefined],
  ])('the side-line task "%s" with %j at plot %i', (cell, more, progress, isDue, kills) => {
    const found = sideLineTask({ zhixian: { 5: 0 }, juqing: { 5: 1 }, ...more }, 5, cell, progress);
    expect([found.isDue, found.task.overNumber]).toEqual([isDue, kills]);
  });

  // Each task is done by the story of its own id.
  const task = (id: number, next: Cell, start = 0) => ({ id, next, arg: id, start }) as StoryTaskRow;
  test.each([
    ['nothing done', '', [], [1]],
    ['a later task passes an open one', '', [2], [3]],
    ['the end of the chain', '', [3], ['']],
    ['a chain that loops', 1, [2], [3]],
    ['branches start in reverse order', '', [9], [1, 12, 11]],
    ['a branch that is done never starts', '', [9, 11], [1, 12]],
  ])('story tasks: %s', (_name, afterLast, done: Cell[], current) => {
    // Tasks 1, 2 and 3 form a chain, and 11 and 12 are branches that wait for story 9. With story
    // 2 done the chain stands at 3 although 1 is still open. When 3 leads back to 1, progress must
    // also stop at 3 instead of circling.
    const rows = [task(1, 2), task(2, 3), task(3, afterLast), task(11, '', 9), task(12, '', 9)];
    const rowOf = (id: Cell) => rows.find((row) => row.id === id);
    const tasks = new StoryTasks(1, [11, 12], rowOf, (story) => done.includes(story));
    tasks.advance();
    expect(tasks.current).toEqual(current);
  });

  test('bubbles fade by their time, and take the name literally and once', () => {
    // At 1500 ms the hold is 1500 + 1 - 300 - 700 = 501. Below 1000 ms the fades shrink to a tenth
    // each, so 500 ms gives 50, 400 and 50.
    expect([fadeTimes(1500), fadeTimes(500)]).toEqual([
      [300, 501, 700],
      [50, 400, 50],
    ]);
    // In a plain replacement string `$&` would insert the matched text. Here it must survive as
    // typed, the mark inside the name must not be replaced in turn, and the second mark of the
    // line stays.
    expect(withName('xxx, xxx', '$&xxx')).toBe('$&xxx, xxx');
  });
});

/**
 * Picking a blessing takes two taps, first the card and then the button on it, so callers spread
 * the pair into their list of taps.
 */
const pick = (card: number) => [`StoryCifuUI/list/#${card}`, `StoryCifuUI/list/#${card}/btn_pick`];

describe('on the first novice map', () => {
  let game: TestGame;
  let tips: string[];
  let sent: (cmd: number) => unknown[];

  const story = () => MapStoryManager.I;
  const store = () => StoryItemStore.I;
  // Hands a message straight to the parser as if the server had sent it. The casts only satisfy
  // the types, so any command and payload can be passed.
  const hear = (cmd: number, data: unknown) => GameService.zhanyi.parseData(cmd as 12390, 1, data as never);

  // Read while the suite is being set up, before a test has spied on the prototype, so this is the
  // real method and calling it doesn't end up in the mock again.
  const { sendData } = CSSocket.prototype;
  /** Of all that is sent, only the heartbeat gets through; `answer` stands in for the rest. */
  const onlyHeartbeats = (answer?: (cmd: number) => void) =>
    vi.mocked(CSSocket.prototype.sendData).mockImplementation(function (this: CSSocket, ...message) {
      // `vi.mocked` only changes the type, so `script` must have put its spy on `sendData` before
      // this helper is used. The replacement is a `function` because the real method needs the
      // socket as its `this`.
      if (message[0] === 1408) sendData.apply(this, message);
      else answer?.(message[0]);
    });

  type Row = [type: number, arg1?: Cell, arg2?: Cell, arg3?: Cell, next?: string];
  /** Puts these rows in place of the sample's; a row id that begins with "say" is a toast of that id. */
  function script(
    rows: Record<string, Row>,
    objects: Partial<StoryObjectRow>[] = [],
    lines: StoryLineRow[] = [],
  ): void {
    const table = LocalConfig.mMapStory;
    vi.spyOn(table, 'getEventRunByID').mockImplementation((id) => {
      // A "say" id becomes a toast whose text is the id itself, so `tips` shows which rows ran and
      // in what order. An id that is in neither group gives undefined, as `row &&` below discards
      // the placeholder [0].
      const row: Row | undefined = String(id).startsWith('say') ? [14, 1, id] : rows[id];
      const [type, arg1 = '', arg2 = '', arg3 = '', next = ''] = row ?? [0];
      return row && ({ id, type, arg1, arg2, arg3, next } as EventRun);
    });
    // The list is searched at each call, so a test can change an object after `script` and the
    // next lookup sees it. Ids arrive as strings too, hence the `Number`.
    vi.spyOn(table, 'getStoryEventMsg').mockImplementation(
      (id) => objects.find((one) => one.id === Number(id)) as StoryObjectRow,
    );
    vi.spyOn(table, 'getStoryChat').mockImplementation((id) => lines.find((one) => one.id === id));
    store().clean();
    tips = [];
    vi.spyOn(projUtils, 'showTip').mockImplementation((text) => void tips.push(text));
    // This spy has no implementation, so messages still go out while they are recorded. `sent` is
    // set anew with each spy and returns the third argument of the matching calls.
    const send = vi.spyOn(CSSocket.prototype, 'sendData');
    sent = (cmd) => send.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
  }

  beforeAll(async () => {
    game = await startGame({ content: true });
    await game.play(async () => {
      await given('tutorial.begin', true);
      await until(isInPlay, 'the player has the controls', 30_000);
    });
  });
  // Takes back the spies on tables, toasts and socket only. Whatever a test changes in the game
  // itself, such as the saved record, the role or open windows, it has to put back on its own.
  afterEach(() => void vi.restoreAllMocks());
  afterAll(() => game.stop());

  test('figures are drawn by their depth, below the own party', async () => {
    const { x, y } = GameSceneManager.getPlayerLogicPoint();
    script({ none: [0] }, [
      { id: 1, biaoqian: 'none', longgu: '90100', pos: `${x};${y + 6}`, fanwei: 0 },
      { id: 2, biaoqian: 'none', longgu: '90100', pos: `${x};${y}`, fanwei: 8 },
    ]);
    for (const id of ['1', '2']) store().createItem('', id);
    await game.advance(300);
    const [front, back] = ['1', '2'].map((id) => store().getStoryItemView(id)!);
    const player = GameSceneManager.getPlayer()!;
    // Object 1 stands six rows lower than object 2, so it must be drawn later. The player shares
    // its row with object 2 and still has to come last. Comparing the indices with a sorted copy
    // checks the order without fixing the numbers, which depend on what else is in the layer.
    const places = [back, front, player].map((figure) => player.parent!.getChildIndex(figure!));
    expect(places).toEqual(places.toSorted((a, b) => a - b));
    store().clean();
  });

  // Each case lists the toasts in the order they must appear. Story 113 is done and 120 is open,
  // so the first branch takes `arg3` and the second `arg2`. In the delay case `next` doesn't wait:
  // say3 is reached at once through b and c, and say1 follows after 300 ms. A missing member's
  // action runs its follow-up immediately, while its move and its talk never run theirs.
  test.each<[string, Record<string, Row>, string[]]>([
    ['a chain back to a running row stops', { a: [14, 1, 'A', '', 'b'], b: [14, 1, 'B', '', 'a'] }, ['A', 'B']],
    [
      'a fan-out keeps its order, and next comes last',
      { a: [3, 'say1;;say2', '', '', 'say3'] },
      ['say1', 'say2', 'say3'],
    ],
    ['branches on stories', { a: [1, 113, 'say0', 'say1', 'b'], b: [1, 120, 'say2', 'say3'] }, ['say1', 'say2']],
    ['a branch on the boss', { a: [5, 1, 'say0', 'say1'] }, ['say0']],
    ['a call whose condition fails goes on', { a: [17, 2, 1, 'say1', 'say2'] }, ['say2']],
    ['a call for a worn weapon', { a: [17, 2, 1001, 'say1'] }, ['say1']],
    [
      'rows without effect go on',
      { a: [15, '', '', '', 'b'], b: [18, '', '', '', 'c'], c: [99, '', '', '', 'say'] },
      ['say'],
    ],
    [
      'delays',
      { a: [2, 300, 'say1', '', 'b'], b: [2, 0, 'say2', '', 'c'], c: [2, 100, 'c', '', 'say3'] },
      ['say3', 'say1'],
    ],
    [
      'a missing object moves on, but never plays',
      { a: [9, '7;walk;1;1;1;200', 'say1', '', 'b'], b: [12, 7, 'x', 'say2'] },
      ['say1'],
    ],
    [
      'a missing member acts at once, but never moves or talks',
      { a: [13, 5, 'win', 'say1', 'b'], b: [7, '5;0;1;1;9', 'say2', '', 'c'], c: [11, 5, 1, 'say3'] },
      ['say1'],
    ],
  ])('%s', async (_name, rows, said) => {
    script(rows);
    story().runEvent('a');
    // Half a second outlasts the longest delay in the table, 300 ms, so a toast that shouldn't
    // come would have had time to show up.
    await game.advance(500);
    expect(tips).toEqual(said);
  });

  const FIGURE = { id: 7, type: 1, pos: '60;100', fanwei: 2, biaoqian: 'plain', longgu: '70005' };
  const cellOf = (figure: { x: number; y: number } | null) => figure && { ...MapUtil.toLogicByXY(figure.x, figure.y) };
  // Looked up afresh on each call, because a row under test may remove the object and the result
  // must then be null.
  const figure = () => store().getStoryItemView('7');
  const besidePlayer = () => (cellOf(partyMember(1))?.x ?? 0) - GameSceneManager.getPlayerLogicPoint().x;

  // The row "say" sits wherever the type takes its follow-up: in `next` for placing and hiding, in
  // `arg2` for moves, in `arg3` for speech and actions. `seen` is a function so that it is
  // evaluated after the row has taken effect.
  test.each<[string, Row, seen: () => unknown, expected: unknown]>([
    ['4 places an object of an open story', [4, 120, '', 8, 'say'], () => !!store().getStoryItemView('8'), true],
    ['4 leaves out that of a done story', [4, 113, '', 8, 'say'], () => store().getStoryItemView('8'), null],
    ['7 moves a member beside the player', [7, '1;0;6;0;200', 'say'], besidePlayer, 6],
    ['7 moves a member into a wall beside the player', [7, '1;0;-14;0;200', 'say'], besidePlayer, -14],
    ['7 moves a member to a cell', [7, '1;1;64;98;200', 'say'], () => cellOf(partyMember(1)), { x: 64, y: 98 }],
    ['8 removes an object', [8, 7, '', '', 'say'], figure, null],
    ['9 moves an object', [9, '7;walk;-1;70;96;200', 'say'], () => cellOf(figure()), { x: 70, y: 96 }],
    ['10 lets an object speak', [10, 7, 1, 'say'], () => game.sees('words'), false],
    ['12 lets an object act', [12, 7, 'win', 'say'], () => !!figure(), true],
    ['12 with an action that the object lacks', [12, 7, 'none', 'say'], () => !!figure(), true],
    ['13 lets the player act', [13, 0, 'win', 'say'], isInPlay, true],
    ['13 with an action that the member lacks', [13, 1, 'none', 'say'], isInPlay, true],
    ['16 hides a member', [16, 5, 1, 0, 'say'], () => partyMember(1)!.visible, false],
    ['16 shows a member', [16, 5, 1, 1, 'say'], () => partyMember(1)!.visible, true],
    ['16 teaches a skill', [16, 1, 2, 2, 'say'], () => GameService.battle.battleConfig!['1_skill'], { 2: 2 }],
  ])('type %s, and the story goes on', async (_name, row, seen, expected) => {
    script({ a: row, plain: [0] }, [FIGURE, { ...FIGURE, id: 8 }], [{ id: 1, next: 0, wenan: 'words', time: 300 }]);
    store().createItem('', '7');
    // The figure loads over time, and the rows that act on it should meet a loaded one.
    await game.until(() => figure()!._player, 'the figure is loaded');
    story().runEvent('a');
    await game.until(() => tips.length, 'the next row runs');
    // The extra time would let a follow-up that fires twice add a second toast, which the exact
    // comparison of `tips` then catches.
    await game.advance(200);
    expect([seen(), tips]).toEqual([expected, ['say']]);
  });

  test.each<[Row, unknown[][]]>([
    [[14, 4, 0], [[GEvent.JUQING_TICK_MAP, false]]],
    [[14, 4, 1], [[GEvent.JUQING_TICK_MAP, true]]],
    [[14, 11, 1], [[GEvent.EVENT_XBXS_SHOUZHI, 1, 3000, -70, -75]]],
    [[14, 11, 2], [[GEvent.EVENT_XBXS_SHOUZHI, 2, 3000, -60, -60]]],
    [[14, 11, 3], [[GEvent.EVENT_XBXS_SHOUZHI, 3, 3000, -90, -95]]],
    [
      [16, 3, 1],
      [[GEvent.COPY_JOYSTICK_CANCEL], [GEvent.EVENT_STOP_MOVE_NOW], [GEvent.EVENT_XBXS_NEXT_LAYER]],
    ],
    ...(
      [
        [5, 2],
        [14, 2],
        [14, 6],
        [14, 10],
        [14, 11, 4],
        [16, 2],
        [16, 3, 3],
        [16, 4],
        [16, 5, 9],
        [16, 6],
        [17, 1],
        [17, 3],
        [17, 5],
      ] as Row[]
    ).map((row): [Row, unknown[][]] => [row, []]),
  ])('row %j raises %j', ([type, arg1 = '', arg2 = ''], events) => {
    script({ a: [type, arg1, arg2, '', 'say'] });
    // With `notifyEvent` replaced, the events are recorded but reach no listener, so the controls
    // and the layer stay as they are. Everything here happens within `runEvent`, which is why no
    // game time passes before the check. The rows listed without events must still lead on to
    // "say".
    const raised = vi.spyOn(GEvent.event, 'notifyEvent').mockReturnValue();
    story().runEvent('a');
    expect([raised.mock.calls, tips]).toEqual([events, ['say']]);
  });

  test('the demonstration of the controls ends by itself, and a picture guide by a tap', async () => {
    script({ a: [14, 3], b: [14, 9, 107], c: [14, 4, 0], d: [14, 4, 1] });
    story().runEvent('a');
    await game.advance(300);
    expect([!!game.find('GuidControlWin'), isInPlay()]).toEqual([true, true]);
    // On a tablet too the hand plays with the joystick, at the bottom of the screen.
    takeShape('at 4:3');
    await game.advance(100);
    expect(game.find('GuidControlWin/hand')!.y).toBeGreaterThan(game.find('GuidControlWin/compass')!.y);
    takeShape(null);
    // It also plays on while the story has the controls.
    story().runEvent('c');
    await game.advance(300);
    // Row c takes the controls from the player but leaves the demonstration open; row d has to
    // return them before the later checks expect the player in control.
    expect([!!game.find('GuidControlWin'), isInPlay()]).toEqual([true, false]);
    story().runEvent('d');
    await game.until(() => !game.find('GuidControlWin'), 'the demonstration ends');
    story().runEvent('b');
    await game.advance(2500);
    expect([moduleLoader().isGuideing(), GConst.CC_1423_FLAG]).toEqual([true, false]);
    await game.play(() => touch({ x: 60, y: 360 }));
    expect([isInPlay(), GConst.CC_1423_FLAG]).toEqual([true, true]);
  });

  // The marks are the arguments of `req12511`: the story and two results. Rounds are divided by
  // "|", so from '1;2|4;5' card 1 of the first round gives 2 and card 0 of the second gives 4,
  // hence [120, 2, 4]. Closing in the second round drops the first pick as well, and nothing is
  // marked.
  test.each<[string, Row, taps: string[], unknown[]]>([
    ['a choice is answered', [14, 5, 1, 'mark'], ['StorySelectUI/list/#1', 'StoryResUI/btn_ok'], [[120, 2, 0]]],
    ['a choice is closed', [14, 5, 1, 'mark'], ['StorySelectUI/btn_close'], []],
    ['a choice has no row', [14, 5, 99, 'mark'], ['StorySelectUI/btn_close'], []],
    ['a spring is drunk from', [14, 8, 7, 'mark'], ['StoryWaterUI/"饮下"'], [[120, 0, 0]]],
    ['a spring is left', [14, 8, 7, 'mark'], ['StoryWaterUI/"离开"'], []],
    ['blessings are given up in the second round', [14, 7, 7, 'mark'], [...pick(0), 'StoryCifuUI/btn_close'], []],
    ['both blessings are picked', [14, 7, 7, 'mark'], [...pick(1), ...pick(0)], [[120, 2, 4]]],
  ])('%s beside the skip button, and the controls come back', async (_name, row, taps, marks) => {
    moduleLoader().showSkipNoviceButton();
    script({ a: row, mark: [6, 120] }, [{ id: 7, quanshui: '9', cifu: '1;2|4;5' }]);
    // The request is held back so that story 120 stays open; later tests still count on that.
    const marked = vi.spyOn(GameService.zhanyi, 'req12511').mockReturnValue();
    story().runEvent('a');
    for (const path of taps) {
      await game.advance(900);
      await game.tap(path);
    }
    await game.advance(600);
    expect([marked.mock.calls, isInPlay()]).toEqual([marks, true]);
  });

  test('a row that throws is reported, and can run again', () => {
    script({ a: [14, 9, 101, '', 'say'] });
    const guide = vi.spyOn(moduleLoader(), 'setGuide').mockImplementation(() => {
      throw new Error('no guide');
    });
    vi.spyOn(game.clock, 'report').mockReturnValue();
    // The second run shows that the throw has released the row. If it still counted as running, it
    // would be stopped like a chain that loops back, and neither the guide nor "say" would come
    // twice.
    for (let i = 0; i < 2; i++) story().runEvent('a');
    expect([guide.mock.calls, tips]).toEqual([
      [[101], [101]],
      ['say', 'say'],
    ]);
  });

  test("a pop-up's outcome goes with the story, which is marked once", async () => {
    script({ one: [6, 125], two: [6, 211] });
    story().runEvent_byParam('one', '2', 0);
    // A list fills both results, 4 and 7, whereas the single '2' above is sent as the number 2
    // with 0 beside it.
    story().runEvent_byParam('two', [4, 7], '');
    story().runEvent_byParam('say', '1', 0);
    await game.advance(200);
    story().runEvent('one');
    expect([sent(12511), tips]).toEqual([
      [
        { id: 125, arg1: 2, arg2: 0 },
        { id: 211, arg1: 4, arg2: 7 },
      ],
      [],
    ]);
    // Running the marked row again sends nothing more and only reports an error. `splice(0)` also
    // empties the game's error list, so the expected one isn't left for later tests.
    expect(game.errors.splice(0)).toEqual([expect.stringContaining("can't mark story 125")]);
  });

  test('an area fires on entering, moves with its object, and follows a change of its listener', () => {
    const zone = { id: 7, pos: '60;100', fanwei: 2, biaoqian: 'near' };
    script({ near: [17, 1, '', '', 'sayNear'], fight: [17, 4, '', 'sayFight'] }, [zone]);
    const stepTo = (...columns: number[]) => {
      for (const { x, y } of columns.map((column) => MapUtil.toLocalByXY(column, 100))) store().checkNear(x, y);
    };
    store().createItem('', '7');
    // The area spans columns 58 to 62. Stepping 57, 58, 62, 63, 62 enters it twice, and staying
    // inside fires nothing. After the move it lies around column 80, so 60 is silent and 80 gives
    // the third toast.
    stepTo(57, 58, 62, 63, 62);
    store().moveByID('7', 'walk', 1, 80, 100, 10, '');
    stepTo(60, 80);
    expect(tips.splice(0)).toEqual(['sayNear', 'sayNear', 'sayNear']);
    // The way through a portal has begun there, and leads nowhere.
    const { mCollecter } = GameSceneManager.I;
    mCollecter.startPortal_toNext();
    mCollecter.tick_stopPorial(1);
    // The player never left the area around 80, yet it fires once more after the portal has begun.
    stepTo(81, 82);
    expect(tips.splice(0)).toEqual(['sayNear']);

    // Creating object 7 again reads the changed label, so it now listens for the fight instead of
    // the approach. After `clean` the second `checkFight` must add no toast.
    zone.biaoqian = 'fight';
    store().createItem('', '7');
    expect([MapStoryManager.isAct_near(), MapStoryManager.isAct_hp]).toEqual([false, true]);
    store().checkFight();
    store().clean();
    store().checkFight();
    expect([tips, MapStoryManager.isAct_hp]).toEqual([['sayFight'], false]);
  });

  test('a lock frees the square that it blocked, wherever it has moved', () => {
    script({ lock: [17, 3] }, [{ id: 7, pos: '60;100', fanwei: 2, biaoqian: 'lock' }]);
    store().createItem('', '7');
    store().moveByID('7', 'walk', 1, 80, 100, 10, '');
    // The block stays where the object was created: 62;102 is the corner of the square around
    // 60;100 with range 2. Removal has to free that square and not one around column 80.
    expect(VtyAstar.isBlock({ x: 62, y: 102 })).toBe(true);
    store().removeItem('7');
    expect(VtyAstar.isBlock({ x: 62, y: 102 })).toBe(false);
  });

  const line = (id: number, next: number, wenan: string, time = 1000) => ({ id, next, wenan, time });

  test('a new talk cuts the line short, keeps the waiting ones, and replaces the after-event', async () => {
    // Rows a and b address the same speaker, so b cuts "first" short and "second" starts at once,
    // with "third" queued behind it. At 500 ms "second" shows and the member's 300 ms pause is
    // over. At 1500 ms "third" shows, and by 2200 ms the talk has ended with sayNew; sayOld never
    // runs.
    const lines = [line(1, 2, 'first'), line(2, 0, 'second'), line(3, 0, 'third'), line(4, 0, '0', 300)];
    script({ a: [11, 0, 1, 'sayOld'], b: [11, 0, 3, 'sayNew'], c: [11, 1, 4, 'sayPause'] }, [], lines);
    for (const id of ['a', 'b', 'c']) story().runEvent(id);
    await game.advance(500);
    expect([game.sees('second'), game.sees('third'), tips]).toEqual([true, false, ['sayPause']]);
    await game.advance(1000);
    expect([game.sees('first'), game.sees('third')]).toEqual([false, true]);
    await game.advance(700);
    expect([game.sees('third'), tips]).toEqual([false, ['sayPause', 'sayNew']]);
  });

  test('faulty lines are reported and end all the same, also without a speaker', async () => {
    script({ a: [10, 7, 1, 'sayEnd'], b: [10, 8, 99, 'sayEmpty'] }, [], [line(1, 2, 'one', 0), line(2, 1, 'two')]);
    for (const id of ['a', 'b']) story().runEvent(id);
    await game.advance(3300);
    expect(tips).toEqual(['新手06表有循环, 在1', '1台词时间为0 , 转化为默认的2秒', 'sayEmpty', 'sayEnd']);
  });

  test('a hidden legendary blessing is picked at once, and a single round reports 0 for the second', async () => {
    script({ a: [14, 7, 7, 'mark'], mark: [6, 124] }, [{ id: 7, cifu: '1;10' }]);
    story().runEvent('a');
    await game.advance(1200);
    expect([isInPlay(), game.sees('? ? ? ?')]).toEqual([false, true]);
    await game.tap('StoryCifuUI/list/#1');
    await game.tap('StoryCifuUI/"揭秘"');
    expect([isInPlay(), sent(12511)]).toEqual([true, [{ id: 124, arg1: 10, arg2: 0 }]]);
  });

  test('saves are merged, and the story hears of the boss only when that changes', () => {
    script({ call: [17, 2, 0, '', 'sayCalled'] }, [{ id: 7, pos: '0;0', biaoqian: 'call' }]);
    store().createItem('', '7');
    // The boss goes to '1', is repeated as the number 1, is left out, and then goes to 0: two
    // changes and two calls. Stories 113 and 120 keep their values though no save names them, and
    // the unknown 901 reads as -1.
    for (const save of [{ list: { 900: '2' }, boss: '1' }, { boss: 1 }, {}, { boss: 0 }]) hear(12510, save);
    expect([113, 120, 900, 901].map((id) => story().curProgress(id))).toEqual([1, 0, 1, -1]);
    expect(tips).toEqual(['sayCalled', 'sayCalled']);
  });

  test('the plot before the naming is kept on the device, not sent', () => {
    script({});
    for (const plot of [1005, 1021]) GameService.zhanyi.req12396(plot, 0);
    // Plot 1021 neither replaces the stored 1005 nor is sent. The reply for story 114 then empties
    // the stored value.
    expect([localStore.get('KEY_STORAGE_RENAME'), sent(12396)]).toEqual(['1005', []]);
    hear(12511, { id: '114' });
    expect(localStore.get('KEY_STORAGE_RENAME')).toBe('');
  });

  test('another role on the device begins the opening story at its first line', () => {
    script({});
    vi.spyOn(GameService.zhanyi, 'storyState').mockReturnValue(StoryEvent.STATE_noDone);
    const open = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(undefined);
    const { myId } = LoadConst;
    GameService.zhanyi.req12396(1005, 0);
    // The plot 1005 was stored under the first role, so only that role resumes there; the other
    // one starts at 1001.
    for (const role of [myId, myId + 1]) {
      LoadConst.myId = role;
      MapStoryManager.preUI();
    }
    // The role is shared by all later tests and isn't a spy, so it is put back by hand.
    LoadConst.myId = myId;
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
    expect(open.mock.calls.map(([, plot]) => plot)).toEqual([1005, 1001]);
    hear(12511, { id: '114' });
  });

  test('a refused side-line task is asked for again only after the record has changed', () => {
    script({});
    vi.spyOn(LocalConfig.mZhanYi, 'getZhanYiJuBen2').mockReturnValue({ 5: { fenzhirenwu: '2;7;t;p' } } as never);
    const record = { zhixian: { 5: 0 }, juqing: { 4: 1, 5: 1, 6: 0 }, monster: { 7: 1 } };
    // The second record is an equal copy and must not lead to another request; the third adds
    // monster 8 and does. That leaves two requests from three messages.
    for (const one of [record, { ...record }, { ...record, monster: { 7: 1, 8: 1 } }]) hear(12398, one);
    expect(sent(12398)).toEqual([{ id: 5 }, { id: 5 }]);
    hear(12398, { zhixian: {} });
  });

  test('the skip button outlasts progress messages, and shows again after all windows were closed', () => {
    hear(12390, { 2: { boss: 1 } });
    expect([ZYEvent.IS_XINSHOU, !!game.find('SkipTheNoviceButton')]).toEqual([true, true]);
    // Hidden through the window's own handle instead of the loader's method, so the loader must
    // notice on the next call that it has to show the button again.
    moduleLoader().held.get('SkipTheNoviceButton')!.hide();
    moduleLoader().showSkipNoviceButton();
    expect(game.find('SkipTheNoviceButton')).not.toBeNull();
  });

  test.each([
    [1019, ['无法跳过 , 还未改名..'], []],
    [1020, [], [12396, 1003]],
    [1021, [], [1003]],
  ])('the older tutorial at plot %i: the skip says %j and sends %j', async (plot, said, commands) => {
    script({});
    vi.spyOn(WebParamInfo, 'VERTYPE_XINSHOU', 'get').mockReturnValue(0);
    GameService.myDetail.myDetail.zhanyi_juben2_id = plot;
    moduleLoader().showSkipNoviceWin();
    await game.until(() => game.find('SkipTheNoviceWindow'), 'the question shows');
    await game.tap('SkipTheNoviceWindow/n2/#1');
    await game.tap('SkipTheNoviceWindow/n3');
    await game.advance(300);
    // `mockClear` drops what was sent up to here, so only the confirming tap is counted. As
    // nothing but the heartbeat leaves, the server never really skips the tutorial and the next
    // case can start from it.
    const send = onlyHeartbeats().mockClear();
    await game.tap('AlertTip/n5');
    const asked = send.mock.calls.map(([cmd]) => cmd).filter((cmd) => [12396, 1003, 12511].includes(cmd));
    expect([tips, asked, !!game.find('SkipTheNoviceWindow')]).toEqual([said, commands, !commands.length]);
    moduleLoader().hideSkipNoviceWin();
    await game.advance(300);
    moduleLoader().hideSkipNoviceWin();
  });

  test.each([
    ['is asked again when all was lost', 0, true],
    ['gives way to the story when only the skip was refused', 1, false],
  ])('the skip question %s', async (_name, asked, isAskedAgain) => {
    // Let the client hear the server again: tests before have kept it silent.
    await game.advance(3000);
    script({ 11: [14, 1, 'ready'] });
    onlyHeartbeats((cmd) => {
      if (cmd === 1003) hear(1003, { ret: 0 });
      // The refused skip is followed by a save. With 0 for story 321 even the answered question is
      // lost and it must show again; with 1 only the skip failed, so row 11 runs and the button
      // returns.
      if (cmd === 12511) hear(12510, { list: { 321: asked } });
    });
    hear(12510, { list: { 113: 0, 321: 0 } });
    moduleLoader().hideSkipNoviceButton();
    moduleLoader().showFog_open_eye(0);
    await game.advance(300);
    for (const path of ['SkipTheNoviceWindow/n2/#1', 'SkipTheNoviceWindow/n3', 'AlertTip/n5']) {
      await game.tap(path);
      await game.advance(300);
    }
    await game.advance(9000);
    expect([!!game.find('SkipTheNoviceWindow'), !!game.find('SkipTheNoviceButton'), tips]).toEqual(
      isAskedAgain ? [true, false, []] : [false, true, ['ready']],
    );
    // Marks both stories as done again, since the record outlives this test.
    hear(12510, { list: { 113: 1, 321: 1 } });
    moduleLoader().hideSkipNoviceWin();
    moduleLoader().hideFog_open_eye();
  });

  test('the fog lifts after seven seconds when its pictures never come', async () => {
    script({ 11: [14, 1, 'ready'] });
    vi.spyOn(cacheCDN.prototype, 'isResDone').mockReturnValue(false);
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
    moduleLoader().showFog_open_eye(0);
    // Just short of seven seconds the scene is still hidden and row 11 hasn't run. The following
    // 3400 ms leave room for the fog to open and disappear.
    await game.advance(6800);
    expect([tips, GameSceneManager.I.visible]).toEqual([[], false]);
    await game.advance(3400);
    expect([tips, GameSceneManager.I.visible, game.find('BackFogOpenEye')]).toEqual([['ready'], true, null]);
  });

  test.each([
    ['the courier speaks', 101, { x: 134, y: 104 }],
    ['the first weapon lies on the road', 112, { x: 219, y: 146 }],
  ])('beside a wall the companion can still follow when %s', async (_name, object, place) => {
    // Without `script` the rows come from the loaded content. Only the story `firstKill` counts as
    // done here, which decides the branches that the object's row takes.
    vi.spyOn(GameService.zhanyi, 'storyState').mockImplementation((id) => Number(id === Story.firstKill));
    GameSceneManager.getPlayer()!.logicPoint.copyFrom(place);
    story().runEvent(LocalConfig.mMapStory.getStoryEventMsg(object)!.biaoqian);
    await game.advance(1000);
    expect(VtyAstar.isBlock(partyMember(1)!.logicPoint)).toBe(false);
  });

  test('the last row ends the tutorial, also as the line breaks, and takes the story along', async () => {
    // Row b ends the tutorial while the 3000 ms delay of row a is still pending. The wait after
    // the city shows is long enough for sayLate to come, so an empty `tips` proves that the delay
    // was dropped with the story.
    script({ a: [2, 3000, 'sayLate', '', 'b'], b: [16, 3, 2] });
    game.player.session!.close();
    story().runEvent('a');
    expect(GConst.DISABLE_JOYSTICK).toBe(true);
    await reconnect(game);
    await game.until(() => game.find('NewMainCity'), 'the city shows', 30_000);
    await game.advance(3000);
    expect([tips, GConst.DISABLE_JOYSTICK, game.find('SkipTheNoviceButton')]).toEqual([[], false, null]);
  });
});
