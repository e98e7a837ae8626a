/*
 * Holds the task, NPC, pet talk and achievement tables and looks rows up in them by id or by
 * group. Story tasks become L_Task objects only when getTask first asks for one, while NPC rows
 * are turned into L_npc at once in parseNPC. Achievements are filtered when they are stored; their
 * grouping by category is built on first use, kept, and dropped by the next parseAchieve.
 */
import { random } from '@/engine/random';
import { type Cell, isPositive, toNumber } from '../archive/cells';
import { type Groups, groupBy, isNotZero, isValid, list, NO_ROWS, subset, type Table } from '../archive/store';
import { L_npc } from './L_npc';
import { L_Task } from './L_Task';
import type * as Rows from './taskRows';

/** Tasks, NPCs, pet chatter and achievements. */
export class TaskConfig {
  private tasks: Table<Rows.StoryTaskRow> = NO_ROWS;
  private readonly made: Record<string, L_Task> = Object.create(null);
  private npcs: Table<L_npc> = NO_ROWS;
  private dailyTasks: Table<Rows.DailyTaskRow> = NO_ROWS;
  private divineTasks: Table<Rows.DailyTaskRow> = NO_ROWS;
  private branchTasks: Table<Rows.BranchTaskRow> = NO_ROWS;
  private buttons: Table<Rows.TrackerButtonRow> = NO_ROWS;
  private petTalks: Table<Rows.PetTalkRow> = NO_ROWS;
  private achievements: Table<Rows.AchievementRow> = NO_ROWS;
  private categories: Groups<Rows.AchievementRow> | null = null;

  parseTask(table: Table<Rows.StoryTaskRow>): void {
    this.tasks = table;
  }

  parseNPC(table: Table<Partial<L_npc>>): void {
    // Filled to the end before it replaces the old table. A column that a row lacks keeps the
    // default of L_npc.
    const npcs: Record<string, L_npc> = Object.create(null);
    for (const key in table) {
      const npc = (npcs[key] = Object.assign(new L_npc(), table[key]));
      // Some tables tell the type in a column of its own.
      if (!toNumber(npc.type)) npc.parseAction();
    }
    this.npcs = npcs;
  }

  parseDailyTask(table: Table<Rows.DailyTaskRow>): void {
    this.dailyTasks = table;
  }

  parseTianShenTask(table: Table<Rows.DailyTaskRow>): void {
    this.divineTasks = table;
  }

  parseTask_zxrw(table: Table<Rows.BranchTaskRow>): void {
    this.branchTasks = table;
  }

  parseZYBtnInfo(table: Table<Rows.TrackerButtonRow>): void {
    this.buttons = table;
  }

  parsePetTalk(table: Table<Rows.PetTalkRow>): void {
    this.petTalks = table;
  }

  parseAchieve(table: Table<Rows.AchievementRow>): void {
    // Filtered here, so getAchieves and getAllCj need no test of their own.
    this.achievements = subset(table, isValid);
    this.categories = null;
  }

  getTask(id: Cell): L_Task | undefined {
    const row = this.tasks[id];
    // A row whose id is 0 or no number counts as missing.
    if (!row || !toNumber(row.id)) return undefined;
    return (this.made[id] ??= new L_Task(row));
  }

  /** Who stands on a map. */
  getNpcList(map: Cell): readonly L_npc[] | undefined {
    return groupBy(list(this.npcs, isNotZero), 'map')[map];
  }

  getNpcById(id: Cell): L_npc | undefined {
    return this.npcs[id];
  }

  getDailyTaskList(): Rows.DailyTaskRow[] {
    // A copy, so a caller may sort or cut it without touching the array that list returned.
    return [...list(this.dailyTasks, isNotZero)];
  }

  getTianShenTaskList(): Rows.DailyTaskRow[] {
    return [...list(this.divineTasks, isNotZero)];
  }

  getTask_zxrw(id: Cell): Rows.BranchTaskRow | undefined {
    return this.branchTasks[id];
  }

  getTaskZyInfoByType(type: Cell): Rows.TrackerButtonRow[] {
    return [...(groupBy(list(this.buttons, isNotZero), 'type')[type] ?? [])];
  }

  /** What a pet says on the way; empty when there is nothing to say. */
  getRandPettalk(): string {
    const talks = list(this.petTalks, isNotZero);
    // With 4 talks, a random value of 0.6 gives floor(2.4) = 2, the third talk.
    return talks[Math.floor(random() * talks.length)]?.content ?? '';
  }

  /** One achievement, or all of them for 0. */
  getAchieves(): Table<Rows.AchievementRow>;
  getAchieves(id: Cell): Rows.AchievementRow | Table<Rows.AchievementRow> | undefined;
  getAchieves(id: Cell = 0): Rows.AchievementRow | Table<Rows.AchievementRow> | undefined {
    // A negative id gives the whole table too; a positive one that isn't there gives undefined.
    return isPositive(id) ? this.achievements[id] : this.achievements;
  }

  /** The achievements by category. */
  getAllCj(): Groups<Rows.AchievementRow> {
    if (this.categories) return this.categories;
    const rows = list(this.achievements);
    for (const { id, show } of rows) {
      // This only reports an achievement whose show is its own id; the row stays in its group. As
      // the groups are kept, it is logged at most once for each parsed table.
      if (toNumber(id) === toNumber(show)) console.log('= > [TaskConfig] 成就表前置与当前相同 ', id);
    }
    return (this.categories = groupBy(rows, 'item'));
  }

  getcjData(category: Cell): readonly Rows.AchievementRow[] | undefined {
    return this.getAllCj()[category];
  }

  getcjTypeLength(): number {
    // Counts the categories that have a row: items 1, 1 and 2 make 2.
    return Object.keys(this.getAllCj()).length;
  }
}
