import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Packs of the classic box; price type 1 is money, 2 source stones. */
export default table('huodongInfo.parseRedBoxGift', [
  pack(1, '每日补给', 1, 2, 0, '210075;2|210001;5000'),
  pack(2, '猎人行囊', 3, 2, 300, '210075;12|100112;10'),
  pack(3, '宝箱钥匙串', 5, 1, 30, '210075;30|210002;300'),
  pack(4, '魔王的赎金', 2, 1, 98, '210075;110|171003;5'),
]);

function pack(id: number, name: string, time: number, price_type: number, price: number, items: string) {
  const icon = `lb_${id}`;
  return { id, type: price_type, name, time, icon, icon1: icon, price, price_type, gifts: gift(items, name) };
}
