/*
 * Runs the main window of a stage event around one selection: difficulty, stage, page and
 * multiplier. Opening it registers the handlers and then asks for the state; the first usable
 * reply picks a stage, later ones redraw. Taps on stages, difficulties and arrows end in
 * `showStage`, which sets the selection as a whole and calls `updateWin` to redraw slots, side
 * panel and difficulty list. The fight button checks lock and curses before it hands the selection
 * to the battle preparation. Progress is read from the event's data object, which outlives the
 * window and also keeps the form of the map.
 */
import { toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule, type ParamsOf } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList } from '@/ui/widgets/BoundList';
import { standBehind } from '@/ui/widgets/standBehind';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { BACK_TO_PASS } from '../../shared/pass/ModePass';
import type { StageRow } from '../data/rows';
import { PAGED } from '../data/StageTables';
import type { StageLooks, StageProfile } from '../profiles';
import { StagePanel } from './StagePanel';
import { StageSlots } from './StageSlots';
import { MULTIPLIERS, nearest, pageOf } from './selection';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** 1 opens the form that outlasts the event, `BACK_TO_PASS` the form of the last time, with the pass. */
    miwuqundao: number | string | undefined;
    RDomain: number | string | undefined;
  }
}

const OFFLINE = 1;
/** The first stage of the form that outlasts the event, which begins with the second difficulty. */
const OFFLINE_START = { stage: 6, nandu: 2 };
const PAGES = 4;
/**
 * The ground size for which the effect positions in `playEffects` are given; they are scaled by
 * the real size against this one.
 */
const DESIGN = { width: 1280, height: 720 };
const EXCHANGE_TAB = 5;
const DOT = [68, 15] as const;
const SLOT_DOT = [180, 30] as const;
const DIFFICULTY_DOT = [55, 20] as const;
const GLOW = { id: 8018, key: 'eff_8018', x: -30, y: -33 };
const CYCLE = 1000;
const DRIFTS = 5;
const DRIFT_GAP = 207;

/**
 * A badge counts as lit at exactly 1; a missing dictionary or key leaves it dark.
 */
const lit = (key: number): boolean => toNumber(GameService.myDetail.redP.redp_dic?.[key]) === 1;

/** The map of a stage event: its difficulties, their stages, and the way into a fight. */
export class StageMapWindow extends GameWindowE<ShownBy<StageLooks['map']>, ParamsOf<'miwuqundao'>> {
  /**
   * Set by any state reply, whereas `data13200` waits for one that has `highest`. The window can
   * thus be whole while its controls are still locked.
   */
  private isKnown = false;
  /** Shows red points on the stages, difficulties and gifts. */
  static TEST_MAINWIN = false;
  /** The curse button reminds of a missing choice until the picker was opened for the first time. */
  static zero_debuff_ask = true;

  /**
   * Initializers run from top to bottom, so `view` and `skin` must stay above the slots, panel and
   * list that are built from them.
   */
  private readonly view = this.viewComp();
  private readonly skin = (name: string): string => this.getUIPng(name);
  private readonly slots = new StageSlots(this.view, this.event, this.skin, (stage) => this.select(stage));
  /**
   * The switch is passed as a function, so that the panel reads its current value at each drawing.
   */
  private readonly panel = new StagePanel(this.view.m_side, this.event, this.skin, () => this.flags.TEST_MAINWIN);
  private readonly difficulties = new BoundList<number, ShownBy<StageLooks['difficulty']>>(
    this.view.m_difficulties,
    this.event.looks.difficulty,
    this,
    { draw: this.renderListItem_nandu, tap: this.clickNandu },
  );
  /** The last state that said how far the player is. */
  private data13200: AnswerOf<13200> | null = null;
  private selectNandu = 1;
  private selectLevelId = 1;
  /** The page of the last difficulty, from 1 on; 0 on the others. */
  private curPage = 0;
  /**
   * Counts from 1, so the multiplier is the entry at `beishuIndex - 1`. It goes back to 1 when
   * another stage or difficulty is tapped.
   */
  private beishuIndex = 1;
  private offline = false;
  private isBackToPass = false;

