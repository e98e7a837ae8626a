import { type Cell, toInt, toParts, toStamp } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Table } from '@/config/archive/store';
import { type EventWith, GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { openTarget } from '@/core/openModule';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { keepReplies } from '@/core/services/shared';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { closeAccess, showAccess } from '@/ui/loader/HeldWindows';

/** A timed event. All servers share its dates, and each decides whether the event runs there. */
export interface EventTimeRow {
  id: number;
  /** Who may take part: 1|level, 2|chapter;stage, 3|floor of the abyss. */
  open: string;
  /** Start, end, and the close of its ranking. */
  time1: string;
  time2: string;
  time3: string;
  /** The item that it draws with, if any. */
  huobi: Cell;
}

/** What the server says of an event. */
const CLOSED = 0;
const RUNS = 1;

const LEVEL = 1;
const STAGE = 2;
const FLOOR = 3;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    HUO_DONG_STATE: [];
  }
}

/** Which timed events are open, for whom and how long. */
export class huodongRule {
  static readonly no_huodong = 0;
  /** The events that can own the city's centre door. */
  static readonly XINGHONG_ID = 1;
  static readonly HUANGHUN_ID = 2;
  static readonly MIWU_ID = 3;
  static readonly LINGJIAN_ID = 4;
  static readonly BAOXIANG_ID = 5;
  static readonly RDOMAIN_ID = 6;
  /** Has dates of its own, and takes the place of the dice board (`HUANGHUN_ID`) while it runs. */
  static readonly SANDS_ID = 7;
  static readonly GQBB_ID = 8;
  static readonly STATE_HD_CLOSE = 0;
  static readonly STATE_HD_LOCK = 1;
  static readonly STATE_HD_OPEN = 2;
  static readonly WIN_fafuweng = 'dafuweng';
  static readonly WIN_MiWu = 'miwuqundao';
  static readonly WIN_LINGJIAN = 'lingjian';
  private static made: huodongRule | null = null;

  static get I(): huodongRule {
    return (this.made ??= new huodongRule());
  }

  static stand_huodong_jump(key: string, param: unknown = 0): void {
    openTarget(key, param);
  }

  /** Back to the stage map, in the form that it was left in. */
  static toMiWu(): void {
    huodongRule.stand_huodong_jump(huodongRule.WIN_MiWu, use('FogIslandData').I.mapForm);
  }

  static toRDomain(): void {
    huodongRule.stand_huodong_jump('RDomain', use('RuinedDomainData').I.mapForm);
  }

  /** What holds a single window; registries with several are made with `holding`. */
  readonly show_access = showAccess;
  readonly close_access = closeAccess;
  private currentId = huodongRule.no_huodong;
  private _xls_hd_time: Table<EventTimeRow> | null = null;
  private readonly _hd_state: Record<number, number> = {};
  /** The doors' states at the last two updates. */
  private readonly _hd_door_state_cur: Record<number, number> = {};
  private readonly _hd_door_state_last: Record<number, number> = {};
  /** Event names by item. */
  private readonly _map_huobi: Record<string, EventWith<[count: number]>> = {};

  parse_hd_time(table: Table<EventTimeRow>): void {
    this._xls_hd_time = table;
  }

  setHdState({ list }: AnswerOf<12000>): void {
    for (const { id, type } of Object.values(list)) this._hd_state[id] = Number(type);
    this.currentId =
      Object.keys(DOORS)
        .map(Number)
        .find((id) => this.getHdOpen(id)) ?? huodongRule.no_huodong;
    GEvent.event.notifyEvent(GEvent.HUO_DONG_STATE);
  }

  /** The event behind the centre door. */
  getCurrentId(): number {
    return this.currentId;
  }

  /** Which board the dice board's door, windows and messages belong to now. */
  boardInPlay(): number {
    const { SANDS_ID, HUANGHUN_ID } = huodongRule;
    return this._hd_state[SANDS_ID] === RUNS ? SANDS_ID : HUANGHUN_ID;
  }

