import { type Cell, toParts } from '../archive/cells';
import { isValid, list, NO_ROWS, type Table } from '../archive/store';

export interface StrongholdRow {
  id: number;
  name: string;
  bangding: Cell;
  icon: Cell;
  wenan: string;
}

export interface MissionRow {
  id: number;
  /** Grade: 1 normal, 2 elite, 3 legendary. */
  jibie: number;
  /** Characters that it takes. */
  weizhi: number;
  /** Hours. */
  time: number;
  /** Traits that it asks for: kind;key|… */
  factor: string;
}

export interface DispatchSettingsRow {
  id: number;
  /** Missions at a time: count;chapter;stage|… */
  pqxd: string;
  /** grade;4 stars;5 stars;ten levels;all factors|… */
  hdgailv: string;
}

/** A trait of characters. */
export interface TraitRow {
  id: number;
  /** kind;key, where kind is 1 attribute, 2 race, 3 profession */
  type: string;
  name: string;
  icon: Cell;
}

/** Strongholds, missions and settings of the dispatch. */
export class PaiQianConfig {
  private juDianData: Table<StrongholdRow> = NO_ROWS;
  private renWuData: Table<MissionRow> = NO_ROWS;
  private sheZhiData: Table<DispatchSettingsRow> = NO_ROWS;
  private ziLiaoData: Table<TraitRow> = NO_ROWS;
  private readonly ziLiaoTypeData: Record<string, Record<string, TraitRow>> = Object.create(null);

  parseJudian(table: Table<StrongholdRow>): void {
    this.juDianData = table;
  }

  parseRenwu(table: Table<MissionRow>): void {
    this.renWuData = table;
  }

  parseSheZhi(table: Table<DispatchSettingsRow>): void {
    this.sheZhiData = table;
  }

  parseZiliao(table: Table<TraitRow>): void {
    this.ziLiaoData = table;
    for (const row of list(table, isValid)) {
      const [kind, key] = toParts(row.type);
      if (kind && key) (this.ziLiaoTypeData[kind] ??= Object.create(null) as Record<string, TraitRow>)[key] = row;
    }
  }

  getJuDianData(): Table<StrongholdRow> {
    return this.juDianData;
  }

  getRenWuData(): Table<MissionRow> {
    return this.renWuData;
  }

  getSheZhiData(): Table<DispatchSettingsRow> {
    return this.sheZhiData;
  }

  getZiLiaoData(): Table<TraitRow> {
    return this.ziLiaoData;
  }

  getJuDianById(id: Cell): StrongholdRow | undefined {
    return this.juDianData[id];
  }

  getRenWuById(id: Cell): MissionRow | undefined {
    return this.renWuData[id];
  }

  getSheZhiById(id: Cell = 1): DispatchSettingsRow | undefined {
    return this.sheZhiData[id];
  }

  getZiLiaoById(id: Cell): TraitRow | undefined {
    return this.ziLiaoData[id];
  }

  /** The traits of a kind by key. */
  getAllZiLiaoByType(kind: Cell): Record<string, TraitRow> | undefined {
    return this.ziLiaoTypeData[kind];
  }

  getZiLiaoByType(kind: Cell, key: Cell): TraitRow | undefined {
    return this.ziLiaoTypeData[kind]?.[key];
  }
}
