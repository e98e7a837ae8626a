import type { Container, PointData } from 'pixi.js';
import { WAYMARKS } from '#content/tables/kit/waymarks';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { stage } from '@/engine/stage';
import { UIText } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { DragonAction } from '@/scene/objects/DragonAction';
import { find, inView } from '../kit/screen';
import { nearestDrop, nearestMonster } from './moves';

/** What the screen tells somebody who knows nothing of the game: texts, fingers, and arrows on the ground. */

/** An arrow leads to the next one within this angle of its direction, and else this many cells on. */
const CONE = Math.PI / 6;
const BEYOND = 22;

/** The object of a path, if nothing hides it. */
export function shown(path: string): Container | null {
  const object = find(path);
  for (let at = object; at; at = at.parent) if (!at.visible || at.alpha === 0) return null;
  return object;
}

export const textsIn = (from: Container | null): UIText[] =>
  from ? [...inView(from)].filter((one): one is UIText => one instanceof UIText && one.text !== '').reverse() : [];

export const wordsAt = (path: string): string =>
  textsIn(shown(path))
    .map(({ text }) => text)
    .join(' / ');

export const isOnStage = ({ x, y }: PointData): boolean =>
  x >= 0 && y >= 0 && x <= stage.stageWidth && y <= stage.stageHeight;

function isInSight(cell: PointData | undefined): boolean {
  const ground = GameSceneManager.getPlayer()?.parent;
  return !!cell && !!ground && isOnStage(ground.toGlobal(MapUtil.toLocalByXY(cell.x, cell.y)));
}

/** The arrows in sight, the nearest to a cell first. */
function arrowsAround(from: PointData): (PointData & { angle: number })[] {
  return [...GameSceneManager.assets.getObjList()]
    .filter(([key]) => Number.parseInt(key, 10) === ObjTypeCons.OBJTYPE_SPLACE)
    .flatMap(([, thing]) => {
      const angle = thing instanceof DragonAction ? WAYMARKS.get(Number(thing.getStyle())) : undefined;
      return angle === undefined ? [] : { ...MapUtil.toLogicByXY(thing.x, thing.y), angle };
    })
    .filter(isInSight)
    .sort((a, b) => Math.hypot(a.x - from.x, a.y - from.y) - Math.hypot(b.x - from.x, b.y - from.y));
}

/** Where the nearest arrow in sight points. */
function pointedWay(): PointData | undefined {
  const [nearest] = arrowsAround(GameSceneManager.getPlayerLogicPoint());
  if (!nearest) return undefined;
  const { x, y, angle } = nearest;
  const liesAhead = (other: PointData) => Math.cos(Math.atan2(other.y - y, other.x - x) - angle) > Math.cos(CONE);
  const beyond = { x: Math.round(x + BEYOND * Math.cos(angle)), y: Math.round(y + BEYOND * Math.sin(angle)) };
  return arrowsAround(nearest).slice(1).find(liesAhead) ?? beyond;
}

/** Loot in sight draws a player first, then a monster in sight, then the arrows. */
export const nextGoal = (): PointData | undefined => [nearestDrop(), nearestMonster()].find(isInSight) ?? pointedWay();

/** The tip of a pointing hand, given the hand's path and the tip's place in it. */
export function fingertip(path: string, tip: PointData): PointData | null {
  const point = shown(path)?.toGlobal(tip);
  return point ? { x: point.x, y: point.y } : null;
}
