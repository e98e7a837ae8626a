import { Point, type PointData } from 'pixi.js';
import { MapUtil } from '@/core/geometry/MapUtil';
import { AStart, type CellTest } from './AStart';
import { WalkGrid } from './WalkGrid';

/** The eight neighbours, in the order in which a free cell is looked for. */
// biome-ignore format: one line
const RAYS = [[-1, -1], [-1, 0], [-1, 1], [0, -1], [0, 1], [1, -1], [1, 0], [1, 1]] as const;
const RAY_LENGTH = 50;
const ZONE_SIZE = 10;

/** The walk grid of the current map. Nothing is blocked before the first map. */
export class VtyAstar {
  static s_curMapID = 0;
  private static s_mapData: WalkGrid | null = null;
  private static readonly _pathFinding = new AStart();
  private static readonly probe = new Point();

  /** In cells. */
  static get mapWidth(): number {
    return VtyAstar.s_mapData?.width ?? 0;
  }

  static get mapHeight(): number {
    return VtyAstar.s_mapData?.height ?? 0;
  }

  /** Copies the rows; without any, the previous grid stays. */
  static InitMapData(rows: readonly (readonly number[])[] | null | undefined, mapId: number): void {
    if (!rows?.length) return;
    VtyAstar.s_mapData = new WalkGrid(rows);
    VtyAstar.s_curMapID = mapId;
    VtyAstar._pathFinding.setup(VtyAstar.s_mapData);
  }

  static isBlock(cell: PointData): boolean {
    return VtyAstar.isBlock_xy(cell.x, cell.y);
  }

  static isBlock_xy(x: number, y: number): boolean {
    return VtyAstar.s_mapData?.isBlock(x, y) ?? false;
  }

  /** Whether all eight neighbours are blocked. */
  static isBlock_Roundxy(x: number, y: number): boolean {
    return RAYS.every(([dx, dy]) => VtyAstar.isBlock_xy(x + dx, y + dy));
  }

  /** Writes the offset to the nearest free cell along the eight rays; (0, 0) when there is none. */
  static nearSpace_xy(x: number, y: number, outOffset: PointData): void {
    if (!VtyAstar.s_mapData) return;
    outOffset.x = outOffset.y = 0;
    if (!VtyAstar.isBlock_xy(x, y)) return;
    for (let length = 1; length < RAY_LENGTH; length++) {
      for (const [dx, dy] of RAYS) {
        if (VtyAstar.isBlock_xy(x + dx * length, y + dy * length)) continue;
        outOffset.x = dx * length;
        outOffset.y = dy * length;
        return;
      }
    }
  }

  /** How many of `n` cells in that direction are free; the last free one is written to `outLast`. */
  static isWay(start: PointData, dir: number, n: number, outLast: Point | null = null): number {
    let free = 0;
    while (free < n && !VtyAstar.isBlock(MapUtil.getPos(start, dir, free + 1, VtyAstar.probe))) free++;
    if (outLast) MapUtil.getPos(start, dir, free, outLast);
    return free;
  }

  /** Whether what stands on the cell is drawn translucent. */
  static isAlpha(cell: PointData): boolean {
    return VtyAstar.s_mapData?.isAlpha(cell.x, cell.y) ?? false;
  }

  static setDynamicBlock(x: number, y: number, on: boolean): void {
    VtyAstar.s_mapData?.setBlock(x, y, on);
  }

  /** Zones are not counted: clearing one frees the cells that it shares with another. */
  static setDynamicByCircleCenter(cx: number, cy: number, radius = ZONE_SIZE, on = true): void {
    VtyAstar.setZone(cx, cy, radius, on, (x, y) => (cx - x) ** 2 + (cy - y) ** 2 <= radius ** 2);
  }

  static setDynamicByRectCenter(cx: number, cy: number, half = ZONE_SIZE, on = true): void {
    VtyAstar.setZone(cx, cy, half, on, () => true);
  }

  /** The cells after `from` up to `to`; empty when there is no path. Zones don't stop the search. */
  static getPath(from: PointData, to: PointData, range = 0, extraBlock: CellTest | null = null): Point[] {
    return VtyAstar._pathFinding.findAWay(from.x, from.y, to.x, to.y, range, extraBlock);
  }

  private static setZone(cx: number, cy: number, reach: number, on: boolean, covers: CellTest): void {
    for (let y = Math.ceil(cy - reach); y <= cy + reach; y++) {
      for (let x = Math.ceil(cx - reach); x <= cx + reach; x++) {
        if (covers(x, y)) VtyAstar.s_mapData?.setZone(x, y, on);
      }
    }
  }
}
