/*
 * Runs the animation between two requests: req1470 draws the slot and req1472 reports the end of
 * the spin. The answer to the first sets the target and starts a timer loop, whose id also tells
 * whether a spin is going on. The owner is called back when the pointer comes to rest, but not
 * when a spin is cut short.
 */
import { App } from '@/core/App';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import type { UIButton, UIObject } from '@/engine/ui';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { angleOf } from './wheelRules';

const TURNS = 4;
const STEP_MS = 3;
/**
 * Has to divide the 36 degrees between slots, because doLoop waits for an exact match; with 5 the
 * pointer would never meet 36.
 */
const STEP_DEGREES = 3;
const NO_TIMER = -1;

/** The spin: asks for a slot, turns the pointer to it, and tells the server when it has stopped. */
export class WheelPointer extends ScreenPart {
  private _countRound = TURNS;
  private _currentPoint = 0;
  private _targetP = 0;
  private _timerLoop = NO_TIMER;

  constructor(
    private readonly pointer: UIObject,
    private readonly button: UIButton,
    private readonly rested: () => void,
  ) {
    super();
  }

  get isSpinning(): boolean {
    return this._timerLoop !== NO_TIMER;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.button, () => GameService.myDetail.req1470());
    this.eL.addServicCommand(Cmd.req1470, this.getWheelPosition, GameService.myDetail);
    this.eL.atStop(this.finish);
  }

  private getWheelPosition({ pos: slot }: { pos: number }): void {
    this._targetP = angleOf(Number(slot));
    if (this.isSpinning) this.resetWheel();
    this.button.enabled = false;
    this._timerLoop = App.timer.doLoop(STEP_MS, this.doLoop, this);
  }

  private doLoop(): void {
    if (!this.isSpinning) return;
    if (this._currentPoint === this._targetP && this._countRound === 0) {
      this.rest();
      GameService.myDetail.req1472();
      this.rested();
      return;
    }
    this._currentPoint = (this._currentPoint + STEP_DEGREES) % 360;
    // A turn counts when the pointer passes 0, so from 0 to 36 it takes 4 × 120 + 12 = 492 steps.
    if (this._currentPoint === 0) this._countRound--;
    this.pointer.angle = this._currentPoint;
  }

  private rest(): void {
    App.timer.clearTimer(this._timerLoop);
    this._timerLoop = NO_TIMER;
    this._countRound = TURNS;
    this.button.enabled = true;
  }

  private resetWheel(): void {
    this.rest();
    this.pointer.angle = this._currentPoint = 0;
  }

  /** Ends a spin before the pointer has come to rest: the prize comes as soon as the server has drawn it. */
  private finish(): void {
    const { myDetail } = GameService;
    // Before the answer no prize is drawn, so the report has to wait for it.
    if (awaits(Cmd.req1470)) whenDone(() => myDetail.req1472());
    else if (this.isSpinning) myDetail.req1472();
    if (this.isSpinning) this.resetWheel();
  }
}
