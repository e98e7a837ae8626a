/*
 * Drives the portals and events of dungeon, tower and endless maps in a running game with
 * simulated time, and checks the requests sent, the animations asked for and the windows opened. A
 * case hands over events with `list`, moves the player with `stepTo`, then reads `pauses`,
 * `plays`, `figure` or the texts on screen. All cases share one arena, which is entered anew
 * before each. Several waits lie just short of or just past a delay, so changing one can change
 * what a case proves.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { THINGS } from '#content/tables/kit/cast';
import { gameHandlers } from '#server/api';
import { fly } from '#server/scene';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { quiet } from '#test/kit/direct';
import { reconnect } from '#test/kit/reconnect';
import { touch } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '../GameSceneManager';
import { VtyAstar } from '../map/VtyAstar';
import { DragonEvent } from '../objects/DragonEvent';
import { EventKind } from './dungeonEvents';

const TOWER = 4001;
const ENDLESS = 5001;
/** Cells right of the start where the events stand: in view, and out of reach. */
const AWAY = 40;

let arena: Arena;
/**
 * The number under which `list` sends the events: 12312 in a dungeon, 12437 in the tower, 12458 in
 * endless mode. `enter` changes it, and the hook before each case sets it back.
 */
let message = 12312;
const played = vi.spyOn(DragonEvent.prototype, 'playAction');

beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(async () => {
  message = 12312;
  await arena.enter();
  GameService.copy.dungeonsYuyan = null;
  played.mockClear();
});
afterEach(() => moduleLoader().closePortalTip());
afterAll(() => arena.game.stop());

/**
 * Takes the event's index in the list; the id in the scene is one higher, so index 0 is looked up
 * as id 1.
 */
const figure = (index = 0) => GameSceneManager.getObj<DragonEvent>(index + 1, ObjTypeCons.OBJTYPE_EVENT);
/** The animations asked for since the last look, without the idle of a new skeleton. */
const plays = () =>
  played.mock.calls
    .splice(0)
    .map(([name]) => name)
    .filter((name) => name !== '1');
const slot = (sj_type: number, fields: object = {}) => ({ sj_type, x: START_X + AWAY, y: START_Y, ...fields });
/**
 * The types of the pause requests in the order sent: 3 for the portal's question, 1 for another
 * window, 0 to let the map run. Reading doesn't empty the record, so within a case [3, 0] grows to
 * [3, 0, 3].
 */
const pauses = () => (arena.sent(1423) as { type: number }[]).map(({ type }) => type);

/**
 * Without `floor` this is a middle floor with an open door: 1 is neither the first, 0, nor the
 * last, 2. `sjInfo` may be an array, whose positions then serve as event indexes.
 */
async function list(sjInfo: object, floor: object = {}): Promise<void> {
  await arena.tell(message, { door: 1, door_status: 1, boss: 0, sjInfo, ...floor });
  await arena.game.play(quiet);
}

/** The player has stepped to that many cells from the events. */
async function stepTo(cells: number, wait = 200): Promise<void> {
  // One case sets this flag to put the player beside the portal without a touch; a step has to
  // count as walking.
  GConst.FORCE_15041505 = false;
  // Distances run leftwards from the events, so a negative one lies beyond them: 5 is START_X +
  // 35, -17 is START_X + 57.
  arena.player.logicPoint.set(START_X + AWAY - cells, START_Y);
  GameSceneManager.I.resetToCenter(arena.player.logicPoint.x * 8, arena.player.y);
  await arena.game.advance(wait);
}

async function enter(map: number, listMessage: number): Promise<void> {
  message = listMessage;
  fly(arena.account, map, START_X, START_Y);
  await arena.game.until(() => GameService.scene.mySceneInfo?.sceneid === map, 'the map is entered');
  await arena.game.advance(1100);
}

