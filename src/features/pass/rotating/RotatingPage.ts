/*
 * Shows the current period of the rotating pass as a ladder of levels and leaves item display,
 * track display and some wording to subclasses. Starting the events asks for the state; `get12860`
 * checks its period, keeps the record and redraws header, countdown and ladder. Claims go out from
 * the ladder or from "claim all", and their answer marks the rows in the kept record, redraws and
 * asks for the state anew. A subclass must call `buildLadder` before `initEvent`, which hands the
 * ladder to the listeners.
 */
import { toTime } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RotatingPassLevelRow, RotatingPassRow } from '@/config/tables/ZhanlingConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { LeaveTimeTextSecond } from '@/core/time/LeaveTimeTextSecond';
import { TimeUI } from '@/core/time/TimeUI';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIList } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { Ladder, type Rung, type RungView } from '@/ui/pass/Ladder';
import { PurchaseExpTip } from '@/ui/pass/PurchaseExpTip';
import { giftItems } from '@/ui/pass/passRewards';
import { Showcase } from '@/ui/pass/Showcase';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import type { RotatingPassState } from '../activityMessages';
import { EXP_OFFER, PACKAGE, passPicture, ROTATING } from '../views';
import { changeBackground, grantedRows, showLevel } from '../window/passParts';
import { expOffer } from './expOffer';
import { HuangjinJiangliTip_Circle } from './HuangjinJiangliTip_Circle';
import { DELUXE, GOLDEN, ownsTrack, TRACKS } from './tracks';

export type RotatingView = ShownBy<typeof ROTATING>;

const RULES = 237;
const WHOLE_TRACK = 0;
const WIDE_EFFECT = 7225;
const AN_ITEM = '1';
const A_SKIN = '2';
const NO_ROLE_BUTTON = '-1';

/** What both forms of the rotating pass's page share. */
export abstract class RotatingPage extends LazyPage<RotatingView> {
  /** The service's own record, so that the flags of a claim reach the red point at once. */
  protected state: RotatingPassState | undefined;
  protected showcase!: Showcase;
  protected abstract readonly hasDeluxe: boolean;
  private ladder!: Ladder;
  private countdown: LeaveTimeTextSecond | undefined;
  /**
   * Stops a loop: a state without a period triggers one request, and no other until a usable state
   * has come.
   */
  private hasAskedAgain = false;
  private trackTip: HuangjinJiangliTip_Circle | undefined;
  private expTip: PurchaseExpTip | undefined;

  constructor() {
    super(ROTATING);
  }

