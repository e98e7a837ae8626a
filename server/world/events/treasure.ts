import { gearOf } from '#content/tables/kit/drops';
import { announce } from '#server/deeds';
import { random } from '@/engine/random';
import { chapterOf } from '../loot/spoils';
import type { RunHooks } from '../Mode';
import type { Cell } from '../map/cells';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import { Chest } from '../units/Chest';
import { Thief } from '../units/Thief';
import { anyOf } from './gifts';

/** Chests and thieves: the finds of a party that leaves the way. */

const MIMIC_CHANCE = 0.35;
/** Fields of the player record that show elites, bosses, chests, potions and fragments through the maps' fog. */
const REVEALED = ['re_jyg_show', 're_sl_show', 're_bx_show', 're_hp_show', 're_mp_show', 're_yuyan_show'];

const thieves = new WeakMap<Floor, Thief>();

export function addChest(run: Run, at: Cell, isMimic = random() < MIMIC_CHANCE): void {
  run.floor.add(new Chest(run, at, isMimic));
}

export function addThief(run: Run, at: Cell): void {
  const thief = new Thief(run, at);
  thieves.set(run.floor, thief);
  run.floor.add(thief);
}

function reveal({ player }: Run, isOn: boolean): void {
  player.set(Object.fromEntries(REVEALED.map((field) => [field, Number(isOn)])));
}

export const treasure: RunHooks = {
  shown({ floor }) {
    const thief = thieves.get(floor);
    if (thief && !floor.monsters.includes(thief)) thief.reportGone();
  },
  killed(run, monster) {
    if (monster instanceof Chest) {
      const pieces = gearOf(chapterOf(monster), true);
      for (let left = run.mode.multiplier ?? 1; left > 0; left--) run.floor.drops.add(monster, anyOf(pieces), 1);
      announce(run.player, 'chestOpened', {});
    }
    // A thief's loot includes a map of the dungeon, which reveals everything.
    if (monster instanceof Thief) reveal(run, true);
  },
  ended(run) {
    if (run.player.detail.re_bx_show) reveal(run, false);
  },
};
