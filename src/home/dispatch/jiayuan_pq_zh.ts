/*
 * Shows a mission that has been sent out, with its party, rewards, chance and time left. `setData`
 * fills in what stays the same, and `updateInfo` sets the buttons and the status text at the start
 * and at each `PAIQIAN_JUDIANINFO`. A recall waits for `PAIQIAN_ZHAOHUI` before the window closes,
 * whereas a claim closes it at once. The time is only read from the point here, never counted
 * down.
 */
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { PaiQianData } from './PaiQianData';
import { PaiQianPoint, PaiQianState } from './PaiQianPoint';
import { FactorList, fillRewards, slotList } from './parts';
import { partyChance, showProbText } from './partyChance';

const VIEW = view('jiayuanxitong', 'kpqtk4');

/** A mission that runs, with the way to call it off, or one that has just ended. */
export class jiayuan_pq_zh extends GameWindowC<ShownBy<typeof VIEW>> {
  /**
   * No tap handler is passed, unlike in the window where the party is chosen: it can't be changed
   * here.
   */
  private readonly party = slotList(this._viewComp.m_n18, this);
  private readonly factors = new FactorList(this._viewComp.m_n37, this.eL);
  /**
   * Kept in the form the caller gave, text or number; as a key of `info.point` both find the same
   * entry.
   */
  private place: string | number = '1';
  private point = new PaiQianPoint();
  /** Whom the player has called back. */
  private recalled: string | number = '';

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    this._isUseOpenEffect = false;
    this._viewComp.m_bg.url = this.getUIPng('bsc_6');
  }

  setData({ id }: { id: string | number }): void {
    this.place = id;
    this.takePoint();
    const { title, des, rewards_jc, rewards_ew, js } = this.point;
    const { m_n1, m_n9, m_n10, m_n12, m_n22 } = this._viewComp;
    m_n1.text = title;
    m_n22.text = des;
    m_n9.text = '';
    fillRewards(m_n12, [...rewards_jc, ...rewards_ew]);
    this.party.show(js);
    // The chance is worked out for the characters already on the mission, which the point holds in
    // `js`.
    const { chance, isTurned } = partyChance(this.point, js, PaiQianData.Ins.info);
    showProbText(m_n10, chance, isTurned);
    // Serves only the log below. A mission without factors counts as matched, since `every` is
    // true for an empty list.
    const isMatched = this.point.factorData.every(({ match }) => match);
    console.log('是否符合', isMatched, isMatched ? chance - this.point.match_gailv : chance);
    console.log(' 召回界面 ===>  据点信息', this.point, this.point.getCurrTime);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n11, m_n21, m_n30, m_n38 } = this._viewComp;
    this.markEvent(m_n11, this.recall);
    this.markEvent(m_n38, this.claim);
    for (const target of [m_n21, m_n30]) this.markEvent(target, this.leave);
    this.eL.addNotifyEvent(GEvent.PAIQIAN_ZHAOHUI, this.onRecalled);
    this.eL.addNotifyEvent(GEvent.PAIQIAN_JUDIANINFO, this.updateInfo);
    this.eL.atStop(() => this.factors.show([]));
    // The factors are shown here and not in `setData`, once the events have begun, because
    // `FactorList` works with `eL`; the handler above empties them when the events stop.
    this.factors.show(this.point.factorData);
    this.updateInfo();
  }

  private takePoint(): void {
    this.point = PaiQianData.Ins.info.point[this.place] ?? new PaiQianPoint();
  }

  private updateInfo(): void {
    this.takePoint();
    // Stopped for every state and started again only for a running mission, so the timer can't
    // overwrite the texts for a finished one.
    this.eL.cancel(this.updateTime);
    const state = this.point.getState;
    const { m_n9, m_n11, m_n38 } = this._viewComp;
    m_n11.visible = state === PaiQianState.doing;
    m_n38.visible = state === PaiQianState.gift;
    if (state === PaiQianState.doing) {
      // Called once directly, so the text doesn't stay blank until the first second has passed.
      this.updateTime();
      this.eL.every(1000, this.updateTime);
    }
    if (state === PaiQianState.gift) m_n9.text = gettext('已完成派遣任务');
    if (state === PaiQianState.end) m_n9.text = gettext('已结束派遣任务');
  }

  /** The map steps the time that is left. */
  private updateTime(): void {
    this._viewComp.m_n9.text = gettext('剩余完成时间：{0}', [
      StringUtil.timeStamp3(Math.max(0, this.point.getCurrTime)),
    ]);
  }

  private recall(): void {
    // The button is hidden in other states, but the point is asked again at the tap, and nothing
    // is sent unless the mission still runs.
    if (this.point.getState !== PaiQianState.doing) {
      use('SystemAlert').showTip(gettext('任务不在进行中'));
      return;
    }
    // Noted before the request, because `setData` may put another mission into `place` before the
    // answer comes.
    this.recalled = this.place;
    PaiQianData.Ins.reqCancel(this.place);
  }

  private claim(): void {
    if (this.point.getState !== PaiQianState.gift) {
      use('SystemAlert').showTip(gettext('领取失败'));
      return;
    }
    // The events stop before the request goes out, so this window doesn't react to what the answer
    // sets off. `place` keeps its value after the window is hidden.
    this.leave();
    PaiQianData.Ins.reqGift(this.place);
  }

  private onRecalled(): void {
    use('SystemAlert').showTip(gettext('召回成功'));
    // Closes only if the window doesn't show another mission by now.
    if (this.recalled === this.place) this.leave();
  }

  private leave(): void {
    this.stopEvent();
    this.hide();
  }
}
