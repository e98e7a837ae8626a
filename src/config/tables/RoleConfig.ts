/*
 * Holds the character tables and answers questions about levels, awakenings, favour, skills,
 * oaths, stories and voices. The characters are filtered once on arrival and the element factors
 * are flattened then; the other tables are stored whole, and their lists and two-key lookups
 * filter rows when called. Links between tables are plain keys: a character's `skill` cell, for
 * instance, names the skills whose levels lie in another table. Unknown keys mostly give
 * undefined, in a few places with an error in the console.
 */
import { translated } from '@/core/text/GetTextUtil';
import { type Cell, toInt, toNumber, toParts } from '../archive/cells';
import {
  costItems,
  groupBy,
  groupBy2,
  hasKey,
  isValid,
  keyBy,
  keyBy2,
  list,
  NO_ROWS,
  subset,
  type Table,
} from '../archive/store';
import type * as Rows from './roleRows';

/** Characters and all that they grow through. */
export class RoleConfig {
  private roles: Table<Rows.RoleRow> = NO_ROWS;
  private levels: Table<Rows.RoleLevelRow> = NO_ROWS;
  private expItems: Table<Rows.ExpItemRow> = NO_ROWS;
  private awakenings: Table<Rows.AwakeningRow> = NO_ROWS;
  private favours: Table<Rows.FavourRow> = NO_ROWS;
  private skills: Table<Rows.RoleSkillRow> = NO_ROWS;
  private oaths: Table<Rows.OathRow> = NO_ROWS;
  private stories: Table<Rows.RoleStoryRow> = NO_ROWS;
  private voices: Table<Rows.VoiceRow> = NO_ROWS;
  private elements: readonly Cell[] = [];

  /**
   * The empty first entry lets a slot number serve as the index: slot 2 reads "主战技能". Slots 3 and
   * 4 share one name.
   */
  private readonly skillSlots = translated(['', '终极技能', '主战技能', '随从技能', '随从技能']);
  /** Names of the skill slots, from 1 on. */
  get _skilltype(): readonly string[] {
    return this.skillSlots();
  }

  parseRole(table: Table<Rows.RoleRow>): void {
    // Filtering here lets the getters by id and of the whole table skip the check. `getRoleTpById`
    // and `getRoleMingById` read unfiltered tables, so they can return a row that the lists leave
    // out.
    this.roles = subset(table, isValid);
  }

  parseRoleLevel(table: Table<Rows.RoleLevelRow>): void {
    this.levels = table;
  }

  parseRoleExp(table: Table<Rows.ExpItemRow>): void {
    this.expItems = table;
  }

  parseRoleTp(table: Table<Rows.AwakeningRow>): void {
    this.awakenings = table;
  }

  parseRoleImp(table: Table<Rows.FavourRow>): void {
    this.favours = table;
  }

  parseRoleSkill(table: Table<Rows.RoleSkillRow>): void {
    this.skills = table;
  }

  parseRoleMing(table: Table<Rows.OathRow>): void {
    this.oaths = table;
  }

  parseRoleStory(table: Table<Rows.RoleStoryRow>): void {
    this.stories = table;
  }

  parseRoleYuyin(table: Table<Rows.VoiceRow>): void {
    this.voices = table;
  }

  parseShuxing(table: Table<Rows.ElementRow>): void {
    // Drops the id of each row and strings the remaining cells together: {id: 1, a: 10000, b:
    // 12000} adds 10000 and 12000. A factor is then found by position alone, so the order of rows
    // and columns matters.
    this.elements = list(table, isValid).flatMap(({ id: _, ...factors }) => Object.values(factors));
  }

  getRoleById(id: Cell): Rows.RoleRow | undefined {
    return this.roles[id];
  }

  /** By the item that stands for the character in gacha results and gifts. */
  getRoleInfoById(item: Cell | null | undefined): Rows.RoleRow | undefined {
    // A null, empty or zero item means no character, so the lookup is skipped.
    return item && toNumber(item) !== 0 ? keyBy(list(this.roles), 'roleid')[item] : undefined;
  }

  /** All characters by id. */
  getRoleDic(): Table<Rows.RoleRow> {
    return this.roles;
  }

  /** A character's levels. */
  getLevelByType(role: Cell): Table<Rows.RoleLevelRow> | undefined {
    return keyBy2(list(this.levels, isValid), 'type', 'level')[role];
  }

  getLevelByTypeLevel(role: Cell, level: Cell): Rows.RoleLevelRow | undefined {
    return this.getLevelByType(role)?.[level];
  }

  getRoleExpArr(): readonly Rows.ExpItemRow[] {
    return list(this.expItems, hasKey);
  }

  getTpByType(role: Cell): readonly Rows.AwakeningRow[] | undefined {
    return groupBy(list(this.awakenings, isValid), 'type')[role];
  }

