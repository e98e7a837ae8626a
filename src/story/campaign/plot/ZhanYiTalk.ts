/*
 * Opens the plot's choice list on the alert layer and adds one looping effect to its background;
 * the rest of its behaviour comes from ChoiceList.
 */
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { ChoiceList } from '../../plot/ChoiceList';

const GLIMMER = { id: 7116, x: 0, y: 380, ms: 2000, scale: 50_000 };

/** The choice dialog of a campaign plot. */
export class ZhanYiTalk extends ChoiceList {
  constructor() {
    super(GEvent.TRIGGER_PLOT, App.FUI_LAYER_ALERT);
  }

  override initEvent(): void {
    super.initEvent();
    const { id, x, y, ms, scale } = GLIMMER;
    this.eL.loopEffect(this._viewComp.m_bg20, id, x, y, 'ZhanYiTalk_eff_1', ms, scale);
  }
}
