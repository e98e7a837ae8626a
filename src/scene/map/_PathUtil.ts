import { Point, type PointData } from 'pixi.js';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { Sign } from './Sign';
import { VtyAstar } from './VtyAstar';

/** The cells to step on, and how many cells each step covers. */
export interface Steps {
  paths: Point[];
  types: (1 | 2)[];
}

const DIRECTIONS = 8;
/** The mode that joins two steps along a line into one. */
const RUN = 2;
const MAX_SCENES = 52;

/** Routes: up to a target on this map, and over ports to another scene. */
export class _PathUtil {
  /** The steps to a free cell at that distance from the target, on the side of the start if possible. */
  autoFindPath(start: PointData, target: PointData, distance: number, mode: number): Steps | null {
    if (start.x === target.x && start.y === target.y) return null;
    const side = MapUtil.getDirByPoint(target, start);
    const end = MapUtil.getPos(target, side, distance);
    for (let turn = 1; turn < DIRECTIONS && VtyAstar.isBlock(end); turn++) {
      MapUtil.getPos(target, (side + turn) % DIRECTIONS, distance, end);
    }
    const path = VtyAstar.getPath(start, end);
    return path.length > 0 ? this.convertPath([new Point(start.x, start.y), ...path], mode) : null;
  }

  /** The first cell is the one where the walker stands. */
  convertPath(cells: readonly Point[], mode: number): Steps {
    const steps: Steps = { paths: [], types: [] };
    for (let at = 0; at < cells.length - 1; ) {
      const length = mode === RUN && MapUtil.is3PInLine(cells[at]!, cells[at + 1], cells[at + 2]) ? 2 : 1;
      at += length;
      steps.paths.push(cells[at]!);
      steps.types.push(length);
    }
    return steps;
  }

  /** The port to take in `fromScene` on a shortest route to `toScene`; null when there is no route. */
  getTransitPoint(fromScene: number, toScene: number): Sign['data'] | null {
    const { transits } = GameService.scene;
    if (!transits[fromScene] || !transits[toScene]) {
      console.log('没有起点或终点信息');
      return null;
    }
    const queue = transits[fromScene].ports.map((port) => new Sign(fromScene, port, null));
    const reached = new Set([fromScene]);
    for (const sign of queue) {
      const scene = sign.nextScene;
      if (reached.has(scene)) continue;
      if (scene === toScene) return sign.first.data;
      reached.add(scene);
      if (reached.size > MAX_SCENES) break;
      for (const port of transits[scene]?.ports ?? []) queue.push(new Sign(scene, port, sign));
    }
    return null;
  }
}
