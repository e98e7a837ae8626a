/*
 * Provides a partners window class for each of the modes, under the name that the registry knows
 * it by.
 */
import { type Provided, provide } from '@/core/registry';
import type { ModePartners } from './ModePartners';
import { PartnersWindow } from './PartnersWindow';
import { DICE_PARTNERS, LINGJIAN_PARTNERS, SANDS_PARTNERS, XINGHONG_PARTNERS } from './profiles';

/**
 * Every call makes a class of its own whose constructor needs no arguments, as the mode's record
 * is already bound in.
 */
const windowOf = (event: ModePartners) =>
  class extends PartnersWindow {
    constructor() {
      super(event);
    }
  };

const classes = provide({
  FuWengFriMain: windowOf(DICE_PARTNERS),
  SandsFriMain: windowOf(SANDS_PARTNERS),
  LingJianFriendsMain: windowOf(LINGJIAN_PARTNERS),
  XingHongFriendsMain: windowOf(XINGHONG_PARTNERS),
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
