/*
 * Lists rewards for a run of recharge days and lets the player claim those that are due. Opening
 * the page sends 12567, and the same command with another first argument makes a claim. Either
 * answer leads to FlashTapView, which redraws the rows from the stored record. Both the look of a
 * row and the effect of its button come from stateOf, so they can't disagree.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { RechargeDaysRow } from '@/activities/shared/backendRows';
import { RewardCells } from '@/activities/shared/RewardCells';
import { list } from '@/config/archive/store';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { BackendPage } from './BackendPage';

const VIEW = view('huodong_new', 'n_lanmu3');
const STEP = view('huodong_new', 'step');
type Step = ShownBy<typeof STEP>;

const ASK = 0;
const CLAIM = 1;
/**
 * Rows of this type are captioned as free instead of with a number of days; their state is worked
 * out like that of the others.
 */
const FREE = 101;

/** Rewards for recharging on days in a row. */
export class BgActivity_TabSub_13 extends BackendPage<ShownBy<typeof VIEW>> {
  private isFirst = false;
  private readonly steps = new BoundList<RechargeDaysRow, Step>(this._viewComp.m_steps, STEP, this, {
    draw: this.drawStep,
    taps: { m_btn_get: this.claim },
  });

  constructor() {
    super(VIEW, {
      page: BgActivityConst.PAGE_13,
      key: TimeUI.TIME_HD_BGACTIVITY_MRLC,
      prefix: gettext('活动倒计时：'),
      isStrict: true,
    });
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg2.png');
    page.m_emblem.url = this.picture('m4.png');
    page.m_ornament.url = this.picture('m3.png');
    page.getController('kind')!.selectedPage = 'steps';
    // Hidden until the first answer, so no row is seen with a state that isn't known yet.
    page.m_steps.visible = false;
    reachBottom(page.m_steps);
  }

  override initEvent(): void {
    super.initEvent();
    const { BGA } = GameService;
    this.isFirst = true;
    this.eL.addServicCommand(Cmd.req12567, this.FlashTapView, BGA);
    BGA.req12567(ASK);
  }

  private FlashTapView(): void {
    const { m_time, m_steps } = this._viewComp;
    this.showTime(m_time);
    this.steps.show(list(BgActivityData.I.get_ht_mrlc20_02()));
    m_steps.visible = true;
    // Only the first answer after opening scrolls. After a claim the list stays where the player
    // left it. The rows must have been shown before, because PriorityShow searches the items of
    // the list.
    if (this.isFirst) m_steps.scrollToView(this.PriorityShow(), true, true);
    this.isFirst = false;
  }

  /** The place of the first row that isn't claimed. */
  private PriorityShow(): number {
    // Only an entry equal to 0 counts as unclaimed: with claims 1, 1, 0 the list goes to index 2.
    // A row without an entry gives NaN and is passed over, and if nothing is found the -1 is
    // raised to 0, the top.
    const { list: claims = {} } = BgActivityData.I.get12567() ?? {};
    return Math.max(
      0,
      this.steps.items.findIndex(({ id }) => Number(claims[id]) === 0),
    );
  }

  private stateOf({ id, days }: RechargeDaysRow): 'locked' | 'claimable' | 'claimed' {
    const record = BgActivityData.I.get12567();
    // A day without a recharge starts the count over, but no reward comes twice.
    if (Number(record?.list[id]) === 1) return 'claimed';
    // With a run of 3 days a row for 5 is locked, and one for 3 can be claimed. Without a record
    // the run counts as 0.
    return Number(record?.day ?? 0) < Number(days) ? 'locked' : 'claimable';
  }

  private drawStep(row: RechargeDaysRow, step: Step): void {
    const state = this.stateOf(row);
    const days = gettext('[color=#7bf45b]{0}[/color]', row.days);
    step.m_ground.url = this.picture('qq2.png');
    step.m_caption.text = Number(row.type) === FREE ? gettext('免费领取') : gettext('连续充值{0}天', days);
    RewardCells.of(step.m_rewards).setArray(giftItems(row.rewards));
    // The state's name is also the name of the controller's page, so the two must be renamed
    // together.
    step.getController('state')!.selectedPage = state;
    step.m_btn_get.title = gettext(state === 'locked' ? '未达成' : '领取');
    step.m_btn_get.getController('look')!.selectedPage = state === 'locked' ? 'done' : 'price';
    ItemCells.addredPoint(step.m_btn_get, state === 'claimable');
  }

  private claim(row: RechargeDaysRow): void {
    // The state is worked out again at the tap, as the record may have changed since the row was
    // drawn. A claimed row does nothing.
    const state = this.stateOf(row);
    if (state === 'locked') projUtils.showTip(gettext('未达到当前连充天数'));
    else if (state === 'claimable') GameService.BGA.req12567(CLAIM, row.id);
  }
}
