import './_TradeService';
import './Win_CouponPay';
