/*
 * Tells the channels who plays, that the tutorial is over and that a payment begins. reportRole
 * spreads one event over the Android bridge, the iOS shell and the operator, and the release type
 * and platform decide which of them really gets something. The tutorial and checkout events share
 * reportEvent, which adds the role to the facts. Debug launches send none of these reports. The
 * one state kept here is whether the tutorial's end has been told.
 */
import { GConst } from '../const/GConst';
import { callBridge, postToShell } from '../host/shell';
import { PlatFromConst } from '../launch/PlatFromConst';
import { page } from '../launch/page';
import { WebParamInfo } from '../launch/WebParamInfo';
import { askOperator } from '../net/operator';
import { GameService } from '../services/GameService';
import { serviceUrl, settings } from '../settings';
import { GetTextUtil } from '../text/GetTextUtil';
import { Payment } from './Payment';

type Value = number | string;

const info = (): WebParamInfo => WebParamInfo.getInfo();
/**
 * Compared as a number, so 1 and "1" both count, and a missing value doesn't.
 */
const isDebug = (): boolean => Number(info().debug) === 1;

/** What a report about the role tells of. */
const CREATED = 2;
/**
 * Also the default in updateRoleInfo: a caller that names no event reports an entry, even with
 * isCreateRole set.
 */
const ENTERED = 3;

/** Has the operator sign what a partner's page is to be given. */
export const signUrl = (): string => `${serviceUrl(settings.channelSign)}pay/public/index.php/index/Test/get_sign`;

/** Reports about the player's role to the channels. Nobody waits for an answer. */
export class RoleReports {
  static isTutorialTold = false;

  /** Tells the channel who plays: when the role gets its name, and whenever it enters the game. */
  static reportRole(isNew: boolean, name: string): void {
    // Level, balance and creation time come from the player's details, but the name from the
    // caller, so a new name can be reported while the details still hold another.
    const { level, ingot, time_reg } = GameService.myDetail.myDetail;
    const { select_serverid, hefu_serverid, releaseType } = info();
    const vip = GameService.myDetail.mVipInfo?.viplevel ?? 0;
    const event = isNew ? CREATED : ENTERED;
    RoleReports.updateRoleInfo(isNew, ingot, time_reg, GConst.myId, name, level, select_serverid, vip, event);
    // On iOS both calls run, but the one above sends nothing there, as it goes on only for the
    // release type "ml".
    if (releaseType === 'ios') RoleReports.submitIOSRoleInfo(event, ingot, null, GConst.myId, name, level);
    // Depends on the platform alone, not on the release type, and concerns only new roles.
    if (isNew && PlatFromConst.CURRENT_PLATFORM === PlatFromConst.XQXQ)
      RoleReports.XQGameRoleCreate(hefu_serverid, name);
  }

  /** For the Android apps. */
  static updateRoleInfo(
    isCreateRole: boolean,
    userRoleBalance: Value,
    roleCreateTime: Value,
    roleID: Value,
    roleName: string,
    roleLevel: Value,
    serverId: Value,
    vipLevel: Value,
    event: Value = ENTERED,
  ): void {
    const { releaseType, select_servername: serverName } = info();
    const channel = PlatFromConst.CURRENT_PLATFORM;
    if (releaseType === 'h5' || isDebug() || !channel) return;
    console.log('updateRoleInfo', isCreateRole, roleID, roleName, roleLevel, serverId, vipLevel, event, serverName);
    // Other builds get as far as the log line and stop here.
    if (releaseType !== 'ml') return;
    // Bilibili has field names of its own and takes isCreateRole where the others take the event
    // number.
    const role =
      channel === PlatFromConst.AUTO_OPEN_SERVER_BILIBILI
        ? {
            isCreateRole,
            roleCreateTime,
            serverId,
            serverName,
            userRoleName: roleName,
            userRoleId: roleID,
            userRoleBalance,
            vipLevel,
            userRoleLevel: roleLevel,
            partyId: 0,
            partyName: GetTextUtil.gettext('无'),
          }
        : { roleID, roleName, serverName, roleLevel, serverid: serverId, event };
    // The bridge takes JSON text, whereas the iOS shell is handed the object itself.
    callBridge('submitGameData', JSON.stringify(role));
  }

  /** For the iOS shell. */
  static submitIOSRoleInfo(
    type: Value,
    moneyNumber: Value,
    _third: unknown,
    roleID: Value,
    roleName: string,
    roleLevel: Value,
  ): void {
    if (isDebug()) return;
    // Counts as 0 as long as no VIP details are there.
    const vipLevel = GameService.myDetail.mVipInfo?.viplevel ?? 0;
    const serverID = info().select_serverid;
    postToShell('submitData', { type, serverID, serverName: '', roleID, roleName, roleLevel, moneyNumber, vipLevel });
  }

  /**
   * The signed text is game key, user id, role name and merged server, such as "g1;u100;小夜;12".
   * The operator itself is the receiver; its answer only matters for a warning when the request
   * fails.
   */
  static XQGameRoleCreate(mergedServerId: Value, name = GameService.myDetail.myDetail.name): void {
    if (isDebug()) return;
    console.log('XQGameRoleCreate', mergedServerId);
    const { game_key, uid } = info();
    const data = [game_key, uid, name, mergedServerId].join(';');
    askOperator(
      signUrl(),
      { query: { data, interfacename: 'game_role_callback' } },
      RoleReports.onGetRoleCreateComplete,
      RoleReports,
    );
  }

  static onGetRoleCreateComplete({ ok, status }: { ok: boolean; status: number }): void {
    if (!ok) console.warn('XQGameRoleCreate', status);
  }

  /** Each tutorial has an end of its own; the channel hears of the first. */
  static tutorialComplete(): void {
    if (!RoleReports.isTutorialTold) RoleReports.logCompleteTutorialEvent();
    // Set whether or not the channel had a method for the event, so a later call makes no second
    // attempt.
    RoleReports.isTutorialTold = true;
  }

  static logCompleteTutorialEvent(): void {
    reportEvent('logCompleteTutorialEvent', { success: true });
  }

  /** A payment begins. */
  static logInitiateCheckoutEvent(money: number): void {
    // The product is read from Payment, so the payment must have begun before this is called.
    reportEvent('logInitiateCheckoutEvent', { money, productId: Payment.Pay_ProduceId });
  }
}

function reportEvent(name: string, facts: object): void {
  // Channels differ in the methods their bridge offers; an event the bridge doesn't know is left
  // out without a log line.
  if (isDebug() || !PlatFromConst.CURRENT_PLATFORM || !page.Q4SDK?.[name]) return;
  const { uid, select_servername, select_serverid } = info();
  const { name: roleName, level: roleLevel } = GameService.myDetail.myDetail;
  // roleID is the user id here, while reportRole passes GConst.myId under that name.
  const role = { roleID: uid, roleName, serverName: select_servername, roleLevel, serverid: select_serverid };
  // The facts are spread last, so one with the name of a role field would replace it.
  const text = JSON.stringify({ ...role, ...facts });
  console.log(name, text);
  callBridge(name, text);
}
