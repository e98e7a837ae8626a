import type { PointData } from 'pixi.js';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { until } from './scenes';

/** Walking on a map with the events that the HUD's joystick raises. */

const WALK = 1;
const RUN = 2;
/** The stick points at the cell that lies this far along the path. */
const LOOK_AHEAD = 3;

export function pushStick(dir: number, speed = RUN, angle = (dir - 2) * 45): void {
  GEvent.event.notifyEvent(GEvent.YAOKONG_RUN, dir, speed, angle);
}

export function releaseStick(): void {
  GEvent.event.notifyEvent(GEvent.EVENT_ACTION_STOP);
  pushStick(0, 0);
}

export interface Stick {
  push(dir: number, speed?: number): void;
  release(): void;
}

/** Steers towards a cell until the own character is beside it, or `stop` holds. */
export async function walkTo(
  goal: PointData,
  stop: () => unknown = () => false,
  stick: Stick = { push: pushStick, release: releaseStick },
): Promise<void> {
  // One path is kept while the character is on it: searches from neighbouring cells may disagree, and lead in circles.
  let path: PointData[] = [];
  const steer = () => {
    const from = GameSceneManager.getPlayerLogicPoint();
    if (stop() || MapUtil.getDistance(from, goal) <= RUN) return true;
    const reached = path.findLastIndex((cell) => MapUtil.getDistance(from, cell) <= 1);
    path = reached < 0 ? VtyAstar.getPath(from, goal, RUN) : path.slice(reached);
    const ahead = MapUtil.getDirByPoint(from, path[LOOK_AHEAD] ?? goal);
    if (VtyAstar.isWay(from, ahead, LOOK_AHEAD + RUN) > LOOK_AHEAD) stick.push(ahead);
    else stick.push(MapUtil.getDirByPoint(from, path[0] ?? goal), WALK);
    return false;
  };
  await until(steer, `the character is at ${goal.x}, ${goal.y}`, 90_000).finally(() => stick.release());
}
