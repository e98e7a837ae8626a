import { App } from '../App';
import { WebParamInfo } from '../launch/WebParamInfo';
import { OtherUtil } from '../OtherUtil';
import { type Provided, provide, type Registry, use } from '../registry';
import { GameService } from '../services/GameService';
import { discounted } from './amounts';

type Id = number | string;
type Row = NonNullable<ReturnType<Registry['LocalConfig']['mPay']['getPayid']>>;

/** Kinds of pay rows; any other can't be bought. */
const PACK = 0;
const PLAIN = 1;
const COUPON = 210021;
const COUPON_KIND = 1;
/** What a product costs whose row is missing. */
const UNKNOWN_PRICE = 100;

/** Prices of the pay table, and the start of every purchase with real money. */
export class PayUtil {
  private static couponView: InstanceType<Registry['Win_CouponPay']> | null = null;

  /** A recharge button was tapped: gift packs that coupons can pay are offered for those first. */
  static callPay(payId: Id): boolean {
    const row = findRow(payId);
    const type = Number(row?.type);
    if (row && type === PLAIN) PayUtil.callPays(payId);
    if (row && type === PACK) {
      const held = GameService.bag.getItemcountByGoodsBaseid(COUPON_KIND, COUPON);
      // A coupon is worth one yuan, also where prices are in dollars.
      if (held >= yuanOf(row)) PayUtil.couponWindow(payId);
      else PayUtil.callPays(payId);
    }
    return true;
  }

  /** Pays with money at once. */
  static callPays(payId: Id): boolean {
    const row = findRow(payId);
    if (row) {
      const amount = discounted(priceOf(row), Number(WebParamInfo.getInfo().zhekou) || 1);
      OtherUtil.requestG9Order(payId, row.beizhu, amount);
    }
    return true;
  }

  static couponWindow(payId: Id): void {
    if (!Number(payId)) return;
    if (!PayUtil.couponView) {
      PayUtil.couponView = new (use('Win_CouponPay'))();
      PayUtil.couponView.sortingOrder = App.FUI_LAYER_ALERT;
    }
    PayUtil.couponView.setData(payId);
    PayUtil.couponView.initEvent();
    PayUtil.couponView.show();
  }

  /** The price in front of the first "'" of a text. */
  static getMoney(text: string): number {
    return Number.parseFloat(String(text).split("'", 1)[0]!);
  }

  /** For buttons: "¥ 6", overseas "$ 0.99". */
  static getGoodsMoney(payId: Id): string {
    const row = use('LocalConfig').mPay.getPayid(payId);
    if (!row) return `¥ ${UNKNOWN_PRICE}`;
    return `${isOverseas() ? '$' : '¥'} ${priceOf(row)}`;
  }

  static getGoodsMoneyNum(payId: Id): number {
    const row = use('LocalConfig').mPay.getPayid(payId);
    return row ? priceOf(row) : UNKNOWN_PRICE;
  }

  static getCurrency(): 'USD' | 'CNY' {
    return isOverseas() ? 'USD' : 'CNY';
  }
}

const isOverseas = (): boolean => use('ConfigUtil').isHaiwai();
const yuanOf = (row: Row): number => Number.parseInt(String(row.money), 10);
const priceOf = (row: Row): number => (isOverseas() ? PayUtil.getMoney(row.money1) : yuanOf(row));

function findRow(payId: Id): Row | undefined {
  const row = use('LocalConfig').mPay.getPayid(payId);
  if (!row) console.log('%c检查payid', 'color:red', payId);
  return row;
}

const classes = provide({ PayUtil });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
