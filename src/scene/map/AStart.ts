import { Point } from 'pixi.js';
import { BinaryHeap } from './BinaryHeap';
import { MapNode } from './MapNode';
import { WalkGrid } from './WalkGrid';

/** Closes further cells for one search. */
export type CellTest = (x: number, y: number) => boolean;

// West, north, east, south, then the diagonals clockwise from north-west.
const NEIGHBOUR_X = [-1, 0, 1, 0, -1, 1, 1, -1];
const NEIGHBOUR_Y = [0, -1, 0, 1, -1, -1, 1, 1];
const STRAIGHT_NEIGHBOURS = 4;

/** A* search over a walk grid. */
export class AStart {
  static readonly COST_STRAIGHT = 8;
  static readonly COST_DIAGONAL = 8;

  private grid = new WalkGrid([]);
  /** By cell index. A node is made when a search first reaches its cell, and serves all later searches. */
  private _vecMapNodes: (MapNode | undefined)[] = [];
  private _funcIsBlock: CellTest | null = null;
  private _curVersion = 0;
  private readonly _bhOpenList = new BinaryHeap();

  setup(grid: WalkGrid): void {
    console.log('= > [AStart] setup ', grid.height);
    this.grid = grid;
    this._vecMapNodes = new Array(grid.width * grid.height);
  }

  /**
   * The cells after the start up to the goal; empty when there is no path. With a range, the goal is the first cell
   * within that Manhattan distance of the end, which may then be blocked.
   */
  findAWay(
    startX: number,
    startY: number,
    endX: number,
    endY: number,
    range = 0,
    closed: CellTest | null = null,
  ): Point[] {
    this._curVersion++;
    this._funcIsBlock = closed;
    const start = this.usable(startX, startY);
    const end = range > 0 ? this.nodeAt(endX, endY) : this.usable(endX, endY);
    const goal = start && end && start !== end ? this.search(start, end, range) : null;
    this._bhOpenList.clear();
    this._funcIsBlock = null;
    const path: Point[] = [];
    for (let node = goal; node?.parent; node = node.parent) path.push(new Point(node.x, node.y));
    return path.reverse();
  }

  private search(start: MapNode, end: MapNode, range: number): MapNode | null {
    start.version = this._curVersion;
    start.parent = null;
    this.openNeighbours(start, end);
    for (let node = this._bhOpenList.popFromHead(); node; node = this._bhOpenList.popFromHead()) {
      node.version = this._curVersion;
      const arrived = manhattan(node, end) <= range;
      if (!arrived) this.openNeighbours(node, end);
      node.g = 0;
      if (arrived) return node;
    }
    return null;
  }

  private openNeighbours(from: MapNode, end: MapNode): void {
    for (let i = 0; i < NEIGHBOUR_X.length; i++) {
      const node = this.usable(from.x + NEIGHBOUR_X[i]!, from.y + NEIGHBOUR_Y[i]!);
      if (!node) continue;
      const cost = from.g + (i < STRAIGHT_NEIGHBOURS ? AStart.COST_STRAIGHT : AStart.COST_DIAGONAL);
      const isOpen = node.g > 0;
      if (isOpen && node.g <= cost) continue;
      node.g = cost;
      node.h = AStart.COST_STRAIGHT * manhattan(node, end);
      node.f = cost + node.h;
      node.parent = from;
      if (isOpen) this._bhOpenList.floatUp(node.index);
      else this._bhOpenList.pushInBack(node);
    }
  }

  /** The node of a cell that this search may still enter. */
  private usable(x: number, y: number): MapNode | null {
    const at = this.grid.indexOf(x, y);
    if (at < 0 || this.grid.isWall(at) || this._funcIsBlock?.(x, y)) return null;
    const node = this._vecMapNodes[at] ?? this.nodeAt(x, y)!;
    return node.version === this._curVersion ? null : node;
  }

  private nodeAt(x: number, y: number): MapNode | null {
    const at = this.grid.indexOf(x, y);
    return at < 0 ? null : (this._vecMapNodes[at] ??= new MapNode(x | 0, y | 0));
  }
}

const manhattan = (a: MapNode, b: MapNode): number => Math.abs(a.x - b.x) + Math.abs(a.y - b.y);
