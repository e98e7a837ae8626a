import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { ChoiceList } from './ChoiceList';

/** The choice pop-up of a dungeon plot. */
export class JuqingDuihuaTip extends ChoiceList {
  constructor() {
    super(GEvent.TRIGGER_PLOT_EVENT, App.FUI_LAYER_LOADING);
  }
}
