import { Point } from 'pixi.js';
import type { Cell } from '@/config/archive/cells';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { random } from '@/engine/random';
import { PoolManager } from '@/res/pools/PoolManager';
import { VtyAstar } from '../map/VtyAstar';
import { GroundItem } from './GroundItem';

/** What the copies take from the report of their pile. */
export interface Pile {
  id: number;
  goodsid: number;
  count: number;
  quality: number;
  disappear: number;
  /** Its cell, and the one that it is thrown from. */
  x: number;
  y: number;
  make_x: number;
  make_y: number;
  is_drop: boolean | number;
  is_num: number;
}

const MOST_COPIES = 30;
/** The rings around a pile: the index of their first place, their places, and their radius in cells. */
const RINGS = [
  { first: 0, places: 4, radius: 3 },
  { first: 4, places: 8, radius: 6 },
  { first: 12, places: 16, radius: 9 },
  { first: 28, places: 32, radius: 12 },
];
/** A drop's origin lies this far above its cell. */
const LIFT = 110;
const LONGEST_WAIT = 1000;
const BOB_JITTER = 300;

/** A copy of a drop that only the client knows; copies in rings make a drop of many pieces look like a heap. */
export class DropItemFake extends GroundItem {
  private static readonly copies = new Set<DropItemFake>();
  private static lastId = 0;

  /** Copies count their own ids, so their lights need keys of their own. */
  protected readonly lightPrefix = 'dropeff_copy';
  private pileId = 0;

  static makeClone(pile: Pile): void {
    const wanted = Math.min(MOST_COPIES, pile.is_num - 1);
    for (let index = 1; index < wanted; index++) {
      PoolManager.getInstance().create<DropItemFake>(PoolManager.CDropItemFake)!.joinPile(pile, index);
    }
  }

  static delClone(dropId: Cell): void {
    for (const copy of DropItemFake.copies) if (copy.pileId === Number(dropId)) copy.remove();
  }

  static cleanFakeDrapItem(): void {
    for (const copy of DropItemFake.copies) copy.remove();
    DropItemFake.lastId = 0;
  }

  /** The cell of a place in the rings, counted from the pile. */
  static posCheck(index: number, out = new Point()): Point {
    const { first, places, radius } = RINGS.findLast((ring) => index >= ring.first) ?? RINGS[0]!;
    const angle = (2 * Math.PI * (index - first)) / places;
    return out.set((radius * Math.sin(angle)) | 0, (radius * Math.cos(angle)) | 0);
  }

  playAnimation(goalX: number, goalY: number): void {
    this.alpha = 0;
    this.fly({ x: goalX, y: goalY }, random() * LONGEST_WAIT);
  }

  override recycle(): void {
    DropItemFake.copies.delete(this);
    super.recycle();
  }

  protected override bobJitter(): number {
    return random() * BOB_JITTER;
  }

  private joinPile(pile: Pile, index: number): void {
    DropItemFake.copies.add(this);
    this.restart();
    this.num = pile.count;
    this.id = ++DropItemFake.lastId;
    this.pileId = Number(pile.id);
    const cell = DropItemFake.posCheck(index, this.logicPoint);
    cell.set(pile.x + cell.x, pile.y + cell.y);
    this.setItem(this.id, pile.goodsid, pile.disappear, pile.quality);
    this.alpha = VtyAstar.isAlpha(cell) ? 0.5 : 1;
    const start = MapUtil.toLocalByXY(pile.make_x, pile.make_y);
    this.position.set(start.x, start.y - LIFT);
    use('GameSceneManager').assets.addDropItemFake(this, this.id, pile.x, pile.y);
    const goal = MapUtil.toLocal(cell);
    if (pile.is_drop && (pile.x !== pile.make_x || pile.y !== pile.make_y)) this.playAnimation(goal.x, goal.y - LIFT);
    else this.bob();
  }

  private remove(): void {
    use('GameSceneManager').removeObj(this.id, ObjTypeCons.OBJTYPE_DROPITEM_FAKE);
    PoolManager.getInstance().recycle(this);
  }
}
