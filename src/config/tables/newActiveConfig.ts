import { type Cell, isPositive, toInt } from '../archive/cells';
import { groupBy, isValid, list, NO_ROWS, type RowTest, subset, type Table } from '../archive/store';

/** A reward of the new-server sign-in, of the fate goals or of the permanent sign-in. */
export interface GoalRow {
  id: number;
  need: Cell;
  gift: number;
  txt: string;
  png: Cell;
}

/** A task of the knight trial. */
export interface TrialTaskRow {
  id: number;
  /** Day. */
  type: number;
  /** kind;target */
  need: string;
  txt: string;
  rwid: number;
  gift: number;
  clickTarget: string;
  clickParam: Cell;
}

export interface MilestoneRow {
  id: number;
  number: number;
  gift: number;
  effect: Cell;
}

/** A level of the investment plan. */
export interface InvestmentRow {
  id: number;
  /** Player level. */
  receive: number;
  reward1: number;
  reward2: number;
}

export interface SecretAreaRow {
  id: number;
  /** Abyss floor and endless record that are needed, 0 for none. */
  receive1: number;
  receive2: number;
  reward1: number;
  reward2: number;
}

/** The key is a whole number other than 0, a negative one too. */
const hasNumber: RowTest = (_, key) => !!toInt(key);

/** New-server activities, investments and secret-area rewards. */
export class newActiveConfig {
  private xshd_1: Table<GoalRow> = NO_ROWS;
  private xshd_2: Table<TrialTaskRow> = NO_ROWS;
  private xshd_3: Table<GoalRow> = NO_ROWS;
  private xshd_4: Table<MilestoneRow> = NO_ROWS;
  private czhd_1: Table<GoalRow> = NO_ROWS;
  private _touziData: Table<InvestmentRow> = NO_ROWS;
  private _secretData: Table<SecretAreaRow> = NO_ROWS;

  parse_xshd1(table: Table<GoalRow>): void {
    this.xshd_1 = table;
  }

  parse_xshd2(table: Table<TrialTaskRow>): void {
    this.xshd_2 = subset(table, hasNumber);
  }

  parse_xshd3(table: Table<GoalRow>): void {
    this.xshd_3 = table;
  }

  parse_xshd4(table: Table<MilestoneRow>): void {
    this.xshd_4 = subset(table, (_, key) => !!Number(key));
  }

  parse_czhd1(table: Table<GoalRow>): void {
    this.czhd_1 = table;
  }

  parseTouzi(table: Table<InvestmentRow>): void {
    this._touziData = table;
  }

  parseSecretArea(table: Table<SecretAreaRow>): void {
    this._secretData = table;
  }

  /** Sign-in. */
  getxshd_1(): readonly GoalRow[] {
    return list(this.xshd_1, hasNumber);
  }

  /** Tasks of the knight trial. */
  getxshd_2(): readonly TrialTaskRow[] {
    return list(this.xshd_2);
  }

  /** Fate goals. */
  getxshd_3(): readonly GoalRow[] {
    return list(this.xshd_3, hasNumber);
  }

  /** Milestones by id. */
  getxshd_4(): Table<MilestoneRow> {
    return this.xshd_4;
  }

  /** The permanent sign-in. */
  getczhd_1(): readonly GoalRow[] {
    return list(this.czhd_1, hasNumber);
  }

  getxshd4ById(id: Cell): MilestoneRow | undefined {
    return this.xshd_4[id];
  }

  /** The trial's tasks of a day. */
  getxshd2ByType(day: Cell): readonly TrialTaskRow[] | undefined {
    return groupBy(list(this.xshd_2), 'type')[day];
  }

  getxshd2ById(id: Cell): TrialTaskRow | undefined {
    return this.xshd_2[id];
  }

  getTouziInfo(id: Cell): InvestmentRow | undefined {
    return this._touziData[id];
  }

  getTouziArr(): readonly InvestmentRow[] {
    return list(this._touziData, isValid);
  }

  getSecretInfo(id: Cell): SecretAreaRow | undefined {
    return this._secretData[id];
  }

  /** 1: all rewards; 2: only those that need an endless record. */
  getSecretArr(kind: number): SecretAreaRow[] {
    const rows = kind === 1 || kind === 2 ? list(this._secretData, isValid) : [];
    return rows.filter((row) => kind === 1 || isPositive(toInt(row.receive2)));
  }
}
