/*
 * Builds the battle HUD's view with its parts, wires them to events and clicks, and passes calls
 * from other features to the part or map mode that handles them. The field initialisers create the
 * view and the parts, the constructor prepares the display, and `initEvent` starts the listening
 * that `stopEvent` ends. `destroy` stops the HUD first and then takes down what it owns. The own
 * actor may come late, so `initData` polls for it before the mode is set up.
 */
import type { PointData } from 'pixi.js';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { HeartBeat } from '@/core/net/HeartBeat';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { res } from '@/engine/res';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { HpPos } from '@/scene/HpPos';
import { LifeState } from '@/scene/records/LifeState';
import { HeldWindows } from '@/ui/loader/HeldWindows';
import { clearNotch, isTopRowMoved, TOP_ROW_SHIFT } from '@/ui/widgets/clearNotch';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { ScreenPart } from '@/ui/windows/ScreenPart';
import { BattleBigMap } from '../map/BattleBigMap';
import { BattleSmallMap } from '../map/BattleSmallMap';
import { HudJoystick } from '../map/HudJoystick';
import { Skillview } from '../skillBar/Skillview';
import { CaptureWait } from './CaptureWait';
import { PortalButton } from './controls/PortalButton';
import { RetreatButton } from './controls/RetreatButton';
import { DebugAids } from './DebugAids';
import { FightState } from './FightState';
import { HUD_VIEW, type HudView, isNewcomerMap, playSound, TAP_SOUND } from './hudView';
import { MapBanner } from './MapBanner';
import { BlackFog_230804 } from './mist/BlackFog_230804';
import type { MapMode, TowerDoor } from './modes/MapMode';
import { profileOf } from './modes/mapProfiles';
import { PlayerStatus } from './PlayerStatus';
import { ReviveWatch } from './ReviveWatch';
import { resyncObstacle } from './resyncObstacle';
import { TaskPanel } from './tasks/TaskPanel';

const LOG = '= > [BattleMainUI]';
const ADVENTURE_BAG = 9;
const ACTOR_POLL = 100;
/** The package of the settlement. It loads during the run, after the HUD's own pictures. */
const ENDING = 'dungeonsEnd';
const CALM = 3000;
/** Values of the event `YAOKONG_CT_IS_SHOW` above those of `controlView`. */
const Passage = { leaving: 2, arrived: 3 } as const;
/** Prompts that the module loader holds, made from the HUD's package. */
const PROMPTS = ['GoBackPanel', 'GoBackFuWengPanel', 'FuhuoTip'];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    JIEAUAN_TICK: [];
    JUQING_TICK: [shown: boolean];
    JUQING_TICK_MAP: [shown: boolean];
  }
}

/** The HUD over every map but the city. It owns the parts and passes on what other features ask of them. */
export class BattleMainUI extends GameWindowE<HudView> {
  /**
   * `DebugAids` reads and flips this, because it gets the class itself as its switches.
   */
  static visSkill = true;
  /** The tool slot on which the endless bag opens once its pause is granted. */
  static _endlessOpenIndex = 0;

  /** Shows messages about skills on the screen. */
  static get DEBUG_VIEW_MSG_SKILL(): boolean {
    // Looked up in the battle service at each access; no copy is kept here that could differ from
    // it.
    return use('_BattleService').DEBUG_VIEW_MSG_SKILL;
  }

  static set DEBUG_VIEW_MSG_SKILL(on: boolean) {
    use('_BattleService').DEBUG_VIEW_MSG_SKILL = on;
  }

