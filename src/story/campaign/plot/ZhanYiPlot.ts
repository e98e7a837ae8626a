import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import type { CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { pauseMap, setHudVisible } from '../../plot/handOver';
import {
  bySex,
  campaignSpeaker,
  partsOf,
  playerName,
  rewardsOf,
  textOf,
  timedWords,
  withName,
} from '../../plot/lineText';
import { PendingParts } from '../../plot/PendingParts';
import { SceneLine } from '../../plot/SceneLine';
import { PLOT_PACKAGE, STAGE, type StageView } from '../../plot/views';
import { ZYEvent } from '../../ZYEvent';
import { CameraPan } from '../CameraPan';
import { HandButton, TIMED_HAND } from './HandButton';
import { LivePortrait } from './LivePortrait';
import { NewZhanyiNpc, npcFigure } from './NewZhanyiNpc';
import { ZhanYiTalk } from './ZhanYiTalk';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The first row. */
    juqing_zhanyi: number | string;
  }
}

const END = -1;
/** The last row of the opening plot: the naming follows it. */
const BEFORE_NAMING = 1019;
const PLOT_REWARD = 3;
/** Milliseconds a character of the note that stands in for a malformed line. */
const NOTE_INTERVAL = 50;

type Part = 'show' | 'txt' | 'bangdingnpc' | 'movenpc' | 'shownpc' | 'openui' | 'reward' | 'longgu';

const letsWalk = (row: CampaignPlotRow): boolean => Number(row.allowgo) === 1;
/** Plays a chain of rows of the campaign's plot table over the map. */
export class ZhanYiPlot extends GameWindowE<StageView, number | string> {
  static readonly camerPoint = CameraPan.I.point;
  private _currPlotId2 = END;
  /** A copy of the current row: late callbacks tell by it whether their row still plays. */
  private _currPlotInfo2: CampaignPlotRow | null = null;
  private readonly _plotState = new PendingParts<Part>();
  private readonly line: SceneLine;
  private readonly portrait = new LivePortrait(this._viewComp.m_com_role);
  private readonly hand = new HandButton(this._viewComp);
  /** The rows of this plot that were reported, in their order. */
  private reported: number[] = [];
  private talk: ZhanYiTalk | null = null;
  private isSettingUp = false;
  private isWon = false;

  constructor() {
    super(STAGE);
    this.packageName = PLOT_PACKAGE;
    this.line = new SceneLine(this.viewComp(), (file) => this.getUI(file));
    this._viewComp.m_bg_hw.url = this.loadUI('dixiacheng_fuben', 'meng1.png');
  }

  override initModule(rowId: number | string): void {
    super.initModule(rowId);
    const { m_zhezhao1, m_btn_play, m_btn_skip } = this._viewComp;
    m_zhezhao1.alpha = 1;
    m_btn_play.visible = m_btn_skip.visible = false;
    moduleLoader().hideMaskTop();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    raise(GEvent.COPY_JOYSTICK_CANCEL);
    eL.addNotifyEvent(ZYEvent.TRIGGER_PLOT, this.playID);
    eL.addNotifyEvent(ZYEvent.TRIGGER_NEXT_PLOT, this.playNext);
    eL.addNotifyEvent(ZYEvent.NPC_MOVE_BACK, this.checkNpcBack);
    eL.addNotifyEvent(ZYEvent.ISSHOW_PLOT, this.isShowPlot);
    eL.addClick(this._viewComp.m_btn_click, this.tapScreen);
    eL.addClick(this._viewComp.m_btn_next, this.tapHand);
    eL.atStop(this.releaseMap);
    eL.onReconnect(() => this.reportAgain());
    this.setData(this.params);
  }

  override destroy(): void {
    if (this.disposed) return;
    this.stopEvent();
    this.cleanMsg();
    super.destroy();
  }

  /** Without a row id, the plot that the server named last. */
  setData(rowId?: number | string): void {
    const id = Number(rowId) || Number(GameService.zhanyi.getPlot?.value) || END;
    this._viewComp.m_zhezhao1.alpha = Number(id <= BEFORE_NAMING);
    if (id === END) {
      SystemAlert.showTip(gettext('传入非法剧情'));
      this.endPolt();
      return;
    }
    // Set before the first row plays, which may end the plot at once.
    GConst.IS_JUQING = true;
    pauseMap('zhanyiplot1');
    this.playPolt(id);
  }

  playID(rowId: number | string): void {
    if (Number(rowId) === END) {
      this.endPolt();
      return;
    }
    // Report the row of the question: an answer given while it is typed would skip its report, and with it its reward.
    if (textOf(this._currPlotInfo2?.talk) && this._plotState.pending.length) this.report();
    this.visible = true;
    this.playPolt(Number(rowId));
  }

