/*
 * Moves a line of text from the right edge to beyond the left one and then asks its owner for the
 * next. `tip` starts the loop, and `roll` stops it when the text has gone. The banner itself stays
 * until `playComplete` is called, so notices can follow one another without it leaving the stage.
 */
import { App } from '@/core/App';
import { res } from '@/engine/res';
import { UIRoot, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';

const VIEW = view('Tips', 'tip_ads');
const TOP = 65;

/** The banner that a notice scrolls across. */
export class RollTip {
  static readonly LOOP_INTERNAL = 30;
  /** Pixels a step. */
  static readonly ROLL_X = 4;
  private readonly view = VIEW.createInstance();
  private textWidth = 0;
  private timer = -1;

  constructor(private readonly owner: { playNext(): void }) {
    this.view.makeFullScreen();
    this.view.touchable = false;
    this.view.sortingOrder = App.FUI_LAYER_SORT_10;
  }

  tip(text: string): void {
    const { view } = this;
    view.m_n4.url = this.background;
    view.setXY(0, TOP);
    UIRoot.inst.addChild(view);
    view.m_txt_content.text = text;
    this.textWidth = view.m_txt_content.textWidth;
    this.toStart();
    // A text that arrives while another rolls must not leave two loops moving one line.
    App.timer.clearTimer(this.timer);
    this.timer = App.timer.doLoop(RollTip.LOOP_INTERNAL, this.roll, this);
  }

  playComplete(): void {
    res.destroyRes(this.background);
    this.view.m_n4.url = '';
    this.view.removeFromParent();
  }

  private get background(): string {
    return UrlManager.getMView_Skin('tips', 'tp.png');
  }

  private toStart(): void {
    this.view.m_tip.x = Math.trunc(this.view.width);
  }

  private roll(): void {
    const { m_tip: line } = this.view;
    line.x -= RollTip.ROLL_X;
    // With a text 200 wide, a position of -200 still rolls on and -204 ends it.
    if (line.x >= -this.textWidth) return;
    App.timer.clearTimer(this.timer);
    this.toStart();
    this.owner.playNext();
  }
}
