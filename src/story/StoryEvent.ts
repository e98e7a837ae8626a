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
} as const;

provide({ StoryEvent });
