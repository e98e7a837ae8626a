import type { Player } from '#server/Player';
import { battleSkills, lineUp, lineUpRecord, storeLineUp } from '#server/roles/lineUp';
import { grantRole, ownedRole } from '#server/roles/roles';
import { distance } from '#server/world/map/cells';
import { runOf } from '#server/world/runs';
import type { Command } from '@/core/net/messages';

/** Cells within which monsters count as one pack. */
const PACK = 30;

/** Sends messages in one batch, past the rules of the sample world. */
export function push(player: Player, ...messages: [cmd: number, data: object][]): void {
  for (const [cmd, data] of messages) player.push(cmd as Command, data);
}

/** Leaves only the first pack with a monster of that rank on the floor, and returns that monster's cell. */
export function onlyPackOf(player: Player, rank: string): { x: number; y: number } {
  const run = runOf(player)!;
  const chosen = run.floor.monsters.find((one) => one.isHostile && one.rank === rank)!;
  for (const monster of [...run.floor.monsters]) if (distance(monster, chosen) > PACK) run.defeat(monster, false);
  return { x: chosen.x, y: chosen.y };
}

/** Makes a character the leader, and with `skills` puts those battle skills on the bar. */
export function leader(player: Player, id: number, skills: readonly number[] = []): void {
  if (!ownedRole(player, id)) grantRole(player, id);
  const { js, pet, skill } = lineUp(player);
  const others = Object.values(js).filter((one) => one !== id);
  for (const one of skills) battleSkills(player)[one] ||= 1;
  const chosen = skills.length ? Object.fromEntries(skills.map((one, i) => [i + 1, one])) : skill;
  storeLineUp(player, { js: { 1: id, 2: others.at(-2)!, 3: others.at(-1)! }, pet, skill: chosen });
  player.push(1940, lineUpRecord(player));
}

/** Makes the monsters of the floor harmless and nearly immortal, so that a fight lasts whoever leads. */
export function spar(player: Player): void {
  for (const monster of runOf(player)!.floor.monsters) {
    monster.strength = { ...monster.strength, maxhp: 1000 * monster.strength.maxhp, maxdc: 1 };
    monster.hp = monster.maxhp;
    monster.sendBars();
  }
}