describe('the portal', () => {
  // Put back after this group, because the tower's case relies on the server's own refusal.
  const refuse = gameHandlers[1423]!;
  beforeAll(() => {
    // Without a run behind the map, the true answer would refuse to open a portal.
    gameHandlers[1423] = (_, { type }: { type: number }) => ({ type, success: 1 });
  });
  afterAll(() => {
    gameHandlers[1423] = refuse;
  });

  // The steps to 21 and 20 cells lie on either side of the opening distance. While `door_status`
  // is 0, coming near sends 12328 and no pause; the later step sends it a second time but plays no
  // second 'chufa'.
  test('opens at 20 cells, and asks again without its animation while the server keeps it closed', async () => {
    await list([slot(EventKind.portal)], { door_status: 0 });
    await stepTo(21);
    expect([plays(), VtyAstar.isBlock_xy(START_X + AWAY, START_Y)]).toEqual([['idle'], true]);
    await stepTo(20, 1500);
    await stepTo(5, 600);
    expect([plays().slice(0, 2), arena.sent(12328).length, pauses()]).toEqual([['chufa', 'idle3'], 1, []]);
    await stepTo(5);
    expect([plays().includes('chufa'), arena.sent(12328).length]).toEqual([false, 2]);
  });

  // At -17 the player is out of reach when the open door is announced, so what counts is how near
  // they had been: 14 cells was too far, 5 was near enough. The silent round goes first because
  // `pauses` adds up over both.
  test('asks who ran past it while it opened, but nobody who came no nearer than it takes to open', async () => {
    for (const [nearest, asks] of [
      [14, []],
      [5, [3]],
    ] as const) {
      await list([slot(EventKind.portal)], { door_status: 0 });
      await stepTo(nearest);
      await stepTo(-17);
      await list([slot(EventKind.portal)]);
      await arena.game.advance(300);
      expect(pauses()).toEqual(asks);
    }
  });

  // On floor 2 the portal has no figure while `boss` is 0. Once it is 1, agreeing sends 12313
  // instead of starting a transfer to a next floor.
  test('of the last floor shows once the boss is beaten, and leaves the dungeon', async () => {
    await list([slot(EventKind.portal)], { door: 2 });
    expect(figure()).toBeNull();
    await list([slot(EventKind.portal)], { door: 2, boss: 1 });
    await stepTo(12, 600);
    expect(arena.game.texts().join()).toContain('离开地下城');
    await arena.game.tap('"确定"');
    expect(arena.sent(12313)).toHaveLength(1);
  });

  // On floor 0 six shards bring a warning and four don't, and an unfinished prophecy goes before
  // the shards. In the third row the unfinished one belongs to floor 0 while the player is on
  // floor 1, so the plain question comes.
  test.each([
    [0, 6, [], '未消耗的预言碎片'],
    [0, 6, [{ door: 0, state: 0 }], '尚未完成的预言任务'],
    [
      1,
      6,
      [
        { door: 0, state: 0 },
        { door: 1, state: 1 },
      ],
      '进入传送门',
    ],
    [0, 4, [], '进入传送门'],
  ])('on floor %i with %i shards and the prophecies %j asks about %s', async (door, shards, tasks, text) => {
    const count = vi.spyOn(GameService.bag, 'getItemcountByGoodsBaseid').mockReturnValue(shards);
    await arena.tell(12315, { list: tasks });
    await list([slot(EventKind.portal)], { door });
    await stepTo(12, 600);
    // Restored before the expectation, so that a failure can't leave the count mocked for later
    // cases.
    count.mockRestore();
    expect(arena.game.texts().join()).toContain(text);
  });

  // The delay runs from the decline, not from the touch: the touch is over five seconds old when
  // the step to 10 cells, 2700 ms after the decline, is still ignored. The step to 9 comes after
  // 3200 ms and asks.
  test('that was declined lets the map run, and asks again three seconds later at the earliest', async () => {
    await list([slot(EventKind.portal)]);
    await stepTo(12, 600);
    await stepTo(11, 2500);
    await stepTo(10);
    await arena.game.tap('"取消"');
    await stepTo(11, 2700);
    await stepTo(10, 500);
    expect(pauses()).toEqual([3, 0]);
    await stepTo(9);
    expect(pauses()).toEqual([3, 0, 3]);
  });

  // The last column is what the first visit sends: a pause of type 3 or 1, then 0 on closing. An
  // empty button text stands for a window that is closed by touching the screen near its top.
  test.each([
    ['portal', EventKind.portal, '"取消"', [3, 0]],
    ['stone of prophecy', EventKind.prophecy, '', [1, 0]],
  ])(
    'a %s that was declined lets the player walk away, and opens to those who come back',
    async (_, kind, no, sent) => {
      await list([slot(kind)]);
      await stepTo(6, 600);
      if (no) await arena.game.tap(no);
      else await arena.game.play(() => touch({ x: 640, y: 8 }));
      await arena.game.advance(4000);
      // These steps take 6300 ms, well past the delay, and still ask nothing, because they lead
      // away. Leaving to 13 cells and coming back to 11 asks again.
      for (const cells of [7, 9, 11]) await stepTo(cells, 2100);
      expect(pauses()).toEqual(sent);
      await stepTo(13);
      await stepTo(11, 600);
      expect(pauses()).toEqual([...sent, sent[0]]);
      if (no) await arena.game.tap(no);
      else await arena.game.play(() => touch({ x: 640, y: 8 }));
    },
  );

  test('that was declined asks those who come back too soon and wait there', async () => {
    await list([slot(EventKind.portal)]);
    await stepTo(12, 600);
    await arena.game.tap('"取消"');
    await stepTo(11, 2700);
    await stepTo(10, 500);
    expect(pauses()).toEqual([3, 0]);
    await arena.game.advance(2000);
    expect(pauses()).toEqual([3, 0, 3]);
  });

  test('is not touched by a player who was put beside it, nor in a fight', async () => {
    await list([slot(EventKind.portal)]);
    await stepTo(30);
    // This move is made before the fight begins, so a touch would leave a 3 in `pauses`. The step
    // to 3 cells clears the flag and does touch, which the fight answers with a tip and no
    // request.
    arena.player.logicPoint.x = START_X + AWAY - 3;
    GConst.FORCE_15041505 = true;
    GameSceneManager.I.resetToCenter(arena.player.x, arena.player.y);
    GConst.isAutoFight = true;
    await stepTo(3);
    expect([pauses(), arena.game.sees('战斗进行中')]).toEqual([[], true]);
  });

  test('that was reached in a fight asks those who come to it afterwards, but nobody who walks away', async () => {
    await list([slot(EventKind.portal)], { door_status: 0 });
    await stepTo(8, 0);
    GConst.isAutoFight = true;
    await list([slot(EventKind.portal)]);
    await arena.game.advance(4000);
    expect(pauses()).toEqual([]);
    GConst.isAutoFight = false;
    await stepTo(9);
    expect(pauses()).toEqual([]);
    await stepTo(7);
    expect(pauses()).toEqual([3]);
  });

  test('asks nothing when a fight begins before the answer, and asks after it', async () => {
    await list([slot(EventKind.portal)]);
    const answer = gameHandlers[1423]!;
    // The fight is pushed ahead of the refusal, so the answer meets a fight that wasn't there when
    // the request went out.
    gameHandlers[1423] = () => {
      arena.account.push(1680, { r: 1 });
      return { type: 3, success: 0 };
    };
    await stepTo(6, 600);
    gameHandlers[1423] = answer;
    expect([arena.game.texts().join().includes('进入传送门'), arena.game.sees('战斗进行中')]).toEqual([false, true]);
    await arena.tell(1681, { r: 0 });
    await arena.game.advance(3000);
    await stepTo(5, 600);
    expect(arena.game.texts().join()).toContain('进入传送门');
  });

  test('asks nothing when the server refuses to pause, and asks again later', async () => {
    await list([slot(EventKind.portal)]);
    const answer = gameHandlers[1423]!;
    gameHandlers[1423] = () => ({ type: 3, success: 0 });
    await stepTo(6, 600);
    gameHandlers[1423] = answer;
    expect(arena.game.texts().join()).not.toContain('进入传送门');
    await arena.game.advance(3000);
    await stepTo(5, 600);
    expect(arena.game.texts().join()).toContain('进入传送门');
  });

  test('whose question was lost with the connection asks again', async () => {
    await list([slot(EventKind.portal)]);
    const answer = gameHandlers[1423]!;
    // The request stays without an answer, so neither a question nor a refusal follows it before
    // the connection is renewed.
    gameHandlers[1423] = () => undefined;
    await stepTo(6, 600);
    gameHandlers[1423] = answer;
    await reconnect(arena.game);
    await arena.game.advance(2000);
    await stepTo(5, 600);
    expect(arena.game.texts().join()).toContain('进入传送门');
  });

  test('holds the map that a new connection lets run on behind its question, which ends with the floor', async () => {
    const fly = async () => {
      const map = arena.fly();
      await arena.game.until(() => GameService.scene.mySceneInfo?.sceneid === map, 'the map is entered');
    };
    await list([slot(EventKind.portal)]);
    await stepTo(6, 600);
    // A resume that arrives while the question is open is met with a pause of type 1, hence [3,
    // 1]. On the next floor no portal is waiting, so a late grant is met with 0.
    await arena.tell(1423, { type: 0, success: 1 });
    expect(pauses()).toEqual([3, 1]);
    await fly();
    expect(arena.game.texts().join()).not.toContain('进入传送门');
    // The answer to a touch on the floor before.
    await arena.tell(1423, { type: 3, success: 1 });
    expect([arena.game.texts().join().includes('进入传送门'), pauses().at(-1)]).toEqual([false, 0]);
  });

  test('refuses the dead, and lets the map run on', () => {
    const { portalCtrl } = GameSceneManager.I;
    expect(portalCtrl.judgePortal()).toBe(true);
    arena.player.updateState(GConst.OBJ_STATE_DIE);
    expect([portalCtrl.judgePortal(), pauses()]).toEqual([false, [0]]);
  });
});

