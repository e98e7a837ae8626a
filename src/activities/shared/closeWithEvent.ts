import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { Scope } from '@/ui/windows/Scope';

const TIP_LASTS = 1000;
let toldAt = Number.NEGATIVE_INFINITY;

/** Closes a window once the server tells that its event is over, and says why. Without the event it stays open. */
export function closeWithEvent(eL: Scope, runs: () => boolean, close: () => void): void {
  if (!runs()) return;
  const end = () => {
    close();
    // Several events end at once, and so may their windows.
    if (clock.now - toldAt > TIP_LASTS) SystemAlert.showTip(gettext('活动已经结束了'));
    toldAt = clock.now;
  };
  // Listeners can't be removed while they are called.
  const check = () => runs() || eL.after(0, end);
  eL.addNotifyEvent(GEvent.HUO_DONG_STATE, check);
  eL.addServicCommand(Cmd.req2037, check, GameService.BGA);
  eL.addServicCommand(Cmd.req3500, check, GameService.treasure);
}
