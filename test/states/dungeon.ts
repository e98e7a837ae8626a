import type { Player } from '#server/Player';
import { applyHit, drain, HitFlag } from '#server/world/fight/damage';
import { around, type Cell, distance } from '#server/world/map/cells';
import type { WalkGrid } from '#server/world/map/WalkGrid';
import type { Run } from '#server/world/Run';
import { runOf } from '#server/world/runs';
import type { Unit } from '#server/world/units/Unit';

/** Short cuts through a run of any mode. */

const BESIDE = 16;

function current(player: Player): Run {
  const run = runOf(player);
  if (!run) throw new Error('The player is in no run');
  return run;
}

function strikeDown(run: Run, victim: Unit, attacker: Unit | null): void {
  applyHit(run, attacker, victim, { value: victim.hp + victim.shield, flag: HitFlag.plain });
}

/** Skips to a floor, from 0; answers its map. */
export function floor(player: Player, index: number): number {
  const run = current(player);
  run.goTo(index);
  return run.floor.plan.map;
}

/** As far from a cell as the walls allow, up to `most` cells; the first of the angles (in turns) counts among equals. */
export function placeBeside(grid: WalkGrid, from: Cell, most: number, turns: readonly number[]): Cell {
  const places = turns.map((turn): Cell => {
    let place = from;
    for (let radius = 1; radius <= most; radius++) {
      const next = around(from, radius, turn);
      if (!grid.isFree(next)) break;
      place = next;
    }
    return place;
  });
  const [{ x, y }] = places.sort((a, b) => distance(b, from) - distance(a, from)) as [Cell];
  return { x, y };
}

/** Puts the party beside the nearest monster, or the nearest of that rank, and starts the fight; answers its id. */
export function fight(player: Player, rank?: 'small' | 'elite' | 'boss'): number {
  const run = current(player);
  const { leader } = run.party;
  const candidates = run.floor.monsters.filter(
    (one) => one.isHostile && (rank ? one.rank === rank : !one.plan.isExtra),
  );
  const [monster] = candidates.sort((a, b) => distance(a, leader) - distance(b, leader));
  if (!monster) throw new Error('No such monster is left on this floor');
  run.teleport(placeBeside(run.floor.grid, monster, monster.range, [0.5, 0, 0.625, 0.875, 0.375, 0.125, 0.75, 0.25]));
  run.startFight(monster);
  return monster.id;
}

export const boss = (player: Player): number => current(player).floor.monsters.find(({ rank }) => rank === 'boss')!.id;

/** Takes all monsters but the bosses away, so that no pack nearby attacks as soon as a boss is beaten. */
export function onlyBosses(player: Player): void {
  const { floor } = current(player);
  for (const monster of floor.monsters) if (monster.rank !== 'boss') floor.remove(monster);
}

/** Multiplies the life of all monsters of the floor, so that a fight lasts. */
export function toughen(player: Player, factor: number): void {
  for (const monster of current(player).floor.monsters) {
    monster.strength = { ...monster.strength, maxhp: monster.strength.maxhp * factor };
    monster.hp = monster.maxhp;
    monster.sendBars();
  }
}

/** Leaves the enemies of the fight that share of their life. */
export function wound(player: Player, share: number): void {
  const run = current(player);
  for (const monster of run.fight?.enemies ?? []) drain(run, monster, monster.hp / monster.maxhp - share);
}

/** Kills the enemies of the fight that is going on. */
export function win(player: Player): void {
  const run = current(player);
  for (const monster of run.fight?.enemies ?? []) strikeDown(run, monster, run.party.leader);
}

/** Kills every monster of the floor and picks up what they leave. */
export function clear(player: Player): void {
  const run = current(player);
  for (const monster of run.floor.monsters) strikeDown(run, monster, run.party.leader);
  run.floor.drops.pickAll();
}

/** Puts the party this many cells from an event; slot 0 is the portal. */
export function toEvent(player: Player, slot = 0, cells = BESIDE): void {
  const run = current(player);
  const event = run.floor.events[slot]!;
  const side = Math.sign(run.floor.start.x - event.x) || 1;
  run.teleport(run.floor.grid.reach(event, { x: event.x + side * cells, y: event.y }));
}

export function die(player: Player): void {
  const run = current(player);
  strikeDown(run, run.party.leader, null);
}

export function fillEnergy(player: Player): void {
  const { party } = current(player);
  for (const fighter of party.fighters) fighter.gainEnergy(fighter.maxEnergy);
  party.leader.sendBars();
}
