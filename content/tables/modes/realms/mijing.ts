/*
 * Lists the entrances to the game modes. The door function fills the common shape, and a row that
 * needs another parameter or picture spreads its result and overrides fields, so the overrides
 * have to follow the spread.
 */
import { table } from '#content/tables/kit/table';

/**
 * Keyed by door id. Doors without an entry, such as 3 and 8, get 0.
 */
const EXPLANATIONS: Readonly<Record<number, number>> = { 1: 301, 2: 204, 4: 207, 7: 234, 8: 360, 13: 241, 14: 351 };

/** Opens the form of the fog island that outlasts the event. */
const LASTING = 1;
/** The tab of the stores. */
const DREAM_SHOP = 3;

/**
 * The picture defaults to the door's own id. The condition and its text are written separately and
 * have to change together: '2;15' goes with the text that asks for level 15.
 */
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
  door(1, 1, '无光深渊', 'wuguangshenyuan', '1;3', '通关锈铁矿坑后开启', '越往下，火把越小。'),
  door(2, 1, '无尽噩梦', 'wujinmoshi', '1;4', '通关恸哭回廊后开启', '醒不过来，就走到尽头。'),
  { ...door(3, 2, '梦境商店', 'shop', '2;15', '达到15级后开启', '用梦换东西。'), clickParam: DREAM_SHOP, png: 4 },
  door(4, 1, '月神梦境', 'trialtower', '2;15', '达到15级后开启', '每一扇门后都是昨天。'),
  door(7, 1, '命运棋盘', 'dafuweng', '2;20', '达到20级后开启', '掷出骰子吧。'),
  door(8, 2, '派遣委托', 'jiayuanxitong', '2;10', '达到10级后开启', '让大家出去走走。'),
  door(10, 1, '旧日战场', 'boss', '0;-1', '敬请期待', '尚未开启。', -1),
  door(11, 2, '家园', 'jiayuanxitong2', '2;10', '达到10级后开启', '建造属于自己的街道。'),
  door(12, 2, '图鉴', 'tujian', '0;0', '', '见过的，都记在这里。'),
  {
    ...door(13, 1, '迷雾群岛', 'miwuqundao', '2;20', '达到20级后开启', '雾散之前，先学会听潮。'),
    clickParam: LASTING,
  },
  door(14, 1, '破败灵域', 'RDomain', '1;4', '通关恸哭回廊后开启', '城塌了，灯还亮着。'),
]);
