import { provide } from '@/core/registry';
import { clock } from '@/engine/clock';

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

  /** When the peace after the entry of a map began. */
  protected peaceTime = 0;
  /** The link was lost since the target was marked. */
  protected _mark_reconnet = false;

  /** Nothing fights for a moment. */
  resetMapPeaceTime(offset = 0): void {
    this.peaceTime = clock.now - offset;
  }

  mark_reconnet(flag: boolean): void {
    this._mark_reconnet = flag;
  }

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
