import { ENDLESS_STAGES } from '#content/tables/kit/endless';
import { beginStage, clearsToday, endlessProgress } from '#server/modes/endless/progress';
import type { Player } from '#server/Player';
import { getNextId, isStageCleared, stageOf } from '@/modes/endless/nodes';

/** The player stands after that node, and has taken the gifts of the stages up to `claimed`. */
export function reached(player: Player, highest: number, claimed = 0, today = 0): void {
  const stages = Array.from({ length: ENDLESS_STAGES }, (_, i) => i + 1);
  beginStage(player, stageOf(getNextId(highest)));
  Object.assign(endlessProgress(player), {
    highest,
    select: getNextId(highest),
    passed: new Set(stages.filter((stage) => isStageCleared(stage, highest))),
    claimed: new Set(stages.slice(0, claimed)),
  });
  clearsToday(player).count = today;
}

/** Nobody of the party is hurt. */
export function healed(player: Player): void {
  endlessProgress(player).wounds = {};
}
