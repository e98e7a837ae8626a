import { random } from '@/engine/random';
import { groupBy2, isValid, list, NO_ROWS, type Table } from '../archive/store';

export interface InteractionRow {
  id: number;
  /** Tab: "duihuan" or "pay". */
  interface: string;
  /** "click_1", "click_2" … */
  action: string;
  /** on tap|on opening */
  txt: string;
  music: string;
  keel: string;
}

/** What a character says when the exchange and pay tabs are tapped. */
export class ClickInteraction {
  private _interactionData: Table<InteractionRow> = NO_ROWS;

  parseData(table: Table<InteractionRow>): void {
    this._interactionData = table;
  }

  getRandomData(tab: string, action: string): InteractionRow | undefined {
    return pick(this.rows(tab, action));
  }

  /** One for the buttons `from` to `to` together. */
  getFromtoRandomData(tab: string, from: number, to: number): InteractionRow | undefined {
    const rows: InteractionRow[] = [];
    for (let n = from; n <= to; n++) rows.push(...this.rows(tab, `click_${n}`));
    return pick(rows);
  }

  private rows(tab: string, action: string): readonly InteractionRow[] {
    return groupBy2(list(this._interactionData, isValid), 'interface', 'action')[tab]?.[action] ?? [];
  }
}

const pick = <T>(rows: readonly T[]): T | undefined => rows[Math.floor(random() * rows.length)];