  playNext(): void {
    this.visible = true;
    if (this._currPlotId2 > 0) this.report();
    this.playPolt(Number(this._currPlotInfo2?.next ?? END));
  }

  isShowPlot(visible: boolean): void {
    this.visible = visible;
  }

  checkNpcBack(isDone: boolean): void {
    if (isDone) this.finish('movenpc');
    else this._plotState.begin('movenpc');
  }

  /** The campaign was won while the plot plays: the victory banner follows the plot. */
  setCloseFun(): void {
    this.isWon = true;
  }

  cleanMsg(): void {
    ZYEvent.zy_plotState = {};
    GConst.ZHANYI_FLAG = GConst.ZHANYI_FLAG_DONE = false;
    this.portrait.clear();
    this._currPlotId2 = END;
    if (!this.isWon) return;
    this.isWon = false;
    moduleLoader().showZhanyiSuccessWin();
  }

  private releaseMap(): void {
    this._currPlotInfo2 = null;
    this.reported = [];
    this._plotState.clear();
    this.line.clear();
    this.hand.hide();
    this.closeTalk();
    NewZhanyiNpc.getInstance().stop();
    CameraPan.I.reset();
    GConst.IS_JUQING = false;
    // Show the scene, which the last row's picture may have hidden.
    if (!DungeonsRule.I.mapType_atCity()) raise(GEvent.MAOXIAN_TICK, true);
    raise(GEvent.UPDATE_XUNLUO);
    raise(GEvent.JUQING_END);
  }

  private playPolt(id: number): void {
    this.line.stop();
    this._plotState.clear();
    this._currPlotId2 = id;
    const found = LocalConfig.mZhanYi.getZhanYiJuBen2()[id];
    if (!found) {
      this.endPolt();
      return;
    }
    const row = (this._currPlotInfo2 = { ...found });
    const guide = Number(row.yindao) > 0 ? GameService.copy.initGuide : null;
    this.isSettingUp = true;
    try {
      this.setScene(row);
      if (!guide) this.setActors(row);
    } finally {
      this.isSettingUp = false;
    }
    if (guide) this.showGuide(Number(row.yindao), Number(guide.list?.[Number(row.yindao)]) === 0);
    else this.checkState();
  }

  private setScene(row: CampaignPlotRow): void {
    const cg = bySex(row, 'computerGraphics');
    raise(GEvent.MAOXIAN_TICK, !cg);
    this.line.setCg(cg);
    this.setHand(row);
    const mayWalk = letsWalk(row);
    GConst.ZHANYI_FLAG = !mayWalk;
    GConst.ZHANYI_FLAG_DONE = mayWalk;
    if (mayWalk) this.visible = false;
    setHudVisible(mayWalk);
    this.setReward(row);
    if (textOf(row.talk)) (this.talk ??= new ZhanYiTalk()).open(row.talk);
    else this.closeTalk();
  }

  private setActors(row: CampaignPlotRow): void {
    const parts = this._plotState;
    if (this.portrait.show(textOf(row.longgu), this.finisher('longgu'))) parts.begin('longgu');
    if (this.line.play(textOf(row.show), this.finisher('show'))) parts.begin('show');
    this.setTxt(row);
    this.line.portraits.show(bySex(row, 'picture'), row);
    if (String(row.npc_move ?? '') === '') this.setCamera(row);
    if (textOf(row.npc_move)) {
      parts.begin('movenpc');
      NewZhanyiNpc.getInstance().setData(row);
      GameSceneManager.sortByJuqing();
    }
    for (const label of partsOf(row.npc_shanchu)) GameService.zhanyi.req12395(label);
    for (const label of partsOf(row.npc_xianshi)) GameService.zhanyi.req12397(label);
    parts.finish('shownpc');
  }

  private setHand(row: CampaignPlotRow): void {
    if (!textOf(row.openui)) {
      this.hand.hide();
      return;
    }
    this._plotState.begin('openui');
    // While the player walks the window is hidden, so only the timer can end the wait.
    const isHidden = letsWalk(row);
    this.hand.show(isHidden ? TIMED_HAND : row.openui, () => {
      this.hand.hide();
      if (isHidden) this.finish('openui');
      else this.takeHand();
    });
  }

