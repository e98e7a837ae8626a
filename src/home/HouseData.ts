import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';

// TODO(home): a stand-in with only what the building tip needs.
/** The state of the home base. */
export class HouseData {
  static readonly I = new HouseData();

  getBulidingInBag(uid: number) {
    return GameService.bag.records(BasicRule.equip_bag_jiaju).find(({ id }) => id === uid);
  }
}
