/*
 * Pins down the grid arithmetic of `MapUtil`, the action tables of `AvatarCons` and the placing of
 * a capture effect. Grid size and the initialised flag are statics shared by all tests here, so a
 * test may change them freely and the hook puts back 8 × 8 pixel cells. Points are reduced to
 * plain pairs before they are compared. The capture test reaches its monster and its config row
 * through the registry, which it fills itself.
 */
import { afterEach, expect, test } from 'vitest';
import { provide, type Registry } from '../registry';
import { AvatarCons } from './AvatarCons';
import { setzdjnBuff } from './capturePlace';
import { MapUtil } from './MapUtil';

const xy = (x: number, y: number) => ({ x, y });
const cell = (point: { x: number; y: number } | null) => point && [point.x, point.y];

afterEach(() => MapUtil.initGlobal(8, 8));

test('pixels to cells and back', () => {
  expect(cell(MapUtil.toLocalByXY(0, 0))).toEqual([4, 4]);
  expect(cell(MapUtil.toLocalByXY(10, 3))).toEqual([84, 28]);
  expect(cell(MapUtil.toLogicByXY(84, 28))).toEqual([10, 3]);
  // A pixel becomes x / 8 - 0.5, truncated: 11 gives 0.875 and stays in cell 0, 12 gives exactly
  // 1. Truncation goes towards zero, so -3 (-0.875) is still 0 while -5 (-1.125) is -1. `toEqual`
  // tells -0 from 0, so a lost `+ 0` in the conversion fails here.
  expect([3, 11, 12, -3, -5].map((x) => MapUtil.toLogicByXY(x, 4).x)).toEqual([0, 0, 1, 0, -1]);
  expect(cell(MapUtil.toLogicNear(xy(16, 4)))).toEqual([2, 0]);
  expect(cell(MapUtil.toLogicFloat(xy(16, 6)))).toEqual([1.5, 0.25]);
  const out = MapUtil.toLocalByXY(1, 1);
  // One point is input and output at once, so both coordinates have to be read before either is
  // written.
  expect(MapUtil.toLogic(out, out)).toBe(out);
  expect(cell(out)).toEqual([1, 1]);
  MapUtil.initGlobal(60, 30);
  expect(cell(MapUtil.toLocal(xy(1, 1)))).toEqual([90, 45]);
});

test('a grid that was taken away refuses conversions', () => {
  MapUtil.isInited = false;
  expect(() => MapUtil.toLogicByXY(1, 1)).toThrow('未初始化');
});

test.each([
  [0, 2],
  [22.4, 2],
  [22.5, 3],
  [90, 4],
  [180, 6],
  [-180, 6],
  [270, 0],
  [-90, 0],
  [315, 1],
  [337.5, 2],
  [359, 2],
])('%d degrees is direction %d', (angle, direction) => {
  // The circle closes at its upper end: 337.5 / 45 is 7.5, rounds to 8, and 8 - 6 gives 2, the
  // same as for 0 degrees.
  expect(MapUtil.angleToArpgDir(angle)).toBe(direction);
});

test('directions, facings and steps agree', () => {
  expect([MapUtil.getDirByXY(0, 0, 10, 10), MapUtil.getDirByXY(0, 0, -10, 0)]).toEqual([3, 6]);
  expect([MapUtil.getFaceByXY(0, 0, 0, 10), MapUtil.getFaceByXY(0, 0, 1, 10)]).toEqual([-1, 1]);
  expect([270, 271, 90, 89].map((angle) => MapUtil.getFaceByAngle(angle))).toEqual([-1, 1, -1, 1]);
  for (let direction = 0; direction < 8; direction++) {
    expect(MapUtil.getDirByPoint(xy(5, 5), MapUtil.getPos(xy(5, 5), direction, 3))).toBe(direction);
  }
  expect(cell(MapUtil.getPos(xy(5, 5), 8, 3))).toEqual([5, 5]);
  // Straight up and down (0 and 4) and numbers outside 0 to 7 face 0 here, whereas
  // `getFaceByAngle` answers -1 for both verticals.
  expect([0, 1, 3, 4, 5, 7, 8, -1].map((direction) => AvatarCons.dirToFace(direction))).toEqual([
    0, 1, 1, 0, -1, -1, 0, 0,
  ]);
});

test.each([
  [[1, 1, 2, 2, 3, 3], true],
  [[1, 1, 2, 2, 4, 4], false],
  [[1, 1, 1, 5, 1, 9], true],
  [[1, 3, 2, 2, 3, 1], true],
  [[1, 1, 2, 2, 3, 1], false],
  [[1, 1, 3, 3, 5, 5], false],
])('%j in a line: %s', ([ax, ay, bx, by, cx, cy], wanted) => {
  // Spacing is free in a column or row, but a diagonal counts only in single steps: 1, 3, 5 fails
  // because the first step is already 2 wide.
  expect(MapUtil.is3PInLine(xy(ax!, ay!), xy(bx!, by!), xy(cx!, cy!))).toBe(wanted);
});

test('steps up to two cells towards a target', () => {
  const step = (x: number, y: number) => {
    const found = MapUtil.getAttackPos(xy(0, 0), xy(x, y));
    return found && [found.t, cell(found.p ?? null)];
  };
  // Steps are min(2, distance - 1). On the target itself that is -1, so the attacker moves one
  // cell up; at distance 7 it is capped at 2.
  expect(step(0, 0)).toEqual([1, [0, -1]]);
  expect(step(1, -1)).toEqual([0, null]);
  expect(step(2, 0)).toEqual([1, [1, 0]]);
  expect(step(0, 7)).toEqual([2, [0, 2]]);
  expect(MapUtil.getDistance(xy(0, 0), xy(3, -5))).toBe(5);
});

test('actions: names, and places in their groups', () => {
  expect(['6', '30', 'idle', '2'].map(AvatarCons.actName)).toEqual(['stuck', '30', 'idle', 'walk']);
  expect(AvatarCons.type_action_next_idle['attack']).toBe(2);
  expect(AvatarCons.type_action_break['bianshen']).toBe(11);
  // A plain object would answer with the inherited `Object` function, so this holds the table to
  // its own keys.
  expect(AvatarCons.type_action_nextKeep['constructor']).toBeUndefined();
});

test('a capture effect stands beside its monster', () => {
  const monsters: Record<number, object> = { 7: { getInfo: () => xy(10, 3) } };
  provide({
    GameSceneManager: { getMonster: (id: number) => monsters[id] ?? null },
    LocalConfig: { zdjn_tx: { 1: { type_x: '2;30', type_y: '1;5', type: '2', type_mul: '1.5' }, 2: { type: 3 } } },
  } as unknown as Partial<Registry>);
  // Cell (10, 3) has its middle at pixel (84, 28). "2;30" moves back, 84 - 30 = 54, and "1;5"
  // moves on, 28 + 5 = 33. The scale 1.5 is truncated to 1.
  expect(setzdjnBuff(1, 7)).toEqual({
    att_pointX: 54,
    att_pointY: 33,
    zdjn_PointX: -30,
    zdjn_PointY: 5,
    type: 2,
    scale: 1,
  });
  expect(setzdjnBuff(2, 7)).toMatchObject({ att_pointX: 84, att_pointY: 28, type: 0 });
  expect(setzdjnBuff(1, 8)).toBeNull();
  expect(setzdjnBuff(9, 7)).toBeUndefined();
});
