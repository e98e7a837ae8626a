import { Point, type PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameSceneManager } from '@/scene/GameSceneManager';

/** A player, monster or pet of the scene. */
export type Actor = NonNullable<ReturnType<typeof GameSceneManager.getMonster>>;

/** In cells a second for the own character; others need 2000 / speed milliseconds for a cell. */
const DEFAULT_SPEED = 20;

const centre = new Point();

export const isOwn = (actor: Actor): boolean => actor.id === GConst.myId;

export function speedOf(actor: Actor): number {
  const speed = Number(actor.getInfo()?.speed);
  return speed > 0 && Number.isFinite(speed) ? speed : DEFAULT_SPEED;
}

/** The pixel in the middle of a cell. The next call overwrites the result. */
export const centreOf = (x: number, y: number): Readonly<PointData> => MapUtil.toLocalByXY(x, y, centre);

export function placeAt(actor: Actor, cellX: number, cellY: number): void {
  const { x, y } = centreOf(cellX, cellY);
  actor.logicPoint.set(cellX, cellY);
  actor.position.set(x, y);
}

/** The player's pets neither move nor attack while the player is dead. */
export const restsWithPlayer = (actor: Actor): boolean =>
  !!GameSceneManager.getPlayer()?.isDead && GameSceneManager.assets.isAattleList(actor.id);
