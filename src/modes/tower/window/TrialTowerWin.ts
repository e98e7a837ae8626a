/*
 * Runs the tower window from its first request to its end or reset. initEvent asks for the data
 * and repeats the request until SHILIANTA_INIT arrives; getInitData then attaches the taps and the
 * reply handlers. Replies pass through a short queue: the overview sets the level, the saved floor
 * starts the hero's walk, and the walk's end sets animFinish, which lets chests and floor details
 * appear. A reset stops the listeners, plays a fade and goes through initEvent again, so state
 * that must start fresh is cleared in reopen or initEvent.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import type { Figure } from '../../shared/figures';
import { NO_PRIVILEGE } from '../_TrialTowerService';
import { TrialTowerBuffTc } from '../popups/TrialTowerBuffTc';
import { TrialTowerDetailTc } from '../popups/TrialTowerDetailTc';
import { TrialTowerExplainTc } from '../popups/TrialTowerExplainTc';
import { TrialTowerHard } from '../popups/TrialTowerHard';
import { keysHeld, TrialTowerReset } from '../popups/TrialTowerReset';
import { TrialTowerCommon } from '../TrialTowerCommon';
import { Difficulty, NO_SAVED_FLOOR, Topic, type TowerReply } from '../towerMessages';
import { dueFloors } from '../towerRules';
import { HeroWalk } from './HeroWalk';
import { TowerFloors } from './TowerFloors';
import { floorButton, MAIN, TowerEffects, type TowerView } from './towerView';

const SECOND = 1000;
const RETRY = { after: 2000, limit: 3 };
const FLUSH_DELAY = 50;
const TAP_GAP = { button: 500, floor: 800 };
const RESET = { effect: 7203, x: 75, scale: 4, fades: 1500, effectsEnd: 1700, reopens: 2200, effectsStart: 200 };
const CLAIM_ALL = 0;
const TOWER_SHOP = 3;
const BACK_TO_TOWER = 2;

/** The trial tower: the path of floors with the hero on it, the season, and the ways to shop, reset and blessings. */
export class TrialTowerWin extends NewUIWin<TowerView> {
  private level = 0;
  /** The walk has ended; chests and floor taps wait for it. */
  private animFinish = false;
  private initSuc = false;
  private recordNum = 0;
  private hasCorrectedFloor = false;
  /** Replies that wait to be handled together. */
  private saveData: (() => void)[] = [];
  /** When a tap that sends a request was last accepted. */
  private _timer = -Infinity;
  private readonly loops = new TowerEffects();
  /**
   * Field initialisers run after super(MAIN) returns, so _viewComp is there for the floors and the
   * walk.
   */
  private readonly floors = new TowerFloors(this._viewComp, this.loops, (name) => this.loadUIPng('shilianta', name));
  private readonly walk = new HeroWalk(
    this._viewComp,
    () => this.level,
    (hero) => this.showItem(hero),
  );
  private readonly _detailTc = new TrialTowerDetailTc();
  private _hardView: TrialTowerHard | null = null;
  private _resetView: TrialTowerReset | null = null;

