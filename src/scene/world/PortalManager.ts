/*
 * Turns the touch of an event into its window, request or journey. Most of the care goes into
 * portals: a touch stores the portal in `awaitedDoor` and asks the server to pause the map, and
 * the answer in `get1423` opens the question or the tower's window, or drops the portal. Agreeing
 * leads to `inToPortal`, declining to `cancelPortal`, which lets the map run again. Whatever ends
 * the wait has to clear `awaitedDoor`, since a grant that finds it empty is taken as outdated and
 * the pause is undone.
 */
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ask } from '@/ui/dialogs/ask';
import { QueueMgr } from '../move/QueueMgr';
import { currentFloor, DUNGEON_EVENT, EventKind, type EventTouch, LAST_FLOOR, Pause } from './dungeonEvents';
import { EventField } from './EventField';
import { playBlessing, playProphecy } from './eventPlays';
import { ORDINARY, TOWER } from './eventVariants';
import { portalQuestion } from './portalQuestion';

const TOUCH_SOUND = 'dz7';
/** The action controller's answer for a dead player. */
const DEAD = -2;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /**
     * Sent by `playEnding` with the figure's id and object type, as the ending starts and the
     * figure still stands.
     */
    HIDE_PORTAL: [id: number | string, type: number];
    TRIGGER_DUNGEONS_EVENT: [touch: EventTouch];
  }
}

/** Portals and events of dungeon, tower and endless maps: what a touch leads to, and whether the player may travel. */
export class PortalManager extends EventField {
  /** The portal that asks once the map has paused, until its question or window is answered. */
  private awaitedDoor: EventTouch | null = null;

  /**
   * Without an event list the floor is NaN, which makes this and `portalDoor_Begin` both false.
   */
  static portalDoor_End(): boolean {
    return currentFloor() >= LAST_FLOOR;
  }

  static portalDoor_Begin(): boolean {
    return currentFloor() === 0;
  }

  constructor() {
    super();
    GEvent.event.regist(GEvent.TRIGGER_DUNGEONS_EVENT, this.portalOpen, this);
    GameService.copy.registCommand(Cmd.req1423, this.get1423, this);
  }

  override reset(): void {
    super.reset();
    // Has to come before the field is cleared, because `isAsking` is false without a waiting
    // portal.
    if (this.isAsking) moduleLoader().closePortalTip();
    this.awaitedDoor = null;
  }

  /** Whether the player may travel now; shows why not, and lets the map run on then. `force` ignores a running transfer. */
  judgePortal(force = false): boolean {
    const refusal = refusalOf(force);
    if (!refusal) return true;
    projUtils.showTip(refusal);
    this.cancelPortal();
    return false;
  }

  /** Its question is open. */
  private get isAsking(): boolean {
    return this.awaitedDoor !== null && moduleLoader().held.isShowing('PortalTip');
  }

  protected onTouch(touch: EventTouch): void {
    // The constructor registered `portalOpen` for this event, so the bus brings the touch back
    // here; a direct call as well would answer it twice.
    if (this.variant === ORDINARY) GEvent.event.notifyEvent(GEvent.TRIGGER_DUNGEONS_EVENT, touch);
    else this.portalOpen(touch);
  }

  private portalOpen(touch: EventTouch): void {
    if (touch.eventType !== DUNGEON_EVENT) return;
    this.nowId = touch.targetid;
    if (this.variant.touchable.includes(touch.sj_type)) {
      // Holds in the tower too, whereas `get1423` lets a tower door pass when a fight began after
      // the request.
      if (touch.sj_type === EventKind.portal && GConst.isAutoFight) {
        this.refuseInFight();
        return;
      }
      this.answerTouch(touch);
    }
    // Also reached by kinds that the variant doesn't list as touchable: they get the sound and
    // nothing else.
    use('GameSoundManager').I.playSND(TOUCH_SOUND);
  }

