/*
 * Feeds the HUD's task panel on the campaign map and on the newcomer map, and reacts once when a
 * pass is won. `initEvent` picks the path: newcomers in the `VERTYPE_XINSHOU` variant get story
 * lines from `FLASH_BATTLE_TASK`, while the others get a single line from `drawCampaign`. Answers
 * and bus events trigger a redraw from the current service data, so no lines are kept here. The
 * only state is `wonPass`, which stops repeated progress answers from announcing the same win
 * again.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { BattleMainUI } from '../BattleMainUI';
import { currentMap, isNewcomerMap } from '../hudView';
import { countLine, type TaskLine } from './taskLines';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    FLASH_BATTLE_TASK: [];
  }
}

export const CAMPAIGN_MAP = 12;
const KILL_TASK = 2;
const FIRST_PASS = 1;

const currentPass = (): number => Number(GameService.zhanyi.curPass()?.id ?? 0);
/** 1 once the boss of the current pass is beaten. */
export const campaignProgress = (): number => Number(GameService.zhanyi.getProgress()?.[currentPass()]?.boss ?? 0);

/** The tasks of the campaign map and of the newcomer's story. */
export class CampaignTasks extends ScreenPart {
  /** The pass whose victory has been announced: its progress comes again, and last when the party leaves. */
  private wonPass = 0;

  constructor(private readonly hud: BattleMainUI) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { zhanyi } = GameService;
    this.eL.addNotifyEvent(GEvent.FLASH_BATTLE_TASK, this.FLASH_BATTLE_TASK);
    this.eL.addServicCommand(Cmd.req12390, this.get12390, zhanyi);
    // This path returns before the 12398 subscription, so that answer can't replace the story
    // lines with the single campaign line.
    if (WebParamInfo.VERTYPE_XINSHOU && isNewcomerMap()) {
      this.FLASH_BATTLE_TASK();
      return;
    }
    this.eL.addServicCommand(Cmd.req12398, this.drawCampaign, zhanyi);
    // Progress and pass may have arrived before this part began to listen, so they are handled at
    // once.
    if (zhanyi.getProgress() && zhanyi.curPass()) this.get12390();
  }

  private FLASH_BATTLE_TASK(): void {
    if (!isNewcomerMap()) return;
    this.hud.tasks.show(use('MapStoryManager').list_taskCur().map(xinshou_new));
    this.hud.tasks.task_panel_show();
  }

  private drawCampaign(): void {
    const line = use('ZYEvent').IS_XINSHOU ? xinshou_old() : campaignLine();
    this.hud.tasks.show(line ? [line] : []);
  }

  private get12390(): void {
    // A map whose type isn't known yet counts as the campaign map.
    if (Number(currentMap()?.type ?? CAMPAIGN_MAP) !== CAMPAIGN_MAP) return;
    if (!use('ZYEvent').IS_XINSHOU) {
      this.hud.view.m_btn_huicheng.visible = true;
      this.hud._skillView.stateXinshou(true);
    }
    this.drawCampaign();
    // Zero stands for "not won". Beating pass 3 turns 0 into 3 and announces it; the next answer
    // gives 3 again and stops below. When the boss value is no longer 1, `wonPass` falls back to
    // 0, so a replay of pass 3 is announced again.
    const pass = campaignProgress() === 1 ? currentPass() : 0;
    if (pass === this.wonPass) return;
    this.wonPass = pass;
    if (!pass) return;
    if (GConst.IS_JUQING && pass === FIRST_PASS) {
      moduleLoader().held.get('ZhanYiPlot')?.setCloseFun();
    } else this.showSuccess();
  }

  private showSuccess(): void {
    moduleLoader().showZhanyiSuccessWin();
  }
}

function campaignLine(): TaskLine | null {
  const row = LocalConfig.mZhanYi.getZhanyi()[currentPass()];
  if (!row) return null;
  // A value that can't be parsed gives 0 rather than showing NaN in the counter.
  const target = Number.parseInt(row.tansuojindu, 10) || 0;
  // The text is the second part of `win`: "a;b" gives "b", and a value without a semicolon gives
  // an empty text.
  return { title: gettext('探索任务'), text: row.win.split(';')[1] ?? '', ...countLine(campaignProgress(), target) };
}

function xinshou_old(): TaskLine | null {
  const { zhanyi } = GameService;
  const task = zhanyi.getRenwuInfo();
  // Only a stored state of exactly 0 shows the task. A missing entry becomes NaN, which also
  // differs from 0, so it hides the line.
  if (task.id === undefined || Number(zhanyi.getZhixian()?.zhixian?.[task.id]) !== 0) return null;
  return {
    title: gettext('探索任务'),
    text: task.txt,
    ...(Number(task.type) === KILL_TASK && countLine(task.overNumber ?? 0, task.monsterNumber ?? 0)),
    onTap: () => GEvent.event.notifyEvent(GEvent.EVENT_FIGHT),
  };
}

function xinshou_new(id: number | string, index: number): TaskLine {
  const row = LocalConfig.mMapStory.getStoryTask(id);
  if (row) return { title: row.title, text: row.wenan };
  console.error('= > [BattleMainUI] no story task', id);
  // With a missing row, only the first line keeps a general title; later ones fall back to the
  // defaults of the panel's row drawing.
  return index === 0 ? { title: gettext('主线任务') } : {};
}
