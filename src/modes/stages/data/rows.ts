import { type Cell, toInt, toNumber, toParts } from '@/config/archive/cells';

/** A curse that the player can take on. */
export interface CurseRow {
  id: number;
  /** What it is in a fight: a row of the table of buffs. */
  buff_id: number;
  score: Cell;
  /** A `Side`. */
  type: number;
}

/** Whom a curse concerns. One for both is offered on either side. */
export const Side = { both: 0, own: 1, enemy: 2 } as const;

export interface SettingsCells {
  id: number;
  /** What one to three stars take: "…;score|…;score|…;score". */
  xingji: string;
  /** The two factors of the income bonus. */
  bili: string;
  text_zd: string;
  /** Runs for double fragments in a week. */
  shuangbei: Cell;
  /** The stamina of a run for its plain reward. */
  tili: Cell;
  citiao_num: Cell;
}

export interface StageCells {
  id: number;
  nandu: number;
  /** Its number within the difficulty, from 1 on. */
  guanqia: number;
  name: string;
  name2: string;
  /** The gifts of the first, second and third star. */
  gift: string;
  /** The gift of every run. */
  gift2: number;
  /** The element of each layer's monsters; 0 for none. */
  monster_shuxing1: Cell;
  monster_shuxing2: Cell;
  monster_shuxing3: Cell;
}

export interface ChapterRow {
  id: number;
  nandu: number;
  text: string;
  gift: number;
  /** The figure that is shown: "2;actor", or "1;skin". */
  longgu: string;
}

export interface StageMonsterRow {
  id: number;
  /** A row of the table of monsters. */
  monster: number;
}

/** A row that is taken over as it stands. */
class CopiedRow {
  parse(row: object): void {
    Object.assign(this, row);
  }
}
/** The class of rows without operations. */
export const PlainRow = CopiedRow as new () => never;

const STARS = [1, 2, 3] as const;

/** What holds for the whole event. */
export class StageSettings extends CopiedRow {
  declare readonly xingji?: string;
  declare readonly bili?: string;
  declare readonly text_zd?: string;
  declare readonly shuangbei: Cell;
  declare readonly tili: Cell;
  declare readonly citiao_num?: Cell;
  xingji1 = 0;
  xingji2 = 0;
  xingji3 = 0;
  xingjiArr: Record<number, number> = {};

  /** How many stars a score is worth. */
  get_xingji_star(score: Cell): number {
    this.readThresholds();
    return STARS.findLast((star) => toNumber(score) >= (this.xingjiArr[star] ?? Infinity)) ?? 0;
  }

  /** The score that a star takes; undefined while none is set. */
  get_xingji_score(star: number): number | undefined {
    this.readThresholds();
    return this.xingjiArr[star];
  }

  private readThresholds(): void {
    if (this.xingji1 && this.xingji2 && this.xingji3) return;
    if (!this.xingji) {
      console.warn('goods表中xingji字段未配置！');
      return;
    }
    const [first = 0, second = 0, third = 0] = toParts(this.xingji, '|').map((part) => toNumber(toParts(part)[1]));
    Object.assign(this, { xingji1: first, xingji2: second, xingji3: third });
    this.xingjiArr = { 1: first, 2: second, 3: third };
  }
}

/** A stage. */
export class StageRow extends CopiedRow {
  declare readonly id: number;
  declare readonly nandu: number;
  declare readonly guanqia: number;
  declare readonly name: string;
  declare readonly name2: string;
  declare readonly gift: string;
  declare readonly gift2: number;
  declare readonly monster_shuxing1?: Cell;
  declare readonly monster_shuxing2?: Cell;
  declare readonly monster_shuxing3?: Cell;

  /** The elements of its bosses, from the first layer on. */
  getShuxingArr(): number[] {
    return [this.monster_shuxing1, this.monster_shuxing2, this.monster_shuxing3].map(toInt).filter((one) => one > 0);
  }

  /** The element of a layer's monsters; 0 for none. */
  elementOf(layer: number): number {
    return toInt([this.monster_shuxing1, this.monster_shuxing2, this.monster_shuxing3][layer - 1]) || 0;
  }
}
