import { stage } from '@/engine/stage';
import { copyText } from '../host/copyText';
import { LoadConst } from '../launch/LoadConst';
import { WebParamInfo } from '../launch/WebParamInfo';
import { use } from '../registry';
import { GameService } from '../services/GameService';
import { equipPart } from './equipParts';
import { GameState } from './GameState';

/** What decides whether a piece of equipment beats the one that is worn. */
export interface EquipRecord {
  entry: number;
  quality: number;
  t2: number;
}

/**
 * The global switches, flags and ids. They lie in files of their own, each building on the one before: `UnreadConst`,
 * `GameIds`, `GameValues`, `GameSettings`, `GameState`.
 */
export class GConst extends GameState {
  /** Takes over what was known before the game module ran. */
  static LoadToMainBridge(): void {
    GConst.DEBUG = LoadConst.DEBUG;
    GConst.STAGE_REAL_WIDTH = LoadConst.STAGE_REAL_WIDTH;
    GConst.STAGE_REAL_HEIGHT = LoadConst.STAGE_REAL_HEIGHT;
    GConst.STAGE_WIDTH = LoadConst.STAGE_WIDTH;
    GConst.STAGE_HEIGHT = LoadConst.STAGE_HEIGHT;
    GConst.IsHttps = LoadConst.IsHttps;
    GConst.IOS_BANSHU = LoadConst.IOS_BANSHU;
    GConst.isFirstInit = LoadConst.isFirstInit;
    GConst.myId = LoadConst.myId;
    GConst.IS_CREATE = LoadConst.IS_CREATE;
    console.log('宽高： ', GConst.STAGE_REAL_WIDTH, GConst.STAGE_REAL_HEIGHT);
  }

  static getEquipPart(type: number): string {
    return equipPart(Number(type));
  }

  /** Divine weapons, souls, elements, vessels, relics and titan pieces: 1 when better than what is worn, else 2. */
  static isZB_Upper(record: EquipRecord): 1 | 2 {
    const row = use('LocalConfig').getItemLInfo(record.entry);
    const fits =
      row?.isShenbing() || row?.isLingHun() || row?.isYuanSu() || row?.isHunQi() || row?.isYiWu() || row?.isTaiTan();
    if (!row || !fits) return 2;
    const type = Number(row.type);
    return GConst.beatsWorn(record, 7, type >= 5101 && type <= 5620 ? type : 0, 1);
  }

  /** The same for sky-god equipment. */
  static isTS_Upper(record: EquipRecord): 1 | 2 {
    const row = use('LocalConfig').getItemLInfo(record.entry);
    if (!row?.isTSEquip()) return 2;
    const type = Number(row.type);
    return GConst.beatsWorn(record, 5, type > 3100 ? type - 1092 : type - 1000, 2);
  }

  static isSS_Upper(record: EquipRecord): 1 | 2 {
    const row = use('LocalConfig').getItemLInfo(record.entry);
    const type = Number(row?.type);
    if (!row?.isSSEquip() || type < 10001 || type > 10008) return 2;
    return GConst.beatsWorn(record, 0, type, 2);
  }

  /** Tells developers that a row or a field is missing. */
  static warnTip(text: string): void {
    if (!GConst.DEBUG_VER_RELEASE || WebParamInfo.APP_VERTYPE >= 2) console.warn(`= > [GConst] ${text}`);
  }

  /** Whether a notch covers the sides of the stage. It can't where black bars lie: they are wider than a notch. */
  static iconOffset(): boolean {
    return WebParamInfo.getInfo().screenTop > 0 && stage.reachesSides;
  }

  /** Copies every data member of the source; methods of the target and its prototype stay as they are. */
  static parseJsonToObj<T extends object>(target: T | null | undefined, source: object | null | undefined): T {
    const record = (target ?? {}) as Record<string, unknown>;
    for (const [key, value] of Object.entries(source ?? {})) {
      if (key === '__proto__' || (typeof record[key] === 'function' && typeof value !== 'function')) continue;
      record[key] = value;
    }
    return record as T;
  }

  /** The values of an object in the order of its members. */
  static parseObjToArr<T>(source: Readonly<Record<string, T>> | T[] | null | undefined): T[] {
    return Array.isArray(source) ? source : Object.values(source ?? {});
  }

  static copyText(text: string): void {
    copyText(text);
  }

  private static beatsWorn(record: EquipRecord, container: number, slot: number, closed: 1 | 2): 1 | 2 {
    const worn = GameService.bag.getContainer(container);
    if (!worn) return closed;
    const piece = worn[slot];
    if (!piece) return 1;
    const power = (one: EquipRecord) => use('LocalConfig').getItemLInfo(one.entry)?.getFight(one.quality, one.t2) ?? 0;
    return Number(piece.l) !== 1 && power(piece) < power(record) ? 1 : 2;
  }
}
