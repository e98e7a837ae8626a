/*
 * Turns a good into the deal that the dialog offers. The amounts are those of the bag and the
 * stock at the moment of the call, so a changed stock needs a new deal; `question` and `send` run
 * later with the chosen number of times.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { type Deal, timesPayable } from '@/ui/dialogs/DealDialog';
import type { Good } from './goods';
import type { ModeShop } from './ModeShop';

/** What the dialog offers for a good. */
export function exchangeOf({ row, left }: Good, { exchange, closing }: ModeShop): Deal {
  const coin = LocalConfig.getItemLInfo(row.huobi);
  const price = Number(row.price);
  // A row without `cishu` passes 0, whatever `left` says.
  const remaining = Number(row.cishu) ? left : 0;
  return {
    title: gettext('兑换'),
    item: Number(row.item),
    num: Number(row.sum),
    isExchange: true,
    affordable: coin ? timesPayable(GameService.bag.getItemcountByid(Number(row.huobi)), price) : 0,
    remaining,
    remainingText: gettext('剩余数量：{0}', remaining),
    question(times) {
      // With a price of 30 and 4 times, the name is followed by "*120".
      const cost = coin && ColorConst.addUbbQuanlityColor(`${coin.name}*${price * times}`, coin.quality);
      return gettext('是否消耗{0} 进行兑换？', cost ? ` ${cost}` : '');
    },
    send(times) {
      // Asked again at sending, because the shop can close while the dialog is open.
      if (closing?.isClosed()) {
        projUtils.showTip(gettext('活动商店兑换已关闭'));
        return false;
      }
      return exchange(row.id, times);
    },
  };
}
