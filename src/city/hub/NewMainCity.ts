/*
 * Runs the hub window: it lays out the view once, refills it on each entry and releases effects,
 * images and the portrait on each exit. `show` hands `open` to `askForGood` as a callback, and
 * `hide` clears what `open` set up. In between, CITY_VIEW notifications reach `clickForView`,
 * which switches `visible` without closing the window. `isShowing` and `visible` are therefore
 * separate states, and the town counts as in view only when both hold. Scene changes are passed on
 * to `scenes`, and answers about the player are spread over the collaborators.
 */
import { battleRule } from '@/config/rules/battleRule';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { HeartBeat } from '@/core/net/HeartBeat';
import { Cmd } from '@/core/net/messages';
import { askForGood } from '@/core/net/sentRequests';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { UIObject, UIRoot, UIWindow } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { clearNotch } from '@/ui/widgets/clearNotch';
import { OnHookGift } from '../panels/OnHookGift';
import { RenWuZhuXian } from '../panels/RenWuZhuXian';
import { JudgeRedPoint_Win } from '../redpoint/JudgeRedPoint_Win';
import { Badges } from './badges/Badges';
import { ActivityDoors, CheckHuoDong_2037 } from './entrances/ActivityDoors';
import { GuideFingers } from './entrances/GuideFingers';
import { HubButtons } from './entrances/HubButtons';
import { LeftBar } from './entrances/LeftBar';
import { autoOpenSign } from './entrances/residentActivities';
import { HUB, type HubView } from './hubView';
import { NewMainCityData } from './NewMainCityData';
import { HubPortrait } from './player/HubPortrait';
import { PlayerBlock } from './player/PlayerBlock';
import { PotionIcon } from './player/PotionIcon';
import { RatingPrompt } from './player/RatingPrompt';
import { SceneSwitch } from './SceneSwitch';
import { TownArt } from './town/TownArt';
import { TownEffects } from './town/TownEffects';
import { TownMap } from './town/TownMap';

const PACKAGES = ['common', 'new_common', 'a_zhucheng', 'a_zhucheng_mv', 'hpBar'];
/** How many visibility checks in a row look for a dungeon HUD that shows by mistake. */
const HUD_CHECKS = 3;
/** Milliseconds from the end of a run until the town's pictures load, so that those of the result come first. */
const RESULT_TIME = 800;

/** From this width on the buttons at the right have room to make way. */
const ROOMY = 1500;
const hasNotch = (): boolean => WebParamInfo.getInfo().releaseType === 'ios' || GConst.iconOffset();

function createUI(): HubView {
  // The packages are requested first, because the view is built from them.
  for (const name of PACKAGES) needUIPackage(name);
  const view = HUB.createInstance();
  view.makeFullScreen();
  return view;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The city comes into view, or is covered. */
    CITY_VIEW: [shown: boolean];
    UPDATE_OPEN_LIBAOTUISONG: [];
    UPDATE_OPEN_SIGN: [];
  }
}

/** The main city: the screen between runs. Made once, it lives as long as the client; each concern has a collaborator. */
export class NewMainCity extends UIWindow {
  /**
   * Must stay the first field: the ones below read `this.view` while they are being initialised.
   */
  readonly view = createUI();
  readonly map = new TownMap(this.view);
  readonly art = new TownArt(this.view);
  readonly loops = new TownEffects(this.view);
  readonly player = new PlayerBlock(this.view);
  /**
   * Collaborators that take `this` get a hub still under construction. Fields declared further
   * down are undefined at that moment, so their constructors can't read them.
   */
  readonly portrait = new HubPortrait(this);
  readonly potions = new PotionIcon(this.view.m_n78);
  readonly rating = new RatingPrompt();
  readonly fingers = new GuideFingers(this.view);
  readonly leftBar = new LeftBar(this);
  readonly buttons = new HubButtons(this);
  readonly doors = new ActivityDoors(this);
  readonly badges = new Badges(this);
  readonly scenes = new SceneSwitch(this);
  readonly chest = new OnHookGift();
  private readonly quest = new RenWuZhuXian();
  /**
   * `open` runs on each entry, but the listeners of `registEvent_withUI` must be added only once.
   */
  private isRegWithUI = false;
  private checkViewNum = 0;
  private hasCheckedPay = false;

