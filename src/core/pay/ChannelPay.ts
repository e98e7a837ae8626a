/*
 * Carries one payment from the request for an order to its outcome. An order id comes from the
 * operator first, then the platform, release type and launch parameters decide who collects the
 * money. The steps share the product, name and amount through the static fields of Payment instead
 * of passing them on, so Payment.beginPayment has to run before them. For the ways handled here,
 * the outcome comes from a stage event, from the payment service's answer or from a question asked
 * when the player returns, and goes to Payment.endPayment.
 */
import { Ev, listen, unlisten } from '@/engine/events';
import type { Http, HttpAnswer } from '@/engine/Http';
import { stage } from '@/engine/stage';
import { GConst } from '../const/GConst';
import { callBridge, postToShell } from '../host/shell';
import { PlatFromConst } from '../launch/PlatFromConst';
import { page } from '../launch/page';
import { WebParamInfo } from '../launch/WebParamInfo';
import { CSSocket } from '../net/CSSocket';
import { askOperator, readObject } from '../net/operator';
import { use } from '../registry';
import { GameService } from '../services/GameService';
import { serviceUrl, settings } from '../settings';
import { GetTextUtil } from '../text/GetTextUtil';
import { projUtils } from '../util/projUtils';
import { PartnerPay } from './PartnerPay';
import { Payment } from './Payment';
import { RoleReports } from './RoleReports';

declare module '../launch/page' {
  interface MiniGameApi {
    /** Sells through the mini-game host. */
    pay?(attached: string, orderId: number | string): void;
  }
}

type Id = number | string;

/** What the operator's payment services answer: 0 is fine. `url` is a page on which the player pays. */
interface PayAnswer {
  /**
   * May come as a number or as text, which is why resultIn turns it into a string before parsing.
   */
  result: Id;
  order: Id;
  url: string;
}

const RATIO = '122';
const GUILD = 11;
const PAID = 0;
/** These apps take orders as the channel kit does. */
const KIT_CHANNELS = [PlatFromConst.AUTO_OPEN_SERVER_BILIBILI, 'code_korvanil_yh'];
/** Pays through the operator's own WeChat account. */
const WECHAT = 'btwx';

const info = (): WebParamInfo => WebParamInfo.getInfo();
/**
 * Joined as plain text: the paths written out below begin without a slash, so what serviceUrl
 * returns has to end in one.
 */
const paymentUrl = (path: string): string => serviceUrl(settings.payment) + path;

/** Takes a payment to whoever collects the money on this channel. */
export class ChannelPay {
  /** The last question whether the money has come. */
  private static query: Http | null = null;

  /** Gets an order id for a payment and goes on in the way of the channel. */
  static requestG9Order(payId: Id, name: string, amount: number): void {
    // Payment holds the details of a single payment, so a second one has to wait until the first
    // has ended.
    if (Payment.isUnderWay) {
      projUtils.showTip(GetTextUtil.gettext('请稍候……'));
      return;
    }
    Payment.beginPayment(payId, name, amount);
    const form = { uid: info().uid, server_id: Payment.payServer(), pay_id: payId, amount };
    const take = ({ ok, text }: HttpAnswer) => {
      // Falsy for a failed request, for a text that is no JSON object and for an order that is
      // missing, 0 or empty. All of these end the payment as failed, before any collector is
      // involved.
      const order = ok && readObject<PayAnswer>(text)?.order;
      if (order) ChannelPay.payOnChannel(order);
      else Payment.endPayment('fail');
    };
    askOperator(paymentUrl(settings.orderPath), { form }, take);
  }

  private static payOnChannel(orderId: Id): void {
    const { Pay_ProduceId, Pay_Money } = Payment;
    const { CURRENT_PLATFORM, BOLTRAN, QQ, XQXQ } = PlatFromConst;
    const { releaseType, gameid, sdkappid } = info();
    // The order of the cases matters: release type 'ios' on the platform QQ goes to reqQuickPay,
    // not to PartnerPay, and `gameid` counts only when no platform above matched. A release type
    // added to this list needs a branch in reqQuickPay too, or its payment would be handed to
    // nobody.
    if (['qd', 'ml', 'ios', 'wx'].includes(releaseType) || CURRENT_PLATFORM === BOLTRAN)
      ChannelPay.reqQuickPay(orderId);
    else if (CURRENT_PLATFORM === QQ) PartnerPay.tentcentPaySuc();
    else if (CURRENT_PLATFORM === XQXQ) PartnerPay.XQGamePay(Pay_ProduceId, Pay_Money);
    else if (CURRENT_PLATFORM === WECHAT) ChannelPay.weixinPayBySelf();
    else if (gameid) PartnerPay.getBrennPaySigh(orderId);
    else if (sdkappid) PartnerPay.getTumbeloRequest(Pay_ProduceId, Pay_Money);
    else ChannelPay.mengPayHttp(orderId);
  }

