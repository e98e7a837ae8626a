import { bodyOf, CHARACTERS, type Character, cardOf, portraitOf, weaponOf } from './kit/cast';
import { product } from './kit/products';
import { table } from './kit/table';

/** Skins that can be had besides the default one: character, name, how it is offered, price. */
const WARDROBE: readonly (readonly [character: number, name: string, cstype: number, price: number])[] = [
  [1, '晨星骑士', 0, 68],
  [2, '星火礼服', 0, 68],
  [9, '月下巫女', 5, 0],
  [12, '圣夜颂歌', 1, 98],
  [13, '海之新娘', 1, 128],
  [18, '花冠女王', 3, 0],
  [23, '雷霆女仆', 0, 68],
  [28, '夏日绯月', 5, 0],
  [35, '黄昏舞会', 6, 0],
  [38, '坠星之子', 2, 0],
];

const skin = (one: Character, pfID: number, pfname: string, miaoshu: string) => ({
  id: pfID,
  pfID,
  yxID: cardOf(one),
  pfname,
  jsname: one.name,
  miaoshu,
  pfxingji: one.star,
  price: 0,
  payid: 0,
  lihui: portraitOf(one),
  lihui_hexie: '',
  lgnum: 1,
  zjmlg: '1',
  paly: 100,
  pfdh: bodyOf(one),
  pfwq: weaponOf(one),
  pfkamian: one.id,
  pfsdkm: one.star,
  sdmz: one.id,
  beijing: '',
  bgtexiao: '',
});

/** The default skin of every character has the id of its card; the others count up from 120000. */
export default table('mSkin.parseData', [
  ...CHARACTERS.map((one) => ({ ...skin(one, cardOf(one), one.name, one.title), cstype: 4 })),
  ...WARDROBE.map(([id, name, cstype, price]) => ({
    ...skin(CHARACTERS.find((one) => one.id === id)!, 120000 + id, name, `${name}。换上它，走路都会慢下来。`),
    cstype,
    price,
    payid: price ? product(800 + id, name, price, 0, { type: 1 }) : 0,
    hdtj: cstype > 1 ? '限时活动获得' : '',
    kqtime: cstype === 6 ? '2024-01-01 10:00:00' : '',
  })),
]);
