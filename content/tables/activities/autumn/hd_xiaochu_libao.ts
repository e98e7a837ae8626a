import { gift } from '#content/tables/kit/gifts';
import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

const [DAILY, ONCE] = [1, 2];
const [STONES, MONEY] = [1, 2];

/** `price` is in stones, or in yuan for a pack that is paid with money. */
function pack(id: number, name: string, type: number, time: number, price: number, items: string, isPaid = false) {
  const gifts = gift(items, name);
  if (isPaid) product(id, name, price, gifts);
  const look = String(Math.min(6, id > 100 ? id - 2197 : id));
  return { id, name, type, time, price, price_type: isPaid ? MONEY : STONES, icon: look, icon1: look, gifts };
}

/** The packs of the autumn festival. Pay ids are those of the packs for money. */
export default table('GqbbData._xls_hd_xiaochu_libao', [
  pack(1, '玉兔的问候', DAILY, 1, 0, '210023;2|210001;10000'),
  pack(2, '卡带小盒', DAILY, 5, 60, '210023;5'),
  pack(3, '月饼礼盒', ONCE, 5, 280, '210023;10|180000;2'),
  pack(2201, '桂花茶礼', ONCE, 3, 6, '210002;60|210023;10|100112;20', true),
  pack(2202, '灯会礼包', ONCE, 3, 30, '210002;300|210023;40|180000;3', true),
  pack(2203, '满月厚礼', ONCE, 2, 98, '210002;980|210023;120|171003;5', true),
]);
