import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';

/** What plots do to the map that they play over. */

const PAUSE = 1;

/** The map resumes with `UPDATE_XUNLUO`. */
export const pauseMap = (reason: string): void => void GameService.copy.req1423(PAUSE, reason);

/** A plot that is closed by the return to the city must not bring the HUD along. */
export function openHud(): void {
  if (!DungeonsRule.I.mapType_atCity()) openModule('dungeonsMain');
}

export function setHudVisible(visible: boolean): void {
  const hud = moduleLoader().getBattleView();
  if (hud) hud.visible = visible;
  else if (visible) openHud();
}
