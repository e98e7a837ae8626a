/*
 * Asks for the carried blessings when its events are set up and has `CarriedBlessings` draw them
 * at every 12905 answer. The listener comes before the request, so the first answer finds it.
 */
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardProfile } from '../profiles';
import { BoardPopUp } from './BoardPopUp';
import { CarriedBlessings } from './CarriedBlessings';

const VIEW = view('dafuweng', 'dafuweng_bag2');
const CARRIED = 0;

/** The carried blessings alone, over the whole screen. Whoever opens it closes it. */
export class BlessingPanel extends BoardPopUp<ShownBy<typeof VIEW>> {
  private readonly blessings: CarriedBlessings;

  constructor(board: BoardProfile) {
    super(VIEW, board);
    // The whole view serves as the list here, where the bag hands over a part of its own.
    this.blessings = new CarriedBlessings(this._viewComp, this, true);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12905, () => this.blessings.show(), GameService.party);
    GameService.party.req12905(CARRIED);
  }
}
