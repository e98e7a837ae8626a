import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Command } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import type { BaseService } from '@/core/services/BaseService';
import { gettext } from '@/core/text/GetTextUtil';
import { untilMidnight } from '@/core/time/untilMidnight';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ev, listen } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIList, UILoader, UIObject, UIText } from '@/engine/ui';
import { explain } from '@/ui/widgets/explain';
import { reachFrame } from '@/ui/widgets/reachBottom';
import { ScreenPart } from '@/ui/windows/ScreenPart';

/** A day of the sheet, as tables have it; `rewards` is a gift. */
export interface DayRow {
  id: number;
  day: number;
  rewards: number;
  text: string;
  /** The picture of the grand prize, without its ending. */
  png?: Cell;
}

export interface SignInRecord {
  /** Days signed in on. */
  day: number;
  /** By day: 0 until its reward is claimed. */
  list?: Record<number, number>;
}

/** What differs between the sheets. */
export interface SignInProfile {
  command: Command;
  service(): BaseService;
  /** Asks for the state; the answer comes under `command`. */
  ask(): void;
  claim(row: DayRow, index: number): void;
  /** Fourteen rows in the order of their days. */
  rows(): readonly DayRow[];
  record(): SignInRecord | null | undefined;
  showTime(field: UIText): void;
  /** False without the dates of the event; nothing is drawn then. */
  isDated?(): boolean;
  /** The text for the days signed in on, in its colours. */
  total?: string;
  /** The list has the last day too. */
  listsAll?: boolean;
  /** The list shows the first day as reached before the server has counted it. */
  opensFirstDay?: boolean;
  /** No more days than that are shown as signed in on. */
  mostDays?: number;
  /** A day that the record lacks counts as unclaimed. */
  claimsMissing?: boolean;
  /** A cell claims by its button and explains its reward by the icon; without that, a tap anywhere does either. */
  hasButtons?: boolean;
  /** The address of the grand prize's picture, in place of its icon. */
  grandPicture?(row: DayRow): string;
  /** The glow of a day that can be claimed, in the list and in the last day's cell. */
  glow: readonly [effect: number, x: number, y: number];
  lastGlow: readonly [effect: number, x: number, y: number];
}

/** Addresses of the grounds and of the stamps on what is claimed. */
export interface SheetPictures {
  day: string;
  stamp: string;
  lastDay: string;
  lastStamp: string;
}

/** See `dayCell` and `lastDayCell` in `content/ui/kit/activities/signIn`. */
export type DayView = UIComponent & {
  m_ground: UILoader;
  m_icon: UILoader;
  m_caption: UIText;
  m_count: UIText;
  m_btn_claim: UIObject;
  m_stamp: UILoader;
  m_glow: UIComponent;
};

export interface SheetView {
  m_days: UIList;
  m_last: UIComponent;
  m_time: UIText;
  m_total: UIText;
}

type DayState = 'locked' | 'claimable' | 'claimed';

interface Day {
  row: DayRow;
  index: number;
  state: DayState;
  item: number;
  num: number;
}

const LAST = 13;
const GLOW_CYCLE = 1000;
const MINUTE = 60_000;

/** Fourteen days with a reward each, the last one large: every day on which the player signs in opens one. */
export class SignInSheet extends ScreenPart {
  private isFirst = false;
  private readonly shown = new WeakMap<UIObject, Day>();

  constructor(
    private readonly view: SheetView,
    private readonly profile: SignInProfile,
    private readonly pictures: SheetPictures,
  ) {
    super();
    view.m_days.setRenderer(this.drawDay, this);
    reachFrame(view.m_days);
    this.setUp(view.m_last as DayView, pictures.lastDay, pictures.lastStamp);
  }

  override initEvent(): void {
    super.initEvent();
    const { profile } = this;
    this.isFirst = true;
    this.eL.addServicCommand(profile.command, this.redraw as () => void, profile.service());
    profile.ask();
  }

  private redraw(): void {
    const { profile, view } = this;
    const record = profile.record();
    const rows = profile.rows();
    if (!record) console.warn(`data${profile.command} is null`);
    if (!record || !rows.length || profile.isDated?.() === false) return;
    this.tellTime();
    this.eL.every(MINUTE, this.tellTime);
    view.m_days.numItems = profile.listsAll ? rows.length : rows.length - 1;
    const signed = this.signed(record);
    view.m_total.text = gettext(profile.total ?? '已累计签到[color=#f9bf66]{0}[/color]天', signed);
    if (this.isFirst) view.m_days.scrollToView(firstOpen(record), true, true);
    this.isFirst = false;
    this.drawLast(rows[LAST], signed, record);
  }

