/*
 * Shows one chapter of tasks with its progress, its reward and arrows to other chapters. Opening
 * the window and paging both just send req12367; what is drawn comes from the record in
 * GameService.activity once the answer reaches get12367. From there dealData sets the chapter
 * state first and then fills the task list, the segments and the reward area, which read that
 * state. Claims of a task or a chapter are requests too and change nothing on screen by
 * themselves.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule, openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonItemListCom } from '@/ui/widgets/CommonItemListCom';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { createFinger, type Finger } from '../views';
import { type HandbookTask, sortedTasks } from './handbookRules';

const PACKAGE = 'maoxianshouce';
const VIEW = view(PACKAGE, 'main');
const ROW = view(PACKAGE, 'task');
const SEGMENT = view(PACKAGE, 'segment');
/**
 * Sent on opening in place of a chapter number. A stored answer whose zjid equals it can be drawn
 * before the new answer comes; without a stored answer the comparison is with NaN and fails.
 */
const CURRENT = 0;
const FIRST_CHAPTER = 1;
const FIRST_TASK = 1;
const MOTES = [7095, 0, 0, '7095', 2000, 40_000] as const;
const CLAIM_EFFECT = [7053, 0, 0, 1000, 2, 2] as const;
/**
 * The row offset is added to the list's position and the button offset is taken from the button's
 * y. With the list at (100, 200) the finger stands at (570, 150).
 */
const FINGER = { delay: 300, atRow: { x: 470, y: -50 }, aboveButton: 85 };
const SEGMENT_COLORS = { lit: 0x9eea4c, dark: 0x000000 };

const chapterRecord = () => GameService.activity.maoxianshouceInfo?.zhangjieInfo;

/** The adventure handbook: chapters of tasks that lead a new player through the game. */
export class maoxianshouce_Win extends GameWindowE<ShownBy<typeof VIEW>> {
  /**
   * Field initializers run right after super(VIEW) returns, so these wrappers can already use
   * _viewComp, before the rest of the constructor body.
   */
  private readonly tasks = new BoundList(this._viewComp.m_list, ROW, this, {
    draw: this.itemRenderTaskList,
    taps: { m_lb_btn: this.clickListItem },
  });
  private readonly segments = new BoundList(this._viewComp.m_segments, SEGMENT, this, { draw: this.drawSegment });
  private readonly rewards = new CommonItemListCom(this._viewComp.m_rewards);
  private chapter = FIRST_CHAPTER;
  /**
   * The highest chapter this window has drawn. At -1, before the first record, setData refuses
   * each chapter number with the tip.
   */
  private highest = -1;
  /**
   * Tasks claimed in the latest chapter. It stays 0 while an earlier chapter is shown, so the bar
   * is empty and the segments are dark there.
   */
  private claimedCount = 0;
  /** The chapter whose reward is about to be claimed; 0 for none. */
  private claimed = 0;
  private finger: Finger | null = null;

