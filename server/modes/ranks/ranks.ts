import { CHARACTERS, cardOf, PETS } from '#content/tables/kit/cast';
import { perPlayer, perServer } from '#server/api';
import { WORN, WORN_KEY } from '#server/bag/goods';
import { openingOf } from '#server/days';
import { type Deeds, onDeed } from '#server/deeds';
import { row } from '#server/kit';
import type { Player } from '#server/Player';
import { pets } from '#server/pets/pets';
import { lineUp } from '#server/roles/lineUp';
import { skins, wearerOf } from '#server/roles/roles';
import { rows } from '#server/tables';
import type { Num } from '@/core/net/kinds';
import type { RankBoard, RankEntry } from '@/core/player/rankBoards';
import { clock } from '@/engine/clock';
import { RIVAL_NAMES } from './names';

/** Rank boards: the server's players among made-up rivals. A mode calls `recordFloor` and answers with `rankBoard`. */

const SLOTS = [1, 2, 3];
const WEAPON_SLOT = 1001;
const HOUR = 3600;

/** How many rivals a board has, the best one's floor, and the floors between two of them. */
const BOARDS = {
  // The best rival is above the milestone that a player can still be the first to reach.
  abyss: { seed: 0, count: 16, best: 34, step: 2 },
  fogIsland: { seed: 5, count: 10, best: 38, step: 3 },
  ruinedDomain: { seed: 11, count: 9, best: 35, step: 4 },
} as const;
export type BoardName = keyof typeof BOARDS;

/** No rival's record is older. */
const LONGEST_AGO = 14 * 24 * HOUR;

const now = (): number => Math.floor(clock.wall() / 1000);
/** When a server's boards were first asked for. */
const clockOf = perServer(now);
const records = perPlayer((): Partial<Record<BoardName, RankEntry>> => ({}));

/**
 * The made-up player of that number, with a party that is the same every time. Where the server is young, the rivals'
 * records lie closer together.
 */
export function rival(player: Player, no: number, level: number): RankEntry {
  const bySlot = <T>(all: readonly T[], id: (one: T) => number) =>
    Object.fromEntries(SLOTS.map((slot) => [slot, id(all[(7 * no + 11 * slot) % all.length]!)]));
  const start = clockOf(player.server);
  const pace = Math.max(0, Math.min(1, (start - openingOf(player.server.season) / 1000) / LONGEST_AGO));
  return {
    sex: no % 2,
    role_name: RIVAL_NAMES[no % RIVAL_NAMES.length]!,
    time: start - Math.round(pace * ((5 + 7 * no) * HOUR + 137 * no)),
    level,
    js: bySlot(CHARACTERS, cardOf),
    pet: bySlot(PETS, ({ id }) => id),
    weapon: 0,
  };
}

function wornSkin(player: Player, js_id: number): number {
  const { roleid } = row('mRole.parseRole', js_id);
  const { info } = skins(player);
  return Number(
    rows('mSkin.parseData').find(({ id, yxID }) => yxID === roleid && info[Number(id)]?.wear)?.id ?? roleid,
  );
}

/** The player with the present line-up. */
export function entryOf(player: Player, level: number): RankEntry {
  const { js, pet } = lineUp(player);
  return {
    sex: player.detail.sex,
    role_name: player.detail.name,
    time: level > 0 ? now() : 0,
    level,
    js: Object.fromEntries(Object.entries(js).map(([slot, id]) => [slot, wornSkin(player, id)])),
    pet: Object.fromEntries(Object.entries(pet).map(([slot, uid]) => [slot, pets(player)[uid]!.entry])),
    weapon: player.page(WORN)[WORN_KEY + WEAPON_SLOT]?.entry ?? 0,
  };
}

/** The party that the player's record has kept, after a change of the hero's sex. */
export function partyAfterSwap(player: Player, { js = {} }: RankEntry, { from, to }: Deeds['heroSwapped']) {
  const former = cardOf({ id: from });
  const skinNow = (skin: Num) => (wearerOf(Number(skin)) === former ? wornSkin(player, to) : skin);
  return Object.fromEntries(Object.entries(js).map(([slot, skin]) => [slot, skinNow(skin)]));
}

onDeed('heroSwapped', (player, swap) => {
  for (const record of Object.values(records(player))) record.js = partyAfterSwap(player, record, swap);
});

/** Keeps the floor, with the time and the party, if it is the player's deepest. */
export function recordFloor(player: Player, board: BoardName, level: number): void {
  if (level > Number(records(player)[board]?.level ?? 0)) records(player)[board] = entryOf(player, level);
}

/** Of two players on one floor, the earlier one ranks higher. */
export function rankBoard(player: Player, board: BoardName): RankBoard {
  const { seed, count, best, step } = BOARDS[board];
  const rivals = Array.from({ length: count }, (_, i) => rival(player, seed + i, best - step * i));
  const players = [...player.server.players.values()].flatMap((one) => {
    const record = records(one)[board];
    return record ? Object.assign(record, { role_name: one.detail.name, sex: one.detail.sex }) : [];
  });
  const entries = [...rivals, ...players].sort(
    (a, b) => Number(b.level) - Number(a.level) || Number(a.time) - Number(b.time),
  );
  const own = records(player)[board] ?? entryOf(player, 0);
  const { sex, role_name, time, level } = own;
  return { myrank: { sex, role_name, time, level, rank: entries.indexOf(own) + 1 || -1 }, ranklist: { ...entries } };
}