  constructor() {
    super(MAIN);
    this._isUseOpenEffect = false;
    this.packageName = MAIN.packageName;
    const { m_bg, m_ys, m_ys1 } = this._viewComp;
    m_bg.url = this.getUIPng('bg_1');
    m_ys.url = this.getUIPng('ys_1');
    m_ys1.url = this.getUIPng('ys_2');
    this.screenEffect();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_btn_close, m_n71: lobbyButton, m_t0, m_t1 } = this._viewComp;
    eL.addClick(m_btn_close, this.leave);
    eL.addClick(lobbyButton, () => openModule('mijing', 0));
    eL.addNotifyEvent(GEvent.SHILIANTA_INIT, this.getInitData);
    for (const transition of [m_t0, m_t1]) {
      transition.play({ times: 0 });
      eL.atStop(() => transition.stop());
    }
    this.initSuc = this.hasCorrectedFloor = false;
    this.recordNum = 0;
    // A handler left in the list would make the next push return 2 or more, and enqueue would then
    // not start its timer.
    this.saveData = [];
    this.reqInitData();
  }

  override destroy(): void {
    this.stopEvent();
    // The loops end before stopWin releases the hero, because some of them play on the hero
    // figure.
    this.loops.stopAll();
    this.stopWin();
    this._detailTc.destroy();
    super.destroy();
  }

  private reqInitData(): void {
    GameService.trialTower.req12430(Topic.opening);
    // Without an answer, requests go out at about 0, 2000, 4000 and 6000 ms. The fourth brings the
    // tip and plans no more, though a late answer is still accepted.
    if (++this.recordNum > RETRY.limit) projUtils.showTip(gettext('请退出界面重进'));
    else this.eL.after(RETRY.after, this.reqInitData);
  }

  private getInitData(): void {
    if (this.initSuc) return;
    this.initSuc = true;
    const { eL, _viewComp: view } = this;
    const { trialTower } = GameService;
    const { m_n78: packsButton, m_n82: cardButton, m_n59: resetButton, m_n43: badge, m_n75: keys } = view;
    eL.cancel(this.reqInitData);
    keys.text = String(keysHeld());
    eL.addClick(view.m_btn_get, () => this.takesTap(TAP_GAP.button) && trialTower.req12431(CLAIM_ALL));
    eL.addClick(view.m_btn_buff, () => this.takesTap(TAP_GAP.button) && trialTower.req12430(Topic.blessings));
    eL.addClick(view.m_btn_shop, this.openShop);
    eL.addClick(packsButton, () => openModule('giftbaglaunch', { index: 0, tap: 0 }));
    eL.addClick(cardButton, () => openModule('yueka', { tap: 0 }));
    eL.addClick(resetButton, () => (this._resetView ??= new TrialTowerReset()).mStart());
    eL.addClick(badge, this.tapBadge);
    for (const floor of this.floors.numbers) eL.addClick(floorButton(view, floor), () => this.isShowTc(floor));
    eL.addServicCommand(Cmd[12430], (reply) => this.enqueue(() => this.get12430(reply)), trialTower);
    eL.addServicCommand(Cmd[12438], (reply) => this.enqueue(() => this.get12438(reply)), trialTower);
    eL.addServicCommand(Cmd[12439], () => this.enqueue(() => this.get12439()), trialTower);
  }

  private enqueue(handle: () => void): void {
    // The first handler in an empty list starts the timer; those that come before it fires join
    // the same batch.
    if (this.saveData.push(handle) === 1) this.eL.after(FLUSH_DELAY, this.flush);
  }

  /** A reply that ends the season or begins a reset drops those behind it. */
  private flush(): void {
    // splice(0) empties the list before the first handler runs, so a reply queued from then on
    // starts a new batch.
    for (const handle of this.saveData.splice(0)) if (this.initSuc && !this.disposed) handle();
  }

  private get12430(reply: TowerReply): void {
    const id = Number(reply.id);
    if (id > 0) this.detail(reply);
    else if (id === Topic.overview) this.overView(reply);
    else if (id === Topic.blessings) TrialTowerBuffTc.Ins.showDialog(reply);
    else if (id === Topic.seasonOver) this.endSeason();
    else if (id === Topic.keyReset || id === Topic.privilegeReset) this.grayWin();
    else if (id === Topic.monthCard) this.drawPrivileges();
  }

  /** Resets a saved floor that lies above the progress, but only once, in case the server keeps sending it. */
  private get12438({ ret }: AnswerOf<12438>): void {
    // The level must be known by now, since at level 0 a saved floor 3 counts as too high. With
    // level 4 and a saved 6, the first reply sends the correction, and a second 6 lets the hero
    // enter at 4.
    if (Number(ret) <= this.level || this.hasCorrectedFloor) {
      this.walk.newAnimEnter(Math.min(Number(ret), this.level));
      return;
    }
    this.hasCorrectedFloor = true;
    GameService.trialTower.req12438(0);
    GameService.trialTower.req12438(NO_SAVED_FLOOR);
  }

  private get12439(): void {
    const { m_n43: badge } = this._viewComp;
    const nandu = GameService.trialTower.getNandu();
    // Row ids are one above the difficulty: 2 reads row 3, and a negative value reads row 1 for
    // the icon.
    const row = LocalConfig.mSLD.getNanduById(Math.max(0, nandu) + 1);
    badge.visible = true;
    if (row) badge.m_xnd.url = this.getUIPng(String(row.icon1));
    badge.title = nandu < 0 ? gettext('选择难度') : (row?.tips1 ?? '');
    // Until then the picker stays: it has no other way out.
    if (nandu === Difficulty.notChosen) return;
    this._hardView?.destroy();
    this._hardView = null;
  }

  private overView({ level, time }: TowerReply): void {
    // A missing or unreadable level counts as 0, and one above the table is cut to its last floor.
    this.level = Math.min(Number(level) || 0, this.floors.totalLevel);
    this.floors.showProgress(this.level);
    this.drawRewards();
    this.drawPrivileges();
    // The end is in seconds and the server clock in milliseconds: 1700 against 1640500 leaves
    // 59500 ms, so 59 seconds. Less than one second left already ends the season.
    const seconds = Math.floor((SECOND * Number(time) - GameService.getServerTime()) / SECOND);
    if (seconds > 0) this.eL.countDown(seconds, this.showTime);
    else this.endSeason();
  }

  private showTime(left: number): void {
    this._viewComp.m_txt_djs.text = StringUtil.timeStamp(left);
  }

  private drawRewards(): void {
    // Before the hero arrives the list is empty, which hides the chests and the claim button
    // together.
    const due = this.animFinish ? dueFloors(GameService.trialTower.getOverviewData()) : [];
    this.floors.showChests(due, this.level);
    this._viewComp.m_btn_get.visible = due.length > 0;
  }

  private drawPrivileges(): void {
    const { m_n82: cardButton, m_n80: count } = this._viewComp;
    const left = GameService.trialTower.getYueka();
    cardButton.visible = left === NO_PRIVILEGE;
    count.text = String(Math.max(0, left));
  }

  /** Shows the rewards and marks once the hero has arrived. */
  private showItem(hero: Figure): void {
    const isAtStart = this.level === 0;
    this.animFinish = true;
    this.drawRewards();
    // At level 0 one effect plays at the start and one on the hero; from level 1 on a different
    // one plays on the hero. toggle stops those that do not apply.
    this.loops.toggle('TTWSB', isAtStart, this._viewComp.m_n36, [7170, 0, -60]);
    this.loops.toggle('TTWPD', isAtStart, hero, [7171, -80, -170]);
    this.loops.toggle('TTWJX', !isAtStart, hero, [7163, -90, -160]);
    this.floors.markNext(this.level);
    if (GameService.trialTower.getNandu() === Difficulty.notChosen) this.chooseDifficulty();
  }

  private isShowTc(floor: number): void {
    if (GameService.trialTower.getNandu() < 0) projUtils.showTip(gettext('请选择难度后进行挑战！'));
    else if (!this.animFinish) projUtils.showTip(gettext('请稍后'));
    else {
      // The arrow moves at once, even if the tap then comes too early to send a request. isShowing
      // is tested before takesTap, so a tap while the detail is open does not restart the gap.
      if (floor > this.level) this.floors.setArrow(floor);
      if (!this._detailTc.isShowing && this.takesTap(TAP_GAP.floor)) GameService.trialTower.req12430(floor);
    }
  }

  private takesTap(gap: number): boolean {
    // One timer serves both gaps: 700 ms after an accepted tap a button passes its 500, while a
    // floor fails its 800. A refused tap leaves the timer as it was.
    if (clock.now - this._timer <= gap) return false;
    this._timer = clock.now;
    return true;
  }

  private detail(floor: TowerReply): void {
    this.drawRewards();
    // A further answer may refresh the chests, but must not replace the data in an open detail
    // window.
    if (this._detailTc.isShowing) return;
    this._detailTc.setData(floor);
    this._detailTc.open();
  }

  private tapBadge(): void {
    const nandu = GameService.trialTower.getNandu();
    const tips = LocalConfig.mSLD.getNanduById(nandu + 1)?.tips;
    if (nandu === Difficulty.notChosen) this.chooseDifficulty();
    else if (tips) projUtils.showTip(tips);
  }

  private chooseDifficulty(): void {
    (this._hardView ??= new TrialTowerHard()).mStart();
  }

  private openShop(): void {
    GConst.LAST_WINDOW = BACK_TO_TOWER;
    openModule('shop', TOWER_SHOP);
  }

  private screenEffect(): void {
    const { loops, _viewComp: view } = this;
    loops.play('TTW7160', view, [7160, 12, 360, 3]);
    loops.play('TTW7162', view, [7162, 0, 250, 4]);
    loops.play('TTW7164', view.m_fx7164, [7164, 55, -5, 2]);
    loops.play('TTW7165', view.m_fx7165, [7165, 50, 0, 2, 2.3]);
    loops.play('TTW7158', view.m_fx7158, [7158, 30, -25, 2, 1.8]);
    loops.play('TTW7159', view.m_fx7159, [7159, -40, -50, 2]);
  }

  /** Fades the window after a reset; it takes no taps until it opens again. */
  private grayWin(): void {
    const { eL } = this;
    const { m_n83: flash, m_t2: fade } = this._viewComp;
    const { effect, x, scale, fades } = RESET;
    // halt leaves the hero standing for the fade, and reopen releases it. With initSuc false,
    // flush skips the replies left in its batch.
    this.walk.halt();
    this.stopEvent();
    this.initSuc = false;
    use('EffectManager').playOneEffectScale(flash, effect, x, 0, fades, scale, scale);
    // Counted from the reset, the fade starts at 1500 ms, the loops end at 1700 and the window
    // starts over at 2200.
    eL.after(fades, () => fade.play());
    eL.after(RESET.effectsEnd, () => this.loops.stopAll());
    eL.after(RESET.reopens, this.reopen);
  }

  private reopen(): void {
    // The hero has to go before the new requests, since newAnimEnter does nothing while one is
    // there. Level and animFinish are cleared before the redraw, which then shows no cleared floor
    // and no chest.
    this.stopWin();
    this.animFinish = false;
    this.level = 0;
    this.floors.setArrow(0);
    this.floors.showProgress(0);
    this.drawRewards();
    this.initEvent();
    this.eL.after(RESET.effectsStart, this.screenEffect);
  }

  private stopWin(): void {
    this.walk.release();
    this._hardView?.destroy();
    this._resetView?.destroy();
    // Null lets the ??= calls build new pop-ups after a reset. _detailTc is not ended here, as it
    // is made once and lives as long as the window.
    this._hardView = this._resetView = null;
    TrialTowerCommon.I.closeTrialTowerTip();
    TrialTowerExplainTc.destroyIns();
    TrialTowerBuffTc.destroyIns();
  }

  private endSeason(): void {
    this.closeWindow();
    projUtils.showTip(gettext('本赛季已结束！'));
  }

  private leave(): void {
    use('GameSoundManager').I.playMainBGM();
    this.closeWindow();
  }
}
