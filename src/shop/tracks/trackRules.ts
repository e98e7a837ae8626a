import { gettext } from '@/core/text/GetTextUtil';

export const Reward = { LOCKED: 0, DUE: 1, CLAIMED: 2 } as const;

export interface ClaimButton {
  label: string;
  enabled: boolean;
  isDue: boolean;
}

/** The claim button of a row, from the states of its free and its paid reward. */
export function claimButton(isBought: boolean, free: number, paid: number): ClaimButton {
  const isDue = free === Reward.DUE || (isBought && paid === Reward.DUE);
  if (!isBought && free === Reward.CLAIMED) {
    return { label: paid === Reward.LOCKED ? gettext('继续领取') : gettext('领取'), enabled: true, isDue };
  }
  const isDone = free === Reward.CLAIMED && paid === Reward.CLAIMED;
  return { label: isDone ? gettext('已领取') : gettext('领取'), enabled: isDue, isDue };
}
