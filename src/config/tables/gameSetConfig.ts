import { keyBy, list, NO_ROWS, type Table } from '../archive/store';

/** Voices whose sound names begin with a prefix, and whether they are banned. */
export interface VoiceBanRow {
  id: number;
  prefix: string;
  ban: number;
}

/** Game settings. */
export class gameSetConfig {
  private voices: Table<VoiceBanRow> = NO_ROWS;

  parseData(table: Table<VoiceBanRow>): void {
    this.voices = table;
  }

  isBeBan(prefix: string): boolean {
    return Number(keyBy(list(this.voices), 'prefix')[prefix]?.ban) === 1;
  }
}
