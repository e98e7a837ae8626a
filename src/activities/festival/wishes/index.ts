/*
 * Registers five view classes by passing them to provide under their own names, and merges their
 * types into the Registry interface through declaration merging.
 */
import { type Provided, provide } from '@/core/registry';
import { HuoDongBoxPet_Sub_BGA } from './HuoDongBoxPet_Sub_BGA';
import {
  HuoDongBoxDig_SubTip_BGA,
  HuoDongBoxGift_SubTip_BGA,
  HuoDongBoxReward_SubTip_BGA,
  HuoDongBoxUp_SubTip_BGA,
} from './WishDialogs';

const classes = provide({
  HuoDongBoxDig_SubTip_BGA,
  HuoDongBoxGift_SubTip_BGA,
  HuoDongBoxPet_Sub_BGA,
  HuoDongBoxReward_SubTip_BGA,
  HuoDongBoxUp_SubTip_BGA,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
