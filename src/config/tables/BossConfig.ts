/*
 * Holds the monster, boss and drop tables and answers lookups on them. Each parse method puts a
 * whole table in place; the getters then read it by row id or group its rows by a column, so a
 * table has to be parsed before its getter can find anything. A lookup by id hands out the table's
 * own row, except for material dungeons, whose rows are wrapped in objects that are kept and
 * reused. Player state enters only through the level that getBossDataByType reads.
 */
import { GameService } from '@/core/services/GameService';
import { type Cell, isPositive, isSame, toNumber } from '../archive/cells';
import { type Groups, groupBy, groupBy2, isNotZero, isValid, list, NO_ROWS, type Table } from '../archive/store';
import { L_MaterialCopy } from './L_MaterialCopy';

export interface MonsterRow {
  id: number;
  name: string;
  /** "xiaoguai", "boss", "baoxiang", "xiaotou", "npc", "zhaohuan" or "chongwu" */
  type2: string;
  /** Style. */
  clothtid: number;
  /** 0 to 11. */
  element: number;
  /** body|shadow, each scale in ten-thousandths */
  size: string;
  /** Radius in cells that it blocks, 0 for none. */
  hazards: number;
  /** 1: can't be captured. */
  buhuo: number;
  music: Cell;
}

export interface BossRow {
  id: number;
  type_id: number;
  name: string;
  /** Player levels from and below which it shows; a `close` of 0 has no end. */
  open: number;
  close: number;
  monster: number;
  mapid: number;
}

export interface MaterialCopyRow {
  id: number;
  name: string;
  reward: number;
  challenge_times: number;
  sweep_times: number;
  cost_ingot: number;
  mapid: number;
}

/**
 * One shape for five tables, which are not read alike: the bloody bosses are grouped by `type`,
 * the cross bosses by `type_id`, and others are looked up by row id.
 */
export interface ModeBossRow {
  id: number;
  type: number;
  type_id: number;
  name: string;
  monster: number;
  gift: number;
}

export interface ServerBossRow {
  id: number;
  type_jz: number;
  type_cs: number;
  name: string;
  monster: number;
  gift: number;
}

export interface BossDropRow {
  id: number;
  drop_id: number;
  /** 1: the boss panel shows it. */
  boss_show: number;
  item: number;
  num: number;
}

/** Monsters, bosses and their drops. */
export class BossConfig {
  private bosses: Table<BossRow> = NO_ROWS;
  private _materialData: Table<MaterialCopyRow> = NO_ROWS;
  /**
   * Has no prototype, so an id can't match an inherited name such as `constructor`.
   */
  private readonly _materialDic: Record<string, L_MaterialCopy> = Object.create(null);
  private _monsterData: Table<MonsterRow> = NO_ROWS;
  /**
   * Read by its `type` column, while _bloodyData, of the same shape, is read by row id.
   */
  private bloodyBosses: Table<ModeBossRow> = NO_ROWS;
  private _bloodyData: Table<ModeBossRow> = NO_ROWS;
  private _bosshomeData: Table<ModeBossRow> = NO_ROWS;
  private _crossBossData: Table<ModeBossRow> = NO_ROWS;
  private _benfuBossData: Table<ModeBossRow> = NO_ROWS;
  private _benfuDetailBossData: Table<ServerBossRow> = NO_ROWS;
  private _dropData: Table<BossDropRow> = NO_ROWS;

  parseBoss(table: Table<BossRow>): void {
    this.bosses = table;
  }

  parseMaterial(table: Table<MaterialCopyRow>): void {
    this._materialData = table;
  }

  parseMonster(table: Table<MonsterRow>): void {
    this._monsterData = table;
  }

  parseBloodBoss(table: Table<ModeBossRow>): void {
    this.bloodyBosses = table;
  }

  parseBlood(table: Table<ModeBossRow>): void {
    this._bloodyData = table;
  }

  parseBossHome(table: Table<ModeBossRow>): void {
    this._bosshomeData = table;
  }

  parseCrossBoss(table: Table<ModeBossRow>): void {
    this._crossBossData = table;
  }

  parseBenfuBoss(table: Table<ModeBossRow>): void {
    this._benfuBossData = table;
  }

  parseBenfuDetailBoss(table: Table<ServerBossRow>): void {
    this._benfuDetailBossData = table;
  }

  parseDropData(table: Table<BossDropRow>): void {
    this._dropData = table;
  }

  getMonsterByid(baseId: Cell): MonsterRow | undefined {
    return this._monsterData[baseId];
  }

  /** The bosses of a type that are there at the player's level. */
  getBossDataByType(type: Cell): BossRow[] {
    const level = toNumber(GameService.myDetail.myDetail.level);
    const rows = groupBy(list(this.bosses, isValid), 'type_id')[type] ?? [];
    // With open 10 and close 20 the boss shows at levels 10 to 19. A close of 0 needs its own
    // test, since no level is below 0.
    return rows.filter((row) => toNumber(row.open) <= level && (level < toNumber(row.close) || isSame(row.close, 0)));
  }

  /** How many material dungeons there are. */
  getMaterialList(): number {
    // Counts the table's keys without looking into the rows, and leaves out keys that isPositive
    // refuses.
    return Object.keys(this._materialData).filter(isPositive).length;
  }

  getMaterial(id: Cell): L_MaterialCopy | undefined {
    const row = this._materialData[id];
    // Nothing is stored for a missing row, so the id can still be found once a table has it. Later
    // calls get the same object, so a change made to it is seen by all its users.
    return row && (this._materialDic[id] ??= new L_MaterialCopy(row));
  }

  getBloody(id: Cell): ModeBossRow | undefined {
    return this._bloodyData[id];
  }

  getBossHome(id: Cell): ModeBossRow | undefined {
    return this._bosshomeData[id];
  }

  /**
   * Takes a value of the `type` column, not a row id. The group is readonly; getBloodyBossByType
   * gives a copy.
   */
  getBloodyBossById(type: Cell): readonly ModeBossRow[] | undefined {
    return groupBy(list(this.bloodyBosses, isValid), 'type')[type];
  }

  /**
   * Makes a new array that the caller may sort or cut. An unknown type gives an empty one, not
   * undefined.
   */
  getBloodyBossByType(type: Cell): ModeBossRow[] {
    return [...(this.getBloodyBossById(type) ?? [])];
  }

  getCrossBossArr(type: Cell): readonly ModeBossRow[] | undefined {
    return groupBy(list(this._crossBossData, isNotZero), 'type_id')[type];
  }

  getBenfuBoss(): Table<ModeBossRow> {
    return this._benfuBossData;
  }

  /** The bosses of a `type_jz`, by `type_cs`. */
  getbfDetailBossByType(type: Cell): Groups<ServerBossRow> | undefined {
    // Only the outer key is used here; the caller picks the `type_cs` group from the result.
    return groupBy2(list(this._benfuDetailBossData, isNotZero), 'type_jz', 'type_cs')[type];
  }

  /** What the boss panel shows of a drop list. */
  getBossDropById(dropId: Cell): BossDropRow[] | undefined {
    const rows = groupBy(list(this._dropData, isNotZero), 'drop_id')[dropId] ?? [];
    const shown = rows.filter((row) => isSame(row.boss_show, 1));
    // An unknown list and one with nothing to show both give undefined, so callers need just one
    // check. Rows marked 1, 0, 1 give two rows.
    return shown.length ? shown : undefined;
  }
}
