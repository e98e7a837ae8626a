import type { RecipeRow } from '@/config/tables/forgeRows';
import { gettext } from '@/core/text/GetTextUtil';

/** The tier of the first quality. */
export const FIRST_TIER = 2;

export const qualityNames = (): string[] => [
  ...[gettext('残缺'), gettext('普通'), gettext('优良'), gettext('精致'), gettext('无暇'), gettext('赐福')],
  ...[gettext('神圣'), gettext('初诞'), gettext('末世'), gettext('混沌'), gettext('创世')],
];

/** Colours by the thousands of a gem's item id. */
const COLOUR_KEYS: Readonly<Record<number, number>> = { 110: 1, 120: 2, 130: 3, 140: 4, 150: 5, 151: 6 };

export interface BatchStep {
  /** The recipe. */
  id: number;
  product: number;
  tier: number;
  /** How many the simulation makes. */
  num: number;
  /** The lower gem, and how many of it make one. */
  litem_id: number;
  need: number;
}

export interface BatchPlan {
  steps: BatchStep[];
  /** The last recipe of each colour, in the order of the colours. */
  marks: number[];
}

/** What each recipe yields when all lower gems are used up first; by ascending product. */
export function simulate(
  rows: readonly RecipeRow[],
  held: (entry: number) => number,
  tierOf: (entry: number) => number,
): BatchStep[] {
  const made: Record<number, BatchStep> = {};
  for (const { id, target, need_item1 } of rows) {
    const [litem_id = 0, need = 0] = String(need_item1).split('|')[0]!.split(';').map(Number);
    if (!(need > 0)) continue;
    const num = Math.floor((held(litem_id) + (made[litem_id]?.num ?? 0)) / need);
    made[target] = { id, product: Number(target), tier: tierOf(target), num, litem_id, need };
  }
  return Object.values(made);
}

/** Every quality from the lowest one that can be made is reachable. */
export const isReachable = (simulation: readonly BatchStep[], quality: number): boolean =>
  simulation.some(({ num, tier }) => num > 0 && tier >= FIRST_TIER && tier <= quality + FIRST_TIER);

export function planBatch(simulation: readonly BatchStep[], quality: number): BatchPlan {
  const steps = simulation.filter(({ num, tier }) => num > 0 && tier >= 1 && tier <= quality + FIRST_TIER);
  const marks: Record<number, number> = {};
  for (const { id, product } of steps) marks[COLOUR_KEYS[Math.floor(product / 1000)] ?? 0] = id;
  return { steps, marks: Object.values(marks) };
}
