/*
 * Runs the entry screen of the endless mode. initEvent asks for the overview, and overView derives
 * the difficulty, the current node and the listed stage from it and passes them to the bar, the
 * stage map and the node panel, whose taps come back through callbacks. selectLevel and selectType
 * keep the position between redraws, and leads tells whether a reply may choose the listed stage
 * anew. Until the first overview is drawn, only the two buttons that leave the screen act.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import type { UIObject } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { playUISound } from '@/ui/widgets/uiSound';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { EndlessState } from '../endlessMessages';
import { bossNodeOf, difficultyOf, firstNodeOf, firstStageOf, stageOf } from '../nodes';
import { EndlessBuffTc } from '../popups/EndlessBuffTc';
import { EndlessCommon } from '../popups/EndlessCommon';
import { EndlessGiftDetailTc } from '../popups/EndlessGiftDetailTc';
import {
  currentNode,
  getDefaultNandu,
  getHighestND,
  isSwitchRefused,
  nodeTap,
  type Progress,
  readProgress,
  type StageState,
  stageStates,
} from '../progress';
import { DifficultyBar } from './DifficultyBar';
import { NodePanel } from './NodePanel';
import { StageMap } from './StageMap';
import { ENDLESS_VIEW, type EndlessView, type Skin } from './views';

const TAP_GAP = 500;
const RULES = 204;
const OPENING = { id: 7193, ms: 1000, scale: 4 };
const COIN_TIP_OFFSET = { x: -24, y: 58 };

/**
 * A function, so the texts are looked up when a name is shown and not when the module loads.
 */
const difficultyNames = () => [
  gettext('封印的恶魔'),
  gettext('初醒的恶魔'),
  gettext('暴虐的恶魔'),
  gettext('无尽的恶魔'),
  gettext('骇人的恶魔'),
  gettext('狰狞的恶魔'),
];

const rowOf = (node: number) => LocalConfig.mEndless.getWujinDataById(node);

/** The entry screen of the endless mode: difficulties, their stages, and the nodes of one stage. */
export class EndlessWin extends GameWindowE<EndlessView> {
  /**
   * The view and skin stand first because field initialisers run in order and the parts below are
   * built from them.
   */
  private readonly view = this.viewComp();
  private readonly skin: Skin = (name) => this.loadUIPng('wujin', name);
  private readonly stages = new StageMap(this.view, this.skin, (stage) => this.isShowTc(stage));
  private readonly nodes = new NodePanel(this.view.m_n23, this.skin, (node) => this.onListClick(node));
  private readonly bar = new DifficultyBar(this.view, this.skin, (difficulty) => this.showNanduTips(difficulty));
  private readonly giftDetail = new EndlessGiftDetailTc();
  /**
   * A missing setting counts as 0, which leaves no clears for nodes beyond the highest one.
   */
  private readonly challengeNum = Number(LocalConfig.mEndless.getZoData()?.cishu) || 0;
  /** The current node, and the stage whose nodes are listed. */
  private selectLevel = 0;
  private selectType = 0;
  private highestND = 1;
  private isGet12450 = false;
  /** The next overview decides what is shown: the first one does, and that after a claimed gift. */
  private leads = false;
  private lastTap = -Infinity;

  constructor() {
    super(ENDLESS_VIEW);
    const { view, skin } = this;
    view.m_bg_1.url = skin('bg_1');
    view.m_bg_2.url = skin('bg_2');
    view.m_bg_4.url = skin('bg_4');
    view.m_n38.m_gk_ty.url = skin('gk_ty');
  }

  private get progress(): Progress {
    return readProgress(GameService.endless.getOverviewData());
  }

