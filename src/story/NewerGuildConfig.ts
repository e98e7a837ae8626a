import type { Cell } from '@/config/archive/cells';
import { NO_ROWS, type Table } from '@/config/archive/store';
import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    NewerGuildConfig: typeof NewerGuildConfig;
  }
}

export interface GuideRow {
  id: number;
  type: Cell;
  parameter: Cell;
  txt: string;
  type2: Cell;
  icon: string;
  name: string;
  zidong_go: Cell;
  task: Cell;
  bgm: string;
  zhiyin: string;
}

// TODO(story): a stand-in with only what other features need of it so far.
/** Runner of the newcomer's step guide. */
export class NewerGuildConfig {
  protected _newerData: Table<GuideRow> = NO_ROWS;

  parseNewer(table: Table<GuideRow>): void {
    this._newerData = table;
  }
}

provide({ NewerGuildConfig });
