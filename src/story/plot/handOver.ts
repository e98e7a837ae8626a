import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { Scope } from '@/ui/windows/Scope';

/** What plots do to the map that they play over. */

const PAUSE = 1;

/** The map resumes with `UPDATE_XUNLUO`. A new connection begins unpaused, so the request is repeated until `eL` stops. */
export function pauseMap(reason: string, eL: Scope): void {
  const pause = () => GameService.copy.req1423(PAUSE, reason);
  pause();
  eL.onReconnect(pause);
}

/** A plot that is closed by the return to the city must not bring the HUD along. */
export function openHud(): void {
  if (!DungeonsRule.I.mapType_atCity()) openModule('dungeonsMain');
}

export function setHudVisible(visible: boolean): void {
  const hud = moduleLoader().getBattleView();
  if (hud) hud.visible = visible;
  else if (visible) openHud();
}
