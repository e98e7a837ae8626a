/*
 * Stores the home workshop's table and its buff table, breaks the tip texts into weighted lines
 * and decides whether the player has unlocked the workshop. Tips and the unlock condition both
 * come from row 1 of the workshop table, so parseAmgf must run before getTip and checkUnlock; the
 * buff table is independent of it. The fields stay undefined until parsed, which lets the row
 * getters keep silent about a table that isn't loaded and show a tip only for a missing row.
 */
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { type Cell, toInt, toParts } from '../archive/cells';
import type { Table } from '../archive/store';
import { showTip } from './tip';

export interface WorkshopRow {
  id: number;
  /** chapter|stage that unlocks it */
  open: string;
  /** Minutes. */
  time: number;
  longgu1: Cell;
  longgu2: Cell;
  text1: string;
  /** Tip lines: line;weight|… */
  text2: string;
  text3: string;
  text4: string;
}

export interface WorkshopBuffRow {
  id: number;
  cishu: number;
  /** Minutes. */
  time: number;
  explain: string;
}

/** Tip lines by their position, with the weight that each is drawn by. */
export type TipLines = Record<number, { tip: string; gl: number }>;

/** The home workshop, its buffs and tip lines. */
export class GongFangConfig {
  private _amgfData?: Table<WorkshopRow>;
  private _amgfbData?: Table<WorkshopBuffRow>;
  private _tipData?: Record<string, TipLines>;

  parseAmgf(table: Table<WorkshopRow>): void {
    this._amgfData = table;
    this._tipData = {};
    const row = this.getAmgfById();
    if (!row) return;
    // text1 isn't split; only these three columns hold weighted lines.
    for (const kind of ['2', '3', '4'] as const) {
      // "a;30|b;70" ends up as place 0 with tip a and weight 30, and place 1 with tip b and weight
      // 70.
      const lines = toParts(row[`text${kind}`], '|').map((line) => toParts(line));
      if (lines.length) {
        this._tipData[kind] = Object.fromEntries(lines.map(([tip = '', gl], i) => [i, { tip, gl: toInt(gl) }]));
      }
    }
  }

  parseAmgfb(table: Table<WorkshopBuffRow>): void {
    this._amgfbData = table;
  }

  getAmgfData(): Table<WorkshopRow> | undefined {
    return this._amgfData;
  }

  getAmgfbData(): Table<WorkshopBuffRow> | undefined {
    return this._amgfbData;
  }

  getAmgfById(id: Cell = 1): WorkshopRow | undefined {
    const row = this._amgfData?.[id];
    if (this._amgfData && !row) showTip(GetTextUtil.gettext('aimigongfang表没有此数据--id:') + id);
    return row;
  }

  getAmgfbById(id: Cell): WorkshopBuffRow | undefined {
    const row = this._amgfbData?.[id];
    if (this._amgfbData && !row) showTip(GetTextUtil.gettext('aimigongfang_buff表没有此数据--id:') + id);
    return row;
  }

  /** The tip lines of kind "2", "3" or "4". */
  getTip(kind: Cell): TipLines | undefined {
    if (!this._tipData) showTip(GetTextUtil.gettext('aimigongfang表没有初始化_tipData'));
    else if (!this._tipData[kind]) showTip(GetTextUtil.gettext('_tipData没有此数据--key:') + kind);
    return this._tipData?.[kind];
  }

  /** The player got far enough in the dungeon. */
  checkUnlock(): boolean {
    const row = this.getAmgfById();
    if (!row) return false;
    const parts = toParts(row.open, '|').map(toInt);
    // Exactly two parts are required, which is what makes the non-null assertions in the
    // comparison below hold.
    if (parts.length !== 2) {
      showTip(GetTextUtil.gettext('aimigongfang表的open字段格式错误'));
      return false;
    }
    const progress = GameService.copy.dungeonsInfo;
    if (!progress) {
      showTip(GetTextUtil.gettext('没获得地下城剧情数据2'));
      return false;
    }
    // Beyond the first zhoumu the stage no longer matters.
    if (toInt(progress.dxc_highest_zhoumu) > 1) return true;
    // Chapter and stage become one number: "2|3" asks for 23, so chapter 2 stage 2 (22) is locked
    // and chapter 3 stage 1 (31) is open. This ordering presumes stage numbers below 10.
    const reached = 10 * toInt(progress.dxc_highest_zhangjie) + toInt(progress.dxc_highest_guanqia);
    return reached >= 10 * parts[0]! + parts[1]!;
  }
}
