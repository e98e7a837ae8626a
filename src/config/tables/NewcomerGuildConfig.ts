/*
 * Keeps four tables of the newcomer guide and gives out single rows by id. The parse methods store
 * the passed table as it is, replacing the previous one, and until then a field holds `NO_ROWS`.
 * Rows are neither checked nor converted, so packed strings such as the step list reach the caller
 * unsplit.
 */
import type { Cell } from '../archive/cells';
import { NO_ROWS, type Table } from '../archive/store';

export interface NewcomerGuideRow {
  id: number;
  /** Map that it runs on. */
  mapid: number;
  /** step;step */
  bootstep: string;
  gushi: Cell;
}

export interface NewcomerStepRow {
  id: number;
  name: string;
  text: string;
  time: number;
  trigger: Cell;
  coordinate: string;
  coordinates: string;
  cameracoordinate: string;
  region: string;
  regiontext: string;
  tips: string;
  turn: Cell;
  sound: string;
  rolemove: string;
  effect: string;
  picture: string;
  show: string;
  state: Cell;
  generate: string;
}

export interface StoryTextRow {
  id: number;
  name: string;
  text: string;
}

/** Guides, steps and stories of the newcomer guide. */
export class NewcomerGuildConfig {
  private _Newerxinshou_1: Table<NewcomerGuideRow> = NO_ROWS;
  private _Newerxinshou_2: Table<NewcomerStepRow> = NO_ROWS;
  /** Stored, but not used yet. */
  protected _Newerxinshou_3: Table<StoryTextRow> = NO_ROWS;
  private _NewerStoryForm: Table<StoryTextRow> = NO_ROWS;

  parserXinshouOne(table: Table<NewcomerGuideRow>): void {
    this._Newerxinshou_1 = table;
  }

  parserXinshouTwo(table: Table<NewcomerStepRow>): void {
    this._Newerxinshou_2 = table;
  }

  parserXinshouThree(table: Table<StoryTextRow>): void {
    this._Newerxinshou_3 = table;
  }

  parseNewerGushi(table: Table<StoryTextRow>): void {
    this._NewerStoryForm = table;
  }

  getXinshouOne(id: Cell): NewcomerGuideRow | undefined {
    // Undefined when no guide has the id; the same holds for the step and story lookups below.
    return this._Newerxinshou_1[id];
  }

  getXinshouTwo(id: Cell): NewcomerStepRow | undefined {
    return this._Newerxinshou_2[id];
  }

  getGushiId(id: Cell): StoryTextRow | undefined {
    return this._NewerStoryForm[id];
  }
}
