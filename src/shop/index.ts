import './_GongFangService';
import './_TradeService';
import './_WxGiftService';
