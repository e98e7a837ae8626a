/*
 * Registers the ranking windows, reward tips and gift tables of the event modes. The helpers
 * return classes whose constructors take no arguments, because the profile or the table's owner is
 * already bound in them. `provide` gets them all under the names by which the registry knows them.
 */
import { type Provided, provide, use } from '@/core/registry';
import { BoardRank } from './BoardRank';
import { EventRank } from './EventRank';
import { EventRankTip } from './EventRankTip';
import type { ModeRank } from './ModeRank';
import { DICE_RANK, LINGJIAN_RANK, SANDS_RANK, XINGHONG_RANK } from './profiles';
import { RankGifts } from './RankGifts';

const boardRank = (event: ModeRank, windows: 'FuWengCom' | 'SandsCom') =>
  class extends BoardRank {
    constructor() {
      super(event, windows);
    }
  };
const rankOf = (event: ModeRank) =>
  class extends EventRank {
    constructor() {
      super(event);
    }
  };
const tipOf = (event: ModeRank) =>
  class extends EventRankTip {
    constructor() {
      super(event);
    }
  };
const giftsOf = (owner: 'FuWengData' | 'SandsData') =>
  class extends RankGifts {
    constructor() {
      // A callback, so the owner is looked up when the table is read, not while the object is
      // constructed.
      super(() => use(owner).I.get_xls_rc_phb());
    }
  };

const classes = provide({
  FuWengRankWin: boardRank(DICE_RANK, 'FuWengCom'),
  SandsRankWin: boardRank(SANDS_RANK, 'SandsCom'),
  LingJianRankWin: rankOf(LINGJIAN_RANK),
  XingHongRankWin: rankOf(XINGHONG_RANK),
  FuWengRankRewardTip: tipOf(DICE_RANK),
  SandsRankRewardTip: tipOf(SANDS_RANK),
  LjzcRankRewardTip: tipOf(LINGJIAN_RANK),
  XhRankRewardTip: tipOf(XINGHONG_RANK),
  FuWengRankGift: giftsOf('FuWengData'),
  SandsRankGift: giftsOf('SandsData'),
});
/**
 * Types only: `Provided` derives from `classes`, so a new entry above appears here by itself.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
