import { table } from '#content/tables/kit/table';

const EXPLANATIONS: Readonly<Record<number, number>> = { 1: 301, 2: 204, 4: 207, 8: 360 };

/** The tab of the stores. */
const DREAM_SHOP = 3;

const door = (
  id: number,
  canshu: 1 | 2,
  name: string,
  clickTarget: string,
  condition: string,
  condition_txt: string,
  txt_1: string,
  show = 0,
) => ({
  id,
  name,
  canshu,
  show,
  condition,
  condition_txt,
  clickTarget,
  clickParam: 0,
  png: id,
  png2: '',
  txt_1,
  explain: EXPLANATIONS[id] ?? 0,
});

/** Ways into the modes: 1 from the secret-realm window, 2 from the floating city. */
export default table('mCopy.parseMijing', [
  door(1, 1, '无光深渊', 'wuguangshenyuan', '1;2', '通关黑雾幽谷后开启', '越往下，火把越小。'),
  door(2, 1, '无尽噩梦', 'wujinmoshi', '1;3', '通关恸哭回廊后开启', '醒不过来，就走到尽头。'),
  { ...door(3, 2, '梦境商店', 'shop', '2;15', '达到15级后开启', '用梦换东西。'), clickParam: DREAM_SHOP, png: 4 },
  door(4, 1, '月神梦境', 'trialtower', '2;15', '达到15级后开启', '每一扇门后都是昨天。'),
  door(5, 1, '猩红魔庭', 'xhmt', '0;-1', '敬请期待', '宴会只缺一位客人。'),
  door(6, 1, '灵剑战场', 'lingjian', '0;-1', '敬请期待', '剑还记得最后一战。'),
  door(7, 1, '命运棋盘', 'dafuweng', '0;-1', '敬请期待', '掷出骰子吧。'),
  door(8, 2, '派遣委托', 'jiayuanxitong', '2;10', '达到10级后开启', '让大家出去走走。'),
  door(9, 2, '祈福神树', 'qifushenshu', '0;0', '', '它一直在结果子。'),
  door(10, 1, '旧日战场', 'boss', '0;-1', '敬请期待', '尚未开启。', -1),
  door(11, 2, '家园', 'jiayuanxitong2', '2;10', '达到10级后开启', '建造属于自己的街道。'),
  door(12, 2, '图鉴', 'tujian', '0;0', '', '见过的，都记在这里。'),
]);
