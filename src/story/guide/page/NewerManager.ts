/** What is left of the older step guide, which never starts: the flag that the skill bar reads. */
export class NewerManager {
  private static made: NewerManager | null = null;
  isInNewerState = false;

  static getInstance(): NewerManager {
    return (NewerManager.made ??= new NewerManager());
  }
}