  private setReward(row: CampaignPlotRow): void {
    const rewards = rewardsOf(bySex(row, 'reward'));
    if (!rewards.length) return;
    this._plotState.begin('reward');
    this.visible = false;
    moduleLoader().openGetItemPanel(PLOT_REWARD, rewards, () => {
      if (this._currPlotInfo2 !== row) return;
      raise(ZYEvent.ISSHOW_PLOT, true);
      this.finish('reward');
    });
  }

  /** Shows a guide, or raises the events that a closing guide raises. */
  private showGuide(id: number, isDue: boolean): void {
    if (isDue) {
      this.visible = false;
      moduleLoader().setGuide(id);
    } else {
      raise(ZYEvent.ISSHOW_PLOT, true);
      raise(ZYEvent.TRIGGER_NEXT_PLOT, true);
    }
  }

  private setTxt(row: CampaignPlotRow): void {
    const value = bySex(row, 'text');
    if (!value) {
      this.line.silence();
      return;
    }
    const text = timedWords(value);
    const words = text ? withName(text.words) : `${gettext('检查文本格式====>')}${row.id}`;
    const interval = text ? text.ms / words.length : NOTE_INTERVAL;
    this._plotState.begin('txt');
    this.line.say(`jq_${row.id}`, campaignSpeaker(row.name, playerName()), words, interval, this.finisher('txt'));
  }

  private setCamera(row: CampaignPlotRow): void {
    const label = textOf(row.npc_bangding);
    const npc = label ? LocalConfig.mZhanYi.getZhanYiNpc()[label] : null;
    if (!npc) return;
    const [x = 0, y = 0] = npc.coordinate.split(';').map(Number);
    const done = this.finisher('bangdingnpc');
    this._plotState.begin('bangdingnpc');
    CameraPan.I.toCell(npcFigure(label)?.logicPoint ?? { x, y }, () => {
      if (Number(row.npc_time) > 0) CameraPan.I.toPlayer(done);
      else done();
    });
  }

  private closeTalk(): void {
    this.talk?.destroy();
    this.talk = null;
  }

  /** A callback that finishes a part of the current row, and does nothing once another row plays. */
  private finisher(part: Part): () => void {
    const row = this._currPlotInfo2;
    return () => this._currPlotInfo2 === row && this.finish(part);
  }

  private finish(part: Part): void {
    this._plotState.finish(part);
    if (!this.isSettingUp) this.checkState();
  }

  private checkState(): void {
    const row = this._currPlotInfo2;
    if (!row || this._plotState.pending.length) return;
    this.report();
    if (this.talk?.isShowing) return;
    // While the player walks the window takes no taps, and nothing else would take the plot on.
    const goesOn = this.visible ? !bySex(row, 'text') : letsWalk(row) && !GConst.IS_YINDAO;
    if (goesOn) raise(ZYEvent.TRIGGER_PLOT, row.next);
  }

  private report(): void {
    this.reported.push(this._currPlotId2);
    GameService.zhanyi.req12396(this._currPlotId2, 0);
  }

  /** Reports have no answer, and one that was lost with the connection would leave its row's reward unpaid. */
  private reportAgain(): void {
    for (const id of new Set(this.reported)) GameService.zhanyi.req12396(id, 0);
  }

  private acceptTap(): boolean {
    return !this._plotState.pending.includes('show') && this.line.acceptTap();
  }

  private tapScreen(): void {
    if (!this.acceptTap()) return;
    if (this.hand.isShown) SystemAlert.showTipByEmpty(gettext('握住亚里亚的手'));
    else if (!this.talk?.isShowing && this._plotState.pending.every((part) => part === 'txt')) this.clickPlayNext();
  }

  private tapHand(): void {
    if (this.acceptTap()) this.takeHand();
  }

  private takeHand(): void {
    this._plotState.finish('openui');
    this.clickPlayNext();
  }

  /** The first tap on a line that is being typed completes it; the next one goes on. */
  private clickPlayNext(): void {
    const parts = this._plotState;
    const next = Number(this._currPlotInfo2?.next ?? END);
    this.line.finishTyping();
    if (next === END) {
      this.endPolt();
    } else if (parts.pending.length) {
      this.line.showContinueMark(parts.has('txt'));
      parts.clear();
    } else {
      if (Number(GameService.myDetail.myDetail.zhanyi_juben2_id) < this._currPlotId2) this.report();
      this.playPolt(next);
    }
  }

  private endPolt(): void {
    this.line.stop();
    if (this._currPlotId2 === BEFORE_NAMING) {
      // The plot stays open: the naming window goes on with the next row.
      openModule('newCreatRole');
      return;
    }
    this.visible = false;
    moduleLoader().hideZhanyi();
    setHudVisible(true);
  }
}