  private get clearsLeft(): number {
    return this.challengeNum - this.progress.today;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { endless, myDetail } = GameService;
    // The flag is set before the request so that it is in place when the reply comes. After a
    // claimed gift the screen can thus move on: once the last gift of difficulty 1 is taken, the
    // first open one may lie in 2.
    const leadOn = () => {
      this.leads = true;
      endless.reqLevelInfo();
    };
    eL.include(this.stages, this.nodes, this.bar);
    const controls: [UIObject, () => void][] = [
      [view.m_n2, () => this.goHome()],
      [view.m_n3, () => this.goToLobby()],
      [view.m_n8, () => endless.reqBuffInfo()],
      [view.m_n10, () => this.resetLevel()],
      [view.m_n43, () => moduleLoader().showExplaint(RULES)],
      [view.m_n23.m_n4, () => this.showCoinTip()],
      [view.m_n23.m_n5, () => this.showGiftDetail()],
    ];
    for (const [control, act] of controls) {
      // Leaving must work even if the overview never comes.
      const needsOverview = control !== view.m_n2 && control !== view.m_n3;
      // The overview check comes before the tap rule, so a tap ignored for want of data doesn't
      // start the tap gap.
      eL.addClick(control, () => (this.isGet12450 || !needsOverview) && this.passesTapRule() && act());
    }
    eL.addClick(view.m_n38, () => (view.m_n38.visible = false));
    eL.addNotifyEvent(GEvent.ENDLESS_LEVELINFO, () => this.overView());
    eL.addNotifyEvent(GEvent.ENDLESS_LEVELRESET, this.resetJD);
    eL.addNotifyEvent(GEvent.ENDLESS_LEVELGIFT, leadOn);
    eL.addNotifyEvent(GEvent.ENDLESS_ALLGIFT, leadOn);
    eL.addNotifyEvent(GEvent.ENDLESS_BUFFINFO, (reply: EndlessState) => EndlessBuffTc.Ins.showDialog(reply));
    eL.addServicCommand(Cmd.reqMyDetail, () => EndlessCommon.I.hideEMBTip(), myDetail);
    // Asked for after the listeners are registered, so that the reply finds them.
    leadOn();
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.WUJIN_BGM, sounds.SOUND_TYPE_BG);
  }

  override destroy(): void {
    if (this.disposed) return;
    // Events stop first, so that no handler draws on parts being torn down. The gift window was
    // created here and goes with this one.
    this.stopEvent();
    EndlessCommon.I.destroyEMBTip();
    this.giftDetail.destroy();
    super.destroy();
  }

  /** Draws everything; `switchedTo` is the difficulty that the player chose, if that is the cause. */
  private overView(switchedTo?: number): void {
    const { view, progress } = this;
    const isSwitch = switchedTo !== undefined;
    // The player's own choice beats a pending lead and also uses it up, as the flag is cleared
    // below in either case.
    const leads = this.leads && !isSwitch;
    const difficulty = switchedTo ?? (leads ? getDefaultNandu(progress) : difficultyOf(this.selectType));
    this.leads = false;
    this.isGet12450 = true;
    this.highestND = getHighestND(progress, Number(LocalConfig.mEndless.getLastPoint()?.id));
    // A plain refresh counts as a switch here. With highest 21003, select 3004 and difficulty 3 it
    // gives 21004, the next node, while a leading overview gives 3004, where the player stands.
    this.selectLevel = currentNode(progress, difficulty, !leads);
    // A plain refresh keeps the listed stage, so a player who is looking at another stage isn't
    // thrown out of it.
    if (leads || isSwitch) this.selectType = stageOf(this.selectLevel);
    // Read from the listed stage because a leading overview can land outside the difficulty it
    // asked for: node 3004 lies in 1, even if 3 was wanted.
    this.bar.show(difficultyOf(this.selectType), this.highestND);
    this.stages.show(stageStates(progress, this.selectType));
    this.showStage();
    const row = rowOf(this.selectLevel);
    view.m_title1.url = row ? this.skin(String(row.png)) : '';
    view.m_difficulty.text = row?.nanduname ?? '';
    view.m_n41.text = gettext('剩余通关次数:[color=#9dbff7]{0}次[/color]', this.clearsLeft);
    // The opening effect belongs to a switch and to a player who has cleared nothing yet; other
    // redraws are revealed at once.
    this.fadeIn(isSwitch || progress.highest === 0);
  }

  private fadeIn(withOpening: boolean): void {
    const { view } = this;
    for (const part of [view.m_n23, view.m_bg_2, view.m_n24, view.m_n27, view.m_n34]) part.alpha = 0;
    if (withOpening) {
      const { id, ms, scale } = OPENING;
      EffectManager.playOneEffectScale(view, id, 0, 0, ms, scale, scale);
      // By a timer rather than at the effect's end: the screen must not depend on a sprite sheet arriving.
      this.eL.after(ms, this.reveal);
    } else this.reveal();
  }

  private reveal(): void {
    this.view.m_t1.play();
    this.view.m_t5.play();
  }

  private showStage(): void {
    // The stage picks the nodes to list and selectLevel the one marked as current, so a stage that
    // is merely looked at has no marked node.
    this.nodes.show(this.progress, this.selectType, this.selectLevel);
    this.stages.select(this.selectType);
  }

  private passesTapRule(): boolean {
    // The gap is measured from the last accepted tap, as a refused one leaves lastTap alone. After
    // a tap at 1000, one at 1500 is refused and one at 1501 passes.
    if (clock.now - this.lastTap <= TAP_GAP) return false;
    this.lastTap = clock.now;
    return true;
  }

  /** The tap rule of stages and nodes, which say why they ignore a tap. */
  private acceptsChoice(): boolean {
    // Before the first overview a tap is dropped without a message, since there is nothing to
    // choose from yet.
    if (!this.isGet12450) return false;
    const passes = this.passesTapRule();
    if (!passes) SystemAlert.showTip(gettext('点击过于频繁'));
    return passes;
  }

  private isShowTc(stage: StageState | undefined): void {
    if (!stage || !this.acceptsChoice()) return;
    if (!stage.unlock) {
      SystemAlert.showTip(gettext('当前无尽噩梦未开启，请前往挑战无尽噩梦{0}层', stageOf(this.selectLevel)));
      return;
    }
    // Only the listed stage changes. The current node stays where it is, and nodeTap decides later
    // what a tap on this stage's nodes means.
    this.selectType = stage.type;
    this.showStage();
    this.view.m_t5.play();
  }

  private onListClick(node: number): void {
    if (!this.acceptsChoice()) return;
    playUISound('CLICK_GOODS_EFFECT');
    const { progress, selectLevel } = this;
    const first = firstNodeOf(this.selectType);
    const clearFirst = (id: number) => SystemAlert.showTip(gettext('请通关{0}后，再进行挑战', rowOf(id)?.name ?? ''));
    // Only the handler that nodeTap names is run. Standing on 3004, a tap on 3005 asks to clear
    // 3004 first, and a tap on 2001 asks about a reset; standing on 3001, a tap on 2002 asks to
    // clear 2001 first.
    const outcomes = {
      start: () => this.enterSelectLevel(node),
      done: () => SystemAlert.showTip(gettext('当前节点已通关')),
      clearCurrent: () => clearFirst(selectLevel),
      clearFirst: () => clearFirst(first),
      // The question names the stage the player stands in, while the request sent on consent
      // carries the first node of the listed stage.
      askReset: () => this.askReset(gettext('是否重置第{0}关，并开启本关挑战? ', stageOf(progress.select))),
      resetAndStart: () => {
        // Reached only from the first node of another stage, so there is no progress within that
        // stage to ask about.
        GameService.endless.reqLevelReset(first);
        this.enterSelectLevel(first);
      },
    };
    outcomes[nodeTap(progress, node, selectLevel)]();
  }

  /** Opens the line-up for a node. Only one that wasn't cleared before needs one of the day's clears. */
  private enterSelectLevel(node: number): void {
    // With highest 3010 and no clears left, 3010 can still be played again, but 4001 gets the
    // message.
    if (this.clearsLeft < 1 && node > this.progress.highest) SystemAlert.showTip(gettext('当前剩余通关次数不足!'));
    else openModule('kzzb', { copYtype: BasicRule.kzzb_4_wjms });
  }

  private resetLevel(): void {
    const isPassed = this.progress.passed.has(this.selectType);
    this.askReset(isPassed ? gettext('当前关卡已通关，是否重置关卡？') : gettext('是否重置当前关卡？'));
  }

  private askReset(text: string): void {
    // Fixed when the question opens, so the answer applies to the stage that was listed then.
    const first = firstNodeOf(this.selectType);
    EndlessCommon.I.showEndlessTip(text, gettext('确定'), gettext('关闭'), () =>
      GameService.endless.reqLevelReset(first),
    );
  }

  private resetJD(): void {
    if (!this.isGet12450) return;
    // After a reset the list follows the service's selected node, whichever stage was being looked
    // at.
    this.selectLevel = this.progress.select;
    this.selectType = stageOf(this.selectLevel);
    this.showStage();
    this.nodes.flash();
  }

  /**
   * Null or the current difficulty only shows a name. Another difficulty is refused while gifts
   * block it, or else drawn from the overview already held, without a new request.
   */
  private showNanduTips(wanted: number | null): void {
    if (!this.isGet12450) return;
    if (wanted === null) this.showDifficultyName(this.selectLevel);
    else if (wanted === difficultyOf(stageOf(this.selectLevel)))
      this.showDifficultyName(firstNodeOf(firstStageOf(wanted)));
    else if (isSwitchRefused(this.progress, wanted, this.highestND)) {
      SystemAlert.showTip(gettext('目前通关最高难度奖励未领取！'));
    } else {
      SystemAlert.showTip(gettext('切换难度：{0}', difficultyNames()[wanted - 1]));
      this.overView(wanted);
    }
  }

  private showDifficultyName(node: number): void {
    const { m_n38: panel } = this.view;
    panel.m_n1.text = rowOf(node)?.nanduname ?? '';
    panel.m_emblem.url = this.skin(`em${difficultyOf(stageOf(node))}`);
    // The panel stays up until it is tapped, which initEvent handles.
    panel.visible = true;
  }

  private showGiftDetail(): void {
    const boss = rowOf(bossNodeOf(this.selectType));
    if (!boss) return;
    this.giftDetail.open();
    this.giftDetail.setData(boss);
  }

  private showCoinTip(): void {
    // The panel's corner is converted to root coordinates, so the tip keeps its offset wherever
    // the panel is laid out.
    const { x, y } = this.view.m_n23.localToRoot(0, 0);
    EndlessCommon.I.showEMBTipMain(this.selectLevel, x + COIN_TIP_OFFSET.x, y + COIN_TIP_OFFSET.y);
  }

  private goHome(): void {
    // initEvent started the mode's own music, so going home has to bring back the main one.
    use('GameSoundManager').I.playMainBGM();
    this.closeWindow();
  }

  private goToLobby(): void {
    this.closeWindow();
    openModule('mijing', 0);
  }
}
