import { Notify } from '@/core/events/Notify';
import type { OpenRecord } from './campaign/map/CampaignEvent';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    ISSHOW_PLOT: [shown: boolean];
    NPC_MOVE_BACK: [done: boolean];
    TRIGGER_NEXT_PLOT: [goOn: boolean];
    TRIGGER_PLOT: [row: number];
    TRIGGER_ZHANYI_EVENT: [touch: OpenRecord];
    UPDATE_CHUZHAN: [];
    UPDATE_PLOT: [];
    XINSHOU_ZHANYI: [];
  }
}

/** Of the novice save. */
interface NoviceEvents {
  GET_XINSHOU: [];
  XINSHOU_UPDATE_BOSS: [];
  XINSHOU_UPDATE_LAYER: [];
}

/** The campaign's flags and event names. */
export const ZYEvent = {
  /** The first chapter's boss is unbeaten: the player is in the tutorial. */
  IS_XINSHOU: false,
  /** Flags of the tutorial's plots, by plot id. */
  zy_plotState: {} as Record<string, boolean>,

  // Raised on the event bus.
  /** Opens the stored plot of the tutorial campaign. */
  XINSHOU_ZHANYI: 'XINSHOU_ZHANYI' as const,
  /** Plays the plot whose id comes with it. */
  TRIGGER_PLOT: 'TRIGGER_PLOT' as const,
  TRIGGER_NEXT_PLOT: 'TRIGGER_NEXT_PLOT' as const,
  /** Comes with a flag: show or hide the plot window. */
  ISSHOW_PLOT: 'ISSHOW_PLOT' as const,
  NPC_MOVE_BACK: 'NPC_MOVE_BACK' as const,
  TRIGGER_ZHANYI_EVENT: 'TRIGGER_ZHANYI_EVENT' as const,
  UPDATE_PLOT: 'UPDATE_PLOT' as const,
  UPDATE_CHUZHAN: 'UPDATE_CHUZHAN' as const,

  /** Carries the three events of the novice save. */
  event: new Notify<NoviceEvents>(),
  GET_XINSHOU: 'GET_XINSHOU' as const,
  XINSHOU_UPDATE_BOSS: 'XINSHOU_UPDATE_BOSS' as const,
  XINSHOU_UPDATE_LAYER: 'XINSHOU_UPDATE_LAYER' as const,
};
