import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';

// TODO(home): a stand-in with only what other features need so far.
/** The state of the home base. */
export class HouseData {
  /** Lists the test entry of the home base in the floating city. */
  static HOMELAND_OPEN = false;
  static readonly I = new HouseData();
  /** The building plan in use and the one being viewed, 1 to 3. */
  UsingPlan = 1;
  PreviewPlan = 1;

  getBulidingInBag(uid: number) {
    return GameService.bag.records(BasicRule.equip_bag_jiaju).find(({ id }) => id === uid);
  }

  SetUsingPlan(plan: number): void {
    this.UsingPlan = plan;
  }

  SetViewPlan(plan: number): void {
    this.PreviewPlan = plan;
  }

  parse_data_12480({ jiayuan_jz_id }: { jiayuan_jz_id?: number }): void {
    if (jiayuan_jz_id) this.UsingPlan = this.PreviewPlan = Number(jiayuan_jz_id);
  }
}