  /** Awakening n of a character, from 1 on. */
  getTpByTypeNum(role: Cell, n: Cell): Rows.AwakeningRow | undefined {
    // Keyed by character and number, so it gives one row, where `getTpByType` gives the whole
    // group.
    return keyBy2(list(this.awakenings, isValid), 'type', 'num')[role]?.[n];
  }

  getRoleTpById(id: Cell): Rows.AwakeningRow | undefined {
    return this.awakenings[id];
  }

  getRoleImpByTypeLevel(favour: Cell, level: Cell): Rows.FavourRow | undefined {
    return keyBy2(list(this.favours, isValid), 'type', 'level')[favour]?.[level];
  }

  /** The levels that give something, ascending. */
  getRoleImpGiftByType(favour: Cell): Rows.FavourRow[] {
    // An unknown favour falls back to `NO_ROWS`, so the caller gets an empty array, not undefined.
    // Keying by level also gives the order, as integer keys of an object run from low to high in
    // JavaScript.
    const levels = keyBy2(list(this.favours, isValid), 'type', 'level')[favour] ?? NO_ROWS;
    return list<Rows.FavourRow>(levels).filter((row) => toInt(row.gift) > 0);
  }

  getRoleSkillByTypeLevel(skill: Cell, level: Cell): Rows.RoleSkillRow | undefined {
    return keyBy2(list(this.skills, isValid), 'type', 'level')[skill]?.[level];
  }

  /** The skill that a character has in a slot, at a level. */
  getRoleSkillByType(role: Cell, slot: Cell, level: Cell): Rows.RoleSkillRow | undefined {
    // The cell holds slot;skill pairs: "1;101|2;205" becomes [["1","101"],["2","205"]].
    const slots = toParts(this.roles[role]?.skill, '|').map((pair) => toParts(pair));
    // The parts are text, so the slot is turned into text too. If a slot is listed twice, the last
    // pair counts: "2;205|2;206" gives 206 for slot 2.
    const skill = slots.findLast(([itsSlot]) => itsSlot === String(slot))?.[1];
    // In the skill table `tpye_role` is matched with the slot and `type` with the skill found
    // above, so a skill filed under another slot isn't found. The column name must stay spelled as
    // in the table.
    const inSlot = skill && groupBy2(list(this.skills, isValid), 'tpye_role', 'type')[slot]?.[skill];
    return inSlot ? keyBy(inSlot, 'level')[level] : undefined;
  }

  getMaxSkillLevel(): number {
    // The highest level over all skills together, not of one skill; starting from 0 gives 0 for an
    // empty table.
    return list(this.skills, isValid).reduce((highest, { level }) => Math.max(highest, toNumber(level)), 0);
  }

  /** The item is what some skill level costs. */
  getRoleSkillUpItem(item: Cell): boolean {
    return costItems(list(this.skills, isValid), 'need').has(String(item));
  }

  getRoleMingByTypeLevel(oath: Cell, level: Cell): Rows.OathRow | undefined {
    const levels = keyBy2(list(this.oaths, isValid), 'type', 'level')[oath];
    // Only an unknown oath is reported; a missing level, such as one past the last, gives
    // undefined silently.
    if (!levels) console.error('= > [RoleConfig] 表格里英雄不存在 ', oath);
    return levels?.[level];
  }

  getRoleMingById(id: Cell): Rows.OathRow | undefined {
    return this.oaths[id];
  }

  /** The item is what some oath level costs. */
  getRoleMingUpItem(item: Cell): boolean {
    return costItems(list(this.oaths, isValid), 'need').has(String(item));
  }

  getRoleStoryByType(favour: Cell): readonly Rows.RoleStoryRow[] | undefined {
    return groupBy(list(this.stories, isValid), 'type')[favour];
  }

  /** The lines of a voice: kind 1 everyday, 2 in battle. */
  getRoleYuyinByType(voice: Cell, kind: Cell): readonly Rows.VoiceRow[] | undefined {
    // Grouped by voice, then by kind. An unknown voice is logged, a voice without lines of that
    // kind isn't; `getRoleMusicById` gives the lines of both kinds together.
    const kinds = groupBy2(list(this.voices, isValid), 'type', 'leixing')[voice];
    if (!kinds) console.error('= > [RoleConfig] 表格里roleYuyinDic不存在 ', voice);
    return kinds?.[kind];
  }

  getRoleMusicById(voice: Cell): readonly Rows.VoiceRow[] | undefined {
    return groupBy(list(this.voices, isValid), 'type')[voice];
  }

  /** One line by its id; an empty row for an unknown one. */
  getRoleMusicDataById(id: Cell): Partial<Rows.VoiceRow> {
    const row = this.voices[id];
    if (!row) console.error('= > [RoleConfig] error 声音异常 ', id);
    // The empty object lets callers read fields without a null check, but each field may then be
    // undefined.
    return row ?? {};
  }

  /** Every element's factor against every other, in ten-thousandths, row after row. */
  getShuxingArr(): readonly Cell[] {
    return this.elements;
  }
}
