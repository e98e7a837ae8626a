import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { Scope } from './Scope';

/** Types of the pause request 1423. */
const [RESUME, PAUSE] = [0, 1];

/**
 * Pauses the battle while a window covers it, and does so again when something else lets it run: a new connection, or a window
 * that closes behind this one. Who closes the window resumes the battle, after its `eL` has stopped.
 */
export function holdBattle(eL: Scope, reason: string): void {
  const pause = () => GameService.copy.req1423(PAUSE, reason);
  eL.addServicCommand(Cmd.req1423, ({ type }) => void (Number(type) === RESUME && pause()), GameService.copy);
  pause();
}