  private answerTouch(touch: EventTouch): void {
    const event = this.eventOf(touch.targetid);
    const index = touch.targetid - 1;
    switch (touch.sj_type) {
      case EventKind.portal:
        // Stored before the request goes out, because `get1423` takes a grant without a waiting
        // portal as left over from another floor.
        this.awaitedDoor = touch;
        GameService.copy.req1423(Pause.portalWindow, '打开传送门窗口');
        break;
      case EventKind.blessing:
        if (event) playBlessing(event);
        GameService.copy.req12314(0, index, 0);
        break;
      case EventKind.prophecy:
        if (event) playProphecy(event);
        moduleLoader().showDxcYuyanTip(index);
        break;
      case EventKind.routine:
        moduleLoader().showDxRoutineTip(touch);
        break;
      case EventKind.choice:
        moduleLoader().showEventSelectPanel(touch);
        break;
      case EventKind.altar:
        moduleLoader().showDxGujitan(touch);
        break;
    }
  }

  private get1423({ type, success }: AnswerOf<1423>): void {
    // Something lets the map run on behind the question, as a new connection does.
    if (Number(type) === Pause.resume && this.isAsking) GameService.copy.req1423(Pause.window, '打开传送门窗口');
    if (Number(type) !== Pause.portalWindow) return;
    const isGranted = Number(success) > 0;
    const isTower = this.variant === TOWER;
    // A fight may have begun since the request was sent.
    if (GConst.isAutoFight && !isTower) {
      this.refuseInFight();
      // A granted pause has to be given back, or the map would stand still with no question to end
      // it.
      if (isGranted) GameService.copy.req1423(Pause.resume, '关闭传送门');
      return;
    }
    if (!isGranted) {
      this.awaitedDoor = null;
      GConst.CC_1423_FLAG = true;
      this.delayRemoveAutoOpen();
      return;
    }
    // The floor was left meanwhile.
    if (!this.awaitedDoor) {
      GameService.copy.req1423(Pause.resume, '关闭传送门');
      return;
    }
    if (isTower) {
      this.openTowerDoor();
      return;
    }
    moduleLoader().getBattleView()?.breakPortalSkill();
    ask({
      dialog: 'PortalTip',
      text: portalQuestion(),
      onYes: () => this.inToPortal(),
      onNo: () => this.cancelPortal(),
    });
  }

  /** Refuses, and lets the portal ask again after the fight. */
  private refuseInFight(): void {
    projUtils.showTip(gettext('战斗进行中'));
    this.delayRemoveAutoOpen();
  }

  /**
   * Clears the wait before the checks, so a door without a record doesn't keep waiting. `key` is
   * compared with undefined because index 0 is a valid door.
   */
  private openTowerDoor(): void {
    const { key, info } = this.awaitedDoor ?? {};
    this.awaitedDoor = null;
    if (key === undefined || !info) return;
    const door = { arg_1: info.arg1, arg_2: info.arg2, arg_3: info.arg3, arg_4: info.arg4 };
    moduleLoader().getBattleView()?.openTrialTowerDoor({ event: key, door });
  }

  private inToPortal(): void {
    this.awaitedDoor = null;
    // Asked again because the player may have died or got into a fight while the question was
    // open. A refusal has already let the map run through `cancelPortal`.
    if (!this.judgePortal()) return;
    this.delayRemoveAutoOpen();
    if (!PortalManager.portalDoor_End()) {
      use('GameSceneManager').I.mCollecter.startPortal_toNext();
      return;
    }
    SoundSpecialRule.I.SetIsLeaveDxc(true);
    SoundSpecialRule.I.SetIsLeaveCur(true);
    GameService.copy.req12313();
  }

  private cancelPortal(): void {
    this.awaitedDoor = null;
    // With this flag set the portal is forgotten, but no resume is sent and no delay starts.
    if (GConst.isPortal) return;
    GameService.copy.req1423(Pause.resume, '关闭传送门');
    QueueMgr.ins.stopForceTheOppositeDirection();
    this.delayRemoveAutoOpen();
  }
}

/**
 * Gives the first reason that applies, or null: a fight, then a negative state (-2 reads as dead,
 * -1 as abnormal), then a running transfer. `force` skips just the last.
 */
function refusalOf(force: boolean): string | null {
  if (GConst.isAutoFight) return gettext('战斗中 , 无法传送');
  const state = use('GameSceneManager').I.mCollecter.isCanPorial();
  if (state < 0) return state === DEAD ? gettext('角色死亡 , 无法传送') : gettext('角色异常 , 无法传送');
  return !force && use('_ActionCollecter').is_porialing() ? gettext('正在传送中 , 不能再次传送') : null;
}
