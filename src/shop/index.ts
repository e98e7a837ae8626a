import './_GongFangService';
import './_TradeService';
import './_WxGiftService';
import './Win_CouponPay';
