import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { untilMidnight } from '@/core/time/untilMidnight';
import { giftItems } from '@/ui/pass/passRewards';
import { explain } from '@/ui/widgets/explain';

/** The prize behind the last box of the trial. */
export const TRIAL_PRIZE = 41101;

export const registrationDay = (): number => Math.max(1, Number(GameService.myDetail.myDetail.day_reg) || 1);

/** Days and hours until the end of a day after the registration. */
export const daysLeft = (lastDay: number): string =>
  lastDay < registrationDay()
    ? gettext('已结束')
    : gettext('{0}天{1}时后结束', untilMidnight(lastDay - registrationDay()));

/** The first item of a gift with its count. */
export function firstItem(gift: number | string): [entry: number, num: number] {
  const [entry = 0, num = 1] = (giftItems(gift)[0] ?? '').split(';').map(Number);
  return [entry, num];
}

export function showFirstTip(gift: number | string): void {
  const [entry, num] = firstItem(gift);
  if (entry) explain({ entry, num });
}
