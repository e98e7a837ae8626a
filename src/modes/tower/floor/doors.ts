import type { TowerPortalRow } from '@/config/tables/TrialTowerConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { EventKind } from '@/scene/world/dungeonEvents';
import { TrialTowerCommon } from '../TrialTowerCommon';
import type { Door } from '../towerMessages';

/** What the door window and the teleport skill share. */

/** The effect of opening a door, by its quality. */
export const OPENING_EFFECTS: Readonly<Record<number, number>> = { 1: 7143, 2: 7154, 3: 7155 };
export const OPENING = { time: 1000, redrawAfter: 300 } as const;
const NO_ELEMENT = -1;

export const isOpen = (door: Door): boolean => Number(door.arg_2) === 1;
export const showsElement = (door: Door): boolean => isOpen(door) && Number(door.arg_4) !== NO_ELEMENT;

/** The doors of this floor with their slot keys, in ascending order. */
export function doorsOfFloor(): [key: number, door: Door][] {
  return Object.entries(GameService.copy.dungeonsEventInfo?.sjInfo ?? {})
    .filter(([, { sj_type }]) => Number(sj_type) === EventKind.portal)
    .map(([key, event]) => [Number(key), event as unknown as Door]);
}

/** Tells the player when the dream points don't suffice. */
export function canAfford({ consume }: TowerPortalRow): boolean {
  const hasEnough = Number(GameService.myDetail.myDetail.shilianta_energy) >= Number(consume);
  if (!hasEnough) projUtils.showTip(gettext('梦境点数量不足'));
  return hasEnough;
}

export function askToEnter({ name }: TowerPortalRow, enter: () => void): void {
  const common = TrialTowerCommon.I;
  common.askUnlessOff(common._selectDone, gettext('是否确认进入{0}？', name), enter);
}

/** Tells the player when the party can't travel now. */
export function mayPass(): boolean {
  const isAllowed = GameSceneManager.I.portalCtrl.judgePortal();
  if (!isAllowed) projUtils.showTip(gettext('不符合条件进入传送门'));
  return isAllowed;
}