  /** Through the app's shell or the channel kit, from the main city only. */
  static reqQuickPay(orderId: Id): void {
    // The order id exists by now, but the player may have left the main city while it was fetched.
    // Ending the payment here lets the next one start.
    if (!Payment.isMainCity()) {
      Payment.endPayment();
      return;
    }
    // Listens before the hand-over, so that a host answering at once is heard too.
    listen(stage, 'payResultEvent', ChannelPay.callJsEvt_payResult, ChannelPay);
    RoleReports.logInitiateCheckoutEvent(Payment.Pay_Money);
    const { releaseType } = info();
    // The platform comes before the release type, because BOLTRAN gets here with any release type
    // and would otherwise be sent to another kit.
    if (PlatFromConst.CURRENT_PLATFORM === PlatFromConst.BOLTRAN) ChannelPay.payByPartnerKit(orderId);
    else if (releaseType === 'qd') ChannelPay.payByKit(orderId);
    else if (releaseType === 'ml') ChannelPay.payByAndroid(orderId);
    else if (releaseType === 'ios') ChannelPay.payByIos(orderId);
    else if (releaseType === 'wx') ChannelPay.payByMiniGame(orderId);
  }

  static callJsEvt_payResult({ data }: { data?: unknown }): void {
    console.log('payResultEvent', data);
    Payment.endPayment(String(data));
  }

  private static payByPartnerKit(orderId: Id): void {
    const { uid, select_serverid, select_servername } = info();
    const { name } = GameService.myDetail.myDetail;
    // The price goes out as text with one decimal, 6 as '6.0', whereas payByKit passes the plain
    // number.
    const goods = [Payment.Pay_ProduceId, Payment.Pay_ProduceName, Payment.Pay_Money.toFixed(1)] as const;
    const attached = Payment.passThrough(Payment.Pay_ProduceId);
    page.payQuick?.(orderId, uid, ...goods, GConst.myId, name, select_serverid, attached, select_servername);
    Payment.leaveToHost();
  }

  private static payByKit(orderId: Id): void {
    const { uid, select_servername, code } = info();
    const { name } = GameService.myDetail.myDetail;
    const goods = [Payment.Pay_ProduceId, Payment.Pay_ProduceName, Payment.Pay_Money] as const;
    const attached = Payment.passThrough(Payment.Pay_ProduceId);
    const server = [Payment.payServer(), attached, select_servername] as const;
    // The arguments count by position. Compared with payByPartnerKit, the server id comes from
    // Payment.payServer(), and the code and the callback address follow at the end.
    page.payQuick?.(orderId, uid, ...goods, GConst.myId, name, ...server, code, callbackUrl());
    Payment.leaveToHost();
  }

  private static payByAndroid(orderId: Id): void {
    const order = KIT_CHANNELS.includes(PlatFromConst.CURRENT_USE_CHANNEL)
      ? ChannelPay.kitOrder(orderId)
      : ChannelPay.androidOrder(orderId);
    // Only androidOrder can return null; the player has been told by then, and nothing has gone to
    // the app.
    if (!order) {
      Payment.endPayment();
      return;
    }
    callBridge('pay', JSON.stringify(order));
    CSSocket.getInstance().sendData_later();
  }