  /** The event runs. */
  getHdOpen(id: number): boolean {
    return this._hd_state[this.inPlay(id)] === RUNS;
  }

  isEnd_hd(id: number): boolean {
    return !this.getHdOpen(id);
  }

  isEnd_XingHong(): boolean {
    return this.isEnd_hd(huodongRule.XINGHONG_ID);
  }

  /** The player has come far enough for it. */
  getHdUnlock(id: number): boolean {
    const row = this.rowOf(id);
    if (!row) return false;
    const { shenyuan_highest, level } = GameService.myDetail.myDetail;
    const [kind, value = ''] = toParts(row.open, '|');
    switch (toInt(kind)) {
      case LEVEL:
        return level >= Number(value);
      case STAGE:
        return hasCleared(value);
      case FLOOR:
        return Number(shenyuan_highest) >= Number(value);
      default:
        return false;
    }
  }

  getState_door(id: number): number {
    const { STATE_HD_CLOSE, STATE_HD_LOCK, STATE_HD_OPEN } = huodongRule;
    if (!this.getHdOpen(id)) return STATE_HD_CLOSE;
    return this.getHdUnlock(id) ? STATE_HD_OPEN : STATE_HD_LOCK;
  }

  getXingHongState(): number {
    return this.getState_door(huodongRule.XINGHONG_ID);
  }

  getFuWengState(): number {
    return this.getState_door(huodongRule.HUANGHUN_ID);
  }

  getMiWuState(): number {
    return this.getState_door(huodongRule.MIWU_ID);
  }

  /** Notes the door's state, for who draws it. */
  updateState_hd(id: number): void {
    this._hd_door_state_last[id] = this._hd_door_state_cur[id] ?? huodongRule.STATE_HD_CLOSE;
    this._hd_door_state_cur[id] = this.getState_door(id);
  }

  updateState_XingHong(): void {
    this.updateState_hd(huodongRule.XINGHONG_ID);
  }

  updateState_FuWeng(): void {
    this.updateState_hd(huodongRule.HUANGHUN_ID);
  }

  updateState_MiWu(): void {
    this.updateState_hd(huodongRule.MIWU_ID);
  }

  /** The door's state at the update before the last. */
  getState_door_last(id: number): number {
    return this._hd_door_state_last[id] ?? huodongRule.STATE_HD_CLOSE;
  }

  getXingHongLastState(): number {
    return this.getState_door_last(huodongRule.XINGHONG_ID);
  }

  getFuWengLastState(): number {
    return this.getState_door_last(huodongRule.HUANGHUN_ID);
  }

  getMiWuLastState(): number {
    return this.getState_door_last(huodongRule.MIWU_ID);
  }

  /** The last update has changed the door's state. */
  isChangeState_door(id: number): boolean {
    return (this._hd_door_state_cur[id] ?? huodongRule.STATE_HD_CLOSE) !== this.getState_door_last(id);
  }

  isXingHongChange(): boolean {
    return this.isChangeState_door(huodongRule.XINGHONG_ID);
  }

  isFuWengChange(): boolean {
    return this.isChangeState_door(huodongRule.HUANGHUN_ID);
  }

  isMiWuChange(): boolean {
    return this.isChangeState_door(huodongRule.MIWU_ID);
  }

  /** Prefix of the door's pictures. */
  huodong_style(id: number): string {
    return DOORS[id]?.style ?? '';
  }

  style_XingHong(): string {
    return this.huodong_style(huodongRule.XINGHONG_ID);
  }

  style_FuWeng(): string {
    return this.huodong_style(huodongRule.HUANGHUN_ID);
  }

  style_MiWu(): string {
    return this.huodong_style(huodongRule.MIWU_ID);
  }

