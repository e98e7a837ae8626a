import { type Cell, toInt, toParts } from '@/config/archive/cells';
import { tsUtils } from '@/core/util/tsUtils';
import { PartnerRules } from '../../shared/partners/PartnerRules';

/** Prefixes of an event's tables and records. */
export type TablePrefix = 'xhmt' | 'ljzc';

/** The event's one row of settings. */
export interface ConstantsRow {
  id: number;
  /** Gold ticket, normal ticket, points, and what the shop takes. The fifth is not in use. */
  hddj_id1: Cell;
  hddj_id2: Cell;
  hddj_id3: Cell;
  hddj_id4: Cell;
  hddj_id5: Cell;
  /** Tickets that have to drop before the daily gift, and the gold tickets in it. */
  diaoluo: Cell;
  ewai_gj: Cell;
  /** How often a day the boss's affixes can be drawn anew. */
  shuaxin: Cell;
  /** Stamina that a fight costs. */
  tili: Cell;
  /** The most normal tickets that drop into the bag. */
  chucun: Cell;
  /** The end of the bar that counts bosses. */
  jsjd: Cell;
  /** "1|level" at which the event opens. */
  open: string;
  /** The figure of the appraisal workshop. */
  longgu: Cell;
}

export interface ChallengeRow {
  id: number;
  /** The banner of the line-up window, without its extension. */
  title1: string;
  /** The task in the fight. */
  title2: string;
  text: string;
}

export interface DifficultyRow {
  id: number;
  level: string;
  /** What unlocks it, as a text and as "1|chapter;stage" or "2|floor of the abyss". */
  open: string;
  nandu: string;
}

/** A picture for each rating of a fight. */
export interface RatingRow {
  id: number;
  img: string;
}

/** What unlocks a difficulty. */
export const Unlock = { dungeon: 1, abyss: 2 } as const;

/** Reads a column that has to hold a text; logs any other. */
function readText(table: string, row: object, column: string): string | undefined {
  const cell: unknown = Reflect.get(row, column);
  const result = tsUtils.I.checkStr(cell);
  if (result < 0) console.error(`${table}表没有${column}参数`);
  if (result === 0) console.error(`${table}表的${column}参数不是字符串`);
  return result > 0 ? String(cell) : undefined;
}

/** What the player is told before the first boss is sealed. */
export class SummonChallenge {
  title1 = '';
  title2 = '';
  text = '';

  constructor(private readonly prefix: TablePrefix) {}

  parse(row: Partial<ChallengeRow>): void {
    for (const column of ['title1', 'title2', 'text'] as const) {
      this[column] = readText(`hd_${this.prefix}_tiaozhan`, row, column) ?? '';
    }
  }
}

/** A difficulty of the boss, with all columns of its row; higher ids are harder. */
export class SummonDifficulty {
  id = 0;
  level = '';
  open = '';
  nandu_type = 0;
  /** Chapter or floor, and the stage in the chapter. */
  nandu_stage = 0;
  nandu_step = 0;

  constructor(private readonly prefix: TablePrefix) {}

  parse(row: Partial<DifficultyRow>): void {
    const { prefix } = this;
    Object.assign(this, row);
    this.level = readText(`hd_${prefix}_zd`, row, 'level') ?? row.level ?? '';
    const [type, requirement] = toParts(row.nandu, '|');
    this.nandu_type = toInt(type) || 0;
    this.nandu_stage = this.nandu_step = 0;
    const [stage = 0, step = 0] = toParts(requirement).map((part) => toInt(part) || 0);
    if (!requirement) console.error(`= > [L_${prefix}_zd] 表格有个有个未知的难度设定 , 在 `, row.id);
    else if (this.nandu_type === Unlock.dungeon) [this.nandu_stage, this.nandu_step] = [stage, step];
    else if (this.nandu_type === Unlock.abyss) this.nandu_stage = stage;
    else console.error(`= > [L_${prefix}_zd] 有个未知的难度设定 , 在 `, row.id);
  }
}

export class L_xhmt_tiaozhan extends SummonChallenge {
  constructor() {
    super('xhmt');
  }
}

export class L_ljzc_tiaozhan extends SummonChallenge {
  constructor() {
    super('ljzc');
  }
}

export class L_xhmt_tqz01 extends PartnerRules {}

export class L_ljzc_tqz01 extends PartnerRules {
  constructor() {
    super('hd_ljzc_tqz01');
  }
}

export class L_xhmt_zd extends SummonDifficulty {
  constructor() {
    super('xhmt');
  }
}

export class L_ljzc_zd extends SummonDifficulty {
  constructor() {
    super('ljzc');
  }
}
