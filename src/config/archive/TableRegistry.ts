import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { L_MapData } from '../tables/L_MapData';
import { type Bindings, handOver, type ParsedTable } from './bindings';
import type { LocalConfig } from './LocalConfig';

/** How the rows of a table are made: their class, if they have one, and the column that they are stored under. */
export interface FileMapEntry {
  cls: (new () => object) | null;
  key: string;
}

/** Tells the archive loader how to read each table, and hands each table once to whoever it is for. */
export class TableRegistry {
  static readonly FILE_BASE: FileMapEntry = { cls: null, key: 'id' };
  static fileMap: Record<string, FileMapEntry> = Object.create(null);
  /** Who takes which table; comes with the archive. */
  static bindings: Bindings = {};
  private static funcMap_xlsParse: Map<string, (table: ParsedTable) => void> | null = null;
  private static funcMap_noCare: Set<string> | null = null;

  static get DEBUG_LOG(): boolean {
    return WebParamInfo.APP_VERTYPE >= 2;
  }

  static init_fileMap(): void {
    if (Object.keys(this.fileMap).length) return;
    this.fileMap = Object.assign(Object.create(null), {
      role_exp: { cls: null, key: 'goodsid' },
      chongwu_exp: { cls: null, key: 'goodsid' },
      mapDatas: { cls: L_MapData, key: 'id' },
      level: { cls: null, key: 'level' },
    });
    this.init_xlsParse();
    for (const name of this.funcMap_xlsParse!.keys()) {
      if (!this.fileMap[name]) this.fileMap[name] = this.FILE_BASE;
      else if (this.DEBUG_LOG) console.log('= > [LocalConfig] id是专门的项 , 不使用默认列作为id的 : ', name);
    }
  }

  /** Registers a parser for each table that is wanted, and the names of those to skip. */
  static init_xlsParse(): void {
    this.funcMap_xlsParse = new Map();
    this.funcMap_noCare = new Set();
    for (const [name, targets] of Object.entries(this.bindings)) {
      if (targets.length) this.funcMap_xlsParse.set(name, (table) => this.handToAll(targets, table, name));
      else this.funcMap_noCare.add(name);
    }
  }

  private static handToAll(targets: readonly string[], table: ParsedTable, name: string): void {
    for (const to of targets) {
      try {
        handOver(this as typeof LocalConfig, to, table, name);
      } catch (error) {
        // Only log: others may want this table, and the other tables still have to be read.
        console.error('= > [LocalConfig] 表格没能解析 : ', name, to, error);
      }
    }
  }

  /** The table isn't wanted. */
  static noCare(name: string): boolean {
    return this.funcMap_noCare?.has(name) ?? false;
  }

  static parseConfig(name: string, table: ParsedTable): void {
    if (!this.funcMap_xlsParse) {
      console.error('= > [LocalConfig] 表格模块还没初始化');
      return;
    }
    const parser = this.funcMap_xlsParse.get(name);
    if (!parser) {
      console.log('= > [LocalConfig] 注意 : 策划有个程序不认识的表格', name);
      return;
    }
    // A parser runs only once, even if it fails.
    this.funcMap_xlsParse.delete(name);
    // Count three at most: the text of a whole file has thousands of keys.
    let keys = 0;
    for (const _ in table as object) if (++keys === 3) break;
    if (keys === 1) console.error('= > [LocalConfig] 检测到表格异常 ', name, keys, table);
    parser(table);
  }

  /** The end of loading: tells which registered tables never came. */
  static check_xlsParse(): void {
    for (const name of this.funcMap_xlsParse?.keys() ?? []) {
      console.log('= > [LocalConfig] 程序多注册的表格是策划没有打包的 : ', name);
    }
    this.funcMap_xlsParse = null;
    this.funcMap_noCare = null;
  }
}
