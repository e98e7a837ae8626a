/*
 * Hands payments to the web pages of partners, reading what is paid from the static fields of
 * Payment, which must therefore be set before a page opens. For 9G and Tumbelo a text first goes
 * to the game server; the answer comes back through takeSign to the continuation kept in
 * whenSigned, which opens the page. For XQ the operator signs over HTTP and the page gets what the
 * answer holds, while the QQ page opens at once and reports through callbacks. A flow frees the
 * way for the next payment with Payment.endPayment where a result is known, or with
 * Payment.leaveToHost where none will come.
 */
import { clock } from '@/engine/clock';
import { listen } from '@/engine/events';
import type { HttpAnswer } from '@/engine/Http';
import { random } from '@/engine/random';
import { stage } from '@/engine/stage';
import { GConst } from '../const/GConst';
import { GameEvent } from '../events/GameEvent';
import { GameEventDispatcher } from '../events/GameEventDispatcher';
import { callPage } from '../host/shell';
import { LoadConst } from '../launch/LoadConst';
import { PlatFromConst } from '../launch/PlatFromConst';
import { WebParamInfo } from '../launch/WebParamInfo';
import { askOperator } from '../net/operator';
import { GameService } from '../services/GameService';
import { whenDone } from '../services/requests';
import { GetTextUtil } from '../text/GetTextUtil';
import { cents } from './amounts';
import { Payment } from './Payment';
import { signUrl } from './RoleReports';

type Id = number | string;

/** The game server's answer to a text that is to be signed. */
interface Signed {
  payid: Id;
  sign: string;
}

/**
 * Command under which the answer to reqSign arrives; sign registers takeSign for it.
 */
const SIGNED = 3610;

const info = (): WebParamInfo => WebParamInfo.getInfo();
const player = () => GameService.myDetail.myDetail;
const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Payments through the pages of partners that run the game on the web. */
export class PartnerPay {
  /** Who goes on with the payment when the game server has signed it. */
  private static whenSigned: ((payId: Id, sign: string) => void) | null = null;

  /**
   * The order id is stored first because pay9G reads it back once the signature is there. The
   * signed text has no separators: pay id 305 at 0.01 gives "30510.01", followed directly by the
   * pass-through text.
   */
  static getBrennPaySigh(orderId: Id): void {
    Payment.Order_Id_9G = orderId;
    const { Pay_ProduceId, Pay_Money } = Payment;
    PartnerPay.sign(`${Pay_ProduceId}1${Pay_Money}${Payment.passThrough(Pay_ProduceId)}`, PartnerPay.pay9G);
  }

  static pay9G(payId: Id, sign: string): void {
    // An answer for another product than the current one is dropped. Both sides are made numbers
    // since the id may come as text: "305" matches 305.
    if (Number(payId) !== Number(Payment.Pay_ProduceId)) return;
    const { hefu_serverid, gameid, select_serverid } = info();
    console.log('pay9G', hefu_serverid);
    const { Order_Id_9G, Pay_Money, Pay_ProduceName, Pay_ProduceId } = Payment;
    const attached = Payment.passThrough(Pay_ProduceId);
    // The page reads its values by position, and takes cents where the signed text has the
    // undivided amount: 0.01 is signed, 1 is sent.
    const goods = [Order_Id_9G, cents(Pay_Money), Pay_ProduceName, gameid];
    callPage('pay9G', ...goods, GConst.myId, select_serverid, sign, attached);
    // Shortens the lock from 25 seconds to 2, as no result will lift it.
    Payment.leaveToHost();
  }

  /**
   * Sets id and amount itself, because paytumbelo takes them from Payment when the signature
   * arrives.
   */
  static getTumbeloRequest(payId: Id, money: number): void {
    Payment.Pay_ProduceId = payId;
    Payment.Pay_Money = money;
    const { pf, sdkappid, select_serverid: serviceid, useraccount } = info();
    // In the order of their names, as the partner's check has them.
    const fields = {
      attach: tumbeloText(),
      itemname: payId,
      money,
      pf,
      role: player().name,
      sdkappid,
      serviceid,
      useraccount,
    };
    // Object.entries keeps the order in which the fields are written above, so moving one changes
    // the signed text. It begins "attach=…&itemname=305&money=7".
    const text = Object.entries(fields).map(([name, value]) => `${name}=${value}`);
    PartnerPay.sign(text.join('&'), PartnerPay.paytumbelo);
  }

  /**
   * Same course as pay9G, but the amount goes out just as it was signed, not in cents. The
   * attached text is built a second time and has to equal the signed one.
   */
  static paytumbelo(payId: Id, sign: string): void {
    if (Number(payId) !== Number(Payment.Pay_ProduceId)) return;
    const { sdkappid, pf, useraccount, select_serverid } = info();
    const goods = [Payment.Pay_ProduceId, Payment.Pay_Money, tumbeloText()];
    callPage('payTumbelo', sdkappid, pf, useraccount, ...goods, select_serverid, player().name, sign);
    Payment.leaveToHost();
  }

