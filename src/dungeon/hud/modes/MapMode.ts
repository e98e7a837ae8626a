import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { LAST_FLOOR } from '@/scene/world/dungeonEvents';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { BattleMainUI } from '../BattleMainUI';
import { PortalState } from '../controls/PortalButton';
import { isBossBeaten } from '../hudView';
import { ProphecyTasks } from '../tasks/ProphecyTasks';

export interface TowerDoor {
  /** The door's event slot. */
  event: number | string;
  door: Record<`arg_${1 | 2 | 3 | 4}`, unknown>;
}

/** What the HUD does on dungeon floors; the other modes override what differs on their maps. */
export class MapMode extends ScreenPart {
  constructor(protected readonly hud: BattleMainUI) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const tasks = this.makeTasks();
    tasks?.initEvent();
    this.eL.atStop(() => tasks?.stopEvent());
  }

  /** Runs once, when the own actor has appeared. */
  setUp(): void {
    this.eL.addServicCommand(Cmd[12312], this.get12312, GameService.copy);
    this.get12312();
  }

  /** Runs after a reconnect. */
  reenter(): void {
    EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, 'tmbag');
  }

  backToTown(): void {
    if (GConst.isAutoFight) projUtils.showTip(gettext('战斗中无法使用该功能'));
    else if (GameSceneManager.getPlayer()?.isDead) projUtils.showTip(gettext('死亡状态无法使用该功能'));
    else {
      this.hud.breakPortalSkill();
      this.leave();
    }
  }

  /** A tap of the info button. */
  showInfo(): void {
    this.hud.windows.show({ window: 'WuGuangShenYuanTip', order: App.FUI_LAYER_TIPS, calls: ['show', 'initEvent'] });
  }

  /** A tap of the portal button outside of fights. */
  usePortal(): void {
    const { portal } = this.hud;
    if (portal.state === PortalState.idle) portal.playPortal();
    else portal.tellBusy();
  }

  fightChanged?(): void;
  /** Takes a broken portal channel in place of the cancel request. */
  trialTowerBreak?(): void;
  updatePortalIcon?(): void;
  openTrialTowerDoor?(door: TowerDoor): void;
  endlessStopCountDown?(): void;
  endlessEnd?(): void;

  /** What fills the task panel; null for a mode that does so itself. */
  protected makeTasks(): ScreenPart | null {
    return new ProphecyTasks(this.hud.tasks);
  }

  /** The way back to town of a living player outside of fights. */
  protected leave(): void {
    moduleLoader().showGoBack();
  }

  /** The portal skill is gained by opening the floor's portal; on the last floor, by beating the boss. */
  private get12312(): void {
    const floor = GameService.copy.dungeonsEventInfo;
    const isOpen = Number(floor?.door_status) === 1 && Number(floor?.door) < LAST_FLOOR;
    this.hud.view.m_n82.visible = isOpen || isBossBeaten();
  }
}
