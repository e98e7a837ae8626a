import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { RecipeRow } from '@/config/tables/forgeRows';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';

export const Category = { GEMS: 1, EQUIPMENT: 2 } as const;
export const RecipeState = { READY: 2, LACKING: 1, HIDDEN: 0, LEVEL: -1, PROGRESS: -2 } as const;

/** A row with the state that it has for the player. */
export type Recipe = RecipeRow & { hecheng: number };

/** What decides the state of a recipe. */
export interface Crafter {
  level: number;
  gold: number;
  /** 100 × cycle + stages passed in it. */
  dungeon: number;
  abyss: number;
  held(entry: number): number;
  isUnlocked(recipe: number): boolean;
}

const STAGES = 5;
const CYCLE = 100;
/** Needs above this are floors of the abyss. */
const LAST_STAGE = 50;
const GEM_TYPE_BASE = 400;
const EQUIPMENT_TYPES = [
  1001,
  1002,
  1003,
  1004,
  1005,
  1006,
  1007,
  1008,
  1009,
  BasicRule.item_equip_card,
  BasicRule.item_equip_rock,
];

export function currentCrafter(): Crafter {
  const { bag, copy, myDetail } = GameService;
  const {
    dxc_highest_zhoumu: cycle = 0,
    dxc_highest_zhangjie: chapter = 1,
    dxc_highest_guanqia: stage = 0,
  } = copy.dungeonsInfo ?? {};
  return {
    level: Number(myDetail.myDetail.level) || 1,
    gold: Number(myDetail.myDetail.gold),
    dungeon: CYCLE * Number(cycle) + STAGES * (Number(chapter) - 1) + Number(stage),
    abyss: Number(copy.abgrundInfo?.highest ?? 0),
    held: (entry) => bag.getItemcountByBaseid(entry),
    isUnlocked: (recipe) => bag.getHcUnlockData(recipe) > 0,
  };
}

export const gemColours = (): string[] => [
  gettext('红色'),
  gettext('蓝色'),
  gettext('绿色'),
  gettext('紫色'),
  gettext('传奇'),
];

/** The filter's entries after the one for all; none for a category without a filter. */
export function filterNames(category: number): readonly string[] {
  if (category === Category.GEMS) return gemColours();
  return category === Category.EQUIPMENT ? GConst.EQUIP_PART_100X : [];
}

/** The rows of a category under a filter entry; entry 0 takes all. */
export function recipeRows(category: number, filter: number): RecipeRow[] {
  if (filter === 0) return Object.values(LocalConfig.mStove.getHechengData(category) ?? {}) as RecipeRow[];
  const type = category === Category.GEMS ? GEM_TYPE_BASE + filter : EQUIPMENT_TYPES[filter - 1]!;
  return LocalConfig.mStove.getHechengListBytype(category, type);
}

export const isCategoryOpen = (category: number): boolean =>
  LocalConfig.mStove.getHechengBiaoti(category).some(({ open }) => String(open).split('|')[0] === '0');

/** What one synthesis takes, summed by item id in the order of the table. */
export function materialsOf({ need_item1 }: RecipeRow): [entry: number, need: number][] {
  const sums = new Map<number, number>();
  for (const part of String(need_item1).split('|')) {
    const [entry = 0, need = 0] = part.split(';').map(Number);
    if (entry > 0 && need > 0) sums.set(entry, (sums.get(entry) ?? 0) + need);
  }
  return [...sums];
}

/** How many more the player may carry. */
export function carryRoom({ pd_hc }: RecipeRow, crafter: Crafter): number {
  const [entry, most = 0] = String(pd_hc ?? '')
    .split(';')
    .map(Number);
  return entry ? Math.max(0, most - crafter.held(entry)) : Number.POSITIVE_INFINITY;
}

/** How many can be made at once; gold doesn't count. */
export function countLimit(row: RecipeRow, crafter: Crafter): number {
  const allowances = materialsOf(row).map(([entry, need]) => Math.floor(crafter.held(entry) / need));
  return allowances.length ? Math.min(carryRoom(row, crafter), ...allowances) : 0;
}

function hasProgress({ need_fuben: need }: RecipeRow, { dungeon, abyss }: Crafter): boolean {
  return need > LAST_STAGE ? abyss >= need - LAST_STAGE : dungeon >= CYCLE + Number(need);
}

/** Whether the player may use the recipe, whatever he has to pay it with. */
export const isOpenTo = (row: RecipeRow, crafter: Crafter): boolean =>
  Number(row.pingbi) !== 1 &&
  crafter.isUnlocked(row.id) &&
  hasProgress(row, crafter) &&
  row.need_level <= crafter.level;

export function listRecipes(rows: readonly RecipeRow[], crafter: Crafter): Recipe[] {
  const [ready, lacking, byProgress, byLevel, hidden]: [Recipe[], Recipe[], Recipe[], Recipe[], Recipe[]] = [
    [],
    [],
    [],
    [],
    [],
  ];
  for (const row of rows) {
    if (Number(row.pingbi) === 1) continue;
    const as = (hecheng: number): Recipe => ({ ...row, hecheng });
    const isUnlocked = crafter.isUnlocked(row.id);
    const isSecret = Boolean(Number(row.need_bl));
    if (!isUnlocked && isSecret) hidden.push(as(RecipeState.HIDDEN));
    else if (!hasProgress(row, crafter)) byProgress.push(as(RecipeState.PROGRESS));
    else if (row.need_level > crafter.level) {
      if (isSecret) byLevel.unshift(as(RecipeState.LEVEL));
      else byLevel.push(as(RecipeState.HIDDEN));
    } else if (!isUnlocked) hidden.push(as(RecipeState.HIDDEN));
    else if (countLimit(row, crafter) > 0 && crafter.gold >= row.need_gold) ready.push(as(RecipeState.READY));
    else lacking.push(as(RecipeState.LACKING));
  }
  return [...ready, ...lacking, ...byProgress, ...byLevel, ...hidden];
}

export const looksHidden = (recipe: Recipe, level: number): boolean =>
  recipe.hecheng === RecipeState.HIDDEN || (level < recipe.need_level && !Number(recipe.need_bl));

/** Why a recipe can't be chosen: null when it can, empty when there is no text for the reason. */
export function lockOf(recipe: Recipe, crafter: Crafter): string | null {
  if (recipe.hecheng === RecipeState.HIDDEN) return gettext('该合成方案尚未解锁');
  const need = Math.round(recipe.need_fuben);
  if (need > 0 && !hasProgress(recipe, crafter)) {
    if (need > LAST_STAGE) return gettext('需要玩家通关无光深渊第{0}层', need - LAST_STAGE);
    const chapter = LocalConfig.mCopy.getDxcgqData(Math.ceil(need / STAGES));
    return chapter ? gettext('需要通关{0}第{1}关后解锁', [chapter.name, need % STAGES || STAGES]) : '';
  }
  return recipe.need_level > crafter.level ? gettext('需要玩家等级达到{0}级', recipe.need_level) : null;
}
