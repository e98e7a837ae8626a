import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    battleRule: typeof battleRule;
  }
}

/** What exploration and battle decide together. */
export class battleRule {
  private static made: battleRule | null = null;

  static get I(): battleRule {
    return (battleRule.made ??= new battleRule());
  }

  /** The last ban on skills of the player and of the follower. */
  private skillBan = 0;
  private followerBan = 0;

  /** True when the ban differs from the last one, which it replaces. */
  skill_change_my(value: number): boolean {
    const changed = value !== this.skillBan;
    this.skillBan = value;
    return changed;
  }

  skill_change_suicong(value: number): boolean {
    const changed = value !== this.followerBan;
    this.followerBan = value;
    return changed;
  }
}

provide({ battleRule });
