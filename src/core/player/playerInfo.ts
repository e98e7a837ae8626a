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

type Info = Readonly<Record<string, unknown>>;

/** Fields of the player-state record by name; a change brings only those that it concerns. */
export type PlayerState = Info;

/** Messages that the service keeps as they came. */
// biome-ignore format: one block
type Kept =
  1458 | 1459 | 1462 | 1465 | 1466 | 1475 | 1476 | 1481 | 1482 | 1486 | 2012 | 2013 | 2490 | 3150 | 3160 | 3202
  | 3210 | 11301 | 11302 | 11303 | 11704 | 11822 | 11901;

type Num = number | string;

/** With `id` 0 the request asks for the record; any other claims that row. */
interface Claims<Answer> {
  request: { id: number };
  answer: Answer;
}

declare module '../net/messages' {
  interface Messages extends Record<Kept, { answer: Members }> {
    1321: { request: { type: number; newname: string }; answer: SuccessInfo };
    1324: { request: { sex: number }; answer: SuccessInfo };
    /** The role enters the game. */
    1400: { answer: PlayerState };
    1401: { answer: PlayerState };
    /** The heartbeat; the server's time comes back as 1401. */
    1408: { request: Record<never, never> };
    1411: { request: { id: number }; answer: { id: number | string } };
    /** `type` is there when a guide row begins. */
    1412: { request: { id: number; type: number }; answer: { id: number; type?: number } };
    /** `task` 0 asks for the states of the branch-line guide, any other claims that reward. */
    1413: { request: { task: number }; answer: { data: Members } };
    1414: { answer: { skill: number } };
    /** Settings by key; a request with `type` 0 asks for all. */
    1418: { request: { type: number; value: Num | boolean }; answer: Members };
    1430: { answer: { type1: number } };
    1435: { answer: VipInfo };
    /** Red points by key. */
    1441: { answer: Members };
    1437: { request: { index: number } };
    /** The wheel's landing slot, from 1. */
    1470: { answer: { pos: number } };
    1471: { answer: WheelInfo };
    1472: { request: Record<never, never> };
    1474: { request: Record<never, never> };
    1478: { request: { type: number } };
    1480: { answer: object };
    /** A purchase has come in. */
    1745: { answer: { type: number; value: number } };
    1749: { request: { payid: Num; money: number } };
    3151: { request: { type: number; id: number } };
    3152: { request: { id: number } };
    3610: { request: { payid: string; pf: Num; info: string }; answer: { payid: Num; sign: string } };
    11701: { request: { type: number; id: number } };
    11702: { request: { id: number } };
    11703: { request: { type: number; id: number } };
    12406: { request: { type: number }; answer: { violent_per: unknown; list: object } };
    1812: { request: { task: number } };
    1902: {
      request: { channel: number; name: string; msg: string; flag: boolean };
      answer: ChatLine;
      notice: [channel: number, line: ChatLine];
    };
    1930: { answer: { type: number; msg: string }; notice: [type: number, msg: string] };
    2002: Claims<FirstChargeInfo>;
    2407: { answer: { list: unknown[] } };
    2409: {
      request: { id: Num; param: Num };
      answer: { id: number; data: Info };
      notice: [id: number, data: Info];
    };
    2015: Claims<DailyPayInfo>;
    2027: Claims<OnlineGiftInfo>;
    2028: Claims<HistoryPayInfo>;
    2029: Claims<DailyPay30Info>;
    /** `type` 0 asks, 1 and 2 claim the daily reward of the ordinary and of the super card. */
    12255: { request: { type: number }; answer: MonthCardInfo };
    /** `last_time` is when a point of stamina came back last, in seconds. */
    12371: { request: { type: number }; answer: { last_time: number } };
  }
}
