/*
 * Extends the shared boss event with treasures. Requests for them leave through send() as message
 * 12777, and the answer returns through keepReplies() to keepTreasures(), which stores the list,
 * copies the worn id into the state record and then raises the event. Names, fees and prices come
 * from the parsed table, so they are empty or zero until parse_hd_ljzc_baoqi() has run. One shared
 * instance, made on first use, holds it all.
 */
import type { Cell } from '@/config/archive/cells';
import { isValid, NO_ROWS, subset, type Table } from '@/config/archive/store';
import { raise } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { keepReplies } from '@/core/services/shared';
import { clock } from '@/engine/clock';
import { LingJianConst } from '../LingJianConst';
import { LING_JIAN } from '../profiles';
import type { Treasure } from '../summonMessages';
import { S_ljzc_12770 } from './records';
import { type Boss, SummonData } from './SummonData';
import { effectsOf, type ParsedTreasure, parseTreasure, recyclingValue, type TreasureRow } from './treasures';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The player's treasures have come. */
    LJZC_BAOQU_FLASH: [];
  }
}

const COOLING = 2000;
const UNANSWERED = -2;

/** The event of the gods, with the player's treasures. */
export class LingJianData extends SummonData {
  private static made: LingJianData | null = null;

  static get I(): LingJianData {
    return (this.made ??= new LingJianData());
  }

  readonly huodong_id = LING_JIAN.id;
  /** The treasures with the one that is worn; null before the first answer. */
  data_12777: AnswerOf<12777> | null = null;
  /** The raw table. */
  xls_hd_ljzc_baoqi: Table<TreasureRow> = NO_ROWS;
  /**
   * Under the same keys as the raw table, but valid rows only.
   */
  private parsed: Record<Cell, ParsedTreasure> = {};
  /** The treasure in the workshop's slot for appraisals. */
  _curSel_ident: number = LingJianConst.BAOQI_status_nosel;
  /**
   * Minus infinity makes the first check come out as not cooling, whatever the clock shows.
   */
  private time_lastCall = Number.NEGATIVE_INFINITY;

  /**
   * The record also goes to the base class as its state, so both names mean one object and a write
   * through either shows in the other.
   */
  constructor(readonly data_12770 = new S_ljzc_12770()) {
    super(LING_JIAN, 'ljzc', data_12770);
  }

  parse_hd_ljzc_baoqi(table: Table<TreasureRow>): void {
    this.xls_hd_ljzc_baoqi = table;
    // Started afresh, so rows that a newer table no longer has don't linger.
    this.parsed = {};
    const rows = subset(table, isValid);
    for (const key in rows) this.parsed[key] = parseTreasure(rows[key]!);
  }

  keys_xls_hd_ljzc_nandu(): number[] {
    return this.difficultyIds();
  }

  xls_hd_ljzc_changliang_longgu(): string {
    return String(this.changliang()?.longgu ?? '');
  }

  lunhuan_today(): Boss | null {
    return this.bossToday();
  }

  /** The boss that is there, or today's. */
  name_monster_lunhuan(): string {
    return (this.hasMonster() ? this.bossSummoned() : this.bossToday())?.name ?? LingJianConst.MONSTER_NAME;
  }

  checkEnd_huodong(): boolean {
    return this.checkEnd();
  }

  /** The last summon was a moment ago. */
  override get isCooling(): boolean {
    return clock.now - this.time_lastCall < COOLING;
  }

  /**
   * fu_toCall_again() comes through here too, so replacing a boss starts the same pause.
   */
  override fu_toCall(): void {
    super.fu_toCall();
    this.time_lastCall = clock.now;
  }

  // The bar that counts bosses

  numT_jsjd(): number {
    return Number(this.changliang()?.jsjd ?? 0);
  }

  _12770_ljzc_boss_num(): number {
    return Number(this.data_12770.ljzc_boss_num);
  }

  // Treasures

  keepTreasures(message: AnswerOf<12777>): void {
    this.data_12777 = message;
    // Keeps the state record in step with the list; the event follows last, so listeners read
    // matching ids from both.
    this.data_12770.ljzc_baoqi_id = Number(message.baoqi_id);
    raise('LJZC_BAOQU_FLASH');
  }

  _12775_baoqi(): number {
    // The base class knows only the common result type; the count of treasures exists in this
    // event's message. No result counts as 0.
    return Number((this.result as AnswerOf<12775> | null)?.baoqi ?? 0);
  }

  override rewards(): AnswerOf<12775>['jiangli'] {
    const num = this._12775_baoqi();
    // Treasures arrive as a bare count, so they are turned into an item: a count of 2 adds one
    // entry with num 2 at the end.
    return num > 0 ? [...this.jiangli(), { id: LingJianConst.ID_ITEM_BAOQI, num }] : this.jiangli();
  }

