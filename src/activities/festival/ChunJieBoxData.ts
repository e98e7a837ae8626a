import type { ChargeLadder } from '@/activities/shared/backendMessages';
import { toInt } from '@/config/archive/cells';
import type { BoxChargeRow } from '@/config/tables/huodongRows';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { askForGood } from '@/core/net/sentRequests';
import { GameService } from '@/core/services/GameService';
import { keepAnswers, keeping } from '@/core/services/shared';
import { festivalMessages } from '../shared/festivalMessages';
import { BoxTables } from './BoxTables';
import { ChunJieHuoBiData } from './ChunJieHuoBiData';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The player's festival currencies may have changed. */
    CHUNJIEBOX_UPDATE_HUOBI: [];
  }
}

const ON = '= > [ChunJieBoxData] ';

const ASK = 0;
const ALL_RECHARGES = 1;
const DAY_BY_DAY = 2;
const FREE_PACK = 1;
const FUND = 1;
/** The piggy bank pays out from the day after this one. */
const LAST_SAVING_DAY = 3;

const light = (key: RedPoint, on: boolean) => GameService.myDetail.redP.redPChange(key, Number(on));
const currenciesChanged = () => GEvent.event.notifyEvent(GEvent.CHUNJIEBOX_UPDATE_HUOBI);

/** The state and the tables of the spring festival. Several of its pages are also shown by the box that the server fills. */
export class ChunJieBoxData extends keeping(festivalMessages, BoxTables) {
  private static made: ChunJieBoxData | null = null;
  /** Whether the states of all boxes are still to be asked for. */
  static isAllRed = true;
  /** The steps of each ladder of recharges: both come with one message, which may leave out what hasn't changed. */
  private readonly steps: Record<number, ChargeLadder['list']> = {};

  static get I(): ChunJieBoxData {
    return (this.made ??= new ChunJieBoxData());
  }

  constructor() {
    super();
    // What pays a draw may be taken after the new state has come.
    GEvent.event.regist(GEvent.BGA_YDHD_UPDATE_HUOBI, () => this.get13101() && this.Jude_Dig_Red(), this);
  }

  parse_data_13100(reply: AnswerOf<13100>): void {
    this.refill(13100, reply);
    this.Jude_CunQianGuan_Red();
  }

  parse_data_13101(reply: AnswerOf<13101>): void {
    this.refill(13101, reply);
    currenciesChanged();
    this.Jude_Dig_Red();
  }

  parse_data_13102(reply: AnswerOf<13102>): void {
    this.keep(13102, reply);
  }

  parse_data_13105(reply: AnswerOf<13105>): void {
    this.refill(13105, reply);
  }

  parse_data_13107(reply: AnswerOf<13107>): void {
    const type = toInt(reply.type ?? this.get13107()?.type);
    this.steps[type] = reply.list ??= this.steps[type]!;
    this.refill(13107, reply);
    if (toInt(this.get13107()!.type) === ALL_RECHARGES) this.Judge_BGA_BOX_PAY();
    else this.Judge_BGA_BOX_REPAY();
    currenciesChanged();
  }

  parse_data_13109(reply: AnswerOf<13109>): void {
    this.refill(13109, reply);
    this.Jude_Gift_Red();
    currenciesChanged();
  }

  parse_data_13111(reply: AnswerOf<13111>): void {
    this.refill(13111, reply);
    this.Jude_SignIn_Red();
  }

  parse_data_13112(reply: AnswerOf<13112>): void {
    this.refill(13112, reply);
    this.Jude_JiJin_Red();
  }

  parse_data_13114(reply: AnswerOf<13114>): void {
    this.refill(13114, reply);
  }

  /** The rewards for all recharges together. */
  Judge_BGA_BOX_PAY(): void {
    const isFree = ({ price }: BoxChargeRow) => toInt(price) === 0;
    this.judgeRecharges(ALL_RECHARGES, DefConst.CJHD_5_LCMB, isFree);
  }

  /** The rewards for recharging day by day. */
  Judge_BGA_BOX_REPAY(): void {
    const isFree = ({ number }: BoxChargeRow) => toInt(number) === 0;
    this.judgeRecharges(DAY_BY_DAY, DefConst.CJHD_4_LCRX, isFree);
  }

  Jude_SignIn_Red(): void {
    const record = this.get13111();
    const isDue = Object.entries(record?.list ?? {}).some(
      ([day, state]) => Number(day) <= Number(record!.day) && toInt(state) === 0,
    );
    light(DefConst.CJHD_1_MRQF, isDue);
  }

