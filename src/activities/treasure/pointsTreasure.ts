/*
 * Builds the points window: one page lists the points each boss gives, the other the rewards those
 * points earn. Both pages send reqBuyJiFenGift(0) and listen to the same reply, whose state is
 * handed to their handlers as an argument. The reward page keeps points and flags in its own
 * fields, and drawReward reads them for each row. The tab's red point doesn't use that reply but a
 * flag in the player's details.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { EventRewardRow } from '@/config/tables/GiftConfig';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachFrame } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows';
import { type PointsState, takenFlags } from '../_TreasureSerivce';
import { firstOf, showItem, showTip } from './goods';
import { eventDates, TreasurePage, TreasureWindow } from './TreasureWindow';

const WINDOW = view('xiaohuodong_jfdb', 'xiaohuodong_ui');
const BOSSES = view('xiaohuodong_jfdb', 'huodong1');
const BOSS = view('xiaohuodong_jfdb', 'boss');
const REWARDS = view('xiaohuodong_jfdb', 'huodong2');
const REWARD = view('xiaohuodong_jfdb', 'reward');
const REWARD_TAB = 1;

const dates = () => eventDates('11_start_1', '11_end_1');
const pointsText = (points: number) => gettext('目前积分 {0}', [points]);

/** The points that each boss gives. */
class JiFenBossBiaoTab extends TreasurePage<ShownBy<typeof BOSSES>> {
  constructor() {
    super(BOSSES, 'bj3.png');
  }

  protected override initComp(panel: ShownBy<typeof BOSSES>): void {
    super.initComp(panel);
    panel.m_time.text = dates();
    panel.m_points.text = pointsText(0);
    reachFrame(panel.m_list);
    // The list isn't kept in a field, as its rows depend on the config alone and no reply redraws
    // them.
    new BoundList<EventRewardRow, ShownBy<typeof BOSS>>(panel.m_list, BOSS, this, {
      draw: ({ name, jf }, row) => {
        // Takes only the text inside the first pair of braces: "Lv5 {Wolf}" gives "Wolf", and a
        // name without braces gives an empty text.
        row.m_name.text = /\{([^}]*)\}/.exec(name)?.[1] ?? '';
        row.m_points.text = String(jf);
      },
    }).show(LocalConfig.mGift.getJiFenBossArr());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqBuyJiFenGift, this.showPoints, GameService.treasure);
    this.eL.addClick(this.view.m_btn_go, () => openModule('worldmap', { type_0: 0, type_1: 0 }));
    GameService.treasure.reqBuyJiFenGift(0);
  }

  private showPoints({ db_score }: PointsState): void {
    this.view.m_points.text = pointsText(Number(db_score));
  }
}

/** What the points earn. */
class JiFenJiangLiTab extends TreasurePage<ShownBy<typeof REWARDS>> {
  private rewards!: BoundList<EventRewardRow, ShownBy<typeof REWARD>>;
  private points = 0;
  /** 1 for each reward that was taken; null before the server has said. */
  private flags: number[] | null = null;

  constructor() {
    super(REWARDS, 'bj2.png');
  }

  protected override initComp(panel: ShownBy<typeof REWARDS>): void {
    super.initComp(panel);
    panel.m_time.text = dates();
    panel.m_points.text = pointsText(0);
    this.rewards = new BoundList<EventRewardRow, ShownBy<typeof REWARD>>(panel.m_list, REWARD, this, {
      draw: this.drawReward,
      taps: {
        m_cell: ({ gift }) => showTip(firstOf(gift).entry, firstOf(gift).num),
        // Rewards are requested by place, counted from 1, because 0 asks for the state: the first
        // row sends 1.
        m_btn_get: (_row, _cell, index) => GameService.treasure.reqBuyJiFenGift(index + 1),
      },
    });
    this.rewards.show(LocalConfig.mGift.getJiFenJiangLiArr());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqBuyJiFenGift, this.takeState, GameService.treasure);
    GameService.treasure.reqBuyJiFenGift(0);
  }

  private takeState(state: PointsState): void {
    this.flags = takenFlags(state);
    this.points = Number(state.db_score);
    this.view.m_points.text = pointsText(this.points);
    // Must come after flags and points are set, since drawReward reads both while the rows are
    // drawn.
    this.rewards.show();
  }

  private drawReward({ gift, jf }: EventRewardRow, row: ShownBy<typeof REWARD>, index: number): void {
    const { entry, num } = firstOf(gift);
    // Before the first reply each reward counts as taken, which keeps its button off. Afterwards,
    // with 120 points, a reward of jf 100 and flag 0 can be claimed, while flag 1 or a jf of 150
    // blocks it.
    const isTaken = !this.flags || Number(this.flags[index]) === 1;
    const isDue = !isTaken && this.points >= Number(jf);
    showItem(row.m_cell, entry, num);
    row.m_points.text = String(jf);
    // Checks flags once more so that a reward isn't labelled as taken while its state is still
    // unknown.
    row.m_btn_get.text = isTaken && this.flags ? gettext('已领取') : gettext('领取');
    row.m_btn_get.enabled = isDue;
    row.m_btn_get.grayed = !isDue;
    ItemCells.addredPoint(row, isDue, 94, 110);
  }
}

/** Points for bosses, and rewards for points. */
export class JiFenDuoBao_MWin extends TreasureWindow<typeof WINDOW> {
  constructor() {
    super({
      name: gettext('积分夺宝'),
      view: WINDOW,
      ground: 'bj1.png',
      titles: [gettext('BOSS积分表'), gettext('  奖励领取')],
      pages: [JiFenBossBiaoTab, JiFenJiangLiTab],
    });
    // The flag comes with the player's details, so the profile above needs no due entry and no
    // request for this tab. Missing details in redp_dic count as not due.
    const isDue = () => Number(GameService.myDetail.redP.redp_dic?.[DefConst.JFDB_BTN]) === 1;
    this.setRedDic('JFDB_BTN', REWARD_TAB, { fun: isDue });
  }
}
