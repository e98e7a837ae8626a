/*
 * Holds the tables of the trial tower and answers lookups by id. Each parse method keeps the rows
 * that pass `isRow` and replaces what its table held before, so the parses have to run ahead of
 * the getters. Portal rows are also reshaped while they are parsed. Only the check for the topmost
 * floor reads live state, the player's index in GameService.
 */
import { GameService } from '@/core/services/GameService';
import { type Cell, isSame, toNumber, toParts } from '../archive/cells';
import { list, NO_ROWS, type RowTest, subset, type Table } from '../archive/store';

export interface TowerFloorRow {
  id: number;
  name: string;
  itemId: number;
  itemNum: number;
}

/** What a portal's skeleton plays. */
export interface PortalAnimation {
  /** Skeleton. */
  id: string;
  chufa: string;
  dead: string;
  idle3: string;
  idle: string;
  open: string;
}

export interface TowerPortalRow {
  id: number;
  name: string;
  /** skeleton;trigger;dead;open idle;locked idle;opening; the parse turns it into `anim` */
  longgu?: string;
  anim: PortalAnimation;
  jieshao2: string;
  /** Gifts by difficulty: id|id|id */
  gift: string;
  quality: number;
  /** Kind of room, 0 to 4. */
  portal: number;
  consume: number;
  icon: Cell;
  icon1: Cell;
}

export interface TowerBuffRow {
  id: number;
  buff: number;
  name: string;
  explain1: string;
}

/** Row 1 has the tower's settings, row 2 those of the endless mode. */
export interface TowerSettingsRow {
  id: number;
  /** Price of a revival potion. */
  jiage: number;
  /** Energy cap. */
  ceiling: number;
  /** Endless runs a day. */
  cishu: number;
  /** Interest: base;step;gain;most */
  lixi: string;
  feiyong: string;
  highest: number;
}

export interface TowerDifficultyRow {
  id: number;
  icon: Cell;
  icon1: Cell;
  text: string;
  tips: string;
  tips1: string;
  tiaojian: Cell;
  pfdh: Cell;
}

/**
 * Truncates before it compares, so 0.9 becomes 0 and is left out while 1.5 becomes 1 and stays.
 * NaN fails too, as no comparison with it holds.
 */
const isRow: RowTest = (id) => Math.trunc(toNumber(id)) >= 1;

/** Floors, portals, buffs and difficulties of the trial tower. */
export class TrialTowerConfig {
  private _shiliantaData: Table<TowerFloorRow> = NO_ROWS;
  private _portalData: Table<TowerPortalRow> = NO_ROWS;
  private _buffData: Table<TowerBuffRow> = NO_ROWS;
  private _zoData: Table<TowerSettingsRow> = NO_ROWS;
  private _nanduData: Table<TowerDifficultyRow> = NO_ROWS;

  parseShilianta(table: Table<TowerFloorRow>): void {
    this._shiliantaData = subset(table, isRow);
  }

  parsePortalanta(table: Table<TowerPortalRow>): void {
    this._portalData = subset(table, isRow);
    for (const row of list(this._portalData)) {
      // The parts are taken by their place, so their order in the text matters. One that is absent
      // becomes '': "a;b" gives id "a", chufa "b" and four empty names.
      const [id = '', chufa = '', dead = '', idle3 = '', idle = '', open = ''] = toParts(row.longgu);
      row.anim = { id, chufa, dead, idle3, idle, open };
      // Drops the text once `anim` holds its parts, which is why `longgu` is optional in the row
      // type.
      delete row.longgu;
    }
  }

  parseBuffanta(table: Table<TowerBuffRow>): void {
    this._buffData = subset(table, isRow);
  }

  parseZoData(table: Table<TowerSettingsRow>): void {
    this._zoData = subset(table, isRow);
  }

  parseNanduData(table: Table<TowerDifficultyRow>): void {
    this._nanduData = subset(table, isRow);
  }

  getSltData(id: Cell): TowerFloorRow | undefined {
    return this._shiliantaData[id];
  }

  getSltDic(): readonly TowerFloorRow[] {
    return list(this._shiliantaData);
  }

  /** The player is on the topmost floor. */
  lastLevel(): boolean {
    // Compares the number of floors kept, not the highest id, so the floors have to be numbered
    // from 1 without gaps.
    return isSame(this.getSltDic().length, GameService.copy.trialTowerIndex);
  }

  getPortalData(id: Cell): TowerPortalRow | undefined {
    return this._portalData[id];
  }

  getBuffData(id: Cell): TowerBuffRow | undefined {
    return this._buffData[id];
  }

  getZoData(): TowerSettingsRow | undefined {
    return this.getZoDataById(1);
  }

  getZoDataById(id: Cell): TowerSettingsRow | undefined {
    return this._zoData[id];
  }

  /**
   * Hands out the table itself, not a copy; a change by a caller would show in `getNanduById`.
   */
  getNanduData(): Table<TowerDifficultyRow> {
    return this._nanduData;
  }

  getNanduById(id: Cell): TowerDifficultyRow | undefined {
    return this._nanduData[id];
  }
}