  constructor(private readonly event: StageProfile) {
    super(event.looks.map);
    this._comp = this.view;
    this.packageName = event.pack;
    const { view, skin } = this;
    view.m_bgj1.url = skin('bgj1');
    view.m_bgj3.url = skin('bgj3');
    view.m_side.m_bgj2.url = skin('bgj2');
    view.m_side.m_btn_fight.m_icon.url = skin('btnm2');
    view.m_outfit.m_icon.url = skin('outfit');
    view.m_btn_pass.visible = false;
    standBehind(view.m_heading, view.m_btn_explain);
    if (event.effects) view.m_xian.url = skin('xian');
    // An event without an exchange hides that button and moves the curse button into its place.
    if (event.hasExchange) return;
    view.m_btn_exchange.visible = false;
    view.m_btn_curse.x = view.m_btn_exchange.x;
  }

  override initModule(params: ParamsOf<'miwuqundao'>): void {
    super.initModule(params);
    this.isBackToPass = params === BACK_TO_PASS;
    // On the way back from the pass the parameter says nothing about the form, so the one that
    // `initEvent` stored last is taken. Otherwise the parameter decides: 1 opens the lasting form.
    this.offline = toNumber(this.isBackToPass ? this.event.data().mapForm : params) === OFFLINE;
  }

