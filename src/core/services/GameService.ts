import type { ByteArray } from '@/engine/ByteArray';
import type { Registry } from '../registry';

type Service<K extends keyof Registry> = Registry[K] extends abstract new (...args: never[]) => infer S ? S : never;

/** The feature services, each made on first use, and the requests that follow the first scene entry. */
export declare class GameService {
  static readonly myDetail: Service<'_MyDetailService'>;
  static readonly gonghui: Service<'_FactionService'>;
  static readonly yuyin: Service<'_YuYinService'>;
  static readonly scene: Service<'_SceneService'>;
  static readonly battle: Service<'_BattleService'>;
  static readonly role: Service<'_RoleService'>;
  static readonly pet: Service<'_PetService'>;
  static readonly bag: Service<'_BagService'>;
  static readonly trade: Service<'_TradeService'>;
  static readonly gongFang: Service<'_GongFangService'>;
  static readonly wxGift: Service<'_WxGiftService'>;
  static readonly guild: Service<'_NewerGuildService'>;
  static readonly zhanyi: Service<'_ZhanYiService'>;
  static readonly copy: Service<'_CopyService'>;
  static readonly trialTower: Service<'_TrialTowerService'>;
  static readonly endless: Service<'_EndlessService'>;
  static readonly party: Service<'_PartyService'>;
  static readonly smallGame: Service<'_SmallGameService'>;
  static readonly paiQian: Service<'_PaiQianService'>;
  static readonly xshd: Service<'_NeweActive'>;
  static readonly BGA: Service<'_BgActivityService'>;
  static readonly treasure: Service<'_TreasureSerivce'>;
  static readonly activity: Service<'_ActivityService'>;
  static readonly mail: Service<'_MailService'>;
  static readonly wenJuan: Service<'_EvaluateService'>;
  static init(): void;
  static reqOther(): void;
  static getServerTime(): number;
  static uintToBooleanArray(value: number, n: number): boolean[];
  static readNumber(bytes: ByteArray): number;
}
