import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { keepReplies } from '@/core/services/shared';
import { named } from './named';
import { StageTables } from './StageTables';
import { withStageState } from './withStageState';

const WORDS = { State: 13200, Curses: 13203, Teams: 13205, stage: 'miwuqundao' } as const;

/** The state and the tables of the fog island. */
export class FogIslandData extends named(withStageState(StageTables), WORDS) {
  static readonly I = new FogIslandData();

  protected override get giftBadge(): RedPoint {
    return DefConst.RP_FOGISLAND_1;
  }

  protected override askCurses(): void {
    GameService.party.req13203();
  }

  protected override chosenCurses(): readonly number[] {
    return this.S_Curses_buff();
  }
}

keepReplies({
  13200: (state) => FogIslandData.I.parse_SC_State(state),
  13203: (curses) => FogIslandData.I.parse_SC_Curses(curses),
  13205: (teams) => FogIslandData.I.parse_SC_Teams(teams),
});
