import { perPlayer } from '#server/api';
import { goodsRow } from '#server/bag/goods';
import { claimLate, type Event, eventOf } from '#server/calendar';
import { sendMail } from '#server/features/mail/mail';
import { collect, mailRewards } from '#server/features/mail/rewards';
import type { Player } from '#server/Player';
import { GameIds } from '@/core/const/GameIds';
import { clock } from '@/engine/clock';

/**
 * What a player has reached in an event and hasn't claimed when it ends comes by mail. Gifts and tasks of a single day lapse
 * with their day.
 */

/** Rewards of an event that wait until they are claimed: their ids, and what a request for one of them does. */
export type Waiting = readonly [
  event: Event,
  ids: () => readonly (number | undefined)[],
  claim: (player: Player, id: number) => void,
];

/** A token that is of no more use when its event is over, and how many source stones one is worth then. */
export type Redeemed = readonly [event: Event, token: number, stones: number];

/** Tokens that only this event takes: once it is over, letters leave them out. */
export type Bound = readonly [event: Event, tokens: readonly number[]];

/** The events that ran when the player was last there, with their starts. */
const attended = perPlayer(() => new Map<Event, number>());

/** Whether the event has ended since the player took part in it; true only once. */
function hasEnded(player: Player, event: Event): boolean {
  const { isOpen, start, end } = eventOf(player, event);
  const known = attended(player);
  if (isOpen) known.set(event, start);
  return clock.wall() >= end && known.get(event) === start && known.delete(event);
}

export function mailUnclaimed(
  player: Player,
  title: string,
  waiting: readonly Waiting[],
  redeemed: readonly Redeemed[] = [],
  bound: readonly Bound[] = [],
): void {
  const events = new Set([...waiting, ...redeemed].map(([event]) => event));
  const over = new Set([...events].filter((event) => hasEnded(player, event)));
  if (!over.size) return;
  const claims = waiting
    .filter(([event]) => over.has(event))
    .flatMap(([, ids, claim]) => ids().map((id) => () => claimLate(() => claim(player, id!))));
  const goods = collect(claims);
  for (const [event, token, stones] of redeemed) {
    const held = player.count(token);
    const left = held + (goods.get(token) ?? 0);
    if (!over.has(event) || !left) continue;
    goods.delete(token);
    if (held) player.transfer(token, -held);
    const detail = `活动已经结束，剩余的${goodsRow(token)!.name}换成了源初石。`;
    sendMail(player, { title: '活动道具兑换', detail, reward: `${GameIds.ITEM_STONE_YCS};${stones * left}` });
  }
  for (const [event, tokens] of bound) {
    if (!eventOf(player, event).isOpen) for (const token of tokens) goods.delete(token);
  }
  mailRewards(player, title, goods);
}
