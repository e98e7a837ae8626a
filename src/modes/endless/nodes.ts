/** The ladder of the endless mode: 6 difficulties of 10 stages of 10 nodes. A node's id is 1000 × stage + number. */

export const NODES = 10;
export const STAGES = 10;
export const DIFFICULTIES = 6;
const STAGE_FACTOR = 1000;

export const stageOf = (node: number): number => Math.floor(node / STAGE_FACTOR);
export const numberOf = (node: number): number => node % STAGE_FACTOR;
export const firstNodeOf = (stage: number): number => STAGE_FACTOR * stage + 1;
export const bossNodeOf = (stage: number): number => STAGE_FACTOR * stage + NODES;
export const isBossNode = (node: number): boolean => numberOf(node) === NODES;
export const difficultyOf = (stage: number): number => Math.ceil(stage / STAGES);
export const firstStageOf = (difficulty: number): number => STAGES * (difficulty - 1) + 1;
export const lastStageOf = (difficulty: number): number => STAGES * difficulty;

/** The node after 0 is the very first one. */
export const getNextId = (node: number): number =>
  node === 0 || isBossNode(node) ? firstNodeOf(stageOf(node) + 1) : node + 1;

export const nodesUpTo = (node: number): number => (node > 0 ? NODES * (stageOf(node) - 1) + numberOf(node) : 0);

export const isStageCleared = (stage: number, highest: number): boolean => stageOf(getNextId(highest)) > stage;