  constructor() {
    super(VIEW);
    this.packageName = PACKAGE;
    const panel = this.viewComp();
    panel.m_bg.url = this.getUI('bg.png');
    panel.m_book.url = this.getUI('1.png');
    panel.m_map.url = this.getUI('bg_ditu.png');
    panel.m_img_z.url = this.getUI('img_z.png');
    panel.m_img_l.url = this.getUI('img_l.png');
    panel.m_img_w.url = this.getUI('img_w.png');
    panel.m_img_tex.url = this.getUI('img_tex.png');
    panel.m_list.setVirtual();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: panel } = this;
    eL.loopEffect(panel.m_bg, ...MOTES);
    eL.addClick(panel.m_btn_close, this.closeWindow);
    eL.addClick(panel.m_btn_left_arrow, () => this.setData(Math.max(FIRST_CHAPTER, this.chapter - 1)));
    // There is no upper clamp here as there is a lower one for the left arrow: setData answers a
    // chapter beyond the highest with a tip.
    eL.addClick(panel.m_btn_right_arrow, () => this.setData(this.chapter + 1));
    eL.addClick(panel.m_btn_zj_jiangli, this.claimChapter);
    eL.atStop(this.sendClaim);
    eL.addClick(panel.m_btn_lessons, () => openModule('xinshouzhiyin'));
    eL.addServicCommand(Cmd.req12367, this.get12367, GameService.activity);
    eL.addServicCommand(Cmd.reqZhixianJiangli, this.markLessons, GameService.myDetail);
    this.markLessons();
    // Show the known chapter at once: the page guide points at a task before the answer can come.
    if (Number(GameService.activity.maoxianshouceInfo?.zjid) === CURRENT) this.dealData();
    // Asked even when a stored chapter has just been drawn, because the stored record may be out
    // of date and the finger is started from the answer's handler, not from dealData.
    GameService.activity.req12367(CURRENT);
  }

  override destroy(): void {
    this.rewards.destroy();
    super.destroy();
  }

  private markLessons(): void {
    const isDue = GameService.myDetail.redP.isAnyLit([DefConst.RP_LESSONS]);
    OtherUtil.addredPoint(this._viewComp.m_btn_lessons, isDue);
  }

  private get12367(): void {
    this.dealData();
    // changeMaoxianShouce reads the record again when the delay is over, so it follows the newest
    // answer and not the one that started the timer.
    if (!GameService.guild.isMainXinshou) this.eL.after(FINGER.delay, this.changeMaoxianShouce);
  }

  private dealData(): void {
    const record = chapterRecord();
    const tasks = sortedTasks(record?.list ?? {}, (id) => LocalConfig.maoxianshouce_Config.getMaoxianshouceById(id));
    // A missing record, a missing id and 0 all fall back to the first chapter.
    this.chapter = Number(record?.zj_id) || FIRST_CHAPTER;
    // This only grows, and it must be raised before the test below. After chapter 5 was shown,
    // paging back to 3 leaves it at 5, so 3 is not the latest.
    this.highest = Math.max(this.highest, this.chapter);
    const isLatest = this.chapter === this.highest;
    // Has to be set before segments.show, because drawSegment compares its index with this count.
    this.claimedCount = isLatest ? tasks.filter((task) => task.isClaimed).length : 0;
    this.tasks.show(tasks);
    this.segments.show(tasks);
    this.updataView(Number(record?.zj_lq_type ?? 0) !== 0);
  }

  /**
   * The latest chapter shows the claim button once enough tasks are claimed. With 5 needed, 4
   * claimed shows the note; 5 claimed shows an enabled button with a red dot; after the claim the
   * button stays but is disabled and loses the dot. An earlier chapter shows the note that its
   * reward has been claimed.
   */
  private updataView(isRewardClaimed: boolean): void {
    const { chapter, claimedCount, _viewComp: panel } = this;
    const { m_btn_zj_jiangli: claimButton, m_txt_jiangli: note, m_bar: bar } = panel;
    const row = LocalConfig.maoxianshouce_Config.getMaoxianshouceZJByType(chapter);
    const needed = Number(row?.num ?? 0);
    const isLatest = chapter === this.highest;
    const isComplete = isLatest && claimedCount >= needed;
    this.rewards.setArray(giftItems(Number(GameService.myDetail.myDetail.sex) === 1 ? row?.gift1 : row?.gift2));
    panel.m_btn_left_arrow.grayed = chapter === FIRST_CHAPTER;
    panel.m_btn_right_arrow.grayed = isLatest;
    panel.m_title.text = gettext('第{0}章', [chapter]);
    bar.max = needed;
    bar.value = claimedCount;
    note.text = isLatest ? gettext('完成右侧全部任务即可领取') : gettext('奖励已领取');
    claimButton.visible = isLatest && (isComplete || isRewardClaimed);
    note.visible = !claimButton.visible;
    claimButton.enabled = !isRewardClaimed;
    OtherUtil.addredPoint(claimButton, isComplete && !isRewardClaimed);
  }

  /**
   * Lights segments by count, not by the state of the task at that index. With 3 claimed, indexes
   * 0 to 2 are lit and the marker stands on 3; when all are claimed no segment has the marker.
   */
  private drawSegment(_task: HandbookTask, segment: ShownBy<typeof SEGMENT>, index: number): void {
    segment.m_fill.color = index < this.claimedCount ? SEGMENT_COLORS.lit : SEGMENT_COLORS.dark;
    segment.m_marker.url = this.getUI('txt_optin_1.png');
    segment.m_marker.visible = index === this.claimedCount;
  }

  private itemRenderTaskList({ row, count, isDone, isClaimed }: HandbookTask, item: ShownBy<typeof ROW>): void {
    const { m_lb_btn: button, m_stamp: stamp } = item;
    item.m_bg.url = this.getUI('2.png');
    item.m_sign.url = this.getUI('8.png');
    stamp.url = this.getUI('7.png');
    item.m_task.text = row.txt;
    item.m_count.text = gettext('({0}/{1})', [count, row.type_rwnum]);
    CommonItemListCom.of(item.m_rewards).setArray(giftItems(row.gift));
    // The stamp takes the button's place on a claimed task. Otherwise the same button either
    // claims or leads to the task, and clickListItem makes the same choice by isDone.
    stamp.visible = isClaimed;
    button.visible = !isClaimed;
    button.title = isDone ? gettext('领取') : gettext('跳转');
    button.leadsOn = isDone;
    OtherUtil.addredPoint(button, isDone);
  }

  private clickListItem({ row, isDone }: HandbookTask): void {
    if (isDone) GameService.activity.req12366(row.id);
    else if (!row.clickTarget) SystemAlert.showTip(gettext('任务未完成'));
    else {
      openTarget(row.clickTarget, row.clickParam);
      // Just an explicit false counts as locked; no result at all counts as open. The guide starts
      // after openTarget and is left out for a locked target or a row without a guide number.
      const isLocked = OtherUtil.calcSuoOne(row.clickTarget, row.clickParam)?.flag === false;
      if (!isLocked && Number(row.guide) > 0) moduleLoader().setGuide(Number(row.guide));
    }
  }

  /** Turns to a chapter, which is asked for again after a lost connection. */
  setData(chapter: number): void {
    if (chapter > this.highest) SystemAlert.showTip(gettext('当前章节未完成'));
    else GameService.activity.req12367(chapter);
  }

  private claimChapter(): void {
    if (this.claimed) return;
    // The chapter is noted at the tap, since paging during the effect can change this.chapter. A
    // value other than 0 also makes further taps return early.
    this.claimed = this.chapter;
    use('GameSoundManager').I.playSND('ui29');
    use('EffectManager').playOneEffectScale(this._viewComp.m_img_tex, ...CLAIM_EFFECT, this.sendClaim, this);
  }

  /** At the end of the effect, or when the window is closed during it. */
  private sendClaim(): void {
    // Both the end of the effect and the stop of the window lead here. Setting the field back to 0
    // makes the second call send nothing.
    if (this.claimed) GameService.activity.req12365(this.claimed);
    this.claimed = 0;
  }

  /** In the first chapter a finger points at the first task, and later at the chapter's reward. */
  private changeMaoxianShouce(): void {
    const { m_list: list, m_btn_zj_jiangli: claimButton } = this._viewComp;
    const record = chapterRecord();
    // Without a record or entry this compares NaN with 0, so a missing answer gives no finger.
    const atTask = Number(record?.list?.[FIRST_TASK]?.rw_lq_type) === 0;
    const atReward = Number(record?.zj_lq_type) === 0;
    if (Number(record?.zj_id) !== FIRST_CHAPTER || !(atTask || atReward)) {
      this.finger?.dispose();
      this.finger = null;
      return;
    }
    // One finger is kept and moved from the task to the reward. The task goes first: the reward is
    // pointed at once the first task's rw_lq_type is no longer 0.
    this.finger ??= this._viewComp.addChild(createFinger());
    this.finger.relations = ['center', 'middle'];
    if (atTask) this.finger.setXY(list.x + FINGER.atRow.x, list.y + FINGER.atRow.y);
    else this.finger.setXY(claimButton.x, claimButton.y - FINGER.aboveButton);
  }
}