  /**
   * Has to stand before the other fields that use it: initialisers run from top to bottom once
   * `super` returns, and those below read `this.view`. `createUI` also sets `_comp`, which
   * `destroy` checks to see whether the HUD is still alive.
   */
  readonly view = this.createUI();
  /** Pop-ups that end with the HUD. */
  readonly windows = new HeldWindows();
  readonly _skillView = new Skillview(this.view.m_com_skill);
  readonly banner = new MapBanner(this.view);
  readonly tasks = new TaskPanel(this.view);
  /**
   * Gets the HUD while it is half built. `retreat`, `mode` and the fields after them are still
   * undefined at this point, so the constructor of the part can store the reference but can't use
   * those fields yet.
   */
  readonly portal: PortalButton = new PortalButton(this);
  readonly retreat = new RetreatButton(this.view.m_btn_cetui);
  /**
   * Chosen from the map type when the HUD is created and kept for its whole life; a change of
   * `mapType` alone doesn't swap it.
   */
  readonly mode: MapMode = profileOf(GameService.scene.mapType).mode(this);
  private readonly fight: FightState = new FightState(this);
  private readonly captureWait = new CaptureWait(this.view.m_n92);
  private readonly debug: DebugAids = new DebugAids(this.view, BattleMainUI);
  private readonly joystick = new HudJoystick(this.view.m_test_joy);
  private readonly _zoomMap = new BattleSmallMap(this.view.m_map);
  private readonly _bigMap = new BattleBigMap();
  private readonly _blackFog = new BlackFog_230804(this.view.m_map.m_n69, this.view.m_n72);
  /**
   * These start and stop with the HUD, in this order. The mode is kept apart, and `initEvent`
   * starts it after them. The skill bar, the maps, the joystick and the capture wait aren't in the
   * list either, so `stopEvent` and `destroy` name the ones they need.
   */
  private readonly parts: readonly ScreenPart[] = [
    new PlayerStatus(this.view),
    new ReviveWatch(this),
    this.banner,
    this.tasks,
    this.portal,
    this.retreat,
    this.fight,
    this.debug,
  ];
  private isRegist = false;

  constructor() {
    super(HUD_VIEW, true);
    this.packageName = HUD_VIEW.packageName;
    GConst.BIG_CITY = 1;
    this.initDisplayObject();
  }

  override initEvent(): void {
    // A second start without a stop between would add the listeners twice, so it is turned away
    // here.
    if (this.isRegist) {
      console.log(`${LOG} initEvent 已经注册过了`);
      return;
    }
    this.isRegist = true;
    super.initEvent();
    const { eL, view } = this;
    eL.addNotifyEvent(GEvent.YAOKONG_CT_IS_SHOW, this.updateYaoGan);
    eL.addNotifyEvent(GEvent.JIEAUAN_TICK, this.JIEAUAN_TICK);
    eL.addNotifyEvent(GEvent.JUQING_TICK, this.JUQING_TICK);
    eL.addNotifyEvent(GEvent.JUQING_TICK_MAP, this.JUQING_TICK);
    eL.addServicCommand(Cmd.reqMyDetail, this.get1400, GameService.myDetail);
    eL.addClick(view.m_map, this.openBigMap);
    eL.addClick(view.m_btn_huicheng, this.mode.backToTown, this.mode);
    eL.addClick(view.m_n76, this.mode.showInfo, this.mode);
    for (const part of this.parts) part.initEvent();
    this.mode.initEvent();
    this.initData();
    if (!isNewcomerMap()) eL.after(CALM, () => moduleLoader().loadGroup_onlyLoad(ENDING));
    HeartBeat.I.startBeatCheck();
    use('XingHongData').I.toInit();
    use('LingJianData').I.toInit();
  }

  override stopEvent(): void {
    // Makes the stop harmless when the HUD never started or has stopped already; `destroy` relies
    // on this, as it stops without asking.
    if (!this.isRegist) return;
    this.isRegist = false;
    super.stopEvent();
    for (const part of [...this.parts, this.mode]) part.stopEvent();
    this._skillView.removeEvent();
    this._blackFog.removeEvent();
    this.showOrhideJoystrick(1);
    HeartBeat.I.startLazyCheck();
  }

  override destroy(): void {
    // `_comp` is null after the first call, so a repeated one does nothing.
    if (!this._comp) return;
    this.stopEvent();
    this._comp = null;
    const loader = moduleLoader();
    loader.hideGoBack();
    loader.hideGoBackFuWeng();
    // The module loader holds these prompts, so `windows.destroyAll` below wouldn't reach them.
    for (const prompt of PROMPTS) loader.held.destroy(prompt);
    loader.destroyBossHpBuffPanel();
    HpPos.clearFun();
    const owned = [this.captureWait, this._blackFog, this._bigMap, this._zoomMap, this.joystick, this._skillView];
    for (const part of owned) part.destroy();
    this._bigMap.dispose();
    this.windows.destroyAll();
    super.destroy();
    cacheCDN.battle_Group_clean();
    res.destroyRes(ENDING);
    GConst.BIG_CITY = 0;
  }

