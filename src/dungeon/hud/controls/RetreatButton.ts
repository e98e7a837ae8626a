/*
 * Handles the retreat button during a fight. A touch waits 100 ms, checks for a reason to refuse,
 * and then either leaves at once or starts a countdown while the party runs the opposite way.
 * Begin, completion and cancel are reported with the same request under different types. Locks
 * from skills, time stops and captures are kept apart from visibility, and the end of the fight
 * clears them together.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { isBattlePaused } from '../BattlePause';
import { type HudView, isNewcomerMap, playSound, TAP_SOUND } from '../hudView';

/** Types of request 1681. */
const Retreat = { begin: 0, complete: 1, cancel: 2 } as const;
const Capture = { offer: 1, closed: 2 } as const;
const PRESS_DELAY = 100;
/**
 * The progress starts at 1 and gains 50 per tick: 2951 after 59 ticks, 3001 after the sixtieth,
 * which completes the retreat about three seconds in.
 */
const COUNTDOWN = 3000;
const TICK = 50;

/** Running away from a fight: a touch starts the countdown, and a second touch or a cast breaks it. */
export class RetreatButton extends ScreenPart {
  private chetuiState = false;
  /**
   * Lowered while a skill or time stop forbids leaving. The button stays touchable, so that a
   * touch can tell the reason.
   */
  private canChetui = true;
  private isOffered = true;
  private isSteering = false;
  private readonly _cetuiProgress: HudView['m_btn_cetui']['m_n2'];

  constructor(private readonly button: HudView['m_btn_cetui']) {
    super();
    this._cetuiProgress = button.m_n2;
    this._cetuiProgress.max = COUNTDOWN;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, button } = this;
    eL.addEvent(button, Ev.TOUCH_BEGIN, this.touchRunAway);
    eL.addEvent(button, Ev.TOUCH_MOVE, this.steer);
    for (const end of [Ev.TOUCH_END, Ev.TOUCH_CANCEL]) eL.addEvent(button, end, this.stopSteering);
    eL.addNotifyEvent(GEvent.BREAK_CHETUI, this.resetChetui);
    eL.addNotifyEvent(GEvent.DISABLE_CHETUI, this.disableChetuiBtn);
    // A time stop raises only the lock, also at its end.
    eL.addNotifyEvent(GEvent.SPACE_STOP, this.disableChetuiBtn);
    eL.addServicCommand(Cmd.req12321, this.get12321, GameService.battle);
    this.cetui_view(GConst.isAutoFight);
  }

  /** For modes whose fights have no way out. */
  withdraw(): void {
    // The cleared offer outlasts this call and keeps the button hidden when a later fight asks to
    // show it.
    this.isOffered = this.button.visible = false;
  }

  cetui_view(inCombat: boolean): void {
    this.button.visible = inCombat && this.isOffered;
    // Leaving combat ends a running countdown and lifts both locks, so the next fight starts with
    // a usable button.
    if (inCombat) return;
    this.stopCountDown();
    this.cetui_able(true);
    this.canChetui = true;
  }

  private touchRunAway(): void {
    // The running state is set only after the press delay, together with the countdown.
    if (this.chetuiState) {
      this.resetChetui();
      return;
    }
    this._cetuiProgress.value = 1;
    this.cetui_select(true);
    this.eL.after(PRESS_DELAY, this.runAway);
  }

  private runAway(): void {
    const refusal = this.refusal();
    if (refusal) {
      this.stopCountDown();
      projUtils.showTip(refusal);
      return;
    }
    playSound(TAP_SOUND);
    // A positive value in the player record skips the countdown and completes the retreat straight
    // away.
    if (Number(GameService.myDetail.myDetail.chetui) > 0) this.realRunAway();
    else if (this.chetuiState) battleRule.I.debug_msg('正在撤退中');
    else this.playCountDown();
  }

  /**
   * Returns the text of the first reason against a retreat, or null if it may go ahead. The
   * campaign's own ban is looked up only on a newcomer map.
   */
  private refusal(): string | null {
    if (!this.canChetui) return gettext('正在开大，无法撤退');
    if (Number(GameService.myDetail.myDetail.skill_fight) === 1) return gettext('战斗中无法撤退');
    if (WebParamInfo.VERTYPE_XINSHOU || !isNewcomerMap()) return null;
    const pass = LocalConfig.mZhanYi.getZhanyi()[GameService.zhanyi.curPass()?.id ?? 0];
    return Number(pass?.chetui) === 1 ? gettext('当前战役不可撤退') : null;
  }

  private playCountDown(): void {
    playSound('dz5', 'RENWU');
    this.chetuiState = true;
    GameService.battle.stopAutoFight(Retreat.begin);
    QueueMgr.ins.runForceTheOppositeDirection();
    this.eL.every(TICK, this.count);
  }

  private count(): void {
    // A paused battle keeps the progress where it is, and the same timer carries on afterwards.
    if (isBattlePaused()) return;
    this._cetuiProgress.value += TICK;
    if (this._cetuiProgress.value >= COUNTDOWN) this.realRunAway();
  }

  private realRunAway(): void {
    this.stopCountDown();
    GameService.battle.stopAutoFight(Retreat.complete);
  }

  private resetChetui(): void {
    // The cancel goes out before the stop below clears the flag, and a touch that hasn't begun the
    // countdown sends none.
    if (this.chetuiState) GameService.battle.stopAutoFight(Retreat.cancel);
    this.stopCountDown();
  }

  private stopCountDown(): void {
    // The forced run is ended only if this countdown began it. The rest is harmless to repeat, so
    // other methods call this without checking.
    if (this.chetuiState) QueueMgr.ins.stopForceTheOppositeDirection();
    this.chetuiState = false;
    this.eL.cancel(this.count);
    this.eL.cancel(this.runAway);
    this._cetuiProgress.value = 0;
    this.cetui_select(false);
  }

  private cetui_select(on: boolean): void {
    this.button.m_lit.visible = on;
  }

  private cetui_able(on: boolean): void {
    this.button.touchable = on;
    this.button.grayed = !on;
  }

  private disableChetuiBtn(on: boolean): void {
    // The event carries the lock, hence the negation: true forbids a retreat, false allows it.
    this.canChetui = !on;
  }

  private get12321({ type }: { type: number | string }): void {
    if (Number(type) === Capture.offer) {
      // An offer to capture first cancels a running retreat and then greys the button out until
      // the capture is closed.
      this.resetChetui();
      this.cetui_able(false);
    } else if (Number(type) === Capture.closed) this.cetui_able(true);
  }

  /** A finger that stays down until the fight is left goes on as the joystick's. */
  private steer(touch: TouchInfo): void {
    if (GConst.isAutoFight) return;
    this.isSteering = true;
    GEvent.event.notifyEvent(GEvent.COPY_JOYSTICK_MOVE, touch);
  }

  private stopSteering(touch: TouchInfo): void {
    // The joystick gets an end only if it was handed a move, so an ordinary tap doesn't reach it.
    if (this.isSteering) GEvent.event.notifyEvent(GEvent.COPY_JOYSTICK_END, touch);
    this.isSteering = false;
  }
}
