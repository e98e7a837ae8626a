/*
 * Reports the prayer tree's yield and counts down to the moment it is full. initModule does the
 * sums from the record and the config tables, fills the card and starts the countdown. From then
 * on a timer loop lowers the seconds and rewrites one label until it reaches zero. The loop
 * belongs to this window and has to be stopped before the view goes.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { Ev, listen, unlisten } from '@/engine/events';
import { view } from '@/engine/ui';
import { NewUIWin, type ShownBy } from '@/ui/windows';

const VIEW = view('common', 'qfss_tc');
const HOUR = 3_600_000;
/** Hours that a full tree counts for. */
const FULL_HOURS = 10;
const SHARE = 10_000;
/**
 * Marks that no timer loop is running.
 */
const NONE = -1;

/** What the prayer tree did while the player was away; times in milliseconds since 1970. */
export interface OfflineRecord {
  /** The tree's row. */
  id: number | string;
  time: number;
  /** The time of the last collection. */
  get_time: number;
  zhengZhanLevel: number;
  gjsy_jinZhuLevel: number;
}

/** Tells a player who comes back what the prayer tree has borne, and leads there. */
export class OfflineWindow extends NewUIWin<ShownBy<typeof VIEW>> {
  private seconds = 0;
  private _tid = NONE;

  constructor() {
    super(VIEW);
    this.packageName = 'qifushenshu';
    this.contentPane = this._viewComp;
    this._viewComp.m_tc_1.url = this.getUIPng('tc_1');
    this._viewComp.m_jjk.url = this.getUIPng('jjk');
  }

  override initModule({ id, time, get_time, zhengZhanLevel, gjsy_jinZhuLevel }: OfflineRecord): void {
    const tree = LocalConfig.qifushenshu[id];
    if (!tree) return;
    const { mCopy } = LocalConfig;
    // The experience rate is read from the row one above the player's level; without that row it
    // is 0.
    const perMinute = Number(mCopy.getGuajiSyByZZ(Number(zhengZhanLevel) + 1)?.exp ?? 0);
    const bonus = gjsy_jinZhuLevel > 0 ? Number(mCopy.getGuajiBossByZZ(gjsy_jinZhuLevel)?.add ?? 0) : 0;
    // Bonus and tree share are in ten-thousandths. With 100 a minute, a bonus of 2000 and a tree
    // share of 5000, this is 60 * 120 * 0.5 = 3600 an hour.
    const perHour = 60 * (perMinute + (perMinute * bonus) / SHARE) * (tree.exp / SHARE);
    const reward = (hours: number) => `${LocalConfig.getItemLInfo(tree.wupin)?.name}+${tree.num * hours}`;
    // Rounding to 12 digits removes the tiny errors of binary fractions from the text.
    const experience = (hours: number) => Number((perHour * hours).toPrecision(12));
    const now = GameService.getServerTime();
    // Whole hours from the tree's start to a moment, never below 0. Once the tree's full time has
    // passed, the result is FULL_HOURS.
    const hoursAt = (moment: number) => {
      const elapsed = moment - time;
      return elapsed >= tree.time ? FULL_HOURS : Math.max(0, Math.floor(elapsed / HOUR));
    };

    const { m_n0: card } = this._viewComp;
    card.m_n2.text = tree.name;
    OtherUtil.SetNewCommonItem(card.m_n1, LocalConfig.getItemLInfo(tree.goods));
    card.m_n3.text = GetTextUtil.gettext('{0}/小时\n经验+{1}/小时', [reward(1), experience(1)]);
    // Both moments are rounded down before subtracting. Collected after 2.5 hours and now at 5.2,
    // a tree not yet full gives 5 - 2 = 3 hours.
    const earned = hoursAt(now) - hoursAt(get_time);
    card.m_n4.text = GetTextUtil.gettext('累计奖励:{0};{1}经验', [reward(earned), experience(earned)]);
    this.countFrom(Math.max(0, (tree.time - (now - time)) / 1000));
  }

  override initEvent(): void {
    const { m_n1, m_n4 } = this._viewComp;
    listen(m_n1, Ev.TAP, this.collect, this);
    listen(m_n4, Ev.TAP, this.closeWindow, this);
  }

  /**
   * The handlers and receiver must be the same as in initEvent, or the listeners would stay. After
   * disposal there is nothing left to detach from.
   */
  override stopEvent(): void {
    if (this.disposed) return;
    unlisten(this._viewComp.m_n1, Ev.TAP, this.collect, this);
    unlisten(this._viewComp.m_n4, Ev.TAP, this.closeWindow, this);
  }

  override destroy(): void {
    // Stops the loop first, since its next tick would write to a view that is gone.
    this.stopCounting();
    super.destroy();
    this.dispose();
  }

  /** Opening the tree closes this window. */
  private collect(): void {
    OtherUtil.loadModuleRes('qifushenshu');
    this.closeWindow();
  }

  private countFrom(seconds: number): void {
    // A second call replaces the running loop; two loops would count twice as fast.
    this.stopCounting();
    this.seconds = seconds;
    this.showTime();
    if (seconds > 0) this._tid = App.timer.doLoop(1000, this.countDown, this);
  }

  private countDown(): void {
    this.seconds--;
    // The loop ends before the last showTime, which then writes that the reward is full.
    if (this.seconds <= 0) this.stopCounting();
    this.showTime();
  }

  private showTime(): void {
    this._viewComp.m_n5.text =
      this.seconds > 0 ? StringUtil.SecondToTime(this.seconds) : GetTextUtil.gettext('奖励已满');
  }

  private stopCounting(): void {
    if (this._tid !== NONE) App.timer.clearTimer(this._tid);
    this._tid = NONE;
  }
}
