import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { type Cell, toInt, toNumber, toParts } from '../archive/cells';
import { hasKey, list, NO_ROWS, type Table } from '../archive/store';
import type { TowerSettingsRow } from './TrialTowerConfig';
import { showTip } from './tip';

/** A point of the endless mode; its id is 1000 times the stage plus the point, 1 to 10. */
export interface EndlessRow {
  id: number;
  /** Stage. */
  type: number;
  /** 1 on the stage's boss point. */
  type2: number;
  name: string;
  nanduname: string;
  png: Cell;
  /** Currency that the point gives. */
  cifu: number;
  /** First-clear gift. */
  gift: number;
  /** Blessing, or x;buff */
  citiao2: Cell;
  /** Energy needed to clear it. */
  tongguan: number;
}

export interface EndlessBlessingRow {
  id: number;
  name: string;
  buff: number;
  /** Quality, 1 to 4. */
  pinzhi: number;
  explain1: string;
  png: string;
}

export interface EndlessPortalRow {
  id: number;
  name: string;
  longgu: string;
}

export interface EndlessAltarRow {
  id: number;
  name: string;
  longgu: number;
  clothid: number;
  text: string;
  text2: string;
}

const POINTS = 1000;
const LAST_POINT = 10;

const RULE =
  '（恶魔币>[color=#e18156]{0}[/color]个时，每增加[color=#e18156]{1}[/color]个，恶魔币额外[color=#e18156]+{2}[/color]个，上限[color=#e18156]{3}[/color]个）';

/** Points, blessings, portals and altars of the endless mode, and the interest on its currency. */
export class EndlessConfig {
  private lixiInit = false;
  /** Currency held from which interest is paid, the step, the gain of each step, and the most there is. */
  private lixiBase = 50;
  private lixiAdd = 10;
  private lixiGet = 1;
  private lixiMax = 5;
  private lixiTip = '';
  private _wujinData: Table<EndlessRow> | null = null;
  private _wujinLastId = 0;
  private _cifuData: Table<EndlessBlessingRow> | null = null;
  private _portalData: Table<EndlessPortalRow> | null = null;
  private _gujitanData: Table<EndlessAltarRow> | null = null;

  parseWujinshilian(table: Table<EndlessRow>): void {
    this._wujinData = table;
    this._wujinLastId = toInt(this.getLastPoint()?.id);
  }

  parseWujinCifu(table: Table<EndlessBlessingRow>): void {
    this._cifuData = table;
  }

  parseWujinPortal(table: Table<EndlessPortalRow>): void {
    this._portalData = table;
  }

  parseWujinGujitan(table: Table<EndlessAltarRow>): void {
    this._gujitanData = table;
  }

  getWujinData(): Table<EndlessRow> | null {
    return this._wujinData;
  }

  getCifuData(): Table<EndlessBlessingRow> | null {
    return this._cifuData;
  }

  getPortalData(): Table<EndlessPortalRow> | null {
    return this._portalData;
  }

  getGujitanData(): Table<EndlessAltarRow> | null {
    return this._gujitanData;
  }

  getWujinDataById(id: Cell): EndlessRow | undefined {
    return find(this._wujinData, id, 'wujinshilian表没有此数据--id:');
  }

  getWujinCifuById(id: Cell): EndlessBlessingRow | undefined {
    return find(this._cifuData, id, 'wujinshilian_cifu表没有此数据--id:');
  }

  getWujinPortalById(id: Cell): EndlessPortalRow | undefined {
    return find(this._portalData, id, 'wujinshilian_portal表没有此数据--id:');
  }

  getWujinGujitanById(id: Cell): EndlessAltarRow | undefined {
    return find(this._gujitanData, id, 'wujinshilian_gujitan表没有此数据--id:');
  }

  /** The mode's settings. */
  getZoData(): TowerSettingsRow | undefined {
    const row = use('LocalConfig').mSLD.getZoDataById(2);
    if (!row) showTip(GetTextUtil.gettext('shilianta_zo表没有此数据--id:2'));
    return row;
  }

  /** The point is the last of its stage. */
  lastPointById(id: Cell): boolean {
    return toInt(id) % POINTS === LAST_POINT;
  }

