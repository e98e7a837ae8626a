/*
 * Plays camera points one after the other: pan glides to the first and calls itself with the rest
 * when the glide ends. It stops when no point is left or there is no player.
 */
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { CameraPan } from '../../campaign/CameraPan';
import { entriesOf } from '../../plot/lineText';

const TO_PLAYER = 'X';
const RETURN_TIME = 1000;

/** Pans the camera along a step's points, each "x;y;milliseconds" in cells, or "X" for the way back. */
export class NewGuildCameraMove {
  setData(points: string): void {
    this.pan(entriesOf(points));
  }

  stop(): void {
    CameraPan.I.reset();
  }

  private pan([point, ...rest]: string[][]): void {
    const player = GameSceneManager.getPlayer();
    if (!point || !player) return;
    const camera = CameraPan.I;
    // Starts from the camera's own point when one is set, so consecutive glides join up, and
    // otherwise from the player.
    const from = (camera.point.x > 0 ? camera.point : player.position).clone();
    const isReturn = point[0] === TO_PLAYER;
    const [x = 0, y = 0, ms = 0] = point.map(Number);
    const to = isReturn ? player.position : MapUtil.toLocalByXY(x, y);
    camera.glide(from, { x: to.x, y: to.y }, 0, isReturn ? RETURN_TIME : ms, () => {
      if (isReturn) camera.reset();
      this.pan(rest);
    });
  }
}
