import { findsOf } from '#content/tables/kit/drops';
import { GameIds } from '@/core/const/GameIds';
import { random } from '@/engine/random';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import type { Run } from '../Run';
import type { Monster } from '../units/Monster';

const LEVELS_A_CHAPTER = 5;

export const chapterOf = ({ plan }: Monster): number => Math.ceil(plan.level / LEVELS_A_CHAPTER);

/** How many times as often a player finds an item. */
type DropRate = (player: Player, entry: number) => number;
const rates: DropRate[] = [];

/** For an event that makes finds more frequent; 1 changes nothing. */
export function raiseDrops(rate: DropRate): void {
  rates.push(rate);
}

/** The ordinary reward for a monster: experience, coins and finds by its level, and a boss's own drops. */
export function dropSpoils(run: Run, monster: Monster, luck = 0): void {
  const { drops } = run.floor;
  const { leader } = run.party;
  const { level } = monster.plan;
  const multiplier = run.mode.multiplier ?? 1;
  const worth = monster.worth * multiplier;
  run.exp += (4 + 2 * level) * worth;
  drops.add(monster, GameIds.ITEM_COIN_FN, Math.round((10 + 6 * level) * worth * (0.8 + 0.4 * random())));
  const tries = worth * (1 + luck + leader.modifier('luck') + leader.share('bl_per'));
  for (const [entry, num, chance] of findsOf(chapterOf(monster))) {
    const rate = rates.reduce((product, rateOf) => product * rateOf(run.player, entry), 1);
    const times = Math.floor(chance * rate * tries + random());
    if (times > 0) drops.add(monster, entry, num * times);
  }
  for (const { drop_id, item, num } of rows('mBoss.parseDropData')) {
    if (Number(drop_id) === monster.row.id) drops.add(monster, Number(item), Number(num) * multiplier);
  }
}