  /** The event's state has come. */
  get isWhole(): boolean {
    return this.isKnown;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, event } = this;
    const { party } = GameService;
    const { messages, requests } = event;
    const { m_btn_add, m_btn_reduce, m_btn_fight } = view.m_side;
    // Stored at each opening, so that a later return with `BACK_TO_PASS` finds the same form.
    event.data().mapForm = Number(this.offline);
    this.slots.initEvent();
    eL.atStop(() => this.slots.stopEvent());
    // The two ways out are bound apart from the controls below, as they must work before a state
    // has come.
    eL.addClick(view.m_btn_back, () => this.leaveTo(() => openModule('mijing', 0)));
    eL.addClick(view.m_btn_close, () => this.leaveTo(() => this.closeWindow()));
    const controls: [UIObject, () => unknown][] = [
      [view.m_btn_explain, () => moduleLoader().showExplaint1(event.rules.map)],
      [view.m_btn_chapter, this.showChapters],
      [view.m_btn_left, () => this.turnPage(-1)],
      [view.m_btn_right, () => this.turnPage(1)],
      [view.m_btn_curse, this.showCurses],
      [view.m_btn_rank, this.showRank],
      [view.m_btn_exchange, this.showExchange],
      [view.m_btn_pass, () => event.windows().showZhanlingWin()],
      [m_btn_add, () => this.multiply(1)],
      [m_btn_reduce, () => this.multiply(-1)],
      [m_btn_fight, this.onBtn_btnFight],
    ];
    // The methods in the table are unbound, hence `call(this)`. The check runs at the tap, not
    // now, so the controls come alive with the first state without being bound again.
    for (const [control, act] of controls) eL.addClick(control, () => this.isReady() && act.call(this));
    eL.addServicCommand(messages.state, this.get13200, party);
    eL.addServicCommand(messages.pass, this.showPass, party);
    eL.addServicCommand(messages.passTasks, this.zlRedPoint, party);
    eL.addServicCommand(messages.curses, this.onRedP_zz, party);
    // Another week offers other curses, and the news of them may have been lost.
    eL.onReconnect(() => requests.curses());
    // Asked for after the handlers are registered, so that no answer can come before there is
    // someone to hear it.
    requests.state();
    requests.pass();
    this.zlRedPoint();
    // `initCurses` asks for unknown curses and returns false; their message then updates the red
    // point. Known curses bring no such message, so the point is drawn here.
    if (!event.data().initCurses()) this.onRedP_zz();
    this.playEffects();
    eL.addEvent(stage, Ev.RESIZE, this.playEffects);
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.MWQD_MAIN_BGM, sounds.SOUND_TYPE_BG);
    // Undoes what `showExchange` set on the way out, now that the map is open again.
    GConst[event.returnFlag] = false;
    if (this.isBackToPass) event.windows().showZhanlingWin();
    // Used up here, so that another run of `initEvent` without new parameters does not open the
    // pass again.
    this.isBackToPass = false;
  }

  override destroy(): void {
    if (this.disposed) return;
    this.event.windows().destoryAll();
    this.destroy_byDefault();
  }

  /** The static switches, of which each event has its own. */
  private get flags(): typeof StageMapWindow {
    // `constructor` is the subclass made for one event. Reading falls back to the defaults of this
    // class, while writing creates a static on the subclass and leaves the other event's switch
    // alone.
    return this.constructor as typeof StageMapWindow;
  }

  /** Until the first state is there, nothing but the ways out can be used. */
  private isReady(): boolean {
    if (!this.data13200) console.log('服务器数据为空');
    return this.data13200 !== null;
  }

  private get stage(): StageRow | undefined {
    return this.event.tables().stage_zhandou[this.selectLevelId];
  }

  private get multiplier(): number {
    // `multiply` keeps the index from 1 to the length of the list, which is what the `!` relies
    // on.
    return MULTIPLIERS[this.beishuIndex - 1]!;
  }

  private isOpen(id: number): boolean {
    // The form without the first difficulty needs an entry, so its first stage is open whatever
    // its record says.
    const isStart = this.offline && Number(id) === OFFLINE_START.stage;
    return isStart || this.event.data().checkState_list_unlock(id);
  }

  /** The first state selects a stage. From then on the player does. */
  private get13200(reply: AnswerOf<13200>): void {
    this.isKnown = true;
    // Read before `data13200` is replaced, since afterwards the first reply could not be told from
    // later ones.
    const isChosen = this.data13200 !== null;
    // A reply without `highest` does not displace the last one that had it.
    if (reply.highest != null) this.data13200 = reply;
    if (isChosen) this.updateWin();
    else if (this.data13200) {
      const { stage_zhandou: stages } = this.event.tables();
      const stage = stages[reply.select];
      // The form without the first difficulty can't show a stage of it.
      const isHidden = this.offline && toNumber(stage?.nandu) < OFFLINE_START.nandu;
      // A selected stage of difficulty 1 lies below 2 and gives way to stage 6 in the lasting
      // form; in the usual form it is shown.
      this.showStage(isHidden ? stages[OFFLINE_START.stage] : stage);
    }
  }

  private showStage(stage: StageRow | null | undefined): void {
    if (!stage) return;
    // Converted because the selection is compared with `===` further on, where a number held as
    // text would never match.
    this.selectLevelId = toNumber(stage.id);
    this.selectNandu = toNumber(stage.nandu);
    this.curPage = pageOf(stage);
    this.updateWin();
  }

  private updateWin(): void {
    const { view, event, stage, selectNandu, curPage } = this;
    if (!stage) return;
    const data = event.data();
    // Off the paged difficulty `curPage` is 0, which hides the left arrow; the right one needs the
    // check of the difficulty. On page 4 of the last difficulty just the left arrow is left.
    view.m_btn_left.visible = curPage > 1;
    view.m_btn_right.visible = selectNandu === PAGED && curPage < PAGES;
    view.m_outfit.visible = view.m_frame5.visible = !this.offline;
    view.m_frame4.visible = this.offline;
    // Gained and possible stars: 7 stars on a difficulty with five stages read "7/15".
    view.m_btn_chapter.m_count.text = data.checkState_starNum_cur_total_by_nandu(selectNandu).join('/');
    if (data.checkState_chapterGet(selectNandu)) {
      this.eL.loopEffect(view.m_btn_chapter, GLOW.id, GLOW.x, GLOW.y, GLOW.key, CYCLE);
    } else this.eL.removeEffect(GLOW.key);
    this.slots.show(selectNandu, curPage, this.selectLevelId, (id) => this.isOpen(id));
    for (const slot of this.slots.slots) {
      // An empty slot has no data and so gets false. The call is made for such slots too, so that
      // a point from the previous page does not stay.
      const isDue = slot.data && data.checkState_gift_get_by_level((slot.data as StageRow).id);
      OtherUtil.addredPoint(slot, this.flags.TEST_MAINWIN && !!isDue, ...SLOT_DOT);
    }
    this.updatePanelRight();
    this.difficulties.show(this.offline ? [2, 3, 4, 5] : [1, 2, 3, 4, 5]);
  }

  private updatePanelRight(): void {
    const { stage, data13200, view } = this;
    // Before the first full state there is no count of runs to show, so the panel is left as it
    // is.
    if (!stage || !data13200) return;
    this.panel.show(stage, this.multiplier, this.isOpen(stage.id), toNumber(data13200.times));
    const { dxc_tili, level } = GameService.myDetail.myDetail;
    const row = LocalConfig.mRelife.getLevelInfo(level);
    if (row) view.m_energy.text = `${dxc_tili}/${row.energy}`;
  }

  private renderListItem_nandu(nandu: number, button: ShownBy<StageLooks['difficulty']>): void {
    const data = this.event.data();
    const isStart = this.offline && nandu === OFFLINE_START.nandu;
    button.m_icon.url = this.skin(`em${nandu}`);
    button.m_chosen.visible = nandu === this.selectNandu;
    // The chosen difficulty takes no taps. A closed one is greyed but still takes them, so that
    // `clickNandu` can say why it does not open.
    button.touchable = !button.m_chosen.visible;
    button.grayed = !isStart && !data.checkState_list_unlock_by_nandu(nandu);
    const isDue = this.flags.TEST_MAINWIN && data.checkState_gift_get_by_nandu(nandu);
    OtherUtil.addredPoint(button, isDue, ...DIFFICULTY_DOT);
  }

  private clickNandu(nandu: number): void {
    if (!this.isReady() || nandu === this.selectNandu) return;
    if (!this.event.data().checkState_list_unlock_by_nandu(nandu)) {
      projUtils.showTip(gettext('该难度尚未解锁'));
      return;
    }
    this.selectNandu = nandu;
    // The pages count from 1 on the paged difficulty, and 0 stands for no pages. Both this and the
    // difficulty must be set before `judgeShowLevel`, which looks for a stage by them.
    this.curPage = nandu === PAGED ? 1 : 0;
    this.beishuIndex = 1;
    projUtils.showTip(gettext('切换挑战难度：{0}', use('RuinedDomainConst').name_nandu(nandu)));
    this.judgeShowLevel();
  }

  private turnPage(by: 1 | -1): void {
    // Has no bounds of its own: it relies on `updateWin` hiding the arrows at page 1 and page 4.
    this.curPage += by;
    this.judgeShowLevel();
  }

  /** Selects a stage after a change of difficulty or page. */
  private judgeShowLevel(): void {
    const tables = this.event.tables();
    // Without a reply the id is 0. If the table has no row for the id, the selected stage stays
    // and a tip names the id.
    const highestId = this.data13200?.highest ?? 0;
    const highest = tables.stage_zhandou[highestId];
    if (highest) this.showStage(nearest(tables, highest, this.selectNandu, this.curPage));
    else projUtils.showTip(gettext('难度显示异常{0}', highestId));
  }

  /** Closed stages can be looked at too. */
  private select(stage: StageRow): void {
    if (!this.isReady()) return;
    // The new stage may not be cleared yet, and `multiply` allows higher factors on cleared stages
    // alone.
    this.beishuIndex = 1;
    this.showStage(stage);
  }

  private multiply(by: 1 | -1): void {
    if (!this.event.data().checkState_pass(this.selectLevelId)) {
      projUtils.showTip(this.event.multiplierTip(by > 0));
      return;
    }
    // Stops at both ends: from index 1 a step down gives 0, which is raised to 1 again.
    this.beishuIndex = Math.min(MULTIPLIERS.length, Math.max(1, this.beishuIndex + by));
    this.updatePanelRight();
  }

  private onBtn_btnFight(): void {
    const { event, selectLevelId } = this;
    const data = event.data();
    if (!this.isOpen(selectLevelId)) {
      // The stage before is found by its id, so the tip needs consecutive ids. Where no such row
      // exists, the tap has no effect.
      const before = event.tables().stage_zhandou[selectLevelId - 1];
      if (before) projUtils.showTip(gettext('{0}2星通关后解锁', before.name));
    } else if (!data.initCurses()) projUtils.showTip(gettext('网络波动 , 诅咒信息还未初始化'));
    else if (data.S_Curses_num_buff_sel() > 0) this.prepare();
    else {
      // No curse is chosen, which is allowed but costs stars and progress, so the player confirms.
      // One answer goes on to the teams, the other opens the picker.
      ask({
        kind: DefConst.FOGISLAND_NOZHUZOU,
        text: gettext('当前未选择诅咒，将无法解锁星级奖励及下一关卡，是否确认挑战？'),
        yes: gettext('继续挑战'),
        no: gettext('选择诅咒'),
        onYes: () => this.prepare(),
        onNo: () => this.showCurses(),
      });
    }
  }

  /** On to the choice of the teams. */
  private prepare(): void {
    // The answer to the dialog can come after the window was closed, hence the check.
    if (this.disposed || !this.isReady()) return;
    const { event, selectNandu: nandu, selectLevelId: lvID, multiplier: beishu } = this;
    // Must come before the hand-over, because `num_team` follows from it: difficulty 1 takes one
    // team, 2 and 3 take two, 4 and 5 take three.
    event.data().nanduSet(nandu);
    use('LoadModuleManager').toPrepareForBattle(event.lineUpMode, { nandu, lvID, beishu });
  }

  private showCurses(): void {
    if (this.disposed) return;
    // Cleared before `onRedP_zz`, which reads it; the other way round the point would stay lit.
    this.flags.zero_debuff_ask = false;
    this.onRedP_zz();
    this.event.windows().show_buffSel();
  }

  private showChapters(): void {
    this.event.windows().show_nanduSel({ nandu: this.selectNandu, lv: this.selectLevelId }, this.offline);
  }

  private showRank(): void {
    const { board, back } = this.event.rank;
    const ranks = use('Rank_Const');
    openModule('rank', { tap: ranks[board], back: ranks[back] });
  }

  private showExchange(): void {
    // Marks that the player left for the exchange; the next opening of the map clears it.
    GConst[this.event.returnFlag] = true;
    openModule('duihuan', EXCHANGE_TAB);
  }

  private leaveTo(go: () => unknown): void {
    use('GameSoundManager').I.playMainBGM();
    go();
  }

  private showPass(): void {
    // Hidden since the constructor and shown once the pass is open. Nothing in this class hides it
    // again.
    if (this.event.isPassOpen()) this.view.m_btn_pass.visible = true;
    this.zlRedPoint();
  }

  private zlRedPoint(): void {
    OtherUtil.addredPoint(this.view.m_btn_pass, Object.values(this.event.passBadges).some(lit), ...DOT);
  }

  private onRedP_zz(): void {
    // Curses that have not arrived also count as 0 chosen, so the reminder can show before they
    // are known.
    const isMissing = this.event.data().S_Curses_num_buff_sel() === 0;
    OtherUtil.addredPoint(this.view.m_btn_curse, this.flags.zero_debuff_ask && isMissing, ...DOT);
  }

  private playEffects(): void {
    const { eL, view, event } = this;
    if (!event.effects) return;
    const ground = view.m_bgj1;
    const layer = view.m_lights;
    // Called again on each resize, as the positions depend on the current ground. At a width of
    // 1600 the factor is 1.25, which moves the first effect from 490 to 612.5.
    const [scaleX, scaleY] = [ground.width / DESIGN.width, ground.height / DESIGN.height];
    eL.loopEffect(layer, 8019, 490 * scaleX, 70 * scaleY, 'eff_8019', CYCLE);
    eL.loopEffect(view.m_slot5, 8020, 90, 15, 'eff_8020', CYCLE);
    // The copies stand at 0, 207, 414, 621 and 828, each under its own key so that they can be
    // told apart.
    for (let i = 0; i < DRIFTS; i++) eL.loopEffect(layer, 8021, DRIFT_GAP * i, 589, `eff_8021_${i}`, CYCLE);
  }
}
