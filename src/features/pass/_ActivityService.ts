import { isPositive, toInt, toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type AnswerOf, Cmd, type Command } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import {
  activityMessages,
  type DrawResult,
  type HandbookInfo,
  type PetDrawResult,
  type PoolInfo,
  type RotatingPassState,
} from './activityMessages';

/** The lowest version type of test builds. */
const TEST_VERSION = 2;

/** The messages of draws, the adventure handbook, pushed gift packs and the rotating pass. */
export class _ActivityService extends serviceWith(activityMessages) {
  static get DEBUG_LOG_zhanling(): boolean {
    return WebParamInfo.APP_VERTYPE >= TEST_VERSION;
  }

  mingyunChoukaInfo: PoolInfo | undefined;
  mingyunChoukaResult: DrawResult | undefined;
  /** The special five-star claim is ready. */
  mingyunChoukaSpRed = false;
  petChoukaInfo: AnswerOf<2626> | null = null;
  petChoukaResult: PetDrawResult | null = null;
  maoxianshouceInfo: HandbookInfo | undefined;
  /** The progress in one kind of handbook task. */
  maoxianshouceRW: AnswerOf<11914> | undefined;
  /** The pushed gift packs; the main city clears `isTuisong` once it has handled them. */
  tuisongLibao: number[] = [];
  isTuisong = false;
  data12860: RotatingPassState | null = null;
  data12861: AnswerOf<12861> | null = null;
  data12862: RotatingPassState | null = null;

  /** What each message changes before it is passed on; null for nothing. */
  private readonly _dicEvt: { readonly [C in Command]?: ((data: AnswerOf<C>) => unknown) | null } = {
    2623: (data) => (this.mingyunChoukaInfo = data),
    2624: (data) => {
      this.mingyunChoukaResult = data;
      // Some servers send the cards as an object.
      if (data?.list) data.list = GConst.parseObjToArr(data.list);
    },
    2625: null,
    2626: (data) => (this.petChoukaInfo = data),
    2627: (data) => {
      this.petChoukaResult = data;
      if (data?.goods) data.goods = GConst.parseObjToArr(data.goods);
    },
    2628: null,
    2629: (data) => this.checkSpecialClaim(data),
    2630: null,
    2631: null,
    11914: (data) => (this.maoxianshouceRW = data),
    12367: (data) => (this.maoxianshouceInfo = data),
    12415: (data) => this.takePushedGifts(data),
    12860: (data) => this.parse_12860(data),
    12861: (data) => this.parse_12861(data),
    12862: (data) => this.parse_12862(data),
  };

  get_12860(): RotatingPassState | null {
    return warnIfNull('data12860', this.data12860);
  }

  get_12861(): AnswerOf<12861> | null {
    return warnIfNull('data12861', this.data12861);
  }

  get_12862(): RotatingPassState | null {
    return warnIfNull('data12862', this.data12862);
  }

  /** The chapter of the last answer, which may be one that the player only browses. */
  getMaoXianCurrentId(): number {
    return toInt(this.maoxianshouceInfo?.zhangjieInfo?.zj_id) || 1;
  }

  /** 1 when a handbook task of the kind that was pushed last can be claimed, else 0. */
  getTaskValue(): number {
    const tasks = this.maoxianshouceInfo?.zhangjieInfo?.list;
    if (!this.maoxianshouceRW || !tasks) return 0;
    const { type, value } = this.maoxianshouceRW;
    const rows = LocalConfig.maoxianshouce_Config.getMaoxianshouceInfo(this.getMaoXianCurrentId(), type);
    const isClaimable = rows.some(
      (row) => toNumber(value) >= toNumber(row.type_rwnum) && toNumber(tasks[row.id]?.rw_lq_type) === 0,
    );
    return isClaimable ? 1 : 0;
  }

  override parseData(cmd: number, type: number, data: unknown): void {
    const parse = this._dicEvt[cmd as Command] as ((data: unknown) => unknown) | null | undefined;
    if (parse === undefined) return;
    parse?.(data);
    if (cmd === 2624) this.announce(Cmd[2624]);
    else super.parseData(cmd, type, data);
  }

  private checkSpecialClaim({ num }: AnswerOf<2629>): void {
    const claim = LocalConfig.huodongInfo.getChouKaSp();
    if (claim) this.mingyunChoukaSpRed = toNumber(num) >= toNumber(claim.ceiling);
  }

  private takePushedGifts({ list }: AnswerOf<12415>): void {
    this.tuisongLibao = GConst.parseObjToArr(list).map(toInt);
    this.isTuisong = true;
    GEvent.event.notifyEvent(GEvent.UPDATE_OPEN_LIBAOTUISONG);
  }

  private parse_12860(state: RotatingPassState): void {
    logPass('parse_12860', state);
    this.takePassState(state);
  }

  private parse_12861(claim: AnswerOf<12861>): void {
    logPass('parse_12861', claim);
    this.data12861 = claim;
  }

  /** Bought experience changes the level, so the answer is the current state too. */
  private parse_12862(state: RotatingPassState): void {
    logPass('parse_12862', state);
    this.data12862 = state;
    if (isPositive(state.qishu)) this.takePassState(state);
  }

  private takePassState(state: RotatingPassState): void {
    this.data12860 = state;
    if (use('JudgeRedPoint_Win').getInstance().judgeZhanLingCicle().redPoint === 1) {
      GameService.myDetail.redP.redPChange(DefConst.RP_ZHANLING_CICLE_JL, 1);
    }
  }
}

function warnIfNull<T>(name: string, record: T | null): T | null {
  if (!record) console.warn(`${name} is null`);
  return record;
}

function logPass(position: string, data: object): void {
  if (_ActivityService.DEBUG_LOG_zhanling)
    console.log('= > [ZhanlingService] cc_socket ', position, JSON.stringify(data));
}
