/*
 * Puts functions on the page through which the app's shell, the channel kit and the client reach
 * each other. What comes in from outside is passed on as a stage event with its content in `data`;
 * what the client asks for goes to the kit, and nothing happens where no kit is present. Importing
 * the module is enough to install them all.
 */
import { getBytes } from './requests';
import { page } from './values';

/** What the channel kit hands to its callbacks. */
export interface QuickAnswer {
  status: boolean;
  data?: { uid?: string };
  message?: string;
}

type Text = string | number;
type QuickCallback = (answer: QuickAnswer) => void;

declare module '@/core/launch/page' {
  interface PageValues {
    // Called by the app's shell, or offered to it and to the page.
    callJS?(text: string): void;
    loginNotifierQ4SDK?(uid: string, packageName?: string): void;
    loginTest?(): void;
    getAssetCnd?(): unknown;
    getCDNVersion?(): unknown;
    getRVersion?(): unknown;
    loadCDN?(url: string, done: (text: string) => void, failed?: () => void): void;

    // The channel kit, where a channel brings it, and what the client calls of it.
    QuickSDK?: {
      init(code: string, key: string, isDebug: boolean, done: () => void): void;
      login(done: QuickCallback): void;
      logout(done: () => void): void;
      pay(order: string, done: () => void): void;
      uploadGameRoleInfo(role: string, done: () => void): void;
      setLogoutNotification(told: () => void): void;
      setSwitchAccountNotification(told: QuickCallback): void;
    };
    initQuick?(code: string, key: string): void;
    loginQuick?(): void;
    logoutQuick?(): void;
    payQuick?(
      orderId: Text,
      uid: Text,
      productId: Text,
      productName: string,
      money: Text,
      roleId: Text,
      roleName: string,
      serverId: Text,
      passThrough: string,
      serverName: string,
      productCode?: string,
      callbackUrl?: string,
    ): void;
    updateRoleInfo?(
      isCreate: boolean,
      balance: Text,
      createTime: Text,
      roleId: Text,
      roleName: string,
      level: Text,
      serverId: Text,
      vipLevel: Text,
      serverName: string,
    ): void;
  }
}

/** The functions on the page that the app's shell calls, and the client's way to the channel kit. */

const raise = (event: string, data: unknown): void => void page.stage?.emit(event, { data });
/**
 * Reaches only a shell that offers the SDKLog handler; elsewhere the text is dropped.
 */
const log = (text: string): void => page.webkit?.messageHandlers?.SDKLog?.postMessage(text);
const ignore = (): void => {};

const functions: Partial<typeof page> = {
  callJS(text) {
    console.log('callJS', text);
    // Without a stage on the page the event is lost, as nothing keeps it for later.
    raise('callJSEvent', text);
    console.log('callJS end', text);
  },
  loginNotifierQ4SDK(uid) {
    log(`loginNotifierQ4SDK   uid:${uid}`);
    raise('loginiosevent', uid);
  },
  loginTest: () => log('loginTest'),
  // The shell's object is looked up at each call, so it may arrive after this module. An empty
  // answer makes the launch page take its default '2'.
  getAssetCnd: () => page.Q4SDK?.getAssetCnd?.() ?? '',
  getCDNVersion: () => page.Q4SDK?.getCDNVersion?.() ?? '',
  getRVersion: () => page.Q4SDK?.getRVersion?.() ?? '',

  loadCDN: (url, done, failed) => getBytes(url, (bytes) => done(new TextDecoder().decode(bytes)), failed),

  initQuick(code, key) {
    page.QuickSDK?.init(code, key, true, () => console.log('init success'));
    // A logout loads the whole page anew, so the client starts over without the former player's
    // state.
    page.QuickSDK?.setLogoutNotification(() => location.reload());
  },
  loginQuick() {
    page.QuickSDK?.login((answer) => raise(answer.status ? 'getQuickLogin' : 'getQuickLoginFail', answer));
    // Registered with each login. A failed switch raises nothing, unlike a failed login, which has
    // its own event.
    page.QuickSDK?.setSwitchAccountNotification((answer) => answer.status && raise('getQuickChangeLogin', answer));
  },
  logoutQuick: () => page.QuickSDK?.logout(ignore),

  // Arguments count by position, and their names here are those of the kit's order. `rest` begins
  // at the tenth, the server's name; the two optional ones after it drop out of the JSON when
  // undefined.
  payQuick(cpOrderNo, uid, goodsId, product, amount, userRoleId, userRoleName, serverId, extrasParams, ...rest) {
    const [userServer, productCode, callbackUrl] = rest;
    const order = {
      productCode,
      uid,
      userRoleId,
      userRoleName,
      userServer,
      userLevel: 1,
      cpOrderNo,
      amount,
      count: 1,
      quantifier: '元宝',
      subject: product,
      desc: product,
      callbackUrl,
      extrasParams,
      goodsId,
      serverId,
    };
    page.QuickSDK?.pay(JSON.stringify(order), ignore);
  },

  // Renames the client's values to the kit's fields; the party is a fixed entry, whatever the
  // player belongs to.
  updateRoleInfo(isCreateRole, balance, roleCreateTime, roleId, roleName, level, serverId, vipLevel, serverName) {
    const role = {
      isCreateRole,
      roleCreateTime,
      serverId,
      serverName,
      userRoleName: roleName,
      userRoleId: roleId,
      userRoleBalance: balance,
      vipLevel,
      userRoleLevel: level,
      partyId: 0,
      partyName: '无',
    };
    page.QuickSDK?.uploadGameRoleInfo(JSON.stringify(role), ignore);
  },
};
// Replaces what the page had under these names. The launch page imports this module before its own
// statements run, so it can ask for the versions at once.
Object.assign(page, functions);
