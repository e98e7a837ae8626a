/*
 * Plays the walking, the actions and the portals of the own character in a game that the arena
 * drives. A test places its objects, gives input through the stick, an event, a server message or
 * the controller, lets time pass, and then reads cells, rings and sent messages. One arena serves
 * the whole run, and a map is entered anew before each test. The hook after each test releases the
 * stick, restores the spies and fails the test on errors that the game has gathered.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { pushStick, releaseStick } from '#test/kit/joystick';
import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent, raise } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { BattleManager } from '../BattleManager';
import { SpaceTimeMgr } from '../timestop/SpaceTimeMgr';
import { _ActionCollecter } from './_ActionCollecter';

const { DIR_TR, DIR_R } = AvatarCons;
let arena: Arena;
const spies: { mockRestore(): void }[] = [];
/**
 * Hands the spy back with its own type, so that the call can wrap a `spyOn`, and notes it for
 * `afterEach`, which restores it even when the test fails halfway.
 */
const kept = <T extends { mockRestore(): void }>(spy: T): T => {
  spies.push(spy);
  return spy;
};
const pass = (ms: number) => arena.game.advance(ms);
const controller = () => GameSceneManager.I.mCollecter;
beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(() => arena.enter());
afterEach(() => {
  releaseStick();
  for (const spy of spies.splice(0)) spy.mockRestore();
  // `splice` empties the list while it is checked, so an error counts against one test only.
  expect(arena.game.errors.splice(0)).toEqual([]);
});
afterAll(() => arena.game.stop());

describe('walking', () => {
  test('a held stick walks at the speed of the record, and reports every ten cells', async () => {
    pushStick(DIR_R);
    await pass(1000);
    const cells = arena.player.logicPoint.x - START_X;
    // Speed is in cells per second: after 1000 ms the distance may differ from it by 4 cells.
    expect(Math.abs(cells - arena.player.getInfo()!.speed)).toBeLessThanOrEqual(4);
    const reported = arena.sent(1503).map((report) => (report as { x: number }).x - START_X);
    // The first report comes 2 cells from the start and the next at 12, ten further on.
    expect(reported.slice(0, 2)).toEqual([2, 12]);

    releaseStick();
    const { x } = arena.player;
    await pass(500);
    expect([arena.player.x, arena.player.getExecuting(), arena.player.action]).toEqual([x, false, 'idle']);
  });

  test('a stick that leans to a side leads past a short wall; one that points straight at it does not', async () => {
    // 21 cells high, from 9 above the start to 11 below, so there is a near end to be led round.
    for (let y = START_Y - 9; y < START_Y + 12; y++) VtyAstar.setDynamicBlock(START_X + 6, y, true);
    pushStick(DIR_R);
    await pass(1000);
    expect(arena.player.logicPoint).toMatchObject({ x: START_X + 5, y: START_Y });
    pushStick(DIR_R, 2, -15);
    await pass(1500);
    expect(arena.player.logicPoint.x).toBeGreaterThan(START_X + 6);
  });

  test('in a pocket the character comes to rest', async () => {
    // Two rows 5 cells above and below, closed on the right by the column at +6; the left stays
    // open.
    for (let x = START_X - 6; x <= START_X + 6; x++) {
      for (const side of [-5, 5]) VtyAstar.setDynamicBlock(x, START_Y + side, true);
    }
    for (let y = START_Y - 5; y <= START_Y + 5; y++) VtyAstar.setDynamicBlock(START_X + 6, y, true);
    pushStick(DIR_R, 2, 15);
    await pass(1500);
    const { x, y } = arena.player.logicPoint;
    expect(x).toBe(START_X + 5);
    // Ten looks, 66 ms apart: a character that jitters between cells could pass a single one.
    for (let i = 0; i < 10; i++) {
      await pass(66);
      expect(arena.player.logicPoint).toMatchObject({ x, y });
    }
  });

  test.each([2, 4])('speed %i stops before a wall, and slides along it on a diagonal', async (speed) => {
    // 140 cells high, too long to get round in this time, so x has to stay at +5 while y changes.
    for (let y = START_Y - 70; y < START_Y + 70; y++) VtyAstar.setDynamicBlock(START_X + 6, y, true);
    pushStick(DIR_R, speed);
    await pass(1000);
    expect(arena.player.logicPoint).toMatchObject({ x: START_X + 5, y: START_Y });
    pushStick(DIR_TR, speed);
    await pass(300);
    expect(arena.player.logicPoint.x).toBe(START_X + 5);
    expect(arena.player.logicPoint.y).toBeLessThan(START_Y);
  });

  test('a character that is walled in is moved out', async () => {
    VtyAstar.setDynamicByRectCenter(START_X, START_Y, 2, true);
    for (let i = 0; i < 30; i++) pushStick(DIR_R);
    await pass(300);
    expect(VtyAstar.isBlock(arena.player.logicPoint)).toBe(false);
  });

  test.each([
    ['a fight', () => arena.tell(1680, { r: 1 })],
    ['a pause', () => Object.assign(GConst, { CC_1423_FLAG: false })],
  ])('%s holds the character', async (_, hold) => {
    pushStick(DIR_R);
    await hold();
    // Time for a step already begun to end, before x is noted. The stick is then pushed again,
    // since a new push must be ignored too.
    await pass(200);
    const { x } = arena.player;
    pushStick(DIR_R);
    await pass(500);
    expect(arena.player.x).toBe(x);
  });

  test('a step waits out a time stop', async () => {
    pushStick(DIR_R);
    // Long enough for a step to be under way when the time stop begins.
    await pass(33);
    const pausing = kept(vi.spyOn(SpaceTimeMgr.ins()!, 'battle_isPauseing').mockReturnValue(true));
    const { x } = arena.player;
    await pass(500);
    expect(arena.player.x).toBe(x);
    pausing.mockReturnValue(false);
    await pass(200);
    expect(arena.player.x).toBeGreaterThan(x);
  });

  test('a speed of 0 still moves, and a forced position ends the walk', async () => {
    await arena.tell(1513, { id: GConst.myId, speed: 0 });
    pushStick(DIR_R);
    await pass(400);
    expect(arena.player.logicPoint.x).toBeGreaterThan(START_X + 3);
    await arena.tell(1504, { x: START_X, y: START_Y + 2 });
    await pass(300);
    // A cell is 8 pixels wide and the character stands at its centre: cell 10 gives 10 * 8 + 4 =
    // 84. The stick hasn't been released, yet the position holds for 300 ms.
    expect([arena.player.x, arena.player.y]).toEqual([START_X * 8 + 4, (START_Y + 2) * 8 + 4]);
    expect(GConst.FORCE_15041505).toBe(true);
  });
});