  /** 0 is the view for exploring, 1 that for a fight or a dead player. */
  controlView(mode: number): void {
    // Mode 0 isn't enough during an automatic fight: with `isAutoFight` set, 0 gives the same view
    // as 1, with the joystick hidden and the two buttons at 0.6.
    const isExploring = mode === 0 && !GConst.isAutoFight;
    if (isExploring) this.joystick.show();
    else this.joystick.hide();
    this.view.m_n82.alpha = this.view.m_btn_huicheng.alpha = isExploring ? 1 : 0.6;
    this.retreat.cetui_view(GConst.isAutoFight);
  }

  showOrhideJoystrick(mode: number): void {
    if (mode === 1) this.joystick.hide();
    else this.joystick.show();
  }

  /** The server has said again whether the player is in a fight. */
  flashBattleView(inBattle: unknown): void {
    // 0, '0' and null mean no fight. Undefined becomes NaN, which differs from 0 and so counts as
    // a fight. The flag is set before `updataFight` runs.
    GConst.isAutoFight = Number(inBattle) !== 0;
    this.fight.updataFight();
    GameService.battle.req12309();
    const own = GameSceneManager.getPlayer();
    if (own?.isDead) own.updateState(LifeState.DEAD);
  }

  /** Asks the server which mode the player is in, unless the HUD is in no state to follow. */
  flashBattleView_battle(): void {
    const obstacle = resyncObstacle(this);
    if (obstacle) console.log(`${LOG} flashBattleView_battle: ${obstacle}`);
    else GameService.battle.req1602();
  }

  breakPortalSkill(): void {
    this.portal.breakPortalSkill();
  }

  /** Channels the party towards the tower portal in that event slot. */
  waitToNext(key: number | string): void {
    this.portal.waitToNext(Number(key));
  }

  updatePortalIcon(): void {
    // Modes may leave this method out, and the call then does nothing. The same holds for the
    // tower door and the endless calls below.
    this.mode.updatePortalIcon?.();
  }

  openTrialTowerDoor(door: TowerDoor): void {
    this.mode.openTrialTowerDoor?.(door);
  }

  endlessStopCountDown(): void {
    this.mode.endlessStopCountDown?.();
  }

  endlessEnd(): void {
    this.mode.endlessEnd?.();
  }

  startBuZuoCountDown(done: () => void): void {
    this.captureWait.startBuZuoCountDown(done);
  }

  hideBuZuoLoad(): void {
    this.captureWait.hideBuZuoLoad();
  }

  /** Where the endless bag opens; the tool slots and the skill bar choose it before they ask for the pause. */
  get endlessOpenIndex(): number {
    return BattleMainUI._endlessOpenIndex;
  }

  set endlessOpenIndex(slot: number) {
    // Stored on the class, so the chosen slot outlives a single HUD.
    BattleMainUI._endlessOpenIndex = slot;
  }

  private createUI(): HudView {
    return (this._comp = this.viewComp());
  }

  private initDisplayObject(): void {
    const { view } = this;
    view.m_com_level.m_n0.url = this.getUIPng('img_dj');
    this._bigMap.sortingOrder = App.FUI_LAYER_ALERT;
    this._bigMap.setMap();
    this._bigMap.initEvent();
    // `destroy` takes this callback back with `HpPos.clearFun`, so that positions no longer reach
    // maps that are gone.
    HpPos.setFun(this.updatHPBOX, this);
    this._blackFog.initView();
    this.controlView(0);
    this._skillView.initView();
    if (isNewcomerMap() && use('ZYEvent').IS_XINSHOU) {
      view.m_btn_huicheng.visible = view.m_com_skill.m_dj_3.visible = false;
      view.m_com_skill.m_n48.grayed = true;
    }
    this.banner.updateMapName();
    this.avoidCutOut();
  }

