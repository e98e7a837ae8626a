import { SUMMON_TOKENS, type SummonEventName } from '#content/tables/kit/summonTokens';
import { renew } from '#server/kit';
import { EVENTS } from '#server/modes/summon/rules';
import { summoningOf } from '#server/modes/summon/Summoning';
import { treasuresOf } from '#server/modes/summon/treasures';
import type { Player } from '#server/Player';
import { runOf } from '#server/world/runs';

const ask = { type: 0 };

/**
 * A boss of that many stars is there, with what is left of its health in hundredths of a percent; the one of today, or of
 * another day of the event.
 */
export function boss(player: Player, event: SummonEventName, stars = 4, hp = 6250, day?: number): void {
  const summoning = summoningOf(player, event);
  summoning.summon(1, 6);
  summoning.last.stars = summoning.boss!.stars = stars;
  summoning.boss!.hp = hp;
  if (day) summoning.last.rotation = summoning.boss!.rotation = day;
  summoning.boss!.affixes = [2, 9, 12].slice(0, Math.ceil(stars / 2));
  renew(player, EVENTS[event].state, ask);
}

export function noBoss(player: Player, event: SummonEventName): void {
  summoningOf(player, event).boss = null;
  renew(player, EVENTS[event].state, ask);
}

/** Enough tickets have dropped today for the daily gift, and the player holds some. */
export function giftDue(player: Player, event: SummonEventName): void {
  Object.assign(summoningOf(player, event).today, { drops: 5, hasClaimed: false });
  player.gain([[SUMMON_TOKENS[event].ticket, 5]]);
  renew(player, EVENTS[event].state, ask);
}

/** The player has never sealed a boss of the event. */
export function unsealed(player: Player, event: SummonEventName): void {
  summoningOf(player, event).seals = 0;
  renew(player, EVENTS[event].state, ask);
}

/** Treasures by number; every third one isn't appraised yet. Answers the first ones' ids. */
export function treasures(player: Player, count: number): number[] {
  const box = treasuresOf(player);
  box.takeOff();
  for (const id of Object.keys(box.list)) delete box.list[Number(id)];
  for (let i = 0; i < count; i++) box.find();
  const all = Object.keys(box.list).map(Number);
  for (const [i, id] of all.entries()) {
    if (i % 3 < 2) Object.assign(box.list[id]!, { open: 1, quality: 1 + (i % 5), damage: 3 + ((7 * i) % 20) });
  }
  renew(player, 12777, { type: 0, ids: [] });
  return all;
}

export function wear(player: Player, id: number): void {
  treasuresOf(player).wear([id]);
  renew(player, 12777, { type: 0, ids: [] });
}

/** The time of the fight has run out; it doesn't run before the first blow. */
export function timeOver(player: Player): void {
  const run = runOf(player)!;
  run.step();
  run.now += 180_000;
}
