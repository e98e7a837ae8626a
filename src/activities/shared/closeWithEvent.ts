import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { Scope } from '@/ui/windows/Scope';

/** Closes a window once the server tells that its event is over, and says why. Without the event it stays open. */
export function closeWithEvent(eL: Scope, runs: () => boolean, close: () => void): void {
  if (!runs()) return;
  const end = () => {
    close();
    SystemAlert.showTip(gettext('活动已经结束了'));
  };
  // Listeners can't be removed while they are called.
  const check = () => runs() || eL.after(0, end);
  eL.addNotifyEvent(GEvent.HUO_DONG_STATE, check);
  eL.addServicCommand(Cmd.req2037, check, GameService.BGA);
  eL.addServicCommand(Cmd.req3500, check, GameService.treasure);
}
