import { Point, Rectangle } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { Ev, listen } from '@/engine/events';
import { stage } from '@/engine/stage';
import type { SceneMap } from './SceneMap';

/** Gets the cells in view and the offset of the scene. The rectangle is reused. */
export type ViewListener = (logicRect: Rectangle, offsetX: number, offsetY: number) => void;
type TileLayer = Pick<SceneMap, 'initMap' | 'showRect'>;

const UNKNOWN_MAP_SIZE = 10_000;
/** Cells at each edge of the screen that don't count as in view. */
const MARGIN = 2;
const GLIDE_SECONDS = 0.4;
/** A glide speeds up until the distance covered, times this, reaches its length. */
const SPEED_UP = 1.5;
/** Pixels below which a glide brakes in proportion to its speed. */
const SHORT_WAY = 10;

const even = (size: number): number => size - (size % 2);

/** The camera: the part of the map that is on screen, in map pixels. */
export class viewPortCtrl {
  static readonly TICK_VIEWPORT_MOVE = 'tick_viewport';
  private static made: viewPortCtrl | null = null;

  readonly viewRect = new Rectangle();
  readonly curLogicRect = new Rectangle();
  mapWidth = UNKNOWN_MAP_SIZE;
  mapHeight = UNKNOWN_MAP_SIZE;
  /** The last reported offset of the scene. */
  x = 0;
  y = 0;
  private mapLayer: TileLayer | null = null;
  private cb_notifyRectChange: ViewListener | null = null;
  private cbObj: object | null = null;
  /** Start, current and target centre of the glide. */
  private readonly posS = new Point();
  private readonly posC = new Point();
  private readonly posE = new Point();
  /** Pixels a second. A glide starts at the speed that the last one ended with. */
  private curSpeed = 0;
  private maxSpeed = 0;
  private readonly minSpeed = 3;
  private totalLen = 0;
  private curLen = 0;

  static get I(): viewPortCtrl {
    return (viewPortCtrl.made ??= new viewPortCtrl());
  }

  init(mapLayer: TileLayer, listener: ViewListener, owner: object | null): void {
    this.mapLayer = mapLayer;
    this.cb_notifyRectChange = listener;
    this.cbObj = owner;
    this.onResize();
    listen(stage, Ev.RESIZE, this.onResize, this);
  }

  setMapData(sceneId: number, mapWidth: number, mapHeight: number): void {
    this.mapWidth = mapWidth;
    this.mapHeight = mapHeight;
    this.mapLayer?.initMap(sceneId, mapWidth, mapHeight);
  }

  /** Places the view without notifying anybody. A map smaller than the view lines up with its right and bottom edges. */
  viewRect_flash(centreX: number, centreY: number): void {
    const { STAGE_REAL_WIDTH: width, STAGE_REAL_HEIGHT: height } = GConst;
    const view = this.viewRect;
    this.posC.set(centreX, centreY);
    view.width = even(width);
    view.height = even(height);
    view.x = Math.min(Math.max(0, Math.trunc(centreX - width / 2)), this.mapWidth - view.width);
    view.y = Math.min(Math.max(0, Math.trunc(centreY - height / 2)), this.mapHeight - view.height);
  }

  setTo(centreX: number, centreY: number): void {
    this.viewRect_flash(centreX, centreY);
    this.mapLayer?.showRect(this.viewRect, centreX, centreY);
    const { viewRect: view, curLogicRect: cells } = this;
    cells.x = Math.trunc(view.left / MapUtil.gridWidth) + MARGIN;
    cells.y = Math.trunc(view.top / MapUtil.gridHeight) + MARGIN;
    cells.width = Math.ceil(view.right / MapUtil.gridWidth) - MARGIN - cells.x;
    cells.height = Math.ceil(view.bottom / MapUtil.gridHeight) - MARGIN - cells.y;
    this.x = 0 - view.x;
    this.y = 0 - view.y;
    this.cb_notifyRectChange?.call(this.cbObj, cells, this.x, this.y);
  }

  /** Glides from the current centre to that one. */
  jumpToCenter(centreX: number, centreY: number): void {
    this.posS.copyFrom(this.posC);
    this.posE.set(centreX, centreY);
    this.totalLen = Math.hypot(centreX - this.posS.x, centreY - this.posS.y);
    this.maxSpeed = this.totalLen / GLIDE_SECONDS;
    this.curLen = 0;
    if (this.totalLen === 0) this.arrive();
    else TimeBattle.I.pushUpdate(this.loopMove, this, viewPortCtrl.TICK_VIEWPORT_MOVE);
  }

  viewRectCopyForm(rect: Rectangle): Rectangle {
    return rect.copyFrom(this.viewRect);
  }

  /** The map is gone, and with it a glide over it. */
  reset(): void {
    this.curLogicRect.copyFrom(Rectangle.EMPTY);
    TimeBattle.I.removeUpdate(viewPortCtrl.TICK_VIEWPORT_MOVE);
  }

  private onResize(): void {
    // The camera and the cinematics size themselves by these; a turned or unfolded device changes them.
    GConst.STAGE_REAL_WIDTH = stage.stageWidth;
    GConst.STAGE_REAL_HEIGHT = stage.stageHeight;
    this.viewRect.width = even(stage.stageWidth);
    this.viewRect.height = even(stage.stageHeight);
    if (!this.curLogicRect.isEmpty()) this.setTo(this.posC.x, this.posC.y);
  }

  private loopMove(ms: number): void {
    const seconds = ms / 1000;
    this.curSpeed = this.nextSpeed(seconds);
    this.curLen += this.curSpeed * seconds;
    const share = this.curLen / this.totalLen;
    const { posS: from, posE: to } = this;
    if (share >= 1) this.arrive();
    else this.setTo(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
  }

  private nextSpeed(seconds: number): number {
    const { curSpeed: speed, maxSpeed, minSpeed } = this;
    if (this.curLen < this.totalLen / SPEED_UP) return Math.min(maxSpeed, speed + maxSpeed * seconds);
    if (speed <= minSpeed) return minSpeed;
    if (this.curLen < SHORT_WAY) return Math.max(minSpeed, speed - speed * seconds);
    return Math.max(minSpeed, maxSpeed / 2, speed - maxSpeed * seconds);
  }

  private arrive(): void {
    this.maxSpeed = this.totalLen = this.curLen = 0;
    TimeBattle.I.removeUpdate(viewPortCtrl.TICK_VIEWPORT_MOVE);
    this.setTo(this.posE.x, this.posE.y);
  }
}
