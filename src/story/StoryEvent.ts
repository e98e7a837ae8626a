import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    StoryEvent: typeof StoryEvent;
  }
}

/** Ids of stories that code asks for. */
export const StoryEvent = {
  ID_OPEN_EYE: 113,
  ID_RENAME: 114,
  /** Asks whether to skip the newcomer campaign. */
  ID_ASK_SKIP_XINSHOU: 321,
  /** Ends the newcomer campaign. */
  ID_END_ZHANYI: 1020,
  /** Type of the newcomer's maps. */
  get isXinShouMap(): 12 | 16 {
    return WebParamInfo.VERTYPE_XINSHOU ? 16 : 12;
  },
} as const;

provide({ StoryEvent });
