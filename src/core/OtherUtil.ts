import type { Callback } from '@/engine/events';
import { ItemCells } from './widgets/ItemCells';

/** The answer to "may this module open": `info` is the lock row. */
export interface LockDecision {
  flag: boolean;
  info: LockRow;
}

export interface LockRow {
  id: number;
  type: number;
  activation: string;
  open: string | number;
  openeffect: string | number;
  openlevel: number;
  zhihuitxt: string;
  shield: number;
}

/** Checks of locks, guides and activity times, and the texts and scores that go with them. */
export declare class OtherUtil extends ItemCells {
  static calcSuoOne(moduleKey: string, params?: unknown): LockDecision | null;
  static calcSuo(): void;
  static isExplainiconOpen(guideId: number): boolean;
  static setGuide(kind: number, value: string, callback?: Callback | null, receiver?: object | null): void;
  static calcInitGuide(itemId: number, callback?: Callback | null, receiver?: object | null): void;
  static loadModuleRes(
    moduleKey: string,
    params?: unknown,
    showLoading?: boolean,
    hideCity?: boolean,
  ): number | undefined;
  static getTimeName(ms: number, style: number): string;
  static turnStampToTime(ms: number, style?: number): string | undefined;
  /** Whole days since the server opened. */
  static calcOpenserverTime(): number;
  static isCanget(kind: number, startDate: string, lastDate: string): boolean;
  static CheckActivityValidity_DLHD(): number;
  static CheckActivityValidity_KRMD(): boolean;
  static checkValidity(time1: string | number, time2: string | number): boolean;
  static transformTamps(time: string | number): number;
  static compareTime1(a: number, b: number): boolean;
  /** Whole seconds left to an end time of the server clock, 0 once it has passed. */
  static timeLeaveSecond(end: number): number;
  static timeLeaveStr(end: number): string;
  static timeLeaveStr2(end: number): string;
  static timeLeaveStrShort(end: number): string;
  static GetDIFDay(end: number): number;
  static isOpenSGZF(): boolean;
  static allZhanli(...values: (number | string)[]): number;
  static getOtherFight(maxdc: number, maxdef: number, maxhp: number, crit: number): number;
}