  /**
   * One order is one item: `count` stays 1, and `amount` is the whole price. The order id travels
   * as `cpOrderNo`, where shellOrder names it `orderID`.
   */
  private static kitOrder(cpOrderNo: Id): object {
    const { uid, select_servername: userServer } = info();
    const { Pay_ProduceId, Pay_ProduceName } = Payment;
    return {
      uid,
      userRoleId: GConst.myId,
      userRoleName: GameService.myDetail.myDetail.name,
      userServer,
      userLevel: 1,
      cpOrderNo,
      amount: Payment.Pay_Money,
      count: 1,
      quantifier: GetTextUtil.gettext('元宝'),
      subject: Pay_ProduceName,
      desc: Pay_ProduceName,
      callbackUrl: callbackUrl(),
      extrasParams: Payment.passThrough(Pay_ProduceId),
      goodsId: Pay_ProduceId,
      serverId: Payment.payServer(),
    };
  }

  private static androidOrder(orderId: Id): object | null {
    let productId: Id | undefined = Payment.Pay_ProduceId;
    // This channel sells under product ids of its own, taken from the pay table. A missing row or
    // an empty product3_id stops the order, since the app could not tell what is being bought.
    if (PlatFromConst.CURRENT_USE_CHANNEL === PlatFromConst.AUTO_OPEN_SERVER_huawei) {
      productId = ChannelPay.payRow()?.product3_id;
      if (!productId) {
        console.error('= > [OtherUtil] product3_id ', Payment.Pay_ProduceId);
        projUtils.showTip(GetTextUtil.gettext('订单异常 , 检查表格') + Payment.Pay_ProduceId);
        return null;
      }
    }
    const vip = GameService.myDetail.mVipInfo?.viplevel ?? 0;
    const order = ChannelPay.shellOrder(orderId, productId, Payment.payServer(), vip);
    return { ...order, currency: use('PayUtil').getCurrency() };
  }

  /**
   * The pay table has one product id for the traditional channel and another for the rest. Unlike
   * androidOrder, this sends the selected server's id and a vip of 0.
   */
  private static payByIos(orderId: Id): void {
    const traditional = PlatFromConst.CURRENT_USE_CHANNEL === 'code_korvanil_ios_cht';
    const productId = traditional ? ChannelPay.payRow()?.product1_id : ChannelPay.payRow()?.product2_id;
    postToShell('pay', JSON.stringify(ChannelPay.shellOrder(orderId, productId, info().select_serverid, 0)));
    CSSocket.getInstance().sendData_later();
  }

  /**
   * `productId` is what the store knows the goods by and may differ from the game's own id.
   * `extension` is therefore built from Pay_ProduceId, whichever store id was passed in.
   */
  private static shellOrder(orderID: Id, productId: Id | undefined, serverId: Id, vip: Id): object {
    const { name: roleName, level: roleLevel } = GameService.myDetail.myDetail;
    return {
      productId,
      productName: Payment.Pay_ProduceName,
      productDesc: Payment.Pay_ProduceName,
      price: Payment.Pay_Money,
      ratio: RATIO,
      serverId,
      serverName: info().select_servername,
      roleId: GConst.myId,
      roleName,
      roleLevel,
      vip,
      guild: GUILD,
      orderID,
      extension: Payment.passThrough(Payment.Pay_ProduceId),
    };
  }

  private static payByMiniGame(orderId: Id): void {
    const { hefu_serverid, uid } = info();
    const { name } = GameService.myDetail.myDetail;
    // The receiver tells the fields apart by position alone. A missing value joins as an empty
    // text and keeps the rest in place: without a remark, price 6 and server 3 begin as ';6;3;'.
    const parts = [
      ChannelPay.payRow()?.beizhu,
      Payment.Pay_Money,
      hefu_serverid,
      uid,
      name,
      Payment.Pay_ProduceId,
      orderId,
    ];
    ChannelPay.weixinPay(parts.join(';'), orderId);
    CSSocket.getInstance().sendData_later();
  }

  static weixinPay(attached: string, orderId: Id): void {
    WebParamInfo.myWinAPI?.pay?.(attached, orderId);
  }

  /**
   * Looks up the product of the current payment, so it is meaningful only after
   * Payment.beginPayment. Callers allow for a product without a row.
   */
  private static payRow() {
    return use('LocalConfig').mPay.getPayid(Payment.Pay_ProduceId);
  }

  /** Lets the app settle purchases that were cut short. */
  static checkGooglePay(): void {
    if (!page.Q4SDK?.checkGooglePay) return;
    const { uid, select_servername: serverName } = info();
    const { name: roleName, level: roleLevel } = GameService.myDetail.myDetail;
    const role = { ratio: RATIO, serverId: Payment.payServer(), serverName, roleId: uid, roleName, roleLevel };
    callBridge('checkGooglePay', JSON.stringify({ ...role, guild: GUILD, currency: 'CNY' }));
  }