  private avoidCutOut(): void {
    const { m_n14, m_n89, m_n90, m_n91, m_n97, m_com_skill: skills } = this.view;
    clearNotch([m_n14, m_n89, m_n90, m_n91, m_n97], 60);
    clearNotch([skills.m_n43, skills.m_n54, skills.m_btn_baoxiang], 100);
    const { m_plate, m_com_level, m_level, m_n50, m_n87, m_map, m_btn_huicheng, m_n76, m_n82, m_btn_cetui } = this.view;
    const top = [m_plate, m_com_level, m_level, m_n50, m_n87, m_map, m_btn_huicheng, m_n76, m_n82, m_btn_cetui];
    const potions = [skills.m_n48, skills.m_dj_1, skills.m_dj_2, skills.m_dj_3];
    const glows = [skills.m_ef1_1, skills.m_ef1_2, skills.m_ef1_3];
    const buttons = [skills.m_skill1_1, skills.m_skill1_2, skills.m_skill1_3, skills.m_skill2_1];
    clearNotch(top, TOP_ROW_SHIFT, isTopRowMoved);
    clearNotch([...potions, ...glows, ...buttons], 100, isTopRowMoved);
  }

  /** The mode's set-up needs the own actor, which may appear later than the HUD. */
  private initData(): void {
    // Without an actor nothing below runs; the method tries again after `ACTOR_POLL`. The bag
    // request, the mode's set-up and the portal reset therefore happen together, once the actor
    // exists.
    if (!GameSceneManager.getPlayer()) {
      this.eL.after(ACTOR_POLL, this.initData);
      return;
    }
    GameService.bag.reqBag(ADVENTURE_BAG);
    this.debug.viewSkillMsg();
    use('GameSoundManager').I.regLifeCycle();
    this.mode.setUp();
    this.portal.reset();
  }

  private updatHPBOX(places: Record<number, PointData>): void {
    this._zoomMap.HPBox(places);
    // The big map gets the places whether it is open or not.
    this._bigMap.HPBox(places);
  }

  private openBigMap(): void {
    this.breakPortalSkill();
    // A tap on the map is also the testers' switch for the skill messages: `visSkill` flips each
    // time, but the text changes only while `DEBUG_VIEW_MSG_SKILL` is on.
    this.debug.flashSkillDEBUG();
    playSound(TAP_SOUND);
    this._bigMap.setMap();
    this._bigMap.show();
  }

  /** Closes the pop-ups after a reconnect, because the pause that they had asked for is gone. */
  private get1400(): void {
    this.mode.reenter();
    moduleLoader().hideDxcJitanTip();
    moduleLoader().hideGoBack();
    this._bigMap.hide();
    this.portal.reset();
  }

  private updateYaoGan(state: number): void {
    // 2 hides the whole HUD and 3 brings it back through `arrive`. Other values go to
    // `controlView`, where 0 can show the joystick and the rest hide it.
    if (state === Passage.leaving) this.visible = false;
    else if (state === Passage.arrived) this.arrive();
    else this.controlView(state);
  }

  private arrive(): void {
    this.visible = true;
    moduleLoader().hidePortalMask();
    this.portal.endPassage();
    // The flag is used up by one arrival: that one leaves the banner alone, and the next updates
    // the map name again.
    if (GConst.isZaoHuan_skill) GConst.isZaoHuan_skill = false;
    else this.banner.updateMapName();
    // Stands last because it has to override the `visible = true` above.
    if (GConst.IS_JUQINGCG) this.visible = false;
  }

  private JIEAUAN_TICK(): void {
    this.visible = false;
    this.portal.reset();
    this.endlessStopCountDown();
  }

  private JUQING_TICK(isShown: boolean): void {
    this.visible = isShown;
    // With no actor yet, `isDead` is undefined and the player counts as alive. So a shown HUD asks
    // for view 0 unless the actor is dead, and a hidden one for view 1.
    this.controlView(isShown && !GameSceneManager.getPlayer()?.isDead ? 0 : 1);
  }
}
