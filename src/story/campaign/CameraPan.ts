import { Point, type PointData } from 'pixi.js';
import { MapUtil } from '@/core/geometry/MapUtil';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';

const MS_A_CELL = 16;
const WAIT_BEFORE_LEAVING = 500;
const WAIT_BEFORE_RETURNING = 200;

export const cellsBetween = (a: PointData, b: PointData): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Takes the camera away from the player and back. A new pan replaces the running one, whose callback is dropped. */
export class CameraPan {
  static readonly I = new CameraPan();
  /** Where the camera was left, in scene pixels; (0, 0) is at the player. */
  readonly point = new Point();
  private readonly progress = { share: 0 };

  /** Pans to the centre of a cell and stays there. */
  toCell(cell: PointData, onArrival: () => void): void {
    const end = MapUtil.toLocal(cell, new Point());
    const { x, y } = this.point.x > 0 ? this.point : (GameSceneManager.getPlayer() ?? end);
    const ms = Math.floor(MS_A_CELL * cellsBetween(MapUtil.toLogicByXY(x, y), cell));
    this.glide({ x, y }, end, ms > 0 ? WAIT_BEFORE_LEAVING : 0, ms, onArrival);
  }

  toPlayer(onArrival: () => void): void {
    const player = GameSceneManager.getPlayer();
    const arrive = () => {
      this.point.set(0, 0);
      onArrival();
    };
    if (!player || this.point.x <= 0) {
      arrive();
      return;
    }
    const ms = MS_A_CELL * Math.floor(cellsBetween(MapUtil.toLogic(this.point), player.logicPoint));
    this.glide(this.point.clone(), { x: player.x, y: player.y }, WAIT_BEFORE_RETURNING, ms, arrive);
  }

  /** Moves between two points of the scene, in pixels. */
  glide(from: PointData, to: PointData, wait: number, ms: number, onArrival: () => void): void {
    const { progress } = this;
    const step = () =>
      this.centreOn(from.x + (to.x - from.x) * progress.share, from.y + (to.y - from.y) * progress.share);
    Tween.removeTweens(progress);
    progress.share = 0;
    if (wait + ms > 0) {
      Tween.get(progress, { onChange: step }).wait(wait).to({ share: 1 }, ms).call(onArrival);
      return;
    }
    this.centreOn(to.x, to.y);
    onArrival();
  }

  centreOn(x: number, y: number): void {
    this.point.set(x, y);
    GameSceneManager.I.resetToCenter(x, y);
  }

  /** Ends a pan, and puts a camera that is away back on the player. */
  reset(): void {
    Tween.removeTweens(this.progress);
    const player = this.point.x > 0 ? GameSceneManager.getPlayer() : null;
    if (player) this.centreOn(player.x, player.y);
    this.point.set(0, 0);
  }
}
