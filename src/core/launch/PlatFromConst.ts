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

  // Stores and channels. Their ids come with the launch query, and `CURRENT_PLATFORM` is compared with them.
  /** The server for tests; builds for automatic tests run on it. */
  static readonly AUTO_SERVER = 'code_korvanil_test';
  /** The TapTap channel. Mini-games name it to the chat, whatever their host. */
  static readonly AUTO_OPEN_SERVER_TAP = 'index_korvanil';
  /** Pays through its own kit, hides links out of the game, and may ban notices. */
  static readonly AUTO_OPEN_SERVER_BILIBILI = 'code_korvanil_bilibili';
  /** Pays through the app's shell, and may ban notices. */
  static readonly AUTO_OPEN_SERVER_huawei = 'code_korvanil_huawei';
  /** The app for iOS: the player types an account, with the password of the settings. */
  static readonly IOS = 'ios';
  /** The app of the TapTap store: the player types an account, which is remembered. */
  static readonly TAPTAP = 'taptap';
  /** Payments go through the kit of this partner. */
  static readonly BOLTRAN = 'tavu';
  /** Logins, payments and the chat name the channel within it too. */
  static readonly QQ = 'qq';
  /** This partner hears of new roles, and takes payments itself. */
  static readonly XQXQ = 'dowe';

  // Hosts of mini-games.
  /** TikTok: players prove their age before they play. */
  static readonly TT = 'korvanil_tt';
  /** WeChat: its host gives all launch parameters, and the query isn't read. */
  static readonly WX: string = PlatFromConst.AUTO_TEST ? PlatFromConst.AUTO_SERVER : 'code_korvanil_wx';
  /** Two hosts with ways of their own to copy and to share. */
  static readonly SQ = 'korvanil_sq';
  static readonly QG = 'korvanil_qg';

  // Nothing reads these.
  static readonly BILI = 'korvanil_bilibili';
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
