import { FIRST_QUEST } from '#content/tables/kit/quests';
import { Cmd } from '@/core/net/messages';
import { perPlayer } from '../api';
import { WORN, WORN_KEY } from '../bag/goods';
import type { Player } from '../Player';
import { EVER } from '../past';
import { pets } from '../pets/pets';
import { ownedRoles } from '../roles/roles';
import { rows } from '../tables';
import { clearedStages } from '../world/modes/dungeon';
import { towerProgress } from '../world/modes/tower';

/** Kinds of main quests that count deeds, also those from before the quest came up. */
export const Counted = {
  DRAWS: 4,
  GEMS: 5,
  DISPATCHES: 7,
  KILLS: 101,
  CHESTS: 102,
  CAPTURES: 103,
  PROPHECIES: 104,
} as const;

const WEAPON_KEY = WORN_KEY + 1001;
const highest = (values: number[]) => Math.max(0, ...values);
const abyssFloor = (player: Player) => Number(player.detail.shenyuan_highest) || 0;

/** The other kinds read how far the player is. */
const REACHED: Readonly<Record<number, (player: Player, jump?: string) => number>> = {
  1: (player, jump = '') => clearedStages(player, Number(jump.split(';')[1])),
  2: (player) => Number(WEAPON_KEY in player.page(WORN)),
  3: (player) => highest(ownedRoles(player).map(({ level }) => level)),
  6: (player) => highest(Object.values(pets(player)).map(({ level }) => level)),
  8: (player) => highest(ownedRoles(player).map(({ jx_num }) => jx_num)),
  9: (player) => towerProgress(player).level,
  10: abyssFloor,
  303: abyssFloor,
};

const PAST = {
  [Counted.DRAWS]: EVER.draw,
  [Counted.GEMS]: EVER.inlay,
  [Counted.KILLS]: EVER.kill,
  [Counted.CAPTURES]: EVER.capture,
};

/** The first that the mid-game account has not fulfilled: a floor of the tower. */
const MID_GAME_QUEST = 114;

export const mainQuest = perPlayer((player) => ({
  id: player.isMidGame ? MID_GAME_QUEST : FIRST_QUEST,
  /** The progress that the player has been told. */
  count: player.isMidGame ? towerProgress(player).level : 0,
  /** All deeds by kind. */
  deeds: (player.isMidGame ? { ...PAST } : {}) as Record<number, number>,
}));

/** Undefined once the main line is finished. */
export const questRow = (player: Player) => rows('mTask.parseTask_zxrw').find(({ id }) => id === mainQuest(player).id);

export function questRecord(player: Player): { task_id: number; task_value: number } {
  const row = questRow(player);
  const { id, count, deeds } = mainQuest(player);
  const kind = Number(row?.type);
  return {
    task_id: row ? id : 0,
    task_value: Math.max(count, REACHED[kind]?.(player, row?.tiaozhuan) ?? deeds[kind] ?? 0),
  };
}

export function countForQuest(player: Player, kind: number, count = 1): void {
  const { deeds } = mainQuest(player);
  deeds[kind] = (deeds[kind] ?? 0) + count;
  refreshQuest(player);
}

/** Pushes the progress of the current quest, when there is some. What was reached stays reached. */
export function refreshQuest(player: Player): void {
  const quest = mainQuest(player);
  const { task_value } = questRecord(player);
  if (task_value <= quest.count || quest.count >= Number(questRow(player)?.number)) return;
  quest.count = task_value;
  player.push(Cmd.getTaskReward, questRecord(player));
}
