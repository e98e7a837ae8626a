import { collectAwards } from '#server/award';
import { Refusal } from '#server/kit';
import { amounts, type Player } from '#server/Player';
import { sendMail } from './mail';

/** What these claims give when they are made one after the other, except those that are refused. Nobody has got it yet. */
export function collect(claims: Iterable<() => unknown>): Map<number, number> {
  const rewards = collectAwards(() => {
    for (const claim of claims) {
      try {
        claim();
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
      }
    }
  });
  return amounts(rewards);
}

/** What a player had reached in an event, and not claimed when it ended, comes by mail; the title says which event it was. */
export function mailRewards(player: Player, title: string, goods: ReadonlyMap<number, number>): void {
  if (!goods.size) return;
  sendMail(player, {
    title,
    detail: '活动已经结束，这些奖励还没有领取，现在随信寄来。',
    reward: [...goods].map((one) => one.join(';')).join('|'),
  });
}
