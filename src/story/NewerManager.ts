import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    NewerManager: typeof NewerManager;
  }
}

/** The older step guide. TODO(story): a stand-in with only the flag that the skill bar reads. */
export class NewerManager {
  private static made: NewerManager | null = null;
  isInNewerState = false;

  static getInstance(): NewerManager {
    return (NewerManager.made ??= new NewerManager());
  }
}

provide({ NewerManager });
