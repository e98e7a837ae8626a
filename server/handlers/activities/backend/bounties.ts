/*
 * Counts defeated monsters for each player and for the server as a whole while the event is open,
 * and pays out the bounties that these counts reach. The kill deed raises both counters, the board
 * request reads them together with the claims, and a claim compares the right one with what its
 * row needs. The server's total also grows by itself with each full hour since the start.
 */
import { on, perPlayer, perServer } from '#server/api';
import { type Event, eventOf, needEvent } from '#server/calendar';
import { onDeed } from '#server/deeds';
import type { GameServer } from '#server/GameServer';
import { refuse, renew, row } from '#server/kit';
import type { Player } from '#server/Player';
import { LATELY } from '#server/past';
import { Claims } from '#server/shop/gifts';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';

/** The bounties for defeated monsters. */

export const BOUNTIES: Event = 14;
const OWN = 1;
const OPENED = 1;
const HOUR = 3_600_000;
/** What the other players of a server defeat in an hour. */
const OTHERS = 640;

export const hunts = perPlayer((player) => ({
  kills: player.isMidGame ? LATELY.kill : 0,
  opened: 0,
  claims: new Claims(...(player.isMidGame ? [1] : [])),
}));
export const together = perServer(() => ({ kills: 0 }));

/** All kills since the event began; told on the hour. */
function killsOfAll(server: GameServer): number {
  const { start } = eventOf({ server }, BOUNTIES);
  // With 30 kills noted, two and a half hours after the start, this gives 640 * 2 + 30 = 1310.
  // Before the start the hours are held at zero, so the total can't go negative.
  return OTHERS * Math.max(0, Math.floor((clock.wall() - start) / HOUR)) + together(server).kills;
}

const countFor = (player: Player, type: unknown): number =>
  Number(type) === OWN ? hunts(player).kills : killsOfAll(player.server);

on(Cmd.req12530, ({ player }) => {
  const { kills, claims } = hunts(player);
  const taken = rows('mTemporaryActivity.parseRenwu').map(({ id }) => [id, Number(claims.has(id!))]);
  return { single_num: kills, muti_num: killsOfAll(player.server), list: Object.fromEntries(taken) };
});

export function claimBounty(player: Player, id: number): void {
  needEvent(player, BOUNTIES);
  const { open, type, need, gift } = row('mTemporaryActivity.parseRenwu', id);
  const first = open ? row('mTemporaryActivity.parseRenwu', open) : undefined;
  // The bounty that opens this one needs only to be reached, not claimed.
  if (first && countFor(player, first.type) < first.need) refuse('完成指定个人悬赏任务后解锁全服奖励!');
  hunts(player).claims.take(player, id, countFor(player, type) >= need, gift);
}

on(Cmd.req12531, ({ player }, { id }) => {
  claimBounty(player, id);
  return {};
});

on(Cmd.req12532, ({ player }, { type }) => {
  if (type === OPENED) hunts(player).opened = 1;
  return { open: hunts(player).opened };
});

onDeed('kill', (player) => {
  if (!eventOf(player, BOUNTIES).isOpen) return;
  const hunt = hunts(player);
  hunt.kills++;
  together(player.server).kills++;
  // Kills rise by one, so the equality holds at most once for each of the player's own bounties,
  // and the board isn't sent again for every kill.
  const isReached = rows('mTemporaryActivity.parseRenwu').some(({ type, need }) => type === OWN && need === hunt.kills);
  if (isReached) renew(player, Cmd.req12530, {});
});
