import type { PointData } from 'pixi.js';
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { type Box, centreOf, dimAround, isWithin, stageBox, tapAt } from '../onScreen';
import { type Arrow, Common_Arrow } from './Common_Arrow';
import { L_NewStep } from './L_NewStep';
import { STEP_ACTIONS } from './stepActions';
import { arrowAngle, holeOf, onStage, ScaleMode } from './stepLayout';

const VIEW = view('xinshouyindao', 'ty_mask');
const AUTOMATIC_TAP = 10_000;
const AUTOMATIC_RETURN = 5000;
/** The text's top, as a share of the screen's height; it moves up when the hole reaches that far down. */
const TEXT_TOP = { low: 0.66, high: 0.18 };

/** Covers the screen during a step; a tap anywhere, or waiting, performs the step's action. */
export class MaskView extends GameWindowE<ShownBy<typeof VIEW>> {
  /** The campaign map that the last flag step chose. */
  zzMapId = 1;
  private _type = 0;
  private hole: Box | null = null;
  private arrow: Arrow | null = null;

  constructor() {
    super(VIEW);
    this.viewComp().leadsOn = true;
    this.sortingOrder = App.FUI_LAYER_NEWER;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.mouseFun);
  }

  setArrowPos(text: string, arrowKind: number, x: number, y: number, step: L_NewStep): void {
    const { m_note: note } = this._viewComp;
    this._type = step.type;
    this.initEvent();
    this._viewComp.visible = true;
    note.visible = text !== '';
    note.m_text.text = text;
    this.removeArrow();
    const angle = arrowAngle(arrowKind);
    if (angle !== null) {
      this.arrow = Common_Arrow.popArrow();
      this.arrow.angle = angle;
      Common_Arrow.setParent(this.arrow, this._viewComp);
    }
    this.place(step, { x, y });
    this.eL.addEvent(stage, Ev.RESIZE, () => this.place(step, { x, y }));
    const isReturn = step.type === L_NewStep.CLICK_JIXUZHENGZHAN_BTN;
    this.eL.after(isReturn ? AUTOMATIC_RETURN : AUTOMATIC_TAP, this.autoTap);
  }

  private place(step: L_NewStep, { x, y }: PointData): void {
    const { m_note: note, m_dimmer: dimmer } = this._viewComp;
    const screen = stageBox();
    const hub = MainLayer.getInstance().getMainUI();
    // Move the hole with the corners of the town, which keep clear of a notch.
    const { topLeft, bottomRight } = ScaleMode;
    const corner = { [topLeft]: hub?.view.m_leftlist, [bottomRight]: hub?.view.m_baseSystem }[step.scaleMode];
    const inset = corner ? corner.driftX - onStage({ x: 0, y: 0 }, step.scaleMode, screen).x : 0;
    const hole = (this.hole = holeOf(step, screen));
    if (hole) hole.x += inset;
    const isHoleLow = !!hole && hole.y + hole.height > screen.height * TEXT_TOP.low;
    if (step.scaleMode === ScaleMode.town) hub?.map.toStart();
    dimAround(dimmer, hole);
    note.y = Math.round(screen.height * (isHoleLow ? TEXT_TOP.high : TEXT_TOP.low));
    this.arrow?.position.copyFrom(onStage({ x: x + inset, y }, step.scaleMode, screen));
  }

  mouseFun(): void {
    this.perform(() => this.tapThroughHole());
  }

  /** Runs the step's action, but taps no control: the player didn't tap. */
  private autoTap(): void {
    this.perform(() => {});
  }

  /** `otherwise` is for the types without an action of their own. */
  private perform(otherwise: () => void): void {
    const type = this._type;
    const act = () => (STEP_ACTIONS[type] ?? otherwise)(this);
    const advance = () => GEvent.event.notifyEvent(GEvent.NEWER_CHECK_NEXT_GUILD, type);
    const [first, second] = type === L_NewStep.CLICK_TUICHUZZMAP_BTN ? [advance, act] : [act, advance];
    this.stopAutoClickTask();
    // An action that throws must not leave the mask up.
    try {
      first();
    } finally {
      second();
    }
  }

  stopAutoClickTask(): void {
    this.eL.cancel(this.autoTap);
  }

  /** Disarms the mask until its next step. */
  hideGuild(): void {
    this.stopEvent();
    this.removeArrow();
    this._viewComp.visible = false;
  }

  private removeArrow(): void {
    if (this.arrow) Common_Arrow.pushArrow(this.arrow);
    this.arrow = null;
  }

  /** Works the control that the hole shows, but never answers a dialog that has come between. */
  private tapThroughHole(): void {
    if (!this.hole) return;
    const point = centreOf(this.hole);
    this.visible = false;
    const control = stage.hitTest(point.x, point.y);
    this.visible = true;
    const window = moduleLoader().getCurrWin() ?? MainLayer.getInstance().getMainUI();
    if (control && isWithin(control, window)) tapAt(control, point);
  }
}
