/*
 * Checks monster and party movement by moving a hand-driven clock and reading where one shared
 * sprite ends up. The scene manager is a stub, and the fight request is a spy, so a test sees the
 * request without a fight starting. Both trackers are singletons that live through the whole run,
 * which is why tracks, spies and sprite are reset before each test.
 */
import { Point } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { battleRule } from '@/config/rules/battleRule';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { catchUp } from './formation';
import { monsterMove } from './monsterMove';
import { objMove } from './objMove';

const clock = setClock(new ManualClock());
const tick = (ms = 100) => clock.tick(clock.now + ms);
const sprite = new Point();
const player = { x: 1000, y: 1000, logicPoint: new Point(125, 125) };
provide({
  GameSceneManager: {
    getServerKey: (id: number) => `1_${id}`,
    // Only id 5 has a sprite; the other ids are judged by their tracks alone.
    getObjByKey: (key: string) => (key === '1_5' ? sprite : null),
    getPlayer: () => player,
  },
});
const peace = vi.spyOn(battleRule.I, 'isMapPeace');
const toFight = vi.spyOn(battleRule.I, 'toFight').mockReturnValue(true);
const [monsters, party] = [monsterMove.I(), objMove.I];

beforeEach(() => {
  monsters.cleanMove();
  party.cleanMove();
  peace.mockReturnValue(false);
  // Clears the recorded calls but keeps the mocked return value.
  toFight.mockClear();
  sprite.set(100, 100);
});

describe('monsters', () => {
  test.each([
    [4, [[5]]],
    [1, []],
  ])('a track of type %i is walked evenly', (type, reports) => {
    const done = vi.fn();
    monsters.forView(5, 100, 100);
    monsters.regMoveDone(done, null);
    monsters.forMove('5', 140, 100, type, 400);
    for (const x of [110, 120, 130, 140]) {
      tick();
      expect(sprite.x).toBe(x);
    }
    expect(done.mock.calls).toEqual(reports);
    // These 2200 ms outlast the 2000 ms that the monster tracker lingers.
    for (let i = 0; i < 22; i++) tick();
    expect(monsters.atRuning()).toBe(false);
  });

  test('a long way is a jump, and a pause moves nothing', () => {
    monsters.forView(5, 100, 100);
    monsters.forMove(5, 250, 100, 1, 400);
    expect([sprite.x, monsters.curMonsterTrack(5)?.cX]).toEqual([250, 249]);
    monsters.forMove(5, 289, 99, 1, 400);
    vi.spyOn(console, 'warn').mockImplementationOnce(() => {});
    tick(1500);
    tick();
    // Only the last tick counts towards the walk: from 249, 40 pixels in 400 ms give 259 after 100
    // ms.
    expect(sprite.x).toBe(250);
    tick();
    expect(sprite.x).toBe(259);
  });

  test('the first new track that ends within reach asks for a fight, but not in peace time', () => {
    const approach = () => {
      // The default range spans 160 pixels here, so 830 is too far from 1000 and 840 just reaches.
      // Id 2 can't fight, and id 4 is not asked because the search stops at id 3.
      for (const [id, x, canAtk] of [
        [1, 830, true],
        [2, 900, false],
        [3, 840, true],
        [4, 900, true],
      ] as const) {
        monsters.forView(id, x - 8, 1000, 0, canAtk);
        monsters.forMove(id, x, 1000, 1, 400);
      }
      tick();
      // By this second tick the tracks have already advanced, so none asks again.
      tick();
    };
    approach();
    expect(toFight.mock.calls).toEqual([[3, 125, 125]]);
    peace.mockReturnValue(true);
    approach();
    expect(toFight).toHaveBeenCalledOnce();
  });

  test('the lowest id in reach answers, negated when it cannot fight', () => {
    monsters.forView(9, 100, 100);
    monsters.forView(7, 110, 100, '2', false);
    // Range 2 spans 16 pixels: id 7 covers the 10 to x = 100 but not the 60 to x = 50, where id 9
    // answers.
    expect([monsters.nearAtk(100, 100), monsters.nearAtk(50, 100), monsters.nearAtk(500, 100)]).toEqual([-7, 9, 0]);
    monsters.spliceMonster(7);
    expect(monsters.nearAtk(100, 100)).toBe(9);
  });
});

describe('the party', () => {
  test('tracks join without a stop; the last is reported 200 ms after its end', () => {
    const done = vi.fn();
    // Only the first call gives another track; the second leaves the member waiting for its end to
    // be reported.
    const next = vi.fn().mockImplementationOnce(() => party.forMove(5, 140, 100, 100, 2));
    party.regMoveDone(done, null);
    party.regMoveNext(next, null);
    party.forView(5, 100, 100, 2);
    party.forMove(5, 120, 100, 100, 2);
    tick();
    expect([sprite.x, party.isMoveing(5)]).toEqual([120, true]);
    tick();
    tick();
    expect([sprite.x, party.isMoveing(5), done.mock.calls]).toEqual([140, false, []]);
    tick();
    expect([next.mock.calls, done.mock.calls]).toEqual([
      [
        [5, 2],
        [5, 2],
      ],
      [['1_5']],
    ]);
  });

  // On place 1 while moving, the threshold is 2 * 6 + 2 = 14, so 22 cells give (22 - 6) / (14 - 6)
  // = 2.
  test.each([
    [13, 0, true, 0],
    [14, 0, true, 1],
    [8, 0, false, 1],
    [7, 0, false, 0],
    [28, 0, true, 2],
    [40, 0, false, 4],
    [19, 1, true, 0],
    [22, 1, false, 2],
  ])('%i cells behind, on place %i, standing: %s', (behind, place, standing, pace) => {
    expect(catchUp(behind, place, standing)).toBe(pace);
  });
});