describe('events of a dungeon', () => {
  // The last column shows what becomes of the entry: index 3 turns into id 4 and the text '6' into
  // the number 6, while the stone's window takes the bare index. The neighbour of kind 77 finds no
  // style and gets no figure.
  test.each([
    ['showDxcYuyanTip', slot(EventKind.prophecy), THINGS.oracle, 3],
    [
      'showDxRoutineTip',
      slot(EventKind.routine, { arg_2: '6', arg_3: 2 }),
      THINGS.energySpring,
      expect.objectContaining({ targetid: 4, changgui_type: 6, changgui_type2: 2 }),
    ],
    [
      'showEventSelectPanel',
      slot(EventKind.choice, { arg_1: 2, arg_2: { 1: 0 } }),
      THINGS.gambler,
      expect.objectContaining({ arg1: 2, arg2: { 1: 0 } }),
    ],
  ] as const)('%s opens once', async (window, entry, style, argument) => {
    const show = vi.spyOn(moduleLoader(), window).mockImplementation(() => {});
    await list({ 3: entry, 4: slot(77) });
    await stepTo(12, 2500);
    await stepTo(11);
    expect([figure(3)?.getStyle(), figure(4), show.mock.calls]).toEqual([style, null, [[argument]]]);
  });

  // 12326 names index 0 as finished, then the empty list removes both events. The finished one
  // alone announces HIDE_PORTAL, with its id 1 and object type 7, and keeps its figure until its
  // ending and fade are over.
  test('a finished event plays its end and fades; one that merely left the list goes at once', async () => {
    const hidden = vi.fn();
    GEvent.event.regist(GEvent.HIDE_PORTAL, hidden);
    await list([slot(EventKind.prophecy), slot(EventKind.routine, { arg_2: 5 })]);
    await arena.tell(12326, { arg1: 0 });
    await arena.tell(12312, { door: 1, sjInfo: {} });
    expect([plays(), figure(0)?.getFinishState, figure(1), hidden.mock.calls]).toEqual([
      ['stand2'],
      true,
      null,
      [[1, 7]],
    ]);
    await arena.game.advance(1700);
    expect([figure(0), GameService.copy.dungeonsBackInfo]).toEqual([null, null]);
  });

  // The map changes 1100 ms into an ending that the case above allows 1700 ms, and the new stone
  // has id 1 again. Its full alpha shows that the old fade didn't reach it.
  test('an ending that the next map overtakes does not take the figure that has its id there', async () => {
    await list([slot(EventKind.prophecy)]);
    await arena.tell(12326, { arg1: 0 });
    await arena.tell(12312, { door: 1, sjInfo: {} });
    await arena.game.advance(1100);
    const map = arena.fly();
    await arena.game.until(() => GameService.scene.mySceneInfo?.sceneid === map, 'the map is entered');
    await list([slot(EventKind.prophecy)]);
    await arena.game.advance(2000);
    expect(figure()?.alpha).toBe(1);
  });

  test('figures leave with the view, but for a statue', async () => {
    await list([slot(EventKind.blessing), slot(EventKind.prophecy)]);
    await stepTo(-200);
    expect([figure(0)?.getStyle(), figure(1)]).toEqual([THINGS.statue, null]);
    await stepTo(30);
    expect(figure(1)).not.toBeNull();
  });
});

