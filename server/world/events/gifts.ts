/*
 * Shared effects that the events hand out. Boons go straight to the party's fighters, while coins
 * and monsters are put on the floor at a cell. Amounts and levels follow the stage of the run's
 * mode.
 */
import type { Boon } from '#content/tables/kit/blessings';
import { smallMonsterOf } from '#content/tables/kit/monsters';
import { GameIds } from '@/core/const/GameIds';
import { randomInt } from '@/engine/random';
import { row } from '../../kit';
import type { Cell } from '../map/cells';
import { STAGES } from '../modes/dungeon';
import type { Run } from '../Run';

/** What events do to a dungeon run. */

const COINS = { base: 800, aStage: 40 };

export const anyOf = <T>(list: readonly T[]): T => list[randomInt(0, list.length - 1)]!;

/** It lasts for the run, for every character of the party. */
export function grantBoon(run: Run, { buff, changes }: Boon): void {
  for (const fighter of run.party.fighters) {
    fighter.addBuff(buff, Infinity, changes);
    // Should the changes lower maxhp, hp is cut to fit; a raised maxhp does not heal.
    fighter.hp = Math.min(fighter.hp, fighter.maxhp);
  }
  run.party.leader.sendBars();
}

export function dropCoins(run: Run, at: Cell, bags = 1): void {
  // At stage 10, two bags without a multiplier hold (800 + 40 * 10) * 2 = 2400 coins.
  const amount = (COINS.base + COINS.aStage * run.mode.stage) * bags * (run.mode.multiplier ?? 1);
  run.floor.drops.add(at, GameIds.ITEM_COIN_FN, amount);
}

/** An elite of the chapter appears. */
export function ambush(run: Run, at: Cell): void {
  const { stage } = run.mode;
  const chapter = Math.ceil(stage / STAGES);
  const affix = Number(row('mCopy.parsedxcGqInfo', chapter).citiao);
  run.floor.addPack({ x: at.x, y: at.y }, [{ row: smallMonsterOf(chapter, 1), level: stage, affix }]);
}
