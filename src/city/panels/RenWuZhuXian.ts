/*
 * Shows the current main quest with its progress and handles taps on it. Each quest update reads
 * the stored task, looks up its row and sets the texts, the bar, the glow and the jump target. A
 * tap on an unfinished task opens that target; on a finished one it runs the stone flight, whose
 * take-off raises the shown currency and whose landing sends the claim. `initDisplayObject` must
 * come first, because without its parts the drawing and tap methods return early.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { UrlManager } from '@/res/urls/UrlManager';
import { ScreenPart } from '@/ui/windows';
import type { HubView } from '../hub/hubView';
import { questProgress } from './questRules';
import { StoneFlight } from './StoneFlight';

/** Quest types that trigger the step guide on every refresh, and not only on turning complete. */
const ALWAYS_TRIGGERING = [1, 3];
const GLOW = { id: 7204, key: 'ZXBX', x: 192, y: 48, ms: 1000 };
const DOT = [358, 10] as const;
const SKILL_WINDOW = 'bdjn_re';

/** The strip of the main quest: a tap claims a finished task, or opens the window that it points to. */
export class RenWuZhuXian extends ScreenPart {
  private static shared: RenWuZhuXian | undefined;

  /** Only hands `clickParam_Third` over to the skill window; the hub draws an instance of its own. */
  static get I(): RenWuZhuXian {
    return (RenWuZhuXian.shared ??= new RenWuZhuXian());
  }

  /** The row that the passive-skill page selects; the page sets it back to 0. */
  clickParam_Third = 0;
  private curTaskID = -1;
  private curRewards = -1;
  private isComplete = false;
  private clickTarget = '';
  private clickParam: number | string | undefined = -1;
  private parts: { strip: HubView['m_n75']; bar: HubView['m_huobi'] } | null = null;
  private flight: StoneFlight | null = null;

  initDisplayObject(strip: HubView['m_n75'], bar: HubView['m_huobi']): void {
    bar.m_n8.url = UrlManager.getMView_Skin('a_zhucheng', 'img_6.png');
    this.parts = { strip, bar };
    this.initEvent();
  }

  override initEvent(): void {
    // Ends an earlier binding first, so a second call starts without the old listeners or flight.
    this.stopEvent();
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.UPDATE_ZXRW, this.get1801);
    // A refusal takes the promised amount back.
    this.eL.addServicCommand(Cmd[1930], () => this.showStones(), GameService.myDetail);
    if (this.parts) this.eL.addClick(this.parts.strip.m_n76, this.clickHandler);
    this.get1801();
  }

  override stopEvent(): void {
    super.stopEvent();
    // Cutting a flight short also drops the claim that its landing would send.
    this.flight?.destroy();
    this.flight = null;
  }

  destroy(): void {
    this.stopEvent();
    this.parts = null;
  }

  get1801(): void {
    const task = use('NewMainCityData').I.data1801;
    if (task) this.readTaskMsg(task.task_id, task.task_value);
  }

  readTaskMsg(id: number | string, progress: number | string): void {
    // An unreadable id becomes 0, which the test for `isComplete` below rejects.
    this.curTaskID = Number(id) || 0;
    if (!this.parts) return;
    const { strip } = this.parts;
    const { m_n2: title, m_n3: description, m_n4: reward, m_n10: bar, m_n77: glow } = strip.m_n76;
    const row = LocalConfig.mTask.getTask_zxrw(id);
    const value = Number(progress) || 0;
    const need = Number(row?.number) || 0;
    const { count, goal, ratio } = questProgress(Number(row?.type), value, need);

    // A title such as 1-Forge shows Forge; one without a dash shows x.
    title.text = row ? (row.title.split('-')[1]?.trim() ?? 'x') : '';
    description.text = row?.miaoshu ?? gettext('主线已通关');
    reward.text = String(row?.rewards ?? '');
    // The value is already a ratio, so the bar runs to 1 whatever the goal.
    bar.max = 1;
    bar.value = ratio;
    bar.m_n3.text = row ? `${count}/${goal}` : '';
    this.curRewards = Number(row?.rewards) || 0;
    if (row?.tiaozhuan) this.readJump(row.tiaozhuan);

    // Read before the overwrite, so that the step guide fires on the change from unfinished to
    // finished: going from 2 of 3 to 3 of 3 fires it, and a repeat of 3 of 3 does not unless the
    // type is 1 or 3.
    const wasComplete = this.isComplete;
    this.isComplete = !!row && this.curTaskID !== 0 && value >= need;
    OtherUtil.addredPoint(strip, this.isComplete, ...DOT);
    // Removed on each refresh, so the glow goes out for an unfinished task and is not doubled for
    // a finished one.
    this.eL.removeEffect(GLOW.key);
    if (this.isComplete) this.eL.loopEffect(glow, GLOW.id, GLOW.x, GLOW.y, GLOW.key, GLOW.ms);
    if (this.isComplete && (!wasComplete || ALWAYS_TRIGGERING.includes(Number(row?.type))))
      GEvent.event.notifyEvent(GEvent.NEWER_CHECK1, use('NewerGuildConfig').TYPE_TASK5);
  }

  clickHandler(): void {
    // A tap during the flight or while a claim is unanswered is ignored, which keeps one reward
    // from being claimed twice.
    if (!this.parts || this.flight?.isFlying || awaits(Cmd.getTaskReward)) return;
    if (!this.isComplete) {
      RenWuZhuXian.I.clickParam_Third = this.clickParam_Third;
      if (this.clickTarget) openTarget(this.clickTarget, this.clickParam);
      return;
    }
    // Copied now, since an update during the flight may replace the fields before the callbacks
    // run.
    const { curTaskID, curRewards } = this;
    this.flight ??= new StoneFlight(this.parts.strip, this.parts.bar.m_n8);
    this.flight.start(
      () => this.showStones(curRewards),
      () => GameService.treasure.getTaskReward(curTaskID),
    );
  }

  private readJump(jump: string): void {
    const [target = '', param, row] = toParts(jump);
    this.clickTarget = target;
    // A numeric parameter is passed on as a number and other text as it is; a missing one stays
    // undefined.
    this.clickParam = Number.isNaN(Number(param)) ? param : Number(param);
    if (target === SKILL_WINDOW) this.clickParam_Third = Number(row) || 0;
  }

  private showStones(promised = 0): void {
    const stones = Number(GameService.myDetail.myDetail.ingot) + promised;
    if (this.parts) this.parts.bar.m_txt_ingot.text = StringUtil.getWanFont_Fixed(stones);
  }
}