  protected initComp(view: RotatingView): void {
    this.showcase = new Showcase(view.m_portrait, view.m_touch, view.m_btn_role, PACKAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { activity } = GameService;
    // Each start of the page may ask once more, whatever happened the last time.
    this.hasAskedAgain = false;
    eL.include(this.ladder, this.showcase);
    eL.addClick(view.m_top.m_btn_help, () => moduleLoader().showExplaint1(RULES));
    eL.addClick(view.m_btn_exp, this.offerExp);
    eL.addClick(view.m_btn_all, this.claimAll);
    eL.addServicCommand(Cmd.req_12860, this.get12860, activity);
    eL.addServicCommand(Cmd.req_12862, this.get12860, activity);
    eL.addServicCommand(Cmd.req_12861, this.get12861, activity);
    eL.atStop(() => this.countdown?.stop());
    // Nobody would ask after a claim that is answered later.
    eL.atStop(() => awaits(Cmd.req_12861) && activity.req_12860());
    activity.req_12860();
  }

  override setData(): void {
    // Before any state has come the lookup uses period 0; without a row for it the page stays as
    // it is.
    const period = LocalConfig.mZhanling.get_rc_zhanling_Byid(GameService.activity.get_12860()?.qishu ?? 0);
    if (!period) return;
    const { view } = this;
    // '1|12|3|-1' shows item display with id '12' and item '3' and hides the role button. A
    // missing fourth part leaves the button visible.
    const [kind, id = '', item = '', roleButton] = String(period.gift_show).split('|');
    changeBackground(period.bj_pic);
    view.m_portrait.visible = kind === A_SKIN;
    view.m_model.visible = kind === AN_ITEM;
    view.m_btn_role.visible = roleButton !== NO_ROLE_BUTTON;
    view.m_name.text = kind === AN_ITEM ? this.showItem(id, item) : this.showcase.showSkin(id);
  }

  override destroy(): void {
    // The dialogs are made on first use and kept for later offers, so the page has to destroy them
    // itself.
    this.trackTip?.destroy();
    this.expTip?.destroy();
    super.destroy();
  }

  /** Puts a featured item on show and returns its name. */
  protected abstract showItem(id: string, item: string): string;
  /** What the page shows of the tracks that are bought. */
  protected abstract showTracks(state: RotatingPassState): void;
  protected abstract fullLevelTip(): string;

  protected buildLadder(list: UIList, preview: RungView, rungPicture: string, previewPicture: string): void {
    this.ladder = new Ladder(list, preview, {
      name: 'GIFTDOWN',
      rungPicture: passPicture(rungPicture),
      previewPicture: passPicture(previewPicture),
      effectPlace: (effect) => (effect === WIDE_EFFECT ? [-70, -60, 2.1] : [-17, -17, 2.2]),
      claim: ({ id }, track) => GameService.activity.req_12861(id, track),
    });
  }

  protected get12861(claim: AnswerOf<12861>): void {
    const { state } = this;
    if (state) {
      // Marks the rows at once instead of waiting for the next state, so the redraw below no
      // longer offers them. Rows without an entry in the list are skipped; the state asked for
      // afterwards settles them.
      for (const { flag, granted } of this.tracks) {
        for (const id of grantedRows(claim[granted])) if (state.list?.[id]) state.list[id][flag] = 1;
      }
      this.showLevels(state);
    }
    GameService.activity.req_12860();
  }

  /** `index` is 2 for the golden track and 3 for the deluxe one; the one-line form gives none. */
  protected offerTrack(index?: 2 | 3): void {
    const { state } = this;
    if (!state) return;
    const isVIP = ownsTrack(state, index === 3 ? DELUXE : GOLDEN);
    (this.trackTip ??= new HuangjinJiangliTip_Circle()).offer({ isVIP, qishu: Number(state.qishu), index });
  }

  protected offerExp(): void {
    const { state } = this;
    const period = state && periodOf(state);
    if (!state || !period) return;
    // At the top level there is nothing to buy, so a tip takes the place of the dialog.
    if (Number(state.level) >= period.level) {
      SystemAlert.showTip(this.fullLevelTip());
      return;
    }
    this.expTip ??= new PurchaseExpTip(EXP_OFFER, passPicture('new_ty.png'));
    this.expTip.open();
    this.expTip.setData(expOffer(state, period, this.tracks));
  }

  private get tracks() {
    // `DELUXE` is also the position in `TRACKS`, so the slice keeps the tracks before it and their
    // indexes still fit `ownsTrack`.
    return this.hasDeluxe ? TRACKS : TRACKS.slice(0, DELUXE);
  }

  private get12860(state: RotatingPassState | undefined): void {
    if (!state) return;
    // Without a kept state the right side is NaN, which differs from everything, so the first
    // state also takes this branch.
    if (Number(state.qishu) !== Number(this.state?.qishu)) {
      // What they sell would be of another period, or of none.
      this.trackTip?.close();
      this.expTip?.close();
      this.state = undefined;
    }
    // Period 0 or none means that the state is unusable. It is not kept, and the offers stay shut.
    if (!Number(state.qishu)) {
      if (!this.hasAskedAgain) GameService.activity.req_12860();
      this.hasAskedAgain = true;
      return;
    }
    const period = periodOf(state);
    if (!period) return;
    this.hasAskedAgain = false;
    // Takes the last row as the top level, so the rows must be in rising order. With no rows the
    // comparison is with NaN and gives false.
    const isTop = Number(state.level) >= Number(levelsOf(state).at(-1)?.level);
    this.state = state;
    showLevel(this.view.m_top, state.level, state.exp, state.needexp, isTop ? 'max/max' : undefined);
    this.view.m_slogan.url = passPicture(`${period.slogan}.png`);
    this.showTracks(state);
    this.showTimeLeft(period);
    this.showLevels(state);
  }

  private showTimeLeft({ time1, time2 }: RotatingPassRow): void {
    const { m_time: field } = this.view.m_top;
    const [start, end] = [toTime(time1), toTime(time2)];
    const now = GameService.getServerTime();
    field.text = gettext('活动倒计时：{0}', ActivityTimes.timeLeaveStr(end));
    // Outside the period the text is written once and no countdown is started.
    if (now < start || now > end) return;
    this.countdown ??= new LeaveTimeTextSecond(field, TimeUI.TIME_CIRCLE_ZHANGLING_COUNT, end);
    // The countdown is reused when the period changes, so it needs the new end each time.
    this.countdown.closeStamp = end;
    this.countdown.set_font(gettext('活动倒计时：'));
    this.countdown.start();
  }

  private showLevels(state: RotatingPassState): void {
    this.ladder.show(levelsOf(state).map((row) => this.rungOf(row, state)));
    // Judging also refreshes the red point outside the page, so it has to follow every change of
    // the flags.
    const isDue = this.judge().redPoint === 1;
    this.view.m_btn_all.subject = isDue;
    this.view.m_btn_all.grayed = !isDue;
    ItemCells.addredPoint(this.view.m_btn_all, isDue);
  }

  /**
   * With three tracks each prize shows only its first item; with two it shows all of them. The
   * effect belongs to grand rungs, and in the two-track form to the golden prize alone; a value
   * that is not a number becomes 0.
   */
  private rungOf(row: RotatingPassLevelRow, state: RotatingPassState): Rung {
    const isGrand = Number(row.dengjidajiang) === 1;
    return {
      id: Number(row.id),
      level: Number(row.level),
      reached: Number(state.level) >= row.level,
      isGrand,
      prizes: this.tracks.map(({ gift, flag }, track) => ({
        items: giftItems(row[gift]).slice(0, this.hasDeluxe ? 1 : undefined),
        owned: ownsTrack(state, track),
        claimed: Number(state.list?.[row.id]?.[flag]) === 1,
        effect: isGrand && (this.hasDeluxe || track === GOLDEN) ? Number(row.dj_tx) || 0 : 0,
      })),
    };
  }

  /** Also refreshes the pass's red point. */
  private judge() {
    return use('JudgeRedPoint_Win').getInstance().judgeZhanLingCicle(this.hasDeluxe);
  }

  /** One press claims one track: that of the earliest reward. */
  private claimAll(): void {
    const found = this.judge();
    // The position in `TRACKS` is the track number the request needs. -1 means that nothing is due
    // and leads to the tip.
    const track = TRACKS.findIndex(({ flag }) => found[flag] === 1);
    if (track >= 0) GameService.activity.req_12861(WHOLE_TRACK, track);
    else SystemAlert.showTip(gettext('当前没有奖励可领取！'));
  }
}

const periodOf = ({ qishu = 0 }: RotatingPassState) => LocalConfig.mZhanling.get_rc_zhanling_Byid(qishu);
const levelsOf = ({ qishu = 0 }: RotatingPassState) => LocalConfig.mZhanling.get_rc_zhanling_dengji_Byzl_id(qishu);
