/*
 * Steps through a plot line by line: each row sets picture, text, voice and transition, and names
 * the row that follows. `playNext` takes a line id, from a direct call or from the event bus,
 * where the pop-ups and the automatic step raise it, and `playPlot` clears the old line before it
 * starts the new one. `_plotState` tracks which parts of the line still run; taps and automatic
 * play decide by it whether to go on. A negative id closes the window, and `stopEvent` then
 * reports the outcome and gives the map and HUD back.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import type { PlotLineRow, PlotRow } from '@/config/tables/copyRows';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { FirstDeathDialogue } from './FirstDeathDialogue';
import { openHud, pauseMap } from './handOver';
import { JuqingAbstractTip, SKIPPED } from './JuqingAbstractTip';
import { JuqingDuihuaTip } from './JuqingDuihuaTip';
import { JuqingRewardTip } from './JuqingRewardTip';
import { LineVoice } from './LineVoice';
import { bySex, partsOf, playerName, playerSex, plotSpeaker, textOf, timedWords, withName } from './lineText';
import { PendingParts } from './PendingParts';
import { SceneLine } from './SceneLine';
import { PLOT_PACKAGE, STAGE, type StageView } from './views';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** A plot id, or -1 for the dialogue after the first death. */
    juqing: number;
  }
}

const FIRST_DEATH = -1;
/**
 * A line id, unlike `FIRST_DEATH`, which is a plot id; the equal values have nothing to do with
 * each other.
 */
const ENDED = -1;
const AUTO_DELAY = 1000;
/** Where the two buttons stand with a notch, on a screen of 1280; on a longer one they stay as far from its right edge. */
const NOTCH = { autoX: 925, skipX: 1025 };

type Part = 'txt' | 'show' | 'sound';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    JUQING_END: [];
    TRIGGER_PLOT_EVENT: [row: number];
  }
}

/** Plays the plot of a dungeon, or the dialogue after the first death, and then hands over to the HUD. */
export class JuqingWindow extends GameWindowE<StageView, number> {
  /**
   * Static, so it can be read without a window; `destroy` resets it, and the next plot starts with
   * manual play.
   */
  static isAuto = false;
  /** Marks it as no loading screen, though it has the same sort order: loading screens wait for it. */
  readonly isStory = true;
  private readonly line: SceneLine;
  private readonly voice = new LineVoice();
  private readonly _plotState = new PendingParts<Part>();
  private plot: PlotRow | null = null;
  private dialogue: FirstDeathDialogue | null = null;
  private lineId = 0;
  /** The line that was played last. */
  private row: PlotLineRow | null = null;
  /**
   * Set by `initEvent` and cleared by `stopEvent`, so that the hand-over runs once for each
   * opening, even if `stopEvent` is called again.
   */
  private isOpen = false;
  private summaryTip: JuqingAbstractTip | null = null;
  private choiceTip: JuqingDuihuaTip | null = null;
  private rewardTip: JuqingRewardTip | null = null;

  constructor() {
    super(STAGE);
    this.packageName = PLOT_PACKAGE;
    this.line = new SceneLine(
      this.viewComp(),
      (file) => this.getUI(file),
      () => this.animEnd(),
    );
    GEvent.event.notifyEvent(GEvent.JUQING_TICK, false);
  }

