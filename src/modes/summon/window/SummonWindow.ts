/*
 * Draws the main screen of a boss-summon mode from the data service of its profile and turns taps
 * into requests to that service. The constructor dresses the view once; initEvent() hooks up taps,
 * notify events and server commands, asks for the state and draws what is already held, and later
 * news redraws only the parts it touches. drawState() chooses between the panel for calling
 * (m_n33) and the one for a boss that is there (m_n8). For a new boss drawBoss() hands over to the
 * subclass's reveal(), which puts the figure on the stage through drawFigure() and then calls
 * back. The key in `appearing` links these steps, so that repeated states don't restart a running
 * appearance.
 */
import { type Cell, toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { projUtils } from '@/core/util/projUtils';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { hear, partnerService } from '../../shared/partners/PartnerPage';
import { BACK_TO_PASS } from '../../shared/pass/ModePass';
import { StateRequest } from '../codes';
import { looksOf, type MainView, type SummonLooks } from '../looks';
import type { SummonProfile } from '../profiles';
import { SummonConst } from '../SummonConst';
import { BossStage } from './BossStage';
import { BossTraits } from './BossTraits';
import { Earnings } from './Earnings';
import { Purse } from './Purse';

const LACKING = '#FF5B5B';
const ENOUGH = '#DFDDBF';
/** The resources of the dungeon's screen. */
const DUNGEON = 'dungeonsMain';
/**
 * Each pair is spread into the last two arguments of OtherUtil.addredPoint(), so an entry has to
 * stay a pair of numbers.
 */
const BADGES = { partners: [84, 0], pass: [84, 0] } as const;

/** The main window of a boss-summon event: summons a boss, shows it, and leads to the fight. */
export abstract class SummonWindow<V extends MainView = MainView> extends GameWindowE<V> {
  /**
   * Carries the foretold look of today's boss while none is summoned, and the boss itself
   * afterwards; released whenever the window stops.
   */
  protected readonly stage: BossStage;
  protected readonly purse: Purse;
  protected readonly earnings: Earnings;
  private readonly affixes: BoundList<number, ShownBy<SummonLooks['affix']>>;
  /**
   * Made by the first openTraits() and reused from then on. Hiding only detaches it, so destroy()
   * has to dispose of it explicitly.
   */
  private traits: BossTraits | null = null;
  /** The boss whose appearance is being played; empty for none. */
  private appearing = '';
  /**
   * Set by initModule() and used up by the next initEvent(), so that the pass opens once and not
   * at every later start.
   */
  private isBackToPass = false;

  constructor(
    protected readonly profile: SummonProfile,
    look: ViewSource<V>,
  ) {
    super(look);
    this.packageName = profile.pack;
    const view = this.viewComp();
    const picture = (file: string) => this.getUIPng(file);
    this.stage = new BossStage(view.m_monster);
    this.purse = new Purse(view, profile);
    this.earnings = new Earnings(view, profile, picture);
    this.affixes = new BoundList(view.m_n8.m_n10, looksOf(profile).affix, this, { draw: this.drawAffix });
    this.dress(view);
  }

  /**
   * Fills in what stays the same for the life of the window. Both panels show the costs, so most
   * pictures and texts are set in pairs, one for m_n33 and one for m_n8.
   */
  private dress(view: MainView): void {
    const { m_n33: call, m_n8: met, m_n2: bar } = view;
    const { texts } = this.profile;
    const { ENERGY_RES_NAME, MONSTER_NAME } = texts;
    // The constants may be absent; then the icons fall back to an empty address and the stamina
    // cost reads "x 0" instead of the constructor failing.
    const { hddj_id1, hddj_id2, hddj_id4, tili = 0 } = this.profile.data().changliang() ?? {};
    const coin = (item: Cell = '') => this.loadSmallIcon(LocalConfig.getItemLInfo(item)?.displayid ?? '');
    view.m_bg_1.url = this.getUIPng('bg_1');
    view.m_n6.m_ring.url = this.getUIPng('ring');
    view.m_n39.m_js_ty.url = this.getUIPng('js_ty');
    bar.m_ggdsg.url = this.getUIPng('purse');
    // hddj_id1 is the ticket that askAgain() names for TYPE_FU_JIN and hddj_id2 the one for the
    // other kind. The icons here have to follow the same pairing, or the player would see one
    // ticket and be asked for the other.
    bar.m_n22.url = call.m_n42.url = met.m_n37.url = coin(hddj_id1);
    bar.m_n18.url = call.m_n41.url = met.m_n36.url = coin(hddj_id2);
    bar.m_n8.url = coin(hddj_id4);
    bar.m_n13.url = met.m_n13.url = this.loadUI('mainUI', ENERGY_RES_NAME);
    call.m_n33.icon = met.m_n12.icon = this.getUIPng('btn_zh1');
    call.m_n33.title = gettext('召唤{0}', [MONSTER_NAME]);
    met.m_n12.title = gettext('重新召唤');
    met.m_n11.icon = this.getUIPng('btn_tz1');
    met.m_n11.title = gettext('挑战{0}', [MONSTER_NAME]);
    met.m_n14.text = `x ${tili}`;
    call.m_n34.text = met.m_n15.text = gettext('召唤[color=#44a992]1~5[/color]星{0}消耗', [MONSTER_NAME]);
    call.m_n36.text = met.m_n17.text = gettext('召唤[color=#f26802]4~5[/color]星{0}消耗', [MONSTER_NAME]);
    view.m_n64.text = texts.VERSION_NAME;
    view.m_n1.m_n3.text = texts.ZHANLING_NAME;
    view.m_n31.m_n3.text = texts.SHOP_NAME;
    view.m_n28.m_n3.text = gettext('同契者');
    view.m_n29.m_n3.text = gettext('排行榜');
    // showTraits() reads this flag to tell whether the panel is open, so it has to start as false.
    met.m_n44.visible = false;
  }

  override initModule(params: unknown): void {
    this.isBackToPass = params === BACK_TO_PASS;
  }

  /**
   * Handlers are registered before the first request goes out, so no answer can arrive unheard.
   * The drawing at the end uses the data at hand and doesn't wait for the server.
   */
  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view, profile } = this;
    const { m_n33: call, m_n8: met } = view;
    const { party, myDetail, bag } = GameService;
    const { events, messages, ask } = profile;
    const data = profile.data();
    const com = profile.com();
    eL.addClick(view.m_bg_1, this.hideTips);
    // Each panel has its own pair of ticket buttons, but there is one choice in the data;
    // drawTickets() then brings both panels into line.
    for (const choice of [call.m_n35, met.m_n16]) eL.addClick(choice, () => this.choose(SummonConst.TYPE_FU_NORMAL));
    for (const choice of [call.m_n37, met.m_n18]) eL.addClick(choice, () => this.choose(SummonConst.TYPE_FU_JIN));
    eL.addClick(call.m_n33, this.summon);
    eL.addClick(met.m_n12, this.askAgain);
    eL.addClick(met.m_n11, this.fight);
    eL.addClick(met.m_n10, this.showTraits);
    eL.addClick(met.m_n8, () => {
      this.hideTraits();
      com.showBuffFlash();
    });
    eL.addClick(view.m_n3, this.leave);
    eL.addClick(view.m_n6, () => com.showPropertyWin());
    eL.addClick(view.m_n28, () => com.showFriendWin());
    eL.addClick(view.m_n29, () => openModule(profile.rank));
    eL.addClick(view.m_n31, this.openShop);
    eL.addClick(view.m_n1, this.openPass);
    eL.addClick(view.m_n19, () => moduleLoader().showExplaint1(profile.explanation));
    // The view event redraws everything, the chosen event only what depends on the boss's state.
    eL.addNotifyEvent(events.view, this.draw);
    eL.addNotifyEvent(events.chosen, this.drawState);
    eL.addNotifyEvent(GEvent.XHTQ_RED, this.drawPartnerBadge);
    hear(eL, this, 12709, this.drawPartnerBadge);
    // The report of the last day opens only for a positive gp: with 0 the left side is true and
    // showDaily() is skipped.
    eL.addServicCommand(messages.lastDay, (day) => toInt(day.gp) <= 0 || com.showDaily(day), party);
    eL.addServicCommand(Cmd.reqBag, this.drawCounts, bag);
    eL.addServicCommand(Cmd[1401], this.drawCounts, myDetail);
    for (const cmd of [12593, 12595] as const) eL.addServicCommand(cmd, this.drawPassBadge, party);
    eL.include(this.purse, this.earnings);
    eL.atStop(() => this.stage.release());
    eL.atStop(this.hideTraits);
    // A reveal that is cut off by closing may never call back. A key left behind would make
    // drawBoss() return early at the next opening and leave the stage without its boss.
    eL.atStop(() => (this.appearing = ''));
    data.flashMsg();
    ask.state(StateRequest.windowOpens);
    data.search_curMonsterLv();
    this.draw();
    if (data.click() === 0) ask.state(StateRequest.openingSeen);
    if (profile.asksTwice) ask.state(StateRequest.ask);
    ask.opened();
    myDetail.redP.redPChange(DefConst.XINGHONG_WIN, 0);
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.XINGHONG_BGM, sounds.SOUND_TYPE_BG);
    // Comes after draw(), so the pass opens over a finished window; openPass() shows a tip instead
    // if the pass has closed meanwhile.
    if (this.isBackToPass) this.openPass();
    this.isBackToPass = false;
  }

  override destroy(): void {
    // A second call finds the window disposed and does nothing, so the side windows and the traits
    // are closed just once.
    if (this.disposed) return;
    this.profile.com().closeAll();
    this.traits?.destroy();
    this.traits = null;
    super.destroy();
  }

  /** Plays the appearance of a boss that was just summoned, then calls back. */
  protected abstract reveal(appeared: () => void): void;

  /** Whether the boss's name, element, level and stars wait for the end of its appearance. */
  protected readonly isSecret: boolean = false;

  protected draw(): void {
    this.drawState();
    this.drawPartnerBadge();
    this.drawPassBadge();
    this.drawTickets();
    this.drawCounts();
    this.earnings.drawGift();
  }

  /**
   * Switches the whole window between "no boss" and "boss there". It may run at any time, also
   * during an appearance, so it sets every flag anew and leaves it to drawBoss() to hide again
   * what must stay secret.
   */
  protected drawState(): void {
    const { _viewComp: view, profile } = this;
    const data = profile.data();
    const isMet = data.state_wasCall() === SummonConst.STATE_WAS_CALL;
    const today = data.bossToday();
    view.m_n33.visible = !isMet;
    view.m_n8.visible = isMet;
    view.m_n44.visible = !isMet && !!today;
    view.m_n44.text = gettext('今日首领：{0}', [today?.name ?? '']);
    view.m_n6.visible = true;
    this.stage.visible = isMet;
    this.stage.foretell(isMet ? '' : data.styleToday());
    this.showLabels(isMet);
    if (isMet) {
      this.drawBoss();
      return;
    }
    // Without a boss no appearance can be running. Forgetting the key lets a later boss with the
    // same round, difficulty, stars and affixes appear again.
    this.appearing = '';
    view.m_name1.url = this.getUIPng('name1');
    // showLabels(false) above has just hidden this picture, so it is switched on again for today's
    // boss only after that call.
    view.m_name1.visible = !!today;
    this.drawElement(today?.element);
    this.affixes.show([]);
    // No entry for the next difficulty means that none is unlocked yet; summon() refuses on the
    // same condition.
    const next = data.zd(data.state_nandu_nextCall());
    view.m_n33.m_n47.text = next
      ? gettext('当前难度：{0}', [next.level])
      : gettext('尚未解锁{0}挑战', [profile.texts.MONSTER_NAME]);
  }

  private drawBoss(): void {
    const { _viewComp: view, profile } = this;
    const data = profile.data();
    const boss = data.bossSummoned();
    const { m_n9: health } = view.m_n8;
    health.value = data.hpPecent();
    // hpPecent() counts hundredths of a percent: 10000 gives "100.00%" and 4567 gives "45.67%".
    health.m_n2.text = `${(data.hpPecent() / 100).toFixed(2)}%`;
    view.m_n7.text = data.zd(data.nandu_id())?.level ?? '';
    // A missing boss or element makes Number() yield NaN or 0, which ends in an empty string; the
    // name and its picture then stay blank too. Past this test the boss is known to exist.
    const element = Number(boss?.element) > 0 ? boss!.element : '';
    this.drawElement(element);
    view.m_name1.url = element ? this.getUIPng('name1') : '';
    view.m_n65.text = element ? boss!.name : '';
    this.affixes.show(data.dat_view_citiao());
    // The texts above may be drawn from outdated data, but the figure and its appearance wait for
    // a current state.
    if (data.isOutdated) return;
    if (!data.state_isCalling()) {
      // The boss no longer counts as new, yet its reveal is still playing; drawing the figure now
      // would cut into it.
      if (this.appearing) return;
      this.drawFigure();
      return;
    }
    // A state that comes again during the appearance leaves that alone.
    const key = [data.lunhuan_id_last(), data.nandu_id(), data.star(), data.dat_view_citiao()].join();
    // Stands before the comparison of keys on purpose: drawState() has shown the labels again even
    // for a repeated state, and they must be hidden once more before the early return.
    if (this.isSecret) {
      this.showLabels(false);
      view.m_n6.visible = false;
    }
    if (key === this.appearing) return;
    // Set before reveal() is called, so that a reveal which calls back at once still leaves the
    // key empty.
    this.appearing = key;
    this.reveal(() => {
      this.appearing = '';
      view.m_n6.visible = true;
      this.showLabels(true);
    });
  }

  /** Shows the boss; one that has just come is greeted. */
  protected drawFigure(): void {
    const data = this.profile.data();
    // Called from the end of an animation, by which time the window may be closed. Leaving early
    // keeps the boss marked as new, so its appearance can play at the next opening.
    if (this.disposed || !this.eL.isStarted) return;
    // Read before state_playCalling(), which marks the boss as seen; the stage needs the old
    // answer to decide on the greeting.
    const isNew = data.state_isCalling();
    if (isNew) data.state_playCalling();
    this.stage.show(data.style_mosnter_lunhuan(data.lunhuan_id_last()), isNew);
  }

  private showLabels(areShown: boolean): void {
    const { m_n7, m_name1, m_n65, m_n56, m_n57, m_n58, m_n59, m_n60 } = this._viewComp;
    const stars = this.profile.data().star();
    for (const part of [m_n7, m_name1, m_n65]) part.visible = areShown;
    // Stars light up from the first on: with 3 stars the indexes 0, 1 and 2 are visible and 3 and
    // 4 are not.
    for (const [i, star] of [m_n56, m_n57, m_n58, m_n59, m_n60].entries()) star.visible = areShown && i < stars;
  }

  /**
   * Undefined, empty and "0" all clear the picture, while "3" loads nd3.
   */
  private drawElement(element = ''): void {
    this._viewComp.m_n6.m_nd.url = Number(element) > 0 ? this.getUIPng(`nd${element}`) : '';
  }

  /**
   * Goes from the affix id to its elite entry and from there to the buff. If either is missing,
   * the row gets blank pictures and an error is logged, and the rest of the list is still drawn.
   */
  private drawAffix(id: number, { m_buff, m_icon_1 }: ShownBy<SummonLooks['affix']>): void {
    const elite = LocalConfig.jingying[id];
    const buff = elite && LocalConfig.buff[elite.buff];
    if (!buff) console.error('= > [BuffTip] renderItem 有个不认识的精英怪 在', id);
    m_buff.url = buff ? this.loadUIPng('dixiacheng_fuben', `buff_${buff.type}`) : '';
    m_icon_1.url = buff ? this.loadUIPng('dixiacheng_fuben_icon_s', `tb${buff.icon}`) : '';
  }

  private drawCounts(): void {
    this.earnings.drawCounts();
    this.purse.draw();
    this.drawCosts();
  }

  private choose(kind: number): void {
    this.profile.data().type_sel_fu_set(kind);
    this.drawTickets();
  }

  private drawTickets(): void {
    const { m_n33: call, m_n8: met } = this._viewComp;
    const isGold = this.profile.data().type_sel_fu() === SummonConst.TYPE_FU_JIN;
    // Both flags of a pair are written from the data, so exactly one ticket is selected in each
    // panel whatever the buttons did on the tap.
    call.m_n37.selected = met.m_n18.selected = isGold;
    call.m_n35.selected = met.m_n16.selected = !isGold;
    this.drawCosts();
  }

  /** Buttons that can't be paid are grey, and still tell why. */
  private drawCosts(): void {
    const { m_n33: call, m_n8: met } = this._viewComp;
    const data = this.profile.data();
    const isTired = data.msgT_4_TL_less();
    const color = (isLacking: boolean) => (isLacking ? LACKING : ENOUGH);
    met.m_n11.grayed = isTired;
    // fu_can_call() answers with a reason against calling: above 0 the summon can't be paid, so
    // both summon buttons turn grey.
    call.m_n33.grayed = met.m_n12.grayed = data.fu_can_call() > 0;
    met.m_n14.color = color(isTired);
    call.m_n44.color = met.m_n38.color = color(data.numT_Putong() < 1);
    call.m_n46.color = met.m_n43.color = color(data.numT_Gaoji() < 1);
  }

  /**
   * The first obstacle that applies is the one the player is told: level, then tickets, then the
   * cooldown. Only when none is left does the request go out.
   */
  private summon(): void {
    const data = this.profile.data();
    if (data.checkEnd()) return;
    if (!data.zd(data.state_nandu_nextCall())) projUtils.showTip(gettext('无法召唤 , 因为推图等级不足'));
    else if (data.fu_can_call() > 0) projUtils.showTip(gettext('无法召唤 , 道具数量不足'));
    else if (data.isCooling) projUtils.showTip(gettext('召唤操作过于频繁'));
    else data.fu_toCall();
  }

  /**
   * Only puts the question; the ticket is spent after the player agrees, in summonAgain(). While
   * an earlier request is unanswered, isAsking keeps the question from opening.
   */
  private askAgain(): void {
    const { profile } = this;
    const data = profile.data();
    const constants = data.changliang();
    if (data.checkEnd() || data.isAsking) return;
    if (!constants) {
      console.error(`= > [${profile.name}Win] 常量表报错`);
      return;
    }
    if (data.fu_can_call() > 0) {
      projUtils.showTip(gettext('所需道具不足，无法召唤'));
      return;
    }
    const ticket = data.type_sel_fu() === SummonConst.TYPE_FU_JIN ? constants.hddj_id1 : constants.hddj_id2;
    const levelOf = (id: number) => data.zd(id)?.level ?? 'lv.XX';
    // The placeholders are the monster's name {0}, the level of the present boss {1}, the ticket
    // {2} and the level of the next boss {3}; {0} is used twice.
    const question = gettext('当前{0}（{1}）尚未封印，是否消耗[color=#c34a28][{2}]x1[/color] 重新召唤{0}（{3}）？', [
      profile.texts.MONSTER_NAME,
      levelOf(data.nandu_last()),
      LocalConfig.getItemLInfo(ticket)?.name ?? '',
      levelOf(data.id_nextCall_nandu),
    ]);
    const picture = this.getUIPng('img_pbjq');
    profile.com().showMessage_callagain(picture, gettext('重新召唤'), question, this.summonAgain, null, null, this);
  }

  /**
   * Repeats the checks of askAgain(), because the event may end or the tickets may go while the
   * question is open.
   */
  private summonAgain(): void {
    const data = this.profile.data();
    if (data.checkEnd()) return;
    if (data.fu_can_call() > 0) projUtils.showTip(gettext('无法召唤 , 道具数量不足'));
    else if (data.isCooling) projUtils.showTip(gettext('按钮冷却中召唤操作 , 过于频繁'));
    else {
      this.stage.release();
      data.fu_toCall_again();
    }
  }

  /**
   * The button is only greyed when stamina is short, so a tap still arrives here and leads to
   * buying stamina.
   */
  private fight(): void {
    if (this.profile.data().msgT_4_TL_less()) {
      this.purse.buyStamina();
      projUtils.showTip(gettext('所需体力不足'));
    } else openModule('kzzb', { copYtype: this.profile.lineUp });
  }

  /** Shows or hides the boss's traits. Their look belongs to the dungeon's screen, which is loaded first. */
  private showTraits(): void {
    if (this._viewComp.m_n8.m_n44.visible) this.hideTraits();
    else moduleLoader().loadGroup_onlyLoad(DUNGEON, () => this.openTraits());
  }

  private openTraits(): void {
    // Loading takes time, and the window may have been closed in between; without a started
    // listener nobody would hide the panel again.
    if (!this.eL.isStarted || !needUIPackage('dixiacheng_fuben')) return;
    const { m_n44: place } = this._viewComp.m_n8;
    const elites = this.profile
      .data()
      .dat_view_citiao()
      .map((id) => LocalConfig.jingying[id]);
    // The click handler is added together with the panel, so reopening doesn't pile up handlers.
    if (!this.traits) {
      this.traits = new BossTraits();
      this.traits.viewComp().onClick(this.hideTraits, this);
    }
    place.visible = true;
    this.traits.setParent(place);
    // Ids without an elite entry are dropped, so the panel gets only buffs that belong to a known
    // entry.
    this.traits.setData(elites.flatMap((elite) => (elite ? [elite.buff] : [])));
    this.traits.initEvent();
  }

  /**
   * Also runs on stop and on taps on the background, often with no panel made yet, hence the
   * optional calls. The panel is kept for the next opening.
   */
  private hideTraits(): void {
    this._viewComp.m_n8.m_n44.visible = false;
    this.traits?.stopEvent();
    this.traits?.setParent(null);
  }

  private hideTips(): void {
    this.purse.hide();
    this.hideTraits();
  }

  private openShop(): void {
    const { profile } = this;
    if (profile.data().isShopClose()) projUtils.showTip(profile.shopClosed());
    else profile.com().showShop();
  }

  private openPass(): void {
    const { profile } = this;
    if (use(profile.pass.data).I.isOpen()) profile.com().showZhanlingWin();
    else projUtils.showTip(gettext('战令已经关闭'));
  }

  private leave(): void {
    this.closeWindow();
    use('GameSoundManager').I.playMainBGM();
  }

  private drawPartnerBadge(): void {
    const hasNews = partnerService().hasNews('friMissRed', 'newMsgRed');
    OtherUtil.addredPoint(this._viewComp.m_n28, hasNews, ...BADGES.partners);
  }

  private drawPassBadge(): void {
    const { data, badges } = this.profile.pass;
    // Lit only while the pass is open, even if one of its badges is still set, so the mark goes
    // out when the pass closes.
    const isDue = use(data).I.isOpen() && GameService.myDetail.redP.isAnyLit(Object.values(badges));
    OtherUtil.addredPoint(this._viewComp.m_n1, isDue, ...BADGES.pass);
  }
}
