import type { Cell } from '@/config/archive/cells';
import { isNotZero, list, NO_ROWS, type Table } from '@/config/archive/store';

export interface BuildingTraitRow {
  id: number;
  /** 101 an attribute trait, 102 a skill trait. */
  type: number;
  /** The effect with its placeholder; for a skill trait name;effect. */
  jzatt1: string;
  shuoming: string;
  /** The value of one skill level. */
  qujian: number;
}

// TODO(home): a stand-in with only the tables that the building tip needs.
/** The tables of the home base. */
export class HouseConfig {
  static readonly I = new HouseConfig();
  private traits: Table<BuildingTraitRow> = NO_ROWS;
  private skillLevels: Table<{ id: number }> = NO_ROWS;

  /** The highest level of a building's skill. */
  get get_jiayuanxt_jiayuanxt_ct_01_Max(): number {
    return list(this.skillLevels, isNotZero).length;
  }

  parse_jiayuanxt_jianzhu_01(table: Table<BuildingTraitRow>): void {
    this.traits = table;
  }

  parse_jiayuanxt_ct_01(table: Table<{ id: number }>): void {
    this.skillLevels = table;
  }

  get_jiayuanxt_jianzhu_01_ById(id: Cell): BuildingTraitRow | undefined {
    return this.traits[id];
  }
}