  /** The point is the last of all. */
  lastLevelById(id: Cell): boolean {
    return this._wujinData !== null && toInt(id) === this._wujinLastId;
  }

  /** The first point of the stage after this point's. */
  nextPointById(id: Cell): EndlessRow | undefined {
    return this._wujinData ? this.getWujinDataById((Math.floor(toInt(id) / POINTS) + 1) * POINTS + 1) : undefined;
  }

  lastPoint(): boolean {
    return this.lastPointById(current());
  }

  lastLevel(): boolean {
    return this.lastLevelById(current());
  }

  nextPoint(): EndlessRow | undefined {
    return this.nextPointById(current());
  }

  /** The point with the highest id, however many caption rows the table has. */
  getLastPoint(): EndlessRow | undefined {
    return list<EndlessRow>(this._wujinData ?? NO_ROWS, hasKey).at(-1);
  }

  /** Currency held: banked and of this run. */
  getCfdTotal(): number {
    const { wjsl_cfd, wjsl_cfd_temp } = GameService.myDetail.myDetail;
    return toNumber(wjsl_cfd || 0) + toNumber(wjsl_cfd_temp || 0);
  }

  /** Currency won from monsters in this run. */
  getCfdMonster(): number {
    return toNumber(GameService.myDetail.myDetail.wjsl_cfd_temp_kill || 0);
  }

  getCfdBase(id: Cell): number {
    return this.baseOf(this.getWujinDataById(id), id);
  }

  getCfdBase2(): number {
    return this._wujinData ? this.getCfdBase(current()) : 0;
  }

  /** What the point after the current one gives; the last one stays. */
  getCfdBase3(): number {
    if (!this._wujinData) return 0;
    const id = current();
    if (this.lastLevelById(id)) return this.getCfdBase(id);
    return this.baseOf(this.lastPointById(id) ? this.nextPointById(id) : this.getWujinDataById(id + 1), id);
  }

  /** Interest on the currency held. */
  getCfdExtra(): number {
    if (!this.initLixi()) return 0;
    const steps = Math.floor((this.getCfdTotal() - this.lixiBase) / this.lixiAdd);
    return steps > 0 ? Math.min(steps * this.lixiGet, this.lixiMax) : 0;
  }

  /** Tells how the interest is paid; empty when the settings couldn't be read. */
  getRuleTip(): string {
    return this.initLixi() ? this.lixiTip : '';
  }

  /** Reads the interest settings, once; after a failed reading the defaults hold. */
  initLixi(): boolean {
    if (this.lixiInit) return true;
    this.lixiInit = true;
    const settings = this.getZoData();
    if (!settings) return false;
    const parts = toParts(settings.lixi);
    const [base, step, gain, most] = parts.map(toNumber) as [number, number, number, number];
    const fault = !parts.length
      ? GetTextUtil.gettext('shilianta_zo表的没填写lixi字段')
      : parts.length !== 4
        ? GetTextUtil.gettext('shilianta_zo表的利息填写格式不对')
        : !(step > 0) && GetTextUtil.gettext('shilianta_zo表填写的参数有问题！');
    if (fault) {
      showTip(fault);
      return false;
    }
    this.lixiBase = base;
    this.lixiAdd = step;
    this.lixiGet = gain;
    this.lixiMax = most;
    this.lixiTip = GetTextUtil.gettext(RULE, [base, step, gain, most]);
    return true;
  }

  private baseOf(row: EndlessRow | undefined, id: Cell): number {
    if (!row) return 0;
    if (!toNumber(row.cifu)) showTip(GetTextUtil.gettext('wujinshilian表id:{0}---cifu字段出错', [id]));
    return toNumber(row.cifu) || 0;
  }
}

/** The point that the player is on. */
const current = (): number => GameService.copy.endlessIndex;

/** A row, or a tip that it is missing; a table that hasn't arrived is no fault of the row. */
function find<R>(table: Table<R> | null, id: Cell, missing: string): R | undefined {
  const row = table?.[id];
  if (table && !row) showTip(GetTextUtil.gettext(missing) + id);
  return row;
}
