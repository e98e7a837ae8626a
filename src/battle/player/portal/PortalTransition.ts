import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { DragonEvent } from '@/scene/objects/DragonEvent';
import { Info_Scene_Dragon } from '@/scene/records/Info_Scene_Dragon';
import { SpaceTimeMgr } from '../../timestop/SpaceTimeMgr';
import { showHud } from '../sceneEntry';
import { type Passage, Procession, setPartyAlpha } from './Procession';
import { type PortalStep, stepPortal } from './stepPortal';

const { OBJTYPE_EVENT, ID_EVENT_PORTAL_CLOSE, ID_EVENT_FAKEDOOR } = ObjTypeCons;
const S = stepPortal;
const LEAVING: Passage = { light: S.out_light, fade: S.out_role, door: S.out_doorClose, fadesIn: false };
const ARRIVING: Passage = { light: S.in_light, fade: S.in_role, door: S.in_doorClose, fadesIn: true };

/** Stands for no transition. */
const ID_MAP_FAKE_PRORAL = -1;
/** Seconds without a new step after which a transition is given up. */
const PORTAL_TIMEOUT = 30;
/** Longer frames count as this long, so that time in the background doesn't count towards the timeout. */
const LONGEST_FRAME = 250;
/** Seconds. */
const LOOK_AGAIN = 0.05;
const DOOR_SOUND = 'dz4';
/** The play mode of the time-stop effects that last until a portal. */
const UNTIL_PORTAL = -2;
const PORTAL_KIND = 0;

const StopReason = { usual: 0, outside: 1, arriving: 3, leaving: 4, arrived: 5, cancelled: 6 } as const;

function eventFigure(id: number): DragonEvent | null {
  const figure = GameSceneManager.getObj(id, OBJTYPE_EVENT);
  return figure instanceof DragonEvent ? figure : null;
}

/** The staged scene on both sides of a portal: the party fades out, the next map is asked for, the party fades in. */
export class PortalTransition {
  /** "waiting" lasts from the request until the party has appeared on the next map. */
  private phase: 'idle' | 'leaving' | 'waiting' | 'arriving' = 'idle';
  /** The map that the transition started from. */
  private portal_mapID = ID_MAP_FAKE_PRORAL;
  private portId = 0;
  private doorOpening = false;
  private readonly procession = new Procession(() => this.steps);
  private readonly steps: stepPortal = new stepPortal({
    ...this.procession.handlers(LEAVING),
    ...this.procession.handlers(ARRIVING),
    [S.out_begin]: { open: () => this.procession.start(LEAVING) },
    [S.out_doorClose]: { open: (step) => this.closePortal(step), close: () => this.steps.pushPortalEvt(S.out_msg) },
    [S.out_msg]: { open: () => this.askForMap(), close: () => this.onNoAnswer() },
    [S.in_begin]: {
      run: (step) => this.awaitMap(step),
      close: () => this.steps.pushPortalEvt(S.in_doorOpen),
    },
    [S.in_doorOpen]: {
      open: () => this.makeDoor(),
      run: (step) => this.openDoor(step),
      close: () => this.onDoorOpen(),
    },
    [S.in_doorClose]: { open: (step) => this.closeDoor(step, ID_EVENT_FAKEDOOR), close: () => this.onDoorClosed() },
    [S.in_Done]: { open: () => this.finish() },
  });

  get isRunning(): boolean {
    return this.phase !== 'idle';
  }

  start(portId: number): void {
    if (this.isRunning) {
      const waiting = this.phase === 'waiting';
      projUtils.showTip(
        waiting ? gettext('传送门正在运作中, 无法启动传送-_-||') : gettext('正在传送中 , 无法启动传送-_-||'),
      );
      return;
    }
    const { mapID, mapType } = GameService.scene;
    this.portal_mapID = mapID;
    this.portId = portId;
    battleRule.I.resetAtkMonster();
    GConst.isPortal = true;
    SpaceTimeMgr.ins()?.deleteSkillEff5(UNTIL_PORTAL);
    showHud(false);
    if (mapType !== DungeonsRule.TYPE_MAP_TrialTower) moduleLoader().openPortalMask();
    this.begin('leaving', S.out_begin);
    SoundSpecialRule.I.SetIsLeaveCur(true);
  }

