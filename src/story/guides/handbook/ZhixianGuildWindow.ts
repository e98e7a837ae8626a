/*
 * Runs the window in which a player starts lessons, claims their rewards and then claims the grand
 * reward. One request serves both for asking (argument 0) and for claiming (a row's task), and its
 * answers all land in get1413, which replaces the reward states, derives the stage and redraws
 * cards and grand reward. Taps read those states to decide between starting a lesson and claiming.
 * A freshly claimed card is stamped by a timer, so redraws leave that card's stamp alone until the
 * delay has run.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIButton, view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { LAST_STAGE, SideLineState as State, sideLineStage } from './handbookRules';
import type { SidelineGiftRow } from './ZhixianGuildInfo';

const PACKAGE = 'xinshouzhiyin';
const VIEW = view(PACKAGE, 'main');
const CARD = view(PACKAGE, 'lesson');
type Card = ShownBy<typeof CARD>;

const ASK = 0;
const TASKS_A_STAGE = 4;
const FIRST = { rewardRow: 1, task: 1, guideRow: 1 };
const SKILL_TASK = 7;
const STAMP_DELAY = 1000;

/**
 * Reaching both thresholds exactly is enough. Missing `dujie_info` or `jieshu` counts as 0, so a
 * row whose `dujie` is 0 then depends on the level alone.
 */
const isOpenTo = ({ level, dujie }: SidelineGiftRow): boolean =>
  GameService.myDetail.myDetail.level >= Number(level) &&
  Number(GameService.copy.dujie_info?.jieshu ?? 0) >= Number(dujie);

function hasCampaignSkill(): boolean {
  const { zzjnIdArr: slots, isZZJNSuiji } = GameService.myDetail;
  return isZZJNSuiji || !!slots[1] || !!slots[2];
}

/**
 * `openTitle` matters only in the open state, so a caller drawing a claimed button may pass an
 * empty one. The red dot appears only while a reward waits to be claimed.
 */
function drawButton(button: UIButton, state: number, openTitle: string): void {
  if (state === State.open) button.title = openTitle;
  else button.title = state === State.claimed ? gettext('已领取奖励') : gettext('领取奖励');
  OtherUtil.addredPoint(button, state === State.finished);
}

function stamp(card: Card, isClaimed: boolean): void {
  card.m_n7.visible = card.m_picture.grayed = isClaimed;
}

