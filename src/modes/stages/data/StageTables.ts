import { type Cell, isSame, toInt, toNumber, toParts } from '@/config/archive/cells';
import { list, NO_ROWS, type Table } from '@/config/archive/store';
import { xlsDataUtils } from '@/core/util/xlsDataUtils';
import {
  type ChapterRow,
  type CurseRow,
  PlainRow,
  type SettingsCells,
  type StageCells,
  type StageMonsterRow,
  StageRow,
  StageSettings,
} from './rows';

/** A table may come in several files. */
function joined<R extends object, T>(known: Table<T>, more: Table<R>, RowClass: new () => RowOf<R, T>): Table<T> {
  const rows = { ...known } as Record<string, RowOf<R, T>>;
  xlsDataUtils.parse_xls(more as Record<string, R>, rows, RowClass);
  return rows;
}
type RowOf<R, T> = T & { parse(row: R): void };

const WHOLE = 10_000;
/** The stages of the last difficulty come in pages. */
export const PAGED = 5;
export const PAGE_SIZE = 5;

const byNumber = (a: StageRow, b: StageRow): number => toNumber(a.guanqia) - toNumber(b.guanqia);

/** The tables of a stage event. */
export class StageTables {
  stage_buff: Table<CurseRow> = NO_ROWS;
  stage_changliang: Table<StageSettings> = NO_ROWS;
  stage_monster: Table<StageMonsterRow> = NO_ROWS;
  stage_zhandou: Table<StageRow> = NO_ROWS;
  stage_zhangjie: Table<ChapterRow> = NO_ROWS;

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

  get_stage_zhandou_by_guanqia(nandu: number, guanqia: number): StageRow | null {
    const found = this.stagesOf(nandu).find((row) => isSame(row.guanqia, guanqia));
    if (!found) console.warn(`没有guaqia数据：${guanqia}`);
    return found ?? null;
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

  get_stage_changliang_ById(id: Cell): StageSettings | null {
    return xlsDataUtils.xls_getMsg(this.stage_changliang as Record<Cell, StageSettings>, id);
  }

  protected takeCurses(table: Table<CurseRow>): void {
    this.stage_buff = joined(this.stage_buff, table, PlainRow);
  }

  protected takeSettings(table: Table<SettingsCells>): void {
    this.stage_changliang = joined(this.stage_changliang, table, StageSettings);
  }

  protected takeMonsters(table: Table<StageMonsterRow>): void {
    this.stage_monster = joined(this.stage_monster, table, PlainRow);
  }

  protected takeStages(table: Table<StageCells>): void {
    this.stage_zhandou = joined(this.stage_zhandou, table, StageRow);
  }

  protected takeChapters(table: Table<ChapterRow>): void {
    this.stage_zhangjie = joined(this.stage_zhangjie, table, PlainRow);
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
