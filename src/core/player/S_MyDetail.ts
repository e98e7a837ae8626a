import type { ByteArray } from '@/engine/ByteArray';
import { PlayerFields } from './PlayerFields';

/** The player's own state as the server reports it, with the server clock. */
export declare class S_MyDetail extends PlayerFields {
  static readonly INFOTYPE_MAP_CITY: 6;
  /** Merges a message; gains show toasts when `quiet` is 0. */
  setDetailByJson(message: object, quiet?: number, level?: unknown): void;
  setServerime(ms: number): void;
  getServerTime(): Date;
  getOpenTime(): Date;
  playCountDown(): void;
  stopCountDown(): void;
  updateTime(): void;
  setNowalk(): void;
  fightup(from: number, to: number): void;
  setDetail(bytes: ByteArray): void;
}
