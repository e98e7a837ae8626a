import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GameService } from '@/core/services/GameService';
import { type Cell, isPositive, toNumber, toParts, toTime } from '../archive/cells';
import { isValid, list, NO_ROWS, type Table } from '../archive/store';

export interface NoticeRow {
  id: number;
  /** List by its hundreds: 1 system, 2 and 5 activities, 3 both. */
  genre: number;
  /** Layout, 1 to 4. */
  type: number;
  title: string;
  icon: Cell;
  /** picture|text|… */
  noticetxt: string;
  /** panel picture;bulletin picture */
  noticepicture: string;
  button: Cell;
  clickTarget: string;
  clickParam: Cell;
  link: string;
  link1: string;
  reward: number;
  /** kind;value */
  tiaojian: string;
  optime: string;
  edtime: string;
  /** Seen from: 1;chapter or 2;level */
  type2: string;
  /** Platforms that don't see it: n;n */
  type3: Cell;
  /** Locked until: 1;chapter or 2;level */
  lock: string;
  locktext: Cell;
}

/** Notices, and who sees them. */
export class GongGaoConfig {
  private _gongGaoConf: Table<NoticeRow> = NO_ROWS;

  parseNotice(table: Table<NoticeRow>): void {
    this._gongGaoConf = table;
  }

  getNotice(id: Cell): NoticeRow | undefined {
    return this._gongGaoConf[id];
  }

  /** What the player may see now: 1 system notices, 2 activities. */
  getNoticeByType(kind: number): NoticeRow[] {
    const now = GameService.getServerTime();
    return list(this._gongGaoConf, isValid).filter((row) => {
      if (toTime(row.optime) > now || now > toTime(row.edtime)) return false;
      if (this.banByType2_judgePopup2(row) || this.banByPlatform(row)) return false;
      const genre = Math.floor(toNumber(row.genre) / 100);
      return genre === 3 || genre === kind || (genre === 5 && kind === 2);
    });
  }

  banByPlatform(notice: NoticeRow): boolean {
    const platform = PlatFromConst.CURRENT_PLATFORM;
    return toParts(notice.type3).some((part) => {
      const code = toNumber(part);
      if (code === 1) return platform === PlatFromConst.AUTO_OPEN_SERVER_BILIBILI;
      if (code === 2) return WebParamInfo.isWx;
      if (code === 3) return WebParamInfo.VER_HaiWai;
      return code === 4 && platform === PlatFromConst.AUTO_OPEN_SERVER_huawei;
    });
  }

  /** The player hasn't got far enough to see it. */
  banByType2_judgePopup2(notice: NoticeRow): boolean {
    return isAhead(notice.type2);
  }

  /** It shows, but locked. */
  disableNotice(id: Cell): boolean {
    return isAhead(this._gongGaoConf[id]?.lock);
  }

  getLocktext(id: Cell): string | undefined {
    const text = this._gongGaoConf[id]?.locktext;
    return typeof text === 'string' && text && Number.isNaN(toNumber(text)) ? text : undefined;
  }

  noticeLen(): number {
    return Object.keys(this._gongGaoConf).filter(isPositive).length;
  }
}

/** "1;chapter" or "2;level" lies ahead of the player. */
function isAhead(condition: Cell | undefined): boolean {
  const [kind, value] = toParts(condition).map(toNumber);
  const player = GameService.myDetail.myDetail;
  if (kind === 1) return toNumber(player.chapter) < value!;
  return kind === 2 && toNumber(player.level) < value!;
}
