import { type SummonDifficulty, Unlock } from './rows';

/** How far the player has come in the two modes that unlock difficulties. */
export interface Progress {
  /** Floor of the abyss, 0 for none. */
  floor: number;
  chapter: number;
  stage: number;
}

type Requirement = Pick<SummonDifficulty, 'id' | 'nandu_type' | 'nandu_stage' | 'nandu_step'>;

/** The hardest difficulty that the progress unlocks: by the abyss once its first row is reached. 0 without rows. */
export function hardestUnlocked(rows: readonly Requirement[], progress: Progress): number {
  const byAbyss = rows.filter((row) => row.nandu_type !== Unlock.dungeon);
  const first = Math.min(9999, ...byAbyss.map((row) => row.nandu_stage));
  const isDeep = progress.floor > 0 && progress.floor >= first;
  const found = isDeep
    ? pick(byAbyss, (row, best) => isCloserFloor(row.nandu_stage, best.nandu_stage, progress.floor))
    : pick(
        rows.filter((row) => row.nandu_type !== Unlock.abyss),
        (row, best) => isReached(row, progress) && !isBelow(row, best),
      );
  return found?.id ?? 0;
}

/** The first row stands whatever it asks for. */
function pick(rows: readonly Requirement[], isBetter: (row: Requirement, best: Requirement) => boolean) {
  return rows.slice(1).reduce((best, row) => (best && isBetter(row, best) ? row : best), rows[0]);
}

function isCloserFloor(floor: number, best: number, reached: number): boolean {
  return floor === reached || (floor > reached ? floor <= best : floor > best);
}

const isReached = (row: Requirement, { chapter, stage }: Progress): boolean =>
  row.nandu_stage < chapter || (row.nandu_stage === chapter && row.nandu_step <= stage);

const isBelow = (row: Requirement, best: Requirement): boolean =>
  row.nandu_stage < best.nandu_stage || (row.nandu_stage === best.nandu_stage && row.nandu_step < best.nandu_step);
