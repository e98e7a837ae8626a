import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    NGManager: typeof NGManager;
  }
}

// TODO(story): a stand-in with only what other features need of it so far.
/** Leads new players through their first steps. */
export class NGManager {
  static readonly I = new NGManager();
  /** Step of the page that is shown; 0 for none. */
  newer1001 = 0;

  initEvent(): void {}
}

provide({ NGManager });
