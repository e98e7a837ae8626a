import { Notify } from '@/core/events/Notify';

/** The campaign's flags and event names. */
export const ZYEvent = {
  /** The first chapter's boss is unbeaten: the player is in the tutorial. */
  IS_XINSHOU: false,
  /** Flags of the tutorial's plots, by plot id. */
  zy_plotState: {} as Record<string, boolean>,

  // Raised on the game hub.
  /** Opens the stored plot of the tutorial campaign. */
  XINSHOU_ZHANYI: 'XINSHOU_ZHANYI',
  /** Plays the plot whose id comes with it. */
  TRIGGER_PLOT: 'TRIGGER_PLOT',
  TRIGGER_NEXT_PLOT: 'TRIGGER_NEXT_PLOT',
  /** Comes with a flag: show or hide the plot window. */
  ISSHOW_PLOT: 'ISSHOW_PLOT',
  NPC_MOVE_BACK: 'NPC_MOVE_BACK',
  TRIGGER_ZHANYI_EVENT: 'TRIGGER_ZHANYI_EVENT',
  UPDATE_PLOT: 'UPDATE_PLOT',
  UPDATE_CHUZHAN: 'UPDATE_CHUZHAN',

  /** Carries the three events of the novice save. */
  event: new Notify(),
  GET_XINSHOU: 'GET_XINSHOU',
  XINSHOU_UPDATE_BOSS: 'XINSHOU_UPDATE_BOSS',
  XINSHOU_UPDATE_LAYER: 'XINSHOU_UPDATE_LAYER',
};