  constructor() {
    super();
    this.windowName = 'NewMainCity';
    this.contentPane = this.view;
    OtherUtil.loadingCompleted();
    this.initDisplayObject();
    this.registEvent();
  }

  /** Shown, and no window covers it. */
  get isInView(): boolean {
    return this.isShowing && this.visible;
  }

  /** Whether the portrait is there as well. */
  get isWhole(): boolean {
    return this.portrait.isThere;
  }

  override show(): void {
    super.show();
    // Code that follows a call of `show` can't count on a filled screen, since that happens in the
    // callback.
    askForGood(() => this.open());
  }

  private open(): void {
    battleRule.I.reset_throw_toCity_done();
    this.registEvent_withUI();
    this.visible = true;
    this.player.initBasicView();
    this.art.addImage();
    this.loops.showAutoEffect();
    use('versionTip').I.flash(this);
    this.portrait.stopTipPlay();
    // Sets `GConst.BIG_CITY` to 0 and so has to precede the notification below. With 1 still in
    // place, `clickForView` would send req1602 and return early.
    NewMainCityData.I.initForCity();
    // Reaches this hub's own `clickForView` too, as its listener was added above. `visible` is
    // already true by then, so a window lying over the town doesn't hide it here.
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
    JudgeRedPoint_Win.getInstance().checkPetUp();
    this.portrait.updateLihuiItem();
    this.leftBar.hideLeftFloorShow(false);
    this.badges.cleanRedPoint();
    this.potions.redraw();
    if (hasNotch()) this.view.m_t3.play();
    this.chest.initDisplayObject(this.view.m_n76);
    this.quest.initDisplayObject(this.view.m_n75, this.view.m_huobi);
    GameService.battle.req12355();
    wakeTimedEvents();
    this.doors.showHuoDong();
    flashThemeMusic();
    tellOfTestMode();
  }

  override hide(): void {
    super.hide();
    this.clearCityView();
  }

  /** The hub is drawn only while no window covers it. */
  clickForView(shown: boolean): void {
    // A window that still loads covers nothing. It says so itself once it opens.
    if (!shown && moduleLoader().curLoading()) return;
    // While `BIG_CITY` is 1, a wish to show the town only becomes a request to the server.
    // `visible` keeps its value and the steps below are skipped.
    if (this.parent) {
      if (shown && GConst.BIG_CITY === 1) {
        GameService.battle.req1602();
        return;
      }
      // A hidden town that is asked to show stays hidden while something covers it, whereas one
      // already visible stays visible even then. With `shown` false it is hidden in any case.
      this.visible = shown && (this.visible || !this.isCovered());
    }
    this.checkForStrayHud();
    this.portrait.flashLihuiClock();
    if (this.isInView) {
      // Pushed gifts go before the pop-up queue. `libaotuisong` clears `isTuisong` once it has
      // settled them, so a later notification gets to `checkPop`.
      if (GameService.activity.isTuisong) GEvent.event.notifyEvent(GEvent.UPDATE_OPEN_LIBAOTUISONG);
      else NewMainCityData.I.checkPop();
      use('PaiQianData').Ins.checkOpenPaiQian();
    }
    // Leaves the effects alone when they already match the view, so repeated notifications don't
    // start or clear them again.
    if (this.isInView === this.loops.fit_view) return;
    if (this.isInView) this.loops.showAutoEffect();
    else this.loops.cleanAutoEffect();
  }

  changePoint(key: number): void {
    this.badges.changePoint(key);
  }

  CheckHuoDong_2037(): boolean {
    // The bare name means the imported function, not this method, so the call doesn't recurse.
    return CheckHuoDong_2037();
  }

  toMain(reason = 0): boolean {
    return this.scenes.toMain(reason);
  }