  private get popUps() {
    return [this.summaryTip, this.choiceTip, this.rewardTip];
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_click, m_btn_play, m_btn_skip } = this._viewComp;
    this.isOpen = true;
    this.sortingOrder = App.FUI_LAYER_LOADING;
    projUtils.DragonPause(true);
    this.eL.addClick(m_btn_click, this.clickHandle);
    this.eL.addClick(m_btn_play, () => this.setAuto(m_btn_play.selected));
    this.eL.addClick(m_btn_skip, this.askToSkip);
    this.eL.addNotifyEvent(GEvent.TRIGGER_PLOT_EVENT, this.playNext);
    // On the novice map, the reward pop-up raises this event instead.
    this.eL.addNotifyEvent(GEvent.TRIGGER_PLOT, this.playNext);
    // The listeners above are in place before the first line plays. For -1 no plot row is
    // expected, and the dialogue starts instead.
    this.plot = LocalConfig.mCopy.plotData[this.params ?? 0] ?? null;
    if (this.plot) this.startPlot(Number(this.plot.whole));
    else if (Number(this.params) === FIRST_DEATH) this.startDialogue();
  }

  override stopEvent(): void {
    super.stopEvent();
    if (!this.isOpen) return;
    this.isOpen = false;
    projUtils.DragonPause(false);
    this.line.stop();
    this.voice.stop();
    for (const popUp of this.popUps) popUp?.destroy();
    // The flags fall before the events go out, so that listeners already find the plot over.
    GConst.IS_JUQING = GConst.IS_JUQINGCG = false;
    GEvent.event.notifyEvent(GEvent.UPDATE_XUNLUO);
    GEvent.event.notifyEvent(GEvent.JUQING_END);
    if (this.row && [ENDED, SKIPPED].includes(this.lineId)) {
      GameService.copy.req12322(this.row.id, this.lineId === ENDED ? 1 : 0);
    }
    openHud();
    battleRule.I.resetMapPeaceTime();
  }

  override destroy(): void {
    if (this.disposed) return;
    this.line.clear();
    super.destroy();
    JuqingWindow.isAuto = false;
    GameService.copy.juqingId = 0;
    GConst.IS_JUQINGCG = false;
    GEvent.event.notifyEvent(GEvent.JUQING_TICK, true);
  }

  playNext(lineId: number | string): void {
    this.lineId = Number(lineId);
    this.playPlot();
  }

  private startPlot(firstLine: number): void {
    if (!firstLine) {
      this.closeWindow();
      return;
    }
    this.holdMap();
    this.playNext(firstLine);
  }

  private startDialogue(): void {
    const { m_zhezhao1, m_btn_play, m_btn_skip } = this._viewComp;
    m_zhezhao1.visible = m_btn_play.visible = m_btn_skip.visible = false;
    this.holdMap();
    // Takes back the `false` that the constructor sent; for a plot this waits until `destroy`.
    GEvent.event.notifyEvent(GEvent.JUQING_TICK, true);
    this.dialogue = new FirstDeathDialogue(this.line, () => {
      this.closeWindow();
      GameService.copy.req12318();
      // Where the request gets lost, the revival is still free.
      whenDone(() => (GameService.myDetail.myDetail.first_die = 1));
    });
    this.dialogue.start();
  }

  private holdMap(): void {
    GConst.IS_JUQING = GConst.IS_JUQINGCG = true;
    pauseMap('juqing1');
  }

  private playPlot(): void {
    this.line.stop();
    this.voice.stop();
    // An automatic step still waiting from the old line would otherwise skip the new one.
    this.eL.cancel(this.autoStep);
    this._plotState.clear();
    this.touchable = true;
    // Id 0 stops the old line but leaves the window open. Below, a negative id finds no row and
    // closes it, with `lineId` kept for the report in `stopEvent`.
    if (this.lineId === 0) return;
    const row = this.lineId > 0 ? LocalConfig.mCopy.plotData2[this.lineId] : null;
    if (!row) {
      this.closeWindow();
      return;
    }
    this.row = row;
    if (textOf(row.reward)) {
      this.rewardTip ??= new JuqingRewardTip();
      this.rewardTip.setData(row);
      this.rewardTip.open();
    }
    if (textOf(row.talk)) (this.choiceTip ??= new JuqingDuihuaTip()).open(row.talk);
    else this.choiceTip?.hideWindow();
    this.line.setCg(bySex(row, 'computerGraphics'));
    const show = textOf(row.show);
    // A transition that cannot play is finished only at the end of this method, once sound and
    // text have been registered. Finished here, it could make the line look complete before they
    // begin.
    const isShowing = this.setShow(show);
    this.setSound(partsOf(bySex(row, 'sound')));
    this.setTxt(row);
    for (const slot of this.line.portraits.show(bySex(row, 'picture'), row)) {
      SystemAlert.showTip(`${gettext('丢失剧情')}- 0 -  m_${slot}`);
    }
    const sounds = use('GameSoundManager');
    if (textOf(row.bgm)) sounds.I.playSND(row.bgm, sounds.SOUND_TYPE_BG);
    // Without such a transition, this part ends at once.
    if (show && !isShowing) this.finish('show');
  }

  private setShow(transition: string): boolean {
    const playShowBack = () => {
      this.touchable = true;
      this.finish('show');
    };
    // `play` must call back later, not while it runs: touch is turned off after it returns, and
    // only the callback or the next line turns it on again.
    if (!this.line.play(transition, playShowBack)) return false;
    this._plotState.begin('show');
    this.touchable = false;
    return true;
  }

  private setTxt(row: PlotLineRow): void {
    const text = timedWords(bySex(row, 'text'));
    if (!text) {
      this.line.silence();
      return;
    }
    const otherLead = LocalConfig.mRole.getRoleById(playerSex() === 0 ? 1 : 2)?.name ?? '';
    const words = withName(text.words);
    const speaker = plotSpeaker(row.name, playerName(), otherLead);
    this._plotState.begin('txt');
    // The total time is spread over the text after the name is put in, so a long name does not
    // lengthen the line: 3000 ms make 300 ms a character for 10 characters and 250 for 12.
    this.line.say(`jq_${row.id}`, speaker, words, text.ms / words.length, () => this.finish('txt'));
  }

  private setSound(clips: readonly string[]): void {
    if (!clips.length) return;
    this._plotState.begin('sound');
    this.voice.play(clips, () => this.finish('sound'));
  }

  private finish(part: Part): void {
    this._plotState.finish(part);
    this.checkState();
  }

  private checkState(): void {
    const parts = this._plotState;
    if (parts.pending.length) return;
    if (!this.row) {
      SystemAlert.showTip(gettext('丢失剧情 - 3 - checkState '));
      return;
    }
    // Without automatic play a finished line waits for a tap, except one that consists of a
    // transition alone, which has nothing to read and goes on by itself.
    if (JuqingWindow.isAuto) this.eL.after(AUTO_DELAY, this.autoStep);
    else if (parts.size === 1 && parts.has('show')) this.autoStep();
  }

  /** Goes on to the next line, unless a pop-up is open: a choice or a reward must not be skipped. */
  private autoStep(): void {
    if (!this.row || this.popUps.some((popUp) => popUp?.isShowing)) return;
    GEvent.event.notifyEvent(GEvent.TRIGGER_PLOT_EVENT, this.row.next);
  }

  private setAuto(on: boolean): void {
    JuqingWindow.isAuto = this._viewComp.m_btn_play.selected = on;
    // If the line is already complete, this starts the delay at once; otherwise the last part to
    // finish does so.
    if (on) this.checkState();
    else this.eL.cancel(this.autoStep);
  }

  private clickHandle(): void {
    this.setAuto(false);
    if (!this.line.acceptTap()) return;
    // Marked directly, not through `finish`, so no step is triggered here. A voice alone does not
    // hold up the tap: with the text done and the sound still running, nothing is pending and the
    // next line plays.
    this._plotState.finish('sound');
    this.voice.stop();
    if (this.dialogue) this.dialogue.next();
    else if (this.row) this.clickPlayNext(Number(this.row.next));
    else SystemAlert.showTip(gettext('丢失剧情 - 1 -  '));
  }

  private clickPlayNext(next: number): void {
    const parts = this._plotState;
    // A tap on a running line first completes it, and a second one goes on: with `next` 58 and the
    // text still typing, 58 plays on the second tap. With `next` -1 the first tap already ends the
    // plot.
    if (next === ENDED || !parts.pending.length) {
      this.playNext(next);
      return;
    }
    this.line.finishTyping();
    this.line.showContinueMark(parts.has('txt'));
    // Comes last, because the continue mark above still has to know whether the line had text.
    parts.clear();
  }

  private askToSkip(): void {
    const summary = this.row && this.plot ? this.plot.chapter : gettext('错误 , 剧情丢失 , 需要重登');
    if (!this.row) SystemAlert.showTip(gettext('丢失剧情 - 2 -  ') + summary);
    this.line.stopTyping();
    this.summaryTip ??= new JuqingAbstractTip();
    // Declining raises this id again, so the line plays from its start. Without a row the id is 0,
    // which keeps the window open and plays nothing.
    this.summaryTip.setData(summary, this.row?.id ?? 0);
    this.summaryTip.open();
  }

  private animEnd(): void {
    // Without an icon offset the buttons stay where the animation left them. Otherwise the drift
    // is added to the base place: a drift of 160 puts the first button at 925 + 160 = 1085.
    if (!GConst.iconOffset()) return;
    const { m_btn_play: auto, m_btn_skip: skip } = this._viewComp;
    auto.x = NOTCH.autoX + auto.driftX;
    skip.x = NOTCH.skipX + skip.driftX;
  }
}
