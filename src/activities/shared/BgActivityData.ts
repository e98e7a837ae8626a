import { LocalConfig } from '@/config/archive/LocalConfig';
import { type Provided, provide } from '@/core/registry';

/** One activity that the server switches; times in seconds. */
export interface ServerActivity {
  status: number;
  start: number;
  end: number;
}

interface ActivityList {
  list: Record<string, ServerActivity>;
}

// TODO(activities): a stand-in with only what other features need of it so far.
/** The activities that the server switches on, as it last listed them. */
export class BgActivityData {
  private static made: BgActivityData | null = null;

  static get I(): BgActivityData {
    return (this.made ??= new BgActivityData());
  }

  private list2037: ActivityList | null = null;

  set2037(list: ActivityList): void {
    this.list2037 = list;
  }

  get2037(): ActivityList | null {
    return this.list2037;
  }

  get2037_byid(id: number): ServerActivity | null {
    return this.list2037?.list[id] ?? null;
  }

  /** TODO(activities): recomputes the red points of the pages. */
  allRedWeb(): void {}

  /** The milestones of the abyss, keyed from 1. */
  get_wuguangshenyuan_levelrewards() {
    return LocalConfig.wuguangshenyuan_levelrewards;
  }

  check2037_2byid(id: number): boolean {
    return Number(this.get2037_byid(id)?.status) === 1;
  }
}

const classes = provide({ BgActivityData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