  _12770_ljzc_baoqi_curWear(): number {
    return Number(this.data_12770.ljzc_baoqi_id);
  }

  /** The state may tell of another treasure than the last list; it is the newer one. */
  _12770_ljzc_baoqi_curWear_fix(): void {
    // Builds a new object, so a reference taken earlier keeps its old id. Before the first list
    // there is nothing to correct.
    if (this.data_12777) this.data_12777 = { ...this.data_12777, baoqi_id: this._12770_ljzc_baoqi_curWear() };
  }

  /** By instance id; null before the first answer. */
  _12777_ljzc_baoqi(): Readonly<Record<number, Treasure>> | null {
    return this.data_12777?.list ?? null;
  }

  _12777_ljzc_baoqi_byID(id: Cell): Treasure | null {
    return this.data_12777?.list[Number(id)] ?? null;
  }

  /** The worn treasure: -1 for none, -2 before the first answer. */
  _12777_ljzc_baoqi_curWear(): number {
    return this.data_12777 ? Number(this.data_12777.baoqi_id) : UNANSWERED;
  }

  evt_ask(): void {
    this.send(LingJianConst.BAOQI_cmd_0_ask);
  }

  evt_wear(id: number): void {
    this.send(LingJianConst.BAOQI_cmd_1_wear, [id]);
  }

  evt_wearOff(): void {
    this.send(LingJianConst.BAOQI_cmd_5_cancel);
  }

  /** Appraises treasures. */
  evt_ident(ids: readonly number[]): void {
    this.send(LingJianConst.BAOQI_cmd_2_ident, ids);
  }

  /** Recycles treasures. */
  evt_sell(ids: readonly number[]): void {
    this.send(LingJianConst.BAOQI_cmd_3_sell, ids);
  }

  /** The player has looked at these. */
  evt_detail(ids: readonly number[]): void {
    this.send(LingJianConst.BAOQI_cmd_4_detail, ids);
  }

  evt_wasIdent(id: Cell): boolean {
    // An unknown id gives NaN, which counts as not appraised.
    return Number(this._12777_ljzc_baoqi_byID(id)?.open) === 1;
  }

  /** The fee of an appraisal. */
  cost_ident(row: Cell): [item: number, count: number] {
    // Parts "5" and "20" give [5, 20]; an unknown row gives [0, 0].
    const [item = 0, count = 0] = (this.parsed[row]?.jdfy ?? []).map(Number);
    return [item, count];
  }

  cost_sell(row: Cell, quality: number, damage: number): number {
    return recyclingValue(this.parsed[row]?.price ?? [], Number(quality), Number(damage));
  }

  init_baoqi_select(): void {
    this._curSel_ident = LingJianConst.BAOQI_status_nosel;
  }

  xls_hd_ljzc_baoqi_parse(row: Cell): ParsedTreasure | null {
    return this.parsed[row] ?? null;
  }

  xls_hd_ljzc_baoqi_icon(row: Cell, open: number): string {
    // The flag open serves as the index, 1 being the appraised look, as in evt_wasIdent().
    return this.parsed[row]?.icon[open] ?? '';
  }

  xls_hd_ljzc_baoqi_name(row: Cell, open: number): string {
    return this.parsed[row]?.name[open] ?? '';
  }

  /** What an appraised treasure does, with its numbers for that quality. */
  xls_hd_ljzc_baoqi_des2(row: Cell, quality: number): string {
    const text = this.parsed[row]?.text2[1];
    if (!text) return '===';
    const values = effectsOf(this.xls_hd_ljzc_baoqi[row]?.growth, Number(quality));
    // X, Y and Z take the values in order: "+X, +Y" with 5 and 8 becomes "+5, +8". Only a letter's
    // first occurrence is replaced, and one without a value stays.
    return [...'XYZ'].reduce((filled, letter, i) => {
      const value = values[i];
      return value === undefined ? filled : filled.replace(letter, String(value));
    }, text);
  }

  /**
   * Requests that concern no particular treasure, such as asking or taking off, send an empty
   * list.
   */
  private send(type: number, ids: readonly number[] = []): void {
    GameService.party.req_12777(type, ids);
  }
}

// The instance is looked up when a reply comes, not while the module loads. Replies 12771 and
// 12772 only mark the request as answered and ask for the state, which then shows whether anything
// changed.
keepReplies({
  12770: (state) => LingJianData.I.keepState(state),
  12771: () => LingJianData.I.keepAnswer(),
  12772: () => LingJianData.I.keepAnswer(),
  12775: (result) => LingJianData.I.keepResult(result),
  12777: (message) => LingJianData.I.keepTreasures(message),
});