  /** Why the player can't take part. */
  huodong_tip(id: number): string {
    const [kind, value = ''] = toParts(this.isOn(id) ? this.rowOf(id)?.open : '', '|');
    if (toInt(kind) === LEVEL) return gettext('达到{0}级后开启', [value]);
    if (toInt(kind) === STAGE) return gettext('通关地下城{0}后开启', [value.replace(';', '-')]);
    if (toInt(kind) === FLOOR) return gettext('通关无光深渊{0}层后开启', [value]);
    return gettext('活动暂未开启');
  }

  tips_XingHong(): string {
    return this.huodong_tip(huodongRule.XINGHONG_ID);
  }

  tips_FuWeng(): string {
    return this.huodong_tip(huodongRule.HUANGHUN_ID);
  }

  tips_MiWu(): string {
    return this.huodong_tip(huodongRule.MIWU_ID);
  }

  tips_baoxiang(): string {
    return this.huodong_tip(huodongRule.BAOXIANG_ID);
  }

  /** The board can be entered, in the event or through the realms' lobby. */
  isOpen_FuWeng(): boolean {
    return this.isOpenToPlayer(huodongRule.HUANGHUN_ID);
  }

  isOpen_MiWu(): boolean {
    return this.isOpenToPlayer(huodongRule.MIWU_ID);
  }

  isOpen_Romain(): boolean {
    return this.isOpenToPlayer(huodongRule.RDOMAIN_ID);
  }

  /** The box of festival activities. */
  isOpen_baoxiang(): boolean {
    return this.isOpenToPlayer(huodongRule.BAOXIANG_ID);
  }

  // Times are milliseconds of the server's clock, and 0 without a date.

  timeStamp_start(id: number): number {
    return toStamp(this.rowOf(id)?.time1);
  }

  timeStamp_end(id: number): number {
    return toStamp(this.rowOf(id)?.time2);
  }

  /** The close of the event's ranking. */
  timeStamp_rank(id: number): number {
    return toStamp(this.rowOf(id)?.time3);
  }

  timeStamp_xinghong_end(): number {
    return this.timeStamp_end(huodongRule.XINGHONG_ID);
  }

  timeStamp_FuWeng_end(): number {
    return this.timeStamp_end(huodongRule.HUANGHUN_ID);
  }

  timeStamp_miwu_end(): number {
    return this.timeStamp_end(huodongRule.MIWU_ID);
  }

  timeStamp_Sands_end(): number {
    return this.timeStamp_end(huodongRule.SANDS_ID);
  }

  timeStamp_baoxiang_start(): number {
    return this.timeStamp_start(huodongRule.BAOXIANG_ID);
  }

  timeStamp_baoxiang_end(): number {
    return this.timeStamp_end(huodongRule.BAOXIANG_ID);
  }

  timeStamp_xinghong_rank(): number {
    return this.timeStamp_rank(huodongRule.XINGHONG_ID);
  }

  timeStamp_FuWeng_rank(): number {
    return this.timeStamp_rank(huodongRule.HUANGHUN_ID);
  }

  timeStamp_Sands_rank(): number {
    return this.timeStamp_rank(huodongRule.SANDS_ID);
  }

  timeStamp_miwu_rank(): number {
    return this.timeStamp_rank(huodongRule.MIWU_ID);
  }

  /** The time until the event ends; an empty text when it has. */
  leaveTime_Icon(id: number): string {
    return timeUntil(this.timeStamp_end(id));
  }

  leaveTime_XhIcon(): string {
    return this.leaveTime_Icon(huodongRule.XINGHONG_ID);
  }

  leaveTime_FwIcon(): string {
    return this.leaveTime_Icon(huodongRule.HUANGHUN_ID);
  }

  leaveTime_MwIcon(): string {
    return this.leaveTime_Icon(huodongRule.MIWU_ID);
  }

  leaveTime_FwMain(): string {
    return this.leaveTime_Icon(huodongRule.HUANGHUN_ID);
  }

  leaveTime_SandsMain(): string {
    return this.leaveTime_Icon(huodongRule.SANDS_ID);
  }

  rankCloseStr_FuWeng(): string {
    return timeUntil(this.timeStamp_FuWeng_rank());
  }