  /** A draw that the player can pay, or a reward for the draws so far. */
  Jude_Dig_Red(): void {
    const record = this.get13101();
    const rows = this.getRedBoxDigGiftArr();
    const tooFar = rows.findIndex(({ number }) => Number(number) > Number(record?.count));
    const reached = record ? rows.slice(0, tooFar < 0 ? rows.length : tooFar) : [];
    const isDue = reached.some((_, place) => toInt(record!.count_list?.[place]?.status) === 0);
    light(DefConst.CJHD_3_KYFD, isDue || ChunJieHuoBiData.I.getHuoBiByBag(ChunJieHuoBiData.CHUNJIECHOUJIANG) > 0);
  }

  Jude_Gift_Red(): void {
    light(DefConst.CJHD_6_FDHL, Number(this.get13109()?.list?.[FREE_PACK]?.num) >= 1);
  }

  Jude_CunQianGuan_Red(): void {
    const record = this.get13100();
    if (!record) return;
    const { free, day, times, ht_cjhd_tzhk_ingot: saved } = record;
    const parts = Number(day) - LAST_SAVING_DAY;
    light(DefConst.CJHD_7_TZHK, toInt(free) === 0 || (parts > 0 && Number(saved) > 0 && parts > Number(times)));
  }

  /** The rewards of the free track, and of the first one that is paid. */
  Jude_JiJin_Red(): void {
    const record = this.get13112();
    if (!record || toInt(record.open) === 0) return;
    const fund = record.list?.[FUND];
    const tracks = toInt(fund?.payid?.[2]) === 1 ? [1, 2] : [1];
    const isDue = Object.entries(fund?.reward ?? {}).some(
      ([level, claimed]) => Number(level) <= Number(fund!.level) && tracks.some((track) => toInt(claimed[track]) === 0),
    );
    light(DefConst.CJHD_8_ASZM, isDue);
  }

  /** Asks for the state of every page of the boxes, once: their red points are right before a window opens. */
  Jude_All_Red(): void {
    if (!ChunJieBoxData.isAllRed) return;
    ChunJieBoxData.isAllRed = false;
    const { BGA, xshd } = GameService;
    askForGood(() => {
      BGA.req13111(ASK);
      BGA.req13101();
      BGA.req13109();
      BGA.req13100(ASK);
      BGA.req13112();
      BGA.req13107(ALL_RECHARGES);
      BGA.req13107(DAY_BY_DAY);
      BGA.req13020();
      xshd.req13038();
      BGA.req13036();
      BGA.req13034(ALL_RECHARGES);
      BGA.req13034(DAY_BY_DAY);
      BGA.req12710();
      BGA.req13221();
    });
  }

  private judgeRecharges(type: number, key: RedPoint, isFree: (row: BoxChargeRow) => boolean): void {
    const record: ChargeLadder | null = this.get13107();
    const rows = this.getRedBoxPayArr(type);
    if (!record || !rows) {
      console.warn(`${ON}累充数据为空`, type);
      return;
    }
    let free: { num?: number } | undefined;
    let isDue = false;
    for (const row of rows) {
      const entry = record.list?.[row.id];
      if (!entry) {
        if (type === DAY_BY_DAY) console.error(`${ON}连充有一项为空`, row.id);
        continue;
      }
      if (isFree(row)) free = entry;
      isDue ||= toInt(entry.status) === 1;
    }
    light(key, isDue || Number(free?.num) > 0);
  }
}

keepAnswers(festivalMessages, () => ChunJieBoxData.I, {
  13100: (reply) => ChunJieBoxData.I.parse_data_13100(reply),
  13101: (reply) => ChunJieBoxData.I.parse_data_13101(reply),
  13102: (reply) => ChunJieBoxData.I.parse_data_13102(reply),
  13105: (reply) => ChunJieBoxData.I.parse_data_13105(reply),
  13107: (reply) => ChunJieBoxData.I.parse_data_13107(reply),
  13109: (reply) => ChunJieBoxData.I.parse_data_13109(reply),
  13111: (reply) => ChunJieBoxData.I.parse_data_13111(reply),
  13112: (reply) => ChunJieBoxData.I.parse_data_13112(reply),
  13114: (reply) => ChunJieBoxData.I.parse_data_13114(reply),
});
