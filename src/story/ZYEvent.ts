import { Notify } from '@/core/events/Notify';
import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    ZYEvent: typeof ZYEvent;
  }
}

/** The campaign's own event hub, and names of campaign events on the game's hub. */
export const ZYEvent = {
  /** The newcomer campaign runs. */
  IS_XINSHOU: false,
  event: new Notify(),
  /** The campaign windows redraw. */
  UPDATE_PLOT: 'UPDATE_PLOT',
  /** Opens the stored plot of the newcomer campaign. */
  XINSHOU_ZHANYI: 'XINSHOU_ZHANYI',
  /** Plays the plot whose id comes with it. */
  TRIGGER_PLOT: 'TRIGGER_PLOT',
};

provide({ ZYEvent });