/** The side-line guide: lessons in three stages, each with a reward, and a grand reward for each stage. */
export class ZhixianGuildWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly panel = this._viewComp.m_n2;
  private readonly cards = new BoundList(this.panel.m_n1, CARD, this, {
    draw: this.renderZhixianList,
    taps: { m_btn: this.onLingqu },
  });
  private readonly grandItems = new CommonNewItemList(this.panel.m_n4);
  private states: Readonly<Record<number, unknown>> = {};
  private grandRow: SidelineGiftRow | undefined;
  /** The card whose stamp is still to come. */
  private pendingIndex: number | null = null;

  constructor() {
    super(VIEW);
    this.packageName = PACKAGE;
    this.viewComp().m_bg.url = this.getUI('bg.png');
    this.panel.m_n5.visible = false;
    // Stays disabled until an answer reports the grand row as finished.
    this.panel.m_n3.enabled = false;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.panel.m_btn_close, this.closeWindow);
    this.eL.addClick(this.panel.m_n3, this.claimGrand);
    this.eL.addNotifyEvent(GEvent.UPDATE_CHANGE_LEVEL, this.changeLevel);
    // Registered before the request below, so that its answer finds a handler.
    this.eL.addServicCommand(Cmd.reqZhixianJiangli, this.get1413, GameService.myDetail);
    GameService.myDetail.reqZhixianJiangli(ASK);
  }

  override destroy(): void {
    this.grandItems.destroy();
    super.destroy();
  }

  private stateOf(id: number): number {
    return Number(this.states[id] ?? State.open);
  }

  private get1413(answer: { data?: Record<number, unknown> }): void {
    this.states = answer.data ?? {};
    const stage = (GameService.myDetail.guideJieduan = sideLineStage(this.states));
    const rows = LocalConfig.zhixianGuild.getGiftInfo(stage) ?? [];
    // With five rows, the last becomes the grand reward and four remain as cards. `getGiftInfo`
    // returns a new list, so `pop` leaves the config table intact.
    if (rows.length > TASKS_A_STAGE) this.grandRow = rows.pop();
    this.cards.show(rows);
    this.panel.m_stage.text = gettext('第{0}阶段', [stage]);
    if (!this.grandRow) return;
    const { m_n3: grandButton } = this.panel;
    const state = this.stateOf(this.grandRow.id);
    this.grandItems.setArray(giftItems(this.grandRow.gift));
    drawButton(grandButton, state, gettext('领取奖励'));
    grandButton.enabled = state === State.finished;
    // Reads the raw state instead of `stateOf`: a missing entry becomes NaN and starts nothing,
    // while an explicit 0 starts the first lesson.
    if (Number(this.states[FIRST.rewardRow]) === State.open) {
      LocalConfig.mNewerGuild.startSideLine(FIRST.task, FIRST.guideRow);
    }
  }

  private renderZhixianList(row: SidelineGiftRow, card: Card, index: number): void {
    const state = this.stateOf(row.id);
    card.m_picture.url = this.getUIPng(row.pic);
    card.m_task.text = gettext('任务说明：{0}', [row.task_name]);
    CommonNewItemList.of(card.m_rewards).setArray(giftItems(row.gift));
    drawButton(card.m_btn, state, gettext('开始任务'));
    card.m_btn.enabled = state !== State.claimed;
    card.grayed = !isOpenTo(row);
    // An answer may redraw the list before the delay ends; skipping the pending card keeps its
    // stamp for `stampPending`.
    if (index !== this.pendingIndex) stamp(card, state === State.claimed);
  }

  private onLingqu(row: SidelineGiftRow, card: Card, index: number): void {
    const state = this.stateOf(row.id);
    if (state === State.open) this.start(row);
    if (state !== State.finished) return;
    // Drawn as claimed at once, without waiting for the answer; the disabled button prevents a
    // second claim meanwhile.
    drawButton(card.m_btn, State.claimed, '');
    card.m_btn.enabled = false;
    this.pendingIndex = index;
    this.eL.after(STAMP_DELAY, this.stampPending);
    GameService.myDetail.reqZhixianJiangli(row.task);
  }

  private start(row: SidelineGiftRow): void {
    if (Number(row.task) === SKILL_TASK && hasCampaignSkill()) {
      openModule('skill', { tab1: 0 });
      this.closeWindow();
      return;
    }
    const runner = LocalConfig.mNewerGuild;
    const guideRows = LocalConfig.zhixianGuild.getGuildInfo(row.task) ?? [];
    // Entries of this task's guide rows are dropped before the guide starts again from its first
    // row.
    for (const { id } of guideRows) runner._zxNewerDic.delete(Number(id));
    if (guideRows[0]) runner.startSideLine(row.task, guideRows[0].id);
    if (isOpenTo(row)) this.closeWindow();
  }

  private stampPending(): void {
    const card = this.pendingIndex === null ? null : this.cards.rowAt(this.pendingIndex);
    this.pendingIndex = null;
    if (card) stamp(card, true);
  }

  private claimGrand(): void {
    const { grandRow, _viewComp: root } = this;
    if (!grandRow || this.stateOf(grandRow.id) !== State.finished || root.m_t1.playing) return;
    // The answer can bring the next stage's cards, and a stamp still due would then land on a new
    // card at the old index.
    this.pendingIndex = null;
    this.eL.cancel(this.stampPending);
    const onEnd = () => {
      if (this.disposed) return;
      const isLast = GameService.myDetail.guideJieduan === LAST_STAGE;
      // Both checks are needed: once the second stage's grand reward is claimed, the stage is
      // already 3, but `this.grandRow` is now the third stage's unclaimed row, so the window stays
      // open.
      if (isLast && this.stateOf(this.grandRow!.id) === State.claimed) this.closeWindow();
      else root.m_t0.play();
    };
    root.m_t1.play({ onEnd });
    GameService.myDetail.reqZhixianJiangli(grandRow.task);
  }

  private changeLevel(): void {
    for (const [i, row] of this.cards.items.entries()) {
      const card = this.cards.rowAt(i);
      if (!card) continue;
      card.touchable = isOpenTo(row);
      card.grayed = !card.touchable;
    }
  }
}
