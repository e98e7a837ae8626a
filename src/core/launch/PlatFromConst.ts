import { settings } from '@/core/settings';

/** Ids of the stores, channels and hosts that the client runs on, and the one it runs on now. */
export class PlatFromConst {
  /** Empty for a plain web page. */
  static CURRENT_PLATFORM = '';
  /** The channel within the QQ platform. */
  static CURRENT_PLATFORM_SON = 'index_korvanil';
  /** The channel id that logins and payments send. */
  static CURRENT_USE_CHANNEL = '';

  /** Build for the TapTap store. */
  static readonly IS_TAPTAP: boolean = false;
  /** Build for automatic tests. */
  static readonly AUTO_TEST: boolean = false;

  static readonly AUTO_SERVER = 'code_korvanil_test';
  static readonly AUTO_OPEN_SERVER_TAP = 'index_korvanil';
  static readonly AUTO_OPEN_SERVER_BILIBILI = 'code_korvanil_bilibili';
  static readonly AUTO_OPEN_SERVER_huawei = 'code_korvanil_huawei';
  static readonly IOS = 'ios';
  static readonly TAPTAP = 'taptap';
  static readonly BOLTRAN = 'tavu';
  static readonly QQ = 'qq';
  static readonly TT = 'korvanil_tt';
  static readonly WX: string = PlatFromConst.AUTO_TEST ? PlatFromConst.AUTO_SERVER : 'code_korvanil_wx';
  static readonly SQ = 'korvanil_sq';
  static readonly BILI = 'korvanil_bilibili';
  static readonly XQXQ = 'dowe';
  static readonly QG = 'korvanil_qg';
  static readonly LUPA_MINI = 'lupa_mini';
  static readonly MEQO_GC = 'meqo_gc';

  static readonly APPID = settings.qqAppId;
  static readonly GAME_58HOP = 'rikn';
  static readonly APPID_58HOP = 264;
  static readonly DEBUG_9G = false;

  static dealCurrentChannel(): void {
    const { CURRENT_PLATFORM, QQ, CURRENT_PLATFORM_SON } = PlatFromConst;
    PlatFromConst.CURRENT_USE_CHANNEL = CURRENT_PLATFORM === QQ ? CURRENT_PLATFORM_SON : CURRENT_PLATFORM;
  }
}
