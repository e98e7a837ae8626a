import { pageSteps, sideLine } from '#server/handlers/guides';
import { handbook } from '#server/handlers/handbook';
import type { Player } from '#server/Player';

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
  for (const goal of Object.keys(counts)) counts[Number(goal)] = 9999;
}
