import { GameService } from '@/core/services/GameService';
import { type Cell, isSame, toNumber, toTime } from '../archive/cells';
import { isValid, keyBy, list, NO_ROWS, type Table } from '../archive/store';

export interface SkinRow {
  id: number;
  /** Skin id. */
  pfID: number;
  /** The character's `roleid`. */
  yxID: number;
  pfname: string;
  jsname: string;
  miaoshu: string;
  /** Stars, by which skins are sorted. */
  pfxingji: number;
  /** How it is offered: 0 and 1 for money, 3 free, 4 not listed, 5 limited, 6 limited from `kqtime` on. */
  cstype: number;
  kqtime: string;
  price: number;
  payid: number;
  /** Sale: from;to */
  time: string;
  hdtj: string;
  /** Portrait and its number of pieces; another one for some channels. */
  lihui: Cell;
  lihui_hexie: Cell;
  lgnum: number;
  /** Pieces in the main city. */
  zjmlg: Cell;
  /** Play speed in hundredths. */
  paly: number;
  /** Body and weapon of the small figure. */
  pfdh: number;
  pfwq: number;
  /** Card pictures. */
  pfkamian: Cell;
  pfsdkm: Cell;
  sdmz: Cell;
  /** Animations behind and before the portrait, and their pieces. */
  beijing: Cell;
  bjlgnum: number;
  bgtexiao: Cell;
  qjlgnum: number;
  /** Effects in battle. */
  fxtx: Cell;
  cxtx: Cell;
  cfxtx: Cell;
  zdrx: Cell;
  zdytx: Cell;
  zdjs: Cell;
}

const NOT_LISTED = 4;
const LATER = 6;

/** Character skins by id and by portrait. */
export class SkinConfig {
  private _roleSkinData: Table<SkinRow> = NO_ROWS;

  /** A timed skin whose time has come. */
  static cstype6to5(skin: SkinRow): boolean {
    return isSame(skin.cstype, LATER) && GameService.getServerTime() >= toTime(skin.kqtime);
  }

  /** A timed skin whose time is still to come, or isn't given. */
  static cstype6to4(skin: SkinRow): boolean {
    return isSame(skin.cstype, LATER) && !SkinConfig.cstype6to5(skin);
  }

  parseData(table: Table<SkinRow>): void {
    this._roleSkinData = table;
  }

  getSkinByPfid(id: Cell | null | undefined): SkinRow | undefined {
    return toNumber(id) ? keyBy(list(this._roleSkinData, isValid), 'pfID')[id!] : undefined;
  }

  getSkinByLihui(portrait: Cell | null | undefined): SkinRow | undefined {
    return portrait ? keyBy(list(this._roleSkinData, isValid), 'lihui')[portrait] : undefined;
  }

  /** The skins that a character's list shows now. */
  getRoleAllSkin(roleid: Cell | null | undefined): SkinRow[] {
    if (!toNumber(roleid)) return [];
    return list(this._roleSkinData, isValid).filter(
      (row) => isSame(row.yxID, roleid) && !isSame(row.cstype, NOT_LISTED) && !SkinConfig.cstype6to4(row),
    );
  }
}
