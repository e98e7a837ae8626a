import { type Cell, isSame, toNumber } from '@/config/archive/cells';
import type { RedPoint } from '@/core/const/DefConst';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { AnyClass } from '@/core/util/AnyClass';
import type { StageRecord, StageState, StageTeam } from '../stageMessages';
import { Curses, type OfferedCurse } from './Curses';
import { layersOf } from './layers';
import { PAGED, type StageTables } from './StageTables';

export const STARS = [1, 2, 3] as const;

/** What the server has told so far, as the records hold it. */
type KnownState = Partial<StageState> & Pick<StageState, 'list'>;

/** Adds the state of a stage event to a class. */
export function withStageState<B extends AnyClass>(Base: B) {
  return class extends Base {
    /** Null before the first query or reply. */
    dataS_State: KnownState | null = null;
    dataS_Curses: Curses | null = null;
    /** By number. */
    dataS_Teams: Readonly<Record<number, StageTeam>> = {};
    /** The form in which the map was opened last: the ways back to it keep that. */
    mapForm = 0;
    /** The difficulty of the next fight. */
    private _nanduSel = 1;

    /** Where its tables are. */
    get tables(): StageTables {
      return this as unknown as StageTables;
    }

    get nanduSel(): number {
      return this._nanduSel;
    }

    /** Each layer of the next fight is fought by a team of its own. */
    get num_team(): number {
      return layersOf(this._nanduSel);
    }

    nanduSet(nandu: number): void {
      this._nanduSel = nandu;
    }

    parse_SC_State(reply: AnswerOf<13200>): void {
      Object.assign(this.get_State(), reply);
    }

    parse_SC_Curses(reply: AnswerOf<13203>): void {
      this.dataS_Curses ??= new Curses(this.tables);
      this.dataS_Curses.take(reply);
    }

    parse_SC_Teams(reply: AnswerOf<13205> | null | undefined): void {
      if (!reply) return;
      this.dataS_Teams = Object.fromEntries(Object.entries(reply).map(([number, team]) => [number, { ...team }]));
    }

    get_State(): KnownState {
      return (this.dataS_State ??= { list: [] });
    }

    get_State_list_by_id(id: Cell): StageRecord | undefined {
      return this.stages().find((stage) => isSame(stage.id, id));
    }

    /** The stage can be fought. */
    checkState_list_unlock(id: Cell): boolean {
      return toNumber(this.get_State_list_by_id(id)?.lock) === 1;
    }

    /** A difficulty opens with its first stage. */
    checkState_list_unlock_by_nandu(nandu: number): boolean {
      return this.stages(nandu).some(({ lock }) => toNumber(lock) === 1);
    }

    /** The stage has been cleared. */
    checkState_pass(id: Cell): boolean {
      return toNumber(this.get_State_list_by_id(id)?.fenshu) > 0;
    }

    /** The stars of a stage; undefined for one without a record. */
    checkState_starNum_by_id(id: Cell): number | undefined {
      const stage = this.get_State_list_by_id(id);
      return stage && this.starsOf(stage);
    }

    checkState_starNum_cur_total_by_nandu(nandu: number): [gained: number, possible: number] {
      const stages = this.stages(nandu);
      const gained =
        toNumber(nandu) === PAGED
          ? toNumber(this.get_State().allstar ?? 0)
          : stages.reduce((sum, stage) => sum + this.starsOf(stage), 0);
      return [gained, STARS.length * stages.length];
    }

    checkState_starNum_by_nandu(nandu: number): number {
      return this.checkState_starNum_cur_total_by_nandu(nandu)[0];
    }

    /** The gift for a star has been claimed. */
    checkState_list_firstGift_get_by_index(id: Cell, star: number): boolean {
      const stage = this.get_State_list_by_id(id);
      return !!stage && isClaimed(stage, star);
    }

    /** The gift for a star has been earned. */
    checkState_list_firstGift_unlock_by_index(id: Cell, star: number): boolean {
      const stage = this.get_State_list_by_id(id);
      return !!stage && this.isEarned(stage, star);
    }

    /** A gift of the stage waits. */
    checkState_gift_get_by_level(id: Cell): boolean {
      const stage = this.get_State_list_by_id(id);
      return !!stage && this.isGiftDue(stage);
    }

    checkState_gift_get_by_nandu(nandu: number): boolean {
      return this.stages(nandu).some((stage) => this.isGiftDue(stage));
    }

    /** The gift of a difficulty's chapter waits. */
    checkState_chapterGet(nandu: number): boolean {
      return toNumber(this.get_State().nandu_list?.[nandu]) === 1;
    }

    /** 0 not earned yet, 1 due, 2 claimed; -1 without a record. */
    checkState_giftState_nandu(nandu: number): number {
      return this.dataS_State ? toNumber(this.dataS_State.nandu_list?.[nandu] ?? 0) : -1;
    }

    /** Lights or clears the red point of the stages' gifts. */
    judgeRedPoint_level(): void {
      const isDue = this.stages().some((stage) => this.isGiftDue(stage));
      GameService.myDetail.redP.redPChange(this.giftBadge, Number(isDue));
    }

    /** Answers whether the curses are known, and asks for them if not. */
    initCurses(): boolean {
      if (!this.dataS_Curses) this.askCurses();
      return this.S_Curses_buff_ready();
    }

    S_Curses_buff_ready(): boolean {
      return this.dataS_Curses !== null;
    }

    S_Curses_buff_my(): OfferedCurse[] {
      return this.dataS_Curses?.getBuff_my() ?? [];
    }

    S_Curses_buff_they(): OfferedCurse[] {
      return this.dataS_Curses?.getBuff_they() ?? [];
    }

    /** The chosen curses. */
    S_Curses_buff(): readonly number[] {
      return this.dataS_Curses?.getBuff() ?? [];
    }

    S_Curses_num_buff(): number {
      return this.dataS_Curses?.numBuff_all() ?? 0;
    }

    S_Curses_num_buff_sel(): number {
      return this.dataS_Curses?.numBuff_sel() ?? 0;
    }

    get_Teams(): Readonly<Record<number, StageTeam>> {
      return this.dataS_Teams;
    }

    /** Whether a character stands in any of the teams. */
    checkTeams_hasJs(id: Cell): boolean {
      return Object.values(this.dataS_Teams).some(({ js }) => Object.values(js ?? {}).some((one) => isSame(one, id)));
    }

    checkTeams_hasPet(id: Cell): boolean {
      return Object.values(this.dataS_Teams).some(({ pet }) => Object.values(pet ?? {}).some((one) => isSame(one, id)));
    }

    /** The red point of its gifts. */
    protected get giftBadge(): RedPoint {
      throw new Error('Told by the class of the event');
    }

    protected askCurses(): void {
      throw new Error('Told by the class of the event');
    }

    private stages(nandu?: number): readonly StageRecord[] {
      const all = Object.values(this.get_State().list);
      return nandu === undefined ? all : all.filter((stage) => isSame(stage.nandu, nandu));
    }

    private starsOf({ fenshu }: StageRecord): number {
      return this.tables.get_stage_changliang_ById(1)?.get_xingji_star(fenshu) ?? 0;
    }

    private isEarned({ fenshu }: StageRecord, star: number): boolean {
      const needed = this.tables.get_stage_changliang_ById(1)?.get_xingji_score(star);
      return needed !== undefined && toNumber(fenshu) >= needed;
    }

    private isGiftDue(stage: StageRecord): boolean {
      return STARS.some((star) => this.isEarned(stage, star) && !isClaimed(stage, star));
    }
  };
}

const isClaimed = (stage: StageRecord, star: number): boolean =>
  toNumber({ 1: stage.gift1, 2: stage.gift2, 3: stage.gift3 }[star]) === 1;

/** The state of either event. */
export class StageEventState extends withStageState(Object) {}