  toBattle(mode: number, inBattle: unknown): void {
    this.scenes.toBattle(mode, inBattle);
  }

  private initDisplayObject(): void {
    const { view } = this;
    const { m_huobi: currencies, m_n73: staminaTip, m_n75: strip, m_n58: playerBlock, m_n85: hostGift } = view;
    for (const bar of [view.m_baseSystem, view.m_leftlist, currencies, playerBlock]) bar.cacheAsBitmap = true;
    const doors = [view.m_n80, view.m_n81, hostGift, view.m_n86];
    const left = [view.m_leftlist, playerBlock, view.m_btn_perks, view.m_n74, view.m_role2, view.m_role_tip, ...doors];
    // The drift by `screenTop` applies only without a notch, while the `clearNotch` call below is
    // given the opposite condition. The two shifts are thus not meant to add up on one part.
    if (hasNotch()) view.m_t2.stop(true);
    else for (const part of left) part.drift(WebParamInfo.getInfo().screenTop, 0);
    clearNotch(left, 60, hasNotch);
    clearNotch([currencies, staminaTip, strip], 100, hasNotch);
    // Passed on as a function, so the width is read when `clearNotch` calls it, not when this line
    // runs. With a notch, a width of 1499 fails and 1500 passes.
    const hasRoom = () => hasNotch() && UIRoot.inst.width >= ROOMY;
    const column = [view.m_btn_mail, view.m_btn_set, view.m_btn_chat];
    // Moves them further on wide screens only: on others the rankings' column is in the way.
    clearNotch(column, 30, hasNotch);
    clearNotch(column, 70, hasRoom);
    const belt = view.m_baseSystem;
    clearNotch([view.m_n78, view.m_n76, belt], 50, hasRoom, belt);
    view.m_btn_chat.visible = GConst.DEBUGGING_SWITCH;
    hostGift.visible = WebParamInfo.isWx;
    view.m_btn_perks.visible = !OtherUtil.isHidePay();
    this.quest.initDisplayObject(strip, currencies);
    this.art.addJianzuUrl();
    this.portrait.stopTipPlay();
  }

