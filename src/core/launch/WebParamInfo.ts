import { serviceUrl, settings } from '@/core/settings';
import { PlatFromConst } from './PlatFromConst';
import { judgeSystem, type MiniGameApi, page } from './page';
import { ARY_SERVER, isKnownSite } from './services';

/** A record of the server list, as far as the launch record hands it on. */
export interface SelectedServer {
  id: number | string;
  server_id: number | string;
  hefu_id: number | string;
  fu_name: string;
}

// What the query of the launch page may set; "userId" sets `userid`.
// biome-ignore format: one block
const FROM_QUERY = [
  'gameUrl', 'branchRoot', 'banben', 'uid', 'sign', 'channel', 'releaseType', 'debug', 'server', 'plat', 'pf',
  'sdkappid', 'useraccount', 'gameid', 'game_key', 'code', 'callUrl', 'zhekou', 'role', 'appVersion', 'iosTiShen',
] as const;

/** A signature covers these as the launch address spells them. */
const SIGNED = ['uid', 'userId', 'sign'];

/** Values that become part of an address, and what each may be. */
const ADDRESS_PARTS: Readonly<Record<string, (value: string) => boolean>> = {
  gameUrl: isKnownSite,
  branchRoot: isKnownSite,
  server: (value) => /^[\w-]*$/.test(value),
  callUrl: (value) => /^[\w./-]*$/.test(value) && !value.includes('..'),
};

