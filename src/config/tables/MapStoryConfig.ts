/*
 * Holds the tables behind the scripted story and answers lookups by id. Each table arrives through
 * its own parse method, which logs the size and replaces what was held before. Most tables are
 * kept as the very object that was passed in; the event runs alone are rebuilt row by row, with
 * short rows and self-references dropped. A lookup for an id without a row gives undefined, so
 * callers have to check. A run's `next` is kept as text and can serve as the id of another lookup.
 */
import { use } from '@/core/registry';
import { type Cell, isSame, toNumber } from '../archive/cells';
import { list, NO_ROWS, type Table } from '../archive/store';

/** An object of the story on its map. */
export interface StoryObjectRow {
  id: number;
  type: number;
  /** Event run that it triggers. */
  biaoqian: string;
  /** Icon on the map. */
  dtxtbq: string;
  longgu: Cell;
  cifu: Cell;
  /** x;y */
  pos: string;
  fanwei: Cell;
  quanshui: Cell;
}

export interface StoryChoiceRow {
  id: number;
  title: string;
  choose1: string;
  choose2: string;
  longgu: Cell;
  sjtext: string;
}

export interface StoryLineRow {
  id: number;
  next: Cell;
  wenan: string;
  time: number;
}

export interface StoryTaskRow {
  id: number;
  next: Cell;
  arg: Cell;
  start: Cell;
  /** 2: a branch task. */
  biaoqian: number;
  title: string;
  wenan: string;
}

/** One step of the story scripts. */
export interface EventRun {
  id: string;
  next: string;
  arg1: Cell;
  arg2: Cell;
  arg3: Cell;
  name: string;
  type: number;
  g: string;
}

/** The scripted story of the tutorial maps. */
export class MapStoryConfig {
  private _storyData: Table<StoryObjectRow> = NO_ROWS;
  private _storyData_2: Table<StoryChoiceRow> = NO_ROWS;
  /** Stored, but not used yet. */
  protected _storyData_3: Table<object> = NO_ROWS;
  protected _storyData_4: Table<object> = NO_ROWS;
  /**
   * The one record built here. It has no prototype, so an id such as "constructor" finds nothing
   * instead of an inherited member.
   */
  private _storyData_5: Record<string, EventRun> = Object.create(null);
  private _storyData_6_talk: Table<StoryLineRow> = NO_ROWS;
  private _storyData_7_task: Table<StoryTaskRow> = NO_ROWS;

  parseStoryData_01(table: Table<StoryObjectRow>, name: string): void {
    this._storyData = read(1, table, name);
  }

  parseStoryData_02(table: Table<StoryChoiceRow>, name: string): void {
    this._storyData_2 = read(2, table, name);
  }

  parseStoryData_03(table: Table<object>, name: string): void {
    this._storyData_3 = read(3, table, name);
  }

  parseStoryData_04(table: Table<object>, name: string): void {
    this._storyData_4 = read(4, table, name);
  }

  parseStoryData_05(table: Table<EventRun>, name: string): void {
    this.debug_configMake(read(5, table, name));
  }

  parseStoryData_06(table: Table<StoryLineRow>, name: string): void {
    this._storyData_6_talk = read(6, table, name);
  }

  parseStoryData_07(table: Table<StoryTaskRow>, name: string): void {
    this._storyData_7_task = read(7, table, name);
  }

  getStoryEventMsg(id: Cell): StoryObjectRow | undefined {
    return this._storyData[id];
  }

  getStoryEvent(id: Cell): StoryChoiceRow | undefined {
    return this._storyData_2[id];
  }

  getEventRunByID(id: Cell): EventRun | undefined {
    return this._storyData_5[id];
  }

  getStoryChat(id: Cell): StoryLineRow | undefined {
    return this._storyData_6_talk[id];
  }

  getStoryTask(id: Cell): StoryTaskRow | undefined {
    return this._storyData_7_task[id];
  }

  /** Ids of the branch tasks. */
  getStoryTask_branch(): Cell[] {
    // The ids alone are returned, in the order of `list`; pass one to `getStoryTask` for its row.
    return list(this._storyData_7_task)
      .filter((row) => isSame(row.biaoqian, 2))
      .map((row) => row.id);
  }

  getChainByID(_id: Cell): never[] {
    return [];
  }

  private debug_configMake(table: Table<EventRun>): void {
    // Starts from an empty record, so runs of a table parsed earlier don't linger beside the new
    // ones.
    this._storyData_5 = Object.create(null);
    // `debug_list` gives each row as a plain list of values, which makes position, not column
    // name, decide what a value means below. The order in the destructuring must match it.
    for (const values of use('MapStoryDebug').debug_list(table)) {
      // A row with fewer than eight values can't fill every field and is left out without a
      // message; values past the eighth are ignored.
      if (values.length < 8) continue;
      const [id, next, arg1, arg2, arg3, name, type, g] = values as [Cell, Cell, Cell, Cell, Cell, Cell, Cell, Cell];
      // Both sides are compared as text, so id 7 with next "7" counts as a step that follows
      // itself and is dropped. An empty `next` is exempt and is stored as an empty string.
      if (next !== '' && String(next) === String(id)) {
        console.error('= > [MapStoryConfig] 禁止循环调用 cur.id == next 在', id);
        continue;
      }
      // A repeated id is only reported: the assignment below still runs, so the last row with that
      // id wins.
      if (this._storyData_5[id]) console.log('= > [MapStoryConfig] 已经有一个这种事件了 ', id);
      // The three arguments keep the form of their cells, while id, name, `next` and `g` become
      // text. A type that doesn't parse to a number becomes 0 rather than NaN.
      this._storyData_5[id] = {
        id: String(id),
        next: String(next),
        arg1,
        arg2,
        arg3,
        name: String(name),
        type: toNumber(type) || 0,
        g: String(g),
      };
    }
  }
}

/**
 * Logs the table's number, name and row count, then hands back the same object, not a copy, so the
 * parse methods can store the result directly.
 */
function read<T extends object>(n: number, table: T, name: string): T {
  console.log(`= > [MapStoryConfig] parseStoryData 读取设置 ${n} `, name, Object.keys(table).length);
  return table;
}
