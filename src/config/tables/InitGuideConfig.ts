import { type Cell, isSame, toParts } from '../archive/cells';
import { isValid, list, NO_ROWS, type Table } from '../archive/store';

const LOCK = 0;
const GUIDE = 1;

/** A feature's lock (type 0) or a guide (type 1). */
export interface GuideRow {
  id: number;
  type: number;
  /** Module key of a lock; kind|value of a guide. */
  activation: string;
  /** A level, or kind|value: 1 level, 2 chapter;stage, 3 item. */
  open: Cell;
  /** 0: opens without being presented. */
  openeffect: Cell;
  /** Order of presentation. */
  openlevel: number;
  /** 1: switched off. */
  shield: number;
  /** Pictures and texts of the introduction, a "|" between pages. */
  explainicon: string;
  opentxt: string;
  /** Tip while it is locked, and the building of the city that stands grey until then. */
  zhihuitxt: string;
  zhihui: Cell;
}

/** Feature unlocks and their guides. */
export class InitGuideConfig {
  private guides: Table<GuideRow> = NO_ROWS;
  private byActivation: Record<string, Record<string, GuideRow>> = Object.create(null);
  /** The locks in table order. */
  _guideSuoDic: readonly GuideRow[] = [];

  parseData(table: Table<GuideRow>): void {
    this.guides = table;
    const rows = list(table, isValid);
    this._guideSuoDic = rows.filter(({ type }) => isSame(type, LOCK));
    this.byActivation = Object.create(null);
    for (const row of rows) {
      const [kind, value] = toParts(row.activation, '|');
      if (isSame(row.type, GUIDE) && value !== undefined) {
        (this.byActivation[kind!] ??= Object.create(null) as Record<string, GuideRow>)[value] = row;
      }
    }
  }

  getGuideById(id: Cell): GuideRow | undefined {
    return this.guides[id];
  }

  /** The guide that a kind (1 window, 2 item, …) and its value start. */
  getGuideByTypeValue(kind: Cell, value: Cell): GuideRow | undefined {
    return this.byActivation[kind]?.[value];
  }
}
