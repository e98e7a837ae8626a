import { Goal, HANDBOOK } from '#content/tables/kit/handbook';
import { questRow, refreshQuest } from '#server/city/quests';
import { pageSteps, sideLine } from '#server/handlers/story/guides';
import { handbook } from '#server/handlers/story/handbook';
import type { Player } from '#server/Player';
import { towerProgress } from '#server/world/modes/tower';
import type { AnswerOf } from '@/core/net/messages';

/** Puts a line of the page guide on a step. */
export function atStep(player: Player, line: number, step: number): void {
  pageSteps(player)[line - 1] = step;
}

export function lessons(player: Player, states: Record<number, number>): void {
  Object.assign(sideLine(player).states, states);
}

/** Makes every counted task of the handbook done. */
export function busy(player: Player): void {
  const { counts } = handbook(player);
  for (const goal of Object.values(Goal)) counts[goal] = 9999;
}

/** The main quest of the mid-game account asks for a floor of the tower. */
export function finishQuest(player: Player): void {
  towerProgress(player).level = Number(questRow(player)!.number);
  refreshQuest(player);
}

export function atLevel(player: Player, level: number): void {
  player.set({ level });
}

export function olderRecords(player: Player, records: AnswerOf<1420>): void {
  player.push(1420, records);
}

/** With the tasks of the chapters before it claimed, and none of its own. */
export function atChapter(player: Player, chapter: number): void {
  const claimed = Array.from({ length: HANDBOOK.slice(0, chapter - 1).flat().length }, (_, i) => i + 1);
  Object.assign(handbook(player), { chapter, isFinished: false, claimed: new Set(claimed) });
}