  private registEvent(): void {
    // Reading `I` makes the companion if it doesn't exist yet, so its own listeners, the one for
    // `reqMyDetail` included, are added before the hub's below.
    NewMainCityData.I.initForCity();
    const eL = eventLister.create(this);
    eL.addServicCommand(Cmd.reqMyDetail, this.get1400, GameService.myDetail);
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.changePoint);
    eL.addNotifyEvent(GEvent.JIEAUAN_TICK, () => clock.once(RESULT_TIME, this.art.addImage, this.art));
    eL.addNotifyEvent(GEvent.UPDATE_OPEN_SIGN, () => autoOpenSign(this));
    for (const part of [this.scenes, this.map, this.player, this.portrait, this.potions, this.doors])
      part.registEvent();
  }

  private registEvent_withUI(): void {
    if (this.isRegWithUI) return;
    this.isRegWithUI = true;
    for (const service of [GameService.battle, GameService.activity]) eventLister.regitService(service);
    const eL = eventLister.create(this);
    // Added on the first `open` only. Until then CITY_VIEW notifications don't touch this window's
    // `visible`.
    eL.addNotifyEvent(GEvent.CITY_VIEW, this.clickForView);
    // Acts only when the town is shown but not visible. The check is put off through the clock, so
    // that `isCovered` looks at the children left after the removal.
    UIRoot.inst.on('childRemoved', () => this.isShowing && !this.visible && clock.once(0, this.showIfUncovered, this));
    eL.addNotifyEvent(GEvent.UPDATE_OPEN_LIBAOTUISONG, NewMainCityData.I.libaotuisong, NewMainCityData.I);
    eL.addServicCommand(Cmd.req12367, this.fingers.changeMaoxianShouce, GameService.activity, this.fingers);
    this.buttons.listenToTaps();
    HeartBeat.I.startLazyCheck();
    use('DungeonsJitanTip').cleanJitanTip();
    OtherUtil.loadingCompleted();
  }

  /**
   * Runs on each answer to `reqMyDetail`, not just the first, so every step here has to bear
   * repetition. `checkPay` does so with a flag of its own.
   */
  private get1400(): void {
    this.player.get1400();
    this.leftBar.flush_leftBtnAry();
    GameService.activity.req2629(0);
    this.potions.get1400();
    this.rating.get1400();
    this.checkPay();
    if (WebParamInfo.isWx) GameService.wxGift.req12724(0);
  }

  /** Waits for the player's record, because the app's shell settles purchases for a role. */
  private checkPay(): void {
    if (this.hasCheckedPay || !GameService.myDetail.myDetail.name) return;
    // Set only once a name is there: an answer without one leaves the flag false, and the next
    // answer tries again.
    this.hasCheckedPay = true;
    OtherUtil.checkGooglePay();
  }

  private clearCityView(): void {
    // Makes `isInView` start out false on the next `show`, until `open` or a CITY_VIEW
    // notification sets `visible` again.
    this.visible = false;
    this.doors.stopCountdown();
    this.art.clearImage();
    this.loops.cleanAutoEffect();
    this.loops.cleanAutoEffect_res();
    this.potions.removeEffects();
    this.portrait.stopTipPlay();
    this.portrait.cleanLihuiView();
    this.chest.destroy();
    this.leftBar.hideLeftFloorShow(true);
    this.fingers.removeFinger();
  }

  /** Shows the city once nothing covers it: a pop-up may outlive its window, and sends no event when it closes. */
  private showIfUncovered(): void {
    const isBusy = GConst.BIG_CITY === 1 || GConst.hasOpenWin.length > 0 || moduleLoader().curLoading() !== '';
    // Tests the state again, because it may have changed since the check was scheduled. It
    // notifies instead of setting `visible` itself, so that `clickForView` also restarts the
    // effects and other listeners hear of it.
    if (this.isShowing && !this.visible && !isBusy && !this.isCovered())
      GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  /** What passes over the screen without taking touches, such as a new level, covers nothing. */
  private isCovered(): boolean {
    const siblings = this.parent?.children ?? [];
    // Later children lie above earlier ones: in the order map, hub, tip, window, only the last two
    // are tested. Without a parent the list is empty and the answer is false.
    return siblings.slice(siblings.indexOf(this) + 1).some((one) => one instanceof UIObject && covers(one));
  }

  private checkForStrayHud(): void {
    // Three checks that find no HUD use up the counter, and later calls return here. A find sets
    // it back to 0 and asks the server for the mode again, so up to three more checks can follow.
    if (!this.isShowing || this.checkViewNum >= HUD_CHECKS) return;
    this.checkViewNum++;
    if (!moduleLoader().isBattleViewShowing()) return;
    this.checkViewNum = 0;
    SystemAlert.showTip(gettext('触发跳转界面的异常问题1602-1，请截图告知客服'));
    GameService.battle.req1602();
  }
}

/**
 * The alert layer itself still counts as covering; whatever is sorted above it does not.
 */
const covers = ({ visible, touchable, sortingOrder }: UIObject): boolean =>
  visible && touchable && sortingOrder <= App.FUI_LAYER_ALERT;

function wakeTimedEvents(): void {
  use('XingHongData').I.toInit();
  use('LingJianData').I.toInit();
  if (use('huodongRule').I.validity_gqbb()) use('GqbbData').I.reqRedPoint();
}

function flashThemeMusic(): void {
  const sounds = use('GameSoundManager').I;
  // Set before playback starts, since `playMainBGM` is not told which theme to play.
  sounds.mainMusicType = use('huodongRule').I.getMainMusicTheme();
  sounds.playMainBGM();
}

function tellOfTestMode(): void {
  const test = use('ResidentWin_2');
  if (test.DEBUG_TEST || test.DEBUG_TEST_RES) SystemAlert.showTip(gettext('d:有个前端测试打开中:') + test.DEBUG_MODLE);
}
