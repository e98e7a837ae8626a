import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { RequestLatch } from '@/core/services/RequestLatch';
import type { Scope } from '@/ui/windows/Scope';

/** A refusal is a mere notice: the latch opens with it, so that the player can do something else at once. */
export function opensWhenRefused(eL: Scope, latch: RequestLatch): void {
  eL.addServicCommand(Cmd[1930], () => latch.hearNotice(), GameService.myDetail);
}
