import './_GongFangService';
import './_TradeService';
import './_WxGiftService';
import './GongFangWin';
import './Win_CouponPay';
