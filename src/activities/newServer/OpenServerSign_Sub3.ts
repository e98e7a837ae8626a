/*
 * Shows up to three goals that share one measure, the number of a certain item in the bag. Nothing
 * is claimed here: the two buttons of a row only explain by a tip why no reward comes yet. setData
 * loads the rows and the time left, an update from the bag redraws the rows, and drawGoal reads
 * the count anew for each row.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { GoalRow } from '@/config/tables/newActiveConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { daysLeft, showFirstTip, TRIAL_PRIZE } from './rewards';

const PAGE = view('xinshouhuodong', 'huodong3');
const GOAL = view('xinshouhuodong', 'goal');

const THREAD = 220001;
const GOALS = 3;
const GLOW = 7094;

/** Goals that are counted in one item of the bag; the server pays them when the event ends. */
export class OpenServerSign_Sub3 extends LazyPage<ShownBy<typeof PAGE>> {
  private goals!: BoundList<GoalRow, ShownBy<typeof GOAL>>;

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bg.url = this.skin('xinshouhuodong', 'bgm3.png');
    const tip = (text: string) => use('SystemAlert').showTip(text);
    this.goals = new BoundList<GoalRow, ShownBy<typeof GOAL>>(panel.m_list, GOAL, this, {
      draw: this.drawGoal,
      taps: {
        m_n2: () => tip(gettext('该奖励将会在活动结束时发放')),
        m_n3: () => tip(gettext('当前活动尚未完成')),
      },
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_n3, () => showFirstTip(TRIAL_PRIZE));
    // The bag changes the count but not the goals, so no rows are passed; drawGoal fetches the
    // count itself.
    this.eL.addServicCommand(Cmd[1711], () => this.goals.show(), GameService.bag);
    // Redraws at midnight, when this answer comes unasked.
    this.eL.addServicCommand(Cmd.req12401, this.setData, GameService.xshd);
    this.setData();
  }

  override setData(): void {
    this.view.m_time.text = daysLeft(GConst.ACTIVITYTIME3);
    this.goals.show(LocalConfig.mXSHD.getxshd_3().slice(0, GOALS));
  }

  /**
   * The count isn't capped at the goal: 25 held for a need of 10 reads 25/10. Exactly one of m_n2
   * and m_n3 shows, and holding just the needed number already counts as reached.
   */
  private drawGoal({ txt, need, gift }: GoalRow, row: ShownBy<typeof GOAL>, index: number): void {
    const held = GameService.bag.getItemcountByBaseid(THREAD);
    const isReached = held >= Number(need);
    row.m_title.text = txt;
    row.m_bar.max = Number(need);
    row.m_bar.value = held;
    row.m_progress.text = gettext('{0}/{1}', [held, need]);
    CommonNewItemList.of(row.m_items).setArray(giftItems(gift));
    row.m_n2.visible = isReached;
    row.m_n3.visible = !isReached;
    // Taken off on each draw before it may be put back, so redraws don't stack loops and a row
    // that falls below its goal loses its glow.
    this.eL.removeEffect(`7094_${index}`);
    if (isReached) this.eL.loopEffect(row, GLOW, -50, -50, `7094_${index}`, 1000, 15_000);
  }
}
