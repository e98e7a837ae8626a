/*
 * Shows a small tip near a given point that lists amounts of coins in one of three layouts on the
 * same panel. `mStart` has to place and open it, then one of the `showMessage_EMB` methods chooses
 * the layout and fills in the texts. The amounts are read at that moment, so an open tip does not
 * follow later changes.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('common', 'embxq_ty');
const MARGIN = 8;

/**
 * With a width of 640 and a panel of 200, `most` is 440: 600 becomes 432 and -5 becomes 8. If the
 * panel is larger than the screen, the outer `Math.max` wins and the result is `MARGIN`.
 */
const clamp = (value: number, most: number): number => Math.max(MARGIN, Math.min(value, most - MARGIN));
const interest = (): string => String(LocalConfig.mEndless.getCfdExtra());

/** Where demon coins come from: the node, kills and interest. */
export class EndlessEMBTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly panel = this._viewComp.m_n32;

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    this._isUseOpenEffect = false;
    this.panel.m_embxq_ty.url = this.loadUIPng('common', 'embxq_ty');
    this.closeBy(this._viewComp.m_n30);
  }

  override initEvent(): void {
    super.initEvent();
    // Closes on a resize, because the object beside it moves.
    this.eL.addEvent(stage, Ev.RESIZE, this.close);
  }

  /** The panel stays on the screen. */
  mStart(x: number, y: number): void {
    const { panel, _viewComp: screen } = this;
    panel.setXY(clamp(x, screen.width - panel.width), clamp(y, screen.height - panel.height));
    panel.m_n9.text = LocalConfig.mEndless.getRuleTip();
    // A tip that is already open is only moved.
    if (!this.isShowing) this.open();
  }

  /** The sources of coins before a run. */
  showMessage_EMB1(node: number): void {
    const { m_n3: base, m_n8: extra, m_n29: note } = this.layout('m_n12');
    base.text = String(LocalConfig.mEndless.getCfdBase(node));
    extra.text = interest();
    note.text = gettext('(以通关结算为准)');
  }

  /** The sources of coins during a run. */
  showMessage_EMB2(): void {
    const { mEndless } = LocalConfig;
    // Uses the same layout as the end of a run, where the caller hands in the amounts instead.
    this.showMessage_EMB4(String(mEndless.getCfdMonster()), String(mEndless.getCfdBase2()), interest());
  }

  /** The sources of coins at an altar. */
  showMessage_EMB3(): void {
    const { m_n41: base, m_n36: extra } = this.layout('m_n43');
    base.text = String(LocalConfig.mEndless.getCfdBase2());
    extra.text = interest();
  }

  showMessage_EMB4(kills: string, base: string, extra: string): void {
    const { m_n21, m_n16, m_n27 } = this.layout('m_n23');
    [m_n21.text, m_n16.text, m_n27.text] = [kills, base, extra];
  }

  private layout(shown: 'm_n12' | 'm_n23' | 'm_n43') {
    // Hides the other two layouts, because the panel is reused and would still show the previous
    // one.
    for (const name of ['m_n12', 'm_n23', 'm_n43'] as const) this.panel[name].visible = name === shown;
    return this.panel;
  }
}