  rankCloseStr_Sands(): string {
    return timeUntil(this.timeStamp_Sands_rank());
  }

  rankCloseStr_MiWu(): string {
    return timeUntil(this.timeStamp_miwu_rank());
  }

  /** 0 while the ranking is open. */
  isRankClose_FuWeng(): number {
    return Number(!this.rankCloseStr_FuWeng());
  }

  isRankClose_Sands(): number {
    return Number(!this.rankCloseStr_Sands());
  }

  /** The autumn festival is over. */
  isEnd_bq(): boolean {
    return !this.validity_gqbb();
  }

  validity_gqbb(): boolean {
    return this.isOpenToPlayer(huodongRule.GQBB_ID);
  }

  timeStamp_gqbb_end(): number {
    const end = this.timeStamp_end(huodongRule.GQBB_ID);
    if (!end) console.error('hd_time_gqbb.time2 has problem');
    return end;
  }

  /** The item that the festival box draws with, and how many of it the player holds. */
  huobi_id(): number {
    return toInt(this.rowOf(huodongRule.BAOXIANG_ID)?.huobi) || 0;
  }

  huobi_baoxiang(): number {
    return OtherUtil.getShiZiHuoBi(this.huobi_id());
  }

  /** How many wishes the player can pay. */
  choujian_huodong(): number {
    return OtherUtil.getShiZiHuoBi(toParts(LocalConfig.get_ht_cjhd_choujiang02_coinTick())[0] ?? '');
  }

  /** From now on a new count of that item raises the event. */
  registHuobiUpdate(itemId: Cell, event: EventWith<[count: number]>): void {
    this._map_huobi[itemId] = event;
  }

  isRegist_huobi(itemId: Cell): number {
    return Number(itemId in this._map_huobi);
  }

  flash_GWHD_HDDJ(itemId: string, count: number): void {
    const event = this._map_huobi[itemId];
    if (event) GEvent.event.notifyEvent(event, count);
  }

  /** The city's music, by the theme numbers of the sound manager. */
  getMainMusicTheme(): number {
    return DOORS[this.currentId]?.music ?? 0;
  }

  private inPlay(id: number): number {
    return id === huodongRule.HUANGHUN_ID ? this.boardInPlay() : id;
  }

  private rowOf(id: number): EventTimeRow | undefined {
    return this._xls_hd_time?.[this.inPlay(id)];
  }

  /** Whether the event runs, or at least its lasting form is there. */
  private isOn(id: number): boolean {
    return (this._hd_state[this.inPlay(id)] ?? CLOSED) > CLOSED;
  }

  private isOpenToPlayer(id: number): boolean {
    return this.isOn(id) && this.getHdUnlock(id);
  }
}

/** By event, in the order in which they take the door: the prefix of its pictures, and the city's music. */
const DOORS: Readonly<Record<number, { style: string; music: number }>> = {
  [huodongRule.XINGHONG_ID]: { style: 'xh_', music: 1 },
  [huodongRule.HUANGHUN_ID]: { style: 'hh_', music: 2 },
  [huodongRule.MIWU_ID]: { style: 'mw_', music: 0 },
  [huodongRule.LINGJIAN_ID]: { style: 'lj_', music: 1 },
};

/** In the first cycle of the dungeon; who has come further has cleared it all. */
function hasCleared(place: string): boolean {
  const record = GameService.copy.dungeonsInfo;
  if (!record) return false;
  const [chapter = 0, stage = 0] = toParts(place).map(Number);
  const highest = 10 * Number(record.dxc_highest_zhangjie) + Number(record.dxc_highest_guanqia);
  return Number(record.dxc_highest_zhoumu) > 1 || highest >= 10 * chapter + stage;
}

function timeUntil(stamp: number): string {
  const seconds = Math.floor((stamp - GameService.getServerTime()) / 1000);
  return seconds > 0 ? StringUtil.timeViewStr(seconds) : '';
}

keepReplies({ 12000: (state) => huodongRule.I.setHdState(state) });

const classes = provide({ huodongRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
