import { CAPTURE_BALL } from '#content/tables/kit/drops';
import type { Player } from '#server/Player';
import { arrange } from '#server/testPlayer';
import { runOf } from '#server/world/runs';
import { Buff } from '#server/world/units/buffs';

const LONG = 40_000;

/** Leaves the player that many capture balls, with a throw that is sure to succeed or to fail. */
export function balls(player: Player, count: number, catches: boolean): void {
  arrange(player, { goods: { [CAPTURE_BALL]: count }, detail: { catch_per: catches ? 10_000 : -10_000 } });
}

/** Wounds the leader, and puts buffs on both sides of the fight. */
export function heat(player: Player): void {
  const run = runOf(player)!;
  const { leader } = run.party;
  for (const id of [Buff.might, Buff.shield, Buff.luck, Buff.luck, Buff.curse]) leader.addBuff(id, LONG);
  leader.hp = Math.round(leader.maxhp * 0.6);
  leader.shield = Math.round(leader.maxhp * 0.2);
  leader.sendBars();
  for (const id of [Buff.brokenArmour, Buff.brokenArmour, Buff.frenzy]) run.fight?.target.addBuff(id, LONG);
}