describe('actions', () => {
  test.each([
    [6, true],
    [7, false],
  ])('a monster %i cells away is attacked until it dies: %s', async (cells, reached) => {
    const monster = await arena.add(7, { x: START_X + cells });
    const attack = kept(vi.spyOn(BattleManager.getInstance(), 'getAttackAction'));
    raise(GEvent.ATTACK_PLAYER, 7);
    await pass(4000);
    // The ring shows the lock, which is set in both cases, even when the monster is out of reach.
    expect(monster.getChildByLabel('feet')).not.toBeNull();
    expect(attack.mock.calls.length > 1).toBe(reached);
    await arena.tell(1513, { id: 7, state: 1 });
    attack.mockClear();
    await pass(3000);
    expect([controller().getlockId(), monster.getChildByLabel('feet'), attack.mock.calls]).toEqual([0, null, []]);
  });

  test('the fight button of a task runs to the nearest enemy and asks for the fight', async () => {
    await arena.add(7, { x: START_X + 24, attackrange: 10 });
    raise(GEvent.EVENT_FIGHT);
    await pass(1500);
    expect(arena.sent(1601)[0]).toMatchObject({ tid: 7 });
  });

  test.each([GEvent.EVENT_STOP_MOVE_NOW, GEvent.COPY_JOYSTICK_CANCEL])(
    'a run along a path ends with %s',
    async (stop) => {
      // Serves as a hook into the run: the first call raises the stop event, and the character
      // gets only 2 of the 20 cells.
      kept(vi.spyOn(battleRule.I, 'checkToFight')).mockImplementationOnce(() => void raise(stop));
      controller().actions.runTo({ x: START_X + 20, y: START_Y });
      await pass(1500);
      expect([arena.player.logicPoint.x - START_X, arena.player.actionLists]).toEqual([2, []]);
      expect(arena.player.getExecuting()).toBe(false);
    },
  );

  test('the lock comes back with its object, and its ring moves on to the next', async () => {
    await arena.add(7);
    await arena.tell(1645, { id: 7 });
    await arena.tell(1502, { id: 7 });
    // `lockID` outlives the object, so a new one with the same id gets the ring again.
    const again = await arena.add(7);
    expect(again.getChildByLabel('feet')).not.toBeNull();
    const other = await arena.add(8);
    await arena.tell(1645, { id: 8 });
    expect([again, other].map((one) => !!one.getChildByLabel('feet'))).toEqual([false, true]);
    // Scene entry doesn't clear the lock, so the test lets go of it itself.
    raise(GEvent.EVENT_UNLOCK, 8);
  });

  test('the ring of an object that has left is not taken from its next user', async () => {
    const pools = PoolManager.getInstance();
    const monster = await arena.add(7);
    const other = await arena.add(8);
    await arena.tell(1645, { id: 7 });
    const ring = monster.getChildByLabel('feet');
    await arena.tell(1502, { id: 7 });
    // Takes every idle effect out of the pool, the old ring among them, as other users would. If
    // the next lock recycled that ring, it would be the pool's only idle effect and could be
    // handed out again for object 8.
    const idle = Array.from({ length: pools.idle(PoolManager.CSceneEffect) }, () =>
      pools.create(PoolManager.CSceneEffect),
    );
    expect(idle).toContain(ring);
    await arena.tell(1645, { id: 8 });
    expect(idle).not.toContain(other.getChildByLabel('feet'));
    raise(GEvent.EVENT_UNLOCK, 8);
  });

  test('a link ends the fight; a cast aims at its target, and is dropped without one', async () => {
    await arena.add(7);
    // No object has the id 99, so only the second cast is sent. Object 7 was added without a
    // position, which puts it 40 cells to the right.
    controller().actions.execute(GEvent.ATTACK_MAGIC, 0, 1, 1, 99, 0, 13);
    controller().actions.execute(GEvent.ATTACK_MAGIC, 0, 1, 1, 7, 0, 13);
    expect(arena.sent(1630)).toEqual([{ skillid: 13, tx: START_X + 40, ty: START_Y, targetid: 7 }]);
    await arena.tell(1680, { r: 1 });
    // The name is given twice: once to pick the event, once as the first argument that `execute`
    // expects.
    raise(GEvent.TEXTLINK_TRACE_SCENE, GEvent.TEXTLINK_TRACE_SCENE);
    expect(arena.sent(1681)).toEqual([{ type: 1 }]);
  });
});

