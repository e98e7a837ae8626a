/*
 * Keeps the player's progress, curses, teams and pass of the ruined domain, while its tables stay
 * in `RuinedDomainConfig`. Two mixins do the storing, and this class gives them the tables, the
 * badge and the request for curses. Replies reach the shared instance through the handlers at the
 * end.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { keepReplies } from '@/core/services/shared';
import { withPassState } from '../../shared/pass/data/withPassState';
import type { StagePassState } from '../../shared/pass/passMessages';
import { RuinedDomainConfig } from './RuinedDomainConfig';
import type { StageTables } from './StageTables';
import { withStageState } from './withStageState';

/** The state of the ruined domain, and of its pass. */
export class RuinedDomainData extends withPassState(withStageState(Object)) {
  static readonly I = new RuinedDomainData();

  /**
   * The mixins start from plain `Object` here, so there are no tables in this object itself.
   */
  override get tables(): StageTables {
    return RuinedDomainConfig.I;
  }

  set_13320_data(state: StagePassState): void {
    // The length is read as the reply comes, so the pass table has to be loaded by then; otherwise
    // it is 0.
    this.keepPass(state, RuinedDomainConfig.I.getzhanling_xls_time());
  }

  get_13320_data(): StagePassState | null {
    return this.pass;
  }

  protected override get giftBadge(): RedPoint {
    return DefConst.RP_RDOMAIN_1;
  }

  protected override askCurses(): void {
    GameService.party.req13403();
  }
}

keepReplies({
  13320: (state) => RuinedDomainData.I.set_13320_data(state),
  13400: (state) => RuinedDomainData.I.parse_SC_State(state),
  13403: (curses) => RuinedDomainData.I.parse_SC_Curses(curses),
  13405: (teams) => RuinedDomainData.I.parse_SC_Teams(teams),
});
