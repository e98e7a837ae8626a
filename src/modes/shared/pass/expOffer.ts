/*
 * Gathers from the tables and the state what the purchase window needs: price, present level, and
 * functions for experience and rewards.
 */
import type { ExpOffer } from '@/ui/pass/PurchaseExpTip';
import { giftItems, levelsAbove, sumRewards } from '@/ui/pass/passRewards';
import type { ModePass, PassState } from './ModePass';

/** The experience that a pass sells, and what it brings on the tracks that the player has. */
export function expOffer({ tables, messages }: ModePass, { level, exp, isGolden }: PassState): ExpOffer {
  const levels = tables().get_hd_dengji_dic();
  const topLevel = tables().GetMaxLevel();
  // "210002;2" means two of item 210002 per point; an empty text gives 0 for both.
  const [costId = 0, price = 0] = tables().GetPurchaseExp().split(';').map(Number);
  for (const one of levelsAbove(level, topLevel)) {
    if (!levels[one]) console.error('= > [PurchaseExpTip] 战令等级缺失 , 在 ', one);
  }
  // Golden gifts count only once the track is bought; a missing row adds nothing.
  const rewardsOf = (one: number) => {
    const row = levels[one];
    return [...giftItems(row?.gift1), ...(isGolden ? giftItems(row?.gift2) : [])];
  };
  return {
    costId,
    price,
    level,
    exp,
    topLevel,
    expOf: (one) => levels[one] && Number(levels[one].jingyan),
    rewardsUpTo: (top) => sumRewards(levelsAbove(level, top).flatMap(rewardsOf)),
    buy: messages.buyExp,
  };
}
