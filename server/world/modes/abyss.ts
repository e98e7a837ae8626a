import { ABYSS_MAPS, CURSES } from '#content/tables/kit/abyss';
import { POTIONS } from '#content/tables/kit/drops';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import { GameIds } from '@/core/const/GameIds';
import { randomInt } from '@/engine/random';
import { isBossFloor } from '@/modes/abyss/abyssRules';
import { EventKind } from '@/scene/world/eventKinds';
import { row } from '../../kit';
import type { Player } from '../../Player';
import { supply } from '../loot/adventureBag';
import { dropSpoils } from '../loot/spoils';
import type { Mode } from '../Mode';
import type { MonsterPlan } from '../units/Monster';
import { CHAPTER_COUNT } from './dungeon';

/** The mode code of the lightless abyss. */
export const ABYSS = 2;

const MIST = 180_000;
/** How far a kill pushes the mist back. */
const MIST_LIFT = { small: 10_000, elite: 20_000, boss: 180_000 };
const REVIVES = 1;
const POTION_STOCK = 3;
const PACKS = [0.2, 0.42, 0.64, 0.84];
const GUARDS = [0.3, 0.55];
const BOSS_PLACE = 0.86;
/** Of the abyss, from each keeper. */
const ESSENCE = 2;
/** The keeper of an ordinary floor is a weak boss. */
const KEEPER_POWER = 0.5;

/** A floor of the abyss: a hall of packs with an altar, and the keeper's gate. A boss floor is the gate alone. */
export function abyss(player: Player, number: number, multiplier: number, cleared: () => void): Mode {
  const { buff1, buff2, buff3, shuxing } = row('mWuGuang.parseMap', number);
  const maps = isBossFloor(number) ? [ABYSS_MAPS.gate] : [ABYSS_MAPS.hall, ABYSS_MAPS.gate];
  const affixes = String(buff3).split(';').map(Number);
  const chapter = 1 + (number % CHAPTER_COUNT);
  const level = 6 + Math.round(0.7 * number);
  // The floor's banner tells its element, so that the party can be chosen against it.
  const common = { level, element: Number(shuxing) };
  const small = (): MonsterPlan => ({ ...common, row: smallMonsterOf(chapter, randomInt(1, SMALL_KINDS)) });

  return {
    code: ABYSS,
    stage: number,
    floors: maps.length,
    revives: REVIVES,
    multiplier,
    plan: (index) => ({ map: maps[index]!, mist: MIST, record: { id: number } }),
    started(run) {
      supply(player, POTIONS.life, POTION_STOCK);
      supply(player, POTIONS.energy, POTION_STOCK);
      for (const cell of [buff1, buff2]) {
        const { buff, changes } = CURSES[Number.parseInt(cell, 10) - 1]!;
        for (const fighter of run.party.fighters) fighter.addBuff(buff, Infinity, changes);
      }
    },
    floorBuilt(_, floor) {
      const places = floor.isLast ? GUARDS : PACKS;
      floor.addPortal();
      for (const [i, share] of places.toReversed().entries()) {
        floor.addPack(floor.alongWay(share), [{ ...small(), affix: affixes[i] }, small(), small()]);
      }
      if (floor.isLast) {
        const power = isBossFloor(number) ? 1 : KEEPER_POWER;
        floor.addPack(floor.alongWay(BOSS_PLACE), [{ ...common, power, row: bossOf(chapter) }]);
        return;
      }
      const place = floor.openPlace();
      if (place) floor.addEvent({ sj_type: EventKind.blessing, arg_1: 1, x: place.x, y: place.y });
    },
    killed(run, monster) {
      run.floor.mist.lift(MIST_LIFT[monster.rank]);
      dropSpoils(run, monster);
      if (monster.rank === 'boss') run.floor.drops.add(monster, GameIds.COIN_SYJH, ESSENCE * multiplier);
    },
    ended: (_, { get }) => get && cleared(),
  };
}