  /** Another map has been entered, by this transition or in the middle of it. */
  onSceneEntered(): void {
    if (!this.isRunning) return;
    this.endSteps(StopReason.arriving);
    this.steps.stalled = 0;
    this.phase = 'waiting';
    GConst.isPortal = true;
    this.portal_mapID = ID_MAP_FAKE_PRORAL;
    if (GameService.scene.mySceneInfo?.sceneid !== GConst.ID_MAP_CITY) return;
    // In the city no arrival follows that would end the portal's pause.
    GConst.CC_1423_FLAG = true;
    this.tick_porialDone();
  }

  /** The party has come into view. */
  onPartyArrived(): void {
    // A member that appears during a transition takes part in its procession.
    if (this.isRunning && (this.phase !== 'waiting' || this.portal_mapID !== ID_MAP_FAKE_PRORAL)) return;
    const party = QueueMgr.ins;
    party.queueProof();
    GameSceneManager.avatarLayerView(true);
    if (GConst.isPortal) {
      setPartyAlpha(0);
      this.begin('arriving', S.in_begin);
    } else {
      showHud(true);
      party.stopForceTheOppositeDirection(1);
      setPartyAlpha(1);
    }
    GEvent.event.notifyEvent(GEvent.VIEWMODULE_JSON_LOAD_COMPLETE);
  }

  /** From outside, only a party that is leaving can be stopped, and only until the server has been asked. */
  tick_stopPorial(reason: number = StopReason.usual): void {
    if (reason === StopReason.outside ? this.phase === 'leaving' : this.isRunning) this.evtSet_Becancel(reason);
  }

  private begin(phase: 'leaving' | 'arriving', first: number): void {
    this.endSteps(StopReason[phase]);
    this.phase = phase;
    this.steps.pushPortalEvt(first);
    clock.onFrame(this.onFrame_portal, this);
  }

  private onFrame_portal(elapsed: number): void {
    if (this.steps.stalled > PORTAL_TIMEOUT) this.evtSet_Becancel();
    else this.steps.runFrame(Math.min(elapsed, LONGEST_FRAME) / 1000);
  }

  private closePortal(step: PortalStep): void {
    if (GameSceneManager.I.portalCtrl.judgePortal(true)) this.closeDoor(step, ID_EVENT_PORTAL_CLOSE);
    else this.fail(gettext('过程受到干扰 , 传送失败'));
  }

  private closeDoor(step: PortalStep, id: number): void {
    this.procession.clean_portal_effect();
    const door = eventFigure(id);
    const length = door?.animLen('dead') ?? 0;
    if (!door || length <= 0) {
      this.steps.evtSet_toTimeout(step);
      return;
    }
    use('GameSoundManager').I.playSND(DOOR_SOUND);
    step.outTime = length;
    door.playAction('dead', AvatarCons.DIR_B, true);
  }

  private askForMap(): void {
    GameSceneManager.I.waitAsset();
    QueueMgr.ins.stopForceTheOppositeDirection(0);
    this.phase = 'waiting';
    if (this.checkPortal_mapID()) GameService.scene.transferTo(this.portId);
    else this.fail(gettext('时空混乱中 ,传送门失败了'));
  }

  /** Gives up unless the map has changed: one that is still loading is an answer, too. */
  private onNoAnswer(): void {
    if (this.checkPortal_mapID()) this.fail(gettext('时空混乱中 , 这个传送门时间似乎太长了'));
  }

  private checkPortal_mapID(): boolean {
    return GameService.scene.mapID === this.portal_mapID;
  }

  /** Nobody arrives on a map that is still hidden. */
  private awaitMap(step: PortalStep): void {
    if (!GameSceneManager.I.renderable) step.outTime = step.durTime + LOOK_AGAIN;
  }

