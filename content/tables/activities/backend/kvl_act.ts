import { table } from '#content/tables/kit/table';
import type { BoxCurrency } from '@/activities/festival/HuoDongBoxWindow_BGA';

/** The pages of the activity window, in the order of their tabs. */
const PAGES: readonly (readonly [id: number, name: string, text?: string])[] = [
  [1, '十四日庆典'],
  [14, '坠星悬赏'],
  [12, '每日特惠'],
  [13, '连续充值'],
  [6, '每日补给'],
  [11, '秋日刮刮乐'],
  [2, '满月拼图'],
  [3, '名匠锻造'],
  [5, '逐桂挑战'],
  [7, '邮票交换'],
  [8, '悬赏商店', '杂货铺里的悬赏商店开门了！\n用猎梦徽记换取珍贵的材料，\n店主只在活动期间营业。'],
  [9, '幸运掉落', '幸运女神路过地下城，\n怪物身上的宝物比平时更多。'],
  [10, '星辰召唤', '星门重新开启，\n远方的同伴正在等待你的召唤。'],
];

/** The pages of the festival box with the currencies that show with them, in the order of their tabs. */
const PANELS: readonly (readonly [id: number, name: string, ...coins: BoxCurrency[]])[] = [
  [3001, '新年祝福', 1, 2],
  [3010, '暖冬福袋', 37, 1, 2],
  [3002, '雪原许愿池', 37, 2],
  [3003, '冰雪之约', 31, 32, 2],
  [3004, '冬日讨伐', 1, 2],
  [3013, '周年盛典', 37, 2],
  [3007, '新年礼包', 33, 1, 2],
  [3009, '累充献礼', 1, 2],
  [3008, '连充好礼', 1, 2],
  [3005, '新年存钱罐', 2],
  [3006, '星火基金', 2],
  [3012, '老友归来', 2],
  [3011, '重逢之火', 2],
];

export default table('BgActivityData.kvl_act', [
  ...PAGES.map(([id, name, text = ''], i) => ({ id, name, text, sort: i + 1, coin: '' })),
  ...PANELS.map(([id, name, ...coins], i) => ({ id, name, text: '', sort: i + 1, coin: coins.join(';') })),
]);
