/*
 * Builds the cases of one boss event for the lost-answer tests: a summon, a change of traits, a
 * fight and the daily gift. The states work against each other on purpose: a summon needs the boss
 * gone, while traits and fight need one present, so each entry restores its own condition and
 * doesn't rely on the order of the cases.
 */
import { SUMMON_TOKENS, type SummonEventName } from '#content/tables/kit/summonTokens';
import { summoningOf } from '#server/modes/summon/Summoning';
import type { Player } from '#server/Player';
import { boss, noBoss } from '#test/states/summon';
import type { Tapped } from './lostLine';

const STAMINA = 210005;
/**
 * Tells apart requests that share an id by their type: as(2) accepts 2 and '2', but not 1 or a
 * missing type.
 */
export const as =
  (kind: number) =>
  ({ type }: { type: unknown }) =>
    Number(type) === kind;

interface Place {
  event: SummonEventName;
  key: string;
  main: string;
  ids: Record<'gift' | 'summon' | 'traits' | 'fight', number>;
  /** Milliseconds that a new boss takes to appear. */
  show: number;
  /** Skips the appearance, which waits for a tap. */
  close?: () => unknown;
  chatter?: RegExp;
}

/** What costs something in a boss event, by taps. */
export function summons({ event, key, main, ids, show, close, chatter }: Place): Record<string, Tapped> {
  const at = [key] as const;
  // A boss that is already there is kept, so repeated calls don't replace it.
  const met = (player: Player) => {
    if (!summoningOf(player, event).boss) boss(player, event);
  };
  return {
    [`${ids.summon} a summon`]: {
      at,
      taps: [`${main}/n33/n33`],
      // An answered summon leaves a boss behind, so it is removed before the next ticket is given.
      state: (player) => {
        noBoss(player, event);
        player.gain([[SUMMON_TOKENS[event].ticket, 1]]);
      },
      show,
      close,
      chatter,
    },
    [`${ids.traits} other traits`]: { at, taps: [`${main}/n8/n8`, 'buff_ty/n7'], state: met },
    [`${ids.fight} a fight`]: {
      at,
      taps: [`${main}/n8/n11`, 'PrepareForBattleWindow/n0/n3'],
      state: (player) => {
        met(player);
        player.gain([[STAMINA, 30]]);
      },
      enters: true,
    },
    [`${ids.gift} gift of the day`]: {
      at,
      taps: [`${main}/n25`],
      // The drops are set only while the gift is unclaimed; a claimed day stays as it is.
      state: (player) => {
        const { today } = summoningOf(player, event);
        if (!today.hasClaimed) today.drops = 5;
      },
      claims: as(2),
      once: true,
    },
  };
}
