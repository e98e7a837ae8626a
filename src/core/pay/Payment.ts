import { clock } from '@/engine/clock';
import { UIRoot } from '@/engine/ui';
import { WebParamInfo } from '../launch/WebParamInfo';
import { S_MyDetail } from '../player/S_MyDetail';
import { use } from '../registry';
import { GameService } from '../services/GameService';
import { GetTextUtil } from '../text/GetTextUtil';
import { projUtils } from '../util/projUtils';

type Id = number | string;

/** How a payment ended, as the shells name it. */
const RESULTS: Readonly<Record<string, string>> = {
  success: '支付成功!',
  fail: '支付失败!',
  cancel: '交易取消',
};
/** Milliseconds after which a payment counts as ended, should its result not come. */
const LIMIT = 25_000;
/** Milliseconds after a success, or while a host's page opens, in which a tap on a price is one too many and doesn't pay again. */
const PAUSE = 2000;

const info = (): WebParamInfo => WebParamInfo.getInfo();

/** The payment that is under way, and what hosts are sent about it. */
export class Payment {
  /** Pay id; 0 once the host has reported success. */
  static Pay_ProduceId: Id = 0;
  /** Yuan, or dollars overseas, after the discount. */
  static Pay_Money = 0;
  static Pay_ProduceName = '';
  static Order_Id_9G: Id = '';
  /** Tells one payment from the next. */
  static paymentCount = 0;
  private static busyUntil = 0;

  /** No other payment begins until its result is there and, when that is a success, has been seen. */
  static get isUnderWay(): boolean {
    return clock.now < Payment.busyUntil;
  }

  static beginPayment(payId: Id, name: string, amount: number): void {
    Object.assign(Payment, { Pay_ProduceId: payId, Pay_ProduceName: name, Pay_Money: amount });
    Payment.paymentCount++;
    Payment.busyUntil = clock.now + LIMIT;
  }

  /** The host goes on with the payment on a page of its own, and never tells its result. */
  static leaveToHost(): void {
    Payment.busyUntil = clock.now + PAUSE;
  }

  /**
   * Without a result nothing is told. The whole screen counts as changed, so that a hasty tap doesn't buy something else.
   * That of an older payment leaves the one that is under way alone.
   */
  static endPayment(result = '', payment = Payment.paymentCount): void {
    if (payment === Payment.paymentCount) Payment.busyUntil = result === 'success' ? clock.now + PAUSE : 0;
    UIRoot.inst.noteChange();
    const text = RESULTS[result];
    if (text) projUtils.showTip(GetTextUtil.gettext(text));
  }

  /** Comes back from the payment service with the money: who paid, and for what. */
  static passThrough(payId: Id): string {
    return [info().hefu_serverid, GameService.myDetail.myDetail.name, info().uid, payId, 1].join(';');
  }

  static payServer(): Id {
    return GameService.myDetail.myDetail.server || info().select_serverid;
  }

  static isMainCity(): boolean {
    const scene = GameService.scene.mySceneInfo?.sceneid ?? 0;
    return Number(use('LocalConfig').getMapData(scene)?.type) === S_MyDetail.INFOTYPE_MAP_CITY;
  }
}
