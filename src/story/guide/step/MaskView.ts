/*
 * Shows a full-screen mask for one guide step at a time. `setArrowPos` stores the step's type,
 * arms the tap and starts a timer; whichever comes first runs `mouseFun`, which performs the
 * action from `STEP_ACTIONS` and announces that the step is over. `hideGuild` disarms the mask but
 * keeps the view for the next step.
 */
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { L_NewStep } from './L_NewStep';
import { STEP_ACTIONS } from './stepActions';

const VIEW = view('xinshouyindao', 'ty_mask');
const AUTOMATIC_TAP = 10_000;
const AUTOMATIC_RETURN = 5000;

/** Covers the screen during a step; a tap anywhere, or waiting, performs the step's action. */
export class MaskView extends GameWindowE<ShownBy<typeof VIEW>> {
  /** The campaign map that the last flag step chose. */
  zzMapId = 1;
  private _type = 0;

  constructor() {
    super(VIEW);
    this.viewComp();
    this.sortingOrder = App.FUI_LAYER_NEWER;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.mouseFun);
  }

  setArrowPos(text: string, _arrow: number, _x: number, _y: number, step: L_NewStep): void {
    this._type = step.type;
    this.initEvent();
    this._viewComp.m_text.text = text;
    this._viewComp.visible = true;
    const isReturn = step.type === L_NewStep.CLICK_JIXUZHENGZHAN_BTN;
    this.eL.after(isReturn ? AUTOMATIC_RETURN : AUTOMATIC_TAP, this.mouseFun);
  }

  mouseFun(): void {
    // Kept in a local because the event below may set up the next step at once and overwrite
    // `_type`; the action after it must still be that of the finished step.
    const type = this._type;
    const advancesFirst = type === L_NewStep.CLICK_TUICHUZZMAP_BTN;
    // Without this, a tap would leave the timer running, and it would fire into the next step.
    this.stopAutoClickTask();
    if (!advancesFirst) STEP_ACTIONS[type]?.(this);
    GEvent.event.notifyEvent(GEvent.NEWER_CHECK_NEXT_GUILD, type);
    if (advancesFirst) STEP_ACTIONS[type]?.(this);
  }

  stopAutoClickTask(): void {
    this.eL.cancel(this.mouseFun);
  }

  /** Disarms the mask until its next step. */
  hideGuild(): void {
    this.stopEvent();
    this._viewComp.visible = false;
  }
}