describe('portals', () => {
  const MEMBERS = [11, 12];
  // The leader comes first. Looked up on each call, because the members are added anew after a
  // change of map.
  const party = () => [GConst.myId, ...MEMBERS].map((id) => GameSceneManager.getMonster(id)!);
  const addParty = async () => {
    for (const id of MEMBERS) await arena.add(id, { owner_id: GConst.myId, x: START_X - 6 });
  };
  const isOver = () => !_ActionCollecter.is_porialing();
  let asked: ReturnType<typeof vi.fn>;
  let tips: () => unknown[];

  beforeEach(async () => {
    await addParty();
    // No request goes out, so a test decides whether and when the next map comes.
    asked = kept(vi.spyOn(GameService.scene, 'transferTo').mockImplementation(() => {}));
    const shown = kept(vi.spyOn(projUtils, 'showTip'));
    tips = () => shown.mock.calls.map(([text]) => text);
  });

  // The state that each transition has to leave behind, whether it succeeded or not. Of the 1423
  // messages only the last counts.
  const expectRestored = () => {
    expect([GConst.isPortal, GameSceneManager.assets.visible]).toEqual([false, true]);
    expect(party().map(({ alpha }) => alpha)).toEqual([1, 1, 1]);
    expect(arena.sent(1423).at(-1)).toMatchObject({ type: 0 });
    expect(GameSceneManager.getObj(ObjTypeCons.ID_EVENT_FAKEDOOR, ObjTypeCons.OBJTYPE_EVENT)).toBeNull();
  };

  test('the party leaves one by one, and arrives through a door', async () => {
    controller().startPortal_toNext();
    // The second start is refused with the tip for a party that is still leaving, and doesn't
    // disturb the first.
    controller().startPortal_toNext();
    expect(tips()).toEqual(['正在传送中 , 无法启动传送-_-||']);
    await arena.game.until(() => arena.player.alpha === 0, 'the leader has gone');
    expect(party().map(({ alpha }) => alpha)).toEqual([0, 1, 1]);
    await arena.game.until(() => asked.mock.calls.length, 'the next map is asked for');
    // Reason 1 comes from outside and works only while the party is leaving. The phase is already
    // "waiting" here, so the transition goes on.
    controller().tick_stopPorial(1);
    expect(GConst.isPortal).toBe(true);

    const map = arena.fly();
    await arena.game.until(() => GameService.scene.mySceneInfo!.sceneid === map, 'the map is entered');
    await addParty();
    await arena.game.until(isOver, 'the party has arrived', 15_000);
    expectRestored();
    expect(asked).toHaveBeenCalledOnce();
  });

  test('an unanswered request gives the map back, and a late answer still loads', async () => {
    controller().startPortal_toNext();
    await arena.game.until(isOver, 'the portal is given up', 20_000);
    // This tip shows that the request's own step ran out with the map unchanged; the general
    // timeout for a stalled transition gives no tip.
    expect(tips()).toEqual(['时空混乱中 , 这个传送门时间似乎太长了']);
    expectRestored();
    // The transition is idle again by now, so this entry is treated as an ordinary one and the
    // party is shown at once.
    await arena.enter();
    expect([arena.player.alpha, GameSceneManager.assets.visible]).toEqual([1, true]);
  });

  test('a fight that begins on the way cancels it', async () => {
    controller().startPortal_toNext();
    // The fight doesn't stop the steps at once: the portal is judged again when its door is to
    // close, and fails there, before the map is asked for.
    await arena.tell(1680, { r: 1 });
    await arena.game.until(isOver, 'the portal is cancelled');
    expect(tips()).toContain('过程受到干扰 , 传送失败');
    expect(asked).not.toHaveBeenCalled();
    expectRestored();
  });
});
