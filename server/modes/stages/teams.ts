import type { StageEventName } from '#content/tables/kit/stageEvents';
import { perPlayer } from '#server/api';
import { findGood, fitsSlot } from '#server/bag/equipment';
import { BAG, RUN_BAG, WORN, WORN_KEY } from '#server/bag/goods';
import { onDeed } from '#server/deeds';
import { home } from '#server/home/home';
import { count, refuse } from '#server/kit';
import { typed } from '#server/language';
import type { Good, Player } from '#server/Player';
import { pets } from '#server/pets/pets';
import { afterSwap, lineUp, readParty } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import type { Team } from '#server/world/Mode';
import type { StageTeam, TeamRequest } from '@/modes/stages/stageMessages';

/** The teams of the stage events: one for each layer. */

export const TEAMS = [1, 2, 3] as const;
const SIZE = 3;
const PLANS = 3;
/** Default names are longer than the six characters that a player may type. */
const LONGEST_NAME = 12;

type Teams = Record<number, StageTeam>;

const inSlots = (ids: readonly number[]): Record<number, number> => Object.fromEntries(ids.map((id, i) => [i + 1, id]));

/** What the hero wears, by slot. */
const wornPieces = (player: Player, counts: (piece: Good) => boolean = () => true): Record<number, number> =>
  Object.fromEntries(
    Object.values(player.page(WORN))
      .filter(counts)
      .map(({ index, id }) => [index! - WORN_KEY, id]),
  );

/** The first team is the ordinary line-up, and the others take who is left. */
function firstTeams(player: Player): Teams {
  const { js, pet, skill } = lineUp(player);
  const isFree = (used: object) => (id: number) => !Object.values(used).includes(id);
  const characters = ownedRoles(player).sort((a, b) => b.level - a.level);
  const bench = characters.map(({ js_id }) => js_id).filter(isFree(js));
  const kennel = Object.keys(pets(player)).map(Number).filter(isFree(pet));
  const team = (number: number): StageTeam => {
    const [from, to] = [SIZE * (number - 2), SIZE * (number - 1)];
    return {
      name: '',
      js: number === 1 ? { ...js } : inSlots(bench.slice(from, to)),
      pet: number === 1 ? { ...pet } : inSlots(kennel.slice(from, to)),
      skill: { ...skill },
      equip: wornPieces(player),
      jiayuan_jz_id: home(player).plan,
    };
  };
  return Object.fromEntries(TEAMS.map((number) => [number, team(number)]));
}

/** Made when the player first looks at them. */
const stored = perPlayer((): Partial<Record<StageEventName, Teams>> => ({}));
const storedTeams = (player: Player, event: StageEventName): Teams => (stored(player)[event] ??= firstTeams(player));

const kept = (slots: Record<number, number>, isThere: (id: number) => unknown): Record<number, number> =>
  Object.fromEntries(Object.entries(slots).filter(([, id]) => isThere(id)));

/** Also what the player has taken off in the run. */
const pieceOf = (player: Player, id: number) => findGood(player, id, [WORN, BAG, RUN_BAG]);

/** Where a piece is gone, the team takes what the hero wears there: old gear is salvaged as soon as there is better. */
function atHand(player: Player, equip: Record<number, number>): Record<number, number> {
  const there = kept(equip, (id) => pieceOf(player, id));
  const used = Object.values(there);
  const spare = Object.entries(wornPieces(player)).filter(([slot, id]) => slot in equip && !used.includes(id));
  return { ...Object.fromEntries(spare), ...there };
}

/** Message 13205: the teams, without pets that are gone. */
export function teamsOf(player: Player, event: StageEventName): Teams {
  const teams = Object.entries(storedTeams(player, event)).map(([number, team]) => [
    number,
    {
      ...team,
      pet: kept(team.pet, (uid) => uid in pets(player)),
      equip: atHand(player, team.equip),
    },
  ]);
  return Object.fromEntries(teams);
}

/** The party of a layer. Loot of the run that the player puts on serves whoever fights, from the next fight on. */
export function floorTeam(player: Player, event: StageEventName, number: number): Team {
  const { js, pet, skill, equip, jiayuan_jz_id: plan } = teamsOf(player, event)[number]!;
  return {
    js,
    pet,
    skill,
    plan,
    get equipment() {
      const loot = wornPieces(player, ({ is_dxc }) => is_dxc === 1);
      return Object.values({ ...atHand(player, equip), ...loot }).map((id) => pieceOf(player, id)!.good);
    },
  };
}

function readTeam(player: Player, sent: TeamRequest): StageTeam {
  const party = readParty(player, sent) ?? refuse('请求无效');
  const pieces = Object.entries(Object(sent.equip)).map(([slot, id]) => {
    const good = findGood(player, id)?.good;
    return good && fitsSlot(player, good, Number(slot)) ? [slot, good.id] : refuse('请求无效');
  });
  if (new Set(pieces.map(([, id]) => id)).size < pieces.length) refuse('请求无效');
  const name = typed(String(sent.name ?? '').slice(0, LONGEST_NAME));
  return { ...party, name, equip: Object.fromEntries(pieces), jiayuan_jz_id: count(sent.jiayuan_jz_id, PLANS) };
}

/** Saves a team. A character or a pet that still stands in another one is refused. */
export function saveTeam(player: Player, event: StageEventName, sent: TeamRequest): void {
  const teams = storedTeams(player, event);
  const number = count(sent.id, TEAMS.length);
  const team = readTeam(player, sent);
  const others = TEAMS.filter((one) => one !== number).map((one) => teams[one]!);
  for (const part of ['js', 'pet'] as const) {
    const taken = others.flatMap((one) => Object.values(one[part]));
    if (Object.values(team[part]).some((id) => taken.includes(id))) refuse('请求无效');
  }
  teams[number] = team;
}

/** The ordinary line-up has changed: it is the first team again, and who stands in it leaves the others. */
export function followLineUp(player: Player, event: StageEventName): void {
  const teams = stored(player)[event];
  if (!teams) return;
  const party = lineUp(player);
  for (const team of Object.values(teams)) {
    for (const part of ['js', 'pet'] as const)
      team[part] = kept(team[part], (id) => !Object.values(party[part]).includes(id));
  }
  Object.assign(teams[1]!, party);
}

/** Two neighbours change places. */
export function moveTeam(player: Player, event: StageEventName, id: unknown, by: number): void {
  const teams = storedTeams(player, event);
  const number = count(id, TEAMS.length);
  const other = count(number + by, TEAMS.length);
  [teams[number], teams[other]] = [teams[other]!, teams[number]!];
}

onDeed('heroSwapped', (player, swap) => {
  for (const teams of Object.values(stored(player))) {
    for (const team of Object.values(teams)) team.js = afterSwap(team.js, swap);
  }
});
