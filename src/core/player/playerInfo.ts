/** What the server tells about the small features around the player, as far as windows read it. */

/** States by row id or position. */
type States = Readonly<Record<number, number>>;

export interface VipInfo {
  viplevel: number | string;
  /** Claims by level - 1; 0 is open. */
  list: States;
  /** Paid so far, in hundredths. */
  pay_ingot: number;
}

export interface MonthCardInfo {
  /** End of the ordinary card in seconds of the server clock. */
  putong: number;
  putong_get: number;
  /** 1: owns the super card. */
  chaoji: number;
  chaoji_get: number;
  yueka_double: number;
}

export interface FirstChargeInfo {
  /** Below 1: nothing paid yet. */
  shouchong: number;
  /** Days of the gift reached. */
  scDay: number;
  [claimed: `sclibao_${number}`]: number;
}

export interface SeasonPassInfo {
  level: number;
  levelExp: number;
  curExp: number;
  isVIP: number;
  cycle: number;
  jinchang: number;
  /** Seconds left; 0 or less without a season. */
  endTime: number;
  /** Free and golden claim of a level, "0|1". */
  [claims: `scgift_${string}`]: string;
}

export interface DailyPayInfo {
  pay: number;
  status: States;
}

export interface DailyPay30Info {
  days: number;
  type: number;
  rem: number;
  list: States;
}

export interface HistoryPayInfo {
  list: States;
  pay_ingot_ldhd: number;
}

export interface OnlineGiftInfo {
  /** Seconds played. */
  online_time: number;
  list: States;
}

export interface WheelInfo {
  /** One element for each recharge tier that is reached, joined by commas. */
  jljf_list?: string | number;
  hhzp_ingot: number;
  jifen: number;
  type: number;
  get_list: States;
}

export interface SuccessInfo {
  success: number;
}

/** One line of the chat, as the server sends it. */
export interface ChatLine {
  channel: number;
  name: string;
  vip: number;
  server_id?: number | string;
  id?: number | string;
  msg: string;
}

/** A feature with numbered members, such as `hflcday_1`. */
export type Members = Record<string, number>;

/** With `id` 0 the request asks for the record; any other claims that row. */
interface Claims<Answer> {
  request: { id: number };
  answer: Answer;
}

declare module '../net/messages' {
  interface Messages {
    1435: { answer: VipInfo };
    1437: { request: { index: number } };
    /** The wheel's landing slot, from 1. */
    1470: { answer: { pos: number } };
    1471: { answer: WheelInfo };
    1472: { request: Record<never, never> };
    1474: { request: Record<never, never> };
    1478: { request: { type: number } };
    1480: { answer: object };
    2002: Claims<FirstChargeInfo>;
    2015: Claims<DailyPayInfo>;
    2027: Claims<OnlineGiftInfo>;
    2028: Claims<HistoryPayInfo>;
    2029: Claims<DailyPay30Info>;
    /** `type` 0 asks, 1 and 2 claim the daily reward of the ordinary and of the super card. */
    12255: { request: { type: number }; answer: MonthCardInfo };
  }
}
