import { type Cell, isSame, toInt, toNumber, toParts } from '@/config/archive/cells';
import { list, NO_ROWS, type Table } from '@/config/archive/store';
import { xlsDataUtils } from '@/core/util/xlsDataUtils';
import {
  type ChapterRow,
  type CurseRow,
  type NoteRow,
  PlainRow,
  type SettingsCells,
  type StageCells,
  type StageMonsterRow,
  StageRow,
  StageSettings,
} from './rows';

/** What each table has, and what becomes of it. */
interface Tables {
  buff: [CurseRow, CurseRow];
  changliang: [SettingsCells, StageSettings];
  monster: [StageMonsterRow, StageMonsterRow];
  zhandou: [StageCells, StageRow];
  zhangjie: [ChapterRow, ChapterRow];
  zl: [NoteRow, NoteRow];
  zldj: [NoteRow, NoteRow];
  zlrw: [NoteRow, NoteRow];
}

const ROW_CLASSES: { readonly [N in keyof Tables]: new () => { parse(row: object): void } } = {
  buff: PlainRow,
  changliang: StageSettings,
  monster: PlainRow,
  zhandou: StageRow,
  zhangjie: PlainRow,
  zl: PlainRow,
  zldj: PlainRow,
  zlrw: PlainRow,
};

type TableAccess = { [N in keyof Tables as `stage_${N}`]: Table<Tables[N][1]> } & {
  [N in keyof Tables as `parse_xls_stage_${N}`]: (table: Table<Tables[N][0]>) => void;
} & { [N in keyof Tables as `get_stage_${N}`]: () => Table<Tables[N][1]> } & {
  [N in keyof Tables as `get_stage_${N}_ById`]: (id: Cell) => Tables[N][1] | null;
};

type Store = Record<string, Table<object>>;

const TableStore = class {} as new () => TableAccess;
for (const [name, RowClass] of Object.entries(ROW_CLASSES)) {
  const field = `stage_${name}`;
  Object.assign(TableStore.prototype, {
    [field]: NO_ROWS,
    [`parse_xls_${field}`](this: Store, table: Table<object>) {
      const rows = { ...this[field] } as Record<string, { parse(row: object): void }>;
      xlsDataUtils.parse_xls(table as Record<string, object>, rows, RowClass);
      this[field] = rows;
    },
    [`get_${field}`](this: Store) {
      return this[field];
    },
    [`get_${field}_ById`](this: Store, id: Cell) {
      return xlsDataUtils.xls_getMsg(this[field] as Record<Cell, object>, id);
    },
  });
}

const WHOLE = 10_000;
/** The stages of the last difficulty come in pages. */
export const PAGED = 5;
export const PAGE_SIZE = 5;

const byNumber = (a: StageRow, b: StageRow): number => toNumber(a.guanqia) - toNumber(b.guanqia);

/** The tables of a stage event. */
export class StageTables extends TableStore {
  /** The factors of the income bonus. */
  score_other1 = 1;
  score_other2 = 2;

  get_changliang_text_zd(): string {
    return this.settings?.text_zd ?? '---';
  }

  get_changliang_bili(): string {
    return this.settings?.bili ?? '---';
  }

  get_changliang_citiao_num(): number {
    return toNumber(this.settings?.citiao_num ?? 0);
  }

  /** The stages of a difficulty. */
  get_stage_zhandou_Selected_By_nandu(nandu: number): readonly StageRow[] | null {
    const found = this.stagesOf(nandu);
    if (found.length) return found;
    console.warn(`${nandu}难度对应的关卡数异常，需要检查表格`);
    return null;
  }

  get_stage_zhandou_by_guanqia(nandu: number, guanqia: number): StageRow | null {
    const found = this.stagesOf(nandu).find((row) => isSame(row.guanqia, guanqia));
    if (!found) console.warn(`没有guaqia数据：${guanqia}`);
    return found ?? null;
  }

  get_stage_zhandou_Arr(): readonly StageRow[] | null {
    const all = list(this.stage_zhandou);
    if (all.length) return all;
    console.warn('需要检查表格');
    return null;
  }

  /** The first or the last stage of a difficulty. */
  get_stage_zhandou_BE_by_nandu(isFirst: boolean, nandu: number): StageRow | null {
    return [...this.stagesOf(nandu)].sort(byNumber).at(isFirst ? 0 : -1) ?? null;
  }

  /** The first or the last stage on a page of the last difficulty. */
  get_stage_zhandou_FIFTHBE_by_curPage(isFirst: boolean, page: number): StageRow | null {
    return this.get_stage_zhandou_by_guanqia(PAGED, isFirst ? PAGE_SIZE * (page - 1) + 1 : PAGE_SIZE * page);
  }

  /** The stage that the map shows in a place, from 0 on. */
  get_stage_zhandou_First2Fifth(nandu: number, page: number, place: number): StageRow | null {
    const before = toNumber(nandu) === PAGED ? PAGE_SIZE * (page - 1) : 0;
    return this.get_stage_zhandou_by_guanqia(nandu, before + place + 1);
  }

  get_stage_zhangjie_ByNandu(nandu: number): ChapterRow | null {
    return list(this.stage_zhangjie).find((row) => isSame(row.nandu, nandu)) ?? null;
  }

  /** By how many percent a challenge score raises the income; `reload` reads the factors anew. */
  num_scoreExt(score: number, reload = false): number {
    const bili = reload && this.settings?.bili;
    if (bili) [this.score_other1, this.score_other2] = toParts(bili).map(toNumber) as [number, number];
    return Math.floor((score / this.score_other1) * (this.score_other2 / WHOLE) * 100);
  }

  /** The challenge score of the chosen curses. */
  get_stage_buff_selScore(): number {
    return this.scoreOf(this.chosenCurses());
  }

  scoreOf(curses: readonly Cell[]): number {
    return curses.reduce<number>((sum, id) => sum + (toInt(this.stage_buff[id]?.score) || 0), 0);
  }

  /** Told by the class that knows the player's state. */
  protected chosenCurses(): readonly Cell[] {
    return [];
  }

  private get settings(): StageSettings | undefined {
    return this.stage_changliang[1];
  }

  private stagesOf(nandu: number): readonly StageRow[] {
    return list(this.stage_zhandou).filter((row) => isSame(row.nandu, nandu));
  }
}