/** A value with a malformed escape stays as it is. */
function decoded(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

/** What the client is given at launch, the switches of this build, and the addresses of the operator's services. */
export class WebParamInfo {
  static readonly APP_VER_BIG = '4.4.6';
  static readonly APP_VER = WebParamInfo.APP_VER_BIG;
  static readonly APP_VER_PACKDATA = '0407';
  /** Time of the build: year, month, day, hour and minute in two digits each. */
  static readonly APP_VER_HEX = 2407241649;
  static APP_VER_TIME_HEX = String(WebParamInfo.APP_VER_HEX);
  /** 1 and above shows the version, 2 and above turns on the debug logs of many classes. */
  static APP_VERTYPE = 0;
  static readonly APP_CRC = settings.appCrc;
  static CRC_KEY = settings.appCrc;
  /** The edition for overseas markets. */
  static VER_HaiWai = settings.overseas;
  static readonly VER_KTX: boolean = false;
  /** Maps are cut into tiles. */
  static readonly VERTYPE_splitMap: boolean = true;
  static readonly USE_MAP_DOWN_LOAD: boolean = true;
  static readonly USE_DOWN_LOAD_AUTO: boolean = true;
  static readonly VER_noLink_debug: boolean = false;
  /** Every resource comes over a secure connection. */
  static IS_H5_VER = false;
  static CDN_folder = 'null';
  static readonly K7APPKEY = settings.k7AppKey;

  static readonly ARY_SERVER = ARY_SERVER;
  private static instance: WebParamInfo | null = null;
  private static newcomer: 0 | 1 | null = null;

  static getInfo(): WebParamInfo {
    return (WebParamInfo.instance ??= new WebParamInfo());
  }

  static get SERVER_KEY(): 'gn_ver2' | 'hw_ver1' {
    return WebParamInfo.VER_HaiWai ? 'hw_ver1' : 'gn_ver2';
  }
  static get SERVER_ROOT(): string {
    return ARY_SERVER[WebParamInfo.SERVER_KEY].root;
  }
  static get SERVER_COUNT(): string {
    return ARY_SERVER[WebParamInfo.SERVER_KEY].count;
  }
  static get SERVER_ASSET(): string {
    return ARY_SERVER[WebParamInfo.SERVER_KEY].asset;
  }
  static get SERVER_CDN_LIST(): string {
    return ARY_SERVER[WebParamInfo.SERVER_KEY].cdnList;
  }

  /** Server time. */
  static get REQ_10032_URL(): string {
    return `${WebParamInfo.SERVER_ROOT}public/index.php/index/Test/get10032`;
  }
  /** Last server of an account. */
  static get GET_LAST_SERVER_URL(): string {
    return `${WebParamInfo.SERVER_ROOT}public/index.php/index/Test/get10033`;
  }
  /** Record of a login. */
  static get REQ_10037_URL(): string {
    return `${WebParamInfo.SERVER_ROOT}public/index.php/index/Index/get10037`;
  }
  static get REQ_LOGIN(): string {
    return `${WebParamInfo.SERVER_ROOT}public/index.php/index/Test/playerland`;
  }
  static get REQ_REGIST(): string {
    return `${WebParamInfo.SERVER_ROOT}public/index.php/index/Test/register`;
  }
  /** Report of a new role. */
  static get LOG_CREATE(): string {
    return `${WebParamInfo.SERVER_COUNT}public/index.php/index/Test/get10040`;
  }
  /** Report of a launch; the platform id follows. */
  static get LOG_TOLOGIN(): string {
    return `${WebParamInfo.SERVER_COUNT}public/index.php/index/Test/get10041?pf=`;
  }
  /** Suggested server; the account id follows. */
  static get LOGIN_MUST_JOIN(): string {
    return `${WebParamInfo.SERVER_ROOT}public/index.php/index/Test/get10033_2?bs=qq3&uid=`;
  }

  /** Version of the newcomer tutorial; the player record tells it. */
  static get VERTYPE_XINSHOU(): 0 | 1 {
    if (WebParamInfo.newcomer === null) console.error('= > [WebParamInfo] VERTYPE_XINSHOU 还没有初始化');
    return WebParamInfo.newcomer ?? 0;
  }
  static get VERTYPE_XINSHOU_init(): boolean {
    return WebParamInfo.newcomer !== null;
  }
  static set_VERTYPE_XINSHOU(value: unknown): void {
    WebParamInfo.newcomer = value ? 1 : 0;
  }

  /** The host's object when the client runs as a mini-game. */
  static get myWinAPI(): MiniGameApi | null {
    return page.myApi ?? null;
  }
  static get isWx(): boolean {
    return WebParamInfo.myWinAPI?.channelUID === 'wx';
  }
  static get isTiktok(): boolean {
    return WebParamInfo.myWinAPI?.channelUID === 'douying';
  }
  static get isWxIos(): boolean {
    return WebParamInfo.isWx && judgeSystem();
  }
  static get isTiktokIos(): boolean {
    return WebParamInfo.isTiktok && judgeSystem();
  }
  static get isBiliBili(): boolean {
    return PlatFromConst.CURRENT_PLATFORM === PlatFromConst.AUTO_OPEN_SERVER_BILIBILI;
  }
  /** The build that a store is reviewing. */
  static get isIosTishen(): boolean {
    const info = WebParamInfo.getInfo();
    return info.releaseType === 'ios' && info.appVersion === info.iosTiShen;
  }

  // Resources.
  /** The resource folder inside the app. Its name in it tells that newer copies may take the place of its files. */
  assetsUrl = 'resource/';
  /** The folder of newer copies and pack files. */
  assetCnd = '';
  CDNVersion: number | string = -1;
  /** The version of the packaged resources. */
  appRVersion: number | string = 1;
  /** Resource key to version. */
  baseVLib: Readonly<Record<string, string | number>> | null = null;
  /** Base of resources while there is no version list. */
  gameUrl = '';
  baseUrl = 'resource/';
  branchRoot = '';
  /** Server lists, notices and review files. */
  gameConfUrl = `${WebParamInfo.SERVER_CDN_LIST}gameConfig/`;
  LOGIN_IOS_ZHUIHUAN = `${serviceUrl(settings.business)}apiExchange/getExchange`;

  // The account and the channel it comes from.
  banben = '1.0.1';
  uid = '';
  userid = '';
  vaildCode = '';
  sign = '';
  channel = '';
  /** "qd" channel kit, "ml" Android app, "ios", "wx" mini-game, "h5" plain web. */
  releaseType = '';
  /** 1 is the test mode: test logins, no channel calls. */
  debug = 1;
  /** Chooses the server list. */
  server = '';
  /** Chooses the login notice. */
  plat = '';
  pf = '';
  sdkappid = '';
  useraccount = '';
  gameid = '';
  game_key = '';
  code = '';
  callUrl = '';
  /** Price factor of recharges. */
  zhekou = '1';
  phone_type = 1;
  isHTTPS = '2';
  invitationId = '';
  /** A mini-game on an iOS device may sell. */
  iosCanPay: boolean | number | string = true;

  // The server and the role.
  current_server_id: number | string = 0;
  select_serverid: number | string = 0;
  hefu_serverid: number | string = 0;
  select_servername = '';
  branch = '';
  sid: number | string = '';
  _currentSelectInfo: SelectedServer | null = null;
  /** The server list as the operator gave it. */
  serverData: object | null = null;
  isFirstLogin = 1;
  /** A role to enter with; -1 for none. */
  role: number | string = -1;
  /** The login component while it lives. */
  _comp: unknown = null;

  // The device and the store's review.
  screenTop = 0;
  appVersion = '0.0';
  iosTiShen = '0.1';
  isShowTishen = '-1';
  isShowTishenBanben = '0.0.0';
  private ios: boolean | null = null;

  get isIOS(): boolean {
    return (this.ios ??= this.releaseType === 'ios');
  }

  /** Reads the launch page's query. Of a key that comes twice the first value stays. */
  parse(search: string): void {
    const start = search.indexOf('?');
    if (start < 0) return;
    const isSigned = /[?&]sign=[^&]/.test(search);
    for (const pair of search
      .slice(start + 1)
      .split('&')
      .reverse()) {
      const [key, value, more] = pair.split('=');
      if (value === undefined || more !== undefined) continue;
      this.take(key!, isSigned && SIGNED.includes(key!) ? value : decoded(value));
    }
    if (this.channel) PlatFromConst.CURRENT_PLATFORM = this.channel;
    if (PlatFromConst.IS_TAPTAP) PlatFromConst.CURRENT_PLATFORM = PlatFromConst.TAPTAP;
  }

  private take(key: string, value: string): void {
    if (key === 'userId') {
      this.userid = value;
      return;
    }
    const name = FROM_QUERY.find((one) => one === key);
    if (!name) return;
    if (name === 'debug') this.debug = Number(value);
    else if (name === 'zhekou') this.zhekou = Number(value) > 0 ? value : '1';
    else if (ADDRESS_PARTS[name]?.(value) ?? true) this[name] = value;
  }
}
