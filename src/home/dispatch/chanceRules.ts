import { toNumber, toParts } from '@/config/archive/cells';

// The rules by which a mission succeeds. Chances are in ten-thousandths; the sample server rolls by them too.

/** Kinds of traits. */
export const Trait = { ATTRIBUTE: 1, RACE: 2, CAMP: 3 } as const;

/** The traits and the dispatch skill of a character. */
export interface Traits {
  att: number;
  zhongzu: number;
  zhenying: number;
  /** code;value */
  pqskill: string;
}

/** What a character's dispatch skill does for a party. */
export interface SkillEffect {
  gailvUp: number;
  /** Hours. */
  timeDown: number;
  /** Its race stands for any other. */
  matchZz: boolean;
  /** What is missing to certain success becomes the chance of the extra reward. */
  gailvValue: boolean;
}

/** A trait that a mission asks for. */
export interface Factor {
  type: number;
  id: number;
  match: boolean;
}

const LEGENDARY = 3;

type Bonus = (own: Traits, others: readonly Traits[]) => boolean | number;

const someWith =
  (column: 'att' | 'zhongzu' | 'zhenying', value: number): Bonus =>
  (_own, others) =>
    others.some((one) => Number(one[column]) === value);

/** How many times a skill's value counts, by its code. */
const BONUSES: Readonly<Record<number, Bonus>> = {
  101: someWith('att', 3),
  102: someWith('att', 6),
  103: someWith('att', 1),
  104: someWith('att', 4),
  105: (_own, others) => others.filter(({ att }) => Number(att) === 2).length,
  106: someWith('att', 5),
  201: (own, others) => [own, ...others].every(({ zhenying }) => Number(zhenying) === 1),
  202: (own, others) => [own, ...others].filter(({ zhongzu }) => Number(zhongzu) === 2).length,
  203: someWith('zhongzu', 3),
  307: (own, others) => [own, ...others].every(({ att }) => Number(att) !== 2),
  310: someWith('zhenying', 6),
};

/** The rows of the settings' column: grade, 4 stars, 5 stars, ten levels, all factors. */
export const chanceSteps = (column: string | undefined): readonly (readonly number[])[] =>
  toParts(column, '|')
    .map((piece) => toParts(piece).map(toNumber))
    .filter(([grade]) => !!grade);

/** A character's own chance on missions of that step's grade. */
export function baseChance([, four = 0, five = 0, tenLevels = 0]: readonly number[], star: number, level: number) {
  const ofStars = star === 4 ? four : star >= 5 ? five : 0;
  return ofStars + tenLevels * Math.floor(level / 10);
}

export function skillEffect(own: Traits, others: readonly Traits[], grade: number): SkillEffect {
  const [code = 0, value = 0] = toParts(own.pqskill).map(toNumber);
  return {
    gailvUp: (value || 0) * Number(BONUSES[code]?.(own, others) ?? 0),
    timeDown: code === 304 && grade === LEGENDARY ? value || 0 : 0,
    matchZz: code === 306,
    gailvValue: code === 303,
  };
}

/**
 * Marks the factors that a party answers. Each of its traits answers one, and whoever passes for any race answers one race
 * more.
 */
export function markFactors(
  factors: readonly Factor[],
  attributes: readonly number[],
  races: readonly number[],
  camps: readonly number[],
  hasAnyRace: boolean,
): void {
  const left: Readonly<Record<number, number[]>> = {
    [Trait.ATTRIBUTE]: [...attributes],
    [Trait.RACE]: [...races],
    [Trait.CAMP]: [...camps],
  };
  let wildcard = hasAnyRace;
  for (const factor of factors) {
    const own = left[factor.type];
    if (!own) continue;
    const at = own.indexOf(factor.id);
    factor.match = at >= 0 || (factor.type === Trait.RACE && wildcard);
    if (at >= 0) own.splice(at, 1);
    else if (factor.match) wildcard = false;
  }
}

export const factorsOf = (column: string | undefined): Factor[] =>
  toParts(column, '|').map((piece) => {
    const [type = 0, id = 0] = toParts(piece).map(Number);
    return { type, id, match: false };
  });

export interface PartyChance {
  chance: number;
  /** Hours that skills take off the mission. */
  timeDown: number;
  /** Skill 303 is there. */
  isTurned: boolean;
}

/** The chance of a party; `bonus` is what it gets for answering all factors. Marks them. */
export function chanceOf(
  party: readonly (Traits & { base: number })[],
  grade: number,
  factors: readonly Factor[],
  bonus: number,
): PartyChance {
  const effects = party.map((own) => {
    const others = party.filter((one) => one !== own);
    return { ...own, ...skillEffect(own, others, grade) };
  });
  const sum = (of: (effect: (typeof effects)[number]) => number) => effects.reduce((all, one) => all + of(one), 0);
  markFactors(
    factors,
    effects.map(({ att }) => Number(att)),
    effects.filter(({ matchZz }) => !matchZz).map(({ zhongzu }) => Number(zhongzu)),
    effects.map(({ zhenying }) => Number(zhenying)),
    effects.some(({ matchZz }) => matchZz),
  );
  return {
    chance: sum(({ base, gailvUp }) => base + gailvUp) + (factors.every(({ match }) => match) ? bonus : 0),
    timeDown: sum(({ timeDown }) => timeDown),
    isTurned: effects.some(({ gailvValue }) => gailvValue),
  };
}

/** Success and extra reward in whole per cent. */
export function percentages(chance: number, isTurned: boolean): [success: number, extra: number] {
  const success = Math.trunc(chance / 100);
  if (success >= 100) return [success, success - 100];
  return [success, isTurned ? 100 - success : 0];
}
