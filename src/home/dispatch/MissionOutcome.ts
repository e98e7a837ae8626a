/*
 * Shows what one claimed mission brought, in a success or a failure window built on a common base
 * class. `PaiQianPanelMgr` opens one of the two with a claimed result, and `setData` fills in the
 * stronghold's name, the grade badge and both kinds of rewards. The close button hides the window
 * and then asks the manager for the next result.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { view } from '@/engine/ui';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { type ClaimedMission, PaiQianPanelMgr } from './PaiQianPanelMgr';
import { gradeBadge, missionRewards, PaiQianRewardsType } from './PaiQianPoint';
import { fillRewards } from './parts';

const WON = view('jiayuanxitong', 'pqcg');
const FAILED = view('jiayuanxitong', 'pqcg_sb');

/** Between the badge and the name of the stronghold. */
const GAP = 8;

/** What a claimed mission brought. Closing it shows the next one. */
class MissionOutcome extends GameWindowC<ShownBy<typeof WON>> {
  constructor(source: typeof WON, background: string) {
    super(source);
    this.packageName = source.packageName;
    this._isUseOpenEffect = false;
    this._viewComp.m_bg.url = this.getUIPng(background);
  }

  setData({ jd_id, rw_id, rewards_jc, rewards_ew }: ClaimedMission): void {
    const { m_name, m_badge, m_list } = this._viewComp;
    const badge = gradeBadge(LocalConfig.mPaiQian.getRenWuById(rw_id)?.jibie);
    m_name.text = LocalConfig.mPaiQian.getJuDianById(jd_id)?.name ?? '';
    m_badge.url = badge ? this.getUIPng(badge) : '';
    const left = m_badge.width + GAP;
    // Centres badge, gap and name as one group over the list. With a list at 100 that is 400 wide,
    // a badge of 40 and a text of 152, the badge goes to (200 + 400 - 48 - 152) / 2 = 200 and the
    // name to 248. The name's text must be set before, as its width counts here.
    m_badge.x = (m_list.x * 2 + m_list.width - left - m_name.textWidth) / 2;
    m_name.x = m_badge.x + left;
    // A count of 0 or one that is no number becomes 1, because `missionRewards` drops entries
    // without a count.
    const counted = (pairs: typeof rewards_jc) =>
      Object.values(pairs ?? []).map(([entry, num]) => [entry, Number(num) || 1] as const);
    fillRewards(m_list, [
      ...missionRewards(counted(rewards_jc), PaiQianRewardsType.base),
      ...missionRewards(counted(rewards_ew), PaiQianRewardsType.extra),
    ]);
  }

  override initEvent(): void {
    super.initEvent();
    this.markEvent(this._viewComp.m_btn_close, this.hideWindow);
  }

  private hideWindow(): void {
    this.stopEvent();
    this.hide();
    // Must follow `hide`, since `showResultWin` does nothing while an outcome window is showing.
    PaiQianPanelMgr.I.showResultWin();
  }
}

export class jiayuan_pq_cg extends MissionOutcome {
  constructor() {
    super(WON, 'bjc_1');
  }
}

export class jiayuan_pq_sb extends MissionOutcome {
  constructor() {
    super(FAILED as never, 'cg_kk1');
  }
}