  static tentcentPaySuc(): void {
    if (LoadConst.IsDebugHttps) {
      Payment.endPayment();
      return;
    }
    // A page may tell its result when the player has opened another one.
    const { paymentCount: payment, Pay_ProduceId: payId, Pay_Money: money } = Payment;
    // Without a positive pay id there is nothing to report, so the report counts as made from the
    // start.
    let isTold = !(Number(payId) > 0);
    // Works with the number, id and amount copied when the page opened, so a late success neither
    // unlocks nor clears a newer payment. The flag is set without waiting for the connection, so a
    // second call in the meantime queues no second report.
    const success = () => {
      Payment.endPayment('success', payment);
      if (payment === Payment.paymentCount) Payment.Pay_ProduceId = 0;
      if (!isTold) whenAlive(() => GameService.myDetail.reqQQpay(payId, money));
      isTold = true;
    };
    const failure = () => Payment.endPayment('fail', payment);
    const cancel = () => Payment.endPayment('cancel', payment);
    callPage('payQQ', success, failure, cancel);
  }

  static XQGamePay(payId: Id, price: number): void {
    if (Number(info().debug) === 1) {
      Payment.endPayment();
      return;
    }
    // Rounds to whole cents, then writes them as text: 6 becomes "6.00", 6.456 becomes "6.46",
    // while 6.5 stays "6.5".
    const amount = String(cents(price) / 100);
    const money = amount.includes('.') ? amount : `${amount}.00`;
    const { hefu_serverid, game_key, uid } = info();
    const { level, name } = player();
    // Thirteen values read by position, in the same order in which onGetXQPay lists them for the
    // page, from description to user_id. Keep the two in step.
    const data = [
      payId,
      Payment.passThrough(payId),
      hefu_serverid,
      GetTextUtil.gettext('扩展字段ext'),
      game_key,
      level,
      PartnerPay.getOrderId(),
      money,
      name,
      -1,
      Math.round(clock.wall() / 1000),
      `${payId}_${money}`,
      uid,
    ];
    askOperator(
      signUrl(),
      { query: { data: data.join('|'), interfacename: 'pay' } },
      PartnerPay.takeXQSign,
      PartnerPay,
    );
  }

  private static takeXQSign({ ok, text }: HttpAnswer): void {
    if (ok) PartnerPay.onGetXQPay(text);
    else PartnerPay.onGetIOError();
  }

  /**
   * Expects signature, pay id, amount, order id and time, as in "s1;305;6.00;20240706093005;9".
   * Those go to the page as the answer gives them; the rest is read afresh.
   */
  static onGetXQPay(answer: string): void {
    const signed = answer.split(';');
    const [pay_sign, product, game_price, game_orderid, stime] = signed;
    // Anything else is no signature, such as an error page.
    if (signed.length !== 5 || !pay_sign || !(Number(product) > 0)) {
      PartnerPay.onGetIOError();
      return;
    }
    const { hefu_serverid, game_key, uid } = info();
    // Must come before the page is called, since the page may report success during that very
    // call.
    listen(stage, 'xqgame_pay', PartnerPay.XQPaySucc, PartnerPay);
    callPage('payXQ', {
      description: product,
      extends_data: Payment.passThrough(product!),
      game_area: hefu_serverid,
      game_group: GetTextUtil.gettext('扩展字段ext'),
      game_key,
      game_level: player().level,
      game_orderid,
      game_price,
      game_role_id: player().name,
      notify_id: -1,
      stime,
      subject: `${product}_${game_price}`,
      user_id: uid,
      pay_sign,
    });
  }

  static XQPaySucc(): void {
    Payment.endPayment('success');
  }

  static onGetIOError(): void {
    Payment.endPayment('fail');
  }

  /** The local time to the second, and a random number. */
  static getOrderId(): string {
    const now = new Date(clock.wall());
    const parts = [now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes(), now.getSeconds()];
    // The year is a number but what follows is text, so they are joined, not added. 6 July 2024,
    // 09:30:05 gives "20240706093005" and six random digits, 20 characters in all.
    return now.getFullYear() + parts.map(twoDigits).join('') + PartnerPay.RndNum(6);
  }

  /** A random number of that many digits. */
  static RndNum(digits: number): string {
    return Array.from({ length: digits }, () => Math.floor(random() * 10)).join('');
  }

  /**
   * One slot holds the continuation, so a newer request replaces an older one. A late answer to
   * the older then reaches the new continuation, which compares the pay id.
   */
  private static sign(text: string, next: (payId: Id, sign: string) => void): void {
    PartnerPay.whenSigned = next;
    // Keeps repeated payments from piling up registrations of the same handler.
    GameService.myDetail.removeRegist(SIGNED, PartnerPay.takeSign);
    GameService.myDetail.registCommand(SIGNED, PartnerPay.takeSign, PartnerPay);
    GameService.myDetail.reqSign(String(Payment.Pay_ProduceId), PlatFromConst.CURRENT_USE_CHANNEL, text);
  }

  private static takeSign({ payid, sign }: Signed): void {
    PartnerPay.whenSigned?.call(PartnerPay, payid, sign);
  }
}

/** Once the connection, or the one that replaces it, has proved alive: what goes into a dead one is lost without a word. */
function whenAlive(tell: () => void): void {
  const ask = () =>
    whenDone(() => {
      // Removed before telling, so that a later reconnect doesn't tell again. Until an answer
      // comes the listener stays, and the next connection is asked in turn.
      GameEventDispatcher.remove(GameEvent.SOCKET_CONNECT, ask);
      tell();
    });
  GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT, ask);
  // Otherwise the first question waits for the connect event.
  if (LoadConst.IS_CONNECTING) ask();
}

/** The shorter form of the pass-through text that one partner takes. */
const tumbeloText = (): string => [info().hefu_serverid, player().name, info().useraccount].join(';');
