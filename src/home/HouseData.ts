import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import type { HomeInfo } from './_SmallGameService';

// TODO(home): a stand-in with only what other features need so far.
/** The state of the home base. */
export class HouseData {
  /** Lists the test entry of the home base in the floating city. */
  static HOMELAND_OPEN = false;
  static readonly I = new HouseData();
  /** The building plan in use and the one being viewed, 1 to 3. */
  UsingPlan = 1;
  PreviewPlan = 1;
  private home: HomeInfo | null = null;

  getBulidingInBag(uid: number) {
    return GameService.bag.records(BasicRule.equip_bag_jiaju).find(({ id }) => id === uid);
  }

  SetUsingPlan(plan: number): void {
    this.UsingPlan = plan;
  }

  SetViewPlan(plan: number): void {
    this.PreviewPlan = plan;
  }

  /** Null until the server has sent the layout. */
  get12480(): HomeInfo | null {
    return this.home;
  }

  parse_data_12480(home: HomeInfo): void {
    const { jiayuan_jz_id } = home;
    this.home = home;
    if (jiayuan_jz_id) this.UsingPlan = this.PreviewPlan = Number(jiayuan_jz_id);
  }
}
