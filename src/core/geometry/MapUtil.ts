import { Point } from 'pixi.js';
import { GetTextUtil } from '../text/GetTextUtil';

interface XY {
  x: number;
  y: number;
}

// Cell steps by direction, clockwise from straight up.
const STEP_X = [0, 1, 1, 1, 0, -1, -1, -1];
const STEP_Y = [-1, -1, 0, 1, 1, 1, 0, -1];

const put = (out: Point | null | undefined, x: number, y: number) => (out ?? new Point()).set(x, y);
// Truncation of a small negative number gives -0, which isn't the 0 that keys and comparisons expect.
const whole = (value: number) => Math.trunc(value) + 0;

/** The grid over a scene: cells and pixels, angles and directions. Cells are what the server speaks in. */
export class MapUtil {
  private static _gridWidth = 8;
  private static _gridHeight = 8;
  static isInited = true;

  static get gridWidth(): number {
    return MapUtil._gridWidth;
  }

  static get gridHeight(): number {
    return MapUtil._gridHeight;
  }

  static initGlobal(width: number, height: number, _flag = false): void {
    MapUtil._gridWidth = width;
    MapUtil._gridHeight = height;
    MapUtil.isInited = true;
  }

  static checkInit(): void {
    if (MapUtil.isInited) return;
    throw new Error(GetTextUtil.gettext('[ERROR] [MapUtil] ::: 未初始化。请初始化，才能使用本类的方法'));
  }

  /** The cell of a pixel point. */
  static toLogic(pixel: XY, out: Point | null = null): Point {
    return MapUtil.toLogicByXY(pixel.x, pixel.y, out);
  }

  static toLogicByXY(x: number, y: number, out: Point | null = null): Point {
    MapUtil.checkInit();
    return put(out, whole(x / MapUtil._gridWidth - 0.5), whole(y / MapUtil._gridHeight - 0.5));
  }

  static toLogicFloat(pixel: XY, out: Point | null = null): Point {
    MapUtil.checkInit();
    return put(out, pixel.x / MapUtil._gridWidth - 0.5, pixel.y / MapUtil._gridHeight - 0.5);
  }

  static toLogicNear(pixel: XY, out: Point | null = null): Point {
    const cell = MapUtil.toLogicFloat(pixel, out);
    return cell.set(Math.round(cell.x) + 0, Math.round(cell.y) + 0);
  }

  /** The pixel in the middle of a cell. */
  static toLocalByXY(column: number, row: number, out: Point | null = null): Point {
    MapUtil.checkInit();
    return put(out, whole((column + 0.5) * MapUtil._gridWidth), whole((row + 0.5) * MapUtil._gridHeight));
  }

  static toLocal(cell: XY, out: Point | null = null): Point {
    return MapUtil.toLocalByXY(cell.x, cell.y, out);
  }

  /** From the first point to the second: 0 right, 90 down. */
  static getAngle(x1: number, y1: number, x2: number, y2: number, degrees = true): number {
    const angle = Math.atan2(y2 - y1, x2 - x1);
    return degrees ? (angle * 180) / Math.PI : angle;
  }

  /** One of eight directions, 0 up and clockwise. */
  static angleToArpgDir(angle: number, count = 8): number {
    const step = Math.round(fullTurn(angle) / 45);
    const direction = step >= 6 ? step - 6 : step + 2;
    return direction === count ? 0 : direction;
  }

  static getDirByPoint(from: XY, to: XY): number {
    return MapUtil.getDirByXY(from.x, from.y, to.x, to.y);
  }

  static getDirByXY(x1: number, y1: number, x2: number, y2: number): number {
    return MapUtil.angleToArpgDir(MapUtil.getAngle(x1, y1, x2, y2));
  }

  static getFaceByXY(x1: number, y1: number, x2: number, y2: number): 1 | -1 {
    return MapUtil.getFaceByAngle(MapUtil.getAngle(x1, y1, x2, y2));
  }

  /** 1 right; -1 left, and straight up or down. */
  static getFaceByAngle(angle: number): 1 | -1 {
    const full = fullTurn(angle);
    return full < 90 || full > 270 ? 1 : -1;
  }

  /** The cell that lies so many steps away. */
  static getPos(cell: XY, direction: number, steps: number, out: Point | null = null): Point {
    return put(out, cell.x + (STEP_X[direction] ?? 0) * steps, cell.y + (STEP_Y[direction] ?? 0) * steps);
  }

  /** In moves over the eight directions. */
  static getDistance(a: XY, b: XY): number {
    return MapUtil.getDistance2(a.x, a.y, b.x, b.y);
  }

  static getDistance2(x1: number, y1: number, x2: number, y2: number): number {
    return Math.max(Math.abs(x1 - x2), Math.abs(y1 - y2));
  }

  /** Straight. */
  static getDistance3(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x1 - x2, y1 - y2);
  }

  /** Three cells in a column or row, or one diagonal step after the other. */
  static is3PInLine(a: XY, b: XY | null | undefined, c: XY | null | undefined): boolean {
    if (!b || !c) return false;
    if ((a.x === b.x && b.x === c.x) || (a.y === b.y && b.y === c.y)) return true;
    const dx = b.x - a.x;
    const dy = b.y - a.y;
    return Math.abs(dx) === 1 && Math.abs(dy) === 1 && c.x - b.x === dx && c.y - b.y === dy;
  }

  /** Where to step before an attack: `t` steps to `p`, 0 for an attack from here. */
  static getAttackPos(from: XY, target: XY): { p?: Point; t: number } | null {
    const steps = Math.min(2, MapUtil.getDistance(from, target) - 1);
    if (steps === 0) return { t: 0 };
    if (steps < 0) {
      const p = MapUtil.getAround(from);
      return p && { p, t: 1 };
    }
    return { p: MapUtil.getPos(from, MapUtil.getDirByPoint(from, target), steps), t: steps };
  }

  /** A cell beside this one. */
  static getAround(cell: XY): Point | null {
    return MapUtil.getPos(cell, 0, 1);
  }

  static mGameCloseFun(_x: number, _y: number): boolean {
    return false;
  }
}

const fullTurn = (angle: number) => ((angle % 360) + 360) % 360;
