/*
 * Holds both the tables and the player's state of the fog island in one object. The table parsers
 * pass their rows on to `StageTables`, and server replies go to the shared instance through the
 * handlers at the end. The overrides supply what the shared code can't know: the badge, the
 * request for curses and the chosen ones.
 */
import type { Table } from '@/config/archive/store';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { keepReplies } from '@/core/services/shared';
import type { ChapterRow, CurseRow, SettingsCells, StageCells, StageMonsterRow } from './rows';
import { StageTables } from './StageTables';
import { withStageState } from './withStageState';

/** The state and the tables of the fog island. */
export class FogIslandData extends withStageState(StageTables) {
  static readonly I = new FogIslandData();

  /**
   * Calling it again adds to the rows already held instead of starting anew.
   */
  parse_xls_miwuqundao_buff(table: Table<CurseRow>): void {
    this.takeCurses(table);
  }

  parse_xls_miwuqundao_changliang(table: Table<SettingsCells>): void {
    this.takeSettings(table);
  }

  parse_xls_miwuqundao_monster(table: Table<StageMonsterRow>): void {
    this.takeMonsters(table);
  }

  parse_xls_miwuqundao_zhandou(table: Table<StageCells>): void {
    this.takeStages(table);
  }

  parse_xls_miwuqundao_zhangjie(table: Table<ChapterRow>): void {
    this.takeChapters(table);
  }

  // Nothing reads these tables; the pass has its own.

  parse_xls_miwuqundao_zl(): void {}

  parse_xls_miwuqundao_zldj(): void {}

  parse_xls_miwuqundao_zlrw(): void {}

  protected override get giftBadge(): RedPoint {
    return DefConst.RP_FOGISLAND_1;
  }

  protected override askCurses(): void {
    GameService.party.req13203();
  }

  /**
   * Without this, `get_stage_buff_selScore` would sum the empty default and give 0.
   */
  protected override chosenCurses(): readonly number[] {
    return this.S_Curses_buff();
  }
}

keepReplies({
  13200: (state) => FogIslandData.I.parse_SC_State(state),
  13203: (curses) => FogIslandData.I.parse_SC_Curses(curses),
  13205: (teams) => FogIslandData.I.parse_SC_Teams(teams),
});