  /**
   * Stands apart from requestG9Order: it asks for no order id, marks no payment as under way and
   * takes the goods from its arguments. The message is posted as an object, where payByIos posts
   * JSON text.
   */
  static reqNOLVIOSPay(productID: Id, productName: string, amount: number): void {
    const { hefu_serverid: serverID, select_servername: serverName } = info();
    const { name: roleName, level: roleLevel } = GameService.myDetail.myDetail;
    const goods = { productID, productName, productDesc: productName };
    const role = { roleID: GConst.myId, roleName, roleLevel };
    postToShell('pay', { serverID, serverName, ...goods, ...role, amount, extension: Payment.passThrough(productID) });
  }

  /** The operator's own WeChat account: the answer names the page on which the player pays. */
  static weixinPayBySelf(): void {
    const form = { money: Payment.Pay_Money, attach: Payment.passThrough(Payment.Pay_ProduceId) };
    askOperator(paymentUrl('public/index.php/Index/Test/wxpay'), { form }, ({ ok, text }) => {
      if (ok) ChannelPay.onWXPAYComplete(text);
      else ChannelPay.onPostIOError();
    });
  }

  static onWXPAYComplete(text: string): void {
    const url = readObject<PayAnswer>(text)?.url;
    // Without a page the player had no chance to pay, so the payment can end as failed here. Once
    // the page is open, only a confirmed result ends it.
    if (!url) {
      ChannelPay.onPostIOError();
      return;
    }
    use('OtherUtil').openBrowserByNotice(url, null);
    // Asks for the result whenever the player comes back: the money may be late.
    listen(stage, Ev.ACTIVATE, ChannelPay.weixinPaySelect, ChannelPay);
  }

  static weixinPaySelect(): void {
    const form = { server_id: info().hefu_serverid, name: GameService.myDetail.myDetail.name };
    const url = paymentUrl('public/index.php/Index/Test/orderQuery');
    // Coming back several times in a row would leave several questions open; dropping the earlier
    // one leaves a single answer to act on.
    ChannelPay.query?.abort();
    // `ok` isn't looked at: a text without a result gives NaN, which is not PAID, so the payment
    // waits for the next return.
    ChannelPay.query = askOperator(url, { form }, ({ text }) => ChannelPay.onWXPAYSelectComplete(text));
  }

  /** Whatever isn't paid yet may still be. */
  static onWXPAYSelectComplete(text: string): void {
    if (resultIn(text) !== PAID) return;
    // Takes the same event, function and owner as in onWXPAYComplete. If it stayed, later returns
    // to the game would ask again and could report success again.
    unlisten(stage, Ev.ACTIVATE, ChannelPay.weixinPaySelect, ChannelPay);
    Payment.endPayment('success');
  }

  static onPostIOError(): void {
    Payment.endPayment('fail');
  }

  /** Plain web pages: the operator's order service. */
  static mengPayHttp(orderId: Id): void {
    Payment.Order_Id_9G = orderId;
    const attach = Payment.passThrough(Payment.Pay_ProduceId);
    const query = { mem_id: info().uid, amt: Payment.Pay_Money, cp_order_id: orderId, attach };
    const url = paymentUrl('public/index.php/index/Index/get30031b');
    askOperator(url, { query }, ({ text }) => ChannelPay.getLoginResult(text));
  }

  /** Without a result the payment stays under way: the player may have paid, and would pay again. */
  static getLoginResult(text: string): void {
    // '{"result":"0"}' gives 0 and ends in success, '{"result":2}' ends in failure, and '<html>'
    // gives NaN and ends nothing.
    const result = resultIn(text);
    if (!Number.isNaN(result)) Payment.endPayment(result === PAID ? 'success' : 'fail');
  }
}

/** NaN where there is none. */
const resultIn = (text: string): number => Number.parseInt(String(readObject<PayAnswer>(text)?.result), 10);

/**
 * A function, so that callUrl is read when an order is built and not when the module loads.
 */
const callbackUrl = (): string => `${paymentUrl('public/index.php/index/Index/')}${info().callUrl}`;
