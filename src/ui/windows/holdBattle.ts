import { GameService } from '@/core/services/GameService';
import type { Scope } from './Scope';

const PAUSE = 1;

/** Pauses the battle for a window that opens. A new connection begins unpaused, so the request is repeated until `eL` stops. */
export function holdBattle(eL: Scope, reason: string): void {
  const pause = () => GameService.copy.req1423(PAUSE, reason);
  pause();
  eL.onReconnect(pause);
}