describe('the trial tower', () => {
  // `dy` moves a door down the screen and so to the front. `arg_4` is given as text and reaches
  // the window as the number 2.
  const door = (unlocked: number, dy = 0) =>
    slot(EventKind.portal, { arg_1: 1, arg_2: unlocked, arg_3: 'x', arg_4: '2', y: START_Y + dy });
  beforeEach(() => enter(TOWER, 12437));

  test('a door that was seen locked plays its unlocking once', async () => {
    await list([door(0)]);
    await list([door(1)]);
    await arena.game.advance(1000);
    expect([...new Set(plays())]).toEqual(['idle', 'chufa', 'idle3']);
    await list([door(1)]);
    expect(plays()).not.toContain('chufa');
  });

  test('doors stand by depth, and the touched one opens its window', async () => {
    const openTrialTowerDoor = vi.fn();
    const hud = vi.spyOn(moduleLoader(), 'getBattleView').mockReturnValue({ openTrialTowerDoor } as never);
    await arena.tell(message, { sjInfo: [door(1, 20), door(1)] });
    const { children } = GameSceneManager.avatarLayer;
    expect(children.indexOf(figure(0)!)).toBeGreaterThan(children.indexOf(figure(1)!));
    // Outside of a run the server refuses the pause.
    await stepTo(4, 3200);
    expect([openTrialTowerDoor.mock.calls, GConst.CC_1423_FLAG]).toEqual([[], true]);
    // No time passes here, so the grant handed in below finds the door still waiting; a refusal
    // would have dropped it. The 3200 ms before let the delay after the first refusal run out.
    await stepTo(3, 0);
    GameService.copy.parseData(1423, 1, { type: 3, success: 1 });
    hud.mockRestore();
    expect(openTrialTowerDoor.mock.calls).toEqual([[{ event: 1, door: { arg_1: 1, arg_2: 1, arg_3: 'x', arg_4: 2 } }]]);
  });
});

// The altar is listed as unused, used, and used again. The first change plays 'chufa' and 'die'
// and sends ENDLESS_GUJITAN; the repeated state must not send it a second time.
test('an ancient altar opens its window, and plays its use once', async () => {
  await enter(ENDLESS, 12458);
  const altar = (used: number) => slot(EventKind.altar, { arg_1: used, arg_3: 1 });
  const [show, flash] = [vi.spyOn(moduleLoader(), 'showDxGujitan').mockImplementation(() => {}), vi.fn()];
  GEvent.event.regist(GEvent.ENDLESS_GUJITAN, flash);
  await list([altar(0)]);
  await stepTo(3);
  expect([figure()?.scale.x, show.mock.calls]).toEqual([
    1.3,
    [[expect.objectContaining({ arg4: expect.objectContaining({ id: 1 }) })]],
  ]);
  await list([altar(1)]);
  await arena.game.advance(1200);
  await list([altar(1)]);
  expect([[...new Set(plays())], flash.mock.calls.length]).toEqual([['idle', 'chufa', 'die'], 1]);
});