  private tellTime(): void {
    this.profile.showTime(this.view.m_time);
  }

  private signed({ day }: SignInRecord): number {
    return Math.min(Number(day) || 0, this.profile.mostDays ?? Number.POSITIVE_INFINITY);
  }

  private drawDay(index: number, view: UIComponent): void {
    const { profile, pictures } = this;
    const record = profile.record()!;
    const row = profile.rows()[index]!;
    const days = Math.max(Number(record.day) || 0, profile.opensFirstDay ? 1 : 0);
    const value = Number(record.list?.[row.day] ?? (profile.claimsMissing ? 0 : 1));
    const state = days < Number(row.day) ? 'locked' : value === 0 ? 'claimable' : 'claimed';
    if (!this.shown.has(view)) this.setUp(view as DayView, pictures.day, pictures.stamp);
    this.draw(view as DayView, row, index, state, profile.glow);
    (view as DayView).m_icon.grayed = state === 'claimed';
  }

  private drawLast(row: DayRow | undefined, signed: number, record: SignInRecord): void {
    if (!row) return;
    const { profile } = this;
    const last = this.view.m_last as DayView;
    const isClaimed = Number(record.list?.[row.day]) === 1;
    const state = signed < Number(row.day) ? 'locked' : isClaimed ? 'claimed' : 'claimable';
    this.draw(last, row, LAST, state, profile.lastGlow);
    const picture = profile.grandPicture?.(row);
    if (picture) last.m_icon.url = picture;
    last.m_count.visible = !picture;
  }

  private setUp(cell: DayView, ground: string, stamp: string): void {
    cell.m_ground.url = ground;
    cell.m_stamp.url = stamp;
    const on = (target: UIObject, act: (day: Day) => void) =>
      listen(target, Ev.TAP, (touch: TouchInfo) => {
        touch.stopPropagation();
        const day = this.shown.get(cell);
        if (day) act.call(this, day);
      });
    if (this.profile.hasButtons) {
      on(cell.m_btn_claim, this.claim);
      on(cell.m_icon, this.explain);
    } else on(cell, (day) => (day.state === 'claimable' ? this.claim(day) : this.explain(day)));
  }

  private draw(cell: DayView, row: DayRow, index: number, state: DayState, glow: SignInProfile['glow']): void {
    const [entry = ''] = LocalConfig.mGift.getGift(row.rewards)?.items ?? [];
    const [item = 0, num = 0] = entry.split(';').map(Number);
    if (!entry) console.warn('奖励配置为空！', row.id);
    this.shown.set(cell, { row, index, state, item, num });
    cell.subject = `${row.day} ${state}`;
    cell.getController('state')!.selectedPage = state;
    cell.m_icon.url = LocalConfig.getItemLInfo(item)?.getIconUrl_110() ?? '';
    cell.m_count.text = entry ? gettext('x{0}', num) : '';
    cell.m_caption.text = row.text;
    ItemCells.addredPoint(cell, state === 'claimable');
    const key = `DLGET${index}`;
    this.eL.removeEffect(key);
    const [effect, x, y] = glow;
    if (state === 'claimable') this.eL.loopEffect(cell.m_glow, effect, x, y, key, GLOW_CYCLE, 1);
  }

  private claim({ row, index, state }: Day): void {
    if (state === 'claimable') this.profile.claim(row, index);
  }

  private explain({ item, num }: Day): void {
    if (item) explain({ entry: item, num });
  }
}

/** The place of the first day that isn't claimed; the last one doesn't count. */
function firstOpen({ list = {} }: SignInRecord): number {
  const days = Object.keys(list).map(Number);
  const first = days.find((day) => Number(list[day]) === 0 && day !== days.length);
  return first === undefined ? 0 : first - 1;
}

/**
 * For `showTime`: days and hours to an end, by the device's calendar. What ends at midnight has its
 * last day before that.
 */
export function writeDaysLeft(field: UIText, end: number): void {
  const [days, hours] = untilMidnight(OtherUtil.GetDIFDay(end - 1));
  if (days < 0) field.text = gettext('活动已结束');
  else if (days === 0) field.text = gettext('活动倒计时：[color=#85eac3]{0}[/color]时后结束', hours);
  else
    field.text = gettext('活动倒计时：[color=#85eac3]{0}[/color]天[color=#85eac3]{1}[/color]时后结束', [days, hours]);
}