  private makeDoor(): void {
    GameSceneManager.removeObj(ID_EVENT_FAKEDOOR, OBJTYPE_EVENT);
    const { x, y } = GameSceneManager.getPlayerLogicPoint();
    // It looks like the portal that the party has entered.
    const clothtid = Number(LocalConfig.getDxcsjData(PORTAL_KIND, 0, 0)?.clothid) || 0;
    const door = PoolManager.getInstance().create<DragonEvent>(PoolManager.CDDragonEvent)!;
    door.setInit(Object.assign(new Info_Scene_Dragon(), { id: ID_EVENT_FAKEDOOR, x, y, clothtid }));
    GameSceneManager.addObj(door, OBJTYPE_EVENT, true);
    this.doorOpening = false;
    use('GameSoundManager').I.playSND(DOOR_SOUND);
    GConst.isAutoFight = false;
    TimeBattle.I.removeUpdateGroup(TimeBattle.ROLE_ACTION);
    TimeBattle.I.removeUpdateGroup(TimeBattle.ROLE_WEAPON);
  }

  /** As soon as its skeleton has loaded. */
  private openDoor(step: PortalStep): void {
    const door = this.doorOpening ? null : eventFigure(ID_EVENT_FAKEDOOR);
    const length = door?.animLen('chufa') ?? 0;
    if (!door || length <= 0) return;
    this.doorOpening = true;
    step.outTime = step.durTime + length;
    door.playAction('chufa', AvatarCons.DIR_B, true);
  }

  private onDoorOpen(): void {
    eventFigure(ID_EVENT_FAKEDOOR)?.playAction('idle3', AvatarCons.DIR_B, false, null, null, 0, 1, null, 0);
    GConst.isPortal = false;
    SpaceTimeMgr.ins()?.deleteSkillEff5(UNTIL_PORTAL);
    this.procession.start(ARRIVING);
  }

  private onDoorClosed(): void {
    battleRule.I.resetMapPeaceTime();
    GameSceneManager.removeObj(ID_EVENT_FAKEDOOR, OBJTYPE_EVENT);
    GEvent.event.notifyEvent(GEvent.HIDE_PORTAL, ID_EVENT_FAKEDOOR, OBJTYPE_EVENT);
    showHud(true);
    this.steps.pushPortalEvt(S.in_Done);
  }

  private finish(): void {
    this.endSteps(StopReason.arrived);
    if (GConst.IS_JUQINGCG) console.log('= > [_ActionCollecter] 剧情中 , 不能启动');
    SpaceTimeMgr.ins()?.battle_pause(false, !GConst.IS_JUQINGCG);
    this.tick_porialDone();
  }

  private fail(tip: string): void {
    projUtils.showTip(tip);
    this.evtSet_Becancel();
  }

  /** Gives the player back the map, with its portal open. */
  private evtSet_Becancel(reason: number = StopReason.cancelled): void {
    this.endSteps(reason);
    GameSceneManager.removeObj(ID_EVENT_FAKEDOOR, OBJTYPE_EVENT);
    const portal = eventFigure(ID_EVENT_PORTAL_CLOSE);
    if (portal?.action === 'dead') portal.playAction('idle3', AvatarCons.DIR_B, false, null, null, 0, 1, null, 0);
    setPartyAlpha(1);
    GameSceneManager.avatarLayerView(true);
    // It comes anew to the portal of a novice map, in which it still stands.
    use('StoryItemStore').I.checkNear(Number.NaN, Number.NaN);
    SpaceTimeMgr.ins()?.battle_pause(false, true);
    this.tick_porialDone();
    showHud(true);
  }

  private endSteps(reason: number): void {
    this.procession.clean_portal_effect();
    this.steps.clean();
    console.warn('= > [_ActionCollecter] tick_stopPorial ', reason);
  }

  private tick_porialDone(): void {
    clock.offFrame(this.onFrame_portal, this);
    this.phase = 'idle';
    this.portal_mapID = ID_MAP_FAKE_PRORAL;
    GConst.isPortal = false;
    moduleLoader().hidePortalMask();
  }
}
