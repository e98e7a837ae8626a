/*
 * Gathers what the purchase of pass experience needs: cost, present level, and functions that work
 * out the experience and rewards of further levels. Rewards count only for tracks the player owns.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RotatingPassRow } from '@/config/tables/ZhanlingConfig';
import { GameService } from '@/core/services/GameService';
import type { ExpOffer } from '@/ui/pass/PurchaseExpTip';
import { giftItems, levelsAbove, sumRewards } from '@/ui/pass/passRewards';
import type { RotatingPassState } from '../activityMessages';
import { ownsTrack, type TRACKS } from './tracks';

/** The experience that a period of the rotating pass sells, with these tracks. */
export function expOffer(
  state: RotatingPassState,
  period: RotatingPassRow,
  tracks: readonly (typeof TRACKS)[number][],
): ExpOffer {
  // The cell holds id and price: "3;50" gives costId 3 and price 50, while "3" alone leaves the
  // price 0.
  const [costId = 0, price = 0] = String(period.level_buy).split(';').map(Number);
  const level = Number(state.level);
  const topLevel = Number(period.level);
  const levels = LocalConfig.mZhanling.get_rc_zhanling_dengji(Number(state.qishu));
  for (const one of levelsAbove(level, topLevel)) {
    if (!levels[one]) console.error('= > [PurchaseExpTip] 战令等级缺失 , 在 ', one);
  }
  // The position in `tracks` serves as the track number, so the list must follow TRACKS from its
  // start; golden alone would be judged as the free track.
  const owned = tracks.filter((_, track) => ownsTrack(state, track));
  return {
    costId,
    price,
    level,
    exp: Number(state.exp),
    topLevel,
    // A level without a row gives undefined rather than NaN.
    expOf: (one) => levels[one] && Number(levels[one].jingyan),
    rewardsUpTo: (top) =>
      sumRewards(levelsAbove(level, top).flatMap((one) => owned.flatMap(({ gift }) => giftItems(levels[one]?.[gift])))),
    buy: (amount) => GameService.activity.req_12862(amount),
  };
}
