/*
 * Gathers as static methods the calls that leave for the host shell and the channel kits, plus a
 * few decisions that rest on launch values: picture addresses, the iOS version, payment on iOS and
 * the overseas edition. Requests go out by `callBridge`, by `postToShell`, or through functions on
 * `page`, many of which are optional and then do nothing when absent. The login methods return
 * nothing, so a login's result has to arrive by another path. Loading the module also registers
 * the class, which lets other code find it through the registry.
 */
import { callBridge, callPage, postToShell } from '@/core/host/shell';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { userAgent } from '@/core/launch/page';
import { ARY_SERVER } from '@/core/launch/services';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { askOperator, readObject } from '@/core/net/operator';
import { type Provided, provide, tryUse } from '@/core/registry';
import { FilterWordConfig } from '@/core/text/FilterWordConfig';
import { random } from '@/engine/random';
import { page } from '../page/values';
import { ZipPacks } from './ZipPacks';

declare module '@/core/launch/page' {
  interface PageValues {
    /** The shell of the Android test build. */
    AndroidQuick?: { initNotifier(): void; loginQuick(): void };
  }
}

/**
 * Asked for at each use, not kept from load, so each method sees the launch values as they are at
 * that moment.
 */
const info = (): WebParamInfo => WebParamInfo.getInfo();

/** The bridge to the host shell and to the kits of the channels. */
export class ConfigUtil extends ZipPacks {
  /** Tests the names and texts that players choose. */
  static readonly mFilterWord = new FilterWordConfig();

  /**
   * Kinds other than "filter" are ignored without a message. The cast checks nothing, so the
   * caller must pass a list of strings.
   */
  static parseConfig(kind: string, data: unknown): void {
    if (kind === 'filter') ConfigUtil.mFilterWord.parseData(data as string[]);
  }

  /** A picture of a module that code loads: from the module's pack, where packs run and hold the newest copy. */
  static getModuleSkin2(module: string, file: string): string {
    const path = `${module}/${file}`;
    const rules = tryUse('GameLoad');
    // A file that the CDN rules list never comes from the pack. For module "bag" and file "a.png"
    // the question is about "resource/module_korvanil/bag/a.png"; if it is not listed and packs of
    // modules are on, the address is built from "module_zip_kvl/bag/a.png". Before `GameLoad` is
    // registered, the plain asset address is used.
    const inPack = ConfigUtil.sdk_canzip_mdu && rules && !rules.hasCdn(`resource/module_korvanil/${path}`);
    return inPack ? rules.url_cdn(`module_zip_kvl/${path}`) : `${info().assetsUrl}module_korvanil/${path}`;
  }

  static initQuick(code: string, key: string): void {
    page.initQuick?.(code, key);
  }
  static initQuickMini(code: string, key: string): void {
    page.initQuick?.(code, key);
  }
  static loginQuick(): void {
    page.loginQuick?.();
  }
  static loginQuickMini(): void {
    page.loginQuick?.();
  }

  static initQuickCeshi(): void {
    page.AndroidQuick?.initNotifier();
  }
  static loginQuickCeshi(): void {
    console.log('loginQuickCeshi  quick调登录框');
    page.AndroidQuick?.loginQuick();
  }

  static initQuickMEQO(): void {
    if (!page.Q4SDK) return;
    callBridge('init');
    console.log('initQuickMEQO Q4SDK init ');
  }
  static quitQuickMEQO(): void {
    callBridge('quitGame');
  }
  /**
   * True when the page has no `Q4SDK`, so a caller must read the result as "absent".
   */
  static checkQ4SDK(): boolean {
    return !page.Q4SDK;
  }

  static initIOSMEQO(): void {
    postToShell('initSDK', 'initSDK');
    ConfigUtil.IOSSDKLog('initSDK==============');
  }
  static IOSSDKLog(text: string): void {
    postToShell('SDKLog', text);
  }

  /** The app's own login; the answer comes as the stage event "loginiosevent". */
  static loginSDK(): void {
    const { releaseType } = info();
    if (releaseType === 'ios') postToShell('login', '');
    if (releaseType === 'ml') callBridge('login');
  }

  /**
   * Arguments count by position: the second and third are taken only to keep the later ones in
   * place, and are dropped. Money and VIP level go out as "1" for every role.
   */
  static submitIOSRoleInfo(
    type: unknown,
    _second: unknown,
    _third: unknown,
    roleID: unknown,
    roleName: unknown,
    roleLevel: unknown,
    serverID: unknown,
    serverName: unknown,
  ): void {
    if (info().debug === 1) return;
    const role = { type, serverID, serverName, roleID, roleName, roleLevel, moneyNumber: '1', vipLevel: '1' };
    postToShell('submitData', role);
  }

  static huanjuLogin(): void {
    const { sdkappid, pf, useraccount, select_serverid } = info();
    callPage('loginTumbelo', sdkappid, pf, useraccount, select_serverid, '');
  }

  static add7KJs(): void {
    const { userid, vaildCode } = info();
    if (callPage('login7K', userid, WebParamInfo.K7APPKEY, vaildCode)) console.log('7k load js 1111');
  }

  /** "14.2.1"; empty on other devices. */
  static getIOSVersion(): string {
    // "CPU iPhone OS 14_2_1 like Mac OS X" is lowered first, then yields "14_2_1". The pattern
    // needs the word "iphone", so an iPad that reports "CPU OS" gives an empty text.
    const version = /cpu iphone os (.*?) like mac os/.exec(userAgent().toLowerCase())?.[1] ?? '';
    return version.replaceAll('_', '.');
  }

  static isIOS14(): boolean {
    if (info().debug === 1 || info().releaseType !== 'ios') return false;
    // Holds for later versions too: "17.0" gives 17. An empty version gives NaN, which fails the
    // comparison.
    return Number.parseInt(ConfigUtil.getIOSVersion(), 10) >= 14;
  }

  /** Stores decide whether a mini-game may sell on iOS, for the version that they have reviewed. */
  static isIosCanPay(): void {
    if (!WebParamInfo.myWinAPI) return;
    const file = page.mirevo?.mCode === 1 ? 'korvanil_wx.json' : 'korvanil_tt.json';
    const url = `${ARY_SERVER.gn_ver2.cdnList}gameConfig/config/tishen_xuanze/${file}?${random()}`;
    askOperator(url, {}, ({ ok, text }) => {
      const review = ok ? readObject<{ iosCanPay: boolean; CDNVersion: string }>(text) : null;
      // Only the leading whole numbers are compared, so "12.7" matches 12. Text without a number
      // gives NaN, which equals nothing, and `iosCanPay` then keeps its former value, as it does
      // after a failed request.
      if (review && whole(review.CDNVersion) === whole(page.gVer)) info().iosCanPay = review.iosCanPay!;
    });
  }

  /** The edition for overseas markets. */
  static isHaiwai(): boolean {
    if (!WebParamInfo.VER_HaiWai) return false;
    const { CURRENT_USE_CHANNEL } = PlatFromConst;
    const known = ['code_korvanil_haiwai', 'code_korvanil_ios_cht'].includes(CURRENT_USE_CHANNEL);
    if (!known && !info().assetsUrl.includes('https://')) {
      console.log(`= > [ConfigUtil] 海外版有个不认识的服务器类别${CURRENT_USE_CHANNEL}`);
    }
    return true;
  }
}

const whole = (value: unknown): number => Number.parseInt(String(value), 10);

/**
 * Runs on load, so `tryUse` can find the class only after this module has been imported.
 */
const classes = provide({ ConfigUtil });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
