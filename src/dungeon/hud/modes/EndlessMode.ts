/*
 * Runs an endless layer from gathering energy to leaving. Energy events are measured against the
 * layer's threshold; the first time it is reached, passLayer shows the exit, clears the mist and
 * may start a countdown. At zero, and outside automatic fighting, the countdown calls
 * leaveClearedLayer. Answers to 1423 open the bag or take the countdown up again, and closing the
 * bag sends the request to resume. The badge m_n105 doubles as state: isLeaving reads its
 * visibility.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { leaveClearedLayer } from '../../screens/leaving';
import { isBattlePaused, Pause } from '../BattlePause';
import { battlePicture, playSound, TAP_SOUND } from '../hudView';
import { EndlessTools } from './EndlessTools';
import { EnergyMeter } from './EnergyMeter';
import { MapMode } from './MapMode';

const NO_RUN = -1;
const DEFAULT_THRESHOLD = 999;
const EXIT_SECONDS = 60;
const RETREAT_SHIFT = 95;
const LAYER_PASSED = 1;
const ALTAR_FLASH = [7301, -30, -30] as const;

/** The endless mode: energy towards the layer's threshold, demon coins, fruits, and the countdown to the exit. */
export class EndlessMode extends MapMode {
  private readonly meter = new EnergyMeter(this.hud.view.m_n99, gettext('无尽点'), this.eL);
  private readonly tools = new EndlessTools(this.hud);
  /**
   * Set once by passLayer and not reset here; it keeps the layer from passing twice and turns
   * leave into the exit.
   */
  private isEndlessEnergyFull = false;
  private secondsLeft = EXIT_SECONDS;

  override setUp(): void {
    const { eL } = this;
    const { view } = this.hud;
    view.m_n50.visible = false;
    view.m_n97.visible = view.m_n76.visible = true;
    view.m_n101.url = battlePicture('img_succ');
    view.m_n103.url = battlePicture('img_di0');
    view.m_btn_cetui.y -= RETREAT_SHIFT;
    eL.addNotifyEvent(GEvent.ENDLESS_ENERGY, this.endlessEnergy);
    eL.addNotifyEvent(GEvent.ENDLESS_CFD, this.endlessEMB);
    eL.addNotifyEvent(GEvent.ENDLESS_CFD_TEMP, this.endlessEMB);
    eL.addNotifyEvent(GEvent.ENDLESS_GUJITAN, this.endlessGJEffect);
    eL.addServicCommand(Cmd[12458], this.endlessEnergy, GameService.copy);
    eL.addServicCommand(Cmd.req1423, this.get1423, GameService.copy);
    eL.addClick(view.m_n106, this.clickEMB);
    eL.addClick(view.m_n102, this.endlessExit);
    eL.atStop(this.tearDown);
    // Called directly as well, so that energy already sufficient passes the layer without waiting
    // for an event.
    this.endlessEnergy();
    this.endlessEMB();
    GameService.endless.reqCifuInfo();
    this.tools.initEvent();
  }

  override reenter(): void {
    this.closeWindows();
    GameService.endless.reqCifuInfo();
    GameService.endless.reqGoodsInfo();
    const tips = use('EndlessCommon').I;
    tips.clearTip();
    tips.hideEMBTip();
    // The request that followed the countdown may be lost.
    if (this.isLeaving && this.secondsLeft === 0) this.endlessPlayCountDown();
  }

  override showInfo(): void {
    use('EndlessBuffTc').Ins.showDialog(GameService.endless.getBuffData());
  }

  /** There is no portal skill here. */
  override usePortal(): void {}

  override fightChanged(): void {
    this.tools.endlessUpdateTool();
  }

  override endlessStopCountDown(): void {
    // Keeps secondsLeft, so a later resume goes on from the same number.
    this.eL.cancel(this.countDown);
  }

  override endlessEnd(): void {
    this.secondsLeft = 0;
    // Hiding the badge makes isLeaving false, so neither reenter nor a resume starts the countdown
    // again.
    this.hud.view.m_n105.visible = this.hud.view.m_n93.visible = false;
    this.closeWindows();
  }

  protected override leave(): void {
    if (this.isEndlessEnergyFull) this.endlessExit();
    else super.leave();
  }

  /** The party is about to leave. */
  private get isLeaving(): boolean {
    return this.hud.view.m_n105.visible && !moduleLoader().isSettlementAct();
  }

