/*
 * Works out a pet's figures from the config tables and keeps no state of its own. kindOf turns a
 * record, or a bare table id, into a table row, from which stages, experience curves and stats are
 * looked up. Evolution and awakening each follow a ladder named in that row, and totalStats joins
 * the stat rows for the level and both stages into one sum.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { skillLevelAt, TOP_EVOLUTION } from '@/config/rules/petSkills';
import type { PetRow, PetSkillRow } from '@/config/tables/petRows';
import { NewAttributeType } from '@/core/attributes/NewAttributeType';
import { StringUtil } from '@/core/text/StringUtil';
import type { PetRecord } from '../petMessages';

export const TOP_AWAKENING = 3;

export interface PetStats {
  dc: number;
  /** Milliseconds between attacks. */
  speed: number;
  /** In hundredths of a percent. */
  crit: number;
  critHurt: number;
}

export type Stages = Pick<PetRecord, 'jinhua' | 'juexing'>;

export const kindOf = ({ entry }: { entry: number }): PetRow | undefined => LocalConfig.mPet.getPetConfigById(entry);

/**
 * The second part of a cell such as '6|2' is the ladder, here 2; the first is the top stage, read
 * by topStages. Without a second part it is ladder 1.
 */
const ladderOf = (cell: string | undefined) => toParts(cell, '|')[1] ?? 1;

/**
 * A missing or zero part falls back to the usual top stage.
 */
export const topStages = (kind: PetRow): Stages => ({
  jinhua: Number(toParts(kind.jinhua, '|')[0]) || TOP_EVOLUTION,
  juexing: Number(toParts(kind.juexing, '|')[0]) || TOP_AWAKENING,
});

/** The steps that lead on from a stage; the bonus of a stage is in the step before it. */
export const evolutionFrom = (kind: PetRow, stage: number) =>
  LocalConfig.mPet.getJinhuaInfoByTypeLevel(ladderOf(kind.jinhua), stage);
export const awakeningFrom = (kind: PetRow, stage: number) =>
  LocalConfig.mPet.getJxInfoByTypeLevel(ladderOf(kind.juexing), stage);

export const attributeRow = (id: number | undefined) => (id ? LocalConfig.mStove.getChuanshPetInfo(id) : undefined);
type Attributes = ReturnType<typeof attributeRow>;

/**
 * Absent rows count as zero, so a stage without a bonus adds nothing and a call without rows gives
 * all zeros.
 */
export function statsOf(...rows: Attributes[]): PetStats {
  const sum = (field: 'maxdc' | 'attack_speed' | 'crit' | 'crit_hurt') =>
    rows.reduce((total, row) => total + Number(row?.[field] ?? 0), 0);
  return { dc: sum('maxdc'), speed: sum('attack_speed'), crit: sum('crit'), critHurt: sum('crit_hurt') };
}

/** What the pet gives the main character. */
export const specialOf = (row: Attributes): string => (row && NewAttributeType.getTeShuAtt(row)[0]) || '';

export function totalStats(kind: PetRow, level: number, { jinhua, juexing }: Stages): PetStats & { special: string } {
  // Levels have consecutive rows from the kind's first: with att 500, level 3 reads row 502.
  const base = attributeRow(Number(kind.att) + level - 1);
  if (!base) return { ...statsOf(), special: '' };
  const evolution = attributeRow(evolutionFrom(kind, jinhua - 1)?.att);
  const awakening = attributeRow(awakeningFrom(kind, juexing - 1)?.att);
  // The numbers add up, but the leader's bonus comes from a single row, the awakening's taking the
  // place of the base's.
  return { ...statsOf(base, evolution, awakening), special: specialOf(awakening ?? base) };
}

export const curveOf = (kind: PetRow | undefined) =>
  Object.values((kind && LocalConfig.mPet.getLevelByType(kind.level)) ?? {}).flatMap((row) => row ?? []);

/** The experience that fills a level. */
export const expOfLevel = (kind: PetRow, level: number): number =>
  Number(LocalConfig.mPet.getLevelByTypeLevel(kind.level, level)?.exp ?? 0);

/** The icon of a pet's own skill: 0 the plain one, 1 to 3 those of the awakenings. */
export const skillIconOf = (skill: PetSkillRow | undefined, stage = 0): string =>
  String(toParts(skill?.skill_icon)[stage] ?? '');

/** Empty for a skill that doesn't grow. */
export const describeSkill = ({ skill_jysm, skill_jh }: PetSkillRow, stage: number): string =>
  StringUtil.makeSkillMsg(skill_jysm, skill_jh, skillLevelAt(stage));

export const bookSkillsOf = (pet: Pick<PetRecord, 'book_sk'> | null): number[] =>
  toParts(pet?.book_sk).map(Number).filter(Boolean);

/**
 * Keeps four places, with 0 for an empty one, so an index still names its slot; bookSkillsOf drops
 * empty entries instead.
 */
export const generalSkillsOf = (pet: PetRecord): number[] =>
  [pet.tongyong_skill_1, pet.tongyong_skill_2, pet.tongyong_skill_3, pet.tongyong_skill_4].map((id) => id ?? 0);
