import { toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { type Deal, timesPayable } from '@/ui/dialogs/DealDialog';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardData } from '../data/BoardData';
import type { GoodsRow } from '../data/BoardTables';
import { type BoardProfile, SANDS_BOARD } from '../profiles';

const CELL = view('common', 'itemNew');
const ITEM = '1';
const GROUND = 'png_grid1';

/** What a good of the shop on the way is: an item or a blessing. */
export interface WayGood {
  row: GoodsRow;
  /** Its place in the server's list, by which it is bought. */
  index: number;
  /** How often it can still be bought. */
  left: number;
  /** 0 for a blessing. */
  item: number;
  name: string;
  explain: string;
  /** The address of its picture. */
  icon: string;
}

interface Pictures {
  loadUIPng(folder: string, name: string): string;
  loadMiddleIcon(icon: number | string): string;
}

/** Goods whose row is missing are left out. */
export function wayGoods(data: BoardData, pictures: Pictures): WayGood[] {
  const offers = Object.values(data.get12907()?.goos_list ?? {});
  return offers.flatMap(({ id, buynum }, index) => {
    const row = data.goods(id);
    if (!row) return [];
    const left = Math.max(0, (toInt(toParts(row.cishu)[1]) || 0) - Number(buynum));
    return { row, index, left, ...subjectOf(row, data, pictures) };
  });
}

function subjectOf(
  row: GoodsRow,
  data: BoardData,
  pictures: Pictures,
): Pick<WayGood, 'item' | 'name' | 'explain' | 'icon'> {
  const [kind, id = ''] = toParts(row.item);
  if (kind === ITEM) {
    const item = LocalConfig.getItemLInfo(id);
    const icon = item ? pictures.loadMiddleIcon(item.displayid) : '';
    return { item: Number(id), name: item?.name ?? '', explain: item?.desc ?? '', icon };
  }
  const blessing = data.blessing(id);
  const buff = blessing && LocalConfig.buff[blessing.buff_id];
  const icon = buff ? pictures.loadUIPng('dixiacheng_fuben', `tb${buff.icon}`) : '';
  return { item: 0, name: blessing?.name ?? '', explain: buff?.explain ?? '', icon };
}

/** What the dialog offers for a good. The run's bag pays. */
export function dealFor(
  good: WayGood,
  board: BoardProfile,
  pictures: Pictures,
  send: (times: number) => unknown,
): Deal {
  const { row, left, item, name, explain, icon } = good;
  const coin = LocalConfig.getItemLInfo(row.huobi);
  const price = Number(row.price);
  // Sands shows one item or the purchases of a blessing, the dice board what they bring.
  const unit = board === SANDS_BOARD ? 1 : row.sum;
  const payable = coin ? timesPayable(board.data().getBagItemNumByID(row.huobi), price) : 0;
  return {
    title: gettext('兑换'),
    item,
    num: row.sum,
    isExchange: true,
    affordable: Math.min(payable, left),
    remaining: left,
    remainingText: gettext('剩余数量：{0}', left),
    look: {
      name: gettext('{0}×{1}', [name, row.sum]),
      desc: explain,
      fill(cell, times) {
        fillCell(cell, item || null, { text: item ? unit : times * unit });
        if (item) return;
        const { m_pz, m_icon } = cell as ShownBy<typeof CELL>;
        m_pz.url = pictures.loadUIPng('common', GROUND);
        m_icon.url = icon;
      },
    },
    question(times) {
      const cost = coin && ColorConst.addUbbQuanlityColor(`${coin.name}*${price * times}`, coin.quality);
      return gettext('是否消耗{0} 进行兑换？', cost ? ` ${cost}` : '');
    },
    send,
  };
}
