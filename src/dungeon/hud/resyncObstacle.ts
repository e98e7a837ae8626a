/*
 * Finds the first reason that forbids asking for the player's mode, by testing a list of
 * conditions from top to bottom. Nothing is stored, so the answer holds only for the moment of the
 * call.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { UIWindow } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { currentMap } from './hudView';

/**
 * The order decides which reason is reported when several hold. Without a map row the city test
 * compares NaN and fails, so that case needs its own entry.
 */
const OBSTACLES: readonly (readonly [reason: string, holds: (hud: UIWindow) => unknown])[] = [
  ['the HUD is destroyed', (hud) => hud.disposed],
  ['the HUD is not showing', (hud) => !hud.isShowing],
  ['the HUD is hidden', (hud) => !hud.visible],
  ['the settlement is showing', () => moduleLoader().isSettlementAct()],
  ['the revive dialog is showing', () => moduleLoader().isFuhuoTipAct()],
  ['no scene', () => !GameService.scene.mySceneInfo],
  ['no map row', () => !currentMap()],
  ['in the city', () => Number(currentMap()?.type) === DungeonsRule.TYPE_MAP_City],
  ['no player actor', () => !GameSceneManager.getPlayer()],
  ['the player is dead', () => GameSceneManager.getPlayer()?.isDead],
];

/** Why the HUD must not ask for the player's mode now; undefined when it may. */
export const resyncObstacle = (hud: UIWindow): string | undefined => OBSTACLES.find(([, holds]) => holds(hud))?.[0];
