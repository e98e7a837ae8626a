/** By "scrw_" and the task id: the value for the task's text and the progress, "5|3". */
export type TaskProgress = Record<`scrw_${string}`, string>;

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