  private endlessEnergy(): void {
    const { endlessIndex } = GameService.copy;
    if (endlessIndex === NO_RUN) return;
    const energy = Number(GameService.myDetail.myDetail.wjsl_energy);
    const threshold = Number(LocalConfig.mEndless.getWujinDataById(endlessIndex)?.tongguan ?? DEFAULT_THRESHOLD);
    // A threshold of 0 never passes the layer. With 100 needed, 120 passes it once; later events
    // only redraw the meter.
    if (threshold > 0 && energy >= threshold && !this.isEndlessEnergyFull) this.passLayer();
    this.meter.show(energy, threshold);
  }

  private passLayer(): void {
    const { m_n105: badge, m_n102: exit, m_n101: laurels, m_t3, m_n78: mapName, m_t2: passing } = this.hud.view;
    this.isEndlessEnergyFull = exit.visible = laurels.visible = true;
    // Has to be read before it is set below. If the mist was already cleared, only the exit and
    // laurels appear, with no badge or countdown.
    if (!GConst.BLACK_FOG_CLEAR) {
      // The badge takes the place of the map's name.
      passing.stop();
      mapName.alpha = 0;
      badge.visible = true;
      m_t3.play();
      // A fraction is rounded up: a stay of 45.2 gives 46 seconds.
      this.secondsLeft = Math.ceil(Number(GameService.copy.dungeonsEventInfo?.stay ?? EXIT_SECONDS));
      this.endlessPlayCountDown();
    }
    GConst.ENDLESS_CLEAR = GConst.BLACK_FOG_CLEAR = true;
    // BlackFog_230804 listens for this and stops its bar and smoke.
    GEvent.event.notifyEvent(GEvent.BLACK_FOG_CLEAR);
  }

  private endlessPlayCountDown(): void {
    // Drawn at once, not left to the first tick.
    this.drawCountDown();
    this.eL.every(1000, this.countDown);
  }

  /** Waits for a fight to end before it takes the party out. */
  private countDown(): void {
    if (isBattlePaused()) return;
    this.secondsLeft = Math.max(0, this.secondsLeft - 1);
    this.drawCountDown();
    // During automatic fighting the count rests at 0 and the ticks go on, so the party leaves on
    // the first unpaused tick after it ends.
    if (this.secondsLeft > 0 || GConst.isAutoFight) return;
    this.endlessStopCountDown();
    leaveClearedLayer();
  }

  private drawCountDown(): void {
    this.hud.view.m_n105.m_time.text = gettext('{0}秒后离开', this.secondsLeft);
  }

  private endlessExit(): void {
    moduleLoader().showGoBack(LAYER_PASSED);
  }

  private endlessEMB(): void {
    this.hud.view.m_n106.text = String(LocalConfig.mEndless.getCfdTotal());
  }

  private clickEMB(): void {
    const { m_n106: coins } = this.hud.view;
    use('EndlessCommon').I.showEMBTipBattle(coins.x, coins.y + coins.height);
  }

  /** What an altar grants is listed behind the info button. */
  private endlessGJEffect(): void {
    EffectManager.playOnceUIEffect(this.hud.view.m_n76, ...ALTAR_FLASH);
  }

  private get1423({ type, success }: AnswerOf<1423>): void {
    // This needs no success flag; a countdown already at 0 is left to reenter.
    if (Number(type) === Pause.resume && this.isLeaving && this.secondsLeft > 0) this.endlessPlayCountDown();
    if (Number(type) !== Pause.endlessBag) return;
    if (Number(success)) {
      playSound(TAP_SOUND);
      // The bag opens only after the server agrees to the pause; reset1423 is handed over to ask
      // for the resume.
      use('EndlessCommon').I.showGoodsView(this.hud.endlessOpenIndex, this.reset1423, this);
    } else GConst.CC_1423_FLAG = true;
  }

  private reset1423(): void {
    GameService.copy.req1423(Pause.resume, '无尽关闭背包');
  }

  private closeWindows(): void {
    use('EndlessBuffTc').destroyIns();
    use('EndlessCommon').I.hideGoodsView();
  }

  private tearDown(): void {
    // The tools were started by setUp and have to be stopped along with the mode.
    this.tools.stopEvent();
    this.closeWindows();
    use('EndlessCommon').I.destroyEMBTip();
  }
}
