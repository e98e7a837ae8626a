/*
 * Holds the tables of the ruined domain, those of its stages and of its pass, without the player's
 * state. The stage parsers hand their rows to `StageTables`, which merges them with what is known.
 * The chosen curses, needed for the challenge score, are fetched from the data class.
 */
import { toInt } from '@/config/archive/cells';
import type { Table } from '@/config/archive/store';
import { use } from '@/core/registry';
import { withPassTables } from '../../shared/pass/data/PassTables';
import type { ChapterRow, CurseRow, SettingsCells, StageCells, StageMonsterRow } from './rows';
import { StageTables } from './StageTables';

/** The tables of the ruined domain. */
export class RuinedDomainConfig extends withPassTables(StageTables) {
  static readonly I = new RuinedDomainConfig();

  parse_xls_RDomain_buff(table: Table<CurseRow>): void {
    this.takeCurses(table);
  }

  parse_xls_RDomain_changliang(table: Table<SettingsCells>): void {
    this.takeSettings(table);
  }

  parse_xls_RDomain_monster(table: Table<StageMonsterRow>): void {
    this.takeMonsters(table);
  }

  parse_xls_RDomain_zhandou(table: Table<StageCells>): void {
    this.takeStages(table);
  }

  parse_xls_RDomain_zhangjie(table: Table<ChapterRow>): void {
    this.takeChapters(table);
  }

  // Nothing reads these tables; the pass has its own.

  parse_xls_RDomain_zl(): void {}

  parse_xls_RDomain_zldj(): void {}

  parse_xls_RDomain_zlrw(): void {}

  /** The length of its pass in days. */
  getzhanling_xls_time(): number {
    // A missing row or an unreadable `time` gives 0 days.
    return toInt(this.get_hd_zhanling_data(1)?.time) || 0;
  }

  protected override chosenCurses(): readonly number[] {
    // Looked up in the registry when called, since `RuinedDomainData` imports this module and a
    // direct import would close a cycle.
    return use('RuinedDomainData').I.S_Curses_buff();
  }
}
