/*
 * Holds two configuration tables and answers lookups on them. The list of battle skills is built
 * on first use after each parseSkill. Passive skills are indexed at once by parseSkillNew, by type
 * and level and by the items they cost, so lookups on them find nothing before that call.
 */
import { type Cell, isPositive, toParts } from '@/config/archive/cells';
import type { Table } from '@/config/archive/store';
import type { BattleSkillRow, PassiveSkillRow } from './skillRows';

/**
 * Leaves out missing rows and those whose id isn't positive.
 */
const rowsOf = <R extends { id: number }>(table: Table<R>): R[] =>
  Object.values(table).filter((row): row is R => isPositive(row?.id));

/** The tables of the player's battle skills and passive skills. */
export class SkillTables {
  private _zdSkill: Table<BattleSkillRow> = {};
  /**
   * Null until getSkillArr builds it. Callers get this same array, so sorting it in place would
   * reorder it for everyone.
   */
  private _zdSkillArr: BattleSkillRow[] | null = null;
  private _skillnewData: Table<PassiveSkillRow> = {};
  /** Passive rows by type and level. */
  private _skillnewDic: Record<number, Record<number, PassiveSkillRow>> = {};
  /** Ids of the items that some passive level costs. */
  private readonly _BdSkillUpNeedItem = new Set<number>();

  parseSkill(table: Table<BattleSkillRow>): void {
    this._zdSkill = table;
    this._zdSkillArr = null;
  }

  getSkillArr(): BattleSkillRow[] {
    return (this._zdSkillArr ??= rowsOf(this._zdSkill));
  }

  getSkillById(id: Cell | null | undefined): BattleSkillRow | null {
    return (isPositive(id) && this._zdSkill[Number(id)]) || null;
  }

  /** The battle skills that a player of this level may have. */
  getSkilArrByLevel(level: number): BattleSkillRow[] {
    return this.getSkillArr().filter((row) => Number(row.level) <= level);
  }

  parseSkillNew(table: Table<PassiveSkillRow>): void {
    this._skillnewData = table;
    this.initBdSkillData();
  }

  /**
   * Counts the levels, which equals the highest one only if they run from 1 without gaps: levels
   * 1, 2 and 4 give 3.
   */
  getBdSkillMaxLevel(type: Cell): number {
    return Object.keys(this._skillnewDic[Number(type)] ?? {}).length;
  }

  getSkillNewInfoByTypeLevel(type: Cell, level: Cell): PassiveSkillRow | undefined {
    return this._skillnewDic[Number(type)]?.[Number(level)];
  }

  getROSkillByid(id: Cell): PassiveSkillRow | undefined {
    return this._skillnewData[id];
  }

  getBdSkillUpNeedItem(itemId: Cell): boolean {
    return this._BdSkillUpNeedItem.has(Number(itemId));
  }

  private initBdSkillData(): void {
    this._skillnewDic = {};
    this._BdSkillUpNeedItem.clear();
    for (const row of rowsOf(this._skillnewData)) {
      // If two rows share type and level, the later one replaces the earlier.
      (this._skillnewDic[row.type] ??= {})[row.level] = row;
      // A need of "101;2|102;5" adds 101 and 102; the counts are dropped.
      for (const cost of toParts(row.need, '|')) this._BdSkillUpNeedItem.add(Number(toParts(cost)[0]));
    }
  }
}
