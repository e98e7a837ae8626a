import { GEvent } from '@/core/events/GEvent';
import { openModule } from '@/core/openModule';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';

/** TODO(activities): `level` and `end` (milliseconds) stand in for the table of activity times. */
interface ActivityState {
  id: number;
  type: number;
  level?: number;
  end?: number;
}

const DOOR_STYLES: Readonly<Record<number, string>> = { 1: 'xh_', 2: 'hh_', 3: 'mw_', 4: 'lj_' };

/** Which timed activities are open. The main city asks by id for all four events of its centre door. */
export class huodongRule {
  static readonly no_huodong = 0;
  static readonly XINGHONG_ID = 1;
  static readonly HUANGHUN_ID = 2;
  static readonly MIWU_ID = 3;
  static readonly LINGJIAN_ID = 4;
  static readonly STATE_HD_CLOSE = 0;
  static readonly STATE_HD_LOCK = 1;
  static readonly STATE_HD_OPEN = 2;
  static readonly WIN_fafuweng = 'dafuweng';
  static readonly WIN_MiWu = 'miwuqundao';
  static readonly WIN_LINGJIAN = 'lingjian';
  static readonly FUWENG_ID = 2;
  static readonly BAOXIANG_ID = 5;
  static readonly RDOMAIN_ID = 6;
  private static made: huodongRule | null = null;

  static get I(): huodongRule {
    return (this.made ??= new huodongRule());
  }

  static stand_huodong_jump(key: string, param: unknown = 0): void {
    openModule(key, param);
  }

  static toMiWu(): void {
    huodongRule.stand_huodong_jump(huodongRule.WIN_MiWu);
  }

  static toRDomain(): void {
    huodongRule.stand_huodong_jump('RDomain');
  }

  /** Event names by goods id. TODO(activities): the events register their currencies here. */
  private readonly currencyEvents: Record<string, string> = {};
  private _hd_state: Record<number, ActivityState> = {};
  private readonly _hd_door_state_cur: Record<number, number> = {};

  setHdState(reply: { list: Record<string, ActivityState> }): void {
    for (const state of Object.values(reply.list)) this._hd_state[state.id] = state;
    GEvent.event.notifyEvent(GEvent.HUO_DONG_STATE);
  }

  getCurrentId(): number {
    return Number(Object.keys(DOOR_STYLES).find((id) => this.getHdOpen(Number(id))) ?? huodongRule.no_huodong);
  }

  updateState_hd(id: number): void {
    const isUnlocked = GameService.myDetail.myDetail.level >= (this._hd_state[id]?.level ?? 0);
    const running = isUnlocked ? huodongRule.STATE_HD_OPEN : huodongRule.STATE_HD_LOCK;
    this._hd_door_state_cur[id] = this.getHdOpen(id) ? running : huodongRule.STATE_HD_CLOSE;
  }

  getState_door(id: number): number {
    return this._hd_door_state_cur[id] ?? huodongRule.STATE_HD_CLOSE;
  }

  huodong_style(id: number): string {
    return DOOR_STYLES[id] ?? '';
  }

  huodong_tip(_id: number): string {
    return GetTextUtil.gettext('活动暂未开启');
  }

  timeStamp_end(id: number): number {
    return this._hd_state[id]?.end ?? 0;
  }

  leaveTime_Icon(id: number): string {
    const seconds = Math.floor((this.timeStamp_end(id) - GameService.getServerTime()) / 1000);
    return seconds > 0 ? StringUtil.timeViewStr(seconds) : '';
  }

  isEnd_hd(id: number): boolean {
    return !this.getHdOpen(id);
  }

  /** TODO(activities): whether the autumn festival runs. */
  validity_gqbb(): boolean {
    return false;
  }

  /** Raises the event that an activity has registered for its currency. */
  flash_GWHD_HDDJ(itemId: string, count: number): void {
    const event = this.currencyEvents[itemId];
    if (event) GEvent.event.notifyEvent(event, count);
  }

  /** How much of the box's currency the player holds. TODO(activities): the box names its currency. */
  huobi_baoxiang(): number {
    return 0;
  }

  getHdOpen(id: number): boolean {
    return Number(this._hd_state[id]?.type) > 0;
  }

  isOpen_FuWeng(): boolean {
    return this.getHdOpen(huodongRule.FUWENG_ID);
  }

  isOpen_MiWu(): boolean {
    return this.getHdOpen(huodongRule.MIWU_ID);
  }

  isOpen_Romain(): boolean {
    return this.getHdOpen(huodongRule.RDOMAIN_ID);
  }

  /** TODO(activities): the fog island's rank has a closing time of its own. */
  timeStamp_miwu_rank(): number {
    return this.timeStamp_end(huodongRule.MIWU_ID);
  }

  rankCloseStr_MiWu(): string {
    return this.leaveTime_Icon(huodongRule.MIWU_ID);
  }

  /** The box of festival activities. */
  isOpen_baoxiang(): boolean {
    return this.getHdOpen(huodongRule.BAOXIANG_ID);
  }

  /** TODO(activities): 1 to 3 while an event has its own music in the city. */
  getMainMusicTheme(): number {
    return 0;
  }

  tips_FuWeng(): string {
    return GetTextUtil.gettext('活动暂未开启');
  }

  tips_baoxiang(): string {
    return GetTextUtil.gettext('活动暂未开启');
  }
}

const classes = provide({ huodongRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
