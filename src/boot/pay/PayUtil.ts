declare module '@/core/registry' {
  interface Registry {
    PayUtil: typeof PayUtil;
  }
}

/** Prices of the pay table, and the start of every purchase with real money. */
export declare class PayUtil {
  /** A recharge button was tapped: gift packs that coupons can pay are offered for those first. */
  static callPay(payId: number | string): boolean;
  /** Pays with money at once. */
  static callPays(payId: number | string): boolean;
  static couponWindow(payId: number | string): void;
  /** The price in front of the first "'" of a text. */
  static getMoney(text: string): number;
  /** For buttons: "¥ 6", overseas "$ 0.99". */
  static getGoodsMoney(payId: number | string): string;
  static getGoodsMoneyNum(payId: number | string): number;
  static getCurrency(): 'USD' | 'CNY';
}
