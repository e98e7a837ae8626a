import { GameService } from '@/core/services/GameService';
import { type Cell, isPositive, isSame, toInt, toTime } from '../archive/cells';
import { costItems, groupBy, hasKey, isValid, keyBy2, list, NO_ROWS, type Table } from '../archive/store';
import type * as Rows from './petRows';
import type { ExpItemRow } from './roleRows';

/** Pets: their kinds, levels, evolution, awakening, skills and characters. */
export class PetConfig {
  /** The kinds by id; null before the table has come. */
  _petData: Table<Rows.PetRow> | null = null;
  private levels: Table<Rows.PetLevelRow> = NO_ROWS;
  private evolutions: Table<Rows.EvolutionRow> = NO_ROWS;
  private awakenings: Table<Rows.PetAwakeningRow> = NO_ROWS;
  private skills: Table<Rows.PetSkillRow> = NO_ROWS;
  private bookSkills: Table<Rows.BookSkillRow> = NO_ROWS;
  private expItems: Table<ExpItemRow> = NO_ROWS;
  private characters: Table<Rows.PetCharacterRow> = NO_ROWS;
  private skillOdds: Table<Rows.SkillOddsRow> = NO_ROWS;

  parsePet(table: Table<Rows.PetRow>): void {
    this._petData = table;
  }

  parsePetLevel(table: Table<Rows.PetLevelRow>): void {
    this.levels = table;
  }

  parsePetJh(table: Table<Rows.EvolutionRow>): void {
    this.evolutions = table;
  }

  parsePetJx(table: Table<Rows.PetAwakeningRow>): void {
    this.awakenings = table;
  }

  parsePetSkill(table: Table<Rows.PetSkillRow>): void {
    this.skills = table;
  }

  parsePetSkill2(table: Table<Rows.BookSkillRow>): void {
    this.bookSkills = table;
  }

  parsePetExp(table: Table<ExpItemRow>): void {
    this.expItems = table;
  }

  parsePetXg(table: Table<Rows.PetCharacterRow>): void {
    this.characters = table;
  }

  parsePeSkillgailv(table: Table<Rows.SkillOddsRow>): void {
    this.skillOdds = table;
  }

  getPetConfigById(id: Cell): Rows.PetRow | undefined {
    return valid(this._petData?.[id]);
  }

  /** The player's pets, then the kinds that he lacks; a class of 0 stands for all of them. */
  dealPetArr<P extends { entry: Cell }>(owned: readonly P[], petClass: Cell): (P | Rows.PetRow)[] {
    const now = GameService.getServerTime();
    const shown = this.kinds().filter((pet) => {
      const fits = !isPositive(petClass) || isSame(pet.type, petClass);
      return fits && (toInt(pet.pingbi) !== 1 || now >= toTime(pet.open));
    });
    for (const { entry } of owned) {
      const known = shown.findIndex((pet) => isSame(pet.id, entry));
      if (known >= 0) shown.splice(known, 1);
    }
    return [...owned, ...shown];
  }

  /** The pets that an essence is for, each 1 under its id. */
  searchPetSprite(item: Cell): Record<string, 1> {
    const pets = this.kinds().filter((pet) => isSame(pet.spirit, item));
    return Object.fromEntries(pets.map((pet) => [pet.id, 1]));
  }

  /** The levels of a curve. */
  getLevelByType(curve: Cell): Table<Rows.PetLevelRow> | undefined {
    return keyBy2(list(this.levels, isValid), 'type', 'level')[curve];
  }

  getLevelByTypeLevel(curve: Cell, level: Cell): Rows.PetLevelRow | undefined {
    return this.getLevelByType(curve)?.[level];
  }

  /** The evolution from a stage to the next. */
  getJinhuaInfoByTypeLevel(ladder: Cell, stage: Cell): Rows.EvolutionRow | undefined {
    return keyBy2(list(this.evolutions, isValid), 'type', 'jh_level')[ladder]?.[stage];
  }

  /** The awakening from a stage to the next. */
  getJxInfoByTypeLevel(ladder: Cell, stage: Cell): Rows.PetAwakeningRow | undefined {
    return keyBy2(list(this.awakenings, isValid), 'type', 'jx_level')[ladder]?.[stage];
  }

  /** The item is what some evolution costs. */
  getPetJhUpItem(item: Cell): boolean {
    return costItems(list(this.evolutions, isValid), 'xiaohao').has(String(item));
  }

  /** The item is what some awakening costs. */
  getPetJxUpItem(item: Cell): boolean {
    return costItems(list(this.awakenings, isValid), 'xiaohao').has(String(item));
  }

  getSkillById(id: Cell): Rows.PetSkillRow | undefined {
    return valid(this.skills[id]);
  }

  getSkillById2(id: Cell): Rows.BookSkillRow | undefined {
    return valid(this.bookSkills[id]);
  }

  /** The ranks of one book skill. */
  getGroupSKillByGroupId(group: Cell): readonly Rows.BookSkillRow[] | undefined {
    return groupBy(list(this.bookSkills, isValid), 'group_id')[group];
  }

  /** What a skill book teaches. */
  getSkillByGoodsId(book: Cell): Rows.BookSkillRow | undefined {
    return list(this.bookSkills).find((row) => toInt(row.goodsid) === toInt(book));
  }

  getPetExpArr(): readonly ExpItemRow[] {
    return list(this.expItems, hasKey);
  }

  getXgById(id: Cell): Rows.PetCharacterRow | undefined {
    return valid(this.characters[id]);
  }

  getPeSkillgailv(key: Cell): Rows.SkillOddsRow | undefined {
    return this.skillOdds[key];
  }

  private kinds(): readonly Rows.PetRow[] {
    return list(this._petData ?? NO_ROWS, isValid);
  }
}

const valid = <R extends { id: number }>(row: R | undefined): R | undefined =>
  row && isPositive(row.id) ? row : undefined;
